/*
 * Checks the files around the player: how StorageManager saves and loads its records, what it
 * reports for unreadable ones, which file names it leaves to others, and the text forms used for
 * the backend and the settings. StorageManager holds one record of each kind in static members,
 * which the load functions fill and the save functions write. A test therefore has to load, set or
 * clear the held record before it saves.
 */
#include "profile/StorageManager.h"

#include <nlohmann/json.hpp>

#include "engine/platform/Application.h"
#include "engine/platform/Files.h"
#include "engine/platform/StoredSettings.h"
#include "profile/BrokenSaves.h"
#include "profile/Challenge.h"
#include "profile/DataHandler.h"
#include "profile/GatedPurchase.h"
#include "profile/Hash.h"
#include "profile/UserScores.h"
#include "profile/WeaponStatistics.h"
#include "support/ClosedFile.h"
#include "support/Given.h"
#include "support/SceneTest.h"

namespace {

class StorageManagerTest : public SceneTest {
 protected:
  static std::string File(const std::string& name) {
    return Files::Read(Application::DataFolder() + "/" + name).value_or("no file");
  }
};

// Loads without a file, saves, and loads the file.
template <typename Record>
Shared<Record> ThereAndBack(const Shared<Record>& held, Shared<Record> (*load)(std::string_view),
                            void (*save)(std::string_view)) {
  const Shared<Record> fresh = load("Record");
  // Without a file, loading makes a record and also puts it into the held place, which is passed
  // by reference and so shows the change.
  EXPECT_TRUE(fresh && fresh == held);
  save("Record");
  const Shared<Record> loaded = load("Record");
  EXPECT_TRUE(held == fresh) << "the one in use stays";
  // The second load gives another object, so the contents are compared by their bytes.
  EXPECT_EQ(StorageManager::SerializeToBytes(loaded), StorageManager::SerializeToBytes(fresh));
  StorageManager::removeFile("Record");
  return loaded;
}

TEST_F(StorageManagerTest, EveryKindOfFileIsLoadedAsItWasSaved) {
  using S = StorageManager;
  EXPECT_FALSE(ThereAndBack(S::rangeResult, S::loadResult, S::saveResult)->isNew) << "not stored";
  EXPECT_EQ(ThereAndBack(S::weaponConfig, S::loadConfig, S::saveConfig)->versionReference, 1);
  EXPECT_TRUE(ThereAndBack(S::weaponStatistics, S::loadStats, S::saveStats)->isNew);
  ThereAndBack(S::userScores, S::loadScores, S::saveScores);
  ThereAndBack(S::challenge, S::loadChallenge, S::saveChallenge);
  ThereAndBack(S::gatedpurchases, S::loadGatedPurchases, S::saveGatedPurchases);

  // The replay is put in place directly, and its file is read back through Deserialize rather than
  // a load function.
  Given(S::playbackStorage) = Shared<PlaybackStorage>::Make(Array<std::uint8_t>{1, 2});
  S::saveReplay("Replay");
  EXPECT_EQ(S::Deserialize<PlaybackStorage>(*S::ReadStringFromFile("Replay"))->replayData.Length(), 2);
}

TEST_F(StorageManagerTest, AFileIsOneLineOfText) {
  StorageManager::loadStats("Stats");
  StorageManager::saveStats("Stats");
  const std::string text = File("Stats");
  EXPECT_EQ(text.find('\n'), text.size() - 1);
  // Whatever follows the first line is ignored, and so is a carriage return at its end.
  StorageManager::WriteBytesToFile(text.substr(0, text.size() - 1) + "\r\nmore", "Stats");
  EXPECT_TRUE(StorageManager::loadStats("Stats")->isNew);

  // A sound file of another class gives no record and no error, and nothing becomes the held one.
  EXPECT_FALSE(StorageManager::loadConfig("Stats")) << "of another kind";
  EXPECT_FALSE(StorageManager::weaponConfig);

  // With no statistics held, saving them does nothing; with no scores held, saving throws. Either
  // way the file keeps its earlier contents, as the last load shows.
  StorageManager::Use(Shared<WeaponStatistics>());
  StorageManager::saveStats("Stats");
  EXPECT_THROW(StorageManager::saveScores("Stats"), SerializerError);
  EXPECT_TRUE(StorageManager::loadStats("Stats")) << "nothing was written over it";
}

TEST_F(StorageManagerTest, UnreadableFilesRaiseWhatIsWrongWithThem) {
  const auto failure = [](std::string_view contents) -> std::string {
    StorageManager::WriteBytesToFile(contents, "Stats");
    try {
      StorageManager::loadStats("Stats");
    } catch (const MissingObject& error) {
      return fmt::format("missing: {}", error.what());
    } catch (const FormatError& error) {
      return fmt::format("format: {}", error.what());
    } catch (const SerializerError& error) {
      return "stream";
    }
    return "none";
  };
  EXPECT_TRUE(failure("").starts_with("missing: "));
  EXPECT_EQ(failure("\n"), "missing: Attempted to desierialize null object");
  EXPECT_EQ(failure("AAEC!\n"), "format: The text is no base64. 5");
  // Valid base64, but its four characters make only three bytes, too few for a stream.
  EXPECT_EQ(failure("AAEC\n"), "stream");
  // A load that failed leaves no half-built record behind.
  EXPECT_FALSE(StorageManager::weaponStatistics);

  EXPECT_TRUE(BrokenSaves::PutAside("Stats"));
  EXPECT_EQ(File("BackedUp/Stats"), "AAEC\n");
  // The first call moved the file away, so there is nothing left to put aside.
  EXPECT_FALSE(BrokenSaves::PutAside("Stats"));

  Files::Replace(Application::DataFolder() + "/Stats", "whole");
  CloseFile(Application::DataFolder() + "/Stats");
  EXPECT_FALSE(BrokenSaves::PutAside("Stats")) << "it may well be whole";
}

TEST_F(StorageManagerTest, NamesFromOutsideMayNotMeetSaveFiles) {
  Files::Replace(Application::DataFolder() + "/BackedUp/file", "");
  EXPECT_TRUE(StorageManager::IsFreeFileName("summer bundle.dat"));
  // Refused are empty names, names that lead to a folder, names of the saves and their backups,
  // and the form of a file that is still being written.
  for (const std::string_view name :
       {"", ".", "..", "../x", "a/b", "a\\b", "Player", "Config_M9", "RangeResult_Last", "SavedReplay.dat",
        "WeaponStatistics", "BackedUp", "Player.000001.0.unsynced"})
    EXPECT_FALSE(StorageManager::IsFreeFileName(name)) << name;
}

TEST_F(StorageManagerTest, CompressedTextSurvivesLostPlusSigns) {
  auto scores = Shared<UserScores>::Make(3, Array<int>::OfLength(60'000, 1));
  // The first thousand numbers vary so that the text is long enough to contain plus signs; the
  // equal rest shows the compression, as 60,000 numbers would take 240,000 bytes plain.
  for (int i = 0; i < 1000; ++i) scores->storedUserScores[i] = i * 7919;
  std::string text = StorageManager::CompressToString(scores);
  EXPECT_LT(text.size(), 20'000);
  // Without a plus sign the replacement below would test nothing.
  ASSERT_NE(text.find('+'), text.npos);
  std::ranges::replace(text, '+', ' ');
  const auto read = StorageManager::SafeDecompress<UserScores>(text);
  EXPECT_EQ(read->storedUserScores.Length(), 60'000);
  EXPECT_EQ(read->storedUserScores[999], 999 * 7919);
}

TEST_F(StorageManagerTest, TextsForTheBackend) {
  // Only plus signs and quotes are encoded; spaces and percent signs stay.
  EXPECT_EQ(StorageManager::UrlEncodeString("a+b \"c\" 'd' 100%"), "a%2Bb %22c%22 %27d%27 100%");
  const nlohmann::json value = {{"a", 0},   {"b", 10},         {"c", 0.5},
                                {"z", 0.0}, {"d", {{"e", 0}}}, {"f", {0, 1}}};
  // Zeros become empty texts as members of objects, nested ones included, but stay zeros in
  // arrays.
  EXPECT_EQ(StorageManager::JsonSerializeZeroAsNull(value),
            R"({"a":"","b":10,"c":0.5,"d":{"e":""},"f":[0,1],"z":""})");
  EXPECT_EQ(Hash::Md5Sum("message digest"), "f96b697d7cb7938d525a2f31aaf161d0");
}

TEST_F(StorageManagerTest, ArraysOfNumbersAmongTheSettings) {
  EXPECT_TRUE(DataHandler::SetIntArray("scores", {1, 256}));
  // One byte for the type and four for each number: two numbers make 9 bytes, which are 12
  // characters of base64.
  EXPECT_EQ(StoredSettings::GetText("scores"), "AQEAAAAAAQAA");
  DataHandler::SetIntArray("scores", {-2});
  EXPECT_EQ(StoredSettings::GetText("scores"), "Af7///8=");
  // The default 7 and the length 3 count only if nothing is stored under the name.
  EXPECT_EQ(DataHandler::GetIntArray("scores", 7, 3)[0], -2);
  EXPECT_EQ(DataHandler::GetIntArray("others", 7, 3)[2], 7);
  EXPECT_FALSE(DataHandler::SetIntArray("scores", Array<int>::Empty()));

  // The second text has 6 bytes, and the 5 after the type are no whole number of elements.
  for (const std::string_view damaged : {"no base64", "AQEAAAAA", ""}) {
    StoredSettings::SetText("scores", damaged);
    EXPECT_EQ(DataHandler::GetIntArray("scores").Length(), 0);
  }
  EXPECT_TRUE(Logged("Corrupt preference file for scores"));
  // Five bytes are the right length for one number, so only the type can be what is refused.
  StoredSettings::SetText("scores", "AAEAAAA=");
  EXPECT_EQ(DataHandler::GetIntArray("scores").Length(), 0);
  EXPECT_TRUE(Logged("scores is not a Int32 array"));

  DataHandler::SetFloat("share", 2.5f, DataHandler::StorageType::network);
  EXPECT_EQ(DataHandler::GetFloat("share"), 2.5f);
  // Until here the network storage was answered locally, which is why the value above was found.
  DataHandler::forceLocal = false;
  EXPECT_EQ(DataHandler::GetString("share", DataHandler::StorageType::network), "N/A");
}

}  // namespace
