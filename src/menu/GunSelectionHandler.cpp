/*
 * Lets the player pan along a rack of weapons and take one up. Each frame handles the first touch,
 * then sways the chosen weapon, then lets the camera drift unless a drag is on. A press notes the
 * weapon under it, and a release on the same one brings it forward or, if one is already there,
 * sends that one back. Both journeys hold lockSelection, which stops further taps and the sway
 * until the weapon has arrived.
 */
#include "menu/GunSelectionHandler.h"

#include <algorithm>
#include <cmath>

#include "engine/input/Input.h"
#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"
#include "engine/render/Camera.h"
#include "engine/time/Time.h"
#include "menu/ItemInfo.h"
#include "menu/Ribbons.h"
#include "state/ActiveEquipment.h"

namespace {

// A weapon's collider "M_AK47" belongs to the object "gunParent_AK47".
Ref<SceneObject> WeaponOf(const std::optional<RayHit>& hit) {
  if (!hit || hit->collider->object->Tag() != "WeaponSelection") return nullptr;
  std::string name = hit->collider->object->Name();
  for (size_t at = name.find("M_"); at != name.npos; at = name.find("M_")) name.erase(at, 2);
  return Find("gunParent_" + name);
}

}  // namespace

void GunSelectionHandler::FirstFrame() {
  returnObjectControl = Find("ReturnGunObject");
  selectedWeaponPivot = Find("SelectedGunPivot");
  if (!selectedWeaponPivot) return;
  selectedWeaponPivot->SetPosition(WithX(selectedWeaponPivot->Position(), 0));
  // 90 degrees is the middle of the sway from 80 to 100 in PivotSelection, so a weapon arrives
  // inside that range.
  selectedWeaponPivot->SetAngles({0, 90, 0});
}

void GunSelectionHandler::EveryFrame() {
  HandlePointer();
  if (gunSelected && !lockSelection) PivotSelection();
  if (!drag_) AutomaticPan();
}

// ---- The pointer

void GunSelectionHandler::HandlePointer() {
  if (Input::Touches().empty()) return;
  const Touch& pointer = Input::Touches().front();
  if (pointer.IsDown() && !menuInputOnly) ManualPan(pointer.position.x);
  if (pointer.phase == Touch::Phase::Began) {
    if (const auto weapon = WeaponOf(Touched(pointer.position))) downSelected = weapon;
  }
  if (pointer.IsDown()) return;
  // Comes before the test for a cancelled touch, so the drag ends in either case. Only a lifted
  // pointer goes on to count as a tap.
  ResetTouch();
  if (pointer.phase == Touch::Phase::Cancelled) return;
  const auto hit = Touched(pointer.position);
  if (const auto weapon = WeaponOf(hit)) WeaponHit(weapon);
  if (hit && hit->collider->object->Tag() == "SelectionControl") Start(ReturnToPosition());
}

std::optional<RayHit> GunSelectionHandler::Touched(Vector2 pixel) const {
  constexpr float Reach = 200;
  return Physics::Cast(object->Get<Camera>()->ScreenRay(pixel), Reach);
}

// ---- Along the rack

void GunSelectionHandler::MoveCamera(float x) { object->SetLocalPosition(WithX(object->LocalPosition(), x)); }

void GunSelectionHandler::ManualPan(float pointer) {
  if (!drag_) drag_ = Drag{pointer, object->LocalPosition().x};
  // Measured from where the drag began, not from the last frame, so the clamp below loses nothing
  // on the way back. A drag from pixel 600 to 200 gives 400 * 0.0025, which puts the camera 1
  // further along x.
  const float way = (drag_->pointer - pointer) * manualPanMultiplier;
  MoveCamera(std::clamp(drag_->camera + way, panOffsetBounds.x, panOffsetBounds.y));
}

void GunSelectionHandler::AutomaticPan() {
  // Counts only while nothing is dragged. With a factor of 32 a full swing takes 2 * pi * 32,
  // about 201 seconds.
  panTime_ += Time::frame;
  MoveCamera(panOriginalPosition + std::sin(panTime_ / panningSpeedFactor) * panOffsetMultiplier);
}

// The drift goes on from where the drag has led.
void GunSelectionHandler::ResetTouch() {
  drag_.reset();
  // Turns the sine of AutomaticPan around. A camera at 0.62 is 0.5 from the middle at 0.12, and
  // asin(0.5) * 32 gives 16.8 seconds, where the sine is 0.5 again. The clamp is needed because
  // asin has no result beyond -1 and 1.
  const float part = (object->LocalPosition().x - panOriginalPosition) / panOffsetMultiplier;
  panTime_ = std::asin(std::clamp(part, -1.0f, 1.0f)) * panningSpeedFactor;
}

// ---- The chosen weapon

void GunSelectionHandler::PivotSelection() {
  constexpr float Farthest = 100, Nearest = 80;  // degrees
  activeGunTransform->SetPosition(selectedWeaponPivot->Position());
  const float yaw = activeGunTransform->Angles().y;
  // The direction is remembered between the two limits and changes only at them. At 5 degrees a
  // second the 20 degrees take 4 seconds each way.
  if (!isSwayingBack_ && yaw >= Farthest) isSwayingBack_ = true;
  if (isSwayingBack_ && yaw <= Nearest) isSwayingBack_ = false;
  const auto speed = static_cast<float>(isSwayingBack_ ? -rotateRate : rotateRate);
  activeGunTransform->TurnInWorld(Up * speed * Time::frame);
}

void GunSelectionHandler::WeaponHit(Ref<SceneObject> weapon) {
  if (weapon != downSelected || lockSelection || menuInputOnly) return;
  if (gunSelected) {
    Start(ReturnToPosition());
  } else if (const auto info = weapon->Get<ItemInfo>()) {
    ActiveEquipment::TakeWeapon(info->weaponInfo);
    activeGunTransform = weapon;
    // An empty object keeps the place in the rack, since the weapon itself is about to leave it.
    // ReturnToPosition moves the weapon back to it and then destroys it.
    returnTransform = NewObject("returnPos");
    returnTransform->SetPosition(weapon->Position());
    returnTransform->SetRotation(weapon->Rotation());
    Start(BringToCamera());
  }
}

Routine GunSelectionHandler::BringToCamera() {
  lockSelection = true;
  Menu<Ribbons>()->SpawnRangeRibbon();
  if (!selectedWeaponPivot) selectedWeaponPivot = Find("SelectedGunPivot");
  co_await MoveGun(activeGunTransform, selectedWeaponPivot);
  EnableReturn(true);
  // Set only after the arrival, so PivotSelection doesn't pull at a weapon that MoveGun still
  // moves.
  gunSelected = true;
  lockSelection = false;
}

Routine GunSelectionHandler::ReturnToPosition() {
  // A call during a journey, or with no weapon in front, ends here, so returnTransform is used and
  // destroyed once for each weapon taken.
  if (!gunSelected || lockSelection) co_return;
  lockSelection = true;
  EnableReturn(false);
  Menu<Ribbons>()->DestroyRibbon();
  co_await MoveGun(activeGunTransform, returnTransform);
  Destroy(returnTransform);
  gunSelected = lockSelection = false;
}

void GunSelectionHandler::EnableReturn(bool isOn) {
  if (!returnObjectControl) returnObjectControl = Find("ReturnGunObject");
  if (returnObjectControl) returnObjectControl->Get<BoxCollider>()->SetEnabled(isOn);
}

Routine GunSelectionHandler::MoveGun(Ref<SceneObject> gun, Ref<SceneObject> destination) {
  // The start is copied because the weapon's own place changes with every step. At a rate of 5 the
  // way takes about a fifth of a second.
  const Vector3 place = gun->Position();
  const Quaternion turn = gun->Rotation();
  for (float part = 0; part < 1;) {
    part += Time::frame * static_cast<float>(lerpRate);
    gun->SetPosition(Lerp(place, destination->Position(), part));
    gun->SetRotation(Slerp(turn, destination->Rotation(), part));
    if (part < 1) co_await NextFrame();
  }
}
