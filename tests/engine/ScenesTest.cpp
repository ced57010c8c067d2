/*
 * Checks when scenes are swapped and in which order the steps of a frame come. Components write
 * words into one shared list as their methods are called, and the tests compare that list with the
 * expected sequence after running frames. The fixture clears the list and registers its scenes
 * anew for each test, since both outlive a single test. Loads are asked for first and take effect
 * in a later call of Frames.
 */
#include "engine/object/Scenes.h"

#include "engine/animation/Animation.h"
#include "support/SceneTest.h"

namespace {

using Words = std::vector<std::string>;

Words woken;

class Riser : public Component {
 public:
  void Wake() override {
    woken.push_back(object->Name() + (Find("Last") ? " sees all" : " is alone"));
    // Thrown after the note is written, so First still appears in the list while the tests check
    // that the others wake all the same.
    if (object->Name() == "First") throw std::runtime_error("overslept");
  }
  void Destroyed() override { woken.push_back("destroyed"); }
};

// Notes the steps of its first frame. In the middle of it, it destroys something and asks for another scene.
class Chronicler : public Component {
 public:
  void Note(std::string step) { woken.push_back(step); }
  // The routine starts here but waits for the next frame at once, so its first note comes after
  // those of the frame's earlier steps.
  void Wake() override { Start(Wait()); }
  void FirstFrame() override {
    Note("first frame");
    Invoke("Remind", 0);
    object->Get<Animation>()->Play("Tick");
  }
  void PhysicsStep() override { Note("physics step"); }
  void EveryFrame() override { Note("every frame"); }
  void LateFrame() override { Note("late frame"); }
  void Remind() { Note("invoke"); }
  Routine Wait() {
    co_await NextFrame();
    Note("routine");
    Scenes::Load("Two");
    // Old is only marked here: its "destroyed" is noted after the late frame, just before the new
    // scene wakes.
    Destroy(Find("Old"));
    co_await EndOfFrame();
    Note("after drawing");
  }
  HAS_OPERATIONS(Chronicler)
};
// Remind is reached by its name through Invoke, and Note through the clip event, so both have to
// be listed here.
OPERATIONS(Chronicler, Note, Remind)

// Asks for the next scene as this one wakes, and does away with itself.
class Hasty : public Component {
 public:
  void Wake() override {
    Scenes::Load("Two");
    Destroy(object);
  }
  void FirstFrame() override { woken.push_back("late"); }
};

class Littering : public Component {
 public:
  void Destroyed() override { NewObject("Litter"); }
};

class ScenesTest : public SceneTest {
 protected:
  ScenesTest() {
    woken.clear();
    Scenes::Register("Passing", [] { NewObject("Hasty")->Add<Hasty>(); });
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
  below->SurviveSceneLoads();
  // Lets a second of scene time pass, so that the 0 at the end shows a real reset.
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

TEST_F(ScenesTest, AFrameHasItsOrder) {
  const auto object = NewObject("Chronicler");
  // Without this the new scene would remove the object before its routine could note "after
  // drawing".
  object->SurviveSceneLoads();
  object->Add<Animation>()->Add(
      Shared<Clip>::Make(Clip{.name = "Tick", .length = 1, .events = {{0, "Note", "clip event"}}}));
  object->Add<Chronicler>();
  NewObject("Old")->Add<Riser>();
  // Drops what the Riser on Old noted while the test was being set up.
  woken.clear();
  Frames(1, 0.02);
  EXPECT_EQ(woken, (Words{"first frame", "physics step", "every frame", "routine", "invoke", "clip event",
                          "late frame", "destroyed", "First sees all", "Below sees all", "Last sees all",
                          "after drawing"}));
}

TEST_F(ScenesTest, ASceneMayAskForTheNextOneAsItWakes) {
  // Its Destroyed makes a new object while the old scene is being cleared, and that one must go as
  // well.
  NewObject()->Add<Littering>();
  const auto overtaken = Scenes::LoadInBackground("Two");
  Scenes::Load("Passing");
  Frames();
  EXPECT_TRUE(overtaken->done) << "or somebody would wait for it for ever";
  EXPECT_EQ(Scenes::Present(), "Passing");
  EXPECT_TRUE(World::Roots().empty()) << "what was made on the way out, or went as it woke, is gone";
  Frames();
  EXPECT_EQ(Scenes::Present(), "Two");
  // The three Risers of Two make three notes; a first frame of the destroyed Hasty would add
  // "late" as a fourth.
  EXPECT_EQ(woken.size(), 3u) << "no first frame for what had gone";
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
  Frames(1, 5);
  EXPECT_NEAR(Time::now - before, 0.3f, 1e-4f);
  EXPECT_NEAR(Time::real - realBefore, 5, 1e-4f);
  Time::scale = 0.5f;
  Frames(1, 0.2);
  EXPECT_NEAR(Time::frame, 0.1f, 1e-6f);
}

TEST_F(ScenesTest, ALoadInTheBackgroundPreparesTheSceneStepByStep) {
  // Old is still there while the steps run, because the present scene stays until the new one is
  // built.
  const auto step = [] { woken.push_back(Find("Old") ? "step" : "too late"); };
  const auto failing = [] { throw std::runtime_error("mislaid"); };
  Scenes::Register("Large", [] { woken.push_back("built"); }, {step, failing, step});
  NewObject("Old");
  const auto loading = Scenes::LoadInBackground("Large");
  std::vector<float> progress;
  while (!loading->done) {
    Frames();
    progress.push_back(loading->progress);
  }
  // Three steps and the building make four equal parts, one for each frame. The failing step is
  // logged and still counts, so progress reaches 0.5 after it.
  EXPECT_EQ(progress, (std::vector{0.25f, 0.5f, 0.75f, 1.0f}));
  EXPECT_EQ(woken, (Words{"step", "step", "built"}));
  EXPECT_TRUE(Logged("mislaid"));

  woken.clear();
  // A plain load leaves the preparing steps out and goes straight to building.
  Scenes::Load("Large");
  Frames();
  EXPECT_EQ(woken, Words{"built"});
}

}  // namespace
