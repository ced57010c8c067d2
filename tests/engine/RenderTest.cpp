/*
 * Draws small scenes without a window and compares single pixels with colours worked out by hand.
 * RenderTest opens a context of 100 by 100 pixels for each test; NewCamera and NewShape fill the
 * scene, Frames draws it, and At reads the last picture at a place given in metres. Quality, the
 * screen and the context are shared by the whole program, so the fixture sets them up and clears
 * them away. The tests at the end need no context: they check the geometry of meshes and of text
 * directly.
 */
#include <stb_image_write.h>

#include <set>
#include <thread>

#include "engine/animation/ParticleSystem.h"
#include "engine/render/Brightness.h"
#include "engine/render/Camera.h"
#include "engine/render/CoarseView.h"
#include "engine/render/Graphics.h"
#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Opacity.h"
#include "engine/render/Opening.h"
#include "engine/render/Quality.h"
#include "engine/render/Screen.h"
#include "engine/render/Shader.h"
#include "engine/render/Sky.h"
#include "engine/render/TextMesh.h"
#include "engine/render/Texture.h"
#include "engine/render/Wind.h"
#include "support/SceneTest.h"

namespace {

constexpr Colour Red{1, 0, 0, 1}, Green{0, 1, 0, 1}, Blue{0, 0, 1, 1}, Black{0, 0, 0, 1}, White{1, 1, 1, 1};

// Gives each shape a material of its own, so a test may change it without touching the others. The
// default shader shows the plain colour whatever the light.
Ref<SceneObject> NewShape(Shared<Mesh> mesh, Colour colour, Vector3 position, float size = 1,
                          std::string_view shader = "Unlit") {
  const auto object = NewObject("shape");
  object->SetPosition(position);
  object->SetLocalScale(One * size);
  const auto renderer = object->Add<MeshRenderer>();
  renderer->mesh = mesh;
  renderer->SetSharedMaterial(Shared<Material>::Make(std::string(shader), nullptr, colour));
  return object;
}

// Draws a picture of 100 by 100 pixels; cameras see 10 by 10 metres at any distance.
class RenderTest : public SceneTest {
 protected:
  RenderTest() {
    Screen::width = Screen::height = 100;
    EXPECT_TRUE(Graphics::OpenOffScreen());
  }
  // The tests change the quality freely, and it would otherwise carry over into the next one.
  ~RenderTest() override {
    Graphics::Close();
    Quality::present = {};
  }

  // The size is half the height of the view: 5 gives 10 metres on 100 pixels, 10 pixels to a
  // metre.
  static Ref<Camera> NewCamera() {
    const auto camera = NewObject("camera")->Add<Camera>();
    camera->orthographic = true;
    camera->orthographicSize = 5;
    camera->clear = Camera::Clear::Colour;
    return camera;
  }
  // At a place in metres from the middle of the picture.
  static Colour At(float x, float y) {
    // Rows count from the bottom: (0, 3) is pixel (50, 80), above the middle. Places from -5 up to
    // just below 5 lie within the picture.
    return Graphics::Picture()->Pixel(static_cast<int>(50 + x * 10), static_cast<int>(50 + y * 10));
  }
};

// Compares by the distance across all four channels, alpha included. The usual 0.02 allows about 5
// of 255 steps in a single channel.
void ExpectNear(Colour a, Colour b, float within = 0.02f) {
  const Vector4 difference(a.r - b.r, a.g - b.g, a.b - b.b, a.a - b.a);
  EXPECT_LT(glm::length(difference), within)
      << fmt::format("({}, {}, {}, {}) and ({}, {}, {}, {})", a.r, a.g, a.b, a.a, b.r, b.g, b.b, b.a);
}

TEST_F(RenderTest, ThingsStandWhereTheyAreAndHideWhatIsBehind) {
  NewCamera();
  NewShape(Mesh::Box(), Red, {0, 0, 5});
  // Reaches 1.5 metres from the middle, the box before it only 0.5, so at (1, 1) it is seen beside
  // the box.
  NewShape(Mesh::Quad(), Green, {0, 0, 9}, 3);
  NewShape(Mesh::Sphere(), Blue, {3, 0, 5});
  NewShape(Mesh::Cylinder(), White, {0, 3, 5});
  NewShape(Mesh::Quad(), White, {-3, 0, 5})->SetAngles({0, 180, 0});
  Frames();
  ExpectNear(At(0, 0), Red);
  ExpectNear(At(1, 1), Green);
  ExpectNear(At(3, 0), Blue);
  ExpectNear(At(0, 3), White);
  ExpectNear(At(0, -3), Black);
  ExpectNear(At(-3, 0), Black);  // seen from behind
}

TEST_F(RenderTest, CamerasDrawInOrderOfDepthWhatTheirLayersHold) {
  const auto over = NewCamera(), under = NewCamera();
  // The camera made first is drawn last because of its greater depth. It clears depth alone, so
  // the picture below stays, and its panel at 5 covers the red quad at 2.
  over->depth = 1;
  over->layers = OnlyLayer(8);
  over->clear = Camera::Clear::Depth;
  under->layers = ~OnlyLayer(8);
  under->clear = Camera::Clear::Sky;
  NewObject()->Add<Sky>()->SetEnabled(false);  // of a place that is dark at present
  NewObject()->Add<Sky>()->colour = Blue;
  NewShape(Mesh::Quad(), Red, {0, 0, 2}, 2);
  const auto panel = NewShape(Mesh::Quad(), Green, {0, 0, 5}, 1);
  panel->layer = 8;
  Frames();
  ExpectNear(At(0, 0), Green);
  ExpectNear(At(0.8f, 0), Red);
  ExpectNear(At(3, 0), Blue);
  over->SetEnabled(false);
  Frames();
  ExpectNear(At(0, 0), Red);
  panel->layer = 0;
  // The view shrinks with the rect: its middle is now at pixel 25, which is -2.5 for At.
  under->rect[2] = 0.5f;  // the left half
  Frames();
  ExpectNear(At(-2.5f, 0), Red);
  ExpectNear(At(0.5f, 0), Black);
}

TEST_F(RenderTest, AHoleInWhatLiesOverAPlaceShowsThePlace) {
  const auto place = NewCamera(), weapon = NewCamera();
  place->layers = OnlyLayer(0);
  weapon->layers = OnlyLayer(8);
  weapon->depth = 1;
  weapon->clear = Camera::Clear::Depth;
  // Covers 4 metres to each side, so it is still seen beside the body at x 3.
  NewShape(Mesh::Quad(), Red, {0, 0, 2}, 8);
  NewShape(Mesh::Quad(), {0, 0, 1, 0.5f}, {0, -2, 1}, 4, "Sprite");  // smoke below the middle
  // Farther away than the place, and yet over it: a body with a hole in front, before which hangs a glass.
  const auto body = NewShape(Mesh::Quad(), Green, {0, 0, 9}, 4),
             hole = NewShape(Mesh::Quad(), White, {0, 0, 8}, 2, "Hole"),
             glass = NewShape(Mesh::Quad(), {0, 0, 0, 0.5f}, {0.5f, 0, 7}, 1, "Sprite");
  // On their own layer these are drawn by the weapon's camera after the place and its smoke. The
  // hole must therefore bring back colours that are already mixed: half red, half blue at (-0.5,
  // -0.5).
  for (const auto& part : {body, hole, glass}) part->layer = 8;
  Frames();
  ExpectNear(At(-0.5f, 0.5f), Red);
  ExpectNear(At(-0.5f, -0.5f), {0.5f, 0, 0.5f, 1});
  // The glass hangs before the hole and darkens the place behind it by half.
  ExpectNear(At(0.5f, 0.3f), {0.5f, 0, 0, 1});
  for (const float y : {-1.5f, 1.5f}) ExpectNear(At(0, y), Green);
  ExpectNear(At(3, 0.5f), Red);
}

TEST_F(RenderTest, WhatEndsWithAHoleLeavesTheNextPictureItsBackground) {
  const auto camera = NewCamera();
  // The hole is the last thing drawn, so any drawing state it left switched would spoil the
  // clearing of the next picture.
  NewShape(Mesh::Quad(), White, {0, 0, 5}, 2, "Hole");
  Frames();
  camera->background = Green;
  Frames();
  ExpectNear(At(3, 0), Green);
}

TEST_F(RenderTest, TransparentThingsMixFromBackToFront) {
  NewCamera();
  const Colour halfRed{1, 0, 0, 0.5f}, halfGreen{0, 1, 0, 0.5f};
  // The half green behind gives 0.5 on black. The half red before it halves that to 0.25 and adds
  // 0.5 of its own.
  NewShape(Mesh::Quad(), halfRed, {-2, 0, 3}, 1, "Sprite");
  NewShape(Mesh::Quad(), halfGreen, {-2, 0, 6}, 1, "Sprite");
  // At one depth the later in the scene is in front.
  NewShape(Mesh::Quad(), halfRed, {2, 0, 4}, 1, "Sprite");
  NewShape(Mesh::Quad(), halfGreen, {2, 0, 4}, 1, "Sprite");
  // An opaque thing behind shines through whatever the order.
  NewShape(Mesh::Quad(), halfRed, {0, 3, 4}, 1, "Sprite");
  NewShape(Mesh::Quad(), Blue, {0, 3, 6});
  Frames();
  ExpectNear(At(-2, 0), {0.5f, 0.25f, 0, 1});
  // The other way round here: the green came later in the scene, so it keeps 0.5 and the red drops
  // to 0.25.
  ExpectNear(At(2, 0), {0.25f, 0.5f, 0, 1});
  ExpectNear(At(0, 3), {0.5f, 0, 0.5f, 1});
}

TEST_F(RenderTest, NightDarkensASkyAndItsClouds) {
  constexpr std::uint8_t Most = 255;
  Shader::Register("Clouds", {.lit = false, .isSky = true});
  NewCamera();
  // Paints a copy, so that the mesh it comes from keeps its colours.
  const auto blue = Shared<Mesh>::Make(*Mesh::Quad());
  for (Mesh::Vertex& vertex : blue->vertices) vertex.colour = Blue;
  const auto sky = NewShape(blue, {0.5f, 0.5f, 0.5f, 1}, {0, 0, 5}, 8, "Clouds");
  // Two white pixels, the left one opaque and the right one clear. The left half shows cloud, the
  // right half the blue of the corners, and the grey of the material darkens both by half.
  const auto clouds = Shared<Texture>::Make(2, 1, std::vector{Most, Most, Most, Most, Most, Most, Most, {}});
  // Without this the two pixels would blend into each other across the quad.
  clouds->smooth = false;
  sky->Get<MeshRenderer>()->SharedMaterial()->texture = clouds;
  Frames();
  ExpectNear(At(-2, 0), {0.5f, 0.5f, 0.5f, 1});
  ExpectNear(At(2, 0), {0, 0, 0.5f, 1});
}

TEST_F(RenderTest, OpeningsCutAndOpacityAndBrightnessTouchWhateverIsBelowThem) {
  NewCamera();
  const auto outer = NewObject("outer"), inner = NewObject("inner", outer);
  // One opening limits x to -1 to 2, the other y to -1 to 1. What hangs below both is cut to where
  // they overlap.
  const auto across = outer->Add<Opening>(), upwards = inner->Add<Opening>();
  across->from.x = -1, across->to.x = 2;
  upwards->from.y = -1, upwards->to.y = 1;
  const auto cut = NewShape(Mesh::Quad(), Red, {0, 0, 5}, 8), gone = NewShape(Mesh::Box(), Red, {-3, 0, 5});
  const auto large = Shared<Mesh>::Make();
  // 800 corners make a mesh too large to be handled like the small ones, and it has to be cut just
  // the same. It hangs below the outer opening alone, so its height stays whole.
  for (int i = 0; i < 200; ++i) large->AddQuad({-4, 2}, {4, 4}, Blue);
  for (const auto& shape : {cut, gone}) shape->SetParent(inner);
  NewShape(large, White, {0, 0, 5})->SetParent(outer);
  Frames();
  ExpectNear(At(-0.8f, 0.8f), Red);
  ExpectNear(At(1.8f, -0.8f), Red);
  for (const Vector2& beyond : {Vector2(-1.2f, 0), Vector2(2.2f, 0), Vector2(0, 1.2f), Vector2(0, -1.2f)}) {
    ExpectNear(At(beyond.x, beyond.y), Black);
  }
  ExpectNear(At(1.8f, 3), Blue);
  ExpectNear(At(2.2f, 3), Black);

  Opacity::Set(*outer, 0.5f);
  Opacity::Set(*inner, 0.5f);
  NewShape(Mesh::Quad(), Green, {0, 0, 3}, 1, "Sprite")->SetParent(inner);
  Frames();
  // Opacities multiply along the parents: 0.5 · 0.5 = 0.25 of green over 0.75 of red. The red
  // shape isn't of a transparent kind and stays full.
  ExpectNear(At(0, 0), {0.75f, 0.25f, 0, 1});
  Brightness::Set(*outer, 0.5f);
  Frames();
  // Half the brightness halves each channel and leaves alpha alone.
  ExpectNear(At(0, 0), {0.375f, 0.125f, 0, 1});
}

TEST_F(RenderTest, LightsShowShapes) {
  NewCamera();
  const auto sky = NewObject()->Add<Sky>();
  sky->ambient = {0.1f, 0.1f, 0.1f, 1};
  NewShape(Mesh::Quad(), White, {0, 0, 5}, 10, "Lit");
  Frames();
  const Colour dark = At(0, 0);
  ExpectNear(dark, {0.1f, 0.1f, 0.1f, 1}, 0.04f);
  const auto lamp = NewObject();
  lamp->SetPosition({-2, 0, 4});
  const auto light = lamp->Add<Light>();
  // The wall at (3, 0) is over 5 metres from the lamp and gets nothing from it.
  light->range = 3;
  Frames();
  EXPECT_GT(At(-2, 0).r, 0.5f);
  ExpectNear(At(3, 0), dark);
  // For a sun the distance doesn't matter, so the far side is lit as well.
  light->kind = Light::Kind::Sun;
  Frames();
  ExpectNear(At(3, 0), White);
  light->SetEnabled(false);
  Frames();
  ExpectNear(At(-2, 0), dark);
}

TEST_F(RenderTest, ALampShinesBesideTheSunExceptInTheOpenAir) {
  NewCamera();
  const auto sky = NewObject()->Add<Sky>();
  sky->ambient = {0.1f, 0.1f, 0.1f, 1};
  NewShape(Mesh::Quad(), White, {0, 0, 5}, 10, "Lit");
  const auto sun = NewObject()->Add<Light>();
  sun->kind = Light::Kind::Sun;
  // The sun is present but adds no light, so what brightens the wall is the lamp alone.
  sun->object->SetRotation(LookRotation(-Forward));  // onto nothing that is seen
  const auto lamp = NewObject()->Add<Light>();
  lamp->object->SetPosition({0, 0, 4});
  lamp->range = 3;
  Frames();
  EXPECT_GT(At(0, 0).r, 0.5f);
  // Any haze marks the open air, where the lamp is left out beside a sun. So little of it over 5
  // metres can't be seen itself.
  sky->hazePerMetre = 1e-5f;
  Frames();
  EXPECT_LT(At(0, 0).r, 0.2f);
}

TEST_F(RenderTest, AShadowFallsWhereSomethingStandsBeforeTheSun) {
  NewCamera();
  NewObject()->Add<Sky>()->ambient = {0.1f, 0.1f, 0.1f, 1};
  NewShape(Mesh::Quad(), White, {0, 0, 5}, 10, "Lit");
  // The light falls at 45 degrees and the box stands 2 metres before the wall, so its shadow lands
  // 2 metres to the right, at x 0.
  const auto box = NewShape(Mesh::Box(), White, {-2, 0, 3}, 1, "Lit");
  const auto still = NewShape(Mesh::Box(), White, {-2, -2, 3}, 1, "Lit");
  const auto sun = NewObject()->Add<Light>();
  sun->object->SetPosition({0, 0, 5});
  sun->object->SetRotation(LookRotation({1, 0, 1}));
  sun->kind = Light::Kind::Sun;
  sun->castsShadow = true;
  // The sun stands at x 0, so its shadows end at 4 and the place at 4.8 is beyond them.
  sun->shadowReach = 4;
  Frames();
  EXPECT_LT(At(0, 0).r, 0.2f);
  EXPECT_GT(At(0, 2).r, 0.7f);
  EXPECT_GT(At(4.8f, 0).r, 0.7f) << "beyond its reach";
  // Moves the box twice: its shadow has to follow each time, while that of the box that stays
  // still has to remain in the picture.
  for (const float height : {1.9f, 2.0f}) {
    box->SetPosition({-2, height, 3});
    Frames();
    EXPECT_GT(At(0, 0).r, 0.7f);
    EXPECT_LT(At(0, 2).r, 0.2f);
    EXPECT_LT(At(0, -2).r, 0.2f) << "it stands still";
  }
  // Now the still one goes, and its shadow has to vanish without taking the other along.
  still->SetActive(false);
  Frames();
  EXPECT_LT(At(0, 2).r, 0.2f);
  EXPECT_GT(At(0, -2).r, 0.7f);
  Quality::present.shadows = false;
  Frames();
  EXPECT_GT(At(0, 2).r, 0.7f);
}

TEST_F(RenderTest, ARoughSurfaceMirrorsSoftly) {
  NewCamera();
  constexpr int Side = 64;
  std::vector<std::uint8_t> ball;  // light on the right only
  for (int i = 0; i < Side * Side; ++i) {
    // i % Side is the column, so the left half of the picture is black.
    const std::uint8_t light = i % Side < Side / 2 ? 0 : 90;
    ball.insert(ball.end(), {light, light, light, 255});
  }
  const auto sky = NewObject()->Add<Sky>();
  // Takes away all other light, so that what is seen comes from the surroundings.
  sky->above = sky->below = Black;
  sky->surroundings = Shared<Texture>::Make(Side, Side, ball);
  const auto mirror = NewShape(Mesh::Quad(), Black, {0, 0, 5}, 10, "Modelled");
  const Shared<Material> material = mirror->Get<MeshRenderer>()->SharedMaterial();
  material->Set("_Mirrored", White);
  Frames();
  ExpectNear(At(-1, 0), Black);
  ExpectNear(At(1, 0), White);
  // Roughness spreads the light: some reaches the dark half and the bright half loses some, but
  // the right stays brighter than the left.
  material->Set("_Roughness", 0.5f);
  Frames();
  EXPECT_GT(At(-1, 0).r, 0.05f);
  EXPECT_LT(At(-1, 0).r, At(1, 0).r);
  EXPECT_LT(At(1, 0).r, 0.95f);
}

TEST_F(RenderTest, MetalThatShowsNoSurroundingsIsAsBrightAsTheyAre) {
  NewCamera();
  const auto sky = NewObject()->Add<Sky>();
  // 16 bytes are 2 by 2 pixels of four channels, all at 45.
  sky->surroundings = Shared<Texture>::Make(2, 2, std::vector<std::uint8_t>(16, 45));
  const auto mirror = NewShape(Mesh::Quad(), Black, {0, 0, 5}, 10, "Modelled");
  const Shared<Material> material = mirror->Get<MeshRenderer>()->SharedMaterial();
  material->Set("_Mirrored", White);
  // Without reflections the metal can't mirror the picture and must show its average brightness
  // instead, whatever the sky's own light and whether or not the surface is baked.
  Quality::present.reflections = Quality::present.details = false;
  for (const Colour& light : {Black, White}) {
    sky->above = sky->below = light;
    for (const float isBaked : {0.0f, 1.0f}) {
      material->Set("_Baked", isBaked);
      Frames();
      EXPECT_NEAR(At(0, 0).r, 0.52f, 0.04f);
    }
  }
  // Shows that the brightness really comes from the surroundings: black ones leave the metal
  // black.
  sky->surroundings = Shared<Texture>::Make(2, 2, std::vector<std::uint8_t>(16, 0));
  Frames();
  ExpectNear(At(0, 0), Black);
}

TEST_F(RenderTest, ABakedSurfaceKeepsItsColourWhenOnlyItsCornersAreLit) {
  const auto camera = NewCamera();
  camera->orthographic = false;
  const auto sky = NewObject()->Add<Sky>();
  sky->isExposed = true;
  sky->haze = Blue;
  sky->hazePerMetre = 0.05f;
  const auto wall = NewShape(Mesh::Quad(), {0.7f, 0.4f, 0.2f, 1}, {0, 0, 5}, 2, "Modelled");
  const Shared<Material> material = wall->Get<MeshRenderer>()->SharedMaterial();
  material->Set("_Baked", 1.0f);
  material->Set("_Mirrored", Colour{0.3f, 0.4f, 0.3f, 1});
  material->Set("_Glow", 0.1f);
  Frames();
  const Colour before = At(0, 0);
  // Makes sure that the wall's own colour is still to be seen. If the haze hid it, the comparison
  // below would prove little.
  EXPECT_GT(before.r, before.g + 0.05f);
  // With details off, light and haze are worked out at the corners alone and spread between them;
  // the middle must look the same as before.
  Quality::present.reflections = Quality::present.details = false;
  Frames();
  ExpectNear(At(0, 0), before);
}

TEST_F(RenderTest, TheWindBendsWhatGrowsAboveItsFoot) {
  const auto camera = NewCamera();
  camera->orthographic = false;
  camera->fieldOfView = 90;  // 10 metres high at a distance of 5
  NewObject()->Add<Wind>()->strength = 1;
  // The lowest quality stops the sway of modelled things but not that of cutouts, and a sway of 0
  // stands still at any quality.
  const struct {
    const char* what;
    const char* shader;
    float sway;
    bool hasDetails, moves;
  } cases[] = {{"a tree", "Cutout", 2, false, true},
               {"grass", "Modelled", 2, true, true},
               {"grass at the lowest quality", "Modelled", 2, false, false},
               {"a wall", "Modelled", 0, true, false}};
  for (const auto& row : cases) {
    const auto shape = NewShape(Mesh::Quad(), White, {0, 0, 5}, 4, row.shader);
    shape->Get<MeshRenderer>()->SharedMaterial()->Set("_Sway", row.sway);
    Quality::present.details = row.hasDetails;
    // Looks for the first green pixel from the left in each of 20 frames, 0.2 seconds apart. The
    // edge counts as moving if its places differ by more than 2 pixels.
    const auto movesAt = [](float y) {  // its left edge, within four seconds
      std::set<int> edges;
      for (int i = 0; i < 20; ++i) {
        Frames(1, 0.2);
        int left = 0;
        while (left < 99 && At(0.1f * static_cast<float>(left) - 5, y).g < 0.1f) ++left;
        edges.insert(left);
      }
      return *edges.rbegin() - *edges.begin() > 2;  // pixels
    };
    // The quad reaches from -2 to 2, so these heights are just below its top and just above its
    // foot.
    EXPECT_EQ(movesAt(1.9f), row.moves) << row.what;
    EXPECT_FALSE(movesAt(-1.9f)) << row.what << " at its foot";
    DestroyNow(shape);
  }
}

TEST_F(RenderTest, OnlyThePlaceIsExposedAndSmoothed) {
  const auto place = NewCamera(), interface = NewCamera();
  place->orthographic = false;
  place->fieldOfView = 90;  // 10 metres high at a distance of 5
  place->layers = ~OnlyLayer(8);
  interface->depth = 1;
  interface->layers = OnlyLayer(8);
  interface->clear = Camera::Clear::Depth;
  const auto sky = NewObject()->Add<Sky>();
  sky->above = sky->below = White;
  const Colour grey{0.3f, 0.3f, 0.3f, 1};
  const auto thing = NewShape(Mesh::Quad(), grey, {-2.5f, 0, 5}, 2, "Lit");
  const auto button = NewShape(Mesh::Quad(), grey, {2.5f, 0, 5}, 2, "Lit");
  button->layer = 8;
  // Slanted edges are needed, as an upright one could fall between two pixels and show no
  // smoothing.
  for (const auto& shape : {thing, button}) shape->SetAngles({0, 0, 30});
  // Counts the pixels in some columns whose red lies between the black around the shapes and their
  // grey of 0.3. Without smoothing there are none.
  const auto edgesBetween = [](int from, int to) {
    int count = 0;
    for (int i = 0; i < 100 * 100; ++i) {
      const float red = Graphics::Picture()->Pixel(i % 100, i / 100).r;
      count += i % 100 >= from && i % 100 < to && red > 0.02f && red < 0.28f;
    }
    return count;
  };
  Frames();
  ExpectNear(At(-2.5f, 0), grey);
  ExpectNear(At(2.5f, 0), grey);
  EXPECT_GT(edgesBetween(0, 50), 10);
  EXPECT_EQ(edgesBetween(50, 100), 0);
  sky->isExposed = true;
  // Brightens the grey of the place, while the same grey on the interface's layer must not change.
  sky->exposure = 4;
  Frames();
  EXPECT_GT(At(-2.5f, 0).r, 0.5f);
  ExpectNear(At(2.5f, 0), grey);
  Quality::present.smoothing = false;
  // The exposure has to go too, as the limits in edgesBetween are meant for a grey of 0.3.
  sky->isExposed = false;
  Frames();
  EXPECT_EQ(edgesBetween(0, 50), 0);
}

TEST_F(RenderTest, APlaceOfFewerPixelsIsSmoothedUpUnderWhatStaysSharp) {
  const auto place = NewCamera(), weapon = NewCamera();
  // Marks the camera whose picture may be drawn with fewer pixels; the weapon's camera has no such
  // mark and draws at full size.
  place->object->Add<CoarseView>();
  place->layers = OnlyLayer(0);
  weapon->layers = OnlyLayer(8);
  weapon->depth = 1;
  weapon->clear = Camera::Clear::Depth;
  NewShape(Mesh::Quad(), Red, {-2, 0, 5}, 2);
  NewShape(Mesh::Quad(), Red, {2, 0, 9}, 2)->layer = 8;
  // Smoothing is off so that soft edges can come from nothing but the enlargement.
  Quality::present = {.smoothing = false, .fineness = 0.37f};
  Frames();
  for (const float x : {-2.0f, 2.0f}) ExpectNear(At(x, 0), Red);
  for (const float x : {-4.0f, 0.0f, 4.0f}) ExpectNear(At(x, 0), Black);
  int soft[] = {0, 0};  // pixels on the left, and on the right
  for (int i = 0; i < 100 * 100; ++i) {
    const float red = Graphics::Picture()->Pixel(i % 100, i / 100).r;
    // i % 100 is the column, and dividing it by 50 gives 0 for the left half and 1 for the right.
    soft[i % 100 / 50] += red > 0.1f && red < 0.9f;
  }
  EXPECT_GT(soft[0], 20);
  EXPECT_EQ(soft[1], 0);
}

TEST_F(RenderTest, ACameraDrawsIntoATextureThatCanBeKept) {
  const auto camera = NewCamera();
  NewShape(Mesh::Quad(), Red, {2, 2, 5}, 2);
  // An inactive camera takes no part in the frames, yet Draw works when called directly.
  camera->object->SetActive(false);
  camera->target = Shared<Texture>::Make(40, 20);
  camera->orthographicSize = 5;
  camera->Draw();
  // 20 pixels show 10 metres, 2 to a metre, so the quad at (2, 2) is centred at (20 + 4, 10 + 4).
  ExpectNear(camera->target->Pixel(24, 14), Red);
  ExpectNear(camera->target->Pixel(24, 5), Black);

  Texture kept(1, 1);
  ASSERT_TRUE(kept.Decode(camera->target->EncodePng()));
  EXPECT_EQ(kept.Width(), 40);
  // PNG loses nothing, so every byte has to come back.
  EXPECT_EQ(kept.Pixels(), camera->target->Pixels());
  using namespace std::string_view_literals;
  // The suffix sv keeps the zero bytes, at which a plain literal would end. The last two are
  // headers of pictures without any width or height.
  for (const std::string_view file :
       {"\1\2\3"sv, ""sv, "P6 0 0 255\n"sv, "GIF89a\0\0\0\0\0\0\0,\0\0\0\0\0\0\0\0\0\2\0;"sv}) {
    EXPECT_FALSE(kept.Decode({reinterpret_cast<const std::uint8_t*>(file.data()), file.size()})) << file;
  }
  // A failed Decode leaves the earlier picture as it was.
  EXPECT_EQ(kept.Width(), 40);

  // A surface can show it.
  const auto screen = NewShape(Mesh::Quad(), White, {0, 0, 3}, 10);
  screen->Get<MeshRenderer>()->SharedMaterial()->texture = camera->target;
  NewCamera();
  Frames();
  // On the square screen this is 0.6 across and 0.7 up, which is pixel (24, 14) of the target.
  ExpectNear(At(1, 2), Red);
  ExpectNear(At(1, -2), Black);
}

TEST_F(RenderTest, OfAWhitePictureOnlyTheShapeIsKept) {
  std::vector<std::uint8_t> letter(3 * 2 * 4, 255);
  // Alpha is the fourth byte of a pixel, so these are pixels 0, 1 and 3: the lower left, the lower
  // middle and the upper left.
  letter[3] = letter[7] = letter[15] = 0;  // of all but the right column and the upper middle
  const auto picture = Shared<Texture>::Make(3, 2, letter);
  picture->smooth = false;
  picture->isShape = true;
  // Each pixel of the picture becomes 2 metres wide and 3 high, so the places below lie inside
  // single pixels.
  const auto shape = NewShape(Mesh::Quad(), White, {0, 0, 5}, 6);
  shape->Get<MeshRenderer>()->SetSharedMaterial(Shared<Material>::Make("Sprite", picture));
  NewCamera();
  Frames();
  ExpectNear(At(-2, -1), Black);
  ExpectNear(At(0, -1), Black);
  ExpectNear(At(0, 1), White);
  ExpectNear(At(2, -1), White);
  // Keeping the shape alone concerns drawing; whoever reads the pixels still gets all four
  // channels.
  EXPECT_EQ(picture->Pixels(), letter);
}

TEST_F(RenderTest, PicturesOutliveTheContextThatHadThem) {
  const auto camera = NewCamera();
  const auto filled = Shared<Texture>::Make(1, 1, std::vector<std::uint8_t>{255, 0, 0, 255});
  const auto taken = Shared<Texture>::Make(8, 8);
  const auto shape = NewShape(Mesh::Quad(), White, {0, 0, 5}, 10);
  shape->Get<MeshRenderer>()->SharedMaterial()->texture = filled;
  camera->target = taken;
  // The shape fills the view, so this texture turns red all over. Its pixels come from drawing,
  // not from memory, and have to be fetched before the context goes.
  camera->Draw();
  camera->target = nullptr;
  Graphics::Close();
  for (const auto& picture : {filled, taken}) {
    ExpectNear(picture->Pixel(0, 0), Red);
    ASSERT_TRUE(Graphics::OpenOffScreen());
    // The new context knows neither picture, so each has to be sent again from what was kept.
    shape->Get<MeshRenderer>()->SharedMaterial()->texture = picture;
    Frames();
    ExpectNear(At(0, 0), Red);
  }
}

TEST_F(RenderTest, APhotographIsReadUnlessItIsCutOff) {
  std::vector<std::uint8_t> redAboveBlue;
  for (int i = 0; i < 32 * 32; ++i) {
    const bool isUpper = i < 32 * 16;
    redAboveBlue.insert(redAboveBlue.end(),
                        {std::uint8_t(isUpper ? 255 : 0), 0, std::uint8_t(isUpper ? 0 : 255)});
  }
  std::vector<std::uint8_t> jpg;
  // Captures nothing, as the library wants a plain function pointer; the list arrives as the first
  // argument. The file may come in several pieces, hence the appending.
  const auto append = [](void* to, void* data, int size) {
    const auto* bytes = static_cast<const std::uint8_t*>(data);
    auto& file = *static_cast<std::vector<std::uint8_t>*>(to);
    file.insert(file.end(), bytes, bytes + size);
  };
  ASSERT_TRUE(stbi_write_jpg_to_func(append, &jpg, 32, 32, 3, redAboveBlue.data(), 95));
  Texture picture(1, 1);
  ASSERT_TRUE(picture.Decode(jpg));
  EXPECT_EQ(picture.Height(), 32);
  // The file stores its upper rows first while Pixel counts from the bottom, so row 24 is in the
  // upper half.
  ExpectNear(picture.Pixel(16, 24), Red);
  ExpectNear(picture.Pixel(16, 8), Blue);
  // Each of these is a mere beginning of the file. A decoder that filled in the rest with grey
  // would wrongly accept the longest.
  for (const size_t length : {3, 30, 300}) {
    EXPECT_FALSE(picture.Decode(std::span(jpg).first(length))) << length;
  }
}

TEST_F(RenderTest, TexturesArePaintedOnceElsewhereOrWithoutDrawingForWhoeverNeedsThem) {
  for (const bool isDrawing : {true, false}) {
    if (!isDrawing) Graphics::Close();
    std::vector<std::thread::id> painters;
    // With a context the painting starts at once on another thread. Without one it waits for the
    // first reader and happens on that reader's thread. The list of painters is declared first
    // because the painting writes to it.
    const Texture picture(1, 1, [&]() -> std::vector<std::uint8_t> {
      painters.push_back(std::this_thread::get_id());
      return {255, 0, 0, 255};
    });
    if (!isDrawing) EXPECT_TRUE(painters.empty());
    // The second read must find the pixels ready and not paint again.
    for (int reader = 0; reader < 2; ++reader) ExpectNear(picture.Pixel(0, 0), Red);
    ASSERT_EQ(painters.size(), 1u);
    EXPECT_EQ(painters.front() != std::this_thread::get_id(), isDrawing);
  }
}

TEST_F(RenderTest, NoFrameWaitsForATextureThatMayComeLater) {
  NewCamera();
  std::promise<void> permission;
  const auto texture = Shared<Texture>::Make(1, 1, [&] {
    // Holds the painting back until the test allows it. If a frame waited for the texture, the
    // test would hang here.
    permission.get_future().wait();
    return std::vector<std::uint8_t>{0, 255, 0, 255};
  });
  texture->comesLater = true;
  const auto shape = NewShape(Mesh::Quad(), White, {0, 0, 5}, 1, "Sprite");
  shape->Get<MeshRenderer>()->SetSharedMaterial(Shared<Material>::Make("Sprite", texture));
  Frames();
  ExpectNear(At(0, 0), Black);
  permission.set_value();
  // Waits for the painting to end, so that the next frame is sure to have it.
  texture->Pixels();
  Frames();
  ExpectNear(At(0, 0), Green);
}

TEST_F(RenderTest, ChangedVerticesTexturesAndParticlesShow) {
  NewCamera();
  const auto mesh = Shared<Mesh>::Make();
  for (int i = 0; i < 200; ++i) mesh->AddQuad({-1, -1}, {1, 1}, Red);  // too large to be sent anew each time
  NewShape(mesh, White, {0, 0, 5});
  const auto picture = Shared<Texture>::Make(1, 1);
  const auto textured = NewShape(Mesh::Quad(), White, {3, 0, 5});
  textured->Get<MeshRenderer>()->SharedMaterial()->texture = picture;
  const auto sparks = NewObject();
  sparks->SetPosition({-3, 0, 5});
  const auto system = sparks->Add<ParticleSystem>();
  // Without speed or a change of size the particle stays where the test looks for it.
  system->size = system->sizeAtEnd = 2;
  system->speed = 0;
  // Everything is drawn once unchanged, so the second picture can't be right unless the changes
  // are sent on.
  Frames();
  ExpectNear(At(0, 0), Red);
  ExpectNear(At(3, 0), Black);
  ExpectNear(At(-3, 0), Black);
  // Copied after the original was drawn: the two must not share what was sent for drawing, or one
  // colour would show in both places.
  const auto copy = Shared<Mesh>::Make(*mesh);
  NewShape(copy, White, {0, 3, 5});
  for (Mesh::Vertex& vertex : mesh->vertices) vertex.colour = Green;
  for (Mesh::Vertex& vertex : copy->vertices) vertex.colour = Blue;
  // Writing to the vertices isn't noticed by itself; Changed has to follow.
  mesh->Changed();
  copy->Changed();
  picture->SetPixels({0, 0, 255, 255});
  system->Emit(1);
  Frames();
  ExpectNear(At(0, 0), Green);
  ExpectNear(At(0, 3), Blue);
  ExpectNear(At(3, 0), Blue);
  ExpectNear(At(-3, 0), White, 0.1f);
}

TEST_F(RenderTest, ProgramsAreKeptForAPlayerWhoGoesToAndFro) {
  NewCamera();
  const auto wall = NewShape(Mesh::Quad(), White, {0, 0, 5}, 1, "Lit");
  Frames();
  const auto isMadeAnewAfter = [&](int placesWithoutWall) {
    // Messages still on their way are delivered before the clearing, or they would count as new
    // ones.
    Log::Deliver();
    log.clear();
    wall->SetActive(false);
    Frames();
    // The place with the wall is left as well, hence the 1: one place without it makes 2, which
    // keeps the program, and two make 3, which gives it up.
    Graphics::placesLeft += placesWithoutWall + 1;
    wall->SetActive(true);
    Frames();
    return Logged("A program for drawing is made");
  };
  EXPECT_FALSE(isMadeAnewAfter(1));
  EXPECT_TRUE(isMadeAnewAfter(2));
}

TEST_F(RenderTest, AFrameIsDrawnOnceAnythingInItHasChangedAndOnlyThen) {
  const auto camera = NewCamera();
  const auto light = NewObject()->Add<Light>();
  light->kind = Light::Kind::Sun;
  light->castsShadow = true;
  const auto sky = NewObject()->Add<Sky>();
  const auto above = NewObject("above");
  // A copy, since one of the cases moves a vertex.
  const auto mesh = Shared<Mesh>::Make(*Mesh::Box());
  const auto thing = NewShape(mesh, White, {0, 0, 5}, 1, "Modelled");
  thing->SetParent(above);
  const auto renderer = thing->Get<MeshRenderer>();
  const Shared<Material> material = renderer->SharedMaterial();
  // The film is on show from the start, so a camera drawing into it changes what the next picture
  // must contain.
  const auto detail = Shared<Texture>::Make(1, 1), film = Shared<Texture>::Make(8, 8);
  material->Set("_DetailTex", detail);
  NewShape(Mesh::Quad(), White, {3, 0, 5})->Get<MeshRenderer>()->SharedMaterial()->texture = film;
  // Far above the view, so it can matter only by its shadow.
  const auto outside = NewShape(Mesh::Box(), White, {0, 20, 5}, 1, "Lit");
  const auto dust = NewObject()->Add<ParticleSystem>();
  dust->object->SetPosition({0, 2, 5});
  dust->speed = 0;

  // The changes add up, as nothing is put back between the cases. Hiding the thing comes last
  // because changes to it couldn't show afterwards.
  const struct {
    std::string_view what;
    std::function<void()> change;
  } cases[] = {
      {"a thing's place",
       [&] {
         thing->SetPosition({1, 0, 5});
       }},
      {"its colour", [&] { renderer->colour.g = 0.5f; }},
      {"its mesh", [&] { mesh->vertices[0].position.x = -1, mesh->Changed(); }},
      {"its material", [&] { material->Set("_Glow", 0.5f); }},
      {"the material's picture",
       [&] {
         detail->SetPixels({9, 9, 9, 9});
       }},
      {"a picture that a camera took",
       [&] { camera->target = film, camera->Draw(), camera->target = nullptr; }},
      {"what fades it", [&] { Opacity::Set(*above, 0.5f); }},
      {"what cuts it", [&] { above->Add<Opening>()->to.x = 1; }},
      {"a light", [&] { light->intensity = 0.5f; }},
      {"what throws a shadow from outside",
       [&] {
         outside->SetPosition({0, 21, 5});
       }},
      {"the sky", [&] { sky->ambient = Red; }},
      {"the camera's place",
       [&] {
         camera->object->SetPosition({0, 1, 0});
       }},
      {"the camera's part of the screen", [&] { camera->rect[2] = 0.5f; }},
      {"what is behind everything", [&] { camera->background = Blue; }},
      {"the quality", [&] { Quality::present.shadows = false; }},
      {"a particle", [&] { dust->Emit(1); }},
      {"what somebody drew over the picture", [&] { camera->Draw(); }},
      {"whether a thing is there", [&] { thing->SetActive(false); }},
  };
  Frames();
  for (const auto& [what, change] : cases) {
    // The picture's number changes whenever it is drawn, which tells a frame that was drawn again
    // from one that was left as it was.
    const std::uint64_t drawn = Graphics::Picture()->Number();
    Frames();
    EXPECT_EQ(Graphics::Picture()->Number(), drawn) << "nothing has changed before " << what;
    change();
    Frames();
    EXPECT_NE(Graphics::Picture()->Number(), drawn) << what;
    // A living particle changes with time, so it is removed and the picture redrawn before the
    // next case expects nothing to change.
    dust->Clear();
    Frames();
  }
}

TEST(MeshTest, ShapesAreClosedAndFaceOutwards) {
  for (const auto& shape : {Mesh::Box(), Mesh::Sphere(), Mesh::Cylinder()}) {
    float volume = 0;
    for (size_t i = 0; i < shape->triangles.size(); i += 3) {
      const auto corner = [&](size_t k) { return shape->vertices.at(shape->triangles[i + k]); };
      const Vector3 a = corner(0).position, b = corner(1).position, c = corner(2).position;
      const Vector3 outwards = glm::cross(b - a, c - a);
      // Adds up the signed volumes of the pyramids between the origin and each triangle. For a
      // closed surface facing outwards this gives its volume: 1 for the box and a little under π/6
      // = 0.524 for the ball, whose faces are flat.
      volume += glm::dot(a, glm::cross(b, c)) / 6;
      if (glm::length(outwards) < 1e-5f) continue;  // at the poles
      // a + b + c points from the origin to the middle of the triangle. That is a test for
      // outwards because these shapes bulge around the origin.
      EXPECT_GT(glm::dot(outwards, a + b + c), 0);
      EXPECT_GT(glm::dot(outwards, corner(0).normal), 0);
    }
    EXPECT_GT(volume, 0.48f);
    EXPECT_LT(volume, 1.001f);
  }
}

TEST(TextMeshTest, TextStandsAtItsAnchorInItsColours) {
  TextStyle style;
  style.anchor = TextStyle::Anchor::UpperLeft;
  const TextMesh text("ab\n[#00FF00]c[#FFFFFF] [x]", style);
  // Six letters are drawn with four corners each: a, b, c and the three of [x], which is no colour
  // code. Spaces and codes take no corners.
  ASSERT_EQ(text.mesh->vertices.size(), 6 * 4);
  EXPECT_EQ(text.mesh->vertices[0].colour, White);
  EXPECT_EQ(text.mesh->vertices[2 * 4].colour, Green);
  EXPECT_EQ(text.mesh->vertices[3 * 4].colour, White);
  EXPECT_FLOAT_EQ(text.size.y, 2);
  // Indices count the text as it was given.
  EXPECT_FLOAT_EQ(text.PlaceOf(1).y, -0.5f);
  EXPECT_GT(text.PlaceOf(1).x, text.PlaceOf(0).x);
  // Letters, line break and the nine characters of the code take up 0 to 11, so c is at 12. An
  // index on the code itself, such as 3, gives the place of the letter after it.
  EXPECT_FLOAT_EQ(text.PlaceOf(12).y, -1.5f);
  EXPECT_LT(text.PlaceOf(12).x, text.PlaceOf(1).x);
  EXPECT_EQ(text.PlaceOf(3), text.PlaceOf(12));

  style.anchor = TextStyle::Anchor::LowerRight;
  const TextMesh lower("abc", style);
  for (const Mesh::Vertex& vertex : lower.mesh->vertices) {
    // The anchor is the lower right corner, so the text lies to its left and above it, but for a
    // small overhang.
    EXPECT_LT(vertex.position.x, 0.05f);
    EXPECT_GT(vertex.position.y, -0.05f);
  }
}

TEST(TextMeshTest, WhatIsNoWholeColourCodeIsText) {
  // Six or eight digits make a code. A code that is cut off, has seven places or less, or holds a
  // letter beyond F is drawn in full: "[#GG0000]" gives 9 letters.
  const struct {
    std::string text;
    size_t letters;
  } cases[] = {{"", 0},         {"[#FF0000]", 0}, {"[#ff000080]a", 1}, {"[#FF00", 6},
               {"[#FF000]", 8}, {"[#GG0000]", 9}, {"[]", 2},           {"a[#", 3}};
  for (const auto& row : cases) {
    const TextMesh text(row.text, {});
    EXPECT_EQ(text.mesh->vertices.size(), row.letters * 4) << row.text;
    EXPECT_EQ(text.size.y, 1) << row.text;
    // Indices outside the text, and any index of an empty one, must be accepted; the places
    // themselves aren't compared.
    text.PlaceOf(0), text.PlaceOf(99), text.PlaceOf(-1);
  }
}

TEST(TextMeshTest, LongLinesBreakBetweenWordsOrShrink) {
  TextStyle style;
  const float word = TextMesh("word", style).size.x;
  // Two words fit and three don't, so the first line breaks into two and the text has three lines
  // in all.
  style.maximumWidth = word * 2.5f;
  const TextMesh text("word word word word\nword", style);
  EXPECT_FLOAT_EQ(text.size.y, 3);
  EXPECT_LT(text.size.x, style.maximumWidth);
  EXPECT_GT(text.size.x, word * 2);
  style.maximumWidth = word / 2;
  EXPECT_FLOAT_EQ(TextMesh("word word", style).size.y, 2) << "a word is never broken";
  EXPECT_FLOAT_EQ(TextMesh("word/word", style).size.y, 2) << "but a path is";
  EXPECT_TRUE(TextMesh("", style).mesh->vertices.empty());

  // Sets the maximum to the width of one text, lays out another within it and returns the width of
  // its widest line. It changes the shared style, so the maximum has to be set again afterwards.
  const auto widthIn = [&](std::string_view line, std::string_view text) {
    style.maximumWidth = TextMesh(line, {}).size.x;
    return TextMesh(text, style).size.x;
  };
  // Filling the first line would split four words into 3 and 1; two lines of 2 are wanted instead.
  EXPECT_EQ(widthIn("word word word", "word word word word"), TextMesh("word word", {}).size.x)
      << "no word is left alone";
  // Four words would fit, but the break comes after the full stop, which leaves 3 and 2.
  EXPECT_EQ(widthIn("word word word word", "word word word. word word"),
            TextMesh("word word word.", {}).size.x)
      << "where one would pause";

  style.maximumWidth = word / 2;
  style.shrinks = true;
  // Shrinking replaces breaking: the longer line is over four times too wide, so both lines
  // together end up less than 1 high.
  const TextMesh shrunk("word word\nword", style);
  EXPECT_FLOAT_EQ(shrunk.size.x, style.maximumWidth);
  EXPECT_LT(shrunk.size.y, 1);
  // What fits already keeps its size.
  EXPECT_FLOAT_EQ(TextMesh("i", style).size.y, 1);
}

}  // namespace
