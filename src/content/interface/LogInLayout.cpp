/*
 * Gives the tables of the log-in's popups, which share one design. LogIn lists what differs
 * between them, and Popup puts the shade, the plate, the title, a line and the text before the
 * controls that it is handed.
 */
#include "content/interface/Layout.h"

namespace {

// The plate reaches 1.05 to either side, within the 1.3 that popups keep to, and from -0.5 up to
// 0.6.
constexpr Vector2 PlatePlace{0, 0.05f}, PlateSize{2.1f, 1.1f};
constexpr Vector2 ButtonSize{0.8f, 0.16f};
constexpr float TitleY = 0.48f, FieldY = -0.03f, ButtonY = -0.32f;
// Two buttons of 0.8 leave a gap of 0.12 between them, from -0.06 to 0.06.
constexpr float LeftX = -0.46f, RightX = 0.46f;  // of two buttons

// The shade is the path of the darkening piece, which differs between popups.
struct Words {
  std::string shade;
  std::string_view title, text;
};

// A plate with a title and what it is about, over a darkened screen.
Layout Popup(std::string_view name, const Words& words, const std::vector<Piece>& controls) {
  // There has to be at least one control, and a field has to be the first, as no other is looked
  // at. A field's upper edge is at -0.03 + 0.085 = 0.055, so the text moves up from 0.08 to 0.22
  // to stay clear of it.
  const bool hasField = controls.front().style == Style::Field;
  Layout popup{name,
               {
                   {words.shade, {}, {}, Style::Shade},
                   {"Plate", PlatePlace, PlateSize, Style::Panel},
                   {"Title", {0, TitleY}, {}, Style::Title, words.title},
                   {"Line", {0, TitleY - 0.09f}, {PlateSize.x - 0.16f, 0.006f}, Style::Mark},
                   {"Text", {0, hasField ? 0.22f : 0.08f}, {1.9f, 0.058f}, Style::Body, words.text},
               }};
  popup.pieces.insert(popup.pieces.end(), controls.begin(), controls.end());
  return popup;
}

}  // namespace

std::vector<Layout> layouts::LogIn() {
  constexpr Vector2 Field{1.5f, 0.17f};
  // Five popups take a copy of this piece. The one for the username has a button of the same name,
  // but at the left and with its own operation.
  const Piece back{"Button_Back", {0, ButtonY}, ButtonSize, Style::QuietButton, "BACK", "BackToLogin"};
  return {
      Popup(
          "LoginViaEmailUsername",
          {"Shade", "WHAT SHALL WE CALL YOU?",
           "Your name stands beside your rank.\nYou can change it in your profile at any time."},
          {
              {"ScreenBottomAlign/LVEU_UsernameInput", {0, FieldY}, Field, Style::Field, "Tap here and type"},
              {"Button_Back", {LeftX, ButtonY}, ButtonSize, Style::QuietButton, "NOT NOW", "UsernameBack"},
              {"Button_Next",
               {RightX, ButtonY},
               ButtonSize,
               Style::MainButton,
               "THAT'S ME",
               "UsernameNext",
               .takesEnter = true},
          }),
      Popup("LoginSelection",
            {"BackgroundAnimator_LSE", "WHO IS PLAYING?", "Your progress is kept on this device."},
            {
                {"Button_Offline",
                 {LeftX, ButtonY},
                 ButtonSize,
                 Style::QuietButton,
                 "PLAY OFFLINE",
                 "LoginOfflinePopup"},
                {"Button_Name",
                 {RightX, ButtonY},
                 ButtonSize,
                 Style::MainButton,
                 "CHOOSE A NAME",
                 "UsernameTapped"},
            }),
      Popup("LoginOffline",
            {"Shade", "PLAYING OFFLINE",
             "No account is needed. Everything that you earn and buy is kept on this device."},
            {back}),
      Popup("LoginViaEmail", {"BackgroundAnimator_LVE", "YOUR ACCOUNT", "Which name do your friends know?"},
            {
                {"ScreenBottomAlign/LVE_PersonalNameInput",
                 {0, FieldY},
                 Field,
                 Style::Field,
                 "Tap here and type"},
                back,
            }),
      Popup("LoginViaEmailPassword",
            {"BackgroundAnimator_LVEP", "NO PASSWORD NEEDED",
             "The game is played offline, and your progress is kept on this device."},
            {back}),
      Popup("LoginMergePassword",
            {"Shade", "TWO PLAYERS", "This device already keeps the progress of another player."}, {back}),
      Popup("LoginProgressSelect",
            {"Shade", "WHICH PROGRESS?", "The progress on this device is the one that you play on with."},
            {back}),
  };
}
