#include "content/clay/ClayMesh.h"

#include <algorithm>

#include "content/clay/ClaySurface.h"
#include "content/pictures/Pictures.h"

using ClayMesh::Casting;

namespace {

// How little is near, as far as a hand's width.
float OpenAt(const Clay& clay, Vector3 place, Vector3 normal, Clay::List& around) {
  constexpr Four Off{0.4f, 1.5f, 3.5f, 7.0f}, Weight{1, 0.8f, 0.64f, 0.512f};
  // Only what is nearer than the surface itself counts, and all of that is near the farthest place.
  clay.Near(place + normal * Off[3], Forward, 0, Off[3], around);
  const Four open = Weight * Between01(clay.At(FourPlaces(normal) * Off + place, around).distance / Off);
  return 0.25f + 0.75f * Sum(open) / Sum(Weight);
}

// With the relief of what is too fine for a mesh, as if light came from above.
Vector3 ColourAt(const Clay& clay, int stuff, Vector3 place, Vector3 normal) {
  constexpr float Thread = 0.0748f;  // half of one, since cloth is woven finer than any pixel here
  Vector3 sum(0);
  for (const float aside : {-Thread, Thread}) {
    const ClaySurface surface = ClaySurface::At(clay, stuff, place + Vector3(aside, 0, 0));
    const Vector3 lean = surface.bump - normal * glm::dot(normal, surface.bump);
    const float relief = 1 - 1.6f * glm::dot(lean, Vector3(-0.4f, 0.8f, 0.4f));
    sum += surface.colour * (surface.isMetal ? 0.5f : 1.0f) * glm::clamp(relief, 0.5f, 1.6f);
  }
  return sum / 2.0f;
}

// The distances to a part's surface at the corners of cells. Each cell that the surface passes gets a vertex,
// and each edge that crosses the surface joins its four cells.
class Cells {
 public:
  Cells(const Clay& clay, int part, float cell) : clay_(clay), part_(part), cell_(cell) {
    const ClayMesh::Box box = ClayMesh::Around(clay, part);
    casting_.low = box.low - 2 * cell, casting_.high = box.high + 2 * cell;
    blocks_ = glm::ivec3(glm::ceil((casting_.high - casting_.low) / (cell * Block)));
    size_ = blocks_ * Block + 1;
    distances_.assign(
        static_cast<size_t>(size_.x) * static_cast<size_t>(size_.y) * static_cast<size_t>(size_.z), 0);
    Pictures::PaintRows(blocks_.z, [&](int z) { Measure(z); });
  }

  Casting Cast() && {
    AddVertices();
    Pictures::PaintRows(Shares, [&](int share) { SettleVertices(share); });
    AddTriangles();
    return std::move(casting_);
  }

 private:
  static constexpr int Block = 6, Shares = 64;

  size_t Index(glm::ivec3 at) const { return static_cast<size_t>((at.z * size_.y + at.y) * size_.x + at.x); }
  Vector3 PlaceOf(glm::ivec3 at) const { return casting_.low + Vector3(at) * cell_; }

  // Side by side in x and y.
  FourPlaces FourAt(glm::ivec3 first) const {
    const Vector3 low = PlaceOf(first), high = PlaceOf(first + 1);
    return {Four{low.x, high.x, low.x, high.x}, Four{low.y, low.y, high.y, high.y}, low.z};
  }
  void SetFour(glm::ivec3 first, Four distance) {
    for (int i = 0; i < 4; ++i) {
      const glm::ivec3 at = first + glm::ivec3(i & 1, i >> 1, 0);
      if (at.x < size_.x && at.y < size_.y) distances_[Index(at)] = distance[i];
    }
  }

  // A layer of blocks. Those that are far from the surface are asked once.
  void Measure(int layer) {
    Clay::List list;
    const float half = cell_ * Block * 0.5f, reach = half * 1.74f;
    for (int row = 0; row < blocks_.y; ++row) {
      for (int column = 0; column < blocks_.x; ++column) {
        const glm::ivec3 block(column, row, layer), from = block * Block;
        const Vector3 middle = PlaceOf(from) + half;
        clay_.Near(middle, Forward, 0, reach + 1, list, part_);
        const float there = list.empty() ? 1e3f : clay_.DistanceAt(middle, list);
        const bool isFar = std::abs(there) > reach * 2.2f;
        // The last corners belong to the next block, if there is one.
        const glm::ivec3 count = Block + glm::ivec3(glm::equal(block + 1, blocks_));
        for (int z = 0; z < count.z; ++z) {
          for (int y = 0; y < count.y; y += 2) {
            for (int x = 0; x < count.x; x += 2) {
              const glm::ivec3 at = from + glm::ivec3(x, y, z);
              SetFour(at, isFar ? there : clay_.At(FourAt(at), list).distance);
            }
          }
        }
      }
    }
  }

  template <typename Visit>
  void ForEachCell(int first, Visit visit) const {
    for (int z = first; z + 1 < size_.z; ++z) {
      for (int y = first; y + 1 < size_.y; ++y) {
        for (int x = first; x + 1 < size_.x; ++x) visit(glm::ivec3(x, y, z));
      }
    }
  }

  // In the middle of where the surface crosses the cell's edges.
  void AddVertices() {
    vertexOf_.assign(distances_.size(), 0);
    ForEachCell(0, [&](glm::ivec3 cell) {
      Vector3 sum(0);
      int crossings = 0;
      for (int edge = 0; edge < 12; ++edge) {
        const int axis = edge / 4;
        glm::ivec3 from = cell;
        from[(axis + 1) % 3] += edge & 1;
        from[(axis + 2) % 3] += (edge >> 1) & 1;
        glm::ivec3 to = from;
        to[axis] += 1;
        const float one = distances_[Index(from)], other = distances_[Index(to)];
        if ((one < 0) == (other < 0)) continue;
        sum += glm::mix(PlaceOf(from), PlaceOf(to), one / (one - other));
        ++crossings;
      }
      if (crossings == 0) return;
      vertexOf_[Index(cell)] = static_cast<std::uint32_t>(casting_.vertices.size());
      casting_.vertices.push_back({.place = sum / static_cast<float>(crossings)});
    });
  }

  // Onto the surface itself, with what it looks like there.
  void SettleVertices(int share) {
    Clay::List list, around;
    for (size_t i = static_cast<size_t>(share); i < casting_.vertices.size(); i += Shares) {
      Casting::Vertex& vertex = casting_.vertices[i];
      clay_.Near(vertex.place, Forward, 0, 2.5f * cell_, list, part_);
      vertex.normal = clay_.Normal(vertex.place, list, 0.25f * cell_);
      const float off = clay_.DistanceAt(vertex.place, list);
      vertex.place -= vertex.normal * glm::clamp(off, -0.5f * cell_, 0.5f * cell_);
      vertex.stuff = clay_.StuffAt(vertex.place, list);
      vertex.open = OpenAt(clay_, vertex.place, vertex.normal, around);
      vertex.colour = ColourAt(clay_, vertex.stuff, vertex.place, vertex.normal) * vertex.open;
    }
  }

  void AddTriangles() {
    ForEachCell(1, [&](glm::ivec3 cell) {
      for (int axis = 0; axis < 3; ++axis) {
        glm::ivec3 to = cell, a(0), b(0);
        to[axis] += 1;
        if ((distances_[Index(cell)] < 0) == (distances_[Index(to)] < 0)) continue;
        a[(axis + 1) % 3] = 1;
        b[(axis + 2) % 3] = 1;
        const std::uint32_t first = vertexOf_[Index(cell)], opposite = vertexOf_[Index(cell - a - b)];
        Join(first, vertexOf_[Index(cell - a)], opposite);
        Join(first, opposite, vertexOf_[Index(cell - b)]);
      }
    });
  }

  void Join(std::uint32_t a, std::uint32_t b, std::uint32_t c) {
    const Casting::Vertex &one = casting_.vertices[a], &two = casting_.vertices[b],
                          &three = casting_.vertices[c];
    const Vector3 turns = glm::cross(two.place - one.place, three.place - one.place);
    if (glm::dot(turns, one.normal + two.normal + three.normal) < 0) std::swap(b, c);
    casting_.triangles.insert(casting_.triangles.end(), {a, b, c});
  }

  const Clay& clay_;
  int part_;
  float cell_;
  Casting casting_;
  glm::ivec3 blocks_, size_;
  std::vector<float> distances_;
  std::vector<std::uint32_t> vertexOf_;  // a cell
};

}  // namespace

ClayMesh::Box ClayMesh::Around(const Clay& clay, int part) {
  Box box{Vector3(1e9f), Vector3(-1e9f)};
  for (const Lump& lump : clay.lumps) {
    if (lump.part != part || lump.carves) continue;
    const Vector3 half = lump.Half() + lump.blend / 4;
    for (int corner = 0; corner < 16; ++corner) {
      if (corner & 8 && !lump.mirrored) continue;
      const auto side = [corner](int axis) { return corner & axis ? 1.0f : -1.0f; };
      const Vector3 own = lump.middle + half * Vector3(side(1), side(2), side(4));
      const Vector3 turned = own * Vector3(corner & 8 ? -1 : 1, 1, 1);
      const Vector3 place = lump.onHead ? clay.FromHead(turned) : turned;
      box.low = glm::min(box.low, place), box.high = glm::max(box.high, place);
    }
  }
  return box;
}

Casting ClayMesh::Cast(const Clay& clay, int part, float cell) { return Cells(clay, part, cell).Cast(); }

ClayMesh::Sheet ClayMesh::Unlit(const Clay& clay, int part, Vector2 low, Vector2 high, glm::ivec2 half) {
  constexpr float Away = 70;
  const Vector2 pixel = (high - low) / Vector2(half);
  Sheet sheet{2 * half.x, half.y,
              std::vector<std::uint8_t>(static_cast<size_t>(2 * half.x * half.y * 4), 255)};
  Pictures::PaintRows(sheet.height, [&](int y) {
    Clay::List list, around;
    Vector3 colour(0.1f);  // beside the part its last one goes on, so that no edge shows
    for (int x = 0; x < sheet.width; ++x) {
      const Vector3 way = x < half.x ? -Forward : Forward;
      const Vector3 eye =
          Vector3(low + (Vector2(x % half.x, y) + 0.5f) / Vector2(half) * (high - low), 0) - way * Away;
      clay.Near(eye, way, 2 * Away, 0.3f, list, part);
      float distance = 1e9f, travelled = 0;
      for (int step = 0; step < 80 && travelled < 2 * Away && !list.empty(); ++step) {
        distance = clay.DistanceAt(eye + way * travelled, list);
        if (distance < 0.05f) break;
        travelled += distance * 0.85f;
      }
      if (distance < 0.3f) {
        const Vector3 place = eye + way * travelled, normal = clay.Normal(place, list, 0.1f);
        const int stuff = clay.StuffAt(place, list);
        const Vector3 own = ColourAt(clay, stuff, place, normal);
        Vector3 sum(0);
        for (const Vector2& part : {Vector2(-1, -3), {3, -1}, {1, 3}, {-3, 1}}) {  // or seams would be jagged
          const Vector3 beside = place + Vector3(part / 8.0f * pixel, 0);
          const int other = clay.StuffAt(beside, list);
          sum += other == stuff ? own : ColourAt(clay, other, beside, normal);
        }
        colour = sum / 4.0f * OpenAt(clay, place, normal, around);
      }
      const Vector3 shown = glm::sqrt(glm::clamp(colour, 0.0f, 1.0f));
      std::uint8_t* const to = &sheet.rgba[static_cast<size_t>((y * sheet.width + x) * 4)];
      for (int i = 0; i < 3; ++i) to[i] = static_cast<std::uint8_t>(255 * shown[i] + 0.5f);
    }
  });
  return sheet;
}
