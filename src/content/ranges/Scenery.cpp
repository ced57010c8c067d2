#include "content/ranges/Scenery.h"

#include <map>

#include "content/places/Setting.h"
#include "content/places/Stage.h"
#include "content/ranges/AlleyRange.h"
#include "content/ranges/Grounds.h"
#include "content/ranges/Lamps.h"
#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"
#include "engine/physics/MeshCollider.h"
#include "range/TorchSwapper.h"

namespace {

const char* SurfaceOf(Finish finish) {
  switch (finish) {
    case Finish::Timber:
    case Finish::Board:
      return "Impact_Wood";
    case Finish::Iron:
    case Finish::Olive:
    case Finish::GreenPaint:
    case Finish::YellowPaint:
    case Finish::RedBoard:
      return "Impact_Metal";
    case Finish::Turf:
    case Finish::RubberWall:
      return "Impact_Dust";
    default:
      return "Impact_Concrete";
  }
}

// One object for each kind of surface.
void AddColliders(const Ref<SceneObject>& place, const Ground& ground) {
  std::map<std::string_view, Ref<SceneObject>> kinds;
  for (const Ground::Thing& thing : ground.Things()) {
    if (!thing.isSolid) continue;
    const char* const surface = SurfaceOf(thing.finish);
    Ref<SceneObject>& solid = kinds[surface];
    if (!solid) solid = NewObject(surface, place), solid->Retag(surface);
    const auto collider = solid->Add<BoxCollider>();
    collider->SetCentre((thing.low + thing.high) / 2.0f);
    collider->SetSize(thing.high - thing.low);
  }
}

void Draw(Setting& setting, const Ground& ground) {
  for (const Ground::Thing& thing : ground.Things()) {
    const Vector3 middle = (thing.low + thing.high) / 2.0f, size = thing.high - thing.low;
    switch (thing.shape) {
      case Ground::Shape::Box:
        setting.Box(thing.finish, middle, size);
        break;
      case Ground::Shape::Drum:
        setting.Drum(thing.finish, middle, size);
        break;
      case Ground::Shape::Roof:
        setting.Roof(thing.finish, middle, size);
        break;
    }
  }
}

void AddFloor(const Ref<SceneObject>& place, Setting& setting) {
  setting.Wall(Finish::Turf, {-60, 0, -30}, {120, 0, 0}, {0, 0, 110}, Up, 4);
  const auto floor = NewObject("Floor", place);
  floor->Retag("Impact_Dust");
  const auto collider = floor->Add<BoxCollider>();
  collider->SetCentre({0, -0.5f, 25});
  collider->SetSize({120, 1, 110});
}

void AddValley(const Ref<SceneObject>& place) {
  const Ground& ground = Grounds::Valley().ground;
  Setting setting(-100);
  Draw(setting, ground);
  Mesh& mesh = setting.Of(Finish::Turf);
  const auto first = static_cast<std::uint32_t>(mesh.vertices.size());
  constexpr int Columns = 48, Rows = 64;
  for (int j = 0; j <= Rows; ++j) {
    const float away = static_cast<float>(j) / Rows, z = Grounds::Lookout.z - 2 + 400 * away * away;
    for (int i = 0; i <= Columns; ++i) {
      const float x = (static_cast<float>(i) / Columns * 2 - 1) * (16 + 0.6f * (z - Grounds::Lookout.z));
      const auto at = [&](float right, float forward) {
        return ground.OnGround({x + right, 0, z + forward}).y;
      };
      mesh.vertices.push_back(
          {{x, at(0, 0), z}, glm::normalize(Vector3(at(-1, 0) - at(1, 0), 2, at(0, -1) - at(0, 1))), {}, {}});
    }
  }
  constexpr std::uint32_t Row = Columns + 1;
  for (std::uint32_t j = 0; j < Rows; ++j) {
    for (std::uint32_t i = first + j * Row; i < first + j * Row + Columns; ++i) {
      mesh.triangles.insert(mesh.triangles.end(), {i, i + Row, i + 1, i + 1, i + Row, i + Row + 1});
    }
  }
  const auto hills = NewObject("Hills", place);
  hills->Retag("Impact_Dust");
  hills->Add<MeshCollider>()->SetSurface(Shared<Mesh>::Make(mesh));
  AddColliders(place, ground);
  setting.Show(place);
}

void AddExtra(const Ref<SceneObject>& place, const std::string& what, Vector3 at, Finish finish) {
  const auto extra = NewObject(what, place);
  extra->SetLocalPosition(at);
  Setting setting;
  setting.Box(Finish::Iron, {0, 0.06f, 0}, {0.7f, 0.2f, 0.42f}, 0, 0.02f);
  setting.Box(finish, {0, -0.07f, 0}, {0.6f, 0.1f, 0.34f}, 0, 0.02f);
  setting.Show(extra);
  Lamps::MakeShootable(extra, what, {0.7f, 0.35f, 0.45f});
}

void AddLight(const Ref<SceneObject>& root) {
  const auto sun =
      Stage::AddSun(root, "Directional light", {0, 0, 20}, glm::normalize(Vector3(0.5f, -0.62f, 0.42f)));
  sun->colour = {3.3f, 2.95f, 2.35f, 1};
  sun->object->Add<TorchSwapper>()->directionLight = true;

  const auto day = Stage::AddSky(root, "Day", nullptr);
  day->object->Retag("Exclude_NightMode");
  day->colour = {0.55f, 0.70f, 0.85f, 1};
  day->above = Colour{0.62f, 0.82f, 1.15f, 1};
  day->below = Colour{0.26f, 0.25f, 0.16f, 1};
  day->haze = {0.60f, 0.76f, 0.90f, 1};
  day->hazePerMetre = 0.0022f;
  day->exposure = 0.72f;

  Lamps::AddNight(root, {0.03f, 0.045f, 0.08f, 1}, {0.05f, 0.07f, 0.12f, 1}, 1.1f);
}

}  // namespace

Ref<SceneObject> Scenery::Build(int pack) {
  if (pack == 0) return AlleyRange::Build();
  const auto root = NewObject();
  AddLight(root);
  const auto solid = NewObject("Mesh_DefaultRange", root);
  NewObject("Sign", solid)->SetActive(false);

  const auto yard = NewObject("Yard", root);
  Setting setting(-100);
  Draw(setting, Grounds::Of(pack).ground);
  AddFloor(yard, setting);
  setting.Show(yard);
  AddColliders(yard, Grounds::Of(pack).ground);
  for (const float x : {-16.0f, -6.0f, 6.0f, 16.0f}) AddExtra(yard, "light", {x, 4.5f, 33}, Finish::Lamp);
  AddExtra(yard, "alarm", {0, 5, 43.8f}, Finish::RedBoard);

  const auto exterior = NewObject("RangeExterior", root);
  exterior->SetActive(false);
  AddValley(exterior);
  return root;
}
