// Whether a weapon can carry an attachment at all, so that nobody pays for what has no place on it.
#pragma once

#include <string>

#include "catalogue/Attachment.h"
#include "catalogue/Weapon.h"

namespace Fit {

bool HasPlaceFor(Row<Attachment> item, Row<Weapon> weapon);  // now, or on a rail that it can get

std::string ItemOf(std::string marker);  // "A_PistolStock (1)" on a model stands for "PistolStock"

}  // namespace Fit
