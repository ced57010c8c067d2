/*
 * Checks what two stat bars say about a weapon before and after an upgrade. A test alters the
 * shared static rating tables or names an item, lets RatingPreviews write into the bars, and
 * compares the texts that Shown() reads back. A previewed weapon lives one slot past the real
 * ones, at index WEAPONS.Length(), so CopyStatsValues has to fill that slot before a test alters
 * it and calls UpdateStatsSliders.
 */
#include "catalogue/AttachmentTables.h"
#include "catalogue/Ratings.h"
#include "catalogue/UpgradeTables.h"
#include "catalogue/WeaponConfig.h"
#include "content/interface/StatBars.h"
#include "economy/WeaponRatings.h"
#include "engine/ui/Control.h"
#include "engine/ui/SpriteText.h"
#include "profile/StorageManager.h"
#include "screens/controls/StatisticDiffer.h"
#include "state/ActiveEquipment.h"
#include "support/GameTest.h"
#include "upgrades/RatingPreviews.h"
#include "upgrades/TrainingCourses.h"

namespace {

class RatingPreviewTest : public GameTest {
 protected:
  RatingPreviewTest() {
    StartGame();
    for (const char* name : {"Upper", "Lower"}) bars.push_back(StatBars::BuildBar(NewObject(name)));
    weapon = WeaponTables::weapon_M9->weaponID;
  }

  // What the bars show once they stand still; a hidden one gives its description.
  std::vector<std::string> Shown() {
    Frames(60);
    std::vector<std::string> shown;
    for (const auto& bar : bars) {
      // A hidden bar is known by the zero alpha of its foreground, and one with nothing to say
      // yields an empty string.
      const bool isHidden = bar->sliderForeground->GetColour().a == 0;
      shown.push_back(isHidden ? bar->decscriptionText->Text()
                               : fmt::format("{} {} {}", bar->statisticText->Text(),
                                             bar->percentageText->Text(), bar->differenceText->Text()));
    }
    return shown;
  }

  using Texts = std::vector<std::string>;
  RatingPreviews::Bars bars;
  int weapon = 0;
};

TEST_F(RatingPreviewTest, TheLargestDifferencesAreShown) {
  const int preview = WeaponTables::WEAPONS.Length();
  WeaponRatings::CopyStatsValues(weapon);
  // Three ratings change but there are two bars, so the smallest change, that of the capacity,
  // drops out. The -6 comes before the +4: the size decides, whatever the sign.
  Ratings::CAPACITY[preview] += 0.01f;
  Ratings::STABILITY[preview] += 0.04f;
  Ratings::DAMAGE[preview] -= 0.02f;
  RatingPreviews::UpdateStatsSliders(weapon, bars, "", false);
  EXPECT_EQ(Shown(), (Texts{"Damage 21 -6", "Stability 28 +4"}));
}

TEST_F(RatingPreviewTest, AnAttachmentShowsWhatItWouldAddAndWhatItAdds) {
  const auto laser = AttachmentTables::attachment_Laser;
  const float before = Ratings::ACCURACY[weapon];
  RatingPreviews::DetermineAttachmentBonus(laser, weapon, bars);
  EXPECT_EQ(Shown(), (Texts{"Accuracy 22 +5", ""}));
  // The difference is in percent of the old rating: 5 / 17.4 is 0.287, which rounds to 29.
  EXPECT_EQ(RatingPreviews::STATDIFFERENCE, 29) << "5 more than 17.4";
  EXPECT_EQ(Ratings::ACCURACY[weapon], before);

  WeaponRatings::AddToAttachmentArray(laser);
  WeaponRatings::RecalculateStatsFromArrays(weapon);
  // Now the laser is fitted, so its share is worked out from a rating that already contains it.
  // The list of attachments must come out of this unchanged.
  RatingPreviews::ShowAttachmentBonus(weapon, laser, bars);
  EXPECT_EQ(Shown(), (Texts{"Accuracy 22 +5", ""}));
  EXPECT_EQ(WeaponRatings::CURRENTATTACHMENTS, std::vector{laser});

  // The grip lifts the stability from 24 to 41, and the accuracy falls from 22 back to 17 because
  // the laser goes.
  RatingPreviews::ShowSwap(AttachmentTables::attachment_AFG, laser, weapon, bars);
  EXPECT_EQ(Shown(), (Texts{"Stability 41 +17", "Accuracy 17 -5"})) << "the laser makes room";
}

TEST_F(RatingPreviewTest, TrainingBringsWhatItSays) {
  RatingPreviews::DetermineAttributeBonus(UpgradeTables::attributeUpgrade_Accuracy1, weapon, bars);
  EXPECT_EQ(Shown(), (Texts{"Accuracy 20 +3", ""}));
  const std::pair<Row<AttributeUpgrade>, const char*> gains[] = {
      {UpgradeTables::attributeUpgrade_Accuracy1, "+3"},
      {UpgradeTables::attributeUpgrade_ReloadSpeed2, "+25%"},
      {UpgradeTables::attributeUpgrade_SightSpeed5, "+100%"},
      {UpgradeTables::attributeUpgrade_Mastery1, "+5%"}};
  for (const auto& [level, gain] : gains) EXPECT_EQ(TrainingCourses::GainOf(*level), gain);
  for (const TrainingType course : TrainingCourses::All) {
    for (const auto& level : TrainingCourses::LevelsOf(course)->upgrades) {
      // Without its sign "+5%" becomes "5%", and the space in front keeps it from being found
      // inside "25%".
      const std::string gain = TrainingCourses::GainOf(*level).substr(1);
      EXPECT_NE(level->descriptionOfItem.find(" " + gain), std::string::npos) << level->nameOfItem;
    }
  }
}

TEST_F(RatingPreviewTest, WhatChangesNothingSaysSoOutsideTheUpgrades) {
  RatingPreviews::DetermineAttachmentBonus(AttachmentTables::attachment_None, weapon, bars);
  EXPECT_EQ(Shown(), (Texts{"No statistical difference.", ""}));
  RatingPreviews::DetermineUpgradeAttachmentBonus(UpgradeTables::upgradeAttachment_PistolMount, true, weapon,
                                                  bars);
  EXPECT_EQ(Shown(), (Texts{"Adding 2 rails.", ""}));
  // In the Upgrades mode an empty choice leaves the bars alone, so they still show the text of the
  // mount.
  GameFlow::SetGameMode(GameMode::Upgrades);
  RatingPreviews::DetermineAttachmentBonus(AttachmentTables::attachment_None, weapon, bars);
  EXPECT_EQ(Shown(), (Texts{"Adding 2 rails.", ""}));
}

TEST_F(RatingPreviewTest, ALampChangesNothingOnATrainedWeaponEither) {
  const Row<Weapon> trained = WeaponTables::weapon_M870;
  ActiveEquipment::TakeWeapon(trained);
  StorageManager::Use(Shared<WeaponConfig>::Make(*trained->defaultConfig));
  // The training is on the weapon before the lamp is judged, and its gain must not be counted as
  // the lamp's.
  WeaponRatings::AddAttributeBonus(UpgradeTables::attributeUpgrade_ReloadSpeed1, trained->weaponID);
  RatingPreviews::ShowAttachmentBonus(trained->weaponID, AttachmentTables::attachment_FlashlightPistol, bars);
  EXPECT_EQ(Shown(), (Texts{"No statistical difference.", ""}));
}

TEST_F(RatingPreviewTest, AChangeOfARatingThatShowsAs0IsAllOfIt) {
  // A rating of 0.001 is 0.1 percent and shows as 0. Measured against it, a rise to 0.2 would be
  // 19900 percent; the expected answer is 100.
  Ratings::CAPACITY[weapon] = 0.001f;
  WeaponRatings::CopyStatsValues(weapon);
  Ratings::CAPACITY[WeaponTables::WEAPONS.Length()] = 0.2f;
  RatingPreviews::UpdateStatsSliders(weapon, bars, "", false);
  EXPECT_EQ(RatingPreviews::STATDIFFERENCE, 100);
}

}  // namespace
