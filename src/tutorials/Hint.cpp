#include "tutorials/Hint.h"

#include <algorithm>

#include "engine/object/World.h"
#include "screens/HighlightButton.h"
#include "screens/UIFocusOverlay.h"

namespace {

void EndFocus() {
  if (const auto block = Find("FocusBlock")) block->Get<UIFocusOverlay>()->Finish();
}

// The spots suit one shape of picture. On others the buttons stand elsewhere, and the arrow follows.
PointedSpot Over(const BoxCollider& button, PointedSpot spot) {
  const float middle = button.object->ToWorld(button.Centre()).x;
  const float half = std::max(0.0f, button.Size().x / 2 - 0.1f);
  spot.place.x = std::clamp(spot.place.x, middle - half, middle + half);
  return spot;
}

}  // namespace

bool Hint::Show(std::function<void()> pressed) const {
  const auto button = Find(control);
  if (!button) return false;
  const auto popups = Menu<TutorialPopups>();
  EndFocus();  // two of them would leave nothing to touch
  const auto box = button->Get<BoxCollider>();
  popups->CreateFocusBlock(box);
  if (const auto cover = button->Get<TutorialDisable>()) popups->TutorialCoverAllExcept(cover);
  HighlightButton::PutOn(button);
  const bool hasButton = bool(pressed);
  const PointedSpot place = box ? Over(*box, spot) : spot;
  if (isThin) {
    popups->ShowRangeTutorialPopupThin(text, place, std::move(pressed), !hasButton);
  } else {
    popups->ShowRangeTutorialPopup(text, place, std::move(pressed), !hasButton);
  }
  return true;
}

void Hint::End() const {
  EndFocus();
  Menu<TutorialPopups>()->HideTutorialPopups();
  if (const auto button = Find(control)) Destroy(button->Get<HighlightButton>());
}
