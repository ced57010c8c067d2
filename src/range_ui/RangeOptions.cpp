/*
 * Passes the range's option controls on to the player's settings. The two slider handlers give
 * TakeSensitivity a pair of sliders, the setting they share and its storage key; the three
 * graphics operations go through SetQuality with 1, 2 or 3. The graphics operations are the ones
 * listed in OPERATIONS, so a rename has to be made there too.
 */
#include "range_ui/RangeOptions.h"

#include "engine/object/Operations.h"
#include "menu/SensitivitySlider.h"
#include "shell/QualityHandler.h"
#include "state/PlayerSettings.h"

namespace {

void SetQuality(int quality) {
  // Memory and the stored value change together, and both before UpdateDrawing, so a redraw that
  // reads the setting finds the new level.
  PlayerSettings::RENDERQUALITY = quality;
  StoredSettings::SetInt("RENDERQUALITY", quality);
  QualityHandler::UpdateDrawing();
}

}  // namespace

void RangeOptions::InGameAccelSliderChange() {
  TakeSensitivity(rangeAccelSlider, initMenuAccelSlider, PlayerSettings::ACCELEROMETER_SENSITIVITY,
                  "ACCELEROMETER_SENSITIVITY");
}

void RangeOptions::MenuJoystickSliderChange() {
  TakeSensitivity(inGameJoySlider, initMenuJoySlider, PlayerSettings::JOYSTICK_SENSITIVITY,
                  "JOYSTICK_SENSITIVITY");
}

void RangeOptions::SetGraphicsLow() { SetQuality(1); }
void RangeOptions::SetGraphicsMed() { SetQuality(2); }
void RangeOptions::SetGraphicsHigh() { SetQuality(3); }

OPERATIONS(RangeOptions, SetGraphicsLow, SetGraphicsMed, SetGraphicsHigh)
