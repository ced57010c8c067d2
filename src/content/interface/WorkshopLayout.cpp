/*
 * Describes two screens as data: the workshop for upgrades and the training popup. Each is a
 * Layout, a root name with a list of pieces that carry path, place, size, style, text and
 * operation. Workshop joins the lists from Tabs, Item, Effect and Prices, which share the measures
 * of one plate, while Training lists its own. Places count from the same origin even for a piece
 * under a parent, so moving a group means moving what lies under it as well. Paths and operations
 * are plain strings, so the compiler does not notice a wrong one.
 */
#include "content/interface/Pieces.h"
#include "content/interface/StatBars.h"

namespace {

using ScreenGrid::Edge, ScreenGrid::Gap;

// On one plate: the weapon, the tabs, and below them side by side the item and what it does and costs.
constexpr float Top = 0.76f, Bottom = -0.97f, Middle = (Edge + Gap / 2) / 2, Inside = 0.06f;

// Six kinds of upgrades. What marks the one that is shown covers its tab.
Pieces Tabs() {
  struct Tab {
    std::string_view text, mark, operation;
  };
  constexpr Tab Tabs[] = {
      {"ACCURACY", "Accuracy", "selectAccuracySU"},    {"CAPACITY", "Capacity", "selectCapacitySU"},
      {"DAMAGE", "DamagePerSecond", "selectDamageSU"}, {"SPEED", "OperationSpeed", "selectOperationSU"},
      {"STABILITY", "Stability", "selectStabilitySU"}, {"ESSENTIAL", "Essential", "selectEssentialSU"}};
  Pieces pieces;
  // Six tabs and the five gaps between them fill the plate from inset to inset, so the gaps come
  // off before the division.
  constexpr float Width = (2 * (Edge - Inside) - 5 * Gap) / 6, Y = 0.535f, Height = 0.15f;
  // Places are middles, hence the half width between the inset and the first one.
  float x = -Edge + Inside + Width / 2;
  for (const Tab& tab : Tabs) {
    // Text and operation are views into literals, which outlast this local table. A view into a
    // formatted string would not outlast the string.
    pieces.push_back({fmt::format("Tab {}", tab.text),
                      {x, Y},
                      {Width, Height},
                      Style::QuietButton,
                      tab.text,
                      tab.operation});
    // Repeats the place, size and text of the tab because it lies over it; a change to one has to
    // be made to both.
    pieces.push_back({fmt::format("SU_ToggleStates/SU_ToggleState_{}", tab.mark),
                      {x, Y},
                      {Width, Height},
                      Style::Chosen,
                      tab.text,
                      .isHidden = true});
    x += Width + Gap;
  }
  return Below("SU_NavButtons", std::move(pieces));
}

Pieces Item() {
  // The arrows take this whole height, from -0.625 to 0.325, and so fit between the line of text
  // at 0.385 and the item's name at -0.74.
  constexpr float ItemY = -0.15f, ItemHeight = 0.95f;
  // -Middle is the centre of the left half, as Middle is of the right one, which runs from Gap / 2
  // to Edge. SU_NoUpgrades is marked as hidden and the text below it is not, as it goes with its
  // parent.
  return {
      {"SU_NavigateOptions/SU_UpgradeTxt", {-Middle, 0.385f}, {}, Style::Small},
      {"SU_AttachmentImage", {-Middle, ItemY - 0.04f}},  // the picture stands a little higher
      {"SU_NavArrow/SU_NavArrowLeft",
       {-1.51f, ItemY},
       {0.2f, ItemHeight},
       Style::Button,
       "«",
       "toggleRecommendedUpgradeSU_Left"},
      {"SU_NavArrow/SU_NavArrowRight",
       {-0.2f, ItemY},
       {0.2f, ItemHeight},
       Style::Button,
       "»",
       "toggleRecommendedUpgradeSU_Right"},
      {"SU_NoUpgrades", {-Middle, ItemY}, .isHidden = true},
      {"SU_NoUpgrades/SU_NoUpgradesText", {-Middle, ItemY}, {}, Style::Body},
      {"SU_UpgradeVariant/SU_ItemName", {-Middle, -0.74f}, {}, Style::Heading},
      {"SU_PlaneIcon", {-Middle, -0.86f}, {}, Style::Small, "COMES BY PLANE", .isHidden = true},
  };
}

// A level of training is shown as one of five, in the place of the bar that tells what an item changes.
Pieces Effect() {
  constexpr float Levels = -0.2f;
  // On a narrow picture the bar shrinks along: a spread of 0.8 gives 1.4, and a spread of 1 or
  // more gives 1.75.
  const float larger = 1.75f * std::min(1.0f, PictureSpread());  // than the bars of several ratings
  // The bar is placed by its left end, so it starts half its enlarged length before Middle.
  // Dividing by the spread turns that length into the measure of places: at 0.8 it is 1.4 / 2 /
  // 0.8 = 0.875 of StatBars::Length.
  Pieces pieces = {
      {"SU_UpgradeVariant/SU_StatsIncrease/SU_StatisticDiffer",
       {Middle - larger * StatBars::Length / 2 / PictureSpread(), -0.2f},
       .scale = larger},
      {"SU_InfoText/SU_Title_Detail", {Middle, 0.31f}, {}, Style::Heading},
      {"SU_InfoText/SU_IncreaseTitle", {Middle, 0.19f}, {}, Style::Body},
      {"SU_InfoText/SU_Training_PercentageText", {Middle, 0.08f}, {}, Style::Amount},
      {"TrainingPips", {Middle, Levels}, .isHidden = true},
  };
  for (int level = 1; level <= 5; ++level) {
    // Level 3 lies on Middle, level 1 at 0.58 to its left and level 5 at 0.58 to its right. Steps
    // of 0.29 leave 0.02 between the slots, which are 0.27 wide.
    const Vector2 place{Middle + 0.29f * static_cast<float>(level - 3), Levels}, size{0.25f, 0.13f};
    pieces.push_back({fmt::format("TrainingPips/Slot{}", level), place, size + 0.02f, Style::Inset});
    pieces.push_back(
        {fmt::format("TrainingPips/TrainingPipFilledGrey/Filled_Level{}", level), place, size, Style::Icon});
    pieces.push_back(
        {fmt::format("TrainingPips/TrainingPipFilled/Training_Level{}", level), place, size, Style::Accent});
    // The digit is cut from a literal: level 3 takes one character at index 2, "3". That way no
    // string has to be kept alive for the view.
    pieces.push_back({fmt::format("TrainingPips/TrainingPipFilled/Training_Level{}/Upgrade_Text", level),
                      place,
                      {0, 0.07f},
                      Style::Engraved,
                      std::string_view("12345").substr(static_cast<size_t>(level) - 1, 1)});
  }
  return pieces;
}

// The game moves what is left to the middle when there is only one way to pay.
Pieces Prices() {
  // This Middle hides the outer one for the rest of the function. The :: is needed even here,
  // since the new name already counts in its own initialiser and would be read before it has a
  // value.
  constexpr float Middle = ::Middle - 0.011f, Y = -0.79f;
  // Half is the size of one way to pay. Whole is for the two notices, which lie across both
  // buttons and start hidden.
  constexpr Vector2 Half{0.7f, 0.2f}, Whole{1.3f, 0.2f};
  // Each button lies 0.3855 from the place of its own group, cash to the left (-0.4085 + 0.023)
  // and coins to the right (0.4534 - 0.0679). As it is the groups that get moved, a button and its
  // group have to be shifted together. SU_PurchaseButtons is listed outside Below, which would put
  // that name before it once more.
  return Together(
      {{{"SU_SetElements/Text_Fields/SU_UpgradePossibility", {::Middle, -0.54f}, {}, Style::Small},
        {"SU_SetElements/SU_SplitText", {Middle + 0.02f, Y}, {}, Style::Small, "or"}},
       {{"SU_PurchaseButtons", {Middle - 0.4045f, Y}}},
       Below(
           "SU_PurchaseButtons",
           {{"SimpleUgradesCash", {Middle - 0.023f, Y}},
            {"SimpleUgradesCash/Button_BuyWithCash",
             {Middle - 0.4085f, Y},
             Half,
             Style::MainButton,
             "",
             "buyWithCashSU"},
            {"SimpleUgradesCash/Sign", {Middle - 0.66f, Y}, {0.1f, 0.1f}, .material = "Icons/Currency/Notes"},
            {"SimpleUgradesCash/SU_MoneyCost", {Middle - 0.37f, Y}, {}, Style::Engraved},
            {"SimpleUgradesCoins", {Middle + 0.0679f, Y}},
            {"SimpleUgradesCoins/Button_BuyWithCoins",
             {Middle + 0.4534f, Y},
             Half,
             Style::Button,
             "",
             "buyWithCoinsSU"},
            {"SimpleUgradesCoins/Sign", {Middle + 0.2f, Y}, {0.1f, 0.1f}, .material = "Icons/Currency/Coins"},
            {"SimpleUgradesCoins/SU_CoinsCost", {Middle + 0.49f, Y}, {}, Style::Heading},
            {"SimpleUgradesDeliver",
             {Middle, Y},
             Whole,
             Style::Button,
             "ON ITS WAY",
             "GenericUnlockTimeGate",
             .isHidden = true},
            {"SimpleUpgradesPurchased", {Middle, Y}, Whole, Style::Inset, "PURCHASED", .isHidden = true}})});
}

Layout Workshop() {
  // The plate is 1.73 high around -0.105. The line between the halves runs from 0.37 to -0.89, so
  // it starts under the tabs, whose lower edge is at 0.46.
  return {
      "SimpleUpgradesUI",
      Together({{{"Ground", {0, (Top + Bottom) / 2}, {2 * Edge, Top - Bottom}, Style::Panel},
                 {"Ground/Between", {0, -0.26f}, {0.006f, 1.26f}, Style::Mark},
                 LeftText("SU_SetElements/Text_Fields/SU_GunName", {-Edge + Inside, 0.685f}, Style::Heading),
                 RightText("SU_SetElements/SU_ImageLabel/SU_ImageLabelText", {Edge - Inside, 0.685f},
                           Style::Small)},
                Tabs(),
                Item(),
                Effect(),
                Prices()})};
}

// The bars of the menus and of the simulator stay free, and with them the ways out.
Layout Training() {
  // Together they cover -1.05 to 0.81 in height; the shade and the collider both use them and so
  // match.
  constexpr Vector2 BelowBars{0, -0.12f}, Height{0, 1.86f};
  // The four ratings are 0.22 apart. Shown_Incomplete and Shown_Complete have their texts in
  // nearly the same place, so just one of them may show at a time; at first it is the incomplete
  // one.
  const Pieces certificate = {{"Card", {0, 0}, {2.5f, 1.5f}, Style::Panel},
                              {"Title", {0, 0.62f}, {}, Style::Title, "TRAINING CERTIFICATE"},
                              {"Shown_Both/StatReloading", {0, 0.27f}},
                              {"Shown_Both/StatSighting", {0, 0.05f}},
                              {"Shown_Both/StatAccuracy", {0, -0.17f}},
                              {"Shown_Both/StatMastery", {0, -0.39f}},
                              {"Shown_Both/GunName", {0, 0.48f}, {}, Style::Heading},
                              {"Shown_Incomplete/Text",
                               {0, -0.56f},
                               {},
                               Style::Small,
                               "Complete all four courses to be certified on this weapon."},
                              {"Shown_Complete", .isHidden = true},
                              {"Shown_Complete/Text", {0, -0.57f}, {}, Style::Heading, "FULLY CERTIFIED"},
                              // In front of the bars, which have several layers.
                              {"Shown_Both/CertificateCollider", BelowBars, Height, Style::Glass, "",
                               "OnCertificateColliderInput", .isHidden = true, .takesEnter = true}};
  // The hint stands under the collider and so appears along with it. It is listed outside Below
  // and therefore spells out its path from Alignment on. BACK starts at -0.78, just under the
  // card's edge at -0.75.
  return {
      "TrainingPopup",
      Together(
          {{{"BackgroundAnimator_TUP/TUP_ScreenDarken", BelowBars, Height, Style::Shade}},
           Below("Alignment", certificate),
           {{"Alignment/Shown_Both/CertificateCollider/Hint", {0, -0.68f}, {}, Style::Small, "TAP TO GO ON"},
            {"TRPP_CERTTXT",
             {0, -0.86f},
             {0.9f, 0.16f},
             Style::QuietButton,
             "BACK",
             "DismissTrainingPopUp",
             .isUnseen = true}}})};
}

}  // namespace

// Without the :: the name would mean this very function, as its own scope is searched first.
std::vector<Layout> layouts::Workshop() { return {::Workshop(), Training()}; }
