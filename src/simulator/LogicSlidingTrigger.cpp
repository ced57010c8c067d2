/*
 * Hands NotBuilt the name of whichever handler of the sliding trigger was called, and keeps
 * nothing between calls.
 */
#include "simulator/LogicSlidingTrigger.h"

#include <cstdlib>

#include "engine/Log.h"

void LogicSlidingTrigger::FirstFrame() { NotBuilt("LogicSlidingTrigger::FirstFrame"); }

void LogicSlidingTrigger::HandleDown() { NotBuilt("LogicSlidingTrigger::HandleDown"); }

void LogicSlidingTrigger::HandleRelease() { NotBuilt("LogicSlidingTrigger::HandleRelease"); }
