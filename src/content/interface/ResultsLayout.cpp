#include "catalogue/Medals.h"
#include "content/Particles.h"
#include "content/interface/Pieces.h"

namespace {

using Anchor = TextStyle::Anchor;

// What the player did in the run.
Pieces Achieved() {
  struct Line {
    std::string_view path, text;
  };
  constexpr Line Lines[] = {{"ANR_TimeLabelA", "Time"},
                            {"ANR_TargetsHit/ANR_TargetsHitLabelA", "Score"},
                            {"ANR_ValueUnderTitle/ANR_AvgTimeLabelA", "Time bonus"},
                            {"ANR_TitleUnderFirstBar/ANR_UnderFirstBarValue/ANR_ScoreLabelA", "Final score"}};
  Pieces pieces = {{"Heading", {-0.86f, 0.66f}, {}, Style::Heading, "YOUR RUN"}};
  float y = 0.54f;
  for (const Line& line : Lines) {
    pieces.push_back(LeftText(fmt::format("Name {}", line.text), {-1.6f, y}, Style::Body, line.text));
    pieces.push_back(RightText(std::string(line.path), {-0.12f, y}, Style::Amount));
    y -= 0.105f;
  }
  constexpr float BarLeft = -1.6f, BarWidth = 1.48f, BarY = 0.05f;
  pieces.push_back({"ANR_TitleUnderFirstBar/ANR_GreyUnderTitle/ANR_BulgeBar_1",
                    {BarLeft, BarY},
                    {BarWidth, 0.05f},
                    Style::Bar});
  // Where on the bar each medal begins.
  constexpr struct {
    int percentage;
    std::string_view star;
  } Beginnings[] = {{Medals::BRONZECUTOFF, "Icons/Medals/BronzeStar"},
                    {Medals::SILVERCUTOFF, "Icons/Medals/SilverStar"},
                    {Medals::GOLDCUTOFF, "Icons/Medals/GoldStar"},
                    {Medals::PLATINUMCUTOFF, "Icons/Medals/PlatinumStar"}};
  for (const auto& [percentage, star] : Beginnings) {
    const float x = BarLeft + BarWidth * static_cast<float>(percentage) / 100;
    pieces.push_back({fmt::format("Mark {}", percentage), {x, BarY}, {0.012f, 0.05f}, Style::Panel});
    pieces.push_back({fmt::format("Star {}", percentage), {x, 0.115f}, {0.08f, 0.08f}, .material = star});
  }
  std::string holders = "ANR_GreyUnderTitle";
  for (int pip = 0; pip < 10; ++pip) {
    holders += "/ANR_Pip_Holder";
    pieces.push_back({fmt::format("{}/ANR_Pip_Panel_{}", holders, pip),
                      {-1.54f + 0.151f * static_cast<float>(pip), -0.07f},
                      {0.12f, 0.07f},
                      Style::Accent,
                      .comesFrom = {0, 0.1f}});
  }
  return Below("ANR_Container/ANR_Bkg_Left/ANR_BlueOverlay/ANR_TitleBarA", std::move(pieces));
}

// What it is worth, line by line.
Pieces Earned() {
  constexpr float Total = -0.33f;
  const auto y = [](int line) { return 0.5f - 0.15f * static_cast<float>(line); };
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
      LeftText("Name_Event", {0.12f, y(0)}, Style::Body, "Event"),
      LeftText("Name_Reloads", {0.12f, y(1)}, Style::Body, "Reloads"),
      LeftText("ANR_ValueBkgMain1/ANR_ValueBkgMain2/ANR_ValueTxtA_Toggle", {0.12f, y(2)}, Style::Body),
      LeftText("Name_Accuracy", {0.12f, y(3)}, Style::Body, "Accuracy"),
      LeftText("Name_Streak", {0.12f, y(4)}, Style::Body, "Streak"),
      LeftText("Name_Total", {0.12f, Total}, Style::Heading, "TOTAL"),
      {"ANR_LargeGreyPrizeFinaleTitle", {1.25f, Total}, {0.7f, 0.17f}, Style::Inset}};
  return Below("ANR_Container/ANR_Bkg_Right/ANR_BlueOverlay/ANR_TitleBarB", Together({pieces, names}));
}

constexpr ParticleSettings Glow{.playsByItself = false,
                                .duration = 0.4f,
                                .burst = 24,
                                .lifetime = 0.8f,
                                .speed = 0.45f,
                                .spread = 180,
                                .size = 0.05f,
                                .sizeAtEnd = 0.005f};
constexpr ParticleSettings GoldGlow = Particles::InColour(Glow, {1, 0.82f, 0.35f, 1}),
                           PlatinumGlow = Particles::InColour(Glow, {0.7f, 0.95f, 1, 1});

Pieces Medal() {
  const auto placeOf = [](int star) { return Vector2(-1.34f + 0.32f * static_cast<float>(star), -0.3f); };
  Pieces pieces;
  for (int star = 0; star < 4; ++star) {  // what wasn't won stays dark
    pieces.push_back({fmt::format("ANR_Container/Empty{}", star + 1),
                      placeOf(star),
                      {0.3f, 0.28f},
                      .material = "Icons/Medals/NoStar"});
  }
  pieces.push_back(
      {"ANR_Container/ANR_Bkg_Left/ANR_BlueOverlay/ANR_TitleBarA/ANR_LargeGreyFinaleTitle/"
       "ANR_Stamp_Holder/ANR_Stamp_Panel/ANR_Failed_Shine",
       {-0.86f, -0.3f},
       {1, 0.25f},
       Style::Inset,
       "FAILED",
       .isUnseen = true,
       .material = "Icons/Medals/FailedStamp"});
  // Of each star the metal of the medal is shown. The better ones glow.
  constexpr struct {
    std::string_view picture;
    const ParticleSettings* glow;
  } Metals[] = {{"Icons/Medals/BronzeStar", nullptr},
                {"Icons/Medals/SilverStar", nullptr},
                {"Icons/Medals/GoldStar", &GoldGlow},
                {"Icons/Medals/PlatinumStar", &PlatinumGlow}};
  for (int star = 0; star < 4; ++star) {
    const Vector2 place = placeOf(star);
    for (size_t metal = 0; metal < std::size(Metals); ++metal) {
      const std::string path = fmt::format("ANR_Container/ANR_Stars/Star{}/Medal{}", star + 1, metal + 1);
      pieces.push_back({path, place, {0.32f, 0.3f}, .material = Metals[metal].picture});
      if (Metals[metal].glow) pieces.push_back({path + "/Glow", place, .particles = Metals[metal].glow});
    }
  }
  return pieces;
}

Pieces NextSteps() {
  constexpr float Y = -0.86f, Again = -0.99f, Replay = -0.33f, Details = 0.33f, Next = 0.99f;
  constexpr Vector2 Size{0.64f, 0.2f};
  return Together(
      {Below(
           "ANR_Container/ANR_Container_Buttons/ANR_BTNPanel",
           {{"BtnStandRestart/Button_Stats", {Again, Y}, Size, Style::Button, "AGAIN", "RestartRange"},
            {"BtnStandReplay/Button_Replay", {Replay, Y}, Size, Style::Button, "REPLAY", "ResultViewReplay"},
            {"Button_Analysis", {Details, Y}, Size, Style::Button, "DETAILS", "SpawnResultsWindow"},
            {"Button_Next", {Next, Y}, Size, Style::MainButton, "NEXT", "ResultNext"}}),
       {{"ANR_DailyBlocker", {Replay, Y}, Size, Style::QuietButton, "NO REPLAY", .isHidden = true},
        {"ANR_PendingLevelUpBlocker",
         {0, Y},
         {Next - Again + Size.x + 0.02f, 0.22f},
         Style::QuietButton,
         "PROMOTION!",
         .isUnseen = true}}});
}

Layout Results() {
  return {"RangeUI-AnimatedResults",
          Together({{{"Shade", {}, {}, Style::Shade, "", "SkipResultScreen"},
                     {"Plate_Left", {-0.86f, 0.12f}, {1.64f, 1.24f}, Style::Panel},
                     {"Plate_Right", {0.86f, 0.12f}, {1.64f, 1.24f}, Style::Panel}},
                    Achieved(),
                    Earned(),
                    Medal(),
                    {{"Plate_Rank", {0, -0.62f}, {3.36f, 0.14f}, Style::Panel},
                     LeftText("Name_Rank", {-1.6f, -0.62f}, Style::Body, "NEXT RANK"),
                     {"ExperienceBar/ANR_ExperienceBar", {-1.1f, -0.62f}, {2.4f, 0.06f}, Style::Bar},
                     {"ExperienceBar/NextBadge",
                      {1.43f, -0.62f},
                      {0.125f, 0.125f},
                      Style::Icon,
                      .material = "Icons/RankIcons/Rank_Material_Next"},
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
