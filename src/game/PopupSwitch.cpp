#include "game/PopupSwitch.h"

#include "catalogue/Attachment.h"
#include "catalogue/AttributeUpgrade.h"
#include "catalogue/Weapon.h"
#include "device/AudioHandler.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "game/MenuInterface.h"
#include "game/MenuSceneHandler.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"
#include "state/InterfaceFlags.h"
#include "upgrades/ItemIcon.h"

namespace {

using M = MenuInterface;

// A popup and the background that comes and goes with it. Some types have none.
struct Popup {
  Ref<TwoStatePanel> panel, background = nullptr;
};

Popup PopupOf(PanelType type, const M& menu) {
  switch (type) {
    case PanelType::Achievement:
      return {menu.achievementPanel};
    case PanelType::ChallengeComing:
      return {menu.challengeComingSoon, menu.challengeComingSoonBackground};
    case PanelType::ScreenShotConfirm:
      return {menu.screenShotConfirm};
    case PanelType::TimeGate:
      return {menu.timegatePopup, menu.timegatePanelBackground};
    case PanelType::SimWeapons:
      return {menu.purchaseWeaponSimConfirmation};
    case PanelType::AmmoBox:
      return {menu.ammoBoxPanel};
    case PanelType::Dialogue:
    case PanelType::DialoguePurchase:
      return {menu.dpwPopup};
    case PanelType::Generic:
      return {menu.genericPopup};
    case PanelType::InviteFriend:
      return {menu.inviteFriendPanel};
    case PanelType::Purchase:
      return {menu.purchaseConfirmationPanel};
    case PanelType::Screenshot:
      return {menu.screenshotPopup};
    case PanelType::DealerPurchase:
      return {menu.dealerPurchPopup};
    case PanelType::SimOptions:
      return {menu.simOptionsPopup};
    case PanelType::AttachPurchase:
      return {menu.attachPurchPopup};
    case PanelType::LoginSelection:
      return {menu.loginSelectionPopup, menu.loginPanelBackground};
    case PanelType::LoginViaEmail:
      return {menu.loginViaEmailPopup, menu.loginEmailPanelBackground};
    case PanelType::LoginViaEmailPassword:
      return {menu.loginViaEmailPasswordPopup, menu.loginEmailPasswordPanelBackground};
    case PanelType::LoginViaEmailUsername:
      return {menu.loginViaEmailUsernamePopup, menu.loginEmailUsernamePanelBackground};
    case PanelType::LoginOffline:
      return {menu.loginOffline};
    case PanelType::SimpleUpgrade:
      return {menu.popup_SU};
    case PanelType::RangeTutorial:
      return {menu.rangeTutorialPopup};
    case PanelType::ChallengeSent:
      return {menu.cspPopup};
    case PanelType::LoginMerge:
      return {menu.loginMergePanel};
    case PanelType::SpeechBubble:
      return {menu.speechPopup};
    case PanelType::RangeTutorialThin:
      return {menu.rangeTutorialPopupThin};
    case PanelType::InviteSent:
      return {menu.ispPopup};
    default:
      return {};
  }
}

// And the purchase block of the dialogue.
void SwitchOffPopups(const M& menu) {
  const Ref<Component> popups[] = {menu.ammoBoxPanel,
                                   menu.achievementPanel,
                                   menu.screenshotPopup,
                                   menu.screenShotConfirm,
                                   menu.inviteFriendPanel,
                                   menu.genericPopup,
                                   menu.dealerPurchPopup,
                                   menu.dpwPurchaseButton,
                                   menu.dpwPopup,
                                   menu.purchaseConfirmationPanel,
                                   menu.simOptionsPopup,
                                   menu.attachPurchPopup,
                                   menu.loginSelectionPopup,
                                   menu.loginOffline,
                                   menu.loginViaEmailPopup,
                                   menu.loginViaEmailPasswordPopup,
                                   menu.loginViaEmailUsernamePopup,
                                   menu.rangeTutorialPopup,
                                   menu.rangeTutorialPopupThin,
                                   menu.popup_SU,
                                   menu.cspPopup,
                                   menu.ispPopup,
                                   menu.loginMergePanel,
                                   menu.speechPopup,
                                   menu.timegatePopup,
                                   menu.challengeComingSoon};
  for (const Ref<Component>& popup : popups) {
    if (popup) popup->object->SetActive(false);
  }
}

bool IsAmmunition(Row<StoreItem> item) {
  const auto upgrade = item.As<AttributeUpgrade>();
  return upgrade && upgrade->upgradeType == UpgradeType::AmmunitionType;
}

// Where a single tap pays.
bool Sells(PanelType type) {
  switch (type) {
    case PanelType::AmmoBox:
    case PanelType::AttachPurchase:
    case PanelType::DealerPurchase:
    case PanelType::DialoguePurchase:
    case PanelType::Purchase:
    case PanelType::SimpleUpgrade:
    case PanelType::SimWeapons:
    case PanelType::TimeGate:
      return true;
    default:
      return false;
  }
}

void PlaceIcon(Ref<SceneObject> holder, const std::string& path, Row<StoreItem> item) {
  for (const Ref<SceneObject>& former : holder->Children()) Destroy(former);
  const Ref<SceneObject> icon = Instantiate(Resources::LoadTemplate(path), holder);
  if (!icon) return;
  icon->SetLocalPosition(Zero);
  icon->SetLocalScale(One * 0.95f);
  for (const Ref<SceneObject>& part : icon->Children()) part->SetActive(false);
  const std::string_view shown = IsAmmunition(item)              ? "Ammo_Icon"
                                 : ItemIcon::IsNativeLevel(item) ? "Plus"
                                                                 : "";
  if (const auto part = icon->Find(shown)) part->SetActive(true);
}

void FillPurchaseBlock(M& menu, Row<StoreItem> item) {
  menu.dpwPurchaseObject->SetActive(true);
  menu.dpwPurchaseButton->data = item;
  menu.dpwPurchaseButton->changed.Set({&menu, &M::BeginDialoguePurchase});
  menu.dpwPurchaseText->SetText(item->descriptionOfItem);
  menu.dpwPurchasePrice->SetText(std::to_string(item->coinPriceOfItem));
}

}  // namespace

void PopupSwitch::HandlePopUp(PanelType panelType, bool bringIn) {
  static StoreItem none(TypeOfItem::NoType);
  Start(HandlePopUp(panelType, bringIn, &none));
}

Routine PopupSwitch::HandlePopUp(PanelType panelType, bool bringIn, Row<StoreItem> storeItem) {
  const Ref<M> menu = M::selfReference;
  InterfaceFlags::popUpActive = bringIn;
  if (bringIn) {
    activePopUp = panelType;
    // A flight goes on behind its photo.
    const bool endsFlight = panelType != PanelType::Screenshot;
    if (endsFlight && menu->showcaseHandler && GameFlow::SHOWCASEMODE == ShowcaseMode::Animated) {
      menu->showcaseHandler->ReturnToPreviousMode();
    }
  }
  const std::string icon = GameFlow::CURRENTGAMEMODE == GameMode::Upgrades ? "" : ItemIcon::PathOf(storeItem);
  if (bringIn) SwitchOffPopups(*menu);

  const auto [panel, background] = PopupOf(panelType, *menu);
  if (!panel) co_return;
  if (!bringIn) {
    panel->Dismiss();
    if (background) background->Dismiss();
    co_return;
  }

  if (panelType == PanelType::InviteSent) AudioHandler::PlayUISound(AudioHandler::aUIWhoosh);
  if (panelType == PanelType::DialoguePurchase) FillPurchaseBlock(*menu, storeItem);
  if (panel->object->IsActive()) co_return;
  panel->object->SetActive(true);
  co_await NextFrame();
  // Meanwhile another popup may have come, or it isn't wanted any more.
  if (!panel->object->IsActive() || panel->IsLeaving()) co_return;

  if (!icon.empty() && panelType == PanelType::AttachPurchase && menu->attachImagePlacement) {
    DebugLog("Loading Image");
    PlaceIcon(menu->attachImagePlacement, icon, storeItem);
  }
  panel->unready = Sells(panelType) ? 0.4f : 0;  // or fast taps on an item would buy it
  panel->BringIn();
  if (background) background->BringIn();
}

bool PopupSwitch::IsAnyPopupUp() const {
  const Ref<M> menu = M::selfReference;
  const auto last = PopupOf(activePopUp, *menu).panel;  // popUpActive falls when any other is closed
  const bool isLastUp = last && last->object->IsActive() && !last->IsLeaving();
  return isLastUp || menu->IsGLPActive() || menu->IsDRPActive() || menu->IsLevelUpActive() ||
         menu->timegateUnlockPopup->object->IsActive();
}

// While the interface warms up, popups go at once. A change of rank may bring a promotion.
bool PopupSwitch::IsFree() const {
  const Ref<M> menu = M::selfReference;
  return MenuSceneHandler::spriteUIInit && !menu->isUpdatingRank && !menu->GetFadedOut() && !IsAnyPopupUp();
}

void PopupSwitch::OnTransitionEndDelegate(Ref<Panel> ended) {
  if (!ended->IsIn()) ended->object->SetActive(false);
}

OPERATIONS(PopupSwitch, ClosePopUp)
