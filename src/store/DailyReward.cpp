#include "store/DailyReward.h"

#include "profile/Player.h"
#include "shell/AudioHandler.h"

void DailyReward::LinkDailyRewardUI() { NotBuilt("MenuInterface::LinkDailyRewardUI"); }

void DailyReward::CheckDailyRewards() { NotBuilt("MenuInterface::CheckDailyRewards"); }

Routine DailyReward::CheckDailyRewardsDelay() {
  NotBuilt("MenuInterface::CheckDailyRewardsDelay");
  co_return;
}

void DailyReward::AddCoinsSynced(int amount) {
  Player::CoinsOwned() += amount;
  Player::Instance()->coinsEarned += amount;
}

void DailyReward::PlayAchievementPopSound() { AudioHandler::PlayUISound(AudioHandler::aUIAchievementPopup); }
