/*
 * Init finds the bar and its bulge and measures the full width, on which the later calls depend.
 * SetValue turns a share of that width into the bar's size and moves the bulge along, and
 * LerpOverTime calls it once a frame.
 */
#include "screens/controls/BulgeBar.h"

#include "engine/Log.h"
#include "engine/object/SceneObject.h"
#include "engine/time/Time.h"

void BulgeBar::Init() {
  if (isInit) return;
  if (!self) self = object->Get<Control>();
  if (!self) return Log::Error("Bulge bar is missing a ui button!");
  if (!bulge && !FindBulge()) return;
  // The present width becomes the full one, so the bar must not be shortened before. The check of
  // isInit keeps a second call from measuring a bar already in use.
  scaleValue = self->Size().x;
  currentValue = 1;
  isInit = true;
}

bool BulgeBar::FindBulge() {
  if (self->layers.empty()) {
    Log::Error("BULGE BAR MISSING LAYERS FOR A BULGE");
  } else if (!self->layers.front()) {
    Log::Error("THE BULGE BAR IS LACKING A BULGE");
  } else if (bulge = self->layers.front()->object->Get<Button>(); !bulge) {
    Log::Error("LACKING BULGE ON A BULGE BAR");
  }
  return bulge != nullptr;
}

void BulgeBar::SetValue(float newValue) {
  if (!isInit) return;
  currentValue = Clamp01(newValue);
  if (!self || !bulge) return Log::Warning("Something on a bulge bar doesn't exist!");
  self->SetSize({currentValue * scaleValue, self->Size().y});
  bulge->object->SetLocalPosition(WithX(bulge->object->LocalPosition(), self->Size().x));
}

void BulgeBar::PlayParticle(bool isPlay) {
  if (!particle) return;
  isPlay ? particle->Play() : particle->Stop();
}

Routine BulgeBar::LerpOverTime(float slideTime, float slideTarget) {
  if (!isInit) co_return;
  isLerping = true;
  const float start = currentValue, target = Clamp01(slideTarget);
  const float step = (target - start) / slideTime;
  PlayParticle(true);
  // A target above 1 is never reached, so such a bar takes its whole time.
  for (float elapsed = 0; elapsed < slideTime && currentValue < slideTarget && isLerping;) {
    elapsed += Time::frame;
    SetValue(start + elapsed * step);
    co_await NextFrame();
  }
  // Lands exactly on the target after the last step, which may overshoot. A target below the
  // present value, or a time of 0, skips the loop and is set here at once.
  if (isLerping) SetValue(target);
  PlayParticle(false);
  isLerping = false;
}
