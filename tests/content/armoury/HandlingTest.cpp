// Handles every weapon as a player does: with one finger, on what can be seen of it.
#include "attachments/SimGUIFunctions.h"
#include "attachments/items/Attachment_BaseLogic.h"
#include "catalogue/CatalogueLookups.h"
#include "catalogue/EjectionProperty.h"
#include "catalogue/FindWeapon.h"
#include "content/armoury/Measures.h"
#include "economy/Equipping.h"
#include "engine/physics/BoxCollider.h"
#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "simulator/SimManager.h"
#include "simulator/parts/M3Parts.h"
#include "simulator/weapon/SimWeaponManager.h"
#include "state/PlayerSettings.h"
#include "support/EveryWeapon.h"
#include "support/GameTest.h"

namespace {

// The same number goes with down, moved and up, which makes them one gesture.
constexpr std::int64_t Thumb = 1;

// Plays a weapon in the simulator through touches, taps and a key. TakeUp must come first, as it
// sets the manager that the other methods read. Reach turns a collider into a pixel, Drag makes a
// gesture from there, and Draw, FireAll and Reload are built from these two.
class Hands : public GameTest {
 protected:
  void TakeUp(std::string_view name) {
    const Row<Weapon> weapon = FindWeapon(name);
    ASSERT_TRUE(weapon);
    PlayerSettings::SIMULATOR_LIMITEDAMMO.Choose(true);
    Equipping::EquipWeapon(weapon);
    Tap("BtnStandNxt/Button_Next");          // into the showcase ...
    Tap("BtnStandAch/Button_Achievements");  // ... and the simulator
    // The control is looked up afresh on each try, because it appears some time after the tap. The
    // search also leaves its result in manager, and ends when the weapon has been set up.
    ASSERT_TRUE(FramesUntil(
        [&] {
          const auto control = FindTagged("LocalControl");
          manager = control ? control->Get<SimWeaponManager>() : nullptr;
          return manager && manager->weaponManagerIsSetup;
        },
        2));
    Frames(20);
  }

  // A pixel on which a finger meets that collider before any other, from the present side or another.
  // The finger has room for a way up or down.
  std::optional<Vector2> Reach(const Ref<SceneObject>& touched, Vector3 way = Zero) {
    const auto box = touched ? touched->Get<BoxCollider>() : nullptr;
    // A missing object, one without a box and one whose box is disabled all count as out of reach,
    // so callers may pass the result of Find unchecked.
    if (!box || !box->IsEnabled()) return std::nullopt;
    constexpr float Steps[] = {0, 0.25f, -0.25f, 0.4f, -0.4f};
    // For a way up the finger starts in the lower part of the box, for a way down in the upper.
    // With way.y above 0 the heights 0, 0.25 and 0.4 become -0.4, -0.15 and 0 of the box's size.
    const float beyond = way.y > 0 ? -1 : way.y < 0 ? 1 : 0;
    const bool isAcross = way.x != 0;  // which can't be seen from the sides
    for (const float yaw :
         isAcross ? std::vector<float>{230, 310, 50, 130} : std::vector<float>{0, 180, 230, 310, 50, 130}) {
      // The pivot stays at the angle where the search ended, so a pixel holds only for that view.
      // Call Reach again after anything that may have turned the weapon.
      Find("CenterPivot")->SetAngles({0, yaw, 0});
      Frames();
      for (const float height : Steps) {
        const float y = beyond == 0 ? height : beyond * (0.4f - std::abs(height));
        for (const float z : Steps) {
          const Vector3 place = touched->ToWorld(box->Centre() + box->Size() * Vector3(0, y, z));
          const Vector2 pixel = SimManager::simCamera->WorldToScreen(place);
          const auto hit = Physics::Cast(SimManager::simCamera->ScreenRay(pixel), 200);
          // Being on the screen is not enough: if another collider lies in front, the ray meets
          // that one first and the next place is tried.
          if (hit && hit->collider->object == touched) return pixel;
        }
      }
    }
    return std::nullopt;
  }

  // Holds a collider and moves it along ways of the world, which the finger follows on the screen.
  bool Drag(const Ref<SceneObject>& touched, const std::vector<Vector3>& ways) {
    const auto from = Reach(touched, ways.front());
    // False means that no pixel was found. True says that the gesture was made, not that anything
    // moved, so callers check the effect themselves.
    if (!from) return false;
    InputSource::FingerDown(Thumb, *from);
    Frames(4);
    const auto camera = SimManager::simCamera;
    // Taken once, before the finger moves. The object may follow the finger, and measuring from
    // its current place would add its movement to the path.
    const Vector3 held = touched->Position();
    const Vector2 middle = camera->WorldToScreen(held);
    const auto pixelAfter = [&](Vector3 way) {
      // Adds the shift of the object's place to the finger's own pixel, as the finger need not be
      // at its middle. If the place goes from (300, 200) to (360, 200), a finger at (310, 190)
      // goes to (370, 190).
      return *from + Vector2(camera->WorldToScreen(held + way)) - middle;
    };
    Vector3 gone = Zero;
    for (const Vector3& way : ways) {
      // The ways are joined end to end through gone, with one frame per step. A way of Zero keeps
      // the finger still for these frames, which makes the drag a press.
      for (int i = 1; i <= steps; ++i) {
        const float part = static_cast<float>(i) / static_cast<float>(steps);
        InputSource::FingerMoved(Thumb, pixelAfter(gone + way * part));
        Frames();
      }
      gone += way;
    }
    Frames(3);
    InputSource::FingerUp(Thumb, pixelAfter(gone));
    Settle();
    return true;
  }
  bool Drag(std::string_view collider, const std::vector<Vector3>& ways) {
    return Drag(Find(collider), ways);
  }

  void Settle() {
    // Gives the release time to take effect before asking whether input is locked; asked at once,
    // the answer could come too early. Running out of time in the wait below is not reported.
    Frames(12);
    FramesUntil([&] { return !manager->controller_simManager->inputLocked; }, 5);
  }

  void Draw() {
    constexpr float Lift = 0.5f;
    if (const auto crank = FindAll<M3_CockingLever>(); !crank.empty()) {
      const auto cover = FindAll<M3_EjectionCover>().front();
      // The cover has to be up before the lever is drawn. One that is up already is left alone.
      if (!cover->CheckIfCoverIsUp()) ASSERT_TRUE(Drag(cover->object, {Up * 0.2f}));
      ASSERT_TRUE(Drag(crank.front()->object, {Forward * 0.5f}));
      return;
    }
    const auto end = Find("Z_SlideMax");
    // Without this mark there is no slide to draw, which is no failure.
    if (!end) return;
    // Measured at the first draw and then kept, because the slide may later rest somewhere else
    // and give a shorter way. A travel of 0.5 gives a stroke of 0.7.
    if (stroke == Zero) stroke = (end->Position() - Find("Z_Slide")->Position()) * 1.4f;
    const bool isOpen = manager->slideClass.position == SlidePosition::Extended;
    if (Find("Z_LeverRoot") && isOpen) {
      // A bolt that is already back needs only the second half: forward and down. 0.9 of the
      // stroke is 1.26 of the travel, enough to reach the front.
      ASSERT_TRUE(Drag("C_Slide", {-stroke * 0.9f - Up * 0.01f, -Up * Lift}));
    } else if (Find("Z_LeverRoot")) {
      // Lift, pull back, push forward, press down. The push is longer than the pull, so that the
      // bolt surely gets home.
      ASSERT_TRUE(Drag("C_Slide", {Up * Lift, stroke, -stroke * 1.2f, -Up * Lift}));
    } else {
      ASSERT_TRUE(Drag("C_Slide", {stroke}));
    }
  }

  bool IsWorkedByHand() const { return Find("Z_SlideFeedThreshold") || Find("Z_LeverRoot"); }

  // Until the weapon only clicks.
  int FireAll() {
    const int before = manager->shotsFired;
    // Two fruitless tries in a row end the loop, and a shot sets the count back to 0. One try
    // could be bad luck, as when the trigger is hidden for a moment.
    for (int missed = 0; missed < 2;) {
      const int fired = manager->shotsFired;
      const auto finger = Reach(Find(Find("C_Trigger") ? "C_Trigger" : "C_TriggerAttachment"));
      if (!finger) {  // a case flies by
        Frames(10);
        ++missed;
        continue;
      }
      InputSource::FingerDown(Thumb, *finger);
      Frames(5);
      // Holds the trigger for as long as shots keep coming, so an automatic weapon may empty
      // itself in one pull. Starting at -1 makes sure of at least one wait.
      for (int last = -1; last != manager->shotsFired;) {
        last = manager->shotsFired;
        Frames(12);
      }
      InputSource::FingerUp(Thumb, *finger);
      Settle();
      missed = manager->shotsFired == fired ? missed + 1 : 0;
      // Draws after a shot, but not after a click: on an empty weapon there is nothing left to
      // bring up.
      if (missed == 0 && IsWorkedByHand()) Draw();
    }
    // The difference, so that a second call after a reload counts its own shots.
    return manager->shotsFired - before;
  }

  void Reload() {
    const MagazineType type = manager->reloadProperties.magazineType;
    if (Find("Z_Cylinder")) {
      // The latch is pressed, not dragged. The key may follow only after the cylinder has had 40
      // frames.
      ASSERT_TRUE(Drag("C_CylinderLatch", {Zero}));
      Frames(40);
      InputSource::Key("r", true);
      Frames(2);
      InputSource::Key("r", false);
      Frames(200);
    } else if (type == MagazineType::Shotgun) {
      if (Find("Z_MagazineRoot")) FillTube();  // a drum fills itself
    } else {
      // A lid is raised before the magazine is pulled and closed once the exchange is over.
      if (Find("C_Lid")) ASSERT_TRUE(Drag("C_Lid", {Up * 0.4f}));
      ASSERT_TRUE(Drag("C_Magazine", {WayOut(type)}));
      Frames(100);
      Settle();
      if (Find("C_Lid")) ASSERT_TRUE(Drag("C_Lid", {Forward * 0.4f}));
    }
  }

  // One push, and then shell after shell while the finger stays.
  void FillTube() {
    const auto port = Reach(Find("C_Magazine"), Up);
    ASSERT_TRUE(port);
    InputSource::FingerDown(Thumb, *port);
    Frames(4);
    const Vector3 held = Find("C_Magazine")->Position();
    // Worked out before the finger moves, from where the port was when touched, for the same
    // reason as in Drag.
    const Vector2 way = Vector2(SimManager::simCamera->WorldToScreen(held + Up * 0.45f)) -
                        Vector2(SimManager::simCamera->WorldToScreen(held));
    for (int i = 1; i <= 10; ++i) {
      InputSource::FingerMoved(Thumb, *port + way * (static_cast<float>(i) / 10));
      Frames();
    }
    // The finger stays at the end of its push meanwhile. A tube that is not full in time goes
    // unnoticed here, but shows in the number of shots that callers expect afterwards.
    FramesUntil([&] { return manager->ammoCurrent == manager->magazineCapacity; }, 20);
    InputSource::FingerUp(Thumb, *port + way);
    Frames(100);
    Settle();
  }

  static Vector3 WayOut(MagazineType type) {
    if (type == MagazineType::Hinged || type == MagazineType::Stripper) return -Up * 0.4f;
    // The first of these names that exists decides, together with the threshold. If none does, the
    // way is one unit down.
    for (const char* const name : {"Z_SideMagazine", "Z_MagazineTop", "Z_Magazine"}) {
      const auto magazine = Find(name), threshold = Find("Z_MagThreshold");
      if (!magazine || !threshold) continue;
      const Vector3 way = threshold->Position() - magazine->Position();
      // Goes well past the threshold, however near it is: a distance of 1 gives 1.9, and one of
      // 0.1 still gives 0.73.
      return way * 1.3f + Normalised(way) * 0.6f;
    }
    return -Up;
  }

  Ref<SimWeaponManager> manager;
  Vector3 stroke = Zero;  // a little more than the slide can take
  int steps = 16;         // of a drag
};

class Handling : public Hands, public testing::WithParamInterface<std::string> {};

}  // namespace

TEST_P(Handling, IsFiredUntilEmptyReloadedAndFiredAgain) {
  StartBehindTutorial();
  TakeUp(GetParam());
  const int capacity = manager->magazineCapacity;
  if (const auto port = Find("Z_AmmoEjection")) {
    const Vector3 thrown = FindWeapon(GetParam())->ejectionProperty->shellVelocity;
    // In the world's axes, a case must leave towards negative x or straight, with 0.01 left for
    // rounding.
    EXPECT_LT((port->Rotation() * thrown).x, 0.01f) << "through the closed side";
  }
  Draw();
  EXPECT_EQ(FireAll(), capacity);
  Reload();
  // Drawing a loaded weapon could throw out a round, and the count below would be one short.
  if (manager->receiverProperties.chamberState != ChamberState::Loaded) Draw();
  EXPECT_EQ(FireAll(), capacity);
}
INSTANTIATE_TEST_SUITE_P(Armoury, Handling, testing::ValuesIn(EveryWeapon()),
                         [](const auto& weapon) { return weapon.param; });

// What swipes move on a weapon: its own parts, and items.
struct Mechanism {
  const char *name, *weapon;
  const char *point, *item;  // none for parts of the weapon's own
  const char* carrier;       // the latter's
  Vector3 way;
  const char* part;
  // The names become the names of the tests, so they must differ and consist of letters, digits
  // and underscores.
  friend void PrintTo(const Mechanism& mechanism, std::ostream* out) { *out << mechanism.name; }
};

class Mechanisms : public Hands, public testing::WithParamInterface<Mechanism> {
 protected:
  Ref<SceneObject> Carrier() {
    if (!GetParam().point) return Find(GetParam().carrier);
    const auto item = CatalogueLookups::FetchAttachment(GetParam().item);
    // One entry per weapon, so the item counts as bought whichever weapon is in hand.
    item->itemPurchaseStatus = Array<int>::OfLength(WeaponTables::WEAPONS.Length(), 1);
    const auto mounted = FindTagged("LocalControl")->Get<SimGUIFunctions>();
    const auto point = Find(GetParam().point);
    mounted->SetAttachmentIndex(point);
    mounted->AttachmentChosen(item);
    Frames(5);
    // What has just been mounted is the last child of its point.
    return point->Child(point->ChildCount() - 1);
  }
};

TEST_P(Mechanisms, FollowAFinger) {
  StartBehindTutorial();
  TakeUp(GetParam().weapon);
  const auto carrier = Carrier(), part = Find(GetParam().part);
  ASSERT_TRUE(carrier && part);
  // Local values, because Reach may turn the whole weapon, which would change the place in the
  // world without the part having moved.
  const Vector3 place = part->LocalPosition();
  const Quaternion rotation = part->LocalRotation();
  // Searched below the carrier, as other things on the weapon may have a collider of the same
  // name.
  const auto boxes = carrier->GetAllBelow<BoxCollider>();
  const auto touched = std::ranges::find_if(
      boxes, [](const Ref<BoxCollider>& box) { return box->object->Name() == "C_Attachment"; });
  ASSERT_TRUE(touched != boxes.end());
  ASSERT_TRUE(Drag((*touched)->object, {GetParam().way}));
  Frames(30);
  const bool hasMoved = glm::distance(part->LocalPosition(), place) > 0.02f ||
                        AngleBetween(part->LocalRotation(), rotation) > 20;
  EXPECT_TRUE(hasMoved);
}
constexpr Mechanism Moving[] = {
    {"Magnifier", "G36K", "A_PRail_Up", "RDS3x", nullptr, {0, 0.25f, 0}, "P_RDS3x/Joint/Z_Hinge"},
    {"LensCap", "G36K", "A_PRail_Up", "PST_RifleScope", nullptr, {0, -0.3f, 0}, "P_PST_RifleScope/Cap"},
    {"FoldedSights", "G36K", "A_PRail_Up", "FlipUpSights", nullptr, {0, 0.2f, 0}, "P_FlipUpSights/RearSight"},
    {"CheekPiece", "G36K", "A_Stock", "SL8Stock", nullptr, {0, 0.2f, 0}, "S_SL8Stock/Cheek"},
    {"PistolStock", "G17", "A_Stock", "PistolStock", nullptr, {0, 0, 0.4f}, "Z_Hinge/Butt"},
    {"ShoulderRest", "M249", nullptr, nullptr, "A_M249_Stock", {0, 0.6f, 0}, "Z_StockRoot/Z_Hinge"},
    {"Bipod",
     "M1918A2",
     nullptr,
     nullptr,
     "A_M1918A2_Bipod(Clone)",
     {0, -0.4f, 0},
     "M_M1918A2_Bipod/Z_Hinge"},
};
INSTANTIATE_TEST_SUITE_P(Armoury, Mechanisms, testing::ValuesIn(Moving), testing::PrintToStringParamName());

TEST_F(Hands, ASwitchEndsAutomaticFireAfterABurst) {
  StartBehindTutorial();
  TakeUp("FAMASG2");
  Draw();
  // Full fire is chosen and checked first, so that the limit below can come only from the second
  // switch.
  ASSERT_TRUE(Drag("C_FMSwitch", {Zero}));
  ASSERT_EQ(manager->receiverProperties.fireMode, FireModes::Full);
  ASSERT_TRUE(Drag("C_Attachment", {Zero}));
  const auto trigger = Reach(Find("C_Trigger"));
  ASSERT_TRUE(trigger);
  InputSource::FingerDown(Thumb, *trigger);
  // The finger stays down. Without the limit, shots would go on and exceed the burst.
  Frames(60);
  EXPECT_EQ(manager->shotsFired, manager->receiverProperties.burstLimit);
}

TEST_F(Hands, LoadARifleWhoseRoundsTheyHaveDrawnOut) {
  StartBehindTutorial();
  TakeUp("M1GARAND");
  manager->SetAmmo(1);
  // The first draw brings the one round into the chamber and the second throws it out, so both
  // chamber and magazine are empty without a shot.
  Draw();
  Draw();
  EXPECT_EQ(manager->receiverProperties.chamberState, ChamberState::Empty);
  Reload();
  EXPECT_EQ(FireAll(), manager->magazineCapacity);
}

TEST_F(Hands, MayRestBetweenTwoShells) {
  StartBehindTutorial();
  TakeUp("M870");
  manager->SetAmmo(0);
  Draw();
  ASSERT_TRUE(Drag("C_Magazine", {Up * 0.45f}));
  ASSERT_EQ(manager->ammoCurrent, 1);
  // Presses the slide without moving it, which must leave it back with a single shell loaded, so
  // that loading can go on.
  ASSERT_TRUE(Drag("C_Slide", {Zero}));
  EXPECT_EQ(manager->slideClass.position, SlidePosition::Extended);
  FillTube();
  ASSERT_TRUE(Drag("C_Slide", {Zero}));
  EXPECT_EQ(FireAll(), manager->magazineCapacity);
}

TEST_F(Hands, MayBeHasty) {
  StartBehindTutorial();
  TakeUp("M3");
  ASSERT_TRUE(Drag(FindAll<M3_EjectionCover>().front()->object, {Up * 0.2f}));
  // Half the steps and a longer way: 0.9 in 8 frames is 0.1125 a frame, where Draw moves 0.5 in
  // 16, or about 0.031.
  steps = 8;
  ASSERT_TRUE(Drag(FindAll<M3_CockingLever>().front()->object, {Forward * 0.9f}));
  EXPECT_EQ(manager->slideClass.position, SlidePosition::Extended);
  EXPECT_NEAR(Find("Z_Bolt")->Position().z, Find("Z_BoltMax")->Position().z, 0.01f)
      << "its lever takes it along";
  ASSERT_TRUE(Drag("C_Magazine", {-Up * 1.5f}));
  EXPECT_EQ(manager->reloadsPerformed, 1);
}

TEST_F(Hands, DrawABoltWhereItIsSeen) {
  StartBehindTutorial();
  TakeUp("M249");
  ASSERT_EQ(manager->receiverProperties.chamberState, ChamberState::Empty);
  ASSERT_TRUE(Drag("C_Slide/C_Slide", {Forward * 2.0f}));
  EXPECT_EQ(manager->receiverProperties.chamberState, ChamberState::Loaded);
}

TEST_F(Hands, SeeAWeaponInTheMiddleHoweverFarItsStockReaches) {
  StartBehindTutorial();
  TakeUp("MP5A3");
  const auto aside = [] {
    Bounds seen;
    // Takes the bounds from the vertices in the world, so a stock that has been pulled out counts
    // where it now is.
    for (const auto& part : Find("Z_Weapon")->GetAllBelow<MeshRenderer>(false)) {
      if (!part->mesh) continue;
      for (const Mesh::Vertex& vertex : part->mesh->vertices)
        seen.Take(part->object->ToWorld(vertex.position));
    }
    return seen.Middle().z - Find("CenterPivot")->Position().z;
  };
  EXPECT_NEAR(aside(), 0, 0.05f);
  ASSERT_TRUE(Drag("C_Attachment", {Forward * 3.0f}));
  // Makes sure that the weapon has really grown longer; otherwise the second measurement would
  // repeat the first.
  ASSERT_TRUE(Find("A_MP5A3_STOCK")->Get<Attachment_BaseLogic>()->isDeployed);
  Frames(30);
  EXPECT_NEAR(aside(), 0, 0.05f);
}

TEST_F(Hands, FindTheWeaponWhereItWasAfterALookAtTheOthers) {
  StartBehindTutorial();
  TakeUp("M9");
  const auto pivot = Find("CenterPivot");
  const Vector3 place = pivot->Position();
  // The first tap leads to the other weapons and the second back.
  for (int tap = 0; tap < 2; ++tap) {
    Tap("SimulatorUI/SIMUI_MyGuns");
    Frames(60);
  }
  EXPECT_LT(glm::distance(pivot->Position(), place), 0.01f);
}

TEST_F(Hands, PutNoRoundOfALeaningMagazineBehindTheSlide) {
  StartBehindTutorial();
  TakeUp("M1911");
  const auto slide = Find("C_Slide")->Get<BoxCollider>();
  const Vector3 rear = slide->object->ToWorld(slide->Centre() + Forward * (slide->Size().z / 2));
  EXPECT_LT(Find("Z_AmmoFeed")->Position().z, rear.z);
}
