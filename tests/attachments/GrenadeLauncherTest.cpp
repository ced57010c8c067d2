/*
 * Drives a breech-loading grenade launcher through simulated swipes and taps, then through the
 * gun's handler on a range. Two launcher components work together: one on the touched barrel box,
 * and a trigger on a copy of that box which points back to the barrel. The launchers have to be
 * added before Mount, and swipes need frames to pass before their clips have run. Tests read the
 * result from the chamber state and from the rigid body found below the mesh.
 */
#include "attachments/items/Attachment_GrenadeLauncher.h"

#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"
#include "game/RangeGunHandler.h"
#include "profile/Player.h"
#include "range/weapon/GrenadeLogic.h"
#include "support/ItemTest.h"

namespace {

class GrenadeLauncherTest : public ItemTest {
 protected:
  GrenadeLauncherTest() {
    // The renderer sits on a child because IsWhole looks at child 0 of the grenade: a spent case
    // is the same object with that child switched off.
    Resources::RegisterTemplate("Ammunition/Ammo_40MMGrenade", [](const std::string&) {
      const auto grenade = NewObject();
      NewObject("Projectile", grenade)->Add<MeshRenderer>();
      return grenade;
    });
    Resources::RegisterTemplate("Particles/PS_Muzzle_Suppressed",
                                [](const std::string&) { return NewObject(); });
    const auto slide = Mark("Z_Slide", mesh);
    breech = Mark("Z_Grenade", slide, Zero, {0, 180, 0});  // forward is towards the muzzle
    Mark("Z_EjectionPoint", mesh, {0, 0, -2});
    for (const char* clip : {"GrenadeLoad", "GrenadeReturn"}) AddClipFor(slide, clip);
  }

  void AddLaunchers() {
    // The component goes on before the box is copied, so the copy already carries a launcher and
    // only needs its role and its link to the barrel. The copy stands at 2, where PullTrigger
    // touches.
    barrel = touched->Add<Attachment_GrenadeLauncher>();
    barrel->soundOpen = click;
    barrel->soundFire = bang;
    const auto box = Instantiate(touched, carrier);
    box->SetPosition({0, 0, 2});
    const auto trigger = box->Get<Attachment_GrenadeLauncher>();
    trigger->launcherComponent = WeaponComponent::Trigger;
    trigger->controllerBarrel = barrel;
  }

  void PullTrigger() { Drag({{2, 0}, {2.1f, 0}}); }
  void Open() { Push(-0.2f); }
  void Close() { Push(0.2f); }
  // Swipes from one side of the middle to the other, so Open runs from 0.2 to -0.2 and Close the
  // opposite way, then waits 40 frames for the movement to end.
  void Push(float to) {
    Drag({{-to, 0}, {to, 0}});
    Frames(40);
  }

  // What lies in the breech, or fell out of it.
  Ref<RigidBody> Dropped() const { return mesh->GetBelow<RigidBody>(false); }
  // Position alone would not do: a grenade that has just been let go may still be at the breech,
  // so gravity has to be off as well.
  bool IsInBreech() const {
    return Dropped()->object->Position() == breech->Position() && !Dropped()->usesGravity;
  }
  bool IsWhole() const { return Dropped()->object->Child(0)->IsActive(); }

  Ref<SceneObject> breech;
  Ref<Attachment_GrenadeLauncher> barrel;
  const Shared<Sound> bang = Sound::Tone(100, 0.1f);
};

TEST_F(GrenadeLauncherTest, OpeningItThrowsOutAGrenadeOrItsCaseAndLoadsTheNext) {
  AddLaunchers();
  Mount();
  EXPECT_TRUE(IsInBreech());
  const Quaternion smoke = Find("M203_BarrelSmoke")->Rotation();
  EXPECT_GT(glm::dot(smoke * Forward, breech->Rotation() * Forward), 0.9f) << "it leaves by the muzzle";
  Close();
  EXPECT_TRUE(IsInBreech()) << "it is closed";
  // The first pass opens a loaded launcher and finds a whole grenade thrown out; the second fires
  // first and finds only the case. Each pass ends closed and loaded, which is what the next one
  // starts from.
  for (const bool fires : {false, true}) {
    if (fires) PullTrigger();
    Open();
    EXPECT_FALSE(IsInBreech());
    EXPECT_FLOAT_EQ(touched->Position().y, 0.1f) << "a finger closes the barrel where it is seen";
    EXPECT_EQ(IsWhole(), !fires);
    EXPECT_EQ(barrel->GetChamberState(), ChamberState::Loaded);
    PullTrigger();
    Open();
    EXPECT_EQ(barrel->GetChamberState(), ChamberState::Loaded) << "an open one doesn't fire";
    Close();
    EXPECT_TRUE(IsInBreech());
    EXPECT_TRUE(IsWhole());
  }
}

// The wall is 2 deep around z -30, so its near face is at -29, where the grenade has to stop. Its
// renderer goes off there at once, while the object itself lives on for a while and is gone 180
// frames later.
TEST_F(GrenadeLauncherTest, EachGrenadeFliesToTheWallAndExplodes) {
  const auto wall = NewObject("SimWall");
  wall->SetPosition({0, 0, -30});
  wall->Add<BoxCollider>()->SetSize({100, 100, 2});
  AddLaunchers();
  Mount();
  for (int i = 0; i < 2; ++i) PullTrigger();
  ASSERT_EQ(FindAll<GrenadeLogic>().size(), 1) << "one at a time";
  EXPECT_TRUE(Plays(bang));
  EXPECT_TRUE(touched->Get<BoxCollider>()->IsEnabled());
  const auto grenade = FindFirst<GrenadeLogic>()->object;
  Frames(60);
  EXPECT_NEAR(grenade->Position().z, -29, 0.1f);
  EXPECT_FALSE(grenade->GetBelow<MeshRenderer>()->IsEnabled());
  Frames(180);
  EXPECT_FALSE(grenade);
}

TEST_F(GrenadeLauncherTest, ATapOnItsBarrelFiresItToo) {
  AddLaunchers();
  Mount();
  Drag({{0, 0}});
  EXPECT_EQ(barrel->GetChamberState(), ChamberState::Fired);
}

TEST_F(GrenadeLauncherTest, OnARangeTheWeaponFiresAndReloadsIt) {
  GameFlow::SetGameMode(GameMode::SimpleRange);
  const auto gun = NewObject("Gun");
  gun->Retag("Gun");
  const auto handler = gun->Add<RangeGunHandler>();
  NewObject("Player");
  Player::SetInstance(Shared<Player>::Make());
  AddLaunchers();
  Mount();
  // One entry, although AddLaunchers made two components: the one on the carrier is registered,
  // neither the barrel nor the trigger.
  ASSERT_EQ(handler->launchers.size(), 1);
  const auto launcher = handler->launchers.front()->As<Attachment_GrenadeLauncher>();
  EXPECT_EQ(launcher->object, carrier);
  handler->FireLauncher();
  EXPECT_EQ(launcher->GetChamberState(), ChamberState::Fired);
  EXPECT_EQ(FindFirst<GrenadeLogic>()->object->Position(), Camera::Main()->object->Position());
  EXPECT_EQ(carrier->Get<SoundSource>()->Held(), bang);
  for (int i = 0; i < 2; ++i) handler->FireLauncher();  // loads it, once
  EXPECT_EQ(handler->grenadeCount, 1);
  Frames(60);
  EXPECT_EQ(launcher->GetChamberState(), ChamberState::Loaded);
  EXPECT_TRUE(IsWhole());
  // The first call fires the loaded grenade and brings the count from 1 to 0, so the two calls
  // after it cannot load another.
  for (int i = 0; i < 3; ++i) handler->FireLauncher();
  EXPECT_EQ(handler->grenadeCount, 0);
  Frames(60);
  EXPECT_EQ(launcher->GetChamberState(), ChamberState::Fired) << "there is none left to load";
}

}  // namespace
