/*
 * Tries items and mounts on a weapon as previews, which show a model at the selected point without
 * fitting it. A preview hides what is fitted there, a further preview replaces it, and
 * CleanupAttachmentPreview brings the fitted item back. The stored configuration is serialized
 * before and compared afterwards, so any trace a preview leaves in it fails the test.
 */
#include "catalogue/AttachmentTables.h"
#include "catalogue/UpgradeTables.h"
#include "support/WeaponTest.h"

namespace {

class PreviewsTest : public BareWeaponTest {
 protected:
  PreviewsTest() {
    // The position in this list is the slot number, so A_PRail_Up is the indicator at index 3.
    StorageManager::weaponConfig->railNames = {"A_Stock", "", "Z_Magazine", "A_PRail_Up"};
    AddPoint("A_Stock"), AddPoint("A_PRail_Up"), AddUpgradePoint("Up_1Scope");
    magazine = NewObject("M_Magazine", AddPoint("Z_Magazine"));
    magazine->Add<MeshRenderer>();
    FindPoints();
  }

  static std::string Saved() { return StorageManager::SerializeToString(StorageManager::weaponConfig); }

  Ref<SceneObject> magazine;
};

TEST_F(PreviewsTest, AnItemIsShownInPlaceOfAnotherAndLeavesNoTrace) {
  Fit("A_PRail_Up", AttachmentTables::attachment_Laser);
  const auto laser = mounted->attachIndicators[3]->attachedObject;
  const std::string before = Saved();
  const size_t counted = WeaponRatings::CURRENTATTACHMENTS.size();
  // Fit has left its rail selected, and previews go to the selected point. The second one replaces
  // the first without a cleanup in between.
  mounted->PreviewAttachment(AttachmentTables::attachment_C79);
  mounted->PreviewAttachment(AttachmentTables::attachment_ACOG);
  Frames();
  EXPECT_FALSE(laser->IsActive());
  EXPECT_FALSE(Find("Mesh_C79"));
  ASSERT_TRUE(Find("Mesh_ACOG"));
  const float green = Find("Mesh_ACOG")->Get<MeshRenderer>()->SharedMaterial()->colour.g;
  EXPECT_GE(green, 0.7f);
  EXPECT_LE(green, 0.94f);

  mounted->CleanupAttachmentPreview();
  Frames();
  EXPECT_FALSE(Find("Mesh_ACOG"));
  EXPECT_TRUE(laser->IsActive());
  // Switching the state on and off after the cleanup must not bring back or store anything of the
  // preview.
  mounted->SetAttachmentState(true);
  mounted->SetAttachmentState(false);
  EXPECT_EQ(Saved(), before);
  EXPECT_EQ(WeaponRatings::CURRENTATTACHMENTS.size(), counted);
  EXPECT_FALSE(ActiveEquipment::ACTIVESCOPE);

  mounted->PreviewAttachment(AttachmentTables::attachment_ACOG);
  // Selecting another point and previewing there has to end the first preview, as the laser
  // returns without a cleanup call.
  mounted->SetAttachmentIndex(Find("Z_Magazine"));
  mounted->PreviewAttachment(AttachmentTables::attachment_SMGDrum);
  EXPECT_TRUE(laser->IsActive()) << "something else is shown, elsewhere";
}

TEST_F(PreviewsTest, TheWeaponsOwnMagazineReturns) {
  const auto isShown = [&] { return magazine->Get<MeshRenderer>()->IsEnabled(); };
  mounted->SetAttachmentIndex(Find("Z_Magazine"));
  mounted->PreviewAttachment(AttachmentTables::attachment_SMGDrum);
  EXPECT_FALSE(isShown());
  mounted->CleanupAttachmentPreview();
  EXPECT_TRUE(isShown());

  Fit("Z_Magazine", AttachmentTables::attachment_SMGDrum);
  // Native stands for the magazine that belongs to the weapon, so its preview turns that renderer
  // on again instead of loading a model.
  mounted->PreviewAttachment(AttachmentTables::attachment_Native);
  EXPECT_TRUE(isShown());
  mounted->CleanupAttachmentPreview();
  EXPECT_FALSE(isShown()) << "the drum is in its place";
}

TEST_F(PreviewsTest, AMountIsShownWithoutWhatSitsOnTheFittedOne) {
  Fit("Up_1Scope", UpgradeTables::upgradeAttachment_RailLong);
  Fit("A_UPRail1Up_1Scope", AttachmentTables::attachment_Laser);
  const std::string before = Saved();
  // The last Fit selected the laser's rail, so the mount's own point has to be selected before an
  // upgrade can be previewed there.
  mounted->SetUpgradeAttachmentIndex(Find("Up_1Scope"));
  mounted->PreviewUpgrade(UpgradeTables::upgradeAttachment_RailShort);
  EXPECT_TRUE(Find("Mesh_RailShort"));
  EXPECT_FALSE(Find("Mesh_RailLong"));
  EXPECT_FALSE(Find("Mesh_Laser"));
  mounted->CleanupAttachmentPreview();
  Frames();
  EXPECT_FALSE(Find("Mesh_RailShort"));
  EXPECT_TRUE(Find("Mesh_RailLong"));
  EXPECT_TRUE(Find("Mesh_Laser"));
  // The rail's collider has to be enabled again too, not just its mesh visible, for the rail to
  // remain selectable.
  EXPECT_TRUE(mounted->upgradeIndicators[0]->attachIndicators[0]->indCollider->IsEnabled());
  EXPECT_EQ(Saved(), before);
}

}  // namespace
