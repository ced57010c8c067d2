/*
 * Describes the bar along the top of the screen, and the covers used for fades, as tables of
 * pieces that other code turns into objects. The bar is cut into cells that share one height and
 * differ only in their left and right edges, and the places of icons, labels and buttons are
 * reckoned from those edges. So a cell can be moved or widened in one line and its contents keep
 * their distance from its left side or middle. The sparks around the currency icons come from one
 * set of particle settings, from which the others are derived at compile time.
 */
#include "content/interface/Layout.h"
#include "engine/animation/ParticleSystem.h"

namespace {

using ScreenGrid::Edge;

// Cells side by side, from edge to edge. What can be pressed is raised, what only shows something is sunk.
constexpr float Y = 0.9f, Height = 0.156f;
// A cell reaches from 0.822 to 0.978, so texts up to 0.064 high fit on both lines: the upper then
// takes 0.906 to 0.97 and the lower 0.828 to 0.892.
constexpr float Upper = 0.938f, Lower = 0.86f;  // the two lines in them

// Holds just the two edges, as Y and Height are the same for the whole row. Weapon, from -0.4 to
// 0.46, gets its middle at 0.03 and a width of 0.86.
struct Cell {
  float left, right;

  constexpr Vector2 Middle() const { return {(left + right) / 2, Y}; }
  constexpr Vector2 Size() const { return {right - left, Height}; }
};
// Neighbours leave a gap of 0.02, as between -1.37 and -1.35, so whoever moves an edge must move
// the one facing it too. The outer cells end at the screen's edges.
constexpr Cell Back{-Edge, -1.37f}, Shooter{-1.35f, -0.42f}, Weapon{-0.4f, 0.46f}, Money{0.48f, 1.12f},
    Store{1.14f, Edge};

// What flies around an icon while its currency grows.
constexpr ParticleSettings Coins{.playsByItself = false,
                                 .loops = true,
                                 .burst = 15,
                                 .rate = 45,
                                 .lifetime = 0.55f,
                                 .speed = 0.3f,
                                 .spread = 90,
                                 .gravity = 0.3f,
                                 .size = 0.035f,
                                 .sizeAtEnd = 0.012f,
                                 .colour = {1, 0.85f, 0.4f, 1},
                                 .colourAtEnd = {1, 0.6f, 0.15f, 0}};

// Works on its own copy, so Coins stays as it is. The end colour keeps an opacity of zero, so the
// green sparks fade out as the golden ones do.
constexpr ParticleSettings InGreen(ParticleSettings settings) {
  settings.colour = {0.75f, 1, 0.65f, 1};
  settings.colourAtEnd = {0.3f, 0.8f, 0.3f, 0};
  return settings;
}
constexpr ParticleSettings Notes = InGreen(Coins);

// Changes how many particles come, 4 instead of 15 at once and 8 instead of 45 as the rate, and
// leaves their look and movement alone.
constexpr ParticleSettings Sparse(ParticleSettings settings) {
  settings.burst = 4;
  settings.rate = 8;
  return settings;
}
// The table below stores the addresses of these settings, so they must outlive the layouts, as
// constants at namespace scope do.
constexpr ParticleSettings Coin = Sparse(Coins);

}  // namespace

std::vector<Layout> layouts::TabBar() {
  // With this anchor a place is the text's left end and not its middle. The shooter's name starts
  // at -1.35 + 0.18 = -1.17 and may be 0.72 wide, which ends at -0.45, just inside the cell's edge
  // at -0.42. A new width should be checked in the same way.
  constexpr auto Left = TextStyle::Anchor::MiddleLeft;
  return {
      {"TabBar",
       {
           {"", .comesFrom = {0, 0.26f}},
           {"TB_Bkg", {0, 0.92f}, {3.7f, 0.24f}, Style::Panel},

           {"BtnGapHiddenBackBtnFiller/TB_BackHidden", Back.Middle(), Back.Size(), Style::Sign,
            .isUnseen = true},
           {"BtnGapHiddenBackBtnFiller/TB_BackHidden/control_text",
            {Back.left, Y},
            {Back.Size().x - 0.04f, 0.07f},
            Style::Amount,
            "BRASSMOOR",
            .anchor = Left,
            .shrinks = true},
           {"BackBtn/TB_BackButton", Back.Middle(), Back.Size(), Style::Button, .operation = "TabBarBack"},
           {"BackBtn/TB_BackButton/control_text",
            {Back.Middle().x + 0.03f, Y},
            {0.2f, 0.07f},
            Style::Heading,
            "BACK",
            .shrinks = true},
           {"BackBtnArrow/TB_BackArrow", {Back.left + 0.05f, Y}, {0.06f, 0.15f}, Style::Sign, "<"},

           {"TB_NameBkg", Shooter.Middle(), Shooter.Size(), Style::Button, "", "UsernameTapped"},
           {"TabBar_Rank_Plane",
            {Shooter.left + 0.09f, Y},
            {0.14f, 0.14f},
            .material = "Icons/RankIcons/Rank_Material"},
           {"TB_Username",
            {Shooter.left + 0.18f, Upper},
            {0.72f, 0.058f},
            Style::Body,
            .anchor = Left,
            .shrinks = true},
           {"TB_RankNumber",
            {Shooter.left + 0.18f, Lower},
            {0.1f, 0.055f},
            Style::Amount,
            "1",
            .anchor = Left},
           {"Tab_ProgressBar", {Shooter.left + 0.27f, Lower}, {0.62f, 0.032f}, Style::Bar},

           {"AmmoBkg", Weapon.Middle(), Weapon.Size(), Style::Inset},
           {"AmmoBkg/TB_AmmoGlow", Weapon.Middle(), Weapon.Size(), Style::Glow},
           {"TB_Weapon_Name_Label", {Weapon.Middle().x, Upper}, {0.8f, 0.058f}, Style::Body, .shrinks = true},
           {"AmmoBoxParent", {Weapon.Middle().x, Lower}, {}, Style::Point},

           {"Money_Ground", Money.Middle(), Money.Size(), Style::Inset},
           {"NotesIcon/Button_NotesIcon",
            {Money.left + 0.09f, Upper},
            {0.1f, 0.08f},
            .material = "Icons/Currency/Notes"},
           {"NotesIcon/Button_NotesIcon/TB_CashInUp", {Money.left + 0.09f, Upper}, .particles = &Notes},
           {"TB_PrizeMoney_Label",
            {Money.left + 0.17f, Upper},
            {0.44f, 0.064f},
            Style::Amount,
            "0",
            .anchor = Left,
            .shrinks = true},
           {"CoinsIcon/Button_CoinsIcon",
            {Money.left + 0.09f, Lower},
            {0.1f, 0.07f},
            .material = "Icons/Currency/Coins"},
           {"CoinsIcon/Button_CoinsIcon/TB_CoinsInUp", {Money.left + 0.09f, Lower}, .particles = &Coins},
           {"CoinsIcon/Button_CoinsIcon/TB_CoinInUp", {Money.left + 0.09f, Lower}, .particles = &Coin},
           {"TB_Coins_Label",
            {Money.left + 0.17f, Lower},
            {0.44f, 0.064f},
            Style::Amount,
            "0",
            .anchor = Left,
            .shrinks = true},

           {"TB_StoreButton", Store.Middle(), Store.Size(), Style::Button, "STORE", "TabBarStore"},
       }},
      {"_MainFade",
       {{"MainFade_Black", {0, 0}, {}, Style::Cover},
        {"MainFade_Black/MainFade_Text", {0, 0}, {}, Style::Heading, "LOADING"}}},
      {"TournamentFade", {{"TournamentFade_Black", {0, 0}, {}, Style::Cover}}},
      {"CameraFade", {{"CameraFade_White", {0, 0}, {}, Style::Flash}}},
  };
}
