#include "content/armoury/SightLine.h"

#include <algorithm>
#include <optional>

#include "content/armoury/Measures.h"

namespace {

// A cut through the model along its middle, as pieces of lines. x is the height, y how far back.
using Cut = std::vector<std::pair<Vector2, Vector2>>;

// How a part stands when the weapon is raised: sights that fold are up, however they were modelled.
Quaternion PoseOf(const Model::Built::Piece& piece) {
  if (!piece.movement || (piece.name != "RearSight" && piece.name != "FrontSight")) return NoTurn;
  const Quaternion moved = FromAngles(piece.movement->turn);
  float highest = 0;
  for (const Mesh::Vertex& vertex : piece.mesh->vertices) {
    highest = std::max(highest, (moved * (vertex.position - piece.hinge)).y);
  }
  return highest > piece.high.y - piece.hinge.y ? moved : NoTurn;
}

Cut CutThrough(const Model::Built& built, float aside) {
  Cut cut;
  for (const Model::Built::Piece& piece : built.pieces) {
    const Mesh& mesh = *piece.mesh;
    const Quaternion pose = PoseOf(piece);
    const auto placeOf = [&](size_t corner) {
      return piece.hinge + pose * (mesh.vertices[mesh.triangles[corner]].position - piece.hinge);
    };
    for (size_t i = 0; i + 2 < mesh.triangles.size(); i += 3) {
      std::vector<Vector2> ends;
      for (size_t side = 0; side < 3; ++side) {
        const Vector3 a = placeOf(i + side), b = placeOf(i + (side + 1) % 3);
        if ((a.x < aside) == (b.x < aside)) continue;
        const Vector3 met = Lerp(a, b, (aside - a.x) / (b.x - a.x));
        ends.push_back({met.y, met.z});
      }
      if (ends.size() == 2) cut.emplace_back(ends[0], ends[1]);
    }
  }
  return cut;
}

// How far back lies the first thing that is seen at a height, from behind.
std::optional<float> SeenAt(const Cut& cut, float height) {
  std::optional<float> seen;
  for (const auto& [a, b] : cut) {
    if ((a.x < height) == (b.x < height)) continue;
    const float back = a.y + (b.y - a.y) * (height - a.x) / (b.x - a.x);
    seen = std::max(seen.value_or(back), back);
  }
  return seen;
}

// The middle of their upper edge.
float SideOfSights(const Model::Built& built) {
  constexpr float Edge = 0.05f, Straight = 0.05f;
  const auto sights = built.Find("Sights");
  if (!sights) return 0;
  Bounds top;
  for (const Mesh::Vertex& vertex : sights->mesh->vertices) {
    if (vertex.position.y > sights->high.y - Edge) top.Take(vertex.position);
  }
  return std::abs(top.Middle().x) > Straight ? top.Middle().x : 0;
}

}  // namespace

// Hoods over the front sight are free below, so the lowest tip counts. It is narrow, other than a lens.
Vector2 SightLine::Place(const Model::Built& built) {
  if (const auto lens = built.Find("EyeLens")) return (lens->low + lens->high) / 2.0f;
  constexpr float Step = 0.004f, HalfWidth = 0.045f;
  constexpr float Beside = 0.0031f;  // the corners that lie in the very middle
  // Magazines on top leave the middle to no sights.
  const float aside = SideOfSights(built);
  const Measures measures(built);
  const Bounds whole = measures.Whole();
  const float trigger = measures.Of("Trigger").Middle().z;
  const float front = (measures.Muzzle().z + trigger) / 2;
  const Cut cut = CutThrough(built, aside + Beside), next = CutThrough(built, aside + HalfWidth);
  std::optional<float> tip, highest;
  bool wasFree = true;
  for (float height = whole.high.y + 0.6f; height > 0; height -= Step) {
    const auto seen = SeenAt(cut, height);
    if (seen && !highest) highest = height;
    if (seen && wasFree && *seen < front) {
      const auto nextTo = SeenAt(next, height);
      if (!nextTo || *nextTo > front) tip = height;
    }
    wasFree = !seen;
  }
  return {aside, tip.value_or(highest.value_or(0)) + Step};
}
