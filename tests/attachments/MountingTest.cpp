/*
 * Fits attachments and upgrade mounts to a bare weapon and checks that three things stay in step:
 * the scene, the names stored in the weapon's configuration, and the equipment listed as active.
 * Most tests create named points, call FindPoints so that the weapon knows them, and then Fit
 * items by point name; points added later would not be known. Configuration and active equipment
 * are static state, so one fitting can change what an item on another rail means. Rails that come
 * with a mount take part in the same lists as the weapon's own.
 */
#include "catalogue/AttachmentTables.h"
#include "catalogue/UpgradeTables.h"
#include "profile/Achievements.h"
#include "simulator/weapon/SimWeaponManager.h"
#include "support/WeaponTest.h"

namespace {

using Names = std::vector<std::string>;
using S = StorageManager;

// Config returns a reference to the stored configuration itself, so a test writes its starting
// state through it and reads the mounting code's changes back through it.
class MountingTest : public BareWeaponTest {
 protected:
  static bool IsShown(const Ref<SceneObject>& part) { return part->Get<MeshRenderer>()->IsEnabled(); }

  static WeaponConfig& Config() { return *S::weaponConfig; }
};

TEST_F(MountingTest, AnotherMagazineTakesThePlaceOfTheWeaponsOwn) {
  const auto magazine = AddPoint("Z_Magazine");
  std::vector<Ref<SceneObject>> levels;
  for (const char* name : {"M_Magazine1", "M_Magazine2", "M_Magazine3", "M_Magazine4"}) {
    levels.push_back(NewObject(name, magazine));
    levels.back()->Add<MeshRenderer>();
  }
  FindPoints();
  const auto shown = [&] { return std::ranges::count_if(levels, IsShown); };
  // The number is the index of the weapon's own magazine that has to be visible, or -1 for none.
  // NativeMag10 shows index 2, M_Magazine3, while a drum hides all four. Native returns to index 0
  // and stores no name, whereas None leaves the weapon without a magazine.
  const std::tuple<Row<Attachment>, int, Names> steps[] = {
      {AttachmentTables::attachment_SMGDrum, -1, {"Z_Magazine: SMGDrum"}},
      {AttachmentTables::attachment_NativeMag10, 2, {"Z_Magazine: NativeMag10"}},
      {AttachmentTables::attachment_NativeMag1, 0, {"Z_Magazine: NativeMag1"}},
      {AttachmentTables::attachment_SMGDrum, -1, {"Z_Magazine: SMGDrum"}},
      {AttachmentTables::attachment_Native, 0, {}},
      {AttachmentTables::attachment_None, -1, {}},
  };
  for (const auto& [item, level, names] : steps) {
    Fit("Z_Magazine", item);
    // The count comes first because looking at the expected level alone would miss a second one
    // left visible.
    EXPECT_EQ(shown(), level < 0 ? 0 : 1) << item->shortNameOfItem;
    if (level >= 0) EXPECT_TRUE(IsShown(levels[static_cast<size_t>(level)])) << item->shortNameOfItem;
    EXPECT_EQ(Attached(Config()), names);
  }
  // Every item that was replaced must also have left the ratings list, or its effect would go on
  // counting.
  EXPECT_EQ(WeaponRatings::CURRENTATTACHMENTS.size(), 0);
}

TEST_F(MountingTest, ABarrelLevelMovesTheMuzzleAndWhatIsMountedThere) {
  AddPoint("A_Barrel"), AddPoint("A_Stock");
  const auto muzzle = NewObject("PS_Muzzle", model);
  const auto barrels = NewObject("A_BarrelExtensions", model);
  // The offset and the barrel's end add up: at level 2 the suppressor belongs at -2 - 0.05 =
  // -2.05, at level 3 at -3.05.
  NewObject("A_SuppressorOffset", barrels)->SetPosition({0, 0, -0.05f});
  for (int i = 1; i <= 3; ++i) {
    const auto barrel = NewObject(fmt::format("A_Barrel{}", i), barrels);
    NewObject(fmt::format("Z_BarrelEnd{}", i), barrel)->SetPosition({0, 0, -static_cast<float>(i)});
  }
  // The entry beside the barrel level shows that the level is replaced in its own slot, not
  // appended.
  Config().customComponents = {"A_Bipod", "BarrelLevel1"};
  FindPoints();
  Fit("A_Barrel", AttachmentTables::attachment_SMGSuppressor);
  // Fitting the same level twice must leave the muzzle at -2; moving it by a difference each time
  // would carry it too far.
  for (int i = 0; i < 2; ++i) Fit("A_Barrel", AttachmentTables::attachment_BarrelExtension2);
  EXPECT_EQ(Config().customComponents[1], "BarrelLevel2");
  EXPECT_EQ(muzzle->Position().z, -2);
  EXPECT_FALSE(Find("A_Barrel1"));
  EXPECT_TRUE(Find("A_Barrel2"));
  EXPECT_FLOAT_EQ(Find("Mesh_SMGSuppressor")->Position().z, -2.05f);
  Fit("A_Barrel", AttachmentTables::attachment_None);
  Frames();
  // The suppressor was taken off and put on again while level 2 stayed, so the next level has to
  // move the new object and not the removed one.
  Fit("A_Barrel", AttachmentTables::attachment_SMGSuppressor);
  Fit("A_Barrel", AttachmentTables::attachment_BarrelExtension3);
  EXPECT_FLOAT_EQ(Find("Mesh_SMGSuppressor")->Position().z, -3.05f);
  // The barrel level is kept in customComponents and does not appear among the attachments.
  EXPECT_EQ(Attached(Config()), Names{"A_Barrel: SMGSuppressor"});
  Fit("A_Stock", AttachmentTables::attachment_BRStock);
  EXPECT_EQ(Find("Mesh_BRStock")->Position().z, 0) << "only what hangs on the barrel moves with it";
}

TEST_F(MountingTest, WhatIsLeftStaysInUse) {
  // The first three slots stay blank and the rails begin at index 3.
  Config().railNames = {"", "", "", "A_PRail_Up", "A_PRail_Front", "A_PRail_Down"};
  AddPoint("A_PRail_Up"), AddPoint("A_PRail_Front"), AddPoint("A_PRail_Down", {0, 0, 180});
  FindPoints();
  const auto inUse = [] { return std::pair(ActiveEquipment::ACTIVESCOPE, ActiveEquipment::SECONDARYSCOPE); };
  const auto none = Row<Attachment>(), first = AttachmentTables::attachment_ACOG.As<Attachment>(),
             second = AttachmentTables::attachment_MiniRDS.As<Attachment>();
  Fit("A_PRail_Up", first);
  Fit("A_PRail_Front", second);
  Fit("A_PRail_Down", AttachmentTables::attachment_C79);
  // Two sights are in use at most: the first fitted is active, the second is secondary, and the
  // third waits. Removing the third changes nothing for the other two.
  EXPECT_EQ(inUse(), std::pair(first, second));
  Fit("A_PRail_Down", AttachmentTables::attachment_None);
  Fit("A_PRail_Front", AttachmentTables::attachment_None);
  EXPECT_EQ(inUse(), std::pair(first, none));
  Fit("A_PRail_Front", second);
  Fit("A_PRail_Up", AttachmentTables::attachment_None);
  // With the active sight gone, the secondary one moves up and leaves its own place empty.
  EXPECT_EQ(inUse(), std::pair(second, none));

  const auto lamp = AttachmentTables::attachment_Flashlight.As<Attachment>();
  Fit("A_PRail_Up", lamp);
  Fit("A_PRail_Down", AttachmentTables::attachment_FlashlightPistol);
  Fit("A_PRail_Down", AttachmentTables::attachment_None);
  // Taking off the second lamp must not clear the one that is still mounted.
  EXPECT_EQ(ActiveEquipment::ACTIVEFLASHLIGHT, lamp);
}

TEST_F(MountingTest, ASightUnderneathIsAnAchievementInTheSimulator) {
  Config().railNames = {"", "", "", "A_PRail_Down"};
  AddPoint("A_PRail_Down", {0, 0, 180});
  FindPoints();
  // Unlocking outlasts a single fitting, so everything is locked first and the menu, which must
  // not unlock it, comes before the simulator.
  Achievements::RelockAll();
  const auto& achievements = Achievements::Container();
  const auto achievement = std::ranges::find_if(
      achievements, [](const LocalAchievement& each) { return each.CheckForTag("force_underscope"); });
  for (const GameMode mode : {GameMode::Menu, GameMode::Simulator}) {
    GameFlow::SetGameMode(mode);
    Fit("A_PRail_Down", AttachmentTables::attachment_ACOG);
    EXPECT_EQ(achievement->isUnlocked, mode == GameMode::Simulator);
  }
}

TEST_F(MountingTest, AMountBringsItsRailsAndTakesThemAlong) {
  AddUpgradePoint("Up_1Scope"), AddUpgradePoint("Up_2Grip");
  AddPoint("A_Stock"), AddPoint("A_Barrel"), AddPoint("Z_Magazine");
  FindPoints();
  Fit("Up_1Scope", UpgradeTables::upgradeAttachment_TriGrooved);
  Fit("Up_2Grip", UpgradeTables::upgradeAttachment_RailLong);
  // A mount's rails are named after the rail and the upgrade point together, which keeps equal
  // rails on two mounts apart.
  Fit("A_UPRail002Up_1Scope", AttachmentTables::attachment_ACOG);
  Fit("A_UPRail1Up_2Grip", AttachmentTables::attachment_Laser);
  EXPECT_EQ(Config().railNames.Length(), 7);

  Fit("Up_1Scope", UpgradeTables::upgradeAttachment_RailShort);
  EXPECT_EQ(Mounts(Config()), (Names{"Up_1Scope: RailShort", "Up_2Grip: RailLong"}));
  EXPECT_EQ(Attached(Config()), Names{"A_UPRail1Up_2Grip: Laser"});
  // TriGrooved brings two rails more than RailShort, so seven names become five. The list of
  // fitted items has to shrink with the list of rails, as both are read by the same index.
  EXPECT_EQ(Config().railNames.Length(), 5);
  EXPECT_EQ(Config().railAttachmentNames.Length(), 5);
  EXPECT_FALSE(ActiveEquipment::ACTIVESCOPE);
  // Slots are removed from the list while a rail on the other mount is selected, so the selection
  // has to keep following the laser rather than a stale index.
  EXPECT_EQ(mounted->GetAttachmentOnRail(), AttachmentTables::attachment_Laser)
      << "its rail is still the selected one";
  // Removed objects are looked for only after a frame, when their destruction has been carried
  // out.
  Frames();
  EXPECT_FALSE(Find("A_UPRail002Up_1Scope"));
  EXPECT_FALSE(Find("A_P_ACOG(Clone)"));
}

TEST_F(MountingTest, AMountMayReplaceAPartOfTheWeaponAndHoldASight) {
  const auto point = AddUpgradePoint("Up_1WarsawScope");
  const auto cover = NewObject("M_Cover", point);
  // This child's name tells which sight the mount brings; no separate Fit is made for the PSO1
  // that becomes active.
  NewObject("!A_PSO1 (1)", point);
  NewObject("WarsawMount", point)->SetLocalPosition({0.5f, 0, 0});
  // The weapon is turned before fitting, so a sight aligned to the world instead of the weapon
  // would look the wrong way.
  control->SetAngles({0, 180, 0});
  FindPoints();
  Fit("Up_1WarsawScope", UpgradeTables::upgradeAttachment_WARSAW_PSO1);
  EXPECT_FALSE(cover->IsActive());
  EXPECT_EQ(ActiveEquipment::ACTIVESCOPE, AttachmentTables::attachment_PSO1);
  EXPECT_EQ(Find("A_U_PSO1(Clone)")->LocalPosition().x, 0.5f);
  EXPECT_TRUE(Find("Mesh_PSO1/M_Lens"));
  EXPECT_FALSE(Find("Mesh_PSO1/M_Lens_Range")) << "a hole, for ranges alone";
  const Vector3 view = Find("A_U_PSO1(Clone)")->ForwardDirection();
  EXPECT_NEAR(glm::dot(view, model->ForwardDirection()), 1, 1e-5) << "it looks where the weapon does";
  mounted->RemoveUpgrade();
  EXPECT_TRUE(cover->IsActive());
  EXPECT_FALSE(ActiveEquipment::ACTIVESCOPE);
}

TEST_F(MountingTest, StoredNamesTellWhatIsFoldedOutAndPainted) {
  Config().railNames = {"", "", "", "A_PRail_Down", "A_PRail_Up"};
  AddPoint("A_PRail_Down"), AddPoint("A_PRail_Up"), AddUpgradePoint("Up_1Scope");
  FindPoints();
  Fit("A_PRail_Down", AttachmentTables::attachment_Bipod);
  // In a stored name a leading ! means folded out and a trailing # means painted. Index 3 is
  // A_PRail_Down in the names set above.
  const auto stored = [] { return *Config().railAttachmentNames[3]; };
  const auto bipod = Find("A_PRail_Down")->GetBelow<Attachment_BaseLogic>();
  // Painting twice must add only one #.
  for (int i = 0; i < 2; ++i) mounted->SetAttachmentCamouflage(true);
  EXPECT_EQ(stored(), "Bipod#");
  // Another rail is selected before the bipod is folded out, so its state has to be written to its
  // own slot and not to the selected one.
  mounted->SetAttachmentIndex(Find("A_PRail_Up"));
  bipod->OnDeploy();
  EXPECT_EQ(stored(), "!Bipod#");
  mounted->UpdateAttachmentCamouflage("None");
  // Folding writes the name anew, which would bring the # back if the item still took itself for
  // painted.
  bipod->OnDeploy();
  EXPECT_EQ(stored(), "Bipod") << "the paint is gone for good";

  Fit("Up_1Scope", UpgradeTables::upgradeAttachment_RailLong);
  Find("A_U_RailLong(Clone)")->Get<Attachment_BaseLogic>()->OnDeploy();
  EXPECT_EQ(Attached(Config()), Names{"A_PRail_Down: Bipod"}) << "a mount is no attachment";
}

TEST_F(MountingTest, TheWeaponIsSteadyWhileSomethingSteadiesIt) {
  Assemble(WeaponTables::weapon_AWSM);
  const auto weapon = control->Get<SimWeaponManager>();
  Fit("A_PRail_Down", AttachmentTables::attachment_Bipod);
  const auto bipod = Find("A_PRail_Down")->GetBelow<Attachment_BaseLogic>();
  // Being a stabiliser is not enough: the weapon is steady only once the bipod is folded out. It
  // is then removed without folding it in, so removal itself has to end the steadiness.
  bipod->isStabiliser = true;
  EXPECT_FALSE(weapon->isStabilised);
  bipod->OnDeploy();
  EXPECT_TRUE(weapon->isStabilised);
  Fit("A_PRail_Down", AttachmentTables::attachment_None);
  EXPECT_FALSE(weapon->isStabilised);
}

TEST_F(MountingTest, RangesLeaveItemsUntouchable) {
  GameFlow::SetGameMode(GameMode::SimpleRange);
  Config().railNames = {"A_Stock", "", "", "A_PRail_Up"};
  AddPoint("A_Stock"), AddPoint("A_PRail_Up");
  control->Retag("Gun");
  FindPoints();
  Fit("A_PRail_Up", AttachmentTables::attachment_Laser);
  const auto laser = Find("A_PRail_Up")->GetBelow<Attachment_BaseLogic>();
  EXPECT_EQ(laser->object->Name(), "A_P_Laser(Clone)");
  // On a range the item is mounted and stored as usual, but its C_Attachment object is switched
  // off.
  EXPECT_FALSE(laser->object->Find("C_Attachment")->IsActive());
  EXPECT_EQ(Attached(Config()), Names{"A_PRail_Up: Laser"});
}

}  // namespace
