#include "engine/time/Time.h"
#include "support/SceneTest.h"

namespace {

std::vector<std::string> steps;

struct OnExit {
  std::string word;
  ~OnExit() { steps.push_back(word); }
};

class Host : public Component {
 public:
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
  Routine SwitchOff() {
    object->SetActive(false);
    steps.push_back("still running");
    co_await NextFrame();
    steps.push_back("never");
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
    while (true) co_await NextFrame();
  }
  void Tick() { steps.push_back("tick"); }
  OPERATIONS(Host, Blink, Tick)
};

class RoutineTest : public SceneTest {
 protected:
  RoutineTest() { steps.clear(); }
  static std::vector<std::string> Steps() { return std::exchange(steps, {}); }

  Ref<SceneObject> object = NewObject("host");
  Ref<Host> host = object->Add<Host>();
};

using Words = std::vector<std::string>;

TEST_F(RoutineTest, StartingRunsUpToTheFirstWait) {
  host->Start(host->Count("a", 2));
  EXPECT_EQ(Steps(), Words{"a0"});
  Frames();
  EXPECT_EQ(Steps(), Words{"a1"});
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
  Frames(4, 0.2);
  EXPECT_EQ(Steps(), Words{"waited really"});
  Time::scale = 1;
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
  EXPECT_EQ(Steps(), Words{});
}

TEST_F(RoutineTest, OneThatSwitchesOffItsHostRunsOnToItsNextWait) {
  const Running running = host->Start(host->SwitchOff());
  EXPECT_EQ(Steps(), Words{"still running"});
  EXPECT_FALSE(running.IsRunning());
}

TEST_F(RoutineTest, AnErrorReachesWhoeverAwaitsAndIsLoggedOnce) {
  const Running failing = host->Start(host->Failing());
  host->Start(host->Awaiter(failing));
  Frames();
  EXPECT_EQ(Steps(), Words{"broke"});
  Log::Deliver();
  EXPECT_EQ(std::ranges::count_if(log, [](const auto& line) { return line.find("broke") != line.npos; }), 1);
}

TEST_F(RoutineTest, WhoeverAwaitsOneThatIsCutShortGoesOn) {
  const auto other = NewObject("other");
  const Running endless = other->Add<Host>()->Start("Blink");
  host->Start(host->Awaiter(endless));
  Frames();
  EXPECT_EQ(Steps(), Words{});
  other->Get<Host>()->StopRoutines("Blink");
  Frames();
  EXPECT_EQ(Steps(), Words{"went on"});
}

TEST_F(RoutineTest, ARoutineOutlivesTheObjectWhoseOperationItIs) {
  const auto other = NewObject("other");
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
  Frames(5, 0.125);
  EXPECT_EQ(Steps(), (Words{"tick", "tick", "tick"}));
  host->CancelInvokes("Tick");
  Frames(5, 0.1);
  EXPECT_EQ(Steps(), Words{});
}

TEST_F(RoutineTest, AConditionMayStartARoutine) {
  host->Start(host->StartAnotherWhileChecking());
  Frames(2);
  EXPECT_EQ(Steps(), (Words{"other0", "other1"}));
}

}  // namespace
