// What all families of the range controller share: the event being shot, its layout and its run. Whoever
// needs one family includes that family alone and asks for it: Range<HitScoring>()->CheckStreak(1).
#pragma once

#include "engine/math/Numbers.h"
#include "engine/object/Component.h"
#include "engine/object/Row.h"
#include "engine/render/Camera.h"
#include "engine/time/Time.h"
#include "range/RangeLayout.h"
#include "range/RangeRun.h"

struct Ladder;
struct LadderEvent;

class RangeState : public Component {
 protected:
  static inline Ref<RangeState> present_;

 public:
  static inline const Ref<RangeState>& CURRENTRANGEHANDLER = present_;

  Row<LadderEvent> currentRangeEvent;
  Row<Ladder> currentLadder;
  RangeLayout layout;
  RangeRun run;

  Ref<Camera> mainCam;
  Ref<SceneObject> playerCamera;          // the control rig
  Ref<SceneObject> playerCameraControls;  // the player on it, who turns

  // Seconds since the run began, to the hundredth, so that a replay releases each zombie in the same frame.
  float RunClock() const {
    return static_cast<float>(RoundHalfEven((Time::now - run.rangeStartTime) * 100)) / 100;
  }

  // What others ask of the run, and its direction does.
  virtual void RangeCountDown(bool skipTutCheck = false) = 0;
  virtual void EndRun() = 0;
  virtual void EndRunEarly(bool restartRange = false) = 0;
  virtual void ShowInfoGUI(bool showGUI) = 0;

  // What a run shows of itself. Targets and weapons tell it through these, and know no more of it.
  virtual void UpdateScoreGUI() = 0;
  virtual void UpdateAmmoDisplayGUI(int newAmmo) = 0;
  virtual void HandleHostageHits(int hits) = 0;

  // What the tutorials make of a run.
  virtual void CalculateTutorialRequirements() = 0;  // an event is easier for beginners
  virtual bool NeedsLesson() const = 0;              // before it begins
  virtual void RangeTutorial() = 0;                  // which asks for the countdown again
  virtual void StartReloadTutBit() = 0;
  virtual bool CheckTutorial() = 0;  // whether a lesson goes on in place of the results
  virtual void SetTutCounting(bool isCount, bool isFire = false) = 0;  // the player looks around, or fires

 protected:
  // Routines that belong to the run end with it at the latest.
  Running StartInRun(Routine routine) { return Start(std::move(routine), "Run"); }
  void StopRun() { StopRoutines("Run"); }
};

// The controller of the present range as one of its families; none without a range.
template <typename Family = RangeState>
Ref<Family> Range() {
  RangeState* const range = RangeState::CURRENTRANGEHANDLER.Get();
  return range ? range->As<Family>() : nullptr;
}
