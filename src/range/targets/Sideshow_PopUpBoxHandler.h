// A box on a fairground from which a lever rises after a while, with any of the targets on it. Nothing counts
// it.
#pragma once

#include "engine/object/Component.h"
#include "engine/object/SceneObject.h"

class Sideshow_PopUpBoxHandler final : public Component {
 public:
  Ref<SceneObject> popUpLever, targetSpawnPoint;

  void SetTargetType(int type);
  Routine PopTargetUp(float delay);    // seconds
  Routine PopTargetDown(float delay);  // seconds

  void Wake() override;
  void FirstFrame() override;

 private:
  Routine TurnLever(float delay, float to);
};
