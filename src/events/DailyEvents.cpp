/*
 * Picks one event for each daily slot and keeps the picks as numbers in the stored settings, so
 * that later visits on the same day find them again. The date in the profile tells whether a new
 * day has begun. Only then are new numbers drawn and, once the events are in place, the old
 * results cleared by BeginDay.
 */
#include "events/DailyEvents.h"

#include <algorithm>
#include <limits>

#include "catalogue/EventLoans.h"
#include "catalogue/LadderEvents.h"
#include "catalogue/Ladders.h"
#include "engine/math/Random.h"
#include "engine/platform/StoredSettings.h"
#include "engine/time/DateTime.h"
#include "events/MapViewLadderButton.h"
#include "events/PackHandler.h"
#include "profile/Player.h"
#include "screens/TabBar.h"
#include "screens/popups/SpeechBubbles.h"
#include "state/Characters.h"
#include "state/RangePack.h"

namespace {

constexpr const char* Day = "MapView.DailyEventDate";

std::string Slot(size_t slot) { return fmt::format("MapView.DailyEvent_{}", slot); }
const LadderEvents::Events& Choices(size_t slot) {
  return LadderEvents::defaultEvents_Daily[static_cast<int>(slot)];
}

}  // namespace

void DailyEvents::GenerateDailyEvents() {
  // Drawn before the generator is seeded with the day, so that chance can go on from here
  // afterwards instead of repeating for everybody.
  const int next = Random::Range(0, std::numeric_limits<int>::max());
  const DateTime now = DateTime::Now();
  const int day = std::stoi(now.ToText("dd")), month = std::stoi(now.ToText("MM"));
  // Done at each call, with the day of the month, and not only when a new day begins.
  for (const int pack : {RangePack::Default, RangePack::Allied})
    EventLoans::RandomizeLoanedWeapons(day, pack);
  const std::string today = now.ToText("yyyy-MM-dd");
  const bool isNewDay = overrideDateCheck || Player::Instance()->extraData.Get<std::string>(Day) != today;
  if (isNewDay) {
    // The same date gives the same draws: 3 April seeds with 3 + 4 = 7. The slots must be drawn in
    // this order with nothing between.
    Random::Seed(day + month);
    for (size_t slot = 0; slot < dailyEvent.size(); ++slot) {
      StoredSettings::SetInt(Slot(slot), Random::Range(0, Choices(slot).Length()));
    }
  }
  Random::Seed(next);  // only the day's draws are everybody's
  for (size_t slot = 0; slot < dailyEvent.size(); ++slot) {
    // Keeps a stored number usable when the list has become shorter: 5 becomes 3 in a list of
    // four. Each list needs at least one event.
    const auto& choices = Choices(slot);
    dailyEvent[slot] = choices[std::clamp(StoredSettings::GetInt(Slot(slot)), 0, choices.Length() - 1)];
  }
  if (!isNewDay) return;
  // Set before BeginDay, whose save at the end then takes the date along with the cleared results.
  Player::Instance()->extraData.Set(Day, today);
  BeginDay();
}

void DailyEvents::BeginDay() {
  const int ladder = Ladders::ladder_Default_Daily->ladderNumber;  // the same in both packs
  for (const int pack : {RangePack::Default, RangePack::Allied}) {
    Ladders::LADDERPROGRESS[pack][ladder] = 0;
    // Each score gets an object of its own, put in its place by reference, so none is shared
    // between events.
    for (auto& score : Player::LadderEventScores()[pack][ladder]) score = Shared<EventHighScore>::Make();
    const auto& icon = PackHandler::ladderButtons[static_cast<size_t>(pack)][static_cast<size_t>(ladder)];
    // The map may have no button for this ladder; the progress itself is reset all the same.
    if (icon) icon->SetProgress(0);
  }
  if (isTutorialFinished && !Menu<TabBar>()->IsDialogueActive()) {
    Menu<SpeechBubbles>()->CreateSpeechBubble("New challenges are now available in Daily!",
                                              Characters::SHOPGIRLNAME, "shopgirl");
  }
  Player::Save();
}
