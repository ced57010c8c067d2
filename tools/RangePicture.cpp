// range_picture FILE.png LAYOUT WISH...: draws a range as a player sees it in an event, "Default_08",
// "Allied_Marksman_1" or "ShootingAlley_01", with the places where targets can stand: yellow ones come first
// and red ones last, blue ones are companions. Wishes:
//   above            from the sky, to see how targets move
//   targets, bare    shows the targets themselves, or nothing
//   torch            at night
//   low              at the lowest quality
//   yaw=30, up=20, zoom=4                 turned to the right and upwards, and through a scope
//   to=_11@0.4       on the way to another stage, from 0 to 1
//   time             tells how long all that takes, and how much is drawn
#include <epoxy/gl.h>
#include <fmt/format.h>

#include <algorithm>
#include <chrono>
#include <cstdlib>
#include <set>

#include "catalogue/Catalogue.h"
#include "catalogue/RangePacks.h"
#include "content/Content.h"
#include "content/ranges/Layouts.h"
#include "content/ranges/Scenery.h"
#include "engine/Text.h"
#include "engine/animation/Animation.h"
#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Quality.h"
#include "engine/render/Texture.h"
#include "engine/resources/Resources.h"
#include "range/RangeLayout.h"
#include "range/TorchSwapper.h"
#include "range/targets/SpawnHandler.h"

namespace {

// The foot point is the bottom of the box, not its centre: a mark 1.75 high is lifted by 0.875.
// The scale is the size itself, so a mark measures in the world what the caller asks for.
void Mark(Vector3 foot, Quaternion turn, Vector3 size, Colour colour) {
  const auto mark = NewObject("Mark");
  mark->SetPosition(foot + Up * (size.y / 2));
  mark->SetRotation(turn);
  mark->SetLocalScale(size);
  const auto renderer = mark->Add<MeshRenderer>();
  renderer->mesh = Mesh::Box();
  renderer->SetSharedMaterial(Shared<Material>::Make("Unlit"));
  renderer->colour = colour;
}

// Colour follows the order of the layout's children. Green falls from 0.9 towards 0 while red
// stays at 1: with four children it is 0.9, 0.675, 0.45 and 0.225. Children without a handler get
// no mark but still count, so they leave a gap in the shades.
void MarkPlaces(const Ref<SceneObject>& layout) {
  constexpr Vector3 Person{0.5f, 1.75f, 0.05f}, Companion{0.3f, 1.6f, 0.05f};
  const auto points = layout->Children();
  for (size_t i = 0; i < points.size(); ++i) {
    const auto handler = points[i]->Get<SpawnHandler>();
    if (!handler) continue;
    const float late = static_cast<float>(i) / static_cast<float>(points.size());
    const Vector3 foot = points[i]->Position();
    Mark(foot, points[i]->Rotation(), Person, {1, 0.9f * (1 - late), 0.05f, 1});
    for (const auto& child : points[i]->Children()) {
      if (child->Tag() == "Multi_Target") {
        Mark(child->Position(), child->Rotation(), Companion, {0.2f, 0.4f, 1, 1});
      }
    }
    // The box is stretched along its z axis, and LookRotation turns that axis along the way, so
    // centring it at half the offset makes it reach from the foot to the end of the movement. An
    // offset of zero has no direction and is left out. White means that the target must move,
    // black that it need not.
    const Vector3 way = handler->targetMoveOffset;
    if (glm::length(way) > 0) {
      const Colour colour = handler->targetMustMove ? Colour{1, 1, 1, 1} : Colour{0, 0, 0, 1};
      Mark(foot + way / 2.0f, LookRotation(way), {0.08f, 0.02f, glm::length(way)}, colour);
    }
  }
}

// Sampling "PopUp" at its full length puts the target into the last pose of that clip at once,
// without any frames being run. The result can be null, which callers have to check before they
// use it.
Ref<SceneObject> Put(int pack, TargetType type, Vector3 place, Quaternion turn) {
  const auto target =
      Instantiate(Resources::LoadTemplate(RangePacks::GetPrefabToSpawn(pack, type)), place, turn);
  const auto clips = target ? target->Get<Animation>() : nullptr;
  if (clips && clips->Has("PopUp")) clips->Sample("PopUp", clips->State("PopUp").Length());
  return target;
}

// Some of every kind.
void ShowTargets(const Ref<SceneObject>& layout, int pack) {
  enum Extra { None, Armour, Hostage };
  constexpr std::pair<TargetType, Extra> Kinds[] = {
      {TargetType::Default, None}, {TargetType::Civilian, None},   {TargetType::Default, Armour},
      {TargetType::Zombie1, None}, {TargetType::Default, Hostage}, {TargetType::Zombie2, None},
      {TargetType::Zombie3, None}};
  // Counts only the points that are meant for people, since the other branch below never advances
  // it. The third such point gets armour, the fifth a hostage, and the eighth starts the list
  // again. Points of another type keep that type and get no extra.
  size_t next = 0;
  for (const auto& point : layout->Children()) {
    const auto handler = point->Get<SpawnHandler>();
    if (!handler) continue;
    const bool isForPeople = handler->targetType == TargetType::Default;
    const auto [kind, extra] =
        isForPeople ? Kinds[next++ % std::size(Kinds)] : std::pair(handler->targetType, None);
    const auto target = Put(pack, kind, point->Position(), point->Rotation());
    if (!target) continue;
    if (extra == Armour) target->Find("TargetStrut/Target/BodyArmour")->SetActive(true);
    if (extra != Hostage) continue;
    // The offset belongs to the target's own space, so ToWorld is needed to keep the hostage at
    // the same place relative to the target whichever way the point is turned.
    Put(pack, TargetType::Civilian, target->ToWorld(RangeLayout().hostageDefaultPosition), point->Rotation());
  }
}

// Needs the camera that LookFrom makes, because the torch is attached to it. Swappers either stand
// for a light, which goes out, or for a mesh, which gets its materials for the night.
void SwitchToTorch(const Ref<SceneObject>& range) {
  for (const auto& swapper : range->GetAllBelow<TorchSwapper>()) {
    if (swapper->directionLight) {
      swapper->object->Get<Light>()->SetEnabled(false);
    } else {
      swapper->object->Get<MeshRenderer>()->SetSharedMaterials(swapper->torchMaterials);
    }
  }
  for (const char* tag : {"Exclude_NightMode", "RangeExtra"}) {
    for (const auto& object : FindAllTagged(tag)) object->SetActive(false);
  }

  constexpr float Strength = 2.5f;  // with a lamp on the weapon
  const auto player = Resources::LoadTemplate("Interface/FirstPersonControls");
  const auto eye = player->Find("First Person Controls/Player/Main Camera");
  const auto torch = Instantiate(eye->Find("Torch"), Camera::Main()->object)->Get<Light>();
  torch->SetEnabled(true);
  torch->intensity = Strength;
  torch->range = 49;
}

// Must run before everything that asks for Camera::Main(): Follow, SwitchToTorch and the drawing
// itself. The point supplies the place, the direction and the field of view without a scope.
void LookFrom(const Ref<SceneObject>& point, bool isFar, bool fromAbove, float yaw, float up, float zoom) {
  const auto eye = NewObject("Eye");
  eye->Retag("MainCamera");
  const auto camera = eye->Add<Camera>();
  const float half = glm::radians(point->Get<Camera>()->fieldOfView / 2);
  // A scope enlarges the picture, not the angle, so the tangent of half the angle is divided. A
  // field of 60 degrees at zoom 4 becomes about 16.4 degrees, where dividing the angle would give
  // 15.
  camera->fieldOfView = 2 * glm::degrees(std::atan(std::tan(half) / zoom));
  camera->nearPlane = 0.3f, camera->farPlane = isFar ? 500 : 150;
  eye->SetPosition(point->Position());
  // The tilt comes first, around the camera's own axis, and the yaw last, around the vertical of
  // the world. The other way round, turning a raised view would also make it lean.
  eye->SetRotation(AroundAxis(Up, yaw) * point->Rotation() * AroundAxis(Right, -up));
  // Replaces the place and direction set above, so yaw and up have no effect here. The far plane
  // of at least 150 still reaches the ground from a height of 90.
  if (fromAbove) {
    eye->SetPosition({0, 90, 23});
    eye->SetRotation(LookRotation(-Up, Forward));
    camera->orthographic = true;
    camera->orthographicSize = 30;
  }
}

// While a target moves, so that all shadows are drawn anew.
float FastestDrawing() {
  const auto target = NewObject("Target");
  target->Add<MeshRenderer>()->mesh = Mesh::Box();
  // The shortest of the 36 drawings counts, as other work on the machine can only make one longer.
  float fastest = 1e9f;
  for (int i = 0; i < 36; ++i) {
    target->SetPosition({0.1f * static_cast<float>(i), 0.5f, 12});
    const auto start = std::chrono::steady_clock::now();
    Camera::Main()->Draw();
    // Without this the clock would stop once the commands are handed over, perhaps long before the
    // drawing is done.
    glFinish();
    const std::chrono::duration<float, std::milli> taken = std::chrono::steady_clock::now() - start;
    fastest = std::min(fastest, taken.count());
  }
  return fastest;
}

struct Amount {
  size_t triangles = 0, parts = 0;
};

// A mesh counts once for each renderer that uses it. Three indices make a triangle, so a mesh with
// 36 indices and two further parts adds 12 triangles and 3 parts.
Amount WhatIsShown() {
  Amount amount;
  for (const auto& renderer : FindAll<MeshRenderer>()) {
    if (!renderer->mesh) continue;
    amount.triangles += renderer->mesh->triangles.size() / 3;
    amount.parts += renderer->mesh->furtherParts.size() + 1;
  }
  return amount;
}

// Where the player is on the way to another layout, as "_11@0.4" from 0 to 1.
void Follow(const std::string& prefix, const std::string& from, const std::string& way) {
  BuildCatalogue();
  const size_t at = way.find('@');
  const std::string clip = fmt::format("{}-{}{}", from, prefix, way.substr(0, at));
  const auto holder =
      Resources::LoadTemplate(fmt::format("RangePrefabs/CameraAnimations/{}_CameraAnims", prefix));
  const auto flights = Instantiate(holder)->Get<Animation>();
  // The number after the @ is a share of the clip, not a time: 0.4 of a clip of 5 seconds is the
  // pose at 2 seconds.
  flights->Sample(clip, flights->State(clip).Length() * std::strtof(way.c_str() + at + 1, nullptr));
  // Only place and direction are taken over. The field of view and the planes stay as LookFrom set
  // them.
  Camera::Main()->object->SetPosition(flights->object->Position());
  Camera::Main()->object->SetRotation(flights->object->Rotation());
}

}  // namespace

// Returns 2 when arguments or the off-screen graphics are lacking, and 1 when there is no such
// layout.
int main(int count, char** arguments) {
  if (count < 3 || !Graphics::OpenOffScreen()) return 2;
  const std::set<std::string, std::less<>> wishes(arguments + 3, arguments + count);
  const std::string name = arguments[2];
  const int pack = name.starts_with("Allied") ? 2 : name.starts_with("Default") ? 1 : 0;
  // This is merely the first wish that doesn't sort before "to=", and may well be "torch". That is
  // why its beginning is checked again before Follow is called.
  const auto way = wishes.lower_bound("to=");
  // The set is sorted, so if any wish begins with these letters, the first one not below them
  // does. Of several, the first in the order of text wins: "yaw=10" comes before "yaw=5".
  const auto number = [&](std::string_view wish, float otherwise) {
    const auto found = wishes.lower_bound(wish);
    const bool isThere = found != wishes.end() && found->starts_with(wish);
    return isThere ? std::strtof(found->c_str() + wish.size(), nullptr) : otherwise;
  };

  Quality::present = {true, true, true, true, true, 0};
  if (wishes.contains("low")) Quality::present = {false, false, false, false, false, 0};
  Content::Register();
  const auto& prefix = RangePacks::rangePrefix[static_cast<size_t>(pack)];
  const auto began = std::chrono::steady_clock::now();
  const auto places = Instantiate(
      Resources::LoadTemplate(Layouts::PathOf(pack, std::string_view(name).substr(prefix.size()))));
  if (!places) return fmt::print(stderr, "There is no {}\n", name), 1;
  const auto start = std::chrono::steady_clock::now();
  const auto range = Scenery::Build(pack);
  const std::chrono::duration<float, std::milli> built = std::chrono::steady_clock::now() - start,
                                                 laidOut = start - began;
  const bool isForMarksman = Contains(name, "Marksman");
  if (pack > 0) range->Find("RangeExterior")->SetActive(isForMarksman);
  if (pack == 1) range->Find("Mesh_DefaultRange/Sign")->SetActive(isForMarksman);
  if (pack > 0) range->Find("Yard")->SetActive(!isForMarksman);
  if (wishes.contains("targets")) {
    ShowTargets(places, pack);
    World::RemoveDestroyed();  // hats that nobody wears now
  } else if (!wishes.contains("bare")) {
    MarkPlaces(places);
  }
  LookFrom(places->Find("SPAWNPOINT_StaticRangeCamera"), isForMarksman, wishes.contains("above"),
       number("yaw=", 0), number("up=", 0), number("zoom=", 1));
  // Comes after LookFrom, since it moves the camera made there and overrides its place and
  // direction.
  if (way != wishes.end() && way->starts_with("to=")) Follow(prefix, name, way->substr(3));

  World::FirstFrames();
  World::LateFrames();  // figures look as their distance asks
  if (wishes.contains("torch")) SwitchToTorch(range);  // lights begin as by day in the first frame

  const auto picture = Shared<Texture>::Make(1280, 720);
  Camera::Main()->target = picture;
  Camera::Main()->Draw();
  if (wishes.contains("time")) {
    fmt::print("{}: laid out in {:.1f} ms, built in {:.0f} ms, drawn in {:.1f} ms\n", name, laidOut.count(),
               built.count(), FastestDrawing());
    const Amount amount = WhatIsShown();
    fmt::print("{} triangles in {} parts\n", amount.triangles, amount.parts);
  }
  picture->WritePng(arguments[1]);
  World::Clear();
  Graphics::Close();
}
