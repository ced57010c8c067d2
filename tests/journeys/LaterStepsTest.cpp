// How the tutorial leads from the first weapon on: into the shop and out of it, over the map, and to its end.
#include "app/Shooter.h"
#include "catalogue/Ladders.h"
#include "catalogue/UpgradeTables.h"
#include "catalogue/WeaponTables.h"
#include "economy/Equipping.h"
#include "events/MapState.h"
#include "range/RangeState.h"
#include "screens/Fades.h"
#include "screens/guidance/HighlightButton.h"
#include "state/RangePack.h"
#include "state/TutorialFlags.h"
#include "store/DailyReward.h"
#include "store/DealerScreen.h"
#include "store/dealer/DealerManager.h"
#include "support/LessonTest.h"
#include "tutorials/TutorialHandler.h"
#include "upgrades/TrainingPopup.h"

namespace {

using T = TutorialFlags;

constexpr const char *Pointer = "RangeTutorialPopup", *ThinPointer = "RangeTutorialPopupThin";

class LaterStepsTest : public LessonTest {
 protected:
  // A player with a pistol who has come this far.
  static void StartAt(int step) {
    // The stage is written in a program of its own and saved there, so the StartGame below has to
    // load it as any restart would. The last test relies on the old reward date, too, as it
    // expects the daily reward once the tutorial has ended.
    Program([step] {
      StartBehindTutorial();
      Player::Instance()->tutorialStage = step;
      Player::Instance()->extraData.Set("dailyRewardLastTime", DateTime::Of(2000, 1, 1));
      Player::Save();
    });
    StartGame();
    Frames(60);
  }
  static void GoOn() {
    Tap("LandingPanel/BtnStandNxt/Button_Next");
    Frames(60);
  }
  static std::string Objective() { return Find("MAP_EVLADNAME")->Get<SpriteText>()->Text(); }
  static bool EntersShop() {
    // The manager is tested for null first because this is polled from the moment the shop is
    // asked for. Having cases isn't enough: while the input is locked a tap would be lost.
    const auto isReady = [] {
      const auto shop = Menu<DealerScreen>()->dealerManager;
      return shop && shop->CaseCount() > 0 && !shop->inputManager->GetInputLocked();
    };
    // The 60 frames pass whether or not the shop got ready, and the caller has to assert the
    // result.
    const bool isIn = FramesUntil(isReady, 10);
    Frames(60);
    return isIn;
  }
};

TEST_F(LaterStepsTest, TheFirstWeaponIsPaidForAndLeadsToTheFirstEvent) {
  Program([] {
    StartGame();
    Player::Instance()->tutorialStage = TutorialIndex::Buying;
    Player::Save();
  });
  // This runs twice, in two programs, and expects the same 15,500 each time. The second visit
  // begins with 2,000, so the money is topped up to that sum: a plain gift of 15,500 would make it
  // 17,500. Back must not leave the shop while no weapon is owned.
  const auto visitShop = [] {
    StartGame();
    Frames(60);
    if (IsUp("LoginViaEmailUsername")) Tap("LoginViaEmailUsername/Button_Next");
    GoOn();
    ASSERT_TRUE(IsAsked("FIRST WEAPON"));
    Agree();
    EXPECT_EQ(Player::PrizeMoneyOwned(), 15'500);
    PressBack();
    EXPECT_EQ(Screen(), "DealerUI") << "not without a weapon";
  };
  Program([&] {
    visitShop();
    Player::PrizeMoneyOwned() = 2'000;  // the rest went elsewhere
    Player::Save();
  });
  visitShop();
  Tap("BtnStatArrowRight/Button_ArrowRight");
  Frames(60);
  Tap("DEALER_BuyCash/Button_BuyWithCash");
  Tap("DealerPurchaseConfirmation/ScreenBottomAlign/DPC_PurchBtnA");
  // 15,500 less 500 makes a price of 15,000, which the 2,000 left over from the first visit
  // couldn't have paid.
  EXPECT_EQ(Player::PrizeMoneyOwned(), 500);
  ASSERT_TRUE(IsAsked("DELIVERY"));
  Agree();
  ASSERT_TRUE(IsPointedAt(ThinPointer));
  EXPECT_EQ(Screen(), "MenuUI");
  TapPointer(ThinPointer);

  ASSERT_TRUE(IsAsked("THE RANGE"));
  EXPECT_EQ(Step(), TutorialIndex::FirstEvent);
  EXPECT_EQ(Objective(), "ENTER A PISTOL EVENT");
  Agree();
  // The four notes alternate between the two popups, so a note that is skipped or shown twice
  // fails at the next IsPointedAt.
  for (const char* const pointer : {Pointer, ThinPointer, Pointer, ThinPointer}) {
    ASSERT_TRUE(IsPointedAt(pointer));
    TapPointer(pointer);
  }
  EXPECT_TRUE(Find("MapView_Event/Event_Range")->Get<HighlightButton>());
  Tap("MapView_Event/Event_Range");
  ASSERT_TRUE(FramesUntil([] { return Screen() == "RangeUI"; }, 10)) << Screen();
  Tap("RangeUI/StartButton");
  ASSERT_TRUE(FramesUntil([] { return Range()->run.rangeIsActive; }, 10));
  Shooter().Play();
  ASSERT_TRUE(FramesUntil([] { return Screen() == "RangeUI-AnimatedResults"; }, 10)) << Screen();
  Frames(300);
  EXPECT_FALSE(Find("BtnStandReplay/Button_Replay")->Get<Control>()->IsEnabled()) << "nothing is recorded";
  Tap("ANR_BTNPanel/Button_Next");
  EXPECT_EQ(Step(), TutorialIndex::Qualifier);
}

TEST_F(LaterStepsTest, TheFirstCompetitionBeginsWithATapOnItsLadder) {
  StartAt(TutorialIndex::Qualifier);
  GoOn();
  ASSERT_TRUE(IsAsked("COMPETITION EVENT"));
  Agree();
  ASSERT_TRUE(IsPointedAt(ThinPointer));
  GoToMap();
  ASSERT_TRUE(IsPointedAt(ThinPointer));
  Tap("MapView_Event/Event_Range");
  // The first tap on the event must have no effect while the note asks for the ladder. Had it
  // started the event, the screen would have faded out. After the tap on the ladder the same
  // button leads to the range.
  EXPECT_FALSE(Menu<Fades>()->GetFadedOut()) << "nothing else can be touched";
  Tap("MapIcon-Ladder-Competition(Clone)");
  Frames(60);
  EXPECT_FALSE(IsUp(ThinPointer));
  Tap("MapView_Event/Event_Range");
  EXPECT_TRUE(FramesUntil([] { return Screen() == "RangeUI"; }, 10)) << Screen();
}

TEST_F(LaterStepsTest, WhoEntersTheFirstEventAtOnceHearsNoMoreOfTheMap) {
  StartAt(TutorialIndex::FirstEvent);
  GoOn();
  GoToMap();
  Agree();
  ASSERT_TRUE(IsPointedAt(Pointer));
  Tap("MapView_Event/Event_Range");
  ASSERT_TRUE(FramesUntil([] { return Screen() == "RangeUI"; }, 10)) << Screen();
  // Entering the event must take the open note away, although it was never tapped itself.
  EXPECT_FALSE(IsUp(Pointer));
}

// The tutorial keeps the second event of a ladder closed.
TEST_F(LaterStepsTest, WhoLeftTheGameAtTheFirstResultsCanPlayThatEventAgain) {
  StartAt(TutorialIndex::FirstEvent);
  const Row<Ladder> ladder = Ladders::ladder_Default_Pistol;
  // Progress 1 says that the first event is won while the tutorial still stands at FirstEvent.
  // Elsewhere progress 1 puts the map at event index 1, as in the test of the action events, but
  // here it has to stay at 0 or the player would be stuck before a closed event.
  Ladders::LADDERPROGRESS[ladder->ladderPack][ladder->ladderNumber] = 1;
  GoOn();
  GoToMap();
  EXPECT_EQ(Asked(), "THE RANGE");
  EXPECT_EQ(Map()->currentEventIndex, 0);
}

// After a restart, which leads there without the map.
TEST_F(LaterStepsTest, TheFirstUpgradeWinsAPlaceInTheTournament) {
  StartAt(TutorialIndex::Upgrading);
  // Set in the running game after StartAt, so it needs no save. It has to come before the purchase
  // below.
  Player::PrizeMoneyOwned() = 1000;
  GoOn();
  Agree();
  Tap("ShowcasePanel/BtnStandLdr/Button_Leaderboards");
  ASSERT_TRUE(IsPointedAt(ThinPointer));
  TapPointer(ThinPointer);
  Tap("ScreenBottomAlign/SUPC_PurchBtnA");
  // The popup is open again when the store is tapped. The question that comes instead has to close
  // it and leave the tab bar's way back visible, which the next checks look at.
  Menu<TrainingPopup>()->ShowTrainingPopup();  // as after another purchase
  Tap("TabBar/TB_StoreButton");
  ASSERT_TRUE(IsAsked("NICE UPGRADE"));
  EXPECT_FALSE(Menu<TrainingPopup>()->GetTrainingPopupActive());
  EXPECT_FALSE(Menu<TabBar>()->IsTabBarBackHidden());
  Agree();
  EXPECT_EQ(Screen(), "RangeUI") << "there was no time for the store";
  Tap("RangeUI/StartButton");
  ASSERT_TRUE(FramesUntil([] { return Range()->run.rangeIsActive; }, 10));
  Shooter().Play();
  EXPECT_TRUE(FramesUntil([] { return IsUp("TournamentPopup"); }, 10)) << Screen();
}

TEST_F(LaterStepsTest, WhoComesBackForTheSecondTryIsSentThere) {
  // The upgrade is equipped and its config saved in a separate program, so that the later starts
  // find it in storage. StartAt then moves only the tutorial to the second try.
  Program([] {
    StartBehindTutorial();
    GoOn();
    Equipping::EquipAmmo(UpgradeTables::attributeUpgrade_Overpressure);
    StorageManager::saveConfig("Config_M9");
  });
  StartAt(TutorialIndex::QualifierAgain);
  ASSERT_EQ(Asked(), "NICE UPGRADE");
  Agree();
  GoOn();
  // The question comes once at the start and again after going on, and each has to be agreed to
  // before the pointer shows the way.
  ASSERT_TRUE(IsAsked("NICE UPGRADE"));
  Agree();
  EXPECT_TRUE(IsPointedAt(ThinPointer));
}

TEST_F(LaterStepsTest, TheTrainerOpensAsManyActionEventsAsHeAsksFor) {
  StartAt(TutorialIndex::ActionEvent);
  GoOn();
  ASSERT_TRUE(IsAsked("ACTION EVENTS"));
  Agree();
  ASSERT_TRUE(IsPointedAt(ThinPointer));
  GoToMap();
  EXPECT_EQ(Objective(), "COMPLETE 1 ACTION EVENT");
  const Row<Ladder> ladder = Ladders::ladder_Default_Action;
  // Progress is written directly while the map is open, and the step moves on when Back returns to
  // the menu. One event won ends ActionEvent and leads to Hostages, which asks for two more: from
  // 1 to 3, as set further down.
  Ladders::LADDERPROGRESS[ladder->ladderPack][ladder->ladderNumber] = 1;  // as after a good run
  PressBack();
  ASSERT_TRUE(IsPointedAt(ThinPointer));
  EXPECT_EQ(Step(), TutorialIndex::Hostages);
  GoToMap();
  ASSERT_EQ(Asked(), "POP QUIZ");
  Agree();
  EXPECT_EQ(Objective(), "COMPLETE 2 ACTION EVENTS");
  EXPECT_EQ(Map()->currentEventIndex, 1);
  Tap("MapView_Event/Event_Range");
  EXPECT_TRUE(FramesUntil([] { return Screen() == "RangeUI"; }, 10)) << Screen();
  PressBack();
  // Screen() can name the map before the fade is over, so the wait covers both. Only then is the
  // progress changed and Back pressed.
  ASSERT_TRUE(FramesUntil([] { return Screen() == "MapViewUI" && !Menu<Fades>()->GetFadedOut(); }, 10));
  Ladders::LADDERPROGRESS[ladder->ladderPack][ladder->ladderNumber] = 3;
  PressBack();
  EXPECT_TRUE(IsPointedAt(ThinPointer)) << "the next lesson waits on the map";
  EXPECT_EQ(Step(), TutorialIndex::DailyEvent);
}

TEST_F(LaterStepsTest, DailyTrialsAreOverAfterTwoRuns) {
  StartAt(TutorialIndex::DailyEvent);
  GoOn();
  EXPECT_TRUE(Find("ShowcasePanel/BtnStandNxt/Button_Next")->Get<HighlightButton>());
  GoToMap();
  ASSERT_EQ(Asked(), "DAILY TRIALS");
  Agree();
  // Each of the two steps asks for one run, so the objective reads the same both times. The first
  // pass goes from DailyEvent to SecondDailyEvent, the second on to SecondUpgrade. The check on
  // step + 1 relies on these steps being numbered in a row.
  for (const int step : {TutorialIndex::DailyEvent, TutorialIndex::SecondDailyEvent}) {
    EXPECT_EQ(Step(), step);
    EXPECT_EQ(Objective(), "COMPLETE 1 DAILY EVENT");
    EXPECT_TRUE(Find("MapView_Event/Event_Range")->Get<HighlightButton>());
    T::CountDailyRun();  // as every run on such an event does
    PressBack();
    Frames(60);
    EXPECT_EQ(Step(), step + 1);
    // Only the first pass goes back to the map. After the second the tutorial asks its next
    // question in the menu.
    if (step != TutorialIndex::DailyEvent) continue;
    // The selected pack is changed outside the map, and opening the map has to put it back to
    // Default while the tutorial runs.
    GameFlow::SelectPack(RangePack::Allied);  // as another start of the game does
    GoToMap();
    EXPECT_EQ(GameFlow::LASTACTIVETAB, RangePack::Default) << "the way there is still closed";
  }
  ASSERT_TRUE(IsAsked("DAILY TRIALS"));
  Agree();
  EXPECT_EQ(Step(), TutorialIndex::SecondUpgrade);

  // With the tutorial skipped and the two other notices marked as told, a speech on the map could
  // only be about the daily events, which were played in the loop above.
  Menu<TutorialLink>()->tutorialHandler->As<TutorialHandler>()->SkipTutorial();
  Menu<DialoguePopups>()->CloseDialoguePopup();
  Frames(60);
  for (const char* const notice : {"firstAlleyMapped", "firstCompTaunt"})
    Player::Instance()->extraData.Set(notice, true);
  GoToMap();
  Frames(60);
  EXPECT_FALSE(IsUp("SpeechPopup")) << "today's events are no news";
}

TEST_F(LaterStepsTest, AGiftANewShopAndANewRangeEndTheTutorial) {
  StartAt(TutorialIndex::Free20);  // two steps end at once
  GoOn();
  ASSERT_TRUE(IsAsked("FREE WEAPON"));
  EXPECT_EQ(Step(), TutorialIndex::AlliedWeapon);
  // The question is closed without agreeing. Going on must raise it again rather than let the
  // player past it.
  Menu<DialoguePopups>()->CloseDialoguePopup();
  Frames(60);
  GoOn();
  ASSERT_TRUE(IsAsked("FREE WEAPON")) << "there is no other way on";
  Agree();
  ASSERT_TRUE(EntersShop());
  // The way back stays hidden until the gift is taken, so the player can't leave the shop without
  // the weapon.
  EXPECT_TRUE(Menu<TabBar>()->IsTabBarBackHidden());
  Tap("DEALER_BuyGift/Button_BuyGift");
  ASSERT_TRUE(IsAsked("NEW WEAPON"));
  Agree();

  ASSERT_TRUE(IsAsked("NEW GUNS AVAILABLE"));
  Agree();
  ASSERT_TRUE(IsPointedAt(Pointer));
  Tap("BtnStandSta/Button_Stats");  // what it points at
  ASSERT_TRUE(EntersShop());
  EXPECT_EQ(Step(), TutorialIndex::AlliedRange);
  PressBack();
  Frames(60);

  GoToMap();
  // Both ways to the new range have to end alike: the first pass taps the note, the second the
  // range's own tab. As the first already reaches Complete, the second sets the step back to
  // AlliedRange and has the handler check it again, with the map still open.
  for (const bool byTab : {false, true}) {
    if (byTab) {  // once more
      const auto tutorial = Menu<TutorialLink>()->tutorialHandler;
      tutorial->tutorialEventIndex = TutorialIndex::AlliedRange;
      tutorial->CheckActivation();
    }
    ASSERT_EQ(Asked(), "NEW RANGE");
    Agree();
    ASSERT_TRUE(IsPointedAt(Pointer));
    byTab ? Tap("MapTab_Range_Allied(Clone)") : TapPointer(Pointer);
    ASSERT_TRUE(IsAsked("ALLIED RANGE"));
    EXPECT_EQ(GameFlow::LASTACTIVETAB, 2);
    Agree();
    EXPECT_EQ(Step(), TutorialIndex::Complete);
  }
  // Complete is reached on the map, but the last words come only after Back. Agreeing to them ends
  // the tutorial, and the daily reward, held back until then, opens.
  PressBack();
  ASSERT_TRUE(IsAsked("CONGRATULATIONS"));
  Agree();
  EXPECT_TRUE(Menu<TutorialLink>()->tutorialHandler->IsTutorialEnded());
  EXPECT_TRUE(Menu<DailyReward>()->IsDRPActive());
}

}  // namespace
