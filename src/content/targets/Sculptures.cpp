/*
 * Turns clay models into meshes at several levels of detail, and paints most parts of a body onto
 * one shared sheet. For each kind of body, a Plan lays out the sheet; the meshes and the picture
 * are then made from it as separate jobs. Show and Wear hand the pending meshes to a RoundPart, so
 * an object can exist before its meshes do. Things worn skip the sheet and carry their colours in
 * their vertices. What has been made is kept in static maps without a lock, so these calls belong
 * on one thread.
 */
#include "content/targets/Sculptures.h"

#include <algorithm>
#include <future>
#include <map>

#include "content/clay/ClayMesh.h"
#include "content/modelling/Chunks.h"
#include "content/modelling/Coarse.h"
#include "engine/platform/Processors.h"
#include "engine/render/Graphics.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Texture.h"
#include "range/targets/RoundPart.h"

using Bodies::Kind, Bodies::Part;
using ClayMesh::Casting;

namespace {

constexpr glm::ivec2 Sheet{1024, 512};

// Where a part's picture lies on the sheet: its front, and its back to the right of it.
struct Cell {
  Vector2 low, high;        // centimetres
  // Half is the size of one side only; front and back together take twice its width.
  glm::ivec2 corner, half;  // pixels

  // Gives a place as a fraction of the sheet. In a cell 10 wide and 40 pixels a side, x = 5 lies
  // 20 pixels from the corner in front and 60 at the back. Clamping keeps places beyond the box
  // from reaching into a neighbour's picture.
  Vector2 On(Vector2 place, bool isBack) const {
    const Vector2 part = glm::clamp((place - low) / (high - low), 0.0f, 1.0f);
    return (Vector2(corner) + (part + Vector2(isBack ? 1 : 0, 0)) * Vector2(half)) / Vector2(Sheet);
  }
};

bool IsArm(int part) { return part == Part::RightArm || part == Part::LeftArm; }
bool IsHand(int part) { return part == Part::RightHand || part == Part::LeftHand; }
int HandOf(int arm) { return arm == Part::RightArm ? Part::RightHand : Part::LeftHand; }

// Without a model, as it comes when the program ends meanwhile, it has no parts.
struct Plan {
  // One empty clay by default, so that IsThere can look at the first person even without a model.
  std::vector<Clay> people{1};  // the first is there as a whole; heads of the others follow the parts
  std::vector<Cell> cells;

  Plan() = default;
  explicit Plan(Kind kind) : people{Bodies::Of(kind)} {
    for (int who = 1; who < Bodies::PeopleOf(kind); ++who) people.push_back(Bodies::Of(kind, who));
    // Only heads give way: they start at 6 pixels for a centimetre and lose a quarter with each
    // failed try, while the other scales stay.
    float ofHeads = 6;
    while (!Lay(ofHeads)) ofHeads -= 0.25f;
  }

  // The trunk at the left, and all others on shelves beside it. False when they need more room than there is.
  bool Lay(float ofHeads) {
    constexpr int Apart = 2;
    constexpr float OfTrunks = 4, OfOthers = 3;  // pixels for a centimetre
    struct Shelf {
      int low, high, next;
    };
    std::vector<Shelf> shelves;
    // Vertices without a picture have the texture place 0, 0. It has to stay white, so that their
    // own colours show unchanged.
    int left = Apart + 8;  // beside a white corner
    // Clears what a failed try left. A cell that stays empty has no width, by which Paint knows to
    // skip it.
    cells.assign(static_cast<size_t>(Pieces()), {});
    for (int piece = 0; piece < Pieces(); ++piece) {
      const int part = PartOf(piece);
      if (IsHand(part) || !IsThere(part) || !HasPicture(part)) continue;
      auto [low, high] = ClayMesh::Around(ClayOf(piece), part);
      // A hand is drawn in its arm's cell, so the box must hold both.
      if (IsArm(part)) {
        const ClayMesh::Box hand = ClayMesh::Around(ClayOf(piece), HandOf(part));
        low = glm::min(low, hand.low), high = glm::max(high, hand.high);
      }
      // The scale at which the part is just as tall as the sheet. A trunk of 160 centimetres gets
      // 3.2 instead of 4.
      const float most = static_cast<float>(Sheet.y) / (high.y - low.y);
      const glm::ivec2 half = Vector2(high - low) * std::min(most, part == Part::Head    ? ofHeads
                                                                   : part == Part::Trunk ? OfTrunks
                                                                                         : OfOthers);
      Cell& cell = cells[static_cast<size_t>(piece)];
      cell = {Vector2(low), Vector2(high), {left, 0}, half};
      // The trunk has a column to itself and moves the left end of all shelves, so it must come
      // before any part that opens one.
      if (part == Part::Trunk) {
        left += 2 * half.x + Apart;
        continue;
      }
      auto shelf = std::ranges::find_if(shelves, [&](const Shelf& each) {
        const bool isLast = &each == &shelves.back();  // which can still grow
        // Only the last shelf may grow down to the sheet's end; a taller part on an earlier one
        // would run into the shelf after it.
        return each.next + 2 * half.x <= Sheet.x && half.y <= (isLast ? Sheet.y - each.low : each.high);
      });
      if (shelf == shelves.end()) {
        const int above = shelves.empty() ? 0 : shelves.back().low + shelves.back().high + Apart;
        if (above + half.y > Sheet.y) return false;
        // Opened without height, which the part gives it below. With one shelf 100 high at 0, the
        // next starts at 102.
        shelf = shelves.insert(shelf, {above, 0, left});
      }
      cell.corner = {shelf->next, shelf->low};
      shelf->next += 2 * half.x + Apart;
      shelf->high = std::max(shelf->high, half.y);
    }
    return true;
  }

  // The first person's parts, then one head for each further person: piece Part::Parts is the head
  // of people[1].
  int Pieces() const { return Part::Parts + static_cast<int>(people.size()) - 1; }
  static int PartOf(int piece) { return piece < Part::Parts ? piece : static_cast<int>(Part::Head); }
  const Clay& ClayOf(int piece) const {
    return people[piece < Part::Parts ? 0 : static_cast<size_t>(piece - Part::Parts + 1)];
  }

  // Whoever walks reaches for the player, where a picture from the front would smear: the vertices of such
  // arms bear their colours.
  bool HasPicture(int part) const { return !IsArm(part) || !IsThere(Part::RightThigh); }

  bool IsThere(int part) const {
    const std::vector<Lump>& lumps = people.front().lumps;
    return std::ranges::find(lumps, part, &Lump::part) != lumps.end();
  }

  std::vector<std::uint8_t> Paint() const {
    // Opaque white all over, which also makes the corner that Lay keeps free.
    std::vector<std::uint8_t> rgba(static_cast<size_t>(Sheet.x * Sheet.y * 4), 255);
    for (int piece = 0; piece < static_cast<int>(cells.size()); ++piece) {
      const Cell& cell = cells[static_cast<size_t>(piece)];
      if (cell.half.x == 0) continue;
      const int part = PartOf(piece);
      // One bit for each part to be drawn; an arm brings its hand along.
      const unsigned parts = 1u << part | (IsArm(part) ? 1u << HandOf(part) : 0);
      const ClayMesh::Sheet painted = ClayMesh::Unlit(ClayOf(piece), parts, cell.low, cell.high, cell.half);
      for (int y = 0; y < painted.height; ++y) {
        const auto row = painted.rgba.begin() + std::ptrdiff_t{4} * y * painted.width;
        // Four bytes a pixel: row 3 of a cell at 10, 20 starts at (23 * 1024 + 10) * 4 = 94248.
        std::copy_n(row, 4 * painted.width,
                    rgba.begin() + std::ptrdiff_t{4} * ((cell.corner.y + y) * Sheet.x + cell.corner.x));
      }
    }
    return rgba;
  }
};

// The root brightens linear light for the screen, 0.25 to 0.5. Clamping comes first, as a negative
// value has no root.
Colour Shown(Vector3 light) {
  const Vector3 shown = glm::sqrt(glm::clamp(light, 0.0f, 1.0f));
  return {shown.x, shown.y, shown.z, 1};
}

// With the colours in its vertices.
void Add(Mesh& mesh, const Casting& casting, Vector3 pivot) {
  // A casting counts its corners from 0, so they move up by what the mesh already holds: after a
  // hand of 100 vertices, the arm's corner 5 is 105.
  const auto first = static_cast<std::uint32_t>(mesh.vertices.size());
  for (const Casting::Vertex& vertex : casting.vertices) {
    mesh.vertices.push_back({vertex.place / 100.0f - pivot, vertex.normal, {0, 0}, Shown(vertex.colour)});
  }
  for (const std::uint32_t corner : casting.triangles) mesh.triangles.push_back(first + corner);
}

// In its picture's colours. Triangles that face back wear the right half of it, with vertices of their own.
void Wrap(Mesh& mesh, Vector3 pivot, const Cell& cell) {
  const auto on = [&](const Mesh::Vertex& vertex, bool isBack) {
    // Undoes what Add did, back to the model's centimetres in which cells are measured.
    return cell.On(Vector2(vertex.position + pivot) * 100.0f, isBack);
  };
  for (Mesh::Vertex& vertex : mesh.vertices) {
    vertex.colour = {};
    vertex.texture = on(vertex, false);
  }
  // For each vertex, the index of its copy for the back. 0 can mean none yet, because copies are
  // numbered after all the first vertices.
  std::vector<std::uint32_t> backs(mesh.vertices.size(), 0);
  for (size_t i = 0; i < mesh.triangles.size(); i += 3) {
    const auto corner = [&](size_t k) { return mesh.vertices[mesh.triangles[i + k]].position; };
    // A triangle seen exactly from the side counts as front.
    if (glm::cross(corner(1) - corner(0), corner(2) - corner(0)).z >= 0) continue;
    for (size_t k = 0; k < 3; ++k) {
      std::uint32_t& own = mesh.triangles[i + k];
      if (backs[own] == 0) {
        backs[own] = static_cast<std::uint32_t>(mesh.vertices.size());
        // Copied out before the push, which may move all vertices. The original stays for front
        // triangles that share it.
        Mesh::Vertex copy = mesh.vertices[own];
        copy.texture = on(copy, true);
        mesh.vertices.push_back(copy);
      }
      own = backs[own];
    }
  }
}

using Meshes = std::vector<Shared<Mesh>>;

// Coarser and coarser, by the sides of cubes in which all vertices become one.
Meshes FromAfarToo(Shared<Mesh> fine, std::initializer_list<float> sides) {
  constexpr float Unseen = 0.0015f;  // metres, from as near as anybody comes
  // From the finest to the coarsest; InOne relies on the last being the coarsest.
  Meshes meshes{Coarse::Within(*fine, Unseen)};
  for (const float side : sides) meshes.push_back(Coarse::Of(*fine, side));
  return meshes;
}

Meshes MeshesOf(const Plan& plan, int piece) {
  const Clay& clay = plan.ClayOf(piece);
  const int part = Plan::PartOf(piece);
  const Vector3 pivot = Sculptures::PivotOf(static_cast<Part>(part));
  const auto mesh = Shared<Mesh>::Make();
  const bool isHead = part == Part::Head, isPainted = plan.HasPicture(part);
  // Hands get finer cells than arms, 1.15 against 2.6, and both turn about the arm's pivot.
  if (IsArm(part)) {
    Add(*mesh, ClayMesh::Cast(clay, HandOf(part), 1.15f, isPainted),
        pivot);  // first: from afar its colours count
    Add(*mesh, ClayMesh::Cast(clay, part, 2.6f, isPainted), pivot);
  } else {
    Add(*mesh, ClayMesh::Cast(clay, part, isHead ? 1.5f : 3.2f, isPainted), pivot);
  }
  const Meshes meshes = IsArm(part) ? FromAfarToo(mesh, {0.033f, 0.055f, 0.085f})
                        : isHead    ? FromAfarToo(mesh, {0.023f, 0.035f, 0.05f})
                                    : FromAfarToo(mesh, {0.055f, 0.09f, 0.13f});
  if (!isPainted) return meshes;
  // Wrapped only after coarsening, which merges vertices and would lose the separate ones for the
  // back.
  for (const auto& each : meshes) Wrap(*each, pivot, plan.cells[static_cast<size_t>(piece)]);
  return meshes;
}

// All of a body, as coarse as a shadow may be.
Shared<Mesh> InOne(const std::vector<Meshes>& parts) {
  const auto whole = Shared<Mesh>::Make();
  for (size_t part = 0; part < parts.size(); ++part) {
    // Hands and missing parts have empty places, kept so that the index is still the part.
    if (parts[part].empty()) continue;
    const Vector3 pivot = Sculptures::PivotOf(static_cast<Part>(part));
    // Pivots are added back, since the whole is one object. Colours and texture places are
    // dropped.
    Chunks::Join(*whole, *parts[part].back(), [&](const Mesh::Vertex& vertex) -> Mesh::Vertex {
      return {vertex.position + pivot, vertex.normal};
    });
  }
  return whole;
}

struct Sculpture {
  std::shared_future<std::vector<Meshes>> parts;
  Shared<Material> material;

  explicit Sculpture(Kind kind) {
    // Shared, as the meshes and the picture both wait for the same plan.
    const auto plan = Processors::Make(Graphics::IsOpen(), [kind] { return Plan(kind); }).share();
    parts = Processors::Make(Graphics::IsOpen(), [plan] {
      const Plan& made = plan.get();
      std::vector<Meshes> all(Part::Parts);
      for (int part = 0; part < Part::Parts; ++part) {
        if (!IsHand(part) && made.IsThere(part)) all[static_cast<size_t>(part)] = MeshesOf(made, part);
      }
      // Joined before the other heads are added, or the shadow would wear all of them at once.
      const Meshes whole{InOne(all)};
      for (int head = Part::Parts; head < made.Pieces(); ++head) all.push_back(MeshesOf(made, head));
      // The list ends up as the parts, the other people's heads, then the whole, which is
      // therefore the last.
      all.push_back(whole);
      return all;
    });
    const auto picture = Shared<Texture>::Make(Sheet.x, Sheet.y, [plan] { return plan.get().Paint(); });
    picture->repeats = false;
    material = Shared<Material>::Make("Lit", picture);
  }
};

const Sculpture& SculptureOf(Kind kind) {
  static std::map<Kind, Sculpture> made;
  // Builds a sculpture only for a kind not seen before. References into a map stay valid as it
  // grows.
  return made.try_emplace(kind, kind).first->second;
}

void Dress(const Ref<SceneObject>& object, std::shared_future<std::vector<Meshes>> parts, size_t part,
           const Shared<Material>& material) {
  object->Add<MeshRenderer>()->SetSharedMaterial(material);
  const auto round = object->Add<RoundPart>();
  round->figure = std::move(parts);
  round->part = part;
  round->isClothed = part != Part::Head;
}

// Something worn, all of it with the colours in its vertices.
void Wear(const Ref<SceneObject>& object, Clay (*model)(), float cell) {
  static const Shared<Material> plain = Shared<Material>::Make("Lit");
  static std::map<Clay (*)(), std::shared_future<std::vector<Meshes>>> made;
  auto& meshes = made[model];
  // A new entry holds no future yet, so each model is cast once. The cell size of its first use
  // holds for all later ones.
  if (!meshes.valid()) {
    meshes = Processors::Make(Graphics::IsOpen(), [model, cell] {
      const auto mesh = Shared<Mesh>::Make();
      Add(*mesh, ClayMesh::Cast(model(), 0, cell), Zero);
      return std::vector<Meshes>{FromAfarToo(mesh, {0.033f, 0.055f})};
    });
  }
  Dress(object, meshes, 0, plain);
}

}  // namespace

// The point each part turns about, in metres, in the order of Part; left and right differ in the
// sign of x. Hands have no entry and must not be asked for.
Vector3 Sculptures::PivotOf(Part part) {
  constexpr Vector3 Pivots[] = {
      {0, 0, 0},          {0, 1.5f, 0.05f},    {0.17f, 1.42f, 0.04f},  {-0.17f, 1.42f, 0.04f},
      {0.082f, 0.89f, 0}, {-0.082f, 0.89f, 0}, {0.094f, 0.5f, 0.025f}, {-0.094f, 0.5f, 0.025f}};
  return Pivots[part];
}

void Sculptures::Show(Kind kind, Part part, const Ref<SceneObject>& object) {
  const Sculpture& sculpture = SculptureOf(kind);
  Dress(object, sculpture.parts, static_cast<size_t>(part), sculpture.material);
  if (part != Part::Head) return;
  const auto head = object->Get<RoundPart>();
  // The other heads begin right after the parts. With three people there are two, at Part::Parts
  // and the place after it.
  head->other = Part::Parts;
  head->others = static_cast<size_t>(Bodies::PeopleOf(kind) - 1);
}

void Sculptures::ShowSteelPlate(const Ref<SceneObject>& object) {
  Wear(object, Bodies::SteelPlate, 1.5f);
  // Only possible after Wear, which adds the RoundPart.
  object->Get<RoundPart>()->isSteel = true;
}

void Sculptures::ShowStump(const Ref<SceneObject>& object) { Wear(object, Bodies::Stump, 1.3f); }

void Sculptures::ShowBareLeg(const Ref<SceneObject>& object) { Wear(object, Bodies::BareLeg, 1.3f); }

void Sculptures::ShowChristmasHat(const Ref<SceneObject>& object) {
  Wear(object, Bodies::ChristmasHat, 1.8f);
}
