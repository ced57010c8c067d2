// A message in a box with an arrow that points at a spot of the screen.
#pragma once

#include <functional>
#include <string>

#include "engine/ui/Button.h"
#include "engine/ui/Panel.h"

class TutorialPopupHandler final : public Component {
 public:
  Ref<SceneObject> align;    // the box, placed from the arrow
  Ref<SceneObject> pointer;  // the arrow
  Ref<Control> bodyText, okayBtn, pointerBtn;
  float pointerHeight = 0, pointerWidth = 0;
  float popupHeight = 0, popupOffset = 0;
  Ref<TwoStatePanel> panel;
  std::function<void()> delegateFunction;  // what the button does besides closing the popup
  // A player with a mouse doesn't see the thumbs' control that the popup speaks of. The arrow points at what
  // names its key in place of it, or goes.
  Ref<SceneObject> thumbControl, keyInstead;

  void ButtonPressed();
  void SetupPopup(const std::string& newText, const std::string& newBtnText, Vector3 newPos, bool isUp,
                  bool isOffset, bool isPointerRight, std::function<void()> newDelegate);
  void SetupPopup(const std::string& newText, Vector3 newPos, bool isUp, bool isOffset, bool isPointerRight,
                  std::function<void()> newDelegate, bool deactivateBtn);
  void SetMainText(const std::string& newText);
  void SetButtonText(const std::string& newBtnText);
  void DeactivateButton(bool isDeactivated);
  void EndByTap(Handler<Control> handler);  // on the box, until the popup is set up anew
  void SetDelegate(std::function<void()> newFunc) { delegateFunction = std::move(newFunc); }
  void SetVerticalStateUp(bool isUp);
  void SetPointPosition(Vector3 newPos);
  void SetOffset(bool isOffset, bool isPointerRight);
  void ResetOffset() { SetOffset(false, false); }
  // The arrow meets the edge of that object, and the box stands where the screen has room for it.
  void Follow(Ref<SceneObject> target);
  Ref<SceneObject> Shown() const { return shown_; }  // what the arrow points at, if it is more than a spot
  void LateFrame() override;

  HAS_OPERATIONS(TutorialPopupHandler)

 private:
  void PointAt(const SceneObject& shown);
  void StandAboveTheView();

  std::function<void()> standAtSpot_ = [] {};
  Ref<SceneObject> target_, shown_;
};
