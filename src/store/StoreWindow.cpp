/*
 * Opens the store window over the present screen and later brings that screen back. OpenStore puts
 * the screen behind into a state in which it can wait, notes its panel and how the tab bar stood,
 * and then creates the window. ExitStore runs the way back as a routine behind a covered screen.
 * LeaveScreenBehind and ReturnToScreenBehind both branch on the game mode and belong together:
 * what one stops or closes, the other has to start or open again.
 */
#include "store/StoreWindow.h"

#include "device/AudioHandler.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/time/Time.h"
#include "engine/ui/PanelManager.h"
#include "events/MapLaunch.h"
#include "menu/LandingScreen.h"
#include "menu/ProfileScreen.h"
#include "menu/Ribbons.h"
#include "menu/ShowcaseHandler.h"
#include "menu/ShowcaseLaunch.h"
#include "menu/SimulatorMenus.h"
#include "screens/Fades.h"
#include "screens/ScreenRequests.h"
#include "screens/TabBar.h"
#include "screens/popups/MessagePopups.h"
#include "screens/popups/Popups.h"
#include "state/GameFlow.h"
#include "store/DealerScreen.h"
#include "store/StoreController.h"
#include "store/dealer/DealerManager.h"

void StoreWindow::OpenStore() {
  const auto ribbons = Menu<Ribbons>();
  // Both are asked because the mode can be NoStore while the window still stands, a case that
  // ReturnToList provides for.
  if (GameFlow::STOREMODE != StoreMode::NoStore || ribbons->storeWindow) return;
  // Money spent here would be missing for the first weapon, without which nobody leaves the dealer's shop.
  const auto shop = Menu<DealerScreen>()->dealerManager;
  if (shop && shop->mode == DealerState::Mode::FirstWeapon) {
    return Menu<MessagePopups>()->ShowGenericPopup("You need to finish the tutorial first!", "NOT YET");
  }
  const auto bar = Menu<TabBar>();
  // The landing screen gives the way back free once it has gone.
  hadNoWayBack_ = bar->IsTabBarBackHidden() && !Menu<LandingScreen>()->landingUI->IsLeaving();
  AudioHandler::PlayUISound(AudioHandler::aUIEnterStore);
  LeaveScreenBehind();
  ribbons->DestroyRibbon();
  if (Popups::popUpActive) Menu<Popups>()->ClosePopUp();
  ribbons->LockInputBehindRibbon(true);
  // Read before StoreUI is requested, since after that the present panel may no longer be the one
  // to return to.
  const auto screenBehind = Menu<ScreenRequests>()->panelManager->Present();
  ExternalStoreUIRequest();
  bar->TabBarShowBack();
  GameFlow::OpenStore(StoreMode::CurrencyDecision);  // with which it begins
  ribbons->storeWindow = Instantiate(Resources::LoadTemplate("UI-Prefabs/StoreWindowPrefab"));
  ribbons->storeWindow->Get<StoreController>()->screenBehind = screenBehind;
}

void StoreWindow::ExternalStoreUIRequest() { Menu<ScreenRequests>()->RequestUI("StoreUI"); }

void StoreWindow::RevealStoreWindow() {
  if (Menu<Ribbons>()->storeWindow) Menu<Ribbons>()->storeWindow->Get<StoreController>()->ReturnToList();
}

void StoreWindow::LeaveScreenBehind() {
  const auto simulator = Menu<SimulatorMenus>();
  const auto showcase = Menu<ShowcaseLaunch>()->showcaseHandler;
  switch (GameFlow::CURRENTGAMEMODE) {
    case GameMode::Simulator:
      simulator->HandleSimInterface(ModMode::None);
      return Menu<TabBar>()->OpenTabBar();
    case GameMode::Menu:
      if (!showcase) return;
      if (GameFlow::SHOWCASEMODE == ShowcaseMode::Animated) {
        showcase->ChangeShowcaseMode(ShowcaseMode::Photo);
      } else if (Menu<Ribbons>()->currentSelectionRibbon) {
        simulator->ToggleSimMyGuns();
      }
      return showcase->SetTimeTracker(false);  // which both have started
    case GameMode::MapView:
      // The map is not kept while the store is open. ReturnToScreenBehind launches it anew.
      return Destroy(Menu<MapLaunch>()->mapViewObject);
    case GameMode::Options:
      // On the way back the mode is then Menu, so the player comes out at the landing screen's
      // interface and not in the options.
      return GameFlow::SetGameMode(GameMode::Menu);
    default:
      return;
  }
}

void StoreWindow::StoreBack() {
  AudioHandler::PlayUISound(AudioHandler::aUICancel);
  // With a window open the controller decides whether this means one level up or out. Without one
  // there is only the way out.
  if (const auto store =
          Menu<Ribbons>()->storeWindow ? Menu<Ribbons>()->storeWindow->Get<StoreController>() : nullptr)
    return store->Back();
  ExitStore();
}

void StoreWindow::ExitStore() {
  // A second tap while the screen is being covered must not start the way back twice.
  if (leaving_.IsRunning()) return;
  Time::scale = 1;
  leaving_ = Start(ExitStoreDelay());
}

Routine StoreWindow::ExitStoreDelay() {
  const auto screen = Menu<Fades>();
  co_await screen->CoverScreen();
  const auto bar = Menu<TabBar>();
  // Puts the tab bar's way back as OpenStore found it, since OpenStore showed it in any case.
  hadNoWayBack_ ? bar->TabBarHideBack() : bar->TabBarShowBack();
  GameFlow::CloseStore();
  // Must come before the window is destroyed, because the default case reads screenBehind from the
  // window's controller.
  ReturnToScreenBehind();
  Destroy(std::exchange(Menu<Ribbons>()->storeWindow, nullptr));
  Menu<Ribbons>()->LockInputBehindRibbon(false);
  if (GameFlow::CURRENTGAMEMODE == GameMode::MapView) co_return;  // the map uncovers it when it stands
  co_await screen->UncoverScreen();
}

void StoreWindow::ReturnToScreenBehind() {
  const auto showcase = Menu<ShowcaseLaunch>()->showcaseHandler;
  const auto screens = Menu<ScreenRequests>();
  switch (GameFlow::CURRENTGAMEMODE) {
    case GameMode::Simulator:
      // Undoes the OpenTabBar that LeaveScreenBehind did for the simulator.
      Menu<TabBar>()->CloseTabBar();
      return Menu<LandingScreen>()->OpenUIForScene();
    case GameMode::Menu:
      if (showcase) showcase->SetTimeTracker(true);
      return Menu<LandingScreen>()->OpenUIForScene();
    case GameMode::MapView:
      return Menu<MapLaunch>()->LaunchMapView();
    case GameMode::Profile:
      return Menu<ProfileScreen>()->OpenProfile();
    default:
      if (Menu<Ribbons>()->storeWindow)
        screens->panelManager->BringIn(Menu<Ribbons>()->storeWindow->Get<StoreController>()->screenBehind);
  }
  // Reached only from the default case, as the others return from within the switch.
  if (const auto shop = Menu<DealerScreen>()->dealerManager) shop->DeliveryChanged(false);
}

OPERATIONS(StoreWindow, OpenStore, ExternalStoreUIRequest, RevealStoreWindow, StoreBack, ExitStore)
