// Bars that slide and numbers that count, evenly over a time in seconds.
#pragma once

#include <functional>
#include <string>

#include "engine/ui/Slider.h"
#include "engine/ui/SpriteText.h"
#include "shell/MenuDriver.h"

class Tweens : public virtual MenuDriver {
 public:
  bool resultSkipper = false;  // the player skips the results: labels stop where they are

  Routine SlideBarWithTime(Ref<ProgressBar> slideBar, float slideTime, float slideTarget);
  Routine LerpSpriteTextTime(Ref<SpriteText> aText, float aFrom, float aTo, float aTime);
  Routine LerpSpriteTextValue(Ref<SpriteText> aText, int aFrom, int aTo, float aTime, bool withPerc);
  void LerpSpriteTextValue(Ref<SpriteText> aText, int aFrom, int aTo, float aTime);

 private:
  Routine Count(Ref<SpriteText> label, float from, float to, float seconds,
                std::function<std::string(float)> textOf, std::string lastText);
};
