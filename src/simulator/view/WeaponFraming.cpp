/*
 * Works out how far the weapon reaches with its mounted parts, and moves pivot and camera to suit.
 * MeasureWeapon stores the bare weapon's extent once; RecomputeBounds widens it by the markers of
 * mounted parts and by the margin, and the pivot's centre and the camera's depth are derived from
 * the result. InitSimView applies them at once. After a change of parts they are eased in, first
 * the pivot, then the depth, then the placement for the current mode.
 */
#include "simulator/view/WeaponFraming.h"

#include <algorithm>

#include "catalogue/Weapon.h"
#include "engine/Log.h"
#include "engine/Text.h"
#include "engine/object/World.h"
#include "simulator/MountPoints.h"
#include "simulator/parts/WeaponPart.h"
#include "simulator/view/WeaponPlacement.h"
#include "state/ActiveEquipment.h"

namespace {

constexpr float EasesPerSecond = 8;

bool IsStart(const SceneObject& marker) { return Contains(marker.Name(), "Start"); }

float SmallestDepthOf(const Weapon& weapon) {
  return weapon.weaponType == WeaponType::SMG || weapon.weaponType == WeaponType::PDW ? 4.2f : 3;
}

}  // namespace

void WeaponFraming::MeasureWeapon() {
  if (const auto end = weaponRoot->Find("Z_WeaponEnd")) {
    weaponTop_ = end->Position().y;
    weaponEnd_ = currentEnd = end->Position().z;
  }
  if (const auto start = weaponRoot->Find("Z_WeaponStart")) {
    weaponBottom_ = start->Position().y;
    weaponStart_ = currentStart = start->Position().z;
  }
  const Vector3 eye = mainCamera->object->LocalPosition();
  // The camera's initial distance counts only if it is above the floor for the weapon's type: 5
  // less 1.25 is 3.75, which an SMG raises to 4.2. GetNewDepth never goes below the result.
  smallestDepth_ = std::max(eye.y - wideScreenAdjustment, SmallestDepthOf(*ActiveEquipment::ACTIVEWEAPON));
  mainCamera->object->SetLocalPosition(WithY(eye, smallestDepth_));
}

void WeaponFraming::AddMarker(Ref<SceneObject> marker) {
  (IsStart(*marker) ? markersStart_ : markersEnd_).push_back(marker);
}

void WeaponFraming::RemoveMarker(Ref<SceneObject> marker) {
  auto& markers = IsStart(*marker) ? markersStart_ : markersEnd_;
  const auto found = std::ranges::find(markers, marker);
  if (found != markers.end()) markers.erase(found);
}

void WeaponFraming::RecomputeBounds() {
  // Parts can be destroyed while their markers are listed; empty references go first, because the
  // loops below dereference each one.
  const auto isGone = [](const Ref<SceneObject>& marker) { return !marker; };
  std::erase_if(markersStart_, isGone);
  std::erase_if(markersEnd_, isGone);
  // Starts from the bare weapon each time, so the margin isn't added twice and a removed part no
  // longer counts.
  currentEnd = weaponEnd_, currentStart = weaponStart_;
  currentTop = weaponTop_, currentBottom = weaponBottom_;
  // The stored extent belongs to the weapon's first place, so its present shift is taken off the
  // markers. Otherwise a weapon standing beside a list would seem longer.
  const Vector3 moved = weaponRoot->Position();  // by a list beside it
  for (const auto& marker : markersStart_)
    currentStart = std::max(currentStart, marker->Position().z - moved.z);
  // These markers can also raise the top, but no marker lowers the bottom.
  for (const auto& marker : markersEnd_) {
    const Vector3 end = marker->Position() - moved;
    currentEnd = std::min(currentEnd, end.z);
    currentTop = std::max(currentTop, end.y);
  }
  currentEnd -= Margin, currentBottom -= Margin;
  currentStart += Margin, currentTop += Margin;
}

float WeaponFraming::GetWeaponLength() const {
  const float length = std::abs(currentStart - currentEnd);
  Log::Info("Weapon length is: {}", length);
  return length;
}

float WeaponFraming::GetNewDepth() const {
  float depth = currentStart - currentEnd - wideScreenAdjustment;
  // Twice the centre's height is top plus bottom. A weapon from -4 to 4 with top 1.5 and bottom
  // -0.5 gets 8 + 1 = 9, less the adjustment for wide screens.
  if (adjustWeaponHeight) depth += 2 * RecomputePivotHeight();
  return std::max(depth, smallestDepth_);
}

void WeaponFraming::InitSimView() {
  RecomputeBounds();
  if (adjustWeaponLength) centrePivot->SetPosition(WithZ(centrePivot->Position(), RecomputePivotCentre()));
  // Without this setting the camera keeps the depth from MeasureWeapon.
  if (!adjustWeaponHeight) return;
  const auto eye = mainCamera->object;
  eye->SetLocalPosition(WithY(eye->LocalPosition(), GetNewDepth()));
}

void WeaponFraming::UpdateMarkerListing(Ref<SceneObject> marker, bool addMarker) {
  addMarker ? AddMarker(marker) : RemoveMarker(marker);
  const auto mounted = object->Get<MountPoints>();
  // The list is already changed here, so the next RecomputeBounds counts the marker even though
  // the view doesn't move now.
  if (mounted && mounted->CheckForSwap()) return;
  UpdateMarkerPosition(marker);
}

void WeaponFraming::UpdateMarkerPosition(Ref<SceneObject>) {
  RecomputeBounds();
  Start(ApplyNewCentre());
}

Routine WeaponFraming::ApplyNewCentre() {
  const Vector3 from = centrePivot->Position();
  const Vector3 to(0, adjustWeaponHeight ? RecomputePivotHeight() : 0,
                   adjustWeaponLength ? RecomputePivotCentre() : 0);
  co_await WeaponPart::Gradually(EasesPerSecond,
                                 [=, this](float part) { centrePivot->SetPosition(Lerp(from, to, part)); });
  // Waits for the pivot to arrive before the depth starts to change.
  if (adjustWeaponLength) Start(UpdateCameraDepth());
}

Routine WeaponFraming::UpdateCameraDepth() {
  const auto eye = mainCamera->object;
  const float from = eye->LocalPosition().y, to = GetNewDepth();
  co_await WeaponPart::Gradually(EasesPerSecond, [=](float part) {
    eye->SetLocalPosition(WithY(eye->LocalPosition(), Lerp(from, to, part)));
  });
  // The room beside the menus depends on depth and bounds, so the weapon is placed anew. The mode
  // equals prevMode here, so UpdateCameraForMode doesn't start ApplyNewCentre again and the two
  // don't call each other forever.
  if (prevMode != ModMode::None) As<WeaponPlacement>()->UpdateCameraForMode(prevMode);
}
