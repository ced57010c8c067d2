#include "try_hands/Bench.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <optional>

#include "attachments/items/Attachment_BaseLogic.h"
#include "attachments/items/Attachment_GrenadeLauncher.h"
#include "engine/input/InputSource.h"
#include "engine/math/Random.h"
#include "engine/object/EnumeratorName.h"
#include "engine/physics/BoxCollider.h"
#include "engine/physics/Physics.h"
#include "engine/physics/RigidBody.h"
#include "engine/render/Camera.h"
#include "engine/resources/Resources.h"
#include "profile/StorageManager.h"

using Trying::Bench;

namespace {

// The nearest pixel at which a finger meets it before anything else, with some room around.
std::optional<Vector2> PlaceToTouch(const Trying::Movement& movement, Vector2 wanted, float room) {
  constexpr float Apart = 4, Farthest = 120;  // pixels
  static const std::vector<Vector2> ways = [] {
    std::vector<Vector2> all;
    for (float x = -Farthest; x <= Farthest; x += Apart)
      for (float y = -Farthest; y <= Farthest; y += Apart) all.emplace_back(x, y);
    std::ranges::stable_sort(all, {}, [](Vector2 way) { return glm::length(way); });
    return all;
  }();
  const Ref<SceneObject> box = Bench::BoxOf(movement);
  if (!box) return std::nullopt;
  const auto isMet = [&](Vector2 pixel) {
    const auto hit = Physics::Cast(SimManager::simCamera->ScreenRay(pixel), 200);
    return hit && hit->collider->object == box;
  };
  constexpr std::array Around{Vector2(0, 0), Vector2(1, 0), Vector2(-1, 0), Vector2(0, 1), Vector2(0, -1)};
  for (const Vector2& way : ways) {
    const auto isFree = [&](Vector2 aside) { return isMet(wanted + way + room * aside); };
    if (std::ranges::all_of(Around, isFree)) return wanted + way;
  }
  return std::nullopt;
}

}  // namespace

void Bench::Clear() {
  if (control_) DestroyNow(control_);
  effect = "";
}

void Bench::Take(const Row<Weapon>& model, const MountedItem& mounted) {
  Clear();
  StorageManager::RemoveAllFiles();  // what was mounted before
  InputSource::LetGo();
  Random::Seed(1);
  ActiveEquipment::TakeWeapon(model);
  control_ = Instantiate(
      Resources::LoadTemplate(fmt::format("Guns/{}/SimControl_{}", model->packPath, model->shortNameOfItem)));
  Frames(5);
  weapon = control_->Get<SimWeaponManager>();
  loop = control_->Get<SimManager>();
  if (!mounted.item.empty()) mounted.PutOn();
  weapon->SetAmmo(1);
  Frames(40);
  poses_.clear();
  for (const auto& logic : control_->GetAllBelow<Attachment_BaseLogic>()) Remember(logic->object);
  for (const char* const part : {"Z_VerticalIronSightRoot", "Z_BurstToggleRoot"})
    if (const auto found = Find(part)) Remember(found);
}

void Bench::Remember(const Ref<SceneObject>& whole) {
  for (const auto& part : whole->AllBelow()) {
    if (part->Get<BoxCollider>() || part->GetAbove<RigidBody>()) continue;
    poses_.push_back({part, part->LocalPosition(), part->LocalRotation(), part->IsSwitchedOn()});
  }
}

// ---- Hands on it

bool Bench::Do(const Movement& movement, const Hand& hand) {
  constexpr float Comfortable = 6, Tight = 0;  // pixels around the finger
  return Do(movement, hand, Comfortable) || Do(movement, hand, Tight);
}

bool Bench::Do(const Movement& movement, const Hand& hand, float room) {
  const bool isTap = movement.from == movement.to;
  constexpr float ShortestWay = 50, Seen = 20;  // pixels
  for (const float turn : {0.0f, 180.0f, -50.0f, 50.0f, 130.0f, 230.0f}) {
    LookFrom(hand.yaw + turn, hand.tilt);
    const bool isBehind =
        movement.isShown && movement.from.x < 0 && SimManager::simCamera->object->Position().x > 0;
    const auto pixelOf = [&](Vector3 place) {
      return Vector2(SimManager::simCamera->WorldToScreen(isBehind ? WithX(place, -place.x) : place));
    };
    const Vector2 start = pixelOf(movement.from), way = pixelOf(movement.to) - start;
    if (!isTap && glm::length(way) < Seen) continue;
    const auto touched = PlaceToTouch(movement, start, room);
    if (!touched) continue;
    const float longer = isTap ? 1 : std::max(1.0f, ShortestWay / glm::length(way));
    const int shots = weapon->shotsFired, rounds = weapon->ammoCurrent;
    Touch(*touched, way * longer, hand);
    Settle(hand.rate);
    effect = weapon->shotsFired > shots ? ", fired" : weapon->ammoCurrent > rounds ? ", reloaded" : "";
    return true;
  }
  return false;
}

void Bench::LookFrom(float yaw, float tilt) const {
  control_->Find("CenterPivot")->SetAngles({0, yaw, 0});
  control_->Find("CenterPivot/UpDownPivot")->SetLocalAngles({0, 0, 90 + tilt});
  Frames(1);
}

void Bench::Settle(int rate) const {
  constexpr float Rest = 0.7f, Longest = 5;  // seconds
  float rested = 0;
  for (float time = 0; time < Longest && rested < Rest; time += 1 / static_cast<float>(rate)) {
    Frames(1, rate);
    rested = loop->inputLocked ? 0 : rested + 1 / static_cast<float>(rate);
  }
}

// ---- What came of it

std::string Bench::State() const {
  const auto& slide = weapon->slideClass;
  std::string state = fmt::format(
      "slide {}, lever {}, chamber {}, hammer {}, mode {}{}{}{}{}{}", EnumeratorName(slide.position),
      EnumeratorName(slide.leverState), EnumeratorName(weapon->receiverProperties.chamberState),
      EnumeratorName(weapon->hammerClass.hammerState), EnumeratorName(weapon->receiverProperties.fireMode),
      weapon->safetyProperties.safetyEngaged ? ", safe" : "", weapon->weaponIsOpen ? ", open" : "",
      slide.releaseEngaged ? ", held open" : "", weapon->ammoCurrent > 0 ? ", rounds" : "", effect);
  for (const auto& launcher : control_->GetAllBelow<Attachment_GrenadeLauncher>()) {
    if (launcher->launcherComponent == WeaponComponent::Barrel)
      state += fmt::format(", grenade {}", EnumeratorName(launcher->GetChamberState()));
  }
  for (const Pose& pose : poses_) {
    if (!pose.part) continue;
    constexpr float Coarse = 0.05f, Degrees = 5;
    const float way = glm::distance(pose.part->LocalPosition(), pose.place),
                turn = AngleBetween(pose.part->LocalRotation(), pose.rotation);
    if (way > Coarse / 2) state += fmt::format(", {} by {:.0f}", pose.part->Name(), way / Coarse);
    if (turn > Degrees / 2) state += fmt::format(", {} turned {:.0f}", pose.part->Name(), turn / Degrees);
    if (pose.part->IsSwitchedOn() != pose.isOn) state += fmt::format(", {} switched", pose.part->Name());
  }
  return state;
}

Ref<SceneObject> Bench::BoxOf(const Movement& movement) {
  Ref<SceneObject> nearest;
  float least = 1e9f;
  for (const auto& box : FindTagged("LocalControl")->GetAllBelow<BoxCollider>(false)) {
    if (box->object->Name() != movement.held || !box->IsEnabled()) continue;
    const float apart = glm::distance(box->object->Position(), movement.heldAt);
    if (apart < least) least = apart, nearest = box->object;
  }
  return nearest;
}
