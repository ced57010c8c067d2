#include "content/places/Showcase.h"

#include <cmath>

#include "content/places/Showroom.h"
#include "device/QualityHandler.h"
#include "engine/animation/Animation.h"
#include "engine/object/Scenes.h"
#include "engine/object/World.h"
#include "engine/render/Light.h"
#include "engine/resources/Resources.h"
#include "menu/ShowcaseHandler.h"
#include "simulator/SimSceneLoader.h"

namespace {

Ref<SceneObject> BuildHandler() {
  const auto handler = NewObject();
  // On the side from which the counter is seen behind the weapon.
  handler->Add<ShowcaseHandler>()->straightCamOffset = {-2.8f, 0.8f, -1};
  NewObject("Loader", handler)->Add<SimSceneLoader>();

  const auto lamp = NewObject("Point light", handler);
  lamp->SetLocalPosition({-5, 7, 3});
  const auto light = lamp->Add<Light>();
  light->colour = {1.6f, 1.45f, 1.2f, 1};
  light->range = 30;

  const auto eye = NewObject("ShowcaseCamera", handler);
  eye->Retag("MainCamera");
  const auto camera = eye->Add<Camera>();
  camera->nearPlane = 0.1f;
  camera->farPlane = 400;
  return handler;
}

// ---- Flights

// Of the weapons of a class: pistols are high for their length, and need more room.
struct Extent {
  float length, room = length;
};

// From where to where the camera flies, and what it looks at meanwhile.
struct Flight {
  int view;            // degrees
  Vector2 around;      // degrees; 0 is the weapon's right side, 90 its muzzle
  Vector2 above;       // the weapon, as a part of its room
  Vector2 distance;    // the same
  Vector2 seen{0, 0};  // along the weapon; 0.5 is the muzzle
};

// The first one is only flown once another has been.
constexpr Flight Flights[] = {
    {40, {-12, 14}, {0.14f, 0.10f}, {1.1f, 1.0f}},
    {34, {-38, 30}, {0.10f, 0.22f}, {0.95f, 0.85f}},
    {30, {62, 100}, {0.06f, 0.16f}, {0.75f, 0.70f}, {0.38f, 0.15f}},
    {38, {150, 212}, {0.30f, 0.12f}, {0.90f, 0.90f}},
    {26, {-18, -8}, {0.12f, 0.08f}, {0.62f, 0.62f}, {-0.36f, 0.34f}},
    {42, {-75, -20}, {0.45f, 0.30f}, {0.75f, 0.85f}},
    {28, {196, 178}, {0.04f, 0.10f}, {0.65f, 0.62f}, {0.30f, -0.30f}},
    {36, {20, -24}, {-0.16f, 0.02f}, {0.85f, 0.90f}},
};

constexpr float ClipLength = 4.6f;  // seconds; the showcase plays it at half the speed

struct Seat {
  Vector3 place, angles;
};

// What sits there looks back.
Seat SeatOf(const Flight& flight, const Extent& extent, float part) {
  const auto between = [part](Vector2 ends) { return Lerp(ends.x, ends.y, SmoothStep(0, 1, part)); };
  const float around = glm::radians(between(flight.around));
  constexpr float BelowBar = 0.035f;  // the screen's bar hides what is above
  const Vector3 seen(0, BelowBar * extent.room, -between(flight.seen) * extent.length);
  const float away = between(flight.distance);
  const Vector3 way =
      Vector3(-std::cos(around) * away, between(flight.above), -std::sin(around) * away) * extent.room;
  const float level = std::hypot(way.x, way.z);
  // Turning on instead of jumping from 360 to 0.
  const float yaw = 270 - between(flight.around);
  return {seen + way, {-glm::degrees(std::atan2(way.y, level)), yaw, 0}};
}

Ref<SceneObject> BuildFlights(const Extent& extent) {
  constexpr int Steps = 24;
  const auto whole = NewObject();
  Clip clip{.name = "Flights", .length = ClipLength};
  for (const Flight& flight : Flights) {
    const auto node = NewObject(fmt::format("Flight{}V{}", clip.parts.size(), flight.view), whole);
    Clip::Part way{.path = node->Name()};
    for (int i = 0; i <= Steps; ++i) {
      const float part = static_cast<float>(i) / Steps;
      const Seat seat = SeatOf(flight, extent, part);
      way.positions.push_back({part * ClipLength, seat.place});
      way.angles.push_back({part * ClipLength, seat.angles});
    }
    node->SetLocalPosition(way.positions.front().value);
    node->SetLocalAngles(way.angles.front().value);
    clip.parts.push_back(std::move(way));
  }
  whole->Add<Animation>()->Add(Shared<Clip>::Make(std::move(clip)));
  return whole;
}

// Where no showcase is.
void BuildSimulator() {
  NewObject("Constructor")->Add<QualityHandler>();
  Showroom::Range();
  NewObject("Loader")->Add<SimSceneLoader>();
}

}  // namespace

void Showcase::Register() {
  const auto add = [](std::string_view path, Ref<SceneObject> (*build)()) {
    Resources::RegisterTemplate(path, [build](const std::string&) { return build(); });
  };
  add("SimulatorHandler", BuildHandler);
  add("ShowcaseScenes/Showcase_Default", Showroom::Gunsmith);
  add("ShowcaseScenes/SimScene_0", Showroom::Studio);
  add("ShowcaseScenes/SimScene_1", Showroom::Range);
  add("ShowcaseAnimations/ShowcaseAnimations_Pistol", [] { return BuildFlights({2, 4.6f}); });
  add("ShowcaseAnimations/ShowcaseAnimations_SMG", [] { return BuildFlights({6.5f}); });
  add("ShowcaseAnimations/ShowcaseAnimations_Rifle", [] { return BuildFlights({9.3f}); });
  add("ShowcaseAnimations/ShowcaseAnimations_Sniper", [] { return BuildFlights({12.2f}); });
  Scenes::Register("SimLoader", BuildSimulator);
}
