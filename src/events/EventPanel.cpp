/*
 * Shows one event of the current ladder and moves between events. GenerateEventData() is the hub:
 * it picks the event from currentLadder and currentEventIndex, which the sibling classes share
 * through MapState, then fills in the result, price, requirements, pips and number. The arrows
 * reach it through SetEvent(), except at the edge of the player's progress, where the locked page
 * covers the event and the index stays put. Hiding that page doesn't bring back the loan card, so
 * callers that need it must call CheckLoanedWeapon() afterwards.
 */
#include "events/EventPanel.h"

#include <algorithm>

#include "catalogue/EventHighScore.h"
#include "catalogue/LadderEvent.h"
#include "catalogue/Ladders.h"
#include "catalogue/Medals.h"
#include "catalogue/WeaponTables.h"
#include "device/AudioHandler.h"
#include "economy/RunPrize.h"
#include "events/AlleyNotices.h"
#include "events/DifficultyPipHandler.h"
#include "events/EventEntry.h"
#include "events/EventRequirements.h"
#include "events/LoanPanel.h"
#include "profile/Player.h"
#include "screens/controls/PriceTag.h"
#include "state/GameFlow.h"
#include "state/RangePack.h"

namespace {

constexpr const char* Event = "MapView_Event";
constexpr const char* Locked = "MapView_Event_Locked";
constexpr const char* Background = "MapViewUI/MAP_EventSelBkg";
// A std::string, unlike its neighbours, because SetupPrefabs() appends Left and Right to it with
// +.
const std::string Arrows = "MapViewUI/MAP_EventSelBkg/MAP_BottomBarBtnBkg/MAP_YellowArrowBtn";
constexpr const char* Number = "MapViewUI/MAP_EventSelBkg/MAP_BottomBarBtnBkg/MAP_EventNoTxt";

// Which picture stands for a mode; 1 is a plain range's.
constexpr struct {
  GameMode mode;
  size_t picture;
} Pictures[] = {{GameMode::ActionRange, 0},     {GameMode::WaveMode, 0},    {GameMode::NominatedTarget, 2},
                {GameMode::MarksmanRange, 3},   {GameMode::Destruction, 4}, {GameMode::Zombie, 5},
                {GameMode::MultiTargetRange, 6}};

// The ladder's names outrank the mode: a Competition ladder gets picture 0 whatever its events
// are. A mode that the table lacks falls back to 1.
size_t PictureOf(const Ladder& ladder, GameMode mode) {
  if (ladder.ladderName == "Action" || ladder.ladderNameShort == "Competition") return 0;
  const auto* const found = std::ranges::find(Pictures, mode, [](const auto& row) { return row.mode; });
  return found == std::end(Pictures) ? 1 : found->picture;
}

void Light(const Ref<Control>& picture, bool isLit) { picture->SetAlpha(isLit ? 1 : 0); }

}  // namespace

void EventPanel::SetupPrefabs() {
  constexpr float EventDepth = -0.2f, StartDepth = -0.3f;
  const auto bind = [&](std::string_view path, Handler<Control> handler) {
    Part<Control>(path)->changed.Set(std::move(handler));
  };
  bind(Arrows + "Left", {this, &EventPanel::EventLeft});
  bind(Arrows + "Right", {this, &EventPanel::EventRight});
  bind("MapView_Event/Event_Range", {As<EventEntry>(), &EventEntry::RangePressed});
  bind("MapView_Event/Event_Recommendations/Event_Rec_Button",
       {As<EventRequirements>(), &EventRequirements::ShowItemRequired});
  bind("MapView_LoanedWeapon/LoanedWeapon_Accept", {As<LoanPanel>(), &LoanPanel::SelectLoanedWeapon});
  for (const auto& [path, depth] :
       {std::pair(Event, EventDepth), {"MapView_Event/Event_Range", StartDepth}}) {
    const auto part = Part(path);
    part->SetPosition(WithZ(part->Position(), depth));
  }
  // Matches the initial isEventLocked_, which is false.
  Show(Locked, false);
  Show("MapView_LoanedWeapon", false);
}

// ---- The event

int EventPanel::Progress() const {
  // Counts from 0 and is the highest index the right arrow can open. In a completed ladder it
  // reaches the number of events, one past the last index.
  return Ladders::LADDERPROGRESS[currentLadder->ladderPack][currentLadder->ladderNumber];
}

// Where the tutorial keeps it closed, the one before it, or whoever is sent here could only turn back.
int EventPanel::NextEvent() const {
  // A completed ladder of ten has progress 10, which becomes index 9.
  const int next = std::clamp(Progress(), 0, EventRules::EventsOf(currentLadder) - 1);
  const bool isClosed = !isTutorialFinished && EventRules::CheckTutorialProgress(currentLadder, next);
  return isClosed ? next - 1 : next;
}

void EventPanel::GenerateEventData(bool ladderChange) {
  // Comes first, since NextEvent() and all the steps below read currentLadder.
  currentLadder = GameFlow::CURRENTACTIVELADDER;
  const bool isDaily = currentLadder->ladderName == "Daily" && !EventRules::unlockAllDailyEvents,
             isAlley = currentLadder->ladderPack == RangePack::Alley;
  if (ladderChange) currentEventIndex = NextEvent();
  currentEvent = isDaily ? dailyEvent.at(static_cast<size_t>(currentEventIndex))
                         : currentLadder->ladderEvents[currentEventIndex];
  // EventReward uses this index to find the earlier pay and the share of the prize pool, so it is
  // set before a prize is asked for.
  currentEvent->eventListIndex = static_cast<float>(currentEventIndex);

  ShowBest();
  Show("MapView_Event/Prize_Heading", !isAlley);  // where no medal is won
  if (isAlley) {
    ShowPrice(0, 0);
  } else {
    ShowPrice(EventRules::CalculateAmmoRequirement(currentEventIndex, currentLadder),
              RunPrize::CalculateEventReward(currentLadder, currentEvent));
  }
  // Needs the new currentEvent and currentEventIndex, from which the requirements are judged.
  As<EventRequirements>()->GetItemRequirements();
  const int difficulty = EventRules::CalculateDifficulty(currentLadder, currentEventIndex);
  Part<DifficultyPipHandler>("MapView_Event/Event_PipHolder")->SetDifficulty(difficulty);
  if (!EventRules::isCompetitionRange()) {  // whose events are called after the competitor
    Write("MapView_Event/Event_Name",
          EventRules::GenerateEventName(difficulty, currentEventIndex, currentLadder));
  }
  ShowRequiredIcon();
  ShowNumber(currentEventIndex + 1);
  // The locked page may still be up from the event shown before, for instance when the ladder
  // changes; the fresh event must replace it.
  if (!isEventLocked_) return;
  DisplayLockedEvent(false);
  As<LoanPanel>()->CheckLoanedWeapon();  // whose card the locked page has hidden
}

void EventPanel::ShowBest() {
  const bool isAlley = currentLadder->ladderPack == RangePack::Alley;
  const EventHighScore& best =
      *Player::LadderEventScores()[currentLadder->ladderPack][currentLadder->ladderNumber][currentEventIndex];
  // An alley has no score to show, so 0 stands in and the weapon's name below stays blank.
  const int score = isAlley ? 0 : best.scorePercent;
  const std::string_view medal = Medals::MedalOf(score);
  for (const std::string_view each : Medals::Names) {
    Show(fmt::format("MapView_Event/Event_Result/Event_Result_{}", each), each == medal);
  }
  Show("MapView_Event/Event_Result/Empty", !isAlley);
  Show("MapView_Event/Result_Heading", !isAlley);
  const auto& weapons = WeaponTables::WEAPONS;
  // The stored id is checked against the table before it is used as an index. Without a score the
  // line reads WEAPON, even if an id is stored.
  const bool isKnown = score > 0 && best.weaponId >= 0 && best.weaponId < weapons.Length();
  Write("MapView_Event/Event_WepName", isAlley   ? ""
                                       : isKnown ? weapons[best.weaponId]->nameOfItem
                                                 : "WEAPON");
}

void EventPanel::ShowPrice(int tokens, int reward) {
  Write("MapView_Event/Event_Reward", std::to_string(reward));
  PriceTag::Write(Part<Control>("MapView_Event/Event_AmmoReq")->TextSprite(), std::to_string(tokens), tokens,
                  CurrencyType::Ammunition);
  // A price of 3 lights holders 0, 1 and 2. A price above the number of holders lights them all,
  // and 0 lights none.
  int pip = 0;
  for (const Ref<Control>& holder : Part<Control>("MapView_Event/Event_Ammo_Holder")->layers) {
    Light(holder->layers.at(0), pip++ < tokens);
  }
}

void EventPanel::ShowRequiredIcon() {
  const auto& pictures = Part<Control>("MapView_Event/Event_EventIcons")->layers;
  const size_t shown = PictureOf(*currentLadder, currentEvent->rangeMode);
  // A picture number beyond the last layer leaves them all dark.
  for (size_t i = 0; i < pictures.size(); ++i) Light(pictures[i], i == shown);
}

void EventPanel::ShowNumber(int number) {
  Write(Number, fmt::format("EVENT  {} / {}", number, EventRules::EventsOf(currentLadder)));
}

// ---- From event to event

void EventPanel::EventRight() {
  Menu<AlleyNotices>()->CloseAlleyNotification();  // it covers the event
  AudioHandler::PlayUISound(AudioHandler::aUINext);
  const int last = EventRules::EventsOf(currentLadder) - 1;
  if (currentEventIndex >= last) return;
  // With ten events and progress 4, index 3 moves on to 4. From index 4 the locked page comes up
  // as EVENT  6 / 10 while the index remains 4, so pressing again changes nothing.
  if (currentEventIndex < Progress()) return SetEvent(currentEventIndex + 1);
  DisplayLockedEvent(true);
  ShowNumber(currentEventIndex + 2);
}

void EventPanel::EventLeft() {
  Menu<AlleyNotices>()->CloseAlleyNotification();  // it covers the event
  AudioHandler::PlayUISound(AudioHandler::aUINext);
  // The index never moved when the page came up, so the event beneath is still filled in and needs
  // only to be shown again with its own number.
  if (isEventLocked_) {
    DisplayLockedEvent(false);
    ShowNumber(currentEventIndex + 1);
    As<LoanPanel>()->CheckLoanedWeapon();
  } else if (currentEventIndex > 0) {
    SetEvent(currentEventIndex - 1);
  }
}

void EventPanel::SetEvent(int index) {
  currentEventIndex = index;
  // Called without ladderChange, or NextEvent() would overwrite the index just set.
  GenerateEventData();
  As<LoanPanel>()->CheckLoanedWeapon();
}

void EventPanel::DisplayLockedEvent(bool isPanelLocked) {
  isEventLocked_ = isPanelLocked;
  Show(Event, !isPanelLocked);
  Show(Locked, isPanelLocked);
  if (!isPanelLocked) return;
  As<LoanPanel>()->HideLoanedWeapon();
  // Names the event the player stands on, not the locked one behind it: index 4 gives COMPLETE
  // EVENT 5.
  Write("MapView_Event_Locked/Event_Info/control_text",
        fmt::format("COMPLETE EVENT {}", currentEventIndex + 1));
}

void EventPanel::ShowPanel(bool isShown) {
  // Has to precede the next lines: it shows the event, which would otherwise stay visible when the
  // panel is to be hidden.
  DisplayLockedEvent(false);
  Show(Event, isShown);
  Show(Background, isShown);
  if (!isShown) As<LoanPanel>()->HideLoanedWeapon();
}
