#include "content/armoury/SightLine.h"

#include <algorithm>
#include <optional>

#include "content/armoury/Measures.h"

namespace {

// A cut through the model along its middle, as pieces of lines. x is the height, y how far back.
using Cut = std::vector<std::pair<Vector2, Vector2>>;

// Sights that fold are up.
Vector3 Raised(const Model::Built::Piece& piece, Vector3 place) {
  const bool isFolding = piece.movement && (piece.name == "RearSight" || piece.name == "FrontSight");
  return isFolding ? piece.hinge + FromAngles(piece.movement->turn) * (place - piece.hinge) : place;
}

Cut CutThrough(const Model::Built& built) {
  constexpr float Aside = 0.0031f;  // beside the corners that lie in the very middle
  Cut cut;
  for (const Model::Built::Piece& piece : built.pieces) {
    const Mesh& mesh = *piece.mesh;
    for (size_t i = 0; i + 2 < mesh.triangles.size(); i += 3) {
      std::vector<Vector2> ends;
      for (size_t side = 0; side < 3; ++side) {
        const Vector3 a = Raised(piece, mesh.vertices[mesh.triangles[i + side]].position),
                      b = Raised(piece, mesh.vertices[mesh.triangles[i + (side + 1) % 3]].position);
        if ((a.x < Aside) == (b.x < Aside)) continue;
        const Vector3 met = Lerp(a, b, (Aside - a.x) / (b.x - a.x));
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

}  // namespace

// Hoods over the front sight are free below, so the lowest tip counts.
float SightLine::Height(const Model::Built& built) {
  constexpr float Step = 0.004f;
  const Measures measures(built);
  const Bounds whole = measures.Whole();
  const float trigger = measures.Of("Trigger").Middle().z;
  const float front = (measures.Muzzle().z + trigger) / 2;
  const Cut cut = CutThrough(built);
  std::optional<float> tip, highest;
  bool wasFree = true;
  for (float height = whole.high.y + 0.6f; height > 0; height -= Step) {
    const auto seen = SeenAt(cut, height);
    if (seen && !highest) highest = height;
    if (seen && wasFree && *seen < front) tip = height;
    wasFree = !seen;
  }
  return tip.value_or(highest.value_or(0)) + Step;
}
