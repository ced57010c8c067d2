/*
 * Narrows the player's touches to one control, found by its path, and lifts that again. Show
 * changes nothing when the control is missing, while End still clears the focus and the popups.
 */
#include "tutorials/Hint.h"

#include "engine/object/World.h"
#include "screens/guidance/HighlightButton.h"
#include "screens/guidance/UIFocusOverlay.h"

namespace {

void EndFocus() {
  if (const auto block = Find("FocusBlock")) block->Get<UIFocusOverlay>()->Finish();
}

}  // namespace

bool Hint::Show(std::function<void()> pressed) const {
  const auto button = Find(control);
  if (!button) return false;
  const auto popups = Menu<TutorialPopups>();
  EndFocus();  // two of them would leave nothing to touch
  popups->CreateFocusBlock(button->Get<BoxCollider>());
  if (const auto cover = button->Get<TutorialDisable>()) popups->TutorialCoverAllExcept(cover);
  if (sparkles) HighlightButton::PutOn(button);
  // Asked before the action is moved: within one call the order of the arguments isn't fixed, and
  // the move could come first.
  const bool hasButton = bool(pressed);
  const PointedSpot spot{.target = button};
  if (isThin) {
    popups->ShowRangeTutorialPopupThin(text, spot, std::move(pressed), !hasButton);
  } else {
    popups->ShowRangeTutorialPopup(text, spot, std::move(pressed), !hasButton);
  }
  return true;
}

void Hint::End() const {
  EndFocus();
  Menu<TutorialPopups>()->HideTutorialPopups();
  if (const auto button = Find(control)) Destroy(button->Get<HighlightButton>());
}
