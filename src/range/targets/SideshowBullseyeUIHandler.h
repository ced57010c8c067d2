// The word over a target that shouldn't have been hit: it rises, fades and goes.
#pragma once

#include "engine/math/Math.h"
#include "engine/object/Component.h"
#include "engine/ui/SpriteText.h"

class SideshowBullseyeUIHandler final : public Component {
 public:
  float speed = 0.5f;  // metres a second

  void Init();  // begins where the text is now

  void FirstFrame() override;
  void EveryFrame() override;

 private:
  Ref<SpriteText> sprText_;
  Colour textColor_;
  Vector3 startPos_{0, 0, 0};
  float distance_ = 0;  // metres that it has risen
  bool isReady_ = false;
};
