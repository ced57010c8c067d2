/*
 * Drives AudioHandler, whose sources, pool index and announcement time are static, and looks at
 * what its sources hold and whether they play. The fixture gives it an interface source and a
 * music source, and frames of chosen length stand in for real time. Music is tested through
 * starting, pausing, muting and following on; then come surroundings, the pool for sounds at a
 * place, announcements and interface sounds. Several tests set the static state by hand first,
 * since what a call does depends on the calls before it.
 */
#include <future>

#include "catalogue/Ladders.h"
#include "catalogue/RangePacks.h"
#include "device/AudioHandler.h"
#include "engine/audio/Place.h"
#include "engine/audio/Reverberation.h"
#include "engine/audio/SoundOutput.h"
#include "engine/resources/Resources.h"
#include "state/PlayerSettings.h"
#include "support/GameTest.h"
#include "support/Given.h"

namespace {

using Audio = AudioHandler;

class AudioTest : public GameTest {
 protected:
  AudioTest() {
    Audio::SetUISource(NewObject("Interface")->Add<SoundSource>());
    music = NewObject("MusicManager")->Add<SoundSource>();
    Audio::SetBGMSource(music);
    Audio::InitUISFX();
    GameFlow::SelectLadder(Ladders::ladder_Default_Pistol);
  }

  // Until the music is over.
  int EighthsPlayed() {
    // A step is an eighth of a second, so a tone of one second lasts 8. The limit of 100 ends the
    // count for music that loops.
    int frames = 0;
    for (; music->IsPlaying() && frames < 100; ++frames) Frames(1, 0.125);
    return frames;
  }

  Ref<SoundSource> music;
  const Shared<Sound> second = Sound::Tone(440, 1), other = Sound::Tone(300, 2);
};

TEST_F(AudioTest, EverySoundThatTheGameAsksForIsThere) {
  // A line with several recordings is drawn at random, so many rounds are needed to come across
  // the rare ones.
  for (int time = 0; time < 30; ++time) {
    for (int line = 0; line <= static_cast<int>(Announcement::ExcellentWork); ++line) {
      // An announcement is dropped while an earlier one still lasts; zero lets each be loaded at
      // once.
      Given(Audio::lastAnnounce) = 0;
      Audio::LoadAnnounce(static_cast<Announcement>(line));
    }
  }
  for (const std::string speaker : {"marksman", "shopgirl", "mechanic", "training", "pilot"})
    EXPECT_GT(RangePacks::GetCharacterSound(speaker)->Length(), 0) << speaker;
  for (const Row<Ladder> ladder : {Ladders::ladder_Default_Pistol, Ladders::ladder_Allied_Pistol}) {
    GameFlow::SelectLadder(ladder);
    Audio::SwitchPacks();
  }
  // The log has to be delivered before its lines can be searched.
  Log::Deliver();
  for (const std::string& line : log) EXPECT_EQ(line.find("there is no Sound"), line.npos) << line;
}

TEST_F(AudioTest, MusicStartsAnewUnlessItPlaysAlready) {
  const struct {
    std::string what;
    std::function<void()> act;
    // The piece is 4 eighths into its 8 when the act comes. Going on leaves 4, starting anew 8,
    // the two-second tone 16, and endless music runs into the limit of 100.
    int eighthsLeft;
  } cases[] = {
      {"the same", [&] { Audio::PlayBGMOnce(second); }, 4},
      {"the same after a pause", [&] { Audio::PauseBGM(), Audio::PlayBGMOnce(second); }, 8},
      {"the same after a stop", [&] { Audio::StopBGM(), Audio::PlayBGMOnce(second); }, 8},
      {"a pause and on", [&] { Audio::PauseBGM(), Audio::ResumeBGM(); }, 4},
      {"on while it plays", [&] { Audio::ResumeBGM(); }, 4},
      {"the pause menu and back", [&] { Audio::MenuPause(), Audio::MenuResume(); }, 4},
      {"other music", [&] { Audio::PlayBGMOnce(other); }, 16},
      {"music without end", [&] { Audio::PlayBGM(other); }, 100},
  };
  for (const auto& row : cases) {
    // Without the stop, a piece still playing from the case before would go on instead of
    // beginning anew.
    Audio::StopBGM();
    Audio::PlayBGMOnce(second);
    Frames(4, 0.125);
    row.act();
    EXPECT_EQ(EighthsPlayed(), row.eighthsLeft) << row.what;
  }
}

TEST_F(AudioTest, MutedMusicWaitsToBeSwitchedOn) {
  PlayerSettings::AUDIO_DISABLE_MUSIC.Choose(true);
  Audio::PlayBGM(second);
  // Muted, the follow-on neither plays nor replaces what the source holds.
  music->Start(Audio::PlayBGMThenContinue(other, nullptr));
  EXPECT_FALSE(music->IsPlaying());
  EXPECT_EQ(music->Held(), second);
  // ResumeBGM plays although the setting still mutes music, so a caller has to look at the setting
  // itself.
  Audio::ResumeBGM();
  EXPECT_TRUE(music->IsPlaying());
}

TEST_F(AudioTest, AfterAPieceTheMusicReturnsUnlessAnotherWasPut) {
  const Shared<Sound> menu = Sound::Tone(200, 3), given = Sound::Tone(250, 3);
  Audio::SetMusic(menu, nullptr, nullptr);
  const struct {
    // With no next piece the menu music returns, and music put on meanwhile wins over the next
    // piece.
    Shared<Sound> next, putMeanwhile, expected;
  } cases[] = {{given, nullptr, given}, {nullptr, nullptr, menu}, {given, other, other}};
  for (const auto& row : cases) {
    music->Start(Audio::PlayBGMThenContinue(second, row.next));
    // Eight eighths are just the length of the piece, which is still held then; the change comes
    // within the next two frames.
    Frames(8, 0.125);
    EXPECT_EQ(music->Held(), second);
    if (row.putMeanwhile) Audio::PlayBGM(row.putMeanwhile);
    Frames(2, 0.125);
    EXPECT_EQ(music->Held(), row.expected);
    EXPECT_TRUE(music->IsPlaying() && music->loops);
  }

  Time::scale = 0.33f;  // music takes its own time
  music->Start(Audio::PlayBGMThenContinue(second, given));
  // This is 1.25 seconds, enough for the piece of one second. Counted in scaled time it would be
  // only about 0.41, and the change would not have come.
  Frames(10, 0.125);
  EXPECT_EQ(music->Held(), given);
  Time::scale = 1;

  music->Start(Audio::PlayBGMThenContinue(second, given));
  Frames(2, 0.125);
  // A stop also calls off the follow-on: the ten frames after it would otherwise bring the next
  // music.
  Audio::StopBGM();
  Frames(10, 0.125);
  Audio::ResumeBGM();  // switched on once more by the player
  EXPECT_FALSE(music->IsPlaying());
}

TEST_F(AudioTest, WhileAPieceIsStillRecordedTheNextMusicPlays) {
  // OpenAL Soft reads this when it looks for a device, so it has to be set before the output
  // opens. The null driver needs no sound hardware.
  setenv("ALSOFT_DRIVERS", "null", 1);
  ASSERT_TRUE(SoundOutput::Open());
  for (const bool isTooLate : {false, true}) {
    std::promise<void> recorded;
    // The samples are not ready until the promise is kept, which stands for a slow recording.
    const auto piece = Shared<Sound>::Make([&] { return recorded.get_future().wait(), second->Samples(); }, 1,
                                           second->SamplesPerSecond());
    music->Start(Audio::PlayBGMThenContinue(piece, other));
    // After one second of waiting the piece still takes over once it is ready; after three the
    // next music stays.
    Frames(isTooLate ? 12 : 4, 0.25);
    EXPECT_EQ(music->Held(), other);
    EXPECT_TRUE(music->IsPlaying());
    recorded.set_value();
    // Waits for the samples, so that the following frame surely finds them ready.
    piece->Samples();
    Frames();
    EXPECT_EQ(music->Held(), isTooLate ? other : piece);
  }
  SoundOutput::Close();
}

TEST_F(AudioTest, APackBringsItsMusicAndSurroundings) {
  // Any prefab of surroundings is an empty object here, as only its name is compared.
  Resources::RegisterTemplate("RangePrefabs/Audio/*", [](const std::string&) { return NewObject(); });
  const struct {
    Row<Ladder> ladder;
    bool hasMusicInRange;
    std::string surroundings;
    // The place is set even for a pack that has no ambient object, as the last case shows.
    const Place& place;
  } cases[] = {{Ladders::LADDERS[2][0], true, "Prefab_AlliedRange_AmbientSounds(Clone)", Places::Field},
               {Ladders::LADDERS[1][0], false, "Prefab_DefaultRange_AmbientSounds(Clone)", Places::Field},
               {Ladders::LADDERS[0][0], false, "", Places::Alley}};
  for (const auto& row : cases) {
    GameFlow::SelectLadder(row.ladder);
    Audio::SwitchPacks();
    EXPECT_EQ(music->Held(), RangePacks::GetPackMusic());
    // The Allied pack comes first in the cases and loads this music; the later packs must leave it
    // alone.
    EXPECT_EQ(Audio::aIRMusic, Resources::Load<Sound>("Audio/AlliedIRM")) << "kept by packs without any";
    Audio::PlayInRangeMusic();
    EXPECT_EQ(music->IsPlaying(), row.hasMusicInRange);
    Audio::LoadAmbientSounds();
    EXPECT_EQ(Audio::ambientSounds ? Audio::ambientSounds->Name() : "", row.surroundings);
    EXPECT_EQ(Reverberation::PresentPlace(), &row.place);
    Audio::DestroyAmbientsounds();
    EXPECT_EQ(Reverberation::PresentPlace(), &Places::Workshop);
    Frames();
  }
}

TEST_F(AudioTest, WhatIsFarAwayIsHeardFromNearer) {
  NewObject("Ears")->Add<SoundListener>()->object->SetPosition({10, 0, 0});
  Frames();
  float nearest = 0;
  for (const float distance : {100.0f, 170.0f, 350.0f}) {
    Audio::ClearAudio();
    // Back to the first source, so that each distance is tried on the same one.
    Given(Audio::audioSourcesIndex) = 0;
    const Ref<SoundSource> source = Audio::audioSources[0];
    Audio::PlaySoundAtPoint({10, 0, distance}, second);
    EXPECT_TRUE(source->IsPlaying()) << distance;
    const Vector3 place = source->object->Position();
    EXPECT_EQ(place.x, 10);
    // The listener is at z 0, so z is the distance heard. It must grow with the real distance and
    // yet stay below the source's maximum, beyond which nothing would be heard.
    EXPECT_GT(place.z, nearest);
    EXPECT_LT(place.z, source->maximumDistance);
    nearest = place.z;
  }
  Audio::PlaySound(second);
  EXPECT_EQ(Audio::audioSources[1]->object->Position(), Vector3(10, 0, 0))
      << "what has no place is heard here";
}

TEST_F(AudioTest, SoundsAtAPlaceTakeTheSourcesInTurn) {
  Audio::PlaySoundAtPoint({1, 2, 3}, other);
  // With the sound before, these nine fill the pool of ten, and the next one comes back to the
  // first source.
  for (int i = 1; i < 10; ++i) Audio::PlaySound(second);
  const Ref<SoundSource> first = Audio::audioSources[0];
  EXPECT_EQ(first->Held(), other);
  EXPECT_EQ(first->object->Position(), Vector3(1, 2, 3));
  Audio::PlaySound(second);
  EXPECT_EQ(first->Held(), second) << "the eleventh";
  const float pitch = Audio::UIAudioSourceBender->pitch;
  PlayerSettings::AUDIO_DISABLE_SFX.Choose(true);
  Audio::PlayUISound(other, pitch + 1, 1);
  EXPECT_EQ(Audio::UIAudioSourceBender->pitch, pitch) << "nothing was played";
  Audio::UIAudioSource->pitch = 2;
  Audio::PlayUISound(other);
  EXPECT_EQ(Audio::UIAudioSource->pitch, 2) << "nothing was played";
  Audio::PlaySound(other);
  // The second source was next in turn, so an unmuted sound would have replaced what it holds.
  EXPECT_EQ(Audio::audioSources[1]->Held(), second);
  Audio::ReleasePool();
  EXPECT_FALSE(first->Held() || first->IsPlaying());
}

TEST_F(AudioTest, OneAnnouncementAtATimeAndNoDrawForADroppedOne) {
  // Tells whether an act uses up random numbers: after the same seed, the next number differs only
  // if something was drawn in between.
  const auto drawn = [](const std::function<void()>& act) {
    Random::Seed(1);
    const int next = Random::Range(0, 1 << 30);
    Random::Seed(1);
    act();
    return Random::Range(0, 1 << 30) != next;
  };
  EXPECT_FALSE(drawn([] { Audio::LoadAnnounce(Announcement::Welcome); }));
  EXPECT_EQ(Audio::lastAnnounce, 0);
  EXPECT_TRUE(drawn([] { Audio::LoadAnnounce(Announcement::Platinum); }));
  // The time at which the present line ends; until then others are dropped without moving it.
  const float end = Audio::lastAnnounce;
  EXPECT_GT(end, Time::now + 1);
  EXPECT_FALSE(drawn([] { Audio::LoadAnnounce(Announcement::Platinum); }));
  EXPECT_EQ(Audio::lastAnnounce, end);

  while (Time::now < end) Frames(1, 0.1);
  PlayerSettings::AUDIO_DISABLE_SFX.Choose(true);
  EXPECT_FALSE(drawn([] { Audio::LoadAnnounce(Announcement::Platinum); }));
  PlayerSettings::AUDIO_DISABLE_SFX.Choose(false);
  // A single recording needs no draw, but it is still announced, so the end moves on.
  EXPECT_FALSE(drawn([] { Audio::LoadAnnounce(Announcement::Promoted); })) << "there is only one line";
  EXPECT_GT(Audio::lastAnnounce, end);
}

TEST_F(AudioTest, APauseRemembersWhatPlayed) {
  const auto rig = NewObject("Rig");
  ASSERT_TRUE(Audio::InitPlayerAudioSource(rig));
  // Held but not playing, so that MenuResume has to leave it silent.
  Audio::audioSourcePlayer->Hold(second);
  Audio::PlayBGM(second);
  Audio::MenuPause();
  // A second pause inside the menu must not wipe out that music was playing when the menu opened.
  Audio::PauseBGM();
  Audio::MenuResume();
  EXPECT_TRUE(music->IsPlaying());
  EXPECT_FALSE(Audio::audioSourcePlayer->IsPlaying());

  Audio::audioSourcePlayer->Play();
  Audio::MenuPause();
  EXPECT_FALSE(Audio::audioSourcePlayer->IsPlaying()) << "the player stands still";
  Audio::MenuResume();
  EXPECT_TRUE(Audio::audioSourcePlayer->IsPlaying());

  Audio::MenuPause();
  Audio::PauseBGM();
  PlayerSettings::AUDIO_DISABLE_MUSIC.Choose(true);  // by the player, in the pause menu
  Audio::MenuResume();
  EXPECT_FALSE(music->IsPlaying());
  PlayerSettings::AUDIO_DISABLE_MUSIC.Choose(false);
  // The player's source goes with the rig, and a pause has to manage without it.
  Destroy(rig);
  Frames();
  Audio::MenuPause();
  EXPECT_FALSE(Audio::InitPlayerAudioSource(nullptr));
}

TEST_F(AudioTest, TheInterfaceBeginsASoundOnceInAFrame) {
  const auto isPlayed = [](const Shared<Sound>& sound) {
    // A pitch of 2 serves as a mark, because PlayUISound puts it back to 1 only when it really
    // plays.
    Audio::UIAudioSource->pitch = 2;  // until it plays something
    Audio::PlayUISound(sound);
    return Audio::UIAudioSource->pitch == 1;
  };
  EXPECT_TRUE(isPlayed(second));
  EXPECT_FALSE(isPlayed(second)) << "it would be twice as loud";
  EXPECT_TRUE(isPlayed(other));
  // The same sound may begin again once a new frame has come.
  Frames();
  EXPECT_TRUE(isPlayed(other));
}

using MenuMusicTest = GameTest;

TEST_F(MenuMusicTest, ThePlayerArrivesToMusic) {
  StartGame();
  const auto source = Find("UI-Master/MusicManager")->Get<SoundSource>();
  // Music may begin some frames after the start, so it is waited for.
  EXPECT_TRUE(FramesUntil([&] { return source->IsPlaying(); }, 5));
  EXPECT_EQ(source->Held(), Resources::Load<Sound>("Audio/DefaultBGM"));
}

}  // namespace
