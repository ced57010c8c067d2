// Builds a fairground's mechanism with its targets.
#pragma once

#include <string>

#include "engine/object/Component.h"
#include "range/RangeEvent.h"

class SideshowMechanismSpawner final : public Component {
 public:
  sideshowTargetMode targetMode = sideshowTargetMode::standard;  // chosen with the mechanism

  void SpawnMech(const std::string& mechToSpawn);
};
