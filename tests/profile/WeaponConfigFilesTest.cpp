/*
 * Checks that a player's weapon configurations can be gathered from their files into one array and
 * written back from it, while the configuration in use stays the same object throughout.
 */
#include "profile/WeaponConfigFiles.h"

#include "support/GameTest.h"

namespace {

using S = StorageManager;
using WeaponConfigFilesTest = GameTest;

TEST_F(WeaponConfigFilesTest, APlayersConfigurationsAreCollectedAndBroughtBack) {
  StartGame();
  const auto player = Player::Instance();
  EXPECT_EQ(player->WeaponConfigs()[0], WeaponTables::weapon_M9->defaultConfig) << "without any file";

  S::Use(Shared<WeaponConfig>::Make());
  S::weaponConfig->camouflageTexture = "Arctic";
  S::saveConfig("Config_P90");
  // A file that can't be read as a configuration is left out, so only the P90 is collected below.
  S::WriteStringToFile("damaged", "Config_AWSM");
  const auto held = S::Use(Shared<WeaponConfig>::Make());
  const auto configs = player->WeaponConfigs();
  EXPECT_EQ(S::weaponConfig, held) << "that of the weapon in use";
  ASSERT_EQ(configs.Length(), 1);
  // The index was not set before saving, yet the collected entry carries that of the weapon its
  // file is named after.
  EXPECT_EQ(configs[0]->weaponIndex, WeaponTables::weapon_P90->weaponID);

  // With the file gone, the texture read at the end can only come from the array.
  S::removeFile("Config_P90");
  const auto foreign = Shared<WeaponConfig>::Make();
  foreign->weaponIndex = 999;
  configs.Append(foreign);
  WeaponConfigFiles::RestoreWeaponConfigs(configs);
  EXPECT_EQ(S::weaponConfig, held);
  EXPECT_EQ(S::loadConfig("Config_P90")->camouflageTexture, "Arctic");
}

}  // namespace
