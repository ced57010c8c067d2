/*
 * Keeps its object half a unit beside another until the time is up or the other is gone.
 */
#include "range/weapon/TrackForSeconds.h"

#include "engine/time/Time.h"

void TrackForSeconds::Init(Ref<SceneObject> trackObject, float trackObjectFor) {
  tracker_ = trackObject;
  secondsLeft_ = trackObjectFor;
  // Two runs at once would use up the same seconds twice as fast.
  tracking_.Stop();
  tracking_ = Start(Track());
}

Routine TrackForSeconds::Track() {
  constexpr Vector3 Beside{0, 0, 0.5f};
  for (; tracker_ && secondsLeft_ > 0; co_await NextFrame()) {
    secondsLeft_ -= Time::frame;
    object->SetPosition(tracker_->Position() + Beside);
  }
}
