/*
 * Builds weapons from their saved configurations and checks that file, memory and mounted parts
 * agree. A test usually prepares a file with Save, lets Assemble read it into
 * StorageManager::weaponConfig and build the weapon, and then compares the names there with the
 * points and items on it. What the player owns, the trained upgrades and the loan switch are
 * global tables and flags, so they are set before the assembly that should see them.
 */
#include "attachments/WeaponInit.h"
#include "catalogue/AttachmentTables.h"
#include "catalogue/EventLoans.h"
#include "catalogue/Ladders.h"
#include "catalogue/Ratings.h"
#include "catalogue/UpgradeTables.h"
#include "profile/WeaponStatistics.h"
#include "simulator/weapon/WeaponModels.h"
#include "support/WeaponTest.h"

namespace {

using S = StorageManager;
using Names = std::vector<std::string>;

class AssemblyTest : public WeaponTest {
 protected:
  // Gives a separate copy, so that a test can change it and still compare it with the catalogue's
  // own default.
  static Shared<WeaponConfig> Usual(Row<Weapon> weapon) {
    return ConfigPoints::Separate(*weapon->defaultConfig);
  }

  // A range holds the weapon in a rig of its own, and no control object is there.
  Ref<WeaponInit> AssembleOnRange(Row<Weapon> weapon) {
    // Builds by hand what the assembly looks for: a tagged gun, two nested pivots and the model
    // below them. The model must hang there before InitAttachments runs, as there would be no
    // points to fill.
    if (control) DestroyNow(control);
    ActiveEquipment::TakeWeapon(weapon);
    GameFlow::SetGameMode(GameMode::SimpleRange);
    const auto gun = NewObject("Gun");
    gun->Retag("Gun");
    const auto pivot = NewObject("Unsighted_Pivot", NewObject("ParentPivot", gun));
    WeaponModels::LoadGunMesh(weapon)->SetParent(pivot);
    const auto assembly = gun->Add<WeaponInit>();
    assembly->InitAttachments();
    return assembly;
  }
};

TEST_F(AssemblyTest, WhatIsMountedComesBackFromTheSavedFile) {
  // Items that are not owned are left out when a weapon is assembled, so everything is owned here.
  for (const Row<Attachment> item : AttachmentTables::ATTACHMENTS) Own(item);
  for (const Row<UpgradeAttachment> item : UpgradeTables::UPGRADEATTACHMENTS) Own(item);
  const struct {
    Row<Weapon> weapon;
    // Runs between the first assembly and the save, since Fit needs the points of a weapon that is
    // already there.
    std::function<void()> modify;
    Names mounts, attached;
  } cases[] = {
      {WeaponTables::weapon_M9,
       [&] { Fit("A_Barrel", AttachmentTables::attachment_SMGSuppressor); },
       {},
       {"A_Barrel: SMGSuppressor"}},
      {WeaponTables::weapon_AWSM,
       [&] { Fit("A_PRail_Down", AttachmentTables::attachment_Bipod); },
       {},
       {"A_PRail_Down: Bipod", "A_PRail_Up: UTGScope"}},
      // The rails come back in another order than they were mounted in.
      {WeaponTables::weapon_MP5A3,
       [&] {
         // Upgrades go first, because they bring the rails the attachments need; the name of such
         // a rail ends with the upgrade point it came from, as in A_UPRail002Up_2Grip.
         Fit("Up_2Grip", UpgradeTables::upgradeAttachment_TriGrooved);
         Fit("Up_1Scope", UpgradeTables::upgradeAttachment_MP5Mount);
         Fit("A_UPRail002Up_2Grip", AttachmentTables::attachment_Laser);
         Fit("A_UPRail1Up_1Scope", AttachmentTables::attachment_ACOG);
       },
       {"Up_1Scope: MP5Mount", "Up_2Grip: TriGrooved"},
       {"A_UPRail002Up_2Grip: Laser", "A_UPRail1Up_1Scope: ACOG"}},
  };
  for (const auto& each : cases) {
    Assemble(each.weapon);
    each.modify();
    Save(each.weapon);
    Assemble(each.weapon);
    const auto config = S::weaponConfig;
    EXPECT_EQ(Mounts(*config), each.mounts);
    EXPECT_EQ(Attached(*config), each.attached);
    // One index serves the rail names, the names of the attachments and the indicators, so all
    // three lists must keep the same order. An empty rail name goes with a null indicator.
    for (int i = 0; i < config->railNames.Length(); ++i) {
      const auto point = mounted->attachIndicators[static_cast<size_t>(i)];
      ASSERT_EQ(point ? point->attachPoint->Name() : "", *config->railNames[i]);
      if (point) EXPECT_EQ(bool(point->attachedObject), *config->railAttachmentNames[i] != "");
    }
    EXPECT_FALSE(Logged("discrepancy"));
  }
  // Only the last case mounts an ACOG, so this also shows that the active scope is taken over when
  // a weapon is read from its file.
  EXPECT_EQ(ActiveEquipment::ACTIVESCOPE, AttachmentTables::attachment_ACOG);
}

TEST_F(AssemblyTest, OnlyWhatThePlayerOwnsIsMounted) {
  const auto config = Usual(WeaponTables::weapon_AWSM);
  config->railAttachmentNames[4] = "Bipod";
  Save(WeaponTables::weapon_AWSM, config);
  // A fresh array takes the scope away for all weapons. The file still names it through the
  // default configuration, so of the two items named there only the bipod may be mounted.
  AttachmentTables::attachment_UTGScope->itemPurchaseStatus =
      Array<int>::OfLength(WeaponTables::WEAPONS.Length());
  Own(AttachmentTables::attachment_Bipod);
  Assemble(WeaponTables::weapon_AWSM);
  EXPECT_EQ(Attached(*S::weaponConfig), Names{"A_PRail_Down: Bipod"});
}

TEST_F(AssemblyTest, AConfigurationThatDoesNotServeGivesWayToTheUsualOne) {
  const Row<Weapon> weapon = WeaponTables::weapon_MP5A3;
  // Starts from the usual configuration with a paint and a reload speed the default does not have,
  // then makes one change. Whether those two survive shows if the file was repaired or dropped as
  // a whole.
  const auto saved = [&](const std::function<void(WeaponConfig&)>& change) {
    const auto config = Usual(weapon);
    config->camouflageTexture = "Arctic";
    config->reloadSpeedMultiplier = 1.5f;
    change(*config);
    Save(weapon, config);
  };
  // Files that can't be read as this weapon's record, or that carry version 3 where 2 is expected,
  // lose all choices. Where only the lists are wrong, the lists are replaced and the choices stay.
  const struct {
    const char* what;
    std::function<void()> write;
    bool keepsChoices;
  } cases[] = {
      {"no file", [] {}, false},
      {"damaged file", [&] { S::WriteStringToFile("damaged", WeaponConfigFiles::ConfigFile(*weapon)); },
       false},
      {"another kind of record",
       [&] {
         // Writes a valid record of another type under the name of the weapon's configuration, so
         // reading works but the type does not match.
         S::Use(Shared<WeaponStatistics>::Make());
         S::saveStats(WeaponConfigFiles::ConfigFile(*weapon));
       },
       false},
      {"later version", [&] { saved([](WeaponConfig& config) { config.versionReference = 3; }); }, false},
      {"point missing", [&] { saved([](WeaponConfig& config) { config.railNames = {"A_Stock"}; }); }, true},
      {"other parts", [&] { saved([](WeaponConfig& config) { config.upgradeRails[1] = "Up_9"; }); }, true},
      {"lists missing",
       [&] {
         saved([](WeaponConfig& config) {
           config.customComponents = nullptr, config.railAttachmentNames = nullptr;
         });
       },
       true},
  };
  for (const auto& each : cases) {
    SCOPED_TRACE(each.what);
    // No file and another weapon's configuration in memory: neither leftovers from the case before
    // nor the AWSM's data can pass for a good result.
    S::RemoveAllFiles();
    S::Use(Usual(WeaponTables::weapon_AWSM));  // of the weapon before
    each.write();
    Assemble(weapon);
    // The repaired configuration must also be in the file, or the next start would meet the same
    // fault again.
    for (const auto& config : {S::weaponConfig, Saved(weapon)}) {
      ASSERT_TRUE(config);
      EXPECT_EQ(config->railNames.Length(), 3);
      EXPECT_EQ(config->upgradeRails[1], "Up_2Grip");
      EXPECT_EQ(config->versionReference, 2);
      EXPECT_EQ(config->camouflageTexture, each.keepsChoices ? "Arctic" : "");
      EXPECT_EQ(config->reloadSpeedMultiplier, each.keepsChoices ? 1.5f : 1);
    }
  }
}

// TestForConfigErrors gives true for an error. Signs around the name of the stock and another
// barrel level differ from the default, yet must not cost the player his configuration.
TEST_F(AssemblyTest, AFoldedStockAndAnotherBarrelAreNoErrors) {
  const auto stock = Usual(WeaponTables::weapon_MP5A3);
  stock->nativeStock = "!A_MP5A3_STOCK#";
  EXPECT_FALSE(WeaponInit::TestForConfigErrors(*stock, *WeaponTables::weapon_MP5A3->defaultConfig));
  const auto barrel = Usual(WeaponTables::weapon_460XVR);
  barrel->customComponents[0] = "BarrelLevel3";
  EXPECT_FALSE(WeaponInit::TestForConfigErrors(*barrel, *WeaponTables::weapon_460XVR->defaultConfig));
}

TEST_F(AssemblyTest, AStockComesBackAsItWasLeft) {
  Assemble(WeaponTables::weapon_MP5A3);
  EXPECT_FALSE(mounted->nativeStockRoot->Get<Attachment_BaseLogic>()->isDeployed);
  mounted->nativeStockRoot->Get<Attachment_BaseLogic>()->OnDeploy();
  // Nothing is saved by hand here: quitting alone must bring the state of the stock into the file.
  World::TellQuitting();
  Assemble(WeaponTables::weapon_MP5A3);
  EXPECT_FALSE(Logged("discrepancy"));
  EXPECT_TRUE(mounted->nativeStockRoot->Get<Attachment_BaseLogic>()->isDeployed);

  Own(AttachmentTables::attachment_ARStock);
  Fit("A_Stock", AttachmentTables::attachment_ARStock);
  // Looked up at each use, because every assembly builds the stock anew and an earlier reference
  // would point at the old one.
  const auto another = [] { return Find("A_S_ARStock(Clone)")->Get<Attachment_BaseLogic>(); };
  another()->OnDeploy();
  // The second visit saves a state that itself came from the file, so a mark that is read but not
  // written back would show only there.
  for (int visit = 0; visit < 2; ++visit) {
    Save(WeaponTables::weapon_MP5A3);
    Assemble(WeaponTables::weapon_MP5A3);
    EXPECT_TRUE(another()->isDeployed);
  }
}

TEST_F(AssemblyTest, ALoanLeavesThePlayersFileAndItselfAsTheyAre) {
  const Row<Weapon> weapon = WeaponTables::weapon_P90;
  const auto own = Usual(weapon);
  own->camouflageTexture = "Arctic";
  Save(weapon, own);
  EventLoans::SetLoanedWeapon(4, 1);
  ASSERT_EQ(EventLoans::GetLoanedWeapon(), weapon);
  const auto loan = EventLoans::GetLoanedConfig(1);
  // Two names where the weapon has six points: the loan must be put right for use, but in a copy,
  // so the loan keeps its two and weaponConfig gets six.
  loan->railNames = {"", "A_Barrel"};  // no longer fits
  // The loan and the ladder are both set before Assemble, and the loan is switched off before the
  // checks.
  EventLoans::UseLoan(true);
  GameFlow::SelectLadder(Ladders::ladder_Default_Daily);
  Assemble(weapon);
  EventLoans::UseLoan(false);
  EXPECT_EQ(S::weaponConfig->railNames.Length(), 6);
  EXPECT_EQ(loan->railNames.Length(), 2);
  EXPECT_EQ(Saved(weapon)->camouflageTexture, "Arctic");
}

TEST_F(AssemblyTest, ARangeMovesWhatSitsOnTheSlideAndKeepsItsSavedName) {
  Own(AttachmentTables::attachment_Laser);
  const auto config = Usual(WeaponTables::weapon_KSG);
  // Names the laser for the fifth rail, which is the lower one, as the expected pair at the end
  // shows.
  config->railAttachmentNames[4] = "Laser";
  Save(WeaponTables::weapon_KSG, config);
  AssembleOnRange(WeaponTables::weapon_KSG);
  const auto laser = Find("A_PRail_Down/A_P_Laser(Clone)");
  ASSERT_TRUE(laser);
  EXPECT_EQ(laser->Parent()->Parent()->Name(), "Z_Slide_Range");
  // The object now hangs below Z_Slide_Range, but the configuration keeps the path from before the
  // move; a changed path would no longer match the point at the next assembly.
  EXPECT_EQ(Attached(*S::weaponConfig), Names{"Z_SlideRoot/Z_Slide/A_PRail_Down: Laser"});
}

TEST_F(AssemblyTest, TrainingThatTheFileLacksIsSaved) {
  const int id = WeaponTables::weapon_M9->weaponID;
  // Column 1 holds the reload training, and the value 2 stands for entry 1 of its upgrade group,
  // counted from nought.
  UpgradeTables::ATTRIBUTEUPGRADEOWNERSHIP[id][1] = 2;
  Assemble(WeaponTables::weapon_M9);
  const float trained = UpgradeTables::upgradeGroup_ReloadSpeed[1]->adjustmentAmount;
  EXPECT_EQ(Ratings::RELOADSPEEDMULTIPLIER[id], trained);
  // No Save is called, so the assembly itself must have written the multiplier.
  EXPECT_EQ(Saved(WeaponTables::weapon_M9)->reloadSpeedMultiplier, trained);
}

TEST_F(AssemblyTest, AnAlternateFinishIsHandledAsItsSourceWasTrained) {
  // Only the P90 is trained, while the golden one is assembled; the multiplier must then appear
  // under the golden one's own id.
  UpgradeTables::ATTRIBUTEUPGRADEOWNERSHIP[WeaponTables::weapon_P90->weaponID][1] = 2;
  AssembleOnRange(WeaponTables::weapon_P90_Gold);
  EXPECT_EQ(Ratings::RELOADSPEEDMULTIPLIER[WeaponTables::weapon_P90_Gold->weaponID],
            UpgradeTables::upgradeGroup_ReloadSpeed[1]->adjustmentAmount);
}

}  // namespace
