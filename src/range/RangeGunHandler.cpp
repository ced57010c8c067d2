#include "range/RangeGunHandler.h"

#include "engine/Log.h"

void RangeGunHandler::Init() { NotBuilt("RangeGunHandler::Init"); }

void RangeGunHandler::SwitchUnsighted() { NotBuilt("RangeGunHandler::SwitchUnsighted"); }
