// How the dealer's camera looks at the case in focus: with the shop around it, or close up.
#pragma once

#include "store/dealer/DealerState.h"

class DealerView : public virtual DealerState {
 public:
  // What the close-up adds to the camera's place and angles.
  Vector3 cameraOffset{0, 0.54f, -1.26f}, rotationOffset{11, -2, 2};

  void HandleTap();  // a double one
  Routine ToggleFullscreen();
  float GetNewFOV() const;   // degrees, for the case in focus
  void Tilt(float degrees);  // of the close-up; up to look from above
  float Pitch() const;
  void LevelTilt(float from, float part);  // leads back to where the close-up begins

 protected:
  void LinkCamera();

 private:
  struct Seat {
    Vector3 place, angles;  // of the camera
    float away;             // of what it turns around, from the pivot
    float pitch;
    float view;
  };
  Seat Present() const;
  void Take(const Seat& seat) const;

  Vector3 cameraReset_{0, 0, 0}, targetReset_{0, 0, 0};
};
