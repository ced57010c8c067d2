// What it costs to record a run, and to read its file.
#include <benchmark/benchmark.h>

#include "engine/Log.h"
#include "engine/object/World.h"
#include "engine/time/Time.h"
#include "range/replays/PlaybackHandler.h"
#include "range/replays/PlaybackRecorder.h"
#include "range/replays/Recording.h"
#include "support/Given.h"

namespace {

// Goal: 0.02 milliseconds. In each frame a round is fired, hits and brings a target down.
void RecordedFrame(benchmark::State& state) {
  Log::ShowOnTerminal(false);
  const auto eye = NewObject("Eye", NewObject("Player"));
  PlaybackHandler::InitRecording(eye, 60);
  const auto recorder = eye->Get<PlaybackRecorder>();
  // Done once before the loop, so that the figure holds only the frames that follow.
  recorder->FirstFrame();
  for (auto _ : state) {
    // No Loop::Frame runs here. Time is moved on by hand and the recorder's LateFrame called
    // directly, which keeps the rest of a frame's work out of the figure.
    Time::Advance(1.0 / 60);
    // The angle follows the time, so that no view recorded is the same as the one before.
    eye->SetLocalAngles({1, Time::now, 0});
    Recording::RecordGunAction(GunAction::Fire);
    Recording::RecordHit({0, 1.6f, 0}, {1, 1, 20});
    Recording::RecordDrop(0, 1);
    recorder->LateFrame();
  }
  // The flag outlives this benchmark, and what runs next would be recorded too.
  Given(Recording::PLAYBACK_isRecording) = false;
  World::Clear();
}
BENCHMARK(RecordedFrame)->Unit(benchmark::kMicrosecond);

// Goal: 2 milliseconds.
void ReadMinute(benchmark::State& state) {
  // The run is filled with recordFPS views for each second, and with 15 shots and 15 hits for
  // each, which makes 900 of both.
  constexpr int Seconds = 60;
  ReplayFile run{.duration = Seconds, .weaponConfig = std::string(1500, 'A')};
  for (int i = 0; i < Seconds * ReplayFile::recordFPS; ++i) ReplayFile::Add(run.views, {{1, 2, 0}});
  for (int i = 0; i < Seconds * 15; ++i) {
    // Spreads the shots evenly over the minute: number 30 falls at 2 seconds.
    const float time = static_cast<float>(i) / 15;
    ReplayFile::Add(run.actions, {GunAction::Fire, time});
    ReplayFile::Add(run.hits, {{0, 1.6f, 0}, {1, 1, 20}, time});
  }
  // Written once, so that each iteration reads the same bytes and the writing isn't timed.
  const std::string file = run.ToBytes();
  for (auto _ : state) benchmark::DoNotOptimize(ReplayFile::FromBytes(file));
}
BENCHMARK(ReadMinute)->Unit(benchmark::kMicrosecond);

}  // namespace
