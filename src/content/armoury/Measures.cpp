/*
 * Answers where a weapon's parts and surfaces are, with boxes around named pieces and with lines
 * shot through the triangles. The weapon lies along z with its muzzle at the low end, which most
 * of the answers rest on. Surface asks Reach for several lines, and Reach looks through the one
 * slice of triangles that its place falls into. Sliced sorts the triangles at the first such
 * question and keeps pointers into the built model, which therefore has to outlive the Measures
 * and stay unchanged.
 */
#include "content/armoury/Measures.h"

#include <algorithm>
#include <utility>

#include "engine/math/Numbers.h"

// The axis looked along is multiplied by 0 on both sides, so it always compares as equal; this
// needs a unit vector along an axis. Seen along (0, 0, 1), x and y are compared. An empty box
// counts as covered, as its low is 1e9 and its high -1e9.
bool Bounds::Covers(const Bounds& other, Vector3 seenAlong) const {
  const Vector3 across = One - glm::abs(seenAlong);
  return glm::all(glm::lessThanEqual(low * across, other.low * across)) &&
         glm::all(glm::lessThanEqual(other.high * across, high * across));
}

void Bounds::Take(Vector3 point) {
  low = glm::min(low, point);
  high = glm::max(high, point);
}

void Bounds::Take(const Mesh& mesh) {
  for (const Mesh::Vertex& vertex : mesh.vertices) Take(vertex.position);
}

void Bounds::Take(const Model::Built::Piece& piece) {
  // The corners are taken as points, so those of an empty piece, which are the wrong way round,
  // would stretch the box instead of leaving it alone.
  if (piece.low.x > piece.high.x) return;
  Take(piece.low);
  Take(piece.high);
}

Bounds Measures::Whole() const {
  Bounds bounds;
  for (const Model::Built::Piece& piece : built_.pieces) bounds.Take(piece);
  return bounds;
}

// Pieces that share the name are joined into one box.
Bounds Measures::Of(std::string_view part) const {
  Bounds bounds;
  for (const Model::Built::Piece& piece : built_.pieces) {
    if (piece.name == part) bounds.Take(piece);
  }
  return bounds;
}

Vector3 Measures::Centre() const { return WithX(Whole().Middle(), 0); }

Vector3 Measures::Muzzle() const {
  const Bounds barrel = Of("Barrel");
  return {0, 0, (barrel.IsEmpty() ? Whole() : barrel).low.z};
}

Vector3 Measures::Chamber() const {
  const Bounds barrel = Of("Barrel");
  return {0, 0, barrel.IsEmpty() ? Whole().Middle().z : barrel.high.z};
}

Vector3 Measures::LoadingPort() const {
  const Bounds port = Of("LowerPort");  // right behind the barrel, unless it is modelled
  // Without a port the place is 0.5 behind the barrel's end; with one it is 0.2 before the port's
  // rear edge.
  return Surface(-Up, port.IsEmpty() ? Chamber().z + 0.5f : port.high.z - 0.2f);
}

Vector3 Measures::Surface(Vector3 facing, float z) const {
  constexpr std::string_view Loose[] = {"Magazine",       "Sights",     "RearSight",   "FrontSight",
                                        "ChargingHandle", "BoltHandle", "OperatingRod"};
  const Vector3 across = glm::cross(facing, Forward);
  float farthest = 0;
  // Nine lines around the place, so that a narrow gap or groove right there doesn't pass for the
  // surface. The farthest hit counts.
  for (const float aside : {-0.08f, 0.0f, 0.08f}) {
    for (const float along : {-0.2f, 0.0f, 0.2f}) {
      farthest = std::max(farthest, Reach(facing, WithZ(across * aside, z + along), Loose));
    }
  }
  return WithZ(facing * farthest, z);
}

int Measures::SliceAt(float alongModel) {
  constexpr float Thick = 0.1f;
  // Rounds down: 0.25 falls into slice 2, and -0.05 into -1, which Reach turns away as outside of
  // the model.
  return Floor(alongModel / Thick);
}

const Measures::Slices& Measures::Sliced() const {
  if (!slices_.empty() || Whole().IsEmpty()) return slices_;
  // One more than the last index: a model 2.55 long ends in slice 25 and needs 26.
  slices_.resize(static_cast<size_t>(SliceAt(Whole().high.z - front_)) + 1);
  for (const Model::Built::Piece& piece : built_.pieces) {
    const Mesh& mesh = *piece.mesh;
    const auto at = [&](size_t corner) { return mesh.vertices[mesh.triangles[corner]].position.z - front_; };
    for (size_t i = 0; i < mesh.triangles.size(); i += 3) {
      const auto [low, high] = std::minmax({at(i), at(i + 1), at(i + 2)});
      // A long triangle is entered in each slice that it crosses, so a line has to look into no
      // other slice than its own.
      for (int slice = SliceAt(low); slice <= SliceAt(high); ++slice) {
        slices_[static_cast<size_t>(slice)].push_back({&piece, i});
      }
    }
  }
  return slices_;
}

float Measures::Reach(Vector3 facing, Vector3 through, std::span<const std::string_view> without) const {
  const Vector3 across = glm::cross(facing, Forward);
  const auto flat = [&](Vector3 point) { return Vector2(glm::dot(point, across), point.z); };
  const auto cross = [](Vector2 a, Vector2 b) { return a.x * b.y - a.y * b.x; };
  const Vector2 line = flat(through);
  const Slices& slices = Sliced();
  const int slice = slices.empty() ? -1 : SliceAt(through.z - front_);
  if (slice < 0 || slice >= std::ssize(slices)) return 0;
  float farthest = 0;
  const Model::Built::Piece* present = nullptr;
  bool isLeftOut = false;
  for (const auto& [piece, first] : slices[static_cast<size_t>(slice)]) {
    // Slices are filled piece by piece, so a piece's triangles follow each other and its name is
    // looked up once per run of them.
    if (std::exchange(present, piece) != piece)
      isLeftOut = std::ranges::find(without, piece->name) != without.end();
    if (isLeftOut) continue;
    const Mesh& mesh = *piece->mesh;
    const Vector3 &a = mesh.vertices[mesh.triangles[first]].position,
                  &b = mesh.vertices[mesh.triangles[first + 1]].position,
                  &c = mesh.vertices[mesh.triangles[first + 2]].position;
    if (std::min({a.z, b.z, c.z}) > line.y || std::max({a.z, b.z, c.z}) < line.y) continue;
    const Vector2 toA = flat(a) - line, toB = flat(b) - line, toC = flat(c) - line;
    // Twice the signed areas that the line's point spans with the triangle's sides. Inside, all
    // have the same sign, whichever way the triangle faces; each is the weight of the corner
    // opposite.
    const float partA = cross(toB, toC), partB = cross(toC, toA), partC = cross(toA, toB),
                whole = partA + partB + partC;
    // A triangle seen edge-on has a whole of 0 and fails both cases, which also keeps the division
    // below from meeting 0.
    const bool isHit =
        whole > 0 ? std::min({partA, partB, partC}) >= 0 : whole < 0 && std::max({partA, partB, partC}) <= 0;
    if (!isHit) continue;
    // Parts of 1, 1 and 2 weigh the corners by 1/4, 1/4 and 1/2.
    farthest = std::max(farthest, glm::dot(facing, a * partA + b * partB + c * partC) / whole);
  }
  return farthest;
}
