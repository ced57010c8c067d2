// Targets as the range puts them up, hits them and lets them drop.
#include "range/targets/TargetTest.h"

#include "catalogue/RangePacks.h"
#include "device/AudioHandler.h"
#include "range/weapon/HitSurface.h"
#include "state/RangeRunState.h"

namespace {

constexpr const char *Hostile = "RangeTargets/Default/Target_Default_Wendle",
                     *Civilian = "RangeTargets/Default/Target_Default_Civilian",
                     *Zombie = "RangeTargets/Default/Target_Default_Zombie_1";

TEST_F(TargetTest, EveryKindHasWhatTheGameLooksFor) {
  for (const int pack : {0, 1, 2}) {
    for (int type = 0; type <= static_cast<int>(TargetType::Circle); ++type) {
      const std::string path = RangePacks::GetPrefabToSpawn(pack, static_cast<TargetType>(type));
      // An empty path means that the pack has no target of this type.
      if (path.empty()) continue;
      const auto target = Resources::LoadTemplate(path);
      ASSERT_TRUE(target) << path;
      EXPECT_TRUE(target->Get<TargetHandler>()->targetCentre) << path;
      const auto body = target->Find("TargetStrut/Target");
      ASSERT_TRUE(body && body->Get<BoxCollider>()) << path;
      const auto clips = target->Get<Animation>();
      // For these the clips, the muzzle and the indicator are not asked for, but the centre and
      // the box above are.
      if (path.find("Clamp") != path.npos) continue;  // paper that always hangs there
      for (const char* clip : {"PopUp", "PopDown", "TakeHit"}) EXPECT_GT(clips->State(clip).Length(), 0.1f);
      EXPECT_TRUE(body->Find("Muzzle_Transform") && body->Find("Indicator_Transform")) << path;
    }
  }
  // Loading can complain in the log without failing, so the log is searched as well.
  EXPECT_FALSE(Logged("there is no"));
}

TEST_F(TargetTest, TakesWhatItHasLeftAndFallsAtOnce) {
  const auto target = Raise(Hostile);
  EXPECT_EQ(target->Damage(10, Zero), 10);
  EXPECT_TRUE(target->isReady);
  // The target can take 25. After the first 10 there are 15 left, and that is all it takes of the
  // 30.
  EXPECT_EQ(target->Damage(30, Zero), 15);
  EXPECT_FALSE(target->isReady) << "before the shot's next pellet";
  const int score = range->run.runningScore;
  EXPECT_EQ(target->Damage(30, Zero), 0);
  // It takes nothing more once it has fallen, but a late pellet of the same shot still brings a
  // few points.
  EXPECT_EQ(range->run.runningScore, score + 5) << "a fifth of its 25 points";
  // The object stays active while it drops and is switched off afterwards. The two counters must
  // show one target, although it was hit three times.
  Pass(0.6f);
  EXPECT_FALSE(target->object->IsActive());
  EXPECT_EQ(RangeRunState::counters.RANGETARGETSHIT, 1);
  EXPECT_EQ(RangeRunState::counters.RANGETARGETSDROPPED, 1);
}

TEST_F(TargetTest, OnlyAShotThatFellsItScores) {
  const struct {
    const char* path;
    bool isShot;
    int hit, dropped;
  } cases[] = {{Hostile, true, 1, 1}, {Hostile, false, 0, 1}, {Civilian, true, 0, 0}};
  for (const auto& [path, isShot, hit, dropped] : cases) {
    // The counters, the score and the streak are set anew for each case, because a scoring hit
    // changes them for the next.
    RangeRunState::BeginCounting();
    range->run.runningScore = 0;
    range->run.currentStreak = 7;
    const auto target = Raise(path);
    // One point of damage is enough to fell a civilian, and that counts neither as hit nor as
    // dropped. The casts give both arms the type void.
    isShot ? void(target->Damage(path == Civilian ? 1 : 25, Zero)) : target->TargetDrop();
    EXPECT_FALSE(target->isReady) << path;
    EXPECT_EQ(RangeRunState::counters.RANGETARGETSHIT, hit) << path;
    EXPECT_EQ(RangeRunState::counters.RANGETARGETSDROPPED, dropped) << path;
    // The figures in these tests fit 5 percent more for each hit in the streak, rounded: 7 make 25
    // into 33.75, so 34.
    EXPECT_EQ(range->run.runningScore, hit * 34) << "25 points with a streak of 7";
  }
}

TEST_F(TargetTest, AStreakMakesItWorthMoreInWholePoints) {
  range->run.currentStreak = 4;
  Raise(Hostile)->Damage(25, Zero);
  // With a streak of 4 the 25 points grow by a fifth, to exactly 30.
  EXPECT_EQ(range->run.runningScore, 30);
}

TEST_F(TargetTest, ASecondLimbFellsIt) {
  const auto target = Raise(Hostile);
  // Limbs are counted apart from damage: the first leaves the target up although no Damage was
  // dealt, and the second fells it and counts as an ordinary hit.
  target->LimbHit();
  EXPECT_TRUE(target->isReady);
  target->LimbHit();
  EXPECT_FALSE(target->isReady);
  EXPECT_EQ(RangeRunState::counters.RANGETARGETSHIT, 1);
}

TEST_F(TargetTest, MovesToItsEndAndDoesThereWhatItShall) {
  const struct {
    TargetMoveType atEnd;
    float afterThree;  // seconds, at a metre a second over a way of two metres
    bool isUp;
    int frames = 150;
  } cases[] = {{TargetMoveType::PingPong, 1, true},
               {TargetMoveType::PingPong, 1, true, 11},
               {TargetMoveType::Stop, 2, true},
               {TargetMoveType::Drop, 2, false}};
  for (const auto& [atEnd, afterThree, isUp, frames] : cases) {
    const auto target = Put(Hostile);
    target->targetHasMovement = true;
    target->targetMoveOffset = {2, 0, 0};
    target->targetMovementEndAction = atEnd;
    target->TargetPopup();
    // Three seconds in all, whatever the number of frames. PingPong needs two for the way out and
    // is halfway back in the third.
    Frames(frames, 3.0 / frames);
    EXPECT_NEAR(target->object->Position().x, afterThree, 0.1f) << static_cast<int>(atEnd);
    EXPECT_EQ(target->isReady, isUp) << static_cast<int>(atEnd);
  }
}

TEST_F(TargetTest, AHostageStaysUpWhenItsCaptorFallsAndIsSavedOnce) {
  const auto captor = Put(Hostile), hostage = Put(Civilian);
  hostage->object->Rename("Hostage");
  captor->hostageTargetName = "Hostage";
  captor->TargetPopup(hostage->object);
  // The captor is raised first and the hostage second, with a place beside and behind him; the
  // hostage then hangs below the captor's object and moves with it.
  hostage->TargetPopup(captor->object, Vector3(0.45f, 0, 0.25f));
  EXPECT_EQ(hostage->object->Parent(), captor->object);
  captor->Damage(25, Zero);
  Pass(1);
  EXPECT_FALSE(captor->object->IsActive());
  EXPECT_TRUE(hostage->object->IsActive() && hostage->isReady);

  range->run.runningScore = 0;
  range->run.currentStreak = 7;
  // Two shots may both start the rescue before the hostage is gone, so it is started twice here.
  // The points must come once: 150 with 35 percent more is 202.5, rounded to 203.
  for (int i = 0; i < 2; ++i) hostage->Start(hostage->HostageTargetDrop(captor->object, Zero));
  EXPECT_EQ(range->run.runningScore, 203) << "150 points with a streak of 7";
  Pass(2);
  EXPECT_FALSE(hostage->object->IsActive());
}

TEST_F(TargetTest, ShootsBackUntilItFalls) {
  const auto target = Put(Hostile);
  target->isShootyTarget = true;
  target->shootDelay = 2;
  target->TargetPopup();
  // The checks lie just before and just after the first shot, due at 2 seconds. Each shot costs
  // the player 25.
  Pass(1.9f);
  EXPECT_EQ(range->run.playerHealth, 100);
  Pass(0.2f);
  EXPECT_EQ(range->run.playerHealth, 75);
  Pass(2.1f);
  EXPECT_EQ(range->run.playerHealth, 50);
  Pass(1.9f);
  // Drops at 6.1 seconds, after two shots and before a third, which must not come any more.
  target->TargetDrop();
  Pass(1);
  EXPECT_EQ(range->run.playerHealth, 50);
}

TEST_F(TargetTest, AreHitAsWhatTheyAreMadeOf) {
  const std::pair<const char*, HitSurface> cases[] = {{"RangeTargets/Target_Precision", HitSurface::Metal},
                                                      {"RangeTargets/Target_Clamp2", HitSurface::Paper},
                                                      {Hostile, HitSurface::Cloth}};
  // The surface is read from the body under the strut, where shots land, not from the root of the
  // target.
  for (const auto& [path, surface] : cases) {
    EXPECT_EQ(SurfaceOf(*Put(path)->object->Find("TargetStrut/Target")), surface) << path;
  }
}

TEST_F(TargetTest, TheDeadAreSilent) {
  GameFlow::SetGameMode(GameMode::Zombie);
  AudioHandler::InitAudoSourcePool();
  container->Add<Animation>();  // on their way
  std::vector<Ref<TargetHandler>> zombies;
  // The groans come at random times, so a single zombie might happen to be quiet; with twenty, one
  // that was not silenced would very likely be heard.
  for (int i = 0; i < 20; ++i) zombies.push_back(Raise(Zombie));  // each groans when it likes
  Pass(0.1f);
  for (const auto& zombie : zombies) zombie->TargetDrop();
  Pass(0.5f);
  // Read half a second after the drop, so that the sounds of falling are not counted. From then on
  // the place in the pool of audio sources must not move.
  const int sounds = AudioHandler::audioSourcesIndex;
  Pass(5);
  EXPECT_EQ(AudioHandler::audioSourcesIndex, sounds);
}

// It hurts twice a second: near the player, or at the end of its path.
TEST_F(TargetTest, ZombiesClawWhoeverIsNear) {
  GameFlow::SetGameMode(GameMode::Zombie);
  const auto walker = NewObject("Walker", container)->Add<Animation>();
  // The path takes 3 seconds. At 2.8 the zombie is still walking and far off, so it does no harm;
  // at 4.1 it has stood at the end for just over a second and cost the player 10.
  walker->Add(Shared<Clip>::Make(Clip{.name = "Path", .length = 3}));
  const auto zombie = Put(Zombie);
  zombie->object->SetParent(walker->object);
  walker->Play("Path");
  zombie->TargetPopup();
  Pass(2.8f);
  EXPECT_EQ(range->run.playerHealth, 100);
  Pass(1.3f);
  EXPECT_EQ(range->run.playerHealth, 90) << "it has arrived";
  // Starting the path again takes away the first reason to claw, that it has arrived, so the next
  // loss can only come from being near.
  walker->Play("Path");
  zombie->object->SetPosition({0, 0, 2});
  Pass(1);
  EXPECT_EQ(range->run.playerHealth, 80) << "it is near";
  zombie->TargetDrop();
  // The walk belongs to the parent object, not to the zombie. It has to stop in the same call, or
  // the falling body would be carried on along the path.
  EXPECT_FALSE(walker->IsPlaying());
  Pass(1);
  EXPECT_EQ(range->run.playerHealth, 80);
}

}  // namespace
