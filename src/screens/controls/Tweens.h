// Bars that slide, numbers that count and colours that change, evenly over a time in seconds, and texts that
// float away.
#pragma once

#include <functional>
#include <string>

#include "engine/ui/Button.h"
#include "engine/ui/Slider.h"
#include "engine/ui/SpriteText.h"
#include "state/MenuDriver.h"

class Tweens : public virtual MenuDriver {
 public:
  static constexpr const char* FallingText = "UI-Prefabs/ScoreFallingLabel";

  bool resultSkipper = false;  // the player skips the results: labels stop where they are

  Routine SlideBarWithTime(Ref<ProgressBar> slideBar, float slideTime, float slideTarget);
  Routine LerpSpriteTextTime(Ref<SpriteText> aText, float aFrom, float aTo, float aTime);
  Routine LerpSpriteTextValue(Ref<SpriteText> aText, int aFrom, int aTo, float aTime, bool withPerc);
  void LerpSpriteTextValue(Ref<SpriteText> aText, int aFrom, int aTo, float aTime);
  Routine LerpUIButtonColour(Ref<Button> btn, Colour colA, Colour colB, float overTime);

  void SpawnFloatingText(Vector3 spawnPos, const std::string& tagline, float newVel = -0.3f);

 private:
  Routine Count(Ref<SpriteText> label, float from, float to, float seconds,
                std::function<std::string(float)> textOf, std::string lastText);
};
