/*
 * Brings the game's shared state in line with a player, either one loaded from a save or a new
 * one. For a save, GameLoadedFromSave first resets the globals, then LoadInfo reads statistics,
 * results, weapon and ladder, shares the player's arrays with the game and rebuilds ownership from
 * the purchases. For a new game, InitNewGameState makes fresh arrays, builds a Player around them
 * and saves it. The steps lean on one another through GlobalControl, Ladders and the Player
 * instance, so their order matters.
 */
#include "state/PlayerState.h"

#include "economy/TimegateController.h"
#include "engine/Log.h"
#include "engine/object/World.h"
#include "engine/platform/StoredSettings.h"
#include "menu/TutorialLink.h"
#include "profile/Achievements.h"
#include "profile/Player.h"
#include "profile/StorageManager.h"
#include "profile/WeaponStatistics.h"
#include "range_catalogue/Ladders.h"
#include "range_catalogue/PackHandler.h"
#include "range_modes/MapView.h"
#include "state/DebugMode.h"
#include "state/GlobalControl.h"
#include "store/DealerOffer.h"

namespace {

using G = GlobalControl;

constexpr int WeaponSlotsToSpare = 25;

// Statistics count as found only if the file loads and also holds its array; otherwise empty ones
// are made.
void LoadStatistics() {
  const auto statistics = StorageManager::LoadIfWhole(StorageManager::loadStats, "WeaponStatistics");
  const bool found = statistics && statistics->storedWeaponStatistics;
  DebugLog("{}", found ? "Stats File Found" : "No Stats Found, Making Empty Stats Now");
  if (!found) return G::MakeEmptyStats();
  StorageManager::weaponStatistics = statistics;
  // The record is installed first. It is brought up to date only when it has fewer rows than there
  // are weapons, as after an update that added some; a longer one is taken as it is.
  if (statistics->storedWeaponStatistics.Length() < G::WEAPONS.Length()) G::UpdateStatisticsArray();
}

void LoadRangeResults() {
  // A record may bring more packs than there are.
  const int packs = std::min(G::RANGERESULTS.Length(), static_cast<int>(PackHandler::rangeLevels.size()));
  for (int pack = 0; pack < packs; ++pack) {
    const auto& results = G::RANGERESULTS[pack];
    for (int ladder = 0; ladder < results.Length(); ++ladder) {
      const auto result =
          StorageManager::LoadIfWhole(StorageManager::loadResult, G::ResultFile(pack, ladder));
      // A result from the file wins, and without one a result already in memory is kept. Only an
      // empty slot gets a blank RangeResult, so later code finds an object in each slot visited
      // here.
      if (result || !results[ladder]) results[ladder] = result ? result : Shared<RangeResult>::Make();
    }
  }
}

void LoadActiveWeapon() {
  const auto player = Player::Instance();
  int index = player->ActiveWeaponID();
  // Valid values are -1 for no weapon and 0 up to the last weapon: with 90 weapons, 89 passes
  // while 90 and -2 are rejected.
  if (index < -1 || index >= G::WEAPONS.Length()) {
    Log::Error("the player's file names weapon {}, which there is not", index);
    player->SetActiveWeaponID(-1);
    // Read back instead of taken to be -1, since the player may answer with another weapon after
    // the reset.
    index = player->ActiveWeaponID();  // that of the first one bought
  }
  DebugLog("LoadInfo() : ActiveWeaponID: {}", index);
  if (index == -1) DebugLog(" No active Weapon set, (-1)");
  G::ACTIVEWEAPON = index == -1 ? nullptr : G::WEAPONS[index];
}

// A ladder outside the pack falls back to the first: 7 in a pack of five becomes 0. The pack
// itself is not checked, so callers must pass a valid one that has ladders.
void SelectLadder(int pack, int ladder) {
  const auto& ladders = Ladders::LADDERS[pack];
  G::LASTACTIVETAB = pack;
  G::LASTACTIVELADDER = ladder >= 0 && ladder < ladders.Length() ? ladder : 0;
  G::CURRENTACTIVELADDER = ladders[G::LASTACTIVELADDER];
}

// A record from before a pack existed takes over the game's row for it.
template <typename T>
void Share(Array<T>& games, Array<T>& records) {
  if (!records) records = Array<T>::Empty();
  // The missing rows go onto a copy, not onto the array that the record held before. With two
  // packs recorded and three in the game, rows 0 and 1 stay the player's and row 2 comes from the
  // game.
  if (records.Length() < games.Length()) records = records.Copy();
  while (records.Length() < games.Length()) records.Append(games[records.Length()]);
  // From here on both names stand for one array, so what the game writes during play is in the
  // player's record without copying back.
  games = records;
}

void ShareArrays() {
  Share(G::RANGERESULTS, Player::RangeResults());
  Share(Ladders::LADDERPROGRESS, Player::LadderProgress());
  Share(Ladders::LADDEREVENTSCORES, Player::LadderEventScores());
  Share(Ladders::LADDERHIGHSCORES, Player::LadderHighScores());
}

// An index out of range leads to one cleaning of the purchases and one more try. A second failure
// is only logged, so loading goes on with what could be unlocked; other exceptions pass through.
void RebuildOwnership() {
  try {
    G::LoadOwnershipFromDisk();
  } catch (const IndexOutOfRange& error) {
    Log::Warning("{} sanitizing now", error.what());
    Player::Instance()->SanitizePurchasedProducts();
    try {
      G::LoadOwnershipFromDisk();
    } catch (const IndexOutOfRange& second) {
      Log::Error("not everything that was bought could be unlocked: {}", second.what());
    }
  }
}

// The game shares its arrays with the record of whoever played before in this run. The next player gets new
// ones.
void ForgetEarlierPlayer() {
  Ladders::ResetLadders();
  // The rows are sized by Ladders::LADDERS, so this follows the reset of the ladders.
  G::BuildRangeResults();
  G::ForgetOwnership();
  Achievements::RelockAll();
}

}  // namespace

void PlayerState::LoadInfo() {
  const auto& deliveries = G::SELFREFERENCE->timeGateController;
  if (!deliveries->DebugSkip) deliveries->InitialiseSavedArray();
  LoadStatistics();
  LoadRangeResults();
  LoadActiveWeapon();
  const int pack = MapView::PackToOpen(StoredSettings::GetInt("MapView.SelectedTabIndex"));
  // Each pack remembers its own ladder: pack 2 reads "MapView.SelectedLadder.2", and 0 stands in
  // when nothing is stored.
  SelectLadder(pack, StoredSettings::GetInt(fmt::format("MapView.SelectedLadder.{}", pack), 0));
  ShareArrays();
  G::InitialiseCharactericStats(true);
  RebuildOwnership();
  G::UnlockIncludedProducts();
  G::ProcessSaleItems();
  // The second pass comes after purchases, included products and sale items have been dealt with,
  // while the first ran before ownership was rebuilt.
  G::InitialiseCharactericStats(false);
  Achievements::LoadFromPlayer();
  Log::Info(" looking for purchases ");
}

void PlayerState::LoadOwnershipFromDisk() {
  for (const auto& record : Player::Instance()->PurchasedProducts()) {
    // A purchase may point to another product, whose weapon is then looked up while the purchase's
    // own id is unlocked. A record 2001 associated with 1559 finds the weapon of 1559 and unlocks
    // 2001; without an association 2001 serves for both.
    const int weaponID = G::GetWeaponIdForProductId(record->AssociatedProductId.value_or(record->ProductId));
    G::UnlockProductID(weaponID, record->ProductId);
  }
  G::LockProductID();
}

void PlayerState::InitNewGameState() {
  DebugLog("GlobalControl - InitNewGameState()");
  // This must precede the making of the Player, which is handed these arrays; otherwise the new
  // player would share the progress of the earlier one.
  ForgetEarlierPlayer();
  G::ACTIVEWEAPON = nullptr;
  SelectLadder(MapView::mostRecentPackIndex, 0);
  StoredSettings::SetInt("MapView.SelectedTabIndex", G::LASTACTIVETAB);
  const int upgrades = G::ATTRIBUTEUPGRADES.Length();
  // The number of upgrades enters twice. With 10 attachments, 5 upgrades, 8 upgrade attachments
  // and 20 store items this gives 10 + 5 + 8 + 5 + 20 + 1 = 49.
  const int products = G::ATTACHMENTS.Length() + upgrades + G::UPGRADEATTACHMENTS.Length() + upgrades +
                       G::STOREITEMS.Length() + 1;
  Player::SetInstance(Shared<Player>::Make(G::WEAPONS.Length() + WeaponSlotsToSpare, products,
                                           Ladders::LADDERPROGRESS, Ladders::LADDEREVENTSCORES,
                                           Ladders::LADDERHIGHSCORES, G::RANGERESULTS));
  G::MakeEmptyStats();
  G::InitialiseCharactericStats(true);
  G::LockProductID();
  const auto& deliveries = G::SELFREFERENCE->timeGateController;
  if (!deliveries->DebugSkip) deliveries->InitialiseSavedArray();
  G::UnlockIncludedProducts();
  G::ProcessSaleItems();
  // Achievements go into the player before the save, which comes last so that the file holds
  // everything set up above.
  Achievements::SaveToPlayer();
  Player::Save();
}

// Changes only the player's record, not G::ACTIVEWEAPON. A product that is not a weapon leaves the
// present choice alone.
void PlayerState::SetWeaponIndexFromProductID(int productId) {
  if (const auto weapon = G::FindProduct(productId).As<Weapon>()) {
    Player::Instance()->SetActiveWeaponID(weapon->weaponID);
  } else
    DebugLog(" Id not found as weapon :{}", productId);
}

void PlayerState::ResetGlobalControl() {
  G::VOLUMESOUND = 1;
  G::RANGETOSHOWCASE = true;
  G::ACTIVEPACK = "00_Free";
  G::ACTIVEWEAPON = G::SALEWEAPON = G::DEALERDISPLAYWEAPON = G::PREVIOUSWEAPON = nullptr;
  DealerOffer::FREEWEAPON = nullptr;
  G::ACTIVESCOPE = nullptr;
  G::ACTIVEWEAPONCONFIG = nullptr;
  G::SIMULATOR_LIMITEDAMMO = G::SIMULATOR_NORMALMOTION = G::AIMASSISTENABLED = true;
  G::SIMULATOR_LIVEFIREBACKGROUND = 1;
  G::CURRENT_AMMO_DAMAGE = 25;
  G::RIGHTHANDED = G::UNLOCK_NOTIFICATIONS = true;
  G::CONTROLSTYLE = 0;
  G::INVERTY = G::PRO_MODE_RANGE = G::AUDIO_DISABLE_SFX = G::AUDIO_DISABLE_MUSIC = false;
  G::ACCELEROMETER_SENSITIVITY = 0.5f;
  G::JOYSTICK_SENSITIVITY = 0.6f;

  // Three of these differ from those of a fresh start.
  G::TUTPROGRESS_COMPETITION = 4;
  G::TUTPROGRESS_ACTION = 7;
  G::TUTPROGRESS_DAILY = 10;
  G::TUTPROGRESS_MARKSMAN = 14;
  G::TUTPROGRESS_ZOMBIE = 16;
  for (bool* flag :
       {&G::AIMINGTUTORIALON, &G::SHOOTTUTORIALON, &G::RELOADTUTSHOT, &G::BUYINGTUTON, &G::FIRSTPAIDRANGETUT,
        &G::TUT_FAILCHECK, &G::UNBEATABLETUT, &G::UPGRADETUT, &G::BEATABLETUT, &G::PISTOLCOMPTUT,
        &G::HOSTAGETUT, &G::CAPATUTORIAL, &G::LEVELUPTUT, &G::ACCURATUTORIAL, &G::EXTRAWEAPONSTUT,
        &G::TUTDIAGBYPASSER, &G::MARKSMANCOMPTUT, &G::ZOMBIECOMPTUT}) {
    *flag = false;
  }

  G::ENDUICOVER = G::UICOVERON = G::invitedNewFriend = false;
  G::replaysViewed = 0;
  G::STOREMODE = StoreMode::NoStore;
  G::SHOWCASEMODE = ShowcaseMode::NoShowcase;
  G::loginInitialisation = true;
  G::HIPMULTIPLIER = G::DEFAULTHIPMULTIPLIER;
  G::CURRENTACTIVEEVENT = nullptr;
  G::CURRENTACTIVELADDER = nullptr;
  // Placeholders until SelectLadder sets tab, ladder and the current ladder together.
  G::LASTACTIVELADDER = 2;
  G::LASTACTIVETAB = 1;

  G::ResetCachedUpgrades();
  Ladders::ResetLadders();
  G::ForgetOwnership();
  // The queue is found by name and may be absent, in which case there is nothing to clear.
  if (const auto queue = Find("TimeGateController")) queue->Get<TimegateController>()->ClearTimeGateItems();
  Menu<TutorialLink>()->ResetTutorialHandler();
}

void PlayerState::GameLoadedFromSave() {
  // The reset comes first because it clears the active weapon, the ladders and the ownership that
  // LoadInfo then fills; the other way round it would wipe what was loaded.
  ResetGlobalControl();
  LoadInfo();
  Menu<TutorialLink>()->GameLoadedFromSave();
}
