/*
 * Collects shapes in one mesh for each finish, and turns these into objects at the end. Shapes are
 * put in their final position as they are added, so nothing of them remains but vertices and
 * triangles. Larger things, such as targets and boxes of ammunition, are composed of the simpler
 * shapes. Shade works on what has been gathered so far. Show comes last and only once, because it
 * turns the gathered vertices themselves.
 */
#include "content/places/Joinery.h"

#include <glm/gtc/constants.hpp>

#include "content/armoury/Measures.h"
#include "content/modelling/Chunks.h"
#include "content/modelling/Coarse.h"
#include "content/modelling/Lettering.h"
#include "content/places/Dice.h"
#include "content/weapons/Weapons.h"
#include "engine/math/Numbers.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"

namespace {

// Each corner has a vertex for each of the three sides that meet there. Edges are flat strips between them,
// which the normals of both sides make look round.
Mesh RoundedBox(Vector3 size, float round) {
  const Vector3 half = size / 2.0f;
  // The rounding takes at most 0.8 of the thinnest half, so something flat always remains. A wire
  // 0.003 wide that asks for 0.002 gets 0.0012.
  const Vector3 flat = half - std::min({round, half.x * 0.8f, half.y * 0.8f, half.z * 0.8f});
  Mesh box;
  for (int corner = 0; corner < 8; ++corner) {
    const Vector3 outwards(corner & 1 ? 1 : -1, corner & 2 ? 1 : -1, corner & 4 ? 1 : -1);
    for (int side = 0; side < 3; ++side) {
      Vector3 position = outwards * flat, normal = Zero;
      // Only along its own side does the vertex reach the full size. Along the other two it stays
      // back, which leaves room for the strips. Its index is three times the corner plus the side.
      position[side] = outwards[side] * half[side];
      normal[side] = outwards[side];
      box.vertices.push_back({position, normal, {}, {}});
    }
  }
  const auto addTriangle = [&](std::uint32_t a, std::uint32_t b, std::uint32_t c) {
    const Vector3 &one = box.vertices[a].position, &two = box.vertices[b].position,
                  &three = box.vertices[c].position;
    // The box is convex and lies around the origin, so a triangle faces outwards when its normal
    // points the same way as its corners. Callers can therefore name corners in any order.
    const bool isSeenFromOutside = glm::dot(glm::cross(two - one, three - one), one + two + three) > 0;
    if (!isSeenFromOutside) std::swap(b, c);
    box.triangles.insert(box.triangles.end(), {a, b, c});
  };
  const auto addFour = [&](std::uint32_t a, std::uint32_t b, std::uint32_t c, std::uint32_t d) {
    // The two triangles share the line from b to c, so a and d must be opposite corners.
    addTriangle(a, b, c);
    addTriangle(b, c, d);
  };
  for (std::uint32_t side = 0; side < 3; ++side) {
    const std::uint32_t next = (side + 1) % 3, last = (side + 2) % 3;
    const auto at = [&](std::uint32_t up, std::uint32_t right, std::uint32_t away, std::uint32_t of) {
      // Each direction is one bit of the corner's number. For side 1, at(1, 0, 1, 1) sets bits 1
      // and 0, which is corner 3 and vertex 10.
      return 3 * (up << side | right << next | away << last) + of;
    };
    for (const std::uint32_t up : {0u, 1u}) {
      addFour(at(up, 0, 0, side), at(up, 0, 1, side), at(up, 1, 0, side), at(up, 1, 1, side));
      for (const std::uint32_t right : {0u, 1u}) {
        // The strip between this side and the next one. Taking only the next, not the last, makes
        // each of the twelve edges once.
        addFour(at(up, right, 0, side), at(up, right, 0, next), at(up, right, 1, side),
                at(up, right, 1, next));
      }
    }
  }
  // What is still open at each corner is the triangle between its three vertices.
  for (std::uint32_t corner = 0; corner < 24; corner += 3) addTriangle(corner, corner + 1, corner + 2);
  return box;
}

}  // namespace

Mesh& Joinery::Of(Finish finish) {
  // The first request for a finish creates its mesh. Callers may write to it directly, as long as
  // their indices count from the vertices already there.
  Shared<Mesh>& mesh = meshes_[finish];
  if (!mesh) mesh = Shared<Mesh>::Make();
  return *mesh;
}

void Joinery::Add(Finish finish, const Mesh& mesh, Vector3 middle, Vector3 size, Quaternion rotation) {
  Chunks::Join(Of(finish), mesh, [&](const Mesh::Vertex& vertex) -> Mesh::Vertex {
    // Scaled first, then turned, then moved. Normals are only turned, which is exact for the sides
    // of boxes and for even scaling. Texture coordinates are dropped.
    return {middle + rotation * (vertex.position * size), rotation * vertex.normal, {}, vertex.colour};
  });
}

void Joinery::Add(const Model::Built& model, Vector3 middle, float size, Quaternion turn) {
  for (const Model::Built::Piece& piece : model.pieces) {
    const Mesh& mesh = *piece.mesh;
    for (size_t part = 0; part < piece.finishes.size(); ++part) {
      const auto end = [&](size_t of) {
        // The list holds where each part after the first begins, and the last one ends with the
        // triangles. With 900 indices and further parts at 300 and 600, part 1 goes from 300 to
        // 600 and part 2 from there to 900.
        return of < mesh.furtherParts.size() ? mesh.furtherParts[of] : mesh.triangles.size();
      };
      const size_t from = part == 0 ? 0 : end(part - 1);
      const std::span corners(mesh.triangles.begin() + static_cast<std::ptrdiff_t>(from), end(part) - from);
      Add(piece.finishes[part], Chunks::With(mesh, corners), middle, One * size, turn);
    }
  }
}

void Joinery::Lean(std::string_view weapon, Vector3 foot, Quaternion turn, float detail) {
  // A copy, so that the coarse meshes replace only its own and the weapon in the collection keeps
  // its details. The name must be a known one.
  Model::Built model = *Weapons::Find(weapon);
  const float butt = Measures(model).Whole().high.z;
  for (Model::Built::Piece& piece : model.pieces) piece.mesh = Coarse::Of(*piece.mesh, detail);
  constexpr float MetresPerUnit = 0.1f;
  // The weapon's z is turned to point down, so its butt, at the highest z, comes out lowest.
  // Raising the origin by that length puts the butt on the foot: 3 units make 0.3 metres.
  Add(model, foot + Up * butt * MetresPerUnit, MetresPerUnit, turn * LookRotation(-Up, Right));
}

void Joinery::Add(const Joinery& part, Quaternion turn) {
  // The part is turned around its own origin, which falls on the origin here.
  for (const auto& [finish, mesh] : part.meshes_) Add(finish, *mesh, Zero, One, turn);
}

void Joinery::Box(Finish finish, Vector3 middle, Vector3 size, float turn, float round) {
  const Quaternion rotation = AroundAxis(Forward, turn);
  // Farther along z than this limit, boxes are plain whatever rounding was asked for, which saves
  // triangles.
  if (round <= 0 || middle.z > roundUpTo_) return Add(finish, *Mesh::Box(), middle, size, rotation);
  // Made in its real size and not scaled afterwards, since uneven scaling would stretch the
  // rounded edges.
  Add(finish, RoundedBox(size, round), middle, One, rotation);
}

void Joinery::Drum(Finish finish, Vector3 middle, Vector3 size) {
  Add(finish, *Mesh::Cylinder(), middle, size, NoTurn);
}

void Joinery::Bag(Finish finish, Vector3 middle, Vector3 size) {
  constexpr int Around = 10, Rows = 5;
  constexpr float Round = 0.55f;  // 1 for a ball, 0 for a box
  // The shape is made once, with a size of about 1, and every bag is a changed copy of it.
  static const Mesh bag = [] {
    Mesh mesh;
    const auto bulge = [](float part, float power) {
      // Powers below 1 push a point of the ball outwards, towards a box: 0.5 becomes 0.68. The
      // sign is put back because a power of a negative number with a fraction is undefined.
      return std::copysign(std::pow(std::abs(part), power), part);
    };
    for (int j = 0; j <= Rows; ++j) {
      for (int i = 0; i <= Around; ++i) {
        const float around = glm::two_pi<float>() * static_cast<float>(i) / Around,
                    up = glm::pi<float>() * (static_cast<float>(j) / Rows - 0.5f);
        const Vector3 ball(std::cos(up) * std::sin(around), std::sin(up), std::cos(up) * std::cos(around));
        Vector3 point, normal;
        for (int axis = 0; axis < 3; ++axis) {
          point[axis] = bulge(ball[axis], Round) / 2;
          // The opposite power belongs to the normals of such a shape: they stay flat for longer
          // and turn quickly at its corners.
          normal[axis] = bulge(ball[axis], 2 - Round);
        }
        // Dark where it lies on others, and towards its ends.
        const float shade = (0.45f + 0.62f * SmoothStep(0, 1, point.y * 1.5f + 0.6f)) *
                            (1 - 0.35f * SmoothStep(0, 1, std::abs(point.x) * 5 - 1.5f));
        mesh.vertices.push_back({point, glm::normalize(normal), {}, {shade, shade, shade}});
      }
    }
    for (std::uint32_t j = 1; j < Rows; ++j) {  // nobody looks at it from below
      for (std::uint32_t i = j * (Around + 1); i < j * (Around + 1) + Around; ++i) {
        const std::uint32_t above = i + Around + 1;
        mesh.triangles.insert(mesh.triangles.end(), {i, i + 1, above});
        // The topmost ring shrinks to a point, so there the second triangle would have no area.
        if (j + 1 < Rows) mesh.triangles.insert(mesh.triangles.end(), {above, i + 1, above + 1});
      }
    }
    return mesh;
  }();
  // None lies as straight as the next one, or is as full.
  Dice dice(static_cast<unsigned>(Of(finish).vertices.size()));
  // Gives 1 with up to this part more or less: 0.07 means 0.93 to 1.07. The dice start from the
  // number of vertices so far, so bags of one finish differ, but come out the same in every run
  // that adds things in the same order.
  const auto about = [&dice](float part) { return 1 + part * (2 * dice.Next() - 1); };
  Mesh own = bag;
  const float shade = about(0.12f);
  for (Mesh::Vertex& vertex : own.vertices) vertex.colour = vertex.colour * Colour{shade, shade, shade, 1};
  const Vector3 bulk = size * Vector3(about(0.07f), about(0.1f), about(0.12f));
  // Turned by up to 9 degrees either way around the vertical, and tilted by up to 4.
  Add(finish, own, middle, bulk, AroundAxis(Up, 9 * about(1) - 9) * AroundAxis(Forward, 4 * about(1) - 4));
}

void Joinery::Disc(Finish finish, Vector3 middle, float radius) {
  // Beyond 40 a disc is so small to the eye that half the corners will do.
  const int sides = middle.z > 40 ? 14 : 28;
  Mesh disc;
  disc.vertices.push_back({Zero, -Forward, {}, {}});
  for (int i = 0; i < sides; ++i) {
    const float angle = glm::two_pi<float>() * static_cast<float>(i) / static_cast<float>(sides);
    disc.vertices.push_back({{std::sin(angle), std::cos(angle), 0}, -Forward, {}, {}});
    const auto corner = static_cast<std::uint32_t>(i);
    // A fan around the middle, which is vertex 0. The last triangle goes back to vertex 1 to close
    // the circle.
    disc.triangles.insert(disc.triangles.end(), {0, corner + 1, i + 1 < sides ? corner + 2 : 1});
  }
  Add(finish, disc, middle, One * radius, NoTurn);
}

void Joinery::Wall(Finish finish, Vector3 from, Vector3 across, Vector3 up, Vector3 normal, float square) {
  // Baked light is stored in vertices, so a large wall needs some in between or it would only have
  // the light of its corners. The squares are fitted to whole numbers: 3.1 long with squares of
  // 0.5 gives 6 columns. Even the smallest wall has one.
  const int columns = std::max(1, RoundHalfEven(glm::length(across) / square)),
            rows = std::max(1, RoundHalfEven(glm::length(up) / square));
  Mesh& mesh = Of(finish);
  // The mesh may hold other shapes already, so indices count on from them.
  const auto first = static_cast<std::uint32_t>(mesh.vertices.size()),
             row = static_cast<std::uint32_t>(columns) + 1;
  for (int j = 0; j <= rows; ++j) {
    for (int i = 0; i <= columns; ++i) {
      const float right = static_cast<float>(i) / static_cast<float>(columns),
                  high = static_cast<float>(j) / static_cast<float>(rows);
      mesh.vertices.push_back({from + across * right + up * high, normal, {}, {}});
    }
  }
  // Depends on how the caller laid out across and up. The order of corners is swapped if needed,
  // so the wall is seen from where its normal points.
  const bool isSeenFromFront = glm::dot(glm::cross(up, across), normal) > 0;
  for (std::uint32_t j = 0; j < static_cast<std::uint32_t>(rows); ++j) {
    for (std::uint32_t i = first + j * row; i + 1 < first + (j + 1) * row; ++i) {
      const std::uint32_t next = isSeenFromFront ? i + row : i + 1, last = isSeenFromFront ? i + 1 : i + row;
      mesh.triangles.insert(mesh.triangles.end(), {i, next, last, last, next, i + row + 1});
    }
  }
}

void Joinery::Text(Finish finish, std::string_view text, Vector3 middle, float height) {
  Add(finish, Lettering::Of(text), middle, {height, height, 1}, NoTurn);
}

void Joinery::Target(Vector3 middle, float width) {
  struct Ring {
    Finish finish;
    float radius;  // part of the width
  };
  constexpr Ring Rings[] = {{Finish::Ink, 0.42f},   {Finish::Paper, 0.405f}, {Finish::Ink, 0.33f},
                            {Finish::Paper, 0.22f}, {Finish::Ink, 0.205f},   {Finish::RedBoard, 0.07f}};
  // At 10 metres the step is 0.0075, at 100 it is 0.0435.
  const float apart = 0.0035f + middle.z * 0.0004f;  // far ones would flicker closer together
  Box(Finish::Paper, middle, {width, width * 1.2f, 0.008f}, 0, 0.002f);
  float nearer = 0.006f;
  for (const Ring& ring : Rings) {
    // Discs lie on top of each other, largest first, and each one hides the middle of the one
    // before. Paper of 0.405 over ink of 0.42 leaves a thin black line.
    Disc(ring.finish, middle - Forward * nearer, ring.radius * width);
    nearer += apart;
  }
}

void Joinery::Ammunition(Vector3 foot, int cartridges) {
  Box(Finish::Olive, foot + Vector3(0, 0.085f, 0), {0.27f, 0.17f, 0.14f}, 0, 0.009f);
  Box(Finish::Olive, foot + Vector3(0, 0.178f, 0), {0.285f, 0.028f, 0.155f}, 0, 0.008f);
  Box(Finish::Iron, foot + Vector3(0, 0.199f, 0), {0.11f, 0.012f, 0.02f}, 0, 0.005f);
  for (const float side : {-0.055f, 0.055f}) {
    Box(Finish::Iron, foot + Vector3(side, 0.193f, 0), {0.012f, 0.02f, 0.03f}, 0, 0.003f);
  }
  // The front of the box is at -0.07, so the letters float a millimetre before it.
  const Vector3 stencil = foot + Vector3(0, 0.1f, -0.071f);
  Text(Finish::YellowPaint, "7.62 x 39", stencil, 0.034f);
  Text(Finish::YellowPaint, "200 CARTRIDGES", stencil - Up * 0.04f, 0.019f);
  for (int i = 0; i < cartridges; ++i) {
    // They stand to the right of the box in two staggered rows, 0.024 apart.
    const Vector3 place(0.19f + 0.024f * static_cast<float>(i), 0, i % 2 ? -0.002f : 0.01f);
    Add(*Weapons::Find("7.62x39"), foot + place, 0.1f, LookRotation(-Up, Forward));
  }
}

void Joinery::Shade(const std::function<float(Vector3 point)>& shade) {
  for (const auto& [finish, mesh] : meshes_) {
    for (Mesh::Vertex& vertex : mesh->vertices) {
      const float part = shade(vertex.position);
      // Multiplies, so several shades add to each other's effect, and opacity stays as it is. Has
      // to come before Show, which turns the points and, with baked light, replaces the colours.
      vertex.colour = vertex.colour * Colour{part, part, part, 1};
    }
  }
}

void Joinery::Show(const Ref<SceneObject>& place, const LightAt& bakedLight) {
  // Boards run along a mesh's z. Here most of them run to the right: meshes are turned until they do.
  const Quaternion crosswise = AroundAxis(Up, 90), back = glm::inverse(crosswise);
  for (const auto& [finish, mesh] : meshes_) {
    for (Mesh::Vertex& vertex : mesh->vertices) {
      if (bakedLight) {
        // Asked before the vertex is turned, so the light gets points and normals as they were
        // built. It replaces any colour the vertex had, including shades.
        const Vector3 light = bakedLight(vertex.position, vertex.normal);
        vertex.colour = {light.x, light.y, light.z, 1};
      }
      // The object is turned the other way by as much, so everything stays where it was built and
      // only the mesh's own axes change.
      vertex.position = back * vertex.position;
      vertex.normal = back * vertex.normal;
    }
    const auto material = bakedLight ? Finishes::Baked(finish) : Finishes::Of(finish);
    const auto show = [&](const Shared<Mesh>& chunk) {
      const auto object = NewObject(material->name, place);
      object->SetLocalRotation(crosswise);
      const auto renderer = object->Add<MeshRenderer>();
      renderer->mesh = chunk;
      renderer->SetSharedMaterial(material);
    };
    // Each chunk becomes an object of its own under the place, all with the same material.
    std::ranges::for_each(Chunks::Of(mesh, 1000), show);
  }
}
