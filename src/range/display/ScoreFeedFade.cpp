/*
 * Each frame takes a share of the opacity from the text on the same object, so that it goes from 1
 * to 0 in a second, and ResetFeed starts this over.
 */
#include "range/display/ScoreFeedFade.h"

#include "engine/object/SceneObject.h"
#include "engine/time/Time.h"
#include "engine/ui/SpriteText.h"

void ScoreFeedFade::ResetFeed() {
  currentAlpha_ = 1;
  object->Get<SpriteText>()->SetAlpha(1);
}

void ScoreFeedFade::EveryFrame() {
  constexpr float Duration = 1;  // seconds
  if (currentAlpha_ <= 0) return;
  currentAlpha_ = std::max(0.0f, currentAlpha_ - Time::frame / Duration);
  object->Get<SpriteText>()->SetAlpha(currentAlpha_);
}
