/*
 * Describes the popups that interrupt the player with words, as plain data: lists of pieces with a
 * path, a place, a size and a style. Fixed popups are constants, while those that differ in a few
 * values come from Pointer and Notice, and layouts::Dialogues hands them over together.
 * Builder::Lay later turns each list into objects. It places pieces from the middle of the
 * interface, not from their parent, so a label inside a background repeats the full coordinates.
 * It also lays each piece nearer to the eye than the one before, so the order runs from back to
 * front, with parents ahead of their children.
 */
#include "content/interface/Layout.h"

namespace {

using enum TextStyle::Anchor;

// A character speaks: the portrait on the left, the words beside it, the answers below.
const Layout Dialogue = {
    "DialoguePopup",
    {
        {"BackgroundAnimator_DPW", {}, {}, Style::Shade},
        {"Plate", {0, -0.02f}, {2.54f, 1.8f}, Style::Panel},
        {"DPW_Plane",
         {0.9f, 0.74f},
         {0.6f, 0.24f},
         Style::Icon,
         .material = "Materials/Material-DeliveryPlane"},
        {"ScreenBottomAlign/DPW_ImageBackground",
         {-0.89f, 0.36f},
         {0.64f, 0.8f},
         Style::Icon,
         .material = "Materials/Material-CharacterPopUp"},
        {"ScreenBottomAlign/DPW_ImageBackground/DPW_ImageLabel",
         {-0.89f, -0.11f},
         {0.64f, 0.12f},
         Style::Inset},
        {"ScreenBottomAlign/DPW_ImageBackground/DPW_ImageLabel/DPW_ImageLabelText",
         {-0.89f, -0.11f},
         {},
         Style::Small},
        {"ScreenBottomAlign/DPW_TitleText", {-0.5f, 0.74f}, {}, Style::Title, .anchor = MiddleLeft},
        {"ScreenBottomAlign/DPW_BlueOverlay", {0.36f, 0.1f}, {1.74f, 1.06f}, Style::Inset},
        {"ScreenBottomAlign/DPW_BlueOverlay/DPW_MainText",
         {-0.45f, 0.58f},
         {1.62f, 0.078f},
         Style::Body,
         .anchor = UpperLeft},
        {"ScreenBottomAlign/DPW_InstructionText", {0.36f, -0.52f}, {1.74f, 0.055f}, Style::Amount},
        {"ScreenBottomAlign/DPW_1BTN_Main",
         {0.36f, -0.73f},
         {0.9f, 0.18f},
         Style::MainButton,
         .takesEnter = true},
        {"ScreenBottomAlign/DPW_2BTN_Left",
         {-0.08f, -0.73f},
         {0.84f, 0.18f},
         Style::QuietButton,
         .takesEnter = true},
        {"ScreenBottomAlign/DPW_2BTN_Left/DPW_LeftBtnArrow",
         {-0.44f, -0.73f},
         {0.07f, 0.07f},
         Style::Icon,
         .material = "Materials/Material-ArrowLeft"},
        {"ScreenBottomAlign/DPW_2BTN_Right", {0.8f, -0.73f}, {0.84f, 0.18f}, Style::MainButton},
        {"ScreenBottomAlign/DPW_2BTN_Right/DPW_RightBtnArrow",
         {1.16f, -0.73f},
         {0.07f, 0.07f},
         Style::Icon,
         .material = "Materials/Material-ArrowRight"},
        {"DPW_PurchBtnB", {-0.89f, -0.52f}, {0.64f, 0.6f}, Style::Button, .isHidden = true},
        {"DPW_PurchBtnB/DPW_DescText", {-0.89f, -0.26f}, {0.56f, 0.055f}, Style::Body, .anchor = UpperCentre},
        {"DPW_PurchBtnB/DPW_Coin",
         {-1.0f, -0.74f},
         {0.08f, 0.08f},
         Style::Icon,
         .material = "Icons/Currency/Coins"},
        {"DPW_PurchBtnB/DPW_CoinsCost", {-0.93f, -0.74f}, {}, Style::Amount, .anchor = MiddleLeft},
    }};

const Layout LargeMessage = {
    "GenericLargePopup",
    {
        {"BackgroundAnimator_GLP", {}, {}, Style::Shade},
        {"Plate", {0, 0}, {2.2f, 1.5f}, Style::Panel},
        {"ScreenBottomAlign/GLP_TitleText", {0, 0.62f}, {2, 0}, Style::Title, .shrinks = true},
        {"Line", {0, 0.53f}, {2.06f, 0.006f}, Style::Mark},
        {"ScreenBottomAlign/GLP_BlueOverlay", {0, 0.05f}, {2.06f, 0.86f}, Style::Inset},
        {"ScreenBottomAlign/GLP_BlueOverlay/GLP_MainText", {0, 0.05f}, {1.9f, 0.065f}, Style::Body},
        {"ScreenBottomAlign/GLP_1BTN_Main",
         {0, -0.57f},
         {0.9f, 0.18f},
         Style::MainButton,
         "OKAY",
         "GenericLargePopupOkay",
         .takesEnter = true},
    }};

const Layout Message = {"GenericPopup",
                        {
                            {"Shade", {}, {}, Style::Shade},
                            {"Plate", {0, 0}, {1.6f, 0.9f}, Style::Panel},
                            {"GP-Text-Title", {0, 0.33f}, {1.44f, 0}, Style::Title, .shrinks = true},
                            {"Line", {0, 0.24f}, {1.44f, 0.006f}, Style::Mark},
                            {"GP-Text-Alert", {0, 0.03f}, {1.44f, 0.065f}, Style::Body},
                            {"GP-Button-Okay",
                             {0, -0.3f},
                             {0.7f, 0.16f},
                             Style::MainButton,
                             "OK",
                             "CloseGenericPopup",
                             .takesEnter = true},
                        }};

// A few words, which a tap anywhere ends.
const Layout Speech = {
    "SpeechPopup",
    {
        {"Shade", {}, {}, Style::Shade, "", "SpeechPopupPressed", .takesEnter = true},
        {"Plate", {0, -0.49f}, {2.54f, 0.92f}, Style::Panel},
        {"SPP_ScreenBottomAlign/SPP_ImageBackground",
         {-0.93f, -0.43f},
         {0.56f, 0.7f},
         Style::Icon,
         .material = "Materials/Material-CharacterPopUp"},
        {"SPP_ScreenBottomAlign/SPP_ImageBackground/SPP_ImageLabel",
         {-0.93f, -0.86f},
         {0.56f, 0.1f},
         Style::Sign},
        {"SPP_ScreenBottomAlign/SPP_ImageBackground/SPP_ImageLabel/SPP_ImageLabelText",
         {-0.93f, -0.86f},
         {},
         Style::Small},
        {"SPP_SpeechPoint/SPP_Align/SPP_BlueText", {0.3f, -0.43f}, {1.82f, 0.7f}, Style::Inset},
        {"SPP_SpeechPoint/SPP_Align/SPP_BlueText/SPP_MainTxt", {0.3f, -0.43f}, {1.66f, 0.08f}, Style::Body},
        {"SPP_SpeechPoint/SPP_Align/SPP_Hint",
         {1.21f, -0.86f},
         {},
         Style::Small,
         "TAP TO GO ON",
         .anchor = MiddleRight},
    }};

// A box whose arrow points at a spot. The box's middle stands over the arrow's tip until it is moved.
Layout Pointer(std::string_view name, Vector2 box, float textHeight) {
  // The arrow's size is also the distance from the tip to the box: the arrow hangs by its lower
  // middle at the origin, so its upper edge at 0.1 touches the box's lower one.
  constexpr Vector2 Arrow{0.1f, 0.1f};
  // For a box 0.44 high this gives 0.1 + 0.22 = 0.32, so the box reaches from 0.1 to 0.54.
  const float middle = Arrow.y + box.y / 2;
  const float textWidth = box.x - 0.1f;
  const float buttonHeight = 0.12f;
  // Edge comes before RTP_Body and is 0.016 larger both ways, so it shows as a rim of 0.008 around
  // the box. The button's middle lies at 0.1 + 0.06 + 0.03 = 0.19, which keeps its lower edge 0.03
  // above that of the box, whatever the box's height. The button has no operation, because
  // LinkPointer sends its press to the popup's own handler instead of the driver.
  return {
      name,
      {
          {"RTP_Pointer", {0, 0}, {}, Style::Point},
          {"RTP_Pointer/RTP_Arrow",
           {0, 0},
           Arrow,
           Style::Icon,
           .anchor = LowerCentre,
           .material = "Materials/Material-Pointer"},
          {"RTP_Pointer/RTP_Align", {0, Arrow.y}, {}, Style::Point},
          {"RTP_Pointer/RTP_Align/Edge", {0, middle}, box + 0.016f, Style::Accent},
          {"RTP_Pointer/RTP_Align/RTP_Body", {0, middle}, box, Style::Panel},
          {"RTP_Pointer/RTP_Align/RTP_Body/control_text", {0, middle}, {textWidth, textHeight}, Style::Body},
          {"RTP_Pointer/RTP_Align/RTP_Okay",
           {0, Arrow.y + buttonHeight / 2 + 0.03f},
           {0.4f, buttonHeight},
           Style::QuietButton,
           "OK",
           .takesEnter = true},
      }};
}

// One line about challenges and friends, with a name where the label has one.
Layout Notice(std::string_view name, const char* shade, std::string_view title, const char* label,
              std::string_view text, std::string_view operation) {
  // Shade and label are passed as paths because they differ between the popups, and the label's
  // path may run through parents that have no piece of their own. The operation is the name that
  // the button calls on the driver, so it has to match the popup that it closes.
  return {name,
          {
              {shade, {}, {}, Style::Shade},
              {"Plate", {0, 0}, {1.6f, 0.8f}, Style::Panel},
              {"Title", {0, 0.28f}, {1.44f, 0}, Style::Title, title, .shrinks = true},
              {"Line", {0, 0.19f}, {1.44f, 0.006f}, Style::Mark},
              {label, {0, 0.04f}, {1.46f, 0.065f}, Style::Amount, text},
              {"Okay", {0, -0.24f}, {0.7f, 0.16f}, Style::MainButton, "OK", operation, .takesEnter = true},
          }};
}

}  // namespace

// Builds a new list on each call and copies the constants into it. The order does not decide which
// popup covers which: that comes from the table of depths in InterfaceScene, by name.
std::vector<Layout> layouts::Dialogues() {
  // The names of the two pointers are looked up again by LinkPointer once they are laid, so a new
  // name has to be changed there too. They differ in height and in the size of their text: the
  // thin box has its middle at 0.1 + 0.15 = 0.25.
  return {
      Dialogue,
      LargeMessage,
      Message,
      Speech,
      Pointer("RangeTutorialPopup", {1.1f, 0.44f}, 0.06f),
      Pointer("RangeTutorialPopupThin", {1.1f, 0.3f}, 0.055f),
      Notice("ChallengeSent", "Shade", "CHALLENGE SENT TO", "CSP_ScreenBottomAlign/CSP_PurchGunNameLabel", "",
             "ClosePopUp"),
      Notice("InviteSent", "Shade", "INVITE SENT TO", "ISP_ScreenBottomAlign/ISP_UserNameLabel", "",
             "CloseInviteSentPopup"),
      Notice("ChallengesComingSoon", "BackgroundAnimator_CCS", "CHALLENGES", "Label", "Coming soon.",
             "ClosePopUp"),
  };
}
