/*
 * Describes the screens around a run on the range: the start button, the figures and controls
 * during the run, the replay, the alley, the pause menu with its options, and the tournament. Each
 * Layout function returns a name and a list of pieces, and layouts::Run collects them.
 * DuringTheRun is the largest and is joined from Figures, Thumbs, Breath, ReloadBar and Banner,
 * which share the places of the pause and fire buttons. Places count from the middle of the
 * picture, also for pieces within others, and later pieces lie over earlier ones. Buttons mostly
 * name the operation they call; what is shown at a given moment is decided at run time, so
 * alternatives may share a spot.
 */
#include <fmt/format.h>

#include "content/interface/Pieces.h"
#include "engine/animation/ParticleSystem.h"
#include "engine/platform/Device.h"

namespace {

using Anchor = TextStyle::Anchor;

// Below the figures, where it leaves the edge to the rounds: a mouse needs no such button.
constexpr Vector2 PauseButton{1.1f, 0.67f}, PauseSize{0.24f, 0.18f};

// A layout of its own, so that the start button can be taken away as a whole once the run begins.
// Enter works like a tap on it.
Layout BeforeTheStart() {
  return {"RangeUI",
          {{"StartButton",
            {0, -0.75f},
            {1.1f, 0.28f},
            Style::MainButton,
            "START",
            "StartRange",
            .takesEnter = true}}};
}

// Lays out the strip along the upper edge and the plate for the rounds below it. The pieces belong
// to three different parents, so each group goes through Below with its own path before they are
// joined.
Pieces Figures() {
  // Beside the pause button, in one row or two.
  constexpr float RoundsLeft = PauseButton.x + PauseSize.x / 2 + ScreenGrid::Gap,
                  RoundsRight = ScreenGrid::Edge;
  // Both gauges get the same place and size, so the filled one covers the empty one exactly. They
  // hang by their left side, which keeps their beginnings together when their contents differ in
  // length. The 0.15 leaves room for the count, which starts at RoundsLeft + 0.03.
  const auto gauge = [](std::string_view name, Style style) {
    return Piece{fmt::format("TabbackgroundParentRight/{}", name),
                 {RoundsLeft + 0.15f, PauseButton.y},
                 {0.29f, 0.05f},
                 style,
                 .anchor = Anchor::MiddleLeft,
                 .shrinks = true};
  };
  // The same idea for the casualties: the strikes are written over the empty marks, so place,
  // height and anchor have to be equal or they drift apart.
  const auto marks = [](std::string_view name, Style style) {
    return Piece{fmt::format("TabbackgroundParentLeft/{}", name),
                 {-1.1f, 0.84f},
                 {0, 0.07f},
                 style,
                 .anchor = Anchor::MiddleLeft};
  };
  // The plate for the rounds reaches from just right of the pause button to the edge of the
  // picture and is as high as that button. Moving PauseButton moves the plate, the gauges and the
  // count with it.
  const Pieces values =
      Below("RangeTopUIPanel",
            {{"Plate", {0, 0.88f}, {2 * ScreenGrid::Edge, 0.2f}, Style::Strip},
             LeftText("TabbackgroundParentLeft/ScoreCountLabel", {-1.64f, 0.84f}, Style::Amount),
             {"TabbackgroundParentLeft/UI_Score_Feed1",
              {-1.64f, 0.68f},
              {0, 0.075f},
              Style::Heading,
              .anchor = Anchor::MiddleLeft,
              .hasShadow = true},
             LeftText("TabbackgroundParentLeft/CasualtiesLabel", {-1.1f, 0.93f}, Style::Small, "CASUALTIES"),
             marks("HostageHitEmptyLabel", Style::Small),
             marks("HostageHitStrikeLabel", Style::Amount),  // over them
             {"FallingScoreSpawn", {-1.3f, 0.6f}},
             {"TabbackgroundParentRight/AmmoPlate",
              {(RoundsLeft + RoundsRight) / 2, PauseButton.y},
              {RoundsRight - RoundsLeft, PauseSize.y},
              Style::Strip},
             gauge("AmmoBackgroundLabel", Style::Small),
             gauge("AmmoIndicatorLabel", Style::Body),
             LeftText("TabbackgroundParentRight/AmmoCountLabel", {RoundsLeft + 0.03f, PauseButton.y},
                      Style::Amount)});
  // The score's heading stands above its count, at the same -1.64, though the two hang below
  // different parents. A change to one has to be made to the other as well.
  const Pieces headings =
      Below("Background_HeaderGroup",
            {LeftText("TabbackgroundParentLeft/ScoreHeadingLabel", {-1.64f, 0.93f}, Style::Small, "SCORE"),
             {"TabbackgroundParentTopCentre/TimeCountLabel", {0, 0.87f}, {0, 0.11f}, Style::Amount}});

  struct Statistic {
    std::string_view heading, value, text;
    float x;  // apart on a picture of 4 to 3, too
  };
  // Each x is the middle of a column, shared by the heading at 0.93 and the value at 0.84. The
  // distances differ because the words do: BEST STREAK has 0.38 to the next column, FASTEST 0.26.
  constexpr Statistic Statistics[] = {{"BestStreakLabel", "BestStreakCountLabel", "BEST STREAK", 0.59f},
                                      {"FastestShotLabel", "FastestShotCountLabel", "FASTEST", 0.97f},
                                      {"TotalTargetsLabel", "TotalTargetsCountLabel", "HITS", 1.23f},
                                      {"AccuracyLabel", "AccuracyCountLabel", "ACCURACY", 1.52f}};
  Pieces statistics;
  for (const auto& [heading, value, text, x] : Statistics) {
    statistics.push_back({std::string(heading), {x, 0.93f}, {}, Style::Small, text});
    statistics.push_back({std::string(value), {x, 0.84f}, {}, Style::Body});
  }
  return Together({values, headings,
                   Below("RangeTopUIPanel/TabbackgroundParentRight/StatTextHolder", std::move(statistics))});
}

// The left thumb aims, the right one shoots.
Pieces Thumbs() {
  // Some of these are alternatives on one spot. The two buttons for the sights have the same place
  // and size, one plain and one that also shows the zoom. Pieces with a place but no size or style
  // just mark a position for something else.
  return {
      {"JoyBackgroundParent/Background_Joystick",
       {-1.38f, -0.58f},
       AimingStick::Size,
       Style::Icon,
       .material = "Icons/Range/Stick"},
      {"JoyBackgroundParent/Background_Joystick/Left_Joystick_Indicator",
       {-1.38f, -0.58f},
       {0.22f, 0.22f},
       Style::Icon,
       .material = "Icons/Range/Thumb"},
      {"JoyBackgroundParent/Button_SightRing",
       {-0.88f, -0.8f},
       {0.38f, 0.2f},
       Style::Button,
       "SIGHTS",
       "OnScreenSightTap"},
      {"JoyBackgroundParent/Button_SightZoom",
       {-0.88f, -0.8f},
       {0.38f, 0.2f},
       Style::Button,
       "",
       "OnScreenZoomToggle"},
      {"JoyBackgroundParent/Button_SightZoom/control_text",
       {-0.88f, -0.765f},
       {0, ButtonTextHeight()},
       Style::Heading,
       "SIGHTS"},
      {"JoyBackgroundParent/Button_SightZoom/ZoomText", {-0.88f, -0.845f}, {}, Style::Amount},
      {"JoyBackgroundParent/Button_SniperCalibrate",
       {-1.38f, -0.15f},
       {0.5f, 0.16f},
       Style::QuietButton,
       "CALIBRATE",
       "SniperRangeCalibrate"},
      {"RSUI_LEFT_INNER", {-0.88f, -0.6f}},  // above the sights
      {"RSUI_RIGHT_INNER", {1.3f, -0.36f}},  // above the trigger
      {"FireBackgroundParent/ReloadPositionTransform", {0.88f, -0.8f}},
      {"FireBackgroundParent/Background_Fire", FireButton::Place, FireButton::Size, Style::Icon,
       .material = "Icons/Range/Trigger"},
      {"FireBackgroundParent/Button_ReloadRing",
       {0.88f, -0.8f},
       {0.42f, 0.2f},
       Style::Button,
       "RELOAD",
       "OnScreenReloadTap"},
      {"FireBackgroundParent/RSUI_Btn_Grenade",
       {0.88f, -0.56f},
       {0.38f, 0.2f},
       Style::Button,
       "",
       "OnScreenFireGrenade"},
      {"FireBackgroundParent/RSUI_Btn_Grenade/Button_Grenade_Icon",
       {0.83f, -0.56f},
       {0.13f, 0.13f},
       Style::Icon,
       .material = "Icons/Range/Grenade"},
      {"FireBackgroundParent/RSUI_Btn_Grenade/RSUI_Btn_Grenade_Text", {0.98f, -0.56f}, {}, Style::Body},
      {"RSUI_FireMode_Holder/RSUI_FireMode",
       {1.2f, -0.2f},  // beside the slider for the breath
       {0.44f, 0.2f},  // for two lines
       Style::QuietButton,
       "",
       "RangeChangeFireMode"},
      {"KeyPlate", {-1.76f, -0.98f}, {}, Style::Strip, .anchor = Anchor::LowerLeft, .isUnseen = true},
      {"KeyNames", {-1.73f, -0.96f}, {0, 0.05f}, Style::Body, .anchor = Anchor::LowerLeft},
      {"Button_PauseMenu", PauseButton, PauseSize, Style::QuietButton, "II", "PauseMenu"},
  };
}

// On the marksman range the right thumb holds the breath on its way down to the trigger. Both plates appear
// with the slider's control.
Pieces Breath() {
  // Middle is derived so that Top stays the fixed end: the slider runs from 0.17 down to 0.17 -
  // 0.55 = -0.38, around -0.105. A longer slider grows downwards, towards the trigger.
  constexpr float X = 1.605f, Top = 0.17f, Length = 0.55f, Width = 0.16f, Middle = Top - Length / 2;
  constexpr float BarX = 1.36f, BarY = 0.25f, BarLength = 0.62f;
  Pieces slider = {{"SnipeSlider_SliderObject", {X, Middle}, {Width, Length}, Style::Slider},
                   {"Sniper_Background_Fire", FireButton::Place, FireButton::Size, Style::Icon,
                    .material = "Icons/Range/Trigger"}};
  int number = 0;
  // The marks get the names SnipeSlider_1 to SnipeSlider_5, in the order of the values.
  for (const float value : {0.1f, 0.2f, 0.34f, 0.5f, 0.7f}) {
    // The way along the slider is shorter than the slider by one Width, half of it at each end. So
    // value 0 would be at 0.17 - 0.08 = 0.09 and value 1 at -0.3; 0.5 gives -0.105, the very
    // middle. The marks stand to the left of the slider and don't cover it.
    slider.push_back({fmt::format("SnipeSlider_{}", ++number),
                      {X - 0.11f, Top - Width / 2 - value * (Length - Width)},
                      {0.045f, 0.02f},
                      Style::Accent});
  }
  // The plates start hidden, and what stands on them hangs below their paths.
  const auto plate = [](std::string name, Vector2 place, Vector2 size) {
    return Piece{std::move(name), place, size, Style::Strip, .isHidden = true};
  };
  // The first plate is 0.25 wide and shifted left by 0.025, so that it lies behind both the slider
  // and the marks: it reaches from 1.455 to 1.705. The bar for the breath is placed by its left
  // end, BarX - 0.31 = 1.05, while its plate is placed by its middle.
  return Together({{plate("SniperSliderBackgroundParent", {X - 0.025f, Middle}, {0.25f, Length + 0.04f})},
                   Below("SniperSliderBackgroundParent", std::move(slider)),
                   {plate("SniperBreathBackgroundParent", {BarX, BarY}, {BarLength + 0.06f, 0.08f}),
                    {"SniperBreathBackgroundParent/Sniper_BulgeBar",
                     {BarX - BarLength / 2, BarY},
                     {BarLength, 0.035f},
                     Style::Bar}}});
}

// A marker runs along the bar while the weapon reloads; a tap within the middle part makes it faster.
Pieces ReloadBar() {
  // One height for the bar, its ends, the marker and, 0.2 lower, the button, so the whole can be
  // moved at once.
  constexpr float Y = -0.3f;
  // The outer parts hang by their outer sides and reach from -0.58 to -0.13 and from 0.13 to 0.58.
  // The middle part spans -0.115 to 0.115, which leaves a slit of 0.015 on either side.
  // SweetPoint_Start and SweetPoint_End mark the two ends of the bar, and the marker begins at the
  // first. Whoever changes the length of a part has to keep these ends in step.
  const Pieces bar = {
      {"Background/RSUI_ReloadMiniGameBars/RSUI_ReloadGameLeft",
       {-0.58f, Y},
       {0.45f, 0.08f},
       Style::Inset,
       .anchor = Anchor::MiddleLeft},
      {"Background/RSUI_ReloadMiniGameBars/RSUI_ReloadGameMid", {0, Y}, {0.23f, 0.08f}, Style::Accent},
      {"Background/RSUI_ReloadMiniGameBars/RSUI_ReloadGameRight",
       {0.58f, Y},
       {0.45f, 0.08f},
       Style::Inset,
       .anchor = Anchor::MiddleRight},
      {"SweetPoint_Start", {-0.58f, Y}},
      {"SweetPoint_End", {0.58f, Y}},
      {"Slider_SweetPoint", {-0.58f, Y}, {0.03f, 0.16f}, Style::Pointer}};
  // The parent is 0.02 longer than the parts at each end and has no style of its own. The button
  // calls the same operation as the reload button under the thumb, so a tap on either counts
  // alike.
  return Together({{{"RSUI_Reload_Slider", {0, Y}, {1.2f, 0.12f}}},
                   Below("RSUI_Reload_Slider", bar),
                   {{"Button_Reload_Gamebtn",
                     {0, Y - 0.2f},
                     {0.5f, 0.18f},
                     Style::MainButton,
                     "NOW!",
                     "OnScreenReloadTap",
                     .isUnseen = true}}});
}

// Bright sparks for the moment the plates meet: 70 at once, and a rate of 80 over 0.4 adds about
// 32 more. They fall, shrink and fade, as the last colour has an alpha of 0. They wait to be
// started, since the plates need time to arrive.
constexpr ParticleSettings Sparks{.playsByItself = false,
                                  .duration = 0.4f,
                                  .burst = 70,
                                  .rate = 80,
                                  .lifetime = 0.9f,
                                  .speed = 1.3f,
                                  .spread = 180,
                                  .gravity = 1.6f,
                                  .size = 0.035f,
                                  .sizeAtEnd = 0.008f,
                                  .colour = {1, 0.92f, 0.6f, 1},
                                  .colourAtEnd = {1, 0.4f, 0.1f, 0}};
// Slower than the sparks and with less weight. It grows to three times its size while it fades, so
// it spreads out as a cloud and doesn't vanish at once. It has to be started as well.
constexpr ParticleSettings Dust{.playsByItself = false,
                                .duration = 0.3f,
                                .burst = 26,
                                .lifetime = 1.5f,
                                .speed = 0.3f,
                                .spread = 180,
                                .gravity = 0.15f,
                                .size = 0.1f,
                                .sizeAtEnd = 0.3f,
                                .colour = {0.55f, 0.52f, 0.47f, 0.5f},
                                .colourAtEnd = {0.5f, 0.48f, 0.44f, 0}};

// Two plates come from the sides and meet.
Pieces Banner() {
  // Middles at 0.54 to either side and plates 1.07 wide leave a slit of 0.01 where they meet: the
  // left one ends at -0.005, the right one begins at 0.005. X has to change with the width.
  constexpr float Y = 0.15f, X = 0.54f, FromAside = 1.8f, UntilTheyMeet = 0.7f;
  constexpr Vector2 Left{-X, Y}, Right{X, Y}, Heat{1.13f, 0.42f};
  // A plate and its word are two pieces at the same place. The word is engraved on the bright
  // style and an ordinary heading on the other.
  const auto plate = [](const std::string& path, Vector2 place, Style style, std::string_view word) {
    return Pieces{{path, place, {1.07f, 0.36f}, style},
                  {path + "/Word",
                   place,
                   {0, 0.165f},
                   style == Style::Accent ? Style::Engraved : Style::Heading,
                   word}};
  };
  // The two parents carry the movement, and the plates hang below them, so the success and failure
  // versions arrive alike. Both versions are laid out on the same spot; the left ones bear the
  // same word and differ in style alone. The heat is listed before the plates and is 0.06 larger
  // each way, so it shows as a rim of 0.03 around them. Sparks and dust belong to neither parent
  // and stay at the meeting point.
  return Together(
      {{{"RUI_StagePanel", Left, .comesFrom = {-FromAside, 0}, .wayTakes = UntilTheyMeet},
        {"RUI_CompletePanel", Right, .comesFrom = {FromAside, 0}, .wayTakes = UntilTheyMeet},
        {"RUI_StagePanel/Plate_Angle_Left_Heat", Left, Heat, Style::Glow},
        {"RUI_CompletePanel/Plate_Angle_Right_Heat", Right, Heat, Style::Glow}},
       plate("RUI_StagePanel/Plate_Angle_Left", Left, Style::Accent, "EVENT"),
       plate("RUI_StagePanel/Plate_Angle_Left_Failed", Left, Style::Panel, "EVENT"),
       plate("RUI_CompletePanel/Plate_Angle_Right", Right, Style::Accent, "COMPLETE"),
       plate("RUI_CompletePanel/Plate_Angle_Right_Failed", Right, Style::Panel, "FAILED"),
       {{"RUI_Sparkle", {0, Y}, .particles = &Sparks}, {"RUI_Dusty", {0, Y}, .particles = &Dust}}});
}

// Joins the parts from back to front: figures and controls first, the banner for the end of an
// event last, so that it lies over them. The health bar is placed by its left end, so -0.5 with a
// length of 1 puts it in the middle. The flash for a hit is 0.1 wider than the picture, so that no
// border shows at the sides.
Layout DuringTheRun() {
  constexpr float HealthY = 0.73f;  // above what is called out
  return {"RangeUI-Started",
          Together({Figures(),
                    Thumbs(),
                    Breath(),
                    ReloadBar(),
                    {{"HPBulgeBar_BulgeBar", {-0.5f, HealthY}, {1, 0.05f}, Style::Bar, .isUnseen = true},
                     {"HPBulgeBar_BulgeBar/HP_BackgroundGroup",
                      {-0.6f, HealthY},
                      {0.13f, 0.09f},
                      Style::Inset,
                      "HP",
                      .isUnseen = true},
                     {"RSUI_HPFLASH",
                      {},
                      {2 * HalfWidth + 0.1f, 2.1f},
                      Style::Glow,
                      .isUnseen = true,
                      .material = "Icons/Range/Hurt"}},
                    Below("RUI_StageComplete", Banner())})};
}

// The picture is framed, as in a viewfinder.
Layout DuringAReplay() {
  // X, Top and Bottom are the outer tips of the frame; the strokes run inwards from them.
  constexpr float X = 1.62f, Top = 0.85f, Bottom = -0.85f, Long = 0.24f, Thin = 0.012f;
  Pieces pieces = {{"Plate", {0, 0.87f}, {1.1f, 0.14f}, Style::Strip},
                   {"Dot", {-0.46f, 0.87f}, {0.04f, 0.04f}, Style::Accent},
                   {"TypeLabel", {-0.2f, 0.87f}, {}, Style::Heading, "REPLAY"},
                   {"TimerLabel", {0.32f, 0.87f}, {0, 0.08f}, Style::Amount},
                   {"UsernameLabel", {0, 0.74f}, {}, Style::Body},
                   {"Skip", {1.3f, -0.72f}, {0.44f, 0.17f}, Style::Button, "SKIP", "SkipReplay"}};
  for (const float x : {-X, X}) {
    for (const float y : {Top, Bottom}) {
      // A stroke is placed by its middle, so it is moved by half its length towards the middle of
      // the picture. In the upper left corner the flat stroke has its middle at -1.62 + 0.12 =
      // -1.5 and ends at -1.38, and the upright one runs from 0.85 down to 0.61. Without this the
      // strokes would form crosses and not corners.
      const float inwards = x < 0 ? Long / 2 : -Long / 2, downwards = y > 0 ? -Long / 2 : Long / 2;
      // Gives names such as CornerLeftTop, to which Along and Up are added, so the eight strokes
      // have paths of their own.
      const std::string corner =
          fmt::format("Corner{}{}", x < 0 ? "Left" : "Right", y > 0 ? "Top" : "Bottom");
      pieces.push_back({corner + "Along", {x + inwards, y}, {Long, Thin}, Style::Accent});
      pieces.push_back({corner + "Up", {x, y + downwards}, {Thin, Long}, Style::Accent});
    }
  }
  return {"RangeUI-Replay", std::move(pieces)};
}

// The alley's target goes out and comes back, beside the controls of the run.
Layout Alley() {
  // Sending and returning share one spot, since the target is either here or out there. The arrows
  // stand 0.17 to either side of the distance. The hint for the mouse sits right on the upper edge
  // of the plate: 0.11 above Y ends the one and begins the other. The first two marks for
  // newcomers are at the upper edge of their buttons, 0.08 above Y; the one for the pause button
  // is at its lower edge, 0.67 - 0.09 = 0.58.
  constexpr float Y = -0.86f;
  return {"RangeUI-SimpleRange",
          {{"Plate", {0, Y}, {1.3f, 0.22f}, Style::Strip},
           {"ReturnTarget_SimpleRange", {-0.42f, Y}},
           {"ReturnTarget_SimpleRange/Return_Target_SR", {-0.42f, Y}, {0.4f, 0.16f}, Style::Button, "RETURN"},
           {"SendTarget_SimpleRange", {-0.42f, Y}},
           {"SendTarget_SimpleRange/Send_Target_SR", {-0.42f, Y}, {0.4f, 0.16f}, Style::MainButton, "SEND"},
           {"Target_Distance", {0, Y}},
           {"Target_Distance/Distance_Target_Down_SR", {-0.13f, Y}, {0.12f, 0.16f}, Style::Button, "«"},
           {"Target_Distance/Distance_Target_Text_SR", {0.04f, Y}, {}, Style::Body},
           {"Target_Distance/Distance_Target_Up_SR", {0.21f, Y}, {0.12f, 0.16f}, Style::Button, "»"},
           {"ResetButton/Reset_Target_SR", {0.46f, Y}, {0.32f, 0.16f}, Style::QuietButton, "NEW"},
           {"MouseHint", {0, Y + 0.155f}},
           {"MouseHint/Plate", {0, Y + 0.155f}, {1.02f, 0.09f}, Style::Strip},
           {"MouseHint/Text", {0, Y + 0.155f}, {}, Style::Body, "Hold Tab to use these buttons"},
           // What a newcomer is shown.
           {"Alley_Distance_PopTarget", {0.04f, Y + 0.08f}},
           {"Alley_Return_PopTarget", {-0.42f, Y + 0.08f}},
           {"Alley_Pause_PopTarget", PauseButton - Vector2(0, PauseSize.y / 2)}}};
}

// The buttons are 0.24 apart and 0.2 high, which leaves 0.04 between them; another one would
// follow at -0.71. Enter resumes, so the key can't leave or restart the range by accident.
Layout Pause() {
  return {
      "RangeUI-PauseMenu",
      {{"Shade", {}, {}, Style::Shade},
       {"Title", {0, 0.5f}, {}, Style::Title, "PAUSED"},
       {"Resume", {0, 0.25f}, {1.1f, 0.2f}, Style::MainButton, "RESUME", "ResumeRange", .takesEnter = true},
       {"Options", {0, 0.01f}, {1.1f, 0.2f}, Style::Button, "OPTIONS", "LoadRangeOptions"},
       {"Restart", {0, -0.23f}, {1.1f, 0.2f}, Style::Button, "START AGAIN", "EarlyRestartRange"},
       {"Leave", {0, -0.47f}, {1.1f, 0.2f}, Style::QuietButton, "LEAVE THE RANGE", "ExitToGuns"}}};
}

// Builds one row per setting at evenly spaced heights. The sensor is asked once, when the layout
// is made, and decides how tightly the rows stand.
Layout Settings() {
  const bool hasTilt = Device::hasMotionSensor;  // which takes two more rows
  const SettingRows Rows{-1.45f, 1.45f, 0.55f, hasTilt ? 0.105f : 0.12f};
  // Ten rows with tilt end at 0.61 - 9 * 0.123 = -0.497, eight without it at 0.56 - 7 * 0.155 =
  // -0.525. Both stay above the upper edge of the back button at -0.615, so a further row needs a
  // smaller distance in both cases.
  const float first = hasTilt ? 0.61f : 0.56f, apart = hasTilt ? 0.123f : 0.155f;
  const auto y = [=](int row) { return first - apart * static_cast<float>(row); };
  // The two rows that need the sensor come last and go through OfTilt. With the wider spacing, row
  // 8 would be at -0.68, right where the back button is, so they mustn't show without a sensor;
  // being last, they leave no hole either. A row inserted before them shifts the numbers given to
  // y below it. The back button calls PauseMenu, the same operation as the pause button of the
  // run.
  return {
      "RangeUI-Options",
      Together(
          {{{"Shade", {}, {}, Style::Shade},
            {"Plate", {0, 0.04f}, {3.2f, 1.72f}, Style::Panel},
            {"Title", {0, 0.77f}, {}, Style::Title, "OPTIONS"}},
           Rows.Choices(y(0), "SHOOTING HAND", 400,
                        {{"ROUI_ToggleHolder_Hand/ROUI_Btn_Handed_Left", "LEFT", "SetLeftHanded"},
                         {"ROUI_ToggleHolder_Hand/ROUI_Btn_Handed_Right", "RIGHT", "SetRightHanded"}}),
           Rows.Choices(y(1), "VERTICAL AXIS", 401,
                        {{"ROUI_ToggleHolder_Axis/ROUI_Btn_YAxis_Standard", "STANDARD", "SetNormalYInGame"},
                         {"ROUI_ToggleHolder_Axis/ROUI_Btn_YAxis_Inverted", "INVERTED", "SetInvertYInGame"}}),
           Rows.Choices(
               y(2), "TOUCH AIMING", 406,
               {{"ROUI_ToggleHolder_Style/ROUI_Btn_Style_Joystick", "STICK", "SetControlsJoystickInGame"},
                {"ROUI_ToggleHolder_Style/ROUI_Btn_Style_Screen", "SWIPE", "SetControlsScreenInGame"}}),
           Rows.Choices(y(3), "HOLDING THE BREATH", 403,
                        {{"ROUI_ToggleHolder_SnipeSlide/ROUI_SnipeSlideOn", "ON", "InGameSnipeSlideOn"},
                         {"ROUI_ToggleHolder_SnipeSlide/ROUI_SnipeSlideOff", "OFF", "InGameSnipeSlideOff"}}),
           Rows.Choices(y(4), "SOUND EFFECTS", 404,
                        {{"ROUI_ToggleHolder_SFX/ROUI_Btn_SFX_On", "ON", "SetSFXOn"},
                         {"ROUI_ToggleHolder_SFX/ROUI_Btn_SFX_Off", "OFF", "SetSFXOff"}}),
           Rows.Choices(y(5), "MUSIC", 405,
                        {{"ROUI_ToggleHolder_Music/ROUI_Btn_Music_On", "ON", "SetMusicOnRange"},
                         {"ROUI_ToggleHolder_Music/ROUI_Btn_Music_Off", "OFF", "SetMusicOff"}}),
           Rows.Choices(y(6), "GRAPHICS", 407,
                        {{"Graphics/Low", "LOW", "SetGraphicsLow"},
                         {"Graphics/Medium", "MEDIUM", "SetGraphicsMed"},
                         {"Graphics/High", "HIGH", "SetGraphicsHigh"}}),
           Rows.Slider(y(7), "STICK SENSITIVITY", "ROUI_Joystick_Slider"),
           OfTilt(Rows.Choices(
               y(8), "MARKSMAN AIMING", 402,
               {{"ROUI_ToggleHolder_Accel/ROUI_AccelerometerOn", "TILT", "InGameSetAccelerometerOn"},
                {"ROUI_ToggleHolder_Accel/ROUI_AccelerometerOff", "STICK", "InGameSetAccelerometerOff"}})),
           OfTilt(Rows.Slider(y(9), "TILT SENSITIVITY", "ROUI_Accel_Slider")),
           {{"Back", {0, -0.7f}, {0.8f, 0.17f}, Style::MainButton, "BACK", "PauseMenu"}}})};
}

// Asks before a run is started again for the sake of changed options. The buttons are 0.84 wide
// with their middles at 0.45 to either side, so 0.06 stays free between them. Neither takes Enter,
// so the choice has to be made by a tap.
Layout RestartQuestion() {
  return {
      "OptionsConfirmRestart",
      Together(
          {Card("Shade", {0, 0}, {2, 0.9f}, "START AGAIN?"),
           {{"Text", {0, 0.05f}, {1.7f, 0}, Style::Body, "Your changes take effect when you start again."},
            {"Restart",
             {-0.45f, -0.28f},
             {0.84f, 0.18f},
             Style::MainButton,
             "START AGAIN",
             "RestartSaveOptions"},
            {"Cancel",
             {0.45f, -0.28f},
             {0.84f, 0.18f},
             Style::Button,
             "NOT NOW",
             "CloseOptionConfirmation"}}})};
}

// Six cards side by side, and what is to be known of the opponent.
Layout Tournament() {
  constexpr float DescriptionY = -0.51f;
  Pieces pieces = {
      {"TPD_Background", {0, -0.09f}, {2.62f, 1.76f}, Style::Panel},
      {"TPD_Background/Title", {0, 0.69f}, {}, Style::Title, "COMPETITION"},
      {"TPD_Background/TPD_YellowBarBottom", {0, DescriptionY}, {2.5f, 0.28f}, Style::Inset},
      {"TPD_Background/TPD_YellowBarBottom/TPD_CharDesc", {0, DescriptionY}, {2.4f, 0.06f}, Style::Body},
      {"TPD_TapCont", {0, -0.81f}, {}, Style::Heading}};
  // The middles run from -1.05 to 1.05 in steps of 0.42, symmetric on a panel that reaches 1.31 to
  // either side. These pieces are bare positions, counted from 0, for the cards that are put there
  // later. More than six need a smaller step and a new start, half the total way to the left.
  for (int person = 0; person < 6; ++person) {
    const float x = -1.05f + 0.42f * static_cast<float>(person);
    pieces.push_back({fmt::format("TPD_Background/TPD_PersonSpawn{}", person), {x, 0.16f}});
  }
  // The shade covers the whole picture and carries the operation, so a tap on it or Enter ends the
  // popup; there is no button for it. It stays outside ScreenBottomAlign, to which the other
  // pieces belong.
  return {"TournamentPopup",
          Together({{{"Shade", {}, {}, Style::Shade, "", "EndTournamentPopup", .takesEnter = true}},
                    Below("ScreenBottomAlign", std::move(pieces))})};
}

}  // namespace

// Makes the layouts anew with each call, so Settings goes by what the device reports at that time.
// A new screen of the run has to be added to this list to be known outside this file.
std::vector<Layout> layouts::Run() {
  return {BeforeTheStart(), DuringTheRun(), DuringAReplay(),   Alley(),
          Pause(),          Settings(),     RestartQuestion(), Tournament()};
}
