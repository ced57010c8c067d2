#include "events/WeaponOffers.h"

#include "catalogue/Weapon.h"
#include "economy/OfferManager.h"
#include "engine/object/Operations.h"
#include "screens/DialoguePopups.h"
#include "screens/Fades.h"
#include "screens/Popups.h"
#include "screens/TutorialLink.h"
#include "state/ActiveEquipment.h"
#include "state/Characters.h"

void WeaponOffers::LaunchWeaponOffer() {
  const Row<Weapon> weapon = ActiveEquipment::SALEWEAPON;
  if (!weapon) return;
  Menu<DialoguePopups>()->ShowDialoguePopup({
      .name = Characters::SHOPGIRLNAME,
      .text = fmt::format("I've got a great deal on this {}\n\nIt's normally {} Coins, but you can get 50% "
                          "off right now!\n\nWhy dont you come to the WEAPON STORE and check it out \n",
                          weapon->descriptionOfItem, weapon->coinPriceOfItem),
      .title = "SPECIAL OFFER : " + weapon->nameOfItem,
      .instruction = "Go to the dealer and check out the offer?",
      .first = {"No Thanks", "DeclineWeaponOffer"},
      .second = {"Okay", "LaunchDealer"},
      .image = "shopgirl",
  });
}

void WeaponOffers::DeclineWeaponOffer() {
  Menu<Popups>()->HandlePopUp(PanelType::Dialogue, false);
  ActiveEquipment::SALEWEAPON = nullptr;
}

Routine WeaponOffers::LaunchUpgradeOffer() {
  if (!Menu<TutorialLink>()->tutorialHandler->IsTutorialEnded()) co_return;
  const auto fades = Menu<Fades>();
  co_await Seconds(fades->GetFadeTime() + fades->GetLoadFadeTime());
  OfferManager::upgradeOfferPending = false;
  Menu<DialoguePopups>()->ShowDialoguePopup({
      .name = Characters::MECHANICNAME,
      .text = "Hey you haven't upgraded your gun recently.\nI've got some great Upgrades available.\n\nStep "
              "into my workshop and let's tweak that shooter.",
      .title = "UPGRADE",
      .instruction = "Upgrade your weapon?",
      .first = {"No Thanks"},
      .second = {"Upgrade", "LaunchModShowcaseOffer"},
      .image = "mechanic",
  });
}

Routine WeaponOffers::ValidateOffer() {
  OfferManager::Validate();
  if (OfferManager::ladderCompleted) co_return;  // its award comes first, and brings an offer of its own
  if (ActiveEquipment::SALEWEAPON) {
    co_await Seconds(Menu<Fades>()->GetFadeTime());
    LaunchWeaponOffer();
  } else if (OfferManager::upgradeOfferPending) {
    co_await LaunchUpgradeOffer();
  }
}

OPERATIONS(WeaponOffers, DeclineWeaponOffer)
