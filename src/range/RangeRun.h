// How far a run has come and what was hit in it. A new run replaces it whole, so nothing of the last one is
// left.
#pragma once

#include <algorithm>
#include <array>
#include <vector>

#include "economy/RunPrize.h"
#include "engine/physics/Physics.h"
#include "range/RangeEvent.h"

class TargetHandler;

struct RangeRun {
  int roundsPaid = 0;          // for its start
  bool rangeIsActive = false;  // the run loop goes on
  bool rangeIsEnding = false;  // it has come to its end: no pause any more
  bool hasPassed = false;      // as the banner at its end says
  RunPrize prize;              // paid before that

  // ---- Time, in seconds of game time

  float rangeStartTime = 0, timeFinished = 0;
  int timeSinceLastPopup = 0;          // when the present targets go down: a whole second
  int lastTimerBeep = 6;               // the second before the end at which it beeped last
  float runningTime = 0;               // as last shown: since the start, or left
  float actionRangeAnimationTime = 0;  // spent on the way between stages, which doesn't count
  bool playerDied = false, timeRanOut = false;
  int playerHealth = RangeEvent::resetPlayerHealth;  // where targets fight back

  // ---- The present targets

  int currentProgress = 0;                                                             // in the sequence
  int multiCurrentProgress = 0, hostageSequenceProgress = 0, actionRangeProgress = 0;  // of the next one
  bool isTargetCivilian = false;
  std::array<Ref<TargetHandler>, 2> tempMulti;  // companions
  int currentNominatedTargetIndex = 0;

  // ---- Hits

  int runningScore = 0;
  int initialShotsFired = 0;  // with this weapon, before the run
  int totalShotsFired = 0;
  int pelletsInShot = 1;
  int shotsOnTargetFired = 0;  // pellets that reached anything that scores, however much
  float Accuracy() const {     // percent
    return static_cast<float>(shotsOnTargetFired) * 100 /
           static_cast<float>(std::max(totalShotsFired, 1) * pelletsInShot);
  }
  int shotsOnActiveTargetFired = 0;  // hits that were recorded
  int totalHeadshots = 0, headShotStreak = 0, bullseyes = 0;
  int currentStreak = 0, longestStreak = 0;
  int targetsMissed = 0;
  int hostagesShot = 0;  // and civilians
  static constexpr int CasualtiesForgiven = 2;
  // Fails the run, and ends it at once where no time is given for all of it.
  bool HasTooManyCasualties() const { return hostagesShot > CasualtiesForgiven; }
  int totalReloads = 0, perfectReloads = 0;
  int totalLightsShot = 0;
  bool isAlarmShot = false;
  int rangeTarget_DestructableHit = 0;        // things that a shot broke
  int rangeTarget_DestructableDestroyed = 0;  // ... and those that broke where they fell
  bool announceHeadshots = true;              // not beside a hostage
  bool lastHitByGrenade = false, hitBullseye = false;
  float fastestTakeDown = 0;                    // seconds
  std::vector<float> shotDistances, shotTimes;  // for each recorded hit: from the centre, and since it rose

  RayHit lastRay;  // on a target
  bool lastRayKnown = false, usedLastAmmoOnLastRay = false;
};
