// The range packs as the player meets them: their icons on the event map, their scenes, and the rivals who
// speak for them.
#pragma once

#include <vector>

#include "catalogue/RangePacks.h"
#include "engine/object/Ref.h"
#include "engine/object/Row.h"

class MapViewLadderButton;
class RangeStage;
struct LadderEvent;

class PackHandler {
 public:
  // By ladder number; a ladder without an icon has none.
  static inline RangePacks::ByPack<std::vector<Ref<MapViewLadderButton>>> ladderButtons;

  static void SpawnScene(Row<LadderEvent> range, Ref<RangeStage> sceneHandler);
  static void ShowCompetitionNotification(int pack);
  static void GetRivalTaunt(bool didPass);
};
