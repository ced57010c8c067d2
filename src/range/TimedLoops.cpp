/*
 * Runs three timed modes as routines that look once a frame whether enough was hit or the time is
 * up. The hits are counted elsewhere; the loops only read them. ThrowFruit also feeds its own
 * mode, launching copies of the layout's live targets by the run clock.
 */
#include "range/TimedLoops.h"

#include "engine/object/World.h"
#include "engine/physics/RigidBody.h"
#include "range/DestructionTargets.h"
#include "targets/DestructableHandler.h"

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
  // A copy, because Throw appends to the live targets: going through those directly would throw
  // fruit that is already flying.
  const std::vector<Ref<DestructableHandler>> kinds = layout.destructionLiveTargets;
  while (!kinds.empty() && run.rangeTarget_DestructableHit + run.rangeTarget_DestructableDestroyed < Fruit &&
         HasTimeLeft()) {
    // Number n is due at n * 0.25 seconds: the first at once, number 8 after 2 seconds. A late
    // frame throws one, and the next frames catch up.
    if (run.currentProgress < Fruit && RunClock() >= Between * static_cast<float>(run.currentProgress)) {
      Throw(kinds[static_cast<size_t>(run.currentProgress) % kinds.size()]->object);
      ++run.currentProgress;
    }
    co_await NextFrame();
  }
}

void TimedLoops::Throw(const Ref<SceneObject>& fruit) {
  SeededRandom draws = DrawsFor(run.currentProgress);
  const float x = draws.Range(-2.0f, 2.0f), y = draws.Range(-1.0f, 5.0f), z = draws.Range(5.0f, 10.0f);
  const Ref<SceneObject> thrown = Instantiate(fruit, fruit->Position(), draws.Rotation());
  thrown->SetParent(fruit->Parent());
  thrown->SetActive(true);
  // Shots find it like all others.
  layout.destructionTargetsID[thrown->Get<Collider>()->id] =
      static_cast<int>(layout.destructionLiveTargets.size());
  layout.destructionLiveTargets.push_back(thrown->Get<DestructableHandler>());
  thrown->Get<RigidBody>()->AddImpulse({x, y, z});
}
