/*
 * Works out the prize for a medal from the event's base reward and what the event has already
 * paid. The form with a ladder and an event stores both, and it must run before the one with a
 * medal, which reads them.
 */
#include "events/EventReward.h"

#include <algorithm>
#include <array>

#include "catalogue/EventRules.h"
#include "catalogue/Ladder.h"
#include "catalogue/LadderEvent.h"
#include "engine/math/Numbers.h"
#include "profile/Player.h"

namespace {

constexpr struct {
  std::string_view medal;
  float factor;
} Factors[] = {{"Failed", 0}, {"Bronze", 0.25f}, {"Silver", 0.5f}, {"Gold", 1}, {"Platinum", 1.1f}};

constexpr int Least = 100;  // however often the event was won

}  // namespace

int EventReward::CalculateEventReward(Row<Ladder> ladder, Row<LadderEvent> event) {
  thisLadder_ = ladder;
  thisEvent_ = event;
  return CalculateEventReward("Gold");
}

int EventReward::CalculateEventReward(std::string_view result) {
  const auto* const found = std::ranges::find(Factors, result, [](const auto& row) { return row.medal; });
  const bool isKnown = found != std::end(Factors);
  if (!isKnown) DebugLog("CalculateEventReward() : Result not specified correctly, defaulting to Gold");
  const float factor = isKnown ? found->factor : 1;
  const auto base = static_cast<float>(BaseReward());
  // With a base of 1000 the cap is 1100. After 800 received, room is 300 and gold pays 300 instead
  // of 1000; after 1100, it pays 100.
  const int most = Truncate(base * 1.1f);  // over all runs
  const int received = Player::LadderEventScores()[thisLadder_->ladderPack][thisLadder_->ladderNumber]
                                                  [Truncate(thisEvent_->eventListIndex)]
                                                      ->prizeMoneyReceived;
  const int room = most - received;
  prizeMoneyEarnt = Truncate(factor * base);
  if (room < 1) {
    prizeMoneyEarnt = Least;
  } else if (prizeMoneyEarnt >= room) {
    // The inner max keeps the bounds in order, as std::clamp requires: a room of 40 gives 100.
    prizeMoneyEarnt = std::clamp(prizeMoneyEarnt, Least, std::max(room, Least));
  }
  return prizeMoneyEarnt / 5 * 5;
}

// The last three events share the ladder's pool.
int EventReward::BaseReward() const {
  constexpr std::array Shares = {0.5f, 0.333f, 0.166f};
  // Of ten events, index 9 gets 0.5 of the pool, index 7 gets 0.166 and index 6 nothing.
  const int fromEnd = EventRules::EventsOf(thisLadder_) - 1 - Truncate(thisEvent_->eventListIndex);
  const float share = fromEnd >= 0 && fromEnd < 3 ? Shares[static_cast<size_t>(fromEnd)] : 0;
  return Truncate(static_cast<float>(EventRules::GetEventReward(thisEvent_, thisLadder_)) +
                  static_cast<float>(thisLadder_->ladderPrizePool) * share);
}
