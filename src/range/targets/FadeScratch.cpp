/*
 * Turns an image red, stretches it for a quarter of a second, fades it out over one and a half,
 * then destroys its own object.
 */
#include "range/targets/FadeScratch.h"

#include "engine/object/World.h"
#include "engine/time/Time.h"

Routine FadeScratch::Fade() {
  constexpr float Tearing = 0.25f, Fading = 1.5f;  // seconds
  constexpr float Longest = 2.5f, GrowsBy = 4;     // times its own height, the latter a second
  scratchObject->SetColour({1, 0, 0, 1});
  for (float gone = 0; gone < Tearing; gone += Time::frame) {
    const Vector3 scale = scratchObject->object->LocalScale();
    // From a height of 1 it reaches about 2 by the end of the tearing.
    scratchObject->object->SetLocalScale(WithY(scale, std::min(Longest, scale.y + GrowsBy * Time::frame)));
    co_await NextFrame();
  }
  for (float alpha = 1; alpha > 0; alpha -= Time::frame / Fading) {
    scratchObject->SetAlpha(alpha);
    co_await NextFrame();
  }
  Destroy(object);
}
