/*
 * Prepares a run against zombies. The numbers come from the ladder, tuned for the event, and then
 * each zombie is made, hung below its own copy of a bare mover and listed in layout. ZombieLoop
 * later pairs movers and targets by number, so both must be added in the same order.
 */
#include "range/modes/ZombieLayout.h"

#include <fmt/format.h>

#include "catalogue/Ladder.h"
#include "catalogue/LadderEvent.h"
#include "catalogue/RangePacks.h"
#include "engine/math/Numbers.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "range/modes/TargetPlacing.h"
#include "range/targets/TargetHandler.h"
#include "state/DebugMode.h"
#include "state/MenuDriver.h"

namespace {

// They come in turn.
constexpr struct {
  TargetType type;
  int health;
} Kinds[] = {{TargetType::Zombie1, 200}, {TargetType::Zombie2, 250}, {TargetType::Zombie3, 300}};

}  // namespace

void ZombieLayout::PrepareZombies() {
  const Ladder& ladder = *currentLadder;
  layout.zombieCount = Truncate(layout.Tuned(ladder.ladderMinZCount, ladder.ladderMaxZCount));
  layout.zombieRunners = Truncate(layout.Tuned(ladder.ladderMinMixed, ladder.ladderMaxMixed));
  layout.zombieSpeed = layout.Tuned(ladder.ladderMinZSpeed, ladder.ladderMaxZSpeed);
  layout.zombieSpawnTime = layout.Tuned(ladder.ladderMinZSpawnTime, ladder.ladderMaxZSpawnTime);
  layout.totalHostileTargets = layout.numberOfTargets = layout.zombieCount;
  // The time until the last release is over: 20 zombies every 3 seconds make 60. ZombieLoop adds
  // the last one's walk when it sets off.
  layout.targetUpTime = layout.zombieSpawnTime * static_cast<float>(layout.zombieCount);

  const std::string ways =
      TargetPlaces::PathOf(ladder.ladderPack, currentRangeEvent->eventRange, "Zombie/Zombie");
  DebugLog(" Trying to load: {}", ways);
  const Ref<SceneObject> paths = Resources::LoadTemplate(ways);
  layout.spawnContainer = Instantiate(paths, Zero);
  // What a zombie walks along has the paths alone, not the places around them.
  const Ref<SceneObject> mover = Instantiate(paths);
  // Removed at once, since the very next line copies the mover and would copy its children too.
  for (const Ref<SceneObject>& child : mover->Children()) DestroyNow(child);
  for (int number = 0; number < layout.zombieCount; ++number) AddZombie(mover, number);
  // It was only the pattern; the copies live on below the target container.
  Destroy(mover);

  const Ref<SceneObject> menu = MenuDriver::present->object;
  layout.zombieScratchParent =
      Instantiate(Resources::LoadTemplate("RangeTargets/Zombie_ScratchParent"), menu->Position());
  // It hangs below the menu and not the spawn container, so DestroyTargets has to name it
  // separately.
  layout.zombieScratchParent->SetParent(menu);
  DebugLog(
      "SpawnTargets() : || ------------------------------------ || indexValue = {}, zombieCount = {}, "
      "zombieSpeed = {}, zombieSpawnTime = {}, totalHitPoints = {}",
      layout.indexValue, layout.zombieCount, layout.zombieSpeed, layout.zombieSpawnTime,
      layout.totalHitPoints);
}

void ZombieLayout::AddZombie(Ref<SceneObject> mover, int number) {
  // Zombie 4 gets 4 % 3 = 1, the second kind with 250 health.
  const int kind = number % static_cast<int>(std::size(Kinds));
  const auto& [type, health] = Kinds[kind];
  layout.currentRangeSequence.push_back(kind);
  // Counted double, so one zombie of each kind adds 400 + 500 + 600 = 1500.
  layout.totalHitPoints += 2 * health;

  const std::string path = RangePacks::GetPrefabToSpawn(currentLadder->ladderPack, type);
  DebugLog(" Prefab to Spawn is {}", path);
  const Ref<TargetHandler> zombie = As<TargetPlacing>()->AddTarget(
      TargetPlacing::Role::Main, path, layout.spawnContainer, fmt::format("_{}_B", kind));
  zombie->maxDamage = health;
  layout.initTargetToSpawn = path;

  // As a child of the target container it goes when that is destroyed, and takes the zombie along.
  const Ref<SceneObject> way = Instantiate(mover, layout.targetContainer);
  way->Rename(fmt::format("ZombieAnimationObject_{}", number));
  zombie->object->SetParent(way);
  layout.zombieMovers.push_back(way->Get<Animation>());
}
