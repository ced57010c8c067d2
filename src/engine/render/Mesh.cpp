/*
 * Builds the simple shapes and offers the steps by which other code assembles a mesh from quads
 * and billboards. The shapes are one unit wide around the origin, each is made at its first use,
 * and everyone then shares that one mesh, so a change to it shows everywhere. Vertices are only
 * ever appended, and triangles count from the number of vertices that were there before.
 */
#include "engine/render/Mesh.h"

#include <glm/gtc/constants.hpp>

namespace {

// A face of the box, clockwise from its bottom left as seen from outside.
void AddFace(Mesh& mesh, Vector3 inwards, Vector3 up) {
  const Quaternion turn = LookRotation(inwards, up);
  mesh.AddQuad({-0.5f, -0.5f}, {0.5f, 0.5f});
  // Only the four vertices that AddQuad() has just appended.
  for (size_t i = mesh.vertices.size() - 4; i < mesh.vertices.size(); ++i) {
    Mesh::Vertex& vertex = mesh.vertices[i];
    // Moved half a unit towards the viewer before the turn, so that each face ends up half a unit
    // from the box's middle.
    vertex.position = turn * (vertex.position - Vector3(0, 0, 0.5f));
    vertex.normal = -inwards;
  }
}

Shared<Mesh> MakeBox() {
  auto box = Shared<Mesh>::Make();
  for (const Vector3& inwards : {Forward, -Forward, Right, -Right}) AddFace(*box, inwards, Up);
  // Top and bottom need another upward direction, since Up is here the way one looks.
  AddFace(*box, Up, -Forward);
  AddFace(*box, -Up, Forward);
  return box;
}

Shared<Mesh> MakeQuad() {
  auto quad = Shared<Mesh>::Make();
  quad->AddQuad({-0.5f, -0.5f}, {0.5f, 0.5f});
  return quad;
}

constexpr std::uint32_t Sides = 24;

// A ring of vertices around y and, from the second one on, the band between it and the one before.
void AddRing(Mesh& mesh, float y, float radius, Vector2 slope, float textureY) {
  const auto first = static_cast<std::uint32_t>(mesh.vertices.size());
  // One vertex more than there are sides: the last stands where the first does, but with 0 instead
  // of 1 across the texture, so that the texture closes at the seam.
  for (std::uint32_t i = 0; i <= Sides; ++i) {
    const float part = static_cast<float>(i) / static_cast<float>(Sides);
    const float angle = part * glm::two_pi<float>(), x = std::sin(angle), z = std::cos(angle);
    mesh.vertices.push_back(
        {{x * radius, y, z * radius}, {x * slope.x, slope.y, z * slope.x}, {1 - part, textureY}, {}});
  }
  // A level slope of 0 marks the ring of a cap, which gets no band.
  if (first == 0 || slope.x == 0) return;
  for (std::uint32_t i = first; i < first + Sides; ++i) {
    const std::uint32_t below = i - Sides - 1;
    // For the second ring, i = 25 has vertex 0 below it and gives the triangles 0, 1, 25 and 25,
    // 1, 26.
    for (const std::uint32_t corner : {below, below + 1, i, i, below + 1, i + 1})
      mesh.triangles.push_back(corner);
  }
}

Shared<Mesh> MakeSphere() {
  constexpr int Bands = 16;
  auto sphere = Shared<Mesh>::Make();
  for (int i = 0; i <= Bands; ++i) {
    const float part = static_cast<float>(i) / Bands, angle = (part - 0.5f) * glm::pi<float>();
    // At the poles the cosine can come out as 0 or slightly negative. The limit keeps AddRing()
    // from taking the top ring for a cap and leaving out its band.
    const Vector2 slope(std::max(std::cos(angle), 1e-6f), std::sin(angle));
    AddRing(*sphere, slope.y / 2, slope.x / 2, slope, part);
  }
  return sphere;
}

void AddCap(Mesh& mesh, float y) {
  const auto first = static_cast<std::uint32_t>(mesh.vertices.size());
  // A ring of its own, since its normals point straight up or down, unlike those of the side at
  // the same edge. For y = -0.5 that is -1.
  AddRing(mesh, y, 0.5f, {0, y * 2}, 0);
  for (size_t i = first; i < mesh.vertices.size(); ++i) {
    mesh.vertices[i].texture = Vector2(mesh.vertices[i].position.x, mesh.vertices[i].position.z) + 0.5f;
  }
  // A fan from the first vertex: 24 corners need 22 triangles, and the doubled last vertex is left
  // out.
  for (std::uint32_t i = first + 1; i < first + Sides - 1; ++i) {
    const std::uint32_t next = i + 1;
    // The lower cap goes round the other way, so that it too is seen from outside.
    for (const std::uint32_t corner : {first, y > 0 ? i : next, y > 0 ? next : i})
      mesh.triangles.push_back(corner);
  }
}

Shared<Mesh> MakeCylinder() {
  auto cylinder = Shared<Mesh>::Make();
  AddRing(*cylinder, -0.5f, 0.5f, {1, 0}, 0);
  // Directly after the lower ring, before any cap, so that the band joins these two.
  AddRing(*cylinder, 0.5f, 0.5f, {1, 0}, 1);
  AddCap(*cylinder, 0.5f);
  AddCap(*cylinder, -0.5f);
  return cylinder;
}

}  // namespace

Shared<Mesh> Mesh::Box() {
  static const Shared<Mesh> box = MakeBox();
  return box;
}
Shared<Mesh> Mesh::Sphere() {
  static const Shared<Mesh> sphere = MakeSphere();
  return sphere;
}
Shared<Mesh> Mesh::Cylinder() {
  static const Shared<Mesh> cylinder = MakeCylinder();
  return cylinder;
}
Shared<Mesh> Mesh::Quad() {
  static const Shared<Mesh> quad = MakeQuad();
  return quad;
}

void Mesh::AddQuad(Vector2 bottomLeft, Vector2 topRight, Colour colour, Vector2 textureBottomLeft,
                   Vector2 textureTopRight) {
  const auto first = static_cast<std::uint32_t>(vertices.size());
  const Vector2 a = bottomLeft, b = topRight, from = textureBottomLeft, to = textureTopRight;
  vertices.push_back({{a.x, a.y, 0}, -Forward, {from.x, from.y}, colour});
  vertices.push_back({{a.x, b.y, 0}, -Forward, {from.x, to.y}, colour});
  vertices.push_back({{b.x, b.y, 0}, -Forward, {to.x, to.y}, colour});
  vertices.push_back({{b.x, a.y, 0}, -Forward, {to.x, from.y}, colour});
  for (const std::uint32_t corner : {0, 1, 2, 0, 2, 3}) triangles.push_back(first + corner);
  Changed();
}

void Mesh::AddBillboard(Vector3 centre, float size, Colour colour) {
  // Holds for the whole mesh, so billboards and ordinary quads don't belong in the same one.
  facesCamera = true;
  AddQuad(Vector2(-size / 2), Vector2(size / 2), colour);
  for (size_t i = vertices.size() - 4; i < vertices.size(); ++i) {
    // All four vertices move to the centre, and the normal holds the corner's offset from it
    // instead: for a size of 2 the first has (-1, -1, 0).
    vertices[i].normal = std::exchange(vertices[i].position, centre);
  }
}

void Mesh::ComputeNormals() {
  for (Vertex& vertex : vertices) vertex.normal = Zero;
  // One or two indices left over at the end are ignored.
  for (size_t i = 0; i + 2 < triangles.size(); i += 3) {
    Vertex& a = vertices.at(triangles[i]);
    Vertex& b = vertices.at(triangles[i + 1]);
    Vertex& c = vertices.at(triangles[i + 2]);
    // As long as the triangle is large, so that large ones count for more.
    const Vector3 normal = glm::cross(b.position - a.position, c.position - a.position);
    // Vertices that triangles share gather the normals of all of them and look round, while
    // doubled vertices keep an edge.
    for (Vertex* corner : {&a, &b, &c}) corner->normal += normal;
  }
  for (Vertex& vertex : vertices) vertex.normal = Normalised(vertex.normal);
  Changed();
}
