/*
 * Moves a slide or bolt by drag, animation clip or swipe, and turns its place into the steps of
 * the firing cycle. HandleDown leads to EvaluatePosition, which calls OnBoltExtend at the back,
 * where a round is taken or the bolt locks, and OnBoltReturn at the front, where a fed round is
 * chambered. HandleRelease springs the slide home, unless something holds it. The position,
 * boltCycled and canSpring in the shared slide data link these steps, so their order matters.
 */
#include "simulator/parts/LogicSlide.h"

#include "catalogue/Weapon.h"
#include "engine/Text.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "engine/time/Time.h"
#include "simulator/SimManager.h"
#include "simulator/parts/PartPose.h"
#include "simulator/weapon/SimWeaponManager.h"
#include "state/ActiveEquipment.h"
#include "state/DebugMode.h"

// ---- What the model has

void LogicSlide::FirstFrame() {
  LinkTo(object);
  if (const auto root = Find("Z_SlideRoot")) FindParts(root);
  FindSlideRelease();
  if (const auto root = Find("Z_LeverRoot")) lever_ = BoltLever(root);

  SlideSpecific& slide = Slide();
  // Without a lever nothing has to be turned first; with one, EvaluatePosition sets canSlide from
  // the lever's state.
  if (!lever_) {
    slide.leverState = HingeState::Up;
    slide.canSlide = true;
  }
  // Keeps OnBoltExtend from feeding at the back, since a swipe weapon feeds on its way forward.
  if (slide.cycleFromSwipe) feedFromThreshold_ = true;
  const ReceiverType type = Receiver().receiverType;
  // These two types overrule the springs and the lock in the data; other types keep theirs.
  // canSpring is copied last, so that it follows the result.
  if (type == ReceiverType::OpenBolt) {
    slide.springs = slide.lockOnExtension = true;
  } else if (type == ReceiverType::BoltActionRifle) {
    slide.springs = slide.lockOnExtension = false;
  }
  slide.canSpring = slide.springs;
}

void LogicSlide::FindParts(const Ref<SceneObject>& root) {
  slide_ = root->Find("Z_Slide");
  if (!slide_) return Log::Warning("Z_SlideRoot has no Z_Slide");
  // A missing marker falls back to the resting place, so a slide without Z_SlideMax has no travel.
  const auto placeOf = [&root](std::string_view marker, float otherwise) {
    const auto found = root->Find(marker);
    return found ? Along(found) : otherwise;
  };
  slideReset_ = Along(slide_);
  slideMax_ = placeOf("Z_SlideMax", slideReset_);
  slideMin_ = placeOf("Z_SlideMin", slideReset_);
  if (const auto threshold = root->Find("Z_SlideFeedThreshold")) {
    slideFeedThreshold_ = Along(threshold);
    feedFromThreshold_ = true;
    slideReturnRate_ *= 2;
  }
  for (const auto& child : slide_->Children()) {
    if (Contains(child->Name(), "Z_SlideHandle")) slideHandle_ = child;
  }
  spring_ = RecoilSpring(root);
  LetRide("C_Slide", slide_);
  weaponManager->standardSlide = slide_;
}

void LogicSlide::FindSlideRelease() {
  const auto root = Find("Z_SlideReleaseRoot");
  if (!root) return;
  slideRelease_ = root->Find("Z_SlideRelease");
  slideReleaseReset_ = root->Find("Z_SlideReleaseReset");
  slideReleaseUp_ = root->Find("Z_SlideReleaseUp");
  if (!slideReleaseUp_) slideReleaseUp_ = root->Find("Z_SlideReleaseUpRot");
  slideReleaseTrigger_ = Find("C_SlideRelease");
  // Hidden until HandleSlideRelease engages the catch.
  if (slideReleaseTrigger_) slideReleaseTrigger_->SetActive(false);
}

// ---- Under the finger

void LogicSlide::HandleDown(const std::string& objectHit) {
  if (objectHit == "C_SlideRelease") {
    // Frees the catch before HandleRelease runs, because an engaged catch would stop the slide
    // from springing home.
    HandleSlideRelease();
    Start(HandleRelease());
  }
  // While a round is fed on the way home the finger must not move the slide.
  if (objectHit != "C_Slide" || !slide_ || isGoingHome_) return;
  if (Slide().cycleFromSwipe) {
    if (ListenForSwipe()) Start(HandleSwipeCycle());
    return;
  }
  // Comes before HandleSlide, which reads the canSlide that this may clear.
  if (lever_) RotateLever();
  if (!std::exchange(handleEngaged_, true)) ToggleSlideHandle(true);
  // Touching a slide that is held open lets the catch down and does not drag.
  if (Slide().releaseEngaged) {
    HandleSlideRelease();
  } else if (!Slide().slideLocked && !Slide().locked) {
    HandleSlide();
  }
}

// It turns where the bolt is at rest, and behind the way that it leaves and enters the weapon on. A hand that
// trembles as it lowers the handle may have drawn the bolt a little.
void LogicSlide::RotateLever() {
  const SlidePosition position = Slide().position;
  const bool isDrawn =
      !lever_.IsHeld() && (position == SlidePosition::Moving || position == SlidePosition::Extended);
  // A handle already held may go on turning until the bolt is more than 0.25 from rest. A new hold
  // needs the bolt within 0.01 of rest, unless it counts as Moving or Extended.
  if (!isDrawn && (!IsHardlyDrawn() || (!lever_.IsHeld() && !IsAtRest()))) return lever_.LetGo();
  if (Slide().lerpAnimation) weaponManager->StopAnimation();
  const Vector2 hand = simManager->GetTriggerHitPoint();
  const float gain = Slide().leverAngleMultiplier;
  const bool turns = isDrawn ? lever_.DragDrawn(hand, gain) : lever_.Drag(hand, gain);
  EvaluateLever();
  if (!turns) return;
  // Handle and bolt do not move in the same frame. EvaluatePosition sets canSlide again when
  // HandleSlide gets to it.
  Slide().canSlide = false;
  if (isDrawn) return;
  if (!IsAtRest()) MoveTo(slideReset_);
  // Later the bolt is drawn from where the hand has done with its handle.
  if (!lever_.IsHeld()) SimManager::LetGo();
}

void LogicSlide::EvaluateLever() {
  const HingeState before = std::exchange(Slide().leverState, lever_.State());
  // Sounds on arrival at either end, not on the way or while it stays there.
  if (Slide().leverState != before && Slide().leverState != HingeState::Moving) {
    simManager->PlaySound(Slide().leverToggleSound);
  }
}

void LogicSlide::ToggleSlideHandle(bool engage) {
  if (!slideHandle_) return;
  Direction side = Slide().hingeDirection;
  // With no side given, the handle folds out towards the side in view.
  if (side == Direction::None) side = simManager->GetActiveViewSide();
  const float folded = 270, out = side == Direction::Left ? 180 : 0;
  slideHandle_->SetAngles(WithY(slideHandle_->Angles(), engage ? out : folded));
}

void LogicSlide::HandleSlide() {
  // A pump that is fully back waits for a swipe and is not dragged, unless a clip moves it.
  const bool isDrawnPump = feedFromThreshold_ && Slide().position == SlidePosition::Extended;
  // Keeps the distance between slide and finger: taken at 0.2 with the contact at 0.5, the offset
  // is -0.3, and a contact of 0.9 asks for 0.6.
  if (TakesHold()) touchOffset_ = Along(slide_) - simManager->GetTriggerHitPoint().x;
  if (Slide().canSlide) {
    if (isDrawnPump && ListenForSwipe()) Start(HandleRelease());
    if (Slide().lerpAnimation) {
      LerpAnimationOnSlide();
    } else if (!isDrawnPump) {
      UpdateSlidePosition();
    }
  }
  EvaluatePosition();
}

void LogicSlide::UpdateSlidePosition() {
  const float wanted = touchOffset_ + simManager->GetTriggerHitPoint().x;
  // With the handle not Up, a bolt that is Moving cannot go forward of slideMin_, since the way
  // home is open only to a raised handle.
  const bool isHeld = Slide().position == SlidePosition::Moving && Slide().leverState != HingeState::Up;
  MoveTo(glm::clamp(wanted, isHeld ? slideMin_ : slideReset_, slideMax_));
}

void LogicSlide::MoveTo(float z) {
  MoveAlong(slide_, z);
  // The spring takes a share from 0 at rest to 1 fully back: with a travel from 0 to 2, a slide at
  // 0.5 squeezes it by 0.25.
  spring_.Squeeze(InverseLerp(slideReset_, slideMax_, z));
}

// The charge clip moves the slide.
void LogicSlide::LerpAnimationOnSlide() {
  const float wanted = touchOffset_ + simManager->GetTriggerHitPoint().x;
  animationLerpProgression_ = InverseLerp(slideReset_, slideMax_, wanted);
  const bool isFedForward = Receiver().isFeeding && Receiver().chamberState != ChamberState::Fired;
  weaponManager->PlaySlideAnimationAtPosition(animationLerpProgression_, !isFedForward);
  // Measured from the slide itself after the clip has placed it, not from the finger.
  spring_.Squeeze(InverseLerp(slideReset_, slideMax_, Along(slide_)));
}

// ---- Where it is

bool LogicSlide::IsAtRest() const { return Along(slide_) <= slideReset_ + 0.01f; }

bool LogicSlide::IsHardlyDrawn() const {
  constexpr float Little = 0.25f;
  return Along(slide_) <= slideReset_ + Little;
}

void LogicSlide::EvaluatePosition() {
  const float z = Along(slide_);
  // Without springs the start of the clip counts as home, even where the slide's place does not
  // read as rest.
  const bool isClipAtStart = Slide().lerpAnimation && !Slide().springs && animationLerpProgression_ <= 0;
  if (isClipAtStart || IsAtRest()) {
    OnBoltReturn();
    // Only a raised handle lets the bolt leave its rest; once it is off, EvaluateBolt allows
    // sliding.
    if (lever_) Slide().canSlide = Slide().leverState == HingeState::Up;
    return;
  }
  if (std::abs(z - slideMax_) <= 0.001f) OnBoltExtend();
  lever_ ? EvaluateBolt(z) : EvaluateOther(z);
}

void LogicSlide::EvaluateBolt(float z) {
  constexpr float Exactly = 0.001f;
  Slide().canSlide = true;
  if (z < slideMin_ - Exactly) {
    // Between rest and slideMin_ the state is Void, which keeps a handle that is not held from
    // being turned there. With slideMin_ at 0.5, a bolt at 0.3 is Void and one at 0.7 is Moving.
    Slide().position = SlidePosition::Void;
  } else if (z < slideMax_ - Exactly) {
    Slide().position = SlidePosition::Moving;
  }
}

void LogicSlide::EvaluateOther(float z) {
  // The slack keeps a slight retreat from counting as leaving the back: with slideMax_ at 2, a
  // slide at 1.95 stays Extended and one at 1.85 is Moving.
  if (z < slideMax_ - 0.1f) Slide().position = SlidePosition::Moving;
  // Feeds only on the way forward from a full draw, once the slide has passed the threshold.
  if (!feedFromThreshold_ || !Slide().boltCycled || z >= slideFeedThreshold_) return;
  if (weaponManager->GetAmmo() < 1) return;
  if (!Slide().lerpAnimation) {
    Start(HandleFeedThreshold());
  } else if (!Receiver().isFeeding) {
    Start(weaponManager->RequestFeedFromMag(SlidePosition::Returned, false));
  }
}

void LogicSlide::OnBoltExtend() {
  DebugLog(" On Bolt Extend has occurred");
  SlideSpecific& slide = Slide();
  // This block runs once for each arrival; the lines after it run in every frame at the back.
  if (slide.position != SlidePosition::Extended) {
    slide.position = SlidePosition::Extended;
    weaponManager->PlaySlideSound();
    inTime_ = Time::now;
    if (Receiver().receiverType == ReceiverType::OpenBolt) {
      slide.slideLocked = true;
    } else if (!slide.boltCycled) {
      TakeNextRound();
    }
    if (slide.lockOnExtension) slide.canSpring = false;
  }
  constexpr float HoldTime = 1.5f;
  // A slide held back for more than 1.5 seconds, counted from its arrival, engages the catch.
  if (slideRelease_ && Time::now - inTime_ > HoldTime) HandleSlideRelease();
  slide.boltCycled = true;
}

void LogicSlide::TakeNextRound() {
  const int rounds = weaponManager->GetAmmo();
  // LogicMagazine ignores the broadcast that does not suit its type, so both can be sent for an
  // empty weapon.
  if (rounds <= 0) object->Broadcast("DisplayStripper");
  // The clip of the last shot has thrown out its case already.
  if (Receiver().chamberState == ChamberState::Empty) Receiver().isFeeding = false;
  // A round still on its way in is thrown out before the next is requested.
  if (Receiver().isFeeding) weaponManager->EjectFromFeed();
  // Weapons with a threshold ask for theirs later, on the way forward.
  if (!feedFromThreshold_) Start(weaponManager->RequestFeedFromMag(SlidePosition::Returned, true));
  if (rounds == 0) object->Broadcast("CheckForShotgunReload");
}

void LogicSlide::OnBoltReturn() {
  SlideSpecific& slide = Slide();
  // Several paths report the return, and only the first may sound and chamber.
  if (slide.position == SlidePosition::Returned) return;
  slide.position = SlidePosition::Returned;
  weaponManager->PlaySlideSound();
  // Chambers a round only after a full draw and with one being fed; boltCycled is cleared either
  // way, ready for the next cycle.
  if (std::exchange(slide.boltCycled, false) && Receiver().isFeeding) {
    Receiver().chamberState = ChamberState::Loaded;
    weaponManager->CompleteFeed();
  }
  // Undoes the hold that OnBoltExtend placed on the spring.
  if (slide.lockOnExtension) slide.canSpring = true;
}

void LogicSlide::ForceSlidePosition(SlidePosition newPosition) {
  SlideSpecific& slide = Slide();
  slide.position = newPosition;
  const bool isExtended = newPosition == SlidePosition::Extended;
  // Moving and Void change the state alone. The ends also place the slide, but with no sound, feed
  // or chambering.
  if (!isExtended && newPosition != SlidePosition::Returned) return;
  if (Receiver().receiverType == ReceiverType::OpenBolt) slide.slideLocked = isExtended;
  if (!isExtended && slide.lockOnExtension) slide.canSpring = true;
  if (slide_) MoveTo(isExtended ? slideMax_ : slideReset_);
}

// ---- Held open

void LogicSlide::HandleSlideRelease() {
  weaponManager->PlaySlideLockSound();
  if (!slideRelease_) return;
  // The touch goes on in later frames, which would otherwise turn the catch over again.
  simManager->LockInputUntilRelease();
  bool& isEngaged = Slide().releaseEngaged;
  isEngaged = !isEngaged;
  if (slideReleaseTrigger_) slideReleaseTrigger_->SetActive(isEngaged);
  TakePose(slideRelease_, isEngaged ? slideReleaseUp_ : slideReleaseReset_);
}

void LogicSlide::OnReloadComplete() {
  // After a reload with the slide back a round is still wanted, but open bolts and threshold
  // weapons get theirs another way.
  if (Receiver().receiverType == ReceiverType::OpenBolt || feedFromThreshold_ || Receiver().isFeeding) return;
  if (Slide().position != SlidePosition::Extended) return;
  Log::Info(" REquesting feed from magazine");
  Start(weaponManager->RequestFeedFromMag(SlidePosition::Returned, true));
}

// ---- Let go

bool LogicSlide::IsBehindThreshold() const {
  return feedFromThreshold_ && Slide().boltCycled && Along(slide_) > slideFeedThreshold_;
}

Routine LogicSlide::HandleRelease() {
  // The state of the touch is cleared before the first return, so nothing of it reaches the next
  // one.
  lever_.LetGo();
  if (std::exchange(handleEngaged_, false)) ToggleSlideHandle(false);
  const bool didSwipe = std::exchange(didSwipe_, false);
  if (!slide_ || Slide().position == SlidePosition::Returned) co_return;

  const bool isDrawnShotgun =
      ActiveEquipment::ACTIVEWEAPON->weaponType == WeaponType::Shotgun && IsBehindThreshold();
  const bool springs = Slide().canSpring && !Slide().releaseEngaged && !Slide().slideLocked;
  // A drawn shotgun may go home on a swipe even when it does not spring.
  if (!springs && !(isDrawnShotgun && didSwipe)) co_return;
  if (IsBehindThreshold() && weaponManager->GetAmmo() >= 1) {
    // The slide jumps straight to the threshold, and feeding carries it on from there.
    MoveTo(slideFeedThreshold_);
    if (Slide().lerpAnimation && !Slide().springs) {
      Start(weaponManager->RequestFeedFromMag(SlidePosition::Returned, false));
    } else {
      Start(HandleFeedThreshold());
    }
  } else if (isDrawnShotgun) {
    co_return;  // it waits for shells
  } else if (Slide().lerpAnimation) {
    weaponManager->AnimateLerpSlideReturn(animationLerpProgression_);
    OnBoltReturn();
  } else {
    co_await SpringHome();
  }
}

Routine LogicSlide::SpringHome() {
  const float start = Along(slide_);
  co_await Gradually(slideReturnRate_, [this, start](float done) { MoveTo(Lerp(start, slideReset_, done)); });
  // The return is reported only once the slide has arrived, as it may chamber a round.
  co_await NextFrame();
  OnBoltReturn();
}

Routine LogicSlide::HandleFeedThreshold() {
  isGoingHome_ = true;  // the fed round opens the lock too early
  simManager->LockInput(true);
  // Comes before OnBoltReturn, which chambers a round only if isFeeding is set by then.
  Start(weaponManager->RequestFeedFromMag(SlidePosition::Returned, true));
  OnBoltReturn();
  co_await WeaponClipEnds();
  if (!Slide().lerpAnimation) MoveTo(slideReset_);  // the model may have no clip that does
  simManager->LockInput(false);
  SimManager::LetGo();
  isGoingHome_ = false;
}

// ---- By swipes alone

bool LogicSlide::ListenForSwipe() {
  const SlidePosition position = Slide().position;
  // Left draws a slide that is home, Right sends one home from the back. The result stays in
  // didSwipe_ for HandleRelease.
  const Direction direction = position == SlidePosition::Returned   ? Direction::Left
                              : position == SlidePosition::Extended ? Direction::Right
                                                                    : Direction::Up;
  return didSwipe_ = simManager->TestForSwipe(Slide().swipeResistance, direction);
}

Routine LogicSlide::HandleSwipeCycle() {
  simManager->LockInput(true);
  simManager->RecacheInitialHitPoint();
  if (Slide().position == SlidePosition::Returned) {
    weaponManager->PlayFeedAnimation(SlidePosition::Extended);
    // Called directly, since no drag brings EvaluatePosition to it.
    OnBoltExtend();
  } else if (Slide().position == SlidePosition::Extended) {
    // With a round on its way in or none left, the slide simply closes; otherwise closing feeds
    // one.
    if (Receiver().isFeeding || weaponManager->GetAmmo() <= 0) {
      weaponManager->PlayFeedAnimation(SlidePosition::Returned);
      OnBoltReturn();
    } else {
      Start(HandleFeedThreshold());
    }
  }
  co_await WeaponClipEnds();
  simManager->LockInput(false);
}

// LogicMagazine broadcasts this name after an exchange or a clip, so renaming the method means
// changing that string too.
OPERATIONS(LogicSlide, OnReloadComplete)
