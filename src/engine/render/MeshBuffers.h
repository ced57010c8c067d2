// What drawing keeps of a mesh: the space that it takes up, and a copy in the memory of the drawing context
// when it is too large to be sent anew for every frame.
#pragma once

#include "engine/render/Mesh.h"

class MeshBuffers {
 public:
  explicit MeshBuffers(const Mesh& owner) : owner_(&owner) {}
  ~MeshBuffers();
  MeshBuffers(const MeshBuffers&) = delete;

  Vector3 centre{0, 0, 0};
  float radius = 0;
  bool isWhole = false;      // no triangle names a vertex that isn't there
  std::uint64_t number = 0;  // another one whenever the mesh has changed

  static MeshBuffers& Of(const Mesh& mesh);
  void Bind(const Mesh& mesh);

  // Tells the context how vertices lie in the buffer that is bound.
  static void DescribeVertices();

 private:
  void Measure(const Mesh& mesh);
  void Free();

  const Mesh* owner_;  // a copied mesh gets buffers of its own
  std::uint32_t version_ = 0;
  size_t vertexCount_ = 0, cornerCount_ = 0;
  int context_ = 0;
  unsigned layout_ = 0, vertices_ = 0, triangles_ = 0;
};
