/*
 * Each method passes its name to NotBuilt; the three overloads of Sway pass the same one.
 */
#include "range_controls/WeaponSway.h"

#include "engine/Log.h"

void WeaponSway::InitSway() { NotBuilt("WeaponSway::InitSway"); }

void WeaponSway::Sway() { NotBuilt("WeaponSway::Sway"); }

void WeaponSway::Sway(float, float) { NotBuilt("WeaponSway::Sway"); }

void WeaponSway::Sway(bool) { NotBuilt("WeaponSway::Sway"); }
