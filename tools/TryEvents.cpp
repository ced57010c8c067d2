// try_events [WISH...] [LADDER...]: tells which events of the ladders a player can win. Somebody who aims as
// people do plays them all, with the cheapest weapon that the shop has for each ladder. Ladders are called
// "Default_SMG" or "Allied_Action"; without any, all are played. Each event is a letter: Platinum, Gold,
// Silver, Bronze, or a dot when it was lost; a small letter won't do against that rival. Wishes:
//   trained          with a weapon that the player has been trained on for years, and strong ammunition
//   hits=70          so many percent of the shots are aimed at the target
//   M9               with this weapon; marksmen use the one that is lent to them
//   times=3          plays each event so often, and prints how many times it was won
//   early            plays only the first third of each ladder
//   finals           plays only its last event
//   players=3        so many at once, instead of one for each processor
//   verbose          prints what each run was worth
#include <fmt/format.h>
#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <cctype>
#include <cstdlib>
#include <functional>
#include <span>
#include <string>
#include <thread>
#include <vector>

#include "app/Shooter.h"
#include "app/Veteran.h"
#include "catalogue/Catalogue.h"
#include "catalogue/EventLoans.h"
#include "catalogue/FindWeapon.h"
#include "catalogue/LadderEvent.h"
#include "catalogue/Ladders.h"
#include "catalogue/RangePacks.h"
#include "catalogue/UpgradeTables.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponTables.h"
#include "content/Content.h"
#include "economy/Equipping.h"
#include "economy/ItemOwnership.h"
#include "economy/PriceOrder.h"
#include "economy/WeaponRatings.h"
#include "engine/Log.h"
#include "engine/Loop.h"
#include "engine/input/Finger.h"
#include "engine/math/Random.h"
#include "engine/object/Scenes.h"
#include "engine/object/World.h"
#include "engine/platform/Files.h"
#include "engine/time/Time.h"
#include "events/RangeLaunch.h"
#include "profile/Player.h"
#include "profile/RangeResult.h"
#include "profile/StorageManager.h"
#include "profile/WeaponConfigFiles.h"
#include "range/LoanedWeapon.h"
#include "range/RangeStage.h"
#include "range/RangeState.h"
#include "simulator/weapon/RangeGunState.h"
#include "state/GameFlow.h"

namespace {

constexpr double FrameLength = 1.0 / 60;

struct Wishes {
  bool isTrained = false, isVerbose = false, isEarly = false, isForFinals = false;
  float hits = 0.7f;
  int times = 1;
  unsigned players = std::max(1u, std::thread::hardware_concurrency());
  Row<Weapon> weapon;
};

void Frames(int count) {
  for (int i = 0; i < count; ++i) Loop::Frame(FrameLength);
}

bool Await(const std::function<bool()>& happened) {
  for (int i = 0; i < 600 && !happened(); ++i) Frames(1);
  return happened();
}

void Begin() {
  Scenes::Load(Content::FirstScene);
  while (Scenes::Present() != "Menu" || GameFlow::isLoading) Frames(1);
  Frames(60);
  Finger finger;
  finger.Tap("LoginViaEmailUsername/Button_Next");
  while (finger.IsBusy()) Frames(1);
  Veteran::Begin({"M9"});
  Player::Instance()->extraData.Set("ShotWarnTut", true);
  Frames(60);
}

// Ladders that belong to no kind of weapon are shot with a pistol.
Row<Weapon> CheapestFor(const Row<Ladder>& ladder) {
  const WeaponType type = ItemOwnership::GetWeaponType(ladder);
  const auto wanted = type == WeaponType::Any ? WeaponType::Pistol : type;
  for (const Row<Weapon>& weapon :
       SortedByPrice(RangePacks::GetPackWeapons(ladder->ladderPack), CurrencyType::PrizeMoney)) {
    if (weapon->weaponType == wanted && !weapon->isAlternate) return weapon;
  }
  return WeaponTables::weapon_M9;
}

struct Try {
  Row<Ladder> ladder;
  int number, time;
};

// In competitions the event map advises to load stronger rounds.
Row<AttributeUpgrade> RoundsFor(const Try& each, bool isTrained) {
  const bool isCompetition = each.ladder->ladderNameShort == "Competition";
  const int advised = !isCompetition ? 0 : each.number == 0 ? 1 : each.number + 3;
  return UpgradeTables::upgradeGroup_Ammunition[isTrained ? std::max(advised, 6) : advised];
}

void TakeInHand(const Row<Weapon>& weapon, std::initializer_list<Row<AttributeUpgrade>> upgrades) {
  Equipping::EquipWeapon(weapon);
  StorageManager::Use(Shared<WeaponConfig>::Make(*weapon->defaultConfig));
  for (const auto& upgrade : upgrades) WeaponRatings::AddAttributeBonus(upgrade, weapon->weaponID);
  StorageManager::saveConfig(WeaponConfigFiles::ConfigFile(*weapon));
}

std::string NameOf(const Ladder& ladder) {
  std::string name =
      RangePacks::rangePrefix[static_cast<size_t>(ladder.ladderPack)] + "_" + ladder.ladderName;
  std::ranges::replace(name, ' ', '_');
  return name;
}

struct Outcome {
  int percentage = 0;
  bool isWon = false;
};

// As the event map does.
bool GoTo(const Row<Ladder>& ladder, int number) {
  const Row<LadderEvent> event = ladder->ladderEvents[number];
  event->eventListIndex = static_cast<float>(number);
  Player::LadderProgress()[ladder->ladderPack][ladder->ladderNumber] = number;
  GameFlow::SelectEvent(ladder, event);
  if (ladder->ladderName == "Marksman") {
    EventLoans::InitLoanedWeapons(ladder->ladderName, ladder->ladderPack);
    LoanedWeapon::EquipLoanedWeapon();
  }
  Menu<RangeLaunch>()->LoadRange(event);
  if (!Await([&] { return Range() && Range()->playerCamera && RangeGun(); })) return false;
  Frames(5);
  FindFirst<RangeStage>()->StartRange();
  return Await([] { return Range()->run.rangeIsActive; });
}

void Describe(const Try& each) {
  const RangeResult& result = *StorageManager::rangeResult;
  const RangeRun& run = Range()->run;
  const RangeLayout& layout = Range()->layout;
  fmt::print("  {} {:2} {:3} % {:8} {}/{} down, {} missed, {} shots, {:.0f} % hit, {:.0f} s{}{}{}\n",
             NameOf(*each.ladder), each.number + 1, result.scorePercent, result.scoreResult.value_or(""),
             result.TargetsHit, layout.totalHostileTargets + layout.totalMultiTargets, result.TargetsMissed,
             result.BulletsFired, result.AccuracyPercentage, result.Time, run.timeRanOut ? ", too late" : "",
             run.playerDied ? ", killed" : "",
             run.hostagesShot > 0 ? fmt::format(", {} hostages shot", run.hostagesShot) : "");
  std::fflush(stdout);
}

Outcome PlayEvent(const Try& each, const Wishes& wishes) {
  const auto& [ladder, number, time] = each;
  Random::Seed(time + 1);
  const auto weapon = wishes.weapon ? wishes.weapon : CheapestFor(ladder);
  const auto rounds = RoundsFor(each, wishes.isTrained);
  if (wishes.isTrained) {
    TakeInHand(weapon, {UpgradeTables::attributeUpgrade_Mastery5, rounds});
  } else {
    TakeInHand(weapon, {rounds});
  }
  if (!GoTo(ladder, number)) return {};
  Shooter::Skill skill = Shooter::Person;
  skill.hits = wishes.hits;
  skill.luck = time + 1;
  Shooter({.leavesAfter = 600, .skill = skill}).Play();
  Outcome outcome;
  if (Range()->run.rangeIsEnding) {
    const int progress = Player::LadderProgress()[ladder->ladderPack][ladder->ladderNumber];
    outcome = {StorageManager::rangeResult->scorePercent, progress > number};
    if (wishes.isVerbose) Describe(each);
  }
  Range()->EndRunEarly();
  Frames(10);
  return outcome;
}

// ---- Many at once

// Each player is a process of its own, which takes whatever nobody has played yet.
constexpr size_t MostTries = 10'000;
struct Results {
  std::atomic<size_t> next = 0;
  Outcome outcomes[MostTries];
};

std::vector<Outcome> PlayAll(const std::vector<Try>& tries, const Wishes& wishes) {
  const auto results =
      new (mmap(nullptr, sizeof(Results), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0)) Results;
  for (unsigned player = 0; player < wishes.players; ++player) {
    if (fork() != 0) continue;
    Begin();
    for (size_t i = results->next++; i < tries.size(); i = results->next++) {
      results->outcomes[i] = PlayEvent(tries[i], wishes);
    }
    World::Clear();
    Files::Settle();  // so that their folder can go
    std::exit(EXIT_SUCCESS);
  }
  while (wait(nullptr) > 0) {
  }
  return {results->outcomes, results->outcomes + tries.size()};
}

char LetterOf(const Outcome& outcome) {
  const int percentage = outcome.percentage;
  const char medal = percentage >= 100  ? 'P'
                     : percentage >= 90 ? 'G'
                     : percentage >= 70 ? 'S'
                     : percentage >= 50 ? 'B'
                                        : '.';
  return outcome.isWon ? medal : static_cast<char>(std::tolower(medal));
}

size_t EarlyEventsOf(const Ladder& ladder) {
  return (static_cast<size_t>(ladder.ladderEvents.Length()) + 2) / 3;
}

// The events that are played.
struct Events {
  size_t first, end;
};

Events EventsOf(const Ladder& ladder, const Wishes& wishes) {
  const auto all = static_cast<size_t>(ladder.ladderEvents.Length());
  return {wishes.isForFinals ? all - 1 : 0, wishes.isEarly ? EarlyEventsOf(ladder) : all};
}

// Of the ladder's own part of all that was tried.
void Print(const Row<Ladder>& ladder, const Wishes& wishes, std::span<const Outcome> outcomes) {
  const auto [first, end] = EventsOf(*ladder, wishes);
  const auto times = static_cast<size_t>(wishes.times);
  const auto wonIn = [&](size_t from, size_t to) {
    return std::ranges::count_if(outcomes.subspan((from - first) * times, (to - from) * times),
                                 &Outcome::isWon);
  };
  std::string shares, letters;
  const auto addShare = [&](size_t from, size_t to, std::string_view what) {
    if (from >= to) return;
    shares +=
        fmt::format("{:3} % of {}  ", 100 * wonIn(from, to) / static_cast<long>((to - from) * times), what);
  };
  const size_t early = EarlyEventsOf(*ladder);
  addShare(first, early, "the first third");
  addShare(std::max(first, early), end, wishes.isForFinals ? "the finals" : "the others");
  for (size_t event = first; event < end; ++event) {
    letters += times == 1 ? std::string(1, LetterOf(outcomes[event - first]))
                          : fmt::format("{} ", wonIn(event, event + 1));
  }
  const auto weapon = wishes.weapon ? wishes.weapon : CheapestFor(ladder);
  fmt::print("{:28} {:9} {}{}\n", NameOf(*ladder), weapon->shortNameOfItem, shares, letters);
}

}  // namespace

int main(int count, const char* const* arguments) {
  BuildCatalogue();
  Content::Register();
  Log::ShowOnTerminal(false);
  Wishes wishes;
  std::vector<std::string> names;
  for (const std::string& word : std::vector<std::string>(arguments + 1, arguments + count)) {
    if (word == "trained") {
      wishes.isTrained = true;
    } else if (word == "verbose") {
      wishes.isVerbose = true;
    } else if (word == "early") {
      wishes.isEarly = true;
    } else if (word == "finals") {
      wishes.isForFinals = true;
    } else if (word.starts_with("players=")) {
      wishes.players = static_cast<unsigned>(std::stoul(word.substr(8)));
    } else if (word.starts_with("hits=")) {
      wishes.hits = std::stof(word.substr(5)) / 100;
    } else if (word.starts_with("times=")) {
      wishes.times = std::stoi(word.substr(6));
    } else if (const auto weapon = FindWeapon(word)) {
      wishes.weapon = weapon;
    } else {
      names.push_back(word);
    }
  }
  std::vector<Row<Ladder>> ladders;
  std::vector<Try> tries;
  for (const int pack : {1, 2}) {
    for (const Row<Ladder>& ladder : Ladders::LADDERS[pack]) {
      if (!names.empty() && std::ranges::find(names, NameOf(*ladder)) == names.end()) continue;
      ladders.push_back(ladder);
      const auto [first, end] = EventsOf(*ladder, wishes);
      for (size_t event = first; event < end; ++event) {
        for (int time = 0; time < wishes.times; ++time)
          tries.push_back({ladder, static_cast<int>(event), time});
      }
    }
  }
  if (tries.size() > MostTries) return fmt::print(stderr, "That is too much at once\n"), EXIT_FAILURE;
  const std::vector<Outcome> outcomes = PlayAll(tries, wishes);
  std::span<const Outcome> left = outcomes;
  for (const Row<Ladder>& ladder : ladders) {
    const auto [first, end] = EventsOf(*ladder, wishes);
    const size_t own = (end - first) * static_cast<size_t>(wishes.times);
    Print(ladder, wishes, left.first(own));
    left = left.subspan(own);
  }
}
