/*
 * Checks how cameras turn points into pixels and back, which camera counts as the main one, and
 * how the picture fits a window or a phone. The camera tests assume a picture of 1280 by 720 with
 * pixel heights counted from the bottom.
 */
#include "engine/render/Camera.h"

#include "engine/render/Screen.h"
#include "engine/render/Texture.h"
#include "support/SceneTest.h"

namespace {

class CameraTest : public SceneTest {
 protected:
  static Ref<Camera> NewCamera(Vector3 position, Vector3 angles = Zero) {
    const auto object = NewObject("camera");
    object->SetPosition(position);
    object->SetAngles(angles);
    return object->Add<Camera>();
  }
};

void ExpectNear(Vector3 a, Vector3 b, float within) {
  EXPECT_LT(glm::distance(a, b), within)
      << fmt::format("({}, {}, {}) and ({}, {}, {})", a.x, a.y, a.z, b.x, b.y, b.z);
}

// With a field of view of 90 degrees the picture reaches 5 up at a distance of 5, so 5 is 360
// pixels: {5, 5, 5} falls on 640 + 360 and 360 + 360. The flat camera shows 1 unit as 360 pixels
// at any distance. The corner camera fills the upper right quarter, whose centre is {960, 540},
// and 5 is 180 pixels there.
TEST_F(CameraTest, PointsFallOnTheirPixels) {
  const auto straight = NewCamera({0, 0, 0});
  straight->fieldOfView = 90;
  const auto turned = NewCamera({0, 0, 0}, {0, 90, 0});
  turned->fieldOfView = 90;
  const auto flat = NewCamera({500, 0, -10});
  flat->orthographic = true;
  const auto corner = NewCamera({0, 0, 0});
  corner->fieldOfView = 90;
  corner->rect[0] = corner->rect[1] = corner->rect[2] = corner->rect[3] = 0.5f;

  struct Case {
    Ref<Camera> camera;
    Vector3 point, pixel;  // with the distance in front of the camera
  };
  const Case cases[] = {
      {straight, {0, 0, 5}, {640, 360, 5}},      {straight, {5, 5, 5}, {1000, 720, 5}},
      {straight, {-5, -2.5f, 5}, {280, 180, 5}}, {turned, {5, 5, 0}, {640, 720, 5}},
      {turned, {5, 0, -5}, {1000, 360, 5}},      {flat, {500, 0, 0}, {640, 360, 10}},
      {flat, {501, -1, 5}, {1000, 0, 15}},       {corner, {5, 5, 5}, {1140, 720, 5}},
  };
  for (const Case& check : cases) {
    ExpectNear(check.camera->WorldToScreen(check.point), check.pixel, 0.01f);
    ExpectNear(check.camera->ScreenToWorld(check.pixel), check.point, 0.001f);
    const Ray ray = check.camera->ScreenRay(Vector2(check.pixel));
    // A pixel fixes only a line, so the test takes the point of the ray closest to the expected
    // one. The dot product gives its distance for a direction of length 1.
    ExpectNear(ray.At(glm::dot(check.point - ray.origin, ray.direction)), check.point, 0.001f);
  }
  EXPECT_LT(straight->WorldToViewport({1, 0, -5}).z, 0) << "behind the camera";
}

TEST_F(CameraTest, ATargetGivesItsShape) {
  const auto camera = NewCamera(Zero);
  EXPECT_FLOAT_EQ(camera->Aspect(), 1280.0f / 720);
  camera->target = Shared<Texture>::Make(100, 200);
  EXPECT_FLOAT_EQ(camera->Aspect(), 0.5f);
  ExpectNear(camera->WorldToScreen({0, 0, 3}), {50, 100, 3}, 0.001f);
}

TEST_F(CameraTest, TheMainCameraIsTheFirstThatWorks) {
  EXPECT_FALSE(Camera::Main());
  const auto first = NewCamera(Zero), second = NewCamera(Zero);
  first->object->Retag("MainCamera");
  second->object->Retag("MainCamera");
  EXPECT_EQ(Camera::Main(), first);
  first->SetEnabled(false);
  EXPECT_EQ(Camera::Main(), second);
  second->object->SetActive(false);
  EXPECT_FALSE(Camera::Main());
}

// The picture keeps 16 to 9 and is centred. In 2000 by 720 it is 1280 wide, with 360 left on each
// side; in 640 by 720 it is 360 high, with 180 above and below.
TEST(ScreenTest, AWindowShowsTheWholePictureInItsProportions) {
  const Screen::Place wide = Screen::InWindow(2000, 720), tall = Screen::InWindow(640, 720);
  EXPECT_EQ((std::array{wide.left, wide.bottom, wide.width, wide.height}), (std::array{360, 0, 1280, 720}));
  EXPECT_EQ((std::array{tall.left, tall.bottom, tall.width, tall.height}), (std::array{0, 180, 640, 360}));
  EXPECT_EQ(Screen::FromWindow({320, 360}, 640, 720), Vector2(640, 360));
}

// The width is 720 times the longer side over the shorter: 2340 by 1080 gives 1560 either way
// round. 700 by 690 would give about 730, but 900 is the least.
TEST(ScreenTest, APhoneGivesThePictureItsShapeHoweverItIsHeld) {
  const int usual = Screen::width;
  for (const auto& [width, height, expected] : {std::array{1280, 720, 1280},
                                                {2340, 1080, 1560},
                                                {1080, 2340, 1560},
                                                {2048, 1536, 960},
                                                {700, 690, 900}}) {
    Screen::TakeShapeOf(width, height);
    EXPECT_EQ(Screen::width, expected) << width << " by " << height;
  }
  // The width is shared by the whole program, so it is put back for the tests that follow.
  Screen::width = usual;
}

}  // namespace
