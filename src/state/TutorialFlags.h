// How far the tutorials are, as the screens that they lead through read it. The steps of the tutorial begin
// and end what is taught; the other operations say what the player does meanwhile.
#pragma once

#include <string>

#include "state/TutorialIndex.h"

// What the player is being taught.
struct Taught {
  bool aiming, shooting, reloading;                // on the practice range
  bool buying, extraWeapons;                       // at the dealer's
  bool firstEvent, unbeatable, beatable;           // the event that can't be won, and can with an upgrade
  bool upgrade, firstTraining, secondTraining;     // in the workshop
  bool action, hostages, marksman, zombie, daily;  // on ladders of that kind
  bool simulator;
};

class TutorialFlags {
  static inline Taught taught_{};
  static inline int actionStep_ = TutorialIndex::ActionEvent, marksmanStep_ = TutorialIndex::MarksmanEvent,
                    zombieStep_ = TutorialIndex::ZombieEvent;
  static inline bool mayStart_ = false, hasFailedFirstRun_ = false, hasSpokenAfterRun_ = false;
  static inline bool isPurchaseDeclined_ = false, pointsBack_ = false;
  static inline int dailyRuns_ = 0;
  static inline std::string praise_;

 public:
  // From which step on each is open.
  static constexpr int TUTPROGRESS_PISTOL = TutorialIndex::FirstEvent;
  static constexpr int TUTPROGRESS_COMPETITION = TutorialIndex::Qualifier;
  static inline const int& TUTPROGRESS_ACTION = actionStep_;
  static constexpr int TUTPROGRESS_UPGRADE_A = TutorialIndex::Hostages;
  static constexpr int TUTPROGRESS_DAILY = TutorialIndex::DailyEvent;
  static inline const int& TUTPROGRESS_MARKSMAN = marksmanStep_;
  static constexpr int TUTPROGRESS_UPGRADE_B = TutorialIndex::Free17;
  static inline const int& TUTPROGRESS_ZOMBIE = zombieStep_;
  static constexpr int TUTPROGRESS_SIM = TutorialIndex::Simulator;
  static constexpr int TUTPROGRESS_CHALLENGE = TutorialIndex::Challenge;
  static constexpr int TUTPROGRESS_MAPVIEWTABALLOW = TutorialIndex::AlliedRange;

  static inline const bool& AIMINGTUTORIALON = taught_.aiming;
  static inline const bool& SHOOTTUTORIALON = taught_.shooting;
  static inline const bool& RELOADTUTSHOT = taught_.reloading;
  static inline const bool& BUYINGTUTON = taught_.buying;
  static inline const bool& EXTRAWEAPONSTUT = taught_.extraWeapons;
  static inline const bool& FIRSTPAIDRANGETUT = taught_.firstEvent;
  static inline const bool& UNBEATABLETUT = taught_.unbeatable;
  static inline const bool& BEATABLETUT = taught_.beatable;
  static inline const bool& UPGRADETUT = taught_.upgrade;
  static inline const bool& CAPATUTORIAL = taught_.firstTraining;
  static inline const bool& ACCURATUTORIAL = taught_.secondTraining;
  static inline const bool& PISTOLCOMPTUT = taught_.action;
  static inline const bool& HOSTAGETUT = taught_.hostages;
  static inline const bool& MARKSMANCOMPTUT = taught_.marksman;
  static inline const bool& ZOMBIECOMPTUT = taught_.zombie;
  static inline const bool& LEVELUPTUT = taught_.daily;
  static inline const bool& SIMTUTORIALON = taught_.simulator;
  // Nothing is taught of these.
  static constexpr bool CHALLENGETUTORIALON = false, CHALLENGETUTORIALONVIEW = false;
  static constexpr bool CHALLENGETUTORIALACCEPTED = false, MAPVIEWNEWRANGETUT = false;

  static inline const bool& TUTORIALSTARTREADY = mayStart_;
  static inline const bool& FAILFIRSTTUT = hasFailedFirstRun_;
  static inline const bool& TUTDIAGBYPASSER = hasSpokenAfterRun_;
  static inline const bool& TUT_FAILCHECK = isPurchaseDeclined_;
  static inline const bool& TUTCAPASPARKLE = pointsBack_;  // once something is bought in the workshop
  static inline const int& TUTPROGTRACK = dailyRuns_;
  static inline const std::string& CERTIFICATETUTORIALTEXT = praise_;  // or comfort, after a tournament

  static bool IsTaught(bool Taught::* lesson) { return taught_.*lesson; }
  static void Begin(bool Taught::* lesson) { taught_.*lesson = true; }
  static void End(bool Taught::* lesson) { taught_.*lesson = false; }

  static void AllowStart() { mayStart_ = true; }
  static void JudgeFirstRun(bool hasFailed) { hasFailedFirstRun_ = hasFailed; }
  static void SetSpokenAfterRun(bool hasSpoken) { hasSpokenAfterRun_ = hasSpoken; }
  static void SetPurchaseDeclined(bool isDeclined) { isPurchaseDeclined_ = isDeclined; }
  static void PointBackAfterPurchase(bool pointsBack) { pointsBack_ = pointsBack; }
  static void CountDailyRun() { ++dailyRuns_; }
  static void CountDailyRunsAnew() { dailyRuns_ = 0; }
  static void JudgeTournament(const std::string& praise) { praise_ = praise; }

  static void ForgetPlayer();
};
