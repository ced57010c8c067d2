#include "content/dealer/Silhouette.h"

#include <map>

#include "content/armoury/Measures.h"
#include "engine/math/Numbers.h"

namespace {

constexpr float Cell = 2, Margin = 20;  // millimetres
constexpr int Blur = 4;                 // cells to each side
constexpr float Edge = 0.04f;  // how much of the blurred model makes the outline: the less, the wider

// How much of the model lies in each cell.
class Picture {
 public:
  Picture(Vector2 low, Vector2 high)
      : low_(low - Margin),
        width_(Ceil((high.x - low.x + 2 * Margin) / Cell)),
        height_(Ceil((high.y - low.y + 2 * Margin) / Cell)),
        cells_(static_cast<size_t>(width_ * height_)) {}

  int Width() const { return width_; }
  int Height() const { return height_; }
  float& At(int x, int y) { return cells_[static_cast<size_t>(y * width_ + x)]; }
  Vector2 Place(Vector2 cell) const { return low_ + cell * Cell; }

  void Fill(Vector2 a, Vector2 b, Vector2 c) {
    for (Vector2* const corner : {&a, &b, &c}) *corner = (*corner - low_) / Cell;
    const Vector2 from = glm::floor(glm::min(a, glm::min(b, c))), to = glm::ceil(glm::max(a, glm::max(b, c)));
    const auto side = [](Vector2 p, Vector2 q, Vector2 at) {
      return (q.x - p.x) * (at.y - p.y) - (q.y - p.y) * (at.x - p.x);
    };
    for (int y = Truncate(from.y); y <= Truncate(to.y); ++y) {
      for (int x = Truncate(from.x); x <= Truncate(to.x); ++x) {
        const Vector2 at(x, y);
        const float ab = side(a, b, at), bc = side(b, c, at), ca = side(c, a, at);
        if ((ab >= 0 && bc >= 0 && ca >= 0) || (ab <= 0 && bc <= 0 && ca <= 0)) At(x, y) = 1;
      }
    }
  }

  void Soften() {
    for (const bool isUpright : {false, true}) {
      const std::vector<float> before = cells_;
      for (int y = Blur; y < height_ - Blur; ++y) {
        for (int x = Blur; x < width_ - Blur; ++x) {
          float sum = 0;
          for (int i = -Blur; i <= Blur; ++i) {
            sum += before[static_cast<size_t>(isUpright ? (y + i) * width_ + x : y * width_ + x + i)];
          }
          At(x, y) = sum / (2 * Blur + 1);
        }
      }
    }
  }

 private:
  Vector2 low_;
  int width_, height_;
  std::vector<float> cells_;
};

// Marching squares: for each way in which a square's corners can lie inside, from which side to which side
// the outline crosses it, the inside to its left. Corners count from the lower left, sides from the lower
// one, both against the clock.
using Way = std::pair<int, int>;
const std::vector<Way> Ways[16] = {{},       {{0, 3}}, {{1, 0}}, {{1, 3}}, {{2, 1}},         {{0, 3}, {2, 1}},
                                   {{2, 0}}, {{2, 3}}, {{3, 2}}, {{0, 2}}, {{1, 0}, {3, 2}}, {{1, 2}},
                                   {{3, 1}}, {{0, 1}}, {{3, 0}}, {}};

struct Crossing {
  int next = -1;
  Vector2 at;
};

std::map<int, Crossing> Trace(Picture& picture) {
  std::map<int, Crossing> crossings;
  for (int y = 0; y + 1 < picture.Height(); ++y) {
    for (int x = 0; x + 1 < picture.Width(); ++x) {
      const int corners[4][2] = {{x, y}, {x + 1, y}, {x + 1, y + 1}, {x, y + 1}};
      float values[4];
      size_t inside = 0;
      for (size_t i = 0; i < 4; ++i) {
        values[i] = picture.At(corners[i][0], corners[i][1]);
        if (values[i] > Edge) inside |= size_t(1) << i;
      }
      // The same side has the same number in both squares that it belongs to.
      const int row = picture.Width() * 2, here = y * row + x * 2;
      const int sides[] = {here, here + 3, here + row, here + 1};
      for (const auto& [from, to] : Ways[inside]) {
        const auto first = static_cast<size_t>(from), second = (first + 1) % 4;
        const float part = (Edge - values[first]) / (values[second] - values[first]);
        const Vector2 a(corners[first][0], corners[first][1]), b(corners[second][0], corners[second][1]);
        crossings[sides[first]] = {sides[static_cast<size_t>(to)], picture.Place(Lerp(a, b, part))};
      }
    }
  }
  return crossings;
}

// Leaves out what lies nearly on a straight line.
Outline Simplified(const std::vector<Vector2>& points) {
  constexpr float Off = 0.8f, Round = 5;
  Outline outline;
  size_t kept = 0;
  outline.push_back({points[0].x, points[0].y, Round});
  for (size_t i = 2; i < points.size(); ++i) {
    const Vector2 way = glm::normalize(points[i] - points[kept]);
    bool isStraight = glm::distance(points[i], points[kept]) < 60;
    for (size_t k = kept + 1; k < i && isStraight; ++k) {
      const Vector2 between = points[k] - points[kept];
      isStraight = std::abs(way.x * between.y - way.y * between.x) < Off;
    }
    if (isStraight) continue;
    kept = i - 1;
    outline.push_back({points[kept].x, points[kept].y, Round});
  }
  return outline;
}

}  // namespace

Outline Silhouette::Of(const Model::Built& built, float enlarged) {
  const auto seen = [enlarged](Vector3 place) { return Vector2(-place.z, place.y) * 100.0f * enlarged; };
  const Bounds whole = Measures(built).Whole();
  Picture picture(seen(WithZ(whole.low, whole.high.z)), seen(WithZ(whole.high, whole.low.z)));
  for (const Model::Built::Piece& piece : built.pieces) {
    const Mesh& mesh = *piece.mesh;
    for (size_t i = 0; i + 2 < mesh.triangles.size(); i += 3) {
      const auto corner = [&](size_t k) { return seen(mesh.vertices[mesh.triangles[i + k]].position); };
      picture.Fill(corner(0), corner(1), corner(2));
    }
  }
  picture.Soften();

  // The longest way around is the outline; the others are holes, such as the trigger's guard.
  std::map<int, Crossing> crossings = Trace(picture);
  std::vector<Vector2> longest;
  while (!crossings.empty()) {
    std::vector<Vector2> points;
    for (auto at = crossings.begin(); at != crossings.end();) {
      points.push_back(at->second.at);
      const int next = at->second.next;
      crossings.erase(at);
      at = crossings.find(next);
    }
    if (points.size() > longest.size()) longest = std::move(points);
  }
  return Simplified(longest);
}
