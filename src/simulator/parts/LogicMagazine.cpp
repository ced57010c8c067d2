/*
 * Frees, drags and swaps a weapon's magazine, or loads it by shell or clip, and then sets the
 * ammunition count. FirstFrame settles the type, on which nearly every later branch depends.
 * During a touch HandleDown first waits for a swipe that overcomes the resistance, then moves the
 * magazine or starts a reload; HandleRelease exchanges one that is out and puts back one that is
 * not. magazineState_ carries the result from the first to the second, and weaponIsOpen, shared
 * through the weapon manager, says whether shells or a clip can go in.
 */
#include "simulator/parts/LogicMagazine.h"

#include "engine/Text.h"
#include "engine/animation/Animation.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "simulator/SimManager.h"
#include "simulator/weapon/SimWeaponManager.h"
#include "state/DebugMode.h"

namespace {

constexpr float DragResistance = 0.25f;

// The local axis along which a magazine comes out, and the way on it.
struct WayOut {
  int axis;
  float sign;
};

WayOut WayOf(MagazineType type) {
  if (type == MagazineType::Side) return {0, 1};
  return {1, type == MagazineType::Top ? 1.0f : -1.0f};
}

}  // namespace

// ---- What the model has

void LogicMagazine::FirstFrame() {
  LinkTo(object);
  if (const auto touched = Find("C_Magazine")) myCollider_ = touched->Get<BoxCollider>();
  // The data give the type first; FindParts may then overrule it by the parts that the model has.
  magazineType_ = Reload().magazineType;
  if (magazineType_ == MagazineType::Stripper) {
    magazine_ = Find("Z_Magazine");
  } else if (const auto root = Find("Z_MagazineRoot")) {
    FindParts(root);
  }
  if (magazine_) {
    magazineResetPos_ = magazine_->LocalPosition();
    magazineResetAngles_ = magazine_->LocalAngles();
  }
  if (Reload().angleDropTowardThreshold) {
    // Drag and fall then follow the line from the resting place to the threshold marker, not
    // straight down. An offset of (0, -3, 4) becomes (0, -0.6, 0.8).
    dropDirection_ = Normalised(magazineThreshold_ - magazineResetPos_);
  }
  // ComesOut needs both the magazine and its final type, so this has to follow FindParts.
  if (ComesOut()) LetRide("C_Magazine", magazine_);
  if (magazineType_ == MagazineType::Shotgun) {
    directionToTest_ = Direction::Up;
    LetRide("C_Magazine", WeaponState::WEAPON);
  }
  // Shells and clips cannot be touched until CheckForShotgunReload or DisplayStripper switches the
  // collider on.
  if (IsLoadedByHand()) EnableCollider(false);
  if (magazineType_ == MagazineType::Stripper) Start(HideClip());
}

void LogicMagazine::FindParts(const Ref<SceneObject>& root) {
  for (const auto& child : root->Children()) {
    const std::string& name = child->Name();
    if (name == "Z_SideMagazine") {
      magazine_ = child;
      magazineType_ = MagazineType::Side;
      directionToTest_ = Direction::Left;
    } else if (name == "Z_MagazineTop") {
      magazine_ = child;
      magazineType_ = MagazineType::Top;
      directionToTest_ = Direction::Up;
    } else if (name == "Z_Mag" || name == "Z_Magazine") {
      magazine_ = child;
      for (const auto& part : child->Children()) {
        if (!Contains(part->Name(), "Stripper")) continue;
        // The clip takes the place of the magazine that holds it. With the type changed as well,
        // ComesOut turns false and the finger no longer drags it.
        magazine_ = part;
        magazineType_ = MagazineType::Stripper;
      }
    } else if (name == "Z_MagThreshold" || name == "Z_MagazineThreshold") {
      magazineThreshold_ = child->LocalPosition();
    } else if (name == "Z_MagazineRelease") {
      magRelease_ = child;
      magReleaseResetRot_ = child->Rotation();
    } else if (name == "Z_MagazineReleaseRot") {
      magReleaseEngagedRot_ = child->Rotation();
    }
  }
}

Routine LogicMagazine::HideClip() {
  co_await NextFrame();
  if (magazine_) magazine_->SetActive(false);
}

bool LogicMagazine::ComesOut() const {
  return magazine_ && (magazineType_ == MagazineType::Generic || magazineType_ == MagazineType::Side ||
                       magazineType_ == MagazineType::Top);
}

bool LogicMagazine::IsLoadedByHand() const {
  return magazineType_ == MagazineType::Shotgun || magazineType_ == MagazineType::Stripper;
}

// ---- Who may touch it

void LogicMagazine::EnableCollider(bool enabled) {
  if (myCollider_) myCollider_->SetEnabled(enabled);
}

void LogicMagazine::EnableSimTriggers(bool enableColliders) {
  // A weapon loaded by hand also has to be open, so enabling all triggers does not let shells or a
  // clip into a closed one.
  EnableCollider(enableColliders && (!IsLoadedByHand() || weaponManager->weaponIsOpen));
}

void LogicMagazine::SetMagazineAccess(bool access) {
  magazineAccessible_ = weaponManager->weaponIsOpen = access;
}

void LogicMagazine::SetMagDetachState(bool state) {
  hasMagDetachAnimation_ = state;
  if (DebugMode::debugDisplay) {
    Log::Warning(" OK we have a magazine Detach Animation detected and registered ");
  }
}

// ---- Under the finger

void LogicMagazine::HandleDown() {
  if (!magazineAccessible_) return;
  // Called in every frame, but the animation starts only when the wanted state changes.
  HandleDetachAnimation(true);
  if (!magazineResistanceCleared_) HandleMagazineResistance();
  // A swipe that succeeds in this frame lets the handling below begin at once.
  if (!magazineResistanceCleared_) return;
  if (magazineType_ == MagazineType::Stripper) {
    Start(HandleStripper());
  } else if (magazineType_ == MagazineType::Shotgun) {
    Start(HandleShotgunReload());
  } else if (magazineType_ == MagazineType::Hinged) {
    HandleHingedReload();
  } else if (magazine_) {
    Drag();
  }
  // Judged after Drag has moved it, so the state fits the new place.
  if (ComesOut()) EvaluateMagazinelocalPosition();
}

void LogicMagazine::HandleMagazineResistance() {
  if (magazineType_ == MagazineType::Hinged) {
    const bool isOpen = magazineState_ == SlidePosition::Extended;
    // A hinged magazine takes one direction to open and another to close, so the direction is
    // chosen anew from its present state.
    directionToTest_ = isOpen ? Reload().resetDirection : Reload().ejectDirection;
  }
  const bool isAcross = directionToTest_ == Direction::Left || directionToTest_ == Direction::Right;
  const bool isFreed = isAcross ? simManager->TestForSwipeZ(DragResistance, directionToTest_)
                                : simManager->TestForSwipe(DragResistance, directionToTest_);
  if (!isFreed) return;
  magazineResistanceCleared_ = true;
  if (magazineType_ != MagazineType::Stripper && magazineType_ != MagazineType::Hinged) {
    weaponManager->TriggerMagazineSound(MagazineSound::MagOut);
  }
  // Drag reckons from the initial hit point, which therefore has to be where the swipe succeeded
  // and not where the touch began.
  simManager->RecacheInitialHitPoint();
}

void LogicMagazine::Drag() {
  const auto [axis, sign] = WayOf(magazineType_);
  // A side magazine moves along its local x, but the finger's way is read from the z component of
  // the hit point.
  const int component = magazineType_ == MagazineType::Side ? 2 : 1;
  // The finger has to go DragResistance further before the magazine follows. For a Generic one
  // held at y 1.0 the offset is 0.75; with the finger at 0.5 the contact is -0.5, and the magazine
  // stands 0.25 out.
  if (TakesHold()) magazineOffset_ = -sign * simManager->GetInitialHitPoint()[component] - DragResistance;
  const float contact = sign * simManager->triggerHitPoint[component];
  Vector3 way{0, 0, 0};
  way[axis] = sign;
  if (magazineType_ == MagazineType::Generic && Reload().angleDropTowardThreshold) way = dropDirection_;
  // The lower bound of 0 keeps it from being pushed into the weapon beyond its resting place.
  magazine_->SetLocalPosition(magazineResetPos_ + way * std::max(0.0f, magazineOffset_ + contact));
}

void LogicMagazine::EvaluateMagazinelocalPosition() {
  const auto [axis, sign] = WayOf(magazineType_);
  const float place = magazine_->LocalPosition()[axis];
  if (AboutEqual(place, magazineResetPos_[axis])) {
    // Reached in every frame at rest; OnMagReturn does its work only on the first.
    OnMagReturn();
  } else if (sign * (place - magazineThreshold_[axis]) > 0) {
    // The sign makes a positive result mean "further out" for each type. A Generic magazine at -3
    // with its threshold at -2 gives -1 * -1 = 1, so it is out.
    OnMagRemove();
  } else {
    magazineState_ = SlidePosition::Moving;
  }
}

void LogicMagazine::OnMagRemove() {
  if (std::exchange(magazineState_, SlidePosition::Extended) == SlidePosition::Extended) return;
  if (magRelease_) magRelease_->SetRotation(magReleaseEngagedRot_);
  // Remembered so that pushing it home within the same touch sounds MagIn. HandleRelease clears
  // it.
  magazineCycled_ = true;
}

void LogicMagazine::OnMagReturn() {
  if (std::exchange(magazineState_, SlidePosition::Returned) == SlidePosition::Returned) return;
  if (magRelease_) magRelease_->SetRotation(magReleaseResetRot_);
  if (std::exchange(magazineCycled_, false)) weaponManager->TriggerMagazineSound(MagazineSound::MagIn);
}

void LogicMagazine::HandleDetachAnimation(bool detach) {
  // Without a registered animation magazineDetached_ is not even updated, because the first test
  // ends the expression.
  if (!hasMagDetachAnimation_ || std::exchange(magazineDetached_, detach) == detach) return;
  weaponManager->PlayMagDetachAnimation(detach);
}

// ---- Let go

Routine LogicMagazine::HandleRelease() {
  // The next touch has to overcome the resistance again, whichever branch follows.
  magazineCycled_ = magazineResistanceCleared_ = false;
  const bool isOut = magazineState_ == SlidePosition::Extended;
  // HandleShotgunReload does all the work for shells, so letting go changes nothing more.
  if (magazineType_ == MagazineType::Shotgun) co_return;
  if (magazineType_ == MagazineType::Hinged) {
    if (isOut) co_await ExchangeHinged();
    if (!isOut) weaponManager->ResetEjectAnimation();
    magazineState_ = SlidePosition::Returned;
  } else if (isOut) {
    co_await ExchangeMagazine();
  } else {
    PutBack();
    HandleDetachAnimation(false);
  }
}

void LogicMagazine::PutBack() {
  magazineState_ = SlidePosition::Returned;
  // The state is set directly here, not through OnMagReturn, so this way back plays no MagIn.
  if (magRelease_) magRelease_->SetRotation(magReleaseResetRot_);
  if (!ComesOut()) return;  // a clip stands where its own animation has left it
  magazine_->SetLocalPosition(magazineResetPos_);
  magazine_->SetLocalAngles(magazineResetAngles_);
}

Routine LogicMagazine::ExchangeMagazine() {
  // Input stays locked from the fall until the new magazine is in place. OnReloadComplete goes out
  // only after the count is set and the magazine is back, since LogicSlide may answer it by asking
  // for a round.
  simManager->LockInput(true);
  if (magazine_) co_await FallAway();
  weaponManager->PlayReloadAnimation();
  co_await WeaponClipEnds();
  weaponManager->SetAmmoFromCurrentMag();
  PutBack();
  DebugLog("Broadcasting Onreloadcomplete");
  object->Broadcast("OnReloadComplete");
  simManager->LockInput(false);
}

Routine LogicMagazine::FallAway() {
  const Vector3 start = magazine_->LocalPosition(), angles = magazine_->LocalAngles();
  // Four units of world space along the drop, measured as a local distance, because the fall is
  // set in local positions.
  const float depth = glm::distance(start, magazine_->ToLocal(magazine_->Position() - dropDirection_ * 4.0f));
  const Vector3 end = start + dropDirection_ * depth;
  // The routine outlives this call, so the lambda holds its own copies of start, end and angles.
  return Gradually(2, [this, start, end, angles](float done) {
    magazine_->SetLocalPosition(Lerp(start, end, done));
    if (magazineType_ != MagazineType::Top) return;  // that one is tossed aside
    // Comes after SetLocalPosition, which sets the place afresh in each step, so the shifts do not
    // add up: half way through it is 1 unit to the right, at the end 2.
    magazine_->MoveInWorld(Right * 2.0f * done);
    magazine_->SetLocalAngles(WithX(angles, LerpAngle(angles.x, angles.x + 35, done)));
  });
}

// ---- Rocked out on a hinge

void LogicMagazine::HandleHingedReload() {
  // Each swipe turns the state over: a shut magazine tilts out and counts as Extended, an open one
  // tilts back and counts as Returned.
  const bool opens = magazineState_ == SlidePosition::Returned;
  magazineState_ = opens ? SlidePosition::Extended : SlidePosition::Returned;
  weaponManager->PlayMagTiltAnimation(opens);
  magazineResistanceCleared_ = false;  // the way back takes a swipe of its own
  SimManager::LetGo();
}

Routine LogicMagazine::ExchangeHinged() {
  simManager->LockInput(true);
  weaponManager->PlayMagEjectAnimation();
  // The eject clip has to end before the reload clip is played.
  co_await WeaponClipEnds();
  weaponManager->PlayReloadAnimation();
  co_await WeaponClipEnds();
  weaponManager->SetAmmoFromCurrentMag();
  simManager->LockInput(false);
}

// ---- Shell by shell

// Once the pump finds no more, and until all have been pushed in.
void LogicMagazine::CheckForShotgunReload() {
  if (magazineType_ != MagazineType::Shotgun) return;
  // Set along with the collider, or the next EnableSimTriggers would switch the collider off
  // again.
  weaponManager->weaponIsOpen = true;
  weaponManager->RequestReloadAnimation(0);
  object->Broadcast("ToggleShotgunLoading", true);
  // Only the magazine takes input until HandleShotgunReload finds the weapon full.
  weaponManager->RestrictInput("C_Magazine");
  EnableCollider(true);
}

// A shell that the finger has pushed in.
Routine LogicMagazine::HandleShotgunReload() {
  simManager->LockInput(true);
  // The stages are 0 as loading begins, 1 for each shell and 2 once full.
  weaponManager->RequestReloadAnimation(1);
  weaponManager->SetAmmo(std::min(weaponManager->GetAmmo() + 1, weaponManager->magazineCapacity));
  co_await WeaponClipEnds();
  // With a capacity of 5 and 3 shells, the first push gives 4 and leaves the weapon open; the
  // second gives 5 and closes it.
  if (weaponManager->GetAmmo() >= weaponManager->magazineCapacity) {
    weaponManager->RequestReloadAnimation(2);
    co_await WeaponClipEnds();
    OnReloadComplete();
    weaponManager->ReleaseInputRestrict();
    weaponManager->weaponIsOpen = false;
    EnableCollider(false);
  }
  simManager->LockInput(false);
}

void LogicMagazine::OnReloadComplete() {
  if (magazineType_ == MagazineType::Shotgun) object->Broadcast("ToggleShotgunLoading", false);
  // Lets the next touch play the detach animation again.
  magazineDetached_ = false;
}

// ---- From a clip over the open action

Routine LogicMagazine::DisplayStripper() {
  if (magazineType_ != MagazineType::Stripper) co_return;
  // Keeps the slide back until HandleStripper has finished; the present animation may then run out
  // before the clip is shown.
  Slide().slideLocked = true;
  const auto animation = WeaponState::WEAPON->Get<Animation>();
  while (animation && animation->IsPlaying()) co_await NextFrame();
  weaponManager->weaponIsOpen = true;
  EnableCollider(true);
  if (magazine_) magazine_->SetActive(true);
  weaponManager->PlayReloadAnimation();
}

Routine LogicMagazine::HandleStripper() {
  simManager->LockInput(true);
  Log::Info("Reloading from Stripper Clip");
  weaponManager->PlayStripReload();
  co_await WeaponClipEnds();
  if (magazine_) magazine_->SetActive(false);
  // Count, collider and slide lock are all settled before OnReloadComplete goes out, as its
  // listeners may act at once.
  weaponManager->SetAmmoFromCurrentMag();
  object->Broadcast("StripperReloadComplete");
  weaponManager->weaponIsOpen = false;
  EnableCollider(false);
  Slide().slideLocked = false;
  object->Broadcast("OnReloadComplete");
  simManager->LockInput(false);
}

// Broadcasts call these by name: LogicSlide sends "DisplayStripper" and "CheckForShotgunReload" as
// strings, which have to change together with the methods.
OPERATIONS(LogicMagazine, EnableSimTriggers, DisplayStripper, CheckForShotgunReload, OnReloadComplete)
