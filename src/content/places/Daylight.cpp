/*
 * Makes the outdoor surroundings of a place: sky, sun, a ring of distant woods with clouds, trees
 * or shrubs, and soft shadows on the ground. Sunwards and HazePerMetre are shared, so that the
 * mirrored sky, the sunlight, the painted shadows and the fading of far trees agree. Painted
 * textures and materials are made at first use and kept for later places. Shadows are first
 * gathered in a mesh by AddSoftShadow and then shown as one object by ShowSoftShadows.
 */
#include "content/places/Daylight.h"

#include <array>
#include <glm/gtc/constants.hpp>

#include "content/modelling/MirrorBall.h"
#include "content/pictures/Pictures.h"
#include "content/places/Dice.h"
#include "content/places/DriftingClouds.h"
#include "content/places/Landscape.h"
#include "content/places/Stage.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Shader.h"

namespace {

// Of a tree's own colour, exp(-0.0007 * metres) remains: about 81 percent at 300 metres.
constexpr float HazePerMetre = 0.0007f;
// Points from the ground to the sun; the light itself travels the other way, hence the minus in
// AddSun.
const Vector3 Sunwards = glm::normalize(Vector3(-0.5f, 0.62f, -0.42f));

Vector3 Surroundings(Vector3 way) {
  const Vector3 sky =
      Lerp(Vector3(1.5f, 1.65f, 1.8f), Vector3(0.42f, 0.72f, 1.25f), std::sqrt(std::max(0.0f, way.y)));
  const Vector3 woods(0.08f, 0.12f, 0.06f), ground(0.27f, 0.26f, 0.235f);
  // Woods form a band around the horizon, full at a height of 0.06 and gone at -0.06 and 0.18. It
  // covers most of the step from ground to sky at 0.
  const Vector3 light =
      Lerp(way.y > 0 ? sky : ground, woods, SmoothStep(1, 0, std::abs(way.y - 0.06f) / 0.12f));
  // The glow begins about 31 degrees from the sun and is full from about 16 degrees inwards.
  return light + Vector3(6, 5.5f, 4.6f) * SmoothStep(0, 1, (glm::dot(way, Sunwards) - 0.86f) / 0.1f);
}

// Around a middle, as a piece of a ball, so that no part of it is farther away than the others.
Shared<Mesh> PieceOfWoods(float middle, float away, float wide, bool isMirrored) {
  constexpr int Columns = 16, Rows = 3;
  constexpr float Bottom = -0.0846f, High = 0.2284f;  // of the picture, beside the distance
  const auto mesh = Shared<Mesh>::Make();
  for (int row = 0; row <= Rows; ++row) {
    // Bottom and High are heights divided by distance, so the arctangent makes angles of them:
    // from about -4.8 to 8.2 degrees.
    const float up = static_cast<float>(row) / Rows, rise = std::atan(Bottom + up * High);
    for (int column = 0; column <= Columns; ++column) {
      const float part = static_cast<float>(column) / Columns, angle = middle + (part - 0.5f) * wide;
      const Vector3 way(std::sin(angle) * std::cos(rise), std::sin(rise), std::cos(angle) * std::cos(rise));
      // The normals look back at the middle, where the viewer is. Mirroring turns just the picture
      // round and leaves the shape as it is.
      mesh->vertices.push_back({way * away, -way, {isMirrored ? 1 - part : part, up}, {}});
    }
  }
  for (std::uint32_t row = 0; row < Rows; ++row) {
    for (std::uint32_t column = 0; column < Columns; ++column) {
      // A row has one vertex more than it has columns, 17 here, so the vertex above is 17 further
      // on.
      const std::uint32_t at = row * (Columns + 1) + column, over = at + Columns + 1;
      mesh->triangles.insert(mesh->triangles.end(), {at, over, at + 1, at + 1, over, over + 1});
    }
  }
  return mesh;
}

// Faces the camera, in so many pieces each way that the wind can bend it.
void AddCard(Mesh& mesh, Vector3 middle, float size, Colour colour, std::uint32_t pieces) {
  mesh.facesCamera = true;
  const auto first = static_cast<std::uint32_t>(mesh.vertices.size()), row = pieces + 1;
  for (std::uint32_t i = 0; i < row * row; ++i) {
    const Vector2 part = Vector2(i % row, i / row) / static_cast<float>(pieces);
    // All vertices lie at the middle, and the place of the normal holds the offset from it, which
    // is for the drawing to turn towards the camera.
    mesh.vertices.push_back({middle, Vector3((part - 0.5f) * size, 0), part, colour});
    const std::uint32_t at = first + i, over = at + row;
    // Vertices in the last column or row begin no square. With 3 pieces that leaves 9 squares from
    // 16 vertices.
    if (part.x < 1 && part.y < 1) {
      mesh.triangles.insert(mesh.triangles.end(), {at, over, at + 1, at + 1, over, over + 1});
    }
  }
}

}  // namespace

Ref<Sky> Daylight::AddSky(const Ref<SceneObject>& place) {
  static const Shared<Texture> surroundings = MirrorBall::Paint(Surroundings);
  const auto sky = Stage::AddSky(place, "Sky", surroundings);
  sky->colour = {Landscape::Zenith.r, Landscape::Zenith.g, Landscape::Zenith.b, 1};  // behind the clouds
  sky->above = Colour{0.62f, 0.82f, 1.15f, 1};
  sky->below = Colour{0.26f, 0.245f, 0.20f, 1};
  sky->haze = {0.60f, 0.76f, 0.90f, 1};
  sky->hazePerMetre = HazePerMetre;
  sky->exposure = 0.72f;
  return sky;
}

Vector3 Daylight::OutOfSun(Vector3 normal) {
  // Takes away the part of the normal that looks at the sun, so a surface facing it is lit as if
  // edge-on, while one turned away keeps its normal. A normal straight at the sun would leave
  // nothing to normalize.
  return glm::normalize(normal - Sunwards * std::max(0.0f, glm::dot(normal, Sunwards)));
}

Ref<Light> Daylight::AddSun(const Ref<SceneObject>& place, std::string_view name, Vector3 at) {
  const auto sun = Stage::AddSun(place, name, at, -Sunwards);
  sun->colour = {3.3f, 2.95f, 2.35f, 1};
  sun->castsShadow = true;
  return sun;
}

Ref<SceneObject> Daylight::AddLandscape(const Ref<SceneObject>& place, float away) {
  // Wide is a third of a circle, so three pieces close the ring. The factor brings the woods a
  // little before the clouds, which would otherwise be at the same distance.
  constexpr float Wide = 2.0944f, Nearer = 0.99f;  // radians; than the sky
  static const Shared<Material> material = Shared<Material>::Make("Sprite", Landscape::Paint(2048, 320, 148));
  const auto landscape = NewObject("Landscape", place);
  DriftingClouds::AddTo(landscape, away);
  for (const float side : {-Wide, 0.0f, Wide}) {
    const auto renderer = NewObject("Woods", landscape)->Add<MeshRenderer>();
    // The side pieces are mirrored, so that at both seams of the middle piece the same edge of the
    // picture meets itself.
    renderer->mesh = PieceOfWoods(side, away * Nearer, Wide, side != 0);
    renderer->SetSharedMaterial(material);
  }
  return landscape;
}

Ref<SceneObject> Daylight::AddTrees(const Ref<SceneObject>& place, const std::vector<Vector3>& feet,
                                    Vector3 eye, Growth growth) {
  constexpr unsigned Kinds = 4;
  constexpr float Near = 90;                 // metres
  constexpr Vector3 Lost{3.0f, 2.7f, 5.0f};  // what makes leaves as bright and blue as the air
  // Runs once, and registers the shader before the first material asks for it. Shrubs share the
  // trees' pictures but, as copies, have their own, much weaker sway.
  static const auto [ofTrees, ofShrubs] = [] {
    Shader::Register("Leaves", {.blend = Shader::Blend::Cutout, .lit = false, .bothSides = true});
    std::array<std::vector<Shared<Material>>, 2> made;
    for (unsigned kind = 0; kind < Kinds; ++kind) {
      made[0].push_back(Shared<Material>::Make("Leaves", Landscape::PaintTree(kind == 0, kind * 7 + 3)));
      made[1].push_back(Shared<Material>::Make(*made[0].back()));
      made[0].back()->Set("_Sway", 1.0f);
      made[1].back()->Set("_Sway", 0.12f);
    }
    return made;
  }();
  const bool isShrub = growth == Growth::Shrubs;
  const auto trees = NewObject("Trees", place);
  std::vector<Ref<MeshRenderer>> renderers;
  // One mesh for each kind, in the order of the materials, so that kind below serves as the index
  // and many trees are drawn together.
  for (const auto& material : isShrub ? ofShrubs : ofTrees) {
    renderers.push_back(NewObject("Tree", trees)->Add<MeshRenderer>());
    renderers.back()->mesh = Shared<Mesh>::Make();
    renderers.back()->SetSharedMaterial(material);
  }
  // A fixed seed makes the same feet grow the same trees each time. The draws depend on their
  // order, so one more or less changes all that follow.
  Dice dice(3);
  const auto shadows = Shared<Mesh>::Make();
  for (const Vector3& foot : feet) {
    // Shrubs leave out kind 0, the tall one: a draw of 0.5 gives 1 + 1.5, cut to 2. A draw must
    // stay below 1, or the index would pass the last kind.
    const auto kind = static_cast<size_t>(isShrub ? 1 + dice.Next() * (Kinds - 1) : dice.Next() * Kinds);
    const float usual = isShrub ? 1.1f : kind == 0 ? 11.0f : 8.0f;
    // Heights range from 0.75 to 1.25 of the usual, so 6 to 10 metres for a usual 8. Shrubs sink
    // by almost half, which leaves a low crown above the ground.
    const float tall = usual * (0.75f + 0.5f * dice.Next()), sunk = isShrub ? 0.45f * tall : 0.2f;
    const float bright = 0.96f + 0.26f * dice.Next(), yellow = 0.94f + 0.16f * dice.Next();
    const Vector3 tint = Lerp(Vector3(bright * yellow, bright, bright * 0.95f), Lost,
                              1 - std::exp(-glm::distance(foot, eye) * HazePerMetre));
    // The card hangs on its middle, hence half the height. Far trees do with a single piece, as
    // their bending would hardly be seen.
    AddCard(*renderers[kind]->mesh, foot + Up * (tall / 2 - sunk), tall, {tint.x, tint.y, tint.z},
            glm::distance(foot, eye) < Near ? 3 : 1);
    if (isShrub) AddSoftShadow(*shadows, foot, Vector2(0.3f, 0.8f) * tall);
  }
  if (isShrub) ShowSoftShadows(trees, shadows);
  return trees;
}

void Daylight::AddSoftShadow(Mesh& shadows, Vector3 foot, Vector2 size) {
  constexpr float Lift = 0.1f, Slope = 0.1f, Before = 0.1f;  // the last is a part of its length
  // A shadow's length is the height times the sun's level part over its upright part: a height of
  // 1 reaches 0.81 in x and 0.68 in z.
  const Vector3 along = Vector3(-Sunwards.x, 0, -Sunwards.z) * (size.y / Sunwards.y),
                across(1.5f * size.x, 0, 0);  // soft edges take their part
  // Begins a tenth of its length before the foot, so that the faded end lies under the plant. The
  // far end is raised by a tenth of its run in z, as for rising ground.
  const Vector3 from = foot + Up * Lift - along * Before, to = foot + along + Up * (Lift + Slope * along.z);
  const auto first = static_cast<std::uint32_t>(shadows.vertices.size());
  // The second texture coordinate runs from 0 at the foot to 1 at the tip, which the picture in
  // ShowSoftShadows counts on.
  shadows.vertices.insert(shadows.vertices.end(), {{from - across, Up, {0, 0}, {}},
                                                   {to - across, Up, {0, 1}, {}},
                                                   {from + across, Up, {1, 0}, {}},
                                                   {to + across, Up, {1, 1}, {}}});
  for (const std::uint32_t corner : {0u, 1u, 2u, 2u, 1u, 3u}) shadows.triangles.push_back(first + corner);
}

void Daylight::ShowSoftShadows(const Ref<SceneObject>& object, const Shared<Mesh>& shadows) {
  constexpr int Side = 32;
  static const auto material = Shared<Material>::Make(
      "Sprite", Pictures::Of(Side, Side, [](int x, int y) {
        const Vector2 place = (Vector2(x, y) + 0.5f) / static_cast<float>(Side);
        // Darkest along the middle line. Lengthwise it comes up within the first eighth and fades
        // out over the second half, as a shadow blurs away from its foot.
        const float beside = SmoothStep(1, 0, std::abs(2 * place.x - 1)),
                    ends = SmoothStep(0, 1, place.y * 8) * SmoothStep(0, 1, (1 - place.y) * 2);
        return Colour{0.1f, 0.13f, 0.12f, 0.8f * beside * ends};
      }));
  // The renderer goes on the object itself and not on a child, so the mesh's places count from
  // that object.
  const auto renderer = object->Add<MeshRenderer>();
  renderer->mesh = shadows;
  renderer->SetSharedMaterial(material);
  renderer->castsShadow = renderer->takesShadow = false;
}
