/*
 * Opens the shop in a fixed order: choose the weapons and the mode, place the cases, fill the
 * lists, turn to the case in focus, then uncover the screen. Input stays locked until the screen
 * has been uncovered. ChooseWeapons sets the mode as it picks, so it has to run before the
 * purchase options, the lists and the back button, which all read it.
 */
#include "store/dealer/DealerManager.h"

#include "catalogue/WeaponTables.h"
#include "economy/OfferManager.h"
#include "engine/object/World.h"
#include "events/MapLaunch.h"
#include "menu/LandingScreen.h"
#include "profile/Player.h"
#include "screens/Fades.h"
#include "screens/TabBar.h"
#include "screens/guidance/TutorialLink.h"
#include "state/PlayerSettings.h"
#include "state/TutorialFlags.h"
#include "store/DealerOffer.h"
#include "store/DealerScreen.h"

// The first condition that holds wins: a player without his first weapon gets the two starters
// even when a gift or a sale is waiting. Pack weapons are taken only when nothing before them
// applied.
Array<Row<Weapon>> DealerManager::ChooseWeapons() {
  if (!Player::Instance()->firstWeaponRecieved) {
    mode = Mode::FirstWeapon;
    return {WeaponTables::weapon_M9, WeaponTables::weapon_G17};
  }
  if (DealerOffer::FREEWEAPON) {
    mode = Mode::Gift;
    return {DealerOffer::FREEWEAPON};
  }
  if (OfferManager::SALEWEAPON) {
    mode = Mode::Sale;
    return {OfferManager::SALEWEAPON};
  }
  const Array<Row<Weapon>> pack = MapLaunch::TakePackWeapons();
  if (pack && pack.Length() > 0) {
    mode = Mode::Pack;
    return pack;
  }
  mode = TutorialFlags::EXTRAWEAPONSTUT ? Mode::Lesson : Mode::Everything;
  return WeaponTables::WEAPONS_STANDARD;
}

Routine DealerManager::OpenShop() {
  const auto screen = Menu<DealerScreen>();
  inputManager = object->Get<DealerInputManager>();
  inputManager->LockInput(true);
  LinkCamera();
  object->Find("CameraPivot/Directional light")->SetActive(!PlayerSettings::USEREFLECTIONSHADERS);
  const Array<Row<Weapon>> weapons = ChooseWeapons();
  Menu<DealerOffer>()->SetDealerPurchaseOptionsForTutorial(mode == Mode::FirstWeapon);

  SpawnCases(weapons);
  co_await NextFrame();  // the panels have woken
  // A lesson shows the same standard weapons as Everything, but without the list of categories.
  mode == Mode::Everything ? CreateCategoryList() : RefreshList();
  if (screen->dealerStatsIsOpen) screen->DealerOpenStats();
  ShowPanels();
  ShowCaseInFocus();
  co_await NextFrame();
  co_await Menu<Fades>()->UncoverScreen();
  inputManager->LockInput(false);
  co_await Until([] { return !Menu<LandingScreen>()->landingUI->IsLeaving(); });  // which brings the way back
  if (mode == Mode::FirstWeapon || mode == Mode::Gift) Menu<TabBar>()->TabBarHideBack();
  Menu<TutorialLink>()->GetTutorialHandler()->CheckActivation();
}
