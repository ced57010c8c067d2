/*
 * Registers Told's counters by name, so that broadcasts reach them.
 */
#include "PartsTest.h"

#include "engine/object/Operations.h"

OPERATIONS(Told, DisplayStripper, CheckForShotgunReload, OnReloadComplete, StripperReloadComplete)
