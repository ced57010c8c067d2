/*
 * Builds a rack of two weapons in front of a camera and handles them with a simulated finger.
 * Pressing one weapon and letting go over the other must take neither; a tap must take the weapon,
 * hold it before the camera and let it sway there until it is sent back.
 */
#include "catalogue/Weapon.h"
#include "engine/input/Finger.h"
#include "engine/physics/BoxCollider.h"
#include "engine/render/Camera.h"
#include "menu/GunSelectionHandler.h"
#include "menu/ItemInfo.h"
#include "state/ActiveEquipment.h"
#include "support/MenuTest.h"

namespace {

class GunRackTest : public MenuTest {
 protected:
  GunRackTest() {
    GameFlow::SetGameMode(GameMode::GunSelection);
    // The menu stays off while the scene is built and is switched on once the rack exists.
    menu->object->SetActive(false);
    World::BuildAndBringIn([&] {
      NewObject("SelectedGunPivot")->SetPosition({3, 1, 4});
      NewObject("ReturnGunObject")->Add<BoxCollider>()->SetEnabled(false);
      const auto eye = NewObject("GunSelectionControls");
      eye->Add<Camera>();
      rack = eye->Add<GunSelectionHandler>();
      left = AddWeapon("M9", WeaponTables::weapon_M9, -2);
      right = AddWeapon("AK47", WeaponTables::weapon_AK47, 2);
    });
    menu->object->SetActive(true);
    Frames();
  }

  static Ref<SceneObject> AddWeapon(const std::string& name, Row<Weapon> weapon, float x) {
    // The parent has the place and the weapon's data, while its child has the tag and the collider
    // that a touch meets. The tests watch the parent's position.
    const auto parent = NewObject("gunParent_" + name);
    parent->SetPosition({x, 0, 10});
    parent->Add<ItemInfo>()->weaponInfo = weapon;
    const auto touched = NewObject("M_" + name, parent);
    touched->Retag("WeaponSelection");
    touched->Add<BoxCollider>();
    return parent;
  }
  Vector2 PixelOf(const Ref<SceneObject>& weapon) const {
    return rack->object->Get<Camera>()->WorldToScreen(weapon->Position());
  }

  Ref<GunSelectionHandler> rack;
  Ref<SceneObject> left, right;
};

TEST_F(GunRackTest, AWeaponIsTakenWhereItWasPressed) {
  ActiveEquipment::TakeWeapon(nullptr);
  Finger finger;
  finger.Drag(PixelOf(left), PixelOf(right));
  while (finger.IsBusy()) Frames();
  Frames(30);
  EXPECT_FALSE(ActiveEquipment::ACTIVEWEAPON || rack->gunSelected);

  finger.Tap(PixelOf(right));
  while (finger.IsBusy()) Frames();
  Frames(30);
  EXPECT_EQ(ActiveEquipment::ACTIVEWEAPON, WeaponTables::weapon_AK47);
  EXPECT_TRUE(rack->gunSelected);
  // The pivot stands at {3, 1, 4}, yet x is expected to be 0: only its height and depth count.
  EXPECT_NEAR(glm::distance(right->Position(), Vector3(0, 1, 4)), 0, 1e-4f);
  for (int i = 0; i < 600; ++i) {
    Frames();
    // The sway stays between 79.8 and 100.2 degrees.
    ASSERT_NEAR(right->Angles().y, 90, 10.2f);
  }

  rack->Start(rack->ReturnToPosition());
  Frames(30);
  EXPECT_FALSE(rack->gunSelected);
  // This is where AddWeapon had put it.
  EXPECT_NEAR(glm::distance(right->Position(), Vector3(2, 0, 10)), 0, 1e-4f);
}

}  // namespace
