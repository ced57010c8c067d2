/*
 * Works out what a run is worth and books it. Of makes five lines from the result, the first from
 * the medal, the event's worth and what that event has paid before. Pay adds their total to the
 * player's money and to the weapon in use, raises the event's record and saves. That record lowers
 * what later runs can earn, so the prize is worked out before it is booked. The sum stays in
 * uncounted until EndCounting clears it.
 */
#include "economy/RunPrize.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "catalogue/EventRules.h"
#include "catalogue/Ladder.h"
#include "catalogue/LadderEvent.h"
#include "catalogue/Weapon.h"
#include "engine/math/Numbers.h"
#include "engine/platform/StoredSettings.h"
#include "profile/Player.h"
#include "profile/RangeResult.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"
#include "state/MenuDriver.h"
#include "state/Ranks.h"

namespace {

int uncounted = 0;

// With the menu driver's own debug lines.
template <typename... Args>
void MenuLog(fmt::format_string<Args...> format, Args&&... args) {
  const MenuDriver* const driver = MenuDriver::present.Get();
  if (driver && driver->debugDisplay) Log::Info(format, std::forward<Args>(args)...);
}

// ---- What an event pays

constexpr int NoLimit = std::numeric_limits<int>::max();

// The cap is applied in Of, after the part. With a worth of 2000, bronze comes to 500 and is cut
// to 300. Medals without a cap are also those that use up what the event has to pay.
constexpr struct MedalPay {
  std::string_view medal;
  float part;  // of what the event is worth
  int most = NoLimit;
} MedalPays[] = {
    {"Failed", 0, 0}, {"Bronze", 0.25f, 300}, {"Silver", 0.5f, 600}, {"Gold", 1}, {"Platinum", 1.1f}};

// The table has to keep its "Gold" entry: the call for an unknown medal ends there.
const MedalPay& PayOf(std::string_view medal) {
  const auto* const found = std::ranges::find(MedalPays, medal, &MedalPay::medal);
  if (found != std::end(MedalPays)) return *found;
  MenuLog("CalculateEventReward() : Result not specified correctly, defaulting to Gold");
  return PayOf("Gold");
}

// Refers to the player's own record, so that Pay can raise prizeMoneyReceived through it.
EventHighScore& BestOf(Row<Ladder> ladder, Row<LadderEvent> event) {
  return *Player::LadderEventScores()[ladder->ladderPack][ladder->ladderNumber]
                                     [Truncate(event->eventListIndex)];
}

// Later events are worth more.
int GetEventReward(Row<LadderEvent> event, Row<Ladder> ladder) {
  constexpr int Increment = 25;
  const float place = event->eventListIndex;
  const auto events = static_cast<float>(ladder->ladderEvents.Length());
  const auto least = static_cast<float>(ladder->ladderMinReward),
             most = static_cast<float>(ladder->ladderMaxReward);
  // With ten events and 100 to 600 to pay, the last one, at place 9, has a weight of log 11 / log
  // 11 = 1. That gives 100 + 450 - 1 = 549, and the whole-number division takes it down to 525.
  const float weight = std::log(place + 2) / std::log(events + 1);
  return Truncate(least + weight * (place * (most - least) / events - 1)) / Increment * Increment;
}

// The last three events share the ladder's pool on top.
int WorthOf(Row<Ladder> ladder, Row<LadderEvent> event) {
  constexpr std::array Shares = {0.5f, 0.333f, 0.166f};
  // 0 for the last event, which gets half of the pool, 1 for the one before it, 2 for the third
  // from the end.
  const int fromEnd = EventRules::EventsOf(ladder) - 1 - Truncate(event->eventListIndex);
  const float share = fromEnd >= 0 && fromEnd < 3 ? Shares[static_cast<size_t>(fromEnd)] : 0;
  return Truncate(static_cast<float>(GetEventReward(event, ladder)) +
                  static_cast<float>(ladder->ladderPrizePool) * share);
}

// Once gold and platinum medals have brought what a platinum one is worth, a run brings only a little.
int PrizeOfEvent(Row<Ladder> ladder, Row<LadderEvent> event, const MedalPay& pay) {
  constexpr int Least = 100;
  const auto worth = static_cast<float>(WorthOf(ladder, event));
  const int left = Truncate(worth * 1.1f) - BestOf(ladder, event).prizeMoneyReceived;
  const int prize = Truncate(pay.part * worth);
  // An event worth 1000 pays 1100 in all. After a gold run of 1000, 100 are left and a second one
  // pays those. Then nothing is left and the answer is 100 whatever the medal, though the cap in
  // Of still brings a failed run to 0.
  if (left < 1) return Least;
  return prize < left ? prize : std::clamp(prize, Least, std::max(left, Least));
}

int RoundedDown(int prize) { return prize / 5 * 5; }

// ---- What else is paid for

constexpr int LongestPaidStreak = 10;

int UpTo(int most, float amount) { return std::clamp(RoundHalfEven(amount), 0, most); }

void LogPromotion(const Player& player, int prize) {
  const int rank = std::max(player.previousRank, 0);
  if (rank + 1 >= Ranks::RANKINCREMENTS.Length()) return MenuLog(" Skipping Rank up due to cap");
  MenuLog(" Checking for level up requirements, Score : {} + total Prize : {} ||| Next rank Score is {}",
          player.Score(), prize, Ranks::RANKINCREMENTS[rank]);
}

}  // namespace

int RunPrize::CalculateEventReward(Row<Ladder> ladder, Row<LadderEvent> event) {
  return RoundedDown(PrizeOfEvent(ladder, event, PayOf("Gold")));
}

RunPrize RunPrize::Of(const RangeResult& result, Row<Ladder> ladder, Row<LadderEvent> event) {
  const MedalPay& pay = PayOf(result.scoreResult.value_or(""));
  const int ofEvent = PrizeOfEvent(ladder, event, pay);
  // The lower bound avoids a division by zero when nothing was reloaded. 3 perfect reloads of 4
  // give 0.75, which pays 19 and shows 75%.
  const float perfect =
      static_cast<float>(result.perfectReloads) / static_cast<float>(std::clamp(result.totalReloads, 1, 100));
  const int headshots = result.BonusPoints, streak = result.LongestStreak;
  const bool isFairground = ladder->ladderName == "Daily";
  return {.lines = {{{std::min(RoundedDown(ofEvent), pay.most)},
                     {UpTo(25, perfect * 25), UpTo(100, perfect * 100), "%"},
                     isFairground ? Line{result.bullseyes * 10, result.bullseyes}
                                  : Line{std::clamp(headshots * 2, 0, 50), headshots},
                     {UpTo(50, result.AccuracyPercentage * 0.5f),
                      std::max(RoundHalfEven(result.AccuracyPercentage), 0), "%"},
                     {std::clamp(streak, 0, LongestPaidStreak) * 5, streak}}},
          .prizeMoneyEarnt = pay.most == NoLimit ? ofEvent : 0};
}

int RunPrize::Total() const {
  int total = 0;
  for (const Line& line : lines) total += line.amount;
  return total;
}

RunPrize RunPrize::Pay(const Shared<RangeResult>& result) {
  constexpr const char* PendingExperience = "PendingExperience";  // for purchases
  // Reading the flag also clears it, so a second call with the same result books nothing and
  // returns an empty prize.
  if (!result || !std::exchange(result->isNew, false)) return {};
  const Row<Ladder> ladder = GameFlow::CURRENTACTIVELADDER;
  const Row<LadderEvent> event = GameFlow::CURRENTACTIVEEVENT;
  const RunPrize prize = Of(*result, ladder, event);
  const int money = uncounted = prize.Total();

  const auto player = Player::Instance();
  LogPromotion(*player, money);
  Player::PrizeMoneyOwned() += money;
  MenuLog("Adding {} onto prize money to make {}", money, Player::PrizeMoneyOwned());
  player->prizeMoneyEarned += money;
  player->weaponExperience[ActiveEquipment::ACTIVEWEAPON->weaponID] +=
      money + StoredSettings::GetInt(PendingExperience, 0);
  MenuLog("Prize Money earnt with current gun = {}",
          player->weaponExperience[ActiveEquipment::ACTIVEWEAPON->weaponID]);
  // Has just been added to the weapon's experience; left in the settings, it would be added again
  // after the next run.
  StoredSettings::SetInt(PendingExperience, 0);
  BestOf(ladder, event).prizeMoneyReceived += prize.prizeMoneyEarnt;
  Player::Save();
  return prize;
}

int RunPrize::Uncounted() { return uncounted; }

void RunPrize::EndCounting() { uncounted = 0; }
