// The player's record: money, purchases, progress, scores and what else must last. One is current for the
// whole run; it is read when the menu scene starts and written whole by Save().
#pragma once

#include <string>
#include <string_view>

#include "catalogue/EventHighScore.h"
#include "engine/object/Array.h"
#include "engine/object/Shared.h"
#include "profile/AchievementData.h"
#include "profile/ExtraData.h"
#include "profile/Grid.h"
#include "profile/ProductSubmit.h"
#include "profile/RangeResult.h"

struct PlayerProgressSubmit;
struct ProductFetch;
struct RangeResultSubmit;
struct WeaponConfig;

class Player {
 public:
  // Records that belong to this class. Each has a file of its own.
  using AchievementData = ::AchievementData;
  using PlayerProgressSubmit = ::PlayerProgressSubmit;
  using ProductFetch = ::ProductFetch;
  using ProductSubmit = ::ProductSubmit;
  using RangeResultSubmit = ::RangeResultSubmit;

  using LadderNumbers = Array<Array<int>>;                           // by pack and ladder
  using LadderScores = Array<Array<Array<Shared<EventHighScore>>>>;  // by pack, ladder and event
  using LadderResults = Array<Array<Shared<::RangeResult>>>;         // by pack and ladder

  static constexpr std::string_view PLAYER_FILE_NAME = "Player";
  static constexpr int AMMO_BOX_MAXIMUM = 10;

  static Shared<Player> Instance();  // loads one when there is none
  static void SetInstance(Shared<Player> player);
  static void Load();
  static void Save();
  static void Delete();  // all save files and stored settings too; ends with a new player

  // Of the current record.
  static int& PrizeMoneyOwned() { return Instance()->_prizeMoneyOwned; }
  static int& CoinsOwned() { return Instance()->_coinsOwned; }
  static int& AmmunitionTokens() { return Instance()->_ammunitionTokens; }
  static LadderNumbers& LadderProgress() { return Instance()->_ladderProgress; }
  static LadderScores& LadderEventScores() { return Instance()->_ladderEventScores; }
  static LadderNumbers& LadderHighScores() { return Instance()->_ladderHighScores; }
  static LadderResults& RangeResults() { return Instance()->_rangeResults; }

  Player() = default;
  // A new player. The ladders' arrays are shared, not copied.
  Player(int weaponAllocation, int productAllocation, LadderNumbers ladderProgress,
         LadderScores ladderEventScores, LadderNumbers ladderHighScores, LadderResults rangeResults);

  // By weapon id.
  Array<int> weaponsRangesCompleted;
  Array<int> weaponExperience;

  Array<Shared<AchievementData>> achievementsUnlocked = Array<Shared<AchievementData>>::Empty();
  Array<Shared<GatedPurchase>> storedGatedPurchases;  // on their way

  int coinsSpent = 0, coinsPurchased = 0;
  int prizeMoneySpent = 0, prizeMoneyPurchased = 0, prizeMoneyEarned = 0;
  int previousRank = 0;
  int tutorialStage = 0;
  int fruitDestroyed = 0;
  bool isFreeAmmoRefillUsed = false;
  bool firstWeaponRecieved = false;
  ExtraData extraData;

  // Not stored.
  std::string playerName = "Player";
  int coinsEarned = 0;
  bool facebookCoinsClaimed = false;

  int Score() const;  // the experience with all weapons, which decides the rank

  // The weapon's index in the weapon table. Asking while there is none makes the first purchased weapon
  // active.
  int ActiveWeaponID();
  void SetActiveWeaponID(int weaponId);

  // What the player owns, in the order in which it came.
  Array<Shared<ProductSubmit>> PurchasedProducts() const { return _purchasedProducts.Copy(); }
  void AddPurcahsedProduct(ProductSubmit product);  // unless it is owned
  bool IsProductOwned(int productId, std::optional<int> associatedProductId) const;
  void SanitizePurchasedProducts();  // drops what is recorded twice
  int FirstPurchasedWeaponID();      // the product id of the first record, or -1

  // Products recorded for each weapon.
  static int GetAttachmentUnlockProgress(int weaponId);           // how many
  static int GetAttachmentId(int weaponId, int attachmentIndex);  // the first has index 1
  static void SetProductOwned(int productId, int weaponId);

  Array<Shared<WeaponConfig>> WeaponConfigs();  // read anew from their files
  void SetWeaponConfigs(Array<Shared<WeaponConfig>> weaponConfigs);

  PlayerProgressSubmit PlayerProgress() const;              // shares the record's arrays
  Array<Shared<RangeResultBase>> RangeResultsFlat() const;  // one for each range

  static constexpr std::string_view NameInFiles = "Player";
  void Members(auto& member) {
    // Comes first, since purchases and achievements take their user from it.
    member.Typed("session", ServerManager::Session);
    member("ownershipMatrix", _ownershipMatrix);
    member.Typed("ladderProgress", _ladderProgress);
    member.Typed("ladderEventScores", _ladderEventScores);
    member.Typed("ladderHighScores", _ladderHighScores);
    member.Typed("rangeResults", _rangeResults);
    member("weaponsRangesCompleted", weaponsRangesCompleted);
    member("weaponExperience", weaponExperience);
    if (member.IsReading()) StartMissingCounters();
    member.Typed("achievementsUnlocked", achievementsUnlocked);
    member("coinsOwned", _coinsOwned);
    member("prizeMoneyOwned", _prizeMoneyOwned);
    member("ammunitionTokens", _ammunitionTokens);
    member("coinsSpent", coinsSpent);
    member("coinsPurchased", coinsPurchased);
    member("prizeMoneyPurchased", prizeMoneyPurchased);
    member("prizeMoneyEarned", prizeMoneyEarned);
    int activeWeapon = member.IsReading() ? -1 : ActiveWeaponID();
    member("activeWeaponID", activeWeapon);
    if (member.IsReading()) SetActiveWeaponID(activeWeapon);
    member("previousRank", previousRank);
    member("tutorialStage", tutorialStage);
    member("fruitDestroyed", fruitDestroyed);
    member("isFreeAmmoRefillUsed", isFreeAmmoRefillUsed);
    member.Typed("purchasedProducts", _purchasedProducts);
    auto neverFilled = Array<Shared<ProductIATSubmit>>::Empty();
    member.Typed("purchasedIAT", neverFilled);
    member("FirstWeaponRecieved", firstWeaponRecieved);
    member("storedGatedPurchases", storedGatedPurchases);
    member.Typed("extraData", extraData);
    member.Optional("prizeMoneySpent", prizeMoneySpent);  // older files lack it
  }

 private:
  struct ProductIATSubmit {
    static constexpr std::string_view NameInFiles = "Player+ProductIATSubmit";
    void Members(auto&) {}
  };

  static void Init();
  void StartMissingCounters();  // of the weapons

  int _prizeMoneyOwned = 0, _coinsOwned = 0;
  int _ammunitionTokens = 0;
  int _activeWeaponId = -1;
  Grid _ownershipMatrix;          // by weapon id: how many products, then their ids
  LadderNumbers _ladderProgress;  // the furthest event that is open
  LadderScores _ladderEventScores;
  LadderNumbers _ladderHighScores;
  LadderResults _rangeResults;
  Array<Shared<ProductSubmit>> _purchasedProducts = Array<Shared<ProductSubmit>>::Empty();
  Array<Shared<WeaponConfig>> _weaponConfigs;  // not stored
};
