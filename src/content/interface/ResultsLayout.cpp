#include "content/interface/Pieces.h"

namespace {

using Anchor = TextStyle::Anchor;

// What the player did in the run.
Pieces Achieved() {
  struct Line {
    std::string_view path, text;
  };
  constexpr Line Lines[] = {{"ANR_TimeLabelA", "TIME"},
                            {"ANR_TargetsHit/ANR_TargetsHitLabelA", "SCORE"},
                            {"ANR_ValueUnderTitle/ANR_AvgTimeLabelA", "TIME BONUS"},
                            {"ANR_TitleUnderFirstBar/ANR_UnderFirstBarValue/ANR_ScoreLabelA", "FINAL SCORE"}};
  Pieces pieces = {{"Heading", {-0.86f, 0.66f}, {}, Style::Heading, "YOUR RUN"}};
  float y = 0.52f;
  for (const Line& line : Lines) {
    pieces.push_back(LeftText(fmt::format("Name {}", line.text), {-1.6f, y}, Style::Body, line.text));
    pieces.push_back(RightText(std::string(line.path), {-0.12f, y}, Style::Amount));
    y -= 0.12f;
  }
  pieces.push_back({"ANR_TitleUnderFirstBar/ANR_GreyUnderTitle/ANR_BulgeBar_1",
                    {-1.6f, 0.05f},
                    {1.48f, 0.05f},
                    Style::Bar});
  std::string holders = "ANR_GreyUnderTitle";
  for (int pip = 0; pip < 10; ++pip) {
    holders += "/ANR_Pip_Holder";
    pieces.push_back({fmt::format("{}/ANR_Pip_Panel_{}", holders, pip),
                      {-1.54f + 0.151f * static_cast<float>(pip), -0.07f},
                      {0.12f, 0.07f},
                      Style::Accent});
  }
  return Below("ANR_Container/ANR_Bkg_Left/ANR_BlueOverlay/ANR_TitleBarA", std::move(pieces));
}

// What it is worth, line by line.
Pieces Earned() {
  const auto y = [](int line) { return 0.52f - 0.13f * static_cast<float>(line); };
  const auto amount = [&](std::string path, int line) {
    return Piece{std::move(path), {1.42f, y(line)}, {0.36f, 0.11f}, Style::Inset};
  };
  const auto measure = [&](std::string path, int line) {
    return Piece{std::move(path), {1.06f, y(line)}, {0.3f, 0.11f}, Style::Inset};
  };
  Pieces pieces = {{"Heading", {0.86f, 0.66f}, {}, Style::Heading, "YOUR PRIZE"},
                   measure("ANR_ValueBkgPokey0", 0),
                   amount("ANR_ValueBkgPokey0/ANR_ValueBkgMain0", 0)};
  std::string box;  // each stands in the one before it
  for (int line = 1; line < 5; ++line) {
    box += fmt::format("{}ANR_ValueBkgMain{}", line == 1 ? "" : "/", line);
    pieces.push_back(amount(box, line));
    pieces.push_back(measure(fmt::format("{}/ANR_ValueBkgPokey{}", box, line), line));
  }
  const Pieces names = {
      LeftText("Name_Event", {0.12f, y(0)}, Style::Body, "EVENT"),
      LeftText("Name_Reloads", {0.12f, y(1)}, Style::Body, "RELOADS"),
      LeftText("ANR_ValueBkgMain1/ANR_ValueBkgMain2/ANR_ValueTxtA_Toggle", {0.12f, y(2)}, Style::Body),
      LeftText("Name_Accuracy", {0.12f, y(3)}, Style::Body, "ACCURACY"),
      LeftText("Name_Streak", {0.12f, y(4)}, Style::Body, "STREAK"),
      LeftText("Name_Total", {0.12f, -0.15f}, Style::Heading, "TOTAL"),
      {"ANR_LargeGreyPrizeFinaleTitle", {1.25f, -0.15f}, {0.7f, 0.15f}, Style::Inset}};
  return Below("ANR_Container/ANR_Bkg_Right/ANR_BlueOverlay/ANR_TitleBarB", Together({pieces, names}));
}

Pieces Medal() {
  Pieces pieces = {
      {"ANR_Container/ANR_Bkg_Left/ANR_BlueOverlay/ANR_TitleBarA/ANR_LargeGreyFinaleTitle/"
       "ANR_Stamp_Holder/ANR_Stamp_Panel/ANR_Failed_Shine",
       {-0.86f, -0.28f},
       {1, 0.2f},
       Style::QuietButton,
       "FAILED",
       .isUnseen = true}};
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
  constexpr Vector2 Size{0.645f, 0.2f};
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

Layout Results() {
  return {"RangeUI-AnimatedResults",
          Together({{{"Plate_Left", {-0.86f, 0.12f}, {1.64f, 1.24f}, Style::Panel},
                     {"Plate_Right", {0.86f, 0.12f}, {1.64f, 1.24f}, Style::Panel}},
                    Achieved(),
                    Earned(),
                    Medal(),
                    {LeftText("Name_Rank", {-1.68f, -0.62f}, Style::Body, "NEXT RANK"),
                     {"ExperienceBar/ANR_ExperienceBar", {-1.1f, -0.62f}, {2.5f, 0.06f}, Style::Bar},
                     {"ExperienceBar/ANR_NextLevel", {1.6f, -0.62f}, {}, Style::Amount}},
                    NextSteps()})};
}

Layout SendChallenge() {
  return {"RangeUI-SendChallenge",
          {{"Plate", {0, 0.5f}, {2.4f, 0.4f}, Style::Panel},
           {"Title", {0, 0.57f}, {}, Style::Title, "CHALLENGE A FRIEND"},
           {"Text", {0, 0.41f}, {}, Style::Body, "Who shall try to beat your score?"}}};
}

}  // namespace

std::vector<Layout> layouts::Results() { return {::Results(), SendChallenge()}; }
