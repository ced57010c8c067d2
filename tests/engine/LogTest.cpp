/*
 * Checks who hears a log line: listeners get it on the main thread when a frame runs, and the
 * terminal gets warnings and errors but no plain information.
 */
#include <fcntl.h>
#include <unistd.h>

#include <thread>

#include "support/SceneTest.h"

namespace {

using LogTest = SceneTest;

TEST_F(LogTest, ListenersHearEveryThreadsLinesOnTheMainThreadWhateverBecomesOfTheOthers) {
  // Added first and throwing, so it shows that the listener behind it still hears.
  const int failing = Log::Listen([](const Log::Line&) { throw std::runtime_error("deaf"); });
  std::thread::id heardOn;
  const int listener = Log::Listen([&](const Log::Line&) { heardOn = std::this_thread::get_id(); });
  std::thread([] { Log::Error("from {}", "elsewhere"); }).join();
  // The other thread has ended, but its line waits for a frame.
  EXPECT_EQ(heardOn, std::thread::id());
  Frames();
  EXPECT_EQ(heardOn, std::this_thread::get_id());
  Frames(3);
  EXPECT_EQ(log, std::vector<std::string>{"from elsewhere"});
  Log::StopListening(failing);
  Log::StopListening(listener);
}

TEST_F(LogTest, TheTerminalShowsWhatMattersToAPlayer) {
  Log::ShowOnTerminal(true);
  testing::internal::CaptureStderr();
  Log::Info("a step");
  Log::Warning("a warning");
  Log::Error("an error");
  EXPECT_EQ(testing::internal::GetCapturedStderr(), "warning: a warning\nerror: an error\n");
}

TEST_F(LogTest, ATerminalThatTakesNothingIsNoError) {
  Log::ShowOnTerminal(true);
  // Writing to /dev/full fails as on a full disk. The copy of the old descriptor brings the
  // terminal back afterwards.
  const int terminal = dup(STDERR_FILENO), full = open("/dev/full", O_WRONLY | O_CLOEXEC);
  dup2(full, STDERR_FILENO);
  EXPECT_NO_THROW(Log::Error("an error"));
  dup2(terminal, STDERR_FILENO);
}

}  // namespace
