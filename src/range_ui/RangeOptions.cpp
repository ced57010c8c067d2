#include "range_ui/RangeOptions.h"

#include "engine/platform/StoredSettings.h"
#include "state/PlayerSettings.h"

namespace {

void SetQuality(int quality) {
  PlayerSettings::RENDERQUALITY = quality;
  StoredSettings::SetInt("RENDERQUALITY", quality);
}

}  // namespace

void RangeOptions::InGameAccelSliderChange() {
  if (std::exchange(initMenuAccelSlider, false)) {
    rangeAccelSlider->SetValue(PlayerSettings::ACCELEROMETER_SENSITIVITY);
  }
  PlayerSettings::ACCELEROMETER_SENSITIVITY = rangeAccelSlider->GetValue();
  StoredSettings::SetFloat("ACCELEROMETER_SENSITIVITY", PlayerSettings::ACCELEROMETER_SENSITIVITY);
}

void RangeOptions::MenuJoystickSliderChange() {
  if (std::exchange(initMenuJoySlider, false)) {
    inGameJoySlider->SetValue(PlayerSettings::JOYSTICK_SENSITIVITY);
  }
  PlayerSettings::JOYSTICK_SENSITIVITY = inGameJoySlider->GetValue();
  StoredSettings::SetFloat("JOYSTICK_SENSITIVITY", PlayerSettings::JOYSTICK_SENSITIVITY);
}

void RangeOptions::SetGraphicsLow() { SetQuality(1); }
void RangeOptions::SetGraphicsMed() { SetQuality(2); }
void RangeOptions::SetGraphicsHigh() { SetQuality(3); }
