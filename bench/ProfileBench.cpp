/*
 * Builds a player as large as they get and times three things with it: turning it into bytes,
 * reading it back from them, and saving it at the pace of a running game. The first two work in
 * memory, and their figures are averages. The save is timed by its own clock, sleeps until the
 * next frame is due and also reports its slowest round, which an average would hide.
 */
#include <benchmark/benchmark.h>

#include <algorithm>
#include <chrono>
#include <thread>

#include "engine/Log.h"
#include "engine/platform/StoredSettings.h"
#include "profile/Player.h"
#include "profile/StorageManager.h"

namespace {

// As large as a player's file gets: 70 weapons, 595 events.
Shared<Player> LargePlayer() {
  Log::ShowOnTerminal(false);
  Player::LadderNumbers numbers = Player::LadderNumbers::Empty();
  Player::LadderScores scores = Player::LadderScores::Empty();
  Player::LadderResults results = Player::LadderResults::Empty();
  // 7 + 14 + 14 makes 35 ladders, and with 17 scores in each that gives the 595 events.
  for (const int ladders : {7, 14, 14}) {
    numbers.Append(Array<int>::OfLength(ladders));
    results.Append(Array<Shared<RangeResult>>::OfLength(ladders));
    scores.Append(Array<Array<Shared<EventHighScore>>>::OfLength(ladders));
    // The group appended just before is the last one, so this fills the ladders of the present
    // round only.
    for (auto& ladder : scores[scores.Length() - 1]) {
      ladder = Array<Shared<EventHighScore>>::OfLength(17);
      for (auto& score : ladder) score = Shared<EventHighScore>::Make(100, 50, 3, 200);
    }
  }
  const auto player = Shared<Player>::Make(70, 192, numbers, scores, numbers, results);
  player->SetActiveWeaponID(1);
  // The last value runs from 1000 to 1099, so that no two of the hundred products are the same.
  for (int product = 0; product < 100; ++product) player->AddPurcahsedProduct({false, 100, 1000 + product});
  return player;
}

// Must stay below 0.3 ms.
void WriteThePlayer(benchmark::State& state) {
  const Shared<Player> player = LargePlayer();
  size_t size = 0;
  for (auto _ : state) size = StorageManager::SerializeToBytes(player).size();
  state.counters["bytes"] = static_cast<double>(size);
}
BENCHMARK(WriteThePlayer)->Unit(benchmark::kMillisecond);

// Must stay below 1 ms.
void ReadThePlayer(benchmark::State& state) {
  // Built and written once before the loop, so that only the reading is timed.
  const std::string bytes = StorageManager::SerializeToBytes(LargePlayer());
  for (auto _ : state) benchmark::DoNotOptimize(StorageManager::DeserializeBytes<Player>(bytes));
}
BENCHMARK(ReadThePlayer)->Unit(benchmark::kMillisecond);

// Must not hold a frame up for more than 4 ms, not even the worst one of many that all save.
void SaveThePlayer(benchmark::State& state) {
  using Clock = std::chrono::steady_clock;
  using Seconds = std::chrono::duration<double>;
  // Player::Save takes no player, so the large one has to be put in use beforehand.
  StorageManager::Use(LargePlayer());
  Seconds worst{0};
  for (auto _ : state) {
    StoredSettings::SetInt("frame", static_cast<int>(state.iterations()));
    StoredSettings::SetFloat("worst", static_cast<float>(worst.count()));
    // The clock starts after the settings have been changed, which leaves the save alone in the
    // figure.
    const auto start = Clock::now();
    Player::Save();
    const Seconds taken = Clock::now() - start;
    worst = std::max(worst, taken);
    state.SetIterationTime(taken.count());
    // Counted from the start of the save, not from its end, so that saves come 60 times a second:
    // after one of 4 ms this sleeps for about 12.7 ms.
    std::this_thread::sleep_until(start + Seconds(1.0 / 60));
  }
  state.counters["worst_ms"] = worst.count() * 1000;
}
// Manual time takes the figure from SetIterationTime, without the sleep and the settings. 600
// rounds at 60 a second last about 10 seconds.
BENCHMARK(SaveThePlayer)->UseManualTime()->Iterations(600)->Unit(benchmark::kMillisecond);

}  // namespace
