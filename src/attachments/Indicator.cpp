/*
 * Passes the qualified name of the called method to NotBuilt, with no member read or changed here,
 * so showing one state doesn't undo another.
 */
#include "attachments/Indicator.h"

#include <cstdlib>

#include "engine/Log.h"

void Indicator::CacheMyIndicators() { NotBuilt("Indicator::CacheMyIndicators"); }

void Indicator::ResetIndicator() { NotBuilt("Indicator::ResetIndicator"); }

void Indicator::DisableIndicator() { NotBuilt("Indicator::DisableIndicator"); }

void Indicator::ShowSelected() { NotBuilt("Indicator::ShowSelected"); }

void Indicator::ShowUnselected() { NotBuilt("Indicator::ShowUnselected"); }

void Indicator::ShowLocked() { NotBuilt("Indicator::ShowLocked"); }
