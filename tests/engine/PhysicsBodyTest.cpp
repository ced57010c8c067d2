/*
 * Runs rigid bodies and colliders through physics steps of 0.02 s and compares places, speeds and
 * callbacks with values worked out by hand. Seconds() makes frames as long as a step, so a test
 * knows how many steps it gets. Listener components write what they are told into one list shared
 * by the whole file, which Heard() hands over and empties. Wide tolerances stand where the exact
 * result depends on how the steps add up.
 */
#include "engine/math/Numbers.h"
#include "engine/physics/BoxCollider.h"
#include "engine/physics/MeshCollider.h"
#include "engine/physics/RigidBody.h"
#include "engine/physics/SphereCollider.h"
#include "engine/time/Time.h"
#include "support/SceneTest.h"

namespace {

// Outlives the single tests, so the fixture clears it before each one.
std::vector<std::string> heard;

class Listener : public Component {
 public:
  bool destroysItself = false;

  void ContactBegan(const Contact& contact) override {
    // The small addition keeps a height just below zero from being printed as "-0.0".
    heard.push_back(fmt::format("{} bumped into {} at {:.1f}", object->Name(), contact.other->object->Name(),
                                contact.point.y + 0.001f));
    // Comes last because this listener goes together with its object.
    if (destroysItself) DestroyNow(object);
  }
  void TriggerEntered(Ref<Collider> other) override { Note("met", other); }
  void TriggerLeft(Ref<Collider> other) override { Note("left", other); }

 private:
  void Note(std::string_view what, Ref<Collider> other) {
    heard.push_back(fmt::format("{} {} {}", object->Name(), what, other->object->Name()));
  }
};

Ref<SceneObject> NewBox(std::string_view name, Vector3 position, Vector3 size = One) {
  const auto object = NewObject(name);
  object->SetPosition(position);
  object->Add<BoxCollider>()->SetSize(size);
  return object;
}

Ref<RigidBody> NewBody(std::string_view name, Vector3 position, Vector3 size = One) {
  return NewBox(name, position, size)->Add<RigidBody>();
}

class PhysicsBodyTest : public SceneTest {
 protected:
  PhysicsBodyTest() { heard.clear(); }

  // One frame per step: 0.5 s are 25 frames. Rounding keeps a product slightly below a whole
  // number from losing a frame.
  static void Seconds(float seconds) { Frames(RoundHalfEven(seconds * 50), 0.02); }
  static std::vector<std::string> Heard() { return std::exchange(heard, {}); }
};

using Words = std::vector<std::string>;

TEST_F(PhysicsBodyTest, BodiesOfAnyShapeFallLandAndStay) {
  const auto floor = NewBox("floor", {0, -0.5f, 0}, {50, 1, 50});
  const auto mesh = NewObject("mesh"), pair = NewObject("pair"), upperHalf = NewObject("upper half", pair);
  mesh->Add<MeshCollider>()->SetSurface(Mesh::Box());
  // The pair is two boxes of half height, one on the body's object and one on a child. Together
  // they fill a unit cube, so it must come to rest at the same height as the others.
  pair->Add<BoxCollider>()->SetSize({1, 0.5f, 1});
  pair->Get<BoxCollider>()->SetCentre({0, -0.25f, 0});
  upperHalf->SetLocalPosition({0, 0.25f, 0});
  upperHalf->Add<BoxCollider>()->SetSize({1, 0.5f, 1});
  const auto ball = NewObject("ball");
  ball->Add<SphereCollider>();
  const std::vector<Ref<SceneObject>> all{NewBox("box", Zero), ball, mesh, pair};
  for (size_t i = 0; i < all.size(); ++i) {
    // Three apart, so that they don't touch one another.
    all[i]->SetPosition({static_cast<float>(i) * 3, 5, 0});
    all[i]->Add<RigidBody>();
  }
  Seconds(0.5f);
  for (const auto& object : all) {
    // After half a second of free fall: 9.81 * 0.5 = 4.9 m/s, and 9.81 * 0.25 / 2 = 1.23 m.
    EXPECT_NEAR(object->Get<RigidBody>()->velocity.y, -4.9f, 0.1f) << object->Name();
    EXPECT_NEAR(object->Position().y, 5 - 1.23f, 0.15f) << object->Name();
  }
  Seconds(6);
  // The floor's top is at 0 and all four are 1 high, so their centres rest at 0.5.
  for (const auto& object : all) EXPECT_NEAR(object->Position().y, 0.5f, 0.01f) << object->Name();
  // They have lain still for a while, and must start to fall again although nothing touches them.
  DestroyNow(floor);
  Seconds(0.5f);
  for (const auto& object : all)
    EXPECT_LT(object->Position().y, -0.5f) << object->Name() << " notices that the floor has gone";
}

TEST_F(PhysicsBodyTest, StepsFollowGameTime) {
  class Counter : public Component {
   public:
    int steps = 0;
    void PhysicsStep() override { ++steps; }
  };
  const auto counter = NewObject()->Add<Counter>();
  const auto stepsIn = [&](int frames, double seconds) {
    counter->steps = 0;
    Frames(frames, seconds);
    return counter->steps;
  };
  // One second in steps of 0.02 s.
  EXPECT_EQ(stepsIn(60, 1.0 / 60), 50);
  // 0.3 / 0.02 = 15; the rest of the five seconds is dropped.
  EXPECT_EQ(stepsIn(1, 5), 15) << "a frame moves game time on by 0.3 s at most";
  Time::scale = 0;
  EXPECT_EQ(stepsIn(5, 0.1), 0);
  // The scale is global and would stop the tests that follow.
  Time::scale = 1;
}

TEST_F(PhysicsBodyTest, ForcesActForAStepAndImpulsesAtOnce) {
  struct Case {
    const char* name;
    void (*push)(RigidBody&);
    Vector3 velocity, spin;
  };
  // A ball of 2 kg and 0.5 m radius, turned to the right, so that its own z axis is the world's x axis.
  const float inertia = 0.4f * 2 * 0.25f;
  // A force of 100 acts for one step: 100 * 0.02 / 2 kg = 1 m/s, while an impulse of 4 gives 4 / 2
  // = 2 at once. An explosion weakens with the distance to the ball's surface: from -1.5 that is 1
  // of a radius of 2, which leaves half. From -3 it is 2.5, too far. A radius of 0 sets no limit.
  // Raised by 4, the push comes along (3, 4) / 5 = (0.6, 0.8).
  const Case cases[] = {
      {"force", [](RigidBody& body) { body.AddForce({0, 0, 100}); }, {0, 0, 1}, Zero},
      {"own force", [](RigidBody& body) { body.AddForce({0, 0, 100}, Axes::Own); }, {1, 0, 0}, Zero},
      {"impulse", [](RigidBody& body) { body.AddImpulse({0, 4, 0}); }, {0, 2, 0}, Zero},
      {"own torque",
       [](RigidBody& body) { body.AddTorque({0, 0, 10}, Axes::Own); },
       Zero,
       {glm::degrees(10 * Physics::StepLength / inertia), 0, 0}},
      {"kinematic", [](RigidBody& body) { body.isKinematic = true, body.AddForce(Up), body.AddImpulse(Up); },
       Zero, Zero},
      {"explosion everywhere", [](RigidBody& body) { body.AddExplosion(100, {-90, 0, 0}); }, {1, 0, 0}, Zero},
      {"explosion nearby",
       [](RigidBody& body) { body.AddExplosion(100, {-1.5f, 0, 0}, 2); },
       {0.5f, 0, 0},
       Zero},
      {"explosion too far", [](RigidBody& body) { body.AddExplosion(100, {-3, 0, 0}, 2); }, Zero, Zero},
      {"explosion from below",
       [](RigidBody& body) { body.AddExplosion(100, {-3, 0, 0}, 0, 4); },
       {0.6f, 0.8f, 0},
       Zero},
  };
  for (const Case& test : cases) {
    const auto object = NewObject();
    object->Add<SphereCollider>();
    object->SetAngles({0, 90, 0});
    const auto body = object->Add<RigidBody>();
    body->mass = 2;
    body->angularDrag = 0;
    body->usesGravity = false;
    test.push(*body);
    // Five steps, so a force that went on acting after the first would give five times the speed.
    Seconds(0.1f);
    EXPECT_LT(glm::distance(body->velocity, test.velocity), 1e-3f) << test.name;
    if (test.spin != Zero) EXPECT_LT(glm::distance(body->spin, test.spin), 0.5f) << test.name;
    // The tolerance admits four or five steps of movement, 0.08 to 0.1 s.
    EXPECT_NEAR(object->Position().x, test.velocity.x * 0.09f, 0.011f) << test.name;
    // The next ball starts at the same place.
    DestroyNow(object);
  }
}

TEST_F(PhysicsBodyTest, ASmallThingSpinsNoFasterThanCanBeSeen) {
  const auto body = NewBody("case", Zero, {0.01f, 0.01f, 0.03f});
  body->AddTorque({200, 300, 300}, Axes::Own);
  Seconds(0.1f);
  // The limit holds for the length of the whole spin, in degrees a second, not for each axis.
  EXPECT_NEAR(glm::length(body->spin), 400, 10);
}

TEST_F(PhysicsBodyTest, TheGameMayPlaceABodyWhileItFalls) {
  const auto free = NewBody("free", {0, 0, 0}), steered = NewBody("steered", {5, 0, 0});
  for (int i = 0; i < 60; ++i) {
    // Sets x but reads y back, so the fall worked out by physics must survive being placed in each
    // frame.
    steered->object->SetPosition(WithX(steered->object->Position(), 5 + static_cast<float>(i) * 0.1f));
    steered->object->SetAngles({0, static_cast<float>(i), 0});
    Frames();
  }
  // The last round has i = 59: 5 + 5.9 = 10.9.
  EXPECT_NEAR(steered->object->Position().x, 10.9f, 1e-4f);
  EXPECT_NEAR(steered->object->Position().y, free->object->Position().y, 0.05f);
  EXPECT_LT(free->object->Position().y, -4);
  steered->object->SetPosition({0, 100, 0});
  // After a second's fall the body has nearly 10 m/s, which would carry it some 0.16 m in the next
  // frame, far beyond the tolerance.
  steered->velocity = Zero;
  EXPECT_EQ(steered->object->Position(), Vector3(0, 100, 0));
  Frames();
  EXPECT_NEAR(steered->object->Position().y, 100, 0.01f);
}

TEST_F(PhysicsBodyTest, AKinematicBodyCarriesOthersUntilItIsSwitched) {
  const auto lift = NewBody("lift", Zero, {3, 1, 3}), load = NewBody("load", {0, 1, 0});
  lift->isKinematic = true;
  // A hundred moves of 0.02 lift it by 2, and the load has to stay 1 above it, half a box each.
  for (int i = 0; i < 100; ++i) {
    lift->object->MoveInWorld({0, 0.02f, 0});
    Seconds(0.02f);
  }
  EXPECT_NEAR(lift->object->Position().y, 2, 1e-4f);
  EXPECT_NEAR(load->object->Position().y, 3, 0.05f);
  // Now the lift falls as well, from 2 by about 4.9 m in a second, and the load follows.
  lift->isKinematic = false;
  Seconds(1);
  EXPECT_LT(lift->object->Position().y, -1);
  EXPECT_LT(load->object->Position().y, 0);
}

TEST_F(PhysicsBodyTest, BothSidesHearOfAContactOnce) {
  NewBox("floor", {0, -0.5f, 0}, {20, 1, 20})->Add<Listener>();
  const auto body = NewBody("barrel", {0, 1, 0});
  const auto lid = NewBox("lid", {3, 1, 0});
  // The lid has no body of its own and becomes a second collider of the barrel's body.
  lid->SetParent(body->object);
  body->object->Add<Listener>();
  Seconds(3);
  const Words words = Heard();
  // The body's listener hears of both colliders, while the floor hears of each by its own name.
  // That makes four notes, and lying there for the rest of the three seconds adds none.
  EXPECT_EQ(std::ranges::count(words, "barrel bumped into floor at 0.0"), 2)
      << "with itself and with its lid";
  EXPECT_EQ(std::ranges::count(words, "floor bumped into barrel at 0.0"), 1);
  EXPECT_EQ(std::ranges::count(words, "floor bumped into lid at 0.0"), 1);
  EXPECT_EQ(words.size(), 4);
}

TEST_F(PhysicsBodyTest, ACallbackMayDestroyEveryoneInvolved) {
  const auto floor = NewBox("floor", {0, -0.5f, 0}, {20, 1, 20});
  // Two listeners on one object: the first may destroy it before the second has had its turn.
  for (int i = 0; i < 2; ++i) floor->Add<Listener>()->destroysItself = true;
  // All three start at the same height and so land in the same step, with several contacts waiting
  // while objects disappear.
  for (float x : {-2.0f, 0.0f, 2.0f}) {
    NewBody("box", {x, 0.6f, 0})->object->Add<Listener>()->destroysItself = true;
  }
  Seconds(1);
  // Which side is called first is left open, so it is enough that one of them has gone.
  EXPECT_FALSE(Find("floor") && Find("box"));
  EXPECT_GE(Heard().size(), 1);
  EXPECT_FALSE(Logged("used a none"));
}

TEST_F(PhysicsBodyTest, TheOnlyBodyMayGoAsItHitsAWallAtFullSpeed) {
  NewBox("wall", {0, 0, 10.5f}, {5, 5, 0.05f});
  const auto shot = NewBody("shot", Zero, One * 0.2f);
  shot->isContinuous = true;
  shot->velocity = {0, 0, 200};
  shot->object->Add<Listener>()->destroysItself = true;
  Seconds(0.5f);
  // The reference turns empty when its object is destroyed.
  EXPECT_FALSE(shot);
  EXPECT_EQ(Heard().size(), 1);
}

TEST_F(PhysicsBodyTest, ATriggerNoticesWhatPassesThrough) {
  const auto gate = NewBox("gate", {0, 0, 0});
  gate->Get<Collider>()->SetTrigger(true);
  gate->Add<Listener>();
  // Falls about 11 m in 1.5 s, so it enters the gate and leaves it again below.
  NewBody("ball", {0, 2, 0});
  Seconds(1.5f);
  EXPECT_EQ(Heard(), (Words{"gate met ball", "gate left ball"}));
  const auto other = NewBox("other", {3, 0, 0});
  Seconds(0.1f);
  other->SetPosition({0.5f, 0, 0});
  Seconds(0.1f);
  // Switching off inside the gate has to count as leaving it.
  other->SetActive(false);
  Seconds(0.1f);
  EXPECT_EQ(Heard(), (Words{"gate met other", "gate left other"}))
      << "one without a body that the game moves";
}

TEST_F(PhysicsBodyTest, OnlyAContinuousBodyNeverSkipsAThinWall) {
  for (const bool isContinuous : {false, true}) {
    const auto wall = NewBox("wall", {0, 0, 10.5f}, {5, 5, 0.05f});
    const auto body = NewBody("shot", Zero, One * 0.2f);
    wall->Add<Listener>();
    body->isContinuous = isContinuous;
    // Moves 4 m a step, from 8 to 12, and so jumps over the wall at 10.5 unless the way between is
    // checked too.
    body->velocity = {0, 0, 200};
    Seconds(0.2f);
    EXPECT_EQ(body->object->Position().z < 10.5f, isContinuous);
    EXPECT_EQ(Heard().size(), isContinuous ? 1 : 0);
    // Both go, so that the second round starts with an empty scene.
    DestroyNow(wall);
    DestroyNow(body->object);
  }
}

TEST_F(PhysicsBodyTest, TheBouncierMaterialCounts) {
  NewBox("floor", {0, -0.5f, 0}, {20, 1, 20});
  const auto plain = NewBody("plain", {0, 2, 0}), rubber = NewBody("rubber", {3, 2, 0});
  rubber->object->Get<Collider>()->material =
      Shared<PhysicsMaterial>::Make(PhysicsMaterial{.bounciness = 0.8f});
  // The drop of 1.5 m takes about 0.55 s. At 0.8 of its speed the rubber is then well on its way
  // up, while the plain one already lies still.
  Seconds(0.9f);
  EXPECT_NEAR(plain->object->Position().y, 0.5f, 0.02f);
  EXPECT_GT(rubber->object->Position().y, 1.0f);
}

TEST_F(PhysicsBodyTest, ACopyHasABodyOfItsOwn) {
  const auto body = NewBody("box", Zero);
  Seconds(0.2f);
  const auto copy = Instantiate(body->object, Vector3(50, 0, 0));
  // Changes the copy alone. The original must go on falling, and the copy must stay exactly where
  // it was put.
  copy->Get<RigidBody>()->usesGravity = false;
  copy->Get<RigidBody>()->velocity = Zero;
  Seconds(1);
  EXPECT_LT(body->object->Position().y, -5);
  EXPECT_EQ(copy->Position(), Vector3(50, 0, 0));
  // The copy's body must keep working once the original's has gone.
  DestroyNow(body->object);
  copy->Get<RigidBody>()->usesGravity = true;
  Seconds(1);
  EXPECT_LT(copy->Position().y, -4);
}

}  // namespace
