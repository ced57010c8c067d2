/*
 * Checks the playing of animation clips: the events they fire, the pose they write, and what Play,
 * Stop, Rewind and Sample do to a clip's state. Most tests use a gun with a slide, whose position
 * shows the time of the clip, and a component that notes the events it is called for. Frames
 * advances the clips by fixed steps, mostly quarters and eighths of a second, which floats hold
 * exactly, so positions can be compared without a tolerance. Each clip keeps its time, speed,
 * weight and enabled flag in a ClipState, which the tests set directly.
 */
#include "engine/animation/Animation.h"
#include "support/SceneTest.h"

namespace {

using Words = std::vector<std::string>;

// Notes what the events of its object's clips call, and can meddle with the clips from within.
class Gun : public Component {
 public:
  Words heard;
  std::function<void()> meddle = [] {};

  void Note(std::string word) { heard.push_back(word); }
  void Eject() { heard.push_back("eject"); }
  void Meddle() {
    heard.push_back("meddle");
    meddle();
  }
  void LateFrame() override { slideInLateFrame = object->Find("Slide")->LocalPosition().z; }
  HAS_OPERATIONS(Gun)

  float slideInLateFrame = 0;
};
OPERATIONS(Gun, Note, Eject, Meddle)

// A slide that goes back by 1 m a second, with events at both ends and in the middle.
Shared<Clip> Cycle(float length = 1) {
  // The events are listed out of order on purpose: they must fire by their time, not by their
  // place in the list.
  return Shared<Clip>::Make(Clip{
      .name = "Cycle",
      .length = length,
      .parts = {{.path = "Slide", .positions = {{0, Zero}, {length, {0, 0, -length}}}}},
      .events = {{length, "Note", "end"}, {0, "Note", "start"}, {length / 2, "Eject"}},
  });
}

class ClipTest : public SceneTest {
 protected:
  // The first clip added becomes the default, which is why some tests call Play without a name.
  ClipTest() { clips->Add(Cycle()); }

  // Empties the list as it is read, so each check sees only the events since the last one.
  Words Heard() { return std::exchange(gun->heard, {}); }
  float Slide() const { return slide->LocalPosition().z; }

  // The order of these members matters, since each of the others is made from the object declared
  // first.
  Ref<SceneObject> object = NewObject("Gun");
  Ref<SceneObject> slide = NewObject("Slide", object);
  Ref<Gun> gun = object->Add<Gun>();
  Ref<Animation> clips = object->Add<Animation>();
};

// An event on the edge of a frame must fire neither twice nor not at all. At speed 10 a frame of
// 0.25 covers 2.5 lengths, yet without a loop it is one pass. At speed 8 it covers exactly two,
// and in a loop all events come twice. A clip started at 0.5 fires the event that stands there,
// but one with speed 0 does not even fire that at its start.
TEST_F(ClipTest, EachEventFiresOnceAPassHoweverLongTheFrame) {
  const Words forwards{"start", "eject", "end"}, backwards{"end", "eject", "start"};
  const Words twice{"start", "eject", "end", "start", "eject", "end"};
  const struct {
    std::string what;
    float from, speed;
    bool loops;
    double frame;
    int frames;
    Words heard;
  } cases[] = {
      {"many frames", 0, 1, false, 0.125, 8, forwards},
      {"frames that end on the events", 0, 1, false, 0.25, 4, forwards},
      {"one frame", 0, 10, false, 0.25, 1, forwards},
      {"a second frame is another pass only in a loop", 0, 10, false, 0.25, 3, forwards},
      {"backwards", 1, -1, false, 0.25, 4, backwards},
      {"backwards in one frame", 1, -10, false, 0.25, 1, backwards},
      {"two passes in one frame", 0, 8, true, 0.25, 1, twice},
      {"two passes in many frames", 0, 1, true, 0.125, 16, twice},
      {"from the middle", 0.5f, 1, false, 0.25, 4, {"eject", "end"}},
      {"standing still", 0, 0, false, 0.25, 4, {}},
  };
  for (const auto& row : cases) {
    ClipState& state = clips->State("Cycle");
    state.speed = row.speed;
    state.loops = row.loops;
    // Set before Play, which goes on from the time it finds.
    state.time = row.from;
    clips->Play("Cycle");
    Frames(row.frames, row.frame);
    EXPECT_EQ(Heard(), row.heard) << row.what;
    // The looping and the standing clip would otherwise still be playing when the next row begins.
    clips->Stop();
  }
}

TEST_F(ClipTest, AFinishedClipStandsAtItsStartAndLeavesThePose) {
  clips->Play();
  Frames(2, 0.25);
  EXPECT_EQ(Slide(), -0.5f);
  EXPECT_EQ(gun->slideInLateFrame, -0.5f) << "clips advance before the late callbacks";
  EXPECT_EQ(clips->State("Cycle").Progress(), 0.5f);
  Frames(2, 0.25);
  EXPECT_FALSE(clips->IsPlaying());
  EXPECT_EQ(clips->State("Cycle").time, 0);
  EXPECT_EQ(Slide(), -1);
  slide->SetLocalPosition({0, 0, 5});
  Frames();
  EXPECT_EQ(Slide(), 5) << "it writes the pose no more";
}

TEST_F(ClipTest, IsPlayingInTheFrameThatStartsItHoweverShortItIs) {
  clips->Add(Cycle(0.01f), "Short");
  clips->Play("Short");
  EXPECT_TRUE(clips->IsPlaying());
  Frames(1, 0.1);
  EXPECT_FALSE(clips->IsPlaying());
  EXPECT_EQ(Heard(), (Words{"start", "eject", "end"}));

  struct Starter : Component {
    void EveryFrame() override {
      // Plays only once; a new start in the second frame would hide that the clip has ended. The
      // clip lasts a tenth of the frame, yet the late callback of the frame that starts it must
      // still find it playing.
      if (!std::exchange(started, true)) object->Get<Animation>()->Play("Short");
    }
    void LateFrame() override { seen.push_back(object->Get<Animation>()->IsPlaying()); }
    bool started = false;
    std::vector<bool> seen;
  };
  const auto starter = object->Add<Starter>();
  Frames(2, 0.1);
  EXPECT_EQ(starter->seen, (std::vector{true, false}));
}

TEST_F(ClipTest, PlayingOneStopsTheOthersAndGoesOnFromWhereItStands) {
  clips->Add(Cycle(2), "Long");
  clips->Play("Cycle");
  Frames(1, 0.25);
  clips->Play("Long");
  EXPECT_FALSE(clips->IsPlaying("Cycle"));
  EXPECT_EQ(clips->State("Cycle").time, 0);
  Frames(2, 0.25);
  // Playing the clip that already plays does not restart it: two frames before and one after make
  // 0.75. Rewind below does set it back to 0, so one more frame leaves the slide at -0.25.
  clips->Play("Long");
  Frames(1, 0.25);
  EXPECT_EQ(clips->State("Long").time, 0.75f);
  clips->Rewind();
  EXPECT_TRUE(clips->IsPlaying("Long"));
  Frames(1, 0.25);
  EXPECT_EQ(Slide(), -0.25f);
  EXPECT_FALSE(clips->Play("Unknown"));
  EXPECT_TRUE(clips->IsPlaying("Long"));
  clips->Stop();
  EXPECT_FALSE(clips->IsPlaying());
  EXPECT_EQ(Slide(), -0.25f);
}

// Each row builds on the pose left by the one before. Full weight at 0.5 puts the slide at -0.5;
// half weight at 1 moves it half way from there to -1, which is -0.75. A weight of 0 or a disabled
// state changes nothing.
TEST_F(ClipTest, AClipCanBeSampledWithoutPlaying) {
  clips->Sample("Cycle", 0.75f);
  EXPECT_EQ(Slide(), -0.75f);
  ClipState& state = clips->State("Cycle");
  const struct {
    bool enabled;
    float weight, time, slide;
  } cases[] = {{true, 1, 0.5f, -0.5f}, {true, 0.5f, 1, -0.75f}, {true, 0, 0, -0.75f}, {false, 1, 0, -0.75f}};
  for (const auto& row : cases) {
    state.enabled = row.enabled;
    state.weight = row.weight;
    state.time = row.time;
    clips->Sample();
    EXPECT_EQ(Slide(), row.slide);
  }
  Frames();
  EXPECT_EQ(Heard(), Words{});
  state.weight = 0;
  clips->Play();
  Frames(1, 0.25);
  EXPECT_EQ(Slide(), -0.25f) << "playing gives a clip its full weight";
}

// Scale at 0.75 of 2 seconds is 1 + 2 * 0.375 = 1.75. Angles are blended as plain numbers, so a
// turn from 0 to 360 is at 270 by then, although both ends look the same. A time of 5 is held at
// the end of the clip, and a part whose path finds nothing is passed over.
TEST_F(ClipTest, CurvesMoveTurnAndScalePartsByPath) {
  NewObject("Bolt", slide);
  clips->Add(Shared<Clip>::Make(Clip{
      .name = "Turn",
      .length = 2,
      .parts = {{.path = "", .scales = {{0, One}, {2, {3, 3, 3}}}},
                {.path = "Slide/Bolt", .angles = {{0, Zero}, {1, {0, 0, 360}}, {2, {0, 90, 360}}}},
                {.path = "Not there", .positions = {{0, Zero}}}},
  }));
  clips->Sample("Turn", 0.75f);
  EXPECT_EQ(object->LocalScale(), Vector3(1.75f, 1.75f, 1.75f));
  EXPECT_EQ(object->Find("Slide/Bolt")->LocalAngles(), Vector3(0, 0, 270));
  clips->Sample("Turn", 5);
  EXPECT_EQ(object->Find("Slide/Bolt")->LocalAngles(), Vector3(0, 90, 0));
}

TEST_F(ClipTest, ClipsKeepTheirOrderAndCanBeGivenToAnotherObject) {
  clips->Add(Cycle(2), "Long");
  // A name already in use gets the new clip but keeps its place in the order.
  clips->Add(Cycle(3), "Cycle");
  EXPECT_EQ(clips->Names(), (Words{"Cycle", "Long"}));
  EXPECT_EQ(clips->State("Cycle").Length(), 3);
  clips->SetDefault("Long");

  const auto other = Instantiate(object)->Get<Animation>();
  EXPECT_EQ(other->DefaultName(), "Long");
  other->Add(clips->State("Long").clip, "Long_copy");
  // Removing the default makes the remaining clip the default. The list belongs to the copy, so
  // the original keeps its "Long".
  other->Remove("Long");
  EXPECT_EQ(other->Names(), (Words{"Cycle", "Long_copy"}));
  EXPECT_EQ(other->DefaultName(), "Cycle") << "one is always the default";
  EXPECT_EQ(clips->Names(), (Words{"Cycle", "Long"}));
  EXPECT_THROW(other->State("Long"), std::invalid_argument);
  other->Add(nullptr, "Missing");
  EXPECT_TRUE(Logged("no clip for the name \"Missing\""));
  EXPECT_FALSE(other->Has("Missing"));
}

// The event at 0.25 changes the clips while they are being advanced. After stopping, removing or
// pausing, "later" must not come; an exception is logged and the clip goes on.
TEST_F(ClipTest, EventsMayDoAnythingToTheClipThatFiresThem) {
  const auto clip = Cycle();
  clip->events = {{0.25f, "Meddle"}, {0.5f, "Note", "later"}};
  clips->Add(clip, "Meddling");
  const struct {
    std::string what;
    std::function<void()> meddle;
    Words heard;
  } cases[] = {
      {"stops it", [&] { clips->Stop(); }, {"meddle"}},
      {"removes it", [&] { clips->Remove("Meddling"); }, {"meddle"}},
      {"plays another", [&] { clips->Play("Cycle"); }, {"meddle", "start", "eject", "end"}},
      {"pauses it", [&] { clips->State("Meddling").enabled = false; }, {"meddle"}},
      {"fails", [] { throw std::runtime_error("jammed"); }, {"meddle", "later"}},
      {"adds clips",
       [&] {
         // Enough new clips to make a list grow while one of its entries is in use.
         for (int i = 0; i < 99; ++i) clips->Add(clip, std::to_string(i));
       },
       {"meddle", "later"}},
      {"destroys the object", [&] { DestroyNow(object); }, {}},
  };
  for (const auto& row : cases) {
    // Added anew for each row, because one row removes it and another leaves it paused half way.
    clips->Add(clip, "Meddling");
    clips->Play("Meddling");
    gun->meddle = row.meddle;
    Frames(8, 0.25);
    EXPECT_EQ(object ? Heard() : Words{}, row.heard) << row.what;
  }
  EXPECT_TRUE(Logged("jammed"));
}

// The first frame reaches the event at 0.25, which pauses the clip there. Playing on starts from
// exactly that time, and the event must not count as reached again.
TEST_F(ClipTest, APausedClipGoesOnWithoutRepeatingTheEventThatPausedIt) {
  const auto clip = Cycle();
  clip->events = {{0.25f, "Meddle"}};
  clips->Add(clip);
  gun->meddle = [this] { clips->State("Cycle").enabled = false; };
  clips->Play();
  Frames(2, 0.25);
  EXPECT_FALSE(clips->IsPlaying());
  clips->Play();
  Frames(1, 0.25);
  EXPECT_TRUE(clips->IsPlaying());
  EXPECT_EQ(Heard(), Words{"meddle"});
}

TEST_F(ClipTest, ATemplateCanPlayItsDefaultClipByItself) {
  // Set when the fixture's own object is long made, so it takes effect on the copy only.
  clips->playsByItself = true;
  const auto copy = Instantiate(object);
  EXPECT_TRUE(copy->Get<Animation>()->IsPlaying());
  copy->SetActive(false);
  Frames(1, 0.25);
  copy->SetActive(true);
  Frames(1, 0.25);
  EXPECT_EQ(copy->Find("Slide")->LocalPosition().z, -0.25f) << "it stands still while switched off";
}

}  // namespace
