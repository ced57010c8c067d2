// What all families of the range controller share: the event being shot, its layout and its run. Whoever
// needs one family includes that family alone and asks for it: Range<HitScoring>()->CheckStreak(1).
#pragma once

#include "engine/Log.h"
#include "engine/math/Numbers.h"
#include "engine/object/Component.h"
#include "engine/object/Row.h"
#include "engine/render/Camera.h"
#include "engine/time/Time.h"
#include "range/RangeLayout.h"
#include "range/RangeRun.h"
#include "state/DebugMode.h"
#include "state/RangeRunState.h"

struct Ladder;
struct LadderEvent;

class RangeState : public Component {
 public:
  Row<LadderEvent> currentRangeEvent;
  Row<Ladder> currentLadder;
  RangeLayout layout;
  RangeRun run;

  Ref<Camera> mainCam;
  Ref<SceneObject> playerCamera;          // the control rig
  Ref<SceneObject> playerCameraControls;  // the player on it, who turns
  bool debugDisplay = DebugMode::debugDisplay;

  // Seconds since the run began, to the hundredth, so that a replay meets each whole second in the same
  // frame.
  float RunClock() const {
    return static_cast<float>(RoundHalfEven((Time::now - run.rangeStartTime) * 100)) / 100;
  }

 protected:
  // Routines that belong to the run end with it at the latest.
  Running StartInRun(Routine routine) { return Start(std::move(routine), "Run"); }
  void StopRun() { StopRoutines("Run"); }

  template <typename... Args>
  void DebugLog(fmt::format_string<Args...> format, Args&&... args) const {
    if (debugDisplay) Log::Info(format, std::forward<Args>(args)...);
  }
};

// The controller of the present range as one of its families; none without a range.
template <typename Family = RangeState>
Ref<Family> Range() {
  RangeState* const range = RangeRunState::CURRENTRANGEHANDLER.Get();
  return range ? range->As<Family>() : nullptr;
}
