// The reward for coming back every day, and what else is given to the player.
#pragma once

#include "engine/ui/Panel.h"
#include "shell/MenuDriver.h"

class DailyReward : public virtual MenuDriver {
 public:
  Bound<TwoStatePanel> drpPopup{PopUps, "DailyRewardPopup"};

  void LinkDailyRewardUI();
  void CheckDailyRewards();
  Routine CheckDailyRewardsDelay();

  void AddCoinsSynced(int amount);
  void PlayAchievementPopSound();
};
