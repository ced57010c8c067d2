// What the player owns for the weapon in use, and what a range event can require.
#pragma once

#include <array>
#include <string_view>

#include "engine/object/Array.h"
#include "engine/object/Row.h"
#include "state/ItemEnums.h"

struct Attachment;
struct AttributeUpgrade;
struct Ladder;
struct Licence;
struct StoreItem;
struct Weapon;

class ItemOwnership {
  // The rows that satisfy a requirement.
  static inline Array<Row<Attachment>> requiredScopes, requiredLaunchers, requiredFlashlight;
  static inline Array<Row<AttributeUpgrade>> requiredAmmo;
  // The row that last satisfied one.
  static inline Row<Attachment> requiredItem_Attachment;
  static inline Row<AttributeUpgrade> requiredItem_Ammo;

 public:
  // The ammunition that an event can require.
  static constexpr std::array<std::string_view, 6> requiredItem_ammoTypes = {
      "Overpressure", "Incendiary", "Explosive", "ArmorPiercing", "ArmorPiercing_Exp", "ArmorPiercing_Inc"};

  // An item other than a weapon is judged for the weapon in use.
  static bool CheckOwnership(Row<StoreItem> storeItem);
  static bool CheckOwnership(int productID);

  static void SetRequiredAttachmentArrays();
  static Array<Row<Attachment>> GetRequiredAttachments(AttachmentType attachmentType);
  static Array<Row<AttributeUpgrade>> GetRequiredAmmo() { return requiredAmmo; }

  // These remember the row that the player owns.
  static bool GetAttachmentTypeOwnership(AttachmentType attachmentType);
  static bool GetAmmoTypeOwnership(std::string_view ammoName);
  static Row<Attachment> GetAttachmentItem() { return requiredItem_Attachment; }
  static Row<AttributeUpgrade> GetAmmoItem() { return requiredItem_Ammo; }

  static WeaponType GetWeaponType(Row<Ladder> ladder);  // by the first word of its name
  static bool GetPackWeaponOwnership();                 // for the active ladder
  static bool GetPackWeaponOwnership(Row<Ladder> ladder);

  static Row<Licence> GetRequiredLicence(Row<Ladder> ladder);
  static Row<Licence> GetRequiredLicence(Row<Ladder> ladder, Row<Weapon> weapon);
  static bool CheckLicence(Row<Ladder> ladder);
};
