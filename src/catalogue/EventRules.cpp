/*
 * Derives an event's name, difficulty, token cost and tutorial lock from its place on the ladder
 * and, for some of these, the weapon in use. Two things outlast a call: the last token cost, which
 * CalculateAmmoRequirement leaves for GetAmmoRequirement, and the one event whose mode SetGameMode
 * changed, which ResetGameMode puts back. Names take the difficulty as an argument, so
 * CalculateDifficulty comes before GenerateEventName.
 */
#include "catalogue/EventRules.h"

#include <algorithm>
#include <array>

#include "catalogue/LadderEvent.h"
#include "catalogue/Ladders.h"
#include "catalogue/Ratings.h"
#include "catalogue/Weapon.h"
#include "engine/math/Numbers.h"
#include "engine/object/EnumeratorName.h"
#include "engine/platform/StoredSettings.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"
#include "state/RangePack.h"
#include "state/TutorialFlags.h"

namespace {

// Also the last index of Suffixes, which therefore needs six entries.
constexpr int HighestLevel = 5;

// ---- Names

constexpr std::array Prefixes = {"Bsc. ", "Std. ", "Int. ", "Spc. ", "Adv. "};
constexpr const char* Affixes[] = {"Sustained ", "Reaction ", "Reflex ",    "Mobility ",
                                   "Speed ",     "Tactical ", "Endurance ", "Martial "};
constexpr const char* ZombieAffixes[] = {"Endurance ", "Survival ", "Martial "};
constexpr const char* Suffixes[] = {"Training", "Training",   "Exercise",
                                    "Exercise", "Discipline", "Discipline"};  // by difficulty

// ---- Ladders that belong to a type of weapon, by their places among those of a pack

constexpr std::array WeaponLadders = {WeaponType::Assault, WeaponType::Shotgun, WeaponType::Pistol,
                                      WeaponType::Rifle, WeaponType::SMG};

// ---- Events that stay locked until the tutorials are over

constexpr struct {
  std::string_view ladder;
  int eventIndex;
} TutorialLocks[] = {{"Action", 1}, {"Daily", 3}, {"Marksman", 1}, {"Zombie", 1}};
constexpr int WeaponLadderLock = 1;

// How hard the event is by its place alone.
int LevelAt(float part) {
  // Upper ends of levels 0 to 4, each still part of its level: 0.1 gives 0, 0.25 gives 2, and
  // whatever exceeds 0.8 gives 5.
  constexpr float Ends[] = {0.1f, 0.2f, 0.4f, 0.6f, 0.8f};
  return static_cast<int>(std::ranges::lower_bound(Ends, part) - Ends);
}

}  // namespace

// ---- Packs

void EventRules::RememberPack(int pack) {
  GameFlow::SelectPack(pack);
  StoredSettings::SetInt("MapView.SelectedTabIndex", pack);
}

// ---- Modes

bool EventRules::isCompetitionRange() {
  const Row<Ladder> ladder = GameFlow::CURRENTACTIVELADDER;
  // The kind is compared because full names differ, as in Pistol Competition.
  return ladder && ladder->ladderNameShort == "Competition";
}

void EventRules::SetGameMode(Row<LadderEvent> eventToUpdate, GameMode newGameMode) {
  // Must come first. Otherwise an earlier event would keep its borrowed mode in each ladder that
  // shares it, and a second call for the same event would save the borrowed mode as its own.
  ResetGameMode();
  changedEvent = eventToUpdate;
  PreviousGameMode = std::exchange(eventToUpdate->rangeMode, newGameMode);
}

void EventRules::ResetGameMode() {
  // Emptying changedEvent makes a second reset do nothing.
  if (const auto event = std::exchange(changedEvent, nullptr)) event->rangeMode = PreviousGameMode;
}

// ---- Events

int EventRules::EventsOf(Row<Ladder> ladder) {
  const bool isDrawn = ladder->ladderName == "Daily" && !unlockAllDailyEvents;
  return isDrawn ? dailyLadderEvents : ladder->ladderEvents.Length();
}

int EventRules::CalculateDifficulty(Row<Ladder> ladder, int eventIndex) {
  if (ladder->ladderName == "Shooting Alley") return 0;
  if (ladder->ladderName == "Daily") {
    const int number = eventIndex + 1, events = EventsOf(ladder);
    // Three events get 1, 3 and 5.
    return number <= events / 3 ? 1 : 3 * number <= 2 * events ? 3 : 5;
  }
  const int level =
      LevelAt(static_cast<float>(eventIndex + 1) / static_cast<float>(ladder->ladderEvents.Length()));
  const bool lacksScope = ladder->ladderName == "Marksman" && !ActiveEquipment::ACTIVESCOPE;
  const float capability = Ratings::CAPABILITY[ActiveEquipment::ACTIVEWEAPON->weaponID];
  // A missing scope on a Marksman ladder outweighs the weapon's capability. Event 20 of 40 has
  // level 3 by its place; a capability of 0.6 lowers that to 2.
  const int modifier = lacksScope ? 2 : capability < 0.5f ? 0 : capability < 0.75f ? -1 : -2;
  return std::clamp(level + modifier, 0, HighestLevel);
}

std::string EventRules::GenerateEventName(int difficultyLevel, int currentEventIndex,
                                          Row<Ladder> currentLadder) {
  if (currentLadder->ladderName == "Shooting Alley") return currentLadder->ladderName;
  const auto index = static_cast<size_t>(currentEventIndex);
  // The affix changes every five events and stays at the last one when they run out. Index 7 at
  // difficulty 3 gives Int. Reaction Exercise.
  const size_t affix = index / Prefixes.size();
  const bool isZombie = currentLadder->ladderName == "Zombie";
  return fmt::format("{}{}{}", Prefixes[index % Prefixes.size()],
                     isZombie ? ZombieAffixes[std::min(affix, std::size(ZombieAffixes) - 1)]
                              : Affixes[std::min(affix, std::size(Affixes) - 1)],
                     Suffixes[std::clamp(difficultyLevel, 0, HighestLevel)]);
}

int EventRules::CalculateAmmoRequirement(int eventIndex, Row<Ladder> ladder) {
  const int steps = ladder->ladderEvents.Length() - 1;
  // A single event leaves nothing to divide by, so the earlier cost stands.
  if (steps == 0) return currentAmmoReq;
  const float percent = static_cast<float>(eventIndex) / static_cast<float>(steps) * 100;
  // Of 41 events, index 30 lies at 75 percent and costs 1, index 31 costs 2 and index 37 costs 3.
  return currentAmmoReq = percent <= 75 ? 1 : percent <= 90 ? 2 : 3;
}

// ---- Ladders

Row<Ladder> EventRules::CheckLadderIntegrity(Row<Ladder> ladder) {
  const int number = ladder->ladderNumber, kinds = std::ssize(WeaponLadders);
  const bool isCompetition = number >= Ladders::FirstCompetition;
  // Leaves alone the alley, Practice with its -1, and the ladders between the two runs of weapon
  // ladders, such as Daily.
  if (ladder->ladderPack == RangePack::Alley || number < 0 || (number >= kinds && !isCompetition))
    return ladder;
  const auto* const found = std::ranges::find(WeaponLadders, ActiveEquipment::ACTIVEWEAPON->weaponType);
  if (found == WeaponLadders.end()) return ladder;
  // Both runs keep the order of WeaponLadders: a pistol leads to 2, or to FirstCompetition + 2.
  const int fitting =
      static_cast<int>(found - WeaponLadders.begin()) + (isCompetition ? Ladders::FirstCompetition : 0);
  StoredSettings::SetInt(fmt::format("MapView.SelectedLadder.{}", ladder->ladderPack), fitting);
  return Ladders::LADDERS[ladder->ladderPack][fitting];
}

// True means locked. Apart from HOSTAGETUT it doesn't look at how far the tutorials are.
bool EventRules::CheckTutorialProgress(Row<Ladder> currentLadder, int currentEventIndex) {
  const std::string_view name = currentLadder->ladderName,
                         weaponType = EnumeratorName(ActiveEquipment::ACTIVEWEAPON->weaponType);
  const bool isOfWeapon = name == weaponType || name == fmt::format("{} Competition", weaponType);
  if (isOfWeapon) return currentEventIndex == WeaponLadderLock;
  if (name == "Action" && TutorialFlags::HOSTAGETUT) return false;  // the trainer asks for more of them
  return std::ranges::any_of(TutorialLocks, [&](const auto& lock) {
    return lock.ladder == name && lock.eventIndex == currentEventIndex;
  });
}
