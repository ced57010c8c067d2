#include "economy/ItemOwnership.h"

#include "catalogue/Catalogue.h"
#include "catalogue/Ladders.h"
#include "game/GlobalControl.h"
#include "support/SceneTest.h"

namespace {

using G = GlobalControl;

class ItemOwnershipTest : public SceneTest {
 protected:
  ItemOwnershipTest() {
    BuildCatalogue();
    G::BuildProductTable();
    ItemOwnership::SetRequiredAttachmentArrays();
    G::TakeWeapon(G::weapon_G36K);
  }

  static void Own(Row<StoreItem> item) { G::ForceGateUnlock(G::GetActiveWeaponID(), item->productID); }
};

TEST_F(ItemOwnershipTest, ARangeThatAsksForAPartTakesTheRightOnes) {
  const struct {
    AttachmentType required;
    Row<Attachment> tooLittle, enough;
  } cases[] = {
      {AttachmentType::Scope, G::attachment_ACOG, G::attachment_CompactVariable},  // 4 and 9 times
      {AttachmentType::Launcher, G::attachment_Bayonet, G::attachment_M203},
      {AttachmentType::Flashlight, G::attachment_FoldingGrip, G::attachment_FlashlightGrip},
      {AttachmentType::Flashlight, G::attachment_Laser, G::attachment_FlashlightPistol},
  };
  for (const auto& expected : cases) {
    SCOPED_TRACE(expected.enough->nameOfItem);
    const auto before = ItemOwnership::GetAttachmentItem();
    Own(expected.tooLittle);
    EXPECT_FALSE(ItemOwnership::GetAttachmentTypeOwnership(expected.required));
    EXPECT_EQ(ItemOwnership::GetAttachmentItem(), before);
    Own(expected.enough);
    EXPECT_TRUE(ItemOwnership::GetAttachmentTypeOwnership(expected.required));
    EXPECT_EQ(ItemOwnership::GetAttachmentItem(), expected.enough);
    expected.enough->itemPurchaseStatus[G::GetActiveWeaponID()] = 0;
  }
}

TEST_F(ItemOwnershipTest, ARangeThatAsksForAmmunitionNamesOneOfSix) {
  Own(G::attributeUpgrade_Incendiary);
  EXPECT_TRUE(ItemOwnership::GetAmmoTypeOwnership("Incendiary"));
  EXPECT_FALSE(ItemOwnership::GetAmmoTypeOwnership("Explosive"));
  EXPECT_FALSE(ItemOwnership::GetAmmoTypeOwnership("HollowPoint")) << "owned, but never asked for";
  EXPECT_EQ(ItemOwnership::GetAmmoItem(), G::attributeUpgrade_Incendiary);
  EXPECT_EQ(ItemOwnership::GetRequiredAmmo().Length(), 6);
}

TEST_F(ItemOwnershipTest, AnAlternateFinishOwnsWhatCanBeMountedButNoTraining) {
  const std::vector<Row<StoreItem>> mountable = {G::attachment_Laser, G::upgradeAttachment_RailLong,
                                                 G::CAMOUFLAGES[1]};
  const auto training = G::attributeUpgrade_ReloadSpeed1;
  for (const auto& item : mountable) EXPECT_FALSE(ItemOwnership::CheckOwnership(item)) << item->nameOfItem;
  G::TakeWeapon(G::weapon_AWSM_Flame);
  for (const auto& item : mountable) EXPECT_TRUE(ItemOwnership::CheckOwnership(item)) << item->nameOfItem;
  EXPECT_FALSE(ItemOwnership::CheckOwnership(training));

  // What is bought for the finish belongs to its source weapon.
  EXPECT_EQ(G::GetActiveWeaponID(), G::weapon_AWSM->weaponID);
  Own(training);
  EXPECT_TRUE(ItemOwnership::CheckOwnership(training->productID));
}

TEST_F(ItemOwnershipTest, OnlyTheAlliedPackAsksForLicences) {
  const auto& allied = Ladders::LADDERS[2];
  const auto licenceOf = [](Row<Weapon> weapon, Row<Ladder> ladder) {
    G::TakeWeapon(weapon);
    return ItemOwnership::GetRequiredLicence(ladder);
  };
  const auto& licences = G::ALLIEDLICENCES;
  EXPECT_EQ(licenceOf(G::weapon_M9, allied[1]), licences[2]) << "the shotgun ladder";
  EXPECT_EQ(licenceOf(G::weapon_M9, allied[12]), licences[4]) << "the rifle competition";
  EXPECT_EQ(licenceOf(G::weapon_TMP, allied[8]), licences[1]) << "zombies, for any weapon";
  EXPECT_TRUE(ItemOwnership::CheckLicence(Ladders::LADDERS[1][1]));
  EXPECT_TRUE(Logged("No Licence specified, proceed"));

  EXPECT_FALSE(ItemOwnership::CheckLicence(allied[1]));
  Own(licences[2]);
  EXPECT_TRUE(ItemOwnership::CheckLicence(allied[1]));
}

TEST_F(ItemOwnershipTest, APackAsksForAWeaponOfItsOwn) {
  const auto& allied = Ladders::LADDERS[2];
  G::weapon_M9->itemPurchased = true;
  EXPECT_TRUE(ItemOwnership::GetPackWeaponOwnership(Ladders::LADDERS[1][2]));
  EXPECT_FALSE(ItemOwnership::GetPackWeaponOwnership(allied[2]));
  G::weapon_M3->itemPurchased = true;
  EXPECT_TRUE(ItemOwnership::GetPackWeaponOwnership(allied[4]));
  EXPECT_FALSE(ItemOwnership::GetPackWeaponOwnership(allied[3]));
  EXPECT_TRUE(ItemOwnership::GetPackWeaponOwnership(allied[8])) << "zombies, for any weapon";
}

}  // namespace
