/*
 * Describes the three options screens as lists of pieces, without any behaviour of its own:
 * buttons carry the name of an operation, and sliders and texts are found by their path. Each
 * screen function builds its rows with Rows() and RowY(), joins them, and passes them to Screen(),
 * which puts the plate and the tabs in front. Whether the device has a motion sensor decides the
 * height and spacing of the rows, so both helpers have to change together.
 */
#include "content/interface/Pieces.h"
#include "engine/platform/Device.h"

namespace {

// They fill the plate, which has to hold two more where the player can aim by tilt.
SettingRows Rows() { return {-1.62f, 1.62f, 0.6f, Device::hasMotionSensor ? 0.14f : 0.17f}; }

float RowY(int row) { return 0.35f - (Device::hasMotionSensor ? 0.175f : 0.235f) * static_cast<float>(row); }

// A screen with its settings on a plate, and above them the tabs that lead to the other two.
Layout Screen(std::string_view name, Pieces settings) {
  struct Tab {
    std::string_view screen, text, operation;
  };
  // The first text has to equal the name that the screen's function passes to Screen(), or no tab
  // is marked as the present one.
  constexpr Tab Tabs[] = {{"OptionsUI", "CONTROLS", "SetControlOptions"},
                          {"AudioOptionsUI", "SOUND & GRAPHICS", "OpenAudioOptions"},
                          {"NotificationOptionsUI", "HAND & MESSAGES", "OpenNotificationOptions"}};
  // Anchored at its lower edge, the plate reaches from -0.97 to 0.5, just below the tabs, which
  // end at 0.52.
  Pieces frame = {
      {"BG-MenuBlue", {0, -0.97f}, {3.4f, 1.47f}, Style::Panel, .anchor = TextStyle::Anchor::LowerCentre}};
  // The tabs' middles are -1.14, 0 and 1.14. With a width of 1.12 they leave gaps of 0.02 and span
  // -1.7 to 1.7, exactly the plate's width of 3.4.
  float x = -1.14f;
  for (const Tab& tab : Tabs) {
    // The present screen's tab is drawn as chosen and gets no operation, so pressing it doesn't
    // open the screen again.
    const bool isPresent = tab.screen == name;
    frame.push_back({fmt::format("Tab {}", tab.screen),
                     {x, 0.6f},
                     {1.12f, 0.16f},
                     isPresent ? Style::Chosen : Style::QuietButton,
                     tab.text,
                     isPresent ? "" : tab.operation});
    x += 1.14f;
  }
  return {name, Together({frame, std::move(settings)})};
}

// The two rows for tilt come last, so that hiding them leaves no hole between the others. That is
// why group 201 stands below 204: a group's number needs to be its own, but says nothing about the
// order.
Layout Controls() {
  return Screen(
      "OptionsUI",
      Together(
          {Rows().Choices(RowY(0), "TOUCH AIMING", 200,
                          {{"OUI_ToggleHolder/OUI_Btn_Type_ControlScreen", "SWIPE", "SetControlsScreen"},
                           {"OUI_ToggleHolder/OUI_Btn_Type_ControlJoy", "STICK", "SetControlsJoystick"}}),
           Rows().Choices(RowY(1), "HOLDING THE BREATH", 202,
                          {{"OUI_ToggleHolder/OUI_Btn_Slide_On", "ON", "SetSlideOn"},
                           {"OUI_ToggleHolder/OUI_Btn_Slide_Off", "OFF", "SetSlideOff"}}),
           Rows().Choices(RowY(2), "VERTICAL AXIS", 203,
                          {{"OUI_ToggleHolder/OUI_Btn_YAxis_Standard", "STANDARD", "SetNormalYInGame"},
                           {"OUI_ToggleHolder/OUI_Btn_YAxis_Inverted", "INVERTED", "SetInvertYInGame"}}),
           Rows().Choices(RowY(3), "SCORES AND ROUNDS DURING A RUN", 204,
                          {{"OUI_ToggleHolder/OUI_Btn_ProMode_Off", "SHOWN", "SetNormalMode"},
                           {"OUI_ToggleHolder/OUI_Btn_ProMode_On", "HIDDEN", "SetProMode"}}),
           Rows().Slider(RowY(4), "STICK SENSITIVITY", "OUI_Joystick_Slider"),
           OfTilt(Rows().Choices(RowY(5), "MARKSMAN AIMING", 201,
                                 {{"OUI_ToggleHolder/OUI_Btn_Type_Tilt", "TILT", "SetTiltOn"},
                                  {"OUI_ToggleHolder/OUI_Btn_Type_Joystick", "STICK", "SetTiltOff"}})),
           OfTilt(Rows().Slider(RowY(6), "TILT SENSITIVITY", "OUI_Accel_Slider")),
           {RightText("OUI_VersionControl_BuildNumber", {1.62f, -0.84f}, Style::Small)}}));
}

// The reflection row and its warning become children of ReflectionGroup, so their paths begin with
// it, while their places are still counted in rows of the whole screen. The warning takes the
// place of row 4.
Layout SoundAndGraphics() {
  return Screen(
      "AudioOptionsUI",
      Together({Rows().Choices(RowY(0), "SOUND EFFECTS", 210,
                               {{"OUI_ToggleHolder/OUI_Btn_SFX_On", "ON", "SetSFXOn"},
                                {"OUI_ToggleHolder/OUI_Btn_SFX_Off", "OFF", "SetSFXOff"}}),
                Rows().Choices(RowY(1), "MUSIC", 211,
                               {{"OUI_ToggleHolder/OUI_Btn_Music_On", "ON", "SetMusicOn"},
                                {"OUI_ToggleHolder/OUI_Btn_Music_Off", "OFF", "SetMusicOff"}}),
                Rows().Choices(RowY(2), "GRAPHICS", 212,
                               {{"GraphicsSliderGroup/OUI_Btn_Graphics_Low", "LOW", "SetGraphicsLow"},
                                {"GraphicsSliderGroup/OUI_Btn_Graphics_Med", "MEDIUM", "SetGraphicsMed"},
                                {"GraphicsSliderGroup/OUI_Btn_Graphics_High", "HIGH", "SetGraphicsHigh"}}),
                Below("ReflectionGroup",
                      Together({Rows().Choices(
                                    RowY(3), "REFLECTIONS", 213,
                                    {{"OUI_ToggleHolder/OUI_Btn_Reflection_On", "ON", "SetReflectionOn"},
                                     {"OUI_ToggleHolder/OUI_Btn_Reflection_Off", "OFF", "SetReflectionOff"}}),
                                {RightText("OUI_GraphicsWarning", {1.62f, RowY(4)}, Style::Small,
                                           "This device doesn't fully support reflections.")}}))}));
}

Layout Notifications() {
  return Screen(
      "NotificationOptionsUI",
      Together(
          {Rows().Choices(RowY(0), "SHOOTING HAND", 220,
                          {{"OUI_ToggleHolder/OUI_Btn_Handed_Left", "LEFT", "SetLeftHanded"},
                           {"OUI_ToggleHolder/OUI_Btn_Handed_Right", "RIGHT", "SetRightHanded"}}),
           Rows().Choices(
               RowY(1), "DELIVERIES AND FULL AMMO", 221,
               {{"OUI_ToggleHolder/OUI_Btn_UnlockNots_On", "TELL ME", "ToggleAmmoUnlockNotifications"},
                {"OUI_ToggleHolder/OUI_Btn_UnlockNots_Off", "DON'T", "ToggleAmmoUnlockNotifications"}}),
           {{"OUI_SupportCodeRow", {0, RowY(2)}, {3.24f, Rows().height}, Style::Strip},
            LeftText("OUI_SupportCodeLabel", {-1.57f, RowY(2)}, Style::Body, "SUPPORT CODE"),
            {"OUI_SupportCode", {0.795f, RowY(2)}, {0.81f, Rows().height}, Style::Field, "Tap here and type"},
            {"OUI_SupportCodeEnter",
             {1.42f, RowY(2)},
             {0.4f, Rows().height},
             Style::QuietButton,
             "ENTER",
             "EnterCode"},
            RightText("OUI_SupportCodeResponse", {1.62f, RowY(2) - 0.14f}, Style::Small)},
           // Nothing in the game depends on these.
           {{"OUI_ToggleHolder/OUI_Btn_Challenge_Everyone", .group = 222, .isHidden = true},
            {"OUI_ToggleHolder/OUI_Btn_Challenge_Friend", .group = 222, .isHidden = true},
            {"OUI_ToggleHolder/OUI_Btn_CNotifcation_On", .isHidden = true},
            {"OUI_ToggleHolder/OUI_Btn_CNotifcation_Off", .isHidden = true}}}));
}

}  // namespace

std::vector<Layout> layouts::Options() { return {Controls(), SoundAndGraphics(), Notifications()}; }
