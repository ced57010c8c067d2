// Lets a weapon swing with the steps of who carries it, and rise and sink with his breath while he holds it
// at the hip. That is only seen. At the eye it is still.
#pragma once

#include "simulator/weapon/RangeGunState.h"

class SeenMotion;

class Carrying : public virtual RangeGunState {
 public:
  static constexpr float Running = 4.2f, StepLength = 1.47f;  // metres a second, and with each step then

 protected:
  void Carry();  // late in every frame, before the arms turn to what they hold

 private:
  void TakeSteps(Vector3 place);
  void DrawBreath();

  Ref<SeenMotion> motion_;
  Vector3 place_{0, 0, 0};    // of the player
  float steps_ = 0;           // that he has taken
  float haste_ = 0;           // 1 when he runs
  float breaths_ = 0;         // that he has drawn
  float breathlessness_ = 0;  // 0 to 1, from running
};
