/*
 * Builds the list of popups afresh from the menu's present fields on each call, and looks up a row
 * by its panel type. A row pairs a popup's object with the menu method that closes it for the back
 * key, and with extras such as a background panel or the mark that a tap pays. The order of the
 * rows is the order in which the back key closes them, so a new row's place matters. FindPopup
 * searches the same list, so a row with a type serves both uses.
 */
#include "game/PopupTable.h"

#include <algorithm>

std::vector<Popup> AllPopups(const MenuInterface& menu) {
  using M = MenuInterface;
  using enum PanelType;
  // Rows marked so can't be found by FindPopup, as an empty optional equals no PanelType. They are
  // here for callers that go through the whole list.
  constexpr auto Other = std::nullopt;
  // Dialogue and DialoguePurchase share one object, dpwPopup, and differ in whether a tap pays, so
  // a walk through the list meets that object twice. A row without a close method leaves the back
  // key to what lies below.
  return {
      {Other, menu.glpPopup, &M::GenericLargePopupOkay},  // may cover all others
      {Achievement, menu.achievementPanel, &M::CloseAchievement},
      {AmmoBox, menu.ammoBoxPanel, &M::CloseAmmoBoxWarning, {.sells = true}},
      {AttachPurchase, menu.attachPurchPopup, &M::DismissAttachPurch, {.sells = true}},
      {ScreenShotConfirm, menu.screenShotConfirm, &M::ScreenshotCancel},
      {DealerPurchase, menu.dealerPurchPopup, &M::DealerCancelReset, {.sells = true}},
      {Dialogue, menu.dpwPopup, &M::CloseDialogueCorrectly},
      {DialoguePurchase, menu.dpwPopup, &M::CloseDialogueCorrectly, {.sells = true}},
      {Other, menu.drpPopup, &M::CloseDailyRewardsPopup},
      {Generic, menu.genericPopup, &M::CloseGenericPopup},
      {InviteFriend, menu.inviteFriendPanel, &M::InviteFriendCancel},
      {Other, menu.levelUpPopup, &M::LevelUpCollect},
      {LoginViaEmailUsername,
       menu.loginViaEmailUsernamePopup,
       &M::UsernameBack,
       {.background = menu.loginEmailUsernamePanelBackground}},
      {Other, menu.OptionsConfirmRestart, &M::CloseOptionConfirmation},
      {Purchase, menu.purchaseConfirmationPanel, &M::CancelPurchase, {.sells = true}},
      {RangeTutorial, menu.rangeTutorialPopup, &M::CloseTutorialPopupCorrectly},
      {RangeTutorialThin, menu.rangeTutorialPopupThin, &M::CloseTutorialPopupCorrectly},
      {Screenshot, menu.screenshotPopup, &M::ScreenshotCancel},
      {SimOptions, menu.simOptionsPopup, &M::ExitSimulatorMenu},
      {SimWeapons,
       menu.purchaseWeaponSimConfirmation,
       &M::HideSimGunPurchase,
       {.sells = true, .stays = true}},
      {SpeechBubble, menu.speechPopup, &M::SpeechPopupPressed},
      {SimpleUpgrade, menu.popup_SU, &M::CancelSimpleUpgradePurchase, {.sells = true}},
      {Other, menu.tpdPopup, &M::EndTournamentPopup},
      {TimeGate,
       menu.timegatePopup,
       &M::CloseTimeGate,
       {.background = menu.timegatePanelBackground, .sells = true}},
      {Other, menu.timegateUnlockPopup, &M::CloseGateUnlock},

      // The key goes on to the tab bar's button.
      {ChallengeComing,
       menu.challengeComingSoon,
       nullptr,
       {.background = menu.challengeComingSoonBackground}},
      {ChallengeSent, menu.cspPopup},
      {InviteSent, menu.ispPopup},
      {LoginMerge, menu.loginMergePanel},
      {LoginOffline, menu.loginOffline},
      {LoginSelection, menu.loginSelectionPopup, nullptr, {.background = menu.loginPanelBackground}},
      {LoginViaEmail, menu.loginViaEmailPopup, nullptr, {.background = menu.loginEmailPanelBackground}},
      {LoginViaEmailPassword,
       menu.loginViaEmailPasswordPopup,
       nullptr,
       {.background = menu.loginEmailPasswordPanelBackground}},
      {Other, menu.trainingPopup},
      {Other, menu.progMergePanel},
      {Other, menu.imageProccessPopup},
  };
}

std::optional<Popup> FindPopup(PanelType type, const MenuInterface& menu) {
  const std::vector<Popup> popups = AllPopups(menu);
  // Gives the first row of that type, so a second row with the same type would not be reached.
  const auto found = std::ranges::find(popups, type, &Popup::type);
  // The row is copied out, because the list it lies in ends with this call.
  return found == popups.end() ? std::nullopt : std::optional(*found);
}
