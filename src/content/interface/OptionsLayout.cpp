#include "content/interface/Layout.h"

namespace {

// Tabs that lead from one screen of options to another; the present one is marked.
constexpr float TabY = 0.56f;

}  // namespace

std::vector<Layout> layouts::Options() {
  return {{"OptionsUI",
           {
               {"BG-MenuBlue",
                {0, -0.928f},
                {3.4f, 1.4f},
                Style::Panel,
                .anchor = TextStyle::Anchor::LowerCentre},
               {"Tab_Controls", {-1.0f, TabY}, {0.95f, 0.14f}, Style::Accent, "CONTROLS"},
               {"Tab_Sound",
                {0, TabY},
                {0.95f, 0.14f},
                Style::QuietButton,
                "SOUND & GRAPHICS",
                "OpenAudioOptions"},
               {"Tab_Notifications",
                {1.0f, TabY},
                {0.95f, 0.14f},
                Style::QuietButton,
                "NOTIFICATIONS",
                "OpenNotificationOptions"},
               {"Label_Style",
                {-1.6f, 0.3f},
                {},
                Style::Body,
                "AIM WITH",
                .anchor = TextStyle::Anchor::MiddleLeft},
               {"OUI_ToggleHolder/OUI_Btn_Type_ControlScreen",
                {0.2f, 0.3f},
                {0.6f, 0.13f},
                Style::Choice,
                "SCREEN",
                "SetControlsScreen",
                1},
               {"OUI_ToggleHolder/OUI_Btn_Type_ControlJoy",
                {0.85f, 0.3f},
                {0.6f, 0.13f},
                Style::Choice,
                "JOYSTICK",
                "SetControlsJoystick",
                1},
               {"OUI_Accel_Slider", {0.5f, -0.2f}, {1.3f, 0.1f}, Style::Slider},
               {"OUI_VersionControl_BuildNumber",
                {1.6f, -0.86f},
                {},
                Style::Small,
                "",
                .anchor = TextStyle::Anchor::MiddleRight},
           }}};
}
