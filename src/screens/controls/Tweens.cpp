/*
 * Changes a bar, a label or a button a little in each frame and sets the exact end value after the
 * last step. The label routines differ in how they write a number and leave the counting to Count,
 * which alone heeds resultSkipper. The overload that returns nothing starts its routine itself;
 * the others hand it to the caller.
 */
#include "screens/controls/Tweens.h"

#include "engine/math/Numbers.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/time/Time.h"
#include "screens/UtilsHandler.h"
#include "screens/controls/RangeScoreText.h"

Routine Tweens::SlideBarWithTime(Ref<ProgressBar> slideBar, float slideTime, float slideTarget) {
  const float start = slideBar->GetValue(), target = Clamp01(slideTarget);
  const float rate = (target - start) / slideTime;
  // A target above 1 is never reached, so such a bar takes its whole time.
  for (float elapsed = 0; elapsed < slideTime && slideBar->GetValue() < slideTarget;) {
    elapsed += Time::frame;
    slideBar->SetValue(start + elapsed * rate);
    co_await NextFrame();
  }
  // The last step may overshoot by part of a frame, or stop short through rounding, so the clamped
  // target is set outright.
  slideBar->SetValue(target);
}

Routine Tweens::LerpSpriteTextTime(Ref<SpriteText> aText, float aFrom, float aTo, float aTime) {
  return Count(aText, aFrom, aTo, aTime, UtilsHandler::ReturnTimeFloatAsFormattedString,
               UtilsHandler::ReturnTimeFloatAsFormattedString(aTo));
}

Routine Tweens::LerpSpriteTextValue(Ref<SpriteText> aText, int aFrom, int aTo, float aTime, bool withPerc) {
  const std::string unit = withPerc ? "%" : "";
  // The unit is captured by value because the counting goes on after this function has returned.
  const auto textOf = [unit](float value) { return std::to_string(RoundHalfEven(value)) + unit; };
  return Count(aText, static_cast<float>(aFrom), static_cast<float>(aTo), aTime, textOf,
               std::to_string(aTo) + unit);
}

void Tweens::LerpSpriteTextValue(Ref<SpriteText> aText, int aFrom, int aTo, float aTime) {
  Start(LerpSpriteTextValue(aText, aFrom, aTo, aTime, false));
}

Routine Tweens::Count(Ref<SpriteText> label, float from, float to, float seconds,
                      std::function<std::string(float)> textOf, std::string lastText) {
  const float rate = (to - from) / seconds;
  for (float elapsed = 0; elapsed < seconds && !resultSkipper;) {
    // Capping the time keeps the count from passing its end: from 0 to 100 in 2 seconds the rate
    // is 50, and a frame that ends at 2.1 still shows 100.
    elapsed = std::min(elapsed + Time::frame, seconds);
    label->SetText(textOf(from + elapsed * rate));
    co_await NextFrame();
  }
  // With a time of 0 the loop is skipped and this text appears at once. After a skip the label
  // keeps its last number.
  if (!resultSkipper) label->SetText(lastText);
}

Routine Tweens::LerpUIButtonColour(Ref<Button> btn, Colour colA, Colour colB, float overTime) {
  for (float passed = 0; passed < overTime;) {
    passed += Time::frame;
    btn->SetColour(Lerp(colA, colB, Clamp01(passed / overTime)));
    co_await NextFrame();
  }
  btn->SetColour(colB);
}

void Tweens::SpawnFloatingText(Vector3 spawnPos, const std::string& tagline, float newVel) {
  const auto label = Instantiate(Resources::LoadTemplate(FallingText), spawnPos);
  if (label) label->Get<RangeScoreText>()->Init(tagline, {.velocity = {0, newVel}});
}
