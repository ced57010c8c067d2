/*
 * Answers the calls for the coin and money counters by handing each operation's name to NotBuilt.
 * The methods keep no value, and the routines among them end without waiting.
 */
#include "menu/CurrencyCounters.h"

#include "engine/Log.h"

void CurrencyCounters::SetTabBarCoinText(int inp) { NotBuilt("MenuInterface::SetTabBarCoinText"); }

void CurrencyCounters::SetTabBarMoneyText(int inp) { NotBuilt("MenuInterface::SetTabBarMoneyText"); }

Routine CurrencyCounters::LerpCoinText(float lerpTime) {
  NotBuilt("MenuInterface::LerpCoinText");
  // With no co_await in the body, this co_return is what makes the method a coroutine. Without it
  // the body would have to return a Routine of its own.
  co_return;
}

Routine CurrencyCounters::LerpMoneyText(float lerpTime) {
  NotBuilt("MenuInterface::LerpMoneyText");
  co_return;
}

void CurrencyCounters::DisplayCoinText() { NotBuilt("MenuInterface::DisplayCoinText"); }

void CurrencyCounters::DisplayMoneyText() { NotBuilt("MenuInterface::DisplayMoneyText"); }

Routine CurrencyCounters::PlayTBCoin() {
  NotBuilt("MenuInterface::PlayTBCoin");
  co_return;
}

Routine CurrencyCounters::PlayTBCoinMini() {
  NotBuilt("MenuInterface::PlayTBCoinMini");
  co_return;
}

Routine CurrencyCounters::PlayTBCash() {
  NotBuilt("MenuInterface::PlayTBCash");
  co_return;
}

Routine CurrencyCounters::MakeCoinSound(int count) {
  NotBuilt("MenuInterface::MakeCoinSound");
  co_return;
}
