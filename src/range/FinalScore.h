// Turns a finished run into a medal, records it, and moves the player on in the ladder. Whoever ends the run
// saves the player's record.
#pragma once

#include "range/RangeState.h"

struct EventHighScore;
struct RangeResult;

class FinalScore : public virtual RangeState {
  static inline Shared<RangeResult> lastResult_;

 public:
  static inline const Shared<RangeResult>& LASTRANGERESULT = lastResult_;

  bool FinaliseScore();  // whether the event was passed
  void UpdateStats();    // of the weapon

  int Points() const;  // of the run, with the bonus for its time
  bool IsFlawless() const;

 private:
  struct Outcome;

  Outcome Judge() const;
  bool IsFailed() const;
  bool IsQuickSideshow() const;
  float TimeTaken() const;  // seconds
  float AllowedTime() const;
  float TimeBonus() const;
  float PossibleScore() const;
  float PercentForAll() const;
  int PercentReached() const;  // of all points, whatever else the run failed for
  int PercentageToPass() const;

  void StoreFigures(const Outcome& outcome) const;
  void RecordResult(const Outcome& outcome) const;
  void RecordBest(EventHighScore& best, const Outcome& outcome) const;
  void MoveOn(bool passed) const;
  void CheckAchievements(bool playerPassed);
};
