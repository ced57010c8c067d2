/*
 * Tests music from its text to the finished sound. Small scores with one musician show how each
 * way of playing turns chords and notes into keys, and the real scores are searched for black keys
 * and for clashes. The band's tests then play scores and measure the length, loudness and ending
 * of the sound, and the order in which several are recorded. Recording goes on after Play returns,
 * so the last test depends on the order of its calls.
 */
#include <set>

#include "content/music/Arrangement.h"
#include "content/music/Band.h"
#include "content/music/MeanLoudness.h"
#include "content/music/Scores.h"
#include "engine/audio/SoundOutput.h"
#include "support/SceneTest.h"

namespace {

using namespace Music;

// Wraps one musician in a score with a single section and returns the keys in the arrangement's
// order, so the expected lists below depend on that order too.
std::vector<int> KeysOf(const Musician& musician, std::string_view chords, std::string_view notes) {
  const Score score{"", 120, 0, Use::Piece, -20, {{chords, {{musician, notes}}}}};
  std::vector<int> keys;
  for (const Note& note : Arrangement(score).notes) keys.push_back(note.key);
  return keys;
}

TEST(MusicTest, EveryWayToPlayFollowsItsTextAndTheChords) {
  using enum Musician::Way;
  // Keys count semitones with c4 as 60, so a4 is 69 and b3 is 59. A dash adds no key.
  const struct {
    Musician::Way way;
    std::string_view chords, notes;
    std::vector<int> keys;
  } cases[] = {
      {Tune, "Am", "a4:2 - c5 b3:4", {69, 72, 59}},
      {Holds, "Am F", "", {57, 60, 64, 57, 60, 65}},
      {Holds, "Dm_G", "", {57, 62, 65, 55, 59, 62}},
      {Picks, "Am/G", "0.q.1.4.", {43, 52, 57, 69}},
      {Picks, "C", "x.......", {55, 60, 64}},
      {Picks, "Fmaj7 Em7", "4.../1...", {65, 55}},
      {Beats, "C C", "36:9... 38:..5./36:9.9.", {36, 38, 36, 36}},
  };
  for (const auto& row : cases)
    EXPECT_EQ(KeysOf({row.way, 0, 0, 1, 0}, row.chords, row.notes), row.keys)
        << row.chords << " " << row.notes;
  // A tune that doesn't come out even with its chords is refused with an exception, not cut or
  // padded.
  EXPECT_THROW(KeysOf({Tune, 0, 0, 1, 0}, "C", "c4:7"), std::invalid_argument);
}

// Two notes a semitone apart, in any octave, that sound together for a beat.
std::string ClashIn(const Score& score) {
  constexpr float Beat = 2;  // eighths
  const std::vector<Note> notes = Arrangement(score).notes;
  for (const Note& one : notes) {
    for (const Note& other : notes) {
      if (one.channel == DrumChannel || other.channel == DrumChannel) continue;
      // The 120 keeps the remainder from being negative: 61 against 72 gives 109, which leaves 1.
      // As the loops meet each pair both ways round, 11 needn't be asked for.
      const int apart = (other.key - one.key + 120) % 12;
      // Negative if one note ends before the other begins, which then can't count as a clash.
      const float together =
          std::min(one.at + one.length, other.at + other.length) - std::max(one.at, other.at);
      if (apart == 1 && together >= Beat)
        return fmt::format("{} and {} in bar {}", one.key, other.key, std::max(one.at, other.at) / BarLength);
    }
  }
  return "";
}

TEST(MusicTest, AllKeepsToTheWhiteKeysWithoutAClash) {
  const std::set<int> white = {0, 2, 4, 5, 7, 9, 11};
  for (const Score& score : Scores()) {
    for (const Note& note : Arrangement(score).notes)
      EXPECT_TRUE(note.channel == DrumChannel || white.contains(note.key % 12))
          << score.path << " " << note.at;
    EXPECT_EQ(ClashIn(score), "") << score.path;
  }
}

using BandTest = SceneTest;

TEST_F(BandTest, APieceIsAsLongAndAsLoudAsItsScoreSays) {
  const Musician guitar{Musician::Picks, 25, 0, 1, 0.3f};
  const struct {
    Use use;
    float seconds;
    bool endsInSilence, leads;
  } cases[] = {
      {Use::Background, 4, false, false}, {Use::Piece, 6, true, false}, {Use::Signal, 5, true, true}};
  for (const auto& row : cases) {
    // Two chords at 120 beats a minute last 4 seconds. The background has exactly that length and
    // no silent end, so that it can be repeated, while the others get time to fade.
    const Score score{"", 120, 0, row.use, -25, {{"Am C", {{guitar, "0.1.2.3.x...x..."}}}}};
    const Shared<Sound> music = Play(score);
    EXPECT_EQ(music->Length(), row.seconds);
    EXPECT_EQ(music->leads, row.leads);
    const std::vector<std::int16_t>& heard = music->Samples();
    // Two samples for each moment, one for either ear.
    ASSERT_EQ(static_cast<float>(heard.size()),
              row.seconds * 2 * static_cast<float>(music->SamplesPerSecond()));
    std::vector<float> samples;
    for (const std::int16_t sample : heard) samples.push_back(static_cast<float>(sample) / 32768);
    EXPECT_NEAR(MeanLoudness(samples), -25, 0.5);
    // Looks at the last 2000 samples, where a piece must have faded and a background must still
    // sound.
    const auto loudest = std::max_element(samples.end() - 2000, samples.end());
    EXPECT_EQ(*loudest < 0.002f, row.endsInSilence);
  }
}

// On a busy machine each takes seconds, and a player who reaches the results wants to hear theirs.
TEST_F(BandTest, WhatStandsFirstAmongTheScoresIsRecordedFirst) {
  // OpenAL Soft reads this when it opens a device, so it has to be set before. Its null driver
  // needs no sound card.
  setenv("ALSOFT_DRIVERS", "null", 1);
  ASSERT_TRUE(SoundOutput::Open());
  const Musician guitar{Musician::Picks, 25, 0, 1, 0.3f};
  const std::vector<Score> scores(4, {"", 120, 0, Use::Piece, -25, {{"Am C Am C", {{guitar, "0.1.2.3."}}}}});
  std::vector<Shared<Sound>> music(scores.size());
  // Ordered from last to first, so that recording simply in the order of the calls would fail.
  for (const size_t place : {3, 2, 1, 0}) music[place] = Play(scores[place]);  // the first one begins at once
  // Waits for the third score. The two that stand before it must be done by then, though they were
  // asked for later.
  music[2]->Samples();
  EXPECT_TRUE(music[0]->IsReady());
  EXPECT_TRUE(music[1]->IsReady());
}

}  // namespace
