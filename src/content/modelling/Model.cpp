/*
 * Turns parts modelled in millimetres into meshes in game units, darkens them and shows them as a
 * tree of objects. A part's shapes, one for each finish, write into its one list of vertices;
 * building copies that list into a mesh and lines up the triangles finish by finish. Darkening
 * fills a grid with the finished meshes, so it comes after all of them. Pieces share their meshes
 * when they are copied, which is why DarkenApart() and Alone() copy a mesh before they darken it
 * anew.
 */
#include "content/modelling/Model.h"

#include <algorithm>

#include "content/modelling/Filling.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"

namespace {

constexpr float UnitsPerMillimetre = 0.01f;

// The muzzle towards -z, the right side to the right of who looks along the barrel.
Vector3 InGame(Vector3 table) { return {table.z, table.y, -table.x}; }

}  // namespace

// (10, 20, 3) becomes (0.03, 0.2, -0.1). The axes are turned, not mirrored, so triangles keep
// their front.
Vector3 ToGame(Vector3 millimetres) { return InGame(millimetres) * UnitsPerMillimetre; }

Part::Part(std::string name, Vector3 hinge, std::string carrier)
    : name(std::move(name)), hinge(hinge), carrier(std::move(carrier)) {
  constexpr size_t Many = 5000;  // room for most parts: copying growing lists took half of the time
  vertices_.reserve(Many);
}

// A finish gets its shape when it is first asked for. The list keeps earlier references valid
// while more are added.
Shape& Part::operator[](Finish finish) {
  const auto found = std::ranges::find(shapes_, finish, &std::pair<Finish, Shape>::first);
  return found != shapes_.end() ? found->second : shapes_.emplace_back(finish, Shape(vertices_)).second;
}

// `firstVertex` is what Count() gave before the vertices were added. `place` is called four times
// for each of them, so it has to give the same answer for the same place.
void Part::Bend(size_t firstVertex, const std::function<Vector3(Vector3)>& place) {
  constexpr float Near = 0.05f;
  for (size_t i = firstVertex; i < vertices_.size(); ++i) {
    Mesh::Vertex& vertex = vertices_[i];
    const Vector3 at = vertex.position, before = vertex.normal;
    // Any way across the normal will do, but Up beside an upright normal would give a product of
    // almost zero.
    const Vector3 side = glm::normalize(glm::cross(before, std::abs(before.y) < 0.9f ? Up : Right));
    // Small steps show how the surface turns and stretches here: two along it span the new normal,
    // and the one outwards tells its sign, even if the bend mirrors.
    const Vector3 moved = place(at), outwards = place(at + before * Near) - moved,
                  alongSide = place(at + side * Near) - moved,
                  alongOther = place(at + glm::cross(before, side) * Near) - moved;
    const Vector3 normal = glm::normalize(glm::cross(alongSide, alongOther));
    vertex.position = moved;
    vertex.normal = glm::dot(normal, outwards) < 0 ? -normal : normal;
  }
  // Waits until all corners are moved. Every finish is looked through, as each has triangles of
  // its own over the same vertices.
  for (auto& [finish, shape] : shapes_) shape.TurnTrianglesToFront(firstVertex);
}

Part& Model::Add(std::string name, Vector3 hinge, std::string carrier) {
  return parts_.emplace_back(std::move(name), hinge, std::move(carrier));
}

Model::Built Model::Build() {
  Built built = BuildMeshes();
  built.Darken();
  return built;
}

Model::Built Model::BuildMeshes() {
  Built built;
  if (eye) built.eye = ToGame(*eye);
  for (Part& part : parts_) {
    for (Mesh::Vertex& vertex : part.vertices_) {
      vertex.position = InGame(vertex.position) * UnitsPerMillimetre;
      vertex.normal = InGame(vertex.normal);
    }
    const auto mesh = Shared<Mesh>::Make();
    mesh->vertices = part.vertices_;  // without the room for more
    part.vertices_ = {};
    Built::Piece& piece =
        built.pieces.emplace_back(part.name, part.carrier, ToGame(part.hinge), part.movement, mesh);
    for (const Mesh::Vertex& vertex : mesh->vertices) {
      piece.low = glm::min(piece.low, vertex.position);
      piece.high = glm::max(piece.high, vertex.position);
    }
    size_t corners = 0;
    for (const auto& [finish, shape] : part.shapes_) corners += shape.Triangles().size();
    mesh->triangles.reserve(corners);
    for (const auto& [finish, shape] : part.shapes_) {
      if (!piece.finishes.empty()) {
        // Marks where each finish after the first starts: 300 corners of one and 120 of another
        // give {300}. ShowOn() hands over the materials in the same order.
        mesh->furtherParts.push_back(static_cast<std::uint32_t>(mesh->triangles.size()));
      }
      piece.finishes.push_back(finish);
      mesh->triangles.insert(mesh->triangles.end(), shape.Triangles().begin(), shape.Triangles().end());
    }
  }
  return built;
}

void Model::Built::Piece::ShowOn(SceneObject& object) const {
  std::vector<Shared<Material>> materials;
  for (const Finish finish : finishes) materials.push_back(Finishes::Of(finish));
  const auto renderer = object.Add<MeshRenderer>();
  renderer->mesh = mesh;
  renderer->SetSharedMaterials(std::move(materials));
}

const Model::Built::Piece* Model::Built::Find(std::string_view part) const {
  const auto found = std::ranges::find(pieces, part, &Piece::name);
  return found == pieces.end() ? nullptr : &*found;
}

namespace {

using Piece = Model::Built::Piece;

// What is dark inside a receiver isn't any more when it is drawn out: it would look hollow.
void LightDrawn(const std::vector<Piece>& pieces, const Piece& drawn) {
  constexpr float Cube = 0.02f;
  const auto goesAlong = [&](const Piece& piece) { return &piece == &drawn || piece.carrier == drawn.name; };
  Vector3 low = drawn.low, high = drawn.high;
  for (const Piece& piece : pieces) {
    low.x = std::min(low.x, piece.low.x), high.x = std::max(high.x, piece.high.x);
    if (goesAlong(piece)) low = glm::min(low, piece.low), high = glm::max(high, piece.high);
  }
  // Both have the same ends and cubes, so that their values can be compared one by one.
  Filling atRest(low, high, Cube), outside(low, high, Cube);
  // The rest moves the other way, so that the drawn part keeps its place in the grid: drawn by
  // (-60, 0, 0) mm it would go 0.6 to the back, so the rest goes 0.6 to the front.
  const Matrix4 away = glm::translate(Matrix4(1), -ToGame(drawn.movement->way));
  for (const Piece& piece : pieces) {
    atRest.Add(*piece.mesh);
    outside.Add(*piece.mesh, goesAlong(piece) ? Matrix4(1) : away);
  }
  const Shared<Occlusion> occlusion = atRest.Blurred(), other = outside.Blurred();
  // Only what is filled around both positions stays dark.
  std::ranges::transform(occlusion->filled, other->filled, occlusion->filled.begin(), std::ranges::min);
  for (const Piece& piece : pieces) {
    if (goesAlong(piece)) piece.mesh->occlusion = occlusion;
  }
}

}  // namespace

void Model::Built::Darken() {
  constexpr float Long = 5, Cube = 0.02f, LongCube = 0.025f;
  Vector3 low(std::numeric_limits<float>::max()), high(-low);
  for (const Piece& piece : pieces) {
    low = glm::min(low, piece.low);
    high = glm::max(high, piece.high);
  }
  // 5 units are 500 mm; longer models get cubes of 2.5 mm instead of 2 mm, which keeps the grid
  // smaller.
  Filling filling(low, high, high.z - low.z > Long ? LongCube : Cube);
  for (const Piece& piece : pieces) filling.Add(*piece.mesh);
  const Shared<Occlusion> occlusion = filling.Blurred();
  for (const Piece& piece : pieces) piece.mesh->occlusion = occlusion;
  for (const Piece& piece : pieces) {
    const bool isDrawn = piece.name == "Bolt" || (piece.name == "ChargingHandle" && piece.carrier.empty());
    // Has to follow the loop that gives out the shared darkness, because it replaces it for the
    // drawn part.
    if (isDrawn && piece.movement && piece.movement->way != Zero) LightDrawn(pieces, piece);
  }
}

void Model::Built::DarkenApart(const std::function<bool(const Piece&)>& isApart) {
  Built apart;
  for (Piece& piece : pieces) {
    if (!isApart(piece)) continue;
    // The piece in `apart` shares this new mesh, so its darkness arrives here too. A later
    // Darken() of the whole would replace it.
    piece.mesh = Shared<Mesh>::Make(*piece.mesh);
    apart.pieces.push_back(piece);
  }
  if (!apart.pieces.empty()) apart.Darken();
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
  std::map<std::string_view, std::pair<Ref<SceneObject>, Vector3>> shown;  // with their hinges
  for (const Piece& piece : pieces) {
    // Finds only carriers that came earlier; otherwise the part hangs below the whole.
    const auto carrier = shown.find(piece.carrier);
    const auto [below, origin] = carrier != shown.end() ? carrier->second : std::pair(whole, Zero);
    const auto part = NewObject(piece.name, below);
    part->SetLocalPosition(piece.hinge - origin);
    shown.emplace(piece.name, std::pair(part, piece.hinge));
    if (piece.movement) {
      const auto moved = NewObject(piece.name + "Moved", below);
      moved->SetLocalPosition(part->LocalPosition() + ToGame(piece.movement->way));
      moved->SetLocalAngles(piece.movement->turn);
    }
    const auto surface = NewObject("Surface", part);
    // The mesh is still placed as in the whole; this takes it back, so that it turns around the
    // hinge.
    surface->SetLocalPosition(-piece.hinge);
    piece.ShowOn(*surface);
  }
  return whole;
}
