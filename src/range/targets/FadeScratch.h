// The marks of a claw: they tear across the screen and fade.
#pragma once

#include "engine/ui/Button.h"

class FadeScratch final : public Component {
 public:
  Ref<Button> scratchObject;

  void Wake() override { Start(Fade()); }

 private:
  Routine Fade();
};
