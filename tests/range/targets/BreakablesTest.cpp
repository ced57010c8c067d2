// Things that break, paper that waves, and lamps that go out.
#include "catalogue/Ammunition.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponCharacteristics.h"
#include "range/RangeScenery.h"
#include "range/replays/Recording.h"
#include "range/targets/DestructableHandler.h"
#include "range/targets/PaperTargetHandler.h"
#include "range/targets/RangeExtrasHandler.h"
#include "range/targets/TargetTest.h"
#include "range/targets/ZombieHandler.h"
#include "simulator/weapon/RangeGunState.h"
#include "state/ActiveEquipment.h"
#include "support/Given.h"

namespace {

class BreakablesTest : public TargetTest {
 protected:
  // A frame passes before the handler is handed out, so what a test sets on it, such as its
  // health, is set after that first frame.
  static Ref<DestructableHandler> PutFruit(const std::string& kind) {
    const auto fruit =
        Instantiate(Resources::LoadTemplate("RangeTargets/Destruction/Destructible_" + kind + "_Prefab"));
    Frames();
    return fruit->Get<DestructableHandler>();
  }
  static int Lying() {
    // The container may not exist while nothing has broken, which counts as nothing lying about.
    const auto container = Find("/DestructableGibContainer");
    return container ? container->ChildCount() : 0;
  }
};

TEST_F(BreakablesTest, BreaksWhenItTakesMoreThanItHas) {
  const auto melon = PutFruit("Watermelon");
  // Damage returns what was taken. Two shots of 50 use up the 100 exactly and the melon is still
  // whole; only the third, which finds nothing left, returns 0 and breaks it.
  melon->health = 100;
  EXPECT_EQ(melon->Damage(50, Zero), 50);
  EXPECT_EQ(melon->Damage(50, Zero), 50);
  EXPECT_EQ(range->run.rangeTarget_DestructableHit, 0);
  EXPECT_EQ(melon->Damage(50, Zero), 0);
  EXPECT_EQ(range->run.rangeTarget_DestructableHit, 1);
  // At least numberOfGibs pieces; other things may lie in the container with them. All are gone
  // shortly after deathTime.
  EXPECT_GT(Lying(), melon->numberOfGibs - 1);
  Pass(melon->deathTime + 0.1f);
  EXPECT_EQ(Lying(), 0);
}

TEST_F(BreakablesTest, OnlyFruitThatThePlayerBreaksCountsAsFruit) {
  const struct {
    const char* kind;
    bool falls, isReplay;
    // The expected numbers are the player's fruit, the things hit and the things destroyed without
    // a hit. An apple shot in a replay counts as hit but not as fruit, a bottle is no fruit, and
    // an apple that breaks by falling counts only as destroyed.
    int fruit, hit, fallen;
  } cases[] = {{"Apple", false, true, 0, 1, 0},
               {"Apple", false, false, 1, 1, 0},
               {"BeerBottle", false, false, 0, 1, 0},
               {"Apple", true, false, 0, 0, 1}};
  for (const auto& [kind, falls, isReplay, fruit, hit, fallen] : cases) {
    Given(Recording::PLAYBACK_isPlayback) = isReplay;
    // This count belongs to the player and outlives the run, so clearing the run on the next line
    // would not clear it.
    Player::Instance()->fruitDestroyed = 0;
    range->run = {};
    const auto thing = PutFruit(kind);
    thing->destroyOnCollision = falls;
    // Both arms must have the same type, hence the cast to void. The 1000 are meant to break it
    // with one shot.
    falls ? thing->ContactBegan({}) : void(thing->Damage(1000, Zero));
    EXPECT_EQ(Player::Instance()->fruitDestroyed, fruit) << kind;
    EXPECT_EQ(range->run.rangeTarget_DestructableHit, hit) << kind;
    EXPECT_EQ(range->run.rangeTarget_DestructableDestroyed, fallen) << kind;
  }
}

TEST_F(BreakablesTest, ALegComesOffAndTheSecondFellsTheZombie) {
  Given(RangeGunState::CURRENT_AMMO_DAMAGE) = 100;
  const auto zombie = Raise("RangeTargets/Default/Target_Default_Zombie_1");
  zombie->maxDamage = 200;
  std::vector<Ref<DestructableHandler>> limbs;
  for (const auto& part : zombie->object->GetAllBelow<DestructableHandler>()) {
    // Other parts, such as the head, have the same handler and act differently when hit, so the
    // role decides.
    if (part->role == DestructableHandler::Role::Limb) limbs.push_back(part);
  }
  ASSERT_GE(limbs.size(), 2u);
  limbs[0]->Hit(Zero);
  EXPECT_TRUE(zombie->isReady);
  EXPECT_EQ(Lying(), 1);
  ASSERT_FALSE(limbs[0]->wounds.empty());
  for (const auto& wound : limbs[0]->wounds) EXPECT_TRUE(wound->IsActive());
  limbs[1]->Hit(Zero);
  EXPECT_FALSE(zombie->isReady);
}

TEST_F(BreakablesTest, ALegThatComesOffFallsOver) {
  const auto ground = NewObject("Ground")->Add<BoxCollider>();
  ground->SetSize({50, 1, 50});
  // The box is 1 high and its centre is half of that below zero, so its upper side lies at height
  // 0.
  ground->SetCentre({0, -0.5f, 0});
  Given(RangeGunState::CURRENT_AMMO_DAMAGE) = 100;
  const auto zombie = Raise("RangeTargets/Default/Target_Default_Zombie_1");
  const auto leg = zombie->object->Find("TargetStrut/Target/Leg_1");
  // The collider's centre is given in the leg's own space, while Hit takes a place in the world.
  leg->Get<DestructableHandler>()->Hit(leg->ToWorld(leg->Get<BoxCollider>()->Centre()));
  Pass(4);
  // The height of the up direction is the cosine of the tilt: below 0.5 the leg leans more than 60
  // degrees from upright.
  EXPECT_LT(leg->UpDirection().y, 0.5f);
}

TEST_F(BreakablesTest, AShotThroughTheHeadFellsTheTargetAndLeavesItOn) {
  const auto zombie = Raise("RangeTargets/Default/Target_Default_Zombie_1");
  range->layout.liveTargets = {zombie};
  // The collider's ID is paired with 0, the zombie's place in liveTargets, so the two lists must
  // be set together.
  range->layout.liveTargetsID = {{zombie->mainCollider->id, 0}};
  const auto head = zombie->object->Find("TargetStrut/Target/Head");
  head->Get<DestructableHandler>()->Hit(head->Position());
  EXPECT_FALSE(zombie->isReady);
  EXPECT_EQ(Lying(), 0);
}

TEST_F(BreakablesTest, HolesStayOnTheWavingSheetAndTheOldestIsUsedAgain) {
  const auto weapon = Row<Weapon>::Make();
  weapon->characteristics = Row<WeaponCharacteristics>::Make(
      WeaponCharacteristics{.ammunition = Row<Ammunition>::Make(Ammunition{.diameter = 5.56f})});
  // The weapon in hand comes first, since its ammunition has the diameter for which the size of
  // the hole is checked below.
  ActiveEquipment::TakeWeapon(weapon);
  const auto paper = Put("RangeTargets/Target_Clamp")->object->Get<PaperTargetHandler>();
  const Vector3 middle = paper->intCloth->object->Position();
  const auto isUsed = [](const Ref<SceneObject>& hole) { return hole->IsActive(); };
  paper->AttachDecal(middle + Vector3(0.1f, -0.2f, 0));
  paper->AttachDecal(middle);
  EXPECT_EQ(std::ranges::count_if(paper->decals, isUsed), 2);
  EXPECT_NEAR(paper->decals[0]->LocalScale().x, 0.656f, 1e-3f);
  for (int i = 0; i < 20; ++i) {
    Frames();
    // The sheet moves, so the hole may stray a little from where it was made, but it must not be
    // left behind.
    EXPECT_LT(glm::distance(paper->decals[0]->Position(), middle + Vector3(0.1f, -0.2f, 0)), 0.2f);
  }
  // Two holes are in use, and this loop makes one more than there are free. With 10 decals it
  // would run 9 times: 8 calls fill the rest and the ninth takes the first again. That hole then
  // moves from the right of the middle to its left, which the next check sees.
  for (size_t i = 2; i <= paper->decals.size(); ++i) paper->AttachDecal(middle + Vector3(-0.1f, 0, 0));
  Frames();
  EXPECT_LT(paper->decals[0]->Position().x, middle.x) << "the first one again";
  paper->ResetTarget();
  EXPECT_EQ(std::ranges::count_if(paper->decals, isUsed), 0);
}

TEST_F(BreakablesTest, ALampGoesOutAtItsLastHitAndComesBack) {
  const auto lamp = NewObject("Lamp")->Add<RangeExtrasHandler>();
  const auto glow = NewObject("Glow");
  lamp->extraDisable = {glow};
  lamp->hitsBeforeDisable = 2;
  lamp->Hit();
  EXPECT_TRUE(lamp->object->IsActive());
  lamp->Hit();
  // Neither the lamp nor the glow may be left on: one of them would make the whole condition true.
  EXPECT_FALSE(lamp->object->IsActive() || glow->IsActive());
  lamp->Reset();
  EXPECT_TRUE(lamp->object->IsActive() && glow->IsActive());
  // Reset must clear the count as well. If the two earlier hits still counted, this one would put
  // the lamp out.
  lamp->Hit();
  EXPECT_TRUE(lamp->object->IsActive()) << "counted from the beginning";
}

TEST_F(BreakablesTest, AZombieStumblesAndFindsItsPaceAgain) {
  const auto walker = NewObject("Walker")->Add<ZombieHandler>();
  walker->zombieAnimationSpeed = 3;
  const auto paths = walker->object->Add<Animation>();
  for (const char* name : {"Path1", "Path2"}) {
    paths->Add(Shared<Clip>::Make(Clip{.name = name, .length = 9}));
  }
  paths->Play("Path2");
  // The same message is sent each time and switches between the two speeds: 0.85 for the stumble,
  // then the zombie's own 3, then 0.85 again. Path1 is not playing and keeps its speed of 1.
  for (const float speed : {0.85f, 3.0f, 0.85f}) {
    walker->object->Send("ChangeAnimSpeed", 0.0f);
    EXPECT_EQ(paths->State("Path2").speed, speed);
    EXPECT_EQ(paths->State("Path1").speed, 1);
  }
}

}  // namespace
