/*
 * Drives the tutorial handler with four small steps, a to d, that write down what they are asked:
 * "?" for a poll, "!" for a run and "." for an end. Steps b and c end themselves as soon as they
 * are polled, so one call can lead through several steps. The tests compare this story, which is
 * emptied at each reading, and the stage kept by the player with what the handler reports. The
 * last two tests look at the handlers that the game builds for itself.
 */
#include "content/TutorialSteps.h"
#include "game/MenuInterface.h"
#include "state/ActiveEquipment.h"
#include "state/TutorialFlags.h"
#include "support/GameTest.h"
#include "tutorials/TutorialHandler.h"

namespace {

std::string story;  // what the steps were asked to do

// Waits for the player, or ends as soon as it is asked.
class Step final : public TutorialEvent {
 public:
  Ref<TutorialHandler> endsHere;

  // Ending the step from within its own poll calls the handler back before the poll has returned.
  // The result is false then, as there is nothing left to wait for.
  bool CheckForActivation() override {
    Tell("?");
    if (endsHere) endsHere->EndTutorialEvent();
    return !endsHere;
  }
  void Run() override { Tell("!"); }
  void Complete() override { Tell("."); }

 private:
  void Tell(std::string_view what) { story += object->Name() + std::string(what); }
};

class TutorialHandlerTest : public GameTest {
 protected:
  TutorialHandlerTest() {
    // A new player has no progress, so the handler begins at the first step.
    Player::SetInstance(Shared<Player>::Make());
    for (const std::string name : {"a", "b", "c", "d"}) {
      const auto step = NewObject(name, handler->object)->Add<Step>();
      if (name == "b" || name == "c") step->endsHere = handler;
      handler->tutorialEvents.push_back(step);
    }
  }

  static std::string Told() { return std::exchange(story, ""); }
  // Loads the player again first, so the number comes from the saved file and not from memory.
  static int StageOnDisk() {
    Player::Load();
    return Player::Instance()->tutorialStage;
  }

  // Initialised before the constructor's body runs, which hangs the steps below its object.
  Ref<TutorialHandler> handler = NewObject("_TutorialHandler")->Add<TutorialHandler>();
};

TEST_F(TutorialHandlerTest, AnEndedStepIsSavedAndTheNextIsAskedAtOnce) {
  handler->EndTutorialEvent();
  EXPECT_EQ(Told(), "") << "nothing ends before the first poll";
  EXPECT_TRUE(handler->CheckActivation());
  handler->StartTutorial();
  EXPECT_EQ(Told(), "a?a!");
  handler->EndTutorialEvent();
  // The end of a polls b, which ends and polls c, which ends and polls d. As d waits, the stage
  // saved is its index, 3.
  EXPECT_EQ(Told(), "a.b?b.c?c.d?") << "two end themselves";
  EXPECT_EQ(StageOnDisk(), 3);
  EXPECT_FALSE(handler->IsTutorialEnded());

  handler->EndTutorialEvent();
  EXPECT_TRUE(handler->IsTutorialEnded());
  EXPECT_EQ(Told(), "d.");
  handler->EndTutorialEvent();
  handler->StartTutorial();
  EXPECT_FALSE(handler->CheckActivation());
  EXPECT_EQ(Told(), "");
  // A stage equal to the number of steps, 4, means that the tutorial is over. Later calls leave it
  // there.
  EXPECT_EQ(StageOnDisk(), 4);
}

TEST_F(TutorialHandlerTest, ItGoesOnWhereThePlayerStopped) {
  handler->alliedTutorialStartPoint = 3;
  for (const auto& step : handler->tutorialEvents) step->isActive = true;
  // Stage -1 counts like 0. Stage 3 is the allied start point set above, stage 4 lies just behind
  // the last step but is still allied, and 5 is neither.
  const struct {
    int stage;
    bool isActive, isAllied, isEnded;
  } cases[] = {{-1, true, false, false},
               {0, true, false, false},
               {3, true, true, false},
               {4, false, true, true},
               {5, false, false, true}};
  for (const auto& row : cases) {
    Player::Instance()->tutorialStage = row.stage;
    // Makes the next poll take the stage from the player again. Until then the handler isn't
    // active, although its steps are marked so.
    handler->isInit = false;
    EXPECT_FALSE(handler->IsTutorialActive());
    handler->CheckActivation();
    EXPECT_EQ(handler->IsTutorialActive(), row.isActive) << row.stage;
    EXPECT_EQ(handler->IsAlliedTutorialActive(), row.isAllied) << row.stage;
    EXPECT_EQ(handler->IsTutorialEnded(), row.isEnded) << row.stage;
  }
}

TEST_F(TutorialHandlerTest, SkippingEndsThePresentStepAndTheTutorial) {
  handler->SkipTutorial();
  EXPECT_FALSE(handler->IsTutorialEnded()) << "not before the first poll";
  handler->CheckActivation();
  Told();
  handler->SkipTutorial();
  EXPECT_TRUE(Told().starts_with("a."));
  EXPECT_TRUE(handler->IsTutorialEnded());
  EXPECT_EQ(Player::Instance()->tutorialStage, 4);
}

// Players' records know the steps by these numbers.
TEST_F(TutorialHandlerTest, TheGamesStepsKeepTheirPlaces) {
  // A step inserted or moved would shift the indices behind it, and a saved stage would then lead
  // to another lesson.
  const auto game = TutorialSteps::BuildHandler()->Get<TutorialHandler>();
  const std::pair<size_t, const char*> cases[] = {
      {0, "TutorialAiming"},        {3, "TutorialFirstPaid"},    {4, "TutorialUnbeatable"},
      {6, "TutorialUpgraded"},      {8, "TutorialPistolLadder"}, {10, "TutorialLevelUp"},
      {15, "TutorialActionRange"},  {18, "TutorialSurvival"},    {19, "TutorialSimulator"},
      {22, "TutorialAlliedWeapon"}, {24, "TutorialNewRange"},    {25, "TutorialComplete"}};
  for (const auto& [index, name] : cases) EXPECT_EQ(game->tutorialEvents.at(index)->object->Name(), name);
}

TEST_F(TutorialHandlerTest, AStartBehindTheTutorialHoldsForAReplacedHandlerToo) {
  // The handler of the fixture has to go before the game starts and makes its own.
  DestroyNow(handler->object);
  TutorialSteps::areSkipped = true;
  StartGame();
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  // The first round looks at the handler from the start, the second at the one that replaced it.
  for (int time = 0; time < 2; ++time) {
    menu->tutorialHandler->CheckActivation();
    EXPECT_TRUE(menu->tutorialHandler->IsTutorialEnded());
    menu->ResetTutorialHandler();
  }
  EXPECT_EQ(ActiveEquipment::ACTIVEWEAPON, WeaponTables::weapon_M9);
  EXPECT_TRUE(WeaponTables::weapon_M1911->itemPurchased) << "a gift of the lessons";
}

}  // namespace
