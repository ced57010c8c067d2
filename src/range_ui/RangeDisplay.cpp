#include "range_ui/RangeDisplay.h"

#include "engine/object/World.h"
#include "menu/GunSelectionHandler.h"
#include "simulator/SimManager.h"
#include "state/GameFlow.h"

void RangeDisplay::SetNewDragThreshold(float newH) {
  if (UIMan) UIMan->Get<InputManager>()->dragThreshold = static_cast<float>(Screen::height) * 0.5f * newH;
}

void RangeDisplay::EnableMultitouch(bool isEnabled) {
  if (UIMan) UIMan->Get<InputManager>()->trackedFingers = isEnabled ? maxTouchy : 1;
}

void RangeDisplay::DragRestriction(const Pointer&) { NotBuilt("MenuInterface::DragRestriction"); }

void RangeDisplay::HideSuperIndicator() {
  if (superIndicator) superIndicator->SetEnabled(false);
}

void RangeDisplay::LockInputBehindRibbon(bool inputSetting) {
  if (GameFlow::CURRENTGAMEMODE == GameMode::GunSelection) {
    if (const auto rack = FindFirst<GunSelectionHandler>()) rack->menuInputOnly = inputSetting;
  } else if (GameFlow::CURRENTGAMEMODE == GameMode::Simulator) {
    const auto simulator = FindTagged("LocalControl");
    if (simulator) simulator->Get<SimManager>()->menuInputOnly = inputSetting;
  }
}
