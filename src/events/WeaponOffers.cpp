#include "events/WeaponOffers.h"

#include "catalogue/Weapon.h"
#include "economy/OfferManager.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "events/AfterResults.h"
#include "events/AroundEvents.h"
#include "screens/guidance/TutorialLink.h"
#include "screens/popups/DialoguePopups.h"
#include "screens/popups/Popups.h"
#include "state/Characters.h"
#include "state/GameFlow.h"

void WeaponOffers::LaunchWeaponOffer() {
  const Row<Weapon> weapon = OfferManager::SALEWEAPON;
  if (!weapon) return;
  Menu<DialoguePopups>()->ShowDialoguePopup({
      .name = Characters::SHOPGIRLNAME,
      .text =
          fmt::format("I've got a great deal on this {}\n\nIt's normally {} Coins, but you can get 50% off "
                      "right now!\n\nWhy don't you come to the WEAPON STORE and check it out \n",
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
  OfferManager::EndOffer();
}

void WeaponOffers::LaunchUpgradeOffer() {
  DebugLog(" Launch Upgrade Offer if not in tutorial");
  if (!Menu<TutorialLink>()->tutorialHandler->IsTutorialEnded()) return;
  OfferManager::EndUpgradeOffer();
  if (!Menu<AroundEvents>()->HasUpgradesLeft()) return;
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

void WeaponOffers::ValidateOffer() {
  OfferManager::Validate();
  // A ladder's award comes first, and brings an offer of its own.
  if (!OfferManager::CompletedLadder()) PresentOffer();
}

void WeaponOffers::RecallAward() {
  if (OfferManager::CompletedLadder()) PresentOffer();
}

void WeaponOffers::PresentOffer() {
  if (!presenting_.IsRunning()) presenting_ = Start(PresentWhenFree());
}

// The player is still on the way out of the results, and may have been called to a lesson. What else has
// waited comes in the first free frame: a reward was promised, and an offer wasn't.
Routine WeaponOffers::PresentWhenFree() {
  for (int freeFrames = 0; freeFrames < 2;) {
    co_await NextFrame();
    freeFrames = IsWelcome() ? freeFrames + 1 : 0;
  }
  if (const auto completed = OfferManager::CompletedLadder()) {  // and the game was closed over its results
    Menu<AfterResults>()->LadderCompleted(*completed);
  } else if (OfferManager::SALEWEAPON) {
    LaunchWeaponOffer();
  } else if (OfferManager::upgradeOfferPending) {
    LaunchUpgradeOffer();
  }
}

// The list of weapons would lie over the dealer's shop.
bool WeaponOffers::IsWelcome() {
  const GameMode mode = GameFlow::CURRENTGAMEMODE;
  const bool isInMenus = mode == GameMode::Menu || mode == GameMode::MapView;
  return isInMenus && GameFlow::STOREMODE == StoreMode::NoStore && Menu<Popups>()->IsFree() &&
         !Find("GunScrollPrefab(Clone)");
}

OPERATIONS(WeaponOffers, DeclineWeaponOffer)
