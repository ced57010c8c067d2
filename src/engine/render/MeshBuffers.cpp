/*
 * Keeps a mesh's bounding sphere, a check of its indices and, once bound, a copy of it in the
 * drawing context. Of() finds the record that hangs on the mesh and measures again when the mesh
 * has changed; Bind() then uploads on the first use in a context. Call Of() before Bind(), which
 * relies on the counts taken there.
 */
#include "engine/render/MeshBuffers.h"

#include <epoxy/gl.h>

#include <algorithm>

#include "engine/render/Graphics.h"

MeshBuffers::~MeshBuffers() { Free(); }

void MeshBuffers::Free() {
  // Names from an earlier context may belong to other buffers in this one, so they are dropped
  // without deleting.
  if (context_ && context_ == Graphics::Context()) {
    glDeleteVertexArrays(1, &layout_);
    glDeleteBuffers(1, &vertices_);
    glDeleteBuffers(1, &triangles_);
  }
  context_ = 0;
}

MeshBuffers& MeshBuffers::Of(const Mesh& mesh) {
  // A copied mesh still points to the original's record. The owner tells them apart, and the
  // original keeps its own.
  if (!mesh.buffers_ || mesh.buffers_->owner_ != &mesh) mesh.buffers_ = std::make_shared<MeshBuffers>(mesh);
  MeshBuffers& buffers = *mesh.buffers_;
  // Added vertices show in the counts; those moved in place show only after Changed().
  if (buffers.version_ != mesh.version || buffers.vertexCount_ != mesh.vertices.size() ||
      buffers.cornerCount_ != mesh.triangles.size()) {
    buffers.Free();
    buffers.Measure(mesh);
  }
  return buffers;
}

void MeshBuffers::Measure(const Mesh& mesh) {
  static std::uint64_t measured = 0;
  number = ++measured;
  version_ = mesh.version;
  vertexCount_ = mesh.vertices.size();
  cornerCount_ = mesh.triangles.size();
  isWhole = std::ranges::all_of(mesh.triangles, [&](std::uint32_t corner) { return corner < vertexCount_; });
  if (mesh.vertices.empty()) return;
  Vector3 low = mesh.vertices.front().position, high = low;
  for (const Mesh::Vertex& vertex : mesh.vertices) {
    low = glm::min(low, vertex.position);
    high = glm::max(high, vertex.position);
  }
  centre = (low + high) / 2.0f;
  radius = 0;
  for (const Mesh::Vertex& vertex : mesh.vertices) {
    // A billboard's normal is its offset from the position, so it widens the sphere.
    const float beyond = mesh.facesCamera ? glm::length(vertex.normal) : 0;
    radius = std::max(radius, glm::length(vertex.position - centre) + beyond);
  }
}

void MeshBuffers::Bind(const Mesh& mesh) {
  if (context_ == Graphics::Context()) return glBindVertexArray(layout_);
  context_ = Graphics::Context();
  glGenVertexArrays(1, &layout_);
  glGenBuffers(1, &vertices_);
  glGenBuffers(1, &triangles_);
  glBindVertexArray(layout_);
  glBindBuffer(GL_ARRAY_BUFFER, vertices_);
  glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(vertexCount_ * sizeof(Mesh::Vertex)),
               mesh.vertices.data(), GL_STATIC_DRAW);
  // The vertex array remembers this binding, so the array must be bound before it.
  glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, triangles_);
  glBufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<GLsizeiptr>(cornerCount_ * sizeof(std::uint32_t)),
               mesh.triangles.data(), GL_STATIC_DRAW);
  DescribeVertices();
}

void MeshBuffers::DescribeVertices() {
  using Vertex = Mesh::Vertex;
  const auto part = [](unsigned location, int floats, size_t offset) {
    glEnableVertexAttribArray(location);
    glVertexAttribPointer(location, floats, GL_FLOAT, GL_FALSE, sizeof(Vertex),
                          reinterpret_cast<const void*>(offset));
  };
  part(0, 3, offsetof(Vertex, position));
  part(1, 3, offsetof(Vertex, normal));
  part(2, 2, offsetof(Vertex, texture));
  part(3, 4, offsetof(Vertex, colour));
}
