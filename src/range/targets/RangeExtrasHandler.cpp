/*
 * Counts the hits on an object, plays its effect and sound and reports each hit for scoring, until
 * the limit takes it out of use. Reset brings it back.
 */
#include "range/targets/RangeExtrasHandler.h"

#include "device/AudioHandler.h"
#include "range/HitScoring.h"

void RangeExtrasHandler::Hit(bool /*isByGrenade*/) {
  if (disabled_) return;
  ++currentHits_;
  if (particleEffect) particleEffect->Play();
  if (audioClip) AudioHandler::PlaySoundAtPoint(object->Position(), audioClip);
  Range<HitScoring>()->RegisterMiscHit(miscInfo);
  // With a limit of 1 the first hit already goes on from here.
  if (hitsBeforeDisable == -1 || currentHits_ < hitsBeforeDisable) return;
  if (disableType == DisableType::BecomeInactive) {
    SetActive(false);
  } else {
    // It stays in sight, but Hit now returns at once.
    disabled_ = true;
  }
}

void RangeExtrasHandler::ForcedHit() {
  if (particleEffect) particleEffect->Play();
  SetActive(false);
  disabled_ = true;
}

void RangeExtrasHandler::Reset() {
  SetActive(true);
  currentHits_ = 0;
  disabled_ = false;
}

void RangeExtrasHandler::SetActive(bool isActive) {
  object->SetActive(isActive);
  for (const auto& other : extraDisable) {
    if (other) other->SetActive(isActive);
  }
}
