// Where the results lead: on to the map, to the run's replay, or to the award for a whole ladder.
#pragma once

#include "engine/ui/Panel.h"
#include "state/MenuDriver.h"
#include "state/RangeEnums.h"

struct Ladder;

class AfterResults : public virtual MenuDriver {
  static inline bool isReviewDue_ = false;

 public:
  static inline const bool& LOGREVIEWNAG = isReviewDue_;

  Bound<Panel> replayScreen{Screens, "RangeUI-Replay"};

  void ResultNext();
  void ResultViewReplay();  // of the last run, which comes back to the results
  void ViewReplay();        // of the last run, from elsewhere
  void SkipReplay();

  static void PlanReview() { isReviewDue_ = true; }
  void RequestReview();  // once, when the player has come some way
  void AskForReview();   // the player agrees

  void LadderCompleted(const Ladder& ladder);  // congratulates the player
  void CollectAward();

  HAS_OPERATIONS(AfterResults)

 private:
  Routine OpenReplay(PlaybackState state);
  Routine CollectAwardRoutine();

  float replayAskedAt_ = -1;  // in real time; further taps within a second don't count
};
