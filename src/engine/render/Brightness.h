// Makes everything that is drawn on its object and below it brighter or darker, but for texts, which have to
// stay readable.
#pragma once

#include "engine/object/Component.h"

class Brightness final : public Component {
 public:
  // 1 leaves it as it is.
  static void Set(SceneObject& object, float value);
  float Value() const { return value_; }

 private:
  float value_ = 1;
};
