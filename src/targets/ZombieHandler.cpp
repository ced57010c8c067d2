/*
 * ChangeAnimSpeed only passes its name to NotBuilt and ignores the speed.
 */
#include "targets/ZombieHandler.h"

#include "engine/Log.h"
#include "engine/object/Operations.h"

OPERATIONS(ZombieHandler, ChangeAnimSpeed)

void ZombieHandler::ChangeAnimSpeed(float) { NotBuilt("ZombieHandler::ChangeAnimSpeed"); }
