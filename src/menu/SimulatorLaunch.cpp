#include "menu/SimulatorLaunch.h"

#include "engine/object/Operations.h"
#include "engine/object/Scenes.h"
#include "engine/object/World.h"
#include "menu/MenuInterface.h"
#include "profile/Player.h"
#include "profile/StorageManager.h"
#include "profile/WeaponConfigFiles.h"
#include "shell/AudioHandler.h"
#include "simulator/SimWeaponManager.h"
#include "state/ActiveEquipment.h"
#include "state/Equipping.h"
#include "state/GameFlow.h"
#include "state/TutorialFlags.h"

namespace {

Ref<SimSceneLoader> FindLoader() {
  const auto loader = Find("Loader");
  return loader ? loader->Get<SimSceneLoader>() : nullptr;
}

}  // namespace

void SimulatorLaunch::LoadSimulator() {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
  GameFlow::SetGameMode(GameMode::Simulator);
  if (const auto showcase = Find("SimulatorHandler(Clone)")) {
    showcase->Get<ShowcaseHandler>()->ChangeShowcaseMode(ShowcaseMode::Simulator);
  } else {
    Scenes::Load("SimLoader");
  }
  menu->CloseTabBar();
  menu->OpenUIForScene();
}

void SimulatorLaunch::SaveSimulatedWeapon() {
  StorageManager::saveConfig(WeaponConfigFiles::ConfigFile(*ActiveEquipment::ACTIVEWEAPON));
  ActiveEquipment::ACTIVEWEAPONCONFIG = StorageManager::weaponConfig;
  if (const auto simulator = FindTagged("LocalControl")) {
    simulator->Get<SimWeaponManager>()->UpdateWeaponStats();
  }
}

void SimulatorLaunch::OpenGun(Row<Weapon> weapon) {
  AudioHandler::PlayUISound(AudioHandler::aUIChangeWeapon);
  Player::Instance()->SetActiveWeaponID(weapon->weaponID);
  Player::Save();
  if (GameFlow::CURRENTGAMEMODE == GameMode::Simulator) {
    SaveSimulatedWeapon();
    ActiveEquipment::ACTIVEWEAPON = weapon;
    if (const auto loader = FindLoader()) loader->Start(loader->LoadGun());
  } else if (GameFlow::CURRENTGAMEMODE == GameMode::Menu) {
    Start(OpenGunSimDelay(weapon, nullptr));
  }
}

Routine SimulatorLaunch::OpenGunSimDelay(Row<Weapon> weapon, Ref<SimSceneLoader> loader) {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  co_await menu->CoverScreen();
  Equipping::EquipWeapon(weapon);
  ActiveEquipment::ACTIVESCOPE = nullptr;
  menu->UpdateTabBar();
  if (!loader) loader = FindLoader();
  if (loader) loader->Start(loader->LoadGun());
  co_await menu->UncoverScreen();
  if (TutorialFlags::BUYINGTUTON) {
    menu->TutorialStartFromDialogue();
    menu->stopSparkleDealerBit = true;
  }
}

OPERATIONS(SimulatorLaunch, LoadSimulator)
