/*
 * Checks what starting a run takes and what may get in between. StartRange is called as the start
 * button would do it, and the tests then look at the ammunition tokens, the panels and the moment
 * at which the run begins. Payment takes some frames, so a second tap or a lost focus can fall
 * into it.
 */
#include "range/RunStart.h"

#include "catalogue/EventRules.h"
#include "engine/time/Time.h"
#include "profile/Player.h"
#include "range/display/SimpleRangePanel.h"
#include "screens/AmmoBox.h"
#include "state/TutorialFlags.h"
#include "support/RangeTest.h"

namespace {

using RunStartTest = RangeTest;

TEST_F(RunStartTest, ARunCostsWhatItsEventAsksFor) {
  const Row<Ladder> ladder = Ladders::ladder_Default_Pistol;
  OpenEvent(ladder, 30);
  ASSERT_EQ(EventRules::CalculateAmmoRequirement(30, ladder), 2);
  Menu<AmmoBox>()->StopAmmoTimer();  // which brings new ones
  int& tokens = Player::AmmunitionTokens();
  // The second call comes while the first is still under way. It mustn't pay again: 5 tokens
  // become 3, not 1. With 1 token for a price of 2 no run begins and the token stays.
  const auto start = [] {
    Menu<RunStart>()->StartRange();
    Frames(10);
    Menu<RunStart>()->StartRange();  // a second tap
    return FramesUntil([] { return Range()->run.rangeIsActive; }, 8);
  };
  tokens = 1;
  EXPECT_FALSE(start());
  EXPECT_EQ(tokens, 1);
  tokens = 5;
  EXPECT_TRUE(start());
  EXPECT_EQ(tokens, 3);
}

TEST_F(RunStartTest, LessonsTakeNoAmmunition) {
  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  TutorialFlags::Begin(&Taught::aiming);
  // With no tokens an ordinary start would ask for ammunition, so the closed panel shows that the
  // lesson needs none.
  Player::AmmunitionTokens() = 0;
  Menu<RunStart>()->StartRange();
  Frames(10);
  EXPECT_FALSE(Menu<AmmoBox>()->ammoBoxPanel->object->IsActive());
}

TEST_F(RunStartTest, TheAlleysButtonsDontFollowToTheNextEvent) {
  OpenEvent(Ladders::ladder_Default_ShootingAlley, 0);
  const auto buttons = Menu<SimpleRangePanel>()->simpleRangeUI;
  ASSERT_TRUE(buttons->IsIn());
  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  EXPECT_FALSE(buttons->IsIn());
}

TEST_F(RunStartTest, ARunWaitsForWhoWentToAnotherWindowBeforeItBegan) {
  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  Menu<RunStart>()->StartRange();
  Frames(10);  // the ammunition is being paid
  World::TellFocus(false);
  EXPECT_TRUE(FramesUntil([] { return Screen() == "RangeUI-PauseMenu"; }, 8)) << Screen();
  Frames(60);
  World::TellFocus(true);
  // The start time has to move along with the wait: 60 frames have gone by in the menu, and yet
  // less than 0.1 may show on the run's clock.
  EXPECT_LT(Time::now - Range()->run.rangeStartTime, 0.1f);
  Tap("RangeUI-PauseMenu/Resume");
  EXPECT_TRUE(Range()->run.rangeIsActive);
}

}  // namespace
