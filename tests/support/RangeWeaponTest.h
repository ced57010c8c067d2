// A test with a weapon in the player's hands, ready to fire, in a place where a test sets up what is shot at.
#pragma once

#include "catalogue/Ammunition.h"
#include "catalogue/Ratings.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponCharacteristics.h"
#include "engine/physics/BoxCollider.h"
#include "game/RangeGunHandler.h"
#include "game/SpawnedRangeHandler.h"
#include "profile/Player.h"
#include "range/RangeState.h"
#include "simulator/weapon/RangeGunState.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"
#include "support/Given.h"
#include "support/SceneTest.h"

// The weapon without anything mounted on it.
class PlainGun final : public Firing,
                       public ImpactEffects,
                       public Launchers,
                       public RangeGunSetup,
                       public Recoil,
                       public Reloading,
                       public ShotResolution,
                       public Sighting,
                       public Tracers,
                       public WeaponFeedback {
 public:
  using Reloading::sweetSpot;
  void MountItems() override {}
};

// The constructor builds the least that a gun needs to fire: a weapon row, a player, an eye with
// the camera, a range and the gun itself. Tests then add walls and clips and pull the trigger.
class RangeWeaponTest : public SceneTest {
 protected:
  RangeWeaponTest() {
    // The weapon is a member with an initialiser, so it is there before this body runs. Its
    // characteristics are filled in before anything takes it in hand.
    weapon->characteristics = Row<WeaponCharacteristics>::Make(
        WeaponCharacteristics{.ammunition = Row<Ammunition>::Make(), .weight = 1, .effectiveRange = 100});
    ActiveEquipment::TakeWeapon(weapon);
    Given(ActiveEquipment::ACTIVESCOPE) = nullptr;
    GameFlow::SetGameMode(GameMode::SimpleRange);
    for (auto* const ratings : {&Ratings::ACCURACY, &Ratings::STABILITY})
      *ratings = Array<float>::OfLength(1, 1);

    Player::SetInstance(Shared<Player>::Make());

    eye = NewObject("Eye");
    eye->Retag("MainCamera");
    range = NewObject("Range")->Add<SpawnedRangeHandler>();
    Given(RangeState::CURRENTRANGEHANDLER) = range;
    // The gun gets its sound, camera, model, animation and rounds before it becomes the current
    // gun, so the first frame below meets it complete.
    gun = NewObject("Gun")->Add<PlainGun>();
    gun->object->Add<SoundSource>();
    gun->scopeCam = eye->Add<Camera>();
    gun->Gun = NewObject("Model", gun->object);
    gun->GunAnim = gun->Gun->Add<Animation>();
    gun->Load(gun->maxMagCapacity);
    Given(RangeGunState::accuracyOffset) = 0;
    Given(RangeGunState::CURRENTGUNHANDLER) = gun;
    Frames();
  }

  // Ahead of the eye, a metre thick.
  Ref<SceneObject> AddWall(std::string_view tag, float distance, Vector3 size = {100, 100, 1}) {
    // The place is counted from the world's origin, not from the eye. A test that moves the eye
    // has to allow for that in the distance.
    const auto wall = NewObject("Wall");
    wall->Retag(tag);
    wall->SetPosition({0, 0, distance});
    wall->Add<BoxCollider>()->SetSize(size);
    return wall;
  }

  void AddClip(const std::string& name, float length = 1) {
    // A clip needs no movement here: its name and length are enough for Playing to tell that it
    // runs.
    gun->GunAnim->Add(Shared<Clip>::Make(Clip{.name = name, .length = length}));
  }

  std::string Playing() const {
    // If several clips play at once, the first in the order of Names is given; if none does, an
    // empty string.
    for (const std::string& name : gun->GunAnim->Names()) {
      if (gun->GunAnim->IsPlaying(name)) return name;
    }
    return "";
  }

  // Half a second with the finger on the trigger, unless told otherwise. Gives the rounds that were fired.
  int Pull(int frames = 30) {
    // Rounds are counted by what the magazine loses: 15 before and 12 after make 3. A reload
    // during the pull would falsify this.
    const int before = gun->ammo;
    for (int i = 0; i < frames; ++i) {
      gun->Fire();
      Frames();
    }
    // Taken before the release, so that whatever the release and the ten frames after it do to the
    // magazine stays out of the count.
    const int fired = before - gun->ammo;
    gun->HandleRelease();
    Frames(10);
    return fired;
  }

  const Row<Weapon> weapon = Row<Weapon>::Make();
  Ref<SceneObject> eye;
  Ref<SpawnedRangeHandler> range;
  Ref<PlainGun> gun;
};
