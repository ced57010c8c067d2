// What belongs to the range itself: its lights, signs and extras, and the player's view of it.
#pragma once

#include "range/RangeState.h"

class RangeExtrasHandler;

class RangeScenery : public virtual RangeState {
 public:
  Vector3 idealRotation{0, 0, 0};                            // of the whole range; its template sets it
  std::vector<Ref<RangeExtrasHandler>> rangeExtrasHandlers;  // lights, alarms and what else reacts to a shot

  void SetupCamera(Ref<SceneObject> playerControls);
  void AddExtraObject(Ref<SceneObject> objectToAdd, bool isForMarksman);
  void ToggleExtraObjects();  // to those of the present mode
  void RenderExterior(bool state);
  void TurnLightCards();  // towards the player

 protected:
  void PrepareScenery();

 private:
  void InitTarget();

  std::vector<Ref<SceneObject>> extraObjects_Standard, extraObjects_Marksman;
  std::vector<Ref<SceneObject>> lightCards_;  // glows around lamps
};
