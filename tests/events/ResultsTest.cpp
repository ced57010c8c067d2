/*
 * Shows the results of a run in the menu and checks the medals, figures and prize, and then what
 * may come after them: promotions, offers, the question to tell friends and the award for a
 * ladder. ShowResult pays the prize, lets the menu take its figures and starts the animation; a
 * test then lets time pass or taps the Shade to skip the counting. Fields of range->run have to be
 * set before ShowResult, since it replaces the run. Tests of what follows the results set the
 * tutorial index to 100, so that lessons don't get in the way.
 */
#include "catalogue/Ladder.h"
#include "catalogue/LadderEvent.h"
#include "catalogue/Ladders.h"
#include "economy/OfferManager.h"
#include "events/AfterResults.h"
#include "events/ResultsDetails.h"
#include "game/SpawnedRangeHandler.h"
#include "profile/Achievements.h"
#include "profile/RangeResult.h"
#include "range/FinalScore.h"
#include "range/replays/PlaybackHandler.h"
#include "screens/Extent.h"
#include "state/ActiveEquipment.h"
#include "support/Given.h"
#include "support/MenuTest.h"
#include "support/Page.h"

namespace {

class ResultsTest : public MenuTest {
 protected:
  ResultsTest() {
    // Closes each panel directly below the menu, so that a test starts with no other screen open.
    for (const Ref<SceneObject>& screen : menu->object->Children()) {
      if (screen->Get<Panel>()) screen->SetActive(false);
    }
    ActiveEquipment::TakeWeapon(WeaponTables::weapon_M9);
    GameFlow::SelectEvent(Ladders::ladder_Allied_Pistol, Ladders::ladder_Allied_Pistol->ladderEvents[0]);
    GameFlow::CURRENTACTIVEEVENT->eventListIndex = 0;
    // The handler is kept in the fixture as well, so that tests can change its run and layout.
    Given(RangeState::CURRENTRANGEHANDLER) = range = NewObject("Range")->Add<SpawnedRangeHandler>();
  }

  void ShowResult(const std::string& medal, bool isPaid = false) {
    const auto result = Given(FinalScore::LASTRANGERESULT) = Shared<RangeResult>::Make();
    result->scoreResult = medal;
    result->Time = 44.98f;
    result->TargetsHit = 15;
    result->scorePercent = 49;
    result->isNew = isPaid;
    // The result must be complete by now, because the prize is worked out from it. It is stored in
    // the run for TakeFigures to find.
    range->run.prize = RunPrize::Pay(result);
    menu->TakeFigures();
    // This also resets the prize, roundsPaid and hasPassed, so whatever the screen shows of them
    // must have been taken by TakeFigures.
    range->run = {.runningScore = 5000};  // what comes after the end doesn't count
    menu->RequestUI("RangeUI-AnimatedResults");
    menu->Start(menu->AnimateResultScreen());
  }

  // The pictures that are seen, by the level of their medal.
  std::string Medals() const {
    std::string seen;
    // Adds one digit for each picture that is on, star by star, so "333" means three stars with
    // the third medal.
    for (const auto& star : menu->animatedResultsParent->Find("ANR_Container/ANR_Stars")->Children()) {
      for (int level = 1; level <= 4; ++level) {
        if (star->Find(fmt::format("Medal{}", level))->IsActive()) seen += std::to_string(level);
      }
    }
    return seen;
  }

  Ref<SpawnedRangeHandler> range;
};

TEST_F(ResultsTest, ShowAsManyMedalsAsWereWon) {
  // The number of stars equals the level of the medal. The rows don't go upwards, so that a
  // smaller medal follows a larger one and stars left over from before would be noticed.
  const std::pair<const char*, const char*> rows[] = {
      {"Bronze", "1"}, {"Platinum", "4444"}, {"Silver", "22"}, {"Gold", "333"}, {"Failed", ""}};
  const auto time = menu->animatedResultsParent
                        ->Find("ANR_Container/ANR_Bkg_Left/ANR_BlueOverlay/ANR_TitleBarA/ANR_TimeLabelA")
                        ->Get<SpriteText>();
  menu->tutorialHandler->tutorialEventIndex = -1;  // before the first lesson
  for (const auto& [medal, seen] : rows) {
    ShowResult(medal);
    Pass(6);
    EXPECT_FALSE(menu->dailyRangeBlocker->IsActive());
    EXPECT_FALSE(menu->dailyRangeBlocker->Get<Control>()->showsUse) << "and the notice isn't a button";
    EXPECT_EQ(Medals(), seen) << medal;
    EXPECT_EQ(time->Text(), " 0:44.98") << "also when there is no prize to count";
    // The same result is shown again over the finished one. After half a second the old medals
    // must be gone, and the tap must bring all of them at once, without more time passing.
    ShowResult(medal);
    Pass(0.5);
    EXPECT_EQ(Medals(), "");
    Tap("RangeUI-AnimatedResults/Shade");
    EXPECT_EQ(Medals(), seen) << medal << ", skipped";
  }
}

TEST_F(ResultsTest, TheyTellHowTheRunWent) {
  const auto below = [&](std::string_view path) {
    return menu->animatedResultsParent->Find(
        fmt::format("ANR_Container/ANR_Bkg_Left/ANR_BlueOverlay/ANR_TitleBarA/{}", path));
  };
  const auto failed =
      below("ANR_LargeGreyFinaleTitle/ANR_Stamp_Holder/ANR_Stamp_Panel/ANR_Failed_Shine")->Get<Button>();
  for (const std::string medal : {"Gold", "Failed"}) {
    // Set again for each medal, because ShowResult replaces the run and roundsPaid would be lost.
    range->layout = {.totalHostileTargets = 22};
    range->run = {.roundsPaid = 2};
    ShowResult(medal);
    Pass(6);
    EXPECT_EQ(failed->IsHidden(), medal != "Failed");
    const auto bar = below("ANR_TitleUnderFirstBar/ANR_GreyUnderTitle/ANR_BulgeBar_1")->Get<BulgeBar>();
    // The bar runs from 0 to 1, so a scorePercent of 49 fills it to 0.49.
    EXPECT_NEAR(bar->currentValue, 0.49f, 0.001f);
  }
  EXPECT_EQ(below("TargetsDown")->Get<SpriteText>()->Text(), "15 of 22");
  // Each holder lies inside the one before it, so the path grows by one step with every pip. 15 of
  // 22 targets are 6.8 of ten pips, which makes seven: 0 to 6.
  std::string pips = "ANR_GreyUnderTitle";
  for (int pip = 0; pip < 10; ++pip) {
    pips += "/ANR_Pip_Holder";
    EXPECT_EQ(below(fmt::format("{}/ANR_Pip_Panel_{}", pips, pip))->Get<Panel>()->IsIn(), pip < 7)
        << "rounded up";
  }
  EXPECT_EQ(menu->animatedResultsParent
                ->Find("ANR_Container/ANR_Container_Buttons/ANR_BTNPanel/BtnStandRestart/Button_Stats")
                ->Get<Button>()
                ->Text(),
            "AGAIN  (2 ROUNDS)");
}

TEST_F(ResultsTest, ThePrizeIsAddedToTheBalanceOnScreenOnceItIsCounted) {
  // Read before ShowResult, because the prize is paid in there.
  const int before = Player::PrizeMoneyOwned();
  ShowResult("Gold", true);
  // An update of the tab bar during the count must not give the new balance away, so two seconds
  // later the old one still stands.
  menu->UpdateTabBar();
  Pass(2);
  EXPECT_EQ(menu->tabBarPrizeMoney->Text(), std::to_string(before));
  Tap("RangeUI-AnimatedResults/Shade");
  Pass(2);
  EXPECT_EQ(menu->tabBarPrizeMoney->Text(), std::to_string(before + 175));
}

TEST_F(ResultsTest, AnAchievementLeavesTheResultsInSight) {
  ShowResult("Gold");
  Achievements::ForceUnlock("force_light");
  Pass(1);
  const auto banner = Find("AchievementEarned/AEA_Bkg")->Get<Control>();
  const Vector2 middle(banner->object->Position()), half = banner->Size() / 2.0f;
  // A text counts as covered only if it overlaps the banner in both directions; touching edges are
  // allowed. Hidden and empty texts are passed over, as nobody can see them.
  for (const Ref<SceneObject>& each : Find("RangeUI-AnimatedResults")->AllBelow()) {
    const auto text = each->Get<SpriteText>();
    if (!text || !each->IsActive() || text->Text().empty()) continue;
    const auto [low, high] = Extent::Of(*each);
    const bool isCovered = low.x < middle.x + half.x && high.x > middle.x - half.x &&
                           low.y < middle.y + half.y && high.y > middle.y - half.y;
    EXPECT_FALSE(isCovered) << text->Text();
  }
}

TEST_F(ResultsTest, AllFiguresOfTheRunCanBeLookedUp) {
  ShowResult("Gold");
  // This is changed after the menu has taken its figures, so the 17 appears only because the list
  // reads the result itself when it opens.
  FinalScore::LASTRANGERESULT->BulletsFired = 17;
  Pass(1);
  // The list is closed once with its button and once with the Back key. Before that, a tap on the
  // button for the next event must have no effect, since the list lies over it.
  for (const bool byKey : {false, true}) {
    Tap("ANR_BTNPanel/Button_Analysis");
    ASSERT_TRUE(menu->currentSelectionRibbon);
    const auto list = menu->currentSelectionRibbon->Get<ResultsDetails>()->scrollList;
    EXPECT_EQ(list->Count(), 13);
    Tap("ANR_BTNPanel/Button_Next");
    ASSERT_TRUE(menu->currentSelectionRibbon) << "it covers the way on";
    EXPECT_EQ(list->Row(4)->Text(), "Total Shots Fired");
    EXPECT_EQ(list->Row(4)->object->Find("StatAmount")->Get<SpriteText>()->Text(), "17");
    byKey ? PressBack() : Tap("Button_DestroyRibbon");
    EXPECT_FALSE(menu->currentSelectionRibbon);
    EXPECT_TRUE(menu->IsAnimatedResultsActive());
  }
}

TEST_F(ResultsTest, ThePlayerIsToldThatAReplayCannotBeShown) {
  // The file holds a short text in place of a recording, so there is nothing to play back.
  StorageManager::WriteBytesToFile("BR3Replay, cut off", PlaybackHandler::File);
  menu->ResultViewReplay();
  Frames(120);
  EXPECT_TRUE(Page::Now().Find("NO REPLAY"));
  EXPECT_TRUE(Page::Now().Find("OK", true)) << "and can go on";
}

TEST_F(ResultsTest, WhoHasComeSomeWayIsAskedOnceToTellFriends) {
  menu->tutorialHandler->tutorialEventIndex = 100;
  AfterResults::PlanReview();
  // A run that wasn't passed brings no question and doesn't use it up. The first passed run brings
  // it, and the next one doesn't.
  for (const auto& [hasPassed, isAsked] : {std::pair(false, false), {true, true}, {true, false}}) {
    range->run.hasPassed = hasPassed;
    ShowResult("Gold");
    Pass(1);
    Tap("RangeUI-AnimatedResults/Shade");
    Pass(2.5);
    EXPECT_EQ(menu->IsDialogueActive(), isAsked);
    if (isAsked) PressBack();
    Pass(1);
  }
  EXPECT_TRUE(StoredSettings::Has("RatingOffered"));
}

TEST_F(ResultsTest, TheMechanicRemembersWhoHasUpgradedNothingForSevenEvents) {
  menu->tutorialHandler->tutorialEventIndex = 100;
  // Six comes first, as the dialogue that seven opens would still be there in the next pass.
  for (const int events : {6, 7}) {
    Given(OfferManager::eventsSinceLastUpgrade) = events;
    menu->ValidateOffer();
    Pass(3);
    EXPECT_EQ(menu->IsDialogueActive(), events == 7);
  }
}

TEST_F(ResultsTest, AnOfferWaitsUntilALessonIsOverAndTheStoreWasLeft) {
  menu->tutorialHandler->tutorialEventIndex = 100;
  Given(OfferManager::eventsSinceLastUpgrade) = 7;
  menu->ValidateOffer();
  // The lesson opens while the offer is waiting. After five seconds it must still be the one on
  // screen.
  menu->ShowDialoguePopup({.title = "Lesson", .first = {"OKAY", ""}});
  Pass(5);
  EXPECT_EQ(menu->dpwTitleText->Text(), "LESSON");
  GameFlow::OpenStore(StoreMode::PurchaseConfirmation);
  // The lesson is closed while the store is open, so from here on the offer waits for the store
  // alone.
  PressBack();
  Pass(2);
  EXPECT_FALSE(menu->IsDialogueActive());
  GameFlow::CloseStore();
  Pass(1);
  EXPECT_TRUE(menu->IsDialogueActive());
  EXPECT_EQ(menu->dpwTitleText->Text(), "UPGRADE");
}

TEST_F(ResultsTest, SeveralPromotionsHoldThePlayerUntilTheyAreCollected) {
  GameFlow::SetGameMode(GameMode::SimpleRange);
  // The experience is left in the settings to be credited later, and it is enough for several
  // ranks at once.
  StoredSettings::SetInt("PendingExperience", 60000);
  AfterResults::PlanReview();
  menu->tutorialHandler->tutorialEventIndex = 100;
  ShowResult("Gold", true);
  Pass(1);
  Tap("RangeUI-AnimatedResults/Shade");
  const auto tryToLeave = [] {
    Tap("ANR_BTNPanel/Button_Next");
    Tap("ANR_BTNPanel/BtnStandRestart/Button_Stats");
  };
  // Both ways out are tried in every round until the popup opens. None of them may leave the
  // results, and the planned question may not get in ahead of the promotion.
  for (int second = 0; second < 12 && !menu->IsLevelUpActive(); ++second) {
    tryToLeave();
    EXPECT_TRUE(menu->IsAnimatedResultsActive() && !menu->GetFadedOut() && !menu->IsDialogueActive());
  }
  ASSERT_TRUE(menu->IsLevelUpActive());
  EXPECT_EQ(menu->rankNumber->Text(), "9");
}

TEST_F(ResultsTest, TheEndOfALadderIsRewardedOnce) {
  const Row<Ladder> ladder = GameFlow::CURRENTACTIVELADDER;
  // Progress equal to the number of events marks the ladder as finished.
  Player::LadderProgress()[ladder->ladderPack][ladder->ladderNumber] = ladder->ladderEvents.Length();
  OfferManager::ConfirmProgress(true);
  OfferManager::PayLadderAward(ladder);
  EXPECT_EQ(Player::CoinsOwned(), 5);
  // The balance is now 4 while an award of 5 is still to be collected. The tab bar leaves the
  // award out, and as 4 - 5 would be negative, it shows 0.
  --Player::CoinsOwned();  // one is spent before they are collected
  for (const char* const way : {"ANR_BTNPanel/BtnStandRestart/Button_Stats", "ANR_BTNPanel/Button_Next"}) {
    ShowResult("Gold");
    Pass(0.25);
    Tap(way);
    EXPECT_TRUE(menu->IsDialogueActive()) << way;
    EXPECT_TRUE(menu->resultSkipper) << "nothing goes on counting behind it";
    // Just the first dialogue is closed. The one opened by the second button stays for the checks
    // after the loop.
    if (std::string_view(way).find("Restart") != std::string_view::npos) menu->CloseDialoguePopup();
    Pass(1);
  }
  EXPECT_TRUE(menu->IsAnimatedResultsActive());
  EXPECT_NE(menu->dpwText->Text().find("take any Pistol into the Allied Pistol Events"), std::string::npos);
  Pass(2);
  EXPECT_EQ(menu->tabBarCoins->Text(), "0");
  menu->CollectAward();
  // A second call must add nothing, so the bar ends at 4 and not at 9.
  menu->CollectAward();
  Pass(2);
  EXPECT_EQ(menu->tabBarCoins->Text(), "4");
  EXPECT_EQ(Player::CoinsOwned(), 4);
}

}  // namespace
