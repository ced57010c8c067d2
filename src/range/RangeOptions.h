// The options during a run.
#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Slider.h"
#include "state/MenuDriver.h"

// Holds the widgets of the options screen, the operations behind them and the choices that wait
// for a restart. Most settings have a button for each value, and LoadRangeOptions selects the one
// that fits the stored setting, so a new value needs a button, a case there and an operation.
class RangeOptions : public virtual MenuDriver {
 public:
  Bound<RadioButton> InGameRightHanded{Screens,
                                       "RangeUI-Options/ROUI_ToggleHolder_Hand/ROUI_Btn_Handed_Right"};
  Bound<RadioButton> InGameLeftHanded{Screens, "RangeUI-Options/ROUI_ToggleHolder_Hand/ROUI_Btn_Handed_Left"};
  Bound<RadioButton> InGameInverted{Screens,
                                    "RangeUI-Options/ROUI_ToggleHolder_Axis/ROUI_Btn_YAxis_Inverted"};
  Bound<RadioButton> InGameStandardInverted{Screens,
                                            "RangeUI-Options/ROUI_ToggleHolder_Axis/ROUI_Btn_YAxis_Standard"};
  Bound<RadioButton> InGameSFXOn{Screens, "RangeUI-Options/ROUI_ToggleHolder_SFX/ROUI_Btn_SFX_On"};
  Bound<RadioButton> InGameSFXOff{Screens, "RangeUI-Options/ROUI_ToggleHolder_SFX/ROUI_Btn_SFX_Off"};
  Bound<RadioButton> InGameMusicOn{Screens, "RangeUI-Options/ROUI_ToggleHolder_Music/ROUI_Btn_Music_On"};
  Bound<RadioButton> InGameMusicOff{Screens, "RangeUI-Options/ROUI_ToggleHolder_Music/ROUI_Btn_Music_Off"};
  // Tilt control; on a marksman range a change here waits for the restart.
  Bound<RadioButton> InGameAccelerometerOn{Screens,
                                           "RangeUI-Options/ROUI_ToggleHolder_Accel/ROUI_AccelerometerOn"};
  Bound<RadioButton> InGameAccelerometerOff{Screens,
                                            "RangeUI-Options/ROUI_ToggleHolder_Accel/ROUI_AccelerometerOff"};
  Bound<RadioButton> InGameSnipeSliderOn{Screens,
                                         "RangeUI-Options/ROUI_ToggleHolder_SnipeSlide/ROUI_SnipeSlideOn"};
  Bound<RadioButton> InGameSnipeSilderOff{Screens,
                                          "RangeUI-Options/ROUI_ToggleHolder_SnipeSlide/ROUI_SnipeSlideOff"};
  // Both sliders are set from the stored sensitivities whenever the screen is loaded.
  Bound<Slider> rangeAccelSlider{Screens, "RangeUI-Options/ROUI_Accel_Slider"};
  Bound<Slider> inGameJoySlider{Screens, "RangeUI-Options/ROUI_Joystick_Slider"};
  Bound<SceneObject> rangeOptionsMenu{Screens, "RangeUI-Options"};

  // Selected when CONTROLSTYLE is 1; any other value selects InGameScreen.
  Bound<RadioButton> InGameJoystick{Screens,
                                    "RangeUI-Options/ROUI_ToggleHolder_Style/ROUI_Btn_Style_Joystick"};
  Bound<RadioButton> InGameScreen{Screens, "RangeUI-Options/ROUI_ToggleHolder_Style/ROUI_Btn_Style_Screen"};
  // Quality 1 selects this one and 2 the medium one; any other value falls to high.
  Bound<RadioButton> inGameGraphicsLow{Screens, "RangeUI-Options/Graphics/Low"};
  Bound<RadioButton> inGameGraphicsMed{Screens, "RangeUI-Options/Graphics/Medium"};
  Bound<RadioButton> inGameGraphicsHigh{Screens, "RangeUI-Options/Graphics/High"};
  // Lies among the pop-ups, not on the options screen. RestartSaveOptions works only while it is
  // active.
  Bound<SceneObject> OptionsConfirmRestart{PopUps, "OptionsConfirmRestart"};

  bool initMenuAccelSlider = true, initMenuJoySlider = true;  // the sliders haven't told their values yet

  // Set by Choose when a choice has to wait; one that is stored at once leaves it alone.
  bool optionsRequireSave = false;  // a change waits for the range to begin anew

  // To be called whenever the screen opens, since it also drops the choices that still wait.
  void LoadRangeOptions();
  void SetControlsScreenInGame();
  void SetControlsJoystickInGame();
  void InGameSetAccelerometerOn();
  void InGameSetAccelerometerOff();
  void InGameSnipeSlideOn();
  void InGameSnipeSlideOff();
  // Stores the waiting choices, returns the rounds paid, saves the player and only then restarts.
  void RestartSaveOptions();
  void CloseOptionConfirmation();

  void InGameAccelSliderChange();
  void MenuJoystickSliderChange();
  void SetGraphicsLow();
  void SetGraphicsMed();
  void SetGraphicsHigh();

  HAS_OPERATIONS(RangeOptions)

 private:
  // What is chosen for the next start of the range.
  struct Choices {
    // Empty means not touched since the screen was loaded, which a plain bool couldn't tell from a
    // choice of off.
    std::optional<bool> tilt, breathSlider, joystick;
  };
  // The member pointer names the option, as in &Choices::tilt, so that all three follow the same
  // rules.
  void Choose(std::optional<bool> Choices::* what, bool isOn);
  // Works only on what it is given: all the waiting choices at a restart, or a single one that
  // applies at once.
  static void Store(const Choices& choices);

  Choices choices_;
};
