// What a ray costs in a range full of things, beside what the physics library alone takes for it.
#include <benchmark/benchmark.h>
#include <btBulletCollisionCommon.h>

#include <memory>
#include <vector>

#include "engine/math/Random.h"
#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"
#include "engine/physics/Physics.h"

namespace {

constexpr int Boxes = 2000, Rays = 1024;
constexpr float Field = 100;  // metres along each side
// Longer than the field's diagonal of about 141 metres, so no ray ends while still inside the
// field.
constexpr float RayLength = 150;

// Seeds the generator with the same number each time and draws in a fixed order, so both
// benchmarks get the same boxes and rays and their times can be compared. The places are drawn
// first: another number of boxes changes the rays too.
struct Spread {
  std::vector<Vector3> places;
  std::vector<Ray> rays;

  Spread() {
    Random::Seed(1);
    const auto anywhere = [](float height) {
      return Vector3(Random::Range(0.0f, Field), Random::Range(0.0f, height), Random::Range(0.0f, Field));
    };
    for (int i = 0; i < Boxes; ++i) places.push_back(anywhere(2));
    for (int i = 0; i < Rays; ++i) {
      const Vector3 from = anywhere(2);
      rays.push_back({from, Normalised(anywhere(2) - from)});
    }
  }
};

// Goal: within 1.5 times of the next one.
void RayAmong2000Boxes(benchmark::State& state) {
  const Spread spread;
  for (const Vector3& place : spread.places) {
    const auto object = NewObject();
    object->SetPosition(place);
    object->Add<BoxCollider>()->SetSize(One * 0.3f);
  }
  size_t next = 0;
  // Goes through the 1024 rays in turn and starts over after the last, so that no single ray
  // decides the figure.
  for (auto _ : state) benchmark::DoNotOptimize(Physics::Cast(spread.rays[next++ % Rays], RayLength));
  World::Clear();
}
BENCHMARK(RayAmong2000Boxes);

// The yardstick for the benchmark above: the same places and rays, but with bare collision objects
// in a Bullet world of their own, without the engine's objects and colliders.
void RayAmong2000BoxesByTheLibraryAlone(benchmark::State& state) {
  const Spread spread;
  btDefaultCollisionConfiguration configuration;
  btCollisionDispatcher dispatcher(&configuration);
  btDbvtBroadphase broadphase;
  btCollisionWorld world(&dispatcher, &broadphase, &configuration);
  // Bullet takes half extents, so 0.15 here is the side of 0.3 given to the colliders above.
  btBoxShape shape(btVector3(0.15f, 0.15f, 0.15f));
  std::vector<std::unique_ptr<btCollisionObject>> things;
  for (const Vector3& place : spread.places) {
    auto& thing = things.emplace_back(std::make_unique<btCollisionObject>());
    thing->setCollisionShape(&shape);
    thing->getWorldTransform().setOrigin({place.x, place.y, place.z});
    world.addCollisionObject(thing.get());
  }
  size_t next = 0;
  for (auto _ : state) {
    const Ray& ray = spread.rays[next++ % Rays];
    const Vector3 end = ray.At(RayLength);
    const btVector3 from(ray.origin.x, ray.origin.y, ray.origin.z), to(end.x, end.y, end.z);
    // Made anew for each ray, because it remembers the closest hit so far and would pass over
    // farther ones of the next ray.
    btCollisionWorld::ClosestRayResultCallback nearest(from, to);
    world.rayTest(from, to, nearest);
    benchmark::DoNotOptimize(nearest);
  }
  // The world doesn't own its objects, and its destructor still goes through those left in it. The
  // list that owns them is declared later and so destroyed earlier, which is why they have to be
  // taken out first.
  for (const auto& thing : things) world.removeCollisionObject(thing.get());
}
BENCHMARK(RayAmong2000BoxesByTheLibraryAlone);

}  // namespace
