/*
 * Tells NotBuilt which of the lid's three handlers was called, and changes neither the lid nor
 * access to the magazine.
 */
#include "simulator/LogicLidAccessMagazine.h"

#include <cstdlib>

#include "engine/Log.h"

void LogicLidAccessMagazine::FirstFrame() { NotBuilt("LogicLidAccessMagazine::FirstFrame"); }

void LogicLidAccessMagazine::HandleDown() { NotBuilt("LogicLidAccessMagazine::HandleDown"); }

void LogicLidAccessMagazine::HandleRelease() { NotBuilt("LogicLidAccessMagazine::HandleRelease"); }
