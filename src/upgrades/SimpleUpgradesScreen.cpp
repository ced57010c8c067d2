/*
 * Runs the workshop from the way in to the browsing of its lists. OpenWorkshop covers the screen,
 * waits for the simulator, changes the game mode, has the lists generated and then chooses what to
 * show. After that two pieces of state lead: activeUpgradeMode names the list, and shownIndices_
 * keeps a position for each list, so that coming back to one finds the same item. Stepping through
 * a list passes over locked items. The lists have to be generated before anything is chosen in
 * them.
 */
#include "upgrades/SimpleUpgradesScreen.h"

#include "catalogue/UpgradeAttachment.h"
#include "device/AudioHandler.h"
#include "events/MapLaunch.h"
#include "menu/ShowcaseLaunch.h"
#include "menu/SimulatorMenus.h"
#include "screens/Fades.h"
#include "screens/ScreenRequests.h"
#include "screens/TabBar.h"
#include "screens/guidance/TutorialLink.h"
#include "screens/popups/DialoguePopups.h"
#include "simulator/SimManager.h"
#include "simulator/view/SimCameraControls.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"
#include "upgrades/TrainingPopup.h"
#include "upgrades/UpgradeDisplay.h"
#include "upgrades/UpgradeLessons.h"

namespace {

// The weapon lies still while its upgrades are shown.
void PutWeaponOnTable() {
  const auto camera = SimulatorMenus::GetSimCameraControls();
  camera->UpdateCameraForMode(ModMode::Ammo);
  camera->KillInertia();
  const auto simulator = SimulatorMenus::GetSimManager();
  simulator->LockInput(true);
  simulator->SetCameraLocks();
}

}  // namespace

// ---- The way in

// The event map has no showcase behind it.
void SimpleUpgradesScreen::LaunchModShowcase() {
  if (Menu<ShowcaseLaunch>()->showcaseHandler) {
    Start(OpenWorkshop(nullptr));
  } else {
    Start(Menu<MapLaunch>()->CloseMapView(GameMode::Upgrades));
  }
}

void SimpleUpgradesScreen::LaunchModShowcaseOffer() {
  // Set before the launch because OpenWorkshop reads it later, perhaps only after the event map
  // has closed.
  displayUpgradeOffer = true;
  LaunchModShowcase();
}

Routine SimpleUpgradesScreen::OpenWorkshop(Row<StoreItem> wanted) {
  // Tested before the screen is covered, so leaving here needs no fade back.
  if (!ActiveEquipment::ACTIVEWEAPON) co_return;
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
  const auto showcase = Menu<ShowcaseLaunch>()->showcaseHandler;
  showcase->SetTimeTracker(false);
  const auto fades = Menu<Fades>();
  // From here until FadeIn the cover hides the change of mode and screen, which takes several
  // frames. A return in between would leave the screen covered.
  co_await fades->CoverScreen();
  showcase->SetShowcaseForUpgrades(true);
  co_await NextFrame();
  co_await Until([] { return bool(SimulatorMenus::GetSimManager()); });  // a weapon may still be on its way

  GameFlow::SetGameMode(GameMode::Upgrades);
  Menu<DialoguePopups>()->LoadDialogueImage("mechanic");
  Menu<TabBar>()->SetTabBarBackExit();
  PutWeaponOnTable();
  Menu<ScreenRequests>()->RequestUI("SimpleUpgradesUI");
  showcase->TurnOnSimBackground();
  // Has to come before the choice of a list or item below, which reads these lists. The positions
  // are reset because they belonged to the lists of an earlier visit.
  Menu<UpgradeLists>()->GenerateUpgradeList();
  shownIndices_ = {};
  // Reading the flag also clears it, so an offer counts for one visit.
  const bool isOffer = std::exchange(displayUpgradeOffer, false);
  toggleSimpleSelection(isOffer ? OfferedList() : UpgradeList::Accuracy);
  co_await Seconds(fades->loadFadeTime);
  co_await NextFrame();
  if (UpgradeLessons::IsBuyingTaught()) Menu<TutorialLink>()->tutorialHandler->StartTutorial();
  // After an offer the wanted item is passed over, so that the offered list stays in view. A null
  // item changes nothing.
  if (!isOffer) DisplaySimpleUpgradeItem(wanted);
  co_await NextFrame();
  fades->FadeIn();
}

UpgradeList SimpleUpgradesScreen::OfferedList() {
  using enum UpgradeList;
  const auto lists = Menu<UpgradeLists>();
  // The order is a ranking: the first list with an unlocked item wins. If all of DPS is locked and
  // Capacity has something open, Capacity is chosen; if everything is locked, Accuracy.
  for (const UpgradeList list : {DPS, Capacity, OperationSpeed, Accuracy, Essential, Stability}) {
    const auto isOpen = [&](Row<StoreItem> item) { return !lists->IsLocked(list, item); };
    if (std::ranges::any_of(lists->UpgradesIn(list), isOpen)) return list;
  }
  return Accuracy;
}

// ---- What is shown

void SimpleUpgradesScreen::toggleSimpleSelection(UpgradeList panelSelect) {
  const auto training = Menu<TrainingPopup>();
  // While the training popup is up, choosing a list only closes the popup. The list stays the same
  // until the next choice.
  if (training->GetTrainingPopupActive()) return training->HideTrainingPopup();
  activeUpgradeMode = panelSelect;
  for (const UpgradeList list : UpgradeLists::AllUpgradeLists) {
    // Covers are found by the value of the enum, so upgradeCovers has to keep the order of
    // UpgradeList.
    upgradeCovers[static_cast<size_t>(list)]->SetActive(list == panelSelect);
  }
  const Row<StoreItem> item = ShownUpgrade();
  if (item && Menu<UpgradeLists>()->IsLocked(panelSelect, item)) {
    // Searches from the start of the list: with items 0 and 1 locked and 2 open, it gives 2. If
    // nothing is open, -1 becomes 0 and the first item is shown although it is locked.
    ShownIndex() = std::max(NextIndex(-1, 1), 0);
  }
  Menu<UpgradeDisplay>()->updateSimpleUpgradesInformation();
}

Row<StoreItem> SimpleUpgradesScreen::ShownUpgrade() const {
  const auto& items = Menu<UpgradeLists>()->UpgradesIn(activeUpgradeMode);
  const int index = shownIndices_[static_cast<size_t>(activeUpgradeMode)];
  // Null for a missing list as well as for an index past the end, so callers have to test the
  // result.
  return items && index < items.Length() ? items[index] : nullptr;
}

int SimpleUpgradesScreen::NextIndex(int from, int direction) const {
  const auto lists = Menu<UpgradeLists>();
  const auto& items = lists->UpgradesIn(activeUpgradeMode);
  // Stops at either end without starting over. From 1, with 2 locked and 3 open, direction 1 gives
  // 3.
  for (int i = from + direction; i >= 0 && i < items.Length(); i += direction) {
    if (!lists->IsLocked(activeUpgradeMode, items[i])) return i;
  }
  return -1;
}

bool SimpleUpgradesScreen::HasNext(int direction) const {
  return NextIndex(shownIndices_[static_cast<size_t>(activeUpgradeMode)], direction) >= 0;
}

void SimpleUpgradesScreen::ShowNext(int direction) {
  const int next = NextIndex(ShownIndex(), direction);
  if (next < 0) return;
  ShownIndex() = next;
  Menu<UpgradeDisplay>()->updateSimpleUpgradesInformation();
}

std::optional<SimpleUpgradesScreen::Position> SimpleUpgradesScreen::Search(
    const std::function<bool(Row<StoreItem>)>& fits) {
  using enum UpgradeList;
  const auto lists = Menu<UpgradeLists>();
  // An item can fit in more than one list, and then this order decides. It is not the order of
  // OfferedList.
  for (const UpgradeList list : {Essential, Stability, OperationSpeed, DPS, Capacity, Accuracy}) {
    const auto& items = lists->UpgradesIn(list);
    const auto found = std::ranges::find_if(items, fits);
    if (found != items.end()) return Position{list, static_cast<int>(found - items.begin())};
  }
  return std::nullopt;
}

// Where something waits for a rail, the mount that brings it.
std::optional<SimpleUpgradesScreen::Position> SimpleUpgradesScreen::SearchMountFor(Position position) {
  const auto lists = Menu<UpgradeLists>();
  const Row<StoreItem> item = lists->UpgradesIn(position.list)[position.index];
  // Only a locked attachment counts as waiting for a rail; other items stay where they were found.
  if (!item.As<Attachment>() || !lists->IsLocked(position.list, item)) return std::nullopt;
  // Without a fore mount, everything waits for the scope mount. If the mount is in no list, Search
  // finds nothing and the caller keeps the item's own position.
  const bool isForSights = position.list == UpgradeList::Accuracy || !lists->foreUpgrade;
  const Row<StoreItem> mount = isForSights ? lists->scopeUpgrade : lists->foreUpgrade;
  return Search([&](Row<StoreItem> other) { return other == mount; });
}

void SimpleUpgradesScreen::DisplaySimpleUpgradeItem(Row<StoreItem> storeItem) {
  if (!storeItem) return;
  auto position = Search([&](Row<StoreItem> item) { return item == storeItem; });
  // The item itself is not in the lists, so one of its kind will do: any mount for a mount, or an
  // attachment of the same attachmentType. Other items find nothing, and the screen stays as it
  // is.
  if (!position) {
    const auto wanted = storeItem.As<Attachment>();
    position = Search([&](Row<StoreItem> item) {
      if (storeItem->typeOfItem == TypeOfItem::UpgradeAttachment)
        return item->typeOfItem == storeItem->typeOfItem;
      const auto attachment = item.As<Attachment>();
      return wanted && attachment && attachment->attachmentType == wanted->attachmentType;
    });
  }
  if (!position) return;
  if (const auto mount = SearchMountFor(*position)) position = mount;
  // Set before the list is chosen, because toggleSimpleSelection reads this index and moves on
  // from it if the item is locked.
  shownIndices_[static_cast<size_t>(position->list)] = position->index;
  toggleSimpleSelection(position->list);
}

OPERATIONS(SimpleUpgradesScreen, LaunchModShowcase, LaunchModShowcaseOffer, selectAccuracySU,
           selectCapacitySU, selectDamageSU, selectOperationSU, selectStabilitySU, selectEssentialSU,
           toggleRecommendedUpgradeSU_Left, toggleRecommendedUpgradeSU_Right)
