/*
 * Builds the meshes of props from flat faces and turned rings, and hands each with a finish to the
 * Joinery that the caller passes in. Long shapes are built along x from half their size, and
 * AlongLongerSide turns them when their box is longer along z. Barrels and tyres are built once at
 * unit size and scaled for each use. The front of a face is the side from which its corners run
 * clockwise, so the order of corners decides where it looks. Vertices also carry a shade, which
 * darkens dirt and hollows and brightens the underside of roofs.
 */
#include "content/ranges/Props.h"

#include <algorithm>
#include <array>
#include <glm/gtc/constants.hpp>
#include <initializer_list>
#include <span>
#include <tuple>

#include "content/places/Dice.h"
#include "engine/math/Numbers.h"

namespace {

// Half of a unit box: rings from -H to H fill exactly the size that they are later scaled by.
constexpr float H = 0.5f;

// Flat, its corners clockwise as seen from the front.
void AddFace(Mesh& mesh, std::span<const Vector3> corners, float shade = 1) {
  // Indices start after what the mesh already holds, so that faces can be added to it one after
  // the other.
  const auto first = static_cast<std::uint32_t>(mesh.vertices.size());
  const Vector3 a = corners[0], b = corners[1], c = corners[2];
  // The first three corners alone give the normal, so they must not lie on one line, and the
  // others must lie in their plane.
  const Vector3 normal = glm::normalize(glm::cross(b - a, c - a));
  for (const Vector3& corner : corners) mesh.vertices.push_back({corner, normal, {}, {shade, shade, shade}});
  // A fan around the first corner: four corners give 0 1 2 and 0 2 3. An outline with a dent would
  // be filled wrongly unless the fan starts where it sees all corners.
  for (std::uint32_t i = first + 2; i < first + corners.size(); ++i) {
    mesh.triangles.insert(mesh.triangles.end(), {first, i - 1, i});
  }
}

void AddFace(Mesh& mesh, std::initializer_list<Vector3> corners, float shade = 1) {
  AddFace(mesh, std::span(corners.begin(), corners.size()), shade);
}

// Builds along x what may run along z.
template <typename Build>
void AlongLongerSide(Joinery& setting, Finish finish, Vector3 middle, Vector3 size, const Build& build) {
  // A box of 0.6 by 1 by 4 is built as 4 by 1 by 0.6 and then turned by 90 degrees. A square one
  // is not turned, which holds alike for all shapes built here, so a roof and its gables agree.
  const bool runsAway = size.z > size.x;
  if (runsAway) std::swap(size.x, size.z);
  Mesh mesh;
  build(mesh, size / 2.0f);
  setting.Add(finish, mesh, middle, One, runsAway ? AroundAxis(Up, 90) : NoTurn);
}

// Along it and up, in parts of half its size; on either side.
Vector3 OnBarrier(Vector2 place, float side, float before = 0) {
  // Follows the upper slope of Barrier's outline, about 0.03 further out: at the top it gives 0.52
  // - 0.09 = 0.43, where the concrete is at 0.4. Changing that outline means changing these
  // numbers. As x changes its sign together with z, either side shows the same picture, and its
  // faces still look outwards.
  return {place.x * side, place.y, (0.52f + before - 0.09f * place.y) * side};
}

// A ragged patch without paint.
void AddScrape(Mesh& mesh, Dice& dice, Vector3 half, Vector2 middle, float side) {
  constexpr size_t Corners = 8;
  // Further out than the stripes, which use OnBarrier without it, so that the scrape covers their
  // paint.
  constexpr float Before = 0.03f;
  const float wide = 0.03f + 0.17f * dice.Next() * dice.Next(), tall = 0.03f + 0.07f * dice.Next();
  std::array<Vector3, Corners + 2> corners;  // begins in the middle, and goes all the way around it
  corners[0] = half * OnBarrier(middle, side, Before);
  for (size_t i = 1; i <= Corners; ++i) {
    const float angle = glm::two_pi<float>() * static_cast<float>(i) / Corners,
                far = 0.3f + 0.7f * dice.Next();
    // Each corner keeps its angle and draws its own distance, so the edge is ragged but never
    // crosses itself.
    const Vector2 way(wide * std::cos(angle), tall * std::sin(angle));
    corners[i] = half * OnBarrier(middle + far * way, side, Before);
  }
  // Closes the fan: its last triangle needs the first corner of the edge once more.
  corners.back() = corners[1];
  AddFace(mesh, corners);
}

struct Ring {
  float radius, height;  // parts of the size
  float lean;            // upwards, of the normal
};

// Upright, around y.
Mesh Turned(std::initializer_list<Ring> rings, int sides) {
  // Gives the wall between the rings, without a lid or a bottom. Rings go from the foot upwards,
  // and from the rim inwards and down again; in the opposite order the triangles would look the
  // other way.
  Mesh mesh;
  const auto around = static_cast<std::uint32_t>(sides);
  for (const Ring& ring : rings) {
    // One vertex more than there are sides, as the last lies upon the first to close the round.
    for (int i = 0; i <= sides; ++i) {
      const float angle = glm::two_pi<float>() * static_cast<float>(i) / static_cast<float>(sides);
      const Vector3 out(std::sin(angle), 0, std::cos(angle));
      mesh.vertices.push_back(
          {out * ring.radius + Up * ring.height, glm::normalize(out + Up * ring.lean), {}, {}});
    }
  }
  for (std::uint32_t i = 0; i + around + 1 < mesh.vertices.size(); ++i) {
    // The last vertex of a ring has no neighbour to go on to. With 16 sides a ring has 17
    // vertices, so 16, 33 and so on are left out.
    if (i % (around + 1) == around) continue;
    const std::uint32_t above = i + around + 1;
    mesh.triangles.insert(mesh.triangles.end(), {i, i + 1, above, above, i + 1, above + 1});
  }
  return mesh;
}

// Flat, seen from above, darker towards its edge or its middle.
void AddTop(Mesh& mesh, Vector3 middle, float radius, int sides, Colour inside, Colour outside) {
  const auto first = static_cast<std::uint32_t>(mesh.vertices.size());
  mesh.vertices.push_back({middle, Up, {}, inside});
  for (int i = 0; i <= sides; ++i) {
    const float angle = glm::two_pi<float>() * static_cast<float>(i) / static_cast<float>(sides);
    const Vector3 out(std::sin(angle), 0, std::cos(angle));
    mesh.vertices.push_back({middle + out * radius, Up, {}, outside});
    const auto corner = first + 1 + static_cast<std::uint32_t>(i);
    // Names a corner that is added in the next round, which is why the last round adds no
    // triangle.
    if (i < sides) mesh.triangles.insert(mesh.triangles.end(), {first, corner, corner + 1});
  }
}

constexpr float LidRadius = 0.452f, LidHeight = 0.478f;  // of a barrel: it lies within the rim
constexpr int BarrelSides = 16;

// Rain leaves dirt along the rim, and dulls the paint. The larger bung is for filling the barrel, the smaller
// one lets air in.
Mesh LidOf(Colour paint) {
  Mesh lid;
  const auto add = [&](float x, float z, float above, float radius, int sides, float inside, float outside) {
    AddTop(lid, {x, LidHeight + above, z}, radius, sides, paint * Colour{inside, inside, inside},
           paint * Colour{outside, outside, outside});
  };
  for (const auto& [x, z, radius] : {std::tuple(0.26f, 0.14f, 0.07f), {-0.29f, -0.08f, 0.045f}}) {
    // A bright bung over a wider dark disc, which shows as a ring of dirt around it. Their heights
    // differ so that neither hides in the other, and the bung, at 0.478 + 0.018 = 0.496, still
    // stays below the rim at 0.5.
    add(x, z, 0.018f, radius, 8, 0.8f, 1.2f);
    add(x, z, 0.008f, radius * 1.5f, 8, 0.15f, 0.3f);
  }
  add(0, 0, 0, LidRadius, BarrelSides, 1.1f, 0.35f);
  return lid;
}

}  // namespace

void Props::Framed(Joinery& setting, const Frame& frame, Vector3 middle, Vector3 size) {
  Mesh sides, posts;
  for (const float angle : {0.0f, 90.0f, 180.0f, 270.0f}) {
    // Each side is laid out as if it looked towards -z, and then turned into its place.
    const Quaternion turn = AroundAxis(Up, angle);
    const auto [x, y, front] = [&] {
      // The size as this side sees it: a box 4 wide and 1 deep has a half width of 2 at 0 degrees,
      // but of 0.5 at 90. Turning may make parts negative, hence the abs.
      const Vector3 half = glm::abs(turn * size) / 2.0f;
      return std::tuple(half.x, half.y, -half.z);
    }();
    const auto addFace = [&](Mesh& mesh, Vector2 low, Vector2 high, float z, float shade) {
      AddFace(mesh,
              {turn * Vector3(low.x, low.y, z), turn * Vector3(low.x, high.y, z),
               turn * Vector3(high.x, high.y, z), turn * Vector3(high.x, low.y, z)},
              shade);
    };
    // The inner edges of the posts. The frame must be narrower than half of the narrowest side, or
    // left and right change places and the rails between them turn over.
    const float left = frame.wide - x, right = x - frame.wide;
    const Vector2 piece(2 * x / static_cast<float>(frame.columns), 2 * y / static_cast<float>(frame.rows));
    for (int i = 0; i < frame.columns * frame.rows; ++i) {
      // Boards share the full side, from edge to edge, and lie deeper by the frame's thickness;
      // the frame covers the outer parts of those at the edge. With 3 columns, board 4 is in
      // column 1 of row 1.
      const Vector2 low = Vector2(i % frame.columns, i / frame.columns) * piece - Vector2(x, y);
      addFace(sides, low, low + piece, front + frame.thick, frame.shadeWithin);
    }
    addFace(sides, {left, -y}, {right, frame.wide - y}, front, frame.shade);
    addFace(sides, {left, y - frame.wide}, {right, y}, front, frame.shade);
    // Posts run the full height and rails fit between them, so that the two never overlap. They
    // have a mesh of their own because they may have another finish.
    addFace(posts, {-x, -y}, {left, y}, front, frame.shade);
    addFace(posts, {right, -y}, {x, y}, front, frame.shade);
  }
  const auto [x, y, z] = std::tuple(size.x / 2, size.y / 2, size.z / 2);
  // Closes the top; the bottom stays open.
  AddFace(sides, {{-x, y, -z}, {-x, y, z}, {x, y, z}, {x, y, -z}});
  setting.Add(frame.finish, sides, middle, One, NoTurn);
  setting.Add(frame.posts, posts, middle, One, NoTurn);
}

void Props::Barrier(Joinery& setting, Finish finish, Vector3 middle, Vector3 size) {
  // Half of the profile from foot to top, as depth and height in parts of half the size. There is
  // no face underneath.
  constexpr Vector2 Outline[] = {{1, -1}, {1, -0.55f}, {0.5f, -0.12f}, {0.4f, 1}};
  constexpr size_t Top = std::size(Outline) - 1;
  AlongLongerSide(setting, finish, middle, size, [](Mesh& mesh, Vector3 half) {
    const auto at = [&](float end, size_t corner, float side) {
      return Vector3(end, Outline[corner].y, Outline[corner].x * side) * half;
    };
    for (const float side : {-1.0f, 1.0f}) {
      for (size_t i = 0; i < Top; ++i) {
        // The ends are made of one piece for each step of the outline, since the whole profile has
        // a dent that a single fan could not fill.
        AddFace(mesh, {at(side, i, side), at(side, i + 1, side), at(-side, i + 1, side), at(-side, i, side)});
        AddFace(mesh, {at(side, i, -side), at(side, i + 1, -side), at(side, i + 1, side), at(side, i, side)});
      }
    }
    AddFace(mesh, {at(-1, Top, -1), at(-1, Top, 1), at(1, Top, 1), at(1, Top, -1)});
  });
}

void Props::BarrierStripes(Joinery& setting, Vector3 middle, Vector3 size) {
  constexpr int Count = 8, Scrapes = 6;
  constexpr float Low = 0.22f, High = 0.8f;
  for (const int first : {0, 1}) {
    // A mesh has one finish, so the red stripes and the white ones are built in two passes, over
    // even and odd places.
    const Finish finish = first == 0 ? Finish::RedBoard : Finish::Board;
    AlongLongerSide(setting, finish, middle, size, [first](Mesh& mesh, Vector3 half) {
      const auto add = [&](float from, float to, float side) {
        const auto at = [&](float along, float high) { return half * OnBarrier({along, high}, side); };
        AddFace(mesh, {at(to, Low), at(to, High), at(from, High), at(from, Low)}, 0.8f);
      };
      for (int i = first; i < Count; i += 2) {
        // Eight stripes share the length from -1 to 1, each 0.25 wide: the first goes from -1 to
        // -0.75.
        const float from = 2 * static_cast<float>(i) / Count - 1;
        for (const float side : {-1.0f, 1.0f}) add(from, from + 2.0f / Count, side);
      }
    });
  }
  // Where lorries have scraped along, concrete shows again.
  Dice dice(static_cast<unsigned>(Truncate(middle.x * 310 + middle.z * 10) + 10000));
  // The dice start from the barrier's place, so the same barrier gets the same scrapes whenever it
  // is built.
  AlongLongerSide(setting, Finish::Concrete, middle, size, [&](Mesh& mesh, Vector3 half) {
    for (int i = 0; i < Scrapes; ++i) {
      const float along = 1.6f * dice.Next() - 0.8f, high = Lerp(Low, High, dice.Next());
      for (const float side : {-1.0f, 1.0f}) AddScrape(mesh, dice, half, {along, high}, side);
    }
  });
}

void Props::Barrel(Joinery& setting, Finish finish, Vector3 middle, Vector3 size) {
  // Shared by all barrels, so nothing that belongs to a single one may go into it. The last two
  // rings lead down inside the rim to where the lid lies.
  static const Mesh barrel = Turned({{H, -H, 0},
                                     {H, 0.488f, 0},
                                     {0.488f, H, 2},
                                     {0.47f, H, 20},
                                     {LidRadius, 0.49f, -0.5f},
                                     {LidRadius, LidHeight, -1}},
                                    BarrelSides);
  setting.Add(finish, barrel, middle, size, NoTurn);
  // The lid is painted apart from the wall: a finish other than YellowBarrel gets the green one.
  static const Mesh yellow = LidOf({0.95f, 0.68f, 0.16f}), green = LidOf({0.27f, 0.37f, 0.27f});
  setting.Add(Finish::Sacking, finish == Finish::YellowBarrel ? yellow : green, middle, size, NoTurn);
}

void Props::Tyre(Joinery& setting, Finish finish, Vector3 middle, Vector3 size) {
  constexpr int Sides = 14;
  static const Mesh tyre = [] {
    Mesh mesh = Turned({{0.42f, -H, -1}, {H, -0.2f, -0.3f}, {H, 0.2f, 0.3f}, {0.42f, H, 2}}, Sides);
    // The hole is no more than a disc that is black in its middle. It takes the radius and the
    // sides of the top ring, so that no gap opens between them.
    AddTop(mesh, Up * H, 0.42f, Sides, {0, 0, 0}, {});
    return mesh;
  }();
  setting.Add(finish, tyre, middle, size, NoTurn);
}

void Props::Dirt(Joinery& setting, Finish finish, Vector3 middle, Vector3 size, bool isDarkBelow) {
  constexpr int Columns = 5;
  // One entry for each line between columns and at both ends, so there must be Columns + 1 of
  // them.
  constexpr float Runs[] = {1, 0.72f, 0.9f, 0.6f, 0.86f, 1};  // so bright is its dark edge, by columns
  Mesh mesh;
  for (std::uint32_t i = 0; i <= Columns; ++i) {
    const float x = (static_cast<float>(i) / Columns - 0.5f) * size.x;
    for (const float y : {-0.5f, 0.5f}) {
      const float shade = (y < 0) == isDarkBelow ? 0.6f * Runs[i] : 1.0f;
      mesh.vertices.push_back({{x, y * size.y, 0}, -Forward, {}, {shade, shade, 0.96f * shade}});
    }
    const std::uint32_t at = 2 * i;
    if (i < Columns)
      mesh.triangles.insert(mesh.triangles.end(), {at, at + 1, at + 2, at + 2, at + 1, at + 3});
  }
  setting.Add(finish, mesh, middle, One, NoTurn);
}

void Props::Roof(Joinery& setting, Finish finish, Vector3 middle, Vector3 size) {
  AlongLongerSide(setting, finish, middle, size, [](Mesh& mesh, Vector3 half) {
    const auto [x, y, z] = std::tuple(half.x, half.y, half.z);
    for (const float side : {-1.0f, 1.0f}) {
      // From the eaves at the bottom of the box to the ridge at its top, which lies above the
      // middle.
      const Vector3 a(x * side, -y, z * side), b(x * side, y, 0), c(-x * side, y, 0),
          d(-x * side, -y, z * side);
      AddFace(mesh, {a, b, c, d});
      AddFace(mesh, {d, c, b, a}, 1.6f);  // seen below the eaves, where the ground lights it
    }
  });
}

void Props::Gables(Joinery& setting, Finish finish, Vector3 middle, Vector3 size) {
  AlongLongerSide(setting, finish, middle, size, [](Mesh& mesh, Vector3 half) {
    // With the same middle and size as a Roof, these triangles close its ends exactly. The side
    // also swaps the two lower corners, so that both look outwards.
    for (const float side : {-1.0f, 1.0f}) {
      AddFace(mesh,
              {Vector3(side, -1, -side) * half, Vector3(side, 1, 0) * half, Vector3(side, -1, side) * half});
    }
  });
}
