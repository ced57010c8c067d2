/*
 * Asks the physics which colliders a ray, a line or a sphere meets, and compares the answers with
 * places worked out by hand. The tests put boxes, balls and meshes into an empty scene with NewBox
 * or NewObject and query them at once, without running a frame in between. So a change of place,
 * scale, parent or activity has to count for the very next query. NameAlong reduces a query to the
 * name of the nearest thing hit.
 */
#include "engine/physics/BoxCollider.h"
#include "engine/physics/MeshCollider.h"
#include "engine/physics/Physics.h"
#include "engine/physics/SphereCollider.h"
#include "support/SceneTest.h"

namespace {

Ref<BoxCollider> NewBox(std::string_view name, Vector3 position, Vector3 size = One) {
  const auto object = NewObject(name);
  object->SetPosition(position);
  const auto box = object->Add<BoxCollider>();
  box->SetSize(size);
  return box;
}

// Gives "nothing" for a miss, so one comparison covers both whether and what the ray hits.
std::string NameAlong(const Ray& ray, Layers layers = AllLayers) {
  const auto hit = Physics::Cast(ray, 100, layers);
  return hit ? hit->collider->object->Name() : "nothing";
}

class PhysicsQueryTest : public SceneTest {
 protected:
  const Ray ahead{{0, 0, -10}, Forward};
};

TEST_F(PhysicsQueryTest, ARayHitsTheSurfaceOfEveryShapePrecisely) {
  struct Case {
    Vector3 position, turn, scale, origin, direction, point, normal;
    bool ball;
  };
  // Half the diagonal of a unit square. A box turned by 45 degrees has its nearest edge at z
  // -0.707, and at x 0.1 its face is 0.1 farther back, at -0.607.
  const float slope = std::sqrt(0.5f);
  // The flat box turned by 30 degrees is met at z -0.1 · tan 30° = -0.0577. The ball scaled by {2,
  // 1, 1} stays round and takes the largest scale: its radius is 0.5 · 2, so its top is at y 1.
  const Case cases[] = {
      {Zero, Zero, One, {0.2f, 0.3f, -10}, Forward, {0.2f, 0.3f, -0.5f}, -Forward, false},
      {Zero, {0, 45, 0}, One, {0.1f, 0, -10}, Forward, {0.1f, 0, 0.1f - slope}, {slope, 0, -slope}, false},
      {Zero, Zero, {0.02f, 4, 1}, {-3, 1.9f, 0}, Right, {-0.01f, 1.9f, 0}, -Right, false},
      {{500, 0, 5},
       Zero,
       {0.1f, 0.1f, 0.01f},
       {500.04f, 0, -900},
       Forward,
       {500.04f, 0, 4.995f},
       -Forward,
       false},
      {Zero,
       {0, 30, 0},
       {1, 1, 0},
       {0.1f, 0.2f, -10},
       Forward,
       {0.1f, 0.2f, -0.0577f},
       {-0.5f, 0, -0.866f},
       false},
      {{500, 0, 5}, Zero, {2, 1, 1}, {500, 30, 5}, -Up, {500, 1, 5}, Up, true},
  };
  for (const Case& test : cases) {
    const auto object = NewObject("thing");
    object->SetPosition(test.position);
    object->SetAngles(test.turn);
    object->SetLocalScale(test.scale);
    if (test.ball) {
      object->Add<SphereCollider>();
    } else {
      object->Add<BoxCollider>();
    }
    const auto hit = Physics::Cast({test.origin, test.direction}, 1000);
    ASSERT_TRUE(hit) << "case " << &test - cases;
    EXPECT_LT(glm::distance(hit->point, test.point), 1e-4f) << "case " << &test - cases;
    EXPECT_NEAR(hit->distance, glm::distance(test.origin, test.point), 1e-3f);
    EXPECT_GT(glm::dot(hit->normal, test.normal), 0.999f) << "case " << &test - cases;
    // Has to be gone at once, or the next ray could hit it.
    DestroyNow(object);
  }
}

TEST_F(PhysicsQueryTest, AMeshIsHitFromItsFrontWithTextureCoordinates) {
  const auto object = NewObject();
  const auto mesh = object->Add<MeshCollider>();
  EXPECT_FALSE(Physics::Cast(ahead, 100)) << "without a mesh";
  mesh->SetSurface(Mesh::Quad());
  object->SetPosition({0, 0, 5});
  // A negative scale turns the winding of the triangles round, yet the front must stay the front.
  // At x 1 of a quad 4 wide the texture is read at 0.5 + 1/4 = 0.75, mirrored at 0.25.
  for (const float mirror : {1.0f, -1.0f}) {
    object->SetLocalScale({4 * mirror, 2, 1});
    const auto hit = Physics::Cast({{1, 0.5f, 0}, Forward}, 100);
    ASSERT_TRUE(hit);
    EXPECT_LT(glm::distance(hit->point, Vector3(1, 0.5f, 5)), 1e-5f);
    EXPECT_LT(glm::distance(hit->textureCoordinates, Vector2(0.5f + 0.25f * mirror, 0.75f)), 1e-5f);
    EXPECT_EQ(hit->normal, -Forward);
    EXPECT_FALSE(Physics::Cast({{1, 0.5f, 9}, -Forward}, 100)) << "from behind";
  }
  mesh->SetSurface(Mesh::Sphere());
  EXPECT_FALSE(Physics::Cast({{0, 0, 5}, Up}, 100)) << "from within";
}

TEST_F(PhysicsQueryTest, HitsComeByDistanceUpToTheLengthAndFromTheLayersAskedFor) {
  NewBox("far", {0, 0, 5});
  NewBox("near", {0, 0, 2})->SetTrigger(true);
  NewBox("beyond", {0, 0, 200});
  NewBox("beside", {3, 0, 2});
  Find("near")->layer = 8;
  std::vector<std::string> names;
  for (const RayHit& hit : Physics::CastAll(ahead, 100)) names.push_back(hit.collider->object->Name());
  EXPECT_EQ(names, (std::vector<std::string>{"near", "far"}));
  EXPECT_EQ(NameAlong(ahead), "near");
  EXPECT_EQ(NameAlong(ahead, ~OnlyLayer(8)), "far");
  EXPECT_EQ(NameAlong({{0, 0, 2}, Forward}), "far") << "a ray doesn't hit what it starts in";
  // Now the box at 200 counts too, while the one 3 metres to the side is still missed.
  EXPECT_EQ(Physics::CastAll(ahead, std::numeric_limits<float>::infinity()).size(), 3);
  // The nearest face is at 2 - 0.5 = 1.5, between the two lengths tried.
  EXPECT_TRUE(Physics::CastLine({0, 0, 0}, {0, 0, 1.6f}));
  EXPECT_FALSE(Physics::CastLine({0, 0, 0}, {0, 0, 1.4f}));
  EXPECT_FALSE(Physics::CastLine(Zero, Zero));
}

TEST_F(PhysicsQueryTest, OnlyWorkingCollidersAreHitWhereTheyAreNow) {
  const auto box = NewBox("box", Zero);
  const auto parent = NewObject("parent");
  box->object->SetParent(parent);
  EXPECT_EQ(NameAlong(ahead), "box");
  parent->SetPosition({5, 0, 0});
  EXPECT_EQ(NameAlong(ahead), "nothing");
  // At x 5 and 20 wide, the box reaches from -5 to 15 and so covers the ray again.
  parent->SetLocalScale({20, 1, 1});
  EXPECT_EQ(NameAlong(ahead), "box");
  parent->SetLocalScale(One);
  EXPECT_EQ(NameAlong(ahead), "nothing");
  // The collider's own centre makes up for the parent's shift of 5.
  box->SetCentre({-5, 0, 0});
  EXPECT_EQ(NameAlong(ahead), "box");
  box->SetEnabled(false);
  EXPECT_EQ(NameAlong(ahead), "nothing");
  parent->SetPosition({0, 0, 0});
  box->SetCentre(Zero);
  box->SetEnabled(true);
  EXPECT_EQ(NameAlong(ahead), "box");
  parent->SetActive(false);
  EXPECT_EQ(NameAlong(ahead), "nothing");
  parent->SetActive(true);
  const auto copy = Instantiate(parent, Vector3(0, 0, -5));
  EXPECT_EQ(Physics::CastAll(ahead, 100).size(), 2);
  EXPECT_NE(copy->GetBelow<Collider>()->id, box->id);
  DestroyNow(parent);
  EXPECT_EQ(Physics::CastAll(ahead, 100).size(), 1);
}

TEST_F(PhysicsQueryTest, ASphereOverlapsWhatItTouches) {
  const auto box = NewBox("box", {2, 0, 0});
  const auto turned = NewBox("turned", {0, 0, 2});
  turned->object->SetAngles({0, 45, 0});
  NewBox("corner", {1.4f, 1.4f, 1.4f});
  // The turned box begins at 2 - 0.707 = 1.293, the straight one at 1.5, and the corner of the
  // third at 0.9 · √3 = 1.559. The radii lie between these, so a test by surrounding boxes alone
  // would find too much.
  EXPECT_EQ(Physics::OverlapSphere(Zero, 1.2f).size(), 0);
  EXPECT_EQ(Physics::OverlapSphere(Zero, 1.4f), (std::vector<Ref<Collider>>{turned}));
  EXPECT_EQ(Physics::OverlapSphere(Zero, 1.51f), (std::vector<Ref<Collider>>{box, turned}));
  EXPECT_EQ(Physics::OverlapSphere(Zero, 100, OnlyLayer(3)).size(), 0);
}

}  // namespace
