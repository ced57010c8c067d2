/*
 * Makes sources fade in a straight line, and moves far sounds closer to the ears so that they stay
 * audible.
 */
#include "engine/audio/Distance.h"

#include <AL/al.h>

#include <algorithm>
#include <cmath>

#include "engine/audio/SoundListener.h"

Vector3 Distance::WithinEarshot(Vector3 place) {
  constexpr float Near = 25, Farthest = 42, Fades = 120;  // metres
  static_assert(Farthest < Earshot);
  const Vector3 ears = SoundListener::Place();
  const float distance = glm::distance(place, ears);
  // Also keeps a sound at the ears themselves from a division by 0.
  if (distance <= Near) return place;
  // From 300 metres it is heard at about 40.3; none gets beyond 42, so all stay within Earshot.
  const float heard = Near + (Farthest - Near) * (1 - std::exp((Near - distance) / Fades));
  return ears + (place - ears) * (heard / distance);
}

void Distance::SetUp() { alDistanceModel(AL_LINEAR_DISTANCE_CLAMPED); }

void Distance::FadeUntil(float metres, unsigned source, bool isPositional) {
  alSourcef(source, AL_ROLLOFF_FACTOR, isPositional ? 1.0f : 0.0f);
  alSourcef(source, AL_REFERENCE_DISTANCE, 0);
  alSourcef(source, AL_MAX_DISTANCE, std::max(metres, 0.0f));
}
