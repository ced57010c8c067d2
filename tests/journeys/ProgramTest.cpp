/*
 * Runs the whole program through Program::Run and judges it by its exit code and by what it writes
 * to stderr. Apart from the demonstration, each run happens in a child process of EXPECT_EXIT, so
 * that signals, limits and exits don't touch the test itself.
 */
#include "app/Program.h"

#include <SDL.h>
#include <fmt/format.h>
#include <gtest/gtest.h>
#include <sys/resource.h>

#include <csignal>
#include <cstdlib>

#include "engine/Log.h"
#include "engine/audio/SoundOutput.h"
#include "engine/platform/Application.h"

namespace {

TEST(ProgramTest, EverythingHappensInTheDemonstration) {
  EXPECT_EQ(Program::Run({.offScreen = true}), EXIT_SUCCESS);
}

TEST(ProgramTest, TheGameInAWindowCanBeHeardAndClosed) {
  // A window that nobody sees, and a device that nobody hears.
  setenv("SDL_VIDEODRIVER", "offscreen", 1);
  setenv("ALSOFT_DRIVERS", "null", 1);
  // The log line is delivered at the end of the first frame, and the listener uses that moment to
  // report the sound and then to end the program in the given way.
  const auto playAFrame = [](void (*end)()) {
    Log::Listen([=](const Log::Line&) {
      fmt::print(stderr, "{}", SoundOutput::IsOpen() ? "heard" : "silent");
      end();
    });
    Log::Info("delivered at the end of the first frame");
    Program::Run({.dataFolder = Application::DataFolder()});
  };
  const auto closeWindow = [] {
    std::raise(SIGPIPE);  // nobody reads on, which ends nothing
    SDL_Event close{SDL_QUIT};
    SDL_PushEvent(&close);
  };
  const auto loseDisplay = [] { std::exit(EXIT_FAILURE); };  // as its library does
  const auto closeTerminal = [] { std::raise(SIGHUP); };
  // The plus turns each lambda into a plain function pointer, which works only while they capture
  // nothing. All three ends must give EXIT_SUCCESS, even the one that calls exit with a failure.
  for (void (*const end)() : {+closeWindow, +loseDisplay, +closeTerminal}) {
    EXPECT_EXIT(playAFrame(end), testing::ExitedWithCode(EXIT_SUCCESS), "heard");
  }
}

TEST(ProgramTest, ASecondCopyOnTheSameFolderIsRefusedInWords) {
  // The parent holds the claim while the child tries to run on the same folder.
  ASSERT_TRUE(Application::ClaimDataFolder());
  const auto runAnother = [] {
    std::exit(Program::Run({.dataFolder = Application::DataFolder(), .offScreen = true}));
  };
  EXPECT_EXIT(runAnother(), testing::ExitedWithCode(EXIT_FAILURE), "already");
}

TEST(ProgramTest, AFolderThatCantBeUsedIsToldInWords) {
  EXPECT_EXIT(std::exit(Program::Run({.dataFolder = "/dev/null/saves", .offScreen = true})),
              testing::ExitedWithCode(EXIT_FAILURE), "/dev/null/saves");
  const auto runOnAFullDisk = [] {
    // Passing the file size limit would kill the process by default. With the signal ignored, a
    // write beyond 4096 bytes fails with an error that the program can report.
    signal(SIGXFSZ, SIG_IGN);
    const rlimit little{.rlim_cur = 4096, .rlim_max = RLIM_INFINITY};
    setrlimit(RLIMIT_FSIZE, &little);
    std::exit(Program::Run({.dataFolder = Application::DataFolder(), .offScreen = true}));
  };
  EXPECT_EXIT(runOnAFullDisk(), testing::ExitedWithCode(EXIT_FAILURE), "Nothing can be saved");
}

}  // namespace
