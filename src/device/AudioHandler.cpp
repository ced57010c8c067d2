/*
 * Plays sounds through separate sources: one for the interface, one for bent pitches, one for
 * music, a pool for places and one on the player's rig. InitUISFX makes the pool and loads the
 * interface's sounds, while the interface and music sources are handed in by setters. Announcer
 * lines are drawn by occasion and go out through the interface's source. The player's settings for
 * music and for other sounds are checked when something is about to play.
 */
#include "device/AudioHandler.h"

#include <vector>

#include "catalogue/Ladder.h"
#include "catalogue/RangePacks.h"
#include "device/AmbientSoundHandler.h"
#include "engine/Log.h"
#include "engine/audio/Distance.h"
#include "engine/audio/Place.h"
#include "engine/audio/Reverberation.h"
#include "engine/math/Random.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/time/Time.h"
#include "state/DebugMode.h"
#include "state/GameFlow.h"
#include "state/PlayerSettings.h"
#include "state/RangePack.h"

namespace {

using Lines = std::vector<std::string_view>;

// What may be said on an occasion, one line drawn each time.
Lines LinesOf(Announcement msg) {
  using enum Announcement;
  // An empty list means silence: DrawLine then gives an empty line and LoadAnnounce returns. The
  // views point at string literals, so a drawn line outlives its list.
  switch (msg) {
    case Welcome:
    case HostageDown:
      return {};
    case CivilianDown:
    case Radio_HostageHit:
      return {"Radio_Focus", "Radio_WatchIt", "Radio_HostageDown", "Radio_Careful",
              "Radio_DontShootHostages1"};
    case FlawlessVictory:
      return {"Brom_Flawless"};
    case Platinum:
      return {"Brom_Annihilated", "Brom_Devestating", "Brom_Dominating"};
    case ChallengeFailed:
      return {"Brom_ChallengeFailed"};
    case ChallengeWon:
      return {"Brom_ChallengeWon"};
    case Promoted:
      return {"Brom_Promoted"};
    case CountDown:
      return {"Radio_CountDown1", "Radio_CountDown2", "Radio_CountDown3"};
    case Radio_Headshot:
      return {"Radio_Headshot", "Radio_GreatShot", "Radio_TargetDown"};
    case Radio_Reload:
      return {"Radio_Reload2", "Radio_Reload"};
    case Radio_MissedReload:
      return {"Radio_MissedIt", "Radio_MissedIt2", "Radio_Grunt1", "Radio_Grunt2"};
    case Radio_PerfectReload:
      return {"Radio_Perfect", "Radio_Perfect2", "Radio_PerfectReload1", "Radio_Yeah"};
    case Radio_HostageWarning:
    case Radio_WatchTargets:
      return {"Radio_Hostage", "Radio_DontShootHostages2", "Radio_Careful"};
    case Radio_Laugh:
      return {"Radio_Laugh1", "Radio_Laugh2", "Radio_Laugh3", "Radio_Laugh4", "Radio_Laugh5", "Radio_Laugh6"};
    case NextWaypoint:
      return {"Radio_Waypoint1", "Radio_Waypoint2", "Radio_Waypoint3",
              "Radio_Waypoint4", "Radio_Waypoint5", "Radio_Waypoint6"};
    case WeaponUnlocked:
      return {"Brom_WeaponUnlocked"};
    case DidntShootAHostage:
      return {"Radio_Nice", "Radio_Nice2", "Radio_NiceWork"};
    case StageFailed:
      return {"FailSound_2"};
    case FullyUpgraded:
      return {"Brom_WellDoneSoldier"};
    case ShootingTargets:
      return {"Radio_LookOut"};
    case ChallengeAccepted:
      return {"Brom_ChallengeAccepted"};
    case Congratulations:
      return {"Brom_CongratulationsSoldier"};
    case ExcellentWork:
      return {"Brom_ExcellentWork"};
  }
  return {};
}

constexpr std::string_view RareLine = "Radio_GreatShotKid";

Shared<Sound> LoadLine(std::string_view line) {
  return Resources::Load<Sound>(fmt::format("Audio/{}", line));
}

// Empty when there is nothing to say.
std::string_view DrawLine(Announcement msg) {
  const Lines lines = LinesOf(msg);
  if (lines.size() < 2) return lines.empty() ? "" : lines.front();
  const int drawn = Random::Range(0, static_cast<int>(lines.size()));
  constexpr int Lucky = 27;  // of a thousand
  // Compares a second draw with one fixed number, so the rare line replaces the ordinary one about
  // once in a thousand headshots.
  if (msg == Announcement::Radio_Headshot && Random::Range(0, 1000) == Lucky) return RareLine;
  return lines[static_cast<size_t>(drawn)];
}

void PlayMusic(const Shared<Sound>& music, bool loops) {
  const Ref<SoundSource> source = AudioHandler::BGMAudioSource;
  // Music that already plays is left alone, so asking for it again doesn't restart it. Its loops
  // setting then stays as it was, too.
  if (!source || (source->Held() == music && source->IsPlaying())) return;
  source->loops = loops;
  // Held even while music is turned off, so that a later Play has something to start.
  source->Hold(music);
  if (!PlayerSettings::AUDIO_DISABLE_MUSIC) source->Play();
}

// What still plays would begin anew.
void GoOn(const Ref<SoundSource>& source) {
  if (source && !source->IsPlaying()) source->Play();
}

}  // namespace

std::vector<InterfaceSound*>& InterfaceSound::All() {
  // Made on the first call, so the list exists before the first static InterfaceSound adds itself,
  // whatever the order in which source files are initialised.
  static std::vector<InterfaceSound*> sounds;
  return sounds;
}

// Kept apart from the constructor, which runs at program start and just notes the path.
void InterfaceSound::Load() { sound_ = Resources::Load<Sound>(path_); }

// ---- Setting up

void AudioHandler::InitUISFX() {
  DebugLog("Initialising UI Sounds");
  InitAudoSourcePool();
  InitAudioListener();
  Reverberation::Enter(Places::Workshop);
  for (InterfaceSound* const sound : InterfaceSound::All()) sound->Load();
}

void AudioHandler::InitAudoSourcePool() {
  const auto container = NewObject("AudioSourceContainer");
  // The pool's sources are children of this object, so they outlast a change of scene with it.
  container->SurviveSceneLoads();
  sources_ = Array<Ref<SoundSource>>::OfLength(numOfAudioSources);
  for (int i = 0; i < numOfAudioSources; ++i) {
    const auto source = NewObject(fmt::format("AudioSource_{}", i), container)->Add<SoundSource>();
    source->positional = true;
    source->maximumDistance = Distance::Earshot;
    sources_[i] = source;
  }
  // Stays outside the pool, so a pitch set on it doesn't carry over to sounds at a place.
  bender_ = container->Add<SoundSource>();
}

// Makes just the object. The component that hears is added by MakeAudioListener, which does
// nothing until this has run, and removed by KillAudioListener.
void AudioHandler::InitAudioListener() {
  globalAudioObject = NewObject("AudioListener");
  globalAudioObject->SetParent(Find("/_GlobalControl"));
}

void AudioHandler::MakeAudioListener() {
  if (globalAudioObject) globalAudioListener = globalAudioObject->Add<SoundListener>();
}

void AudioHandler::KillAudioListener() { Destroy(Ref<Component>(globalAudioListener)); }

// ---- The interface

void AudioHandler::PlayUISound(Shared<Sound> playSound) {
  if (!UIAudioSource || PlayerSettings::AUDIO_DISABLE_SFX) return;
  // Remembers the last sound alone: A, A within one frame plays once, but A, B, A plays A twice.
  const std::pair sound{playSound, Time::frameCount};
  if (std::exchange(lastUISound_, sound) == sound) return;  // both at once would be twice as loud
  UIAudioSource->pitch = 1;
  UIAudioSource->PlayOnce(playSound);
}

// Has no check for repeats, and uses its own source so that the pitch doesn't touch the sounds of
// the other overload.
void AudioHandler::PlayUISound(Shared<Sound> playSound, float targetPitch, float vol) {
  if (!UIAudioSourceBender || PlayerSettings::AUDIO_DISABLE_SFX) return;
  UIAudioSourceBender->pitch = targetPitch;
  UIAudioSourceBender->PlayOnce(playSound, vol);
}

Routine AudioHandler::WaitAndPlaySound(Shared<Sound> playSound) {
  // A frame later the frame count differs, so the sound isn't taken for a repeat of one played
  // now.
  co_await NextFrame();
  PlayUISound(playSound);
}

// ---- Music

void AudioHandler::PlayBGM(Shared<Sound> playMusic) { PlayMusic(playMusic, true); }

void AudioHandler::PlayBGMOnce(Shared<Sound> playMusic) { PlayMusic(playMusic, false); }

void AudioHandler::KeepMenuMusic() {
  if (BGMAudioSource && !BGMAudioSource->IsPlaying()) RestoreMenuMusic();
}

Routine AudioHandler::PlayBGMThenContinue(Shared<Sound> playMusic, Shared<Sound> returnClip) {
  if (!BGMAudioSource || PlayerSettings::AUDIO_DISABLE_MUSIC) co_return;
  const Shared<Sound> next = returnClip ? returnClip : aBGMusic;
  if (playMusic && !playMusic->IsReady()) {  // a busy machine still records it
    constexpr float Patience = 2;            // seconds, until its moment has passed
    // The music that is to follow fills the wait. If the new sound still isn't ready after two
    // seconds, it simply goes on.
    PlayBGM(next);
    co_await Until([=, begun = Time::now] { return playMusic->IsReady() || Time::now > begun + Patience; });
    // Someone may have changed or stopped the music during the wait; this routine then gives way
    // to them.
    const bool isAwaited = BGMAudioSource && BGMAudioSource->Held() == next && BGMAudioSource->IsPlaying();
    if (!isAwaited || !playMusic->IsReady()) co_return;
  }
  BGMAudioSource->loops = false;
  BGMAudioSource->Hold(playMusic);
  BGMAudioSource->Play();
  // A sound of 5 seconds is given 5.1, so that its end isn't cut off. Without a sound, the next
  // music follows after 0.1.
  co_await RealSeconds((playMusic ? playMusic->Length() : 0) + 0.1f);
  // Other music held by now means that a later request has taken over.
  if (!BGMAudioSource || BGMAudioSource->Held() != playMusic) co_return;
  // Needed when next is the very sound that was played: PlayMusic would leave it alone while it
  // still plays, and it would not loop.
  BGMAudioSource->Stop();
  PlayBGM(next);
}

// For good: what was to follow the stopped music must not begin in a range that has none.
void AudioHandler::StopBGM() {
  // PlayBGMThenContinue compares what is held after its waits. A mere Stop would leave that
  // unchanged, and the following music would begin after all.
  if (BGMAudioSource) BGMAudioSource->Hold(nullptr);
}

void AudioHandler::PauseBGM() {
  if (BGMAudioSource) BGMAudioSource->Pause();
}

void AudioHandler::ResumeBGM() { GoOn(BGMAudioSource); }

void AudioHandler::SetMusic(Shared<Sound> menus, Shared<Sound> results, Shared<Sound> range) {
  if (menus) menuMusic_ = menus;
  if (results) resultMusic_ = results;
  if (range) rangeMusic_ = range;
}

void AudioHandler::SwitchPacks() {
  SetMusic(RangePacks::GetPackMusic(), RangePacks::GetRangeResultMusic(), RangePacks::GetRangeMusic());
  PlayBGM(aBGMusic);
}

void AudioHandler::PlayInRangeMusic() {
  // Relies on the order of RangePack: packs before Allied are played without music, Allied and
  // later ones with it.
  GameFlow::CURRENTACTIVELADDER->ladderPack < RangePack::Allied ? StopBGM() : PlayBGM(aIRMusic);
}

// ---- Sounds at a place

void AudioHandler::PlaySoundAtPoint(Vector3 soundPos, Shared<Sound> soundClip) {
  if (!audioSources || PlayerSettings::AUDIO_DISABLE_SFX) return;
  // The index may stand one past the end between calls and is wrapped here. With ten sources, the
  // eleventh sound takes the first one again and replaces whatever it still plays.
  if (nextSource_ >= audioSources.Length()) nextSource_ = 0;
  const Ref<SoundSource> source = audioSources[nextSource_];
  source->object->SetPosition(Distance::WithinEarshot(soundPos));
  source->Hold(soundClip);
  source->Play();
  ++nextSource_;
}

void AudioHandler::ClearAudio() {
  if (!audioSources) return;
  for (const Ref<SoundSource>& source : audioSources) source->Hold(nullptr);
}

void AudioHandler::ReleasePool() {
  // The sources stay for the next range and just let go of their sounds. The player's source is
  // forgotten because it belongs to a range's rig.
  ClearAudio();
  player_ = nullptr;
}

// ---- The player's own sounds, and the pause

bool AudioHandler::InitPlayerAudioSource(Ref<SceneObject> fpsRig) {
  if (!fpsRig) return false;
  player_ = fpsRig->Add<SoundSource>();
  return true;
}

void AudioHandler::MenuPause() {
  // Both states are noted before anything is paused, since a paused source would no longer count
  // as playing. The music is noted but not paused here.
  wasPlayerHeard_ = audioSourcePlayer && audioSourcePlayer->IsPlaying();
  wasMusicHeard_ = BGMAudioSource && BGMAudioSource->IsPlaying();
  if (playerSoundsActive) audioSourcePlayer->Pause();  // nobody walks meanwhile
}

// The player may have muted them meanwhile.
void AudioHandler::MenuResume() {
  // Goes by what MenuPause noted, so a source that was silent when the menu opened stays silent.
  if (playerSoundsActive && !PlayerSettings::AUDIO_DISABLE_SFX) GoOn(audioSourcePlayer);
  if (musicSoundsActive && !PlayerSettings::AUDIO_DISABLE_MUSIC) GoOn(BGMAudioSource);
}

// ---- The announcer

void AudioHandler::PrepareAnnouncer() {
  // The bound is the last value of the enum, so an announcement added after ExcellentWork must
  // replace it here. The loaded sounds aren't kept, which relies on Resources to hold them.
  for (int msg = 0; msg <= static_cast<int>(Announcement::ExcellentWork); ++msg) {
    for (const std::string_view line : LinesOf(static_cast<Announcement>(msg))) LoadLine(line);
  }
  LoadLine(RareLine);
}

void AudioHandler::LoadAnnounce(Announcement msg) {
  // Lines are dropped rather than queued: one of 1.5 seconds begun at 10 silences the announcer
  // until 11.5.
  if (PlayerSettings::AUDIO_DISABLE_SFX || Time::now < lastAnnounce) return;
  const std::string_view line = DrawLine(msg);
  if (line.empty()) return;
  const Shared<Sound> spoken = LoadLine(line);
  if (!spoken) return;
  // Set once a line is found, so an occasion with nothing to say doesn't hold back the next.
  lastAnnounce_ = Time::now + spoken->Length();
  PlayUISound(spoken);
}

// ---- A range's surroundings

void AudioHandler::LoadAmbientSounds() {
  const auto pack = static_cast<size_t>(GameFlow::CURRENTACTIVELADDER->ladderPack);
  // Indexed by the pack's enum value, so the prefixes must stand in the order of RangePack; at
  // throws when one is lacking.
  const std::string& prefix = RangePacks::rangePrefix.at(pack);
  // The alley has its own reverberation and no template of surroundings, so it leaves before one
  // is loaded.
  if (prefix == "ShootingAlley") return Reverberation::Enter(Places::Alley);
  Reverberation::Enter(Places::Field);
  const std::string path = fmt::format("RangePrefabs/Audio/Prefab_{}Range_AmbientSounds", prefix);
  surroundings_ = Instantiate(Resources::LoadTemplate(path), Zero);
}

void AudioHandler::DestroyAmbientsounds() {
  Destroy(ambientSounds);
  Reverberation::Enter(Places::Workshop);
}

void AudioHandler::UpdateAudioSources() {
  // Each object with this tag must carry an AmbientSoundHandler. Sounds that are allowed start
  // again from the beginning, with their fade.
  for (const Ref<SceneObject>& source : FindAllTagged("AmbientSource"))
    source->Get<AmbientSoundHandler>()->SetAudioState();
}
