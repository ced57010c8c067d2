/*
 * Sets a player's experience and stored rank, lets the menu's tab bar count up to them, and checks
 * the rank, the bar, the popup and the coin that a promotion brings. The count takes time, so a
 * test has to let it run before it reads the labels, and a popup has to be collected before the
 * next promotion is tried. The last test starts the whole game twice, to see that a promotion is
 * kept and isn't paid again.
 */
#include <set>

#include "economy/OfferManager.h"
#include "engine/render/Texture.h"
#include "engine/resources/Resources.h"
#include "events/AfterResults.h"
#include "support/MenuTest.h"

namespace {

class RankTest : public MenuTest {
 protected:
  // The stored rank counts from 0, so 0 stands for rank 1. The experience is split between two
  // weapons, so the rank comes out right only if it is taken from the sum.
  void Update(int storedRank, int experience) {
    player->previousRank = storedRank;
    player->weaponExperience[0] = experience - 7;
    player->weaponExperience[3] = 7;
    menu->UpdateTabBar(false, true);
  }
};

TEST_F(RankTest, TheRankFollowsTheExperienceAndNeverFalls) {
  // Rank 1 reaches up to 1250 and rank 2 up to 3500, so 4000 is 500 of the 3000 that rank 3 needs.
  // A stored rank above what the experience gives is kept, with an empty bar, and stored values
  // outside 0 to 33 are brought back into that range.
  const struct {
    int stored, experience, rank;
    float progress;
    bool isPromotion;
  } cases[] = {
      {0, 1250, 1, 1, false},
      {0, 1251, 2, 1 / 2250.0f, true},
      {1, 4000, 3, 500 / 3000.0f, true},
      {0, 1000000, 34, 1, true},
      {33, 1000000, 34, 1, false},
      {5, 100, 6, 0, false},
      {99, 850000, 34, 1 / 7.0f, false},
      {-4, 625, 1, 0.5f, false},
  };
  for (const auto& row : cases) {
    SCOPED_TRACE(row.experience);
    Update(row.stored, row.experience);
    do Pass(1);
    while (menu->isUpdatingRank);
    EXPECT_EQ(menu->rankNumber->Text(), std::to_string(row.rank));
    EXPECT_EQ(player->previousRank, row.rank - 1);
    EXPECT_NEAR(menu->rankProgressBar->currentValue, row.progress, 1e-5f);
    EXPECT_EQ(menu->IsLevelUpActive(), row.isPromotion);
    const int next = std::min(row.rank + 1, 34);
    EXPECT_EQ(menu->resultRankTitle->Text(), row.rank < 34 ? "NEXT RANK" : "TOP RANK");
    EXPECT_EQ(menu->resultNextLevel->Text(), std::to_string(next));
    EXPECT_EQ(menu->secondaryRankMaterial->texture->name, fmt::format("Rank_{}", next));
    // Called after rows without a promotion too, so that no popup is left open for the next row.
    menu->LevelUpCollect();
    Pass(3);
  }
}

TEST_F(RankTest, SeveralPromotionsFillTheBarEachAndShareOnePopup) {
  // This first count settles the bar at a low rank before the coins are noted, so the difference
  // below comes from the promotions alone.
  Update(0, 125);
  Pass(1);
  const int coins = Player::CoinsOwned();
  Update(0, 4000);
  Pass(0.5);
  EXPECT_EQ(menu->rankNumber->Text(), "1");
  // This arrives while the count to 4000 is still running. If it weren't dropped, the rank would
  // climb far beyond 3.
  player->weaponExperience[0] = 900000;
  menu->UpdateTabBar(false, true);  // dropped
  Pass(1);
  EXPECT_EQ(menu->rankNumber->Text(), "2");
  EXPECT_EQ(menu->resultNextLevel->Text(), "3");
  EXPECT_NEAR(menu->rankProgressBar->currentValue, 0.5f, 0.15f);
  EXPECT_FALSE(menu->IsLevelUpActive());
  Pass(5);
  EXPECT_TRUE(menu->IsLevelUpActive());
  EXPECT_EQ(Player::CoinsOwned(), coins + 1);
  EXPECT_EQ(menu->levelUpRankNoLabel->Text(), "RANK 3");
  EXPECT_EQ(menu->levelUpRankName->Text(), "Private 2nd Class");
  EXPECT_EQ(menu->tabUsername->Text(), "Pvt2. Player");
  EXPECT_TRUE(AfterResults::LOGREVIEWNAG);
}

TEST_F(RankTest, APromotionCollectedAtOnceLeavesNoCoinBehind) {
  Update(0, 1300);
  ASSERT_TRUE(FramesUntil([&] { return menu->IsLevelUpActive(); }));
  menu->LevelUpCollect();
  Pass(1);
  EXPECT_FALSE(menu->IsLevelUpActive());
  EXPECT_FALSE(Find("BrassCoin(Clone)"));
}

TEST_F(RankTest, APromotionWaitsForTheEndOfARunAndAnOfferForThePromotion) {
  // With the results hidden, the game mode is what holds the popup back: five seconds in
  // SimpleRange bring nothing, and one second in Menu is enough.
  menu->animatedResultsParent->SetActive(false);
  GameFlow::SetGameMode(GameMode::SimpleRange);
  Update(0, 1300);
  Pass(5);
  EXPECT_FALSE(menu->IsLevelUpActive());
  GameFlow::SetGameMode(GameMode::Menu);
  Pass(1);
  EXPECT_TRUE(menu->IsLevelUpActive());
  menu->LevelUpCollect();
  Pass(3);

  Update(1, 4000);
  OfferManager::OfferWeapon(WeaponTables::weapon_P90);
  // The promotion and the offer are now both waiting. The loop stops at whichever opens first, and
  // the check after it tells that it was the promotion.
  menu->PresentOffer();
  while (!menu->IsLevelUpActive() && !menu->IsDialogueActive()) Pass(0.5);
  EXPECT_FALSE(menu->IsDialogueActive());
  menu->LevelUpCollect();
  Pass(3);
  EXPECT_TRUE(menu->IsDialogueActive());
}

TEST_F(RankTest, EachRankHasABadgeOfItsOwn) {
  // Equal pictures would fall together in the set and leave fewer than 34.
  std::set<std::vector<std::uint8_t>> badges;
  for (int rank = 1; rank <= 34; ++rank) {
    badges.insert(Resources::Load<Texture>(fmt::format("Icons/RankIcons/Rank_{}", rank))->Pixels());
  }
  EXPECT_EQ(badges.size(), 34);
}

class PromotionTest : public GameTest {};

TEST_F(PromotionTest, ItIsPaidOnceAndKept) {
  constexpr int coins = 5;
  Program([] {
    StartGame();
    const auto menu = MenuInterface::selfReference;
    Frames(60);
    menu->UsernameBack();  // a new player is asked for a name
    Player::Instance()->weaponExperience[0] = 1300;
    Player::CoinsOwned() = coins;
    menu->UpdateTabBar(false, true);
    ASSERT_TRUE(FramesUntil([&] { return menu->IsLevelUpActive() && Find("BrassCoin(Clone)"); }));
    Frames(120);

    Finger finger;
    // Two taps and the Back key all try to collect the same promotion, and just one coin may come
    // of it.
    for (int i = 0; i < 2; ++i) {
      finger.Tap("LUP_ButtonTransition/LUP_CollectBtn");
      Frames(3);
    }
    PressBack();
    ASSERT_TRUE(FramesUntil([&] { return !menu->IsLevelUpActive(); }));
    EXPECT_EQ(Player::CoinsOwned(), coins + 1);
    Frames(90);
    EXPECT_FALSE(Find("BrassCoin(Clone)"));
  });

  // The second start has only what the first one stored. A previousRank of 1 means that rank 2 was
  // kept, so no popup may open again.
  Program([] {
    StartGame();
    EXPECT_EQ(Player::CoinsOwned(), coins + 1);
    EXPECT_EQ(Player::Instance()->previousRank, 1);
    Frames(120);
    EXPECT_FALSE(MenuInterface::selfReference->IsLevelUpActive());
  });
}

}  // namespace
