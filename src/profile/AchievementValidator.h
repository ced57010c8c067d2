// The rules over the player's state by which some achievements are earned; Achievements lists all of them.
// "Training" stands for the ranges of the default pack.
#pragma once

class AchievementValidator {
 public:
  static bool AV_None() { return false; }  // for those that are only forced
  static bool AV_All() { return true; }
  static bool AV_MillionMoney();
  static bool AV_InviteFriend();
  static bool AV_FruitDestroyed();
  static bool AV_HalfAllWeapons();
  static bool AV_AllWeapons();
  static bool AV_AllModPoints();
  static bool AV_BigDrum();
  static bool AV_GrenadePistol();
  static bool AV_AllCamouflage();
  static bool AV_50RangeComplete();
  static bool AV_FourNades();
  static bool AV_TrainingBronze();
  static bool AV_TrainingSilver();
  static bool AV_TrainingGold();
  static bool AV_TrainingPlatinum();
  static bool AV_AlliedBronze();
  static bool AV_AlliedSilver();
  static bool AV_AlliedGold();
  static bool AV_AlliedPlatinum();

  static int GetOwnedWeaponCount();
  static int GetGrenadeLauncherCount();  // on the weapon in use

  // Whether every event of the pack, those of the daily ladder left out, was won with this percentage.
  static bool CheckLadderProgress(int rangeId, int dailyLadder, int cutoff);
  static bool CheckTrainingLadderProgress(int cutoff);
  static bool CheckAlliedLadderProgress(int cutoff);
};
