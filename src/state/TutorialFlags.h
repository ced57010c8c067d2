// How far the tutorials are, as the screens that they lead through read it.
#pragma once

#include <string>

class TutorialFlags {
 public:
  // Compared with the tutorial handler's present step.
  static inline int TUTPROGRESS_PISTOL = 3;
  static inline int TUTPROGRESS_COMPETITION = 4;
  static inline int TUTPROGRESS_ACTION = 8;
  static inline int TUTPROGRESS_UPGRADE_A = 9;
  static inline int TUTPROGRESS_DAILY = 10;
  static inline int TUTPROGRESS_MARKSMAN = 15;
  static inline int TUTPROGRESS_UPGRADE_B = 17;
  static inline int TUTPROGRESS_ZOMBIE = 18;
  static inline int TUTPROGRESS_SIM = 19;
  static inline int TUTPROGRESS_CHALLENGE = 21;
  static inline int TUTPROGRESS_MAPVIEWTABALLOW = 24;

  static inline bool AIMINGTUTORIALON = false, TUTORIALSTARTREADY = false, SHOOTTUTORIALON = false;
  static inline bool RELOADTUTSHOT = false, BUYINGTUTON = false, FIRSTPAIDRANGETUT = false;
  static inline bool TUT_FAILCHECK = false, UNBEATABLETUT = false, UPGRADETUT = false, BEATABLETUT = false;
  static inline bool PISTOLCOMPTUT = false, HOSTAGETUT = false, CAPATUTORIAL = false, LEVELUPTUT = false;
  static inline bool ACCURATUTORIAL = false, EXTRAWEAPONSTUT = false, TUTDIAGBYPASSER = false;
  static inline bool MARKSMANCOMPTUT = false, ZOMBIECOMPTUT = false;
  static inline bool CHALLENGETUTORIALON = false, CHALLENGETUTORIALONVIEW = false;
  static inline bool CHALLENGETUTORIALACCEPTED = false;
  static inline bool MAPVIEWNEWRANGETUT = false, FAILFIRSTTUT = false, SIMTUTORIALON = false;
  static inline bool TUTCAPASPARKLE = false;

  static inline int TUTPROGTRACK = 0;  // of the daily and level-up steps
  static inline std::string CERTIFICATETUTORIALTEXT;
};
