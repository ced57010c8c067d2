/*
 * The methods pass RangeGunHandler labels to NotBuilt. Sight() without an argument also ends up
 * here, started as a routine with forced false.
 */
#include "range_weapon/Sighting.h"

#include "engine/Log.h"

Routine Sighting::Sight(bool) {
  NotBuilt("RangeGunHandler::Sight");
  co_return;
}

void Sighting::ResetFOV() { NotBuilt("RangeGunHandler::ResetFOV"); }

void Sighting::SwitchUnsighted() { NotBuilt("RangeGunHandler::SwitchUnsighted"); }

std::string Sighting::CycleZoomLevel() {
  NotBuilt("RangeGunHandler::CycleZoomLevel");
  return {};
}
