/*
 * Swipes stocks that slide, fold, do both, or follow the finger freely, and compares the moved
 * parts with the item's deployed state. Parts and end positions are found by name below the mesh,
 * so they are created before Mount. Parts moved by clips count as lifted once their clip has
 * played, which is why frames pass before they are checked.
 */
#include "attachments/items/Attachment_AdvancedFolding.h"
#include "attachments/items/Attachment_StockHinge.h"
#include "attachments/items/Attachment_StockLogic.h"
#include "attachments/items/Attachment_Stock_ExtendingFolding.h"
#include "support/ItemTest.h"

namespace {

constexpr Vector2 Middle{0, 0}, Left{0.3f, 0}, Right{-0.3f, 0}, Raised{0, 0.3f};

class StocksTest : public ItemTest {
 protected:
  // Unlike BuildFolding, this mounts the item itself; for a folding stock the test calls Mount
  // after it has finished its settings.
  void BuildSliding() {
    part = Mark("Z_Stock", mesh);
    Mark("Z_StockMax", mesh, {0, 0, 0.2f});
    stock = touched->Add<Attachment_StockLogic>();
    stock->toggleSound = click;
    Mount();
  }
  void BuildFolding(bool isDeployed, float seconds = 0.1f) {
    part = Mark("Z_Hinge", Mark("Z_StockRoot", mesh));
    AddClipFor(part, "Fold", seconds);
    item->isDeployed = isDeployed;
    stock = touched->Add<Attachment_StockLogic>();
    stock->stockType = StockType::Animated;
    stock->toggleSound = click;
  }

  Ref<SceneObject> part;
  Ref<Attachment_StockLogic> stock;
};

TEST_F(StocksTest, AStockIsDrawnOutAndPushedIn) {
  BuildSliding();
  Hold({Middle, Left});
  EXPECT_EQ(part->Position().z, 0.2f);
  EXPECT_TRUE(item->isDeployed);
  // Hold keeps the finger down, so these moves continue a single touch: further out, half-way
  // back, then past the start. The stock stays between 0 and 0.2, and its state changes only at
  // the ends.
  finger.MoveTo(On(Left + Vector2(0.05f, 0)), 5);
  Frames(6);
  EXPECT_TRUE(item->isDeployed) << "it is told once";
  finger.MoveTo(On(Middle + Vector2(0.1f, 0)), 5);
  Frames(6);
  EXPECT_TRUE(item->isDeployed) << "half-way changes nothing";
  finger.MoveTo(On(Right), 5);
  Frames(6);
  EXPECT_EQ(part->Position().z, 0);
  EXPECT_FALSE(item->isDeployed);
  EXPECT_TRUE(Plays(click));
}

TEST_F(StocksTest, ADrawnOutStockComesBackSo) {
  BuildSliding();
  // Restoring a saved state moves the stock at once, and a further pull on a stock that is already
  // out must not turn the state round.
  item->CompareAttachmentState(true);
  EXPECT_EQ(part->Position().z, 0.2f);
  Drag({Middle, Left});
  EXPECT_TRUE(item->isDeployed);
  item->CompareAttachmentState(false);
  EXPECT_EQ(part->Position().z, 0);
}

TEST_F(StocksTest, AStockFoldsOneWayAndUnfoldsTheOther) {
  const struct {
    Direction folds;
    Vector2 fold, unfold;
  } cases[] = {
      {Direction::Left, Left, Right}, {Direction::Right, Right, Left}, {Direction::Up, Raised, Raised}};
  BuildFolding(true);
  Mount();
  for (const auto& [folds, fold, unfold] : cases) {
    SCOPED_TRACE(static_cast<int>(folds));
    stock->foldDirection = folds;
    // A swipe the wrong way must do nothing. Upwards the same swipe folds and unfolds, so there is
    // no wrong way to try and this step would fold the stock too early.
    if (fold != unfold) Drag({Middle, unfold});
    EXPECT_TRUE(item->isDeployed);
    Drag({Middle, fold});
    Frames(20);
    EXPECT_FALSE(item->isDeployed);
    EXPECT_TRUE(IsLifted(part));
    Drag({Middle, unfold});
    Frames(20);
    EXPECT_TRUE(item->isDeployed);
    EXPECT_FALSE(IsLifted(part));
  }
  EXPECT_TRUE(Plays(click));
}

TEST_F(StocksTest, AFoldedStockComesBackAsASwipeLeavesIt) {
  BuildFolding(true);
  Mount();
  for (const bool swapped : {false, true}) {
    stock->swapDeploy = swapped;
    for (const bool isDeployed : {false, true}) {
      item->CompareAttachmentState(isDeployed);
      // Normally the part is lifted when the item is not deployed; with swapDeploy it is lifted
      // when it is. The swipe that follows starts from deployed and has to reach the opposite pose
      // in both cases.
      EXPECT_EQ(IsLifted(part), isDeployed == swapped);
    }
    Drag({Middle, Left});
    Frames(20);
    EXPECT_NE(IsLifted(part), swapped);
    item->CompareAttachmentState(true);
  }
}

TEST_F(StocksTest, ARemovedStockLeavesNoTouchLocked) {
  // With a clip of 10 seconds the fold is still running when the stock is removed, so nothing but
  // the removal can release the lock.
  BuildFolding(true, 10);
  Mount();
  Drag({Middle, Left});
  EXPECT_TRUE(loop->inputLocked);
  Remove();
  EXPECT_FALSE(loop->inputLocked);
}

TEST_F(StocksTest, AFreeStockFollowsTheFinger) {
  const auto root = Mark("Z_StockRoot", mesh), hinge = Mark("Z_Hinge", root, Zero, {0, 0, 10});
  Mark("Z_HingeUpRot", root, Zero, {0, 0, 30});
  const auto slide = Mark("Z_Slide", hinge);
  Mark("Z_SlideReset", hinge, {0.1f, 0, 0});
  Mark("Z_SlideMax", hinge, {0.3f, 0, 0});
  touched->Add<Attachment_StockHinge>()->rotationAngleMultiplier = 100;
  GameFlow::SetGameMode(GameMode::Upgrades);
  Mount();  // in the workshop
  GameFlow::SetGameMode(GameMode::Simulator);
  control->Broadcast("EnableSimTriggers", true);
  // The slide starts midway between its reset at 0.1 and its maximum at 0.3.
  EXPECT_FLOAT_EQ(slide->LocalPosition().x, 0.2f);
  // Sideways movement slides the stock, 0.2 + 0.05 = 0.25, and upward movement turns it by the
  // multiplier, 10 + 0.1 * 100 = 20 degrees. The longer drag after it would pass both limits and
  // stops at 0.3 and 30 degrees.
  Drag({Middle, {0.05f, 0.1f}});
  EXPECT_NEAR(slide->LocalPosition().x, 0.25f, 0.01f);
  EXPECT_NEAR(hinge->Angles().z, 20, 1);
  Drag({Middle, Left + Raised});
  EXPECT_FLOAT_EQ(slide->LocalPosition().x, 0.3f);
  EXPECT_NEAR(hinge->Angles().z, 30, 0.001f);
}

class FoldingStocksTest : public ItemTest {
 protected:
  FoldingStocksTest() {
    for (const auto& [part, clip] : {std::pair(hinge, "Fold"), {butt, "Extend"}, {cheek, "Raise"}}) {
      AddClipFor(part, clip);
    }
  }
  // Folded and drawn out.
  std::pair<bool, bool> State() const { return {IsLifted(hinge), IsLifted(butt)}; }

  // These are initialized before the constructor's body runs, which can therefore add clips to
  // them. The root has to be declared first because the other three are created below it.
  const Ref<SceneObject> root = Mark("Z_StockRoot", mesh), hinge = Mark("Z_Hinge", root),
                         butt = Mark("Butt", root), cheek = Mark("Cheek", root);
};

TEST_F(FoldingStocksTest, AStockIsPushedInBeforeItFolds) {
  const auto stock = touched->Add<Attachment_Stock_ExtendingFolding>();
  stock->foldAnimation = "Fold";
  stock->extendAnimation = "Extend";
  Mount();
  // Each swipe takes one step: a drawn-out stock swiped to the right is first pushed in and only
  // the next swipe folds it. To the left it unfolds without being drawn out as well. Swipes beyond
  // either end, or upwards, change nothing.
  const struct {
    Vector2 way;
    bool folded, drawnOut;
  } swipes[] = {{Left, false, true},  {Left, false, true},  {Right, false, false}, {Right, true, false},
                {Right, true, false}, {Left, false, false}, {Raised, false, false}};
  for (const auto& [way, folded, drawnOut] : swipes) {
    Drag({Middle, way});
    Frames(20);
    EXPECT_EQ(State(), std::pair(folded, drawnOut));
  }
}

TEST_F(FoldingStocksTest, OneSwipeMayUnfoldAStockAndDrawItOut) {
  item->isDeployed = true;
  const auto stock = touched->Add<Attachment_AdvancedFolding>();
  stock->animationA = "Fold";
  stock->animationExtend = "Extend";
  stock->soundSwipe = click;
  stock->swipeDeploy = Direction::Left;
  stock->swipeReset = Direction::Right;
  Mount();
  // Leaves the finger down after the movement, so a test can go on with the same touch or end it
  // with LetGo.
  const auto swipe = [this](float way) {
    finger.Press(On(Middle));
    Frames(3);
    finger.MoveTo(On({way, 0}));
    Frames(40);
  };
  swipe(-0.1f);
  EXPECT_EQ(State(), std::pair(true, false));
  EXPECT_FALSE(item->isDeployed);
  LetGo();
  // The finger jumps far enough to unfold and draw out, yet only the unfolding happens, since the
  // rest of the movement falls within the clip.
  swipe(0.5f);
  EXPECT_EQ(State(), std::pair(false, false)) << "what the hand does during the clip counts for nothing";
  LetGo();
  swipe(-0.1f);
  LetGo();
  swipe(0.1f);
  EXPECT_EQ(State(), std::pair(false, false));
  EXPECT_TRUE(item->isDeployed);
  // The same touch goes on after the clip has ended, and this second movement of 0.1 draws the
  // stock out.
  finger.MoveTo(On({0.2f, 0}));
  Frames(25);
  EXPECT_EQ(State(), std::pair(false, true));
  EXPECT_TRUE(item->isDeployed);
  EXPECT_TRUE(Plays(click));
}

TEST_F(FoldingStocksTest, ACheekPieceGoesUpAndDownInSteps) {
  const auto stock = touched->Add<Attachment_AdvancedFolding>();
  stock->animationB = "Raise";
  Mount();
  // Each 0.03 of finger travel moves the piece by 0.025, between 0 and 0.1. The fifth step pushes
  // on at the top without effect, and the sixth lowers the piece at once, so travel beyond the end
  // is not saved up. No click is heard at 0.05 or where the piece stands still.
  const struct {
    float way, height;
    bool clicks;
  } steps[] = {{0.03f, 0.025f, true}, {0.03f, 0.05f, false},  {0.03f, 0.075f, true},  {0.03f, 0.1f, true},
               {0.03f, 0.1f, false},  {-0.03f, 0.075f, true}, {-0.03f, 0.05f, false}, {-0.03f, 0.025f, true},
               {-0.03f, 0, true},     {-0.03f, 0, false}};
  finger.Press(On(Middle));
  Frames(5);
  float place = 0;
  for (const auto& [way, height, clicks] : steps) {
    // A new sound for each step makes Plays answer for this step alone, not for a click that is
    // still sounding from the last one.
    stock->soundScrub = Sound::Tone(500, 0.1f);
    finger.MoveTo(On({0, place += way}));
    Frames(5);
    EXPECT_FLOAT_EQ(cheek->LocalPosition().y, height);
    EXPECT_EQ(Plays(stock->soundScrub), clicks) << height;
  }
}

}  // namespace
