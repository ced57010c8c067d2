/*
 * Checks how one scene replaces another and how far a frame moves game time. The fixture registers
 * a scene whose builder makes three objects with a Riser each. Every Riser notes in the shared
 * woken list whether Last can already be found, so the list shows both the order of waking and
 * whether building was complete by then. A load that was asked for takes effect once Frames runs.
 */
#include "engine/object/Scenes.h"

#include "engine/time/Time.h"
#include "support/SceneTest.h"

namespace {

std::vector<std::string> woken;

class Riser : public Component {
 public:
  void Wake() override {
    woken.push_back(object->Name() + (Find("Last") ? " sees all" : " is alone"));
    if (object->Name() == "First") throw std::runtime_error("overslept");
  }
};

class ScenesTest : public SceneTest {
 protected:
  ScenesTest() {
    woken.clear();
    Scenes::Register("Two", [] {
      const auto first = NewObject("First");
      NewObject("Below", first)->Add<Riser>();
      first->Add<Riser>();
      NewObject("Last")->Add<Riser>();
    });
  }
};

TEST_F(ScenesTest, ASceneTakesTheOldOnesPlaceAtTheEndOfTheFrame) {
  const auto old = NewObject("Old"), kept = NewObject("Kept"), below = NewObject("BelowKept", kept);
  // Only the child is marked, yet its parent must stay with it.
  below->SurviveSceneLoads();
  Frames(10, 0.1);
  const auto loading = Scenes::LoadInBackground("Two");
  EXPECT_FALSE(loading->done);
  EXPECT_TRUE(old);
  Frames();
  EXPECT_TRUE(loading->done);
  EXPECT_EQ(Scenes::Present(), "Two");
  EXPECT_FALSE(old);
  EXPECT_TRUE(kept && below);
  EXPECT_EQ(woken, (std::vector<std::string>{"First sees all", "Below sees all", "Last sees all"}))
      << "in hierarchy order, all built before the first wakes, an error stopping nobody";
  EXPECT_TRUE(Logged("overslept"));
  EXPECT_EQ(Time::sinceScene, 0);
}

TEST_F(ScenesTest, AnUnknownSceneLeavesThePresentOne) {
  const auto old = NewObject("Old");
  Scenes::Load("Nowhere");
  Frames();
  EXPECT_TRUE(old);
  EXPECT_TRUE(Logged("there is no scene Nowhere"));
}

TEST_F(ScenesTest, AFrameMovesGameTimeOnByAThirdOfASecondAtMost) {
  const float before = Time::now, realBefore = Time::real;
  // One frame of 5 seconds adds 0.3 to game time but the full 5 to real time.
  Frames(1, 5);
  EXPECT_NEAR(Time::now - before, 0.3f, 1e-4f);
  EXPECT_NEAR(Time::real - realBefore, 5, 1e-4f);
  Time::scale = 0.5f;
  Frames(1, 0.2);
  EXPECT_NEAR(Time::frame, 0.1f, 1e-6f);
}

}  // namespace
