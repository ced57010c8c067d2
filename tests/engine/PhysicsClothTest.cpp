/*
 * Lets a hanging sheet of cloth swing, casts rays and a body at it, and copies it. The fixture
 * builds one sheet of 1 by 1.4 metres whose lower edge is at a height of 1.3. A test pushes the
 * sheet, lets time pass with Seconds and reads back with Depth where the surface then is.
 */
#include "engine/physics/BoxCollider.h"
#include "engine/physics/Cloth.h"
#include "engine/physics/RigidBody.h"
#include "engine/render/MeshRenderer.h"
#include "support/SceneTest.h"

namespace {

class PhysicsClothTest : public SceneTest {
 protected:
  PhysicsClothTest() {
    object->SetPosition({0, 2, 5});
    object->Add<MeshRenderer>();
    cloth->SetSize({1, 1.4f});
  }

  // Runs whole frames of 0.02 seconds: 0.3 seconds give 15 frames, 8 seconds give 400.
  static void Seconds(float seconds) { Frames(static_cast<int>(std::lround(seconds * 50)), 0.02); }

  static float Depth(Vector2 place) {
    const auto hit = Physics::Cast({{place, 0}, Forward}, 20);
    return hit ? hit->point.z : 0;
  }

  // Must be declared before the cloth, whose initialiser already adds to it.
  const Ref<SceneObject> object = NewObject("sheet");
  const Ref<Cloth> cloth = object->Add<Cloth>();
};

TEST_F(PhysicsClothTest, ASheetSwingsWhenPushedAndCalmsDown) {
  EXPECT_NEAR(Depth({0, 1.4f}), 5, 1e-4f);
  cloth->externalAcceleration.z = -5;
  Seconds(0.3f);
  EXPECT_LT(Depth({0, 1.4f}), 4.95f);
  EXPECT_NEAR(Depth({0, 2.69f}), 5, 0.02f) << "the upper edge stays";
  cloth->externalAcceleration.z = 0;
  Seconds(8);
  EXPECT_NEAR(Depth({0, 1.4f}), 5, 0.01f);
  for (const Mesh::Vertex& vertex : cloth->Surface()->vertices) {
    EXPECT_LT(glm::distance(vertex.normal, -Forward), 0.1f);
    // A corner at rest is 0.86 from the middle, the root of 0.5² + 0.7².
    EXPECT_LT(glm::length(vertex.position), 0.95f) << "it doesn't stretch";
  }
}

TEST_F(PhysicsClothTest, RaysHitBothSidesAndBodiesNone) {
  const auto hit = Physics::Cast({{0.25f, 2.35f, 9}, -Forward}, 20);
  ASSERT_TRUE(hit);
  EXPECT_EQ(hit->collider, cloth);
  EXPECT_LT(glm::distance(hit->textureCoordinates, Vector2(0.75f, 0.75f)), 1e-3f);
  EXPECT_EQ(hit->normal, Forward);
  const auto shot = NewObject();
  shot->Add<BoxCollider>()->SetSize(One * 0.1f);
  shot->SetPosition({0, 2, 4});
  const auto body = shot->Add<RigidBody>();
  body->velocity = {0, 0, 4};
  Seconds(0.5f);
  // 4 metres a second for half a second lead from 4 to 6, through the sheet at 5.
  EXPECT_NEAR(shot->Position().z, 6, 0.1f);
}

TEST_F(PhysicsClothTest, ACopyHangsAndIsDrawnByItself) {
  const auto copy = Instantiate(object, Vector3(10, 2, 5));
  copy->Get<Cloth>()->externalAcceleration.z = -5;
  Seconds(0.3f);
  EXPECT_LT(Depth({10, 1.4f}), 4.95f);
  EXPECT_NEAR(Depth({0, 1.4f}), 5, 1e-3f);
  EXPECT_EQ(copy->Get<MeshRenderer>()->mesh, copy->Get<Cloth>()->Surface());
  EXPECT_EQ(object->Get<MeshRenderer>()->mesh, cloth->Surface());
}

}  // namespace
