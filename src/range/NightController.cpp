#include "range/NightController.h"

#include "engine/Log.h"

bool NightController::CheckNightMode(int) {
  NotBuilt("NightController::CheckNightMode");
  return {};
}

void NightController::SetTorchState(bool) { NotBuilt("NightController::SetTorchState"); }

void NightController::LightExplode() { NotBuilt("NightController::LightExplode"); }
