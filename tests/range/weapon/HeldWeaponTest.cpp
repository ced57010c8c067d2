/*
 * Takes weapons from the catalogue into the player's hands and drives them frame by frame through
 * sighting, firing, cycling, reloading and zooming. Sight works as a switch between hip and eye,
 * and the tests wait a counted number of frames for a motion to end, mostly 70 for the way up.
 * Attachments, ammunition and purchases are set before Take, so that the weapon it brings has
 * them. A test that takes several weapons removes each before the next.
 */
#include "support/HeldWeaponTest.h"

#include "catalogue/AttachmentTables.h"
#include "catalogue/UpgradeTables.h"
#include "content/range_weapon/PlayersHands.h"
#include "economy/Equipping.h"
#include "engine/render/MeshRenderer.h"
#include "engine/time/Time.h"
#include "profile/WeaponConfigFiles.h"
#include "range/weapon/Sighting.h"
#include "simulator/parts/AmmoBeltHelper.h"
#include "state/PlayerSettings.h"

namespace {

TEST_F(HeldWeaponTest, EveryWeaponIsHeldRaisedAndHasWhatItsReloadNeeds) {
  for (const Row<Weapon> weapon : WeaponTables::WEAPONS) {
    if (weapon->isAlternate) continue;
    SCOPED_TRACE(weapon->shortNameOfItem);
    Take(weapon);
    const bool isIndividual = gun->reloadStyle == ReloadStyle::Individual;
    // A weapon loaded round by round needs three clips for its reload, any other just one.
    EXPECT_EQ(gun->animationReloading.size(), isIndividual ? 3u : 1u);
    EXPECT_FALSE(gun->animationFire.empty());
    EXPECT_TRUE(gun->fireSounds.fire);
    // This reads as a condition: a weapon that is cycled after its shot must have a clip for that,
    // and the others may go without.
    EXPECT_TRUE(!gun->cycleFire || !gun->chargeAnim.empty());
    EXPECT_NE(gun->fireMode, FireModes::Safe);
    gun->Sight();
    Frames(70);
    EXPECT_TRUE(gun->isSighted);
    PutAway();
  }
}

TEST_F(HeldWeaponTest, FiresAsFastAsTheCatalogueSays) {
  for (const Row<Weapon> weapon :
       {WeaponTables::weapon_AK47, WeaponTables::weapon_Vector, WeaponTables::weapon_M249}) {
    Take(weapon);
    const int before = gun->ammo;
    // Sixty frames stand for one second, with the trigger asked in each. A weapon of 600 rounds a
    // minute would have to spend 10, give or take one for where the second begins and ends.
    for (int frame = 0; frame < 60; ++frame) {
      gun->Fire();
      Frames();
    }
    EXPECT_NEAR(before - gun->ammo, static_cast<float>(weapon->characteristics->rpm) / 60, 1)
        << weapon->shortNameOfItem;
    DestroyNow(gun->object);
  }
}

// Sees the weapon as it is drawn.
struct Onlooker : Component {
  // The place at the moment of adding counts as rest, so this has to be added before anything
  // moves the weapon.
  void Wake() override { rest = Find("Z_Weapon")->LocalPosition(); }
  // The sway is visible only inside a frame, since Z_Weapon is back at its rest when the frame is
  // over. A test that looked between frames would measure nothing.
  void LateFrame() override {
    farthest = std::max(farthest, glm::distance(Find("Z_Weapon")->LocalPosition(), rest));
  }
  Vector3 rest;
  float farthest = 0;  // decimetres
};

TEST_F(HeldWeaponTest, IsThrownBackByItsShotsLessAtTheEye) {
  Take(WeaponTables::weapon_AK47);
  const auto onlooker = gun->Gun->Add<Onlooker>();
  const auto shoot = [&] {
    gun->Fire();
    gun->HandleRelease();
    Frames(20);
    // Taking the value also resets it, so that the single frame that follows is measured alone and
    // shows whether the weapon still moves.
    const float farthest = std::exchange(onlooker->farthest, 0);
    Frames();
    EXPECT_LT(onlooker->farthest, 0.01f) << "it has come to rest";
    return farthest;
  };
  const float atHip = shoot();
  gun->Sight();
  Frames(70);
  const float atEye = shoot();
  EXPECT_GT(atEye, 0);
  EXPECT_LT(atEye, atHip / 2);
}

TEST_F(HeldWeaponTest, SwingsWithThePlayersStepsAndBreathesWithHimAtTheHip) {
  Take(WeaponTables::weapon_AK47);
  const auto onlooker = gun->Gun->Add<Onlooker>();
  const auto player = Range()->playerCamera = NewObject("Player");
  const auto move = [&](float speed) {
    onlooker->farthest = 0;
    for (int frame = 0; frame < 180; ++frame) {
      player->MoveInWorld(Forward * (speed / 60));
      Frames();
    }
    EXPECT_EQ(Find("Z_Weapon")->LocalPosition(), onlooker->rest) << "that is only seen";
    return onlooker->farthest;
  };
  const float standing = move(0);
  // A jump of 30 at once is no step. Taken for one, it would be a speed of 1800 a second, and the
  // weapon would swing far more than at a stroll.
  player->MoveInWorld(Forward * 30.0f);
  const float putElsewhere = move(0), strolling = move(1), running = move(4);
  EXPECT_GT(standing, 0.01f);
  EXPECT_LT(putElsewhere, strolling);
  EXPECT_GT(strolling, standing);
  EXPECT_GT(running, 2 * strolling);
  gun->Fire();
  move(4);
  gun->Sight();
  Frames(70);
  EXPECT_LT(move(4), 1e-4f);
}

TEST_F(HeldWeaponTest, GoesToTheEyeAndBackInHalfTheTime) {
  Take(WeaponTables::weapon_M9);
  const Vector3 hip = gun->weaponPivot->Position();
  // While time stands still the way to the eye must not begin, though it has been asked for. The
  // frames counted after that are the whole way: not done after 50, done after 65.
  Time::scale = 0;  // as in a lesson
  gun->Sight();
  Frames(3);
  EXPECT_EQ(gun->weaponPivot->Position(), hip);
  Time::scale = 1;
  Frames(50);
  EXPECT_FALSE(gun->isSighted);
  Frames(15);
  EXPECT_TRUE(gun->isSighted);
  EXPECT_NEAR(glm::distance(gun->weaponPivot->Position(), gun->sightedPivot->Position()), 0, 1e-4f);
  EXPECT_NEAR(Seen(), 57, 0.01f);
  gun->Sight();
  // The way back gets 35 frames, about half of the 65 that the way up was given.
  Frames(35);
  EXPECT_FALSE(gun->isSighted);
  EXPECT_NEAR(glm::distance(gun->weaponPivot->Position(), hip), 0, 1e-4f);
  EXPECT_NEAR(Seen(), 60, 0.01f);
}

TEST_F(HeldWeaponTest, StaysAtTheEyeWhenThePlayerChangesHands) {
  Take(WeaponTables::weapon_BrenMkII);  // with sights beside its middle
  const float right = gun->weaponPivot->Position().x, sighted = gun->sightedPivot->Position().x;
  gun->Sight();
  Frames(70);
  PlayerSettings::RIGHTHANDED.Choose(false);
  // The change of hands moves the place at the hip. At the eye the weapon must stay where it is
  // and use the new place only when it is lowered.
  gun->SwitchUnsighted();
  EXPECT_NEAR(gun->weaponPivot->Position().x, sighted, 1e-4f);
  gun->Sight();
  Frames(35);
  // The hip is mirrored about the weapon's object: with the object at 0 and the right hip at 1,
  // the left one is at -1.
  EXPECT_NEAR(gun->weaponPivot->Position().x, 2 * gun->object->Position().x - right, 1e-4f);
}

TEST_F(HeldWeaponTest, IsLoweredForAReloadHoweverSoonThatComes) {
  Take(WeaponTables::weapon_M9);
  gun->Load(3);
  gun->Sight();
  // After 20 frames the weapon is still on its way up. The reload has to bring it down first, and
  // afterwards it returns to the eye without another call of Sight.
  Frames(20);
  gun->ReloadButtonTap();
  Frames(110);
  EXPECT_TRUE(gun->isReloading);
  EXPECT_FALSE(gun->isSighted);
  Frames(150);
  EXPECT_FALSE(gun->isReloading);
  EXPECT_TRUE(gun->isSighted);
}

TEST_F(HeldWeaponTest, IsCycledAndReloadedByAHandThatComesBack) {
  struct Case {
    Row<Weapon> weapon;
    const char* hand;
    float away;  // decimetres, at least
  };
  const Case cases[] = {
      {WeaponTables::weapon_M9, "Supporting", 3},      {WeaponTables::weapon_460XVR, "Supporting", 3},
      {WeaponTables::weapon_AK47, "Supporting", 3},    {WeaponTables::weapon_P90, "Supporting", 3},
      {WeaponTables::weapon_M870, "Supporting", 0.5f}, {WeaponTables::weapon_M1891, "Shooting", 1},
      {WeaponTables::weapon_AWSM, "Shooting", 0.5f},   {WeaponTables::weapon_Striker, "Supporting", 0.5f}};
  for (const auto& [weapon, name, away] : cases) {
    SCOPED_TRACE(weapon->shortNameOfItem);
    Take(weapon);
    const auto hand = gun->object->GetBelow<PlayersHands>()->object->Find(name);
    float farthest = 0;
    gun->Load(gun->maxMagCapacity - 1);
    gun->Fire();
    gun->HandleRelease();
    for (int frame = 0; frame < 450; ++frame) {
      // The first 90 frames belong to the shot and its cycling, after which the hand must be back
      // exactly. The other 360 are for the reload, and the farthest distance is taken over both.
      if (frame == 90) {
        EXPECT_EQ(hand->LocalPosition(), Zero) << "since the shot";
        gun->ReloadButtonTap();
      }
      Frames();
      farthest = std::max(farthest, glm::length(hand->LocalPosition()));
    }
    EXPECT_FALSE(gun->isReloading);
    EXPECT_GT(farthest, away);
    EXPECT_EQ(hand->LocalPosition(), Zero);
    PutAway();
  }
}

TEST_F(HeldWeaponTest, ComesBackToTheEyeHoweverFastItIsFired) {
  Take(WeaponTables::weapon_M1891);
  gun->Sight();
  Frames(70);
  // Each shot below follows as soon as the bolt is closed, perhaps before the kick has died down.
  // Anything left over from one shot would add up and show as a distance from this place.
  const Vector3 place = gun->Gun->Position();
  for (int shot = 0; shot < 3; ++shot) {
    gun->Fire();
    gun->HandleRelease();
    while (gun->isCharging) Frames();
  }
  EXPECT_EQ(gun->ammo, gun->maxMagCapacity - 3);
  Frames(30);
  EXPECT_NEAR(glm::distance(gun->Gun->Position(), place), 0, 1e-4f);
}

TEST_F(HeldWeaponTest, LeavesTheViewFreeWhileItsBoltIsWorked) {
  // The weapon must make way for the view from both states: settled at the eye after 70 frames,
  // and still rising after 10.
  for (const bool isOnItsWay : {false, true}) {
    Take(WeaponTables::weapon_M1891);
    gun->Sight();
    Frames(isOnItsWay ? 10 : 70);
    gun->Fire();
    gun->HandleRelease();
    Frames(40);
    EXPECT_TRUE(gun->isCharging);
    EXPECT_LT(gun->Gun->Position().y, gun->sightedPivot->Position().y - 0.9f);
    PutAway();
  }
}

TEST_F(HeldWeaponTest, NoHandCoversWhatIsSeenThroughAScope) {
  Take(WeaponTables::weapon_AWSM, "UTGScope");
  const auto hands = Find("Hands");
  // The first call of Sight goes to the eye and hides the hands, the second goes back to the hip
  // and shows them.
  for (const bool isAtEye : {true, false}) {
    gun->Sight();
    Frames(70);
    EXPECT_NE(hands->IsActive(), isAtEye);
  }
}

TEST_F(HeldWeaponTest, IsClosedBeforeItIsReloaded) {
  Take(WeaponTables::weapon_M870);
  const auto pump = Find("Z_Slide_Range");
  const Vector3 closed = pump->LocalPosition();
  gun->Fire();
  gun->HandleRelease();
  // By now the pump has left its closed place, so the reload is asked for in the middle of the
  // cycling. Without waiting for the pump it could leave it open.
  Frames(18);
  EXPECT_NE(pump->LocalPosition(), closed);
  gun->ReloadButtonTap();
  Frames(300);
  EXPECT_EQ(pump->LocalPosition(), closed);
}

TEST_F(HeldWeaponTest, GoesDownBehindTheWayUp) {
  Take(WeaponTables::weapon_M9);
  for (int i = 0; i < 2; ++i) {  // as a replay may ask a frame too early
    // The second call comes 30 frames after the first, while the weapon is still rising. It must
    // neither be lost nor turn the weapon round: the way up is finished first, and only then does
    // the weapon go down.
    gun->Start(gun->Sight(true));
    Frames(30);
  }
  Frames(10);
  EXPECT_TRUE(gun->isSighted);
  Frames(40);
  EXPECT_FALSE(gun->isSighted);
}

TEST_F(HeldWeaponTest, ZoomsThroughItsScopeAndAimsAsBeforeAfterwards) {
  Take(WeaponTables::weapon_AWSM, "UTGScope");
  struct Step {
    const char* shown;
    float magnification, control;
  };
  std::vector<float> reticles;
  // At the last two steps the control is 1 / (4 * log2(magnification)): 8 gives 4 * 3 = 12 and so
  // 1/12, and 5 gives about 1/9.3.
  const Step steps[] = {{"12", 5, 1}, {"8", 8, 1 / 12.0f}, {"5", 5, 1 / (4 * std::log2(5.0f))}};
  for (const auto& [shown, magnification, control] : steps) {
    EXPECT_EQ(gun->CycleZoomLevel(), shown);
    Frames(70);
    EXPECT_NEAR(Seen(), FieldFor(magnification), 0.01f);
    EXPECT_NEAR(Sighting::CONTROLMULTIPLIER, control, 1e-4f);
    // What the camera sees grows with the tangent of half its field. The reticle's scale divided
    // by it is the share of the picture that the reticle fills, whatever the zoom.
    const float picture = std::tan(glm::radians(gun->gunCam->fieldOfView) / 2);
    reticles.push_back(gun->reflexReticle->LocalScale().x / picture);
  }
  EXPECT_NEAR(reticles.front() / reticles.back(), 1, 0.01f) << "it fills the scope at every step";
  for (const float control : {1.0f, steps[2].control}) {  // at the hip, and back at the eye
    gun->Sight();
    Frames(70);
    EXPECT_NEAR(Sighting::CONTROLMULTIPLIER, control, 1e-4f);
  }
  gun->CycleZoomLevel();
  // No frame has passed since the call, so the view must still be that of magnification 5. A jump
  // to another field before the way down would show here.
  EXPECT_NEAR(Seen(), FieldFor(5), 0.01f) << "it goes down from what is seen";
  Frames(70);
  EXPECT_FALSE(gun->isSighted);
  EXPECT_EQ(Sighting::CONTROLMULTIPLIER, 1);
  EXPECT_NEAR(Seen(), 60, 0.01f);
}

TEST_F(HeldWeaponTest, TrailsBehindTheView) {
  Take(WeaponTables::weapon_M9);
  eye->SetAngles({3, 6, 0});  // down and to the right
  Frames();
  // The weapon's barrel points along -Forward of its pivot. Its direction is turned into the
  // camera's coordinates, where a weapon that lags behind a turn down and to the right points up
  // and to the left.
  const Vector3 muzzle =
      gun->gunCam->object->ToLocal(gun->gunCam->object->Position() + gun->weaponPivot->Rotation() * -Forward);
  EXPECT_LT(muzzle.x, 0);
  EXPECT_GT(muzzle.y, 0);
  Frames(120);
  EXPECT_LT(AngleBetween(gun->weaponPivot->Rotation(), NoTurn), 0.1f);
}

TEST_F(HeldWeaponTest, ASniperScopeComesToTheEyeOfWhoLooksAbout) {
  Take(WeaponTables::weapon_AWSM, "UTGScope");
  gun->Sight();
  for (int frame = 0; frame < 12; ++frame) {
    // The view turns half a degree before each long frame, so the place to reach keeps moving. The
    // weapon must still arrive and end up in line with it, not with where it was at the start.
    eye->SetAngles({0, 0.5f * static_cast<float>(frame), 0});
    Frames(1, 0.1);
  }
  ASSERT_TRUE(gun->isSighted);
  EXPECT_LT(AngleBetween(gun->weaponPivot->Rotation(), gun->sightedPivot->Rotation()), 0.01f);
}

TEST_F(HeldWeaponTest, TheBeltEndsWithItsLastRounds) {
  Take(WeaponTables::weapon_M249);
  const auto belt = gun->controller_AmmoBelt;
  ASSERT_TRUE(belt);
  ASSERT_EQ(belt->beltAmmo.size(), 10u);
  const auto isShown = [&](size_t round) {
    return belt->beltAmmo[round]->GetBelow<MeshRenderer>()->IsEnabled();
  };
  // Three rounds fill the last three of the ten places, from 10 - 3 = 7 on, so 6 is the last one
  // hidden.
  gun->SetAmmo(3);
  EXPECT_FALSE(isShown(6));
  EXPECT_TRUE(isShown(7));
  gun->Start(gun->Reload());
  Frames(400);
  EXPECT_EQ(gun->ammo, gun->maxMagCapacity);
  EXPECT_TRUE(isShown(0));
}

TEST_F(HeldWeaponTest, HitsHarderWithStrongerAmmunition) {
  Take(WeaponTables::weapon_M9);
  const float usual = gun->bulletDamage;
  DestroyNow(gun->object);
  Equipping::EquipAmmo(UpgradeTables::attributeUpgrade_Overpressure);
  // The choice of ammunition is saved before the weapon is taken again, so that the second one is
  // built with it.
  StorageManager::saveConfig(WeaponConfigFiles::ConfigFile(*WeaponTables::weapon_M9));
  Take(WeaponTables::weapon_M9);
  EXPECT_GT(gun->bulletDamage, usual);
}

TEST_F(HeldWeaponTest, IsSteadiedByWhatIsMountedOnIt) {
  const Row<Weapon> weapon = WeaponTables::weapon_M9;
  const Row<Attachment> suppressor = AttachmentTables::attachment_SMGSuppressor;
  suppressor->itemPurchaseStatus[weapon->weaponID] = 1;
  std::vector<float> spreads;
  // The first round mounts nothing and gives the spread to compare with. Only the name in the
  // second place changes.
  for (const std::string& mounted : {std::string(), suppressor->shortNameOfItem}) {
    weapon->defaultConfig->railAttachmentNames = {"", mounted, "", "", ""};
    Take(weapon);
    gun->BallisticRecoil();
    spreads.push_back(gun->currentBallisticSpread);
    PutAway();
  }
  EXPECT_LT(spreads[1], spreads[0]);
}

TEST_F(HeldWeaponTest, HasTheRoundsOfTheMagazineThatIsFitted) {
  // The drum must be both bought for this weapon and named in its config before the weapon is
  // taken.
  AttachmentTables::attachment_Drum556->itemPurchaseStatus[WeaponTables::weapon_G36K->weaponID] = 1;
  WeaponTables::weapon_G36K->defaultConfig->railAttachmentNames = {"", "", "Drum556", "", ""};
  Take(WeaponTables::weapon_G36K);
  EXPECT_EQ(gun->ammo, 100);
}

TEST_F(HeldWeaponTest, IsHeardThroughItsSuppressor) {
  const Row<Weapon> weapon = WeaponTables::weapon_M9;
  const Row<Attachment> suppressor = AttachmentTables::attachment_SMGSuppressor;
  suppressor->itemPurchaseStatus[weapon->weaponID] = 1;
  weapon->defaultConfig->railAttachmentNames = {"", suppressor->shortNameOfItem, "", "", ""};
  Take(weapon);
  gun->Fire();
  // The sound follows from the ammunition: a strength of 2 asks for Audio/Supressor_2.
  const int strength = weapon->characteristics->ammunition->SuppressorStrength();
  EXPECT_EQ(gun->object->Get<SoundSource>()->Held(),
            Resources::Load<Sound>(fmt::format("Audio/Supressor_{}", strength)));
}

TEST_F(HeldWeaponTest, FiresTheLauncherUnderItsBarrel) {
  CatalogueLookups::FetchAttachment("M203")->itemPurchaseStatus[WeaponTables::weapon_SCARH->weaponID] = 1;
  WeaponTables::weapon_SCARH->defaultConfig->railAttachmentNames = {"", "", "", "", "M203"};
  Take(WeaponTables::weapon_SCARH);
  Frames(5);
  ASSERT_TRUE(gun->CheckIfLauncher());
  // Three calls make only two shots. The first leaves one grenade, the second loads and keeps the
  // count at 1, and the third fires the last. The frames in between let each action end.
  for (const int left : {1, 1, 0}) {  // it is loaded in between
    gun->FireGrenade();
    EXPECT_EQ(gun->grenadeCount, left);
    Frames(300);
  }
  EXPECT_EQ(Range()->run.totalShotsFired, 2);
}

TEST_F(HeldWeaponTest, ShowsTheM3sPartsForRanges) {
  Take(WeaponTables::weapon_M3);
  EXPECT_FALSE(Find("Z_Bolt"));
  EXPECT_TRUE(Find("Z_Bolt_Range"));
  EXPECT_NEAR(Find("Z_EjectionCover")->Angles().z, Find("Z_EjectionCoverMaxRot")->Angles().z, 0.1f);
}

}  // namespace
