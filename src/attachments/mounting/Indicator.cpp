/*
 * Switches a mark between five looks: selected or unselected, each for an empty or an occupied
 * point, and locked. The methods that show a look leave the others alone, so ResetIndicator has to
 * run first to clear them and turn the touch sphere on again.
 */
#include "attachments/mounting/Indicator.h"

namespace {

void Show(const Ref<SceneObject>& look, bool shown) {
  if (look) look->SetActive(shown);
}

}  // namespace

void Indicator::CacheMyIndicators() {
  if (!indRoot) return;
  indSelEmp = indRoot->Find("SelEmpty");
  indSelOcc = indRoot->Find("Sel");
  indUnsEmp = indRoot->Find("UnselEmpty");
  indUnsOcc = indRoot->Find("Unsel");
  indLocked = indRoot->Find("Locked");
}

void Indicator::ResetIndicator() {
  Show(indRoot, true);
  if (indCollider) indCollider->SetEnabled(true);
  for (const auto& look : {indSelEmp, indSelOcc, indUnsEmp, indUnsOcc, indLocked}) Show(look, false);
}

void Indicator::DisableIndicator() {
  ResetIndicator();
  Hide();
}

void Indicator::Hide() {
  Show(indRoot, false);
  if (indCollider) indCollider->SetEnabled(false);
}

void Indicator::ShowSelected() {
  if (!pointUnlocked) return ShowLocked();
  Show(attachedObject ? indSelOcc : indSelEmp, true);
}

void Indicator::ShowUnselected() {
  if (!pointUnlocked) return ShowLocked();
  Show(attachedObject ? indUnsOcc : indUnsEmp, true);
}

// Turns the touch sphere off as well, so the point takes no touch until ResetIndicator runs.
void Indicator::ShowLocked() {
  if (indCollider) indCollider->SetEnabled(false);
  Show(indLocked, true);
}
