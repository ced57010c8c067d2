// The range packs as the player meets them: their scenes, and the rivals who speak for them.
#pragma once

#include "engine/object/Ref.h"
#include "engine/object/Row.h"

class RangeStage;
struct LadderEvent;

class PackHandler {
 public:
  static void SpawnScene(Row<LadderEvent> range, Ref<RangeStage> sceneHandler);
  static void ShowCompetitionNotification(int pack);
  static void GetRivalTaunt(bool didPass);
};
