/*
 * Drives the alpha of a sprite with a wave of real time between 0 and 1.
 */
#include "screens/controls/AutoFlash.h"

#include "engine/object/World.h"
#include "engine/time/Time.h"

void AutoFlash::FirstFrame() {
  flashed = FindFlashed();
  // Only this component goes; the object stays.
  if (!flashed) return Destroy(Ref<Component>(this));
  initAlpha = flashed->GetColour().a;
}

void AutoFlash::EveryFrame() {
  const float wave = PingPong(Time::real * timeMult + timeOffset, 1);
  SetToAlpha(noFade ? (wave <= 0.5f ? 1.0f : 0.0f) : wave);
}

void AutoFlash::SetToAlpha(float newA) {
  if (flashed) flashed->SetAlpha(newA);
}
