#include "menu/SoundOptions.h"

#include "engine/Log.h"

void SoundOptions::OpenAudioOptions() { NotBuilt("MenuInterface::OpenAudioOptions"); }

void SoundOptions::SetMusicOn() { NotBuilt("MenuInterface::SetMusicOn"); }

void SoundOptions::SetMusicOff() { NotBuilt("MenuInterface::SetMusicOff"); }

void SoundOptions::SetMusicOnRange() { NotBuilt("MenuInterface::SetMusicOnRange"); }

void SoundOptions::SetSFXOn() { NotBuilt("MenuInterface::SetSFXOn"); }

void SoundOptions::SetSFXOff() { NotBuilt("MenuInterface::SetSFXOff"); }

void SoundOptions::SetReflectionOn() { NotBuilt("MenuInterface::SetReflectionOn"); }

void SoundOptions::SetReflectionOff() { NotBuilt("MenuInterface::SetReflectionOff"); }

void SoundOptions::SetReflectionWarning() { NotBuilt("MenuInterface::SetReflectionWarning"); }
