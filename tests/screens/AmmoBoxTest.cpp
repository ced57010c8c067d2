/*
 * Tests the box of rounds in the menu: how it fills with time, what a refill costs, which use of
 * it earns an achievement and how its row of slots follows the count. The count is the player's
 * ammunition tokens, which the tests set directly through Rounds() before they let the menu act on
 * them.
 */
#include "screens/AmmoBox.h"

#include "profile/Achievements.h"
#include "profile/Player.h"
#include "support/MenuTest.h"

namespace {

class AmmoBoxTest : public MenuTest {
 protected:
  static int& Rounds() { return Player::AmmunitionTokens(); }

  // The game comes back after so many minutes.
  void ComeBackAfter(int minutes) {
    // The timer is stopped before the clock jumps, so that the new one has to work out the whole
    // absence. The calendar counts seconds.
    menu->StopAmmoTimer();
    Time::calendar += minutes * 60;
    menu->BeginAmmoTimer();
    Frames(6 * 60);
  }
};

TEST_F(AmmoBoxTest, ARoundArrivesEveryEightMinutesAlsoWhileTheGameIsAway) {
  Rounds() = 0;
  ComeBackAfter(0);
  EXPECT_EQ(Rounds(), 10) << "a new player's box is full";
  Rounds() = 3;
  ComeBackAfter(7);
  EXPECT_EQ(Rounds(), 3);
  // Seven minutes gave nothing but aren't lost: 7 + 1 = 8 make a round.
  ComeBackAfter(1);
  EXPECT_EQ(Rounds(), 4) << "minutes add up";
  ComeBackAfter(-600);
  EXPECT_EQ(Rounds(), 4) << "a clock that is set back takes nothing";
  // 100 minutes are worth 12 rounds, but the box holds 10.
  ComeBackAfter(100);
  EXPECT_EQ(Rounds(), 10);
}

TEST_F(AmmoBoxTest, TheFirstRefillIsFreeAndTheNextCostsCoins) {
  const auto coins = []() -> int& { return Player::CoinsOwned(); };
  const int before = coins() = 10;
  // The coins go from 10 to 10 and then to 8. The second tap finds a full box and must not be
  // charged.
  for (const int paid : {0, 2}) {
    Rounds() = 4;
    menu->RefillAmmoBox();
    menu->RefillAmmoBox();  // a second tap
    EXPECT_EQ(Rounds(), 10);
    EXPECT_EQ(coins(), before - paid);
    Frames(3 * 60);
  }
  Rounds() = 4;
  coins() = 1;
  menu->ShowAmmoBoxWarning();
  Frames(60);
  Tap("AmmoBoxPopup/ABP-Button-Refill");
  EXPECT_FALSE(menu->ammoBoxPanel->object->IsActive()) << "who can't pay is sent away";
  EXPECT_EQ(Rounds(), 4);
}

TEST_F(AmmoBoxTest, TenRoundsInTenMinutesBehindTheFirstAreAnAchievement) {
  const auto isAwarded = [] {
    return std::ranges::count(Achievements::Container(), true, &LocalAchievement::isUnlocked) > 0;
  };
  // Before the last pass 3 + 3 + 3 + 1 = 10 rounds are gone and nothing is awarded yet; the
  // eleventh brings it. Setting the box to 5 each time keeps it from running out.
  for (const int paid : {3, 3, 3, 1, 1}) {
    Rounds() = 5;
    EXPECT_FALSE(isAwarded());
    menu->RemoveAmmoBoxCount(paid);
  }
  EXPECT_TRUE(isAwarded());
}

TEST_F(AmmoBoxTest, TheRowShowsWhatIsInTheBox) {
  Rounds() = 6;
  menu->OpenTabBar();
  const auto shown = [&] {
    int count = 0;
    for (const auto& slot : menu->tabBarAmmoBox->Children()) {
      const auto panel = slot->Get<Panel>();
      count += panel && slot->Find("AmmoBox_Button") && panel->IsIn();
    }
    return count;
  };
  EXPECT_EQ(shown(), 6);
  menu->RemoveAmmoBoxCount(1);
  EXPECT_EQ(shown(), 5);
  menu->AddAmmoBoxCount();
  menu->AddAmmoBoxCount();
  EXPECT_EQ(shown(), 7);
  menu->RemoveAmmoBoxCount(3);
  // The count drops at once, 7 - 3 = 4, without waiting for the row.
  EXPECT_EQ(Rounds(), 4) << "before the last has been seen to go";
}

}  // namespace
