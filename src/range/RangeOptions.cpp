/*
 * Shows the stored settings on the options screen of a run and takes the player's changes.
 * LoadRangeOptions selects the buttons and forgets unsaved choices. After that a change goes one
 * of two ways through Choose: it is stored at once, or it waits in choices_ until
 * RestartSaveOptions stores it and starts the range again. Graphics and sensitivity don't pass
 * through Choose.
 */
#include "range/RangeOptions.h"

#include "device/QualityHandler.h"
#include "engine/object/Operations.h"
#include "profile/Player.h"
#include "range/AroundRun.h"
#include "range/RangeState.h"
#include "screens/AmmoBox.h"
#include "screens/ScreenRequests.h"
#include "screens/TabBar.h"
#include "screens/controls/SensitivitySlider.h"
#include "state/GameFlow.h"
#include "state/PlayerSettings.h"

namespace {

void SetQuality(int quality) {
  // Stored first, since UpdateDrawing isn't told the new quality.
  PlayerSettings::RENDERQUALITY.Choose(quality);
  QualityHandler::UpdateDrawing();
}

}  // namespace

void RangeOptions::LoadRangeOptions() {
  using P = PlayerSettings;
  Menu<TabBar>()->CloseTabBar();
  Menu<ScreenRequests>()->RequestUI("RangeUI-Options");
  // Choices left from an earlier visit would otherwise be stored at the next confirmed restart,
  // although the buttons show the stored settings again.
  choices_ = {};
  (P::CONTROLSTYLE == 1 ? InGameJoystick : InGameScreen)->Select();
  (P::RIGHTHANDED ? InGameRightHanded : InGameLeftHanded)->Select();
  (P::INVERTY ? InGameInverted : InGameStandardInverted)->Select();
  (P::AUDIO_DISABLE_SFX ? InGameSFXOff : InGameSFXOn)->Select();
  (P::AUDIO_DISABLE_MUSIC ? InGameMusicOff : InGameMusicOn)->Select();
  (P::TILTCONTROL ? InGameAccelerometerOn : InGameAccelerometerOff)->Select();
  (P::SNIPESLIDE ? InGameSnipeSliderOn : InGameSnipeSilderOff)->Select();
  (P::RENDERQUALITY == 1   ? inGameGraphicsLow
   : P::RENDERQUALITY == 2 ? inGameGraphicsMed
                           : inGameGraphicsHigh)
      ->Select();
  rangeAccelSlider->SetValue(P::ACCELEROMETER_SENSITIVITY);
  inGameJoySlider->SetValue(P::JOYSTICK_SENSITIVITY);
}

// What the present control rig was built for waits until the range begins anew.
void RangeOptions::Choose(std::optional<bool> Choices::* what, bool isOn) {
  using P = PlayerSettings;
  // Put into the same struct as the choices, so that one member pointer picks the option from
  // both.
  const Choices stored{P::TILTCONTROL, P::SNIPESLIDE, P::CONTROLSTYLE == 1};
  // A waiting choice counts before the stored one. With the joystick stored and the screen chosen,
  // another tap on screen changes nothing, while a tap on joystick is a new choice.
  if ((choices_.*what).value_or(*(stored.*what)) == isOn) return;  // the selected one was tapped again
  // The control style waits in every mode, tilt and the breath slider only on a marksman range.
  const bool isBuiltIn = what == &Choices::joystick || GameFlow::CURRENTGAMEMODE == GameMode::MarksmanRange;
  choices_.*what = isOn;
  if (isBuiltIn) {
    optionsRequireSave = true;
  } else {
    // Holds this one option alone; storing choices_ instead would also store a control style that
    // is still waiting.
    Choices now;
    now.*what = isOn;
    Store(now);
  }
}

void RangeOptions::Store(const Choices& choices) {
  // An empty option leaves its setting as it is. The test is for a value, not for true, because
  // false is a choice too.
  if (choices.tilt) PlayerSettings::TILTCONTROL.Choose(*choices.tilt);
  if (choices.breathSlider) PlayerSettings::SNIPESLIDE.Choose(*choices.breathSlider);
  if (choices.joystick) PlayerSettings::CONTROLSTYLE.Choose(*choices.joystick);
}

void RangeOptions::SetControlsScreenInGame() { Choose(&Choices::joystick, false); }
void RangeOptions::SetControlsJoystickInGame() { Choose(&Choices::joystick, true); }
void RangeOptions::InGameSetAccelerometerOn() { Choose(&Choices::tilt, true); }
void RangeOptions::InGameSetAccelerometerOff() { Choose(&Choices::tilt, false); }
void RangeOptions::InGameSnipeSlideOn() { Choose(&Choices::breathSlider, true); }
void RangeOptions::InGameSnipeSlideOff() { Choose(&Choices::breathSlider, false); }

void RangeOptions::RestartSaveOptions() {
  if (!OptionsConfirmRestart->IsActive()) return;  // the player tapped twice
  Store(choices_);
  // Hiding the pop-up is also what makes a second tap return above.
  OptionsConfirmRestart->SetActive(false);
  // The rounds paid for the broken-off run go back one by one: 3 paid means three calls. The count
  // is set to 0 as it is read, so they can't be returned twice. This comes before the save, so
  // that the save follows both the refund and the new settings.
  for (int round = std::exchange(Range()->run.roundsPaid, 0); round > 0; --round) {
    Menu<AmmoBox>()->AddAmmoBoxCount();
  }
  Player::Save();
  Menu<AroundRun>()->EarlyRestartRange();
}

// The choices go on waiting, and optionsRequireSave stays set.
void RangeOptions::CloseOptionConfirmation() { OptionsConfirmRestart->SetActive(false); }

void RangeOptions::InGameAccelSliderChange() {
  // Each slider goes with its own flag and setting, so the two don't get in each other's way.
  TakeSensitivity(rangeAccelSlider, initMenuAccelSlider, PlayerSettings::ACCELEROMETER_SENSITIVITY);
}

void RangeOptions::MenuJoystickSliderChange() {
  TakeSensitivity(inGameJoySlider, initMenuJoySlider, PlayerSettings::JOYSTICK_SENSITIVITY);
}

// The numbers are those by which LoadRangeOptions selects the button. Quality takes effect at
// once, with no restart.
void RangeOptions::SetGraphicsLow() { SetQuality(1); }
void RangeOptions::SetGraphicsMed() { SetQuality(2); }
void RangeOptions::SetGraphicsHigh() { SetQuality(3); }

OPERATIONS(RangeOptions, LoadRangeOptions, SetControlsScreenInGame, SetControlsJoystickInGame,
           InGameSetAccelerometerOn, InGameSetAccelerometerOff, InGameSnipeSlideOn, InGameSnipeSlideOff,
           RestartSaveOptions, CloseOptionConfirmation, SetGraphicsLow, SetGraphicsMed, SetGraphicsHigh)
