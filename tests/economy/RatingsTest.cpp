/*
 * Checks the ratings that are worked out for a weapon from its base values, its training and its
 * parts. They lie in arrays indexed by weapon ID, with one more place after the last weapon for
 * previews. Bonuses are kept apart from the base, so that ratings can be recalculated or a part
 * taken off without leaving a trace. Training of the weapon in use also goes into the
 * configuration that StorageManager holds, which is why some tests set the active weapon and a
 * configuration first.
 */
#include "catalogue/AttachmentTables.h"
#include "catalogue/BaseWeaponStats.h"
#include "catalogue/Catalogue.h"
#include "catalogue/Ratings.h"
#include "catalogue/UpgradeTables.h"
#include "catalogue/WeaponCharacteristics.h"
#include "catalogue/WeaponTables.h"
#include "economy/WeaponRatings.h"
#include "profile/StorageManager.h"
#include "state/ActiveEquipment.h"
#include "support/SceneTest.h"

namespace {

class RatingsTest : public SceneTest {
 protected:
  RatingsTest() {
    BuildCatalogue();
    WeaponRatings::InitialiseCharactericStats(true);
  }
};

TEST_F(RatingsTest, WeaponsAsTheyComeHaveTheirRatings) {
  const struct {
    Row<Weapon> weapon;
    float damage, stability, accuracy, capacity, operationSpeed, damagePerSecond;
  } cases[] = {
      {WeaponTables::weapon_M9, 0.090f, 0.242f, 0.174f, 0.15f, 0.32f, 0.108f},
      {WeaponTables::weapon_AWSM, 0.411f, 0.384f, 0.686f, 0.05f, 0.32f, 0.164f},
      {WeaponTables::weapon_M870, 0.428f, 0.108f, 0.455f, 0.08f, 0.118f, 0.342f},
      {WeaponTables::weapon_P90, 0.072f, 0.840f, 0.263f, 0.50f, 0.204f, 0.432f},
  };
  // The expected values have three decimals, so a rating may differ by half of the last one, with
  // a little added for float arithmetic.
  constexpr float rounding = 0.0005001f;
  for (const auto& expected : cases) {
    SCOPED_TRACE(expected.weapon->nameOfItem);
    const int id = expected.weapon->weaponID;
    EXPECT_NEAR(Ratings::DAMAGE[id], expected.damage, rounding);
    EXPECT_NEAR(Ratings::STABILITY[id], expected.stability, rounding);
    EXPECT_NEAR(Ratings::ACCURACY[id], expected.accuracy, rounding);
    EXPECT_NEAR(Ratings::CAPACITY[id], expected.capacity, rounding);
    EXPECT_NEAR(Ratings::OPERATIONSPEED[id], expected.operationSpeed, rounding);
    EXPECT_NEAR(Ratings::DAMAGEPERSECOND[id], expected.damagePerSecond, rounding);
  }
}

TEST_F(RatingsTest, AnAlternateFinishIsBetterThanTheBaseThatItShares) {
  const auto finish = WeaponTables::weapon_AWSM_Flame;
  const float base = finish->characteristics->baseWeaponStats->damage;
  // The finish has no base of its own: it points to the values of the plain AWSM, whose rating
  // equals them. The factor 1.125 is applied to the rating alone, so the shared base stays right
  // for both.
  EXPECT_EQ(base, Ratings::DAMAGE[WeaponTables::weapon_AWSM->weaponID]);
  EXPECT_FLOAT_EQ(Ratings::DAMAGE[finish->weaponID], base * 1.125f);
}

TEST_F(RatingsTest, TheBaseStaysFreeOfUpgradesHoweverOftenTheMenuStarts) {
  const int id = WeaponTables::weapon_P90->weaponID;
  // A reference to the base, so that later changes would show, while the two values below are
  // copies from before the training.
  const BaseWeaponStats& base = *WeaponTables::weapon_P90->characteristics->baseWeaponStats;
  const float speed = base.operationSpeed, stability = base.stability;
  WeaponRatings::AddAttributeBonus(UpgradeTables::attributeUpgrade_Mastery2, id);
  const float trained = Ratings::OPERATIONSPEED[id];
  EXPECT_GT(trained, speed);

  // Runs the setup again, as another start of the menu does. If it took the trained ratings for
  // the base, the training would be added once more at every start.
  WeaponRatings::InitialiseCharactericStats(true);
  EXPECT_EQ(base.operationSpeed, speed);
  EXPECT_EQ(base.stability, stability);
  EXPECT_EQ(Ratings::OPERATIONSPEED[id], trained);
}

TEST_F(RatingsTest, EachKindOfPartGivesItsBonus) {
  const struct {
    Row<Attachment> attachment;
    // Shares its storage with the array in Ratings. A separate copy would still hold the values
    // from before the bonus was added.
    Array<float> bonus;
    float value;
  } cases[] = {
      {AttachmentTables::attachment_ACOG, Ratings::SCOPEACCURACYBONUS, 17},
      {AttachmentTables::attachment_NXS_RifleScope, Ratings::SCOPEACCURACYBONUS, 55},
      {AttachmentTables::attachment_RifleSights, Ratings::SCOPEACCURACYBONUS, 0},
      {AttachmentTables::attachment_TacticalFlashlight, Ratings::FLASHLIGHTACCURACYBONUS, 1},
      {AttachmentTables::attachment_TacticalFlashlight, Ratings::LASERACCURACYBONUS, 5},
      {AttachmentTables::attachment_M203, Ratings::LAUNCHERDAMAGEBONUS, 500},
      {AttachmentTables::attachment_Bayonet, Ratings::MELEEDAMAGEBONUS, 100},
      {AttachmentTables::attachment_BipodForegrip, Ratings::BIPODSTABILITYBONUS, 0.8f},
      {AttachmentTables::attachment_BipodForegrip, Ratings::GRIPSTABILITYBONUS, 1.2f},
      {AttachmentTables::attachment_ARStock, Ratings::STOCKSTABILITYBONUS, 2},
      {AttachmentTables::attachment_SMGSuppressor, Ratings::SUPPRESSORSTABILITYBONUS, 2},
      {AttachmentTables::attachment_Extended9mm, Ratings::NEWMAGAZINECAPACITY, 33},
      {AttachmentTables::attachment_NativeMag10, Ratings::NEWMAGAZINECAPACITY,
       25},  // on top of the weapon's own 15
  };
  const int id = WeaponTables::weapon_M9->weaponID;
  for (const auto& expected : cases) {
    // Clears what the previous case left behind, as all of them use the same weapon. Some parts
    // appear twice because they give two bonuses: the bipod foregrip counts as bipod and as grip.
    WeaponRatings::ResetStatsValues(id);
    WeaponRatings::AddAttachmentBonus(expected.attachment, id);
    EXPECT_EQ(expected.bonus[id], expected.value) << expected.attachment->nameOfItem;
  }
}

TEST_F(RatingsTest, TheLastPartOfAKindCountsAndWhatIsTakenOffIsForgotten) {
  const int id = WeaponTables::weapon_M870->weaponID;
  const float plain = Ratings::ACCURACY[id];
  // Noting the parts doesn't name a weapon. The ID comes in when the ratings are recalculated from
  // the arrays.
  WeaponRatings::AddToAttachmentArray(AttachmentTables::attachment_NXS_RifleScope);
  WeaponRatings::AddToAttachmentArray(AttachmentTables::attachment_ACOG);
  WeaponRatings::RecalculateStatsFromArrays(id);
  // Bonuses of one kind are not added up: with 55 and 17 noted, the later 17 counts, as 0.17 and
  // not 0.72.
  EXPECT_FLOAT_EQ(Ratings::ACCURACY[id], plain + 0.17f);
  WeaponRatings::RemoveAttachmentBonus(AttachmentTables::attachment_ACOG, id);
  // The rifle scope was still noted, so it takes effect again once the later sight is gone.
  EXPECT_FLOAT_EQ(Ratings::ACCURACY[id], plain + 0.55f);
  WeaponRatings::RemoveAttachmentBonus(AttachmentTables::attachment_NXS_RifleScope, id);
  EXPECT_EQ(Ratings::ACCURACY[id], plain) << "the shells' own scatter included";
}

TEST_F(RatingsTest, TrainingOfTheWeaponInUseGoesIntoItsConfiguration) {
  const int id = WeaponTables::weapon_M9->weaponID;
  ActiveEquipment::TakeWeapon(WeaponTables::weapon_M9);
  // Puts an empty configuration in place. Training must still raise the ratings when there is none
  // to write to.
  StorageManager::Use(Shared<WeaponConfig>());
  WeaponRatings::AddAttributeBonus(UpgradeTables::attributeUpgrade_SightSpeed3,
                                   id);  // none is held before a weapon is assembled
  EXPECT_EQ(Ratings::SIGHTINGSPEEDMULTIPLIER[id], 1.5f);
  EXPECT_EQ(Ratings::ACTIONSPEEDMULTIPLIER[id], 1.5f);

  const auto config = StorageManager::Use(Shared<WeaponConfig>::Make());
  WeaponRatings::AddAttributeBonus(UpgradeTables::attributeUpgrade_Mastery2, id);
  WeaponRatings::AddAttributeBonus(UpgradeTables::attributeUpgrade_Explosive, id);
  // Meant for the P90 while the M9 is in use, so it must not reach the configuration, which
  // belongs to the M9.
  WeaponRatings::AddAttributeBonus(UpgradeTables::attributeUpgrade_ReloadSpeed5,
                                   WeaponTables::weapon_P90->weaponID);
  EXPECT_EQ(config->accuracyMultiplier, 27);
  EXPECT_FLOAT_EQ(config->holdBreathMultiplier, 1.69f);
  EXPECT_FLOAT_EQ(config->reloadSpeedMultiplier, 2.3f);
  EXPECT_EQ(config->ammunitionUpgrade, "Explosive");

  const float damage = Ratings::DAMAGE[id], stability = Ratings::STABILITY[id];
  // Working the ratings out again from the noted bonuses must give the same result as adding them
  // one by one, with nothing counted twice.
  WeaponRatings::RecalculateStatsFromArrays(id);
  EXPECT_EQ(Ratings::DAMAGE[id], damage);
  EXPECT_EQ(Ratings::STABILITY[id], stability);
}

TEST_F(RatingsTest, TrainingMakesAQuickReloadQuickerStill) {
  const auto weapon = WeaponTables::weapon_M870;
  // A reference, so it follows the rating through the steps below.
  const float& rated = Ratings::RELOADSPEEDMULTIPLIER[weapon->weaponID];
  ActiveEquipment::TakeWeapon(weapon);
  // A copy of the default configuration, because training writes to the one in use and would
  // otherwise change the weapon's defaults.
  const auto config = StorageManager::Use(Shared<WeaponConfig>::Make(*weapon->defaultConfig));
  WeaponRatings::RecalculateStatsFromArrays(weapon->weaponID);
  EXPECT_EQ(rated, 1) << "its own speed is no upgrade";
  WeaponRatings::AddAttributeBonus(UpgradeTables::attributeUpgrade_ReloadSpeed1, weapon->weaponID);
  // The configuration holds the weapon's own quick reload plus the training, 2.1 in all. The
  // rating shows the training alone, 1.1.
  EXPECT_FLOAT_EQ(config->reloadSpeedMultiplier, 2.1f);
  EXPECT_FLOAT_EQ(rated, 1.1f);
  WeaponRatings::AddAttributeBonus(UpgradeTables::attributeUpgrade_Mastery5, weapon->weaponID);
  EXPECT_EQ(config->reloadSpeedMultiplier, 4);
}

TEST_F(RatingsTest, APreviewLeavesTheWeaponAloneUntilItIsTakenOver) {
  // The place after the last weapon's ID belongs to no weapon, so a preview can be changed there
  // freely.
  const int id = WeaponTables::weapon_TMP->weaponID, preview = WeaponTables::WEAPONS.Length();
  const float before = Ratings::DAMAGE[id];
  WeaponRatings::CopyStatsValues(id);
  WeaponRatings::AddAttributeBonus(UpgradeTables::attributeUpgrade_Zombie, preview);
  EXPECT_FLOAT_EQ(Ratings::DAMAGE[preview], before * 5.5f);
  EXPECT_EQ(Ratings::DAMAGE[id], before);
  // With true, the values go the other way, from the preview to the weapon. The ammunition bonus
  // has to come along with the damage, or the next recalculation would lose it.
  WeaponRatings::CopyStatsValues(id, true);
  EXPECT_EQ(Ratings::DAMAGE[id], Ratings::DAMAGE[preview]);
  EXPECT_EQ(Ratings::AMMUNITIONDAMAGEBONUS[id], 5.5f);
}

TEST_F(RatingsTest, ALentWeaponIsThePlayersOwnAgainAfterwards) {
  const auto weapon = WeaponTables::weapon_M9;
  const int id = weapon->weaponID;
  // Plays one loan: the configuration is set aside, the rating is spoiled with 9 in place of the
  // lent weapon's value, and the reset has to bring back the player's own. What was set aside must
  // be gone afterwards, so that it can't leak into the next loan.
  const auto reloadSpeedAfterALoan = [&] {
    WeaponRatings::SaveExistingConfig(weapon);
    Ratings::RELOADSPEEDMULTIPLIER[id] = 9;
    WeaponRatings::ResetLoanedWeaponStats(id);
    EXPECT_FALSE(WeaponRatings::previousConfig);
    return Ratings::RELOADSPEEDMULTIPLIER[id];
  };
  const float usual = weapon->defaultConfig->reloadSpeedMultiplier;
  // Nothing has been stored for the pistol yet, so its default applies.
  EXPECT_EQ(reloadSpeedAfterALoan(), usual);

  StorageManager::Use(Shared<WeaponConfig>::Make());
  StorageManager::weaponConfig->reloadSpeedMultiplier = 1.7f;
  StorageManager::weaponConfig->upgradeNames = {"PSO1"};
  StorageManager::saveConfig("Config_M9");
  // Taken before the reset reads the stored configuration, so that the gain from the sight can be
  // seen.
  const float bare = Ratings::ACCURACY[id];
  EXPECT_EQ(reloadSpeedAfterALoan(), 1.7f);
  EXPECT_GT(Ratings::ACCURACY[id], bare) << "with the sight in its mount";

  // This text can't be read as a configuration. The reset falls back to the default speed and
  // removes the file from its place, so it isn't read again.
  StorageManager::WriteStringToFile("damaged", "Config_M9");
  EXPECT_EQ(reloadSpeedAfterALoan(), usual);
  EXPECT_FALSE(StorageManager::FileExists("Config_M9")) << "put aside";
}

}  // namespace
