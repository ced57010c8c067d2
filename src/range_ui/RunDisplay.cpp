/*
 * Each method passes NotBuilt a fixed label and does nothing else. The labels begin with
 * NominatedIconType, the enum declared beside the class, and not with RunDisplay, so a search for
 * the class name won't find them. Parameters are left unnamed because no body reads them, and
 * nothing inherited from RangeState is read or changed here.
 */
#include "range_ui/RunDisplay.h"

#include "engine/Log.h"

void RunDisplay::LinkGUI() { NotBuilt("NominatedIconType::LinkGUI"); }

void RunDisplay::ToggleGUI() { NotBuilt("NominatedIconType::ToggleGUI"); }

void RunDisplay::HideGUI() { NotBuilt("NominatedIconType::HideGUI"); }

void RunDisplay::InitialGUIUpdate() { NotBuilt("NominatedIconType::InitialGUIUpdate"); }

void RunDisplay::ShowInfoGUI(bool) { NotBuilt("NominatedIconType::ShowInfoGUI"); }

void RunDisplay::HideTutorialGUI(bool, bool) { NotBuilt("NominatedIconType::HideTutorialGUI"); }

void RunDisplay::UpdateScoreGUI() { NotBuilt("NominatedIconType::UpdateScoreGUI"); }

void RunDisplay::UpdateTimeDisplayGUI() { NotBuilt("NominatedIconType::UpdateTimeDisplayGUI"); }

void RunDisplay::UpdateNegativeTimeDisplayGUI(float) {
  NotBuilt("NominatedIconType::UpdateNegativeTimeDisplayGUI");
}

void RunDisplay::UpdateAmmoDisplayGUI(int) { NotBuilt("NominatedIconType::UpdateAmmoDisplayGUI"); }

void RunDisplay::ShowHPBar(bool) { NotBuilt("NominatedIconType::ShowHPBar"); }

// The header gives the range as 0 to 1. The value is neither clamped nor kept here, so keeping to
// that range is up to the caller.
void RunDisplay::SetHPBar(float) { NotBuilt("NominatedIconType::SetHPBar"); }

void RunDisplay::InitHandleHostageHits(int) { NotBuilt("NominatedIconType::InitHandleHostageHits"); }

void RunDisplay::HandleHostageHits(int) { NotBuilt("NominatedIconType::HandleHostageHits"); }

void RunDisplay::ShowDontShootUI(GameMode) { NotBuilt("NominatedIconType::ShowDontShootUI"); }

void RunDisplay::DestroyDontShootUI() { NotBuilt("NominatedIconType::DestroyDontShootUI"); }

// The position is not kept, so the other three indicator methods can't rely on this one for a
// place.
void RunDisplay::CreateNominatedIndicator(Vector3) {
  NotBuilt("NominatedIconType::CreateNominatedIndicator");
}

void RunDisplay::SetNominatedIndicator(NominatedIconType) {
  NotBuilt("NominatedIconType::SetNominatedIndicator");
}

void RunDisplay::HideNominatedIndicator() { NotBuilt("NominatedIconType::HideNominatedIndicator"); }

void RunDisplay::DestroyNominatedIndicator() { NotBuilt("NominatedIconType::DestroyNominatedIndicator"); }

// Being const, it can be called on a display that must not change; the target's number does not
// appear in the label.
void RunDisplay::ShowTargetDistance(int) const { NotBuilt("NominatedIconType::ShowTargetDistance"); }
