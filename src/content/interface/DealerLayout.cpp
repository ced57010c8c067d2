/*
 * Describes the dealer's screen and the popups around buying, ammunition, delivery, invitations
 * and daily rewards as plain lists of pieces. Nothing is created here: each function returns a
 * Layout, and Dealer hands them all over together. The popups that ask for cash or coins share
 * Question, which places their pieces from a few names and sizes. Paths name the objects and their
 * parents, while places count from the middle of the picture and not from the parent. Pieces
 * without a text leave it to be filled in.
 */
#include "content/interface/Pieces.h"

namespace {

using Anchor = TextStyle::Anchor;

// Around the dealer's weapons. Below stands what the weapon costs, and under that the lists.
Layout Shop() {
  // The buttons end at -0.645 and the lists begin at -0.69, so there is little room to move one
  // without the other.
  constexpr float Y = -0.55f, ListY = -0.83f;
  // Two halves at 0.35 to either side leave a gap of 0.1 for the "or" between them and reach out
  // to 0.65. The signs aside start at 0.7, just beyond.
  constexpr Vector2 Whole{1.2f, 0.19f}, Half{0.6f, 0.19f}, Aside{0.22f, 0.08f};
  // The plate spans -1.7 to -0.7, and the texts on it start at -1.63. The button for the ratings
  // has no text of its own: its word and its arrow are separate pieces below it in the path, with
  // places that must be moved along with it.
  const Pieces top = {
      {"Plate_Name", {-1.2f, 0.535f}, {1, 0.45f}, Style::Panel},
      {"DEALER_GunName",
       {-1.63f, 0.68f},
       {0.87f, 0.115f},
       Style::Title,
       .anchor = Anchor::MiddleLeft,
       .shrinks = true},
      LeftText("DEALER_GunType", {-1.63f, 0.57f}, Style::Body),
      {"Pack_Logos/DEALER_ALLIEDLOGO",
       {-0.46f, 0.7f},
       {0.44f, 0.12f},
       Style::Accent,
       "ALLIED",
       .isHidden = true},
      {"BtnStandStats/Button_Stats",
       {-1.43f, 0.4f},
       {0.44f, 0.13f},
       Style::QuietButton,
       "",
       "DealerOpenStats"},
      {"BtnStandStats/Button_Stats/DUI_HideText",
       {-1.46f, 0.4f},
       {0, ButtonTextHeight()},
       Style::Heading,
       "INFO"},
      {"BtnStandStats/Button_Stats/DUI_Arrow_Icon_Stats", {-1.27f, 0.4f}, {}, Style::Heading, "»"},
      {"StatLeftAligner/DUI_StatsPanelLeft",
       {-1.2f, 0.02f},
       {1, 0.54f},
       Style::Panel,
       .comesFrom = {-1.2f, 0}},
      {"StatLeftAligner/DUI_StatsPanelLeft/DEALER_GunDescription_Stats",
       {-1.63f, 0.23f},
       {0.88f, 0.052f},
       Style::Body,
       .anchor = Anchor::UpperLeft},
      {"StatsRightAligner/Plate", {1.4f, 0.41f}, {0.6f, 0.7f}, Style::Panel},
      {"StatsRightAligner/DUI_StatsPanelRight", {1.16f, 0.69f}}};
  // Where cash or coins alone will do, the other half goes and this one moves to the middle.
  const Pieces prices = {
      {"DEALER_BuyCash/Button_BuyWithCash",
       {-0.35f, Y},
       Half,
       Style::MainButton,
       "",
       "DealerPurchaseCashButton"},
      {"DEALER_BuyCash/Sign", {-0.55f, Y}, {0.1f, 0.1f}, .material = "Icons/Currency/Notes"},
      {"DEALER_BuyCash/DEALER_MoneyCost", {-0.31f, Y}, {}, Style::Engraved},
      {"DEALER_BuyCash/dealer_plane",
       {-0.35f, Y + 0.13f},
       {0, 0.055f},
       Style::Body,
       "COMES BY PLANE",
       .isHidden = true,
       .hasShadow = true},
      {"DEALER_OrText", {0, Y}, {0, 0.055f}, Style::Body, "or", .hasShadow = true},
      {"DEALER_BuyCoin/Button_BuyWithCoins",
       {0.35f, Y},
       Half,
       Style::Button,
       "",
       "DealerPurchaseCoinsButton"},
      {"DEALER_BuyCoin/DEALER_CoinsCost", {0.35f, Y}, {}, Style::Heading},
      {"DEALER_NotForSale", {0, Y}, Whole, Style::Notice, "NOT FOR SALE", .isHidden = true}};
  // The gift, the button to equip, the one for a delivery and the notice among the prices all lie
  // at the same place as the prices themselves, so only one of them may be on view at a time. The
  // same holds for the two lists, of kinds and of weapons. The gift has an entry for its parent
  // too, so that hiding the parent hides the button.
  const Pieces bottom = {
      {"BtnStandWpnInfo/DEALER_BuyGift", {0, Y}, .isHidden = true},
      {"BtnStandWpnInfo/DEALER_BuyGift/Button_BuyGift",
       {0, Y},
       Whole,
       Style::MainButton,
       "Collect Free Weapon",
       "DealerGiftButton"},
      {"BtnStandBuy/DEALER_PURCH_BTN", {0, Y}, Whole, Style::MainButton, "", "DealerEquip", .isUnseen = true},
      {"DEALER_DELIVER_BTN",
       {0, Y},
       Whole,
       Style::Button,
       "ON ITS WAY",
       "GenericUnlockTimeGate",
       .isUnseen = true},
      {"DEALER_ONSALE", {0.81f, Y}, Aside, Style::Accent, "SALE", .isUnseen = true},
      {"DEALER_NEWITEM", {-0.81f, Y}, Aside, Style::Accent, "NEW", .isHidden = true},
      {"DEALER_AlternateUnlockInfo",
       {0, Y + 0.2f},
       {0, 0.055f},
       Style::Body,
       "A SPECIAL FINISH WITH BETTER RATINGS",
       .isHidden = true,
       .hasShadow = true},
      {"ScrollList_DealerCategory", {0, ListY}, {DealersListWidth, 0.28f}, Style::List},
      {"ScrollList_DealerWeapons", {0, ListY}, {DealersListWidth, 0.28f}, Style::List},
      {"DUIDEALER_Back", {-1.48f, -0.585f}, {0.44f, 0.13f}, Style::QuietButton, "KINDS", .isHidden = true}};
  // The paths within each group are written without their beginning, which Below puts in front.
  // The prices get a parent of their own, so they can be shown or hidden apart from the rest of
  // the bottom panel.
  return {"DealerUI", Together({Below("DEALER_TopPanel", top),
                                Below("DEALER_BottomPanel/BtnStandWpnInfo/DEALER_ButtonGroup", prices),
                                Below("DEALER_BottomPanel", bottom),
                                {{"BtnStatArrowLeft/Button_ArrowLeft",
                                  {-1.58f, -0.36f},
                                  {0.24f, 0.24f},
                                  Style::QuietButton,
                                  "«",
                                  "DealerPrevCase"},
                                 {"BtnStatArrowRight/Button_ArrowRight",
                                  {1.58f, -0.36f},
                                  {0.24f, 0.24f},
                                  Style::QuietButton,
                                  "»",
                                  "DealerNextCase"},
                                 {"View",
                                  {-0.97f, 0.4f},
                                  {0.44f, 0.13f},
                                  Style::QuietButton,
                                  "VIEW",
                                  "DealerToggleFullscreen"}}})};
}

// One way to pay: a button, and the price above it.
struct Payment {
  // Paths of the three pieces. They may lie under a common parent or under the button itself;
  // their places are the same either way.
  std::string button, amount, icon;
  // Empty when the layout names nothing for the button to do; only the dealer's own weapons fill
  // it in.
  std::string_view operation = "";
};

// The functions below fill this in by position and not by name, so a new or moved field changes
// what their values mean. Fields with defaults have to stay at the end.
struct Purchase {
  // These don't own their text. All callers hand in literals, which live as long as the program.
  std::string_view popup, title, cancel;
  std::string shade;
  std::string name, description;  // of what is for sale
  Payment cash, coins;
  float height = 1.1f;  // what exceeds this is room below the title
  float aside = 0.4f;   // the two ways to pay, from the middle; 0 when only one is ever shown
};

// The pieces stand on the lower edge of the card, so a higher card only gains room under its
// title. For a height of 1.1 the edge is at -0.55, which puts the buttons at -0.37, the prices at
// -0.16, the description at 0.05 and the name at 0.24. Pieces in "more" are not shifted: their
// places count from the middle as usual.
Layout Question(const Purchase& purchase, Pieces more = {}) {
  const Vector2 size{2, purchase.height};
  const float bottom = -size.y / 2;
  // Without a description the name moves down from 0.79 to 0.62 above the edge, to close most of
  // the gap.
  const bool isDescribed = !purchase.description.empty();
  Pieces pieces = {Cross({0, 0}, size, purchase.cancel),
                   {purchase.name, {0, bottom + (isDescribed ? 0.79f : 0.62f)}, {}, Style::Heading}};
  if (isDescribed) {
    pieces.push_back({purchase.description, {0, bottom + 0.6f}, {1.7f, 0.055f}, Style::Body});
  }
  // Adds one way to pay. The icon covers x - 0.19 to x - 0.09, and the amount starts at x - 0.06
  // and grows to the right, so a long price doesn't run into the icon.
  const auto add = [&](const Payment& payment, float x, Style style, std::string_view material,
                       std::string_view text) {
    pieces.push_back({payment.button, {x, bottom + 0.18f}, {0.76f, 0.18f}, style, text, payment.operation});
    pieces.push_back({payment.icon, {x - 0.14f, bottom + 0.39f}, {0.1f, 0.1f}, .material = material});
    pieces.push_back(LeftText(payment.amount, {x - 0.06f, bottom + 0.39f}, Style::Amount));
  };
  // At 0.4 to either side, buttons 0.76 wide leave 0.04 between them. At 0 both ways to pay lie on
  // top of each other, and one has to be hidden.
  add(purchase.cash, -purchase.aside, Style::MainButton, "Icons/Currency/Notes", "PAY CASH");
  add(purchase.coins, purchase.aside, Style::Button, "Icons/Currency/Coins", "PAY COINS");
  // The pieces are moved out here, so nothing may be added to them after this.
  return {purchase.popup,
          Together({Card(purchase.shade, {0, 0}, size, purchase.title), std::move(pieces), std::move(more)})};
}

// Both ways to pay share the middle. The height is the default one and is spelled out only because
// the distance aside comes after it.
Layout DealersWeapon() {
  return Question({"DealerPurchaseConfirmation",
                   "NEW WEAPON",
                   "DealerCancelReset",
                   "BackgroundAnimator_DPC",
                   "ScreenBottomAlign/DPC_PurchGunNameLabel",
                   "ScreenBottomAlign/DPC_Pur2Label",
                   {"ScreenBottomAlign/DPC_PurchBtnA", "ScreenBottomAlign/DPC_CashCost",
                    "ScreenBottomAlign/Button_NotesIcon", "DealerPurchaseCash"},
                   {"ScreenBottomAlign/DPC_PurchBtnB", "ScreenBottomAlign/DPC_CoinsCost",
                    "ScreenBottomAlign/Button_CoinsIcon", "DealerPurchaseCoins"},
                   1.1f,
                   0});
}

// Keeps the default height and distance, so both ways to pay stand side by side. Price and icon
// hang under their button in the path and so go with it when it is hidden, though they are placed
// above it.
Layout SimulatorWeapon() {
  return Question(
      {"SimulatorWeaponConfirmation",
       "NEW WEAPON",
       "HideSimGunPurchase",
       "SIMW_ScreenBottomAlign/BackgroundAnimator_SIMW",
       "SIMW_ScreenBottomAlign/SIMW_PurchGunNameLabel",
       "SIMW_ScreenBottomAlign/SIMW_Pur2Label",
       {"SIMW_ScreenBottomAlign/SIMW_PurchBtnA", "SIMW_ScreenBottomAlign/SIMW_PurchBtnA/SIMW_DPC_CashCost",
        "SIMW_ScreenBottomAlign/SIMW_PurchBtnA/Icon"},
       {"SIMW_ScreenBottomAlign/SIMW_PurchBtnB", "SIMW_ScreenBottomAlign/SIMW_PurchBtnB/SIMW_CoinsCost",
        "SIMW_ScreenBottomAlign/SIMW_PurchBtnB/Icon"}});
}

// Has no description, hence the empty text and a card lower by 0.15. As for the dealer's weapons,
// the two ways to pay lie on one spot.
Layout Upgrade() {
  return Question({"SUPurchaseConfirmation",
                   "BUY THIS?",
                   "CancelSimpleUpgradePurchase",
                   "BackgroundAnimator_SUPC",
                   "ScreenBottomAlign/SUPC_PurchGunNameLabel",
                   "",
                   {"ScreenBottomAlign/SUPC_PurchBtnA", "ScreenBottomAlign/SUPC_CashCost",
                    "ScreenBottomAlign/SUPC_PurchBtnA/Icon"},
                   {"ScreenBottomAlign/SUPC_PurchBtnB", "ScreenBottomAlign/SUPC_CoinsCost",
                    "ScreenBottomAlign/SUPC_PurchBtnB/Icon"},
                   0.95f,
                   0});
}

// Its two groups move to the middle when there is only one way to pay.
Layout Attachment() {
  // 0.56 higher than usual, for a picture and two sliders. The lower edge is at -0.83, so the
  // prices are at -0.44, and the "or" is set to that same height by hand: whoever changes the
  // height of the card must move it too.
  return Question({"AttachmentPurchaseConfirmation",
                   "BUY THIS?",
                   "DismissAttachPurch",
                   "BackgroundAnimator_APC",
                   "ScreenBottomAlign/APC_PurchGunNameLabel",
                   "ScreenBottomAlign/APC_Pur2Label",
                   {"ScreenBottomAlign/APC_CashGroup/APC_PurchBtnA",
                    "ScreenBottomAlign/APC_CashGroup/APC_CashCost", "ScreenBottomAlign/APC_CashGroup/Icon"},
                   {"ScreenBottomAlign/APC_CoinGroup/APC_PurchBtnB",
                    "ScreenBottomAlign/APC_CoinGroup/APC_CoinsCost", "ScreenBottomAlign/APC_CoinGroup/Icon"},
                   1.66f},
                  Below("ScreenBottomAlign", {{"APC_OrLabel", {0, -0.44f}, {}, Style::Small, "or"},
                                              {"APC_ImageBkg", {-0.56f, 0.3f}, {0.5f, 0.54f}, Style::Inset},
                                              {"APC_ImageBkg/APC_ImagePlacementHelper", {-0.56f, 0.3f}},
                                              {"APC_SliderTop", {0, 0.42f}},
                                              {"APC_SliderBottom", {0, 0.16f}}}));
}

// Has one price and one button to buy, whichever the currency, so it doesn't use Question and
// places its pieces from the middle. Name, description, weapon and price are empty here.
Layout StoreItem() {
  constexpr Vector2 Size{1.8f, 1};
  return {
      "PurchaseConfirmation",
      Together(
          {Card("Shade", {0, 0}, Size, "BUY THIS?"),
           {{"Text-Name", {0, 0.2f}, {}, Style::Heading},
            {"Text-Description", {0, 0.075f}, {1.6f, 0.055f}, Style::Body},
            {"Text-Weapon", {0, -0.01f}, {1.6f, 0}, Style::Small, .shrinks = true},  // for which it is bought
            {"Text-Price", {0, -0.12f}, {}, Style::Amount},
            {"Button-Purchase", {-0.41f, -0.33f}, {0.78f, 0.18f}, Style::MainButton, "BUY"},
            {"Button-Cancel", {0.41f, -0.33f}, {0.78f, 0.18f}, Style::Button, "CANCEL", "CancelPurchase"}}})};
}

// Whoever has the word, at the left edge of a plate.
Pieces Speaker(std::string_view label, std::string_view name = "") {
  // The portrait spans -1.03 to -0.55, which suits a card 2.2 wide with its edge at -1.1. The
  // label is both the path of the text and the way to find it; an empty name leaves the text to be
  // set later.
  return {{"Portrait",
           {-0.79f, 0.01f},
           {0.48f, 0.6f},
           Style::Icon,
           .material = "Materials/Material-CharacterPopUp"},
          {std::string(label), {-0.79f, -0.36f}, {}, Style::Small, name}};
}

// The bottom row has two uses: the wait for the next round, with its label and time, or the button
// to invite a friend. They overlap, since the button spans the whole row, so only one of them can
// be on view.
Layout Ammunition() {
  constexpr Vector2 Size{2.2f, 1.1f};
  // The middle of what is right of the portrait. Rows 1.3 wide run from -0.38 to 0.92, and the
  // field for the wait ends at 0.92 as well.
  constexpr float X = 0.27f;
  return {
      "AmmoBoxPopup",
      Together({Card("BackgroundAnimator_ABP", {0, 0}, Size, "AMMUNITION"),
                Speaker("ABPH_ImageLabelText"),
                {Cross({0, 0}, Size, "CloseAmmoBoxWarning"),
                 {"Text",
                  {X, 0.17f},
                  {1.3f, 0},
                  Style::Body,
                  "Every run takes rounds out of your box. It fills up by itself, or right now:"},
                 {"ABP-Button-Refill", {X, -0.08f}, {1.3f, 0.19f}, Style::MainButton, "", "RefillAmmoBox"},
                 {"ABPH_CoinIcon",
                  {X - 0.17f, -0.08f},
                  {0.1f, 0.1f},
                  Style::Icon,
                  .material = "Icons/Currency/Coins"},
                 LeftText("Name_Wait", {X - 0.65f, -0.34f}, Style::Body, "Next round:"),
                 {"ABP-Button-Wait", {X + 0.28f, -0.34f}, {0.74f, 0.15f}, Style::Inset},
                 {"ABP-Button-Invite", {X, -0.34f}, {1.3f, 0.15f}, Style::Button, "INVITE A FRIEND"}}})};
}

// The countdown stands above the button to wait.
Layout Delivery() {
  // The buttons are 0.7 wide around -0.1 and 0.64, so they run from -0.45 to 0.25 and from 0.29 to
  // 0.99. Those are also the ends of the plate above, which is 1.44 wide around X.
  constexpr float X = 0.27f, Now = X - 0.37f, Wait = X + 0.37f;
  return {
      "TimeGatePopup",
      Together(
          {Card("BackgroundAnimator_TG", {0, 0}, {2.2f, 1.4f}, "ON ITS WAY"),
           Speaker("Speaker", "DELIVERY PILOT"),
           {{"Plate", {X, 0.23f}, {1.44f, 0.42f}, Style::Inset},
            {"Picture", {X, 0.23f}, {}, Style::Point},
            {"ScreenBottomAlign/Item", {X, -0.04f}, {1.4f, 0}, Style::Heading, .shrinks = true},
            {"Text", {X, -0.14f}, {1.5f, 0}, Style::Body, "For coins, our pilot brings it at once."},
            {"ScreenBottomAlign/Icon",
             {Now - 0.05f, -0.27f},
             {0.1f, 0.1f},
             .material = "Icons/Currency/Coins"},
            {"ScreenBottomAlign/TG_CoinCost", {Now + 0.05f, -0.27f}, {}, Style::Amount},
            {"Now", {Now, -0.47f}, {0.7f, 0.18f}, Style::MainButton, "DELIVER NOW", "UnlockTimeGateCoins"},
            {"Wait", {Wait, -0.47f}, {0.7f, 0.18f}, Style::Button, "I CAN WAIT", "CloseTimeGate"}}})};
}

// There is only one answer, so the enter key gives it too. The picture is a mere point on the
// plate, where something can be put.
Layout Arrival() {
  return {"TimeGateTimeUpConfirmation",
          Together({Card("BackgroundAnimator_TGC", {0, 0}, {2, 1.4f}, "DELIVERED"),
                    {{"Plate", {0, 0.2f}, {1.8f, 0.48f}, Style::Inset},
                     {"Picture", {0, 0.2f}, {}, Style::Point},
                     {"ScreenBottomAlign/TGC_PurchGunNameLabel",
                      {0, -0.13f},
                      {1.8f, 0},
                      Style::Heading,
                      .shrinks = true},
                     {"ScreenBottomAlign/TGC_UnlockGunLabel", {0, -0.25f}, {}, Style::Body},
                     {"Okay",
                      {0, -0.49f},
                      {0.8f, 0.18f},
                      Style::MainButton,
                      "OKAY",
                      "CloseGateUnlock",
                      .takesEnter = true}}})};
}

// Offers only the way back. The first text is empty and has its own parent in the path.
Layout Invitation() {
  return {
      "InviteFriendPopup",
      Together(
          {Card("BackgroundAnimator_IFP", {0, 0}, {2, 0.9f}, "INVITE A FRIEND"),
           {{"IFP_ImagePlacementHelper/InviteFriendsTextName", {0, 0.18f}, {}, Style::Small},
            {"Text", {0, 0.03f}, {1.7f, 0}, Style::Body, "Shooting is more fun when somebody keeps score."},
            {"Cancel", {0, -0.27f}, {0.8f, 0.18f}, Style::Button, "CANCEL", "InviteFriendCancel"}}})};
}

// Five columns, one for each day, on one card. Each holds a plate, a heading, a price, a picture
// of the reward and three pieces for the state of the day.
Layout DaysReward() {
  Pieces pieces = {{"Reward_Header/Footer",
                    {0, -0.5f},
                    {},
                    Style::Body,
                    "You missed a day. Paying takes you back to where you were."}};
  for (int day = 1; day <= 5; ++day) {
    // Day 3 is in the middle and the others 0.5 apart, from -1 to 1. Plates 0.48 wide leave 0.02
    // between them, and the outer ones end at 1.24, within the card's 1.3.
    const float x = 0.5f * static_cast<float>(day - 3);
    // Day 2 gives "Group_2_DRW/Group_2", to which the pieces add their own endings, as in
    // "Group_2_DRW/Group_2_Plate". So all pieces of a day are siblings under "Group_2_DRW".
    const std::string group = fmt::format("Group_{0}_DRW/Group_{0}", day);
    const Vector2 button{0.42f, 0.15f};
    // The sign for later and the buttons to fix and to collect share one place. Only the sign is
    // to be seen at first; whoever shows a button has to take the sign away.
    pieces.insert(
        pieces.end(),
        {{group + "_Plate", {x, 0}, {0.48f, 0.78f}, Style::Inset},
         {group + "_Heading", {x, 0.335f}, {0, 0.056f}, Style::Body},
         {group + "_RewardPrice", {x, -0.1f}, {0.44f, 0.072f}, Style::Amount, .shrinks = true},
         {group + "_Future", {x, -0.28f}, button, Style::Sign, "LATER"},
         {group + "_Fix", {x, -0.28f}, button, Style::Button, "", "FixDailyReward", .isUnseen = true},
         {group + "_Collect",
          {x, -0.28f},
          button,
          Style::MainButton,
          "COLLECT",
          "ClaimDailyReward",
          .isUnseen = true,
          .takesEnter = true}});
    // One more bundle each day. The last one brings either cash or coins.
    const bool isMystery = day == 5;
    // Days 1 to 4 get as many bundles as their number, each 0.033 above the last and 0.012 to the
    // other side, like a loose pile. Day 4 thus has "_Cash0" to "_Cash3", the top one at 0.189.
    // Day 5 has one bundle, moved left to make room for the coins.
    for (int bundle = 0; bundle < (isMystery ? 1 : day); ++bundle) {
      const float aside = isMystery ? -0.08f : bundle % 2 == 0 ? 0.012f : -0.012f;
      pieces.push_back({fmt::format("{}_Cash{}", group, bundle),
                        {x + aside, 0.09f + 0.033f * static_cast<float>(bundle)},
                        {0.24f, 0.24f},
                        .material = "Icons/Currency/Notes"});
    }
    // Both pictures of the last day are there from the start, side by side, under paths of their
    // own.
    if (isMystery)
      pieces.push_back(
          {group + "_Coins", {x + 0.1f, 0.11f}, {0.19f, 0.19f}, .material = "Icons/Currency/Coins"});
  }
  return {"DailyRewardPopup", Together({Card("Shade", {0, 0}, {2.6f, 1.24f}, "DAILY REWARD"),
                                        Below("ScreenBottomAlign", std::move(pieces))})};
}

}  // namespace

// Makes all eleven layouts anew at each call. A popup added above is only known outside once it is
// listed here, as the functions are local to this place.
std::vector<Layout> layouts::Dealer() {
  return {Shop(),       DealersWeapon(), SimulatorWeapon(), Upgrade(),    Attachment(), StoreItem(),
          Ammunition(), Delivery(),      Arrival(),         Invitation(), DaysReward()};
}
