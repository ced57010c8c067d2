// The names of weapon classes and game modes.
#pragma once

#include <string_view>
#include <vector>

#include "engine/object/Component.h"
#include "state/ItemEnums.h"
#include "state/ScreenEnums.h"

// The member's own name, as buttons and the log show it and resource paths end in.
std::string_view NameOf(WeaponType type);
std::string_view NameOf(GameMode mode);

class BrassmoorEnums : public Component {
 public:
  // The classes that screens offer as categories, in their order.
  static std::vector<WeaponType> GetCurrentlyUsedWeaponTypes();
};
