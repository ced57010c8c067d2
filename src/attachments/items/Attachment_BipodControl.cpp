/*
 * Swings a bipod out and opens its legs, either both by one swipe or, with tapTriggersAnimation,
 * the swing by a swipe and the legs by a tap. InitAttachment finds the bipod and records the
 * hinge's two rotations, between which RotateBipod swings. Both routines end in HandleStateChange,
 * which steadies the weapon only while the bipod is swung out and open.
 */
#include "attachments/items/Attachment_BipodControl.h"

#include "attachments/items/Attachment_BaseLogic.h"
#include "engine/Log.h"
#include "engine/math/Random.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "simulator/SimManager.h"
#include "simulator/weapon/SimWeaponManager.h"

void Attachment_BipodControl::InitAttachment() {
  // A second run would rename the item again, and would take the hinge's present rotation for its
  // folded one.
  if (std::exchange(isInitialised_, true)) return;
  if (LinkToItem()) {
    if (const auto bipod = FindBipod()) {
      myAnimation = bipod->Get<Animation>();
      Log::Info(" animation name is {}", myAnimation ? myAnimation->DefaultName() : "");
      FindHinge(*bipod);
    }
  }
  TakeName();
}

Ref<SceneObject> Attachment_BipodControl::FindBipod() {
  if (nativeAttachment) {
    Log::Info(" Getting this native bipod {}", bipodName);
    weaponManager->ToggleStabilised(true);
    return Find(bipodName);
  }
  const auto item = baseLogic->object;
  if (!item->Find(bipodName)) Log::Warning("{} has no bipod {}", item->Name(), bipodName);
  const auto bipod = PartOfItem(bipodName);
  railDirection = baseLogic->GetRailDirection();
  item->Rename(fmt::format("{}{}", item->Name(), Random::Range(0, 9000)));  // no two bipods share a path
  return bipod;
}

void Attachment_BipodControl::FindHinge(const SceneObject& bipod) {
  // The marker holds the swung-out rotation, and the hinge's rotation at this moment becomes the
  // folded one, so this must be read before any swing.
  if (const auto swungOut = bipod.Find("Z_HingeUpRot")) toggleRotation_ = swungOut->LocalRotation();
  hinge_ = bipod.Find("Z_Hinge");
  if (hinge_) resetRotation_ = hinge_->LocalRotation();
  RideOn(hinge_);
}

// A folded bipod on an upper or lower rail opens with a swipe away along the rail's direction, and
// on either side rail with a swipe to the left. Once it is out, resetDirection folds it.
Direction Attachment_BipodControl::SwipeToTest() const {
  switch (railDirection) {
    case Direction::Up:
    case Direction::Down:
      return isBipodCollapsed_ ? railDirection : resetDirection;
    case Direction::Left:
    case Direction::Right:
      return isBipodCollapsed_ ? Direction::Left : resetDirection;
    default:
      return Direction::Up;
  }
}

Routine Attachment_BipodControl::HandleDown() {
  if (!simManager->TestForSwipe(swipeResistance, SwipeToTest())) co_return;
  if (tapTriggersAnimation) co_return co_await RotateBipod();
  simManager->LockInputUntilRelease();  // or a slanting swipe would open and close it for ever
  co_await ToggleBipodState();
}

void Attachment_BipodControl::HandleRelease() {
  // The mark is cleared at each release, so lifting the finger after a swing isn't taken for a
  // tap, while the next touch may be one.
  const bool isTap = !std::exchange(userSwiped_, false) && simManager->GetTapCount() == 1;
  if (isTap && tapTriggersAnimation) Start(ToggleBipodState());
}

Routine Attachment_BipodControl::RotateBipod() {
  simManager->RecacheInitialHitPoint();
  userSwiped_ = true;
  isBipodCollapsed_ = !isBipodCollapsed_;
  simManager->PlaySound(foldSound);
  co_await SwingWhileLocked(hinge_, isBipodCollapsed_ ? resetRotation_ : toggleRotation_, rotateRate);
  HandleStateChange();
  baseLogic->OnPositionChange();
}

Routine Attachment_BipodControl::ToggleBipodState() {
  isBipodOpen_ = !isBipodOpen_;
  // One clip does both motions here, so the two states change together; with taps, the swing keeps
  // its own state.
  if (!tapTriggersAnimation) isBipodCollapsed_ = !isBipodCollapsed_;
  co_await PlayWhileLocked(myAnimation->DefaultName(), FinishIf(isBipodOpen_), collapseSound);
  HandleStateChange();
}

void Attachment_BipodControl::HandleStateChange() {
  // Legs opened while the bipod is still folded, or swung out but closed, don't steady the weapon.
  // Repeated calls are harmless to its count, since Stabilise passes on only changes.
  baseLogic->Stabilise(isBipodOpen_ && !isBipodCollapsed_);
}

OPERATIONS(Attachment_BipodControl, InitAttachment, HandleDown, HandleRelease)
