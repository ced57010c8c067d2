// Entries of challenge lists. They are not stored.
#pragma once

#include <string>

#include "engine/time/DateTime.h"

struct ChallengeResult {
  int UCID = 0;  // of the entry for this user
  int CID = 0;   // of the challenge
  std::string User;
  int UID = 0;
  int RID = 0;  // range
  int State = 0;
  int Prize = 0;
  DateTime ChgeDt;
};

struct ChallengeDetail {
  int UCId = 0;
  int CId = 0;
  std::string Chgr;  // who challenges
  int UId = 0;
  int RId = 0;
  int State = 0;
  int Prize = 0;
  DateTime ChgeDt;

  std::string ChallengeMode{}, ChallengeWeapon{};
  int ChallengePrize = 0;       // as shown
  int ChallengePercentage = 0;  // to reach
  int Win = 0;
  std::string EventType{};

  static ChallengeDetail Of(const ChallengeResult& result) {
    return {.UCId = result.UCID,
            .CId = result.CID,
            .Chgr = result.User,
            .UId = result.UID,
            .RId = result.RID,
            .State = result.State,
            .Prize = result.Prize,
            .ChgeDt = result.ChgeDt};
  }
};
