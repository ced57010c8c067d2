#include "app/Program.h"

#include <SDL.h>
#include <gtest/gtest.h>
#include <sys/resource.h>

#include <csignal>
#include <cstdlib>

#include "engine/Log.h"
#include "engine/audio/SoundOutput.h"
#include "engine/platform/Application.h"
#include "engine/render/Graphics.h"

namespace {

TEST(ProgramTest, EverythingHappensInTheDemonstration) {
  EXPECT_EQ(Program::Run({.offScreen = true}), EXIT_SUCCESS);
}

TEST(ProgramTest, TheGameInAWindowCanBeHeardAndClosed) {
  // A window that nobody sees, and a device that nobody hears.
  setenv("SDL_VIDEODRIVER", "offscreen", 1);
  setenv("ALSOFT_DRIVERS", "null", 1);
  // Keeps a display open for the whole run, since drivers lose memory when the last one is closed.
  Graphics::OpenOffScreen();
  Graphics::Close();
  bool canBeHeard = false;
  const int listener = Log::Listen([&](const Log::Line&) {
    canBeHeard = SoundOutput::IsOpen();
    SDL_Event close{SDL_QUIT};
    SDL_PushEvent(&close);
  });
  Log::Info("delivered at the end of the first frame");
  EXPECT_EQ(Program::Run({.dataFolder = Application::DataFolder()}), EXIT_SUCCESS);
  Log::StopListening(listener);
  EXPECT_TRUE(canBeHeard);
}

TEST(ProgramTest, ASecondCopyOnTheSameFolderIsRefusedInWords) {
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
    signal(SIGXFSZ, SIG_IGN);
    const rlimit little{.rlim_cur = 4096, .rlim_max = RLIM_INFINITY};
    setrlimit(RLIMIT_FSIZE, &little);
    std::exit(Program::Run({.dataFolder = Application::DataFolder(), .offScreen = true}));
  };
  EXPECT_EXIT(runOnAFullDisk(), testing::ExitedWithCode(EXIT_FAILURE), "Nothing can be saved");
}

}  // namespace
