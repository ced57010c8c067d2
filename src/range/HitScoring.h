// Finds out what a shot has hit, and keeps score, streaks and counts.
#pragma once

#include <string>

#include "device/AudioHandler.h"
#include "range/RangeState.h"
#include "state/RangeEnums.h"

class HitScoring : public virtual RangeState {
 public:
  static constexpr int hostageScoreBonus = 150;  // for a hostage that is saved
  static constexpr int totalLights = 4;

  // The target is given by the id of one of its colliders. Each tells whether it may be shot.
  bool HitTarget(int targetID, Vector3 hitPosition, int damage, std::string feedMessage,
                 TypeOfTargetHit shotType);
  bool HitTarget(int targetID, int damage, const std::string& feedMessage, TypeOfTargetHit targetType) {
    return HitTarget(targetID, Zero, damage, feedMessage, targetType);
  }
  bool HitTarget(int targetID, Vector3 hitPosition, int damage) {
    return HitTarget(targetID, hitPosition, damage, "Target Hit", TypeOfTargetHit::Normal);
  }
  bool HitHead(int targetID, Vector3 hitPosition, int damage) {
    return HitTarget(targetID, hitPosition, damage, "Headshot", TypeOfTargetHit::Headshot);
  }

  float GetStreakMultiplier() const;  // 1 to 2, for what a fallen target or a saved hostage brings
  void CheckStreak(int tarsHit);      // the next shot of the streak hit so many
  static void CountTogether(int tarsHit);
  void BreakScoreStreak();
  void BreakHeadshotStreak() { run.headShotStreak = 0; }
  void TrackHeadshots();
  void IncreaseTotalShots();
  void TrackShotsFired();  // once the trigger is released
  void CountShotThatHit();
  void GrenadeHitThisManyTargets(int hitAmount);
  void RegisterBullseye();
  static void CountDailyObject();  // fruit, or a fairground's target, that the player has destroyed

  void RegisterMiscHit(const std::string& miscInfo);  // "light" or "alarm"
  void ResetMiscObjects();

 private:
  struct Hit {
    Vector3 place;
    int damage;
    std::string message;
    TypeOfTargetHit type;
    int points = 0;
    bool isWrong = false;  // somebody whom one mustn't shoot
  };

  bool Resolve(int targetID, Hit& hit);  // false when it was nothing to speak of
  void HitHostile(TargetHandler& target, Hit& hit);
  void HitInnocent(TargetHandler& target, Hit& hit, Announcement outcry);
  void CalculateScore(const TargetHandler& target, Vector3 place);  // how good the hit was, for the results
  void ShowHit(const Hit& hit, float feedSpeed);
  void RegisterLightShot();
  void RegisterAlarmShot();
};
