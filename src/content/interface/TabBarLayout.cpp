#include "content/interface/Layout.h"
#include "engine/animation/ParticleSystem.h"

namespace {

constexpr float Upper = 0.946f, Lower = 0.858f;  // the bar's two lines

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

constexpr ParticleSettings InGreen(ParticleSettings settings) {
  settings.colour = {0.75f, 1, 0.65f, 1};
  settings.colourAtEnd = {0.3f, 0.8f, 0.3f, 0};
  return settings;
}
constexpr ParticleSettings Notes = InGreen(Coins);

constexpr ParticleSettings Sparse(ParticleSettings settings) {
  settings.burst = 4;
  settings.rate = 8;
  return settings;
}
constexpr ParticleSettings Coin = Sparse(Coins);

}  // namespace

std::vector<Layout> layouts::TabBar() {
  constexpr auto Left = TextStyle::Anchor::MiddleLeft;
  return {
      {"TabBar",
       {
           {"", .comesFrom = {0, 0.26f}},
           {"TB_Bkg", {0, 0.92f}, {3.7f, 0.24f}, Style::Strip},

           {"BtnGapHiddenBackBtnFiller/TB_BackHidden",
            {-1.59f, 0.9f},
            {0.33f, 0.15f},
            Style::Inset,
            .isUnseen = true},
           {"BtnGapHiddenBackBtnFiller/TB_BackHidden/control_text",
            {-1.59f, 0.9f},
            {0.26f, 0.07f},
            Style::Heading,
            "BRASSMOOR",
            .shrinks = true},
           {"BackBtn/TB_BackButton",
            {-1.59f, 0.9f},
            {0.33f, 0.15f},
            Style::Button,
            .operation = "TabBarBack"},
           {"BackBtn/TB_BackButton/control_text",
            {-1.56f, 0.9f},
            {0.22f, 0.07f},
            Style::Heading,
            "BACK",
            .shrinks = true},
           {"BackBtnArrow/TB_BackArrow", {-1.71f, 0.9f}, {0.06f, 0.15f}, Style::Sign, "<"},

           {"TabBar_Rank_Plane",
            {-1.315f, 0.9f},
            {0.17f, 0.17f},
            .material = "Icons/RankIcons/Rank_Material"},
           {"TB_NameBkg", {-0.78f, Upper}, {0.86f, 0.084f}, Style::QuietButton, "", "UsernameTapped"},
           {"TB_Username", {-1.18f, Upper}, {0.8f, 0.058f}, Style::Body, .anchor = Left, .shrinks = true},
           {"TB_RankNumber", {-1.15f, Lower}, {0.1f, 0.055f}, Style::Amount, "1"},
           {"Tab_ProgressBar", {-1.07f, Lower}, {0.7f, 0.036f}, Style::Bar},

           {"TB_Weapon_Name_Label", {0.11f, Upper}, {0.8f, 0.058f}, Style::Body, .shrinks = true},
           {"AmmoBkg", {0.11f, Lower}, {0.5f, 0.075f}, Style::Inset},
           {"AmmoBkg/TB_AmmoGlow", {0.11f, Lower}, {0.52f, 0.085f}, Style::Glow},
           {"AmmoBoxParent", {0.11f, Lower}, {}, Style::Point},

           {"NotesIcon/Button_NotesIcon", {0.66f, Upper}, {0.1f, 0.085f}, .material = "Icons/Currency/Notes"},
           {"NotesIcon/Button_NotesIcon/TB_CashInUp", {0.66f, Upper}, .particles = &Notes},
           {"TB_PrizeMoney_Label",
            {0.74f, Upper},
            {0.4f, 0.064f},
            Style::Amount,
            "0",
            .anchor = Left,
            .shrinks = true},
           {"CoinsIcon/Button_CoinsIcon", {0.66f, Lower}, {0.1f, 0.075f}, .material = "Icons/Currency/Coins"},
           {"CoinsIcon/Button_CoinsIcon/TB_CoinsInUp", {0.66f, Lower}, .particles = &Coins},
           {"CoinsIcon/Button_CoinsIcon/TB_CoinInUp", {0.66f, Lower}, .particles = &Coin},
           {"TB_Coins_Label",
            {0.74f, Lower},
            {0.4f, 0.064f},
            Style::Amount,
            "0",
            .anchor = Left,
            .shrinks = true},

           {"TB_StoreButton", {1.46f, 0.9f}, {0.56f, 0.15f}, Style::MainButton, "STORE", "TabBarStore"},
       }},
      {"_MainFade",
       {{"MainFade_Black", {0, 0}, {}, Style::Cover},
        {"MainFade_Black/MainFade_Text", {0, 0}, {}, Style::Heading, "LOADING"}}},
      {"TournamentFade", {{"TournamentFade_Black", {0, 0}, {}, Style::Cover}}},
      {"CameraFade", {{"CameraFade_White", {0, 0}, {}, Style::Flash}}},
  };
}
