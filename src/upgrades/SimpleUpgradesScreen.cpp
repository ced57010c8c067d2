#include "upgrades/SimpleUpgradesScreen.h"

#include "engine/Log.h"

void SimpleUpgradesScreen::CancelSimpleUpgradePurchase() {
  NotBuilt("MenuInterface::CancelSimpleUpgradePurchase");
}

void SimpleUpgradesScreen::LaunchModShowcase() { NotBuilt("MenuInterface::LaunchModShowcase"); }

void SimpleUpgradesScreen::LaunchModShowcaseOffer() { NotBuilt("MenuInterface::LaunchModShowcaseOffer"); }
