#include "range/LoanedWeapon.h"

#include <set>

#include "catalogue/Catalogue.h"
#include "game/GlobalControl.h"
#include "profile/StorageManager.h"
#include "support/Given.h"
#include "support/SceneTest.h"

namespace {

using G = GlobalControl;

class LoanedWeaponTest : public SceneTest {
 protected:
  LoanedWeaponTest() {
    BuildCatalogue();
    G::TakeWeapon(G::weapon_M9);
  }
};

TEST_F(LoanedWeaponTest, AReplayOfALentRunKeepsBothTheLoanAndThePlayersOwnWeapon) {
  StorageManager::weaponConfig = Shared<WeaponConfig>::Make();
  StorageManager::weaponConfig->reloadSpeedMultiplier = 1.7f;
  StorageManager::saveConfig("Config_M1891");
  LoanedWeapon::InitLoanedWeapons("Marksman", 2);
  LoanedWeapon::EquipLoanedWeapon();
  EXPECT_EQ(G::ACTIVEWEAPON, G::weapon_M1891);
  EXPECT_EQ(LoanedWeapon::GetLoanedConfig(2)->railAttachmentNames[3], "PST_RifleScope");

  LoanedWeapon::EquipLoanedWeapon();
  G::ResetLoanedWeaponStats(G::ACTIVEWEAPON->weaponID);  // so a replay ends
  G::TakeWeapon(G::PREVIOUSWEAPON);
  EXPECT_EQ(G::ACTIVEWEAPON, G::weapon_M1891) << "the event can be shot again";

  LoanedWeapon::ResetLoanedWeapon();
  EXPECT_EQ(G::ACTIVEWEAPON, G::weapon_M9);
  EXPECT_FALSE(LoanedWeapon::isUsingLoanedWeapon);
  EXPECT_EQ(G::RELOADSPEEDMULTIPLIER[G::weapon_M1891->weaponID], 1.7f) << "the player's own training";
}

// The next event asks for it before that weapon is put together again.
TEST_F(LoanedWeaponTest, AfterALoanOnlyWhatThePlayersOwnWeaponCarriesCounts) {
  Given(G::ACTIVEFLASHLIGHT) = G::attachment_Flashlight;
  LoanedWeapon::InitLoanedWeapons("Marksman", 1);
  LoanedWeapon::EquipLoanedWeapon();
  Given(G::ACTIVESCOPE) = G::attachment_CompactVariable;
  Given(G::ACTIVEFLASHLIGHT) = nullptr;
  LoanedWeapon::ResetLoanedWeapon();
  EXPECT_FALSE(G::ACTIVESCOPE);
  EXPECT_EQ(G::ACTIVEFLASHLIGHT, G::attachment_Flashlight);
}

TEST_F(LoanedWeaponTest, ANewLoanReturnsTheWeaponThatThePlayerHasChosenSince) {
  LoanedWeapon::InitLoanedWeapons("Marksman", 1);
  LoanedWeapon::EquipLoanedWeapon();
  G::TakeWeapon(G::weapon_P90);
  LoanedWeapon::EquipLoanedWeapon();
  LoanedWeapon::ResetLoanedWeapon();
  EXPECT_EQ(G::ACTIVEWEAPON, G::weapon_P90);
}

TEST_F(LoanedWeaponTest, ADayHasOneLoanWhichIsNeverTheMarksmansRifle) {
  std::set<int> loans;
  for (int day = 1; day <= 31; ++day) {
    LoanedWeapon::RandomizeLoanedWeapons(day, 1);
    const int loan = LoanedWeapon::randomLoanedWeapons[1];
    EXPECT_TRUE(loan >= 1 && loan <= 7) << loan;
    loans.insert(loan);
    LoanedWeapon::RandomizeLoanedWeapons(day, 2);
    LoanedWeapon::RandomizeLoanedWeapons(day, 1);
    EXPECT_EQ(LoanedWeapon::randomLoanedWeapons[1], loan);
  }
  EXPECT_GT(loans.size(), 4) << "the days differ";
}

TEST_F(LoanedWeaponTest, ADailyLoanCarriesASightOnItsTopRail) {
  LoanedWeapon::randomLoanedWeapons[1] = 4;
  LoanedWeapon::InitLoanedWeapons("Daily", 1);
  EXPECT_EQ(LoanedWeapon::GetLoanedWeapon(), G::weapon_P90);
  const auto config = LoanedWeapon::GetLoanedConfig(1);
  EXPECT_EQ(config->railNames[3], "A_PRail_Up");
  ASSERT_TRUE(config->railAttachmentNames[3]);
  const auto& sights = LoanedWeapon::loanedSights;
  EXPECT_NE(std::ranges::find(sights, *config->railAttachmentNames[3]), sights.end());
}

TEST_F(LoanedWeaponTest, AChallengeWithoutAWeaponLendsNone) {
  LoanedWeapon::InitLoanedWeapons("Challenge", 1);
  EXPECT_FALSE(LoanedWeapon::GetLoanedWeapon());
  EXPECT_FALSE(LoanedWeapon::isUsingLoanedWeapon);
}

}  // namespace
