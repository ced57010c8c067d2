// try_hands [WISH...] [NAME...]: tells how often weapons do what a hand means. Many different hands make
// every movement that there is: what the lessons show, levers and stocks, and all mounted items that can be
// operated. They go 80 to 2,000 pixels a second, up to 20 degrees astray, tremble by up to 3 pixels and go up
// to 50 % too far, at 60, 30 and 20 frames a second, on both sides of the weapon, which they also see askew.
// A movement succeeds when it leaves the weapon as a calm and exact hand does. Names are those of weapons, of
// items, or parts of a movement's; without any, all are tried. Wishes:
//   hands=20         so many for each movement, in place of 60
//   hand=17          only this one
//   failures         lists them, each with its hand, and what it left otherwise
#include <fmt/format.h>
#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <cstdlib>
#include <string>
#include <thread>
#include <vector>

#include "catalogue/FindWeapon.h"
#include "content/Content.h"
#include "economy/WeaponRatings.h"
#include "engine/Log.h"
#include "engine/platform/Application.h"
#include "profile/Player.h"
#include "state/GameFlow.h"
#include "support/EveryWeapon.h"
#include "try_hands/Tally.h"
#include "try_hands/Trial.h"

using namespace Trying;

namespace {

struct Task {
  Row<Weapon> weapon;
  std::string item;  // none for the weapon itself
};

void Perform(const Task& task, const Wishes& wishes, std::FILE* report) {
  std::vector<MountedItem> places{{}};
  if (!task.item.empty()) {
    Bench bench;
    bench.Take(task.weapon, {});
    places = MountedItem::PlacesFor(task.item);
  }
  for (const MountedItem& place : places) {
    const auto plans = task.item.empty() ? std::vector{Plan::Lesson(), Plan::Levers(), Plan::Item("")}
                                         : std::vector{Plan::Item(task.item)};
    for (const Plan& plan : plans) Trial(task.weapon, place, wishes, report).Run(plan);
  }
}

// Each hand's owner is a process of its own, which takes whatever nobody has tried yet.
void TryAll(const std::vector<Task>& tasks, const Wishes& wishes, std::FILE* report) {
  const auto next = new (mmap(nullptr, sizeof(std::atomic<size_t>), PROT_READ | PROT_WRITE,
                              MAP_SHARED | MAP_ANONYMOUS, -1, 0)) std::atomic<size_t>(0);
  const size_t players = std::min<size_t>(std::max(1u, std::thread::hardware_concurrency()), tasks.size());
  std::fflush(nullptr);
  for (size_t player = 0; player < players; ++player) {
    if (fork() != 0) continue;
    Application::SetDataFolder(fmt::format("{}/{}", Application::DataFolder(), player));
    for (size_t i = (*next)++; i < tasks.size(); i = (*next)++) Perform(tasks[i], wishes, report);
    std::fflush(nullptr);
    std::_Exit(EXIT_SUCCESS);
  }
}

}  // namespace

int main(int count, const char* const* arguments) {
  const std::vector<std::string> everyWeapon = EveryWeapon();
  Content::Register();
  Log::ShowOnTerminal(false);
  Player::SetInstance(Shared<Player>::Make());
  GameFlow::SetGameMode(GameMode::Simulator);
  WeaponRatings::InitialiseCharactericStats(true);
  WeaponRatings::ResetCachedUpgrades();
  Wishes wishes;
  std::vector<Row<Weapon>> weapons;
  std::vector<std::string> items;
  const auto operable = OperableItems();
  for (const std::string& word : std::vector<std::string>(arguments + 1, arguments + count)) {
    if (word == "failures") {
      wishes.listsFailures = true;
    } else if (word.starts_with("hands=")) {
      wishes.hands = std::stoi(word.substr(6));
    } else if (word.starts_with("hand=")) {
      wishes.only = std::stoi(word.substr(5));
    } else if (const auto weapon = FindWeapon(word)) {
      weapons.push_back(weapon);
    } else if (std::ranges::count(operable, word) > 0) {
      items.push_back(word);
    } else {
      wishes.movements.push_back(word);
    }
  }
  if (weapons.empty()) {
    for (const std::string& name : everyWeapon) weapons.push_back(FindWeapon(name));
  }
  const bool triesWeapons = items.empty();
  if (triesWeapons) items = operable;
  std::vector<Task> tasks;
  for (const auto& weapon : weapons) {
    if (triesWeapons) tasks.push_back({weapon, ""});
    for (const auto& item : items) tasks.push_back({weapon, item});
  }
  std::array<int, 2> ends;
  if (pipe(ends.data()) != 0) return EXIT_FAILURE;
  std::FILE* const report = fdopen(ends[1], "w");
  TryAll(tasks, wishes, report);
  std::fclose(report);  // so that the end of the last hand is the end of all reports
  PrintTally(fdopen(ends[0], "r"));
  while (wait(nullptr) > 0) {
  }
}
