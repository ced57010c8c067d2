// Rail mounts, training, ammunition types and modifications, and how far each weapon has come in each line.
#pragma once

#include "catalogue/UpgradeAttachment.h"
#include "catalogue/UpgradeBundle.h"

// Has only static members, so the whole program shares one set of tables and needs no object to
// reach them. Named handles and lists refer to the same objects: a change made through
// attributeUpgrade_Accuracy1 is seen through ATTRIBUTEUPGRADES as well. Nothing is filled before
// BuildUpgrades runs.
class UpgradeTables {
 public:
  // Each handle is filled by the row of mountRows that refers to it; one declared here without a
  // row stays unset.
  static inline Row<UpgradeAttachment> upgradeAttachment_RailLong, upgradeAttachment_RailShort,
      upgradeAttachment_RailMicro, upgradeAttachment_MP5Mount, upgradeAttachment_MP5Trimount,
      upgradeAttachment_TacticalQuad, upgradeAttachment_PistolMount, upgradeAttachment_SideHalf,
      upgradeAttachment_TriGrooved, upgradeAttachment_SideGarand, upgradeAttachment_SideSmooth,
      upgradeAttachment_HighMount_Long, upgradeAttachment_HighMount_Short, upgradeAttachment_TacticalForegrip,
      upgradeAttachment_FreePistolMount, upgradeAttachment_ShotgunFlashlightMount,
      upgradeAttachment_WARSAW_PSO1, upgradeAttachment_WARSAW_SidewinderRDS,
      upgradeAttachment_WARSAW_ScromeJ8;
  // Filled from upgradeRows in the same way, before the bundles are put together.
  static inline Row<AttributeUpgrade> attributeUpgrade_ReloadSpeed1, attributeUpgrade_ReloadSpeed2,
      attributeUpgrade_ReloadSpeed3, attributeUpgrade_ReloadSpeed4, attributeUpgrade_ReloadSpeed5,
      attributeUpgrade_ActionSpeed1, attributeUpgrade_ActionSpeed2, attributeUpgrade_ActionSpeed3,
      attributeUpgrade_ActionSpeed4, attributeUpgrade_ActionSpeed5, attributeUpgrade_SightSpeed1,
      attributeUpgrade_SightSpeed2, attributeUpgrade_SightSpeed3, attributeUpgrade_SightSpeed4,
      attributeUpgrade_SightSpeed5, attributeUpgrade_Accuracy1, attributeUpgrade_Accuracy2,
      attributeUpgrade_Accuracy3, attributeUpgrade_Accuracy4, attributeUpgrade_Accuracy5,
      attributeUpgrade_Mastery1, attributeUpgrade_Mastery2, attributeUpgrade_Mastery3,
      attributeUpgrade_Mastery4, attributeUpgrade_Mastery5, attributeUpgrade_StandardAmmo,
      attributeUpgrade_Overpressure, attributeUpgrade_FullMetalJacket, attributeUpgrade_HollowPoint,
      attributeUpgrade_Incendiary, attributeUpgrade_Explosive, attributeUpgrade_ArmorPiercing,
      attributeUpgrade_ArmorPiercing_Exp, attributeUpgrade_ArmorPiercing_Inc, attributeUpgrade_Zombie,
      attributeUpgrade_ExtCapacity1, attributeUpgrade_ExtCapacity2, attributeUpgrade_AutoLicence,
      attributeUpgrade_HeavyBarrel, attributeUpgrade_SideScopeMount, attributeUpgrade_ForegripMount,
      attributeUpgrade_TopMount, attributeUpgrade_BarrelMount, attributeUpgrade_StockMount,
      attributeUpgrade_HoldBreath1, attributeUpgrade_HoldBreath2, attributeUpgrade_HoldBreath3,
      attributeUpgrade_SideMount1, attributeUpgrade_SideMount2;
  // Declared in the order of UPGRADEBUNDLES, but the numbering comes from bundleRows and not from
  // here.
  static inline Row<UpgradeBundle> upgradeBundle_Ammuntion, upgradeBundle_ReloadSpeed,
      upgradeBundle_ActionSpeed, upgradeBundle_SightSpeed, upgradeBundle_Accuracy, upgradeBundle_HoldBreath,
      upgradeBundle_FireRate, upgradeBundle_Stock, upgradeBundle_Magazine, upgradeBundle_Barrel,
      upgradeBundle_Scope, upgradeBundle_Foregrip, upgradeBundle_Sides, upgradeBundle_Mastery;
  // The levels of the bundles.
  static inline Array<Row<AttributeUpgrade>> upgradeGroup_Ammunition, upgradeGroup_ReloadSpeed,
      upgradeGroup_ActionSpeed, upgradeGroup_SightSpeed, upgradeGroup_Accuracy, upgradeGroup_HoldBreath,
      upgradeGroup_FireRate, upgradeGroup_Stock, upgradeGroup_Magazine, upgradeGroup_Barrel,
      upgradeGroup_Scope, upgradeGroup_Foregrip, upgradeGroup_Sides, upgradeGroup_Mastery;

  static inline Array<Row<UpgradeAttachment>> UPGRADEATTACHMENTS;  // without the free pistol mount
  // These mounts are in UPGRADEATTACHMENTS too; their upgradeType tells them from the rail mounts.
  static inline Array<Row<UpgradeAttachment>> WARSAWATTACHMENTS;
  static inline Array<Row<AttributeUpgrade>> ATTRIBUTEUPGRADES;  // without the standard ammunition
  // The position of a bundle equals its indexReference and the bundleID of its upgrades.
  static inline Array<Row<UpgradeBundle>> UPGRADEBUNDLES;

  // By weapon id and bundle: the highest level owned, or -1 for a line that the weapon can't take. All
  // alternate finishes share one array.
  static inline Array<Array<int>> ATTRIBUTEUPGRADEOWNERSHIP;
  // The common row for weapons without starting levels of their own. Don't write to its entries
  // for the sake of one weapon; give that weapon a new array.
  static inline Array<int> upgradeOwnership_None;

  // Call it once the weapon and attachment tables are filled, since it reads the number of weapons
  // and copies attachment handles.
  static void BuildUpgrades();
  static void BuildOwnership();  // what weapons have before anything is bought

 private:
  // Declared here and defined in the source file, which keeps the layout of the rows out of this
  // header.
  struct MountRow;
  struct UpgradeRow;
  struct BundleRow;
  // Arrays without a length: only the source file, where the rows stand, can loop over them.
  static const MountRow mountRows[];
  static const UpgradeRow upgradeRows[];
  static const BundleRow bundleRows[];

  static void BuildMounts();
  static void BuildAttributeUpgrades();
  static void BuildBundles();
};
