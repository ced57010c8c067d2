/*
 * Passes the names of the discovery steps to NotBuilt; GetWeapon doesn't call the private steps,
 * and ClassifyClip ignores the clip's name.
 */
#include "simulator/PartDiscovery.h"

#include <cstdlib>

#include "engine/Log.h"

Routine PartDiscovery::GetWeapon() {
  NotBuilt("PartDiscovery::GetWeapon");
  co_return;
}

void PartDiscovery::AddParts() { NotBuilt("PartDiscovery::AddParts"); }

void PartDiscovery::ClassifyClips() { NotBuilt("PartDiscovery::ClassifyClips"); }

void PartDiscovery::ClassifyClip(const std::string&) { NotBuilt("PartDiscovery::ClassifyClip"); }
