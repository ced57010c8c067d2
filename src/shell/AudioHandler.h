// Interface sounds, music and announcer lines.
#pragma once

#include "engine/audio/Sound.h"
#include "engine/object/Routine.h"

class AudioHandler {
 public:
  static inline Shared<Sound> aUIFillAmmo, aBGMusic;

  static void PlayUISound(Shared<Sound> playSound);
  // Once, then the given music, or the menu's.
  static Routine PlayBGMThenContinue(Shared<Sound> playMusic, Shared<Sound> returnClip);
};
