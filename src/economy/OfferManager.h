// Chooses what the player is offered after an event: a weapon at a discount, or a visit to the workshop.
#pragma once

#include "engine/object/Array.h"
#include "engine/object/Row.h"

struct Ladder;
struct Weapon;

enum class OfferItem { Standard, All, Unique };  // unique ones are alternate finishes

class OfferManager {
  static inline Row<Weapon> saleWeapon_;  // offered at a discount
  static inline bool offerNow_ = false;   // progress on a ladder brings no offer, to try out others
  static inline bool progressionConfirmed_ = false;  // the event just shot moved the player on in its ladder
  static inline bool upgradeOfferPending_ = false;
  static inline int eventsSinceLastUpgrade_ = 0;  // range events since anything but a weapon was bought

 public:
  static inline const Row<Weapon>& SALEWEAPON = saleWeapon_;
  static inline const bool& upgradeOfferPending = upgradeOfferPending_;
  static inline const int& eventsSinceLastUpgrade = eventsSinceLastUpgrade_;

  static void Validate();  // once after each event

  // What the offers follow.
  static void CountEvent() { ++eventsSinceLastUpgrade_; }
  static void CountUpgrade() { eventsSinceLastUpgrade_ = 0; }  // anything that was bought but a weapon
  // Whether the event just shot moved the player on in its ladder.
  static void ConfirmProgress(bool movedOn) { progressionConfirmed_ = movedOn; }
  static void TryEarningsOffer();  // whatever the progress

  static void OfferWeapon(Row<Weapon> weapon) { saleWeapon_ = weapon; }
  static void EndOffer() { saleWeapon_ = nullptr; }
  static void EndUpgradeOffer() { upgradeOfferPending_ = false; }

  static constexpr int LadderAward = 5;  // coins
  // For the last event of a ladder. The coins are the player's at once, and shown when he collects them, be
  // it after another start of the game.
  static void PayLadderAward(Row<Ladder> ladder);
  static Row<Ladder> CompletedLadder();  // whose award waits to be collected, or none
  static int AwardToCollect() { return CompletedLadder() ? LadderAward : 0; }
  static bool TakeAward();  // whether there was one

  static bool IsRestricted(Row<Weapon> weapon);          // to other platforms
  static Row<Weapon> GetUnownedWeapon(OfferItem items);  // any that can be offered, or none
  // The weapons that can be offered: not owned, on sale, on their way, restricted or a gift.
  static Array<int> GetIDArray(OfferItem items);

 private:
  static void CheckForProgressOffer();
  static void OfferForProgress(Row<Ladder> ladder);
  static void CheckForEarningsOffer();
  static void CheckForUpgradeOffer();
  static void LogWeaponOffer(OfferItem items);
};
