#include "upgrades/SimpleUpgradesScreen.h"

#include "engine/Log.h"
#include "engine/object/Operations.h"

void SimpleUpgradesScreen::CancelSimpleUpgradePurchase() {
  NotBuilt("MenuInterface::CancelSimpleUpgradePurchase");
}

void SimpleUpgradesScreen::LaunchModShowcase() { NotBuilt("MenuInterface::LaunchModShowcase"); }

void SimpleUpgradesScreen::LaunchModShowcaseOffer() { NotBuilt("MenuInterface::LaunchModShowcaseOffer"); }

OPERATIONS(SimpleUpgradesScreen, CancelSimpleUpgradePurchase, LaunchModShowcase, LaunchModShowcaseOffer)
