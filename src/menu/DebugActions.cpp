/*
 * Gives a tester short ways into states that are slow to reach by playing: wiped settings and
 * saves, planted extra data, a due reward, a stopped clock. Some actions call the screen in
 * question directly, others only change a value that the game's usual code reads later. The extra
 * data belongs to the one Player in memory, and the actions don't call Player::Save themselves.
 */
#include "menu/DebugActions.h"

#include "catalogue/Ladders.h"
#include "catalogue/RangeRecords.h"
#include "catalogue/WeaponTables.h"
#include "economy/OfferManager.h"
#include "engine/object/Operations.h"
#include "engine/platform/StoredSettings.h"
#include "engine/time/DateTime.h"
#include "engine/time/Time.h"
#include "events/LevelUp.h"
#include "events/WeaponOffers.h"
#include "profile/Player.h"
#include "profile/StorageManager.h"
#include "profile/WeaponConfigFiles.h"
#include "screens/AmmoBox.h"
#include "screens/popups/MessagePopups.h"
#include "screens/popups/Popups.h"

void DebugActions::DebugDelPlayPref() { StoredSettings::DeleteAll(); }

void DebugActions::DebugDelStorData() {
  // The names are built, not read from the disk: three fixed ones, a result file for each ladder
  // of each pack and a configuration file for each weapon. A new kind of save file has to be added
  // here or it survives.
  std::vector<std::string> names = {"WeaponStatistics", "UserScores", std::string(Player::PLAYER_FILE_NAME)};
  for (int pack = 0; pack < Ladders::LADDERS.Length(); ++pack) {
    for (int ladder = 0; ladder < Ladders::LADDERS[pack].Length(); ++ladder) {
      names.push_back(RangeRecords::ResultFile(pack, ladder));
    }
  }
  for (const Row<Weapon>& weapon : WeaponTables::WEAPONS) {
    names.push_back(WeaponConfigFiles::ConfigFile(*weapon));
  }
  std::ranges::for_each(names, StorageManager::removeFile);
  // The loaded Player isn't reset here, so a later Player::Save could write the old state back.
  // Hence the demand to restart first.
  Menu<MessagePopups>()->ShowGenericPopup(
      "A debug action has deleted the saved game. Close the game completely and start it again before you "
      "touch anything else.",
      "IMPORTANT");
}

void DebugActions::DebugLemonSoliloquy() {
  DebugLog("This test button was tapped. It is to be taken out of the interface.");
}

void DebugActions::DebugAddExtraData() {
  ExtraData& data = Player::Instance()->extraData;
  data.Set("superData", 20);
  data.Set("superString", "lolwat");
}

void DebugActions::DebugShowExtraData() {
  const ExtraData& data = Player::Instance()->extraData;
  // A missing value is logged as "Null". After DebugAddExtraData the two lines read 20 and lolwat.
  const auto number = data.Get<int>("superData");
  Log::Info("{}", number ? fmt::to_string(*number) : "Null");
  Log::Info("{}", data.Get<std::string>("superString").value_or("Null"));
}

void DebugActions::DebugLogOffer() {
  OfferManager::TryEarningsOffer();
  Menu<WeaponOffers>()->ValidateOffer();
}

void DebugActions::DebugShowPopup() { Menu<Popups>()->HandlePopUp(PanelType::AmmoBox, true); }

void DebugActions::DebugLevelUp(int) { Start(Menu<LevelUp>()->PlayLevelUp()); }

void DebugActions::DebugNoTime() { Time::scale = 0; }

void DebugActions::DebugNormTime() { Time::scale = 1; }

void DebugActions::DebugTimerUpdateReset() {
  // Both times have to be gone before BeginAmmoTimer runs, so that it finds no earlier start to
  // count from.
  for (const char* const time : {"lastAmmoOffline", "lastAmmoTimer"})
    Player::Instance()->extraData.Remove(time);
  Menu<AmmoBox>()->BeginAmmoTimer();
}

void DebugActions::DebugMysteryBox() {
  constexpr double Day = 24 * 3600;
  ExtraData& data = Player::Instance()->extraData;
  // Dates the last reward 86400 seconds back: an action on Tuesday at noon gives Monday at noon.
  data.Set("dailyRewardLastTime", DateTime::Now().AddSeconds(-Day));
  data.Set("dailyRewardLastStage", 4);
}

OPERATIONS(DebugActions, DebugDelPlayPref, DebugDelStorData, DebugLemonSoliloquy, DebugAddExtraData,
           DebugShowExtraData, DebugLogOffer, DebugShowPopup, DebugLevelUp, DebugNoTime, DebugNormTime,
           DebugTimerUpdateReset, DebugMysteryBox)
