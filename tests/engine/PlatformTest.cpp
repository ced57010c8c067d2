/*
 * Tests what the engine keeps on disk and how it deals with the system around it: settings, files,
 * notifications, web addresses, languages, backend calls and background work. Most of it concerns
 * Files, where a new version counts for readers as soon as Replace returns and reaches its final
 * name later; Settle waits for that. Versions still under way lie beside the file under names with
 * a running number and a checksum, from which a later program can pick up the newest whole one.
 * Several tests therefore kill a writing program and read what it left.
 */
#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <csignal>
#include <filesystem>
#include <fstream>
#include <set>
#include <thread>

#include "engine/Md5.h"
#include "engine/platform/Application.h"
#include "engine/platform/Device.h"
#include "engine/platform/Files.h"
#include "engine/platform/Notifications.h"
#include "engine/platform/Processors.h"
#include "engine/platform/StoredSettings.h"
#include "support/ClosedFile.h"
#include "support/Disk.h"
#include "support/ProgramRuns.h"
#include "support/SceneTest.h"
#include "support/ScriptedBackend.h"

namespace {

namespace fs = std::filesystem;
using State = BackendOutcome::State;

class PlatformTest : public SceneTest {
 protected:
  // Settles first, since a write still under way could put the settings file back after its
  // removal. Reload then drops the values held in memory, which would otherwise reach the next
  // test.
  PlatformTest() {
    Files::Settle();
    fs::remove(SettingsFile());
    StoredSettings::Reload();
    BackendClient::Use(nullptr);
  }
  static fs::path SettingsFile() {
    return fs::path(Application::DataFolder()) / "Settings/StoredSettings.json";
  }
};

TEST_F(PlatformTest, StoredSettingsCountAtOnceAndOutliveTheProgramFromTheEndOfTheFrameOn) {
  StoredSettings::SetText("name", "Zoë \"A\"\n");
  StoredSettings::SetInt("count", -7);
  StoredSettings::SetFloat("share", 0.6f);
  StoredSettings::SetFloat("whole", 2);
  EXPECT_EQ(StoredSettings::GetInt("count"), -7);
  EXPECT_FALSE(fs::exists(SettingsFile()));
  Frames();
  // Set after the frame that stored the others and before another one ends, so the reload loses
  // it.
  StoredSettings::SetInt("late", 1);
  StoredSettings::Reload();
  EXPECT_EQ(StoredSettings::GetText("name"), "Zoë \"A\"\n");
  EXPECT_EQ(StoredSettings::GetInt("count"), -7);
  EXPECT_EQ(StoredSettings::GetFloat("share"), 0.6f);
  EXPECT_EQ(StoredSettings::GetFloat("whole"), 2);
  EXPECT_EQ(StoredSettings::GetInt("name", 5), 5) << "a text is no number";
  EXPECT_FALSE(StoredSettings::Has("late"));
  EXPECT_EQ(StoredSettings::GetText("late", "default"), "default");

  StoredSettings::Delete("count");
  EXPECT_FALSE(StoredSettings::Has("count"));
  StoredSettings::DeleteAll();
  StoredSettings::Flush();
  StoredSettings::Reload();
  EXPECT_FALSE(StoredSettings::Has("name"));
}

TEST_F(PlatformTest, WhatIsNoPlainSettingsIsKeptAside) {
  // 200,000 nested arrays: a reader that called itself for each level could run out of stack.
  std::string deep = "{\"count\": 3, \"more\": ";
  for (int i = 0; i < 200'000; ++i) deep += "[";
  deep += std::string(200'000, ']') + "}";
  // One text is cut off, one is a list, one is empty, and one holds an object among its values.
  // None of them may yield its count of 3, so the default of 1 is expected below.
  const std::string cases[] = {"{\"count\": 3, \"na", "[3]", "", R"({"count": 3, "more": {"count": 3}})",
                               deep};
  std::string kept = SettingsFile().string() + ".damaged";
  int number = 1;
  for (const std::string& damaged : cases) {
    // Shows the beginning only, as the last case is over 400,000 characters long.
    SCOPED_TRACE(damaged.substr(0, 40));
    Files::Replace(SettingsFile(), damaged);
    StoredSettings::Reload();
    EXPECT_EQ(StoredSettings::GetInt("count", 1), 1);
    StoredSettings::SetInt("count", 2);
    StoredSettings::Flush();
    EXPECT_EQ(Files::Read(kept), damaged);
    StoredSettings::Reload();
    EXPECT_EQ(StoredSettings::GetInt("count"), 2);
    // The first damaged file ends in ".damaged", the next ones in ".damaged 2", ".damaged 3" and
    // so on, so that no earlier one is overwritten. After the five cases this is number 6, which
    // the folder below gets.
    kept = fmt::format("{}.damaged {}", SettingsFile().string(), ++number);
  }
  EXPECT_TRUE(Logged("damaged"));

  // Something that can't be read at all.
  Files::Settle();
  fs::remove(SettingsFile());
  // A folder that isn't empty stands where the file belongs; it has to be moved aside with all it
  // holds.
  fs::create_directories(SettingsFile() / "inside");
  StoredSettings::Reload();
  StoredSettings::SetInt("count", 3);
  StoredSettings::Flush();
  EXPECT_TRUE(fs::exists(kept + "/inside"));
  StoredSettings::Reload();
  EXPECT_EQ(StoredSettings::GetInt("count"), 3);
}

TEST_F(PlatformTest, SettingsThatCantBeOpenedAreNeitherMovedNorReplaced) {
  Files::Replace(SettingsFile(), "{\"count\": 3}");
  CloseFile(SettingsFile());
  StoredSettings::Reload();
  StoredSettings::SetInt("count", 4);
  StoredSettings::Flush();
  EXPECT_TRUE(StoredSettings::AreRefused());
  // Gives the rights back so that the text can be read and compared.
  fs::permissions(SettingsFile(), fs::perms::owner_all);
  EXPECT_EQ(Files::Read(SettingsFile()), "{\"count\": 3}");
}

TEST_F(PlatformTest, ANewVersionCountsBeforeTheDiskHasIt) {
  const fs::path folder = fs::path(Application::DataFolder()) / "written";
  for (int i = 0; i < 50; ++i) {
    // No Settle in between: the reads below must find the new version whether or not it has its
    // final name yet.
    Files::Replace(folder / "Player", std::to_string(i));
    ASSERT_TRUE(Files::Exists(folder / "Player"));
    ASSERT_EQ(Files::Read(folder / "Player"), std::to_string(i));
  }
  Files::Settle();
  EXPECT_TRUE(fs::exists(folder / "Player"));
  EXPECT_EQ(Files::Read(folder / "Player"), "49");
  // Older versions have been cleared away, so the file is alone in its folder.
  EXPECT_EQ(std::distance(fs::directory_iterator(folder), {}), 1);

  // What can't succeed is reported by Replace itself, not by the later work on the disk.
  EXPECT_THROW(Files::Replace(folder, "a folder"), fs::filesystem_error);
  EXPECT_THROW(Files::Replace(folder / "Player/file", "below a file"), fs::filesystem_error);
}

TEST_F(PlatformTest, WhatWasWrittenOutlivesAKilledProgramAndNothingHalfDoes) {
  Files::Replace(fs::path(Application::DataFolder()) / "earlier", "");
  Files::Settle();
  static int programs = 0;  // each with a folder that this one has never looked into
  for (const bool isCut : {false, true}) {
    const fs::path folder = fs::path(Application::DataFolder()) / fmt::format("killed{}", ++programs);
    // The child has no thread that waits for the disk, as if the disk took its time.
    const auto writeAndDie = [&] {
      Files::Replace(folder / "Player.dat", "first");
      Files::Replace(folder / "Player.dat", "second");
      raise(SIGKILL);
    };
    EXPECT_EXIT(writeAndDie(), testing::KilledBySignal(SIGKILL), "");
    ASSERT_FALSE(fs::exists(folder / "Player.dat"));
    if (isCut) {
      // The set sorts by name, and the number in the name has leading zeros, so the last entry is
      // the newest version. Cut to "sec" it no longer fits the checksum in its name, and the
      // reader has to fall back to "first".
      const std::set<fs::path> versions(fs::directory_iterator(folder), {});
      fs::resize_file(*versions.rbegin(), 3);
    }
    EXPECT_EQ(Files::Read(folder / "Player.dat"), isCut ? "first" : "second");
    Files::Settle();
    EXPECT_EQ(std::distance(fs::directory_iterator(folder), {}), 1);
  }
}

// While it lives, nobody may write there.
class ReadOnly {
 public:
  // Root may write whatever the permission bits say, so a test run by root takes on another user
  // for the time being. That user has to get through the data folder, hence its wider rights. Both
  // rights are set before the change of user, which would forbid it.
  explicit ReadOnly(fs::path folder) : folder_(std::move(folder)) {
    fs::permissions(Application::DataFolder(), fs::perms(0755));
    fs::permissions(folder_, fs::perms(0555));
    if (isRoot_) EXPECT_EQ(seteuid(Nobody), 0);
  }
  // Becomes root again first, as the other user may not change the rights of the folder.
  ~ReadOnly() {
    if (isRoot_) EXPECT_EQ(seteuid(0), 0);
    fs::permissions(folder_, fs::perms(0755));
  }

 private:
  static constexpr uid_t Nobody = 65534;
  // Determined before the constructor changes the user. Asking again in the destructor would give
  // the wrong answer.
  const bool isRoot_ = geteuid() == 0;
  const fs::path folder_;
};

class FilesTest : public SceneTest, protected ProgramRuns {
 protected:
  // As a program leaves it that was killed before the disk had it.
  void LeaveBeside(const std::string& name, int turn, const std::string& text) const {
    // The name is made of the file's name, the turn in six digits and the MD5 of the text.
    std::ofstream(folder / fmt::format("{}.{:06}.{}.unsynced", name, turn, Md5(text))) << text;
  }
  // Counts folders as one entry and doesn't look into them.
  std::ptrdiff_t Count() const { return std::distance(fs::directory_iterator(folder), {}); }

  const fs::path folder = fs::path(Application::DataFolder()) / "files", player = folder / "Player";
};

TEST_F(FilesTest, AVersionThatCantTakeItsPlaceCountsUntilANewerOneDoes) {
  Program([&] { Files::Replace(player, "oldest"); });
  // Turn 7 makes this newer than the "oldest" that is already in place.
  LeaveBeside("Player", 7, "older");
  Program([&] {
    const ReadOnly disk(folder);
    EXPECT_EQ(Files::Read(player), "older");
    Files::Settle();
    EXPECT_EQ(Files::Read(player), "older");
    // Without a place to write to, the new version is refused and "older" goes on counting.
    EXPECT_THROW(Files::Replace(player, "nowhere"), fs::filesystem_error);
  });
  Program([&] {
    {
      const ReadOnly disk(folder);
      EXPECT_EQ(Files::Read(player), "older");
      Files::Settle();
    }
    // The folder can be written again. The new version has to outrank turn 7, which another
    // program left behind.
    Files::Replace(player, "new");
    EXPECT_EQ(Files::Read(player), "new");
  });
  EXPECT_EQ(Files::Read(player), "new");
  EXPECT_EQ(Count(), 1);
}

TEST_F(FilesTest, FilesThatBelongTogetherChangeTogetherWheneverTheProgramEnds) {
  const fs::path settings = folder / "Settings/Stored", statistics = folder / "Statistics";
  const auto write = [&](const std::string& text) {
    Files::Replace(folder, {{"Player", text}, {"Settings/Stored", text}, {"Statistics", text}});
  };
  // The files are read in two orders, as whichever is read first must already settle the matter
  // for all three.
  for (const auto& readInTurn : {std::vector{player, settings, statistics}, {settings, statistics, player}}) {
    // The number of names the disk still gives before the program is killed. With 0 all three
    // files read as old, with 1 to 5 all as new; a mixture would be an error.
    for (int names = 0; names < 6; ++names) {
      SCOPED_TRACE(names);
      Program([&] {
        write("old");
        EXPECT_EQ(Files::Read(settings), "old");
        Files::Settle();
        EXPECT_FALSE(Logged("not written"));
      });
      const auto writeAndDie = [&] {
        disk.isStuck = true;
        disk.namesLeft = names;
        write("new");
      };
      Program(writeAndDie, IsKilled);
      Program([&] {
        for (const fs::path& file : readInTurn) EXPECT_EQ(Files::Read(file), names == 0 ? "old" : "new");
        Files::Settle();
        // Player, Statistics and the folder Settings; nothing unfinished is left.
        EXPECT_EQ(Count(), 3);
      });
    }
  }
}

TEST_F(FilesTest, FilesOfOthersStay) {
  fs::create_directory(folder);
  // Each name lacks something of the full pattern: the turn and checksum, a checksum of the proper
  // form, six digits, or the file's name in front.
  const std::string others[] = {"notes.unsynced", "Player.unsynced", "Player.000001.abc.unsynced",
                                "Player.1." + Md5("") + ".unsynced", "000001." + Md5("") + ".unsynced"};
  for (const std::string& name : others) std::ofstream(folder / name) << "theirs";
  LeaveBeside("Player", 1, "ours");
  EXPECT_EQ(Files::Read(player), "ours");
  Files::Settle();
  for (const std::string& name : others) EXPECT_EQ(Files::Read(folder / name), "theirs") << name;
}

TEST_F(FilesTest, OnlyTheNewestVersionWaitsForTheDisk) {
  disk.isStuck = true;
  Files::Replace(player, "0");
  // Waits until the disk has been asked for version 0. Otherwise that version might be overtaken
  // before its turn and the count below would be 1.
  disk.asked.wait(0);
  for (int i = 1; i < 100; ++i) Files::Replace(player, std::to_string(i));
  disk.isStuck = false;
  // A thread waiting on the atomic isn't woken by the assignment alone.
  disk.isStuck.notify_all();
  Files::Settle();
  // Once for "0" and once for "99"; the 98 versions between them were replaced while waiting.
  EXPECT_EQ(disk.asked, 2);
  EXPECT_EQ(Files::Read(player), "99");
  EXPECT_EQ(Count(), 1);
}

TEST_F(PlatformTest, TheFolderOfAProgramThatIsEndingIsWaitedFor) {
  // A lock of flock belongs to the opened file, so this second opening competes with the program's
  // own even within one process. Closing it releases the lock.
  const int another = open(Application::DataFolder().c_str(), O_RDONLY | O_CLOEXEC);
  ASSERT_EQ(flock(another, LOCK_EX), 0);
  const std::jthread ending([&] {
    std::this_thread::sleep_for(std::chrono::milliseconds(100));
    close(another);
  });
  EXPECT_TRUE(Application::ClaimDataFolder());
}

TEST_F(PlatformTest, NotificationsAreLoggedWhenDueUnlessCancelled) {
  Notifications::Schedule(60, {.title = "Ammo full!", .text = "later"});
  Notifications::Schedule(30, {.title = "MP40", .text = "first"});
  // One frame of 29 seconds, then one of a single second: the second notification is due at
  // exactly 30 though it was scheduled last.
  Frames(1, 29);
  EXPECT_FALSE(Logged("MP40"));
  Frames(1, 1);
  EXPECT_TRUE(Logged("MP40: first"));
  Notifications::CancelAll();
  Frames(1, 100);
  EXPECT_FALSE(Logged("Ammo full!"));
}

TEST_F(PlatformTest, OnlyWebPagesAreOpened) {
  std::vector<std::string> opened;
  Application::browser = [&](const std::string& address) { opened.push_back(address); };
  for (const char* address : {"https://example.com/?a=1", "file:///etc/passwd", "javascript:alert(1)", ""})
    Application::OpenWebAddress(address);
  // The function refers to the local list and must not outlive it.
  Application::browser = nullptr;
  EXPECT_EQ(opened, std::vector<std::string>{"https://example.com/?a=1"});
}

TEST_F(PlatformTest, LanguagesAreKnownByTheirNumbers) {
  const struct {
    std::string_view code;
    int number;
    std::string_view name;
  } rows[] = {{"en", 10, "English"},  {"de", 15, "German"},    {"ko", 23, "Korean"},
              {"hr", 31, "Croatian"}, {"nb", 26, "Norwegian"}, {"xx", 40, "Unknown"}};
  for (const auto& row : rows) {
    EXPECT_EQ(static_cast<int>(LanguageOfCode(row.code)), row.number) << row.code;
    EXPECT_EQ(LanguageName(LanguageOfCode(row.code)), row.name);
  }
}

TEST_F(PlatformTest, WithoutAServiceEveryBackendCallFaults) {
  BackendOutcome outcome;
  std::thread::id thread;
  BackendClient::Save(Shared<BackendObject>::Make(), [&](const BackendOutcome& ended) {
    outcome = ended;
    thread = std::this_thread::get_id();
  });
  // The callback writes from another thread, so the variables may be read only after this has
  // waited for it.
  BackendClient::Finish();
  EXPECT_EQ(outcome.state, State::Faulted);
  ASSERT_EQ(outcome.errors.size(), 1u);
  EXPECT_EQ(outcome.errors[0].message, "No backend service is configured");
  EXPECT_NE(thread, std::this_thread::get_id());
}

TEST_F(PlatformTest, BackendCallsEndInOrderAsTheServiceAnswers) {
  const auto backend = std::make_shared<ScriptedBackend>();
  const auto bundle = Shared<BackendObject>::Make();
  bundle->className = "Bundle";
  bundle->fields["Name"] = "gold";
  bundle->files["Bundle_Android"] = {"https://example.invalid/gold"};
  backend->objects = {bundle};
  const auto user = Shared<BackendUser>::Make();
  user->userName = "zoe";
  user->password = "secret";
  backend->functions["double"] = [](const BackendService::Arguments& arguments) {
    return BackendService::Answer{std::to_string(2 * arguments.at("n").get<int>()), nullptr};
  };
  BackendClient::Use(backend);

  std::vector<std::string> ends;
  // Makes a callback that notes how a call ended. It copies the text, as it runs after this
  // function has returned. The words are picked by the number of the state and have to keep the
  // order of the enumeration.
  const auto note = [&](std::string what) {
    return [&ends, what](const BackendOutcome& outcome) {
      constexpr const char* states[] = {" completed", " faulted", " cancelled"};
      ends.push_back(what + states[static_cast<int>(outcome.state)]);
    };
  };
  Shared<BackendObject> found;
  BackendClient::FindFirst("Bundle", "Name", "gold", [&](const auto& result) { found = result.value; });
  BackendClient::FindFirst("Bundle", "Name", "silver", note("find silver"));
  BackendClient::Count("Bundle", "Name", "gold",
                       [&](const auto& result) { ends.push_back(std::to_string(result.value)); });
  // Nobody of this name exists yet, so this one fails; the same call succeeds after the sign-up.
  BackendClient::LogIn("zoe", "secret", note("log in"));
  BackendClient::SignUp(user, note("sign up"));
  BackendClient::LogIn("zoe", "secret", note("log in"));
  BackendClient::Call("double", {{"n", 21}}, [&](const auto& result) { ends.push_back(result.value.text); });
  BackendClient::Finish();
  EXPECT_EQ(found, bundle);
  EXPECT_EQ(BackendClient::CurrentUser(), user);
  BackendClient::LogOut();
  EXPECT_FALSE(BackendClient::CurrentUser());

  backend->before = [](const std::string&) { throw BackendCancelled(); };
  BackendClient::Save(bundle, note("save"));
  BackendClient::Finish();
  // The ends come in the order of the calls. The first search left its result in found instead of
  // a line here.
  EXPECT_EQ(ends, (std::vector<std::string>{"find silver faulted", "1", "log in faulted", "sign up completed",
                                            "log in completed", "42", "save cancelled"}));
}

TEST(ProcessorsTest, TheProgramEndsAfterWhatIsBeingMadeAndBeforeWhatIsNot) {
  std::atomic<bool> hasBegun = false, isDone = false;
  const auto first = Processors::Make([&] {
    hasBegun = true;
    std::this_thread::sleep_for(std::chrono::milliseconds(50));
    isDone = true;
    return 1;
  });
  while (!hasBegun) std::this_thread::yield();
  // Called once the work has surely begun, since End waits for such work and drops what hasn't
  // started.
  Processors::End();
  EXPECT_TRUE(isDone);
  // After the end nothing is run: the result is an empty 0 and not the function's 1.
  EXPECT_EQ(Processors::Make([] { return 1; }).get(), 0);
  // The flag is shared by the whole program, so later tests need it reset.
  Processors::hasEnded = false;
}

}  // namespace
