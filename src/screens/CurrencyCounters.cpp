/*
 * Moves the shown balances towards their targets frame by frame, while the profile's own balances
 * change apart from that. Setting a target starts a routine that picks burst and sound by the gain
 * and then runs Count, which serves coins and money alike through member pointers. A new target
 * stops the old count and goes on from the number then shown.
 */
#include "screens/CurrencyCounters.h"

#include <algorithm>
#include <cstdint>

#include "device/AudioHandler.h"
#include "engine/math/Numbers.h"
#include "engine/resources/Resources.h"
#include "engine/time/Time.h"
#include "profile/Player.h"

void CurrencyCounters::SetTabBarCoinText(int inp) {
  coinTabTarget = inp;
  coins_.Stop();
  coins_ = Start(LerpCoinText(cashLerpTime));
}

void CurrencyCounters::SetTabBarMoneyText(int inp) {
  moneyTabTarget = inp;
  money_.Stop();
  money_ = Start(LerpMoneyText(cashLerpTime));
}

Routine CurrencyCounters::LerpCoinText(float lerpTime) {
  // In 64 bits, as the difference of two ints can overflow. One coin gets the small burst, more
  // get the large one, and a loss gets none.
  const std::int64_t gain = std::int64_t{coinTabTarget} - coinTabCurrent;
  if (gain > 1) Start(PlayTBCoin());
  if (gain == 1) Start(PlayTBCoinMini());
  co_await Count({&CurrencyCounters::coinTabCurrent, &CurrencyCounters::coinTabTarget,
                  &CurrencyCounters::DisplayCoinText},
                 lerpTime, false);
}

Routine CurrencyCounters::LerpMoneyText(float lerpTime) {
  constexpr float SilentStart = 6;  // seconds after a scene was loaded
  const bool isHeard = moneyTabTarget > moneyTabCurrent && Time::sinceScene >= SilentStart;
  if (isHeard) Start(PlayTBCash());
  co_await Count({&CurrencyCounters::moneyTabCurrent, &CurrencyCounters::moneyTabTarget,
                  &CurrencyCounters::DisplayMoneyText},
                 lerpTime, isHeard);
}

Routine CurrencyCounters::Count(Counter counter, float seconds, bool ticks) {
  constexpr int StepsBetweenTicks = 5;
  const double start = this->*counter.current, way = this->*counter.target - start;
  int step = 0;
  for (float elapsed = 0; elapsed < seconds; ++step) {
    elapsed += Time::frame;
    // From 100 to 200 in 1.5 seconds, 0.75 seconds show 150. The share is capped at 1, so a long
    // last frame doesn't overshoot.
    this->*counter.current = Truncate(start + way * std::min(elapsed / seconds, 1.0f));
    (this->*counter.display)();
    if (ticks && step % StepsBetweenTicks == 0) {
      AudioHandler::PlayUISound(AudioHandler::aUIMoneyChange, 0.95f + 0.1f * elapsed, elapsed);
    }
    co_await NextFrame();
  }
  // Ends exactly on the target, also when the time is 0 and the loop never ran.
  this->*counter.current = this->*counter.target;
  (this->*counter.display)();
}

void CurrencyCounters::DisplayCoinText() {
  tabBarCoins->SetText(std::to_string(coinTabCurrent));
  simCoinText->SetText(tabBarCoins->Text());
}

void CurrencyCounters::DisplayMoneyText() {
  tabBarPrizeMoney->SetText(std::to_string(moneyTabCurrent));
  simMoneyText->SetText(tabBarPrizeMoney->Text());
}

Routine CurrencyCounters::PlayTBCoin() {
  Start(MakeCoinSound(10));
  co_await Burst(tbCoinsInUp);
}

Routine CurrencyCounters::PlayTBCoinMini() { return Burst(tbCoinInUp); }

Routine CurrencyCounters::PlayTBCash() { return Burst(tbCashInUp); }

Routine CurrencyCounters::Burst(Ref<ParticleSystem> particles) {
  particles->Play();
  co_await Seconds(cashLerpTime);
  particles->Stop();
}

Routine CurrencyCounters::MakeCoinSound(int count) {
  const Shared<Sound> clink = Resources::Load<Sound>("Audio/PokieNoise");
  if (!clink) co_return;
  // Ten clinks take nine pauses of 0.15 seconds, 1.35 in all, and so end within the burst's 1.5.
  for (int i = 0; i < count - 1; ++i) {
    AudioHandler::PlayUISound(clink);
    co_await Seconds(0.15f);
  }
  AudioHandler::PlayUISound(clink, 1.33f);
}

void CurrencyCounters::AddPrizeMoneySynced(int amount) { Player::PrizeMoneyOwned() += amount; }

void CurrencyCounters::AddCoinsSynced(int amount) {
  Player::CoinsOwned() += amount;
  Player::Instance()->coinsEarned += amount;
}
