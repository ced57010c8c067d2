/*
 * Carries the player's choices on the options screen into the stored settings and to the audio and
 * quality handlers. OpenAudioOptions goes the other way and selects the button that matches each
 * stored value. The setters come in on and off forms that call one shared helper with a flag, so
 * storing and applying stay together.
 */
#include "menu/SoundOptions.h"

#include "device/AudioHandler.h"
#include "device/QualityHandler.h"
#include "engine/Log.h"
#include "engine/object/Operations.h"
#include "menu/NotificationOptions.h"
#include "screens/ScreenRequests.h"
#include "screens/popups/MessagePopups.h"
#include "state/PlayerSettings.h"

namespace {

// The setting says whether music is disabled, so isOff is stored as it stands and SetMusicOn has
// to pass false.
void SilenceMusic(bool isOff) {
  isOff ? AudioHandler::PauseBGM() : AudioHandler::ResumeBGM();
  PlayerSettings::AUDIO_DISABLE_MUSIC.Choose(isOff);
}

void SilenceEffects(bool isOff) {
  // Stored before the audio sources are updated, so that an update reading the setting finds the
  // new value.
  PlayerSettings::AUDIO_DISABLE_SFX.Choose(isOff);
  AudioHandler::UpdateAudioSources();
}

void UseReflections(bool isOn) {
  PlayerSettings::USEREFLECTIONSHADERS.Choose(isOn);
  Log::Warning("HEY, WAIT.  SET THE NEW SHADERS FOR THE CURRENT WEAPON to {}",
               isOn ? "Reflection" : "Legacy ");
  QualityHandler::GetInstance()->UpdateReflectionShaderPreferences();
}

}  // namespace

void SoundOptions::OpenAudioOptions() {
  Menu<ScreenRequests>()->RequestUI("AudioOptionsUI");
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
  // Quality 1 selects low and 2 selects medium; any other number, such as 0 or 3, falls through to
  // high.
  const int quality = PlayerSettings::RENDERQUALITY;
  (quality == 1 ? graphicsLow : quality == 2 ? graphicsMed : graphicsHig)->Select();
  (PlayerSettings::USEREFLECTIONSHADERS ? reflectionsOn : reflectionsOff)->Select();
  (PlayerSettings::AUDIO_DISABLE_SFX ? SFXOff : SFXOn)->Select();
  (PlayerSettings::AUDIO_DISABLE_MUSIC ? musicOff : musicOn)->Select();
  Menu<NotificationOptions>()->ShowUnlockNotifications();
}

void SoundOptions::SetMusicOn() { SilenceMusic(false); }
void SoundOptions::SetMusicOff() { SilenceMusic(true); }
void SoundOptions::SetMusicOnRange() { SilenceMusic(false); }

void SoundOptions::SetSFXOn() { SilenceEffects(false); }
void SoundOptions::SetSFXOff() { SilenceEffects(true); }

void SoundOptions::SetReflectionOn() {
  // The popup only warns. The reflections are switched on below whether or not the device supports
  // them.
  if (!PlayerSettings::REFLECTIONSHADERSSUPPORTED) {
    Menu<MessagePopups>()->ShowGenericPopup(
        "The GPU on this device doesn't fully support advanced reflections. It is advised to disable the "
        "Reflection Lighting System.",
        "WARNING NOT FULLY SUPPORTED");
  }
  UseReflections(true);
}

void SoundOptions::SetReflectionOff() { UseReflections(false); }

void SoundOptions::SetReflectionWarning() {
  if (reflectionWarning) reflectionWarning->Hide(PlayerSettings::REFLECTIONSHADERSSUPPORTED);
}

OPERATIONS(SoundOptions, OpenAudioOptions, SetMusicOn, SetMusicOff, SetMusicOnRange, SetSFXOn, SetSFXOff,
           SetReflectionOn, SetReflectionOff)
