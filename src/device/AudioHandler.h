// The game's sounds: the interface's, music, sounds at a place in the world, and announcer lines.
// How loud each is beside the others stands with the sounds themselves, in content/sounds.
#pragma once

#include <string>

#include "engine/audio/SoundListener.h"
#include "engine/audio/SoundSource.h"
#include "engine/object/Array.h"

// What the instructor and the radio say.
enum class Announcement {
  Welcome,
  HostageDown,
  CivilianDown,
  FlawlessVictory,
  Platinum,
  ChallengeFailed,
  ChallengeWon,
  Promoted,
  CountDown,
  Radio_Headshot,
  Radio_Reload,
  Radio_MissedReload,
  Radio_PerfectReload,
  Radio_HostageWarning,
  Radio_HostageHit,
  Radio_WatchTargets,
  Radio_Laugh,
  NextWaypoint,
  WeaponUnlocked,
  DidntShootAHostage,
  StageFailed,
  FullyUpgraded,
  ShootingTargets,
  ChallengeAccepted,
  Congratulations,
  ExcellentWork,
};

class AudioHandler : public Component {
  static constexpr int numOfAudioSources = 10;
  static inline int nextSource_ = 0;
  static inline Ref<SceneObject> globalAudioObject;
  static inline Ref<SoundListener> globalAudioListener;

 public:
  static inline Ref<SoundSource> UIAudioSource, BGMAudioSource;
  static inline Ref<SoundSource> UIAudioSourceBender;  // plays at any pitch

  static inline Shared<Sound> aUICancel, aUINext, aUIButton, aUIEnterStore, aUIFillAmmo, aUIChangeWeapon,
      aUIOpenCase, aUICloseCase, aUITakePicture, aUIAddUpgradePoint, aUISimAttach, aUISimDetach,
      aUIStartRange, aUIAddCamouflague, aUIWoodSmack, aUIResultDropDown, aUIResultBarSlide, aUIResultStamp,
      aUIResultCashCount, aUIResultEnd, aUICoinExplosion, aUIShortBeep, aUIMoneyChange, aUIAchievementPopup,
      aUIWhoosh, aUILevelUpExplosion, aUIResultMusic, aUIReloadSound, aUIBulletPopout, aUIBuzzer, aUIGrenade,
      aUIPlayerDamaged;
  static inline Shared<Sound> aBGMusic, aRRMusic, aIRMusic;  // of the menus, the results and the range

  static inline Array<Ref<SoundSource>> audioSources;  // used in turn for sounds at a place
  static inline const int& audioSourcesIndex = nextSource_;
  static inline Ref<SoundSource> audioSourcePlayer;  // on the range's control rig
  static inline float lastAnnounce = 0;              // game time at which the last line ends
  static inline Ref<SceneObject> ambientSounds;
  static inline bool playerSoundsActive = false, musicSoundsActive = false;  // before the pause

  static void SetUISource(Ref<SoundSource> newSource) { UIAudioSource = newSource; }
  static void SetBGMSource(Ref<SoundSource> newSource) { BGMAudioSource = newSource; }
  static void InitUISFX();
  static void InitAudoSourcePool();
  static void InitAudioListener();
  static void MakeAudioListener();
  static void KillAudioListener();

  static void PlayUISound(Shared<Sound> playSound);
  static void PlayUISound(Shared<Sound> playSound, float targetPitch, float vol = 1);
  static Routine WaitAndPlaySound(Shared<Sound> playSound);

  static void PlayBGM(Shared<Sound> playMusic);
  static void PlayBGMOnce(Shared<Sound> playMusic);
  // Once, then the given music, or the menu's.
  static Routine PlayBGMThenContinue(Shared<Sound> playMusic, Shared<Sound> returnClip);
  static void StopBGM();
  static void PauseBGM();
  static void ResumeBGM();
  static void SwitchPacks();
  static void PlayInRangeMusic();
  static void RestoreMenuMusic() { PlayBGM(aBGMusic); }
  static void KeepMenuMusic();  // unless some music plays already

  // What is far away is heard later, and softly.
  static void PlaySoundAtPoint(Vector3 soundPos, Shared<Sound> soundClip);
  static void PlaySound(Shared<Sound> soundClip) { PlaySoundAtPoint(SoundListener::Place(), soundClip); }
  static void ClearAudio();
  static void ReleasePool();

  static bool InitPlayerAudioSource(Ref<SceneObject> fpsRig);
  static void MenuPause();
  static void MenuResume();

  static void PrepareAnnouncer();  // so that no frame of a run waits for a line
  static void LoadAnnounce(Announcement msg);
  static void Announce(Announcement msg) { LoadAnnounce(msg); }

  static void LoadAmbientSounds();
  static void DestroyAmbientsounds();
  static void UpdateAudioSources();

 private:
  static Routine PlayOnceItArrives(Vector3 place, Shared<Sound> sound);
};
