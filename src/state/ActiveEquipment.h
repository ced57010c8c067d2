// The weapon in the player's hands and what is fitted to it.
#pragma once

#include "engine/object/Array.h"
#include "engine/object/Ref.h"
#include "engine/object/Row.h"
#include "engine/object/Shared.h"
#include "state/ItemEnums.h"

class SimGUIFunctions;
struct Attachment;
struct AttributeUpgrade;
struct StoreItem;
struct Weapon;
struct WeaponConfig;

class ActiveEquipment {
 public:
  static inline Row<Weapon> ACTIVEWEAPON;
  static inline Shared<WeaponConfig> ACTIVEWEAPONCONFIG;  // the same as StorageManager::weaponConfig
  static inline Row<AttributeUpgrade> ACTIVEAMMO;         // last resolved by name
  static inline Row<Attachment> ACTIVESCOPE, SECONDARYSCOPE;
  static inline Row<Attachment> ACTIVELAUNCHER, ACTIVEFLASHLIGHT;
  static inline Row<Weapon> PREVIOUSWEAPON;          // before a replay took another one
  static inline Row<Weapon> SALEWEAPON;              // offered at a discount
  static inline Row<Weapon> DEALERDISPLAYWEAPON;     // shown by the dealer
  static inline Array<Row<Weapon>> PACKWEAPONS;      // that the dealer shows for a pack
  static inline Row<StoreItem> SIMFOLLOWUPPURCHASE;  // required by the chosen event
  static inline Ref<SimGUIFunctions> CURRENTSIMGUIFUNCTIONS;
  static inline WeaponType CURRENTWEAPONTYPE = WeaponType::Assault;  // that a weapon list starts on
};
