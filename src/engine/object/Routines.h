// Resumes routines and calls invokes when their time has come. One loop resumes them all, so a chain of
// routines that end at once never grows the stack.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/object/Component.h"
#include "engine/object/Routine.h"

// One started routine with those that it awaits as part of itself.
struct Run {
  Component* host = nullptr;  // its memory stays while it hosts a run, even when it is gone
  size_t placeAtHost = 0;
  std::string name;                    // when it was called by name
  std::uint64_t order = 0;             // of starting
  std::vector<Routine::Frame> frames;  // innermost last
  std::vector<std::shared_ptr<Run>> awaitedBy;
  std::exception_ptr error;
  Wait wait;
  int waitingSince = 0;  // frame count
  bool resumed = false;  // it is on the stack now
  bool stopped = false;  // ends at its next wait
  bool ended = false;
};

class Routines {
 public:
  static Running Start(Component& host, Routine routine, std::string_view name);
  static void Stop(const std::shared_ptr<Run>& run);
  static void StopAll(Component& host);
  static void StopNamed(Component& host, std::string_view name);

  static void Invoke(Component& host, std::string_view operation, float delay, float repeatEvery);
  static void CancelInvokes(Component& host, std::string_view operation = "");
  static bool IsInvoking(const Component& host, std::string_view operation);

  // Those whose wait is over, in order of starting; then the invokes that are due.
  static void Pass();
  static void PassAfterDrawing();
  static void StopEverything();

 private:
  static void Continue(const std::shared_ptr<Run>& run);
  static bool Resume(Run& run);
  static void Enqueue(const std::shared_ptr<Run>& run);
  static void End(const std::shared_ptr<Run>& run);
  static void ContinueAll(std::vector<std::shared_ptr<Run>> due);
  static void CallDueInvokes();
};
