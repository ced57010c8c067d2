/*
 * Gives the tables of two screens that have a row of buttons along the lower edge, the landing
 * screen and the menu. The landing row is worked out from the grid's edge and gap, while the
 * menu's places across are plain numbers. A piece's path may go on below another's, as a button's
 * does below its stand. Places count from the middle of the picture even then, so a stand and its
 * button each need their own place changed when they move.
 */
#include "content/interface/Layout.h"

namespace {

using enum TextStyle::Anchor;
using ScreenGrid::Edge, ScreenGrid::Gap;

// The landing screen's row goes from edge to edge: five buttons, and four fillers between them, through
// which the picture is seen. The game takes the second button away when it starts, and moves the stands so
// that the others fill the row again. That works out because the outer two stand beside their neighbours'
// gaps.
constexpr float Width = (2 * Edge - 4 * Gap) / 5;
// The row reaches from -0.97 to -0.77, which leaves 0.03 free above the picture's lower edge at
// -1. Both screens use these numbers, so a change also moves the menu's row and its badges.
constexpr float RowY = -0.87f, RowHeight = 0.2f;
constexpr Vector2 Button{Width, RowHeight}, Filler{Gap, RowHeight};

// The statistics button is centred at -2 * (Width + Gap), so its left edge is at -2.5 * Width - 2
// * Gap, which is -Edge; Button_Cap starts there too. Its stand is at -1.5 * Width - Gap, the left
// edge of the leaderboards button. The stand of Next mirrors that at the right edge of the options
// button. The three inner stands are at the middle of their buttons.
Layout LandingScreen() {
  // Fillers R1 and R2 hang by their left edge, L1 and L2 by their right one. R1, for example, goes
  // from -1.5 * Width - 2 * Gap, where the statistics button ends, to -1.5 * Width - Gap, where
  // the next one begins.
  return {"LandingUI",
          {
              {"Name", {0, -0.37f}, {0, 0.2f}, Style::Title, "BRASSMOOR"},
              {"Subtitle", {0, -0.51f}, {0, 0.065f}, Style::Heading, "FIREARMS AND SHOOTING RANGES"},

              {"LandingPanel/BtnStandSta", {-1.5f * Width - Gap, RowY}, {}, Style::Point},
              {"LandingPanel/BtnStandSta/Button_Stats",
               {-2 * (Width + Gap), RowY},
               Button,
               Style::Button,
               "STATISTICS",
               "LandingStats"},
              {"LandingPanel/BtnStandSta/Button_Stats/Button_Cap",
               {-2.5f * Width - 2 * Gap, RowY},
               {0.02f, RowHeight},
               Style::Inset,
               .anchor = MiddleLeft,
               .isUnseen = true},
              {"LandingPanel/BtnStandLdr", {-Width - Gap, RowY}, {}, Style::Point},
              {"LandingPanel/BtnStandLdr/Button_Leaderboards",
               {-Width - Gap, RowY},
               Button,
               Style::Button,
               "LEADERBOARDS"},
              {"LandingPanel/BtnStandAch", {0, RowY}, {}, Style::Point},
              {"LandingPanel/BtnStandAch/Button_Achievements",
               {0, RowY},
               Button,
               Style::Button,
               "PROFILE",
               "LandingAchievements"},
              {"LandingPanel/BtnStandOpt", {Width + Gap, RowY}, {}, Style::Point},
              {"LandingPanel/BtnStandOpt/Button_Options",
               {Width + Gap, RowY},
               Button,
               Style::Button,
               "OPTIONS",
               "LandingOptions"},
              {"LandingPanel/BtnStandNxt", {1.5f * Width + Gap, RowY}, {}, Style::Point},
              {"LandingPanel/BtnStandNxt/Button_Next",
               {1.5f * Width + 2 * Gap, RowY},
               Button,
               Style::MainButton,
               "NEXT",
               "LandingNext",
               .anchor = MiddleLeft,
               .takesEnter = true},

              {"LandingPanel/BtnGapFillR1", {-1.5f * Width - 2 * Gap, RowY}, {}, Style::Point},
              {"LandingPanel/BtnGapFillR1/Button_GapFiller",
               {-1.5f * Width - 2 * Gap, RowY},
               Filler,
               Style::Inset,
               .anchor = MiddleLeft,
               .isUnseen = true},
              {"LandingPanel/BtnGapFillR2", {-0.5f * Width - Gap, RowY}, {}, Style::Point},
              {"LandingPanel/BtnGapFillR2/Button_GapFiller",
               {-0.5f * Width - Gap, RowY},
               Filler,
               Style::Inset,
               .anchor = MiddleLeft,
               .isUnseen = true},
              {"LandingPanel/BtnGapFillL1", {0.5f * Width + Gap, RowY}, {}, Style::Point},
              {"LandingPanel/BtnGapFillL1/Button_GapFiller",
               {0.5f * Width + Gap, RowY},
               Filler,
               Style::Inset,
               .anchor = MiddleRight,
               .isUnseen = true},
              {"LandingPanel/BtnGapFillL2", {1.5f * Width + 2 * Gap, RowY}, {}, Style::Point},
              {"LandingPanel/BtnGapFillL2/Button_GapFiller",
               {1.5f * Width + 2 * Gap, RowY},
               Filler,
               Style::Inset,
               .anchor = MiddleRight,
               .isUnseen = true},
          }};
}

// Tutorials point at these buttons: at x = -0.53 for the upgrades, 0 for the simulator and 0.95 for Next, on
// every picture.
Layout Menu() {
  // The row goes from -1.7 to 1.7 with gaps of 0.02. The upgrades, for example, reach from -1.05
  // to -0.42 and so lie under the tutorials' -0.53. The paths end in the same button names as on
  // the landing screen, so Button_Stats is the weapon store here. Both badges stand just above MY
  // GUNS, from 0.25 to 0.56 and from 0.57 to 0.88, so that they can be shown together.
  return {
      "MenuUI",
      {
          {"ShowcasePanel/BtnStandSta/Button_Stats",
           {-1.385f, RowY},
           {0.63f, RowHeight},
           Style::Button,
           "WEAPON STORE",
           "LaunchDealer"},
          {"ShowcasePanel/BtnStandLdr/Button_Leaderboards",
           {-0.735f, RowY},
           {0.63f, RowHeight},
           Style::Button,
           "UPGRADES",
           "LaunchModShowcase"},
          {"ShowcasePanel/BtnStandAch/Button_Achievements",
           {-0.085f, RowY},
           {0.63f, RowHeight},
           Style::Button,
           "SIMULATOR",
           "LoadSimulator"},
          {"ShowcasePanel/BtnStandOpt/Button_Options",
           {0.565f, RowY},
           {0.63f, RowHeight},
           Style::Button,
           "MY GUNS",
           "ToggleSimMyGuns"},
          {"ShowcasePanel/BtnStandOpt/MyGuns_DeliveryIcon",
           {0.725f, RowY + 0.15f},
           {0.31f, 0.07f},
           Style::Accent,
           "NEW DELIVERY",
           .isHidden = true},
          {"ShowcasePanel/BtnStandNxt/Button_Next",
           {1.3f, RowY},
           {0.8f, RowHeight},
           Style::MainButton,
           "NEXT",
           "LaunchMapView",
           .takesEnter = true},
          {"NewGuns", {0.405f, RowY + 0.15f}, {0.31f, 0.07f}, Style::Accent, "NEW WEAPONS", .isHidden = true},
      }};
}

}  // namespace

// Both tables are made anew by each call and belong to the caller. Their names and texts are views
// of string literals, which outlive the tables.
std::vector<Layout> layouts::Landing() { return {LandingScreen(), Menu()}; }
