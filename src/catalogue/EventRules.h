// The rules of the event map: what an event is called, how hard it is and what it costs. They need no map
// to be open.
#pragma once

#include <string>

#include "engine/object/Row.h"
#include "state/ScreenEnums.h"

struct Ladder;
struct LadderEvent;

class EventRules {
 public:
  static inline int mostRecentPackIndex = 2;        // the newest range pack
  static bool isCompetitionRange();                 // the present ladder is a competition
  static constexpr int dailyLadderEvents = 3;       // a day
  static inline bool unlockAllDailyEvents = false;  // to try them out: all that a pack has, on any day
  static inline int currentAmmoReq = 1;             // tokens that the event last looked at costs

  // Some ladders play their events in another mode. The event has its own one back after the run.
  static void SetGameMode(Row<LadderEvent> eventToUpdate, GameMode newGameMode);
  static void ResetGameMode();

  // The newest pack stands in for tabs that the map doesn't open on: the alley's and that of what is to come.
  static int PackToOpen(int lastTab) {
    return lastTab > 0 && lastTab < mostRecentPackIndex ? lastTab : mostRecentPackIndex;
  }

  static void RememberPack(int pack);  // with which the map opens next time, also in later runs of the game

  static int EventsOf(Row<Ladder> ladder);                             // that can be played today
  static int CalculateDifficulty(Row<Ladder> ladder, int eventIndex);  // 0 to 5, with the weapon in use
  static std::string GenerateEventName(int difficultyLevel, int currentEventIndex, Row<Ladder> currentLadder);
  static int CalculateAmmoRequirement(int eventIndex, Row<Ladder> ladder);
  static int GetAmmoRequirement() { return currentAmmoReq; }

  // The ladder to show in place of one that is made for another type of weapon. The choice is remembered.
  static Row<Ladder> CheckLadderIntegrity(Row<Ladder> ladder);
  static bool CheckTutorialProgress(Row<Ladder> currentLadder,
                                    int currentEventIndex);  // locked until its end

 private:
  static inline Row<LadderEvent> changedEvent;
  static inline GameMode PreviousGameMode = GameMode::Init;  // its own
};
