/*
 * Enters the simulator and swaps the weapon on show there or behind the menus. Entering reuses a
 * showcase that exists and loads a scene otherwise. A swap stores the choice in the profile first,
 * then depends on the game mode: in the simulator the weapon is replaced directly, in the menu
 * behind a covered screen. Both ways end in the loader's LoadGun, which is skipped when no loader
 * is found.
 */
#include "menu/SimulatorLaunch.h"

#include "catalogue/Weapon.h"
#include "device/AudioHandler.h"
#include "economy/Equipping.h"
#include "engine/object/Operations.h"
#include "engine/object/Scenes.h"
#include "engine/object/World.h"
#include "menu/LandingScreen.h"
#include "menu/ShowcaseHandler.h"
#include "profile/Books.h"
#include "profile/Player.h"
#include "profile/StorageManager.h"
#include "profile/WeaponConfigFiles.h"
#include "screens/Fades.h"
#include "screens/TabBar.h"
#include "screens/guidance/TutorialLink.h"
#include "screens/guidance/TutorialPopups.h"
#include "simulator/weapon/SimWeaponManager.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"
#include "state/ScreenEnums.h"
#include "state/TutorialFlags.h"

namespace {

Ref<SimSceneLoader> FindLoader() {
  const auto loader = Find("Loader");
  return loader ? loader->Get<SimSceneLoader>() : nullptr;
}

}  // namespace

void SimulatorLaunch::LoadSimulator() {
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
  GameFlow::SetGameMode(GameMode::Simulator);
  // Instantiated objects carry the template's name with "(Clone)" after it, so this text must
  // change along with the name of the template.
  if (const auto showcase = Find("SimulatorHandler(Clone)")) {
    showcase->Get<ShowcaseHandler>()->ChangeShowcaseMode(ShowcaseMode::Simulator);
  } else {
    Scenes::Load("SimLoader");
  }
  Menu<TabBar>()->CloseTabBar();
  Menu<LandingScreen>()->OpenUIForScene();
}

void SimulatorLaunch::SaveSimulatedWeapon() {
  const Books change;
  StorageManager::saveConfig(WeaponConfigFiles::ConfigFile(*ActiveEquipment::ACTIVEWEAPON));
  // The configuration is saved even when no weapon stands in the simulator; just the statistics
  // need its control object.
  if (const auto simulator = FindTagged("LocalControl")) {
    simulator->Get<SimWeaponManager>()->UpdateWeaponStats();
  }
}

void SimulatorLaunch::OpenGun(Row<Weapon> weapon) {
  AudioHandler::PlayUISound(AudioHandler::aUIChangeWeapon);
  Player::Instance()->SetActiveWeaponID(weapon->weaponID);
  Player::Save();
  if (GameFlow::CURRENTGAMEMODE == GameMode::Simulator) {
    // Saving goes through ACTIVEWEAPON, so it has to come before TakeWeapon brings the next one.
    SaveSimulatedWeapon();
    ActiveEquipment::TakeWeapon(weapon);
    if (const auto loader = FindLoader()) loader->Start(loader->LoadGun());
  } else if (GameFlow::CURRENTGAMEMODE == GameMode::Menu) {
    Start(OpenGunSimDelay(weapon, nullptr));
  }
}

Routine SimulatorLaunch::OpenGunSimDelay(Row<Weapon> weapon, Ref<SimSceneLoader> loader) {
  co_await Menu<Fades>()->CoverScreen();
  Equipping::EquipWeapon(weapon);
  ActiveEquipment::Fit({});  // until it is put together
  Menu<TabBar>()->UpdateTabBar();
  // A caller without a loader passes null, and it is looked up here, once the screen is covered.
  if (!loader) loader = FindLoader();
  // LoadGun runs on the loader as its own routine; the uncovering below doesn't wait for it to
  // end.
  if (loader) loader->Start(loader->LoadGun());
  co_await Menu<Fades>()->UncoverScreen();
  if (TutorialFlags::BUYINGTUTON) {
    Menu<TutorialLink>()->tutorialHandler->StartTutorial();
    Menu<TutorialPopups>()->stopSparkleDealerBit = true;
  }
}

OPERATIONS(SimulatorLaunch, LoadSimulator)
