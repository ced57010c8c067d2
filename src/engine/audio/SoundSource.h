// Plays one sound, which can be paused and looped, and any number of one-shots beside it. Runs in real time:
// the game's time scale neither slows nor pauses it.
#pragma once

#include <list>
#include <optional>

#include "engine/audio/Sound.h"
#include "engine/audio/Voice.h"
#include "engine/object/Component.h"
#include "engine/object/Shared.h"

struct SoundSettings {
  float volume = 1;  // 0 to 1
  float pitch = 1;   // 2 is an octave higher and takes half the time
  bool loops = false;
  bool muted = false;          // plays on unheard
  bool playsByItself = false;  // whenever its object is switched on
  float fades = 0;             // seconds for which it is still heard once another is held

  bool positional = false;      // heard from where the object stands, else alike everywhere
  float maximumDistance = 500;  // metres; fades evenly up to there and can't be heard beyond
};

class SoundSource final : public Component, public SoundSettings {
 public:
  SoundSource() = default;
  SoundSource(const SoundSource& original);  // holds the same sound, silent

  Shared<Sound> Held() const { return sound_; }
  void Hold(Shared<Sound> sound);  // stops the present one; the new one stands at its start

  void Play();   // goes on after a pause, else from the start; nothing without a sound
  void Pause();  // one-shots too
  void Stop();   // one-shots too
  void PlayOnce(Shared<Sound> sound, float volume = 1);  // over whatever plays already

  // One-shots don't count, nor does a paused sound.
  bool IsPlaying() const;

  void Enabled() override;
  void LateFrame() override;
  void Disabled() override { Stop(); }

 private:
  struct Playing {
    Shared<Sound> sound;
    float volume = 1;
    double position = 0;  // seconds into the sound, when the clock was last read
    bool paused = false;
    Voice voice = {};
  };

  bool CanPlay() const;
  Playing Begin(Shared<Sound> sound, float volume, bool loops);
  void GoOn(Playing& playing, bool loops);
  void FadeWhatLeaves();
  Voice::Settings SettingsOf(const Sound& sound, float volume, bool loops) const;
  static float BesideWhatLeads();  // how loud all else is
  double PositionNow(const Playing& playing) const;
  bool IsOver(const Playing& playing, bool loops) const;
  void ReadClock();

  Shared<Sound> sound_;
  std::optional<Playing> held_;
  std::optional<Playing> leaving_;
  std::list<Playing> oneShots_;  // each ends as a whole, its voice before its sound
  double clock_ = 0;             // real time up to which the positions are counted

  static inline int ledAt_ = -2,
                    hushedAt_ = -1;  // the frames in which something led, and in which `hush_` moved
  static inline float hush_ = 0;     // 0 as loud as ever, 1 as soft as it gets
};
