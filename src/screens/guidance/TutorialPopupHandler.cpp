/*
 * Places a popup with an arrow and a box, and fills in its text, button and action. SetupPopup
 * must come first, because it stores the fixed spot to which LateFrame returns whenever there is
 * nothing to point at. Follow names a target instead, and LateFrame then places the popup anew in
 * each frame, so it keeps up with a target that moves. The pointer marks the spot, and align
 * shifts the box relative to it.
 */
#include "screens/guidance/TutorialPopupHandler.h"

#include "device/AudioHandler.h"
#include "engine/Text.h"
#include "engine/input/Input.h"
#include "engine/object/Operations.h"
#include "screens/Extent.h"
#include "screens/InterfaceMeasures.h"
#include "screens/popups/Popups.h"

void TutorialPopupHandler::ButtonPressed() {
  panel->Dismiss();
  Popups::ForgetPopUp();
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
  const auto pressed = delegateFunction;  // it may set the popup up anew
  if (pressed) pressed();
}

void TutorialPopupHandler::SetupPopup(const std::string& newText, const std::string& newBtnText,
                                      Vector3 newPos, bool isUp, bool isOffset, bool isPointerRight,
                                      std::function<void()> newDelegate) {
  SetButtonText(newBtnText);
  SetupPopup(newText, newPos, isUp, isOffset, isPointerRight, std::move(newDelegate), false);
}

void TutorialPopupHandler::SetupPopup(const std::string& newText, Vector3 newPos, bool isUp, bool isOffset,
                                      bool isPointerRight, std::function<void()> newDelegate,
                                      bool deactivateBtn) {
  SetMainText(newText);
  // The arguments are captured by value because LateFrame repeats this placing long after the call
  // has ended.
  standAtSpot_ = [=, this] {
    SetPointPosition(newPos);
    SetVerticalStateUp(isUp);
    SetOffset(isOffset, isPointerRight);
  };
  standAtSpot_();
  SetDelegate(std::move(newDelegate));
  DeactivateButton(deactivateBtn);
  // This undoes an earlier EndByTap, which therefore has to be called after SetupPopup.
  bodyText->takesTouches = false;
}

void TutorialPopupHandler::SetMainText(const std::string& newText) { bodyText->SetText(newText); }

void TutorialPopupHandler::SetButtonText(const std::string& newBtnText) {
  okayBtn->SetText(ToUpper(newBtnText));
}

void TutorialPopupHandler::DeactivateButton(bool isDeactivated) {
  okayBtn->object->SetActive(!isDeactivated);
  const Ref<SpriteText> text = bodyText->TextSprite();
  if (!text) return;
  // In the middle of the box, or of what the button leaves of it.
  const float buttonsTop = okayBtn->object->LocalPosition().y + okayBtn->Size().y / 2;
  const float boxBottom = bodyText->object->LocalPosition().y - bodyText->Size().y / 2;
  // If the button's top is at -0.1 and the box's bottom at -0.3, the button takes 0.2 and the text
  // moves up by 0.1, the middle of the rest.
  const float taken = isDeactivated ? 0 : buttonsTop - boxBottom;
  text->object->SetLocalPosition(WithY(text->object->LocalPosition(), taken / 2));
}

void TutorialPopupHandler::EndByTap(Handler<Control> handler) {
  bodyText->takesTouches = true;
  bodyText->changed.Set(std::move(handler));
}

void TutorialPopupHandler::SetVerticalStateUp(bool isUp) {
  Vector3 place = align->LocalPosition();
  place.y = isUp ? pointerHeight : -(pointerHeight + popupHeight);
  align->SetLocalPosition(place);
  const Vector2 size(pointerWidth, pointerHeight);
  pointerBtn->SetSize(isUp ? size : -size);  // a negative size turns the arrow upside down
}

void TutorialPopupHandler::SetPointPosition(Vector3 newPos) {
  pointer->SetPosition({newPos.x, newPos.y, pointer->Position().z});
}

void TutorialPopupHandler::SetOffset(bool isOffset, bool isPointerRight) {
  Vector3 place = align->LocalPosition();
  // The box moves away from the arrow's side: for an arrow at the right it goes to the left.
  place.x = !isOffset ? 0 : isPointerRight ? -popupOffset : popupOffset;
  align->SetLocalPosition(place);
}

void TutorialPopupHandler::Follow(Ref<SceneObject> target) {
  target_ = target;
  // Placing it at once spares the popup a frame at its former spot.
  LateFrame();
}

void TutorialPopupHandler::LateFrame() {
  const bool isForMouse = thumbControl && Input::IsMouseInHand();
  // With a mouse in hand, a lesson about a thumb control points at the key that replaces it. If
  // there is no such key, the arrow is hidden and the box stands above the view.
  shown_ = isForMouse ? keyInstead : target_;
  pointerBtn->Hide(isForMouse && !shown_);
  if (shown_) return PointAt(*shown_);
  isForMouse ? StandAboveTheView() : standAtSpot_();
}

void TutorialPopupHandler::PointAt(const SceneObject& shown) {
  const Extent extent = Extent::Of(shown);
  const Vector2 middle = extent.Middle();
  // A target below height 0 gets the popup above its upper edge, any other below its lower edge.
  const bool isUp = middle.y < 0;
  SetVerticalStateUp(isUp);
  SetPointPosition({middle.x, isUp ? extent.high.y : extent.low.y, 0});
  constexpr float Margin = 0.03f;
  const float reach = bodyText->Size().x / 2 + Margin;
  // The arrow stays on the target while the box is kept inside the screen: with a reach of 0.5, a
  // right edge of 1.5 and a target at 1.3, the box's middle is 1.0 and align moves by -0.3. The
  // box and its margins must fit the screen's width, as std::clamp needs its lower bound not to
  // exceed the upper.
  const float boxMiddle =
      std::clamp(middle.x, InterfaceMeasures::SCREEN_LEFT + reach, InterfaceMeasures::SCREEN_RIGHT - reach);
  align->SetLocalPosition(WithX(align->LocalPosition(), boxMiddle - middle.x));
}

// Where neither the weapon nor what is aimed at lies below it.
void TutorialPopupHandler::StandAboveTheView() {
  constexpr float Bottom = 0.26f;
  const float middle = (InterfaceMeasures::SCREEN_LEFT + InterfaceMeasures::SCREEN_RIGHT) / 2;
  SetVerticalStateUp(true);
  // SetVerticalStateUp lifts align by pointerHeight, so taking that off here puts it exactly at
  // Bottom.
  SetPointPosition({middle, Bottom - pointerHeight, 0});
  ResetOffset();
}

OPERATIONS(TutorialPopupHandler, ButtonPressed)
