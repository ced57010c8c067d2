/*
 * Connects the buttons and sliders of the options with the stored player settings. OpenOptions
 * clears the ribbon and the store window away, changes the mode, and lets SetControlOptions show
 * the settings on the controls and request the screen. From then on the button methods write a
 * choice back to the settings, and the slider methods go through TakeSensitivity. Handedness and
 * the inverted axis also have effects beyond the setting, on the weapon and on the mark that a
 * save is due.
 */
#include "menu/ControlOptions.h"

#include "device/AudioHandler.h"
#include "device/DebugOverlay.h"
#include "engine/object/Operations.h"
#include "menu/NotificationOptions.h"
#include "menu/Ribbons.h"
#include "range/RangeOptions.h"
#include "range/controls/FirstPersonControlTilt.h"
#include "range/controls/FirstPersonControls.h"
#include "range/weapon/Sighting.h"
#include "screens/ScreenRequests.h"
#include "screens/controls/SensitivitySlider.h"
#include "state/GameFlow.h"
#include "state/PlayerSettings.h"
#include "state/VersionManager.h"

namespace {

void Click() { AudioHandler::PlayUISound(AudioHandler::aUIButton); }

void SetTilt(bool isOn) {
  PlayerSettings::TILTCONTROL.Choose(isOn);
  Click();
}

void SetSlide(bool isOn) {
  PlayerSettings::SNIPESLIDE.Choose(isOn);
  Click();
}

// False when the axis was so already.
bool InvertY(bool isOn) {
  // The answer lets SetInvertY and SetNormalY ask for a save only after a real change.
  if (PlayerSettings::INVERTY == isOn) return false;
  PlayerSettings::INVERTY.Choose(isOn);
  return true;
}

// None when no object has the tag or when it lacks this kind of rig, so callers have to test the
// result. The text passed in is shown on the overlay when a rig is found.
template <typename Rig>
Ref<Rig> LiveRig(const char* found) {
  const Ref<SceneObject> controls = FindTagged("PlayerControls");
  const Ref<Rig> rig = controls ? controls->Get<Rig>() : nullptr;
  if (rig) DebugOverlay::DebugShow(found);
  return rig;
}

}  // namespace

void ControlOptions::OpenOptions() {
  Menu<Ribbons>()->DestroyRibbon();
  Destroy(Menu<Ribbons>()->storeWindow);
  versionNumber->SetText("v." + VersionManager::Versioning::FullVersion());
  GameFlow::SetGameMode(GameMode::Options);
  SetControlOptions();
  // The exchange sets the mark and returns its old value, so the screens are resized on the first
  // opening alone.
  if (!std::exchange(optionsResized, true)) ResizeOptions();
}

// Goes from the settings to the controls and changes no setting itself. A control style of 1
// selects the joystick, and any other value the screen.
void ControlOptions::SetControlOptions() {
  (PlayerSettings::RIGHTHANDED ? Menu<NotificationOptions>()->rightHanded
                               : Menu<NotificationOptions>()->leftHanded)
      ->Select();
  Click();
  (PlayerSettings::INVERTY ? yInverted : yStandard)->Select();
  (PlayerSettings::TILTCONTROL ? typeTilt : typeStick)->Select();
  (PlayerSettings::CONTROLSTYLE == 1 ? controlJoystick : controlScreen)->Select();
  (PlayerSettings::SNIPESLIDE ? slideOn : slideOff)->Select();
  (PlayerSettings::PRO_MODE_RANGE ? proMode : normalMode)->Select();

  ouiSlider->SetValue(PlayerSettings::ACCELEROMETER_SENSITIVITY);
  ouiJoySlider->SetValue(PlayerSettings::JOYSTICK_SENSITIVITY);
  Menu<ScreenRequests>()->RequestUI("OptionsUI");
}

// The three screens and their plates must exist, as they are used without a test. The outdated
// parts may be missing from a screen, and are then passed over.
void ControlOptions::ResizeOptions() {
  for (const char* const name : {"OptionsUI", "AudioOptionsUI", "NotificationOptionsUI"}) {
    const Ref<SceneObject> screen = object->Find(name);
    const Ref<SceneObject> plate = screen->Find("BG-MenuBlue");
    const Vector3 place = plate->Position();
    // Only the height changes; x and z stay as the scene has them. The size below likewise keeps
    // its width.
    plate->SetPosition({place.x, -0.928f, place.z});
    const auto background = plate->Get<Button>();
    background->SetSize({background->Size().x, 1.4023f});
    for (const char* const outdated : {"OUI_ChangeAccDet", "OUI_Handed_Label"}) {
      if (const auto part = screen->Find(outdated)) part->SetActive(false);
    }
  }
}

// The numbers must agree with the test in SetControlOptions, which takes 1 for the joystick.
void ControlOptions::SetControlsScreen() { PlayerSettings::CONTROLSTYLE.Choose(0); }
void ControlOptions::SetControlsJoystick() { PlayerSettings::CONTROLSTYLE.Choose(1); }

void ControlOptions::SetTiltOn() { SetTilt(true); }
void ControlOptions::SetTiltOff() { SetTilt(false); }

void ControlOptions::SetSlideOn() { SetSlide(true); }
void ControlOptions::SetSlideOff() { SetSlide(false); }

void ControlOptions::SetLeftHanded() { SetHand(false); }
void ControlOptions::SetRightHanded() { SetHand(true); }

void ControlOptions::SetHand(bool isRight) {
  // Comes before the early return, so a tap on the hand already chosen still clicks.
  Click();
  if (PlayerSettings::RIGHTHANDED == isRight) return;
  DebugLog(" swapping Controls to {} handed", isRight ? "right" : "Left");
  PlayerSettings::RIGHTHANDED.Choose(isRight);
  // On the options screen the choice is merely stored. In any other mode the weapon is switched
  // over at once.
  if (GameFlow::CURRENTGAMEMODE != GameMode::Options) SwapControls();
}

void ControlOptions::SwapControls() { RangeGun<Sighting>()->SwitchUnsighted(); }

// The mark is only ever added to here: inverting and then going back to normal leaves it set. The
// call on the right runs even when the mark is already set, which a short-circuiting "or" would
// prevent.
void ControlOptions::SetInvertY() { Menu<RangeOptions>()->optionsRequireSave |= InvertY(true); }
void ControlOptions::SetNormalY() { Menu<RangeOptions>()->optionsRequireSave |= InvertY(false); }

// Drops the answer of InvertY, so a change made during the game doesn't touch optionsRequireSave.
// The click sounds even if the axis was so already.
void ControlOptions::SetInvertYInGame() {
  Click();
  InvertY(true);
}

void ControlOptions::SetNormalYInGame() {
  Click();
  InvertY(false);
}

void ControlOptions::SetProMode() {
  Click();
  PlayerSettings::SetProMode(true);
}

void ControlOptions::SetNormalMode() {
  Click();
  PlayerSettings::SetProMode(false);
}

// Passes an init field of its own, apart from the joystick slider's, so that the two sliders don't
// share that state.
void ControlOptions::AccelSliderChange() {
  TakeSensitivity(ouiSlider, initAccelSlider, PlayerSettings::ACCELEROMETER_SENSITIVITY);
}

void ControlOptions::JoystickSliderChange() {
  TakeSensitivity(ouiJoySlider, initJoySlider, PlayerSettings::JOYSTICK_SENSITIVITY);
}

Ref<FirstPersonControls> ControlOptions::GetControlScript() {
  return LiveRig<FirstPersonControls>(" returning ControlScript ");
}

Ref<FirstPersonControlTilt> ControlOptions::GetSniperControlScript() {
  return LiveRig<FirstPersonControlTilt>(" returning Sniper ControlScript ");
}

OPERATIONS(ControlOptions, SetControlOptions, SetControlsScreen, SetControlsJoystick, SetTiltOn, SetTiltOff,
           SetSlideOn, SetSlideOff, SetLeftHanded, SetRightHanded, SetInvertY, SetNormalY, SetInvertYInGame,
           SetNormalYInGame, SetProMode, SetNormalMode)
