/*
 * Works a revolver with a finger, a shaken device and a key, and checks which reload clip plays
 * and how many chambers are loaded. The fixture sets a trigger, a latch and a cylinder apart from
 * each other, so that each can be touched alone, and gives the cylinder six bullets. One test goes
 * through a whole reload, in which the latch starts the first clip and a shake the other two. The
 * other test spins the cylinder by a flick across the weapon.
 */
#include "PartsTest.h"
#include "catalogue/EjectionProperty.h"
#include "simulator/parts/CylinderLogic.h"

namespace {

class RevolverTest : public PartsTest {
 protected:
  static constexpr float Trigger = 0, Latch = 1.5f, Cylinder = -1.5f;  // where they are along the weapon

  RevolverTest() {
    weapon->characteristics->capacity = 6;
    weapon->ejectionProperty = Row<EjectionProperty>::Make();
    BuildParts([&] {
      Touchable("C_Trigger", Trigger);
      Touchable("C_CylinderLatch", Latch);
      Touchable("C_Cylinder", Cylinder);
      cylinder = Mark("Z_Cylinder", marks);
      for (int i = 0; i < 6; ++i) Mark("Bullet", cylinder);
      for (const char* clip : {"Reload_1Out", "Reload_2Fill", "Reload_3In"}) AddClip(clip, 0.5f);
      manager->receiverProperties.receiverType = ReceiverType::Revolver;
      manager->hammerClass.doubleAction = true;
      manager->soundMagBump = click;
    });
  }
  // The acceleration is set by a static call and would outlast the fixture, so it is put back to
  // rest for the tests that follow.
  ~RevolverTest() override { InputSource::Acceleration({0, -1, 0}); }

  void Tap(float along) {
    Hold({{along, 0}});
    LetGo(40);
  }
  int Loaded() const {
    return static_cast<int>(
        std::ranges::count(manager->cylinderProperties->chamberStates, ChamberState::Loaded));
  }

  Ref<SceneObject> cylinder;
};

TEST_F(RevolverTest, AShakeFillsTheCylinderOnceItIsOut) {
  const struct {
    const char* way;
    std::function<void()> shake;
  } cases[] = {{"device", [] { InputSource::Acceleration({2.5f, 0, 0}); }}, {"key", [] {
                                                                               InputSource::Key("r", true);
                                                                               Frames();
                                                                               InputSource::Key("r", false);
                                                                             }}};
  for (const auto& [way, shake] : cases) {
    SCOPED_TRACE(way);
    manager->ammoCurrent = 0;
    Tap(Trigger);
    Tap(Trigger);
    // Two shots leave 4 of 6 chambers loaded, in the second pass too, as the first one has filled
    // them up again.
    EXPECT_EQ(Loaded(), 4);
    EXPECT_EQ(manager->hammerClass.hammerState, HingeState::Up) << "it has fallen";

    shake();
    Frames(5);
    InputSource::Acceleration({0, -1, 0});
    EXPECT_EQ(Playing(), "") << "the cylinder is in its frame";

    Hold({{Latch, 0}});
    EXPECT_EQ(Playing(), "Reload_1Out");
    EXPECT_TRUE(manager->weaponIsOpen) << "lessons go by it";
    LetGo(60);
    // A sideways 1.5 is too weak to count, while the device's shake has 2.5.
    InputSource::Acceleration({1.5f, -1, 0});
    Frames(10);
    EXPECT_EQ(Playing(), "") << "that was a turn of the hand";
    Tap(Latch);
    EXPECT_EQ(Playing(), "");
    Tap(Trigger);
    EXPECT_EQ(Loaded(), 4) << "nothing is under the hammer";

    shake();
    Frames(5);
    EXPECT_EQ(Playing(), "Reload_2Fill");
    EXPECT_EQ(Loaded(), 4);
    // Forty-five frames take it from one half-second clip into the next.
    Frames(45);
    EXPECT_EQ(Playing(), "Reload_3In");
    Frames(45);
    EXPECT_EQ(Loaded(), 6);
    EXPECT_EQ(manager->ammoCurrent, 6);
    EXPECT_FALSE(manager->cylinderLogic->cylinderOpen);
    InputSource::Acceleration({0, -1, 0});
  }
  EXPECT_EQ(manager->reloadsPerformed, 2);
}

TEST_F(RevolverTest, AFlickSpinsTheCylinder) {
  for (const auto& [flick, angle] : {std::pair(-0.4f, 352.0f), std::pair(0.4f, 8.0f)}) {
    cylinder->SetLocalAngles(Zero);
    // This is half the flick, from 0.1 to -0.1 in the first case, and it must leave the cylinder
    // alone.
    Drag({{Cylinder, -flick / 4}, {Cylinder, flick / 4}});
    EXPECT_EQ(cylinder->LocalAngles(), Zero) << "too short";
    Hold({{Cylinder, -flick / 2}, {Cylinder, flick / 2}});
    EXPECT_TRUE(Plays(click));
    EXPECT_TRUE(loop->inputLocked);
    LetGo(30);
    EXPECT_NEAR(cylinder->LocalAngles().x, angle, 0.01f) << "once round, and what is left of the last step";
    EXPECT_FALSE(loop->inputLocked);
  }
  // Six chambers stand 60 degrees apart, so it starts two chambers on and can't be upright just
  // because nothing moved it.
  cylinder->SetLocalAngles({120, 0, 0});
  Drag({{Cylinder, -0.2f}, {Cylinder, 0.2f}});
  LetGo(30);
  manager->cylinderProperties->SetCylinderRotation();
  EXPECT_NEAR(cylinder->UpDirection().y, 1, 0.01f) << "the first chamber stands on top again";
}

}  // namespace
