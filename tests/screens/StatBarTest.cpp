/*
 * Tests the bars that compare two values of a weapon's statistic, and the panel that holds several
 * of them. A bar draws the part both values share, then the difference beside it in the colour for
 * better or worse, with the new value and the change as text. It can be set at once with UpdateBar
 * or animated with LerpBar, and much of the testing is about animations that meet a hidden or
 * destroyed bar.
 */
#include "catalogue/Catalogue.h"
#include "catalogue/Ratings.h"
#include "catalogue/WeaponTables.h"
#include "content/Particles.h"
#include "content/interface/StatBars.h"
#include "economy/WeaponRatings.h"
#include "engine/object/World.h"
#include "engine/ui/Control.h"
#include "screens/controls/StatisticDiffer.h"
#include "screens/controls/StatsManager.h"
#include "support/SceneTest.h"

namespace {

// Pointers to members, so that a table row can name a colour before there is a bar to read it
// from.
constexpr auto Better = &StatisticDiffer::additionColour, Worse = &StatisticDiffer::subtractionColour;

// Hides the bar a fifth of the way into an animation of one second.
Routine HideLater(Ref<StatisticDiffer> bar) {
  co_await Seconds(0.2f);
  bar->Show(false, "No statistical difference.");
}

class StatBarTest : public SceneTest {
 protected:
  StatBarTest() {
    Particles::Register();
    bar = StatBars::BuildBar(NewObject("Bar"));
    // With a length of 1, sizes and positions on the bar equal parts of the scale.
    bar->sliderLength = 1;
  }

  Ref<StatisticDiffer> bar;
};

TEST_F(StatBarTest, ShowsWhatTwoValuesShareAndTheirDifference) {
  const struct {
    float before, after, scale;
    float shared, from, length;  // parts of the scale
    Colour StatisticDiffer::* colour;
    const char *value, *change;
  } rows[] = {
      {40, 55, 300, 40 / 300.0f, 40 / 300.0f, 0.05f, Better, "55", "+15"},
      {60, 45, 100, 0.45f, 0.45f, 0.15f, Worse, "45", "-15"},
      {90, 130, 100, 0.9f, 0.9f, 0.1f, Better, "130", "+40"},
      {0, 2.5f, 10, 0, 0, 0.25f, Better, "2", "+2"},
      {0, 3.5f, 10, 0, 0, 0.35f, Better, "4", "+4"},
  };
  for (const auto& row : rows) {
    SCOPED_TRACE(fmt::format("{} to {}", row.before, row.after));
    // The shared part is the smaller value over the scale: 60 to 45 of 100 shares 0.45 and loses
    // 0.15. Going from 90 to 130 the bar stops at the scale's end, 0.1 further, while the text
    // still says +40. Halves go to the even number: 2.5 shows 2 and 3.5 shows 4.
    bar->UpdateBar("Damage", row.before, row.after, row.scale);
    EXPECT_NEAR(bar->sliderForeground->Size().x, row.shared, 1e-5f);
    EXPECT_NEAR(bar->sliderDifferencePos->LocalPosition().x, row.from, 1e-5f);
    EXPECT_NEAR(bar->sliderDifference->Size().x, row.length, 1e-5f);
    EXPECT_EQ(bar->sliderDifference->GetColour(), (*bar).*row.colour);
    EXPECT_EQ(bar->percentageText->Text(), row.value);
    EXPECT_EQ(bar->differenceText->Text(), row.change);
  }
  bar->UpdateBar("Damage", 50, 50, 100);
  EXPECT_EQ(bar->differenceText->GetColour().a, 0);
  bar->UpdateBar("Capacity", 1, 2, 0);
  EXPECT_EQ(bar->percentageText->Text(), "50") << "without a scale the bar stays as it was";
}

TEST_F(StatBarTest, TheDifferenceGrowsFastAndThenSlowly) {
  bar->LerpBar("Accuracy", 20, 60, 100, 1);
  Frames(30);
  // Halfway through the second 35 of the 40 points are there, or 7/8, as a cubic slowing gives: 1
  // - 0.5³. The particle rides on the tip at 0.55.
  EXPECT_EQ(bar->percentageText->Text(), "55");
  EXPECT_EQ(bar->pParticle->Name(), "PS_HUD_GreenBar(Clone)");
  EXPECT_NEAR(bar->pParticle->Position().x, 0.55f, 0.01f);
  Frames(32);
  EXPECT_EQ(bar->percentageText->Text(), "60");
  // The particle outlasts the animation and goes later.
  EXPECT_TRUE(bar->pParticle);
  Frames(65);
  EXPECT_FALSE(bar->pParticle);
}

TEST_F(StatBarTest, AHiddenBarStaysHidden) {
  bar->LerpBar("Accuracy", 60, 20, 100, 1);
  // Also when the particle is gone before the animation looks again.
  bar->Start(HideLater(bar));
  // Longer than the whole animation, which would have had time to show the bar again.
  Frames(100);
  EXPECT_FALSE(bar->pParticle);
  EXPECT_EQ(bar->sliderForeground->GetColour().a, 0);
  EXPECT_EQ(bar->decscriptionText->Text(), "No statistical difference.");
}

TEST_F(StatBarTest, AnAnimationEndsWithItsBar) {
  const auto menu = NewObject("Menu")->Add<SpriteText>();  // goes on
  // The menu runs these animations, so they aren't stopped by the bar's destruction and must
  // notice it themselves. There are two, as after two quick taps.
  for (int tap = 0; tap < 2; ++tap) menu->Start(bar->LerpBar("Accuracy", 20, 60, 100, 1, false));
  DestroyNow(bar->object);
  Frames(5);
  EXPECT_FALSE(Logged("used a none"));
}

TEST_F(StatBarTest, APanelShowsWhatUpgradesAddedToAWeapon) {
  BuildCatalogue();
  WeaponRatings::InitialiseCharactericStats(true);
  const auto weapon = WeaponTables::weapon_M9;
  // Raised after the ratings were set up, so it counts as an upgrade: 0.1 is shown as +10, and the
  // 34 includes it. Accuracy isn't touched and its difference stays invisible.
  Ratings::STABILITY[weapon->weaponID] += 0.1f;
  const auto panel = StatBars::BuildPanel("Panel", nullptr);
  const auto stats = panel->Add<StatsManager>();
  Frames();
  stats->UpdateStatsDisplay(weapon);
  EXPECT_EQ(stats->weaponName->Text(), "M9");
  EXPECT_EQ(stats->statDPS->percentageText->Text(), "27");
  EXPECT_EQ(stats->statRec->percentageText->Text(), "34");
  EXPECT_EQ(stats->statRec->differenceText->Text(), "+10");
  EXPECT_EQ(stats->statAcc->differenceText->GetColour().a, 0);
}

}  // namespace
