#include "content/interface/StatBars.h"
#include "screens/controls/StatisticDiffer.h"
#include "support/GameTest.h"
#include "upgrades/TrainingCourses.h"

namespace {

using G = GlobalControl;

class RatingPreviewTest : public GameTest {
 protected:
  RatingPreviewTest() {
    StartGame();
    for (const char* name : {"Upper", "Lower"}) bars.push_back(StatBars::BuildBar(NewObject(name)));
    weapon = G::weapon_M9->weaponID;
  }

  // What the bars show once they stand still; a hidden one gives its description.
  std::vector<std::string> Shown() {
    Frames(60);
    std::vector<std::string> shown;
    for (const auto& bar : bars) {
      const bool isHidden = bar->sliderForeground->GetColour().a == 0;
      shown.push_back(isHidden ? bar->decscriptionText->Text()
                               : fmt::format("{} {} {}", bar->statisticText->Text(),
                                             bar->percentageText->Text(), bar->differenceText->Text()));
    }
    return shown;
  }

  using Texts = std::vector<std::string>;
  G::Bars bars;
  int weapon = 0;
};

TEST_F(RatingPreviewTest, TheLargestDifferencesAreShown) {
  const int preview = G::WEAPONS.Length();
  G::CopyStatsValues(weapon);
  G::CAPACITY[preview] += 0.01f;
  G::STABILITY[preview] += 0.04f;
  G::DAMAGE[preview] -= 0.02f;
  G::UpdateStatsSliders(weapon, bars, "", false);
  EXPECT_EQ(Shown(), (Texts{"Damage 21 -6", "Stability 28 +4"}));
}

TEST_F(RatingPreviewTest, AnAttachmentShowsWhatItWouldAddAndWhatItAdds) {
  const auto laser = G::attachment_Laser;
  const float before = G::ACCURACY[weapon];
  G::DetermineAttachmentBonus(laser, weapon, bars);
  EXPECT_EQ(Shown(), (Texts{"Accuracy 22 +5", ""}));
  EXPECT_EQ(G::STATDIFFERENCE, 29) << "5 more than 17";
  EXPECT_EQ(G::ACCURACY[weapon], before);

  G::AddToAttachmentArray(laser);
  G::RecalculateStatsFromArrays(weapon);
  G::ShowAttachmentBonus(weapon, laser, bars);
  EXPECT_EQ(Shown(), (Texts{"Accuracy 22 +5", ""}));
  EXPECT_EQ(G::CURRENTATTACHMENTS, std::vector{laser});
}

TEST_F(RatingPreviewTest, TrainingBringsWhatItSays) {
  G::DetermineAttributeBonus(G::attributeUpgrade_Accuracy1, weapon, bars);
  EXPECT_EQ(Shown(), (Texts{"Accuracy 20 +3", ""}));
  const std::pair<Row<AttributeUpgrade>, const char*> gains[] = {{G::attributeUpgrade_Accuracy1, "+3"},
                                                                 {G::attributeUpgrade_ReloadSpeed2, "+25%"},
                                                                 {G::attributeUpgrade_SightSpeed5, "+100%"},
                                                                 {G::attributeUpgrade_Mastery1, "+5%"}};
  for (const auto& [level, gain] : gains) EXPECT_EQ(TrainingCourses::GainOf(*level), gain);
}

TEST_F(RatingPreviewTest, WhatChangesNothingSaysSoOutsideTheUpgrades) {
  G::DetermineAttachmentBonus(G::attachment_None, weapon, bars);
  EXPECT_EQ(Shown(), (Texts{"Changes no rating.", ""}));
  G::DetermineUpgradeAttachmentBonus(G::upgradeAttachment_PistolMount, true, weapon, bars);
  EXPECT_EQ(Shown(), (Texts{"Adds 2 rails.", ""}));
  G::SetGameMode(GameMode::Upgrades);
  G::DetermineAttachmentBonus(G::attachment_None, weapon, bars);
  EXPECT_EQ(Shown(), (Texts{"Adds 2 rails.", ""}));
}

TEST_F(RatingPreviewTest, AChangeOfARatingThatShowsAs0IsAllOfIt) {
  G::CAPACITY[weapon] = 0.001f;
  G::CopyStatsValues(weapon);
  G::CAPACITY[G::WEAPONS.Length()] = 0.2f;
  G::UpdateStatsSliders(weapon, bars, "", false);
  EXPECT_EQ(G::STATDIFFERENCE, 100);
}

}  // namespace
