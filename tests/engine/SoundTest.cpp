/*
 * Checks sounds in two ways. SoundTest has no device and counts the frames for which a source says
 * that it plays, which covers pitch, pausing, loops and loading from files. HeardSoundTest opens
 * an OpenAL loopback device that renders into memory on request, so its tests can measure loudness
 * on each side. There, Hear first runs one engine frame and then renders the same stretch of time,
 * so what the engine changes in that frame is part of what is measured.
 */
#include <AL/alext.h>

#include <filesystem>
#include <fstream>
#include <future>

#include "engine/audio/Place.h"
#include "engine/audio/Reverberation.h"
#include "engine/audio/SoundListener.h"
#include "engine/audio/SoundOutput.h"
#include "engine/audio/SoundSource.h"
#include "engine/time/Time.h"
#include "support/SceneTest.h"

namespace {

// Without a device, as on a machine that has none.
class SoundTest : public SceneTest {
 protected:
  // The members below are initialised before this body runs, so the source exists by now.
  SoundTest() { source->Hold(second); }
  ~SoundTest() override { Time::scale = 1; }

  // Counts the frames until the source says that it has ended. A sound of 1 second in frames of
  // 0.125 gives 8. The limit of 100 keeps a sound that doesn't end from hanging the test.
  int FramesPlayed(double secondsEach = 0.125) {
    int frames = 0;
    for (; source->IsPlaying() && frames < 100; ++frames) Frames(1, secondsEach);
    return frames;
  }

  Shared<Sound> second = Sound::Tone(440, 1);
  // Has to stand before the source, which is initialised from it.
  Ref<SceneObject> object = NewObject("Speaker");
  Ref<SoundSource> source = object->Add<SoundSource>();
};

TEST_F(SoundTest, ASoundLastsItsLengthInRealTimeByItsPitch) {
  EXPECT_FALSE(SoundOutput::Open(nullptr, nullptr));
  EXPECT_TRUE(Logged("No sound can be heard"));
  // The expected count is 8 divided by the pitch: 4 at double pitch, 16 at half. The time scale
  // has no part in it, not even when it is 0.
  const struct {
    float timeScale, pitch;
    int frames;
  } cases[] = {{1, 1, 8}, {0, 1, 8}, {0.25f, 1, 8}, {1, 2, 4}, {1, 0.5f, 16}};
  for (const auto& row : cases) {
    Time::scale = row.timeScale;
    source->pitch = row.pitch;
    source->Play();
    EXPECT_EQ(FramesPlayed(), row.frames) << "scale " << row.timeScale << ", pitch " << row.pitch;
  }
}

TEST_F(SoundTest, PlayGoesOnAfterAPauseAndElseStartsAnew) {
  // Each case acts after 2 of the 8 frames. 6 left means that the sound went on from its place, 8
  // that it began anew, and 0 that it isn't playing. Holding a sound, even the same one, stops it
  // and forgets where it was paused.
  const struct {
    std::string what;
    std::function<void()> act;
    int framesLeft;
  } cases[] = {
      {"nothing", [] {}, 6},
      {"play", [&] { source->Play(); }, 8},
      {"pause", [&] { source->Pause(); }, 0},
      {"pause, wait and play", [&] { source->Pause(), Frames(9, 0.125), source->Play(); }, 6},
      {"stop and play", [&] { source->Stop(), source->Play(); }, 8},
      {"hold the same", [&] { source->Hold(second); }, 0},
      {"pause, hold the same and play", [&] { source->Pause(), source->Hold(second), source->Play(); }, 8},
      {"hold none and play", [&] { source->Hold(nullptr), source->Play(); }, 0},
      {"mute", [&] { source->muted = true; }, 6},
      {"switch off and on", [&] { object->SetActive(false), object->SetActive(true); }, 0},
  };
  for (const auto& row : cases) {
    // Holds the sound again for each case, as one of them leaves the source with none.
    source->Hold(second);
    source->Play();
    Frames(2, 0.125);
    row.act();
    EXPECT_EQ(FramesPlayed(), row.framesLeft) << row.what;
  }
}

TEST_F(SoundTest, ALoopPlaysUntilItIsNoneOrStopped) {
  source->loops = true;
  source->Play();
  // 2.5 seconds end in the middle of the third round, so 0.5 seconds are left, which are 4 frames.
  Frames(10, 0.25);
  EXPECT_TRUE(source->IsPlaying());
  source->loops = false;
  EXPECT_EQ(FramesPlayed(), 4) << "to the end of the present round";
}

TEST_F(SoundTest, ACopyHoldsTheSameSoundAndIsSilentUnlessItPlaysByItself) {
  source->Play();
  // The original is playing at this moment, and the copy must not take that over.
  EXPECT_FALSE(Instantiate(object)->Get<SoundSource>()->IsPlaying());
  source->playsByItself = true;
  const auto copy = Instantiate(object)->Get<SoundSource>();
  EXPECT_EQ(copy->Held(), second);
  EXPECT_TRUE(copy->IsPlaying());
}

TEST_F(SoundTest, SoundsLoadFromWavAndOgg) {
  const unsigned char ogg[] = {
#pragma clang diagnostic push
#pragma clang diagnostic ignored "-Wc23-extensions"
#embed "data/beep.ogg"
#pragma clang diagnostic pop
  };
  // Two channels of 8 bits at 4 samples a second, for one second.
  const unsigned char wav[] = {'R', 'I', 'F', 'F', 44, 0, 0, 0, 'W', 'A', 'V', 'E', 'f', 'm', 't', ' ', 16, 0,
                               0,   0,   1,   0,   2,  0, 4, 0, 0,   0,   8,   0,   0,   0,   2,   0,   8,  0,
                               'd', 'a', 't', 'a', 8,  0, 0, 0, 128, 255, 128, 255, 128, 0,   128, 0};
  // The process number in the name keeps test programs that run at the same time from sharing a
  // file.
  const auto path = std::filesystem::temp_directory_path() / fmt::format("sound{}", ::getpid());
  const auto load = [&](std::span<const unsigned char> bytes) {
    std::ofstream(path, std::ios::binary)
        .write(reinterpret_cast<const char*>(bytes.data()), static_cast<std::streamsize>(bytes.size()));
    const Shared<Sound> sound = Sound::FromFile(path);
    std::filesystem::remove(path);
    return sound;
  };
  const auto fromWav = load(wav), fromOgg = load(ogg);
  ASSERT_TRUE(fromWav && fromOgg);
  EXPECT_EQ(fromWav->Length(), 1);
  EXPECT_EQ(fromWav->Channels(), 2);
  // The samples of both channels alternate, so index 1 is the second channel's first. A value
  // above 32000 shows that the 8 bits were widened to 16.
  EXPECT_GT(fromWav->Samples()[1], 32000);
  EXPECT_NEAR(fromOgg->Length(), 0.25, 0.001);
  EXPECT_GT(std::ranges::max(fromOgg->Samples()), 8000);
  EXPECT_FALSE(load(std::span(ogg).first(60)));
  // Damages one byte at a time, and also cuts the file off at that place. The results aren't
  // looked at, since a damaged file may still load; the loader only has to come back.
  for (size_t place = 0; place < std::size(ogg); place += 11) {
    std::vector<unsigned char> odd(std::begin(ogg), std::end(ogg));
    odd[place] ^= 0xFF;
    load(odd);
    load(std::span(ogg).first(place));
  }
  EXPECT_FALSE(load(std::span(wav).first(20)));
  EXPECT_FALSE(Sound::FromFile("/no/such/file"));
}

TEST_F(SoundTest, AnUnheardSoundIsMadeOnceAndOnlyForWhoeverNeedsIt) {
  int made = 0;
  // Four samples in one channel at 2 a second last 2 seconds. The function must not run until the
  // length is asked for, and the second request has to use what the first one made.
  const Sound sound([&] { return ++made, std::vector<std::int16_t>(4); }, 1, 2);
  EXPECT_EQ(made, 0);
  for (int listener = 0; listener < 2; ++listener) EXPECT_EQ(sound.Length(), 2);
  EXPECT_EQ(made, 1);
}

// What comes out of the device, computed instead of played.
class HeardSoundTest : public SoundTest {
 protected:
  // The device and the long sounds below share this rate, so their seconds can be counted in
  // samples.
  static constexpr int Rate = 22050;

  HeardSoundTest() {
    // The loopback functions belong to an OpenAL extension and are looked up by name while the
    // program runs.
    const auto* extension = alcGetProcAddress(nullptr, "alcLoopbackOpenDeviceSOFT");
    device = reinterpret_cast<LPALCLOOPBACKOPENDEVICESOFT>(const_cast<void*>(extension))(nullptr);
    // Pairs of floats, as Hear reads them. HRTF is off so that its filters don't alter the two
    // sides that the tests compare. The 0 ends the list.
    const ALCint attributes[] = {ALC_FORMAT_CHANNELS_SOFT,
                                 ALC_STEREO_SOFT,
                                 ALC_FORMAT_TYPE_SOFT,
                                 ALC_FLOAT_SOFT,
                                 ALC_FREQUENCY,
                                 Rate,
                                 ALC_HRTF_SOFT,
                                 ALC_FALSE,
                                 0};
    EXPECT_TRUE(SoundOutput::Open(device, attributes));
  }
  ~HeardSoundTest() override {
    // The sources have to go while the device is still open; the base class is only destroyed
    // after this body.
    World::Clear();
    SoundOutput::Close();
  }

  struct Loudness {
    double left = 0, right = 0;
    float peak = 0;
  };

  // Plays for some seconds and gives the mean loudness of the later half, when all volumes have settled.
  Loudness Hear(double seconds = 0.25) {
    Frames(1, seconds);
    std::vector<std::array<float, 2>> samples(static_cast<size_t>(seconds * Rate));
    const auto* extension = alcGetProcAddress(device, "alcRenderSamplesSOFT");
    reinterpret_cast<LPALCRENDERSAMPLESSOFT>(const_cast<void*>(extension))(device, samples.data(),
                                                                           static_cast<int>(samples.size()));
    Loudness heard;
    for (const auto& [left, right] : samples)
      heard.peak = std::max({heard.peak, std::abs(left), std::abs(right)});
    // Only the later half is added up, so each sample weighs 2 / size to give the mean. At 0.25
    // seconds there are 5512 samples, of which 2756 count.
    for (size_t i = samples.size() / 2; i < samples.size(); ++i) {
      heard.left += std::abs(samples[i][0]) * 2 / static_cast<double>(samples.size());
      heard.right += std::abs(samples[i][1]) * 2 / static_cast<double>(samples.size());
    }
    return heard;
  }

  // Starts the sound from its beginning each time, so that two results compare the same stretch of
  // it.
  double HearAnew() {
    source->Play();
    const Loudness heard = Hear();
    return heard.left + heard.right;
  }

  ALCdevice* device;
};

TEST_F(HeardSoundTest, VolumesMultiplyAndMutingSilences) {
  const double full = HearAnew();
  EXPECT_GT(full, 0.1);
  source->volume = 0.5f;
  EXPECT_NEAR(HearAnew() / full, 0.5, 0.02);
  SoundListener::volume = 0.5f;
  // Half from the source times half from the listener.
  EXPECT_NEAR(HearAnew() / full, 0.25, 0.02);
  SoundListener::volume = 1;
  source->muted = true;
  EXPECT_EQ(HearAnew(), 0);
  EXPECT_TRUE(source->IsPlaying());
}

TEST_F(HeardSoundTest, APositionalSoundFadesEvenlyAndComesFromItsSide) {
  const auto ears = NewObject("Ears");
  ears->Add<SoundListener>();
  ears->SetPosition({0, 0, 100});
  source->positional = true;
  // The volume falls in a straight line to nothing at 50. At a distance of 10 there are 40 left
  // and at 30 there are 20, which gives the ratio of 0.5 below; 51 is out of reach.
  source->maximumDistance = 50;
  const auto at = [&](Vector3 position) {
    object->SetPosition(position);
    source->Play();
    // The first result is thrown away so that the new position has settled before the measurement.
    Hear();
    return Hear();
  };
  const double near = at({0, 0, 110}).left, far = at({0, 0, 130}).left;
  EXPECT_NEAR(far / near, 0.5, 0.02);
  EXPECT_EQ(at({0, 0, 151}).left, 0);
  const Loudness right = at({10, 0, 100});
  EXPECT_GT(right.right, right.left * 2);
  // The listener now faces along x, so a sound further along z is on its left.
  ears->SetAngles({0, 90, 0});
  const Loudness leftOfEastwards = at({0, 0, 110});
  EXPECT_GT(leftOfEastwards.left, leftOfEastwards.right * 2);
}

TEST_F(HeardSoundTest, OneShotsOverlapAndPauseWithTheirSource) {
  source->PlayOnce(Sound::Tone(300, 2));
  const double one = Hear().left;
  source->PlayOnce(Sound::Tone(700, 2), 0.5f);
  EXPECT_GT(Hear().left, one * 1.05);
  EXPECT_FALSE(source->IsPlaying()) << "they don't count";
  source->Pause();
  Hear();
  EXPECT_EQ(Hear().left, 0);
  source->Hold(nullptr);
  // The source holds nothing by now, yet Play has to let the paused one-shots go on.
  source->Play();
  Hear();
  EXPECT_GT(Hear().left, one * 1.05);
  Hear(2);
  EXPECT_EQ(Hear().left, 0);
}

TEST_F(HeardSoundTest, ASoundBeginsWhenItIsReadyAndNobodyWaitsForIt) {
  std::promise<void> recorded;
  // Stands for a sound that takes long to make: the function waits until the test fulfils the
  // promise. It may run only once, as a promise gives out its future a single time.
  const auto late = Shared<Sound>::Make([&] { return recorded.get_future().wait(), second->Samples(); }, 1,
                                        second->SamplesPerSecond());
  source->Hold(late);
  source->Play();
  EXPECT_EQ(Hear(2).left, 0);
  EXPECT_TRUE(source->IsPlaying());
  recorded.set_value();
  // Waits until the samples are made, so that the next frame is sure to find the sound ready.
  late->Samples();
  EXPECT_GT(Hear().left, 0);
  Hear(1);
  Frames();
  EXPECT_FALSE(source->IsPlaying());
}

TEST_F(HeardSoundTest, ALongSoundGoesOnAndRoundWithoutAGap) {
  constexpr int Seconds = 9;
  // 9.5 seconds of one constant value. Any gap, within a round or between two, would lower the
  // measured loudness.
  source->Hold(Shared<Sound>::Make(std::vector<std::int16_t>(Seconds * Rate + Rate / 2, 8000), 1, Rate));
  source->loops = true;
  source->Play();
  const double loudness = Hear(1).left;
  EXPECT_GT(loudness, 0.1);
  // With the second heard above this makes 18 seconds, so the sound passes its end once, at 9.5.
  for (int second = 1; second < 2 * Seconds; ++second) EXPECT_NEAR(Hear(1).left, loudness, 1e-4) << second;
  // Hear runs a single frame before it renders all 18 seconds. What that frame handed to the
  // device runs out before the later half, which is the part that is measured.
  EXPECT_EQ(Hear(2 * Seconds).left, 0) << "nobody could hand it on";
  EXPECT_NEAR(Hear(1).left, loudness, 1e-4);
  source->loops = false;
  Hear(Seconds + 1);
  Hear(Seconds + 1);
  EXPECT_EQ(Hear(1).left, 0);
  EXPECT_FALSE(source->IsPlaying());
}

TEST_F(HeardSoundTest, ALongSoundGoesOnWhereItWasPausedEvenIfNobodyHadHandedItOn) {
  constexpr int Seconds = 20;
  std::vector<std::int16_t> louder;  // second by second
  // The level grows by 1000 with each second, so the loudness tells which second is heard: 1000 in
  // the first, 2000 in the second. The highest, 20000, still fits into 16 bits.
  for (int i = 0; i < Seconds * Rate; ++i) louder.push_back(static_cast<std::int16_t>(1000 * (1 + i / Rate)));
  source->Hold(Shared<Sound>::Make(louder, 1, Rate));
  source->Play();
  const double first = Hear(1).left;
  const auto pause = [&] {
    source->Pause();
    for (int second = 0; second < 3; ++second) EXPECT_EQ(Hear(1).left, 0);
    source->Play();
  };
  pause();
  EXPECT_NEAR(Hear(1).left / first, 2, 0.01);
  // A single frame comes before these 10 seconds, so the device runs dry when 8 seconds have been
  // played in all. The ninth, at 9 times the first level, must follow after the pause.
  Hear(10);  // up to the eighth second
  pause();
  EXPECT_NEAR(Hear(1).left / first, 9, 0.01);
}

TEST_F(HeardSoundTest, MusicFadesWhenAnotherOrNoneTakesItsPlace) {
  source->loops = true;
  source->fades = 0.5f;
  source->Play();
  const double loudness = Hear().left;
  source->Hold(nullptr);
  // The source counts as stopped at once, while the old sound still fades out.
  EXPECT_FALSE(source->IsPlaying());
  double last = loudness;
  // These 3 seconds pass without any rendering and must not use up the fade of 0.5 seconds.
  Frames(1, 3);  // nothing is drawn while a scene is built
  // Eight steps of 0.05 make 0.4 seconds, which is still within the fade, so each one has to be
  // softer than the last but not silent.
  for (int step = 0; step < 8; ++step) {
    const double now = Hear(0.05).left;
    EXPECT_LT(now, last);
    EXPECT_GT(now, 0) << step;
    last = now;
  }
  Hear();
  EXPECT_EQ(Hear().left, 0);
}

TEST_F(HeardSoundTest, AllElseIsSofterWhileSomethingLeads) {
  source->loops = true;
  source->Play();
  const double alone = Hear().left;
  const Shared<Sound> words = Sound::Tone(0, 1);  // as silence, so that only the rest is heard
  words->leads = true;
  const auto speaker = NewObject("Speaker")->Add<SoundSource>();
  std::promise<void> recorded;
  const auto late = Shared<Sound>::Make([&] { return recorded.get_future().wait(), words->Samples(); }, 1,
                                        words->SamplesPerSecond());
  late->leads = true;
  speaker->PlayOnce(late);
  Hear();
  EXPECT_NEAR(Hear().left / alone, 1, 0.02) << "it isn't heard yet";
  speaker->Stop();
  // Lets the waiting function end; it would otherwise wait for good.
  recorded.set_value();
  speaker->PlayOnce(words);
  Hear();
  EXPECT_NEAR(Hear().left / alone, 0.5, 0.02);
  // The leading sound lasts 1 second; the rest of the time lets the other volume come back.
  for (int second = 0; second < 3; ++second) Hear(1);
  EXPECT_NEAR(Hear().left / alone, 1, 0.02);
}

TEST_F(HeardSoundTest, APlaceAnswersForAWhileWhatMayBeAnswered) {
  const auto afterwards = [&](float hertz, float answered) {
    const Shared<Sound> sound = Sound::Tone(hertz, 0.1f);
    sound->answered = answered;
    source->PlayOnce(sound);
    // The tone is over after 0.1 seconds and Hear measures from 0.25 to 0.5, so only the place's
    // answer is heard.
    const double heard = Hear(0.5).left;
    // Lets the answer die away before the next tone is measured.
    Hear(4);
    return heard;
  };
  EXPECT_EQ(afterwards(440, 1), 0) << "nowhere";
  Reverberation::Enter(Places::Workshop);
  const double inWorkshop = afterwards(440, 1);
  EXPECT_GT(inWorkshop, 0);
  Reverberation::Enter(Places::Field);
  const double inField = afterwards(440, 1);
  EXPECT_GT(inField, inWorkshop * 5);
  // The answer grows in proportion to this value: 0.05 gives a twentieth of the full one.
  EXPECT_NEAR(afterwards(440, 0.05f) / inField, 0.05, 0.01);
  EXPECT_LT(afterwards(440, 0), 1e-6);
  EXPECT_LT(afterwards(0, 1), 1e-6) << "silence";
}

TEST_F(HeardSoundTest, ManySoundsAtOnceStayWithinTheRange) {
  // Added up as they are, twenty equal tones would go far beyond 1. The peak has to stay at about
  // 1, yet not be pressed down to a whisper.
  for (int i = 0; i < 20; ++i) source->PlayOnce(second);
  const Loudness heard = Hear();
  EXPECT_GT(heard.peak, 0.5f);
  EXPECT_LT(heard.peak, 1.01f);
}

TEST_F(HeardSoundTest, SoundsThatNobodyElseKeepsGoWhenTheyAreOver) {
  // Nothing but the source keeps these sounds. The two short ones end within the first Hear, while
  // the one of 0.5 seconds goes on between them.
  for (const float seconds : {0.1f, 0.5f, 0.1f}) source->PlayOnce(Sound::Tone(300, seconds));
  // OpenAL keeps an error until it is read, so an earlier one is cleared here.
  alGetError();
  Hear();
  Frames(2);
  EXPECT_EQ(alGetError(), AL_NO_ERROR) << "the device gives their memory back";
  EXPECT_GT(Hear(0.05).left, 0);
  Destroy(object);
  Frames();
  EXPECT_EQ(Hear().left, 0);
  EXPECT_EQ(alGetError(), AL_NO_ERROR);
}

}  // namespace
