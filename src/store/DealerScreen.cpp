/*
 * Takes the player into the weapon dealer's shop and out again, and writes the focused weapon's
 * details on its screen. dealerManager doubles as the open or closed state: the entry coroutine
 * sets it last, and leaving clears it once the screen is covered. Case browsing and the fullscreen
 * toggle do nothing while it is null.
 */
#include "store/DealerScreen.h"

#include "device/AudioHandler.h"
#include "economy/OfferManager.h"
#include "engine/Text.h"
#include "engine/object/Flag.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "events/MapLaunch.h"
#include "menu/ShowcaseLaunch.h"
#include "range/StageLink.h"
#include "screens/Fades.h"
#include "screens/ScreenRequests.h"
#include "screens/TabBar.h"
#include "screens/guidance/HighlightButton.h"
#include "screens/guidance/TutorialLink.h"
#include "screens/guidance/TutorialPopups.h"
#include "state/ActiveEquipment.h"
#include "state/BrassmoorEnums.h"
#include "state/GameFlow.h"
#include "state/ScreenEnums.h"
#include "state/ScreenLists.h"
#include "store/dealer/DealerAbout.h"
#include "store/dealer/DealerManager.h"

// ---- Coming and going

void DealerScreen::LaunchDealer() {
  // dealerManager is still null while the entry coroutine runs, so entering_ is tested too.
  // Without it a second tap during the fade would create a second dealer.
  if (!dealerManager && !entering_.IsRunning()) entering_ = Start(LaunchDealerDelay());
}

// Opens no shop by itself; closing the map view is all that is asked for here.
void DealerScreen::LoadSpecialStore() { Menu<MapLaunch>()->CloseMapViewForDealer(); }

Routine DealerScreen::LaunchDealerDelay() {
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
  AudioHandler::KeepMenuMusic();
  // The map, stage and showcase are taken down only after the cover is complete, so the player
  // does not see them go.
  co_await Menu<Fades>()->CoverScreen();
  Menu<MapLaunch>()->LeaveMap();
  Menu<StageLink>()->ClearStage();
  Menu<ShowcaseLaunch>()->CloseShowcase();
  GameFlow::SetGameMode(GameMode::Dealer);
  Menu<ScreenRequests>()->RequestUI("DealerUI");
  Menu<TabBar>()->OpenTabBar();
  Menu<TabBar>()->SetTabBarBackExit();
  Menu<ScreenRequests>()->EnableUIListener(false);
  dealerManager = Instantiate(Resources::LoadTemplate("Dealer/Dealer"))->Get<DealerManager>();
}

Routine DealerScreen::ExitDealer() {
  // dealerManager stays set until the cover is down and cannot turn away a second exit in that
  // time; isLeaving_ does.
  if (!dealerManager || isLeaving_) co_return;
  const Flag leaving(isLeaving_);
  co_await Menu<Fades>()->CoverScreen();
  OfferManager::EndOffer();
  // The member is emptied before the object is destroyed, so code that runs during the destruction
  // already finds the shop closed.
  Destroy(std::exchange(dealerManager, nullptr)->object);
  Menu<TabBar>()->TabBarShowBack();
  Menu<TabBar>()->ResetTabBarBack();
  Menu<ShowcaseLaunch>()->LaunchShowcase();
}

// ---- Looking around

void DealerScreen::DealerNextCase() {
  if (dealerManager) dealerManager->NextCase();
}

void DealerScreen::DealerPrevCase() {
  if (dealerManager) dealerManager->PrevCase();
}

void DealerScreen::DealerToggleFullscreen() {
  // Tested before the sound, so a tap refused by locked input stays silent.
  if (!dealerManager || dealerManager->inputManager->GetInputLocked()) return;
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
  dealerManager->Start(dealerManager->ToggleFullscreen());
}

bool DealerScreen::IsDealerCloseUp() const { return dealerManager && dealerManager->isFullscreen; }

void DealerScreen::DealerOpenStats() {
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
  ShowDealerStats(!dealerStatsIsOpen);
}

// Sets the state instead of flipping it. The label names what the next tap does: open gives "HIDE"
// and an arrow mirrored by x scale -1, closed gives "INFO" and 1.
void DealerScreen::ShowDealerStats(bool isOpen) {
  dealerStatsIsOpen = isOpen;
  isOpen ? dealerStatPanelLeft->BringIn() : dealerStatPanelLeft->Dismiss();
  dealerTextObject->SetText(isOpen ? "HIDE" : "INFO");
  dealerStatOpenArrow->SetLocalScale({isOpen ? -1.0f : 1.0f, 1, 1});
}

void DealerScreen::HideDealerPanels() {
  // DealerOpenStats toggles, so calling it with the panel closed would open it.
  if (dealerStatsIsOpen) DealerOpenStats();
  dealerViewButton->SetText("BACK");
  dealerTopPanel->Dismiss();
  dealerBottomPanel->Dismiss();
}

// weapon must not be null, as its fields are read without a check.
void DealerScreen::DealerUpdateInfo(Row<Weapon> weapon, bool isOwned) {
  ActiveEquipment::LookAtWeapon(weapon);
  dealerWeaponNameStrip->SetText(ToUpper(weapon->nameOfItem));
  dealerWeaponNameType->SetText(ToUpper(std::string(NameOf(weapon->weaponType))));
  dealerStatsDesc->SetText(DealerAbout::GetWeaponDesc(weapon->Original().shortNameOfItem));
  dealerRatings->UpdateStatsDisplay(weapon);
  dealerAlliedLogo->SetActive(weapon->packPath == "02_Allied");
  dealerNewButton->SetActive(ScreenLists::ArrayContains(ScreenLists::NEWPACKWEAPONS, weapon->productID));
  // An alternate shows this hint only until it is owned; other weapons do not show it.
  dealerAltInfo->SetActive(!isOwned && weapon->isAlternate);
}

// ---- The first weapon

void DealerScreen::HighlightFirstWeaponPurchaseButton() {
  HighlightButton::PutOn(Find("DEALER_BuyCash/Button_BuyWithCash"));
}

Routine DealerScreen::ReHiPurchDealer() {
  if (Menu<TutorialLink>()->GetTutorialHandler()->IsTutorialEnded()) co_return;
  // PurchaseConfirmationClose starts this right after the shop's own closing routine, which gets
  // two frames before the button is looked up. The stop flag is read after the wait, so a change
  // made meanwhile still counts.
  for (int frame = 0; frame < 2; ++frame) co_await NextFrame();
  if (!Menu<TutorialPopups>()->stopSparkleDealerBit) HighlightFirstWeaponPurchaseButton();
}

// The entries are void methods without parameters, so the coroutine ExitDealer is represented by
// its wrapper ExitDealerFromDialogue.
OPERATIONS(DealerScreen, LaunchDealer, LoadSpecialStore, ExitDealerFromDialogue, DealerNextCase,
           DealerPrevCase, DealerToggleFullscreen, DealerOpenStats, HighlightFirstWeaponPurchaseButton)
