// The full result of one finished range event.
#pragma once

#include "profile/backend/ServerManager.h"

struct RangeResultBase {
  int RangeId = 0;  // of the ladder; all ladders of all packs are numbered in order
  int Score = 0;
  float AccuracyPercentage = 0;
  int BonusPoints = 0;  // headshots

  // Product ids; the attachment "None" has one too.
  int GunId = 0, ScopeId = 0, LaserId = 0, StockId = 0, MagazineId = 0, GripId = 0;

  int BulletsFired = 0;
  int TargetsHit = 0, TargetsMissed = 0;
  int LongestStreak = 0;
  float AverageTime = 0;  // seconds to a target
  float AverageDistance = 0;
  float Time = 0;  // seconds in all
  float BestShot = 0;
  std::uint64_t UserId = ServerManager::Session->UserId;

  RangeResultBase() = default;
  // A copy belongs to whoever makes it.
  RangeResultBase(const RangeResultBase& original) {
    *this = original;
    UserId = ServerManager::Session->UserId;
  }
  RangeResultBase& operator=(const RangeResultBase&) = default;

  static constexpr std::string_view NameInFiles = "StorageManager+RangeResultBase";
  void Members(auto& member) {
    member("RangeId", RangeId);
    member("Score", Score);
    member("Accuracy", AccuracyPercentage);
    member("BonusPoints", BonusPoints);
    member("GunId", GunId);
    member("ScopeId", ScopeId);
    member("LaserId", LaserId);
    member("StockId", StockId);
    member("MagazineId", MagazineId);
    member("GripId", GripId);
    member("BulletsFired", BulletsFired);
    member("TargetsHit", TargetsHit);
    member("TargetsMissed", TargetsMissed);
    member("LongestStreak", LongestStreak);
    member("AverageTime", AverageTime);
    member("AverageDistance", AverageDistance);
    member("Time", Time);
    member("BestShot", BestShot);
    member("UserId", UserId);
  }
};

struct RangeResult : RangeResultBase {
  int topScore = 0;                        // that is possible in the event
  int scorePercent = 0;                    // of it
  std::optional<std::string> scoreResult;  // the medal
  int bullseyes = 0;
  int totalReloads = 0, perfectReloads = 0;
  bool isNew = false;  // not stored

  RangeResult() = default;
  explicit RangeResult(const RangeResultBase& base) : RangeResultBase(base) {}

  static constexpr std::string_view NameInFiles = "StorageManager+RangeResult";
  void Members(auto& member) {
    RangeResultBase::Members(member);
    member("topScore", topScore);
    member("scorePercent", scorePercent);
    member("scoreResult", scoreResult);
    member("bulleyes", bullseyes);
    member("totalReloads", totalReloads);
    member("perfectReloads", perfectReloads);
  }
};
