// One step of the tutorial. It is asked whether its moment has come, shows itself, and is ended through the
// tutorial handler.
#pragma once

#include "engine/object/Component.h"

class TutorialEvent : public Component {
 public:
  bool isActive = false;  // set by the scene; time in the simulator isn't tracked during such a step

  bool GetIsActive() const { return isActive; }
  void SetIsActive(bool newState) { isActive = newState; }
  virtual bool CheckForActivation();  // whether its moment has come; then it has begun
  virtual void Init();                // speaks to the player
  virtual void Run();                 // shows the way on, once the player has answered
  virtual void Complete();            // before the next step is asked
};
