// What the rest of the game knows of the event map.
#pragma once

#include <array>
#include <string_view>

#include "engine/object/Row.h"
#include "state/BrassmoorEnums.h"

struct Ladder;
struct LadderEvent;
struct StoreItem;

class MapView {
 public:
  static inline int mostRecentPackIndex = 2;  // the newest range pack
  static inline bool isCompetitionRange = false;
  static constexpr int dailyLadderEvents = 3;  // a day
  static inline int currentAmmoReq = 1;        // tokens that the event last looked at costs
  static inline bool isSetToChallengeLadder = false;
  static inline bool bypassChallengeServerCall = false;

  // Some ladders play their events in another mode. The event has its own one back after the run.
  static void SetGameMode(Row<LadderEvent> eventToUpdate, GameMode newGameMode);
  static void RestoreGameMode();

  static int GetEventReward(Row<LadderEvent> currentEvent, Row<Ladder> currentLadder);  // before the pool
  static int GetAmmoRequirement() { return currentAmmoReq; }
  static bool GetChallengeLadderState() { return isSetToChallengeLadder; }
  static void SetChallengeServerState(bool isBypassed) { bypassChallengeServerCall = isBypassed; }
  static void EquipRequiredItem();
  static Row<StoreItem> GetRequiredItem();  // that the chosen event still asks for

  // The ammunition that an event can require.
  static constexpr std::array<std::string_view, 6> requiredItem_ammoTypes = {
      "Overpressure", "Incendiary", "Explosive", "ArmorPiercing", "ArmorPiercing_Exp", "ArmorPiercing_Inc"};

 private:
  static inline Row<LadderEvent> changedEvent;
  static inline GameMode PreviousGameMode = GameMode::Init;  // its own
};
