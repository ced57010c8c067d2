// Fades everything that is drawn on its object and below it.
#pragma once

#include "engine/object/Component.h"

class Opacity final : public Component {
 public:
  // Of an object, with all that fades it from above; 1 for one that nothing fades.
  static float Of(const SceneObject& object);

  // Of the object alone. At 0 its controls let taps through.
  static void Set(SceneObject& object, float value);
  float Value() const { return value_; }

 private:
  float value_ = 1;
};
