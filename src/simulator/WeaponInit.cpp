/*
 * Hands the qualified name of the called method to NotBuilt; the two checks with a result then
 * return false.
 */
#include "simulator/WeaponInit.h"

#include <cstdlib>

#include "engine/Log.h"

void WeaponInit::Wake() { NotBuilt("WeaponInit::Wake"); }

void WeaponInit::FirstFrame() { NotBuilt("WeaponInit::FirstFrame"); }

void WeaponInit::InitAttachments() { NotBuilt("WeaponInit::InitAttachments"); }

// Neither configuration is read or changed, although the saved one is passed as writable.
bool WeaponInit::TestForConfigErrors(WeaponConfig&, const WeaponConfig&) {
  NotBuilt("WeaponInit::TestForConfigErrors");
  return {};
}

void WeaponInit::InitCamouflage(const std::string&) { NotBuilt("WeaponInit::InitCamouflage"); }

bool WeaponInit::RestoreTrainingMultipliers() {
  NotBuilt("WeaponInit::RestoreTrainingMultipliers");
  return {};
}
