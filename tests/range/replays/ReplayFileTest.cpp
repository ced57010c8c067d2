// The file of the last run.
#include "catalogue/Catalogue.h"
#include "catalogue/WeaponTables.h"
#include "engine/platform/Files.h"
#include "profile/StorageManager.h"
#include "range/replays/PlaybackHandler.h"
#include "range/replays/Recording.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"
#include "support/Given.h"
#include "support/ProgramRuns.h"
#include "support/SceneTest.h"

namespace {

using namespace std::string_literals;

ReplayFile ShortRun() {
  // One or two records of every kind, with values that show the rounding: 66.0519 seconds and
  // 359.9996 degrees both have more digits than the file keeps.
  return {.weapon = 7,
          .ladderPack = 1,
          .ladderNumber = 4,
          .eventListIndex = 2,
          .duration = 66.0519f,
          .views = {{{1.5f, 359.9996f, 0}}, {{0, 90, 0.25f}}},
          .hits = {{{-256, 12.345f, 300.5f}, {0, -0.5f, 10}, 5.4321f}},
          .actions = {{GunAction::Fire, 5.4321f}, {GunAction::PerfectReload, 70}},
          .drops = {{2, 3, 6}},
          .weaponConfig = "config\n"};
}

TEST(ReplayFileTest, HoldsEveryFieldAtItsPlace) {
  // Numbers are stored with the high byte first and cut off, not rounded. Times and angles are
  // thousandths in three bytes: 66.0519 becomes 66051, or 01 02 03. The coordinates of a hit are
  // hundredths above -256 in two bytes: 12.345 becomes 26834, or 68 d2. The ending s makes a
  // std::string that keeps the zero bytes, where a plain literal would stop at the first.
  const std::string expected =
      "BR3Replay"
      "\x01\x01"          // version
      "\x00\x07"          // weapon
      "\x02\x00\x04\x01"  // event, ladder and its pack
      "\xff"              // no loan
      "\x09\x00\x02"      // bytes of a view, and how many
      "\x01\x02\x03"      // milliseconds
      "\x00\x00\x0f"      // bytes of the hits,
      "\x00\x08"          // the actions,
      "\x00\x05"          // the drops,
      "\x20"              // and of all this
      "\x00\x05\xdc\x05\x7e\x3f\x00\x00\x00"
      "\x00\x00\x00\x01\x5f\x90\x00\x00\xfa"
      "\x00\x00\x68\xd2\xd9\x62\x64\x00\x63\xce\x67\xe8\x00\x15\x38"
      "\x01\x00\x15\x38\x06\x01\x11\x70"
      "\x02\x03\x00\x17\x70"
      "config\n"s;
  EXPECT_EQ(ShortRun().ToBytes(), expected);
}

TEST(ReplayFileTest, IsReadInBothEditions) {
  const std::string present = ShortRun().ToBytes();
  std::string first = present;
  // The first edition has a 0 here, a header of 31 bytes and a shorter length for the hits. Both
  // bytes are set before the erasure, which moves what follows it by one place.
  first[10] = 0;
  first[31] = 31;
  first.erase(24, 1);  // of the length of the hits
  const ReplayFile replay = ReplayFile::FromBytes(present);
  // The 12.345 that was written lost its last digit, as hundredths are kept.
  EXPECT_NEAR(replay.hits[0].origin.y, 12.34f, 0.0001f);
  EXPECT_EQ(replay.actions[1].action, GunAction::PerfectReload);
  EXPECT_EQ(replay.weaponConfig, ShortRun().weaponConfig);
  // Compared with the replay that was read, not with the bytes it came from, since writing cuts
  // numbers off again and might change them.
  EXPECT_EQ(ReplayFile::FromBytes(first).ToBytes(), replay.ToBytes());
}

TEST(ReplayFileTest, IsReadWhereALengthIsNoWholeNumberOfRecords) {
  std::string uneven = ShortRun().ToBytes();
  // Nine bytes hold one whole drop of five. The other four must not be taken from the text that
  // follows, which has to come out complete.
  uneven[30] = 5 + 4;  // bytes of the drops
  EXPECT_EQ(ReplayFile::FromBytes(uneven).ToBytes(), ReplayFile::FromBytes(ShortRun().ToBytes()).ToBytes());
}

TEST(ReplayFileTest, KeepsWhatItHasRoomFor) {
  ReplayFile run = ShortRun();
  // The drops would need 100,000 bytes, but their length is stored in two. The limit of 65,535 has
  // room for 13,107 of them.
  for (int i = 0; i < 20'000; ++i) ReplayFile::Add(run.drops, {0, i, 1});
  run.hits = {{{-1000, 1000, 0}, {0, 0, 0}, 100'000}};
  const ReplayFile kept = ReplayFile::FromBytes(run.ToBytes());
  EXPECT_EQ(kept.drops.size(), 13'107u);
  // An id too large for its byte stops at 255 and doesn't wrap round.
  EXPECT_EQ(kept.drops.back().id, 255);
  EXPECT_NEAR(kept.hits[0].origin.x, -256, 0.001f);
  // Coordinates stop at the ends of their two bytes: 0 means -256, and 65,535 hundredths above
  // that is 399.35.
  EXPECT_NEAR(kept.hits[0].origin.y, 399.35f, 0.001f);
  // Three bytes of milliseconds end at 16,777,215.
  EXPECT_NEAR(kept.hits[0].time, 16'777.215f, 0.01f);
  EXPECT_EQ(kept.weaponConfig, run.weaponConfig);
}

// ---- Files that come damaged, or from somebody else

struct Damage {
  const char* what;
  // A function, so that the bytes are made when the test runs and not while the table is set up.
  std::string (*file)();
  const char* complaint;
};
// The test's name is taken from this, so it has to be unique and made of letters, digits or
// underscores.
void PrintTo(const Damage& damage, std::ostream* out) { *out << damage.what; }

std::string With(size_t place, int byte) {
  // Places are counted from 0 in the bytes listed in HoldsEveryFieldAtItsPlace; the header takes
  // up the first 32.
  std::string file = ShortRun().ToBytes();
  file[place] = static_cast<char>(byte);
  return file;
}

class DamagedReplayTest : public SceneTest, public testing::WithParamInterface<Damage>, ProgramRuns {};

TEST_P(DamagedReplayTest, IsRefusedAndChangesNothing) {
  BuildCatalogue();
  ActiveEquipment::TakeWeapon(WeaponTables::weapon_G36K);
  PlaybackHandler::PLAYBACK_verboseDebug = true;
  StorageManager::WriteBytesToFile(GetParam().file(), PlaybackHandler::File);
  // Set to true, unlike the flags below, so that a refused file can be seen to leave it alone.
  Given(Recording::PLAYBACK_isRecording) = true;
  PlaybackHandler::LoadRecording(PlaybackState::replayFromGame);
  // Both steps run before the log is read, so it doesn't matter which of them refuses the file.
  PlaybackHandler::GetReplayEvent();
  EXPECT_TRUE(Logged(GetParam().complaint));
  EXPECT_TRUE(Recording::PLAYBACK_isRecording);
  EXPECT_FALSE(Recording::PLAYBACK_isPlayback);
  EXPECT_FALSE(Recording::PLAYBACK_isChallenge);
  EXPECT_EQ(Recording::PLAYBACK_currentState, PlaybackState::idle);
  EXPECT_EQ(ActiveEquipment::ACTIVEWEAPON, WeaponTables::weapon_G36K);
  EXPECT_FALSE(GameFlow::CURRENTACTIVEEVENT);
  EXPECT_FALSE(StorageManager::FileExists(PlaybackHandler::ConfigFile));
}

// Most of these change one byte of a good file. Putting 200 in the high byte of weapon 7 gives 200
// * 256 + 7 = 51207, the index in the complaint. Putting 255 in the high byte of the hits' length
// claims over 16 million bytes in a file of 85. NoTime has to clear three bytes, as the duration
// is spread over them. An empty file is treated like one that isn't there.
INSTANTIATE_TEST_SUITE_P(
    Files, DamagedReplayTest,
    testing::Values(Damage{"Empty", [] { return ""s; }, "File doesn't Exist"},
                    Damage{"AnotherKind", [] { return With(0, 'b'); }, "Incorrect file header: bR3Replay"},
                    Damage{"CutInHeader", [] { return ShortRun().ToBytes().substr(0, 20); }, "cut off"},
                    Damage{"CutInSections", [] { return ShortRun().ToBytes().substr(0, 70); }, "cut off"},
                    Damage{"LongerThanItself", [] { return With(24, 255); }, "cut off"},
                    Damage{"SmallViews", [] { return With(18, 8); }, "too small"},
                    Damage{"OneView", [] { return With(20, 1); }, "two views"},
                    Damage{"SmallHeader", [] { return With(31, 20); }, "within its header"},
                    Damage{"NoTime", [] { return With(21, 0).replace(22, 2, 2, '\0'); }, "takes no time"},
                    Damage{"NoSuchWeapon", [] { return With(11, 200); }, "index 51207"},
                    Damage{"NoSuchPack", [] { return With(16, 99); }, "index 99"},
                    Damage{"NoSuchLadder", [] { return With(15, 99); }, "index 99"},
                    Damage{"NoSuchEvent", [] { return With(13, 99); }, "index 99"},
                    Damage{"NoSuchLoan", [] { return With(17, 99); }, "index 99"}),
    testing::PrintToStringParamName());

class HugeReplayTest : public SceneTest, ProgramRuns {};

TEST_F(HugeReplayTest, IsNotEvenRead) {
  StorageManager::WriteBytesToFile(ShortRun().ToBytes(), PlaybackHandler::File);
  // The write has to be finished before the file is resized on the disk, past the storage manager.
  Files::Settle();
  // One tebibyte, far more than could be read into memory, so the size has to be looked at first.
  std::filesystem::resize_file(StorageManager::GetSaveLocationPrefix() + PlaybackHandler::File, 1ULL << 40);
  PlaybackHandler::LoadRecording();
  EXPECT_TRUE(Logged("The replay can't be played"));
  EXPECT_FALSE(Recording::PLAYBACK_isPlayback);
}

}  // namespace
