// The larger magazines of a weapon's own make. Weapons that fire the same rounds share them.
#pragma once

#include <string_view>

#include "engine/object/Array.h"
#include "engine/object/Row.h"

struct Attachment;

namespace NativeMagazines {

// For the weapon in use.
std::string_view Calibre();  // as icons name it
Array<Row<Attachment>> Levels();
void NameLevels();  // by all the rounds that its magazine then takes

}  // namespace NativeMagazines
