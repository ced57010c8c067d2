/*
 * Asks whether the player owns what a shooting range demands: a kind of part, an ammunition, a
 * licence or a weapon of the right pack. The fixture builds the catalogue without starting the
 * game, and items are unlocked directly, with no purchase or payment. Unlocking and most questions
 * go by the weapon in use, so the tests switch it with TakeWeapon before they ask.
 */
#include "economy/ItemOwnership.h"

#include "catalogue/AttachmentTables.h"
#include "catalogue/CamouflageTables.h"
#include "catalogue/Catalogue.h"
#include "catalogue/CatalogueLookups.h"
#include "catalogue/Ladders.h"
#include "catalogue/ProductTable.h"
#include "catalogue/StoreTables.h"
#include "catalogue/UpgradeTables.h"
#include "catalogue/WeaponTables.h"
#include "economy/Unlocking.h"
#include "state/ActiveEquipment.h"
#include "support/SceneTest.h"

namespace {

class ItemOwnershipTest : public SceneTest {
 protected:
  // The catalogue comes first, because the later steps work with its rows. A weapon has to be in
  // use before a test calls Own, which takes its ID.
  ItemOwnershipTest() {
    BuildCatalogue();
    ProductTable::BuildProductTable();
    ItemOwnership::SetRequiredAttachmentArrays();
    ActiveEquipment::TakeWeapon(WeaponTables::weapon_G36K);
  }

  // Unlocks for the weapon in use at the time of the call. With an alternate finish, that is its
  // source weapon.
  static void Own(Row<StoreItem> item) {
    Unlocking::ForceGateUnlock(CatalogueLookups::GetActiveWeaponID(), item->productID);
  }
};

TEST_F(ItemOwnershipTest, ARangeThatAsksForAPartTakesTheRightOnes) {
  const struct {
    AttachmentType required;
    Row<Attachment> tooLittle, enough;
  } cases[] = {
      {AttachmentType::Scope, AttachmentTables::attachment_ACOG,
       AttachmentTables::attachment_CompactVariable},  // 4 and 9 times
      {AttachmentType::Scope, AttachmentTables::attachment_PST4x, AttachmentTables::attachment_UTGScope},
      {AttachmentType::Launcher, AttachmentTables::attachment_Bayonet, AttachmentTables::attachment_M203},
      {AttachmentType::Flashlight, AttachmentTables::attachment_FoldingGrip,
       AttachmentTables::attachment_FlashlightGrip},
      {AttachmentType::Flashlight, AttachmentTables::attachment_Laser,
       AttachmentTables::attachment_FlashlightPistol},
  };
  for (const auto& expected : cases) {
    SCOPED_TRACE(expected.enough->nameOfItem);
    // A question that is answered with no must leave the part found last in place, so it is noted
    // before the unsuitable one is unlocked.
    const auto before = ItemOwnership::GetAttachmentItem();
    Own(expected.tooLittle);
    EXPECT_FALSE(ItemOwnership::GetAttachmentTypeOwnership(expected.required));
    EXPECT_EQ(ItemOwnership::GetAttachmentItem(), before);
    Own(expected.enough);
    EXPECT_TRUE(ItemOwnership::GetAttachmentTypeOwnership(expected.required));
    EXPECT_EQ(ItemOwnership::GetAttachmentItem(), expected.enough);
    // Takes the part away again. Two cases ask for a scope and two for a flashlight, and the part
    // from the first would satisfy the second before its own was unlocked. The unsuitable parts
    // can stay.
    expected.enough->itemPurchaseStatus[CatalogueLookups::GetActiveWeaponID()] = 0;
  }
}

TEST_F(ItemOwnershipTest, ARangeThatAsksForAmmunitionNamesOneOfSix) {
  Own(UpgradeTables::attributeUpgrade_Incendiary);
  EXPECT_TRUE(ItemOwnership::GetAmmoTypeOwnership("Incendiary"));
  EXPECT_FALSE(ItemOwnership::GetAmmoTypeOwnership("Explosive"));
  EXPECT_FALSE(ItemOwnership::GetAmmoTypeOwnership("HollowPoint")) << "owned, but never asked for";
  // The two questions answered with no have not replaced the ammunition that was found first.
  EXPECT_EQ(ItemOwnership::GetAmmoItem(), UpgradeTables::attributeUpgrade_Incendiary);
  EXPECT_EQ(ItemOwnership::GetRequiredAmmo().Length(), 6);
}

TEST_F(ItemOwnershipTest, AnAlternateFinishOwnsWhatCanBeMountedButNoTraining) {
  const std::vector<Row<StoreItem>> mountable = {AttachmentTables::attachment_Laser,
                                                 UpgradeTables::upgradeAttachment_RailLong,
                                                 CamouflageTables::CAMOUFLAGES[1]};
  const auto training = UpgradeTables::attributeUpgrade_ReloadSpeed1;
  // With the G36K none of these is owned, so it is the finish alone that makes the difference
  // below.
  for (const auto& item : mountable) EXPECT_FALSE(ItemOwnership::CheckOwnership(item)) << item->nameOfItem;
  ActiveEquipment::TakeWeapon(WeaponTables::weapon_AWSM_Flame);
  for (const auto& item : mountable) EXPECT_TRUE(ItemOwnership::CheckOwnership(item)) << item->nameOfItem;
  EXPECT_FALSE(ItemOwnership::CheckOwnership(training));
  // Set for the source weapon, whose ID is used while the finish is equipped. What doesn't fit
  // stays refused, even though the finish owns other parts without a purchase.
  AttachmentTables::attachment_M203->itemPurchaseStatus[WeaponTables::weapon_AWSM->weaponID] = -9;
  EXPECT_FALSE(ItemOwnership::GetAttachmentTypeOwnership(AttachmentType::Launcher)) << "it doesn't fit";

  // What is bought for the finish belongs to its source weapon.
  EXPECT_EQ(CatalogueLookups::GetActiveWeaponID(), WeaponTables::weapon_AWSM->weaponID);
  Own(training);
  // Asked by product ID this time, where the lines above pass the row.
  EXPECT_TRUE(ItemOwnership::CheckOwnership(training->productID));
}

TEST_F(ItemOwnershipTest, OnlyTheAlliedPackAsksForLicences) {
  const auto& allied = Ladders::LADDERS[2];
  // Equips the weapon before asking. The pistol is in use for the shotgun ladder and the rifle
  // competition, so there the licence follows the ladder and not the weapon.
  const auto licenceOf = [](Row<Weapon> weapon, Row<Ladder> ladder) {
    ActiveEquipment::TakeWeapon(weapon);
    return ItemOwnership::GetRequiredLicence(ladder);
  };
  const auto& licences = StoreTables::ALLIEDLICENCES;
  EXPECT_EQ(licenceOf(WeaponTables::weapon_M9, allied[1]), licences[2]) << "the shotgun ladder";
  EXPECT_EQ(licenceOf(WeaponTables::weapon_M9, allied[12]), licences[4]) << "the rifle competition";
  EXPECT_EQ(licenceOf(WeaponTables::weapon_TMP, allied[8]), licences[1]) << "zombies, for any weapon";
  // A ladder of another pack passes without a licence. The logged line shows that it passed for
  // this reason and not because a licence was found.
  EXPECT_TRUE(ItemOwnership::CheckLicence(Ladders::LADDERS[1][1]));
  EXPECT_TRUE(Logged("No Licence specified, proceed"));

  EXPECT_FALSE(ItemOwnership::CheckLicence(allied[1]));
  Own(licences[2]);
  EXPECT_TRUE(ItemOwnership::CheckLicence(allied[1]));
}

TEST_F(ItemOwnershipTest, APackAsksForAWeaponOfItsOwn) {
  const auto& allied = Ladders::LADDERS[2];
  // Ownership is set on the weapons themselves, and neither is the one in use. The M9 satisfies
  // the other pack but not the allied one. The M3 satisfies allied ladder 4, not 3, and also
  // ladder 8, which takes any weapon.
  WeaponTables::weapon_M9->itemPurchased = true;
  EXPECT_TRUE(ItemOwnership::GetPackWeaponOwnership(Ladders::LADDERS[1][2]));
  EXPECT_FALSE(ItemOwnership::GetPackWeaponOwnership(allied[2]));
  WeaponTables::weapon_M3->itemPurchased = true;
  EXPECT_TRUE(ItemOwnership::GetPackWeaponOwnership(allied[4]));
  EXPECT_FALSE(ItemOwnership::GetPackWeaponOwnership(allied[3]));
  EXPECT_TRUE(ItemOwnership::GetPackWeaponOwnership(allied[8])) << "zombies, for any weapon";
}

}  // namespace
