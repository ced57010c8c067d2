#include "store/StoreWindow.h"

#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/time/Time.h"
#include "menu/Fades.h"
#include "menu/MapLaunch.h"
#include "menu/PopupSwitch.h"
#include "menu/ProfileScreen.h"
#include "menu/Ribbons.h"
#include "menu/ScreenRequests.h"
#include "menu/ShowcaseHandler.h"
#include "menu/ShowcaseLaunch.h"
#include "menu/SimulatorMenus.h"
#include "menu/TabBar.h"
#include "range_modes/MapState.h"
#include "range_ui/RangeDisplay.h"
#include "shell/AudioHandler.h"
#include "simulator/WeaponPlacement.h"
#include "state/GameFlow.h"
#include "state/InterfaceFlags.h"
#include "store/StoreController.h"

void StoreWindow::OpenStore() {
  if (GameFlow::STOREMODE != StoreMode::NoStore || storeWindow) return;
  const auto bar = Menu<TabBar>();
  hadNoWayBack_ = bar->IsTabBarBackHidden();
  AudioHandler::PlayUISound(AudioHandler::aUIEnterStore);
  LeaveScreenBehind();
  Menu<Ribbons>()->DestroyRibbon();
  if (InterfaceFlags::popUpActive) Menu<PopupSwitch>()->ClosePopUp();
  Menu<RangeDisplay>()->LockInputBehindRibbon(true);
  Menu<ScreenRequests>()->RequestUI("StoreUI");
  bar->TabBarShowBack();
  storeWindow = Instantiate(Resources::LoadTemplate("UI-Prefabs/StoreWindowPrefab"));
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
      showcase->SetTimeTracker(false);
      if (GameFlow::SHOWCASEMODE == ShowcaseMode::Animated) {
        showcase->ChangeShowcaseMode(ShowcaseMode::Photo);
      } else if (Menu<Ribbons>()->currentSelectionRibbon) {
        simulator->ToggleSimMyGuns();
      }
      return;
    case GameMode::MapView:
      if (const auto map = Map()) Destroy(map->object);
      return;
    case GameMode::Options:
      return GameFlow::SetGameMode(GameMode::Menu);
    default:
      return;
  }
}

void StoreWindow::StoreBack() {
  AudioHandler::PlayUISound(AudioHandler::aUICancel);
  if (const auto store = storeWindow ? storeWindow->Get<StoreController>() : nullptr) return store->Back();
  ExitStore();
}

void StoreWindow::ExitStore() {
  if (leaving_.IsRunning()) return;
  Time::scale = 1;
  leaving_ = Start(ExitStoreDelay());
}

Routine StoreWindow::ExitStoreDelay() {
  const auto screen = Menu<Fades>();
  co_await screen->CoverScreen();
  const auto bar = Menu<TabBar>();
  hadNoWayBack_ ? bar->TabBarHideBack() : bar->TabBarShowBack();
  Destroy(std::exchange(storeWindow, nullptr));
  GameFlow::STOREMODE = StoreMode::NoStore;
  ReturnToScreenBehind();
  Menu<RangeDisplay>()->LockInputBehindRibbon(false);
  co_await screen->UncoverScreen();
}

void StoreWindow::ReturnToScreenBehind() {
  const auto showcase = Menu<ShowcaseLaunch>()->showcaseHandler;
  switch (GameFlow::CURRENTGAMEMODE) {
    case GameMode::Simulator:
      Menu<TabBar>()->CloseTabBar();
      break;
    case GameMode::Menu:
      if (showcase) showcase->SetTimeTracker(true);
      break;
    case GameMode::MapView:
      return Menu<MapLaunch>()->LaunchMapView();
    case GameMode::Profile:
      return Menu<ProfileScreen>()->OpenProfile();
    default:
      break;
  }
  Menu<ScreenRequests>()->OpenUIForScene();
}

OPERATIONS(StoreWindow, OpenStore, StoreBack, ExitStore)
