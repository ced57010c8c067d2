// The game's sounds: the interface's, music, sounds at a place in the world, and announcer lines.
// How loud each is beside the others stands with the sounds themselves, in content/sounds.
#pragma once

#include <string>
#include <vector>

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

// A sound that the interface plays again and again. All that are declared are loaded at the start.
class InterfaceSound {
 public:
  explicit InterfaceSound(const char* path) : path_(path) { All().push_back(this); }
  InterfaceSound(const InterfaceSound&) = delete;

  static std::vector<InterfaceSound*>& All();
  void Load();

  operator const Shared<Sound>&() const { return sound_; }

 private:
  const char* path_;
  Shared<Sound> sound_;
};

class AudioHandler : public Component {
  static constexpr int numOfAudioSources = 10;
  static inline int nextSource_ = 0;
  static inline Ref<SceneObject> globalAudioObject;
  static inline Ref<SoundListener> globalAudioListener;
  static inline Ref<SoundSource> interface_, bender_, music_, player_;
  static inline Shared<Sound> menuMusic_, resultMusic_, rangeMusic_;
  static inline Array<Ref<SoundSource>> sources_;
  static inline std::pair<Shared<Sound>, int> lastUISound_;  // and the frame that it began in
  static inline float lastAnnounce_ = 0;
  static inline Ref<SceneObject> surroundings_;
  static inline bool wasPlayerHeard_ = false, wasMusicHeard_ = false;  // before the pause

 public:
  static inline const Ref<SoundSource>& UIAudioSource = interface_;
  static inline const Ref<SoundSource>& UIAudioSourceBender = bender_;  // plays at any pitch
  static inline const Ref<SoundSource>& BGMAudioSource = music_;

  static inline InterfaceSound aUICancel{"Audio/UI/Back_Cancel"};
  static inline InterfaceSound aUINext{"Audio/UI/RegularNavigation_click"};
  static inline InterfaceSound aUIButton{"Audio/UI/RegularNavigation_click"};
  static inline InterfaceSound aUIEnterStore{"Audio/UI/EnterStoreCashRegister01"};
  static inline InterfaceSound aUIFillAmmo{"Audio/UI/0021_props_plastic_case_open_slide_large_01"};
  static inline InterfaceSound aUIChangeWeapon{"Audio/UI/ChangeWeapon"};
  static inline InterfaceSound aUIOpenCase{"Audio/UI/Case_Open"};
  static inline InterfaceSound aUICloseCase{"Audio/UI/0021_props_plastic_case_latch_open_double_fast_02"};
  static inline InterfaceSound aUITakePicture{"Audio/UI/camera-shutter-click-03"};
  static inline InterfaceSound aUIAddUpgradePoint{"Audio/UI/Upgrade_point_02"};
  static inline InterfaceSound aUISimAttach{"Audio/UI/Sim_attach"};
  static inline InterfaceSound aUISimDetach{"Audio/UI/Sim_remove"};
  static inline InterfaceSound aUIStartRange{"Audio/UI/Start_Range"};
  static inline InterfaceSound aUIAddCamouflague{"Audio/UI/CamouflaguePaintJob"};
  static inline InterfaceSound aUIWoodSmack{"Audio/UI/impactwood02_ui"};
  static inline InterfaceSound aUIResultDropDown{"Audio/UI/0022achieveplopper"};
  static inline InterfaceSound aUIResultBarSlide{"Audio/UI/sliderb"};
  static inline InterfaceSound aUIResultStamp{"Audio/UI/polop"};
  static inline InterfaceSound aUIResultCashCount{"Audio/UI/bingbing"};
  static inline InterfaceSound aUIResultEnd{"Audio/UI/sheeen"};
  static inline InterfaceSound aUICoinExplosion{"Audio/UI/WinSound_LQ"};
  static inline InterfaceSound aUIShortBeep{"RangeAudio/ShortBeep"};
  static inline InterfaceSound aUIMoneyChange{"RangeAudio/MoneyUp"};
  static inline InterfaceSound aUIAchievementPopup{"RangeAudio/Achievement"};
  static inline InterfaceSound aUIWhoosh{"RangeAudio/Whoosh"};
  static inline InterfaceSound aUILevelUpExplosion{"Audio/UI/Explosion"};
  static inline InterfaceSound aUIResultMusic{"Audio/Music_RangeComplete"};
  static inline InterfaceSound aUIReloadSound{"Audio/ReloadSound"};
  static inline InterfaceSound aUIBulletPopout{"Audio/BulletPopout"};
  static inline InterfaceSound aUIBuzzer{"Audio/Buzzer"};
  static inline InterfaceSound aUIGrenade{"Audio/GrenadeExplode"};
  static inline InterfaceSound aUIPlayerDamaged{"Audio/Hurt2"};
  static inline const Shared<Sound>& aBGMusic = menuMusic_;
  static inline const Shared<Sound>& aRRMusic = resultMusic_;
  static inline const Shared<Sound>& aIRMusic = rangeMusic_;

  static inline const Array<Ref<SoundSource>>& audioSources = sources_;  // used in turn for sounds at a place
  static inline const int& audioSourcesIndex = nextSource_;
  static inline const Ref<SoundSource>& audioSourcePlayer = player_;  // on the range's control rig
  static inline const float& lastAnnounce = lastAnnounce_;            // game time at which the last line ends
  static inline const Ref<SceneObject>& ambientSounds = surroundings_;
  static inline const bool& playerSoundsActive = wasPlayerHeard_;
  static inline const bool& musicSoundsActive = wasMusicHeard_;

  static void SetUISource(Ref<SoundSource> newSource) { interface_ = newSource; }
  static void SetBGMSource(Ref<SoundSource> newSource) { music_ = newSource; }
  // Each music stays where none is given.
  static void SetMusic(Shared<Sound> menus, Shared<Sound> results, Shared<Sound> range);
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

  // What is far away is heard softly.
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
};
