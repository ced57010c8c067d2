// Every range event, and the lists that ladders play them in.
#pragma once

#include "engine/object/Array.h"
#include "engine/object/Row.h"
#include "range_catalogue/LadderEvent.h"

class LadderEvents {
 public:
  using Events = Array<Row<LadderEvent>>;

  static inline Events defaultEvents_Alley, defaultEvents_Practice, defaultEvents_Assault,
      defaultEvents_Shotgun, defaultEvents_Pistol, defaultEvents_Rifle, defaultEvents_SMG,
      defaultEvents_Daily_Easy, defaultEvents_Daily_Medium, defaultEvents_Daily_Hard, defaultEvents_Marksman,
      defaultEvents_Zombie, default_CompetitionEvents_01, default_CompetitionEvents_02,
      default_CompetitionEvents_03, default_CompetitionEvents_04, default_CompetitionEvents_05,
      defaultEvents_Action, defaultAction, alliedEvents_Assault, alliedEvents_Shotgun, alliedEvents_Pistol,
      alliedEvents_Rifle, alliedEvents_SMG, alliedEvents_Marksman, alliedEvents_Zombie,
      allied_CompetitionEvents_01, allied_CompetitionEvents_02, allied_CompetitionEvents_03,
      allied_CompetitionEvents_04, allied_CompetitionEvents_05, alliedEvents_Action, alliedAction,
      alliedEvents_Daily_Easy, alliedEvents_Daily_Medium, alliedEvents_Daily_Hard;

  // Easy, medium and hard; a day's events are drawn from these. Both packs have the same.
  static inline Array<Events> defaultEvents_Daily, alliedEvents_Daily;

  // By pack: what the events of an Action ladder are made of, each taking up where the one before it ends.
  static inline Array<Events> actionSequence;

  static void BuildEvents();
};
