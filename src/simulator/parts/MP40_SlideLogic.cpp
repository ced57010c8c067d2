/*
 * Moves a two-part bolt with the finger and turns its handle at either end of the travel.
 * HandleDown places both parts, then EvaluatePosition turns the place of the first into a slide
 * position, with sounds, ejection and chambering on the changes. A locked handle doesn't follow
 * the finger until a swipe frees it. On release the bolt either settles at the sear or runs home.
 */
#include "simulator/parts/MP40_SlideLogic.h"

#include <algorithm>

#include "engine/Log.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "simulator/SimManager.h"
#include "simulator/parts/PartPose.h"
#include "simulator/weapon/SimWeaponManager.h"

void MP40_SlideLogic::FirstFrame() {
  LinkToControlObject();
  const auto root = Find("Z_MP40SlideRoot");
  slidePartOne_ = root->Find("Z_SlideP1");
  slidePartTwo_ = Find("Z_SlideP2");
  object->SetParent(slidePartOne_);
  // The handle starts out locked, so the angle it has in the model is also the one for being
  // locked forward.
  restRotation_ = slidePartOne_->Angles().z;
  partOneReset_ = Along(slidePartOne_);
  partTwoReset_ = Along(slidePartTwo_);
  partOneMax_ = PlaceOf(root, "Z_SlideP1_Max");
  partTwoMax_ = PlaceOf(root, "Z_SlideP2_Max");
  cockThreshold_ = PlaceOf(root, "Z_SlideCock");
  lockedRotation_ = AngleOf(root, "Z_LockRotation");
  freeRotation_ = AngleOf(root, "Z_SlideRot");
  object->Rename("C_Attachment");  // from now on it gets its touches itself
}

void MP40_SlideLogic::HandleDown() {
  const Vector2 touched = simManager->GetTriggerHitPoint();
  if (TakesHold()) {
    // The two halves differ in kind: x is the distance from finger to bolt, y the height of the
    // touch itself, from which swipes are measured.
    slideOffset_ = {Along(slidePartOne_) - touched.x, touched.y};
  } else if (!isHandleLocked_) {
    const float along = touched.x + slideOffset_.x;
    MoveAlong(slidePartOne_, std::clamp(along, partOneReset_, partOneMax_));
    MoveAlong(slidePartTwo_, std::clamp(along, partTwoReset_, partTwoMax_));
  }
  EvaluatePosition(touched.y);
}

void MP40_SlideLogic::EvaluatePosition(float height) {
  const float along = Along(slidePartOne_);
  SlidePosition& position = Slide().position;
  if (AboutEqual(along, partOneReset_)) {
    if (position != SlidePosition::Returned) {
      Log::Info("Slide returned");
      position = SlidePosition::Returned;
      weaponManager->ChamberRound();
      weaponManager->PlaySlideSound();
    }
    CheckForSwipe(height);
  } else if (AboutEqual(along, partOneMax_)) {
    // Here only a turn is looked for; the position stays as it was.
    CheckForSwipe(height);
  } else if (along <= cockThreshold_) {
    // With rest at 0, the threshold at 3 and the end at 4, a bolt at 2 is moving and one at 3.5 is
    // extended. Dropping back to moving is what lets the next pass over the threshold eject again.
    position = SlidePosition::Moving;
  } else if (position != SlidePosition::Extended) {
    Log::Info("Cocked");
    position = SlidePosition::Extended;
    weaponManager->PlaySlideSound();
    weaponManager->HandleShellEjection();
  }
}

void MP40_SlideLogic::CheckForSwipe(float height) {
  constexpr float Resistance = 0.1f;
  const float way = height - slideOffset_.y;
  // Up locks and down frees. After a touch that began at height 1.0, a free handle locks above 1.1
  // and a locked one comes free below 0.9.
  if (isHandleLocked_ ? way < -Resistance : way > Resistance) RotateBolt();
}

void MP40_SlideLogic::RotateBolt() {
  isHandleLocked_ = !isHandleLocked_;
  const float along = Along(slidePartOne_);
  float rotation = freeRotation_;
  if (AboutEqual(along, partOneReset_)) {
    Log::Info("Locking bolt forward");
    if (isHandleLocked_) rotation = restRotation_;
  } else {
    Log::Info("Locking bolt back");
    // Only a turn away from the rest position changes the safety; locking the bolt forward leaves
    // it alone.
    Safety().safetyEngaged = !Safety().safetyEngaged;
    if (isHandleLocked_) rotation = lockedRotation_;
  }
  // The finger may have moved while the handle was locked, so the offset is taken anew; otherwise
  // the bolt would jump once it is free.
  slideOffset_.x = along - simManager->GetTriggerHitPoint().x;
  slidePartOne_->SetAngles(WithZ(slidePartOne_->Angles(), rotation));
  simManager->PlaySound(boltLockSound);
}

Routine MP40_SlideLogic::HandleRelease() {
  constexpr float PerSecond = 12;
  const float one = Along(slidePartOne_), two = Along(slidePartTwo_);
  const bool isCaught = one > cockThreshold_;
  if (isCaught) {
    weaponManager->PlaySlideSound();
  } else if (Slide().position != SlidePosition::Returned) {
    // Set before the bolt has run home, so that EvaluatePosition doesn't chamber a second round
    // when the next touch finds it at rest.
    Slide().position = SlidePosition::Returned;
    weaponManager->PlaySlideSound();
    weaponManager->ChamberRound();
  }
  if (isHandleLocked_) co_return;
  const float to = isCaught ? cockThreshold_ : partOneReset_;
  co_await Gradually(PerSecond, [=, this](float part) {
    MoveAlong(slidePartOne_, Lerp(one, to, part));
    // The second part goes all the way home even when the first is caught at the threshold.
    MoveAlong(slidePartTwo_, Lerp(two, partTwoReset_, part));
  });
}

OPERATIONS(MP40_SlideLogic, HandleDown, HandleRelease)
