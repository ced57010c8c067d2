// What the engine's own machinery costs. Each figure is for one frame, one look-up or one copy.
#include <benchmark/benchmark.h>
#include <fmt/format.h>

#include "engine/Loop.h"
#include "engine/object/World.h"

namespace {

constexpr int Many = 10000;

// Does next to nothing in its callback, so the figure shows what it costs to call it.
class Counting : public Component {
 public:
  int frames = 0;
  void EveryFrame() override { ++frames; }
};

// Both routines stay suspended while a benchmark runs: one waits a million seconds, which is 60
// million frames, the other for a condition that is never true. The figures thus show the cost of
// waiting, not of resuming.
class Waiting : public Component {
 public:
  Routine ForAWhile() { co_await Seconds(1e6f); }
  Routine ForATruth() {
    co_await Until([] { return false; });
  }
};

class EmptyWorld : public benchmark::Fixture {
 public:
  // Whatever a benchmark has made would otherwise still take time in the frames of the next one.
  void TearDown(benchmark::State&) override { World::Clear(); }
};

// Goal: under 0.3 ms.
BENCHMARK_F(EmptyWorld, FrameOf10000EveryFrameCallbacks)(benchmark::State& state) {
  for (int i = 0; i < Many; ++i) NewObject("Counting")->Add<Counting>();
  // An untimed frame first, so that work the new components need only once stays out of the
  // figure.
  Loop::Frame(1.0 / 60);
  for (auto _ : state) Loop::Frame(1.0 / 60);
}

// Goal: under 0.1 ms.
BENCHMARK_F(EmptyWorld, FrameOf10000RoutinesWaitingForATime)(benchmark::State& state) {
  const auto waiting = NewObject("Waiting")->Add<Waiting>();
  for (int i = 0; i < Many; ++i) waiting->Start(waiting->ForAWhile());
  for (auto _ : state) Loop::Frame(1.0 / 60);
}

// Goal: under 0.1 ms.
BENCHMARK_F(EmptyWorld, FrameOf10000RoutinesWaitingForACondition)(benchmark::State& state) {
  const auto waiting = NewObject("Waiting")->Add<Waiting>();
  for (int i = 0; i < Many; ++i) waiting->Start(waiting->ForATruth());
  for (auto _ : state) Loop::Frame(1.0 / 60);
}

// Goal: under 0.2 microseconds.
BENCHMARK_F(EmptyWorld, NameAmong10000Objects)(benchmark::State& state) {
  for (int i = 0; i < Many; ++i) NewObject(fmt::format("Object {}", i));
  for (auto _ : state) benchmark::DoNotOptimize(Find("Object 7777"));
}

// Goal: under 15 microseconds.
BENCHMARK_F(EmptyWorld, TemplateOf12ObjectsCopiedAndDestroyed)(benchmark::State& state) {
  Ref<SceneObject> original;
  {
    // The guard lives only while the original and its parts are made, and is gone before the first
    // copy.
    const World::Building building;
    original = NewObject("Target");
    original->Add<Counting>();
    // Counts from 1, since the root is the first of the 12 objects and these are the other eleven.
    for (int i = 1; i < 12; ++i) NewObject(fmt::format("Part {}", i), original)->Add<Counting>();
  }
  for (auto _ : state) {
    // The removal is timed as well, and keeps destroyed copies from piling up from one iteration
    // to the next.
    DestroyNow(Instantiate(original));
    World::RemoveDestroyed();
  }
}

}  // namespace
