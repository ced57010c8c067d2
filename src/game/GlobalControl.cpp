#include "game/GlobalControl.h"

#include <filesystem>

#include "economy/ItemOwnership.h"
#include "economy/PriceOrder.h"
#include "economy/TimegateController.h"
#include "engine/Log.h"
#include "engine/object/Operations.h"
#include "engine/object/Scenes.h"
#include "engine/object/World.h"
#include "engine/platform/Application.h"
#include "engine/platform/StoredSettings.h"
#include "engine/time/Time.h"
#include "game/StartupLoader.h"
#include "profile/Player.h"
#include "profile/StorageManager.h"

namespace {

// An earlier edition's save is moved into the save folder only when the player is loaded.
bool PlayerFileExists() {
  const std::string& previous = StorageManager::PreviousSaveLocation;
  return StorageManager::FileExists(Player::PLAYER_FILE_NAME) ||
         (!previous.empty() &&
          std::filesystem::exists(std::filesystem::path(previous) / Player::PLAYER_FILE_NAME));
}

}  // namespace

Ref<GlobalControl> GlobalControl::GetInstance() { return FindOnce<GlobalControl>(); }

void GlobalControl::Wake() {
  Time::scale = 1;
  const auto queue = object->Find("TimeGateController");
  TimegateController::present = timeGateController = queue ? queue->Get<TimegateController>() : nullptr;
  present_ = this;
  BuildProductTable();
  ItemOwnership::SetRequiredAttachmentArrays();
  BuildCamoTable();
  if (Scenes::Present() != "Init") return;
  object->SurviveSceneLoads();
  Application::framesPerSecond = 60;
  SetGameMode(GameMode::Init);
  InitLoadingGUI();
  if (const auto text = Find("SpriteUIText")) {
    ShowOn(text->Get<SpriteText>());
    text->SetActive(debugDisplay);
  }
}

void GlobalControl::FirstFrame() { Start(StartGame()); }

Routine GlobalControl::StartGame() {
  if (Scenes::Present() != "Init") co_return;
  SetSaveFolder(StorageManager::GetSaveLocationPrefix());
  DetectWeakDevice();
  AssignPreferences();
  if (!PlayerFileExists()) {
    DebugLog("GlobalControl - Start() - No player found, clearing local data.");
    const int failures = StoredSettings::GetInt(StartupLoader::FailCount);
    StoredSettings::DeleteAll();
    StoredSettings::SetInt(StartupLoader::FailCount, failures);  // this start may fail yet
  }
  DebugLog("Sortung Weapons");
  AVAILABLEWEAPONS = SortedByPrice(AVAILABLEWEAPONS, CurrencyType::Coins);
  DebugLog("GlobalControl - Start() - Settings Prices");
  InitBaseItemPrices();
  DebugLog("GlobalControl - Start() - Checking Exclusive Weapons");
  RESTRICTEDWEAPONS = EXCLUSIVEWEAPONSIOS;
  DebugLog("GlobalControl - Start() - Loading menu Scene");
  SetGameMode(GameMode::Menu);
  [[maybe_unused]] static const int overlay =
      Log::Listen([](const Log::Line& line) { HandleLog(line.text); });
  co_await LoadLevel("Menu");
}

OPERATIONS(GlobalControl, LoadInfo, InitNewGameState, SetWeaponIndexFromProductID, CollectWeaponConfigs,
           GameLoadedFromSave, MakeEmptyScores)
