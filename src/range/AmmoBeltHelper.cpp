/*
 * Both methods only pass their names to NotBuilt; AdjustBeltAmmo leaves its two arguments unread.
 */
#include "range/AmmoBeltHelper.h"

#include <cstdlib>

#include "engine/Log.h"
#include "engine/object/Operations.h"

void AmmoBeltHelper::InitCustom() { NotBuilt("AmmoBeltHelper::InitCustom"); }

void AmmoBeltHelper::AdjustBeltAmmo(int, bool) { NotBuilt("AmmoBeltHelper::AdjustBeltAmmo"); }

OPERATIONS(AmmoBeltHelper, InitCustom)
