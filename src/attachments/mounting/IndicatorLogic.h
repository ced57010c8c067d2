// Keeps the mark of a weapon's point over that point on the screen.
#pragma once

#include "engine/object/Component.h"
#include "engine/object/SceneObject.h"
#include "engine/render/Camera.h"

class IndicatorLogic final : public Component {
 public:
  Ref<SceneObject> myPos;     // the point
  Vector3 myOffset{0, 0, 0};  // from it, as it is turned

  void EveryFrame() override;

 private:
  Ref<Camera> camera_;
};
