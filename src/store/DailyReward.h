// The reward for coming back every day, and what else is given to the player.
#pragma once

#include <optional>

#include "engine/time/DateTime.h"
#include "engine/ui/Panel.h"
#include "state/MenuDriver.h"

class DailyReward : public virtual MenuDriver {
 public:
  Bound<TwoStatePanel> drpPopup{PopUps, "DailyRewardPopup"};

  Routine CheckDailyRewardsDelay();
  void CheckDailyRewards();
  bool IsDRPActive() const { return drpPopup->object->IsActive(); }
  void CloseDailyRewardsPopup() { drpPopup->Dismiss(); }

  void ClaimDailyReward();  // once for each day
  void FixDailyReward();    // for a coin, a missed day is forgotten

  void PlayAchievementPopSound();

  HAS_OPERATIONS(DailyReward)

 private:
  static constexpr int Days = 5;

  Routine OfferReward();
  void ShowDays();

  Running offering_;
  std::optional<DateTime> offered_;  // when; none once it was claimed
  int claimStage_ = 0;               // from 0 to 4
  std::optional<int> fixedStage_;    // that comes after the last claim, when days were missed since
};
