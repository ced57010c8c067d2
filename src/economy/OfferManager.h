// Chooses what the player is offered after an event: a weapon at a discount, or a visit to the workshop.
#pragma once

#include "engine/object/Array.h"
#include "engine/object/Row.h"

struct Ladder;
struct Weapon;

enum class OfferItem { Standard, All, Unique };  // unique ones are alternate finishes

class OfferManager {
 public:
  static inline bool offerNow = false;              // progress on a ladder brings no offer, to try out others
  static inline bool progressionConfirmed = false;  // the event just shot moved the player on in its ladder
  static inline bool ladderCompleted = false;       // the award for one waits to be collected
  static inline bool upgradeOfferPending = false;
  static inline int eventsSinceLastUpgrade = 0;  // range events since anything but a weapon was bought

  static void Validate();  // once after each event

  static constexpr int LadderAward = 5;  // coins
  // For the last event of a ladder. The coins are the player's at once, and shown when he collects them.
  static void PayLadderAward(Row<Ladder> ladder);
  static int AwardToCollect() { return ladderCompleted ? LadderAward : 0; }

  static bool IsRestricted(Row<Weapon> weapon);          // to other platforms
  static Row<Weapon> GetUnownedWeapon(OfferItem items);  // any that can be offered, or none
  // The weapons that can be offered: not owned, on sale, on their way, restricted or a gift.
  static Array<int> GetIDArray(OfferItem items);

 private:
  static void CheckForProgressOffer();
  static void CheckForEarningsOffer();
  static void CheckForUpgradeOffer();
  static void LogWeaponOffer(OfferItem items);
};
