// Finds a weapon by its short name, which paths, scripts and tests know it by.
#pragma once

#include <string_view>

#include "engine/object/Row.h"

struct Weapon;

Row<Weapon> FindWeapon(std::string_view shortName);  // alternate finishes too; none for an unknown name
