/*
 * Looks after the current player record, which StorageManager holds, and answers questions about
 * its purchases, weapons and results. Instance() leads to Load() when there is no record; Load()
 * either reads the file or ends in Init(), which leaves the making of a new record to the global
 * state object. Save() hands the record to Books, and Delete() clears what is stored before it
 * calls Init().
 */
#include "profile/Player.h"

#include <algorithm>
#include <numeric>

#include "engine/Log.h"
#include "engine/math/Numbers.h"
#include "engine/object/Flag.h"
#include "engine/object/World.h"
#include "engine/platform/Files.h"
#include "engine/platform/StoredSettings.h"
#include "profile/Books.h"
#include "profile/BrokenSaves.h"
#include "profile/PreviousSaves.h"
#include "profile/StorageManager.h"
#include "profile/backend/PlayerProgressSubmit.h"

namespace {

bool isMakingPlayer = false;  // with the help of others, who may ask for it too early

// The global state answers; there is none before the first scene.
template <typename... Values>
void TellGlobalState(std::string_view operation, const Values&... value) {
  if (const Ref<SceneObject> state = Find("_GlobalControl")) state->Send(operation, value...);
}

// None, with the reason in the log, when the file can't be read as a player.
Shared<Player> ReadPlayerFile() {
  try {
    const std::string bytes = StorageManager::ReadBytesFromFile(Player::PLAYER_FILE_NAME);
    // An exception and an empty result both end in the null return, so Load() has a single case of
    // failure to handle.
    if (auto player = StorageManager::DeserializeBytes<Player>(bytes)) return player;
    Log::Error("The player's file holds something else.");
  } catch (const std::exception& error) {
    Log::Error("The player's file can't be read: {}", error.what());
  }
  return nullptr;
}

// A new player would load his ammunition and wear his paint. They aren't damaged, so nobody is told.
void PutStrangersSavesAside() {
  // The earlier value is put back after the move, so what was noted before stays and this move
  // adds nothing to it.
  const auto damaged = Files::damaged;
  BrokenSaves::PutAllAside();
  Files::damaged = damaged;
}

}  // namespace

Shared<Player> Player::Instance() {
  // While Init() is at work a missing record stays missing. Loading here would find no file and
  // enter Init() again, without end.
  if (!StorageManager::player && !isMakingPlayer) Load();
  return StorageManager::player;
}

void Player::SetInstance(Shared<Player> player) {
  StorageManager::Use(std::move(player));
  Log::Info("Player Data Overridden.");
}

void Player::Load() {
  Log::Info("Loading Player");
  // Comes before the check for the player's file, which may be among those brought over.
  const bool areAllHere = MovePreviousSaves();

  const bool exists = StorageManager::FileExists(PLAYER_FILE_NAME);
  Log::Info("saveExists{} {}{}", exists ? "True" : "False", StorageManager::GetSaveLocationPrefix(),
            PLAYER_FILE_NAME);
  SessionDetail::PreAuth = exists;
  if (!exists) {
    // If a file has to wait for the next start, the saves here are left alone, as they may belong
    // to the same player as the one that waits.
    if (areAllHere) PutStrangersSavesAside();
    return Init();
  }

  Log::Info("Loading player from disk");
  if (const Shared<Player> player = ReadPlayerFile()) {
    // The record is in place before the message goes out; a handler that asked for Instance()
    // while there was none would start another load.
    StorageManager::Use(player);
    Log::Info(" Player Loaded - Load Game Info Commencing");
    return TellGlobalState("LoadInfo");
  }
  if (!BrokenSaves::PutAllAside())
    throw std::runtime_error("a new player would overwrite the one that can't be read");
  SessionDetail::PreAuth = false;
  Init();
}

void Player::Save() {
  Log::Info("Saving player.");
  const Shared<Player> player = Instance();
  if (!player) return Log::Warning("Atempted to save null player");
  // The lambda holds its own reference, so this record is the one written, even if another has
  // become current by the time it is called.
  Books::Save(PLAYER_FILE_NAME, [player] { return StorageManager::SerializeToBytes(player); });
}

void Player::Init() {
  const Flag making(isMakingPlayer);
  Log::Info("Creating new player.");
  StoredSettings::Delete("PendingExperience");  // it was another player's
  // Drops the old record first. Handlers of the message that call Instance() then get none until a
  // new one is set, not the former player.
  StorageManager::Use(Shared<Player>());
  TellGlobalState("InitNewGameState");
}

void Player::Delete() {
  Log::Info("Deleting player.");
  StoredSettings::DeleteAll();
  StorageManager::RemoveAllFiles();
  // Renewed before Init(), because purchases and range results take their UserId from the session
  // when they are made.
  ServerManager::Session = Shared<SessionDetail>::Make();
  Init();
}

// Column 0 of the ownership matrix holds a count, so a row has room for one product fewer than
// productAllocation: with 5 columns, a weapon can have 4 products.
Player::Player(int weaponAllocation, int productAllocation, LadderNumbers ladderProgress,
               LadderScores ladderEventScores, LadderNumbers ladderHighScores, LadderResults rangeResults)
    : weaponsRangesCompleted(Array<int>::OfLength(weaponAllocation)),
      weaponExperience(Array<int>::OfLength(weaponAllocation)),
      _ammunitionTokens(10),
      _ownershipMatrix(Grid::OfZeros(weaponAllocation, productAllocation)),
      _ladderProgress(std::move(ladderProgress)),
      _ladderEventScores(std::move(ladderEventScores)),
      _ladderHighScores(std::move(ladderHighScores)),
      _rangeResults(std::move(rangeResults)) {}

int Player::Score() const {
  const Array<int> experience = Instance()->weaponExperience;
  // Adds in 64 bits because the sum can pass the range of int: two weapons with 1,500,000,000 each
  // give 3,000,000,000, which comes back as 2,147,483,647.
  const auto sum = std::accumulate(experience.begin(), experience.end(), std::int64_t(0));
  return Truncate(static_cast<double>(sum));  // to the largest int at most
}

// Gives a record read without these arrays zeros for each weapon. The length comes from the
// ownership matrix, so Members() has to read that first.
void Player::StartMissingCounters() {
  for (Array<int>* counters : {&weaponsRangesCompleted, &weaponExperience}) {
    if (!*counters) *counters = Array<int>::OfLength(_ownershipMatrix.Rows());
  }
}

int Player::ActiveWeaponID() {
  if (_activeWeaponId != -1) return _activeWeaponId;
  Log::Info(" Returing the first purchased Weapon as Id isn't set, why would this occur?");
  // The purchase gives a product id but the field holds an index into the weapon table, so the
  // global state does the translation. When there is no such object, nothing is set and the caller
  // gets -1.
  TellGlobalState("SetWeaponIndexFromProductID", FirstPurchasedWeaponID());
  return _activeWeaponId;
}

void Player::SetActiveWeaponID(int weaponId) {
  Log::Info("activeWeaponID set to {}", weaponId);
  _activeWeaponId = weaponId;
}

// Without an associated id a record for any weapon counts. If product 7 is recorded for weapon 3,
// the pairs (7, none) and (7, 3) are found and (7, 4) is not.
bool Player::IsProductOwned(int productId, std::optional<int> associatedProductId) const {
  return std::ranges::any_of(_purchasedProducts, [&](const Shared<ProductSubmit>& owned) {
    return owned->ProductId == productId &&
           (!associatedProductId || owned->AssociatedProductId == associatedProductId);
  });
}

void Player::AddPurcahsedProduct(ProductSubmit product) {
  if (IsProductOwned(product.ProductId, product.AssociatedProductId)) return;
  _purchasedProducts.Append(Shared<ProductSubmit>::Make(std::move(product)));
}

void Player::SanitizePurchasedProducts() {
  // What belongs to weapons comes after what stands alone, and all of one product together.
  std::vector<Shared<ProductSubmit>> alone, ofWeapons;
  // The first of equal records is kept. Written as product/weapon, 7/1, 9/1, 7/2, 4/none, 7/1
  // becomes 4/none, 7/1, 7/2, 9/1.
  for (const Shared<ProductSubmit>& record : _purchasedProducts) {
    auto& kept = record->AssociatedProductId ? ofWeapons : alone;
    const auto isTheSame = [&](const Shared<ProductSubmit>& other) {
      return other->ProductId == record->ProductId &&
             other->AssociatedProductId == record->AssociatedProductId;
    };
    const auto isOfTheProduct = [&](const Shared<ProductSubmit>& other) {
      return other->ProductId == record->ProductId;
    };
    if (std::ranges::any_of(kept, isTheSame)) continue;
    // Searches from the back. The base() of a reverse iterator points just behind the element
    // found, so the record goes in right after the last one of its product.
    const auto last = std::find_if(kept.rbegin(), kept.rend(), isOfTheProduct);
    kept.insert(last == kept.rend() ? kept.end() : last.base(), record);
  }
  alone.insert(alone.end(), ofWeapons.begin(), ofWeapons.end());
  _purchasedProducts = Array(std::move(alone));
}

// Asking can change the record: with no purchases, firstWeaponRecieved is cleared as well.
int Player::FirstPurchasedWeaponID() {
  if (_purchasedProducts.Length()) return _purchasedProducts[0]->ProductId;
  firstWeaponRecieved = false;
  return -1;
}

int Player::GetAttachmentUnlockProgress(int weaponId) { return Instance()->_ownershipMatrix.At(weaponId, 0); }

// Index 0 would return the count, not a product. An index past the count but inside the row gives
// the 0 that a new matrix starts with.
int Player::GetAttachmentId(int weaponId, int attachmentIndex) {
  return Instance()->_ownershipMatrix.At(weaponId, attachmentIndex);
}

// For product 60 the row {2, 31, 45, 0} becomes {3, 31, 45, 60}. The local Grid shares its cells
// with the record, so writing to it is enough. The id goes in before the count: in a full row At()
// throws and the count stays as it was.
void Player::SetProductOwned(int productId, int weaponId) {
  const Grid owned = Instance()->_ownershipMatrix;
  const int count = owned.At(weaponId, 0) + 1;
  owned.At(weaponId, count) = productId;
  owned.At(weaponId, 0) = count;
}

Array<Shared<WeaponConfig>> Player::WeaponConfigs() {
  // Without a global state object nothing is collected, and the list set last is returned.
  TellGlobalState("CollectWeaponConfigs");
  return _weaponConfigs;
}

void Player::SetWeaponConfigs(Array<Shared<WeaponConfig>> weaponConfigs) {
  _weaponConfigs = std::move(weaponConfigs);
}

PlayerProgressSubmit Player::PlayerProgress() const {
  return {.LadderProgress = _ladderProgress,
          .LadderEventScores = _ladderEventScores,
          .LadderHighScores = _ladderHighScores,
          .WeaponExperience = weaponExperience,
          .FirstWeaponRecieved = firstWeaponRecieved,
          .IsFreeAmmoRefillUsed = isFreeAmmoRefillUsed,
          .FacebookCoinsClaimed = facebookCoinsClaimed,
          .TutorialStage = tutorialStage,
          .PreviousRank = previousRank,
          .ExtraData = extraData};
}

// Goes through the packs in order and skips empty places and range id 0. Of several results for
// one range the first wins: ids 3, 0, 5, 3 give 3 and 5.
Array<Shared<RangeResultBase>> Player::RangeResultsFlat() const {
  auto flat = Array<Shared<RangeResultBase>>::Empty();
  for (const auto& pack : _rangeResults) {
    for (const Shared<RangeResult>& result : pack) {
      if (!result || result->RangeId == 0) continue;
      const auto isOfTheRange = [&](const auto& other) { return other->RangeId == result->RangeId; };
      // Copying into the base type leaves out the medal and reload counts, and its copy
      // constructor puts in the UserId of the current session.
      if (std::ranges::none_of(flat, isOfTheRange)) flat.Append(Shared<RangeResultBase>::Make(*result));
    }
  }
  return flat;
}
