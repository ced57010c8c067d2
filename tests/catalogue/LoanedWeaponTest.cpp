/*
 * Follows a lent weapon from its choice to its return. InitLoanedWeapons picks the weapon and its
 * configuration, EquipLoanedWeapon puts it in the player's hands and remembers what was there, and
 * ResetLoanedWeapon gives that back. The state is shared through ActiveEquipment, EventLoans,
 * Ratings and StorageManager, so the fixture starts each test with the M9 in hand. The last tests
 * cover how daily loans are drawn and fitted.
 */
#include "range/LoanedWeapon.h"

#include <set>

#include "catalogue/AttachmentTables.h"
#include "catalogue/Catalogue.h"
#include "catalogue/EventLoans.h"
#include "catalogue/Ratings.h"
#include "catalogue/WeaponTables.h"
#include "economy/WeaponRatings.h"
#include "profile/StorageManager.h"
#include "state/ActiveEquipment.h"
#include "support/Given.h"
#include "support/SceneTest.h"

namespace {

class LoanedWeaponTest : public SceneTest {
 protected:
  LoanedWeaponTest() {
    BuildCatalogue();
    ActiveEquipment::TakeWeapon(WeaponTables::weapon_M9);
  }
};

TEST_F(LoanedWeaponTest, AReplayOfALentRunKeepsBothTheLoanAndThePlayersOwnWeapon) {
  StorageManager::Use(Shared<WeaponConfig>::Make());
  StorageManager::weaponConfig->reloadSpeedMultiplier = 1.7f;
  // The player's own M1891 gets a saved configuration, so the loan of the same weapon has
  // something it could overwrite.
  StorageManager::saveConfig("Config_M1891");
  EventLoans::InitLoanedWeapons("Marksman", 2);
  LoanedWeapon::EquipLoanedWeapon();
  EXPECT_EQ(ActiveEquipment::ACTIVEWEAPON, WeaponTables::weapon_M1891);
  EXPECT_EQ(EventLoans::GetLoanedConfig(2)->railAttachmentNames[3], "PST_RifleScope");

  // A replay equips again while the loan is already in hand, and the loan must not then be taken
  // for the player's own weapon.
  LoanedWeapon::EquipLoanedWeapon();
  WeaponRatings::ResetLoanedWeaponStats(ActiveEquipment::ACTIVEWEAPON->weaponID);  // so a replay ends
  // PREVIOUSWEAPON leads to the loan at this point, so the M9 that the reset returns has to be
  // remembered elsewhere.
  ActiveEquipment::TakeWeapon(ActiveEquipment::PREVIOUSWEAPON);
  EXPECT_EQ(ActiveEquipment::ACTIVEWEAPON, WeaponTables::weapon_M1891) << "the event can be shot again";

  LoanedWeapon::ResetLoanedWeapon();
  EXPECT_EQ(ActiveEquipment::ACTIVEWEAPON, WeaponTables::weapon_M9);
  EXPECT_FALSE(EventLoans::isUsingLoanedWeapon);
  EXPECT_EQ(Ratings::RELOADSPEEDMULTIPLIER[WeaponTables::weapon_M1891->weaponID], 1.7f)
      << "the player's own training";
}

// The next event asks for it before that weapon is put together again.
TEST_F(LoanedWeaponTest, AfterALoanOnlyWhatThePlayersOwnWeaponCarriesCounts) {
  // Set before the loan begins, so it belongs to the player's weapon; the scope set later belongs
  // to the loan.
  Given(ActiveEquipment::ACTIVEFLASHLIGHT) = AttachmentTables::attachment_Flashlight;
  EventLoans::InitLoanedWeapons("Marksman", 1);
  LoanedWeapon::EquipLoanedWeapon();
  Given(ActiveEquipment::ACTIVESCOPE) = AttachmentTables::attachment_CompactVariable;
  Given(ActiveEquipment::ACTIVEFLASHLIGHT) = nullptr;
  LoanedWeapon::ResetLoanedWeapon();
  EXPECT_FALSE(ActiveEquipment::ACTIVESCOPE);
  EXPECT_EQ(ActiveEquipment::ACTIVEFLASHLIGHT, AttachmentTables::attachment_Flashlight);
}

TEST_F(LoanedWeaponTest, ANewLoanReturnsTheWeaponThatThePlayerHasChosenSince) {
  EventLoans::InitLoanedWeapons("Marksman", 1);
  LoanedWeapon::EquipLoanedWeapon();
  // The weapon in hand is no longer the loan, so the second call remembers the P90 in place of the
  // M9.
  ActiveEquipment::TakeWeapon(WeaponTables::weapon_P90);
  LoanedWeapon::EquipLoanedWeapon();
  LoanedWeapon::ResetLoanedWeapon();
  EXPECT_EQ(ActiveEquipment::ACTIVEWEAPON, WeaponTables::weapon_P90);
}

TEST_F(LoanedWeaponTest, ADayHasOneLoanWhichIsNeverTheMarksmansRifle) {
  std::set<int> loans;
  for (int day = 1; day <= 31; ++day) {
    EventLoans::RandomizeLoanedWeapons(day, 1);
    const int loan = EventLoans::randomLoanedWeapons[1];
    EXPECT_TRUE(loan >= 1 && loan <= 7) << loan;
    loans.insert(loan);
    // Drawing for another event in between must not change the result: the loan depends on the day
    // and the event, not on how many draws came before.
    EventLoans::RandomizeLoanedWeapons(day, 2);
    EventLoans::RandomizeLoanedWeapons(day, 1);
    EXPECT_EQ(EventLoans::randomLoanedWeapons[1], loan);
  }
  // Without this, a draw that gave the same weapon on each day would pass.
  EXPECT_GT(loans.size(), 4) << "the days differ";
}

TEST_F(LoanedWeaponTest, ADailyLoanCarriesASightOnItsTopRail) {
  // Sets the draw by hand, so the weapon is known to be the P90 whatever the day.
  EventLoans::randomLoanedWeapons[1] = 4;
  EventLoans::InitLoanedWeapons("Daily", 1);
  EXPECT_EQ(EventLoans::GetLoanedWeapon(), WeaponTables::weapon_P90);
  const auto config = EventLoans::GetLoanedConfig(1);
  EXPECT_EQ(config->railNames[3], "A_PRail_Up");
  ASSERT_TRUE(config->railAttachmentNames[3]);
  const auto& sights = EventLoans::loanedSights;
  // The sight may be any of loanedSights, so membership is checked and not a name.
  EXPECT_NE(std::ranges::find(sights, *config->railAttachmentNames[3]), sights.end());
}

TEST_F(LoanedWeaponTest, AChallengeWithoutAWeaponLendsNone) {
  EventLoans::InitLoanedWeapons("Challenge", 1);
  EXPECT_FALSE(EventLoans::GetLoanedWeapon());
  EXPECT_FALSE(EventLoans::isUsingLoanedWeapon);
}

}  // namespace
