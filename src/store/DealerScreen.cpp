#include "store/DealerScreen.h"

#include "engine/object/Operations.h"
#include "menu/LandingScreen.h"

void DealerScreen::EnableUIListener(bool isOn) {
  if (uiListener) uiListener->SetEnabled(isOn);
}

void DealerScreen::LaunchDealer() { NotBuilt("MenuInterface::LaunchDealer"); }

void DealerScreen::TutorialLoadDealerFirstWeapon() {
  NotBuilt("MenuInterface::TutorialLoadDealerFirstWeapon");
  Start(Menu<LandingScreen>()->LandingNextDelays());
}

Routine DealerScreen::ExitDealer() {
  NotBuilt("MenuInterface::ExitDealer");
  co_return;
}

void DealerScreen::ExitDealerFromDialogue() { NotBuilt("MenuInterface::ExitDealerFromDialogue"); }

void DealerScreen::DealerCancelReset() { NotBuilt("MenuInterface::DealerCancelReset"); }

void DealerScreen::DealerGiftWeapon() { NotBuilt("MenuInterface::DealerGiftWeapon"); }

void DealerScreen::HighlightFirstWeaponPurchaseButton() {
  NotBuilt("MenuInterface::HighlightFirstWeaponPurchaseButton");
}

OPERATIONS(DealerScreen, LaunchDealer, ExitDealerFromDialogue, DealerCancelReset, DealerGiftWeapon,
           HighlightFirstWeaponPurchaseButton)
