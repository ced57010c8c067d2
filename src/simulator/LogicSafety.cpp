/*
 * Names the called member of the safety to NotBuilt, without moving the lever.
 */
#include "simulator/LogicSafety.h"

#include <cstdlib>

#include "engine/Log.h"

void LogicSafety::FirstFrame() { NotBuilt("LogicSafety::FirstFrame"); }

void LogicSafety::HandleDown() { NotBuilt("LogicSafety::HandleDown"); }
