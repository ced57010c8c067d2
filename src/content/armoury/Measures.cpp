#include "content/armoury/Measures.h"

#include <algorithm>

void Bounds::Take(Vector3 point) {
  low = glm::min(low, point);
  high = glm::max(high, point);
}

void Bounds::Take(const Mesh& mesh) {
  for (const Mesh::Vertex& vertex : mesh.vertices) Take(vertex.position);
}

Bounds Measures::Whole() const {
  Bounds bounds;
  for (const Model::Built::Piece& piece : built_.pieces) bounds.Take(*piece.mesh);
  return bounds;
}

Bounds Measures::Of(std::string_view part) const {
  Bounds bounds;
  for (const Model::Built::Piece& piece : built_.pieces) {
    if (piece.name == part) bounds.Take(*piece.mesh);
  }
  return bounds;
}

Vector3 Measures::Muzzle() const {
  const Bounds barrel = Of("Barrel");
  return {0, 0, (barrel.IsEmpty() ? Whole() : barrel).low.z};
}

Vector3 Measures::Chamber() const {
  const Bounds barrel = Of("Barrel");
  return {0, 0, barrel.IsEmpty() ? Whole().Middle().z : barrel.high.z};
}

Vector3 Measures::Surface(Vector3 facing, float z) const {
  constexpr float Near = 0.25f, Aside = 0.12f;
  constexpr std::string_view Loose[] = {"Magazine",   "Sights",         "RearSight",
                                        "FrontSight", "ChargingHandle", "BoltHandle"};
  const Vector3 across = glm::cross(facing, Forward);
  float farthest = 0;
  for (const Model::Built::Piece& piece : built_.pieces) {
    if (std::ranges::find(Loose, piece.name) != std::end(Loose)) continue;
    for (const Mesh::Vertex& vertex : piece.mesh->vertices) {
      if (std::abs(vertex.position.z - z) > Near) continue;
      if (std::abs(glm::dot(vertex.position, across)) > Aside) continue;
      farthest = std::max(farthest, glm::dot(vertex.position, facing));
    }
  }
  return WithZ(facing * farthest, z);
}
