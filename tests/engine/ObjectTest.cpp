/*
 * Checks the life of scene objects and their components: the order of callbacks, copying,
 * look-ups, messages, destruction and poses. Witness and Rebel components write their callbacks to
 * one global list, which the fixture clears before each test and Heard() empties as it reads.
 * Adding a component to an active object wakes and enables it at once, whereas the other callbacks
 * come as Frames() runs. Destroy() lets the current frame finish first, and DestroyNow() acts on
 * the spot.
 */
#include "support/SceneTest.h"

namespace {

std::vector<std::string> heard;

// Notes every callback with its object's name.
class Witness : public Component {
 public:
  // These three are set in the copying test, to show which references a copy turns to its own
  // parts.
  Ref<SceneObject> other;
  Ref<Witness> colleague;
  Ref<Component> uncopied;
  bool failsInWake = false;

  void Wake() override {
    Note("wake");
    // Throws after the note, so that the list shows the callback even when it fails.
    if (failsInWake) throw std::runtime_error("no luck");
  }
  void Enabled() override { Note("enabled"); }
  void FirstFrame() override { Note("first"); }
  void EveryFrame() override { Note("frame"); }
  void LateFrame() override { Note("late"); }
  void Disabled() override { Note("disabled"); }
  void Destroyed() override { Note("destroyed"); }

  void Ping() { Note("ping"); }
  void Take(int number) { Note("took " + std::to_string(number)); }
  // Two operations of one name: a message without a value calls this one, and one with a text
  // calls the other.
  void Either() { Note("nothing"); }
  void Either(std::string text) { Note(text); }
  void Fail() { throw std::runtime_error("failed"); }
  HAS_OPERATIONS(Witness)

 protected:
  void Note(const std::string& what) { heard.push_back(object->Name() + " " + what); }
};
OPERATIONS(Witness, Ping, Take, Either, Fail)

class LouderWitness : public Witness {
 public:
  // Hides the inherited Ping rather than overriding it, as that isn't virtual. Registering it
  // again makes a message by name reach this one.
  void Ping() { Note("PING"); }
  HAS_OPERATIONS(LouderWitness)
};
OPERATIONS(LouderWitness, Ping)

// Makes another witness as it wakes, and one more in its first frame.
class Founder : public Witness {
 public:
  void Wake() override {
    Note("wake");
    // Added while the parent is still waking, so the child comes before whatever is made after the
    // parent.
    NewObject("child", object)->Add<Witness>();
  }
  void FirstFrame() override {
    Note("first");
    NewObject("late", object)->Add<Witness>();
  }
};

class Singular : public Component {
  // A unique_ptr makes the component impossible to copy, which is what the copying test needs.
  std::unique_ptr<int> onlyOne;
};

// Notes its callbacks, and does something in one of them.
class Rebel : public Component {
 public:
  using Deed = void (*)(Rebel&);
  Rebel(std::string when, Deed deed) : when_(std::move(when)), deed_(deed) {}

  void Wake() override { Hear("wake"); }
  void Enabled() override { Hear("enabled"); }
  void FirstFrame() override { Hear("first"); }
  void PhysicsStep() override { Hear("step"); }
  void EveryFrame() override { Hear("frame"); }
  void LateFrame() override { Hear("late"); }
  void Disabled() override { Hear("disabled"); }
  void Destroyed() override { Hear("destroyed"); }

 private:
  void Hear(const std::string& callback) {
    // Keeps an index, since the deed may add further lines and the vector may move its memory. The
    // mark thus lands on the callback that did the deed, even if "disabled" and "destroyed" now
    // follow it.
    const size_t place = heard.size();
    heard.push_back(callback);
    if (callback != when_) return;
    deed_(*this);
    heard[place] += mark_;  // its memory is still there, whatever the deed was
  }

  std::string when_, mark_ = "!";
  Deed deed_;
};

class ObjectTest : public SceneTest {
 protected:
  ObjectTest() { heard.clear(); }

  static std::vector<std::string> Heard() { return std::exchange(heard, {}); }
};

using Words = std::vector<std::string>;

TEST_F(ObjectTest, CallbacksComeInOrderAndOnce) {
  const auto object = NewObject("a");
  object->Add<Witness>();
  EXPECT_EQ(Heard(), (Words{"a wake", "a enabled"}));
  Frames();
  EXPECT_EQ(Heard(), (Words{"a first", "a frame", "a late"}));
  object->SetActive(false);
  // Nothing is heard in this frame, and after the second activation there is neither a new wake
  // nor a new first frame.
  Frames();
  object->SetActive(true);
  EXPECT_EQ(Heard(), (Words{"a disabled", "a enabled"}));
  Destroy(object);
  // The object can still be used until the frame is over, and it gets that frame's callbacks
  // before it is disabled and destroyed.
  EXPECT_TRUE(object);
  Frames();
  EXPECT_EQ(Heard(), (Words{"a frame", "a late", "a disabled", "a destroyed"}));
  EXPECT_FALSE(object);
  EXPECT_THROW(object->Name(), MissingObject);
}

TEST_F(ObjectTest, FramesComeInOrderOfWakingEvenForThoseMadeMeanwhile) {
  NewObject("a")->Add<Founder>();
  NewObject("b")->Add<Witness>();
  Heard();
  Frames();
  // Each kind of callback runs through all components before the next kind begins. "late" is made
  // during a's first frame, wakes at once, and joins the end of the same round, behind b.
  EXPECT_EQ(Heard(), (Words{"a first", "late wake", "late enabled", "child first", "b first", "late first",
                            "a frame", "child frame", "b frame", "late frame",  //
                            "a late", "child late", "b late", "late late"}));
}

TEST_F(ObjectTest, AnInactiveObjectWakesWhenItIsFirstActivated) {
  const auto object = NewObject("a");
  object->SetActive(false);
  // Adding it to an inactive object leaves it asleep. The first activation wakes it although it is
  // disabled by then, and "enabled" and "first" wait until it is enabled itself.
  const auto witness = object->Add<Witness>();
  Frames();
  EXPECT_EQ(Heard(), Words{});
  witness->SetEnabled(false);
  object->SetActive(true);
  Frames();
  EXPECT_EQ(Heard(), (Words{"a wake"})) << "a disabled component wakes but gets no frames";
  witness->SetEnabled(true);
  Frames();
  EXPECT_EQ(Heard(), (Words{"a enabled", "a first", "a frame", "a late"}));
}

TEST_F(ObjectTest, ACopyIsBuiltWholeBeforeItWakesAndRefersToItself) {
  Ref<SceneObject> original;
  const auto outside = NewObject("Outside");
  {
    // While this lives, what is made doesn't wake. The original stays asleep after it too: it
    // can't be found, and the callbacks heard below are all the copy's.
    const World::Building building;
    original = NewObject("Gun");
    const auto part = NewObject("Part", original);
    const auto first = original->Add<Witness>();
    const auto second = part->Add<Witness>();
    first->other = part;
    first->colleague = second;
    second->other = original;
    // The failure in the copy's part is logged, and the part is enabled nevertheless.
    second->failsInWake = true;
    const auto hidden = NewObject("Hidden", original);
    hidden->SetActive(false);
    const auto third = hidden->Add<Witness>();
    third->other = outside;
    third->uncopied = hidden->Add<Singular>();
  }
  EXPECT_FALSE(Find("Gun"));
  // References within the copied tree lead to the copied parts, those to objects outside stay as
  // they were, and one to a component that can't be copied becomes empty.
  const auto copy = Instantiate(original, Vector3(1, 2, 3));
  EXPECT_EQ(Heard(), (Words{"Gun(Clone) wake", "Gun(Clone) enabled", "Part wake", "Part enabled"}));
  EXPECT_TRUE(Logged("no luck"));
  EXPECT_EQ(copy->Position(), Vector3(1, 2, 3));
  const auto part = copy->Find("Part");
  EXPECT_EQ(copy->Get<Witness>()->other, part);
  EXPECT_EQ(copy->Get<Witness>()->colleague, part->Get<Witness>());
  EXPECT_EQ(part->Get<Witness>()->other, copy);
  const auto hidden = copy->Find("Hidden");
  EXPECT_FALSE(hidden->IsActive());
  EXPECT_EQ(hidden->Get<Witness>()->other, outside);
  EXPECT_FALSE(hidden->Get<Witness>()->uncopied) << "rather than the original's";
}

TEST_F(ObjectTest, LookUpsFindActiveObjectsInHierarchyOrder) {
  const auto a = NewObject("A"), b = NewObject("B");
  // The X below B is made first, but look-ups go by the hierarchy, where A comes before B.
  const auto inB = NewObject("X", b), inA = NewObject("X", a);
  inA->Retag("Red");
  inB->Retag("Red");
  EXPECT_EQ(Find("X"), inA);
  EXPECT_EQ(Find("B/X"), inB);
  EXPECT_EQ(Find("/B"), b);
  EXPECT_FALSE(Find("/X"));
  EXPECT_FALSE(Find("x"));
  EXPECT_EQ(FindAllTagged("Red"), (std::vector{inA, inB}));
  // The object is still there until a frame ends, so this shows the look-up passing over one that
  // is leaving.
  Destroy(inA);
  EXPECT_EQ(Find("X"), inB) << "one that stays is preferred";
  a->SetActive(false);
  EXPECT_EQ(FindTagged("Red"), inB);
  // This search starts from the object itself, so it asks neither whether that is active nor
  // whether the found one is about to go.
  EXPECT_EQ(a->Find("X"), inA) << "a path from a known object finds inactive ones";
  b->Rename("C");
  EXPECT_EQ(Find("C/X"), inB);
}

TEST_F(ObjectTest, ComponentsAreFoundByTypeAndThoseThatStayArePreferred) {
  const auto a = NewObject("A"), b = NewObject("B"), below = NewObject("Below", a),
             next = NewObject("Next", a);
  // Added in another order than the expected one, so that the list below can only come from the
  // hierarchy.
  const auto last = b->Add<Witness>(), second = next->Add<Witness>();
  const Ref<Witness> first = below->Add<Witness>(), twin = below->Add<LouderWitness>();
  EXPECT_EQ(FindAll<Witness>(), (std::vector<Ref<Witness>>{first, twin, second, last}));
  EXPECT_EQ(a->GetBelow<Witness>(), first);
  // Both components are on the same object. The one that is leaving gives way to its twin, and
  // once the whole object is leaving, searches from outside go on to the next object.
  Destroy(first);
  EXPECT_EQ(below->Get<Witness>(), twin);
  Destroy(below);
  EXPECT_EQ(FindFirst<Witness>(), second);
  EXPECT_EQ(a->GetBelow<Witness>(), second);
  EXPECT_EQ(below->Get<Witness>(), twin) << "what leaves still works";
}

TEST_F(ObjectTest, MessagesReachWorkingComponentsByNameWithOneValue) {
  const auto parent = NewObject("p"), child = NewObject("c", parent), off = NewObject("off", parent);
  for (const auto& object : {parent, child, off}) object->Add<Witness>();
  off->SetActive(false);
  // A second witness on the parent that is disabled, so an answer from it would show as a doubled
  // word.
  parent->Add<Witness>()->SetEnabled(false);
  Heard();
  // Ping takes no value, so the 5 is dropped. A name that nobody knows is passed over without an
  // error.
  parent->Send("Ping", 5);
  parent->Send("Take", 2);
  parent->Send("Either");
  parent->Send("Either", "text");
  parent->Send("Unknown");
  EXPECT_EQ(Heard(), (Words{"p ping", "p took 2", "p nothing", "p text"}));
  child->Add<LouderWitness>();
  Heard();
  // Reaches the children too, but not the inactive one, which has a witness as well.
  parent->Broadcast("Ping");
  EXPECT_EQ(Heard(), (Words{"p ping", "c ping", "c PING"})) << "the own operation, not the inherited one";
  // Unlike a failing Wake, a failing operation throws through to the sender.
  EXPECT_THROW(parent->Send("Fail"), std::runtime_error);
}

TEST_F(ObjectTest, AComponentMayRemoveOrDisableItselfInAnyCallback) {
  const struct {
    const char* what;
    Rebel::Deed deed;
  } deeds[] = {
      {"disables itself", [](Rebel& rebel) { rebel.SetEnabled(false); }},
      {"removes itself", [](Rebel& rebel) { DestroyNow(Ref<Component>(&rebel)); }},
      {"destroys its object", [](Rebel& rebel) { DestroyNow(rebel.object); }},
      {"destroys what stands above", [](Rebel& rebel) { DestroyNow(rebel.object->Parent()); }},
  };
  const Words life{"wake", "enabled", "first", "step", "frame", "late", "disabled", "destroyed"};
  for (const auto& [what, deed] : deeds) {
    for (const std::string& when : life) {
      SCOPED_TRACE(when + ": " + what);
      const auto above = NewObject("above"), object = NewObject("object", above);
      object->Add<Rebel>(when, deed);
      // Gives the frame 0.02 seconds, enough for a physics step, so that each callback from wake
      // to late has had its turn.
      Frames(1, 0.02);
      if (when == "disabled" || when == "destroyed") {
        // These two don't come by themselves in a frame. This brings about "disabled", and
        // destroying what stands above brings "destroyed".
        object->SetActive(false);
      } else {
        // One more frame would show callbacks that still reach the component after its deed.
        Frames(1, 0.02);
      }
      DestroyNow(above);

      // All callbacks before the chosen one, that one with its mark, and then the end. For "first"
      // this is wake, enabled, first!, disabled, destroyed.
      Words expected(life.begin(), std::ranges::find(life, when));
      expected.push_back(when + "!");
      // Without having been enabled there is no "disabled", which is why a deed in "wake" leads
      // straight to "destroyed".
      if (when != "wake" && when != "disabled" && when != "destroyed") expected.push_back("disabled");
      if (when != "destroyed") expected.push_back("destroyed");
      EXPECT_EQ(Heard(), expected);
    }
  }
  Frames();
}

TEST_F(ObjectTest, TheEndCannotBeEscapedOrComeBeforeDisabling) {
  const auto object = NewObject("a");
  // Destroys the object while it is still switching its components off. The witness behind it must
  // nevertheless be disabled before it is destroyed.
  object->Add<Rebel>("disabled", [](Rebel& rebel) { DestroyNow(rebel.object); });
  object->Add<Witness>();
  Heard();
  object->SetActive(false);
  EXPECT_EQ(Heard(), (Words{"disabled!", "destroyed", "a disabled", "a destroyed"}));

  // Enabling itself again as it is being destroyed neither saves it nor brings another "enabled".
  const auto stubborn = NewObject()->Add<Rebel>("disabled", [](Rebel& rebel) { rebel.SetEnabled(true); });
  Heard();
  DestroyNow(Ref<Component>(stubborn));
  EXPECT_EQ(Heard(), (Words{"disabled!", "destroyed"}));

  const auto parent = NewObject(), child = NewObject("child", parent);
  // Leaves its parent in the last callback, and is gone with it all the same.
  child->Add<Rebel>("destroyed", [](Rebel& rebel) { rebel.object->SetParent(nullptr); });
  DestroyNow(parent);
  EXPECT_FALSE(child);
}

TEST_F(ObjectTest, AComponentCanLeaveAnObjectThatLivesOn) {
  const auto object = NewObject();
  const auto leaving = object->Add<Witness>();
  const auto staying = object->Add<Witness>();
  DestroyNow(leaving);
  EXPECT_EQ(object->GetAll<Witness>(), std::vector{staying});
}

TEST_F(ObjectTest, ReparentingKeepsTheWorldPose) {
  const auto a = NewObject("a"), b = NewObject("b");
  a->SetPosition({1, 2, 3});
  a->SetAngles({10, 20, 30});
  b->SetPosition({5, 5, 5});
  b->SetAngles({0, 90, 0});
  // To keep its world scale of 1 below a parent of scale 2, the other object needs a local scale
  // of a half.
  b->SetLocalScale({2, 2, 2});
  a->SetParent(b);
  EXPECT_LT(glm::distance(a->Position(), Vector3(1, 2, 3)), 1e-5f);
  EXPECT_LT(glm::distance(a->Angles(), Vector3(10, 20, 30)), 1e-3f);
  EXPECT_LT(glm::distance(a->Scale(), One), 1e-5f);
  // A parent can't be put below its own child, as that would close a circle.
  EXPECT_THROW(b->SetParent(a), std::invalid_argument);
}

TEST_F(ObjectTest, AnglesReadAsTheyWereWritten) {
  const auto parent = NewObject("p"), child = NewObject("c", parent);
  parent->SetAngles({0, 45, 0});
  child->SetAngles({100, 370, -10});
  // Angles are brought into one full turn, 370 to 10 and -10 to 350, but 100 stays as it is
  // instead of becoming an equal rotation with a pitch of 80.
  EXPECT_EQ(child->Angles(), Vector3(100, 10, 350));
  // Changing one angle of those just read must leave the others alone.
  child->SetAngles(WithY(child->Angles(), 20));
  EXPECT_EQ(child->Angles(), Vector3(100, 20, 350));
  parent->SetLocalPosition({1, 0, 0});
  EXPECT_EQ(child->Angles(), Vector3(100, 20, 350)) << "moving doesn't turn";
  // Turning the parent carries the child with it, so the angles written before no longer hold and
  // are worked out anew.
  parent->Turn({0, 90, 0});
  EXPECT_LT(AngleBetween(child->Rotation(), FromAngles({0, 90, 0}) * FromAngles({100, 20, 350})), 0.1f);
  EXPECT_NE(child->Angles(), Vector3(100, 20, 350));
  child->SetLocalAngles({100, 20, -10});
  EXPECT_EQ(child->LocalAngles(), Vector3(100, 20, 350));
}

TEST_F(ObjectTest, PosesTurnAndMeasureInTheirOwnAndTheWorldsAxes) {
  const auto near = [](Vector3 a, Vector3 b) { return glm::distance(a, b) < 1e-4f; };
  const auto parent = NewObject("parent"), child = NewObject("child", parent);
  parent->SetPosition({1, 0, 0});
  parent->SetAngles({0, 90, 0});
  parent->SetLocalScale({2, 2, 2});
  child->SetLocalPosition({0, 0, 1});
  // The parent's forward points along x and is doubled, so 1 ahead of it is 1 + 2 = 3. Its right
  // points along -z, which gives (1, 0, -2) below.
  EXPECT_TRUE(near(child->Position(), {3, 0, 0}));
  EXPECT_TRUE(near(parent->ToWorld({1, 0, 0}), {1, 0, -2}));
  EXPECT_TRUE(near(parent->ToLocal({1, 0, -2}), {1, 0, 0}));
  EXPECT_TRUE(near(parent->DirectionToWorld(Forward), Right)) << "turned, not scaled";
  EXPECT_TRUE(near(parent->DirectionToLocal(Right), Forward));
  child->LookAt({3, 5, 0});
  EXPECT_TRUE(near(child->ForwardDirection(), Up));
  child->SetAngles({90, 0, 0});  // looks down
  // Looking down, its own up axis lies along the world's forward, and a quarter turn about that
  // leads from down to right.
  child->Turn({0, 90, 0});
  EXPECT_TRUE(near(child->ForwardDirection(), Right)) << "about its own axis, which lies";
  child->TurnInWorld({0, 90, 0});
  EXPECT_TRUE(near(child->ForwardDirection(), -Forward));
  // Carries the position around the origin as well, from (3, 0, 0) to (0, 0, -3).
  child->TurnAround(Zero, Up, 90);
  EXPECT_TRUE(near(child->Position(), {0, 0, -3}));
}

}  // namespace
