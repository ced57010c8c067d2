/*
 * Moves the trigger between its resting pose and its pulled one. Hold only extends a deadline;
 * LateFrame moves the trigger back before that time and forward again after it.
 */
#include "simulator/parts/HeldTrigger.h"

#include <algorithm>

#include "engine/object/SceneObject.h"
#include "engine/time/Time.h"

void HeldTrigger::Wake() {
  restingPlace_ = object->LocalPosition();
  restingAngles_ = object->LocalAngles();
}

void HeldTrigger::Hold() {
  constexpr float BetweenShots = 0.12f;  // of automatic fire, at most
  heldUntil_ = Time::now + BetweenShots;
}

void HeldTrigger::LateFrame() {
  constexpr float WholeWay = 0.03f;  // seconds
  const float step = Time::frame / WholeWay;
  // A frame of 0.015 seconds covers half the way, so a full pull takes two such frames.
  const float pulled = std::clamp(pulled_ + (Time::now < heldUntil_ ? step : -step), 0.0f, 1.0f);
  if (pulled == pulled_) return;
  pulled_ = pulled;
  object->SetLocalPosition(restingPlace_ + way * pulled_);
  object->SetLocalAngles(restingAngles_ + turn * pulled_);
}
