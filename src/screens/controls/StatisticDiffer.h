// A bar of one rating: the whole scale, the part that an old and a new value share, and between them the
// difference, green for a gain and red for a loss.
#pragma once

#include <string>

#include "engine/math/Math.h"
#include "engine/object/Component.h"

class Control;
class SpriteText;

class StatisticDiffer : public Component {
 public:
  // Plain pictures, each with a place of its own along the bar.
  Ref<Control> sliderBackground, sliderForeground, sliderDifference;
  Ref<SceneObject> sliderBackgroundPos, sliderForegroundPos, sliderDifferencePos;
  Ref<SpriteText> statisticText, percentageText, differenceText;
  Ref<SpriteText> decscriptionText;  // optional

  std::string differenceSign;
  float sliderLength = 1;  // of the whole scale
  Colour additionColour{0, 1, 0, 1}, subtractionColour{1, 0, 0, 1};
  float oldValue = 0, newValue = 0;  // always equal: the bar keeps no values
  Ref<SceneObject> pParticle;        // rides on the difference while it grows
  bool destroPsys = false;           // the particle ended and waits to be deleted

  void Show(bool isShown) { Show(isShown, ""); }
  virtual void Show(bool isShown, std::string newText);

  virtual void UpdateBar(std::string statName, float oldValue, float newValue, float maxValue);
  virtual void ScaleSetBarValues(float oldValue, float newValue, float maxValue);
  virtual void SetBarValues(float oldValue, float newValue);  // fractions of the scale
  virtual float GetOldValue() const { return oldValue; }
  virtual float GetNewValue() const { return newValue; }

  // Moves the value from the base to the top, fast at first; the inverse moves it back.
  void LerpBar(std::string statName, float baseValue, float topValue, float maxValue, float overTime);
  virtual Routine LerpBar(std::string statName, float baseValue, float topValue, float maxValue,
                          float overTime, bool isInverse);
  virtual void UpdateParticlePosition(Ref<SceneObject> pPos, bool negative);

 private:
  void ColourDifference(Colour colour);
};
