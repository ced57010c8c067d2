/*
 * Describes the weapon simulator's screens as data: each function returns a Layout, which is a
 * prefab name with pieces that carry a name, place, size and style, and for some a text and a
 * handler's name. Simulator() gathers them for its caller, and nothing is shown or handled here.
 * Piece and handler names are plain strings, so a rename must also be made wherever they are
 * looked up. Places have x 0 in the middle and run from about -1 at the bottom to 1 at the top.
 */
#include "content/interface/Pieces.h"

namespace {

// Over the weapon, in place of the tab bar, and like it.
Layout Overlay() {
  // Notes and Coins are points from which icon and amount are set off, by different offsets that
  // come out alike. The first ground starts at 0.705 - 0.325 = 0.38 and has its icon at 0.5; the
  // second starts at 1.05 and has its icon at 1.17. So both icons stand 0.12 in, and both amounts
  // 0.21.
  constexpr float Y = 0.9f, Height = 0.156f, Notes = 0.63f, Coins = 1.34f;
  // Tabs 0.52 wide stand 0.54 apart, which leaves gaps of 0.02, as between the two money fields. A
  // new width here means moving the places below.
  constexpr Vector2 Tab{0.52f, Height}, Money{0.65f, Height};
  return {"SimulatorUI",
          {{"SIMUI_Bar", {0, 0.92f}, {3.7f, 0.24f}, Style::Panel},
           {"SIMUI_BackButton", {-1.535f, Y}, {0.33f, Height}, Style::QuietButton, "EXIT", "TabBarBack"},
           {"SIMUI_MyGuns", {-1.09f, Y}, Tab, Style::Button, "MY GUNS", "HandleSimInterfaceInput"},
           {"SIMUI_Upgrades", {-0.55f, Y}, Tab, Style::Toggle, "MODIFICATION", "SimModify"},
           {"SIMUI_Options", {-0.01f, Y}, Tab, Style::Toggle, "OPTIONS", "SimOptions"},
           {"SIMUI_Lesson",
            {-1.39f, -0.9f},
            {0.62f, 0.14f},
            Style::QuietButton,
            "HOW IT WORKS",
            "ToggleTutorial"},
           {"TutorialTextDisplay", {0, -0.73f}, {2.3f, 0}, Style::Heading, .hasGround = true},
           {"SIMUI_LockView", {1.39f, -0.9f}, {0.62f, 0.14f}, Style::Toggle, "HOLD VIEW", "LockSimCamera"},
           // Seen only while it is lit.
           {"SIMUI_Options/TB_BackButtonCap_Settings", {-0.01f, 0.834f}, {0.46f, 0.012f}, Style::Sign},
           {"Notes_Ground", {0.705f, Y}, Money, Style::Inset},
           {"SIMUI_MoneyIcon", {Notes - 0.13f, Y}, {0.1f, 0.1f}, .material = "Icons/Currency/Notes"},
           LeftText("SIMUI_MoneyIcon/SIMUI_MoneyText", {Notes - 0.04f, Y}, Style::Amount),
           {"Coins_Ground", {1.375f, Y}, Money, Style::Inset},
           {"SIMUI_CoinsIcon", {Coins - 0.17f, Y}, {0.1f, 0.1f}, .material = "Icons/Currency/Coins"},
           LeftText("SIMUI_CoinsIcon/SIMUI_CoinsText", {Coins - 0.08f, Y}, Style::Amount),
           // Over the bar alone, since the lesson needs the weapon.
           {"SIMUI_TUTDARKEN", {0, 0.9f}, {0, 0.22f}, Style::Shade, .isUnseen = true}}};
}

Layout Settings() {
  constexpr Vector2 Middle{0, 0}, Size{2.5f, 1.1f};
  constexpr SettingRows Rows{-1.1f, 1.1f, 0.52f};
  // The next two lines rely on the shade being the first piece of the card, and must run before
  // the card is put into Together.
  Pieces card = Card("Shade", Middle, Size, "SIMULATOR OPTIONS");
  // Centre -0.125 and height 1.85 make the shade reach from -1.05 up to 0.8, just where the bar of
  // Overlay() ends (0.92 - 0.12).
  card.front().place.y = -0.125f;  // below the bar, whose tabs still serve
  card.front().size.y = 1.85f;
  // Rows go down by 0.18, from 0.2 to -0.34. The card ends at -0.55, so a fifth row at -0.52 would
  // need a taller Size.
  return {
      "SimulatorOptions",
      Together({card,
                {Cross(Middle, Size, "ExitSimulatorMenu")},
                Below("ScreenBottomAlign/SMO_ToggleHolder",
                      Together({Rows.Choices(0.2f, "MOTION", 300,
                                             {{"SMO_Btn_Motion_Standard", "STANDARD", "SetMotionNormal"},
                                              {"SMO_Btn_Motion_Slow", "SLOW", "SetMotionSlow"}}),
                                Rows.Choices(0.02f, "AMMUNITION", 301,
                                             {{"SMO_Btn_Ammo_Standard", "STANDARD", "SetAmmoLimited"},
                                              {"SMO_Btn_Ammo_Unlimited", "UNLIMITED", "SetAmmoUnlimited"}}),
                                Rows.Choices(-0.16f, "SOUND EFFECTS", 302,
                                             {{"SMO_Btn_SFX_On", "ON", "SetSFXOn"},
                                              {"SMO_Btn_SFX_Off", "OFF", "SetSFXOff"}}),
                                Rows.Choices(-0.34f, "BACKGROUND", 303,
                                             {{"SMO_Btn_Env_Adv", "LIVE FIRE", "TurnAdvancedBackgroundOn"},
                                              {"SMO_Btn_Env_Basic", "PLAIN", "TurnBasicBackgroundOn"}})}))})};
}

// While the player frames a photo, and over the flights of the camera.
Layout Showcase() {
  return {"AltShowcaseUI",
          {{"Shutter", {0, -0.87f}, {0.8f, 0.2f}, Style::MainButton, "TAKE A PHOTO", "CaptureShowcase"},
           {"PhotoHint", {0, -0.7f}, {0, 0.05f}, Style::Body, .hasGround = true}}};
}

Layout Photo() {
  constexpr Vector2 Middle{0, 0}, Size{2.5f, 1.7f};
  // The preview ends at -0.48 and SAVE fills -0.77 to -0.59, so SavedAs has just the strip down to
  // the card's edge at -0.85.
  return {
      "ScreenshotPopup",
      Together({Card("Shade", Middle, Size, "YOUR PHOTO"),
                {Cross(Middle, Size, "ScreenshotCancel"),
                 {"SP-Screen-Preview", {0, 0.07f}, {1.1f, 1.1f}, Style::Icon},
                 {"SP-Button-Save", {0, -0.68f}, {0.9f, 0.18f}, Style::MainButton, "SAVE", "SaveScreenShot"},
                 {"SavedAs", {0, -0.81f}, {2.3f, 0}, Style::Small, .shrinks = true},
                 // There is nobody to share photos with.
                 {"SP-Button-Share", {}, {0.78f, 0.18f}, Style::Button, .isHidden = true}}})};
}

Layout SharePhoto() {
  constexpr Vector2 Middle{0, 0}, Size{1.8f, 0.8f};
  // CANCEL names the same handler as the cross in Photo(), so whatever answers it must suit both
  // popups.
  return {"ConfirmScreenshotShare",
          Together({Card("Shade", Middle, Size, "SHARE"),
                    {{"Question", {0, 0.05f}, {1.5f, 0}, Style::Body, "Show this photo to your friends?"},
                     {"Yes", {-0.4f, -0.25f}, {0.74f, 0.17f}, Style::MainButton, "SHARE"},
                     {"No", {0.4f, -0.25f}, {0.74f, 0.17f}, Style::Button, "CANCEL", "ScreenshotCancel"}}})};
}

Layout Processing() {
  // No piece here names a handler, so the code that shows this popup must also take it away.
  return {"ProcessingPopUp",
          {{"Shade", {}, {}, Style::Shade},
           {"Card", {}, {1.2f, 0.3f}, Style::Panel},
           {"Wait", {}, {}, Style::Heading, "One moment..."}}};
}

// Lies over photos.
Layout Watermark() {
  const float right = HalfWidth * PictureSpread() - 0.08f;  // in the corner of the photo, whatever its shape
  return {"WatermarkPrefab",
          {{"Watermark_Camera"}, RightText("Name", {right, -0.9f}, Style::Heading, "BRASSMOOR")}};
}

}  // namespace

std::vector<Layout> layouts::Simulator() {
  // A layout reaches the caller just by being listed here.
  return {Overlay(), Settings(), Showcase(), Photo(), SharePhoto(), Processing(), Watermark()};
}
