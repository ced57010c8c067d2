/*
 * Each method only passes its name to NotBuilt; Hit ignores its argument.
 */
#include "targets/RangeExtrasHandler.h"

#include "engine/Log.h"

void RangeExtrasHandler::Hit(bool) { NotBuilt("RangeExtrasHandler::Hit"); }

void RangeExtrasHandler::ForcedHit() { NotBuilt("RangeExtrasHandler::ForcedHit"); }

void RangeExtrasHandler::Reset() { NotBuilt("RangeExtrasHandler::Reset"); }
