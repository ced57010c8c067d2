/*
 * Checks coroutines that a component starts and that advance as frames pass. The routines of Host
 * append words to one shared list, and a test starts some, lets frames go by and compares the
 * words in order. Steps() empties the list as it reads, so an expectation covers what happened
 * since the last reading. The cases cover waiting, errors, stopping, the end of a host and calls
 * by name.
 */
#include "engine/time/Time.h"
#include "support/SceneTest.h"

namespace {

std::vector<std::string> steps;

// Lives in a coroutine's frame, so it logs its word both when the routine runs to its end and when
// it is destroyed while waiting.
struct OnExit {
  std::string word;
  ~OnExit() { steps.push_back(word); }
};

class Host : public Component {
 public:
  // The name is taken by value because a coroutine copies its parameters into its frame; a
  // reference to the caller's temporary string would dangle after the first wait.
  Routine Count(std::string name, int frames) {
    const OnExit exit{name + " undone"};
    for (int i = 0; i < frames; ++i) {
      steps.push_back(name + std::to_string(i));
      co_await NextFrame();
    }
  }
  Routine Outer() {
    steps.push_back("outer");
    co_await Count("inner", 1);
    steps.push_back("after");
  }
  Routine WaitSeconds(float seconds) {
    co_await Seconds(seconds);
    steps.push_back("waited");
  }
  Routine WaitReal(float seconds) {
    co_await RealSeconds(seconds);
    steps.push_back("waited really");
  }
  Routine Failing() {
    co_await NextFrame();
    throw std::runtime_error("broke");
  }
  Routine Awaiter(Running other) {
    try {
      co_await other;
      steps.push_back("went on");
    } catch (const std::runtime_error& error) {
      steps.push_back(error.what());
    }
  }
  // Ends its own host one way or another.
  Routine End(std::function<void(Host&)> deed) {
    // The deed takes the host away while this routine is running, and it can't be broken off
    // before it next waits. A started "ghost" would log "ghost0" at once, so its absence shows
    // that Start refused.
    deed(*this);
    steps.push_back("still running");
    Start(Count("ghost", 1));
    co_await NextFrame();
    steps.push_back("never");
  }
  Routine PassOn(Running other) { co_await other; }
  Routine Careful() {
    try {
      co_await PassOn(Start(Failing()));
    } catch (const std::runtime_error& error) {
      steps.push_back(std::string("caught ") + error.what());
    }
    co_await NextFrame();
    steps.push_back("went on");
  }
  Routine FailSwitchedOff() {
    object->SetActive(false);
    throw std::runtime_error("broke");
    // Never reached, but it makes this function a coroutine, so that the throw happens inside a
    // routine and not in a plain call.
    co_return;
  }
  Routine AwaitFailure() { co_await FailSwitchedOff(); }
  Routine Doubt() {
    try {
      // The first check comes as the wait begins and gives false; the second, a frame later,
      // throws out of this co_await.
      co_await Until(
          [checks = 0]() mutable { return ++checks > 1 ? throw std::runtime_error("no idea") : false; });
    } catch (const std::runtime_error& error) {
      steps.push_back(error.what());
    }
  }
  Routine Many() {
    for (int i = 0; i < 100000; ++i) co_await Nothing();
    steps.push_back("many");
  }
  Routine Nothing() { co_return; }
  Routine StartAnotherWhileChecking() {
    co_await Until([this, checks = 0]() mutable {
      if (++checks == 2) Start(Count("other", 2));
      return checks == 3;
    });
  }
  Routine Blink() {
    const OnExit exit{"blinked"};
    while (true) co_await NextFrame();
  }
  void Tick() { steps.push_back("tick"); }
  HAS_OPERATIONS(Host)
};
OPERATIONS(Host, Blink, Tick)

class RoutineTest : public SceneTest {
 protected:
  // Drops words left by an earlier test, whose unfinished routines may log as they are destroyed.
  RoutineTest() { steps.clear(); }
  static std::vector<std::string> Steps() { return std::exchange(steps, {}); }

  Ref<SceneObject> object = NewObject("host");
  Ref<Host> host = object->Add<Host>();
};

using Words = std::vector<std::string>;

TEST_F(RoutineTest, StartingRunsUpToTheFirstWait) {
  host->Start(host->Count("a", 2));
  EXPECT_EQ(Steps(), Words{"a0"});
  host->SetEnabled(false);
  Frames();
  EXPECT_EQ(Steps(), Words{"a1"}) << "a disabled component's routines go on";
  Frames();
  EXPECT_EQ(Steps(), Words{"a undone"});
}

TEST_F(RoutineTest, AnAwaitedRoutineIsPartOfTheOneThatAwaitsIt) {
  host->Start(host->Outer());
  Frames();
  EXPECT_EQ(Steps(), (Words{"outer", "inner0", "inner undone", "after"}));
  host->Start(host->Many());
  EXPECT_EQ(Steps(), Words{"many"}) << "without growing the stack";
}

TEST_F(RoutineTest, GameSecondsStandStillWithTheGameAndRealOnesDont) {
  Time::scale = 0;
  host->Start(host->WaitSeconds(0.5f));
  host->Start(host->WaitReal(0.5f));
  host->Start(host->Count("frame", 1));
  Frames(4, 0.2);
  EXPECT_EQ(Steps(), (Words{"frame0", "frame undone", "waited really"}));
  Time::scale = 1;
  // Two frames bring game time to 0.4 of the 0.5 seconds; the third makes it 0.6 and ends the
  // wait.
  Frames(2, 0.2);
  EXPECT_EQ(Steps(), Words{});
  Frames(1, 0.2);
  EXPECT_EQ(Steps(), Words{"waited"});
  host->Start(host->WaitSeconds(-1));
  Frames();
  EXPECT_EQ(Steps(), Words{"waited"});
}

TEST_F(RoutineTest, SwitchingTheHostOffEndsItsRoutinesInnermostFirst) {
  host->Start(host->Outer());
  Steps();
  object->SetActive(false);
  EXPECT_EQ(Steps(), Words{"inner undone"});
  const Running refused = host->Start(host->Count("b", 1));
  EXPECT_FALSE(refused.IsRunning());
  EXPECT_TRUE(Logged("no routine starts on the inactive"));
  // Not even "b undone" appears, as the body of a refused routine is never entered.
  EXPECT_EQ(Steps(), Words{});
}

TEST_F(RoutineTest, OneThatEndsItsHostRunsOnToItsNextWait) {
  const std::function<void(Host&)> deeds[] = {
      [](Host& host) { host.object->SetActive(false); },
      [](Host& host) { DestroyNow(Ref<Component>(&host)); },
      [](Host& host) { DestroyNow(host.object); },
  };
  for (const auto& deed : deeds) {
    const auto ending = NewObject("ending")->Add<Host>();
    const Running running = ending->Start(ending->End(deed));
    EXPECT_EQ(Steps(), Words{"still running"}) << "and nothing starts there";
    EXPECT_FALSE(running.IsRunning());
    Frames();
    EXPECT_EQ(Steps(), Words{});
  }
  host->Start(host->AwaitFailure());
  EXPECT_TRUE(Logged("broke"));
}

TEST_F(RoutineTest, AConditionThatFailsRaisesItsErrorInTheRoutine) {
  host->Start(host->Doubt());
  Frames();
  EXPECT_EQ(Steps(), Words{"no idea"});
}

TEST_F(RoutineTest, AnErrorReachesWhoeverAwaitsAndIsLoggedOnce) {
  const Running failing = host->Start(host->Failing()), other = host->Start(host->Failing());
  host->Start(host->Awaiter(failing));
  host->Start(host->PassOn(failing));
  host->Start(host->PassOn(other));
  Frames();
  EXPECT_EQ(Steps(), Words{"broke"});
  Log::Deliver();
  // One routine has two awaiters, and PassOn lets the error out again, yet the count stays at one
  // line for each routine that failed.
  EXPECT_EQ(std::ranges::count_if(log, [](const auto& line) { return line.find("broke") != line.npos; }), 2)
      << "once for each of the two";
  host->Start(host->Careful());
  Frames(2);
  EXPECT_EQ(Steps(), (Words{"caught broke", "went on"}));
}

TEST_F(RoutineTest, AllRunsCalledByNameAreStoppedByItAndWhoeverAwaitsOneGoesOn) {
  const auto other = NewObject("other");
  const Running endless = other->Add<Host>()->Start("Blink");
  other->Send("Blink");
  // Started from a Routine and not by name, so stopping "Blink" leaves it running.
  other->Get<Host>()->Start(other->Get<Host>()->Count("unnamed", 9));
  host->Start(host->Awaiter(endless));
  Frames();
  Steps();
  other->Get<Host>()->StopRoutines("Blink");
  Frames();
  EXPECT_EQ(Steps(), (Words{"blinked", "blinked", "unnamed2", "went on"}));
}

TEST_F(RoutineTest, ARoutineOutlivesTheObjectWhoseOperationItIs) {
  const auto other = NewObject("other");
  // The routine belongs to the host that started it, not to the object whose method it is. Count
  // can go on after that object is gone because it uses its parameters and locals, no members.
  host->Start(other->Add<Host>()->Count("kept", 2));
  Steps();
  DestroyNow(other);
  Frames();
  EXPECT_EQ(Steps(), Words{"kept1"});
}

TEST_F(RoutineTest, InvokesComeLaterAndRepeatUntilCancelled) {
  Time::scale = 0;
  host->Invoke("Tick", 0);
  EXPECT_EQ(Steps(), Words{});
  Frames();
  EXPECT_EQ(Steps(), Words{"tick"});
  Time::scale = 1;
  host->Invoke("Tick", 0.125f, 0.25f);
  // Ticks fall due at 0.125, 0.375 and 0.625 seconds, the last on the fifth frame. These fractions
  // are exact in binary, so rounding can't shift a tick.
  Frames(5, 0.125);
  EXPECT_EQ(Steps(), (Words{"tick", "tick", "tick"}));
  host->CancelInvokes("Tick");
  Frames(5, 0.1);
  EXPECT_EQ(Steps(), Words{});
}

TEST_F(RoutineTest, AConditionMayStartARoutine) {
  host->Start(host->StartAnotherWhileChecking());
  // The second check, in the first frame, starts "other", which logs "other0" at once and "other1"
  // a frame later.
  Frames(2);
  EXPECT_EQ(Steps(), (Words{"other0", "other1"}));
}

}  // namespace
