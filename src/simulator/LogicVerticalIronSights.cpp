/*
 * Reports the sights' two members to NotBuilt; HandleDown is a coroutine and so returns a Routine.
 */
#include "simulator/LogicVerticalIronSights.h"

#include <cstdlib>

#include "engine/Log.h"

void LogicVerticalIronSights::FirstFrame() { NotBuilt("LogicVerticalIronSights::FirstFrame"); }

Routine LogicVerticalIronSights::HandleDown() {
  NotBuilt("LogicVerticalIronSights::HandleDown");
  co_return;
}
