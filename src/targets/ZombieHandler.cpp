#include "targets/ZombieHandler.h"

#include "engine/Log.h"

void ZombieHandler::ChangeAnimSpeed(float) { NotBuilt("ZombieHandler::ChangeAnimSpeed"); }
