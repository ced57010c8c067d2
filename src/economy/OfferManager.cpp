#include "economy/OfferManager.h"

#include <algorithm>
#include <array>

#include "catalogue/Ladder.h"
#include "catalogue/Ladders.h"
#include "catalogue/WeaponTables.h"
#include "economy/TimegateController.h"
#include "engine/math/Random.h"
#include "profile/Player.h"
#include "state/GameFlow.h"

namespace {

constexpr std::string_view OfferIndex = "offerIndex";

// How many offers the player's earnings have brought.
int OffersSoFar() {
  constexpr int Most = 100'000;
  return std::clamp(Player::Instance()->extraData.Get<int>(OfferIndex).value_or(0), 0, Most);
}

// What the player has earned in all when the next offer comes.
int EarningsForOffer(int index) {
  constexpr std::array First = {3500, 8500, 15000, 23000, 32000, 40000};
  constexpr int Further = 10000;
  return index < static_cast<int>(First.size()) ? First[static_cast<size_t>(index)] : Further * (index - 1);
}

}  // namespace

void OfferManager::Validate() {
  std::exchange(progressionConfirmed_, false) ? CheckForProgressOffer() : CheckForEarningsOffer();
}

void OfferManager::TryEarningsOffer() { offerNow_ = progressionConfirmed_ = true; }

void OfferManager::PayLadderAward(Row<Ladder> ladder) {
  if (ladder == Ladders::ladder_Default_Daily) return;
  ladderCompleted_ = true;
  Player::CoinsOwned() += LadderAward;
  Player::Instance()->coinsEarned += LadderAward;
}

void OfferManager::CheckForProgressOffer() {
  const Row<Ladder> ladder = GameFlow::CURRENTACTIVELADDER;
  const int pack = ladder->ladderPack, number = ladder->ladderNumber;
  if (offerNow_ || number < 0 || ladder == Ladders::ladder_Default_Daily) return;
  const int progress = Player::LadderProgress()[pack][number];
  const bool isPistol = ladder == Ladders::ladder_Default_Pistol,
             isCompetition = number >= Ladders::FirstCompetition;

  if (progress == (isPistol ? 16 : isCompetition ? 4 : 18)) {
    const Row<Weapon> next = WeaponTables::weapon_MP5A3;
    const auto& deliveries = TimegateController::present;
    if (isPistol && !next->itemPurchased && !deliveries->CheckUnlockAvailability(next, 0)) {
      OfferWeapon(next);
    } else {
      LogWeaponOffer(isCompetition ? OfferItem::Unique : OfferItem::Standard);
    }
  } else if (!isCompetition && progress < ladder->ladderEvents.Length()) {
    CheckForEarningsOffer();
  }
}

void OfferManager::CheckForEarningsOffer() {
  constexpr int FirstOfAnyKind = 6;
  const int index = OffersSoFar();
  if (Player::Instance()->prizeMoneyEarned < EarningsForOffer(index)) return CheckForUpgradeOffer();
  LogWeaponOffer(index >= FirstOfAnyKind ? OfferItem::All : OfferItem::Standard);
  earned_ = saleWeapon_;
  if (!earned_) CountOffer();  // there is nothing left to offer
}

// Whoever closes the game before it is shown gets another one after the next event.
void OfferManager::CountOffer() {
  if (saleWeapon_ != earned_) return;
  earned_ = nullptr;
  Player::Instance()->extraData.Set(OfferIndex, OffersSoFar() + 1);
  Player::Save();
}

void OfferManager::CheckForUpgradeOffer() {
  constexpr int EventsBefore = 7;
  if (eventsSinceLastUpgrade_ < EventsBefore) return;
  eventsSinceLastUpgrade_ = 0;
  upgradeOfferPending_ = true;
}

// When there is none left, an earlier offer stands.
void OfferManager::LogWeaponOffer(OfferItem items) {
  if (const auto weapon = GetUnownedWeapon(items)) OfferWeapon(weapon);
}

bool OfferManager::IsRestricted(Row<Weapon> weapon) {
  return !WeaponTables::UNLOCKEXCLUSIVE && WeaponTables::RESTRICTEDWEAPONS &&
         std::ranges::count(WeaponTables::RESTRICTEDWEAPONS, weapon) > 0;
}

Row<Weapon> OfferManager::GetUnownedWeapon(OfferItem items) {
  const Array<int> ids = GetIDArray(items);
  return ids.Length() == 0 ? nullptr : WeaponTables::WEAPONS[ids[Random::Range(0, ids.Length())]];
}

Array<int> OfferManager::GetIDArray(OfferItem items) {
  const auto& deliveries = TimegateController::present;
  const auto ids = Array<int>::Empty();
  for (const Row<Weapon>& weapon : WeaponTables::AVAILABLEWEAPONS) {
    if (weapon->itemPurchased || weapon->onSale || IsRestricted(weapon)) continue;
    if (weapon->priceOfItem <= 0 && weapon->coinPriceOfItem <= 0) continue;  // a gift
    if (items != OfferItem::All && weapon->isAlternate != (items == OfferItem::Unique)) continue;
    if (!deliveries->CheckUnlockAvailability(weapon, 0)) ids.Append(weapon->weaponID);
  }
  return ids;
}
