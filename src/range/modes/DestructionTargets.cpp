/*
 * Builds a range of things to shoot to pieces. PrepareSetPiece has to come first, because it
 * creates the container whose spawn points SpawnDestructionTargets reads. That method sets the
 * counts and times, seeds the random choice and calls AddDestructible for each point, which makes
 * the object and enters it in the lists of layout. DestroyDestructables clears two containers by
 * their names.
 */
#include "range/modes/DestructionTargets.h"

#include <fmt/format.h>

#include "catalogue/Ladder.h"
#include "catalogue/LadderEvent.h"
#include "catalogue/RangePacks.h"
#include "engine/math/Numbers.h"
#include "engine/math/Random.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "range/modes/TargetPlaces.h"
#include "range/targets/DestructableHandler.h"
#include "range/targets/SpawnHandler.h"
#include "state/DebugMode.h"

namespace {

constexpr float TimeLimit = 30, IdealTime = 0.5f;  // seconds, of the run and for each target

// Which template to load and which particles go with it. An empty particles means that no effect
// is loaded.
struct Kind {
  std::string_view path, particles;
};
Kind KindOf(DestructibleType type) {
  switch (type) {
    using enum DestructibleType;
    case Apple:
      return {"RangeTargets/Destruction/Destructible_Apple_Prefab", "PS_target_apple"};
    case BeerBottle:
      return {"RangeTargets/Destruction/Destructible_BeerBottle_Prefab", "impact_glass_object"};
    case Pineapple:
      return {"RangeTargets/Destruction/Destructible_Pineapple_Prefab", "PS_target_pineapple"};
    case Pumpkin:
      return {"RangeTargets/Destruction/Destructible_Pumpkin_Prefab", "PS_target_pumkin"};
    case Watermelon:
      return {"RangeTargets/Destruction/Destructible_Watermelon_Prefab", "PS_target_watermellon"};
    case Box:
      return {"Destructables/Destruction/Destructable_Box", ""};
    case Barrel:
      return {"Destructables/Destruction/Destructable_Barrel", ""};
  }
  return {"RangeTargets/Destructible_Watermelon_Prefab", ""};
}

// A point either names its type or leaves it to chance, and only the latter uses up a random
// number.
DestructibleType ChooseType(const SpawnHandler& wishes) {
  if (!wishes.randomDestructable) return wishes.destructibleType;
  const auto& types = RangePacks::destructionTargetTypes;
  return types[static_cast<size_t>(Random::Range(0, static_cast<int>(types.size())))];
}

}  // namespace

void DestructionTargets::PrepareSetPiece() {
  const std::string path = TargetPlaces::PathOf(currentLadder->ladderPack, currentRangeEvent->eventRange,
                                                "Destruction/Destruction");
  layout.spawnContainer = Instantiate(Resources::LoadTemplate(path), Zero);
  layout.isDailyRange = true;
}

void DestructionTargets::SpawnDestructionTargets(bool spawnActive) {
  DebugLog("SpawnDestructionTargets() - spawnActive = {}", spawnActive);
  std::vector<Ref<SceneObject>> points = layout.spawnContainer->AllBelow();
  // Only the objects tagged DemoSpawns are places for targets, and whatever else lies in the
  // container is dropped here.
  std::erase_if(points, [](const auto& point) { return point->Tag() != "DemoSpawns"; });
  const auto count = static_cast<int>(points.size());
  layout.numOfDestructionTargets = layout.numberOfTargets = layout.totalHostileTargets = count;
  layout.rangeEndTime = TimeLimit;
  // Shares the 30 seconds among the targets: 10 of them get 3 seconds each. The max keeps an empty
  // set piece from dividing by 0.
  layout.targetUpTime = TimeLimit / static_cast<float>(std::max(count, 1));
  layout.idealTargetResponseTime = IdealTime;
  // Has to precede the loop, where ChooseType draws its numbers. The same list index and ladder
  // number give the same seed, and so the same choice of things for the same points: 3 and 5 seed
  // with 8.
  Random::Seed(Truncate(layout.listIndex + static_cast<float>(currentLadder->ladderNumber)));
  for (const Ref<SceneObject>& point : points) AddDestructible(point);
  for (const Ref<DestructableHandler>& target : layout.destructionLiveTargets) {
    target->object->SetActive(spawnActive);
  }
}

void DestructionTargets::AddDestructible(Ref<SceneObject> point) {
  const Ref<SpawnHandler> wishes = point->Get<SpawnHandler>();
  const DestructibleType type = ChooseType(*wishes);
  // The reference keeps the returned Kind alive to the end of the method, so particles can still
  // be read below.
  const auto& [path, particles] = KindOf(type);
  const Ref<SceneObject> thing =
      Instantiate(Resources::LoadTemplate(path), point->Position(), point->Rotation());
  thing->SetParent(layout.targetContainer);

  const Ref<DestructableHandler> handler = thing->Get<DestructableHandler>();
  // Can only switch this on, so a template that already has it set keeps it.
  if (wishes->destroyOnCollision) handler->destroyOnCollision = true;
  const Ref<Collider> collider = thing->Get<Collider>();
  collider->material = wishes->fruitBounce ? handler->physicMaterial : nullptr;
  // Lets a collider's id lead to its handler. The size is read before the push, so it is the index
  // the handler is about to get, 0 for the first; after the push it would be one too high.
  layout.destructionTargetsID[collider->id] = static_cast<int>(layout.destructionLiveTargets.size());
  layout.destructionLiveTargets.push_back(handler);
  layout.totalHitPoints += handler->health;

  if (particles.empty()) return;
  const Ref<SceneObject> burst = Instantiate(Resources::LoadTemplate(fmt::format("particles/{}", particles)),
                                             point->Position(), point->Rotation());
  // As a child of the thing, the effect moves along with it.
  burst->SetParent(thing);
  handler->myParticleSystem = burst->Get<ParticleSystem>();
  handler->destructableType = type;
}

void DestructionTargets::DestroyDestructables() {
  DebugLog("DestroyDestructables(): Removing destructable objects");
  // The leading slash asks for an object at the root of the scene, so one with the same name
  // deeper down isn't meant.
  Destroy(Find("/DestructableGibContainer"));
  Destroy(Find("/DestructableContainer"));
}
