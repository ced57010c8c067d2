/*
 * Adjusts how the interface takes input during a run: how far a finger must move to drag, how many
 * fingers are followed, and whether only menus respond. Its methods pass over a missing input
 * manager, indicator, rack or simulator without complaint.
 */
#include "range_ui/RangeDisplay.h"

#include "engine/object/World.h"
#include "menu/GunSelectionHandler.h"
#include "simulator/SimManager.h"
#include "state/GameFlow.h"

void RangeDisplay::SetNewDragThreshold(float newH) {
  // Half the height times newH: on a screen 1080 high, 0.1 gives 54 pixels.
  if (UIMan) UIMan->Get<InputManager>()->dragThreshold = static_cast<float>(Screen::height) * 0.5f * newH;
}

void RangeDisplay::EnableMultitouch(bool isEnabled) {
  // One finger is still followed when multitouch is off. maxTouchy starts at 0, so it must be set
  // before multitouch is turned on.
  if (UIMan) UIMan->Get<InputManager>()->trackedFingers = isEnabled ? maxTouchy : 1;
}

void RangeDisplay::DragRestriction(const Pointer&) { NotBuilt("MenuInterface::DragRestriction"); }

void RangeDisplay::HideSuperIndicator() {
  if (superIndicator) superIndicator->SetEnabled(false);
}

// Sets menuInputOnly on whatever takes input in the present mode: the rack in gun selection, the
// simulator in its own mode, and nothing in others. The object tagged LocalControl must carry a
// SimManager, as that is not checked.
void RangeDisplay::LockInputBehindRibbon(bool inputSetting) {
  if (GameFlow::CURRENTGAMEMODE == GameMode::GunSelection) {
    if (const auto rack = FindFirst<GunSelectionHandler>()) rack->menuInputOnly = inputSetting;
  } else if (GameFlow::CURRENTGAMEMODE == GameMode::Simulator) {
    const auto simulator = FindTagged("LocalControl");
    if (simulator) simulator->Get<SimManager>()->menuInputOnly = inputSetting;
  }
}

void RangeDisplay::ToggleStatDisplay(bool) { NotBuilt("MenuInterface::ToggleStatDisplay"); }

void RangeDisplay::ToggleTargetRecieve(bool) { NotBuilt("MenuInterface::ToggleTargetRecieve"); }

void RangeDisplay::SetRangeDistance(int) { NotBuilt("MenuInterface::SetRangeDistance"); }

void RangeDisplay::ShowRangeGrenadeButton(bool) { NotBuilt("MenuInterface::ShowRangeGrenadeButton"); }

void RangeDisplay::UpdateGrenadeCount(int) { NotBuilt("MenuInterface::UpdateGrenadeCount"); }

void RangeDisplay::ShowHPBar(bool) { NotBuilt("MenuInterface::ShowHPBar"); }

void RangeDisplay::SetHPBar(float) { NotBuilt("MenuInterface::SetHPBar"); }

void RangeDisplay::SetRangeFireModeText(const std::string&) {
  NotBuilt("MenuInterface::SetRangeFireModeText");
}

void RangeDisplay::ShowRangeFireMode() { NotBuilt("MenuInterface::ShowRangeFireMode"); }

void RangeDisplay::HideRangeFireMode() { NotBuilt("MenuInterface::HideRangeFireMode"); }

void RangeDisplay::InitialiseZoomText() { NotBuilt("MenuInterface::InitialiseZoomText"); }

void RangeDisplay::InitialiseNoScopeText() { NotBuilt("MenuInterface::InitialiseNoScopeText"); }

void RangeDisplay::OverrideZoomText(const std::string&) { NotBuilt("MenuInterface::OverrideZoomText"); }

Vector3 RangeDisplay::WorldToSpriteUI(Vector3) const {
  NotBuilt("MenuInterface::WorldToSpriteUI");
  return Zero;
}
