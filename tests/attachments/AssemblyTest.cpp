#include "attachments/WeaponInit.h"
#include "catalogue/Ladders.h"
#include "profile/WeaponStatistics.h"
#include "range/LoanedWeapon.h"
#include "support/WeaponTest.h"

namespace {

using S = StorageManager;
using Names = std::vector<std::string>;

class AssemblyTest : public WeaponTest {
 protected:
  static Shared<WeaponConfig> Usual(Row<Weapon> weapon) {
    return ConfigPoints::Separate(*weapon->defaultConfig);
  }

  // A range holds the weapon in a rig of its own, and no control object is there.
  Ref<WeaponInit> AssembleOnRange(Row<Weapon> weapon) {
    if (control) DestroyNow(control);
    G::TakeWeapon(weapon);
    G::SetGameMode(GameMode::SimpleRange);
    const auto gun = NewObject("Gun");
    gun->Retag("Gun");
    const auto pivot = NewObject("Unsighted_Pivot", NewObject("ParentPivot", gun));
    G::LoadGunMesh(weapon)->SetParent(pivot);
    const auto assembly = gun->Add<WeaponInit>();
    assembly->InitAttachments();
    return assembly;
  }
};

TEST_F(AssemblyTest, WhatIsMountedComesBackFromTheSavedFile) {
  for (const Row<Attachment> item : G::ATTACHMENTS) Own(item);
  for (const Row<UpgradeAttachment> item : G::UPGRADEATTACHMENTS) Own(item);
  const struct {
    Row<Weapon> weapon;
    std::function<void()> modify;
    Names mounts, attached;
  } cases[] = {
      {G::weapon_M9, [&] { Fit("A_Barrel", G::attachment_SMGSuppressor); }, {}, {"A_Barrel: SMGSuppressor"}},
      {G::weapon_AWSM,
       [&] { Fit("A_PRail_Down", G::attachment_Bipod); },
       {},
       {"A_PRail_Down: Bipod", "A_PRail_Up: UTGScope"}},
      // The rails come back in another order than they were mounted in.
      {G::weapon_MP5A3,
       [&] {
         Fit("Up_2Grip", G::upgradeAttachment_TriGrooved);
         Fit("Up_1Scope", G::upgradeAttachment_MP5Mount);
         Fit("A_UPRail002Up_2Grip", G::attachment_Laser);
         Fit("A_UPRail1Up_1Scope", G::attachment_ACOG);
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
    for (int i = 0; i < config->railNames.Length(); ++i) {
      const auto point = mounted->attachIndicators[static_cast<size_t>(i)];
      ASSERT_EQ(point ? point->attachPoint->Name() : "", *config->railNames[i]);
      if (point) EXPECT_EQ(bool(point->attachedObject), *config->railAttachmentNames[i] != "");
    }
    EXPECT_FALSE(Logged("discrepancy"));
  }
  EXPECT_EQ(G::ACTIVESCOPE, G::attachment_ACOG);
}

TEST_F(AssemblyTest, OnlyWhatThePlayerOwnsIsMounted) {
  const auto config = Usual(G::weapon_AWSM);
  config->railAttachmentNames[4] = "Bipod";
  Save(G::weapon_AWSM, config);
  G::attachment_UTGScope->itemPurchaseStatus = Array<int>::OfLength(G::WEAPONS.Length());
  Own(G::attachment_Bipod);
  Assemble(G::weapon_AWSM);
  EXPECT_EQ(Attached(*S::weaponConfig), Names{"A_PRail_Down: Bipod"});
}

TEST_F(AssemblyTest, AConfigurationThatDoesNotServeGivesWayToTheUsualOne) {
  const Row<Weapon> weapon = G::weapon_MP5A3;
  const auto saved = [&](const std::function<void(WeaponConfig&)>& change) {
    const auto config = Usual(weapon);
    config->camouflageTexture = "Arctic";
    config->reloadSpeedMultiplier = 1.5f;
    change(*config);
    Save(weapon, config);
  };
  const struct {
    const char* what;
    std::function<void()> write;
    bool keepsChoices;
  } cases[] = {
      {"no file", [] {}, false},
      {"damaged file", [&] { S::WriteStringToFile("damaged", G::ConfigFile(*weapon)); }, false},
      {"another kind of record",
       [&] {
         S::weaponStatistics = Shared<WeaponStatistics>::Make();
         S::saveStats(G::ConfigFile(*weapon));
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
    S::RemoveAllFiles();
    S::weaponConfig = Usual(G::weapon_AWSM);  // of the weapon before
    each.write();
    Assemble(weapon);
    for (const auto& config : {S::weaponConfig, Saved(weapon)}) {
      ASSERT_TRUE(config);
      EXPECT_EQ(config->railNames.Length(), 3);
      EXPECT_EQ(config->upgradeRails[1], "Up_2Grip");
      EXPECT_EQ(config->versionReference, 2);
      EXPECT_EQ(config->camouflageTexture, each.keepsChoices ? "Arctic" : "");
      EXPECT_EQ(config->reloadSpeedMultiplier, each.keepsChoices ? 1.5f : 1);
    }
    EXPECT_EQ(G::ACTIVEWEAPONCONFIG, S::weaponConfig);
  }
}

TEST_F(AssemblyTest, AFoldedStockAndAnotherBarrelAreNoErrors) {
  const auto stock = Usual(G::weapon_MP5A3);
  stock->nativeStock = "!A_MP5A3_STOCK#";
  EXPECT_FALSE(WeaponInit::TestForConfigErrors(*stock, *G::weapon_MP5A3->defaultConfig));
  const auto barrel = Usual(G::weapon_460XVR);
  barrel->customComponents[0] = "BarrelLevel3";
  EXPECT_FALSE(WeaponInit::TestForConfigErrors(*barrel, *G::weapon_460XVR->defaultConfig));
}

TEST_F(AssemblyTest, AStockComesBackAsItWasLeft) {
  Assemble(G::weapon_MP5A3);
  EXPECT_FALSE(mounted->nativeStockRoot->Get<Attachment_BaseLogic>()->isDeployed);
  mounted->nativeStockRoot->Get<Attachment_BaseLogic>()->OnDeploy();
  Save(G::weapon_MP5A3);
  Assemble(G::weapon_MP5A3);
  EXPECT_FALSE(Logged("discrepancy"));
  EXPECT_TRUE(mounted->nativeStockRoot->Get<Attachment_BaseLogic>()->isDeployed);

  Own(G::attachment_ARStock);
  Fit("A_Stock", G::attachment_ARStock);
  const auto another = [] { return Find("A_S_ARStock(Clone)")->Get<Attachment_BaseLogic>(); };
  another()->OnDeploy();
  for (int visit = 0; visit < 2; ++visit) {
    Save(G::weapon_MP5A3);
    Assemble(G::weapon_MP5A3);
    EXPECT_TRUE(another()->isDeployed);
  }
}

TEST_F(AssemblyTest, ALoanLeavesThePlayersFileAndItselfAsTheyAre) {
  const Row<Weapon> weapon = G::weapon_P90;
  const auto own = Usual(weapon);
  own->camouflageTexture = "Arctic";
  Save(weapon, own);
  LoanedWeapon::SetLoanedWeapon(4, 1);
  ASSERT_EQ(LoanedWeapon::GetLoanedWeapon(), weapon);
  const auto loan = LoanedWeapon::GetLoanedConfig(1);
  loan->railNames = {"", "A_Barrel"};  // no longer fits
  LoanedWeapon::isUsingLoanedWeapon = true;
  G::SelectLadder(Ladders::ladder_Default_Daily);
  Assemble(weapon);
  LoanedWeapon::isUsingLoanedWeapon = false;
  EXPECT_EQ(S::weaponConfig->railNames.Length(), 6);
  EXPECT_EQ(loan->railNames.Length(), 2);
  EXPECT_EQ(Saved(weapon)->camouflageTexture, "Arctic");
}

TEST_F(AssemblyTest, ARangeMovesWhatSitsOnTheSlideAndKeepsItsSavedName) {
  Own(G::attachment_Laser);
  const auto config = Usual(G::weapon_KSG);
  config->railAttachmentNames[4] = "Laser";
  Save(G::weapon_KSG, config);
  AssembleOnRange(G::weapon_KSG);
  const auto laser = Find("A_PRail_Down/A_P_Laser(Clone)");
  ASSERT_TRUE(laser);
  EXPECT_EQ(laser->Parent()->Parent()->Name(), "Z_Slide_Range");
  EXPECT_EQ(Attached(*S::weaponConfig), Names{"Z_SlideRoot/Z_Slide/A_PRail_Down: Laser"});
}

TEST_F(AssemblyTest, TrainingThatTheFileLacksIsSaved) {
  const int id = G::weapon_M9->weaponID;
  G::ATTRIBUTEUPGRADEOWNERSHIP[id][1] = 2;
  Assemble(G::weapon_M9);
  const float trained = G::upgradeGroup_ReloadSpeed[1]->adjustmentAmount;
  EXPECT_EQ(G::RELOADSPEEDMULTIPLIER[id], trained);
  EXPECT_EQ(Saved(G::weapon_M9)->reloadSpeedMultiplier, trained);
}

TEST_F(AssemblyTest, AnAlternateFinishIsHandledAsItsSourceWasTrained) {
  G::ATTRIBUTEUPGRADEOWNERSHIP[G::weapon_P90->weaponID][1] = 2;
  AssembleOnRange(G::weapon_P90_Gold);
  EXPECT_EQ(G::RELOADSPEEDMULTIPLIER[G::weapon_P90_Gold->weaponID],
            G::upgradeGroup_ReloadSpeed[1]->adjustmentAmount);
}

}  // namespace
