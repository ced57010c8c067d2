/*
 * Hands a screen's name to the panel manager, which brings it in, after noting it with the current
 * mode in the debug overlay.
 */
#include "screens/ScreenRequests.h"

#include "device/DebugOverlay.h"
#include "economy/TimegateController.h"
#include "engine/object/EnumeratorName.h"
#include "engine/object/World.h"
#include "state/GameFlow.h"

void ScreenRequests::RequestUI(std::string_view panelName) {
  DebugOverlay::DebugShow(
      fmt::format("UI Requested {}\n: Mode is {}", panelName, EnumeratorName(GameFlow::CURRENTGAMEMODE)));
  panelManager->BringIn(panelName);
}

void ScreenRequests::EnableUIListener(bool isOn) {
  if (uiListener) uiListener->SetEnabled(isOn);
}

void ScreenRequests::ShowNewDelivery() {
  const auto& deliveries = TimegateController::present;
  // Set both ways, so a call after the delivery was viewed takes the mark off again.
  deliveryIcon_myGuns->SetActive(deliveries->CheckForUnviewedItem(TypeOfItem::Weapon));
}

void ScreenRequests::DestroyChallengeRibbon() { Destroy(Find("ChallengeScrollPrefab(Clone)")); }
