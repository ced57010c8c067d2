// Moves a weapon for as long as it takes to draw it. That is only seen: for fingers, moving parts and rules
// it stands still.
#pragma once

#include "engine/math/Math.h"
#include "engine/object/Component.h"
#include "engine/object/SceneObject.h"

class SeenMotion final : public Component {
 public:
  static Ref<SeenMotion> Of(const Ref<SceneObject>& model);

  Vector3 butt{0, 0, 0};  // or the end of a grip: what it turns around

  // Late in a frame, on top of what has moved it already.
  void Add(Quaternion turn, Vector3 way);

  void Disabled() override { GoBack(); }

 private:
  Routine GoBackOnceDrawn();
  void GoBack();

  bool isAway_ = false;
  Vector3 place_{0, 0, 0};  // where it stands
  Quaternion turn_ = NoTurn;
};
