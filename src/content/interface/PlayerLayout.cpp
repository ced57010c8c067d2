/*
 * Describes the screens about the player: the profile, the statistics, the friends and the popup
 * for an achievement. Each function returns a name and a list of pieces, in which a slash in a
 * path makes a piece the child of another. Places are given for the whole screen even for
 * children, so moving a parent here means moving its children's numbers too. The profile is the
 * one layout that depends on a condition, namely whether a page of the maker is known.
 */
#include "content/interface/Layout.h"
#include "device/WebPages.h"

namespace {

using Anchor = TextStyle::Anchor;

// The profile is made of three tabs, of which one takes the whole width when it is first opened.
constexpr float Tab = 1.12f, TabY = 0.34f, TabHeight = 0.12f;

Layout Profile() {
  // Two lines of text stand in the header, at 0.655 and 0.525. What belongs to both, such as the
  // rank's picture, stands halfway, at 0.59.
  constexpr float Upper = 0.655f, Lower = 0.525f, Middle = (Upper + Lower) / 2, LeftOfName = -1.38f;
  // With a known page two buttons share the header's height, at 0.665 and 0.515, each 0.11 high,
  // which leaves 0.04 between them. Without one the button for the name moves to the middle and
  // grows to 0.14, and the other is hidden but stays in the list. The three tabs below are 1.12
  // wide and 1.12 apart, so they touch, and the caps at 1.5 * Tab = 1.68 close the outer ends.
  const bool isMakerKnown = WebPages::IsKnown("Maker");
  return {
      "ProfileUI",
      {
          {"Header", {0, 0.465f}, {3.4f, 0.55f}, Style::Panel},
          {"Rank", {-1.52f, Middle}, {0.2f, 0.2f}, .material = "Icons/RankIcons/Rank_Material"},
          {"Line", {0, 0.43f}, {3.28f, 0.006f}, Style::Mark},
          {"Profile_Achievements", {-Tab, 0}, {}, Style::Point},
          {"Profile_Achievements/Profile_Username",
           {LeftOfName, Upper},
           {1.04f, 0.09f},
           Style::Heading,
           .anchor = Anchor::MiddleLeft,
           .shrinks = true},
          {"Profile_Achievements/Profile_Rank_Number",
           {LeftOfName, Lower},
           {0, 0.07f},
           Style::Amount,
           .anchor = Anchor::MiddleLeft},
          {"Profile_Achievements/Profile_Rank",
           {LeftOfName + 0.1f, Lower},
           {},
           Style::Body,
           .anchor = Anchor::MiddleLeft},
          {"Button_Name",
           {0.06f, isMakerKnown ? Lower - 0.01f : Middle},
           {0.7f, isMakerKnown ? 0.11f : 0.14f},
           Style::QuietButton,
           "CHANGE NAME",
           "UsernameTapped"},
          {"Button_Maker",
           {0.06f, Upper + 0.01f},
           {0.7f, 0.11f},
           Style::QuietButton,
           "MEET THE MAKERS",
           "OpenFacebookArmory",
           .isHidden = !isMakerKnown},
          {"Profile_Achievements/Achievements_BulgeBar_1", {0.6f, Lower}, {1.04f, 0.05f}, Style::Bar},
          {"Profile_Achievements/Profile_Achievements_Ratio",
           {0.6f, Upper},
           {0, 0.07f},
           Style::Amount,
           .anchor = Anchor::MiddleLeft},
          {"Profile_Achievements/Profile_Rank_Percentage",
           {1.64f, Upper},
           {0, 0.07f},
           Style::Amount,
           .anchor = Anchor::MiddleRight},
          {"Profile_Achievements/Button_Profile_Achievements", {-Tab, TabY}, {Tab, TabHeight}, Style::Sign},
          {"Profile_Achievements/Button_Profile_Achievements/Button_Cap",
           {-1.5f * Tab, TabY},
           {0.008f, TabHeight},
           Style::Sign},
          {"Profile_Achievements/Icon_Leaderboards", {-Tab, TabY}, {}, Style::Small, "ACHIEVEMENTS"},
          {"Profile_Achievements/Profile_ToggleState_Achievements", {-Tab, TabY}, {}, Style::Point},
          {"Profile_Achievements/Profile_ToggleState_Achievements/SU_OverlayBackground",
           {-Tab, TabY},
           {Tab, TabHeight},
           Style::Sign},
          {"Profile_AddFriends", {0, TabY}, {Tab, TabHeight}, Style::Sign},
          {"Profile_Challenges", {Tab, TabY}, {}, Style::Point},
          {"Profile_Challenges/Button_Profile_Challenges", {Tab, TabY}, {Tab, TabHeight}, Style::Sign},
          {"Profile_Challenges/Button_Profile_Challenges/Button_Cap",
           {1.5f * Tab, TabY},
           {0.008f, TabHeight},
           Style::Sign},
          {"OfflineFriendBlock", {0, TabY}, {Tab, TabHeight}, Style::Sign},
      }};
}

// Three columns, each of which depends on what is chosen in the one before.
Layout Statistics() {
  // The columns cover -1.66 to -0.74, -0.72 to 0.2 and 0.22 to 1.66, with gaps of 0.02. A change
  // to one middle or width has to be made good in its neighbours.
  constexpr float Left = -1.2f, Middle = -0.26f, Right = 0.94f;
  // A list is 0.06 lower than its column, which leaves 0.03 free above and below. The columns end
  // at 0.56, under the headings.
  constexpr float ColumnY = -0.18f, ColumnHeight = 1.48f, ListHeight = 1.42f, HeadingY = 0.64f;
  return {
      "StatisticsUI",
      {
          {"SUI_Bkg", {0, -0.11f}, {3.4f, 1.72f}, Style::Panel},
          {"SUI_Bkg/SUI_GreyBkg", {}, {}, Style::Point},
          {"Heading_Type", {Left, HeadingY}, {}, Style::Heading, "CLASS"},
          {"Heading_Weapon", {Middle, HeadingY}, {}, Style::Heading, "WEAPON"},
          {"Heading_Numbers", {Right, HeadingY}, {}, Style::Heading, "STATISTICS"},
          {"SUI_Bkg/SUI_GreyBkg/SUI_PanelLeftLeft", {Left, ColumnY}, {0.92f, ColumnHeight}, Style::Inset},
          {"SUI_Bkg/SUI_GreyBkg/SUI_PanelLeftRight", {Middle, ColumnY}, {0.92f, ColumnHeight}, Style::Inset},
          {"SUI_Bkg/SUI_GreyBkg/SUI_PanelRight", {Right, ColumnY}, {1.44f, ColumnHeight}, Style::Inset},
          {"SUI_Bkg/SUI_GreyBkg/SUI_PanelLeftLeft/SUI_ScrollerLeftLeft",
           {Left, ColumnY},
           {ChoiceWidth, ListHeight},
           Style::Column},
          {"SUI_Bkg/SUI_GreyBkg/SUI_PanelLeftRight/SUI_ScrollerLeftRight",
           {Middle, ColumnY},
           {ChoiceWidth, ListHeight},
           Style::Column},
          {"SUI_Bkg/SUI_GreyBkg/SUI_PanelRight/SUI_ScrollerRight",
           {Right, ColumnY},
           {DisplayWidth, ListHeight},
           Style::Column},
      }};
}

Layout Friends() {
  return {
      "FriendsUI",
      {
          {"Plate", {0, -0.1f}, {3.4f, 1.7f}, Style::Panel},
          {"Title", {0, 0.6f}, {}, Style::Title, "FRIENDS"},
          {"Text", {0, 0}, {}, Style::Body, "The game is played offline, so there is nobody to meet here."},
      }};
}

// The shade and the button name the same operation, so that a press beside the plate closes the
// popup as well. The scale of 1.8 moves the icon from -0.265 to about 2.8 * -0.265 = -0.74, into
// the space between the plate's left edge at -1.1 and the texts, which begin at 0.28 - 0.725 =
// -0.445.
Layout Banner() {
  return {"AchievementPopup",
          {
              {"Shade", {}, {}, Style::Shade, "", "CloseAchievement"},
              {"Plate", {0, 0}, {2.2f, 0.95f}, Style::Panel},
              {"Text-Name", {0.28f, 0.25f}, {1.45f, 0.095f}, Style::Title},
              {"Text-Description", {0.28f, 0.0f}, {1.45f, 0.062f}, Style::Body},
              {"Button_Close",
               {0.28f, -0.3f},
               {0.6f, 0.15f},
               Style::MainButton,
               "OK",
               "CloseAchievement",
               .takesEnter = true},
              // The icon is enlarged, and stands 2.8 times as far from the middle.
              {"ImagePosition", {-0.265f, 0.0f}, {}, Style::Point, .scale = 1.8f},
          }};
}

}  // namespace

std::vector<Layout> layouts::Player() { return {Profile(), Statistics(), Friends(), Banner()}; }
