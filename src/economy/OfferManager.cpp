/*
 * Decides after an event which offer to raise. Validate takes the progress path when
 * ConfirmProgress reported a move, and otherwise compares the player's earnings with the next
 * threshold; if that isn't reached, the events since the last upgrade decide on a visit to the
 * workshop. ConfirmProgress and CountEvent therefore belong before it. The award for a ladder runs
 * apart from this: its coins are paid at once, and a record in extraData waits until TakeAward
 * removes it.
 */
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

// In the player's record: how many offers his earnings have brought, and the ladder, by its range's number,
// whose award waits to be collected.
constexpr std::string_view OfferIndex = "offerIndex", AwardedLadder = "awardedLadder";

void CountOffers(int offers) {
  Player::Instance()->extraData.Set(OfferIndex, offers);
  Player::Save();
}

int OffersSoFar() {
  constexpr int Most = 100'000;
  if (!Player::Instance()->extraData.Has(OfferIndex)) CountOffers(0);
  // EarningsForOffer relies on this range. A negative index would read outside its array, and at
  // 100000 the product 10000 * 99999 still fits an int.
  return std::clamp(Player::Instance()->extraData.Get<int>(OfferIndex).value_or(0), 0, Most);
}

// What the player has earned in all when the next offer comes.
int EarningsForOffer(int index) {
  constexpr std::array First = {3500, 8500, 15000, 23000, 32000, 40000};
  constexpr int Further = 10000;
  // Index 5 asks for 40000 and index 6 for 10000 * 5 = 50000, so each later offer comes 10000
  // further on.
  return index < static_cast<int>(First.size()) ? First[static_cast<size_t>(index)] : Further * (index - 1);
}

bool IsCompetition(const Ladder& ladder) { return ladder.ladderNumber >= Ladders::FirstCompetition; }

int ProgressOn(const Ladder& ladder) {
  return Player::LadderProgress()[ladder.ladderPack][ladder.ladderNumber];
}

bool BringsOffers(const Row<Ladder>& ladder) {
  return ladder->ladderNumber >= 0 && ladder != Ladders::ladder_Default_Daily;
}

// So many events into a ladder there is an offer.
bool IsAtOffer(const Row<Ladder>& ladder) {
  const int events = ladder == Ladders::ladder_Default_Pistol ? 16 : IsCompetition(*ladder) ? 4 : 18;
  // BringsOffers is tested first because a negative ladder number can't index the progress.
  return BringsOffers(ladder) && ProgressOn(*ladder) == events;
}

}  // namespace

void OfferManager::Validate() {
  // The exchange clears the flag while reading it, so one confirmed move serves one call.
  std::exchange(progressionConfirmed_, false) ? CheckForProgressOffer() : CheckForEarningsOffer();
}

void OfferManager::TryEarningsOffer() { offerNow_ = progressionConfirmed_ = true; }

void OfferManager::CheckForProgressOffer() {
  const Row<Ladder> ladder = GameFlow::CURRENTACTIVELADDER;
  if (offerNow_ || !BringsOffers(ladder)) return;
  if (IsAtOffer(ladder)) return OfferForProgress(ladder);
  // Between offers, an ordinary ladder with events left falls back on the earnings. A competition
  // or a finished ladder brings nothing here.
  if (!IsCompetition(*ladder) && ProgressOn(*ladder) < ladder->ladderEvents.Length()) CheckForEarningsOffer();
}

void OfferManager::OfferForProgress(Row<Ladder> ladder) {
  const Row<Weapon> next = WeaponTables::weapon_MP5A3;
  // The pistol ladder leads to this weapon first, unless it is owned or already on its way.
  const bool isNextOpen = ladder == Ladders::ladder_Default_Pistol && !next->itemPurchased &&
                          !TimegateController::present->CheckUnlockAvailability(next, 0);
  if (isNextOpen) return OfferWeapon(next);
  LogWeaponOffer(IsCompetition(*ladder) ? OfferItem::Unique : OfferItem::Standard);
}

void OfferManager::CheckForEarningsOffer() {
  constexpr int FirstOfAnyKind = 6;
  const int index = OffersSoFar();
  if (Player::Instance()->prizeMoneyEarned < EarningsForOffer(index)) return CheckForUpgradeOffer();
  LogWeaponOffer(index >= FirstOfAnyKind ? OfferItem::All : OfferItem::Standard);
  // The index moves on even if no weapon was left to offer. Otherwise the same threshold would be
  // met again at the next check.
  CountOffers(index + 1);
}

void OfferManager::CheckForUpgradeOffer() {
  constexpr int EventsBefore = 7;
  if (eventsSinceLastUpgrade_ < EventsBefore) return;
  // Raising the offer restarts the count, as buying an upgrade does, so seven more events are
  // needed for the next one.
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
  // The ids serve as indexes into WEAPONS. An empty list is caught first, as there is nothing to
  // draw from.
  return ids.Length() == 0 ? nullptr : WeaponTables::WEAPONS[ids[Random::Range(0, ids.Length())]];
}

Array<int> OfferManager::GetIDArray(OfferItem items) {
  const auto& deliveries = TimegateController::present;
  const auto ids = Array<int>::Empty();
  for (const Row<Weapon>& weapon : WeaponTables::AVAILABLEWEAPONS) {
    if (weapon->itemPurchased || weapon->onSale || IsRestricted(weapon)) continue;
    if (weapon->priceOfItem <= 0 && weapon->coinPriceOfItem <= 0) continue;  // a gift
    // Standard keeps weapons that aren't alternates, Unique keeps the alternates, and All skips
    // the test.
    if (items != OfferItem::All && weapon->isAlternate != (items == OfferItem::Unique)) continue;
    if (!deliveries->CheckUnlockAvailability(weapon, 0)) ids.Append(weapon->weaponID);
  }
  return ids;
}

// ---- The award for a ladder

void OfferManager::PayLadderAward(Row<Ladder> ladder) {
  if (ladder == Ladders::ladder_Default_Daily) return;
  // There is one slot, so a second award before collection replaces the ladder on record, while
  // the coins of both are paid.
  Player::Instance()->extraData.Set(AwardedLadder,
                                    Ladders::GetRangeId(ladder->ladderNumber, ladder->ladderPack));
  Player::CoinsOwned() += LadderAward;
  Player::Instance()->coinsEarned += LadderAward;
}

Row<Ladder> OfferManager::CompletedLadder() {
  const auto id = Player::Instance()->extraData.Get<int>(AwardedLadder);
  if (!id) return nullptr;
  const int pack = Ladders::GetPackNumber(*id), number = Ladders::GetLadderNumber(*id, pack);
  const auto& ladders = Ladders::LADDERS[pack];
  // A number that the pack doesn't have counts as no award.
  return number >= 0 && number < ladders.Length() ? ladders[number] : nullptr;
}

bool OfferManager::TakeAward() {
  if (!CompletedLadder()) return false;
  Player::Instance()->extraData.Remove(AwardedLadder);
  return true;
}
