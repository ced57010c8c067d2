/*
 * Every method here passes its name to NotBuilt and ignores any arguments. The overloads of
 * TargetPopup pass the same name, so it doesn't tell which was called. Damage, GetTime and GetDist
 * return zero.
 */
#include "targets/TargetHandler.h"

#include "engine/Log.h"

void TargetHandler::TargetPopup(bool) { NotBuilt("TargetHandler::TargetPopup"); }

void TargetHandler::TargetPopup(Ref<SceneObject>) { NotBuilt("TargetHandler::TargetPopup"); }

void TargetHandler::TargetPopup(Ref<SceneObject>, Vector3) { NotBuilt("TargetHandler::TargetPopup"); }

Routine TargetHandler::TargetDrop(TargetFallingState) {
  // The co_return below makes this a coroutine; it ends without waiting for anything.
  NotBuilt("TargetHandler::TargetDrop");
  co_return;
}

Routine TargetHandler::HostageTargetDrop(Ref<SceneObject>, Vector3) {
  NotBuilt("TargetHandler::HostageTargetDrop");
  co_return;
}

int TargetHandler::Damage(float, Vector3) {
  NotBuilt("TargetHandler::Damage");
  return {};
}

void TargetHandler::LimbHit() { NotBuilt("TargetHandler::LimbHit"); }

void TargetHandler::ShowNomination(int) { NotBuilt("TargetHandler::ShowNomination"); }

float TargetHandler::GetTime() const {
  NotBuilt("TargetHandler::GetTime");
  return {};
}

float TargetHandler::GetDist(Vector3) const {
  NotBuilt("TargetHandler::GetDist");
  return {};
}
