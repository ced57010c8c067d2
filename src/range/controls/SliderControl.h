// Holds the player's breath on the marksman range. The further the slider is pushed, the steadier the view,
// and the sooner the player is out of breath; at its end the weapon fires.
#pragma once

#include <array>

#include "engine/ui/Button.h"
#include "engine/ui/Slider.h"
#include "screens/controls/BulgeBar.h"

class SliderControl final : public Component {
 public:
  float breathRemaining = 1;  // 0 to 1
  bool isHoldingBreath = false, outOfBreath = false;
  int currentSlideStage = 0;

  // On aiming by tilt.
  float tiltSensitivity = 0.5f;
  float tiltBreathModifier = 0.25f;

  void FirstFrame() override;
  void EveryFrame() override;
  void Destroyed() override;

  void CheckSliderRelease();

  HAS_OPERATIONS(SliderControl)

 private:
  static void ShowDisplay(bool isSeen);
  Routine LinkDisplay();
  void PushByKey();
  void CheckSliderValue();
  Routine ReduceBreathSlider(float breathLevel);
  Routine RestoreSlider();
  Routine BreathBreak();
  bool IsHeld() const;

  std::array<Ref<Button>, 5> slideStages_;  // markers beside the slider
  Ref<Slider> slider_;
  Ref<BulgeBar> breathBar_;
  float breathMultiplier_ = 1;  // how fast held breath goes
  bool isRestoring_ = false;
};
