// The range packs as the player meets them: their scenes, and the rivals who speak for them.
#pragma once

#include "catalogue/Competitors.h"
#include "catalogue/RangePacks.h"
#include "engine/object/Ref.h"

class RangeStage;
struct LadderEvent;

class PackHandler {
 public:
  static void SpawnScene(Row<LadderEvent> range, Ref<RangeStage> sceneHandler);
  static void ShowCompetitionNotification(int pack);
  static void GetRivalTaunt(bool didPass);
};
