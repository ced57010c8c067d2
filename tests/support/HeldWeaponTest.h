// A test with a player's own weapon in his hands, as on a range, and with the eye that looks along it.
#pragma once

#include "catalogue/Attachment.h"
#include "catalogue/CatalogueLookups.h"
#include "catalogue/WeaponConfig.h"
#include "economy/WeaponRatings.h"
#include "engine/resources/Resources.h"
#include "game/RangeGunHandler.h"
#include "range/RangeStage.h"
#include "range/RangeState.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"
#include "support/GameTest.h"
#include "support/Given.h"
#include "support/RangeWeaponTest.h"

// Sets up a range without its scene: a new player, a range handler and a main camera. Take then
// makes the weapon active, builds its range model and starts it, and PutAway removes it, after
// which gun must not be used until the next Take.
class HeldWeaponTest : public GameTest {
 protected:
  HeldWeaponTest() {
    Player::SetInstance(Shared<Player>::Make());
    WeaponRatings::InitialiseCharactericStats(true);
    WeaponRatings::ResetCachedUpgrades();
    GameFlow::SetGameMode(GameMode::SimpleRange);
    Given(RangeStage::CURRENTRANGEFOV) = 60;
    Given(RangeState::CURRENTRANGEHANDLER) = NewObject("Range")->Add<SpawnedRangeHandler>();
    eye = NewObject("Eye");
    eye->Retag("MainCamera");
    eye->Add<Camera>();
  }

  void Take(Row<Weapon> weapon, std::string_view sight = "") {
    ActiveEquipment::TakeWeapon(weapon);
    if (!sight.empty()) {
      CatalogueLookups::FetchAttachment(sight)->itemPurchaseStatus[weapon->weaponID] = 1;
      // Changes the catalogue's own row, so a later Take of this weapon without a sight doesn't
      // clear it here.
      weapon->defaultConfig->railAttachmentNames = {"", "", "", std::string(sight), ""};
    }
    const auto held =
        Instantiate(Resources::LoadTemplate("RangeWeapons/RangeWeapon_" + weapon->shortNameOfItem),
                    {0, -100, 0}, FromAngles({0, 180, 0}));
    gun = held->Get<RangeGunHandler>();
    gun->SetEnabled(true);
    gun->Init();
    Frames(2);
  }
  void PutAway() {
    // The pivot goes separately, and first, while the gun can still be asked for it.
    if (gun->sightedPivot) DestroyNow(gun->sightedPivot);
    DestroyNow(gun->object);
  }
  float Seen() const { return eye->Get<Camera>()->fieldOfView; }
  // The 30 is half of the 60 set in the constructor, so both must change together. Magnification 1
  // gives 57 degrees, and 4 gives about 15.6.
  static float FieldFor(float magnification) {
    return 0.95f * 2 * glm::degrees(std::atan(std::tan(glm::radians(30.0f)) / magnification));
  }

  Ref<SceneObject> eye;
  Ref<RangeGunHandler> gun;
};
