/*
 * Starts the game as a new player, then checks that saved coins are still there after starting
 * again.
 */
#include "support/GameTest.h"

namespace {

class StartTest : public GameTest {};

TEST_F(StartTest, ANewPlayerReachesTheMenuAndIsKept) {
  StartGame();
  EXPECT_TRUE(StorageManager::FileExists("Player"));
  EXPECT_FALSE(GlobalControl::ACTIVEWEAPON);
  Player::CoinsOwned() = 12;
  Player::Save();

  StartAgain();
  EXPECT_EQ(Player::CoinsOwned(), 12);
}

}  // namespace
