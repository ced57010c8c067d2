// The engineer's lessons, as a player taps through them: workshop, training and simulator.
#include "catalogue/UpgradeTables.h"
#include "catalogue/WeaponConfig.h"
#include "economy/Equipping.h"
#include "game/MenuInterface.h"
#include "profile/WeaponConfigFiles.h"
#include "range/RunLifecycle.h"
#include "state/ActiveEquipment.h"
#include "state/TutorialFlags.h"
#include "support/LessonTest.h"
#include "upgrades/UpgradeFitting.h"

namespace {

// Walks through the engineer's lessons by tapping the real menus and compares the tutorial's step,
// the dialogue and the pointer's hint along the way. Begin sets the step and the money and goes on
// to the showcase, where most of the tests start. From there they follow the hints, turn offers
// down or change the weapon, and check where the tutorial goes next. Since the step lies in the
// menu's own handler, a test can put it back at will with GoBackTo.
class EngineersLessonsTest : public LessonTest {
 protected:
  // At the showcase, when the tutorial has come so far.
  static void Begin(int step) {
    // The order matters: the start comes first, so that money and step are laid over it, and the
    // step is set before the tap that leads to the showcase, so that the lesson is due on arrival.
    StartBehindTutorial();
    Player::PrizeMoneyOwned() = 5000;
    GoBackTo(step);
    Tap("LandingPanel/BtnStandNxt/Button_Next");
    Frames(60);
  }
  // Writes the step and nothing more; no lesson is started by it.
  static void GoBackTo(int step) { Menu<TutorialLink>()->tutorialHandler->tutorialEventIndex = step; }

  // What the present pointer says.
  static std::string Hint() {
    // An empty answer also means that no pointer is present, which is how the tests check that it
    // has gone.
    const auto popup = Menu<TutorialPopups>()->PresentPointerPopup();
    return popup ? popup->bodyText->Text() : "";
  }
  static void AwaitHint(std::string_view wanted) {
    // A hint that doesn't come is reported with the one shown instead, and the test goes on. The
    // frames after it let the screen settle before the next tap.
    EXPECT_TRUE(FramesUntil([&] { return Hint() == wanted; }, 10)) << wanted << ", not " << Hint();
    Frames(60);
  }

  static constexpr const char* Buy = "SimpleUgradesCash/Button_BuyWithCash";
  static constexpr const char* Pay = "ScreenBottomAlign/SUPC_PurchBtnA";
};

TEST_F(EngineersLessonsTest, TheFirstUpgradeIsTriedInTheCompetition) {
  Begin(TutorialIndex::Upgrading);
  EXPECT_EQ(Asked(), "UPGRADE");
  Agree();
  EXPECT_EQ(Hint(), "Tap here to upgrade your weapon.");
  // Taps a way that the lesson keeps shut; the screen must stay the same.
  Tap("ShowcasePanel/BtnStandNxt/Button_Next");
  EXPECT_EQ(Screen(), "MenuUI") << "only the workshop is open";
  Tap("ShowcasePanel/BtnStandLdr/Button_Leaderboards");
  AwaitHint("Tap here to buy.");
  // The hint goes with the tap on what it points at and must return when the player steps back
  // without buying.
  TapPointer("RangeTutorialPopupThin");
  EXPECT_EQ(Hint(), "");
  PressBack();  // thinks again
  EXPECT_EQ(Hint(), "Tap here to buy.");
  Tap(Buy);
  Tap(Pay);
  EXPECT_TRUE(IsAsked("NICE UPGRADE"));
  EXPECT_EQ(Step(), TutorialIndex::QualifierAgain);
  EXPECT_EQ(GameFlow::CURRENTGAMEMODE, GameMode::ActionRange);
  Agree();
  EXPECT_EQ(Hint(), "");
  EXPECT_TRUE(TutorialFlags::BEATABLETUT);
  // Ends the run directly instead of shooting it; the tutorial has to move on and clear the flags
  // of both competitions.
  Range<RunLifecycle>()->EndRun();
  Frames(60);
  EXPECT_EQ(Step(), TutorialIndex::FirstTraining);
  EXPECT_FALSE(TutorialFlags::BEATABLETUT || TutorialFlags::UNBEATABLETUT);
}

TEST_F(EngineersLessonsTest, TheFirstTrainingBeginsOnTheMap) {
  // Multiplied before it is divided, so that whole numbers lose little: a height of 1080 gives
  // 2400.
  Screen::width = Screen::height * 20 / 9;  // as a long phone's
  Begin(100);
  GoToMap();
  // This text has to open the engineer's dialogue, ahead of the words on weapon skills, as checked
  // below.
  TutorialFlags::JudgeTournament("Nicely done!\n\n");
  GoBackTo(TutorialIndex::FirstTraining);
  // GoBackTo has changed the step while the map is already open, so the handler is asked here to
  // look at it.
  Menu<TutorialLink>()->tutorialHandler->CheckActivation();
  EXPECT_TRUE(IsAsked("TIME FOR TRAINING"));
  EXPECT_TRUE(Menu<DialoguePopups>()->dpwText->Text().starts_with("Nicely done!\n\nWeapon skills"));
  Agree();
  EXPECT_EQ(Hint(), "Tap back to go to the showcase.");
  Tap("TabBar/BackBtn/TB_BackButton");
  AwaitHint("Tap upgrades to upgrade your weapon.");
  EXPECT_EQ(Asked(), "") << "the engineer has spoken already";
  const auto workshop = Find("ShowcasePanel/BtnStandLdr/Button_Leaderboards");
  const float arrow = Find("RangeTutorialPopup/RTP_Pointer")->Position().x;
  // On the wide screen the arrow must still point at the button: at most half the button's width
  // from its middle, so 100 for a width of 200.
  EXPECT_NEAR(arrow, workshop->Position().x, workshop->Get<Button>()->Size().x / 2);
  TapPointer("RangeTutorialPopup");
  AwaitHint("Tap here to buy.");
  Tap(Buy);
  Tap(Pay);
  // Paying alone doesn't finish the lesson; the step changes when the certificate is closed.
  EXPECT_EQ(Step(), TutorialIndex::FirstTraining);
  Tap("Shown_Both/StatReloading");  // closes the certificate
  EXPECT_EQ(Step(), TutorialIndex::ActionEvent);
  const Row<AttributeUpgrade> level = UpgradeTables::attributeUpgrade_Accuracy1;
  EXPECT_EQ(UpgradeTables::ATTRIBUTEUPGRADEOWNERSHIP[WeaponTables::weapon_M9->weaponID][level->bundleID], 1);
}

// Nothing else is open to the player meanwhile.
TEST_F(EngineersLessonsTest, WhoHasNothingToBuyIsLetGo) {
  // Overrides the 5000 that Begin hands out, so that money is what is lacking.
  const auto isPoor = [] { Player::PrizeMoneyOwned() = 1; };
  const auto isTrained = [] {
    const UpgradeBundle& accuracy = *UpgradeTables::upgradeBundle_Accuracy;
    // Sets the level owned to the number of levels there are, so no accuracy upgrade is left to
    // buy, although the money would do.
    UpgradeTables::ATTRIBUTEUPGRADEOWNERSHIP[WeaponTables::weapon_M9->weaponID][accuracy.indexReference] =
        accuracy.upgrades.Length();
    Menu<UpgradeFitting>()->FitUpgrade(UpgradeTables::upgradeAttachment_PistolMount);  // sights are for sale
  };
  // Each row gives the step to start from, the step expected after a visit to the workshop, and
  // how to make buying impossible. The last two rows differ in the reason alone, poor or fully
  // trained, and must end alike.
  const struct {
    int step, next;
    std::function<void()> prepare;
    const char *asked, *hint;  // back at the showcase
  } cases[] = {
      {TutorialIndex::Upgrading, TutorialIndex::QualifierAgain, isPoor, "", "Tap 'Next' to go to the range"},
      {TutorialIndex::FirstTraining, TutorialIndex::ActionEvent, isPoor, "ACTION EVENTS", ""},
      {TutorialIndex::FirstTraining, TutorialIndex::ActionEvent, isTrained, "ACTION EVENTS", ""}};
  for (const auto& row : cases) {
    Program([&] {
      Begin(row.step);
      // Has to follow Begin, which sets the money, and come before the workshop is entered.
      row.prepare();
      Agree();
      Tap("ShowcasePanel/BtnStandLdr/Button_Leaderboards");
      // The step must move on by the visit itself, as nothing is bought here.
      EXPECT_TRUE(FramesUntil([&] { return Step() == row.next; }, 10)) << Hint();
      EXPECT_EQ(Hint(), "");
      PressBack();
      Frames(60);
      EXPECT_EQ(Asked(), row.asked);
      EXPECT_EQ(Hint(), row.hint);
    });
  }
}

TEST_F(EngineersLessonsTest, AnOfferIsTakenOrNotBeforeThePraise) {
  // The left button turns the offer down and the right one takes it; both ways must lead to the
  // same praise and the same next step.
  for (const bool isTaken : {false, true}) {
    Program([&] {
      Begin(TutorialIndex::SecondUpgrade);
      EXPECT_EQ(Asked(), "CAPACITY TRAINING");
      Tap(fmt::format("DialoguePopup/ScreenBottomAlign/DPW_2BTN_{}", isTaken ? "Right" : "Left"));
      if (isTaken) {
        // Waits for the fade as well as the step, since taps and checks on the screen need it to
        // be open again.
        ASSERT_TRUE(FramesUntil(
            [] { return Step() == TutorialIndex::EndOfTraining && !Menu<Fades>()->GetFadedOut(); }, 10));
        Frames(60);
        EXPECT_EQ(Menu<SimpleUpgradesScreen>()->activeUpgradeMode, UpgradeList::Capacity);
        Tap("TabBar/BackBtn/TB_BackButton");
      }
      EXPECT_TRUE(IsAsked("CERTIFICATE MASTERY"));
      EXPECT_TRUE(TutorialFlags::TUTCAPASPARKLE);
      Agree();
      EXPECT_EQ(Hint(), "Tap 'Next' to go to the range");
      EXPECT_EQ(Step(), TutorialIndex::EndOfTraining);
      Tap("ShowcasePanel/BtnStandNxt/Button_Next");
      EXPECT_TRUE(FramesUntil([] { return Step() == TutorialIndex::MarksmanEvent; }, 10));
      EXPECT_EQ(GameFlow::CURRENTGAMEMODE, GameMode::MapView);
    });
  }
}

TEST_F(EngineersLessonsTest, AStarterPistolGetsAMountInTheSimulator) {
  Begin(TutorialIndex::Simulator);
  EXPECT_EQ(Asked(), "SIMULATOR");
  // The amount is still what Begin gave.
  EXPECT_EQ(Player::PrizeMoneyOwned(), 5000) << "it is a gift";
  Agree();
  constexpr std::string_view Attach = "ATD_Attach";
  // Each hint is paired with the control to tap once it shows, in the order in which the lesson
  // gives them.
  const std::pair<const char*, std::string_view> way[] = {
      {"Tap here to enter the simulator.", "ShowcasePanel/BtnStandAch/Button_Achievements"},
      {"Tap here to open attachments.", "SimulatorUI/SIMUI_Upgrades"},
      {"Select the mod point category in this list.", "Attach_Category_Icon_Modpoint(Clone)"},
      {"Select the unlocked pistol mount in the list.", "UpgradeIcon-PistolMount(Clone)"},
      {"Tap here to attach the pistol mount.", Attach}};
  for (const auto& [hint, control] : way) {
    AwaitHint(hint);
    Finger finger;
    // Taken before the first tap, so that the second one lands on the same place even if the
    // control has changed by then.
    const Vector2 pixel = Finger::PixelOf(control);
    finger.Tap(pixel);
    if (control == Attach) finger.Tap(pixel);  // must not take it off again
    while (finger.IsBusy()) Frames();
    Frames(60);
    // The welcome bears the same title as the closing dialogue. After the last tap it is left
    // open, because the check below wants to find it.
    if (control != Attach && Asked() == "SIMULATOR") Agree();  // welcome
  }
  EXPECT_TRUE(IsAsked("SIMULATOR"));
  EXPECT_FALSE(Menu<Ribbons>()->currentSelectionRibbon);
  // Read back from the file, not from memory. A count of exactly 1 shows that the second tap
  // neither removed the mount nor added another.
  const auto saved =
      StorageManager::loadConfig(WeaponConfigFiles::ConfigFile(*ActiveEquipment::ACTIVEWEAPON));
  EXPECT_EQ(std::ranges::count(saved->upgradeNames, WeaponConfig::Text("PistolMount")), 1);

  Agree();
  EXPECT_TRUE(Menu<SimulatorMenus>()->GetSimTutorialActive());
  EXPECT_EQ(Asked(), "");
  // Leaves the tour of the simulator early; the tutorial must still count the lesson as done and
  // switch its flag off.
  Tap("SimulatorUI/SIMUI_Lesson");  // has seen enough
  EXPECT_TRUE(IsAsked("SIMULATOR"));
  Agree();
  EXPECT_GT(Step(), TutorialIndex::Simulator);
  EXPECT_FALSE(TutorialFlags::SIMTUTORIALON);
}

TEST_F(EngineersLessonsTest, OtherWeaponsNeedNoLessonInTheSimulator) {
  // Begin isn't used, because the other weapon must be equipped before the tap that leads to the
  // showcase.
  StartBehindTutorial();
  Player::Instance()->AddPurcahsedProduct({false, 0, WeaponTables::weapon_G36K->productID});
  Equipping::EquipWeapon(WeaponTables::weapon_G36K);
  GoBackTo(TutorialIndex::Simulator);
  Tap("LandingPanel/BtnStandNxt/Button_Next");
  Frames(60);
  // Any later step will do; what counts is that the lesson was passed over without its dialogue.
  EXPECT_GT(Step(), TutorialIndex::Simulator);
  EXPECT_NE(Asked(), "SIMULATOR");
}

TEST_F(EngineersLessonsTest, WhoComesToTheSimulatorWithAnotherWeaponIsOnlyWelcomed) {
  Begin(TutorialIndex::Simulator);
  Agree();
  AwaitHint("Tap here to enter the simulator.");
  // The weapon changes when the lesson has already begun and its first pointer is showing, unlike
  // in the test above.
  Player::Instance()->AddPurcahsedProduct({false, 0, WeaponTables::weapon_G36K->productID});
  Equipping::EquipWeapon(WeaponTables::weapon_G36K);
  TapPointer("RangeTutorialPopup");
  ASSERT_TRUE(IsAsked("SIMULATOR"));
  // One agreement is enough to get past the lesson; no mount has to be fitted.
  Agree();
  EXPECT_GT(Step(), TutorialIndex::Simulator);
}

}  // namespace
