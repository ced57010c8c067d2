/*
 * Keeps a held sound, one that fades out and a list of one-shots going, each with a position
 * counted in real time and a voice that may be silent. The position decides when a sound is over,
 * unless its voice is still heard. LateFrame moves the clock, drops finished one-shots and passes
 * fresh settings to the voices. How far other sounds sink beside a leading one is shared by all
 * sources.
 */
#include "engine/audio/SoundSource.h"

#include <cmath>

#include "engine/audio/SoundListener.h"
#include "engine/object/SceneObject.h"
#include "engine/time/Time.h"

SoundSource::SoundSource(const SoundSource& original)
    : Component(original), SoundSettings(original), sound_(original.sound_) {}

void SoundSource::Hold(Shared<Sound> sound) {
  if (fades > 0 && IsPlaying()) {
    leaving_.reset();
    // Moved rather than begun again, so its voice plays on without a gap while LateFrame lowers
    // it.
    leaving_.emplace(std::move(*held_));
  }
  held_.reset();
  sound_ = std::move(sound);
}

bool SoundSource::CanPlay() const { return IsEnabled() && object->IsActive(); }

void SoundSource::Play() {
  if (!CanPlay()) return;
  const bool goesOn = held_ && held_->paused;
  // Moves the clock up while the paused are still paused, so the time since its last reading
  // doesn't count as played.
  ReadClock();
  const auto resume = [](Playing& playing) {
    if (std::exchange(playing.paused, false)) playing.voice.Resume();
  };
  std::ranges::for_each(oneShots_, resume);
  if (goesOn) return resume(*held_);
  if (sound_) held_ = Begin(sound_, 1, loops);
}

void SoundSource::PlayOnce(Shared<Sound> sound, float volume) {
  if (sound && CanPlay()) oneShots_.push_back(Begin(std::move(sound), volume, false));
}

SoundSource::Playing SoundSource::Begin(Shared<Sound> sound, float volume, bool loops) {
  ReadClock();
  Voice voice(*sound, SettingsOf(*sound, volume, loops));
  return {.sound = std::move(sound), .volume = volume, .voice = std::move(voice)};
}

void SoundSource::Pause() {
  // A paused position stands still, so it has to be brought up to now first.
  ReadClock();
  const auto pause = [](Playing& playing) {
    playing.paused = true;
    playing.voice.Pause();
  };
  std::ranges::for_each(oneShots_, pause);
  if (IsPlaying()) pause(*held_);
}

void SoundSource::Stop() {
  held_.reset();
  leaving_.reset();
  oneShots_.clear();
}

bool SoundSource::IsPlaying() const { return held_ && !held_->paused && !IsOver(*held_, loops); }

// ---- The clock, which goes on whether anything can be heard or not

double SoundSource::PositionNow(const Playing& playing) const {
  // Half a second after the reading, at pitch 2, a position of 3 has become 4.
  return playing.paused ? playing.position : playing.position + (Time::exactReal - clock_) * pitch;
}

bool SoundSource::IsOver(const Playing& playing, bool loops) const {
  if (loops || playing.paused || playing.voice.IsHeard()) return false;  // the device may be a little behind
  return PositionNow(playing) >= playing.sound->Length();
}

void SoundSource::ReadClock() {
  for (Playing& playing : oneShots_) playing.position = PositionNow(playing);
  if (held_) {
    held_->position = PositionNow(*held_);
    // 10.5 seconds into a loop of 4 become 2.5; a length of 0 would give no number.
    if (loops && held_->sound->IsReady() && held_->sound->Length() > 0)
      held_->position = std::fmod(held_->position, held_->sound->Length());
  }
  clock_ = Time::exactReal;
}

void SoundSource::Enabled() {
  if (playsByItself && !IsPlaying()) Play();
}

void SoundSource::LateFrame() {
  ReadClock();
  std::erase_if(oneShots_, [this](const Playing& playing) { return IsOver(playing, false); });
  for (Playing& playing : oneShots_) GoOn(playing, false);
  if (held_) GoOn(*held_, loops);
  if (leaving_) FadeWhatLeaves();
}

// A frame that takes long, as when a scene is built, mustn't cut it off.
void SoundSource::FadeWhatLeaves() {
  constexpr float LongestStep = 0.05f;  // seconds
  // With `fades` at 0.5, a frame of 0.2 seconds counts as 0.05 and takes off 0.1, not 0.4.
  leaving_->volume -= std::min(Time::realFrame, LongestStep) / fades;
  if (leaving_->volume <= 0) return leaving_.reset();
  leaving_->voice.Set(SettingsOf(*leaving_->sound, leaving_->volume, false));
}

void SoundSource::GoOn(Playing& playing, bool loops) {
  const bool leads = playing.sound->leads && !playing.voice.IsAwaited();
  if (leads && !playing.paused && !IsOver(playing, loops)) ledAt_ = Time::frameCount;
  playing.voice.Set(SettingsOf(*playing.sound, playing.volume, loops));
}

float SoundSource::BesideWhatLeads() {
  constexpr float Sinks = 0.08f, Rises = 0.35f;  // seconds
  constexpr float Softest = 0.5f;
  // However many sounds ask, the hush moves once a frame.
  if (std::exchange(hushedAt_, Time::frameCount) != Time::frameCount) {
    // The leading source may have its turn later in the frame, so the mark of the last one still
    // counts.
    const bool isLed = Time::frameCount - ledAt_ <= 1;
    hush_ = MoveTowards(hush_, isLed ? 1 : 0, Time::realFrame / (isLed ? Sinks : Rises));
  }
  return std::lerp(1.0f, Softest, hush_);
}

Voice::Settings SoundSource::SettingsOf(const Sound& sound, float ownVolume, bool loops) const {
  const float beside = sound.leads ? 1 : BesideWhatLeads();
  return {.volume = muted ? 0 : volume * ownVolume * beside * SoundListener::volume,
          .pitch = pitch,
          .loops = loops,
          .positional = positional,
          .place = object->Position(),
          .maximumDistance = maximumDistance};
}
