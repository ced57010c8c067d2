/*
 * Hands the qualified name of the called method to NotBuilt, for markers, bounds, camera and
 * measurements alike. Markers passed in are not kept.
 */
#include "simulator/WeaponFraming.h"

#include <cstdlib>

#include "engine/Log.h"

void WeaponFraming::AddMarker(Ref<SceneObject>) { NotBuilt("WeaponFraming::AddMarker"); }

void WeaponFraming::RemoveMarker(Ref<SceneObject>) { NotBuilt("WeaponFraming::RemoveMarker"); }

void WeaponFraming::RecomputeBounds() { NotBuilt("WeaponFraming::RecomputeBounds"); }

// The co_return is what makes this a coroutine, and so lets it produce a Routine; it ends without
// awaiting a frame.
Routine WeaponFraming::ApplyNewCentre() {
  NotBuilt("WeaponFraming::ApplyNewCentre");
  co_return;
}

Routine WeaponFraming::UpdateCameraDepth() {
  NotBuilt("WeaponFraming::UpdateCameraDepth");
  co_return;
}

void WeaponFraming::InitSimView() { NotBuilt("WeaponFraming::InitSimView"); }

// The result is 0, as is that of GetNewDepth, so neither can serve as a divisor.
float WeaponFraming::GetWeaponLength() const {
  NotBuilt("WeaponFraming::GetWeaponLength");
  return {};
}

float WeaponFraming::GetNewDepth() const {
  NotBuilt("WeaponFraming::GetNewDepth");
  return {};
}

void WeaponFraming::UpdateMarkerListing(Ref<SceneObject>, bool) {
  NotBuilt("WeaponFraming::UpdateMarkerListing");
}

void WeaponFraming::UpdateMarkerPosition(Ref<SceneObject>) {
  NotBuilt("WeaponFraming::UpdateMarkerPosition");
}

void WeaponFraming::MeasureWeapon() { NotBuilt("WeaponFraming::MeasureWeapon"); }
