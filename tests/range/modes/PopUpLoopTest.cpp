/*
 * Plays the first pistol event target by target and checks when the run goes on to the next: once
 * the present target and its companions are down, or when the time is up. Begin opens the event,
 * lets the test rearrange the layout and then starts the run, so the loop meets the changed layout
 * from its first frame. Shoot drops a target directly, without a ray or the scoring, and WaitFor
 * runs frames until a given position is reached.
 */
#include "range/display/RangeDisplay.h"
#include "support/RangeTest.h"

namespace {

class PopUpLoopTest : public RangeTest {
 protected:
  // The first event for pistols, with other kinds of targets where the test wants them.
  void Begin(const std::function<void(RangeLayout&)>& arrange = [](RangeLayout&) {}) {
    OpenEvent(Ladders::ladder_Default_Pistol, 0);
    // Set before the layout is rearranged, because the tests' functions call Target, which reads
    // it.
    range = Range();
    arrange(range->layout);
    BeginRun();
  }

  static std::vector<Ref<TargetHandler>> CopiesOf(const Ref<TargetHandler>& target, int number) {
    std::vector<Ref<TargetHandler>> copies;
    for (int i = 0; i < number; ++i) {
      // A copy stands under the same parent as its model, but it's in none of the layout's lists
      // until the test puts it there.
      copies.push_back(Instantiate(target->object, target->object->Parent())->Get<TargetHandler>());
    }
    return copies;
  }

  Ref<TargetHandler> Target(int number) const {
    return range->layout.liveTargets.at(static_cast<size_t>(number));
  }
  static void Shoot(const Ref<TargetHandler>& target) {
    target->Start(target->TargetDrop(TargetFallingState::Falling_Destroyed));
  }

  const RangeRun& Run() const { return range->run; }
  bool WaitFor(int position) {
    return FramesUntil([&] { return Run().currentProgress == position; }, 10);
  }

  Ref<RangeState> range;
};

TEST_F(PopUpLoopTest, TheNextTargetRisesWhenThePresentOneIsDownOrItsTimeIsUp) {
  // Half a second passes before the run starts, which shifts it against the whole seconds looked
  // at below.
  Begin([](RangeLayout&) { Frames(30); });
  EXPECT_TRUE(Target(0)->isReady);
  Frames(30);
  EXPECT_FALSE(Target(1)->object->IsActive());
  Shoot(Target(0));
  Frames();
  EXPECT_TRUE(Target(1)->isReady);
  EXPECT_EQ(Run().targetsMissed, 0);

  const float rose = Time::now, upTime = range->layout.targetUpTime;
  ASSERT_TRUE(WaitFor(2));
  // Targets change on a whole second, so one may lose up to a second of its time. If it rose at
  // 3.4 with 3 seconds to stand, it would go down at 6, after 2.6 seconds.
  EXPECT_GT(Time::now - rose, upTime - 1);
  EXPECT_LE(Time::now - rose, upTime + 0.1f);
  EXPECT_FALSE(Target(1)->isReady);
  EXPECT_EQ(Run().targetsMissed, 1);
  EXPECT_LT(Time::now - std::floor(Time::now), 0.05f) << "a whole second";
}

TEST_F(PopUpLoopTest, CompanionsRiseOneByOneAndOnlyThoseStillUpAreMissed) {
  Begin([this](RangeLayout& layout) {
    layout.multiTargetSequence = {layout.currentRangeSequence[0]};
    layout.multiLiveTargets = CopiesOf(Target(0), 4);
  });
  const auto& companions = range->layout.multiLiveTargets;
  const std::string start = Menu<RangeDisplay>()->timeCountGUI->Text();
  Frames(30);
  EXPECT_EQ(Menu<RangeDisplay>()->timeCountGUI->Text(), start) << "the clock waits for them";
  EXPECT_TRUE(companions[0]->isReady);
  EXPECT_FALSE(companions[1]->isReady);
  // Companions follow one another at half a second: the first is up by frame 30, the second by
  // frame 60.
  Frames(30);
  EXPECT_TRUE(companions[1]->isReady);
  EXPECT_FALSE(companions[2]->isReady);
  Shoot(Target(0));
  Frames(30);
  // The main target is down, yet the run stays at its position while companions stand.
  EXPECT_EQ(Run().currentProgress, 0);
  // Despite its name, the field holds a moment and not a span. The wait ends a tenth of a second
  // before it.
  ASSERT_TRUE(
      FramesUntil([&] { return Time::now > static_cast<float>(Run().timeSinceLastPopup) - 0.1f; }, 10));
  Shoot(companions[0]);  // it still falls when the time is up
  ASSERT_TRUE(WaitFor(1));
  // The first companion is still falling and isn't counted; the second, which nobody touched, is.
  EXPECT_EQ(Run().targetsMissed, 1);
}

TEST_F(PopUpLoopTest, ACivilianMayBeLeftStanding) {
  Begin([](RangeLayout& layout) { layout.civTargetSequence = {layout.currentRangeSequence[0]}; });
  EXPECT_TRUE(Run().isTargetCivilian);
  ASSERT_TRUE(WaitFor(1));
  EXPECT_FALSE(Run().isTargetCivilian);
  EXPECT_FALSE(Target(0)->isReady);
  EXPECT_EQ(Run().targetsMissed, 0);
}

TEST_F(PopUpLoopTest, AHostageIsFreeOnceTheCaptorIsDown) {
  Begin([this](RangeLayout& layout) {
    layout.hostageTargetSequence = {layout.currentRangeSequence[1]};
    layout.hostageLiveTargets = CopiesOf(Target(0), 2);
    // The captor knows its hostage by name, so the name has to be that of the copy in the list.
    Target(1)->hostageTargetName = layout.hostageLiveTargets[0]->object->Name();
  });
  const auto hostage = range->layout.hostageLiveTargets[0];
  EXPECT_FALSE(hostage->isReady);
  Shoot(Target(0));
  Frames();
  EXPECT_TRUE(hostage->isReady);
  EXPECT_FALSE(Run().announceHeadshots) << "nobody cheers beside a hostage";
  Shoot(Target(1));
  Frames(20);
  // The run has already gone on to the next target while the hostage still stands.
  EXPECT_EQ(Run().currentProgress, 2);
  EXPECT_TRUE(hostage->isReady);  // it takes a moment to see that it is safe
  Frames(30);
  EXPECT_FALSE(hostage->isReady);
  EXPECT_EQ(Run().targetsMissed, 0);
}

TEST_F(PopUpLoopTest, ARunEndsEarlyForThreeHostagesForAHurtPlayerAndForTheClock) {
  Begin();
  range->run.hostagesShot = 2;
  Frames(5);
  EXPECT_FALSE(Run().rangeIsEnding);
  range->run.hostagesShot = 3;
  Frames();
  EXPECT_TRUE(Run().rangeIsEnding);

  // The run before has to be ended before Begin can open the event again.
  Range<RunLifecycle>()->EndRunEarly();
  Begin([](RangeLayout& layout) { layout.shootyTargetSequence = {29}; });
  range->run.playerHealth = 0;
  Frames();
  EXPECT_TRUE(Run().rangeIsEnding && Run().playerDied);

  Range<RunLifecycle>()->EndRunEarly();
  Begin([](RangeLayout& layout) {
    layout.isCountDownTimer = true;
    layout.rangeEndTime = 12;
  });
  Frames(11 * 60);
  EXPECT_TRUE(Target(0)->isReady && !Run().rangeIsEnding);  // against the clock, a target waits
  // Together with the 11 seconds before, this makes 730 frames, or about 12.2 seconds, just past
  // the limit of 12.
  Frames(70);
  EXPECT_TRUE(Run().rangeIsEnding && Run().timeRanOut);
}

}  // namespace
