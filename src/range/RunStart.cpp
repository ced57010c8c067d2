/*
 * Takes the price of a run and sets it going. StartRangeDelay checks the rounds in hand, pays,
 * starts the scene and then waits out the countdown. While isPaying_ is set StartRange turns
 * further calls away, so that a payment isn't begun twice; later calls stop the old routine and
 * begin another.
 */
#include "range/RunStart.h"

#include "catalogue/EventRules.h"
#include "economy/TimegateController.h"
#include "engine/object/Flag.h"
#include "engine/object/Operations.h"
#include "profile/Player.h"
#include "range/RangeState.h"
#include "range/StageLink.h"
#include "range/display/RangeDisplay.h"
#include "screens/AmmoBox.h"
#include "screens/ScreenRequests.h"
#include "state/GameFlow.h"
#include "state/TutorialFlags.h"

namespace {
constexpr float Countdown = 4;  // seconds: "3", "2", "1" and "START", during which nobody leaves
}

void RunStart::StartRange() {
  if (GameFlow::isLoading || isPaying_) return;
  starting_.Stop();
  starting_ = Start(StartRangeDelay());
}

Routine RunStart::StartRangeDelay() {
  const int price = TutorialFlags::AIMINGTUTORIALON ? 0 : EventRules::GetAmmoRequirement();
  // Exactly the price is enough, and the aiming lesson costs 0.
  if (Player::AmmunitionTokens() < price) {
    Menu<AmmoBox>()->ShowAmmoBoxWarning();
    co_return;
  }
  Flag lock(startingRangeLock);
  Menu<ScreenRequests>()->RequestUI("EmptyUI");
  co_await PayForRange(price);
  Menu<StageLink>()->LinkSceneHandler();
  Menu<StageLink>()->SceneHandler->StartRange();
  TimegateController::present->CancelCheck();
  // Nothing follows this wait; it only keeps startingRangeLock held during the signs.
  co_await Seconds(Countdown);
}

Routine RunStart::PayForRange(int price) {
  Flag paying(isPaying_);
  Menu<AmmoBox>()->RemoveAmmoBoxCount(price);
  Range()->run.roundsPaid = price;
  // Lasts as long as the rounds take to leave one by one, and a second more: a price of 0 still
  // waits 1 second.
  co_await Seconds(AmmoBox::RoundsApart * static_cast<float>(price) + 1);
}

void RunStart::ResumeStartRange() {
  Menu<RangeDisplay>()->ShowRangeGrenadeButton(false);
  Range()->RangeCountDown(true);
}

OPERATIONS(RunStart, StartRange, ResumeStartRange)
