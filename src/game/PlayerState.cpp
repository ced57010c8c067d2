/*
 * Sets up the static state of weapons, ladders, ratings, unlocks and achievements, for a saved
 * player or a new one. GameLoadedFromSave clears what the earlier player left and then has
 * LoadInfo read files and settings, join the game's arrays to the record, and unlock what was
 * bought. InitNewGameState resets the arrays first, builds a Player around them and saves it. Most
 * steps work on shared statics and not on arguments, so their order is part of the logic:
 * ownership comes before the included products, and the fittings are counted after the ratings are
 * set up.
 */
#include "game/PlayerState.h"

#include "catalogue/AttachmentTables.h"
#include "catalogue/CamouflageTables.h"
#include "catalogue/CatalogueLookups.h"
#include "catalogue/EventRules.h"
#include "catalogue/Ladders.h"
#include "catalogue/ProductTable.h"
#include "catalogue/RangePacks.h"
#include "catalogue/RangeRecords.h"
#include "catalogue/Ratings.h"
#include "catalogue/UpgradeTables.h"
#include "catalogue/WeaponConfig.h"
#include "catalogue/WeaponTables.h"
#include "economy/OfferManager.h"
#include "economy/Prices.h"
#include "economy/TimegateController.h"
#include "economy/Unlocking.h"
#include "economy/WeaponRatings.h"
#include "engine/Log.h"
#include "engine/object/World.h"
#include "engine/platform/StoredSettings.h"
#include "menu/LogInFlow.h"
#include "profile/Achievements.h"
#include "profile/BrokenSaves.h"
#include "profile/Player.h"
#include "profile/StorageManager.h"
#include "profile/UsageStatistics.h"
#include "profile/WeaponConfigFiles.h"
#include "profile/WeaponStatistics.h"
#include "screens/guidance/TutorialLink.h"
#include "screens/guidance/UIFocusOverlay.h"
#include "state/ActiveEquipment.h"
#include "state/DebugMode.h"
#include "state/GameFlow.h"
#include "state/PlayerSettings.h"
#include "state/Tuning.h"
#include "state/TutorialFlags.h"
#include "store/DealerOffer.h"

namespace {

// With 100 weapons in the table, a new Player is made for 125.
constexpr int WeaponSlotsToSpare = 25;

// A file that can't be loaded and a file without the array are treated alike: both lead to empty
// statistics.
void LoadStatistics() {
  const auto statistics = BrokenSaves::LoadOrPutAside(StorageManager::loadStats, "WeaponStatistics");
  const bool found = statistics && statistics->storedWeaponStatistics;
  DebugLog("{}", found ? "Stats File Found" : "No Stats Found, Making Empty Stats Now");
  if (!found) return UsageStatistics::MakeEmptyStats();
  // UpdateStatisticsArray takes no argument, so the loaded statistics have to be in use before it
  // is called.
  StorageManager::Use(statistics);
  // A file with 40 entries for a table of 45 weapons is brought up to date; one with 45 or more is
  // left as it is.
  if (statistics->storedWeaponStatistics.Length() < WeaponTables::WEAPONS.Length())
    UsageStatistics::UpdateStatisticsArray();
}

void LoadRangeResults() {
  // A record may bring more packs than there are.
  const int packs =
      std::min(RangeRecords::RANGERESULTS.Length(), static_cast<int>(RangePacks::rangeLevels.size()));
  for (int pack = 0; pack < packs; ++pack) {
    const auto& results = RangeRecords::RANGERESULTS[pack];
    for (int ladder = 0; ladder < results.Length(); ++ladder) {
      const auto result =
          BrokenSaves::LoadOrPutAside(StorageManager::loadResult, RangeRecords::ResultFile(pack, ladder));
      // A loaded result always wins. If there is none, a result already in the slot stays, and
      // only an empty slot gets a new one, so no visited slot is null afterwards.
      if (result || !results[ladder]) results[ladder] = result ? result : Shared<RangeResult>::Make();
    }
  }
}

void LoadActiveWeapon() {
  const auto player = Player::Instance();
  int index = player->ActiveWeaponID();
  // -1 is valid and means no weapon. With 50 weapons, 49 is the last index let through and 50 is
  // refused.
  if (index < -1 || index >= WeaponTables::WEAPONS.Length()) {
    Log::Error("the player's file names weapon {}, which there is not", index);
    player->SetActiveWeaponID(-1);
    // Read back and not assumed to be -1, since the player may answer with another weapon.
    index = player->ActiveWeaponID();  // that of the first one bought
  }
  DebugLog("LoadInfo() : ActiveWeaponID: {}", index);
  if (index == -1) DebugLog(" No active Weapon set, (-1)");
  ActiveEquipment::TakeWeapon(index == -1 ? nullptr : WeaponTables::WEAPONS[index]);
}

// A ladder number out of range falls back to 0: a stored 7 in a pack of 4 ladders selects the
// first. The pack isn't checked here, so callers have to pass a valid one, with at least one
// ladder in it.
void SelectLadder(int pack, int ladder) {
  const auto& ladders = Ladders::LADDERS[pack];
  const int number = ladder >= 0 && ladder < ladders.Length() ? ladder : 0;
  GameFlow::RestoreSelection(pack, number, ladders[number]);
}

// A record from before a pack, a ladder or an event existed takes over what the game has for it.
template <typename T>
void Complete(T&, const T&) {}
// Chosen for arrays, while the empty overload above takes single values. So the recursion goes
// down through nested arrays and leaves existing elements as the record has them. A record of [[5,
// 3]] against [[0, 0, 0], [0, 0]] first becomes [[5, 3, 0]] and then [[5, 3, 0], [0, 0]].
template <typename T>
void Complete(Array<T>& records, const Array<T>& games) {
  if (!records) records = Array<T>::Empty();
  for (int i = 0; i < std::min(records.Length(), games.Length()); ++i) Complete(records[i], games[i]);
  // Arrays are shared between their holders, so growing is done on a copy; another holder keeps
  // the length it knows.
  if (records.Length() < games.Length()) records = records.Copy();
  while (records.Length() < games.Length()) records.Append(games[records.Length()]);
}

// The record is completed first, because the assignment gives up the game's own array. After it
// both names stand for one array, and a score set through the game's name is in the record without
// copying.
template <typename T>
void Share(Array<T>& games, Array<T>& records) {
  Complete(records, games);
  games = records;
}

// Slots that the record lacks are filled from the game's arrays, so the range results have to be
// loaded by now.
void ShareArrays() {
  Share(RangeRecords::RANGERESULTS, Player::RangeResults());
  Share(Ladders::LADDERPROGRESS, Player::LadderProgress());
  Share(Ladders::LADDEREVENTSCORES, Player::LadderEventScores());
  Share(Ladders::LADDERHIGHSCORES, Player::LadderHighScores());
}

// Bad purchases show up as an index out of range. The list is then sanitized and gone through once
// more from the start; a second failure is only logged, so the start goes on with what could be
// unlocked. Other exceptions pass through.
void RebuildOwnership() {
  try {
    PlayerState::LoadOwnershipFromDisk();
  } catch (const IndexOutOfRange& error) {
    Log::Warning("{} sanitizing now", error.what());
    Player::Instance()->SanitizePurchasedProducts();
    try {
      PlayerState::LoadOwnershipFromDisk();
    } catch (const IndexOutOfRange& second) {
      Log::Error("not everything that was bought could be unlocked: {}", second.what());
    }
  }
}

// A weapon is rated by what is fitted to it also before the player takes it up.
void CountFittings() {
  for (const Row<Weapon>& weapon : WeaponTables::WEAPONS) {
    // itemPurchased has to be up to date here, so ownership is rebuilt before this runs. A weapon
    // that isn't bought or has no saved config adds nothing.
    const auto config = weapon->itemPurchased ? WeaponConfigFiles::FindSavedConfig(weapon) : nullptr;
    if (!config) continue;
    const std::string ammunition = config->ammunitionUpgrade.value_or("");
    const int id = weapon->weaponID;
    WeaponRatings::AddAttributeBonus(CatalogueLookups::GetAmmoTypeByName(ammunition), id, false);
    WeaponRatings::CountMountedItems(*config, id);
  }
}

// The game shares its arrays with the record of whoever played before in this run. The next player gets new
// ones.
void ForgetEarlierPlayer() {
  Ladders::ResetLadders();
  RangeRecords::BuildRangeResults();
  Unlocking::ForgetOwnership();
  Achievements::RelockAll();
}

}  // namespace

void PlayerState::LoadInfo() {
  const auto& deliveries = TimegateController::present;
  if (!deliveries->DebugSkip) deliveries->InitialiseSavedArray();
  LoadStatistics();
  LoadRangeResults();
  LoadActiveWeapon();
  const int pack = EventRules::PackToOpen(StoredSettings::GetInt("MapView.SelectedTabIndex"));
  // Each pack remembers its own ladder, so the pack has to be known first. For pack 2 the key is
  // MapView.SelectedLadder.2, and 0 is used if nothing is stored.
  SelectLadder(pack, StoredSettings::GetInt(fmt::format("MapView.SelectedLadder.{}", pack), 0));
  ShareArrays();
  WeaponRatings::InitialiseCharactericStats(true);
  RebuildOwnership();
  // Comes after the rebuilding because that ends with LockProductID. InitNewGameState keeps the
  // same order.
  Unlocking::UnlockIncludedProducts();
  Prices::ProcessSaleItems();
  WeaponRatings::InitialiseCharactericStats(false);
  // This adds to the ratings, so it has to follow the last initialisation of them.
  CountFittings();
  Achievements::LoadFromPlayer();
  Log::Info(" looking for purchases ");
}

// A record with an associated product belongs to the weapon of that product; otherwise its own id
// leads to the weapon. With ProductId 310 and AssociatedProductId 42, the weapon is looked up by
// 42 and 310 is unlocked for it. An index out of range is left to the caller.
void PlayerState::LoadOwnershipFromDisk() {
  for (const auto& record : Player::Instance()->PurchasedProducts()) {
    const int weaponID =
        ProductTable::GetWeaponIdForProductId(record->AssociatedProductId.value_or(record->ProductId));
    Unlocking::UnlockProductID(weaponID, record->ProductId);
  }
  // Once, after all purchases are unlocked, and not within the loop.
  Unlocking::LockProductID();
}

void PlayerState::InitNewGameState() {
  DebugLog("GlobalControl - InitNewGameState()");
  // Has to come before the new Player is made: that one receives the ladder and range arrays, and
  // would otherwise start with the scores of the player before.
  ForgetEarlierPlayer();
  ActiveEquipment::TakeWeapon(nullptr);
  SelectLadder(EventRules::mostRecentPackIndex, 0);
  EventRules::RememberPack(GameFlow::LASTACTIVETAB);
  const int upgrades = UpgradeTables::ATTRIBUTEUPGRADES.Length();
  const int products = AttachmentTables::ATTACHMENTS.Length() + upgrades +
                       UpgradeTables::UPGRADEATTACHMENTS.Length() + upgrades +
                       CamouflageTables::STOREITEMS.Length() + 1;
  // The Player is handed the game's own arrays, so the sharing step that a loaded record needs is
  // left out here.
  Player::SetInstance(Shared<Player>::Make(WeaponTables::WEAPONS.Length() + WeaponSlotsToSpare, products,
                                           Ladders::LADDERPROGRESS, Ladders::LADDEREVENTSCORES,
                                           Ladders::LADDERHIGHSCORES, RangeRecords::RANGERESULTS));
  UsageStatistics::MakeEmptyStats();
  WeaponRatings::InitialiseCharactericStats(true);
  Unlocking::LockProductID();
  const auto& deliveries = TimegateController::present;
  if (!deliveries->DebugSkip) deliveries->InitialiseSavedArray();
  Unlocking::UnlockIncludedProducts();
  Prices::ProcessSaleItems();
  // Written into the player before the save, or the first file would lack them.
  Achievements::SaveToPlayer();
  Player::Save();
}

// A product of another kind leaves the active weapon unchanged and is only logged.
void PlayerState::SetWeaponIndexFromProductID(int productId) {
  if (const auto weapon = ProductTable::FindProduct(productId).As<Weapon>()) {
    Player::Instance()->SetActiveWeaponID(weapon->weaponID);
  } else
    DebugLog(" Id not found as weapon :{}", productId);
}

// Only clears; nothing is loaded or saved here. What the next player needs has to be set up
// afterwards, as GameLoadedFromSave does with LoadInfo.
void PlayerState::ResetGlobalControl() {
  GameFlow::ForgetPlayer();
  ActiveEquipment::ForgetPlayer();
  // An empty pointer, so that no weapon config of the earlier player stays in use.
  StorageManager::Use(Shared<WeaponConfig>());
  OfferManager::EndOffer();
  DealerOffer::WithdrawGift();
  PlayerSettings::ForgetPlayer();
  TutorialFlags::ForgetPlayer();
  UIFocusOverlay::ForgetAll();
  RangeRecords::replaysViewed = 0;
  LogInFlow::BeginAnew();
  Ratings::HIPMULTIPLIER = Tuning::DEFAULTHIPMULTIPLIER;

  WeaponRatings::ResetCachedUpgrades();
  Ladders::ResetLadders();
  Unlocking::ForgetOwnership();
  if (const auto queue = Find("TimeGateController")) queue->Get<TimegateController>()->ClearTimeGateItems();
  Menu<TutorialLink>()->ResetTutorialHandler();
}

void PlayerState::GameLoadedFromSave() {
  ResetGlobalControl();
  LoadInfo();
  // Last, when the state of the loaded player is in place.
  Menu<TutorialLink>()->GameLoadedFromSave();
}
