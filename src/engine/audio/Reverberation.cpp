/*
 * Keeps one effect slot on the device, loads the present place into it and connects sources to it.
 * Enter may come before Open: the place is remembered, and Open loads it once there is a slot.
 * Without a slot, Answer does nothing.
 */
#include "engine/audio/Reverberation.h"

#define AL_ALEXT_PROTOTYPES
#include <AL/al.h>
#include <AL/efx.h>

#include "engine/audio/Place.h"

void Reverberation::Open() {
  // Clears an older error, so that the check below speaks of the slot alone.
  alGetError();
  alGenAuxiliaryEffectSlots(1, &slot);
  if (alGetError() != AL_NO_ERROR) slot = 0;
  if (present) Enter(*present);
}

void Reverberation::Close() { slot = 0; }

void Reverberation::Enter(const Place& place) {
  // Only the pointer is kept, so the place must outlive its use, as the constants in Places do.
  present = &place;
  if (!slot) return;
  ALuint effect = 0;
  alGenEffects(1, &effect);
  alEffecti(effect, AL_EFFECT_TYPE, AL_EFFECT_EAXREVERB);
  const struct {
    ALenum property;
    float value;
  } settings[] = {
      {AL_EAXREVERB_DENSITY, 1},
      {AL_EAXREVERB_DIFFUSION, place.spread},
      {AL_EAXREVERB_GAIN, 1},
      {AL_EAXREVERB_GAINHF, place.air},
      {AL_EAXREVERB_DECAY_TIME, place.ring},
      {AL_EAXREVERB_DECAY_HFRATIO, place.bright},
      {AL_EAXREVERB_DECAY_LFRATIO, place.deep},
      {AL_EAXREVERB_REFLECTIONS_GAIN, place.walls},
      {AL_EAXREVERB_REFLECTIONS_DELAY, place.nearest},
      {AL_EAXREVERB_LATE_REVERB_GAIN, place.wash},
      {AL_EAXREVERB_LATE_REVERB_DELAY, place.nearest},
      {AL_EAXREVERB_ECHO_DEPTH, place.echo},
      {AL_EAXREVERB_ECHO_TIME, place.every},
  };
  for (const auto& [property, value] : settings) alEffectf(effect, property, value);
  // The slot copies the effect's values here, so all must be set before, and the effect can be
  // deleted right after.
  alAuxiliaryEffectSloti(slot, AL_EFFECTSLOT_EFFECT, static_cast<ALint>(effect));
  alDeleteEffects(1, &effect);
}

void Reverberation::Answer(unsigned source, float share) {
  if (!slot || share <= 0) return;
  ALuint filter = 0;  // the source keeps what it says now
  alGenFilters(1, &filter);
  alFilteri(filter, AL_FILTER_TYPE, AL_FILTER_LOWPASS);
  alFilterf(filter, AL_LOWPASS_GAIN, share);
  alSource3i(source, AL_AUXILIARY_SEND_FILTER, static_cast<ALint>(slot), 0, static_cast<ALint>(filter));
  alDeleteFilters(1, &filter);
}
