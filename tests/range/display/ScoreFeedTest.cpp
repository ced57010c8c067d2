// What a run calls out to the player.
#include "screens/controls/RangeScoreText.h"
#include "support/MenuTest.h"

namespace {

// Fixture with the run's screen open. Pass lets the given seconds go by, and the first second lets
// the screen settle before a test begins.
class ScoreFeedTest : public MenuTest {
 protected:
  ScoreFeedTest() {
    menu->rangeStartedMenu->SetActive(true);
    Pass(1);
  }

  std::string Line() const { return menu->scoreFeed_1->Text(); }
  // The texts that float now.
  static std::vector<std::string> Floating() {
    std::vector<std::string> texts;
    for (const auto& text : World::FindAllOfType<RangeScoreText>()) {
      // The text itself is on an object below the one that floats.
      texts.push_back(text->object->GetBelow<SpriteText>()->Text());
    }
    return texts;
  }
};

TEST_F(ScoreFeedTest, TheLastLineIsShownAndFades) {
  // The last argument delays a line, so the three come up in the reverse order of the calls: the
  // hit at once, the drop after 0.25 seconds and the damage after 0.75.
  menu->UpdateScoreFeed("Over Damage", 5, 0.75f);
  menu->UpdateScoreFeed("Target Dropped", 34, 0.25f);
  menu->UpdateScoreFeed("Target Hit", 25);
  EXPECT_EQ(Line(), "Target Hit 25");
  Pass(0.5);
  EXPECT_EQ(Line(), "Target Dropped 34");
  Pass(0.5);
  EXPECT_EQ(Line(), "Over Damage 5");
  // This line is a quarter of a second old here; a fade carried over from the first line would
  // have gone much further.
  EXPECT_GT(menu->scoreFeed_1->GetColour().a, 0.6f) << "each line starts opaque";
  Pass(1);
  EXPECT_EQ(menu->scoreFeed_1->GetColour().a, 0);
}

TEST_F(ScoreFeedTest, TextsFloatForASecond) {
  menu->HeadshotScoreFeed(27);
  menu->CivilianScoreFeed(-200);
  EXPECT_EQ(Floating(), (std::vector<std::string>{"HEADSHOT", "CASUALTY-200"}));
  // The casualty goes to both places in different words: it floats as CASUALTY and stands in the
  // line as Civilian.
  EXPECT_EQ(Line(), "Civilian -200");
  Pass(0.5);
  EXPECT_EQ(Floating().size(), 2);
  Pass(0.75);
  EXPECT_TRUE(Floating().empty());
}

TEST_F(ScoreFeedTest, TheBannerShowsHowTheStageEnded) {
  // Pass and failure follow each other on the same menu, so the second banner must not show parts
  // or particles of the first.
  for (const bool isPass : {true, false}) {
    menu->PlayStageComplete(isPass);
    Pass(1);
    EXPECT_TRUE(menu->stageCompleteLeft->object->IsActive());
    EXPECT_EQ(menu->scMainLeft->object->IsActive(), isPass);
    EXPECT_EQ(menu->scFailRight->object->IsActive(), !isPass);
    EXPECT_EQ(menu->scSpark->IsAlive(), isPass);
    EXPECT_EQ(menu->scDusty->IsAlive(), !isPass);
    Pass(4);
    EXPECT_FALSE(menu->stageCompleteLeft->object->IsActive());
    EXPECT_FALSE(menu->scSpark->IsAlive() || menu->scDusty->IsAlive());
  }
}

TEST_F(ScoreFeedTest, TheLastOfSeveralFlashesFadesWhole) {
  menu->ScreenFlash();
  Pass(0.5);
  menu->ScreenFlash();
  Pass(0.5);
  // One second after the first flash but only half a second after the second. The end of the first
  // fade must not hide the flash that came later.
  EXPECT_FALSE(menu->zFlasher->IsHidden());
  Pass(0.5);
  EXPECT_TRUE(menu->zFlasher->IsHidden());
}

}  // namespace
