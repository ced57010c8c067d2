// What a frame of 1280 by 720 costs in a place with 60 things of metal and wood on textured ground, at the
// three render qualities, and the game's own share in it. Run it on a quiet machine.
#include <benchmark/benchmark.h>
#include <epoxy/gl.h>

#include <utility>

#include "engine/math/Random.h"
#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Quality.h"
#include "engine/render/Sky.h"
#include "engine/render/Texture.h"

namespace {

// Each step only switches more on: Low has all five flags off, Medium leaves just the first one
// off, and High has all of them on.
constexpr Quality Low{false, false, false, false, false, 0}, Medium{false, true, true, true, true, 0},
    High{true, true, true, true, true, 0};

// Fills all four channels, alpha included, with random values around 128. It draws from the shared
// generator, so a call with another side changes the random numbers that come after it.
Shared<Texture> Speckled(int side) {
  std::vector<std::uint8_t> rgba;
  for (int i = 0; i < side * side * 4; ++i)
    rgba.push_back(static_cast<std::uint8_t>(Random::Range(100, 156)));
  return Shared<Texture>::Make(side, side, rgba);
}

Shared<Material> NewMaterial(Colour colour, float mirrored, float roughness, const Shared<Texture>& detail) {
  const auto material = Shared<Material>::Make("Modelled", nullptr, colour);
  material->Set("_DarkColor", colour * Colour(0.5f, 0.5f, 0.5f));
  material->Set("_Mirrored", Colour(mirrored, mirrored, mirrored));
  material->Set("_Roughness", roughness);
  material->Set("_Bumps", 0.2f);
  material->Set("_Wear", 0.5f);
  material->Set("_DetailTex", detail);
  return material;
}

// A cube with a side of 1.2 around the origin, with 64 cells each way. All 262144 cells hold the
// same value, which gives the shapes an occlusion without the time it takes to calculate one.
Shared<Occlusion> OpenRoom() {
  const auto room = Shared<Occlusion>::Make();
  room->from = Vector3(-0.6f), room->size = Vector3(1.2f);
  room->x = room->y = room->z = 64;
  // The length has to be the product of the three counts set above.
  room->filled.resize(64 * 64 * 64, 40);
  return room;
}

void Place(const Shared<Mesh>& mesh, const Shared<Material>& material, Vector3 position, Vector3 scale) {
  const auto object = NewObject("Thing");
  object->SetPosition(position);
  object->SetLocalScale(scale);
  const auto renderer = object->Add<MeshRenderer>();
  renderer->mesh = mesh;
  renderer->SetSharedMaterial(material);
}

void BuildPlace() {
  // Seeded before the first texture is made, so that each benchmark draws the same place.
  Random::Seed(1);
  const auto detail = Speckled(512);
  const auto ground = NewMaterial({0.2f, 0.25f, 0.1f, 1}, 0.03f, 0.8f, detail);
  ground->Set("_Varied", 1.0f);
  Place(Mesh::Box(), ground, {0, -1, 20}, {60, 0.1f, 40});
  Place(Mesh::Box(), NewMaterial({0.3f, 0.3f, 0.3f, 1}, 0.03f, 0.8f, detail), {0, 9, 40}, {60, 20, 0.1f});
  const Shared<Material> stuffs[] = {NewMaterial({0.03f, 0.03f, 0.03f, 1}, 0.5f, 0.3f, detail),
                                     NewMaterial({0.2f, 0.06f, 0.02f, 1}, 0.04f, 0.4f, detail)};
  // Copies, so that the occlusion set on the next line belongs to these two meshes alone.
  const Shared<Mesh> shapes[] = {Shared<Mesh>::Make(*Mesh::Sphere()), Shared<Mesh>::Make(*Mesh::Cylinder())};
  for (const auto& shape : shapes) shape->occlusion = OpenRoom();
  for (int i = 0; i < 60; ++i) {
    // Ten to a row along x. Each row of ten stands one unit farther away, and every second row
    // starts a higher layer: thing 37 is at x = 2.5, y = 0, z = 7.
    const Vector3 place(static_cast<float>(i % 10) - 4.5f, static_cast<float>(i / 20) - 1, 4 + i / 10);
    // Shape and material change at different paces, so four things in a row show every pair: 0 and
    // 1 are a sphere and a cylinder of the first material, 2 and 3 the same shapes of the second.
    Place(shapes[i % 2], stuffs[i / 2 % 2], place, One * 0.8f);
  }

  const auto sky = NewObject("Sky")->Add<Sky>();
  sky->isExposed = true;
  sky->hazePerMetre = 0.002f;
  sky->surroundings = Speckled(256);
  const auto sun = NewObject("Sun")->Add<Light>();
  sun->object->SetPosition({0, 0, 8});
  sun->object->SetRotation(LookRotation({0.5f, -0.6f, 0.4f}));
  sun->kind = Light::Kind::Sun;
  sun->castsShadow = true;
  sun->shadowReach = 10;
  NewObject("Eye")->Add<Camera>();
}

class DrawnPlace : public benchmark::Fixture {
 public:
  void SetUp(benchmark::State& state) override {
    if (!Graphics::OpenOffScreen()) return state.SkipWithError("there is no way to draw here");
    BuildPlace();
  }
  void TearDown(benchmark::State&) override {
    // The world is emptied while the graphics are still open, so that its objects can let go of
    // what they hold there.
    World::Clear();
    Graphics::Close();
    // The quality is shared by the whole process, so the default is put back for whatever runs
    // next.
    Quality::present = {};
  }

  // Draws one frame at the wanted quality before the clock starts, to keep out what is made only
  // once. glFinish returns when the drawing is complete, so the cost of a frame falls into the
  // iteration that asked for it and not into a later one.
  static void Draw(benchmark::State& state, const Quality& quality) {
    Quality::present = quality;
    Graphics::DrawFrame();
    glFinish();
    for (auto _ : state) {
      Graphics::drawsAnyway = 1;
      Graphics::DrawFrame();
      glFinish();
    }
  }
};

// Goals for eight processors without a graphics card: 16 ms at low and 33 ms at medium quality.
// "CPU" is the time of all processors together.
BENCHMARK_DEFINE_F(DrawnPlace, FrameAtLowQuality)(benchmark::State& state) { Draw(state, Low); }
BENCHMARK_DEFINE_F(DrawnPlace, FrameAtMediumQuality)(benchmark::State& state) { Draw(state, Medium); }
BENCHMARK_DEFINE_F(DrawnPlace, FrameAtHighQuality)(benchmark::State& state) { Draw(state, High); }
// Process time adds up the threads of a software renderer, which the main thread's time alone
// would miss. Real time is what the goals are about, and it also decides how many iterations are
// run.
BENCHMARK_REGISTER_F(DrawnPlace, FrameAtLowQuality)->MeasureProcessCPUTime()->UseRealTime();
BENCHMARK_REGISTER_F(DrawnPlace, FrameAtMediumQuality)->MeasureProcessCPUTime()->UseRealTime();
BENCHMARK_REGISTER_F(DrawnPlace, FrameAtHighQuality)->MeasureProcessCPUTime()->UseRealTime();

// All but the drawing itself. Goal: under 0.5 ms.
BENCHMARK_F(DrawnPlace, FrameWithNothingToDraw)(benchmark::State& state) {
  Graphics::DrawFrame();  // makes what is kept
  // Epoxy calls OpenGL through pointers that can be exchanged, so each draw call here becomes an
  // empty function while the rest of the frame goes on as usual. The pointer serves the whole
  // process and has to be put back after the loop.
  const auto draw = std::exchange(epoxy_glDrawElements, [](GLenum, GLsizei, GLenum, const void*) {});
  Draw(state, Medium);
  epoxy_glDrawElements = draw;
}

}  // namespace
