/*
 * Swipes and taps an item on a weapon and checks whether its animated part moves and whether the
 * deployed state follows. The fixture gives the hinge a clip that lifts it; each test then adds
 * one logic component to the touched box, sets it up and only then mounts the item. Gestures wait
 * some frames before the checks, so that the clip has run.
 */
#include "attachments/items/Attachment_AnimationScrub.h"
#include "attachments/items/Attachment_SwipeAnimationToggle.h"
#include "attachments/items/Attachment_SwipeSwipe.h"
#include "attachments/items/Attachment_TapAnimationToggle.h"
#include "engine/object/Operations.h"
#include "support/ItemTest.h"

namespace {

// Keeps each state it is told in order, so that a test sees both how many messages came and what
// they said.
struct Told final : Component {
  std::vector<bool> states;
  void OnAttachmentStateChange(bool state) { states.push_back(state); }
  HAS_OPERATIONS(Told)
};
OPERATIONS(Told, OnAttachmentStateChange)

class AnimationTogglesTest : public ItemTest {
 protected:
  AnimationTogglesTest() { AddClipFor(hinge, "Open"); }

  // From where the weapon comes back into the player's hands.
  void MountInWorkshop() {
    // The mode has to be Upgrades during the mount and Simulator before the first swipe, so the
    // order of these calls matters.
    GameFlow::SetGameMode(GameMode::Upgrades);
    Mount();
    GameFlow::SetGameMode(GameMode::Simulator);
    item->EnableSimTriggers(true);
  }
  // Runs from one side of the centre to the other, twice the length given: ToButt goes from x -0.1
  // to 0.1.
  void Swipe(Vector2 way) {
    Drag({-way, way});
    Frames(20);
  }
  // Only three frames lie between two taps, so the second one comes soon after the first; the long
  // wait follows the last.
  void Tap(int times = 1) {
    for (int i = 0; i < times; ++i) Hold({{0, 0}}), LetGo(3);
    Frames(40);
  }
  bool IsOpen() const { return IsLifted(hinge); }

  static constexpr Vector2 ToButt{0.1f, 0}, ToMuzzle{-0.1f, 0};
  const Ref<SceneObject> hinge = Mark("Z_Hinge", mesh);
};

// A direction stands for a state and does not flip it: the second swipe to the muzzle leaves the
// item open.
TEST_F(AnimationTogglesTest, SwipesDeployAnItemAndStowIt) {
  touched->Add<Attachment_SwipeAnimationToggle>()->toggleSound = click;
  Mount();
  EXPECT_EQ(touched->Parent(), hinge);
  for (const auto& [way, opens] :
       {std::pair(ToButt, false), {ToMuzzle, true}, {ToMuzzle, true}, {ToButt, false}}) {
    Swipe(way);
    EXPECT_EQ(IsOpen(), opens);
    EXPECT_EQ(item->isDeployed, opens);
  }
  EXPECT_TRUE(Plays(click));
}

TEST_F(AnimationTogglesTest, EachSingleTapDeploysAnItemOrStowsIt) {
  const auto toggle = touched->Add<Attachment_TapAnimationToggle>();
  AddClipFor(Mark("Cover", mesh), "Uncover");
  // With the search off, the clip named here is played, on the cover and not on the hinge.
  toggle->findAnimation = false;
  toggle->toggleAnimation = "Uncover";
  Mount();
  for (const bool opens : {true, false, true}) {
    Tap();
    EXPECT_EQ(IsLifted(mesh->Find("Cover")), opens);
    EXPECT_EQ(item->isDeployed, opens);
  }
  Tap(2);
  EXPECT_FALSE(item->isDeployed) << "only the first of two taps counts";
}

TEST_F(AnimationTogglesTest, APartOfItsOwnBeginsAsItIsSetAndTellsOfChanges) {
  const auto part = touched->Add<Attachment_SwipeSwipe>();
  part->deployed = true;
  const auto told = touched->Add<Told>();
  MountInWorkshop();
  EXPECT_TRUE(IsOpen());
  for (const Vector2& way : {ToMuzzle, ToButt, ToMuzzle}) Swipe(way);
  // The part begins open, so the first swipe to the muzzle changes nothing and is not told; the
  // next two close and open it.
  EXPECT_EQ(told->states, (std::vector{false, true}));
  EXPECT_TRUE(IsOpen());
  // Such a part keeps its own state, apart from that of the item.
  EXPECT_FALSE(item->isDeployed);
}

TEST_F(AnimationTogglesTest, APartMovesOneStepWithEachSwipe) {
  const auto part = touched->Add<Attachment_AnimationScrub>();
  part->animatedObjectName = "Item";
  // Two steps share a lift of 0.1, so each swipe moves 0.05 and stops at either end: the first
  // stays at 0, the fourth at 0.1.
  part->frameCount = 2;
  MountInWorkshop();
  const struct {
    Vector2 way;
    float height;
  } swipes[] = {{ToButt, 0}, {ToMuzzle, 0.05f}, {ToMuzzle, 0.1f}, {ToMuzzle, 0.1f}, {ToButt, 0.05f}};
  for (const auto& [way, height] : swipes) {
    Swipe(way * 0.7f);
    EXPECT_FLOAT_EQ(hinge->LocalPosition().y, height);
  }
}

}  // namespace
