#include "state/BrassmoorEnums.h"

#include "engine/object/Errors.h"

std::string_view NameOf(WeaponType type) {
  static constexpr std::string_view names[] = {"Assault", "Heavy",  "Rifle",   "SMG",    "PDW",
                                               "Shotgun", "Battle", "Melee",   "Pistol", "Throwable",
                                               "Any",     "Allied", "Standard"};
  const auto index = static_cast<size_t>(type);
  return index < std::size(names) ? names[index]
                                  : throw IndexOutOfRange(static_cast<int>(type), std::ssize(names));
}

std::vector<WeaponType> BrassmoorEnums::GetCurrentlyUsedWeaponTypes() {
  using enum WeaponType;
  return {Standard, Allied, SMG, Pistol, Shotgun, Assault, Rifle};
}
