/*
 * Describes what is seen on the range, from the start button through the run, its pause and its
 * options to the results and the popups. Every function returns pieces with fixed places; larger
 * screens are joined from groups that share a path. Many pieces have no text, size or operation
 * here and serve as named places or as parents of others. Paths are therefore as binding as the
 * numbers: some are nested deeply, and the loops that build them have to keep that nesting.
 * Several pieces share one place on purpose, because they replace each other.
 */
#include "content/interface/Pieces.h"

namespace {

using Anchor = TextStyle::Anchor;

// The button covers -0.55 to 0.55, so it stays clear of the places that the thumbs' controls take
// at both sides during the run.
Layout BeforeTheStart() {
  return {"RangeUI",
          {{"Ready", {0, -0.48f}, {}, Style::Heading, "The clock starts after the countdown."},
           {"StartButton", {0, -0.75f}, {1.1f, 0.28f}, Style::MainButton, "START", "StartRange"}}};
}

Pieces Figures() {
  // Two pairs share a place: the empty and the struck label for hostages at (-1.1, 0.84), and the
  // two ammunition labels at (1.68, 0.69). Whoever moves one has to move the other. The strip
  // reaches from 0.74 to 1, so the score feed and the ammunition stand below it. FallingScoreSpawn
  // has neither size nor style and just marks a place.
  const Pieces values = Below("RangeTopUIPanel", {{"Plate", {0, 0.87f}, {3.5f, 0.26f}, Style::Strip},
                                                  {"TabbackgroundParentLeft/ScoreCountLabel",
                                                   {-1.68f, 0.84f},
                                                   {},
                                                   Style::Amount,
                                                   .anchor = Anchor::MiddleLeft},
                                                  {"TabbackgroundParentLeft/UI_Score_Feed1",
                                                   {-1.68f, 0.69f},
                                                   {},
                                                   Style::Body,
                                                   .anchor = Anchor::MiddleLeft},
                                                  {"TabbackgroundParentLeft/HostageHitEmptyLabel",
                                                   {-1.1f, 0.84f},
                                                   {},
                                                   Style::Body,
                                                   .anchor = Anchor::MiddleLeft},
                                                  {"TabbackgroundParentLeft/HostageHitStrikeLabel",
                                                   {-1.1f, 0.84f},
                                                   {},
                                                   Style::Amount,
                                                   .anchor = Anchor::MiddleLeft},
                                                  {"FallingScoreSpawn", {-1.3f, 0.6f}},
                                                  {"TabbackgroundParentRight/AmmoBackgroundLabel",
                                                   {1.68f, 0.69f},
                                                   {},
                                                   Style::Small,
                                                   .anchor = Anchor::MiddleRight},
                                                  {"TabbackgroundParentRight/AmmoIndicatorLabel",
                                                   {1.68f, 0.69f},
                                                   {},
                                                   Style::Body,
                                                   .anchor = Anchor::MiddleRight},
                                                  {"TabbackgroundParentRight/AmmoCountLabel",
                                                   {1.68f, 0.61f},
                                                   {},
                                                   Style::Amount,
                                                   .anchor = Anchor::MiddleRight}});
  // These have a root of their own, Background_HeaderGroup, though they are seen among the values:
  // "SCORE" at 0.93 belongs to the number at 0.84 in the other group.
  const Pieces headings =
      Below("Background_HeaderGroup",
            {{"TabbackgroundParentLeft/ScoreHeadingLabel",
              {-1.68f, 0.93f},
              {},
              Style::Small,
              "SCORE",
              .anchor = Anchor::MiddleLeft},
             {"TabbackgroundParentTopCentre/TimeCountLabel", {0, 0.87f}, {0, 0.11f}, Style::Amount}});

  struct Statistic {
    std::string_view heading, value, text;
  };
  // The first two texts are the paths of a heading and of its number, the third is what the
  // heading says. The numbers get no text here.
  constexpr Statistic Statistics[] = {{"BestStreakLabel", "BestStreakCountLabel", "STREAK"},
                                      {"FastestShotLabel", "FastestShotCountLabel", "FASTEST"},
                                      {"TotalTargetsLabel", "TotalTargetsCountLabel", "TARGETS"},
                                      {"AccuracyLabel", "AccuracyCountLabel", "ACCURACY"}};
  Pieces statistics;
  // The four columns stand at 0.56, 0.89, 1.22 and 1.55, a heading at 0.93 and its number at 0.84.
  // A fifth would be at 1.88, beyond the strip, which ends at 1.75.
  float x = 0.56f;
  for (const Statistic& statistic : Statistics) {
    statistics.push_back({std::string(statistic.heading), {x, 0.93f}, {}, Style::Small, statistic.text});
    statistics.push_back({std::string(statistic.value), {x, 0.84f}, {}, Style::Body});
    x += 0.33f;
  }
  // The statistics get their long path here, so the table above can keep to short names, as in
  // "RangeTopUIPanel/TabbackgroundParentRight/StatTextHolder/AccuracyLabel".
  return Together({values, headings,
                   Below("RangeTopUIPanel/TabbackgroundParentRight/StatTextHolder", std::move(statistics))});
}

// The left thumb aims, the right one shoots.
Pieces Thumbs() {
  // Children repeat their parent's place because all numbers count from the middle of the screen:
  // the stick's indicator starts in the middle of its background at (-1.38, -0.58). The grenade's
  // icon at 0.83 and its number at 0.98 both lie within the button, which covers 0.69 to 1.07.
  // ReloadPositionTransform has the same place as the reload button and should move with it. Of
  // these controls the pause button alone names an operation; the others are known by their paths.
  return {
      {"JoyBackgroundParent/Background_Joystick", {-1.38f, -0.58f}, {0.56f, 0.56f}, Style::Strip},
      {"JoyBackgroundParent/Background_Joystick/Left_Joystick_Indicator", {-1.38f, -0.58f}, {0.22f, 0.22f}},
      {"JoyBackgroundParent/Button_SightRing", {-0.88f, -0.8f}, {0.34f, 0.2f}, Style::Button, "SIGHTS"},
      {"JoyBackgroundParent/Button_SightZoom", {-0.88f, -0.56f}, {0.34f, 0.2f}, Style::Button},
      {"JoyBackgroundParent/Button_SightZoom/ZoomText", {-0.88f, -0.56f}, {}, Style::Body},
      {"JoyBackgroundParent/Button_SniperCalibrate",
       {-1.38f, -0.15f},
       {0.5f, 0.16f},
       Style::QuietButton,
       "LEVEL"},
      {"FireBackgroundParent/ReloadPositionTransform", {0.88f, -0.8f}},
      {"FireBackgroundParent/Background_Fire", {1.38f, -0.62f}, {0.48f, 0.48f}, Style::MainButton, "FIRE"},
      {"FireBackgroundParent/Button_ReloadRing", {0.88f, -0.8f}, {0.38f, 0.2f}, Style::Button, "RELOAD"},
      {"FireBackgroundParent/RSUI_Btn_Grenade", {0.88f, -0.56f}, {0.38f, 0.2f}, Style::Button},
      {"FireBackgroundParent/RSUI_Btn_Grenade/Button_Grenade_Icon",
       {0.83f, -0.56f},
       {0.11f, 0.13f},
       Style::Accent},
      {"FireBackgroundParent/RSUI_Btn_Grenade/RSUI_Btn_Grenade_Text", {0.98f, -0.56f}, {}, Style::Body},
      {"RSUI_FireMode_Holder/RSUI_FireMode", {1.38f, -0.2f}, {0.48f, 0.16f}, Style::QuietButton},
      {"PauseButton", {1.6f, 0.42f}, {0.24f, 0.18f}, Style::QuietButton, "II", "PauseMenu"},
  };
}

// A marker runs along the bar while the weapon reloads; a tap within the middle part makes it faster.
Pieces ReloadBar() {
  constexpr float Y = -0.3f;
  // The outer parts are anchored at the bar's ends, so they cover -0.58 to -0.13 and 0.13 to 0.58.
  // The middle part, 0.23 wide, covers -0.115 to 0.115, about a fifth of the whole. The two pairs
  // of marks for start and end stand at the same -0.58 and 0.58, and the marker begins at the left
  // one; a bar of another length needs all of them changed.
  const Pieces bar = {
      {"Background/RSUI_ReloadMiniGameBars/RSUI_ReloadGameLeft",
       {-0.58f, Y},
       {0.45f, 0.08f},
       Style::Button,
       .anchor = Anchor::MiddleLeft},
      {"Background/RSUI_ReloadMiniGameBars/RSUI_ReloadGameMid", {0, Y}, {0.23f, 0.08f}, Style::Accent},
      {"Background/RSUI_ReloadMiniGameBars/RSUI_ReloadGameRight",
       {0.58f, Y},
       {0.45f, 0.08f},
       Style::Button,
       .anchor = Anchor::MiddleRight},
      {"RSUI_Reload_A", {-0.58f, Y}},
      {"RSUI_Reload_B", {0.58f, Y}},
      {"SweetPoint_Start", {-0.58f, Y}},
      {"SweetPoint_End", {0.58f, Y}},
      {"Slider_SweetPoint", {-0.58f, Y}, {0.03f, 0.16f}, Style::Icon}};
  // The parent comes first and is 0.02 longer than the parts at either end. The button is kept
  // outside its path, so it doesn't belong to the bar, and it starts unseen.
  return Together({{{"RSUI_Reload_Slider", {0, Y}, {1.2f, 0.12f}}},
                   Below("RSUI_Reload_Slider", bar),
                   {{"Button_Reload_Gamebtn",
                     {0, Y - 0.2f},
                     {0.5f, 0.18f},
                     Style::MainButton,
                     "NOW!",
                     .isUnseen = true}}});
}

// The three groups already carry full paths, so they can be joined as they are. The bar for health
// stands at 0.62, below the strip of figures, whose lower edge is 0.74. The two panels of
// RUI_StageComplete have no size or style and mark places left and right of the middle.
Layout DuringTheRun() {
  return {
      "RangeUI-Started",
      Together(
          {Figures(),
           Thumbs(),
           ReloadBar(),
           {{"HPBulgeBar_BulgeBar", {-0.5f, 0.62f}, {1, 0.05f}, Style::Bar},
            {"HPBulgeBar_BulgeBar/HP_BackgroundGroup", {-0.6f, 0.62f}, {0.13f, 0.09f}, Style::Inset, "HP"},
            {"RUI_StageComplete/RUI_StagePanel", {-0.45f, 0.1f}},
            {"RUI_StageComplete/RUI_CompletePanel", {0.45f, 0.1f}}}})};
}

// The alley's target goes out and comes back, beside the controls of the run.
Layout Alley() {
  // All of it stands in one line at the lower edge. The strip covers -0.65 to 0.65 and so fits
  // between the sights button, which ends at -0.71, and the reload button, which begins at 0.69.
  // RETURN and SEND lie on the same spot, each below a parent of its own, so that one can be shown
  // in place of the other. The distance at 0.04 is halfway between minus at -0.13 and plus at
  // 0.21.
  constexpr float Y = -0.86f;
  return {"RangeUI-SimpleRange",
          {{"Plate", {0, Y}, {1.3f, 0.22f}, Style::Strip},
           {"ReturnTarget_SimpleRange", {-0.42f, Y}},
           {"ReturnTarget_SimpleRange/Return_Target_SR", {-0.42f, Y}, {0.4f, 0.16f}, Style::Button, "RETURN"},
           {"SendTarget_SimpleRange", {-0.42f, Y}},
           {"SendTarget_SimpleRange/Send_Target_SR", {-0.42f, Y}, {0.4f, 0.16f}, Style::MainButton, "SEND"},
           {"Target_Distance", {0, Y}},
           {"Target_Distance/Distance_Target_Down_SR", {-0.13f, Y}, {0.12f, 0.16f}, Style::Button, "-"},
           {"Target_Distance/Distance_Target_Text_SR", {0.04f, Y}, {}, Style::Body},
           {"Target_Distance/Distance_Target_Up_SR", {0.21f, Y}, {0.12f, 0.16f}, Style::Button, "+"},
           {"ResetButton/Reset_Target_SR", {0.46f, Y}, {0.32f, 0.16f}, Style::QuietButton, "NEW"}}};
}

// The buttons are 0.2 high and 0.24 apart, which leaves gaps of 0.04. Another one would follow at
// -0.71.
Layout Pause() {
  return {"RangeUI-PauseMenu",
          {{"Shade", {}, {}, Style::Shade},
           {"Title", {0, 0.5f}, {}, Style::Title, "PAUSED"},
           {"Resume", {0, 0.25f}, {1.1f, 0.2f}, Style::MainButton, "RESUME", "ResumeRange"},
           {"Options", {0, 0.01f}, {1.1f, 0.2f}, Style::Button, "OPTIONS"},
           {"Restart", {0, -0.23f}, {1.1f, 0.2f}, Style::Button, "START AGAIN", "EarlyRestartRange"},
           {"Leave", {0, -0.47f}, {1.1f, 0.2f}, Style::QuietButton, "LEAVE THE RANGE", "ExitToGuns"}}};
}

Layout Settings() {
  // The rows end 0.15 inside the plate, whose edges are at -1.6 and 1.6. The height isn't given,
  // so it is the default of 0.12.
  constexpr SettingRows Rows{-1.45f, 1.45f, 0.55f};
  // Row 7 stands at 0.56 - 7 * 0.155 = -0.525 and ends at -0.585, just above the button, which
  // begins at -0.615. There is no room for a ninth row: it would be at -0.68, on the button.
  const auto y = [](int row) { return 0.56f - 0.155f * static_cast<float>(row); };
  // Some operations differ from those of the options outside the range, such as SetMusicOnRange
  // and SetNormalY here against SetMusicOn and SetNormalYInGame there, so rows can't simply be
  // copied from one to the other. The button at the bottom names PauseMenu, the same operation as
  // the pause button of the run, and so leads back to the menu.
  return {
      "RangeUI-Options",
      Together({{{"Shade", {}, {}, Style::Shade},
                 {"Plate", {0, 0.04f}, {3.2f, 1.72f}, Style::Panel},
                 {"Title", {0, 0.77f}, {}, Style::Title, "OPTIONS"}},
                Rows.Choices(y(0), "SHOOTING HAND", 400,
                             {{"ROUI_ToggleHolder_Hand/ROUI_Btn_Handed_Left", "LEFT", "SetLeftHanded"},
                              {"ROUI_ToggleHolder_Hand/ROUI_Btn_Handed_Right", "RIGHT", "SetRightHanded"}}),
                Rows.Choices(y(1), "VERTICAL AXIS", 401,
                             {{"ROUI_ToggleHolder_Axis/ROUI_Btn_YAxis_Standard", "STANDARD", "SetNormalY"},
                              {"ROUI_ToggleHolder_Axis/ROUI_Btn_YAxis_Inverted", "INVERTED", "SetInvertY"}}),
                Rows.Choices(y(2), "MARKSMAN AIMING", 402,
                             {{"ROUI_ToggleHolder_Accel/ROUI_AccelerometerOn", "TILT", ""},
                              {"ROUI_ToggleHolder_Accel/ROUI_AccelerometerOff", "STICK", ""}}),
                Rows.Choices(y(3), "SCOPE SLIDE", 403,
                             {{"ROUI_ToggleHolder_SnipeSlide/ROUI_SnipeSlideOn", "ON", ""},
                              {"ROUI_ToggleHolder_SnipeSlide/ROUI_SnipeSlideOff", "OFF", ""}}),
                Rows.Choices(y(4), "SOUND EFFECTS", 404,
                             {{"ROUI_ToggleHolder_SFX/ROUI_Btn_SFX_On", "ON", "SetSFXOn"},
                              {"ROUI_ToggleHolder_SFX/ROUI_Btn_SFX_Off", "OFF", "SetSFXOff"}}),
                Rows.Choices(y(5), "MUSIC", 405,
                             {{"ROUI_ToggleHolder_Music/ROUI_Btn_Music_On", "ON", "SetMusicOnRange"},
                              {"ROUI_ToggleHolder_Music/ROUI_Btn_Music_Off", "OFF", "SetMusicOff"}}),
                Rows.Slider(y(6), "TILT SENSITIVITY", "ROUI_Accel_Slider"),
                Rows.Slider(y(7), "STICK SENSITIVITY", "ROUI_Joystick_Slider"),
                {{"Back", {0, -0.7f}, {0.8f, 0.17f}, Style::MainButton, "BACK", "PauseMenu"}}})};
}

// The results' two halves: what the player did, and what it earned.
Pieces Achieved() {
  struct Line {
    std::string_view path, text;
  };
  // The path belongs to the number, which is filled in later. The text names it at the left and
  // also makes the path of that name, so two lines mustn't have the same text.
  constexpr Line Lines[] = {{"ANR_TimeLabelA", "TIME"},
                            {"ANR_TargetsHit/ANR_TargetsHitLabelA", "SCORE"},
                            {"ANR_ValueUnderTitle/ANR_AvgTimeLabelA", "TIME BONUS"},
                            {"ANR_TitleUnderFirstBar/ANR_UnderFirstBarValue/ANR_ScoreLabelA", "FINAL SCORE"}};
  Pieces pieces = {{"Heading", {-0.86f, 0.66f}, {}, Style::Heading, "YOUR RUN"}};
  // The lines stand at 0.52, 0.4, 0.28 and 0.16, which leaves 0.05 for the bar below them. A fifth
  // line would be at 0.04 and cover it.
  float y = 0.52f;
  for (const Line& line : Lines) {
    pieces.push_back({fmt::format("Name {}", line.text),
                      {-1.6f, y},
                      {},
                      Style::Body,
                      line.text,
                      .anchor = Anchor::MiddleLeft});
    pieces.push_back({std::string(line.path), {-0.12f, y}, {}, Style::Amount, .anchor = Anchor::MiddleRight});
    y -= 0.12f;
  }
  pieces.push_back({"ANR_TitleUnderFirstBar/ANR_GreyUnderTitle/ANR_BulgeBar_1",
                    {-1.6f, 0.05f},
                    {1.48f, 0.05f},
                    Style::Bar});
  // Each holder is the child of the one before, so the path grows with every pass and must not be
  // reset. Pip 0 is "ANR_GreyUnderTitle/ANR_Pip_Holder/ANR_Pip_Panel_0", and pip 1 already has two
  // holders in front of its panel.
  std::string holders = "ANR_GreyUnderTitle";
  for (int pip = 0; pip < 10; ++pip) {
    holders += "/ANR_Pip_Holder";
    // The middles run from -1.54 to -1.54 + 9 * 0.151 = -0.181. With half a width of 0.06 at both
    // ends the ten pips cover -1.6 to about -0.12, the same stretch as the names and numbers
    // above.
    pieces.push_back({fmt::format("{}/ANR_Pip_Panel_{}", holders, pip),
                      {-1.54f + 0.151f * static_cast<float>(pip), -0.07f},
                      {0.12f, 0.07f},
                      Style::Accent});
  }
  return Below("ANR_Container/ANR_Bkg_Left/ANR_BlueOverlay/ANR_TitleBarA", std::move(pieces));
}

Pieces Earned() {
  // One name for each line that addLine is called with, 0 to 4. The empty one keeps the place of
  // the third, whose text isn't known here.
  constexpr std::string_view Names[] = {"EVENT", "RELOADS", "", "ACCURACY", "STREAK"};
  Pieces pieces = {{"Heading", {0.86f, 0.66f}, {}, Style::Heading, "YOUR PRIZE"}};
  // Adds one line of the prize: two boxes, of which the second is a child of the first, and a
  // name. The flag tells which of the two is the amount, because the nesting is the other way
  // round in the first line. What the player sees is the same in all lines: the measure covers
  // 0.91 to 1.21 and the amount 1.24 to 1.6.
  const auto addLine = [&](int line, const std::string& box, const std::string& innerBox,
                           bool isInnerAmount) {
    const float y = 0.52f - 0.13f * static_cast<float>(line);
    // Both are made without a path, since it depends on the flag which box gets which; it is
    // filled in right after the piece is added.
    const Piece amount{"", {1.42f, y}, {0.36f, 0.11f}, Style::Inset},
        measure{"", {1.06f, y}, {0.3f, 0.11f}, Style::Inset};
    pieces.push_back(isInnerAmount ? measure : amount);
    pieces.back().path = box;
    pieces.push_back(isInnerAmount ? amount : measure);
    pieces.back().path = innerBox;
    // The third line's name depends on the event.
    pieces.push_back({line == 2 ? box + "/ANR_ValueTxtA_Toggle" : fmt::format("Name {}", line),
                      {0.12f, y},
                      {},
                      Style::Body,
                      Names[line],
                      .anchor = Anchor::MiddleLeft});
  };
  addLine(0, "ANR_ValueBkgPokey0", "ANR_ValueBkgPokey0/ANR_ValueBkgMain0", true);
  std::string box;
  for (int line = 1; line < 5; ++line) {
    box += fmt::format("{}ANR_ValueBkgMain{}", line == 1 ? "" : "/", line);
    addLine(line, box, fmt::format("{}/ANR_ValueBkgPokey{}", box, line), false);
  }
  pieces.push_back(
      {"Name Total", {0.12f, -0.15f}, {}, Style::Heading, "TOTAL", .anchor = Anchor::MiddleLeft});
  // Covers 0.9 to 1.6, about the width of both columns above, so that the total ends where the
  // amounts end.
  pieces.push_back({"ANR_LargeGreyPrizeFinaleTitle", {1.25f, -0.15f}, {0.7f, 0.15f}, Style::Inset});
  return Below("ANR_Container/ANR_Bkg_Right/ANR_BlueOverlay/ANR_TitleBarB", std::move(pieces));
}

Pieces Medal() {
  // The stamp and the stars lie in the same part of the left half, as a run ends with one or the
  // other. The stamp starts unseen. These paths are written in full, because the stamp and the
  // stars have different parents below ANR_Container.
  Pieces pieces = {
      {"ANR_Container/ANR_Bkg_Left/ANR_BlueOverlay/ANR_TitleBarA/ANR_LargeGreyFinaleTitle/"
       "ANR_Stamp_Holder/ANR_Stamp_Panel/ANR_Failed_Shine",
       {-0.86f, -0.28f},
       {1, 0.2f},
       Style::QuietButton,
       "FAILED",
       .isUnseen = true}};
  // The stars stand at -1.34, -1.02, -0.7 and -0.38, evenly around -0.86, the middle of the left
  // plate. The paths count from 1, the places from 0.
  for (int star = 0; star < 4; ++star) {
    // Shown for every medal, from the first to the fourth.
    pieces.push_back({fmt::format("ANR_Container/ANR_Stars/Star{}/Medal1234", star + 1),
                      {-1.34f + 0.32f * static_cast<float>(star), -0.34f},
                      {0, 0.42f},
                      Style::Amount,
                      "*"});
  }
  return pieces;
}

Pieces NextSteps() {
  constexpr float Y = -0.86f;
  // The buttons are 0.645 wide and their middles 0.655 apart, which leaves 0.01 between them. The
  // last one is anchored at its left edge, 0.66, so its label needs the middle worked out: 0.66 +
  // 0.645 / 2 = 0.9825. A new width has to be carried into all of these numbers.
  constexpr Vector2 Size{0.645f, 0.2f};
  // Three pieces lie over buttons: one over CHALLENGE, one over REPLAY, and one of 2.64 that
  // covers the whole row from -1.32 to 1.32. Their places have to follow the buttons they cover.
  // The last two stand outside the panel's path, so they don't depend on it being shown.
  return Together(
      {Below(
           "ANR_Container/ANR_Container_Buttons/ANR_BTNPanel",
           {{"BtnStandRestart", {-0.98f, Y}},
            {"BtnStandRestart/Button_Stats", {-0.98f, Y}, Size, Style::Button, "AGAIN"},
            {"BtnStandRestart/Button_Stats/Button_Cap", {-1.3f, Y}},
            {"BtnStandReplay", {-0.325f, Y}},
            {"BtnStandReplay/Button_Replay", {-0.325f, Y}, Size, Style::Button, "REPLAY", "ResultViewReplay"},
            {"BtnStandChallenge", {0.33f, Y}},
            {"BtnStandChallenge/Button_MyWep", {0.33f, Y}, Size, Style::Button, "CHALLENGE"},
            {"BtnStandChallenge/Challenge_Cover", {0.33f, Y}, Size, Style::QuietButton, .isHidden = true},
            {"Button_NextB", {0.66f, Y}},
            {"Button_Next",
             {0.66f, Y},
             Size,
             Style::MainButton,
             "",
             "ResultNext",
             .anchor = Anchor::MiddleLeft},
            {"Button_Next/Button_Label", {0.9825f, Y}, {}, Style::Heading, "NEXT"}}),
       {{"ANR_DailyBlocker", {-0.325f, Y}, Size, Style::QuietButton, "NO REPLAY", .isHidden = true},
        {"ANR_PendingLevelUpBlocker",
         {0, Y},
         {2.64f, 0.22f},
         Style::QuietButton,
         "PROMOTION!",
         .isUnseen = true}}});
}

// The plates come first, then what stands on them. They cover -1.68 to -0.04 and 0.04 to 1.68 and
// end at -0.5, which leaves the line for the rank at -0.62 and the buttons, whose upper edge is
// -0.76.
Layout Results() {
  return {
      "RangeUI-AnimatedResults",
      Together({{{"Plate_Left", {-0.86f, 0.12f}, {1.64f, 1.24f}, Style::Panel},
                 {"Plate_Right", {0.86f, 0.12f}, {1.64f, 1.24f}, Style::Panel}},
                Achieved(),
                Earned(),
                Medal(),
                {{"Name_Rank", {-1.68f, -0.62f}, {}, Style::Body, "NEXT RANK", .anchor = Anchor::MiddleLeft},
                 {"ExperienceBar/ANR_ExperienceBar", {-1.1f, -0.62f}, {2.5f, 0.06f}, Style::Bar},
                 {"ExperienceBar/ANR_NextLevel", {1.6f, -0.62f}, {}, Style::Amount}},
                NextSteps()})};
}

// Takes just the upper part of the picture, from 0.3 to 0.7, and has no button of its own.
Layout SendChallenge() {
  return {"RangeUI-SendChallenge",
          {{"Plate", {0, 0.5f}, {2.4f, 0.4f}, Style::Panel},
           {"Title", {0, 0.57f}, {}, Style::Title, "CHALLENGE A FRIEND"},
           {"Text", {0, 0.41f}, {}, Style::Body, "Who shall try to beat your score?"}}};
}

// Card gives the shade, the plate and the title at 0.45 - 0.12 = 0.33; the text and the buttons
// are placed to fit a plate that ends at -0.45. START AGAIN names no operation, unlike NOT NOW, so
// what it does has to be attached by its path.
Layout RestartQuestion() {
  return {"OptionsConfirmRestart",
          Together({Card("Shade", {0, 0}, {2, 0.9f}, "START AGAIN?"),
                    {{"Text",
                      {0, 0.05f},
                      {1.7f, 0},
                      Style::Body,
                      "What you have changed counts from the next start of the range on."},
                     {"Restart", {-0.45f, -0.28f}, {0.84f, 0.18f}, Style::MainButton, "START AGAIN"},
                     {"Cancel",
                      {0.45f, -0.28f},
                      {0.84f, 0.18f},
                      Style::Button,
                      "NOT NOW",
                      "CloseOptionConfirmation"}}})};
}

Layout Tournament() {
  // The paths are written without their common parent, which is added at the end. The background
  // stands before its children.
  Pieces pieces = {
      {"TPD_Background", {0, 0.02f}, {2.6f, 1.3f}, Style::Panel},
      {"TPD_Background/Title", {0, 0.56f}, {}, Style::Title, "TOURNAMENT"},
      {"TPD_Background/TPD_YellowBarBottom", {0, -0.46f}, {2.5f, 0.26f}, Style::Inset},
      {"TPD_Background/TPD_YellowBarBottom/TPD_CharDesc", {0, -0.46f}, {2.4f, 0.05f}, Style::Body},
      {"TPD_TapCont", {0, -0.75f}, {}, Style::Heading}};
  for (int person = 0; person < 6; ++person) {
    // Six places from -1.05 to 1.05. Boxes of 0.4 at steps of 0.42 leave gaps of 0.02 and cover
    // -1.25 to 1.25, as wide as the bar below them. The box and the spawn point share the place,
    // so that a person appears in the middle of its box.
    const Vector2 place{-1.05f + 0.42f * static_cast<float>(person), 0.07f};
    pieces.push_back({fmt::format("TPD_Background/Place {}", person), place, {0.4f, 0.76f}, Style::Inset});
    pieces.push_back({fmt::format("TPD_Background/TPD_PersonSpawn{}", person), place});
  }
  // The shade stays outside ScreenBottomAlign, so it isn't moved along with what belongs to that
  // parent.
  return {"TournamentPopup",
          Together({{{"Shade", {}, {}, Style::Shade}}, Below("ScreenBottomAlign", std::move(pieces))})};
}

}  // namespace

std::vector<Layout> layouts::Range() {
  return {BeforeTheStart(), DuringTheRun(),  Alley(),           Pause(),     Settings(),
          Results(),        SendChallenge(), RestartQuestion(), Tournament()};
}
