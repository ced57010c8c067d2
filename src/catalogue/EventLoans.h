// The weapons that events lend, each in a fixed assembly, and which of them it is today.
#pragma once

#include <string>

#include "engine/object/Array.h"
#include "engine/object/Row.h"
#include "engine/object/Shared.h"

struct Weapon;
struct WeaponConfig;

class EventLoans {
 public:
  static inline bool isUsingLoanedWeapon = false;            // for the next run
  static inline Array<int> randomLoanedWeapons = {0, 0, 0};  // the day's loan of each pack

  // The first of each pack is its marksman rifle.
  static inline Array<Array<Row<Weapon>>> loanedWeapons;
  static inline Array<Array<Shared<WeaponConfig>>> loanedWeaponConfigs;
  static const Array<std::string> loanedSights;  // that a daily loan may carry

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

 protected:
  static inline Row<Weapon> loanedWeapon, challengeLoanedWeapon;
  static inline int loanedWeaponPos = 0;
};
