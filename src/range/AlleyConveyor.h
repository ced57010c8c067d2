// Carries the shooting alley's paper target out to one of seven distances and back.
#pragma once

#include "engine/audio/SoundSource.h"
#include "range/RangeState.h"

class AlleyConveyor : public virtual RangeState {
 public:
  Ref<SceneObject> playerTarget;
  int currentTargetLevel = 1;    // 1 to 7, five metres each
  bool isTargetForward = false;  // at the firing line, or on its way there

  void Carry(Ref<SceneObject> target);  // a new one, which hangs at the distance that the player chose last
  void TargetRangeButton();             // out, or back
  void MovePaperTargetPosition(bool moveUp);

 private:
  void ShowDistance() const;
  float Destination() const;  // z
  void Move();
  Routine MoveAlleyTarget(float destination);
  void StopConveyor();

  Ref<SoundSource> alleyAudioSource;
  Running move_;
};
