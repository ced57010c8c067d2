/*
 * Holds one row per weapon for how it is operated, and finds the row by the weapon's short name. A
 * row states just what differs from the defaults in the struct, so a row with nothing but a name
 * is a complete one. StartingMode reads the row first and turns to the catalogue's data for
 * weapons without a selector.
 */
#include "content/armoury/Mechanics.h"

#include <fmt/format.h>

#include <algorithm>
#include <iterator>
#include <stdexcept>

#include "catalogue/Weapon.h"
#include "catalogue/WeaponCharacteristics.h"

namespace {

using enum FireModes;

// clang-format off
const Mechanics Table[] = {
    {.weapon = "M9",          .doubleAction = true, .staysOpen = true, .decocks = true},
    {.weapon = "M1911",       .halfCocks = true, .staysOpen = true, .safetyHoldsSlide = true},
    {.weapon = "DESERTEAGLE", .halfCocks = true, .staysOpen = true},
    {.weapon = "G17",         .doubleAction = true, .staysOpen = true},
    {.weapon = "G18",         .selector = {Semi, Full}},
    {.weapon = "460XVR",      .doubleAction = true},
    {.weapon = "P556",        .selector = {Safe, Semi}, .startsAt = 1},

    {.weapon = "MP5A3",     .selector = {Safe, Semi, Full}, .startsAt = 1},
    {.weapon = "TMP",       .selector = {Safe, Semi, Full}, .startsAt = 1},
    {.weapon = "P90",       .selector = {Safe, Semi, Full}, .startsAt = 1, .magazine = MagazineType::Top},
    {.weapon = "MP7A1",     .selector = {Safe, Semi, Full}, .startsAt = 1},
    {.weapon = "PP2000",    .selector = {Safe, Semi, Full}, .startsAt = 1},
    {.weapon = "PP19",      .selector = {Safe, Full, Semi}, .startsAt = 2},
    {.weapon = "Vector",    .selector = {Semi, Burst, Full}},
    {.weapon = "M1928A1",   .selector = {Semi, Full}},
    {.weapon = "M3"},
    {.weapon = "STENMKIIS", .selector = {Semi, Full}, .magazine = MagazineType::Side, .isSuppressed = true},
    {.weapon = "PPSH41",    .selector = {Semi, Full}},

    {.weapon = "AK47",     .selector = {Safe, Full, Semi}, .startsAt = 2, .magazine = MagazineType::Hinged},
    {.weapon = "GalilAce", .selector = {Safe, Full, Semi}, .startsAt = 2},
    {.weapon = "G36K",     .selector = {Safe, Semi, Full}, .startsAt = 1},
    {.weapon = "SCARH",    .selector = {Safe, Semi, Full}, .startsAt = 1},
    {.weapon = "FAMASG2",  .selector = {Safe, Semi, Full}, .startsAt = 1},
    {.weapon = "Vintorez", .selector = {Semi, Full}, .isSuppressed = true},
    {.weapon = "M249"},
    {.weapon = "M1918A2",  .selector = {Safe, Semi, Full}, .startsAt = 1},
    {.weapon = "BrenMkII", .selector = {Safe, Semi, Full}, .startsAt = 1, .magazine = MagazineType::Top},

    {.weapon = "AWSM"},
    {.weapon = "FRF2"},
    {.weapon = "Delisle",  .isSuppressed = true},
    {.weapon = "M1891",    .magazine = MagazineType::Stripper},
    {.weapon = "M1GARAND", .magazine = MagazineType::Stripper, .staysOpen = true},

    {.weapon = "M870",    .magazine = MagazineType::Shotgun},
    {.weapon = "M1897",   .magazine = MagazineType::Shotgun, .halfCocks = true},
    {.weapon = "KSG",     .magazine = MagazineType::Shotgun},
    {.weapon = "Striker", .magazine = MagazineType::Shotgun, .fillsItself = true},
};
// clang-format on

}  // namespace

// The name is that of the weapon's Original(), so a weapon whose original is another one shares
// that row. It has to match exactly, with upper and lower case. The row lies in a static table, so
// the reference may be kept.
const Mechanics& Mechanics::Of(const Weapon& weapon) {
  const std::string& name = weapon.Original().shortNameOfItem;
  const auto row = std::ranges::find(Table, name, &Mechanics::weapon);
  // A weapon without a row stops here with its name in the message, instead of being operated by
  // defaults that may not suit it.
  if (row == std::end(Table)) throw std::out_of_range(fmt::format("Mechanics has no row for {}", name));
  return *row;
}

FireModes Mechanics::StartingMode(const Weapon& weapon) const {
  // startsAt counts from 0 and has to be below the selector's length: {Safe, Full, Semi} with 2
  // starts in Semi, {Safe, Semi, Full} with 1 does too.
  if (!selector.empty()) return selector[static_cast<size_t>(startsAt)];
  // Without a selector the weapon has one mode: full for open bolts and assault weapons, single
  // shots for the rest. M3 and M249 come this way.
  const bool isAutomatic =
      weapon.characteristics->action == ReceiverType::OpenBolt || weapon.weaponType == WeaponType::Assault;
  return isAutomatic ? Full : Semi;
}
