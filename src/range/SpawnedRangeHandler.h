// One range event from its targets to its result.
#pragma once

#include "engine/object/Component.h"
#include "engine/object/Row.h"

struct LadderEvent;

class SpawnedRangeHandler final : public Component {
 public:
  Ref<SceneObject> spawnContainer;  // of the range's targets and spawn points

  Routine SetRangeEvent(Row<LadderEvent> range);
  void SetupCamera(Ref<SceneObject> controls);
  void RangeCountDown();
  Routine EndRun();
};
