/*
 * Folds, opens and extends bipods by swipes and taps, and checks their poses and how many things
 * steady the weapon. The fixture builds a hinge, legs and feet with a clip for legs and feet; each
 * test adds the component under test, sets it up, mounts the item and goes through gestures. The
 * steps within a test build on each other, since each begins in the pose the last one left.
 */
#include "attachments/items/Attachment_BipodControl.h"
#include "attachments/items/Attachment_BipodForegrip.h"
#include "attachments/items/Attachment_TacticalBipod.h"
#include "support/ItemTest.h"

namespace {

enum class Way { Up, Down, Back, Ahead };  // of a swipe; back is towards the butt

class BipodsTest : public ItemTest {
 protected:
  BipodsTest() {
    item->railDirection = Direction::Down;
    touched->Get<BoxCollider>()->SetSize(Vector3(3));
    hinge = Mark("Z_Hinge", mesh);
    // A turned mark beside the hinge gives the pose it swings to, which is why the steps below
    // expect 90 degrees.
    Mark("Z_HingeUpRot", mesh, Zero, {90, 0, 0});
    legs = Mark("Legs", mesh);
    feet = Mark("Feet", mesh);
    AddClipFor(legs, "Open");
    AddClipFor(feet, "Extend");
  }

  void Swipe(Way way) {
    // Indexed by the enumerators, so the order must stay the same as in Way.
    constexpr Vector2 Towards[] = {{0, 1}, {0, -1}, {1, 0}, {-1, 0}};
    const Vector2 end = Towards[static_cast<int>(way)];
    Drag({-end, end});
    Frames(40);
  }
  // The taps lie three frames apart; the wait after the last lets the clip finish.
  void Tap(int times = 1) {
    for (int i = 0; i < times; ++i) Hold({{0, 0}}), LetGo(3);
    Frames(60);
  }

  Ref<SceneObject> hinge, legs, feet;
};

TEST_F(BipodsTest, ABipodSteadiesTheWeaponWhileItStandsOutAndOpen) {
  const auto bipod = touched->Add<Attachment_BipodControl>();
  bipod->bipodName = "Item";
  bipod->foldSound = click;
  Mount();
  manager->ToggleStabilised(true);  // by something else
  // The count starts at 1 from the call above, and the bipod adds its own only while it is both
  // swung out and open. In the fifth step the legs are still open, but swinging back takes the
  // count from 2 to 1.
  const struct {
    std::function<void()> touch;
    float swing;
    bool open;
    int steadiedBy;
  } steps[] = {
      {[&] { Swipe(Way::Up); }, 0, false, 1},
      {[&] { Swipe(Way::Down); }, 90, false, 1},
      {[&] { Tap(); }, 90, true, 2},
      {[&] { Swipe(Way::Down); }, 90, true, 2},
      {[&] { Swipe(Way::Ahead); }, 0, true, 1},
      {[&] { Tap(); }, 0, false, 1},
      {[&] { Swipe(Way::Down); }, 90, false, 1},
      {[&] { Tap(); }, 90, true, 2},
  };
  for (size_t i = 0; i < std::size(steps); ++i) {
    SCOPED_TRACE(i);
    steps[i].touch();
    EXPECT_NEAR(hinge->LocalAngles().x, steps[i].swing, 0.01f);
    EXPECT_EQ(IsLifted(legs), steps[i].open);
    EXPECT_EQ(manager->stabilisersActive, steps[i].steadiedBy);
  }
  EXPECT_TRUE(Plays(click));
  // Removed while it steadies the weapon, the bipod must take back its own share and leave the
  // other: 2 becomes 1, not 0.
  Remove();
  EXPECT_EQ(manager->stabilisersActive, 1);
}

TEST_F(BipodsTest, TheWeaponsOwnBipodOpensBySwipesAlone) {
  const auto bipod = touched->Add<Attachment_BipodControl>();
  bipod->bipodName = "Item";
  bipod->nativeAttachment = true;
  bipod->tapTriggersAnimation = false;
  Mount();
  // The weapon's own bipod steadies it with the legs still shut; opening them adds a second count,
  // and closing them leaves the first.
  EXPECT_TRUE(manager->isStabilised);
  Tap();
  EXPECT_FALSE(IsLifted(legs));
  Swipe(Way::Down);
  EXPECT_TRUE(IsLifted(legs));
  EXPECT_EQ(manager->stabilisersActive, 2);
  Swipe(Way::Ahead);
  EXPECT_FALSE(IsLifted(legs));
  EXPECT_EQ(manager->stabilisersActive, 1);

  Hold({{1, 1}, {-1, -1}});  // slanting, as if it were both swipes at once
  Frames(40);
  // Set only after the first wait, so that the click can come only from a collapse that starts
  // late, from the same touch.
  bipod->collapseSound = click;
  Frames(40);
  EXPECT_FALSE(Plays(click)) << "once for each touch";
}

TEST_F(BipodsTest, TapsAndSwipesMoveAGripsPartsApart) {
  const auto grip = touched->Add<Attachment_BipodForegrip>();
  grip->tapAnimation = "Open";
  AddClipFor(hinge, "Fold");
  grip->swipeAnimation = "Fold";
  touched->Rename("C_Attachment");
  Mount();
  const auto pose = [&] { return std::pair(IsLifted(legs), IsLifted(hinge)); };
  Tap();
  EXPECT_EQ(pose(), std::pair(true, false));
  EXPECT_TRUE(item->isDeployed);
  Swipe(Way::Down);
  EXPECT_EQ(pose(), std::pair(true, true));
  // The box moved up by 0.1 with the part it sits on.
  EXPECT_FLOAT_EQ(touched->Position().y, 0.1f) << "a finger finds the grip where it is seen";
  Swipe(Way::Down);
  EXPECT_EQ(pose(), std::pair(true, true));
  Swipe(Way::Up);
  EXPECT_EQ(pose(), std::pair(true, false));
  // The first tap folds the legs in; if the second counted, they would be out again.
  Tap(2);
  EXPECT_EQ(pose(), std::pair(false, false)) << "only the first of two taps counts";
}

TEST_F(BipodsTest, SwipesChooseBetweenFoldingAndExtending) {
  using enum Way;
  // Folding out and extending share a direction, so the first such swipe folds and the second
  // extends. An upper rail turns the directions round, and isReversed turns them back, so the
  // fifth row equals the first.
  const struct {
    Direction rail;
    bool isReversed, foldsTowardsWeapon;
    Way foldOut, extend, shorten, foldIn;
  } cases[] = {
      {Direction::Down, false, false, Down, Down, Up, Ahead},
      {Direction::Down, false, true, Down, Down, Up, Back},
      {Direction::Up, false, false, Up, Up, Down, Back},
      {Direction::Up, false, true, Up, Up, Down, Ahead},
      {Direction::Up, true, false, Down, Down, Up, Ahead},
      {Direction::Left, false, false, Ahead, Ahead, Back, Back},
  };
  for (const auto& row : cases) {
    SCOPED_TRACE(&row - cases);
    item->railDirection = row.rail;
    // Each row gets its own copy of the box, so that components do not gather on one object. It is
    // copied before the original is switched off, and the original then takes no touches.
    const auto box = Instantiate(touched, carrier);
    touched->SetActive(false);
    const auto bipod = box->Add<Attachment_TacticalBipod>();
    bipod->foldAnimation = "Open";
    bipod->extendAnimation = "Extend";
    bipod->reverseSwipeDirection = row.isReversed;
    bipod->foldsTowardsWeapon = row.foldsTowardsWeapon;
    Mount();
    const auto after = [&](Way way) {
      Swipe(way);
      return std::pair(IsLifted(legs), IsLifted(feet));
    };
    EXPECT_EQ(after(row.foldOut), std::pair(true, false));
    EXPECT_EQ(after(row.extend), std::pair(true, true));
    // On a side rail the same swipe shortens and folds in, so there is no shortened pose to see in
    // between.
    if (row.shorten != row.foldIn) EXPECT_EQ(after(row.shorten), std::pair(true, false));
    // Only the legs are checked, as the feet may stay extended when the bipod is folded in.
    EXPECT_FALSE(after(row.foldIn).first);
    DestroyNow(box);
    touched->SetActive(true);
    // Puts the feet back to the start of their clip, or the next row would begin with them out.
    mesh->Get<Animation>()->Sample("Extend", 0);
  }
}

}  // namespace
