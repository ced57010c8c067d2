/*
 * Turns weapon types and game modes into their names by using the member's number as an index into
 * a table. Both NameOf functions share NameIn, which checks the range. The views they return point
 * to string literals and stay valid for the whole run.
 */
#include "state/BrassmoorEnums.h"

#include "engine/object/Errors.h"

namespace {

template <typename Enumeration, size_t Count>
std::string_view NameIn(const std::string_view (&names)[Count], Enumeration member) {
  // A negative number becomes a huge unsigned one, so the single comparison below rejects it too.
  const auto index = static_cast<size_t>(member);
  return index < Count ? names[index] : throw IndexOutOfRange(static_cast<int>(member), Count);
}

}  // namespace

std::string_view NameOf(WeaponType type) {
  // The order has to follow WeaponType: Pistol is number 8, and names[8] is "Pistol". A member
  // appended there without a name here makes NameOf throw.
  static constexpr std::string_view names[] = {"Assault", "Heavy",  "Rifle",   "SMG",    "PDW",
                                               "Shotgun", "Battle", "Melee",   "Pistol", "Throwable",
                                               "Any",     "Allied", "Standard"};
  return NameIn(names, type);
}

std::string_view NameOf(GameMode mode) {
  // These strings also end resource paths, so changing a letter changes which resource is looked
  // for.
  static constexpr std::string_view names[] = {
      "Init",           "Menu",           "GunSelection",     "MultiTargetRange", "SimpleRange",
      "ActionRange",    "MarksmanRange",  "NominatedTarget",  "WaveMode",         "Destruction",
      "Zombie",         "HeavyRange",     "OtherRange",       "AllRanges",        "Simulator",
      "MapView",        "Upgrades",       "Dealer",           "CurrencyStore",    "Options",
      "LeaderBoards",   "Profile",        "Statistics",       "ShootingAlley",    "SideshowRange",
      "ChallengeRange", "MapviewFreinds", "FlyingFruitRange", "SideshowBalloon"};
  return NameIn(names, mode);
}

std::vector<WeaponType> BrassmoorEnums::GetCurrentlyUsedWeaponTypes() {
  using enum WeaponType;
  // A chosen subset in display order, not in the order of the enumeration.
  return {Standard, Allied, SMG, Pistol, Shotgun, Assault, Rifle};
}
