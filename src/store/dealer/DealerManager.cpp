#include "store/dealer/DealerManager.h"

#include "engine/object/World.h"
#include "menu/Fades.h"
#include "menu/LandingScreen.h"
#include "menu/TabBar.h"
#include "menu/TutorialLink.h"
#include "profile/Player.h"
#include "state/GlobalControl.h"
#include "store/DealerOffer.h"
#include "store/DealerScreen.h"

using G = GlobalControl;

Array<Row<Weapon>> DealerManager::ChooseWeapons() {
  if (!Player::Instance()->firstWeaponRecieved) {
    mode = Mode::FirstWeapon;
    return {G::weapon_M9, G::weapon_G17};
  }
  if (DealerOffer::FREEWEAPON) {
    mode = Mode::Gift;
    return {DealerOffer::FREEWEAPON};
  }
  if (G::SALEWEAPON) {
    mode = Mode::Sale;
    return {G::SALEWEAPON};
  }
  const Array<Row<Weapon>> pack = std::exchange(G::PACKWEAPONS, nullptr);  // for one visit
  if (pack && pack.Length() > 0) {
    mode = Mode::Pack;
    return pack;
  }
  mode = G::EXTRAWEAPONSTUT ? Mode::Lesson : Mode::Everything;
  return G::WEAPONS_STANDARD;
}

Routine DealerManager::OpenShop() {
  const auto screen = Menu<DealerScreen>();
  inputManager = object->Get<DealerInputManager>();
  inputManager->LockInput(true);
  LinkCamera();
  object->Find("CameraPivot/Directional light")->SetActive(!G::USEREFLECTIONSHADERS);
  const Array<Row<Weapon>> weapons = ChooseWeapons();
  Menu<DealerOffer>()->SetDealerPurchaseOptionsForTutorial(mode == Mode::FirstWeapon);

  SpawnCases(weapons);
  co_await NextFrame();  // the panels have woken
  if (mode == Mode::Everything) CreateCategoryList();
  screen->ShowDealerStats(false);
  ShowPanels();
  ShowCaseInFocus();
  co_await NextFrame();
  co_await Menu<Fades>()->UncoverScreen();
  inputManager->LockInput(false);
  co_await Until([] { return !Menu<LandingScreen>()->landingUI->IsLeaving(); });  // which brings the way back
  if (mode == Mode::FirstWeapon || mode == Mode::Gift) Menu<TabBar>()->TabBarHideBack();
  Menu<TutorialLink>()->GetTutorialHandler()->CheckActivation();
}
