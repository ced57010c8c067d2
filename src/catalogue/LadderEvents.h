// Every range event, and the lists that ladders play them in.
#pragma once

#include <vector>

#include "catalogue/LadderEvent.h"
#include "engine/object/Array.h"
#include "engine/object/Row.h"

// Holds the event records and the lists that refer to them, as static fields which BuildEvents has
// to fill before others read them. Ladders::BuildLadders calls it first and then hands the lists
// to its ladders. Lists hold handles to records, so a mode changed through one list shows in every
// other list with the same record. The class is a plain store: what is drawn or played from it is
// decided elsewhere.
class LadderEvents {
 public:
  using Events = Array<Row<LadderEvent>>;

  // Empty handles until BuildEvents has run. The numbering has gaps, such as no A3_3 between A3_2
  // and A3_4, so an event can't be found by counting.
  static inline Row<LadderEvent> event_Alley_01, event_Practice_01, event_01, event_02, event_03, event_04,
      event_05, event_06, event_07, event_08, event_09, event_10, event_11, event_12, event_13, event_14,
      event_15, event_16, event_17, event_18, event_19, event_20, event_21, event_22, event_23, event_24,
      event_25, event_Destruction_01, event_Destruction_02, event_Destruction_03, event_Destruction_04,
      event_Destruction_05, event_Destruction_06, event_Destruction_07, event_Destruction_08, event_Nom_01,
      event_Nom_02, event_Wave_01, event_Wave_02, event_Zombie_01, event_Zombie_02, event_Zombie_03,
      event_ArmorySideshow_A1_1, event_ArmorySideshow_A1_2, event_ArmorySideshow_A1_3,
      event_ArmorySideshow_A1_4, event_ArmorySideshow_A1_5, event_ArmorySideshow_A1_6,
      event_ArmorySideshow_A2_1, event_ArmorySideshow_A2_2, event_ArmorySideshow_A2_3,
      event_ArmorySideshow_A2_4, event_ArmorySideshow_A2_5, event_ArmorySideshow_A2_6,
      event_ArmorySideshow_A3_1, event_ArmorySideshow_A3_2, event_ArmorySideshow_A3_4,
      event_ArmorySideshow_B1_3, event_ArmorySideshow_B1_4, event_ArmorySideshow_B1_5,
      event_ArmorySideshow_B1_6, event_ArmorySideshow_B2_2, event_ArmorySideshow_B2_3,
      event_ArmorySideshow_B2_4, event_ArmorySideshow_B2_5, event_ArmorySideshow_B2_6,
      event_ArmorySideshow_B3_1, event_ArmorySideshow_B3_2, event_ArmorySideshow_B3_3,
      event_ArmorySideshow_B3_4, event_ArmorySideshow_B3_5, event_ArmorySideshow_B3_6,
      event_ArmorySideshow_B4_1, event_ArmorySideshow_B4_2, event_ArmorySideshow_B4_3,
      event_ArmorySideshow_B4_5, event_ArmorySideshow_B4_6, event_ArmorySideshow_C1_1,
      event_ArmorySideshow_C1_3, event_ArmorySideshow_C1_4, event_ArmorySideshow_C1_5,
      event_ArmorySideshow_C1_6, event_ArmorySideshow_C2_1, event_ArmorySideshow_C2_2,
      event_ArmorySideshow_C2_3, event_ArmorySideshow_C2_4, event_ArmorySideshow_C2_5,
      event_ArmorySideshow_C2_6, event_ArmorySideshow_D1_1, event_ArmorySideshow_D3_3,
      event_ArmorySideshow_E1_3, event_ArmorySideshow_F2_1, event_ArmorySideshow_G1_1;

  // The ladder table takes one list for each ladder. A Daily ladder is given the easy list there,
  // so its own length is that of the easy list, and an Action ladder gets defaultEvents_Action or
  // alliedEvents_Action rather than defaultAction or alliedAction.
  static inline Events defaultEvents_Alley, defaultEvents_Practice, defaultEvents_Assault,
      defaultEvents_Shotgun, defaultEvents_Pistol, defaultEvents_Rifle, defaultEvents_SMG,
      defaultEvents_Daily_Easy, defaultEvents_Daily_Medium, defaultEvents_Daily_Hard, defaultEvents_Marksman,
      defaultEvents_Zombie, default_CompetitionEvents_01, default_CompetitionEvents_02,
      default_CompetitionEvents_03, default_CompetitionEvents_04, default_CompetitionEvents_05,
      defaultEvents_Action, defaultAction, alliedEvents_Assault, alliedEvents_Shotgun, alliedEvents_Pistol,
      alliedEvents_Rifle, alliedEvents_SMG, alliedEvents_Daily_Easy, alliedEvents_Daily_Medium,
      alliedEvents_Daily_Hard, alliedEvents_Marksman, alliedEvents_Zombie, allied_CompetitionEvents_01,
      allied_CompetitionEvents_02, allied_CompetitionEvents_03, allied_CompetitionEvents_04,
      allied_CompetitionEvents_05, alliedEvents_Action, alliedAction;

  // Easy, medium and hard; a day's events are drawn from these. Both packs have the same.
  static inline Array<Events> defaultEvents_Daily, alliedEvents_Daily;

  // By pack: what the events of an Action ladder are made of, each taking up where the one before it ends.
  static inline Array<Events> actionSequence;

  // Needed before the ladder table is read, since that table picks up the lists as they are at
  // that moment.
  static void BuildEvents();

 private:
  // Declared here without their members, so code that calls EventRows or ListRows needs the full
  // definitions first.
  struct EventRow;
  struct ListRow;
  static std::vector<EventRow> EventRows();
  static std::vector<ListRow> ListRows();
};
