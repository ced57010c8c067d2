// The player's coins and prize money, counted from the old balance to the new one, with a burst and a sound
// for what is gained.
#pragma once

#include "engine/animation/ParticleSystem.h"
#include "engine/ui/SpriteText.h"
#include "state/MenuDriver.h"

class CurrencyCounters : public virtual MenuDriver {
 public:
  Bound<SpriteText> tabBarPrizeMoney{PopUps, "TabBar/TB_PrizeMoney_Label"};
  Bound<SpriteText> tabBarCoins{PopUps, "TabBar/TB_Coins_Label"};
  Bound<ParticleSystem> tbCashInUp{PopUps, "TabBar/NotesIcon/Button_NotesIcon/TB_CashInUp"};
  Bound<ParticleSystem> tbCoinsInUp{PopUps, "TabBar/CoinsIcon/Button_CoinsIcon/TB_CoinsInUp"};
  Bound<ParticleSystem> tbCoinInUp{PopUps, "TabBar/CoinsIcon/Button_CoinsIcon/TB_CoinInUp"};
  Bound<SpriteText> simMoneyText{Screens, "SimulatorUI/SIMUI_MoneyIcon/SIMUI_MoneyText"};
  Bound<SpriteText> simCoinText{Screens, "SimulatorUI/SIMUI_CoinsIcon/SIMUI_CoinsText"};

  float cashLerpTime = 1.5f;  // seconds of every count and burst
  int coinTabCurrent = 0, coinTabTarget = 0;
  int moneyTabCurrent = 0, moneyTabTarget = 0;

  // Counted up when the tab bar is next updated.
  static void AddPrizeMoneySynced(int amount);
  static void AddCoinsSynced(int amount);

  void SetTabBarCoinText(int inp);
  void SetTabBarMoneyText(int inp);
  Routine LerpCoinText(float lerpTime);
  Routine LerpMoneyText(float lerpTime);
  void DisplayCoinText();
  void DisplayMoneyText();

  Routine PlayTBCoin();
  Routine PlayTBCoinMini();
  Routine PlayTBCash();
  Routine MakeCoinSound(int count);

 private:
  struct Counter {
    int CurrencyCounters::* current;
    int CurrencyCounters::* target;
    void (CurrencyCounters::*display)();
  };
  Routine Count(Counter counter, float seconds, bool ticks);
  Routine Burst(Ref<ParticleSystem> particles);

  Running coins_, money_;  // the present counts
};
