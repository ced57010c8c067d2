// Every weapon of the game, and the lists that screens and ranges take them from.
#pragma once

#include "catalogue/Weapon.h"

class WeaponTables {
 public:
  static inline Row<Weapon> weapon_AWSM, weapon_MP5A3, weapon_TMP, weapon_M870, weapon_G36K, weapon_P90,
      weapon_DESERTEAGLE, weapon_G18, weapon_M9, weapon_M1GARAND, weapon_M1928A1, weapon_M1911, weapon_M3,
      weapon_STENMKIIS, weapon_PPSH41, weapon_M1891, weapon_Vintorez, weapon_Striker, weapon_DESERTEAGLE_Gold,
      weapon_AWSM_Flame, weapon_P90_Plat, weapon_P90_Gold, weapon_P90_Reap, weapon_DESERTEAGLE_Plat,
      weapon_MP5A3_Plat, weapon_MP5A3_Gold, weapon_G17, weapon_FAMASG2, weapon_MP7A1, weapon_AK47,
      weapon_PP19, weapon_Vector, weapon_SCARH, weapon_460XVR, weapon_PP2000, weapon_M1918A2, weapon_M1897,
      weapon_BrenMkII, weapon_M1911SP, weapon_Delisle, weapon_KSG, weapon_GalilAce, weapon_P556, weapon_FRF2,
      weapon_M249;

  static inline Array<Row<Weapon>> WEAPONS;              // by weapon id
  static inline Array<Row<Weapon>> AVAILABLEWEAPONS;     // those offered to the player
  static inline Array<Row<Weapon>> WEAPONS_STANDARD;     // of the standard dealer and the default ranges
  static inline Array<Row<Weapon>> WEAPONS_ALLIED;       // of the allied ranges
  static inline Array<Row<Weapon>> EXCLUSIVEWEAPONSIOS;  // restricted to another platform: none

  static inline Array<Row<Weapon>> RESTRICTEDWEAPONS;  // not offered unless owned or on their way
  static inline bool UNLOCKEXCLUSIVE = false;          // offers those too

  static void BuildWeapons();

 private:
  struct BaseRow;
  struct AlternateRow;
  static const BaseRow baseRows[];
  static const AlternateRow alternateRows[];

  static void BuildBase(const BaseRow& row);
  static void BuildAlternate(const AlternateRow& row);
  static void BuildWeaponLists();
};
