// What one course of the training certificate shows.
#include "upgrades/TrainingUpgradeBar.h"

#include "content/interface/TrainingBar.h"
#include "engine/resources/Resources.h"
#include "profile/Player.h"
#include "support/SceneTest.h"

namespace {

using Status = TrainingUpgradeBar::PurchaseStatus;

class TrainingUpgradeBarTest : public SceneTest {
 protected:
  TrainingUpgradeBarTest() {
    Player::SetInstance(Shared<Player>::Make());
    TrainingBar::Register();
    bar = Instantiate(Resources::LoadTemplate("UI-Prefabs/TrainingStat"))->Get<TrainingUpgradeBar>();
  }

  // A letter for each chunk: trained, selected or empty; in capitals where its gain is told.
  std::string Chunks() const {
    std::string all;
    for (const auto& chunk : bar->chunks) {
      // Selected is asked first, so it wins where both parts are visible.
      const char look = !chunk.selected->IsHidden() ? 's' : !chunk.trained->IsHidden() ? 't' : '-';
      all += chunk.percentage->IsHidden() ? look : static_cast<char>(std::toupper(look));
    }
    return all;
  }

  Ref<TrainingUpgradeBar> bar;
};

TEST_F(TrainingUpgradeBarTest, ShowsWhatIsTrainedAndWhatComesNext) {
  // With two levels trained, a selected bar tells the gain of the third chunk (ttS--), an
  // unselected one that of the last trained (tT---). A lock outweighs the selection, and a
  // progress of 7 fills the five chunks and no more.
  const struct {
    int progress;
    bool isLocked, isSelected;
    std::string chunks;
    Status status;
  } cases[] = {{0, false, false, "-----", Status::Buyable}, {0, false, true, "S----", Status::Buyable},
               {2, false, false, "tT---", Status::Buyable}, {2, false, true, "ttS--", Status::Buyable},
               {2, true, true, "tT---", Status::Locked},    {7, false, false, "ttttT", Status::Complete},
               {7, false, true, "ttttT", Status::Complete}};
  // One bar goes through all cases in turn, so the setters must also undo what the case before
  // left behind.
  for (const auto& each : cases) {
    bar->SetLocked(each.isLocked);
    bar->SetProgress(each.progress);
    bar->SetSelected(each.isSelected);
    EXPECT_EQ(Chunks(), each.chunks) << each.progress << each.isLocked << each.isSelected;
    EXPECT_EQ(bar->row->showsUse, !each.isLocked) << "a tap on a locked one does nothing";
    EXPECT_EQ(bar->GetPurchaseStatus(), each.status) << each.progress << each.isLocked << each.isSelected;
  }
}

TEST_F(TrainingUpgradeBarTest, SellsOnlyWhatCanBeBought) {
  int sold = 0;
  bar->Init("reload", 250, 0, false, [&](TrainingType) { ++sold; });
  // The same bar is tapped once in each of four statuses, and the callback may run for just one of
  // them.
  for (const Status status : {Status::Buyable, Status::Greyed, Status::Locked, Status::Complete}) {
    bar->SetPurchaseStatus(status);
    bar->ButtonTap();
  }
  EXPECT_EQ(sold, 1);
}

TEST_F(TrainingUpgradeBarTest, FillsTheNewLevel) {
  bar->SetProgress(1);
  bar->Start(bar->PlayAnimation(0.75f));
  // With one level trained, the level being filled is chunk 1. At 60 frames a second 0.75 seconds
  // are 45 frames, so 22 give 0.49 of the width, and 30 more go past the end, where the width must
  // be exact.
  const auto& chunk = bar->chunks[1];
  Frames(22);
  EXPECT_NEAR(chunk.selected->Size().x / chunk.width, 0.5f, 0.03f);
  Frames(30);
  EXPECT_EQ(chunk.selected->Size().x, chunk.width);
  EXPECT_EQ(Chunks(), "tS---");
}

}  // namespace
