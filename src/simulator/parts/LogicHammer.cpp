/*
 * Turns an exposed hammer with the finger, between the angle it rests at and the one its markers
 * give for cocked, and keeps the shared hammerState in step. HandleDown follows the touch frame by
 * frame and judges the state after each move; HandleRelease lets a hammer that is not fully cocked
 * swing back to rest or to half way.
 */
#include "simulator/parts/LogicHammer.h"

#include "engine/object/World.h"
#include "simulator/SimManager.h"
#include "simulator/parts/PartPose.h"

void LogicHammer::FirstFrame() {
  LinkTo(object);
  const auto root = Find("Z_HammerRoot");
  if (!root) return;
  hammer_ = root->Find("Z_Hammer");
  if (!hammer_) return Log::Warning("Z_HammerRoot has no Z_Hammer");
  // Without a marker both angles stay equal and the hammer has no travel; with both,
  // Z_HammerDownRot wins as the later one.
  rotationUp_ = rotationDown_ = Swing(hammer_);
  for (const char* marker : {"Z_HammerDown", "Z_HammerDownRot"}) {
    if (const auto cocked = root->Find(marker)) rotationDown_ = Swing(cocked);
  }
}

void LogicHammer::HandleDown() {
  if (!hammer_ || Hammer().locked || Hammer().hammerState == HingeState::Down) return;
  const std::string touched = simManager->GetTriggerHit();
  if (touched == "C_Slide" && Slide().locked) return;
  const Vector2 contact = simManager->GetTriggerHitPoint();
  HandleHammer(touched == "C_Slide" ? contact.x : touched == "C_Hammer" ? contact.y * -1.25f : 0);
  EvaluateHammerPosition();
}

void LogicHammer::HandleHammer(float hitPos) {
  constexpr float DegreesForUnit = 280;
  // The first frame only notes angle and contact, so the hammer does not jump to the finger. After
  // that, a contact 0.1 further on means 28 degrees more than heldAngle_.
  if (!std::exchange(isHeld_, true)) {
    heldAngle_ = Swing(hammer_);
    heldAt_ = hitPos;
    return;
  }
  SwingTo(hammer_, glm::clamp(heldAngle_ + (hitPos - heldAt_) * DegreesForUnit, rotationUp_, rotationDown_));
}

void LogicHammer::EvaluateHammerPosition() {
  const float angle = Swing(hammer_);
  HingeState& state = Hammer().hammerState;
  if (AboutEqual(angle, rotationUp_)) {
    state = HingeState::Up;
  } else if (!AboutEqual(angle, rotationDown_)) {
    state = HingeState::Moving;
  } else if (std::exchange(state, HingeState::Down) != HingeState::Down) {
    simManager->PlaySound(Hammer().cockSound);
  }
}

Routine LogicHammer::HandleRelease() {
  // Cleared before any return, so that the next touch notes its own start.
  isHeld_ = false;
  if (!hammer_ || Hammer().locked || Slide().releaseEngaged) co_return;
  if (Hammer().hammerState == HingeState::Down && !Hammer().disengaged) co_return;
  const float start = Swing(hammer_), halfWay = (rotationUp_ + rotationDown_) / 2;
  // With rest at 0 and cocked at 60, a hammer let go at 40 stops at 30, and one let go at 20 goes
  // back to 0.
  const bool halfCocks = !Hammer().disengaged && Hammer().canHalfCock && start >= halfWay;
  if (halfCocks) simManager->PlaySoundWithPitchShift(Hammer().cockSound, 0.5f);
  const float target = halfCocks ? halfWay : rotationUp_;
  co_await Gradually(30, [this, start, target](float done) { SwingTo(hammer_, Lerp(start, target, done)); });
  co_await NextFrame();
  // Moving sets the state alone, which leaves a half-cocked hammer at its angle.
  ForceHammerState(halfCocks ? HingeState::Moving : HingeState::Up);
}

void LogicHammer::ForceHammerState(HingeState newState) {
  Hammer().hammerState = newState;
  if (!hammer_ || newState == HingeState::Moving) return;
  SwingTo(hammer_, newState == HingeState::Up ? rotationUp_ : rotationDown_);
}
