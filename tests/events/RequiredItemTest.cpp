// Fitting what an event asks for.
#include "events/RequiredItem.h"

#include "catalogue/AttachmentTables.h"
#include "catalogue/Catalogue.h"
#include "catalogue/Ratings.h"
#include "catalogue/UpgradeTables.h"
#include "catalogue/WeaponTables.h"
#include "economy/ItemOwnership.h"
#include "profile/Achievements.h"
#include "profile/Player.h"
#include "profile/StorageManager.h"
#include "profile/WeaponConfigFiles.h"
#include "state/ActiveEquipment.h"
#include "support/Given.h"
#include "support/SceneTest.h"

namespace {

using Names = std::vector<std::string>;

// Tests how an item that an event requires is put on the saved configuration of the G36K. The
// player owns a scope, a launcher and a flashlight for that weapon, and each test writes the rails
// it needs with SaveConfig before it asks for an item.
class RequiredItemTest : public SceneTest {
 protected:
  RequiredItemTest() {
    BuildCatalogue();
    Player::SetInstance(Shared<Player>::Make());
    ItemOwnership::SetRequiredAttachmentArrays();
    ActiveEquipment::TakeWeapon(WeaponTables::weapon_G36K);
    for (const Row<Attachment> owned :
         {Row<Attachment>(AttachmentTables::attachment_CompactVariable), AttachmentTables::attachment_M203,
          AttachmentTables::attachment_Flashlight}) {
      owned->itemPurchaseStatus[WeaponTables::weapon_G36K->weaponID] = 1;
    }
  }

  // Rails and carried items belong together by position, so both lists must have the same length.
  // The three slots put in front are no attachment rails and stay empty. The configuration is
  // handed over with Use first, because saveConfig gets only a name.
  static void SaveConfig(const Names& rails, const Names& carried) {
    const auto config = Shared<WeaponConfig>::Make();
    config->railNames = {"A_Stock", "A_Barrel", "Z_Magazine"};
    config->railAttachmentNames = {"", "", ""};
    for (const std::string& rail : rails) config->railNames.Append(rail);
    for (const std::string& item : carried) config->railAttachmentNames.Append(item);
    StorageManager::Use(config);
    StorageManager::saveConfig("Config_G36K");
  }
  static Names SavedItems() {
    const auto config = WeaponConfigFiles::FindSavedConfig(WeaponTables::weapon_G36K);
    Names items;
    for (const auto& item : config->railAttachmentNames) items.push_back(*item);
    // Skips the three slots that SaveConfig puts in front, so the result lines up with the rails
    // of a row. A configuration with fewer than three entries would break this.
    return {items.begin() + 3, items.end()};
  }
};

TEST_F(RequiredItemTest, AnItemFindsItsRail) {
  const std::string scope = AttachmentTables::attachment_CompactVariable->shortNameOfItem,
                    launcher = AttachmentTables::attachment_M203->shortNameOfItem,
                    light = AttachmentTables::attachment_Flashlight->shortNameOfItem;
  // A scope goes on the upper rail, whatever the order of the rails, and takes the place of one
  // already there; a rail named for a scope is preferred to one named for a grip. A launcher takes
  // the lower rail, or else a side. A flashlight prefers a side, and with only the upper and lower
  // rails, both taken, it replaces the Bipod and spares the ACOG. Without rails nothing changes.
  const struct {
    const char* item;
    Names rails, before, after;
  } rows[] = {
      {"Scope", {"A_PRail_Up", "A_PRail_Down"}, {"", ""}, {scope, ""}},
      {"Scope", {"A_PRail_Up", "A_PRail_Down"}, {"ACOG", ""}, {scope, ""}},
      {"Scope", {"A_PRail_Down", "A_PRail_Up"}, {"", "ACOG"}, {"", scope}},
      {"Scope", {"A_UPRail1Up_2Grip", "A_UPRail1Up_1Scope"}, {"", ""}, {"", scope}},
      {"Launcher", {"A_PRail_Up", "A_PRail_Down", "A_PRail_Left"}, {"", "", ""}, {"", launcher, ""}},
      {"Launcher", {"A_PRail_Up", "A_PRail_Left"}, {"", ""}, {"", launcher}},
      {"Flashlight", {"A_PRail_Up", "A_PRail_Right", "A_PRail_Down"}, {"", "", ""}, {"", light, ""}},
      {"Flashlight", {"A_PRail_Up", "A_PRail_Down"}, {"ACOG", "Bipod"}, {"ACOG", light}},
      {"Flashlight", {}, {}, {}},
  };
  for (const auto& row : rows) {
    SaveConfig(row.rails, row.before);
    // This must come before EquipRequiredItem, which takes no argument and fits the item asked
    // about last.
    ASSERT_TRUE(RequiredItem::GetItemOwnership(row.item)) << row.item;
    RequiredItem::EquipRequiredItem();
    EXPECT_EQ(SavedItems(), row.after) << row.item;
  }
  // A single grip rail takes a launcher but no scope, although "Up" is part of its name.
  SaveConfig({"A_UPRail1Up_2Grip"}, {""});
  const auto config = WeaponConfigFiles::FindSavedConfig(WeaponTables::weapon_G36K);
  EXPECT_TRUE(RequiredItem::HasRailFor(*config, *AttachmentTables::attachment_M203));
  EXPECT_FALSE(RequiredItem::HasRailFor(*config, *AttachmentTables::attachment_CompactVariable));
}

TEST_F(RequiredItemTest, WhatGivesWayIsNoLongerCarried) {
  // The carried name has a "#" behind the short name, so a plain comparison with shortNameOfItem
  // wouldn't find the launcher.
  SaveConfig({"A_PRail_Down"}, {AttachmentTables::attachment_M203->shortNameOfItem + "#"});
  // SaveConfig itself doesn't touch the active equipment, so the launcher is also set here to
  // agree with the saved rail.
  Given(ActiveEquipment::ACTIVELAUNCHER) = AttachmentTables::attachment_M203;
  ASSERT_TRUE(RequiredItem::GetItemOwnership("Flashlight"));
  RequiredItem::EquipRequiredItem();
  EXPECT_EQ(ActiveEquipment::ACTIVEFLASHLIGHT, AttachmentTables::attachment_Flashlight);
  EXPECT_FALSE(ActiveEquipment::ACTIVELAUNCHER) << "events would take it for fitted";
}

TEST_F(RequiredItemTest, AmmunitionIsLoadedAndCounts) {
  const Row<AttributeUpgrade> ammunition = UpgradeTables::attributeUpgrade_Explosive;
  const int weapon = WeaponTables::weapon_G36K->weaponID;
  SaveConfig({}, {});
  EXPECT_FALSE(RequiredItem::GetItemOwnership(ammunition->shortNameOfItem));
  // Asking for an item that isn't owned still remembers it, which lets the caller offer it for
  // sale.
  EXPECT_EQ(RequiredItem::GetRequiredItem(), ammunition) << "is offered";
  // Ownership is kept for each weapon and bundle as a level, and reaching the level of this
  // upgrade is enough to own it.
  UpgradeTables::ATTRIBUTEUPGRADEOWNERSHIP[weapon][ammunition->bundleID] = ammunition->upgradeLevel;
  ASSERT_TRUE(RequiredItem::GetItemOwnership(ammunition->shortNameOfItem));
  RequiredItem::EquipRequiredItem();
  EXPECT_EQ(WeaponConfigFiles::FindSavedConfig(WeaponTables::weapon_G36K)->ammunitionUpgrade,
            ammunition->shortNameOfItem);
  // Fitting the ammunition has to reach further than the saved file: the damage bonus of the
  // weapon and the achievement must follow at once.
  EXPECT_EQ(Ratings::AMMUNITIONDAMAGEBONUS[weapon], ammunition->adjustmentAmount);
  const auto boomstick =
      std::ranges::find(Achievements::Container(), "Boomstick", &LocalAchievement::shortNameOfItem);
  EXPECT_TRUE(boomstick->isUnlocked);
}

}  // namespace
