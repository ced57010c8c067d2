/*
 * Raises the targets one after another, waits until none is up or the time is over, and then
 * closes the run. RaiseCrowd is the whole course. If time ran out it counts misses, and otherwise
 * it plays the last hit again and starts FinalCamLerp, which slows time and sends the camera
 * towards the point in run.lastRay.
 */
#include "range/modes/CrowdLoop.h"

#include "device/AudioHandler.h"
#include "engine/time/Time.h"
#include "range/RangeStage.h"
#include "range/targets/TargetHandler.h"
#include "range/weapon/ImpactEffects.h"
#include "range/weapon/Sighting.h"

Routine CrowdLoop::RaiseCrowd() {
  layout.rangeEndTime = RangeEvent::modeTime_MultiTarget;
  for (const Ref<TargetHandler>& target : layout.liveTargets) {
    Raise(target);
    co_await Seconds(TimeBetween);
  }
  while (IsAnyUp() && HasTimeLeft()) co_await NextFrame();
  if (run.timeRanOut) {
    for (const Ref<TargetHandler>& target : layout.liveTargets) Miss(target);
  } else if (run.lastRayKnown) {
    RangeGun<ImpactEffects>()->ImpactParticle(run.lastRay);
    AudioHandler::PlayUISound(AudioHandler::aUIWoodSmack);
    StartInRun(FinalCamLerp(0.3f, 0.065f));
  }
}

bool CrowdLoop::IsAnyUp() const {
  return std::ranges::any_of(layout.liveTargets,
                             [](const Ref<TargetHandler>& target) { return target->isReady; });
}

Routine CrowdLoop::FinalCamLerp(float newTimeScale, float overTime) {
  struct SlowMotion {
    explicit SlowMotion(float scale) { Time::scale = scale; }
    // Tied to the routine's own life, so time returns to normal speed even if the routine is
    // destroyed before its end.
    ~SlowMotion() { Time::scale = 1; }
  };
  RangeGun<Sighting>()->ResetFOV();
  RangeStage::CURRENTRANGEGUN->SetActive(false);
  const SlowMotion slowMotion(newTimeScale);
  constexpr float Before = 2.4f;  // metres: nearer, the picture would cut up whoever falls there
  const Vector3 eye = mainCam->object->Position(), hit = run.lastRay.point;
  const float away = glm::distance(eye, hit);
  // Stops 2.4 metres short of the hit: from 12 metres away, the factor is 0.2 of the way back to
  // the eye. Anyone already that near stays put, which also avoids dividing by 0.
  if (away > Before) StartInRun(LerpPositionOverTime(Lerp(hit, eye, Before / away), overTime));
  co_await Seconds(overTime * 3);
}

// Most of the way smoothly, and the rest at once.
Routine CrowdLoop::LerpPositionOverTime(Vector3 place, float seconds) {
  constexpr float Smooth = 0.6f;
  const Ref<SceneObject> eye = mainCam->object;
  const Vector3 start = eye->Position();
  for (float passed = 0; passed < seconds;) {
    passed += Time::frame;
    // Halfway through the time the camera has covered 0.3 of the way, and at the end 0.6, before
    // it jumps to the place.
    eye->SetPosition(Lerp(start, place, passed / seconds * Smooth));
    eye->LookAt(place);
    co_await NextFrame();
  }
  eye->SetPosition(place);
}
