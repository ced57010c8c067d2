#include "content/clay/ClayMesh.h"

#include <algorithm>

#include "content/clay/ClaySurface.h"
#include "content/pictures/Pictures.h"

using ClayMesh::Casting;

float ClayMesh::OpenAt(const Clay& clay, Vector3 place, Vector3 normal, Clay::List& around) {
  constexpr Four Off{0.4f, 1.5f, 3.5f, 7.0f}, Weight{1, 0.8f, 0.64f, 0.512f};
  // Only what is nearer than the surface itself counts, and all of that is near the farthest place.
  clay.Near(place + normal * Off[3], Forward, 0, Off[3], around);
  const Four open = Weight * Between01(clay.At(FourPlaces(normal) * Off + place, around).distance / Off);
  return 0.25f + 0.75f * Sum(open) / Sum(Weight);
}

namespace {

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
  Cells(const Clay& clay, int part, float cell, bool isBroad)
      : clay_(clay), part_(part), cell_(cell), step_((isBroad ? 0.6f : 0.25f) * cell) {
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
        clay_.Near(middle, Forward, 0, reach + 1, list, 1u << part_);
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
      clay_.Near(vertex.place, Forward, 0, 2.5f * cell_, list, 1u << part_);
      vertex.normal = clay_.Normal(vertex.place, list, step_);
      const float off = clay_.DistanceAt(vertex.place, list);
      vertex.place -= vertex.normal * glm::clamp(off, -0.5f * cell_, 0.5f * cell_);
      const int stuff = clay_.StuffAt(vertex.place, list);
      vertex.open = ClayMesh::OpenAt(clay_, vertex.place, vertex.normal, around);
      vertex.colour = ColourAt(clay_, stuff, vertex.place, vertex.normal) * vertex.open;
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
  float cell_, step_;  // and how wide normals look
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

Casting ClayMesh::Cast(const Clay& clay, int part, float cell, bool isBroad) {
  return Cells(clay, part, cell, isBroad).Cast();
}

namespace {

// What rises and sinks too finely for a mesh to show it, as if light came from above.
float ReliefAt(const Clay& clay, int stuff, Vector3 place, Vector3 normal, const Clay::List& around) {
  constexpr Vector3 Light{-0.3f, 0.85f, 0.4f};
  const float strength = clay.stuffs[static_cast<size_t>(stuff)].feel == Feel::Skin ? 0.4f : 0.9f;
  return glm::clamp(1 + strength * glm::dot(normal - clay.Normal(place, around, 1.5f), Light), 0.4f, 1.5f);
}

// Follows four rays of the same way until they are at the surface, or past it.
struct FourRays {
  FourPlaces places;
  Clay::Met met;

  FourRays(const Clay& clay, const FourPlaces& eyes, Vector3 way, Clay::Stretch stretch,
           const Clay::List& list)
      : places(eyes) {
    Four travelled = stretch.from;
    for (int step = 0; step < 80 && !list.empty(); ++step) {
      places = eyes + FourPlaces(way) * travelled;
      met = clay.At(places, list);
      const FourWhole isUnderway = (met.distance >= 0.05f) & (travelled < stretch.to);
      if (!Any(isUnderway)) break;
      travelled += isUnderway ? met.distance * 0.85f : Four(0);
    }
  }
};

}  // namespace

ClayMesh::Sheet ClayMesh::Unlit(const Clay& clay, unsigned parts, Vector2 low, Vector2 high,
                                glm::ivec2 half) {
  constexpr float Away = 70;
  const Vector2 pixel = (high - low) / Vector2(half);
  Sheet sheet{2 * half.x, half.y,
              std::vector<std::uint8_t>(static_cast<size_t>(2 * half.x * half.y * 4), 255)};

  const auto colourAt = [&](Vector3 place, int stuff, const Clay::List& list, Clay::List& around) {
    const Vector3 normal = clay.Normal(place, list, 0.1f), own = ColourAt(clay, stuff, place, normal);
    const auto beside = [&](float x, float y) { return place + Vector3(Vector2(x, y) / 8.0f * pixel, 0); };
    const FourPlaces near(beside(-1, -3), beside(3, -1), beside(1, 3), beside(-3, 1));
    const FourWhole lumps = clay.At(near, list).lump;
    Vector3 sum(0);
    for (int i = 0; i < 4; ++i) {  // or seams would be jagged
      const int other = clay.StuffOf(lumps[i]);
      sum += other == stuff ? own : ColourAt(clay, other, near[i], normal);
    }
    const float open = ClayMesh::OpenAt(clay, place, normal, around);
    return sum / 4.0f * open * ReliefAt(clay, stuff, place, normal, around);
  };

  Pictures::PaintRows(sheet.height, [&](int y) {
    Clay::List list, around;
    for (const bool isBack : {false, true}) {
      const Vector3 way = isBack ? Forward : -Forward;
      std::uint8_t* const row = &sheet.rgba[static_cast<size_t>((y * sheet.width + isBack * half.x) * 4)];
      const auto eyeAt = [&](int x) { return Vector3(low + (Vector2(x, y) + 0.5f) * pixel, 0) - way * Away; };
      int painted = 0;  // what lies beside the part has its next colour, so that no edge shows
      const auto paintTo = [&](int end, Vector3 shown) {
        for (; painted < end; ++painted) {
          for (int i = 0; i < 3; ++i) row[painted * 4 + i] = static_cast<std::uint8_t>(shown[i] * 255 + 0.5f);
        }
      };
      Vector3 shown(0.3f);
      for (int x = 0; x < half.x; x += 4) {
        const Clay::Stretch stretch =
            clay.Near((eyeAt(x) + eyeAt(x + 3)) / 2.0f, way, 2 * Away, 0.3f + 1.5f * pixel.x, list, parts);
        const FourRays rays(clay, {eyeAt(x), eyeAt(x + 1), eyeAt(x + 2), eyeAt(x + 3)}, way, stretch, list);
        for (int i = 0; i < 4 && x + i < half.x; ++i) {
          if (rays.met.distance[i] >= 0.3f) continue;
          const Vector3 light = colourAt(rays.places[i], clay.StuffOf(rays.met.lump[i]), list, around);
          shown = glm::sqrt(glm::clamp(light, 0.0f, 1.0f));
          paintTo(x + i + 1, shown);
        }
      }
      paintTo(half.x, shown);
    }
  });
  return sheet;
}
