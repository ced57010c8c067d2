/*
 * Lays a dark overlay on a button while the tutorial's index is below disableBeforeStep.
 * CheckStatus compares the two and starts the cover or removes it. Covering is a routine, since
 * the button's box may not be there yet.
 */
#include "screens/guidance/TutorialDisable.h"

#include "engine/Log.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "screens/guidance/TutorialLink.h"

namespace {
constexpr int TriesToFindCollider = 5;  // one a frame
constexpr float InFront = 0.12f;        // of the button
}  // namespace

void TutorialDisable::FirstFrame() {
  btn = object->Get<Button>();
  if (!darkSpawn) darkSpawn = Resources::LoadTemplate("UI-Prefabs/UI_Overlay_Darkener");
  if (btn) {
    Start(FindCollider());
    return;
  }
  Log::Error("ERROR: TUTORIAL BUTTON DISABLER WAS PUT ON AN OBJECT WITH NO BUTTON.");
  Destroy(Ref<Component>(this));
}

Routine TutorialDisable::FindCollider() {
  for (int i = 0; i < TriesToFindCollider && !btnBox; ++i) {
    btnBox = btn->Collider();
    co_await NextFrame();
  }
}

void TutorialDisable::Enabled() {
  // The first enabling is passed over; covering needs the button and the overlay's template, which
  // FirstFrame sets.
  if (!std::exchange(firstLoad, false)) CheckStatus();
}

void TutorialDisable::CheckStatus() {
  if (!object->IsActive()) return;
  if (Menu<TutorialLink>()->GetTutorialHandler()->tutorialEventIndex < disableBeforeStep) {
    Start(CoverCollider());
  } else {
    EndCover();
  }
}

Routine TutorialDisable::CoverCollider() {
  StartCover();
  co_await FindCollider();
  if (!btnBox) {
    Log::Warning("ButtonCover: Failed to find collider before cover button up!");
    co_return;
  }
  // EndCover may have run during the wait for the box, and then there is nothing left to place.
  if (!overlay) co_return;
  overlay->object->SetParent(btnBox->object, false);
  overlay->object->SetLocalPosition(btnBox->Centre() - Vector3(0, 0, InFront));
  overlay->SetSize(Vector2(btnBox->Size()));
}

void TutorialDisable::StartCover() {
  if (overlay) return;
  overlay = Instantiate(darkSpawn)->Get<Control>();
  // It has no size until the box is known, so it doesn't show in the wrong place.
  overlay->SetSize({0, 0});
}

void TutorialDisable::EndCover() {
  if (!overlay) return;
  Destroy(overlay->object);
  overlay = nullptr;
}
