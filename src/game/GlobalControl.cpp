/*
 * Prepares what the whole game shares and then opens the menu. Wake builds the product tables in
 * whichever scene it runs, but only in the scene "Init" does it keep the object alive and look up
 * the loading screen's elements. StartGame, begun in the first frame, makes the same check, then
 * sets up storage, preferences, weapon lists and prices before it loads "Menu".
 */
#include "game/GlobalControl.h"

#include <filesystem>

#include "catalogue/ProductTable.h"
#include "catalogue/WeaponTables.h"
#include "device/DebugOverlay.h"
#include "economy/ItemOwnership.h"
#include "economy/PriceOrder.h"
#include "economy/Prices.h"
#include "engine/Log.h"
#include "engine/object/Operations.h"
#include "engine/object/Scenes.h"
#include "engine/object/World.h"
#include "engine/platform/Application.h"
#include "engine/platform/StoredSettings.h"
#include "engine/time/Time.h"
#include "game/LoadingScreen.h"
#include "game/StartupLoader.h"
#include "profile/Player.h"
#include "profile/StorageManager.h"
#include "state/DebugMode.h"
#include "state/GameFlow.h"
#include "state/PlayerSettings.h"
#include "state/StorageFolders.h"

namespace {

// An earlier edition's save is moved into the save folder only when the player is loaded.
bool PlayerFileExists() {
  // An empty previous location is skipped, since joining it to the file name would give a relative
  // path, and the working directory would be searched.
  const std::string& previous = StorageManager::PreviousSaveLocation;
  return StorageManager::FileExists(Player::PLAYER_FILE_NAME) ||
         (!previous.empty() &&
          std::filesystem::exists(std::filesystem::path(previous) / Player::PLAYER_FILE_NAME));
}

}  // namespace

void GlobalControl::Wake() {
  Time::scale = 1;
  present_ = this;
  ProductTable::BuildProductTable();
  ItemOwnership::SetRequiredAttachmentArrays();
  ProductTable::BuildCamoTable();
  // In any other scene the object stops here: it goes with its scene and leaves the frame rate and
  // game mode alone.
  if (Scenes::Present() != "Init") return;
  object->SurviveSceneLoads();
  Application::framesPerSecond = 60;
  GameFlow::SetGameMode(GameMode::Init);
  LoadingScreen::InitLoadingGUI();
  if (const auto text = Find("SpriteUIText")) {
    DebugOverlay::ShowOn(text->Get<SpriteText>());
    text->SetActive(DebugMode::debugDisplay);
  }
}

void GlobalControl::FirstFrame() { Start(StartGame()); }

// Whoever closes the game while it loads has met no trouble.
void GlobalControl::Quitting() { StartupLoader::ForgetFailures(); }

Routine GlobalControl::StartGame() {
  if (Scenes::Present() != "Init") co_return;
  StorageFolders::SetSaveFolder(StorageManager::GetSaveLocationPrefix());
  PlayerSettings::DetectWeakDevice();
  PlayerSettings::AssignPreferences();
  if (!PlayerFileExists()) {
    DebugLog("GlobalControl - Start() - No player found, clearing local data.");
    // The count is carried over the deletion: a 2 read here is written back as 2 once everything
    // else is gone.
    const int failures = StoredSettings::GetInt(StartupLoader::FailCount);
    StoredSettings::DeleteAll();
    StoredSettings::SetInt(StartupLoader::FailCount, failures);  // this start may fail yet
  }
  DebugLog("Sortung Weapons");
  WeaponTables::AVAILABLEWEAPONS = SortedByPrice(WeaponTables::AVAILABLEWEAPONS, CurrencyType::Coins);
  DebugLog("GlobalControl - Start() - Settings Prices");
  Prices::InitBaseItemPrices();
  DebugLog("GlobalControl - Start() - Checking Exclusive Weapons");
  WeaponTables::RESTRICTEDWEAPONS = WeaponTables::EXCLUSIVEWEAPONSIOS;
  DebugLog("GlobalControl - Start() - Loading menu Scene");
  GameFlow::SetGameMode(GameMode::Menu);
  // A static local is initialised once, so the listener is not added again should this routine run
  // twice.
  [[maybe_unused]] static const int overlay =
      Log::Listen([](const Log::Line& line) { DebugOverlay::HandleLog(line.text); });
  // This form of LoadLevel does not set the game mode, so Menu is set above.
  co_await LoadingScreen::LoadLevel("Menu");
}

OPERATIONS(GlobalControl, LoadInfo, InitNewGameState, SetWeaponIndexFromProductID, CollectWeaponConfigs,
           GameLoadedFromSave, MakeEmptyScores)
