/*
 * Init sets the text and full alpha, then each frame moves the object and fades its label over one
 * second.
 */
#include "screens/controls/RangeScoreText.h"

#include "engine/object/World.h"
#include "engine/time/Time.h"
#include "engine/ui/SpriteText.h"

void RangeScoreText::Init(std::string text, Motion motion, Colour colour) {
  motion_ = motion;
  currentAlpha_ = 1;
  const auto label = object->GetBelow<SpriteText>();
  label->SetText(std::move(text));
  label->SetColour(colour);
}

void RangeScoreText::EveryFrame() {
  constexpr float Duration = 1;  // seconds
  // Before Init the alpha is 0, so the object waits here and isn't destroyed.
  if (currentAlpha_ <= 0) return;
  // With an upward speed of 0.5 and an acceleration of -0.5, the text stops rising after a second.
  motion_.velocity.y += motion_.acceleration * Time::frame;
  object->SetPosition(object->Position() + Vector3(motion_.velocity * Time::frame, 0));
  currentAlpha_ -= Time::frame / Duration;
  if (currentAlpha_ <= 0) return Destroy(object);
  object->GetBelow<SpriteText>()->SetAlpha(currentAlpha_);
}
