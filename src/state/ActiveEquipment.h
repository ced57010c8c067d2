// The weapon in the player's hands and what is fitted to it.
#pragma once

#include "engine/object/Row.h"

struct Attachment;
struct StoreItem;
struct Weapon;

// What the weapon in use carries.
struct Fittings {
  Row<Attachment> scope, secondaryScope, launcher, flashlight;
};

class ActiveEquipment {
  static inline Row<Weapon> weapon_, previousWeapon_, displayedWeapon_;
  static inline Fittings fittings_;
  static inline Row<StoreItem> requiredItem_;

 public:
  static inline const Row<Weapon>& ACTIVEWEAPON = weapon_;
  static inline const Row<Weapon>& PREVIOUSWEAPON = previousWeapon_;  // before another one was borrowed
  static inline const Fittings& FITTINGS = fittings_;
  static inline const Row<Attachment>& ACTIVESCOPE = fittings_.scope;
  static inline const Row<Attachment>& SECONDARYSCOPE = fittings_.secondaryScope;
  static inline const Row<Attachment>& ACTIVELAUNCHER = fittings_.launcher;
  static inline const Row<Attachment>& ACTIVEFLASHLIGHT = fittings_.flashlight;
  static inline const Row<Weapon>& DEALERDISPLAYWEAPON = displayedWeapon_;
  static inline const Row<StoreItem>& SIMFOLLOWUPPURCHASE = requiredItem_;

  static void TakeWeapon(Row<Weapon> weapon);
  static void BorrowWeapon(Row<Weapon> weapon);  // for a run
  static void ReturnWeapon();                    // and take up one's own again
  static void Fit(const Fittings& fittings);

  static void LookAtWeapon(Row<Weapon> weapon);  // that the dealer shows
  static void RequireItem(Row<StoreItem> item);  // for the chosen event
  static void ForgetRequiredItem();

  static void ForgetPlayer();  // who leaves the game to another, with empty hands
};
