// The larger magazines of a weapon's own make. Weapons that fire the same rounds share them.
#pragma once

#include <string_view>

#include "engine/object/Array.h"
#include "engine/object/Row.h"

struct Attachment;
struct Weapon;

namespace NativeMagazines {

std::string_view Calibre(const Weapon& weapon);  // as icons name it

// For the weapon in use.
Array<Row<Attachment>> Levels();
void NameLevels();  // by all the rounds that its magazine then takes

}  // namespace NativeMagazines
