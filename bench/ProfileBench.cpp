#include <benchmark/benchmark.h>

#include "engine/Log.h"
#include "profile/Player.h"
#include "profile/StorageManager.h"

namespace {

// As large as a player's file gets: 70 weapons, 595 events.
Shared<Player> LargePlayer() {
  Log::ShowOnTerminal(false);
  Player::LadderNumbers numbers = Player::LadderNumbers::Empty();
  Player::LadderScores scores = Player::LadderScores::Empty();
  Player::LadderResults results = Player::LadderResults::Empty();
  for (const int ladders : {7, 14, 14}) {
    numbers.Append(Array<int>::OfLength(ladders));
    results.Append(Array<Shared<RangeResult>>::OfLength(ladders));
    scores.Append(Array<Array<Shared<EventHighScore>>>::OfLength(ladders));
    for (auto& ladder : scores[scores.Length() - 1]) {
      ladder = Array<Shared<EventHighScore>>::OfLength(17);
      for (auto& score : ladder) score = Shared<EventHighScore>::Make(100, 50, 3, 200);
    }
  }
  const auto player = Shared<Player>::Make(70, 192, numbers, scores, numbers, results);
  player->SetActiveWeaponID(1);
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
  const std::string bytes = StorageManager::SerializeToBytes(LargePlayer());
  for (auto _ : state) benchmark::DoNotOptimize(StorageManager::DeserializeBytes<Player>(bytes));
}
BENCHMARK(ReadThePlayer)->Unit(benchmark::kMillisecond);

// Must not hold a frame up for more than 4 ms.
void SaveThePlayer(benchmark::State& state) {
  StorageManager::player = LargePlayer();
  for (auto _ : state) Player::Save();
}
BENCHMARK(SaveThePlayer)->Unit(benchmark::kMillisecond);

}  // namespace
