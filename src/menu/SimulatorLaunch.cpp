#include "menu/SimulatorLaunch.h"

#include "engine/object/Operations.h"
#include "engine/object/Scenes.h"
#include "engine/object/World.h"
#include "menu/MenuInterface.h"
#include "profile/Player.h"
#include "profile/StorageManager.h"
#include "shell/AudioHandler.h"
#include "simulator/SimWeaponManager.h"
#include "state/GlobalControl.h"

namespace {

Ref<SimSceneLoader> FindLoader() {
  const auto loader = Find("Loader");
  return loader ? loader->Get<SimSceneLoader>() : nullptr;
}

}  // namespace

void SimulatorLaunch::LoadSimulator() {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
  GlobalControl::SetGameMode(GameMode::Simulator);
  if (const auto showcase = Find("SimulatorHandler(Clone)")) {
    showcase->Get<ShowcaseHandler>()->ChangeShowcaseMode(ShowcaseMode::Simulator);
  } else {
    Scenes::Load("SimLoader");
  }
  menu->CloseTabBar();
  menu->OpenUIForScene();
}

void SimulatorLaunch::SaveSimulatedWeapon() {
  StorageManager::saveConfig(GlobalControl::ConfigFile(*GlobalControl::ACTIVEWEAPON));
  GlobalControl::ACTIVEWEAPONCONFIG = StorageManager::weaponConfig;
  if (const auto simulator = FindTagged("LocalControl")) {
    simulator->Get<SimWeaponManager>()->UpdateWeaponStats();
  }
}

void SimulatorLaunch::OpenGun(Row<Weapon> weapon) {
  AudioHandler::PlayUISound(AudioHandler::aUIChangeWeapon);
  Player::Instance()->SetActiveWeaponID(weapon->weaponID);
  Player::Save();
  if (GlobalControl::CURRENTGAMEMODE == GameMode::Simulator) {
    SaveSimulatedWeapon();
    GlobalControl::ACTIVEWEAPON = weapon;
    if (const auto loader = FindLoader()) loader->Start(loader->LoadGun());
  } else if (GlobalControl::CURRENTGAMEMODE == GameMode::Menu) {
    Start(OpenGunSimDelay(weapon, nullptr));
  }
}

Routine SimulatorLaunch::OpenGunSimDelay(Row<Weapon> weapon, Ref<SimSceneLoader> loader) {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  co_await menu->CoverScreen();
  GlobalControl::EquipWeapon(weapon);
  GlobalControl::ACTIVESCOPE = nullptr;
  menu->UpdateTabBar();
  if (!loader) loader = FindLoader();
  if (loader) loader->Start(loader->LoadGun());
  co_await menu->UncoverScreen();
  if (GlobalControl::BUYINGTUTON) {
    menu->TutorialStartFromDialogue();
    menu->stopSparkleDealerBit = true;
  }
}

OPERATIONS(SimulatorLaunch, LoadSimulator)
