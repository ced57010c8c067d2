/*
 * Makes flat meshes of text from the outlines in the default font. The font is loaded once, at the
 * first request; each letter's outlines become rings of points, are sorted into shapes and holes,
 * cut into triangles and appended at the current pen position. The finished mesh is then moved so
 * that its middle lies at the origin. Without a readable font the mesh stays empty.
 */
#include "content/modelling/Lettering.h"

#include <stb_truetype.h>

#include <algorithm>
#include <cmath>

#include "content/modelling/Triangulation.h"
#include "engine/Log.h"
#include "engine/platform/Files.h"
#include "engine/render/Font.h"

namespace {

using Contour = std::vector<Vector2>;

// The font info points into the bytes of file_, so these must stay unchanged and in place as long
// as it is used.
class Typeface {
 public:
  Typeface() : file_(Files::Read(Font::DefaultFile).value_or("")) {
    const auto* const bytes = reinterpret_cast<const unsigned char*>(file_.data());
    isThere_ = !file_.empty() && stbtt_InitFont(&info_, bytes, 0);
    if (!isThere_) {
      Log::Error("{} can't be read as a font", Font::DefaultFile);
      return;
    }
    int left = 0, bottom = 0, right = 0, top = 0;
    stbtt_GetCodepointBox(&info_, 'H', &left, &bottom, &right, &top);
    // Makes a capital H one unit high: if its top is at 1400, an advance of 700 becomes 0.5.
    unit_ = 1 / static_cast<float>(top);
  }
  bool IsThere() const { return isThere_; }

  float Advance(char letter) const {
    int advance = 0, bearing = 0;
    stbtt_GetCodepointHMetrics(&info_, letter, &advance, &bearing);
    return static_cast<float>(advance) * unit_;
  }

  std::vector<Contour> ContoursOf(char letter) const {
    constexpr int Steps = 3;  // of a curve
    stbtt_vertex* points = nullptr;
    const int count = stbtt_GetCodepointShape(&info_, letter, &points);
    std::vector<Contour> contours;
    for (const stbtt_vertex& point : std::span(points, static_cast<size_t>(count))) {
      const Vector2 to = Vector2(point.x, point.y) * unit_, bend = Vector2(point.cx, point.cy) * unit_;
      if (point.type == STBTT_vmove) {
        contours.push_back({to});
        continue;
      }
      const Vector2 from = contours.back().back();
      // Adds the points at 1/3 and 2/3 of a curve; its end follows below. At 1/3 the point is 4/9
      // from, 4/9 bend and 1/9 to.
      for (int i = 1; point.type == STBTT_vcurve && i < Steps; ++i) {
        const float part = static_cast<float>(i) / Steps;
        contours.back().push_back(glm::mix(glm::mix(from, bend, part), glm::mix(bend, to, part), part));
      }
      contours.back().push_back(to);
    }
    stbtt_FreeShape(&info_, points);
    for (Contour& contour : contours) contour.pop_back();  // where it began
    return contours;
  }

 private:
  std::string file_;
  stbtt_fontinfo info_{};
  float unit_ = 0;
  bool isThere_ = false;
};

// Negative for clockwise rings with y upwards: the square (0,0), (0,1), (1,1), (1,0) gives -2.
float TwiceTheArea(const Contour& contour) {
  float area = 0;
  for (size_t i = 0; i < contour.size(); ++i) {
    const Vector2 &from = contour[i], &to = contour[(i + 1) % contour.size()];
    area += from.x * to.y - from.y * to.x;
  }
  return area;
}

// A typeface draws its shapes clockwise, and the holes in them the other way.
void AddLetter(Mesh& mesh, const std::vector<Contour>& contours, float x) {
  std::vector<Vector2> points;
  std::vector<std::vector<std::uint32_t>> shapes, holes;
  for (const Contour& contour : contours) {
    std::vector<std::uint32_t> ring;
    for (const Vector2& point : contour) {
      ring.push_back(static_cast<std::uint32_t>(points.size()));
      points.push_back(point);
    }
    std::ranges::reverse(ring);
    (TwiceTheArea(contour) < 0 ? shapes : holes).push_back(std::move(ring));
  }
  // Triangulate counts this letter's points from 0, so its indices are shifted past the letters
  // already in the mesh.
  const auto first = static_cast<std::uint32_t>(mesh.vertices.size());
  for (const Vector2& point : points) mesh.vertices.push_back({{x + point.x, point.y, 0}, -Forward, {}, {}});
  // Only those of one shape have any: "8", "R", but not "i".
  for (auto& shape : shapes) {
    std::vector<std::vector<std::uint32_t>> rings{std::move(shape)};
    if (shapes.size() == 1) rings.insert(rings.end(), holes.begin(), holes.end());
    const auto triangles = Triangulate(points, std::move(rings));
    for (size_t i = 0; i < triangles.size(); i += 3) {
      for (const size_t corner : {i, i + 2, i + 1}) mesh.triangles.push_back(first + triangles[corner]);
    }
  }
}

}  // namespace

Mesh Lettering::Of(std::string_view text) {
  static const Typeface typeface;
  Mesh mesh;
  if (!typeface.IsThere()) return mesh;
  float width = 0;
  for (const char letter : text) {
    AddLetter(mesh, typeface.ContoursOf(letter), width);
    width += typeface.Advance(letter);
  }
  // Capitals reach from 0 to 1, so 0.5 centres them in height.
  for (Mesh::Vertex& vertex : mesh.vertices) vertex.position -= Vector3(width / 2, 0.5f, 0);
  return mesh;
}
