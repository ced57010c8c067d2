// The six ratings of every weapon, from its physical data and the bonuses that attachments, training and
// ammunition put in place. Each array has an entry for every weapon id, and one more, the comparison slot,
// for a weapon as it would be.
#pragma once

#include <vector>

#include "engine/object/Row.h"
#include "engine/object/Shared.h"
#include "state/ItemEnums.h"

struct Attachment;
struct AttributeUpgrade;
struct Weapon;
struct WeaponConfig;

class WeaponRatings {
  static inline std::vector<Row<AttributeUpgrade>> CURRENTUPGRADES;
  static inline Row<Weapon> comparisonWeapon_;  // whose record the comparison slot uses
  static inline std::vector<Row<Attachment>> attachments_;
  static inline Shared<WeaponConfig> previousConfig_;

 public:
  // On the weapon being rated. Of each kind the last one counts.
  static inline const std::vector<Row<Attachment>>& CURRENTATTACHMENTS = attachments_;
  static inline const Row<Weapon>& COMPARISONWEAPON = comparisonWeapon_;
  // Kept while a loaned weapon is in use.
  static inline const Shared<WeaponConfig>& previousConfig = previousConfig_;

  static int ComparisonSlot();

  // Of every weapon; with calcBaseStats also what each would have without the player's upgrades.
  static void InitialiseCharactericStats(bool calcBaseStats);
  static void PopulateBaseWeaponStats(int calculateIndex, int weaponIndex);
  static void CalculateWeaponStats(int index);
  static float CalculateCharacteristic(CharacteristicType characteristicType, int weaponID);
  static void CalculateCapability(int index);

  static void CopyStatsValues(int weaponID, bool restoreStats = false);  // into the comparison slot, or back
  static void ResetStatsValues(int weaponID);
  static void RecalculateStatsFromArrays(int weaponID, bool usePreviousConfig = false);

  static void AddAttachmentBonus(Row<Attachment> attachment, int weaponID, bool calculateAfter = true);
  static void RemoveAttachmentBonus(Row<Attachment> attachment, int weaponID);
  static void AddAttributeBonus(Row<AttributeUpgrade> attributeUpgrade, int weaponID,
                                bool calculateAfter = true);

  // Some weapons reload faster by themselves. Training adds to that, and ratings count the training alone.
  static float OwnReloadBonus(int weaponID);
  static void CountMountedItems(const WeaponConfig& config, int weaponID);  // of a weapon not in use

  static void AddToAttachmentArray(Row<Attachment> attachment);
  static void RemoveFromAttachmentArray(Row<Attachment> attachment);
  static void AddToAttributeUpgradeArray(Row<AttributeUpgrade> attributeUpgrade);
  static void RemoveFromAttributeUpgradeArray(Row<AttributeUpgrade> attributeUpgrade);
  static void ResetCachedUpgrades();  // nothing fitted

  static void SaveExistingConfig(Row<Weapon> newWeapon);  // before a loan
  static void ResetLoanedWeaponStats(int weaponID);       // after it
};
