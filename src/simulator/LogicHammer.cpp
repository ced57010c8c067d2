/*
 * Sends the names of the hammer's members to NotBuilt; HandleRelease is a coroutine, the others
 * are plain calls, and no hinge is moved.
 */
#include "simulator/LogicHammer.h"

#include <cstdlib>

#include "engine/Log.h"

void LogicHammer::FirstFrame() { NotBuilt("LogicHammer::FirstFrame"); }

void LogicHammer::HandleDown() { NotBuilt("LogicHammer::HandleDown"); }

Routine LogicHammer::HandleRelease() {
  NotBuilt("LogicHammer::HandleRelease");
  co_return;
}

void LogicHammer::ForceHammerState(HingeState) { NotBuilt("LogicHammer::ForceHammerState"); }
