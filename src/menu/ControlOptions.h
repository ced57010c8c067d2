// The options of aiming and handling. Each is kept in the global state and in the stored settings.
#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Slider.h"
#include "state/MenuDriver.h"

// Both classes are only named in return types below, so a declaration is enough here. Code that
// uses the rigs includes their headers itself.
class FirstPersonControls;
class FirstPersonControlTilt;

// The base is virtual, so a menu class that joins several such parts still holds a single
// MenuDriver.
class ControlOptions : public virtual MenuDriver {
 public:
  // The ten radio buttons make five pairs of opposite choices, each found by its path under
  // Screens. A path has to match the object names of the interface, so renaming an object there
  // means changing it here too.
  Bound<RadioButton> controlJoystick{Screens, "OptionsUI/OUI_ToggleHolder/OUI_Btn_Type_ControlJoy"};
  Bound<RadioButton> controlScreen{Screens, "OptionsUI/OUI_ToggleHolder/OUI_Btn_Type_ControlScreen"};
  Bound<RadioButton> yInverted{Screens, "OptionsUI/OUI_ToggleHolder/OUI_Btn_YAxis_Inverted"};
  Bound<RadioButton> yStandard{Screens, "OptionsUI/OUI_ToggleHolder/OUI_Btn_YAxis_Standard"};
  Bound<RadioButton> slideOff{Screens, "OptionsUI/OUI_ToggleHolder/OUI_Btn_Slide_Off"};
  Bound<RadioButton> slideOn{Screens, "OptionsUI/OUI_ToggleHolder/OUI_Btn_Slide_On"};
  Bound<RadioButton> typeTilt{Screens, "OptionsUI/OUI_ToggleHolder/OUI_Btn_Type_Tilt"};
  Bound<RadioButton> typeStick{Screens, "OptionsUI/OUI_ToggleHolder/OUI_Btn_Type_Joystick"};
  Bound<RadioButton> proMode{Screens, "OptionsUI/OUI_ToggleHolder/OUI_Btn_ProMode_On"};
  Bound<RadioButton> normalMode{Screens, "OptionsUI/OUI_ToggleHolder/OUI_Btn_ProMode_Off"};
  Bound<SpriteText> versionNumber{Screens, "OptionsUI/OUI_VersionControl_BuildNumber"};
  Bound<Slider> ouiSlider{Screens, "OptionsUI/OUI_Accel_Slider"};
  Bound<Slider> ouiJoySlider{Screens, "OptionsUI/OUI_Joystick_Slider"};

  bool optionsResized = false;
  bool initAccelSlider = true, initJoySlider = true;  // the sliders haven't told their values yet

  // The landing screen closes its own interface before it calls this.
  void OpenOptions();
  void SetControlOptions();
  void ResizeOptions();

  void SetControlsScreen();
  void SetControlsJoystick();
  void SetTiltOn();
  void SetTiltOff();
  void SetSlideOn();
  void SetSlideOff();
  void SetLeftHanded();
  void SetRightHanded();
  void SwapControls();
  void SetInvertY();
  void SetNormalY();
  void SetInvertYInGame();
  void SetNormalYInGame();
  void SetProMode();
  void SetNormalMode();
  void AccelSliderChange();
  void JoystickSliderChange();

  // The live control rig of the range; none without one.
  Ref<FirstPersonControls> GetControlScript();
  Ref<FirstPersonControlTilt> GetSniperControlScript();

  HAS_OPERATIONS(ControlOptions)

 private:
  // One flag serves both hands: true for the right, false for the left.
  void SetHand(bool isRight);
};
