/*
 * Builds the special-offer dialogue from the weapon in ActiveEquipment::SALEWEAPON and leaves the
 * answer to operations chosen by name. The remaining methods only pass a label to NotBuilt.
 */
#include "range_ui/WeaponOffers.h"

#include "catalogue/Weapon.h"
#include "engine/object/Operations.h"
#include "menu/DialoguePopups.h"
#include "state/ActiveEquipment.h"
#include "state/Characters.h"

void WeaponOffers::LaunchWeaponOffer() {
  const Row<Weapon> weapon = ActiveEquipment::SALEWEAPON;
  // With no weapon on sale there is nothing to describe, and the fields read below would have no
  // row behind them.
  if (!weapon) return;
  // The price shown is the full one: a weapon at 400 Coins reads as "normally 400 Coins". The 50%
  // is fixed text and is not worked out from the row, so another discount needs another wording.
  Menu<DialoguePopups>()->ShowDialoguePopup({
      .name = Characters::SHOPGIRLNAME,
      .text = fmt::format(
          "I've got a great deal on this {}\n\nIt's normally {} Coins, but you can get 50% off right "
          "now!\n\nWhy dont you come to the WEAPON STORE and check it out \n",
          weapon->descriptionOfItem, weapon->coinPriceOfItem),
      .title = "SPECIAL OFFER : " + weapon->nameOfItem,
      .instruction = "Go to the dealer and check out the offer?",
      .first = {"No Thanks", "DeclineWeaponOffer"},
      .second = {"Okay", "LaunchDealer"},
      .image = "shopgirl",
  });
}

// The popup's first button names this method as a string, so a rename must reach that string and
// the OPERATIONS list as well.
void WeaponOffers::DeclineWeaponOffer() { NotBuilt("MenuInterface::DeclineWeaponOffer"); }

void WeaponOffers::DeclineUpgradeOffer() { NotBuilt("MenuInterface::DeclineUpgradeOffer"); }

Routine WeaponOffers::ValidateOffer() {
  NotBuilt("MenuInterface::ValidateOffer");
  co_return;
}

OPERATIONS(WeaponOffers, DeclineWeaponOffer, DeclineUpgradeOffer)
