#include "content/modelling/Model.h"

#include <algorithm>

#include "content/modelling/Filling.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"

namespace {

Vector3 InGame(Vector3 table) { return Vector3(table.z, table.y, -table.x) * 0.01f; }

}  // namespace

Shape& Part::operator[](Finish finish) {
  const auto found = std::ranges::find(shapes_, finish, &std::pair<Finish, Shape>::first);
  return found != shapes_.end() ? found->second : shapes_.emplace_back(finish, Shape()).second;
}

Part& Model::Add(std::string name, Vector3 hinge) { return parts_.emplace_back(std::move(name), hinge); }

Model::Built Model::Build() const {
  Built built = BuildMeshes();
  built.Darken();
  return built;
}

Model::Built Model::BuildMeshes() const {
  Built built;
  for (const Part& part : parts_) {
    Built::Piece& piece = built.pieces.emplace_back(part.name, InGame(part.hinge), Shared<Mesh>::Make());
    size_t vertices = 0, triangles = 0;
    for (const auto& [finish, shape] : part.shapes_) {
      vertices += shape.Count();
      triangles += shape.Triangles();
    }
    piece.mesh->vertices.reserve(vertices);
    piece.mesh->triangles.reserve(triangles * 3);
    for (const auto& [finish, shape] : part.shapes_) {
      if (!piece.finishes.empty()) {
        piece.mesh->furtherParts.push_back(static_cast<std::uint32_t>(piece.mesh->triangles.size()));
      }
      piece.finishes.push_back(finish);
      shape.AddTo(*piece.mesh);
    }
  }
  return built;
}

void Model::Built::Darken() {
  constexpr float Long = 5, Cube = 0.02f, LongCube = 0.025f;
  Vector3 low(std::numeric_limits<float>::max()), high(-low);
  for (const Piece& piece : pieces) {
    for (const Mesh::Vertex& vertex : piece.mesh->vertices) {
      low = glm::min(low, vertex.position);
      high = glm::max(high, vertex.position);
    }
  }
  Filling filling(low, high, high.z - low.z > Long ? LongCube : Cube);
  for (const Piece& piece : pieces) filling.Add(*piece.mesh);
  const Shared<Occlusion> occlusion = filling.Blurred();
  for (const Piece& piece : pieces) piece.mesh->occlusion = occlusion;
}

Model::Built Model::Built::Alone(std::string_view part) const {
  Built alone;
  for (const Piece& piece : pieces) {
    if (piece.name != part) continue;
    alone.pieces.push_back(piece);
    alone.pieces.back().mesh = Shared<Mesh>::Make(*piece.mesh);
  }
  alone.Darken();
  return alone;
}

Ref<SceneObject> Model::Built::Show(std::string_view name, Ref<SceneObject> parent) const {
  const auto whole = NewObject(name, parent);
  for (const Piece& piece : pieces) {
    const auto part = NewObject(piece.name, whole);
    part->SetLocalPosition(piece.hinge);
    const auto surface = NewObject("Surface", part);
    surface->SetLocalPosition(-piece.hinge);
    std::vector<Shared<Material>> materials;
    for (const Finish finish : piece.finishes) materials.push_back(Finishes::Of(finish));
    const auto renderer = surface->Add<MeshRenderer>();
    renderer->mesh = piece.mesh;
    renderer->SetSharedMaterials(std::move(materials));
  }
  return whole;
}
