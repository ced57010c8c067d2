/*
 * Lets the finger draw a handle against a spring until it catches at the end, where a swipe up or
 * down turns it. Each call of HandleDown first moves the handle and then compares its place with
 * the two ends. The outcome is kept in the shared slide state, and a handle that is caught or
 * turned up neither follows the finger nor springs back.
 */
#include "simulator/parts/LogicSpringSlide.h"

#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "simulator/SimManager.h"
#include "simulator/parts/PartPose.h"
#include "simulator/weapon/SimWeaponManager.h"

void LogicSpringSlide::FirstFrame() { Start(SetUp()); }

Routine LogicSpringSlide::SetUp() {
  co_await NextFrame();
  if (!FindTagged("LocalControl")) co_return;  // on a range
  LinkToControlObject();
  Slide().canSpring = true;
  const auto root = Find("Z_SpringSlideRoot");
  slide_ = root->Find("Z_Slide");
  slideResetPos_ = Along(slide_);
  slideMax_ = Along(root->Find("Z_SlideMax"));
  slideDownRot_ = Swing(slide_);
  slideUpRot_ = Swing(root->Find("Z_SlideUpRot"));
  spring_ = RecoilSpring(root);
  object->SetParent(slide_);
  object->Rename("C_Attachment");
}

void LogicSpringSlide::HandleDown() {
  UpdateSlidePosition();
  EvaluatePosition();
}

void LogicSpringSlide::UpdateSlidePosition() {
  const float contact = simManager->GetTriggerHitPoint().x;
  if (TakesHold()) {
    slideOffset_ = Along(slide_) - contact;
  } else if (Slide().leverState != HingeState::Up && !Slide().slideLocked) {
    MoveTo(glm::clamp(contact + slideOffset_, slideResetPos_, slideMax_));
  }
}

void LogicSpringSlide::MoveTo(float z) {
  MoveAlong(slide_, z);
  spring_.Squeeze(z + clampAdjust);
}

void LogicSpringSlide::EvaluatePosition() {
  const float z = Along(slide_);
  if (z <= slideResetPos_) {
    OnReturn();
  } else if (AboutEqual(z, slideMax_)) {
    OnExtend();
  }
}

void LogicSpringSlide::OnExtend() {
  if (std::exchange(Slide().position, SlidePosition::Extended) != SlidePosition::Extended) {
    weaponManager->PlaySlideSound();
    // From the next call on, this keeps the handle at the end, so that further movement of the
    // finger only counts as a swipe to turn it.
    Slide().slideLocked = true;
    simManager->RecacheInitialHitPoint();
    return;  // a flick counts from here
  }
  const bool isUp = Slide().leverState == HingeState::Up;
  if (simManager->TestForSwipe(slideDragResistance, isUp ? Direction::Down : Direction::Up)) RotateBolt();
}

void LogicSpringSlide::OnReturn() {
  if (std::exchange(Slide().position, SlidePosition::Returned) != SlidePosition::Returned) {
    weaponManager->PlaySlideSound();
  }
}

void LogicSpringSlide::RotateBolt() {
  const bool turnsUp = Slide().leverState == HingeState::Down;
  Slide().leverState = turnsUp ? HingeState::Up : HingeState::Down;
  SwingTo(slide_, turnsUp ? slideUpRot_ : slideDownRot_);
  // Both flags are flipped, not set. canSpring is true from SetUp on, so the first turn clears it
  // and the next one restores it.
  Slide().canSpring = !Slide().canSpring;
  Safety().safetyEngaged = !Safety().safetyEngaged;
  simManager->PlaySound(Slide().leverToggleSound);
}

Routine LogicSpringSlide::HandleRelease() {
  if (Slide().slideLocked || Slide().leverState != HingeState::Down) co_return;
  const float start = Along(slide_);
  // The rate counts whole ways, so at 12 the handle is home in about a twelfth of a second,
  // however far it was drawn.
  co_await Gradually(slideReturnRate,
                     [this, start](float done) { MoveTo(Lerp(start, slideResetPos_, done)); });
  co_await NextFrame();
  OnReturn();
}

OPERATIONS(LogicSpringSlide, HandleDown, HandleRelease)
