#include "play_script/Ways.h"

#include <fmt/format.h>

#include <algorithm>
#include <iterator>

#include "app/Veteran.h"
#include "catalogue/EventRules.h"
#include "catalogue/LadderEvent.h"
#include "catalogue/LadderEvents.h"
#include "catalogue/Ladders.h"
#include "content/Content.h"
#include "engine/Loop.h"
#include "engine/object/Scenes.h"
#include "events/RangeLaunch.h"
#include "events/TournamentPopup.h"
#include "play_script/Hands.h"
#include "profile/Player.h"
#include "screens/Fades.h"
#include "state/GameFlow.h"

using Script::Wait;

namespace {

// As the event map does.
void GoTo(Row<Ladder> ladder, Row<LadderEvent> event, int place) {
  GameFlow::SelectEvent(ladder, event);
  event->eventListIndex = static_cast<float>(place);
  EventRules::CalculateAmmoRequirement(place, ladder);
  int& progress = Player::LadderProgress()[ladder->ladderPack][ladder->ladderNumber];
  progress = std::max(progress, place);  // the events before it have been passed
  if (EventRules::isCompetitionRange()) {
    Fades::FadeForTournament();
    Menu<TournamentPopup>()->ShowTournamentPopup();
  }
  Menu<Fades>()->FadeOut();
  Wait(0.5f);
  Menu<RangeLaunch>()->Invoke("LoadRangeButton", 0);  // within a frame, as a tap would
  Wait(2);
}

}  // namespace

void Script::StartGame() {
  Scenes::Load(Content::FirstScene);
  while (Scenes::Present() != "Menu" || GameFlow::isLoading) Loop::Frame(FrameLength);
  Wait(1);
}

void Script::BeginAsNewcomer() {
  StartGame();
  Tap("LoginViaEmailUsername/Button_Next");  // the player keeps the name
  Wait(1);
}

void Script::BeginWith(std::istream& weapons) {
  BeginAsNewcomer();
  Veteran::Begin({std::istream_iterator<std::string>(weapons), {}});
  Wait(1);
}

void Script::GoToEvent(int pack, int ladder, int place) {
  const Row<Ladder> row = Ladders::LADDERS[pack][ladder];
  GoTo(row, row->ladderEvents[place], place);
}

// A day has one event of each list.
void Script::GoToFairground(int pack, const std::string& name) {
  const Row<Ladder> ladder = pack == 2 ? Ladders::ladder_Allied_Daily : Ladders::ladder_Default_Daily;
  const auto& lists = LadderEvents::defaultEvents_Daily;
  for (int place = 0; place < lists.Length(); ++place) {
    const auto event = std::ranges::find_if(
        lists[place], [&](const auto& each) { return each->eventRange.ends_with(name); });
    if (event != lists[place].end()) return GoTo(ladder, *event, place);
  }
  fmt::print("  there is no {}\n", name);
}
