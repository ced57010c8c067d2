/*
 * Brings popups in and dismisses them as the popup table describes. To show one, HandlePopUp
 * switches off the others except those marked to stay, activates the panel, waits a frame and
 * starts its transition. To dismiss one it only starts the transition; OnTransitionEndDelegate
 * switches the object off when that has ended. isOneActive_ and activePopUp hold the latest
 * request, while IsAnyPopupUp looks at the objects themselves, so the two can differ during a
 * transition.
 */
#include "game/PopupSwitch.h"

#include "catalogue/Attachment.h"
#include "catalogue/AttributeUpgrade.h"
#include "catalogue/Weapon.h"
#include "device/AudioHandler.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Control.h"
#include "game/MenuSceneHandler.h"
#include "game/PopupTable.h"
#include "screens/controls/PriceTag.h"
#include "state/GameFlow.h"
#include "upgrades/ItemIcon.h"

namespace {

using M = MenuInterface;

// And the purchase block of the dialogue.
void SwitchOffPopups(const M& menu) {
  for (const Popup& popup : AllPopups(menu)) {
    // Goes off at once, without a dismissal. Entries without a type and those that stay are
    // spared.
    if (popup.type && popup.object && !popup.extras.stays) popup.object->SetActive(false);
  }
  if (menu.dpwPurchaseButton) menu.dpwPurchaseButton->object->SetActive(false);
}

bool IsAmmunition(Row<StoreItem> item) {
  const auto upgrade = item.As<AttributeUpgrade>();
  return upgrade && upgrade->upgradeType == UpgradeType::AmmunitionType;
}

bool IsNativeMagazine(Row<StoreItem> item) {
  // The level is tested first, so an item that fails it is never read as an attachment.
  return ItemIcon::IsNativeLevel(item) && item.As<Attachment>()->attachmentType == AttachmentType::Magazine;
}

void PlaceIcon(Ref<SceneObject> holder, const std::string& path, Row<StoreItem> item) {
  for (const Ref<SceneObject>& former : holder->Children()) Destroy(former);
  const Ref<SceneObject> icon = Instantiate(Resources::LoadTemplate(path), holder);
  if (!icon) return;
  icon->SetLocalPosition(Zero);
  icon->SetLocalScale(One * 0.95f);
  icon->Get<Control>()->takesTouches = false;
  // The template may come with several parts switched on, so all go off before the one that fits
  // the item is shown.
  for (const Ref<SceneObject>& part : icon->Children()) part->SetActive(false);
  const std::string_view shown = IsAmmunition(item) ? "Ammo_Icon" : IsNativeMagazine(item) ? "Plus" : "";
  if (const auto part = icon->Find(shown)) part->SetActive(true);
}

void FillPurchaseBlock(M& menu, Row<StoreItem> item) {
  menu.dpwPurchaseObject->SetActive(true);
  menu.dpwPurchaseButton->data = item;
  // Set and not Add: the block is filled again for every item, and one tap must begin one
  // purchase.
  menu.dpwPurchaseButton->changed.Set({&menu, &M::BeginDialoguePurchase});
  menu.dpwPurchaseText->SetText(item->descriptionOfItem);
  PriceTag::Write(menu.dpwPurchasePrice, item->coinPriceOfItem, CurrencyType::Coins);
}

}  // namespace

void PopupSwitch::HandlePopUp(PanelType panelType, bool bringIn) {
  // Static because the routine goes on after this call has returned and still holds the pointer.
  static StoreItem none(TypeOfItem::NoType);
  Start(HandlePopUp(panelType, bringIn, &none));
}

Routine PopupSwitch::HandlePopUp(PanelType panelType, bool bringIn, Row<StoreItem> storeItem) {
  const Ref<M> menu = M::selfReference;
  // Noted before the panel is looked up, so the request counts even if the popup has no panel. A
  // dismissal leaves activePopUp as it was.
  isOneActive_ = bringIn;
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

  const std::optional<Popup> popup = FindPopup(panelType, *menu);
  const Ref<TwoStatePanel> panel = popup ? popup->Panel() : nullptr;
  if (!panel) co_return;
  const Ref<TwoStatePanel> background = popup->extras.background;
  if (!bringIn) {
    panel->Dismiss();
    if (background) background->Dismiss();
    co_return;
  }

  if (panelType == PanelType::InviteSent) AudioHandler::PlayUISound(AudioHandler::aUIWhoosh);
  // Done before the test for an active panel, so one that is already up gets the new item as well.
  if (panelType == PanelType::DialoguePurchase) FillPurchaseBlock(*menu, storeItem);
  // A panel that stayed up isn't brought in a second time.
  if (panel->object->IsActive()) co_return;
  panel->object->SetActive(true);
  co_await NextFrame();
  // Meanwhile another popup may have come, or it isn't wanted any more.
  if (!panel->object->IsActive() || panel->IsLeaving()) co_return;

  if (!icon.empty() && panelType == PanelType::AttachPurchase && menu->attachImagePlacement) {
    DebugLog("Loading Image");
    PlaceIcon(menu->attachImagePlacement, icon, storeItem);
  }
  // Written at every opening, so 0 also clears a delay from an earlier one.
  panel->unready = popup->extras.sells ? 0.4f : 0;  // or fast taps on an item would buy it
  panel->BringIn();
  if (background) background->BringIn();
}

// Counts every entry with an active object, also those that SwitchOffPopups spares.
bool PopupSwitch::IsAnyPopupUp() const {
  return std::ranges::any_of(AllPopups(*M::selfReference),
                             [](const Popup& popup) { return popup.object && popup.object->IsActive(); });
}

// While the interface warms up, popups go at once. A change of rank may bring a promotion.
bool PopupSwitch::IsFree() const {
  const Ref<M> menu = M::selfReference;
  return MenuSceneHandler::spriteUIInit && !menu->isUpdatingRank && !menu->GetFadedOut() && !IsAnyPopupUp();
}

void PopupSwitch::OnTransitionEndDelegate(Ref<Panel> ended) {
  // A panel that has been brought in again by now stays on.
  if (!ended->IsIn()) ended->object->SetActive(false);
}

OPERATIONS(PopupSwitch, ClosePopUp)
