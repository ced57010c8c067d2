// Runs of the program in a test, each a process of its own. They share nothing but the disk.
#pragma once

#include <gtest/gtest.h>
#include <stdlib.h>
#include <sys/prctl.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <cstdio>
#include <filesystem>
#include <functional>
#include <source_location>
#include <string>

#include "engine/object/World.h"
#include "engine/platform/Application.h"
#include "engine/platform/StoredSettings.h"
#include "engine/time/Time.h"

class ProgramRuns {
 protected:
  ProgramRuns() { static const SharedDisk disk; }

  enum Ending { Quits, IsKilled };

  // Each run finds what the fixture has built and the files of the earlier runs, and begins a minute after
  // the last one did. What fails in it fails the test. The test itself may go on as the last run.
  static void Program(const std::function<void()>& play, Ending ending = Quits,
                      const std::source_location& at = std::source_location::current()) {
    ASSERT_TRUE(Time::frameCount == 0 && Threads() == 1) << "the test itself has become a run already";
    std::fflush(nullptr);  // or the new process would write it again
    const pid_t process = fork();
    ASSERT_NE(process, -1);
    if (process == 0) Run(play, ending);
    int status = 0;
    waitpid(process, &status, 0);
    Time::calendar += 60;
    if (status == 0) return;
    ADD_FAILURE_AT(at.file_name(), static_cast<int>(at.line()))
        << "this run of the program failed: "
        << (WIFSIGNALED(status) ? strsignal(WTERMSIG(status)) : "see above");
  }

 private:
  struct SharedDisk {
    std::string folder = (std::filesystem::temp_directory_path() / "brassmoor-XXXXXX").string();
    pid_t owner = getpid();

    SharedDisk() { Application::SetDataFolder(mkdtemp(folder.data())); }
    ~SharedDisk() {
      if (getpid() == owner) std::filesystem::remove_all(folder);
    }
  };

  // An error that leaves it ends the process, and the terminal tells which one it was.
  [[noreturn]] static void Run(const std::function<void()>& play, Ending ending) noexcept {
    prctl(PR_SET_PDEATHSIG, SIGKILL);  // a test that is stopped takes it along
    const int failuresBefore = Failures();
    play();
    if (ending == Quits) {
      World::TellQuitting();
      StoredSettings::Flush();
      World::Clear();
    }
    const bool failed = Failures() > failuresBefore;
    std::fflush(nullptr);
    ending == Quits ? std::exit(failed) : std::_Exit(failed);
  }

  static int Failures() {
    return testing::UnitTest::GetInstance()->current_test_info()->result()->total_part_count();
  }
  static int Threads() {
    return static_cast<int>(std::distance(std::filesystem::directory_iterator("/proc/self/task"), {}));
  }
};
