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

std::vector<Model::Built::Piece> Model::BuildPieces() const {
  std::vector<Built::Piece> pieces;
  for (const Part& part : parts_) {
    Built::Piece& piece = pieces.emplace_back(part.name, InGame(part.hinge), Shared<Mesh>::Make());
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
  return pieces;
}

Shared<Occlusion> Model::Fill(const std::vector<Built::Piece>& pieces) {
  constexpr float Long = 5, Cube = 0.02f, LongCube = 0.025f;
  Vector3 low(std::numeric_limits<float>::max()), high(-low);
  for (const Built::Piece& piece : pieces) {
    for (const Mesh::Vertex& vertex : piece.mesh->vertices) {
      low = glm::min(low, vertex.position);
      high = glm::max(high, vertex.position);
    }
  }
  Filling filling(low, high, high.z - low.z > Long ? LongCube : Cube);
  for (const Built::Piece& piece : pieces) filling.Add(*piece.mesh);
  return filling.Blurred();
}

Model::Built Model::Build() const {
  Built built{BuildPieces(), nullptr};
  built.occlusion = Fill(built.pieces);
  for (const Built::Piece& piece : built.pieces) piece.mesh->occlusion = built.occlusion;
  return built;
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
