#include "simulator/ChargeDemonstration.h"

#include <cstdlib>

#include "engine/Log.h"
#include "engine/object/Operations.h"

Routine ChargeDemonstration::TutorialCharge(bool) {
  NotBuilt("ChargeDemonstration::TutorialCharge");
  co_return;
}

void ChargeDemonstration::TutorialReload() { NotBuilt("ChargeDemonstration::TutorialReload"); }

OPERATIONS(ChargeDemonstration, TutorialCharge, TutorialReload)
