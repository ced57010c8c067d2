// The way into a run.
#include "range_ui/RangeFlow.h"

#include "profile/Player.h"
#include "store/AmmoBox.h"
#include "support/RangeTest.h"

namespace {

using RangeFlowTest = RangeTest;

TEST_F(RangeFlowTest, ARunCostsWhatItsEventAsksFor) {
  const Row<Ladder> ladder = Ladders::ladder_Default_Pistol;
  OpenEvent(ladder, 30);
  ASSERT_EQ(MapView::CalculateAmmoRequirement(30, ladder), 2);
  Menu<AmmoBox>()->StopAmmoTimer();  // which brings new ones
  int& tokens = Player::AmmunitionTokens();
  const auto start = [] {
    Menu<RangeFlow>()->StartRange();
    Frames(10);
    Menu<RangeFlow>()->StartRange();  // a second tap
    return FramesUntil([] { return Range()->run.rangeIsActive; }, 8);
  };
  tokens = 1;
  EXPECT_FALSE(start());
  EXPECT_EQ(tokens, 1);
  tokens = 5;
  EXPECT_TRUE(start());
  EXPECT_EQ(tokens, 3);
}

}  // namespace
