// What a player buys in the workshop, by taps.
#include "attachments/SimGUIFunctions.h"
#include "catalogue/AttachmentTables.h"
#include "catalogue/Ladders.h"
#include "catalogue/Ratings.h"
#include "catalogue/UpgradeTables.h"
#include "catalogue/WeaponConfig.h"
#include "catalogue/WeaponTables.h"
#include "economy/TimegateController.h"
#include "engine/math/Numbers.h"
#include "events/RequiredItem.h"
#include "events/WeaponOffers.h"
#include "profile/Achievements.h"
#include "profile/WeaponConfigFiles.h"
#include "screens/Fades.h"
#include "screens/TabBar.h"
#include "screens/popups/LargePopup.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"
#include "state/TutorialFlags.h"
#include "store/DeliveryPopups.h"
#include "upgrades/SimpleUpgradesScreen.h"
#include "upgrades/TrainingPopup.h"
#include "upgrades/UpgradeDisplay.h"
#include "upgrades/UpgradeTest.h"

namespace {

// Works the upgrade screen through taps on control paths and reads the outcome from labels, the
// player's money, the ratings and the weapon's config file. Own() first saves a profile with 100
// coins and 5000 prize money, which the sums in the tests start from. Each Program is a run of its
// own that begins with what was saved, so a second one shows whether a purchase outlives a
// restart.
class WorkshopTest : public UpgradeTest {
 protected:
  static void OpenWorkshop() {
    OpenShowcase();
    Tap("ShowcasePanel/BtnStandLdr/Button_Leaderboards");
    // The mode alone is not enough, since the screen may still be faded out. A failed ASSERT
    // leaves this helper but not the test that called it.
    ASSERT_TRUE(FramesUntil(
        [] { return GameFlow::CURRENTGAMEMODE == GameMode::Upgrades && !Menu<Fades>()->GetFadedOut(); }, 5));
    Frames(60);
  }

  static std::string Text(std::string_view path) {
    // A control that is not there reads as an empty text, so a comparison fails with a message
    // instead of following a null pointer.
    const auto shown = Find(path);
    return shown ? shown->Get<SpriteText>()->Text() : "";
  }
  static constexpr const char* Nothing = "NO UPGRADES AVAILABLE";
  static std::string Shown() { return Text("SU_UpgradeVariant/SU_ItemName"); }
  static std::string Price() { return Text("SimpleUgradesCash/SU_MoneyCost"); }
  static std::string Status() { return Text("SU_SetElements/Text_Fields/SU_UpgradePossibility"); }
  static bool IsBought() { return bool(Find("SU_PurchaseButtons/SimpleUpgradesPurchased")); }

  // The second tap comes while the question is on its way out.
  static void TapTwice(std::string_view path) {
    // The pixel is looked up once, before the first tap, because the button may be gone by the
    // second. Both taps are queued on one finger, and the frames after them let the purchase and
    // its animations finish.
    Finger finger;
    const Vector2 pixel = Finger::PixelOf(path);
    finger.Tap(pixel);
    finger.Tap(pixel);
    while (finger.IsBusy()) Frames();
    Frames(90);
  }
  static void PayCash() {
    // The first button only asks; the money goes when the question is confirmed. Its button A pays
    // with cash, button B with coins.
    Tap("SimpleUgradesCash/Button_BuyWithCash");
    TapTwice("ScreenBottomAlign/SUPC_PurchBtnA");
  }
  static void PayCoins() {
    Tap("SimpleUgradesCoins/Button_BuyWithCoins");
    TapTwice("ScreenBottomAlign/SUPC_PurchBtnB");
  }

  static bool Carries(Row<StoreItem> item) {
    // Reads the config file of the weapon in hand rather than the config in memory, so an item
    // counts once it has been saved. Rail attachments and upgrades are kept in separate lists, and
    // a list may be null.
    const auto config =
        StorageManager::loadConfig(WeaponConfigFiles::ConfigFile(*ActiveEquipment::ACTIVEWEAPON));
    for (const auto& names : {config->railAttachmentNames, config->upgradeNames}) {
      if (names && std::ranges::find(names, WeaponConfig::Text(item->shortNameOfItem)) != names.end())
        return true;
    }
    return false;
  }
};

TEST_F(WorkshopTest, BoughtAmmunitionIsLoadedAtOnceAndStays) {
  const int id = WeaponTables::weapon_G36K->weaponID;
  float damage = 0;
  Own(WeaponTables::weapon_G36K);
  Program([&] {
    OpenWorkshop();
    Tap("SU_NavButtons/Tab DAMAGE");
    EXPECT_EQ(Shown() + " " + Price(), "OVERPRESSURE 125");
    // Kept outside the two runs, so that the second one can also compare with the damage before
    // the purchase.
    damage = Ratings::DAMAGE[id];
    Tap("SimpleUgradesCash/Button_BuyWithCash");
    PressBack();  // thinks again
    EXPECT_EQ(Status(), "BUY UPGRADE");
    PayCash();
    EXPECT_TRUE(IsBought());
    // 5000 - 125: the question that was dismissed cost nothing, and the double tap paid once.
    EXPECT_EQ(Player::PrizeMoneyOwned(), 4875);
    EXPECT_GT(Ratings::DAMAGE[id], damage);
    Tap("SU_NavArrow/SU_NavArrowRight");
    EXPECT_EQ(Shown(), "FULL METAL JACKET");
    // A purchase can lower the price of the level after it, so the expected price is read from the
    // row only now.
    EXPECT_EQ(Price(), std::to_string(UpgradeTables::upgradeGroup_Ammunition[2]->priceOfItem));
  });
  Program([&] {
    OpenWorkshop();
    EXPECT_EQ(StorageManager::weaponConfig->ammunitionUpgrade, "Overpressure");
    EXPECT_GT(Ratings::DAMAGE[id], damage);
    Tap("SU_NavButtons/Tab DAMAGE");
    EXPECT_EQ(Shown(), "FULL METAL JACKET");
  });
}

TEST_F(WorkshopTest, TheWeaponThenHasTheRatingThatWasShown) {
  using A = AttachmentTables;
  Own(WeaponTables::weapon_AWSM);
  OpenWorkshop();
  // Pairs an item with the rating its preview is about. The arrays are held by reference, so they
  // give the value after the purchase. The order matters, because each item is previewed on top of
  // those bought before it.
  const std::pair<Row<StoreItem>, const Array<float>&> upgrades[] = {
      {A::attachment_Holographic, Ratings::ACCURACY},  // in place of its telescope
      {A::attachment_HeavyBipod, Ratings::STABILITY},
      {A::attachment_AFG, Ratings::STABILITY}};  // in place of the bipod
  for (const auto& [item, rating] : upgrades) {
    Menu<SimpleUpgradesScreen>()->DisplaySimpleUpgradeItem(item);
    Frames(60);
    // Taken before paying, since the promise has to be compared with what the weapon has
    // afterwards.
    const std::string shown = Menu<UpgradeDisplay>()->statProgress_SU->percentageText->Text();
    PayCoins();
    // The rating is rounded as on the bar, with halves going to the even number: 0.125 becomes 12,
    // not 13.
    EXPECT_EQ(shown, std::to_string(RoundHalfEven(rating[WeaponTables::weapon_AWSM->weaponID] * 100)))
        << item->nameOfItem;
  }
  Menu<SimpleUpgradesScreen>()->DisplaySimpleUpgradeItem(A::attachment_BipodForegrip);
  Frames(60);
  EXPECT_FALSE(Menu<UpgradeDisplay>()->extraInfoGroup_SU->IsActive()) << "no steadier than the present grip";
  const auto bar = Menu<UpgradeDisplay>()->statProgress_SU;
  EXPECT_EQ(bar->sliderForeground->GetColour().a, 0);
  EXPECT_EQ(bar->decscriptionText->Text(), "No statistical difference.");
}

TEST_F(WorkshopTest, APriceIsRedUntilThePlayerCanPayIt) {
  Own(WeaponTables::weapon_G36K);
  OpenWorkshop();
  Tap("SU_NavButtons/Tab DAMAGE");
  // One short of the price is red, the exact amount is enough. The money changes while the screen
  // is open, and a single frame must be enough for the label to follow.
  for (const auto& [money, price] : {std::pair(124, "[#E8452E]125"), {125, "125"}, {0, "[#E8452E]125"}}) {
    Player::PrizeMoneyOwned() = money;
    Frames();
    EXPECT_EQ(Price(), price) << money;
  }
  // The loop has left the player with 0, so the tap brings up a popup in place of the purchase
  // question.
  Tap("SimpleUgradesCash/Button_BuyWithCash");
  EXPECT_TRUE(Menu<LargePopup>()->IsGLPActive() && !Find("SUPurchaseConfirmation"));
}

TEST_F(WorkshopTest, ALevelOnItsWayIsNotPaidForAgainWithTheNextOne) {
  Own(WeaponTables::weapon_G36K);
  OpenWorkshop();
  Player::PrizeMoneyOwned() = 20'000;
  const std::pair<Row<StoreItem>, Row<StoreItem>> lines[] = {
      {UpgradeTables::attributeUpgrade_Incendiary, UpgradeTables::attributeUpgrade_Explosive},
      {AttachmentTables::attachment_NativeMag8, AttachmentTables::attachment_NativeMag10}};
  for (const auto& [level, next] : lines) {
    Menu<SimpleUpgradesScreen>()->DisplaySimpleUpgradeItem(level);
    // Worked out before paying, because the purchase itself changes the price of the next row.
    // With levels at 300 and 500, say, the second must cost 200 as soon as the first is ordered,
    // even though Wait leaves that one undelivered.
    const int step = next->priceOfItem - level->priceOfItem;
    PayCash();
    Tap("TimeGatePopup/Wait");
    EXPECT_EQ(next->priceOfItem, step) << level->nameOfItem;
  }
}

TEST_F(WorkshopTest, TrainingIsShownOnTheCertificate) {
  const int id = WeaponTables::weapon_G36K->weaponID;
  Own(WeaponTables::weapon_G36K);
  Program([&] {
    OpenWorkshop();
    Tap("SU_NavButtons/Tab SPEED");
    ASSERT_EQ(Shown(), "RELOAD TRAINING ");
    // The difference has to be taken now: after the purchase the row of the second level already
    // holds the reduced price.
    const int next = UpgradeTables::attributeUpgrade_ReloadSpeed2->priceOfItem -
                     UpgradeTables::attributeUpgrade_ReloadSpeed1->priceOfItem;
    PayCash();
    const auto certificate = Menu<TrainingPopup>();
    ASSERT_TRUE(certificate->GetTrainingPopupActive());
    const auto& bars = certificate->GetTrainingStatHolders();
    EXPECT_TRUE(bars[0]->GetSelected());
    // The certificate that follows a purchase is about the trained course alone, so bars 1 to 3
    // are locked while bar 0 is selected and its first chunk is filled to the full width.
    EXPECT_TRUE(bars[1]->GetLocked() && bars[2]->GetLocked() && bars[3]->GetLocked());
    EXPECT_FALSE(bars[1]->purchaseLocked->IsHidden());
    EXPECT_EQ(bars[0]->chunks[0].selected->Size().x, bars[0]->chunks[0].width);
    EXPECT_EQ(Player::PrizeMoneyOwned(), 4750);

    Tap("Shown_Both/StatReloading");  // a tap anywhere closes it
    EXPECT_FALSE(certificate->GetTrainingPopupActive());
    EXPECT_TRUE(IsBought());
    EXPECT_EQ(UpgradeTables::attributeUpgrade_ReloadSpeed2->priceOfItem, next);
  });
  Program([&] {
    OpenWorkshop();
    // After the restart the multiplier must be back in the rating table as well as in the config,
    // with the same value.
    EXPECT_EQ(Ratings::RELOADSPEEDMULTIPLIER[id],
              UpgradeTables::attributeUpgrade_ReloadSpeed1->adjustmentAmount);
    EXPECT_EQ(StorageManager::weaponConfig->reloadSpeedMultiplier, Ratings::RELOADSPEEDMULTIPLIER[id]);
  });
}

// A weapon on which everything but the last levels of accuracy and mastery was trained.
TEST_F(WorkshopTest, TheLastLevelsCertifyThePlayer) {
  std::vector<Row<StoreItem>> levels;
  for (const TrainingType course : TrainingCourses::All) {
    const auto& upgrades = TrainingCourses::LevelsOf(course)->upgrades;
    // Leaves out the last level of accuracy and five of mastery, which are the ones bought below.
    // The other courses are owned in full.
    const int missing = course == TrainingType::Accuracy ? 1 : course == TrainingType::Mastery ? 5 : 0;
    for (int i = 0; i < upgrades.Length() - missing; ++i) levels.emplace_back(upgrades[i]);
  }
  Own(WeaponTables::weapon_G36K, levels);
  Program([] {
    OpenWorkshop();
    const auto certificate = Menu<TrainingPopup>();
    const auto bar = [&](TrainingType course) {
      // The holders are indexed by the enum value, so their order has to match that of
      // TrainingType.
      return certificate->GetTrainingStatHolders()[static_cast<size_t>(course)];
    };
    Player::PrizeMoneyOwned() = 100'000;
    Tap("SU_NavButtons/Tab SPEED");
    // The reload course is complete and mastery stays closed while a level of accuracy is missing,
    // so this tab has nothing to sell.
    EXPECT_EQ(Shown(), Nothing);  // mastery comes last
    Tap("SU_NavButtons/Tab ACCURACY");
    PayCash();
    // The last level of accuracy certifies that course. Mastery can be bought from now on, yet its
    // bar is locked on this certificate, which belongs to accuracy.
    EXPECT_FALSE(bar(TrainingType::Accuracy)->purchaseCertified->IsHidden());
    EXPECT_TRUE(bar(TrainingType::Mastery)->GetLocked());
    PressBack();

    Tap("SU_NavButtons/Tab SPEED");
    const auto achievement =
        std::ranges::find(Achievements::Container(), "NoSpoon", &LocalAchievement::shortNameOfItem);
    for (int level = 1; level <= 5; ++level) {
      ASSERT_EQ(Shown(), "MASTERY TRAINING ");
      PayCash();
      // Levels 1 to 4 must neither complete the certificate nor unlock the achievement; both
      // happen with the fifth. The popup has to be closed before the arrow below it can be tapped,
      // and after the fifth level there is no arrow left.
      EXPECT_EQ(Find("TrainingPopup/Alignment/Shown_Complete") != nullptr, level == 5);
      EXPECT_EQ(achievement->isUnlocked, level == 5);
      PressBack();
      if (level < 5) Tap("SU_NavArrow/SU_NavArrowRight");
    }
    EXPECT_FALSE(Find("SU_NavArrow/SU_NavArrowRight"));
  });
}

TEST_F(WorkshopTest, TheFirstUpgradeOfABeginnerLeadsBackToTheCompetition) {
  Own(WeaponTables::weapon_G36K);
  Program([] {
    OpenWorkshop();
    // Marks the upgrade lesson as the one in progress, which is what makes the purchase lead away
    // from the workshop.
    TutorialFlags::Begin(&Taught::upgrade);
    Tap("SU_NavButtons/Tab DAMAGE");
    PayCash();
    EXPECT_TRUE(IsBought()) << "while the screen is still seen";
    // The mode changes before the new screen has faded in, so the ladder is checked first and the
    // end of the fade is awaited separately.
    ASSERT_TRUE(FramesUntil([] { return IsRange(GameFlow::CURRENTGAMEMODE); }, 10));
    EXPECT_EQ(GameFlow::CURRENTACTIVELADDER, Ladders::ladder_Default_Competition_3);
    EXPECT_TRUE(FramesUntil([] { return !Menu<Fades>()->GetFadedOut(); }, 10));
  });
}

TEST_F(WorkshopTest, TheEngineersOfferLeadsThereFromTheEventMap) {
  Own(WeaponTables::weapon_G36K);
  Program([] {
    OpenShowcase();
    GoToMap();
    Menu<WeaponOffers>()->LaunchUpgradeOffer();
    Frames(60);
    Tap("DialoguePopup/ScreenBottomAlign/DPW_2BTN_Right");
    ASSERT_TRUE(FramesUntil(
        [] { return GameFlow::CURRENTGAMEMODE == GameMode::Upgrades && !Menu<Fades>()->GetFadedOut(); }, 5));
    Frames(60);
    EXPECT_EQ(Screen(), "SimpleUpgradesUI");
    // The offer must open the workshop at the upgrade it was about, without a tap on any tab.
    EXPECT_EQ(Shown(), "OVERPRESSURE");
  });
}

TEST_F(WorkshopTest, TheEngineerOffersWhatIsLeftAndNothingMoreAfterThat) {
  const Row<Weapon> pistol = WeaponTables::weapon_M9;
  Own(pistol);
  Program([&] {
    OpenShowcase();
    // Writes ownership straight into the tables for this pistol. Without sights in the first call,
    // they remain the one kind of attachment still to be had.
    const auto own = [&](bool withSights) {
      for (const auto& items : {AttachmentTables::ATTACHMENTS, AttachmentTables::NATIVEMAGAZINES}) {
        for (const Row<Attachment>& item : items) {
          if (withSights || !IsSight(item->attachmentType)) item->itemPurchaseStatus[pistol->weaponID] = 1;
        }
      }
    };
    for (const Row<UpgradeBundle>& line : UpgradeTables::UPGRADEBUNDLES) {
      // Ownership of a training line is the number of levels reached, so its length means that all
      // are trained.
      UpgradeTables::ATTRIBUTEUPGRADEOWNERSHIP[pistol->weaponID][line->indexReference] =
          line->upgrades.Length();
    }
    own(false);
    Menu<WeaponOffers>()->LaunchUpgradeOffer();
    Frames(60);
    Tap("DialoguePopup/ScreenBottomAlign/DPW_2BTN_Right");
    ASSERT_TRUE(FramesUntil(
        [] { return GameFlow::CURRENTGAMEMODE == GameMode::Upgrades && !Menu<Fades>()->GetFadedOut(); }, 5));
    // Sights need a rail on this pistol, so the mount that carries them is offered first.
    EXPECT_EQ(Shown(), "PISTOL MOUNT") << "which comes before the sights";

    // The mount itself was never bought. Once the sights are owned it no longer counts as
    // something left to offer, and no dialogue may open.
    own(true);
    Menu<WeaponOffers>()->LaunchUpgradeOffer();
    Frames(60);
    EXPECT_FALSE(Menu<TabBar>()->IsDialogueActive());
  });
}

TEST_F(WorkshopTest, ARailOpensTheWayForSightsWhichThePilotBrings) {
  Own(WeaponTables::weapon_M9);
  Program([] {
    OpenWorkshop();
    Tap("SU_NavButtons/Tab ESSENTIAL");
    ASSERT_EQ(Shown() + " " + Price(), "PISTOL MOUNT 1000");
    EXPECT_FALSE(Find("SU_NavArrow/SU_NavArrowRight"));  // nothing else fits without it
    PayCash();
    EXPECT_TRUE(Find("SU_NavArrow/SU_NavArrowRight"));

    Tap("SU_NavButtons/Tab ACCURACY");
    while (Shown() == "ACCURACY TRAINING ") Tap("SU_NavArrow/SU_NavArrowRight");
    ASSERT_EQ(Shown() + " " + Price(), "HOLOGRAPHIC SIGHTS 2750");
    PayCash();
    Tap("TimeGatePopup/Wait");
    // The sights are paid for but still on their way: they are not on the weapon, and they cannot
    // be bought a second time either.
    EXPECT_FALSE(Carries(AttachmentTables::attachment_Holographic));
    EXPECT_FALSE(Find("SimpleUgradesCash/Button_BuyWithCash"));
    EXPECT_EQ(Status(), "UPGRADE PURCHASED");
    Tap("SU_PurchaseButtons/SimpleUgradesDeliver");
    Tap("TimeGatePopup/Now");
    EXPECT_TRUE(IsBought());
    EXPECT_FALSE(Menu<UpgradeDisplay>()->simpleUpgradesPlane->IsActive()) << "it has come";
    // 5000 - 1000 for the mount - 2750 for the sights. Having them at once took one of the 100
    // coins.
    EXPECT_EQ(Player::PrizeMoneyOwned(), 1250);
    EXPECT_EQ(Player::CoinsOwned(), 99);
  });
  Program([] {
    OpenWorkshop();
    EXPECT_TRUE(Carries(UpgradeTables::upgradeAttachment_PistolMount));
    EXPECT_TRUE(Carries(AttachmentTables::attachment_Holographic));
    EXPECT_EQ(ActiveEquipment::ACTIVESCOPE, AttachmentTables::attachment_Holographic);
  });
}

// Wherever the player is when it comes, and whatever he holds.
TEST_F(WorkshopTest, WhatThePilotBringsGoesOnTheWeaponThatItWasBoughtFor) {
  const Row<Weapon> rifle = WeaponTables::weapon_G36K, pistol = WeaponTables::weapon_M9;
  const Row<StoreItem> rounds = UpgradeTables::attributeUpgrade_Explosive,
                       magazine = AttachmentTables::attachment_NativeMag10;
  // Own() also equips, so the rifle, being the last, is the weapon in hand when the next run
  // starts.
  Own(pistol);
  Own(rifle);
  Program([&] {
    OpenWorkshop();
    Player::PrizeMoneyOwned() = 100'000;
    for (const auto& item : {rounds, magazine}) {
      Menu<SimpleUpgradesScreen>()->DisplaySimpleUpgradeItem(item);
      PayCash();
      // Only the question about the rounds is answered. The run ends while the one about the
      // magazine is open, and that order must survive too.
      if (item == rounds) Tap("TimeGatePopup/Wait");
    }
    EXPECT_FALSE(Carries(magazine));
  });  // with the other question still open
  Program([&] {
    StartGame();
    // The pistol is in hand when the deliveries arrive, so they cannot simply go to the active
    // weapon.
    Equipping::EquipWeapon(pistol);
    Player::Save();
  });
  Program([&] {
    OpenWorkshop();
    // Moves the calendar a day ahead so that both orders are due, then has the controller look
    // again.
    Time::calendar += 24 * 3600;
    TimegateController::present->RepeatStatus();
    std::string told;
    for (int i = 0; i < 2; ++i) {
      Frames(60);
      told += Text("ScreenBottomAlign/TGC_PurchGunNameLabel") + " ";
      // Closing one message makes way for the next, so the two names are collected in the order of
      // delivery.
      Menu<DeliveryPopups>()->CloseGateUnlock();
    }
    EXPECT_EQ(told, "Explosive 40 Round Magazine ");
    // Carries() looks at the weapon in hand, which is still the pistol here.
    EXPECT_FALSE(Carries(magazine)) << "which is the rifle's";
    Equipping::EquipWeapon(rifle);
    Player::Save();
  });
  Program([&] {
    OpenShowcase();
    Frames(60);
    EXPECT_TRUE(Carries(magazine));
    // Some points may be null, and those that exist must have their indicator switched off in the
    // showcase.
    for (const auto& point : UpgradeLists::WeaponPoints()->attachIndicators)
      EXPECT_FALSE(point && point->indRoot->IsActive()) << "a mark on the weapon that is shown off";
    EXPECT_EQ(StorageManager::weaponConfig->ammunitionUpgrade, rounds->shortNameOfItem);
    // The row was stored as a general StoreItem, so it is turned back into an AttributeUpgrade to
    // reach the amount.
    EXPECT_EQ(Ratings::AMMUNITIONDAMAGEBONUS[rifle->weaponID],
              rounds.As<AttributeUpgrade>()->adjustmentAmount);
  });
}

TEST_F(WorkshopTest, NothingIsSoldForAMountThatWasTakenOff) {
  // Own() records the mount as bought but does not fit it. The tab must then neither sell it again
  // nor offer accessories that would need it.
  Own(WeaponTables::weapon_M9, {UpgradeTables::upgradeAttachment_PistolMount});
  OpenWorkshop();
  Tap("SU_NavButtons/Tab ESSENTIAL");
  EXPECT_EQ(Shown(), Nothing);
}

TEST_F(WorkshopTest, AnAccessoryGoesBelowWhateverIsThere) {
  Own(WeaponTables::weapon_M249);
  OpenWorkshop();
  const Row<StoreItem> bipod = AttachmentTables::attachment_HeavyBipod,
                       lamp = AttachmentTables::attachment_FlashlightPistol;
  // Both go below the barrel, so the lamp, bought second, takes the place of the bipod.
  for (const auto& item : {bipod, lamp}) {
    Menu<SimpleUpgradesScreen>()->DisplaySimpleUpgradeItem(item);
    PayCoins();
  }
  EXPECT_FALSE(Carries(bipod));
  EXPECT_TRUE(Carries(lamp));
}

TEST_F(WorkshopTest, CoinsBuyWhatIsShown) {
  Own(WeaponTables::weapon_G36K);
  Program([] {
    OpenWorkshop();
    // Opens the cash question for another item and backs out of it. Nothing of it may linger when
    // coins are paid for the flashlight afterwards.
    Tap("SimpleUgradesCash/Button_BuyWithCash");
    PressBack();
    Tap("SU_NavButtons/Tab ESSENTIAL");
    ASSERT_EQ(Shown(), "PISTOL FLASHLIGHT");
    PayCoins();
    EXPECT_TRUE(IsBought());
    EXPECT_EQ(Player::CoinsOwned(), 99);
    // Paying with coins takes one of them and leaves the prize money alone.
    EXPECT_EQ(Player::PrizeMoneyOwned(), 5000);
    EXPECT_TRUE(Carries(AttachmentTables::attachment_FlashlightPistol));
    EXPECT_EQ(ActiveEquipment::ACTIVEFLASHLIGHT, AttachmentTables::attachment_FlashlightPistol);
  });
}

// Which counts as owning every attachment.
TEST_F(WorkshopTest, AnAlternateFinishIsOfferedNoAttachments) {
  Own(WeaponTables::weapon_DESERTEAGLE_Gold);
  Program([] {
    OpenWorkshop();
    for (const char* const tab : {"ESSENTIAL", "STABILITY", "CAPACITY"}) {
      Tap(fmt::format("SU_NavButtons/Tab {}", tab));
      EXPECT_EQ(Shown(), Nothing) << tab;
    }
  });
}

TEST_F(WorkshopTest, AMountWithoutRailsOpensNoWayForSights) {
  Own(WeaponTables::weapon_AK47);
  Program([] {
    OpenWorkshop();
    const Row<StoreItem> ordered = UpgradeTables::upgradeAttachment_WARSAW_SidewinderRDS;
    // Called for its effect, not its result: it makes the scope the item that is asked for, which
    // FindRails then takes into account.
    RequiredItem::GetItemOwnership("Scope");  // for which an event asks
    TimegateController::present->AddGatedItem(ordered);
    // An ordered mount counts as the answer to that need. When the order is withdrawn, the search
    // settles on a different mount.
    Menu<UpgradeLists>()->FindRails();
    EXPECT_EQ(Menu<UpgradeLists>()->scopeUpgrade, ordered) << "nobody needs another one";
    TimegateController::present->RemovePendingItem(ordered, WeaponTables::weapon_AK47->weaponID);
    Menu<UpgradeLists>()->FindRails();
    EXPECT_EQ(Menu<UpgradeLists>()->scopeUpgrade, UpgradeTables::upgradeAttachment_WARSAW_PSO1);
    Tap("SU_NavButtons/Tab ESSENTIAL");
    Tap("SU_NavArrow/SU_NavArrowRight");
    PayCoins();
    ASSERT_TRUE(Carries(UpgradeTables::upgradeAttachment_WARSAW_SidewinderRDS));
    Tap("SU_NavButtons/Tab ACCURACY");
    // Goes through the whole tab to show that it holds nothing but training. The loop stops at the
    // last item before checking it, hence the check after it.
    while (Find("SU_NavArrow/SU_NavArrowRight")) {
      ASSERT_EQ(Shown(), "ACCURACY TRAINING ");
      Tap("SU_NavArrow/SU_NavArrowRight");
    }
    EXPECT_EQ(Shown(), "ACCURACY TRAINING ");
  });
}

TEST_F(WorkshopTest, WhoeverNeedsASightIsShownTheRailForIt) {
  Own(WeaponTables::weapon_M1GARAND, {UpgradeTables::upgradeAttachment_RailMicro});  // in his drawer
  Program([] {
    OpenWorkshop();
    // Asks for a sight that has no rail to sit on. The screen answers with the mount that is
    // needed first, because the micro rail is owned but not fitted.
    Menu<SimpleUpgradesScreen>()->DisplaySimpleUpgradeItem(AttachmentTables::attachment_CompactVariable);
    EXPECT_EQ(Shown(), "M1 GARAND SIDE MOUNT");
    Tap("SU_NavButtons/Tab STABILITY");
    EXPECT_EQ(Shown(), "MEDIUM SUPPRESSOR") << "the first that needs none";
  });
}

TEST_F(WorkshopTest, AccessoriesShareTheOnlyRail) {
  Own(WeaponTables::weapon_TMP);
  Program([] {
    OpenWorkshop();
    Tap("SU_NavButtons/Tab ESSENTIAL");
    PayCoins();
    EXPECT_TRUE(Carries(AttachmentTables::attachment_FlashlightPistol));
    // The second light replaces the first without a question, and the file must list the new one
    // and no longer the old.
    Tap("SU_NavArrow/SU_NavArrowRight");
    PayCoins();
    EXPECT_TRUE(Carries(AttachmentTables::attachment_Flashlight));
    EXPECT_FALSE(Carries(AttachmentTables::attachment_FlashlightPistol));
  });
}

}  // namespace
