#include "content/range_weapons/RangeWeapons.h"

void RangeWeapons::Register() {}
