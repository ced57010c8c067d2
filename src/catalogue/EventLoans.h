// The weapons that events lend, each in a fixed assembly, and which of them it is today.
#pragma once

#include <string>

#include "engine/object/Array.h"
#include "engine/object/Row.h"
#include "engine/object/Shared.h"

struct Weapon;
struct WeaponConfig;

class EventLoans {
  static inline bool isUsing_ = false;
  static inline Array<int> randomWeapons_ = {0, 0, 0};
  static inline Array<Array<Row<Weapon>>> weapons_;
  static inline Array<Array<Shared<WeaponConfig>>> configs_;
  static inline Row<Weapon> loanedWeapon, challengeLoanedWeapon;
  static inline int loanedWeaponPos = 0;

 public:
  static inline const bool& isUsingLoanedWeapon = isUsing_;              // for the next run
  static inline const Array<int>& randomLoanedWeapons = randomWeapons_;  // the day's loan of each pack

  // The first of each pack is its marksman rifle.
  static inline const Array<Array<Row<Weapon>>>& loanedWeapons = weapons_;
  static inline const Array<Array<Shared<WeaponConfig>>>& loanedWeaponConfigs = configs_;
  static const Array<std::string> loanedSights;  // that a daily loan may carry

  static void UseLoan(bool isTaken) { isUsing_ = isTaken; }

  static void BuildLoans();  // once the catalogue exists

  static void InitLoanedWeapons(const std::string& ladderName, int ladderPack);
  static void SetLoanedWeapon(int newLoanedWeapon, int pack);
  static Row<Weapon> GetLoanedWeapon() { return loanedWeapon; }
  static Shared<WeaponConfig> GetLoanedConfig(int pack) { return loanedWeaponConfigs[pack][loanedWeaponPos]; }
  static int GetLoanedWeaponPos() { return loanedWeaponPos; }

  static void RandomizeLoanedWeapons(int day, int pack);  // the same on the same day
  static void RandomizeLoanedConfig(int pack);

  static void SetChallengeLoanedWeapon(Row<Weapon> weapon) { challengeLoanedWeapon = weapon; }
  static Row<Weapon> GetChallengeLoanedWeapon() { return challengeLoanedWeapon; }
};
