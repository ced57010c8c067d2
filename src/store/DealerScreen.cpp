#include "store/DealerScreen.h"

#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "menu/LandingScreen.h"
#include "menu/TutorialLink.h"
#include "shell/HighlightButton.h"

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
  const auto button = Find("DEALER_BuyCash/Button_BuyWithCash");
  if (button && !button->Get<HighlightButton>()) button->Add<HighlightButton>();
}

Routine DealerScreen::ReHiPurchDealer() {
  if (Menu<TutorialLink>()->GetTutorialHandler()->IsTutorialEnded()) co_return;
  for (int frame = 0; frame < 2; ++frame) co_await NextFrame();
  if (!stopSparkleDealerBit) HighlightFirstWeaponPurchaseButton();
}

OPERATIONS(DealerScreen, LaunchDealer, ExitDealerFromDialogue, DealerCancelReset, DealerGiftWeapon,
           HighlightFirstWeaponPurchaseButton)
