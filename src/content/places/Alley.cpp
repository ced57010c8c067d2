#include "content/places/Alley.h"

#include "content/modelling/MirrorBall.h"
#include "content/places/Setting.h"
#include "content/places/Stage.h"
#include "engine/object/World.h"

using enum Finish;

namespace {

constexpr float Half = 2.5f, Ceiling = 2.7f, Start = -1.5f, End = 25;  // metres
constexpr float LampsApart = 4, FirstLamp = 1.5f;

// From lamps across the ceiling, a bright row before the far wall, and all that walls and floor throw back.
Vector3 LightAt(Vector3 point, Vector3 normal) {
  constexpr float BrightRow = 20;
  Vector3 light(0.035f, 0.042f, 0.055f);
  for (float z = FirstLamp - LampsApart; z < End; z += LampsApart) {
    const Vector3 lamp = z > BrightRow ? Vector3(3.4f, 3.0f, 2.4f) : Vector3(1.15f, 1.08f, 0.92f);
    for (const float x : {-0.55f, 0.0f, 0.55f}) {
      const Vector3 way = Vector3(x, Ceiling - 0.08f, z) - point;
      const float square = glm::dot(way, way) + 0.05f, distance = std::sqrt(square);
      const float facing = std::max(0.0f, glm::dot(normal, way) / distance),
                  down = std::max(0.0f, way.y / distance);
      light += lamp * (facing * down / square * 0.95f) +
               Vector3(0.045f, 0.041f, 0.034f) / (0.35f + square * 0.45f);
    }
  }
  // Corners are darker.
  for (const float gap : {Half - std::abs(point.x), point.y, Ceiling - point.y, End - point.z}) {
    if (gap > 0.02f) light *= 1 - 0.30f * std::exp(-gap / 0.22f);
  }
  return light;
}

void AddHall(Setting& setting) {
  const float length = End - Start;
  setting.Wall(Floor, {-Half, 0, Start}, {2 * Half, 0, 0}, {0, 0, length}, Up, 0.4f);
  setting.Wall(Plaster, {-Half, Ceiling, Start}, {2 * Half, 0, 0}, {0, 0, length}, -Up, 0.4f);
  setting.Wall(RubberWall, {-Half, 0, End}, {2 * Half, 0, 0}, {0, Ceiling, 0}, -Forward, 0.25f);
  for (int i = 0; i < 13; ++i) {
    setting.Box(RubberWall, {-Half + 0.2f + 0.385f * static_cast<float>(i), 1.35f, End - 0.12f},
                {0.33f, 2.7f, 0.12f});
  }
  for (float z = FirstLamp; z < End; z += LampsApart) {
    setting.Box(Iron, {0, Ceiling - 0.035f, z}, {1.66f, 0.07f, 0.40f}, 0, 0.006f);
    setting.Box(Lamp, {0, Ceiling - 0.075f, z}, {1.5f, 0.02f, 0.28f});
    if (z > 2)
      setting.Box(Iron, {0, Ceiling - 0.12f, z + 2}, {2 * Half, 0.24f, 0.05f});  // guards the ceiling
  }
}

void AddSides(Setting& setting) {
  constexpr float Painted = 1.05f, PanelFoot = 1.3f;
  const float length = End - Start;
  for (const float side : {-1.0f, 1.0f}) {
    const Vector3 inwards(-side, 0, 0);
    setting.Wall(GreenPaint, {side * Half, 0, Start}, {0, 0, length}, {0, Painted, 0}, inwards, 0.35f);
    setting.Wall(Plaster, {side * Half, Painted, Start}, {0, 0, length}, {0, Ceiling - Painted, 0}, inwards,
                 0.35f);
    for (float z = -1.1f; z < End - 0.8f; z += 0.4f) {
      setting.Box(YellowPaint, {side * (Half - 0.004f), 1.07f, z}, {0.012f, 0.045f, 0.4f}, 0, 0.001f);
    }
    for (float z = 2.5f; z < 22; z += 2) {  // framed panels that swallow sound
      const float x = side * (Half - 0.035f);
      setting.Wall(Foam, {side * (Half - 0.07f), PanelFoot, z}, {0, 0, 1.7f}, {0, 1.1f, 0}, inwards, 0.3f);
      for (const float y : {PanelFoot - 0.02f, PanelFoot + 1.12f})
        setting.Box(Iron, {x, y, z + 0.85f}, {0.075f, 0.03f, 1.74f});
      for (const float end : {0.0f, 1.7f})
        setting.Box(Iron, {x, PanelFoot + 0.55f, z + end}, {0.075f, 1.14f, 0.03f});
    }
  }
  for (const int metres : {5, 10, 15, 20}) {
    setting.Number(YellowPaint, metres, {-Half + 0.42f, 0.8f, static_cast<float>(metres)}, 0.2f);
  }
}

void AddLanes(Setting& setting) {
  constexpr Vector2 Sheets[] = {{-1.45f, 15}, {0, 22}, {1.45f, 7}};  // across and away
  for (const Vector2& sheet : Sheets) {
    const float x = sheet.x, z = sheet.y;
    for (float rail = 1.5f; rail < End - 0.5f; ++rail)
      setting.Box(Iron, {x, 2.38f, rail}, {0.035f, 0.035f, 1}, 0, 0.002f);
    setting.Box(Iron, {x, 2.33f, z}, {0.16f, 0.09f, 0.16f});
    setting.Box(Iron, {x, 2.17f, z}, {0.02f, 0.26f, 0.02f});
    setting.Box(Iron, {x, 2.04f, z}, {0.52f, 0.03f, 0.03f});
    setting.Target({x, 1.70f, z - 0.01f}, 0.54f);
  }
  for (const float x : {-0.73f, 0.73f}) {
    for (float line = 2.5f; line < End - 0.5f; ++line)
      setting.Box(YellowPaint, {x, 0.001f, line}, {0.05f, 0.004f, 1}, 0, 0.001f);
  }
}

void AddBooth(Setting& setting) {
  for (const float x : {-1.04f, 1.04f}) {
    setting.Box(GreenPaint, {x, 1.5f, 1.05f}, {0.05f, 1.8f, 0.9f}, 0, 0.008f);
    setting.Box(Iron, {x, 1.5f, 1.52f}, {0.065f, 1.84f, 0.03f}, 0, 0.006f);
  }
  for (int i = -3; i <= 3; ++i)
    setting.Box(Timber, {0.3f * static_cast<float>(i), 1.0f, 1.25f}, {0.3f, 0.05f, 0.5f}, 0, 0.001f);
  setting.Box(Iron, {0, 1.0f, 1.51f}, {2.08f, 0.07f, 0.025f}, 0, 0.005f);
  setting.Box(Iron, {0.985f, 1.62f, 1.10f}, {0.02f, 0.20f, 0.13f}, 0, 0.005f);  // a switch to call the sheet
  setting.Box(Lamp, {0.972f, 1.66f, 1.10f}, {0.012f, 0.022f, 0.022f});
  setting.Box(RedBoard, {0.970f, 1.59f, 1.10f}, {0.02f, 0.045f, 0.045f}, 0, 0.008f);
}

Vector3 Surroundings(Vector3 way) {
  const Vector3 walls = Lerp(Vector3(0.10f, 0.09f, 0.08f), Vector3(0.16f, 0.17f, 0.18f), way.y * 0.5f + 0.5f);
  if (way.y < 0.05f) return walls;
  const Vector2 onCeiling = Vector2(way.x, way.z) / way.y * 1.1f;  // over the shooter's eyes
  const float fromRow = std::abs(Repeat(onCeiling.y + 0.5f, LampsApart) - LampsApart / 2);
  const bool isLamp = std::abs(onCeiling.x) < 0.9f && fromRow > 1.75f && std::abs(onCeiling.y) < End;
  return isLamp ? walls + Vector3(6.5f, 6, 5.2f) : walls;
}

// What is held in the booth is lit by the lamp above it.
void AddLight(const Ref<SceneObject>& place) {
  static const Shared<Texture> surroundings = MirrorBall::Paint(Surroundings);
  const auto sky = Stage::AddSky(place, "Hall", surroundings);
  sky->colour = {0.05f, 0.055f, 0.06f, 1};
  sky->above = Colour{0.24f, 0.25f, 0.27f, 1};
  sky->below = Colour{0.08f, 0.075f, 0.07f, 1};
  sky->haze = {0.05f, 0.055f, 0.06f, 1};
  sky->hazePerMetre = 0.008f;
  sky->exposure = 1.45f;
  Stage::AddSun(place, "Lamp", {0, 1.2f, 1}, {0.25f, -0.9f, -0.25f})->colour = {1.5f, 1.4f, 1.2f, 1};
}

}  // namespace

Ref<SceneObject> Alley::Build(Ref<SceneObject> parent) {
  const auto place = NewObject("Alley", parent);
  Setting setting;
  AddHall(setting);
  AddSides(setting);
  AddLanes(setting);
  AddBooth(setting);
  setting.Ammunition({-0.60f, 1.026f, 1.32f}, place);
  setting.Show(place, LightAt);
  AddLight(place);

  const auto camera = Stage::AddMainCamera(place, {0, 1.62f, 0}, {0, -0.012f, 1});
  camera->fieldOfView = 50;
  camera->nearPlane = 0.1f;
  camera->farPlane = 60;
  return place;
}
