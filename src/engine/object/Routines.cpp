/*
 * Carries started routines from wait to wait and calls operations whose time has come. Start and
 * the two passes lead to Continue, which resumes a run until it waits; Enqueue then files it by
 * its kind of wait, and End takes it apart once it finishes or is stopped. A run may still sit in
 * a queue after it has ended, since End doesn't search the queues and Continue skips it. An ending
 * run moves those that awaited it to freed, which ContinueAll empties.
 */
#include "engine/object/Routines.h"

#include <algorithm>
#include <queue>

#include "engine/Log.h"
#include "engine/object/SceneObject.h"
#include "engine/time/Time.h"

namespace {

using Runs = std::vector<std::shared_ptr<Run>>;

// A priority_queue puts its greatest element on top, so this reversed order brings up the earliest
// time and, among equal times, the run that started first.
struct Later {
  bool operator()(const std::shared_ptr<Run>& a, const std::shared_ptr<Run>& b) const {
    if (a->wait.seconds != b->wait.seconds) return a->wait.seconds > b->wait.seconds;
    return a->order > b->order;
  }
};
using Timetable = std::priority_queue<std::shared_ptr<Run>, Runs, Later>;

struct Invoked {
  Ref<Component> host;
  std::string operation;
  double due = 0;         // game time
  float repeatEvery = 0;  // seconds; 0 for once
  bool cancelled = false;
};

// Function statics, so that they exist whenever the first routine starts.
struct Queues {
  Runs everyFrame;  // waiting for the next frame or a condition
  Runs afterDrawing;
  Runs freed;  // the run that they awaited has ended
  Timetable byGameTime, byRealTime;
  std::vector<std::shared_ptr<Invoked>> invokes;
  std::unordered_map<const Component*, Runs> byHost;
  std::uint64_t started = 0;
};
Queues& queues() {
  static Queues all;
  return all;
}

// A wait takes the same number of frames whenever it begins.
void TakeDue(Timetable& timetable, double now, Runs& due) {
  constexpr double Rounding = 1e-6;
  while (!timetable.empty() && timetable.top()->wait.seconds <= now + Rounding) {
    due.push_back(timetable.top());
    timetable.pop();
  }
}

// Fills the gap with the host's last run, whose place is updated before the swap: with three runs,
// removing place 0 moves the run from place 2 there.
void ForgetAtHost(const Run& run) {
  const auto hosted = queues().byHost.find(run.host);
  Runs& runs = hosted->second;
  runs.back()->placeAtHost = run.placeAtHost;
  runs[run.placeAtHost].swap(runs.back());
  runs.pop_back();
  if (runs.empty()) queues().byHost.erase(hosted);
}

// Returns a copy, because stopping runs changes the host's list; the copy also keeps them alive
// meanwhile.
Runs HostedBy(const Component& host) {
  const auto hosted = queues().byHost.find(&host);
  return hosted == queues().byHost.end() ? Runs() : hosted->second;
}

bool ConditionHolds(Run& run) {
  if (run.wait.kind != Wait::Kind::Condition) return true;
  try {
    return run.wait.condition();
  } catch (...) {
    // Kept for await_resume, so the error is raised inside the routine that awaits the condition.
    run.wait.error = std::current_exception();
    return true;
  }
}

}  // namespace

bool Running::IsRunning() const { return run_ && !run_->ended; }
void Running::Stop() {
  if (run_) Routines::Stop(run_);
}

bool Awaiting::await_ready() const {
  if (wait_.kind == Wait::Kind::Condition) return wait_.condition();
  if (wait_.kind == Wait::Kind::OtherRun) return !wait_.other || wait_.other->ended;
  return false;
}

void Awaiting::await_suspend(Routine::Frame frame) {
  run_ = frame.promise().run;
  // A copy: wait_ stays whole, so await_resume can still look at the other run after Enqueue has
  // emptied the run's own.
  run_->wait = wait_;
}

void Awaiting::await_resume() const {
  if (run_ && run_->wait.error) std::rethrow_exception(std::exchange(run_->wait.error, nullptr));
  if (wait_.other && wait_.other->error) std::rethrow_exception(wait_.other->error);
}

void Joining::await_suspend(Routine::Frame frame) {
  parent_ = &frame.promise();
  const Routine::Frame child = child_.Release();
  child.promise().run = parent_->run;
  // The run owns the child's frame from here; Resume sees the deeper stack and goes on with the
  // child.
  parent_->run->frames.push_back(child);
}

void Joining::await_resume() const {
  if (parent_->childError) std::rethrow_exception(std::exchange(parent_->childError, nullptr));
}

void RoutinePromise::HoldMemoryOf(const Component& component) {
  kept_ = const_cast<Component*>(&component);
  ++kept_->holds_;
}

RoutinePromise::~RoutinePromise() {
  if (kept_) --kept_->holds_;
}

Running Routines::Start(Component& host, Routine routine, std::string_view name) {
  const auto run = std::make_shared<Run>();
  run->name = name;
  // A refused run comes back already ended, and the unused frame is destroyed with the parameter.
  if (host.state_ & Component::Ended || !host.object || !host.object->IsActive()) {
    Log::Warning("no routine starts on the inactive {}", host.Describe());
    run->ended = true;
    return Running(run);
  }
  Runs& hosted = queues().byHost[&host];
  run->host = &host;
  run->placeAtHost = hosted.size();
  hosted.push_back(run);
  run->order = ++queues().started;
  run->frames.push_back(routine.Release());
  run->frames.back().promise().run = run.get();
  ++host.routines_;
  Continue(run);
  return Running(run);
}

void Routines::Continue(const std::shared_ptr<Run>& run) {
  if (run->ended) return;
  // A frame must not be destroyed while its code executes. Stop therefore just sets stopped when
  // it finds this flag set, and End follows below once Resume has returned.
  run->resumed = true;
  const bool waits = Resume(*run);
  run->resumed = false;
  if (waits && !run->stopped) {
    Enqueue(run);
  } else {
    End(run);
  }
}

// Runs the innermost frame until one waits. False when the outermost has ended.
bool Routines::Resume(Run& run) {
  while (!run.stopped) {
    const Routine::Frame frame = run.frames.back();
    const size_t depth = run.frames.size();
    frame.resume();
    if (!frame.done()) {
      if (run.frames.size() > depth) continue;  // it awaits a routine of its own
      return true;
    }
    // Taken out first, because the promise dies with its frame.
    const std::exception_ptr error = frame.promise().error;
    run.frames.pop_back();
    frame.destroy();
    if (run.frames.empty() || run.stopped) {
      run.error = error;
      return false;
    }
    // Null when the child ended well; otherwise Joining::await_resume raises it in the frame that
    // awaited the child.
    run.frames.back().promise().childError = error;
  }
  return false;
}

void Routines::Enqueue(const std::shared_ptr<Run>& run) {
  run->waitingSince = Time::frameCount;
  Queues& all = queues();
  switch (run->wait.kind) {
    case Wait::Kind::GameTime:
      if (run->wait.seconds > 0) {
        // Turns a duration into a point in time: 2 seconds asked for at 10.5 are due at 12.5.
        run->wait.seconds += Time::exactNow;
        return all.byGameTime.push(run);
      }
      run->wait.kind = Wait::Kind::NextFrame;
      break;
    case Wait::Kind::RealTime:
      if (run->wait.seconds > 0) {
        run->wait.seconds += Time::exactReal;
        return all.byRealTime.push(run);
      }
      run->wait.kind = Wait::Kind::NextFrame;
      break;
    case Wait::Kind::OtherRun: {
      const std::shared_ptr<Run> other = std::exchange(run->wait.other, nullptr);
      // While the other goes on, this run stands in its list and in no queue, until End moves it
      // to freed.
      return other->ended ? all.freed.push_back(run) : other->awaitedBy.push_back(run);
    }
    case Wait::Kind::EndOfFrame:
      return all.afterDrawing.push_back(run);
    case Wait::Kind::NextFrame:
    case Wait::Kind::Condition:
      break;
  }
  all.everyFrame.push_back(run);
}

void Routines::End(const std::shared_ptr<Run>& kept) {
  Run& run = *kept;
  if (run.ended) return;
  // Set before the frames go, so a destructor that stops this run again finds nothing left to do.
  run.ended = true;
  // Innermost first, so that everything is undone in the reverse order of doing.
  while (!run.frames.empty()) {
    const Routine::Frame frame = run.frames.back();
    run.frames.pop_back();
    frame.destroy();
  }
  if (run.error) Log::Failure(run.host->Describe(), run.error);
  ForgetAtHost(run);
  --run.host->routines_;
  for (auto& waiting : run.awaitedBy) queues().freed.push_back(std::move(waiting));
  run.awaitedBy.clear();
}

void Routines::Stop(const std::shared_ptr<Run>& run) {
  run->stopped = true;
  if (!run->resumed) End(run);
}

void Routines::StopAll(Component& host) {
  if (host.routines_ == 0) return;
  for (const auto& run : HostedBy(host)) Stop(run);
}

void Routines::StopNamed(Component& host, std::string_view name) {
  for (const auto& run : HostedBy(host)) {
    if (run->name == name) Stop(run);
  }
}

void Routines::Pass() {
  Queues& all = queues();
  // Conditions may start routines that enter everyFrame, so the list is taken out before it is
  // walked.
  Runs due, waiting = std::exchange(all.everyFrame, {});
  std::erase_if(waiting, [&](const std::shared_ptr<Run>& run) {
    // Ended runs leave the list too. One that began to wait in frame 120 stays until frame 121,
    // and its condition isn't tried before then.
    if (!run->ended && (run->waitingSince == Time::frameCount || !ConditionHolds(*run))) return false;
    due.push_back(run);
    return true;
  });
  // A condition may have started others.
  std::ranges::move(all.everyFrame, std::back_inserter(waiting));
  all.everyFrame = std::move(waiting);
  TakeDue(all.byGameTime, Time::exactNow, due);
  TakeDue(all.byRealTime, Time::exactReal, due);
  ContinueAll(std::move(due));
  CallDueInvokes();
}

void Routines::PassAfterDrawing() { ContinueAll(std::exchange(queues().afterDrawing, {})); }

void Routines::ContinueAll(Runs due) {
  Queues& all = queues();
  // Runs freed in one round continue in the next round of the same call, not a frame later.
  while (true) {
    std::move(all.freed.begin(), all.freed.end(), std::back_inserter(due));
    all.freed.clear();
    if (due.empty()) return;
    std::ranges::sort(due, {}, [](const auto& run) { return run->order; });
    for (const auto& run : due) Continue(run);
    due.clear();
  }
}

void Routines::StopEverything() {
  Queues& all = queues();
  while (!all.byHost.empty()) Stop(Runs(all.byHost.begin()->second).front());
  const std::uint64_t started = all.started;
  all = Queues();
  all.started = started;
}

void Routines::Invoke(Component& host, std::string_view operation, float delay, float repeatEvery) {
  queues().invokes.push_back(std::make_shared<Invoked>(
      Invoked{&host, std::string(operation), Time::exactNow + std::max(delay, 0.0f), repeatEvery}));
}

void Routines::CancelInvokes(Component& host, std::string_view operation) {
  for (const auto& invoke : queues().invokes) {
    // Just marked, because CallDueInvokes may be at work on them; it removes them at its end. An
    // empty operation cancels all of the host's.
    if (invoke->host == &host && (operation.empty() || invoke->operation == operation))
      invoke->cancelled = true;
  }
}

bool Routines::IsInvoking(const Component& host, std::string_view operation) {
  return std::ranges::any_of(queues().invokes, [&](const auto& invoke) {
    return invoke->host.Get() == &host && invoke->operation == operation && !invoke->cancelled;
  });
}

void Routines::CallDueInvokes() {
  // A copy: what is called may add others, which wait for the next pass.
  for (const auto& invoke : std::vector(queues().invokes)) {
    // Catches up on missed repeats: when due at 1.0 and repeated every 0.5, a pass at 2.1 calls
    // for 1.0, 1.5 and 2.0 and leaves 2.5.
    while (invoke->host && !invoke->cancelled && invoke->due <= Time::exactNow) {
      // Settled before the call, so a one-time invoke isn't repeated when its operation throws.
      invoke->cancelled = invoke->repeatEvery <= 0;
      invoke->due += invoke->repeatEvery;
      // The operation may end its own host; this then reads as none, and the log falls back on the
      // operation's name.
      const Ref<Component> host = invoke->host;
      try {
        if (!host->Call(invoke->operation)) Log::Warning("{} has no {}", host->Describe(), invoke->operation);
      } catch (...) {
        Log::Failure(host ? host->Describe() : invoke->operation, std::current_exception());
      }
    }
  }
  std::erase_if(queues().invokes, [](const auto& invoke) { return invoke->cancelled || !invoke->host; });
}
