/*
 * Describes the screen shown after a run as lists of pieces, each with a path, a place and mostly
 * a size and a style. Achieved, Earned, Medal and NextSteps build the parts, and Results joins
 * them under one layout name, from the backdrop to the buttons. They share the measures at the top
 * of the namespace, but many heights within the plates are plain numbers that have to be moved by
 * hand when a plate moves. Places count from the middle of the whole picture, for nested pieces
 * too; the nesting is in the paths. Where pieces lie on one spot as alternatives, nothing here
 * decides which one shows.
 */
#include "catalogue/Medals.h"
#include "content/Particles.h"
#include "content/interface/Pieces.h"

namespace {

using Anchor = TextStyle::Anchor;
using ScreenGrid::Edge, ScreenGrid::Gap;

// Two plates side by side, and the line of the next rank below them.
constexpr float PlateTop = 0.76f, PlateBottom = -0.53f, RankY = -0.64f, ButtonsY = -0.87f;
// The right plate runs from Gap / 2 to Edge, so its width is the difference of the two and its
// middle their mean; the left plate mirrors it. The height is 0.76 + 0.53 = 1.29 around a middle
// of 0.115.
constexpr Vector2 Plate{Edge - Gap / 2, PlateTop - PlateBottom};
constexpr float PlateX = (Edge + Gap / 2) / 2, PlateY = (PlateTop + PlateBottom) / 2, Inside = 0.08f;
constexpr float Left = -Edge + Inside, Right = -Gap / 2 - Inside;  // of what stands on the left one
constexpr float HeadingY = PlateTop - 0.08f;

// The medal first, then how far the score went, and what it is made of. A sum has its name right beside it.
constexpr float StarsY = 0.49f;

// Fills the left plate from the heading down: the bar with its medal marks, the pips, the rows of
// figures and the total. The paths are given relative to the title bar, which Below puts in front
// of them at the end.
Pieces Achieved() {
  struct Line {
    std::string_view path, text;
  };
  constexpr Line Lines[] = {{"TargetsDown", "Targets"},
                            {"ANR_TimeLabelA", "Time"},
                            {"ANR_TargetsHit/ANR_TargetsHitLabelA", "Score"},
                            {"ANR_ValueUnderTitle/ANR_AvgTimeLabelA", "Time bonus"}};
  Pieces pieces = {LeftText("Heading", {Left, HeadingY}, Style::Small, "YOUR RUN")};
  float y = 0.025f;  // right below the row that shows the first one
  // The rows stand at 0.025, -0.06, -0.145 and -0.23. A fifth would land at -0.315, beneath the
  // line at -0.3, so another row needs a smaller step or a lower total.
  for (const Line& line : Lines) {
    pieces.push_back(LeftText(fmt::format("Name {}", line.text), {Left, y}, Style::Body, line.text));
    // The value gets a path but no text, as the figure isn't known when the layout is described.
    pieces.push_back(RightText(std::string(line.path), {Right, y}, Style::Body));
    y -= 0.085f;
  }
  constexpr float TotalY = -0.41f;
  pieces.push_back({"Total_Line", {-PlateX, -0.3f}, {Right - Left, 0.006f}, Style::Mark});
  // Ends 0.52 to the left of the amount's right edge. The amount grows leftwards from there, so
  // this distance is the room it has before it runs into its name.
  pieces.push_back(RightText("Name Final score", {Right - 0.52f, TotalY}, Style::Heading, "Final score"));
  pieces.push_back({"ANR_TitleUnderFirstBar/ANR_UnderFirstBarValue/ANR_ScoreLabelA",
                    {Right, TotalY},
                    {0, 0.12f},
                    Style::Amount,
                    .anchor = Anchor::MiddleRight});

  constexpr float BarWidth = Right - Left, BarY = 0.2f;
  // A bar is placed by its left end, not by its middle, which is why the marks below are counted
  // from Left as well.
  pieces.push_back({"ANR_TitleUnderFirstBar/ANR_GreyUnderTitle/ANR_BulgeBar_1",
                    {Left, BarY},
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
  // The marks follow the cutoffs in Medals, so a changed cutoff moves its mark and star along. The
  // cutoff is also part of the piece's name, so two equal ones would give two pieces the same
  // path.
  for (const auto& [percentage, star] : Beginnings) {
    // A cutoff of 50 would stand half a BarWidth from Left, in the middle of the bar; 100 would be
    // its right end.
    const float x = Left + BarWidth * static_cast<float>(percentage) / 100;
    pieces.push_back({fmt::format("Mark {}", percentage), {x, BarY}, {0.012f, 0.05f}, Style::Panel});
    pieces.push_back(
        {fmt::format("Star {}", percentage), {x, BarY + 0.065f}, {0.08f, 0.08f}, .material = star});
  }
  constexpr int Pips = 10;
  // Ten pips and the nine gaps between them add up to exactly BarWidth, so the row ends flush with
  // the bar above.
  constexpr float PipWidth = (BarWidth - (Pips - 1) * Gap) / Pips;
  std::string holders = "ANR_GreyUnderTitle";
  for (int pip = 0; pip < Pips; ++pip) {
    // Each holder stands in the one before it, so the path grows by one with each pip: pip 0 is in
    // ANR_GreyUnderTitle/ANR_Pip_Holder, pip 1 one holder deeper. It has to grow before the pip's
    // own name is put together.
    holders += "/ANR_Pip_Holder";
    pieces.push_back({fmt::format("{}/ANR_Pip_Panel_{}", holders, pip),
                      {Left + PipWidth / 2 + (PipWidth + Gap) * static_cast<float>(pip), 0.11f},
                      {PipWidth, 0.05f},
                      Style::Accent,
                      .comesFrom = {0, 0.1f}});
  }
  return Below("ANR_Container/ANR_Bkg_Left/ANR_BlueOverlay/ANR_TitleBarA", std::move(pieces));
}

// What it is worth, line by line: a name, what was measured, and the money for it.
Pieces Earned() {
  // Last and Measured are the right edges of two columns: the money ends at the plate's inner
  // edge, what was measured ends at 1.2. The names start at First.
  constexpr float First = Gap / 2 + Inside, Last = Edge - Inside, Measured = 1.2f, TotalY = -0.41f;
  const auto y = [](int line) { return 0.55f - 0.13f * static_cast<float>(line); };
  // A figure is a plate with its text in it. Both hang by their right edge at the same place, so
  // numbers of different length stay aligned in their column.
  const auto figure = [](const std::string& path, Vector2 place, Vector2 size, Style style) {
    return Pieces{{path, place, size, Style::Sign, .anchor = Anchor::MiddleRight},
                  {path + "/control_text", place, {0, size.y}, style, .anchor = Anchor::MiddleRight}};
  };
  const auto amount = [&](const std::string& path, int line) {
    return figure(path, {Last, y(line)}, {0.36f, 0.075f}, Style::Amount);
  };
  const auto measure = [&](const std::string& path, int line) {
    return figure(path, {Measured, y(line)}, {0.3f, 0.06f}, Style::Small);
  };
  // The first line is nested the other way round from the rest: here the amount stands in the box
  // of the measure, below the measure stands in the box of the amount.
  Pieces pieces = Together({{LeftText("Heading", {First, HeadingY}, Style::Small, "YOUR PRIZE")},
                            measure("ANR_ValueBkgPokey0", 0),
                            amount("ANR_ValueBkgPokey0/ANR_ValueBkgMain0", 0)});
  std::string box;  // each stands in the one before it
  for (int line = 1; line < 5; ++line) {
    box += fmt::format("{}ANR_ValueBkgMain{}", line == 1 ? "" : "/", line);
    pieces = Together(
        {pieces, amount(box, line), measure(fmt::format("{}/ANR_ValueBkgPokey{}", box, line), line)});
  }
  // Their heights come from the same y as the figures, so name and amount of a line stay level.
  // The third name has no text here and stands in the box of its own line; the other four are
  // fixed words.
  const Pieces names = {
      LeftText("Name_Event", {First, y(0)}, Style::Body, "Event"),
      LeftText("Name_Reloads", {First, y(1)}, Style::Body, "Reloads"),
      LeftText("ANR_ValueBkgMain1/ANR_ValueBkgMain2/ANR_ValueTxtA_Toggle", {First, y(2)}, Style::Body),
      LeftText("Name_Accuracy", {First, y(3)}, Style::Body, "Accuracy"),
      LeftText("Name_Streak", {First, y(4)}, Style::Body, "Streak"),
      {"Total_Line", {PlateX, -0.3f}, {Last - First, 0.006f}, Style::Mark},
      RightText("Name_Total", {Last - 0.52f, TotalY}, Style::Heading, "TOTAL"),
      {"Total_Notes", {Last - 0.92f, TotalY}, {0.14f, 0.14f}, .material = "Icons/Currency/Notes"}};
  return Below(
      "ANR_Container/ANR_Bkg_Right/ANR_BlueOverlay/ANR_TitleBarB",
      Together({pieces, names,
                figure("ANR_LargeGreyPrizeFinaleTitle", {Last, TotalY}, {0.7f, 0.16f}, Style::Amount)}));
}

// A single burst of 24 that shrinks to a tenth of its size. It doesn't play by itself, so a star
// that is merely present doesn't glow until it is told to.
constexpr ParticleSettings Glow{.playsByItself = false,
                                .duration = 0.4f,
                                .burst = 24,
                                .lifetime = 0.8f,
                                .speed = 0.45f,
                                .spread = 180,
                                .size = 0.05f,
                                .sizeAtEnd = 0.005f};
// These stand at namespace scope because Medal hands out pointers to them, which have to stay
// valid after it has returned.
constexpr ParticleSettings GoldGlow = Particles::InColour(Glow, {1, 0.82f, 0.35f, 1}),
                           PlatinumGlow = Particles::InColour(Glow, {0.7f, 0.95f, 1, 1});

// Lays out four places for stars, and in each the empty star and all four metals on top of each
// other. The stamp for a failed run lies across the same row.
Pieces Medal() {
  // The subtraction of 1.5 centres the four on the left plate: they stand at -0.51, -0.17, 0.17
  // and 0.51 from its middle.
  const auto placeOf = [](int star) {
    return Vector2(-PlateX + 0.34f * (static_cast<float>(star) - 1.5f), StarsY);
  };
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
       {-PlateX, StarsY},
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
    // Names count from 1 though the loops count from 0: the first star's gold picture is
    // Star1/Medal3. The picture is 0.02 larger each way than the empty star, so it covers it.
    for (size_t metal = 0; metal < std::size(Metals); ++metal) {
      const std::string path = fmt::format("ANR_Container/ANR_Stars/Star{}/Medal{}", star + 1, metal + 1);
      pieces.push_back({path, place, {0.32f, 0.3f}, .material = Metals[metal].picture});
      if (Metals[metal].glow) pieces.push_back({path + "/Glow", place, .particles = Metals[metal].glow});
    }
  }
  return pieces;
}

Pieces NextSteps() {
  // Four buttons and three gaps fill the picture from -Edge to Edge. With centres one Step apart,
  // half a step to either side of the middle, the row is symmetric.
  constexpr Vector2 Size{(2 * Edge - 3 * Gap) / 4, 0.2f};
  constexpr float Y = ButtonsY, Step = Size.x + Gap, Again = -1.5f * Step, Replay = -0.5f * Step,
                  Details = 0.5f * Step, Next = 1.5f * Step;
  // The blockers come after the buttons they cover. The first has the size and place of the replay
  // button. The second spans all four: three steps and one button make 2 * Edge, and 0.02 more
  // lets it overlap on either side.
  return Together(
      {Below(
           "ANR_Container/ANR_Container_Buttons/ANR_BTNPanel",
           {{"BtnStandRestart/Button_Stats", {Again, Y}, Size, Style::Button, "AGAIN", "RestartRange"},
            {"BtnStandReplay/Button_Replay", {Replay, Y}, Size, Style::Button, "REPLAY", "ResultViewReplay"},
            {"Button_Analysis", {Details, Y}, Size, Style::Button, "DETAILS", "ResultAnalysis"},
            {"Button_Next", {Next, Y}, Size, Style::MainButton, "NEXT", "ResultNext", .takesEnter = true}}),
       {{"ANR_DailyBlocker", {Replay, Y}, Size, Style::Notice, "NO REPLAY", .isHidden = true},
        {"ANR_PendingLevelUpBlocker",
         {0, Y},
         {Next - Again + Size.x + 0.02f, 0.22f},
         Style::QuietButton,
         "PROMOTION!",
         .isUnseen = true}}});
}

// The pieces run from back to front: the shade, which skips when tapped, then the plates, then
// what stands on them. The bar for experience starts at -1.2 and is 2.5 long, so it ends at 1.3,
// just before the badge, which begins at 1.36.
Layout Results() {
  return {"RangeUI-AnimatedResults",
          Together({{{"Shade", {}, {}, Style::Shade, "", "SkipResultScreen"},
                     {"Plate_Left", {-PlateX, PlateY}, Plate, Style::Panel},
                     {"Plate_Right", {PlateX, PlateY}, Plate, Style::Panel}},
                    Achieved(),
                    Earned(),
                    Medal(),
                    {{"RoomForAchievements", {PlateX, -0.155f}},
                     {"Plate_Rank", {0, RankY}, {2 * Edge, 0.18f}, Style::Panel},
                     LeftText("Name_Rank", {Left, RankY}, Style::Small),
                     {"ExperienceBar/ANR_ExperienceBar", {-1.2f, RankY}, {2.5f, 0.05f}, Style::Bar},
                     {"ExperienceBar/NextBadge",
                      {1.43f, RankY},
                      {0.14f, 0.14f},
                      Style::Icon,
                      .material = "Icons/RankIcons/Rank_Material_Next"},
                     RightText("ExperienceBar/ANR_NextLevel", {Edge - Inside, RankY}, Style::Amount)},
                    NextSteps()})};
}

Layout SendChallenge() {
  return {"RangeUI-SendChallenge",
          {{"Plate", {0, 0.5f}, {2.4f, 0.4f}, Style::Panel},
           {"Title", {0, 0.57f}, {}, Style::Title, "CHALLENGE A FRIEND"},
           {"Text", {0, 0.41f}, {}, Style::Body, "Who shall try to beat your score?"}}};
}

}  // namespace

// The leading :: is needed: inside this function the plain name Results would find the function
// itself and not the one above.
std::vector<Layout> layouts::Results() { return {::Results(), SendChallenge()}; }
