/*
 * Lifts a text from the place that Init notes and fades it on the way; until then it stays put.
 */
#include "range/targets/SideshowBullseyeUIHandler.h"

#include "engine/object/World.h"
#include "engine/time/Time.h"

void SideshowBullseyeUIHandler::Init() {
  startPos_ = object->Position();
  isReady_ = true;
}

void SideshowBullseyeUIHandler::FirstFrame() {
  sprText_ = object->Get<SpriteText>();
  textColor_ = sprText_->GetColour();
}

void SideshowBullseyeUIHandler::EveryFrame() {
  constexpr float Highest = 0.5f;  // metres
  if (!isReady_) return;
  distance_ += speed * Time::frame;
  object->SetPosition(startPos_ + Up * distance_);
  // Full up to 0.32 metres, then down to 0.55 of the text's own alpha at 0.5.
  sprText_->SetAlpha(textColor_.a * Clamp01(1.8f - 2.5f * distance_));
  if (distance_ >= Highest) Destroy(object);
}
