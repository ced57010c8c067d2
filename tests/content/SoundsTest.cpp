/*
 * Checks the game's sounds by measuring the samples behind their paths. The 16-bit samples are
 * turned into fractions of full scale, and their loudness, length and rate of zero crossings are
 * held against bounds or against another sound. The fixture builds the catalogue and registers the
 * sounds before a test body runs, so the tests can load by path alone. The last test instead plays
 * a scene and follows the volume of its wind source from frame to frame.
 */
#include "content/sounds/Sounds.h"

#include <AL/alext.h>

#include "catalogue/Catalogue.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponTables.h"
#include "content/ranges/SetPieces.h"
#include "content/sounds/Tape.h"
#include "engine/audio/SoundSource.h"
#include "engine/resources/Resources.h"
#include "support/SceneTest.h"

namespace {

std::vector<float> SamplesOf(const Sound& sound) {
  std::vector<float> samples;
  // Dividing by 32768 maps the 16-bit range to -1 up to just below 1: -32768 becomes -1 and 16384
  // becomes 0.5.
  for (const std::int16_t sample : sound.Samples()) samples.push_back(static_cast<float>(sample) / 32768);
  return samples;
}

float LoudnessOf(const Sound& sound) { return Tape::Loudness(SamplesOf(sound)); }

// Seconds until no later moment is louder than a tenth of the loudest.
double LengthOfBlast(const Sound& sound) {
  const std::vector<float> samples = SamplesOf(sound);
  // The bar is a fixed share of full scale, and is not derived from this sound's own peak.
  const auto loud = [](float sample) { return std::abs(sample) > 0.09f; };
  // Searches from the end, so what is left up to rend() counts the samples through the last loud
  // one: if that has index 999, the count is 1000. With no loud sample the result is 0 seconds.
  const auto last = std::find_if(samples.rbegin(), samples.rend(), loud);
  return static_cast<double>(samples.rend() - last) / sound.SamplesPerSecond();
}

// How often it crosses zero: a measure for how high it sounds.
double Height(const Sound& sound) {
  const std::vector<std::int16_t>& samples = sound.Samples();
  int crossings = 0;
  // Zero counts as positive. A plain tone changes sign twice per wave, so 100 waves a second give
  // about 200.
  for (size_t i = 1; i < samples.size(); ++i) crossings += (samples[i] < 0) != (samples[i - 1] < 0);
  return crossings / sound.Length();
}

class SoundsTest : public SceneTest {
 protected:
  SoundsTest() {
    BuildCatalogue();
    Sounds::Register();
  }

  static Shared<Sound> Shot(std::string_view weapon) {
    return Resources::Load<Sound>(fmt::format("Audio/Shots/{}", weapon));
  }
};

TEST_F(SoundsTest, WhatBelongsTogetherIsAboutAsLoudAndLong) {
  const struct {
    std::string path;
    float softest, loudest;   // decibels
    float shortest, longest;  // seconds
  } cases[] = {
      {"Audio/Supressor_0", -24, -18, 0.05f, 0.5f},
      {"Audio/Supressor_10", -24, -18, 0.05f, 0.5f},
      {"Audio/Hits/Steel", -27, -22, 0.3f, 1.2f},
      {"Audio/Hits/Dirt", -27, -22, 0.05f, 0.6f},
      {"Audio/Parts/SlideHome", -26, -21, 0.05f, 0.5f},
      {"Audio/Parts/Safety", -31, -27, 0.02f, 0.4f},
      {"Audio/Shell_Bounce_01", -32, -30, 0.2f, 1.2f},
      {"Audio/UI/RegularNavigation_click", -28, -21, 0.02f, 0.2f},
      {"Audio/UI/WinSound_LQ", -25, -20, 1, 3},
      {"Audio/Brom_Promoted", -15, -15, 0.8f, 2},
      {"Audio/Radio_TargetDown", -15, -15, 0.6f, 1.5f},
      {"Audio/Radio_Laugh3", -17, -17, 0.5f, 1.5f},
      {"Audio/Zombie_Noise4", -23, -23, 0.8f, 1.9f},
      {"Audio/Ambience/Field", -40, -40, 7, 7},
  };
  for (const auto& row : cases) {
    const Shared<Sound> sound = Resources::Load<Sound>(row.path);
    ASSERT_TRUE(sound) << row.path;
    // Loudness has half a decibel of slack on both sides, so a row of -15, -15 accepts -15.5 to
    // -14.5. The lengths below have none: 7, 7 means exactly seconds.
    EXPECT_GT(LoudnessOf(*sound), row.softest - 0.5f) << row.path;
    EXPECT_LT(LoudnessOf(*sound), row.loudest + 0.5f) << row.path;
    EXPECT_GE(sound->Length(), row.shortest) << row.path;
    EXPECT_LE(sound->Length(), row.longest) << row.path;
  }
}

TEST_F(SoundsTest, SoundsThatTheGameAsksForOnTheWayAreThere) {
  const char* const paths[] = {
      "Audio/Equip",
      "Audio/BuyGunChime",
      "Audio/UpgradePlopper2",
      "Audio/FireWorkPop1",
      "Audio/FireWorkPop2",
      "Audio/CoinExplosion",
      "Audio/PokieNoise",
      "Audio/Music_FullyUpgraded",
      "Audio/Music_Defeated",
      "audio/Fuse",
      "Audio/Supressor_5",
      "Audio/Zombie_Noise11",
      "Audio/Zombie_Runner2",
      "Audio/RangeTarget_Burst",
      "Audio/WalkingLoop",
      "Audio/TargetRolls",
      "Audio/Vaulting",
      "Audio/Sliding",
      "RangeAudio/Go_3",
      "RangeAudio/Conveyor_Loop",
      "RangeAudio/Conveyor_Stop",
  };
  for (const char* const path : paths) {
    const Shared<Sound> sound = Resources::Load<Sound>(path);
    ASSERT_TRUE(sound) << path;
    EXPECT_GT(sound->Length(), 0.05f) << path;
    EXPECT_GT(LoudnessOf(*sound), -33) << path;
  }
}

// Signs show a number each second, and take a moment to come in.
TEST_F(SoundsTest, CountdownsAreInStepWithTheirSigns) {
  for (const char* const path :
       {"Audio/Radio_CountDown1", "Audio/Radio_CountDown2", "Audio/Radio_CountDown3"}) {
    std::vector<float> samples = SamplesOf(*Resources::Load<Sound>(path));
    EXPECT_LT(samples.size(), 4 * Tape::SamplesPerSecond) << "the run has begun";
    // Pads with silence to four full seconds, so that the windows below stay inside the samples
    // even after the last word.
    samples.resize(4 * Tape::SamplesPerSecond);
    const auto loudness = [&](int from, int to) {  // hundredths of a second
      constexpr int Step = Tape::SamplesPerSecond / 100;
      return Tape::Loudness(std::span(samples).subspan(from * Step, (to - from) * Step));
    };
    for (int sign = 0; sign < 400; sign += 100) {
      // A word must sound from 0.15 to 0.35 seconds after its sign and have died away by 0.75,
      // before the next sign. The last window ends at 400 hundredths, exactly where the padded
      // samples end.
      EXPECT_GT(loudness(sign + 15, sign + 35), -20) << path << " at " << sign;
      EXPECT_LT(loudness(sign + 75, sign + 100), -30) << path << " at " << sign;
    }
  }
}

TEST_F(SoundsTest, EveryWeaponHasAShotThatFitsIt) {
  for (const Row<Weapon>& weapon : WeaponTables::WEAPONS) {
    const Shared<Sound> shot = Shot(weapon->shortNameOfItem);
    ASSERT_TRUE(shot) << weapon->shortNameOfItem;
    EXPECT_GT(LoudnessOf(*shot), -24.5f) << weapon->shortNameOfItem;
    EXPECT_LT(LoudnessOf(*shot), -5.5f) << weapon->shortNameOfItem;
  }
  const Shared<Sound> pistol = Shot("M9"), rifle = Shot("M1891");
  EXPECT_GT(LengthOfBlast(*rifle), LengthOfBlast(*pistol) * 1.3);
  EXPECT_LT(Height(*rifle), Height(*pistol) * 0.9);
  EXPECT_GT(LoudnessOf(*rifle), LoudnessOf(*pistol) + 3);
  EXPECT_LT(LoudnessOf(*Shot("Vintorez")), -18) << "it is built with a suppressor";
  // An unknown name must give nothing, not some stand-by shot, or the null check in the loop above
  // would prove nothing.
  EXPECT_FALSE(Shot("NoSuchWeapon"));
}

TEST_F(SoundsTest, NoTwoRepetitionsAreTheSame) {
  const Shared<Sound> shot = Shot("G18");
  std::vector<const Sound*> takes;
  for (int i = 0; i < 5; ++i) takes.push_back(&shot->NextTake());
  for (size_t i = 1; i < takes.size(); ++i) {
    EXPECT_NE(takes[i]->Samples(), takes[i - 1]->Samples());
    EXPECT_NEAR(LoudnessOf(*takes[i]), LoudnessOf(*shot), 1);
  }
  // Compares addresses, not samples: the fifth take must be the very object that came first, as in
  // a round of four.
  EXPECT_EQ(takes[4], takes[0]) << "it is kept";
}

TEST_F(SoundsTest, NoGustOfWindComesAgain) {
  SetPieces::Register();
  const auto surroundings =
      Instantiate(Resources::LoadTemplate("RangePrefabs/Audio/Prefab_DefaultRange_AmbientSounds"));
  const auto wind = surroundings->Find("Field")->Get<SoundSource>();
  // Four seconds pass unrecorded, since the rise in volume would otherwise pass for a difference
  // in the wind.
  Frames(40, 0.1);  // it fades in
  std::vector<float> strengths;
  for (int i = 0; i < 600; ++i) {
    Frames(1, 0.1);
    strengths.push_back(wind->volume);
  }
  // Lays the first 30 seconds over stretches that begin 3 to 29.9 seconds later. The highest index
  // is 299 + 299, within the 600 recorded. Wind that looped after 7 seconds would differ by almost
  // nothing at 70 and fail.
  for (size_t later = 30; later < 300; ++later) {
    float apart = 0;
    for (size_t i = 0; i < 300; ++i) apart = std::max(apart, std::abs(strengths[i] - strengths[i + later]));
    EXPECT_GT(apart, 0.25f) << later / 10.0 << " seconds later";
  }
}

}  // namespace
