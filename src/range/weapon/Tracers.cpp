/*
 * Keeps a small pool of streaks and flies one along the path of a shot. InitTracers has to come
 * first: until the pool is filled, FireTracer just counts.
 */
#include "range/weapon/Tracers.h"

#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/time/Time.h"
#include "state/PlayerSettings.h"

void Tracers::InitTracers() {
  constexpr int PoolSize = 5;
  const auto container = NewObject("TracerContainer", object);
  const auto streak = Resources::LoadTemplate("Particles/Tracer");
  for (int i = 0; streak && i < PoolSize; ++i) {
    const auto tracer = Instantiate(streak, container);
    tracer->SetLocalScale({0.5f, 0.5f, 1});
    tracer->SetActive(false);
    tracers_.push_back(tracer);
  }
}

// Beside the player's eye when fired from the hip, and below it otherwise.
Vector3 Tracers::Beginning(Vector3 eye) const {
  constexpr float BelowEye = 0.3f;  // metres, of a raised weapon
  if (isSighted) return eye - Up * BelowEye;
  return scopeCam->object->ToWorld({PlayerSettings::RIGHTHANDED ? 0.5f : -0.5f, -0.3f, 2});
}

Routine Tracers::FireTracer(Vector3 startPos, Vector3 endPos) {
  constexpr int Spacing = 3;
  constexpr float Shortest = 5;  // metres
  constexpr float Speed = 5;     // ways a second
  // The count goes up before the distance is looked at, so calls 3, 6 and 9 have their turn, and a
  // third shot that is too short uses it up.
  if (++tracersTriggered_ % Spacing != 0 || glm::distance(startPos, endPos) < Shortest) co_return;
  if (tracers_.empty()) co_return;
  tracerCurrent_ = (tracerCurrent_ + 1) % tracers_.size();
  // Held by itself, as later shots move the index on while this one still flies.
  const Ref<SceneObject> tracer = tracers_[tracerCurrent_];
  const Vector3 from = Beginning(startPos);
  const float started = Time::now;
  tracer->SetPosition(from);
  tracer->LookAt(endPos);
  tracer->SetActive(true);
  for (float way = 0; way < 1; co_await NextFrame()) {
    // Measured in ways and not in metres, so a streak takes 0.2 seconds over 10 metres as over
    // 100.
    way = (Time::now - started) * Speed;
    tracer->SetPosition(Lerp(from, endPos, way));
  }
  tracer->SetActive(false);
}
