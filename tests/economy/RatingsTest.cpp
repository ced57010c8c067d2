#include "catalogue/Catalogue.h"
#include "game/GlobalControl.h"
#include "profile/StorageManager.h"
#include "support/SceneTest.h"

namespace {

using G = GlobalControl;

class RatingsTest : public SceneTest {
 protected:
  RatingsTest() {
    BuildCatalogue();
    G::InitialiseCharactericStats(true);
  }
};

TEST_F(RatingsTest, WeaponsAsTheyComeHaveTheirRatings) {
  const struct {
    Row<Weapon> weapon;
    float damage, stability, accuracy, capacity, operationSpeed, damagePerSecond;
  } cases[] = {
      {G::weapon_M9, 0.090f, 0.242f, 0.174f, 0.15f, 0.32f, 0.108f},
      {G::weapon_AWSM, 0.411f, 0.384f, 0.686f, 0.05f, 0.32f, 0.164f},
      {G::weapon_M870, 0.428f, 0.108f, 0.455f, 0.08f, 0.118f, 0.342f},
      {G::weapon_P90, 0.072f, 0.840f, 0.263f, 0.50f, 0.204f, 0.432f},
  };
  constexpr float rounding = 0.0005001f;
  for (const auto& expected : cases) {
    SCOPED_TRACE(expected.weapon->nameOfItem);
    const int id = expected.weapon->weaponID;
    EXPECT_NEAR(G::DAMAGE[id], expected.damage, rounding);
    EXPECT_NEAR(G::STABILITY[id], expected.stability, rounding);
    EXPECT_NEAR(G::ACCURACY[id], expected.accuracy, rounding);
    EXPECT_NEAR(G::CAPACITY[id], expected.capacity, rounding);
    EXPECT_NEAR(G::OPERATIONSPEED[id], expected.operationSpeed, rounding);
    EXPECT_NEAR(G::DAMAGEPERSECOND[id], expected.damagePerSecond, rounding);
  }
}

TEST_F(RatingsTest, AnAlternateFinishIsBetterThanTheBaseThatItShares) {
  const auto finish = G::weapon_AWSM_Flame;
  const float base = finish->characteristics->baseWeaponStats->damage;
  EXPECT_EQ(base, G::DAMAGE[G::weapon_AWSM->weaponID]);
  EXPECT_FLOAT_EQ(G::DAMAGE[finish->weaponID], base * 1.125f);
}

TEST_F(RatingsTest, TheBaseStaysFreeOfUpgradesHoweverOftenTheMenuStarts) {
  const int id = G::weapon_P90->weaponID;
  const BaseWeaponStats& base = *G::weapon_P90->characteristics->baseWeaponStats;
  const float speed = base.operationSpeed, stability = base.stability, capability = G::CAPABILITY[id];
  G::AddAttributeBonus(G::attributeUpgrade_Mastery2, id);
  const float trained = G::OPERATIONSPEED[id];
  EXPECT_GT(trained, speed);
  EXPECT_GT(G::CAPABILITY[id], capability) << "which events are measured by";

  G::InitialiseCharactericStats(true);
  EXPECT_EQ(base.operationSpeed, speed);
  EXPECT_EQ(base.stability, stability);
  EXPECT_EQ(G::OPERATIONSPEED[id], trained);
}

TEST_F(RatingsTest, EachKindOfPartGivesItsBonus) {
  const struct {
    Row<Attachment> attachment;
    Array<float> bonus;
    float value;
  } cases[] = {
      {G::attachment_ACOG, G::SCOPEACCURACYBONUS, 17},
      {G::attachment_NXS_RifleScope, G::SCOPEACCURACYBONUS, 55},
      {G::attachment_RifleSights, G::SCOPEACCURACYBONUS, 0},
      {G::attachment_TacticalFlashlight, G::FLASHLIGHTACCURACYBONUS, 1},
      {G::attachment_TacticalFlashlight, G::LASERACCURACYBONUS, 5},
      {G::attachment_M203, G::LAUNCHERDAMAGEBONUS, 500},
      {G::attachment_Bayonet, G::MELEEDAMAGEBONUS, 100},
      {G::attachment_BipodForegrip, G::BIPODSTABILITYBONUS, 0.8f},
      {G::attachment_BipodForegrip, G::GRIPSTABILITYBONUS, 1.2f},
      {G::attachment_ARStock, G::STOCKSTABILITYBONUS, 2},
      {G::attachment_SMGSuppressor, G::SUPPRESSORSTABILITYBONUS, 2},
      {G::attachment_Extended9mm, G::NEWMAGAZINECAPACITY, 33},
      {G::attachment_NativeMag10, G::NEWMAGAZINECAPACITY, 25},  // on top of the weapon's own 15
  };
  const int id = G::weapon_M9->weaponID;
  for (const auto& expected : cases) {
    G::ResetStatsValues(id);
    G::AddAttachmentBonus(expected.attachment, id);
    EXPECT_EQ(expected.bonus[id], expected.value) << expected.attachment->nameOfItem;
  }
}

TEST_F(RatingsTest, TheLastPartOfAKindCountsAndWhatIsTakenOffIsForgotten) {
  const int id = G::weapon_M870->weaponID;
  const float plain = G::ACCURACY[id];
  G::AddToAttachmentArray(G::attachment_NXS_RifleScope);
  G::AddToAttachmentArray(G::attachment_ACOG);
  G::RecalculateStatsFromArrays(id);
  EXPECT_FLOAT_EQ(G::ACCURACY[id], plain + 0.17f);
  G::RemoveAttachmentBonus(G::attachment_ACOG, id);
  EXPECT_FLOAT_EQ(G::ACCURACY[id], plain + 0.55f);
  G::RemoveAttachmentBonus(G::attachment_NXS_RifleScope, id);
  EXPECT_EQ(G::ACCURACY[id], plain) << "the shells' own scatter included";
}

TEST_F(RatingsTest, TrainingOfTheWeaponInUseGoesIntoItsConfiguration) {
  const int id = G::weapon_M9->weaponID;
  G::TakeWeapon(G::weapon_M9);
  StorageManager::weaponConfig = nullptr;
  G::AddAttributeBonus(G::attributeUpgrade_SightSpeed3, id);  // none is held before a weapon is assembled
  EXPECT_EQ(G::SIGHTINGSPEEDMULTIPLIER[id], 1.5f);
  EXPECT_EQ(G::ACTIONSPEEDMULTIPLIER[id], 1.5f);

  const auto config = StorageManager::weaponConfig = Shared<WeaponConfig>::Make();
  G::AddAttributeBonus(G::attributeUpgrade_Mastery2, id);
  G::AddAttributeBonus(G::attributeUpgrade_Explosive, id);
  G::AddAttributeBonus(G::attributeUpgrade_ReloadSpeed5, G::weapon_P90->weaponID);
  EXPECT_EQ(config->accuracyMultiplier, 27);
  EXPECT_FLOAT_EQ(config->holdBreathMultiplier, 1.69f);
  EXPECT_FLOAT_EQ(config->reloadSpeedMultiplier, 2.3f);
  EXPECT_EQ(config->ammunitionUpgrade, "Explosive");

  const float damage = G::DAMAGE[id], stability = G::STABILITY[id];
  G::RecalculateStatsFromArrays(id);
  EXPECT_EQ(G::DAMAGE[id], damage);
  EXPECT_EQ(G::STABILITY[id], stability);
}

TEST_F(RatingsTest, APreviewLeavesTheWeaponAloneUntilItIsTakenOver) {
  const int id = G::weapon_TMP->weaponID, preview = G::WEAPONS.Length();
  const float before = G::DAMAGE[id];
  G::CopyStatsValues(id);
  G::AddAttributeBonus(G::attributeUpgrade_Zombie, preview);
  EXPECT_FLOAT_EQ(G::DAMAGE[preview], before * 5.5f);
  EXPECT_EQ(G::DAMAGE[id], before);
  G::CopyStatsValues(id, true);
  EXPECT_EQ(G::DAMAGE[id], G::DAMAGE[preview]);
  EXPECT_EQ(G::AMMUNITIONDAMAGEBONUS[id], 5.5f);
}

TEST_F(RatingsTest, ALentWeaponIsThePlayersOwnAgainAfterwards) {
  const auto weapon = G::weapon_M9;
  const int id = weapon->weaponID;
  const auto reloadSpeedAfterALoan = [&] {
    G::SaveExistingConfig(weapon);
    G::RELOADSPEEDMULTIPLIER[id] = 9;
    G::ResetLoanedWeaponStats(id);
    EXPECT_FALSE(G::previousConfig);
    return G::RELOADSPEEDMULTIPLIER[id];
  };
  const float usual = weapon->defaultConfig->reloadSpeedMultiplier;
  EXPECT_EQ(reloadSpeedAfterALoan(), usual);

  StorageManager::weaponConfig = Shared<WeaponConfig>::Make();
  StorageManager::weaponConfig->reloadSpeedMultiplier = 1.7f;
  StorageManager::saveConfig("Config_M9");
  EXPECT_EQ(reloadSpeedAfterALoan(), 1.7f);

  StorageManager::WriteStringToFile("damaged", "Config_M9");
  EXPECT_EQ(reloadSpeedAfterALoan(), usual);
  EXPECT_FALSE(StorageManager::FileExists("Config_M9")) << "put aside";
}

}  // namespace
