/*
 * Runs the modes that are played against the clock. Each routine turns on the countdown and then
 * looks once per frame whether enough has been hit or the time is over. Two of them merely watch
 * the counters, while ThrowFruit also launches new objects as it goes.
 */
#include "range/modes/TimedLoops.h"

#include "engine/math/Random.h"
#include "engine/object/World.h"
#include "engine/physics/RigidBody.h"
#include "engine/time/Time.h"
#include "range/modes/DestructionTargets.h"
#include "range/targets/DestructableHandler.h"
#include "state/RangeRunState.h"

// Sets no end time, unlike the other two, so rangeEndTime must be right before this starts.
Routine TimedLoops::PlaySideshow() {
  layout.isCountDownTimer = true;
  while (RangeRunState::counters.RANGETARGETSHIT < layout.numOfSideshowTargets && HasTimeLeft()) {
    co_await NextFrame();
  }
}

Routine TimedLoops::BreakThings() {
  As<DestructionTargets>()->SpawnDestructionTargets(true);
  layout.isCountDownTimer = true;
  layout.rangeEndTime = RangeEvent::modeTime_Destruction;
  while (RangeRunState::counters.RANGEDESTRUCTIBLESHIT < layout.numOfDestructionTargets && HasTimeLeft()) {
    co_await NextFrame();
  }
}

Routine TimedLoops::ThrowFruit() {
  constexpr int Fruit = 100;
  constexpr float Between = 0.25f;  // seconds
  layout.isCountDownTimer = true;
  layout.rangeEndTime = RangeEvent::modeTime_FlyingFruit;
  layout.numOfDestructionTargets = Fruit;
  // A copy, because Throw appends to the same list and thrown fruit would otherwise become kinds
  // as well. If it is empty, the loop never starts and the modulo below can't divide by zero.
  const std::vector<Ref<DestructableHandler>> kinds = layout.destructionLiveTargets;
  // Set back by two intervals so that the first fruit flies at once.
  float lastThrow = Time::now - 2 * Between;
  while (!kinds.empty() && run.rangeTarget_DestructableHit + run.rangeTarget_DestructableDestroyed < Fruit &&
         HasTimeLeft()) {
    // At most one per frame, and a late throw moves the next one back instead of causing a burst.
    if (run.currentProgress < Fruit && Time::now > lastThrow + Between) {
      Throw(kinds[static_cast<size_t>(run.currentProgress) % kinds.size()]->object);
      ++run.currentProgress;
      lastThrow = Time::now;
    }
    co_await NextFrame();
  }
}

void TimedLoops::Throw(const Ref<SceneObject>& fruit) {
  const float x = Random::Range(-2.0f, 2.0f), y = Random::Range(-1.0f, 5.0f), z = Random::Range(5.0f, 10.0f);
  const Ref<SceneObject> thrown = Instantiate(fruit, fruit->Position(), Random::Rotation());
  thrown->SetParent(fruit->Parent());
  thrown->SetActive(true);
  // Shots find it like all others.
  layout.destructionTargetsID[thrown->Get<Collider>()->id] =
      static_cast<int>(layout.destructionLiveTargets.size());
  // The index stored above is the size before this push, so with three kinds the first thrown
  // fruit is number 3.
  layout.destructionLiveTargets.push_back(thrown->Get<DestructableHandler>());
  thrown->Get<RigidBody>()->AddImpulse({x, y, z});
}
