#include "content/modelling/Filling.h"

#include <algorithm>
#include <bit>

#include "engine/math/Numbers.h"

namespace {

constexpr int Passes = 2, Moved = 2 * Passes;      // of the blur, and how many cubes it moves everything
constexpr int Before = 2 * Moved + 1, Behind = 2;  // empty cubes around the model

// One edge of a triangle seen along x. Its two triangles reckon with the same numbers, so that each place
// beside it belongs to exactly one of them.
class Side {
 public:
  Side(Vector3 from, Vector3 to) {
    const bool swaps = to.y < from.y || (to.y == from.y && to.z < from.z);
    if (swaps) std::swap(from, to);
    sign_ = swaps ? -1.0f : 1.0f;
    y_ = from.y;
    z_ = from.z;
    alongY_ = to.y - from.y;
    alongZ_ = to.z - from.z;
  }
  float At(float y, float z) const { return sign_ * (alongY_ * (z - z_) - alongZ_ * (y - y_)); }

 private:
  float sign_, y_, z_, alongY_, alongZ_;
};

// Each cube becomes the mean of itself and the four after it. So everything moves towards the start by two,
// and no second copy is needed. The outermost cubes are empty: nothing wraps into the next row.
void Blur(std::vector<std::uint8_t>& cubes, size_t step) {
  constexpr unsigned Fifth = 51;  // of 256
  std::uint8_t* at = cubes.data();
  const size_t count = cubes.size() - 4 * step;
  for (size_t i = 0; i < count; ++i) {
    const unsigned sum = at[i] + at[i + step] + at[i + 2 * step] + at[i + 3 * step] + at[i + 4 * step];
    at[i] = static_cast<std::uint8_t>(sum * Fifth >> 8);
  }
  for (size_t i = count; i < cubes.size(); ++i) {  // behind the last ones all is empty
    unsigned sum = 0;
    for (size_t next = i; next < cubes.size() && next <= i + 4 * step; next += step) sum += at[next];
    at[i] = static_cast<std::uint8_t>(sum * Fifth >> 8);
  }
}

}  // namespace

Filling::Filling(Vector3 low, Vector3 high, float cube) : cube_(cube) {
  // Drivers make a program anew for a picture with sides that are powers of two.
  const auto cubes = [&](float length) {
    const auto count = static_cast<unsigned>(Ceil(length / cube) + Before + Behind);
    return static_cast<int>(std::has_single_bit(count) ? count + 1 : count);
  };
  occlusion_->from = low - cube * static_cast<float>(Before);
  occlusion_->x = cubes(high.x - low.x);
  occlusion_->y = cubes(high.y - low.y);
  occlusion_->z = cubes(high.z - low.z);
  occlusion_->size = Vector3(occlusion_->x, occlusion_->y, occlusion_->z) * cube;
  occlusion_->filled.resize(static_cast<size_t>(occlusion_->x) * static_cast<size_t>(occlusion_->y) *
                            static_cast<size_t>(occlusion_->z));
}

void Filling::Add(const Mesh& mesh, const Matrix4& place) {
  std::vector<Vector3> corners;
  corners.reserve(mesh.vertices.size());
  const Vector3 middle = occlusion_->from + cube_ * 0.5f;
  for (const Mesh::Vertex& vertex : mesh.vertices) {
    corners.push_back((Vector3(place * Vector4(vertex.position, 1)) - middle) / cube_);
  }
  for (size_t i = 0; i < mesh.triangles.size(); i += 3) {
    AddTriangle(corners[mesh.triangles[i]], corners[mesh.triangles[i + 1]], corners[mesh.triangles[i + 2]]);
  }
}

void Filling::AddTriangle(Vector3 a, Vector3 b, Vector3 c) {
  constexpr float Aside =
      0.0137f;  // tables are full of round numbers: columns beside them never run along an edge
  const int firstY = std::max(0, Ceil(std::min({a.y, b.y, c.y}) - Aside)),
            lastY = std::min(occlusion_->y - 1, Floor(std::max({a.y, b.y, c.y}) - Aside)),
            firstZ = std::max(0, Ceil(std::min({a.z, b.z, c.z}) - Aside)),
            lastZ = std::min(occlusion_->z - 1, Floor(std::max({a.z, b.z, c.z}) - Aside));
  if (firstY > lastY || firstZ > lastZ) return;
  const Side besideA(b, c), besideB(c, a), besideC(a, b);
  for (int z = firstZ; z <= lastZ; ++z) {
    for (int y = firstY; y <= lastY; ++y) {
      const float atY = static_cast<float>(y) + Aside, atZ = static_cast<float>(z) + Aside;
      const float partA = besideA.At(atY, atZ), partB = besideB.At(atY, atZ), partC = besideC.At(atY, atZ);
      const bool leaves = partA > 0 && partB > 0 && partC > 0, enters = partA < 0 && partB < 0 && partC < 0;
      if (!leaves && !enters) continue;
      const float x = (partA * a.x + partB * b.x + partC * c.x) / (partA + partB + partC);
      const int cell = std::clamp(Ceil(x), 0, occlusion_->x - 1);
      // Until all is added, a cube counts the surfaces that are entered there, less those that are left.
      occlusion_->filled[static_cast<size_t>((z * occlusion_->y + y) * occlusion_->x + cell)] +=
          enters ? std::uint8_t{1} : std::uint8_t{255};
    }
  }
}

Shared<Occlusion> Filling::Blurred() {
  std::vector<std::uint8_t>& cubes = occlusion_->filled;
  const auto row = static_cast<size_t>(occlusion_->x), layer = row * static_cast<size_t>(occlusion_->y);
  for (size_t start = 0; start < cubes.size(); start += row) {
    std::uint8_t depth = 0;
    for (size_t i = start; i < start + row; ++i) {
      depth += cubes[i];
      cubes[i] = depth > 0 ? 255 : 0;
    }
  }
  for (int pass = 0; pass < Passes; ++pass) {
    for (const size_t step : {size_t{1}, row, layer}) Blur(cubes, step);
  }
  occlusion_->from += cube_ * static_cast<float>(Moved);
  return std::move(occlusion_);
}
