/*
 * Handles a hinged cover that doubles as the safety, and a lever that draws the bolt but answers
 * only while the cover is up. Both parts set themselves up over two frames, hang their touch
 * object on the part that moves, and then turn it with the finger. The lever carries the bolt
 * along until the slide counts as extended; after that the lever moves alone. Two small
 * initialisers strip the model of the copies of bolt and lever that its mode doesn't use.
 */
#include "simulator/parts/M3Parts.h"

#include <algorithm>

#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "simulator/SimManager.h"
#include "simulator/SimulatorModes.h"
#include "simulator/parts/PartPose.h"

namespace {

constexpr float Closed = 359;  // degrees; angles of 0 would wrap

void Turn(const Ref<SceneObject>& part, float angle) { part->SetAngles(WithZ(part->Angles(), angle)); }

// Poses the part first and then reads the angle back, so the stored value is the one that later
// comparisons with Angles() will see.
float ClosedRotation(const Ref<SceneObject>& part) {
  Turn(part, Closed);
  return part->Angles().z;
}

void Remove(std::string_view part) {
  if (const auto present = Find(part)) Destroy(present);
}

void GetReadyForRange() {
  const auto cover = Find("Z_EjectionCover"), open = Find("Z_EjectionCoverMaxRot");
  if (cover && open) Turn(cover, open->Angles().z);
  Remove("Z_Bolt");
  Remove("Z_Lever");
}

}  // namespace

void Range_M3Init::InitCustom() {
  if (IsInSimulator()) {
    Remove("Z_Bolt_Range");
    Remove("Z_Lever_Range");
  } else {
    GetReadyForRange();
  }
  Destroy(Ref<Component>(this));
}

OPERATIONS(Range_M3Init, InitCustom)

void Range_STENMKIISInit::InitCustom() {
  GetReadyForRange();
  Destroy(Ref<Component>(this));
}

OPERATIONS(Range_STENMKIISInit, InitCustom)

Routine M3_EjectionCover::SetUp() {
  co_await NextFrame();
  const auto root = Find("Z_EjectionCoverRoot");
  ejectionCover_ = root->Find("Z_EjectionCover");
  if (ejectionCover_) {
    downRotation_ = ClosedRotation(ejectionCover_);
    object->SetParent(ejectionCover_);
  }
  upRotation_ = AngleOf(root, "Z_EjectionCoverMaxRot");
  LinkToControlObject();
  co_await NextFrame();
  object->Rename("C_Attachment");  // from now on it gets its touches itself
}

void M3_EjectionCover::HandleDown() {
  const float height = simManager->GetTriggerHitPoint().y;
  if (TakesHold()) offset_ = height;
  // The height at which the touch began is the reference. If that is 1.0 and the resistance 0.2, a
  // closed cover opens above 1.2 and an open one closes below 0.8.
  const bool closes = coverUp_ && height < offset_ - ejectionCoverDragResistance;
  const bool opens = !coverUp_ && height > offset_ + ejectionCoverDragResistance;
  if (!closes && !opens) return;
  // Must be set before the routine starts, which takes its target angle from it. The lever is
  // therefore free as soon as the cover begins to open.
  coverUp_ = opens;
  Start(RotateDustCover());
}

Routine M3_EjectionCover::RotateDustCover() {
  constexpr float PerSecond = 5;
  const float from = ejectionCover_->Angles().z, to = coverUp_ ? upRotation_ : downRotation_;
  Safety().safetyEngaged = !Safety().safetyEngaged;
  co_await GraduallyWhileLocked(PerSecond,
                                [=, this](float part) { Turn(ejectionCover_, Lerp(from, to, part)); });
  simManager->PlaySound(Slide().leverToggleSound);
}

OPERATIONS(M3_EjectionCover, HandleDown)

Routine M3_CockingLever::SetUp() {
  co_await NextFrame();
  LinkToControlObject();
  if (const auto cover = Find("C_EjectionCover")) cover_ = cover->Get<M3_EjectionCover>();
  const auto leverRoot = Find("Z_M3LeverRoot"), boltRoot = Find("Z_BoltRoot");
  lever_ = leverRoot->Find("Z_Lever");
  if (lever_) {
    forwardRotation_ = ClosedRotation(lever_);
    object->SetParent(lever_);
  }
  backRotation_ = AngleOf(leverRoot, "Z_LeverMaxRot");
  bolt_ = boltRoot->Find("Z_Bolt");
  if (bolt_) boltMin_ = Along(bolt_);
  boltMax_ = PlaceOf(boltRoot, "Z_BoltMax");
  co_await NextFrame();
  object->Rename("C_Attachment");
}

void M3_CockingLever::PlaceLever(float angle) {
  Turn(lever_, angle);
  if (Slide().position == SlidePosition::Extended) return;
  // A smaller angle puts the bolt further along. With the default settings 359 degrees gives 2.05
  // - 2.3694 = -0.3194 and 269 degrees gives 0.2746, before the limits apply.
  MoveAlong(bolt_, std::clamp(boltOffset - angle * boltMult, boltMin_, boltMax_));
}

void M3_CockingLever::HandleDown() {
  if (!cover_ || !cover_->CheckIfCoverIsUp()) return;
  const float along = simManager->GetTriggerHitPoint().x;
  if (TakesHold()) {
    previousRotation_ = lever_->Angles().z;
    offset_ = along;
  } else {
    // Measured from where the touch began, not from the last frame. From 359 degrees, a finger
    // that has moved by -0.5 gives 359 - 25 = 334.
    const float angle = previousRotation_ + (along - offset_) * leverAngleMultiplier;
    PlaceLever(std::clamp(angle, backRotation_, forwardRotation_));
  }
  const float angle = lever_->Angles().z;
  if (AboutEqual(angle, backRotation_) && leverPosition_ != SlidePosition::Extended) {
    // The lever's position is kept apart from the slide's, because the bolt stays back when the
    // lever comes forward again. Setting the slide's position here is what makes PlaceLever leave
    // the bolt alone.
    leverPosition_ = Slide().position = SlidePosition::Extended;
    simManager->PlaySound(Slide().soundExtended);
  }
  if (AboutEqual(angle, forwardRotation_) && leverPosition_ != SlidePosition::Returned) {
    leverPosition_ = SlidePosition::Returned;
    simManager->PlaySound(Slide().soundReturned);
  }
}

Routine M3_CockingLever::HandleRelease() {
  constexpr float PerSecond = 10;
  const float from = lever_->Angles().z, boltFrom = Along(bolt_);
  co_await GraduallyWhileLocked(PerSecond, [=, this](float part) {
    Turn(lever_, Lerp(from, forwardRotation_, part));
    // A bolt that wasn't drawn all the way goes home together with the lever.
    if (Slide().position != SlidePosition::Extended) MoveAlong(bolt_, Lerp(boltFrom, boltMin_, part));
  });
  simManager->PlaySound(Slide().soundReturned);
}

OPERATIONS(M3_CockingLever, HandleDown, HandleRelease)
