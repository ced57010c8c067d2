/*
 * Checks the ranges as players meet them: what they can see and hit, how they and the zombies
 * move, and how sky, flag and lamps behave. The fixture registers the content, builds a range and
 * opens one of its two outsides. The tests then put layouts or animated objects into it and cast
 * lines against its colliders. Since places are judged by what stands in the scene, each loop
 * destroys its layout and range before the next is built.
 */
#include <gtest/gtest.h>

#include <map>

#include "catalogue/Catalogue.h"
#include "catalogue/LadderEvents.h"
#include "catalogue/Ladders.h"
#include "catalogue/RangePacks.h"
#include "content/places/Darkness.h"
#include "content/ranges/Flights.h"
#include "content/ranges/Layouts.h"
#include "content/ranges/Scenery.h"
#include "content/ranges/SetPieces.h"
#include "content/ranges/ZombieWalks.h"
#include "content/weapons/Weapons.h"
#include "engine/animation/Animation.h"
#include "engine/audio/SoundSource.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"
#include "range/NightController.h"
#include "range/targets/RangeExtrasHandler.h"
#include "range/targets/SpawnHandler.h"
#include "support/SceneTest.h"

// Registers what Resources is later asked for by path. The tests build into range_ and destroy it
// themselves when they go on to another pack.
class RangesTest : public SceneTest {
 protected:
  RangesTest() {
    Weapons::Register();
    Layouts::Register();
    Flights::Register();
    ZombieWalks::Register();
  }

  // Exactly one of the two outsides is active, since the objects of the other could block a line
  // of sight that is free in the game.
  void StandOn(int pack, bool isForMarksman) {
    range_ = Scenery::Build(pack);
    range_->Find("Yard")->SetActive(!isForMarksman);
    range_->Find("RangeExterior")->SetActive(isForMarksman);
  }

  // Somebody who stands there shows head and chest.
  static void ExpectInSight(Vector3 eye, Vector3 foot, const std::string& what) {
    for (const float height : {1.25f, 1.6f}) {
      // Ends at the body's place, where nobody stands yet, so that any hit is something in
      // between.
      const auto hit = Physics::CastLine(eye, foot + Up * height);
      EXPECT_FALSE(hit) << what << " hides behind " << hit->collider->object->Name() << " at " << hit->point.x
                        << ", " << hit->point.y << ", " << hit->point.z;
    }
  }

  // The point must carry a SpawnHandler, which tells how far its target moves. Both ends of that
  // way are checked, but not the places between them.
  static void CheckPoint(const Ref<SceneObject>& point, Vector3 eye, const std::string& what) {
    const Vector3 foot = point->Position(), way = point->Get<SpawnHandler>()->targetMoveOffset;
    ExpectInSight(eye, foot, what);
    ExpectInSight(eye, foot + way, what + " at the end of its way");
    // Allows about 26 degrees between where the point faces and where the player is.
    EXPECT_GT(glm::dot(point->ForwardDirection(), Normalised(eye - foot)), 0.9f) << what << " looks away";
    int companions = 0, hostages = 0;
    for (const auto& child : point->Children()) {
      ExpectInSight(eye, child->Position(), what + "'s " + child->Tag());
      // A comparison counts as 1 or 0 here.
      companions += child->Tag() == "Multi_Target";
      hostages += child->Tag() == "Hostage_Target";
    }
    EXPECT_EQ(companions, 2) << what;
    EXPECT_EQ(hostages, 1) << what;
  }

  static std::vector<Vector3> Tagged(const SceneObject& point, std::string_view tag) {
    std::vector<Vector3> places;
    for (const auto& child : point.Children()) {
      if (child->Tag() == tag) places.push_back(child->Position());
    }
    return places;
  }

  // All along the point's way, for whoever begins here.
  static std::vector<Vector3> WayFrom(Vector3 start, const SceneObject& point) {
    // Gives 21 places with both ends, so a way of 2 metres is looked at every 0.1 metres.
    constexpr int Steps = 20;
    std::vector<Vector3> places;
    for (int i = 0; i <= Steps; ++i) {
      places.push_back(start + point.Get<SpawnHandler>()->targetMoveOffset * (static_cast<float>(i) / Steps));
    }
    return places;
  }

  static void ExpectOutOfLine(Vector3 eye, const std::vector<Vector3>& innocents,
                              const std::vector<Vector3>& targets, const std::string& what) {
    constexpr float Body = 0.45f;  // metres
    for (const Vector3& innocent : innocents) {
      for (const Vector3& target : targets) {
        // The angle in radians times the distance is about how far the line of fire passes beside
        // the innocent. At 10 metres, 3 degrees make 0.52 metres, which is enough, and 2 degrees
        // make 0.35, which is not.
        const float angle = glm::radians(AngleBetween(innocent - eye, target - eye));
        EXPECT_GT(angle * glm::distance(innocent, eye), Body) << what;
      }
    }
  }

  // Carries an object along a clip and looks for anything in its way, this high above its path.
  static void ExpectFreeWay(Animation& mover, const std::string& clip, float above) {
    const auto& object = *mover.object;
    mover.Sample(clip, 0);
    Vector3 before = object.Position();
    const float length = mover.State(clip).Length();
    for (float time = 0.1f; time < length; time += 0.1f) {
      mover.Sample(clip, time);
      // Joins the last place to this one, so that a thin wall between two samples is found as
      // well.
      EXPECT_FALSE(Physics::CastLine(before + Up * above, object.Position() + Up * above))
          << clip << " runs into something after " << time << " s";
      before = object.Position();
    }
    mover.Sample(clip, length);
  }

  Ref<SceneObject> range_;
};

TEST_F(RangesTest, PlayersSeeAllThatMayEverStandInAnEvent) {
  for (const int pack : {1, 2}) {
    for (const bool isForMarksman : {false, true}) {
      StandOn(pack, isForMarksman);
      for (const Layouts::Layout& layout : Layouts::Of(pack)) {
        // Layouts with a negative post belong to the marksman and are seen with the other outside
        // open.
        if ((layout.post < 0) != isForMarksman) continue;
        const std::string path = Layouts::PathOf(pack, layout.name);
        const auto places = Instantiate(Resources::LoadTemplate(path));
        const auto points = places->Children();
        // The player's own place is one of these, and the rest are points for targets.
        EXPECT_EQ(points.size(), 31u) << path;
        const auto player = places->Find("SPAWNPOINT_StaticRangeCamera");
        // A camera that came enabled with the layout would draw beside the game's own.
        EXPECT_FALSE(player->Get<Camera>()->IsEnabled()) << path;
        for (const auto& point : points) {
          if (point != player) CheckPoint(point, player->Position(), path + point->Name());
        }
        DestroyNow(places);
      }
      DestroyNow(range_);
    }
  }
}

TEST_F(RangesTest, NobodyHasToShootThroughAnInnocent) {
  constexpr float Scatter = 0.02f;  // metres to each side for each metre that a shotgun's pellets fly
  for (const int pack : {1, 2}) {
    for (const Layouts::Layout& layout : Layouts::Of(pack)) {
      const auto places = Instantiate(Resources::LoadTemplate(Layouts::PathOf(pack, layout.name)));
      const Vector3 eye = places->Find("SPAWNPOINT_StaticRangeCamera")->Position();
      // Holds the targets of the point before this one, so the order of the children matters. It
      // is empty for the first, which has nobody before it.
      std::vector<Vector3> before;  // at which the player may still fire
      for (const auto& point : places->Children()) {
        if (!point->Get<SpawnHandler>()) continue;
        const std::string what = fmt::format("{}: {} of pack {}", layout.name, point->Name(), pack);
        // Throws if a point has no hostage, as the checks below would mean nothing then.
        const Vector3 captor = point->Position(), hostage = Tagged(*point, "Hostage_Target").at(0);
        const std::vector<Vector3> companions = Tagged(*point, "Multi_Target");
        // Those who appear now are compared with the places where the player may still be aiming
        // from before.
        ExpectOutOfLine(eye, {captor, hostage}, before, what + " rises in the line of fire");
        // The hostage is taken along the whole way, as it moves with its captor, while the
        // companions stay where they are.
        ExpectOutOfLine(eye, WayFrom(hostage, *point), companions, what + " hides a companion");
        if (layout.post >= 0) {
          // Pellets spread with distance, so at 10 metres the hostage has to be more than 0.25 +
          // 0.2 = 0.45 metres from the captor. The marksman's layouts are exempt.
          EXPECT_GT(glm::distance(hostage, captor), 0.25f + Scatter * glm::distance(captor, eye)) << what;
        }
        before = WayFrom(captor, *point);
        before.insert(before.end(), companions.begin(), companions.end());
      }
      DestroyNow(places);
    }
  }
}

TEST_F(RangesTest, EveryEventHasItsLayout) {
  // Has to come before the ladders are read, as it fills in the catalogue.
  BuildCatalogue();
  for (int pack = 0; pack < 3; ++pack) {
    const auto at = static_cast<size_t>(pack);
    for (const Row<Ladder> ladder : Ladders::LADDERS[pack]) {
      for (const Row<LadderEvent> event : ladder->ladderEvents) {
        if (event->rangeMode == GameMode::SideshowRange) continue;  // built by its own mechanism
        const std::string zombie = "RangePrefabs/Targets/" + RangePacks::rangeLevels[at] + "/Zombie/Zombie_" +
                                   RangePacks::rangePrefix[at] + event->eventRange;
        const bool isZombie = event->rangeMode == GameMode::Zombie;
        // Zombies have prefabs of their own, named after the level and prefix of the pack, and the
        // other events use the paths that Layouts registers.
        const std::string path = isZombie ? zombie : Layouts::PathOf(pack, event->eventRange);
        EXPECT_TRUE(Resources::LoadTemplate(path)) << ladder->ladderName << ": " << path;
      }
    }
  }
}

TEST_F(RangesTest, LampsAndTheAlarmCanBeShotFromSomewhere) {
  for (const int pack : {0, 1, 2}) {
    range_ = Scenery::Build(pack);
    std::vector<Vector3> eyes;
    for (const Layouts::Layout& layout : Layouts::Of(pack)) {
      // The marksman's posts don't count, so each lamp has to be within reach of somebody on the
      // range itself.
      if (layout.post >= 0) eyes.push_back(layout.Foot(pack) + Up * Layouts::EyeHeight);
    }
    // Pack 0 gets a single place for the eye instead of those from its layouts.
    if (pack == 0) eyes = {{0, Layouts::EyeHeight, 0.5f}};
    std::map<std::string, int> kinds;
    for (const auto& extra : FindAllTagged("RangeExtra")) {
      ++kinds[extra->Get<RangeExtrasHandler>()->GetMiscInfo()];
      EXPECT_TRUE(std::ranges::any_of(eyes,
                                      [&](Vector3 eye) {
                                        // The first thing that the line meets must be the lamp or
                                        // alarm itself. One eye that manages it is enough.
                                        const auto hit = Physics::CastLine(eye, extra->Position());
                                        return hit && hit->collider->object == extra;
                                      }))
          << "pack " << pack << ": " << extra->Position().x << ", " << extra->Position().z;
    }
    // Comparing the whole map also fails if there is an extra of any other kind.
    EXPECT_EQ(kinds, (std::map<std::string, int>{{"light", 4}, {"alarm", 1}})) << "pack " << pack;
    DestroyNow(range_);
  }
}

TEST_F(RangesTest, TheFlagRisesWhenAGustIsHeardAndRestsWithTheGame) {
  SetPieces::Register();
  StandOn(1, false);
  const auto sounds =
      Instantiate(Resources::LoadTemplate("RangePrefabs/Audio/Prefab_DefaultRange_AmbientSounds"));
  Frames(40, 0.1);  // they fade in
  const auto cloth = range_->Find("Yard/Flag")->Get<MeshRenderer>()->mesh;
  // Pairs sort by loudness first, which the comparison below makes use of.
  std::vector<std::pair<float, float>> moments;  // how loud the wind was, and how high the flag's lowest end
  for (int i = 0; i < 600; ++i) {
    Frames(1, 0.1);
    // The cloth hangs from x = 0 and away from it, so the smallest x must stay exactly there. A
    // value below 0 would be cloth on the far side of the pole.
    float nearest = 1, lowest = 0;
    for (const Mesh::Vertex& vertex : cloth->vertices) {
      nearest = std::min(nearest, vertex.position.x);
      lowest = std::min(lowest, vertex.position.y);
    }
    EXPECT_EQ(nearest, 0) << "it is fastened to its pole, and doesn't fly through it";
    float loudness = 0;
    for (const char* sound : {"Field", "Leaves"}) loudness += sounds->Find(sound)->Get<SoundSource>()->volume;
    moments.emplace_back(loudness, lowest);
  }
  // From here on the moments run from the quietest to the loudest and no longer in time.
  std::ranges::sort(moments);
  // Compares every hundredth of the 600 moments, which gives 5 steps. In each the lowest end must
  // have risen by more than 0.02, so single frames out of line with the wind matter little.
  for (size_t i = 100; i < moments.size(); i += 100) {
    EXPECT_GT(moments[i].second, moments[i - 100].second + 0.02f) << "at " << moments[i].first;
  }
  Time::scale = 0;
  // One frame passes after the pause begins, so that a last change from before it isn't counted.
  Frames();
  const std::uint32_t before = cloth->version;
  Frames(10, 0.1);
  EXPECT_EQ(cloth->version, before) << "the range would be drawn again and again";
}

TEST_F(RangesTest, NoPartOfTheSkyIsFartherThanTheEyeReaches) {
  constexpr float Reach = 150;  // metres, of whoever isn't a marksman
  for (const int pack : {1, 2}) {
    StandOn(pack, false);
    const auto sky = range_->Find("Yard/Landscape/Clouds");
    float farthest = 0;
    for (const Layouts::Layout& layout : Layouts::Of(pack)) {
      // The eye is brought into the sky's own space once, which spares converting each vertex.
      const Vector3 eye = sky->ToLocal(layout.Foot(pack) + Up * Layouts::EyeHeight);
      for (const Mesh::Vertex& vertex : sky->Get<MeshRenderer>()->mesh->vertices) {
        if (layout.post >= 0) farthest = std::max(farthest, glm::distance(vertex.position, eye));
      }
    }
    EXPECT_LT(farthest, Reach) << "pack " << pack;
    DestroyNow(range_);
  }
}

TEST_F(RangesTest, CloudsDriftOnWhenItGetsDarkButNotWhileTheGameIsPaused) {
  StandOn(1, false);
  const auto clouds = range_->Find("Yard/Landscape/Clouds")->Get<MeshRenderer>();
  const auto wayFrom = [&](Vector2 before) {
    return glm::distance(clouds->SharedMaterial()->textureOffset, before);
  };
  // Lets the clouds start before the first offset is read.
  Frames(2);
  const Vector2 first = clouds->SharedMaterial()->textureOffset;
  Frames(60);
  const float inASecond = wayFrom(first);
  EXPECT_GT(inASecond, 0);
  NightController::SetTorchState(true);
  Frames(60);
  // Two seconds have passed since the first offset, so the way must have doubled. If darkness gave
  // the clouds a fresh material, their drift would begin again and fall short.
  EXPECT_NEAR(wayFrom(first), 2 * inASecond, inASecond / 10);
  Time::scale = 0;
  Frames(60);
  // Another 60 frames without any passing of game time must add nothing.
  EXPECT_NEAR(wayFrom(first), 2 * inASecond, inASecond / 10);
  // The state is shared by the whole program, so it is put back for the tests that follow.
  NightController::SetTorchState(false);
}

TEST_F(RangesTest, CloudsNeverJumpHoweverLongTheGameGoesOn) {
  StandOn(1, false);
  const auto clouds = range_->Find("Yard/Landscape/Clouds")->Get<MeshRenderer>();
  const auto driftIn10Seconds = [&] {
    const Vector2 before = clouds->SharedMaterial()->textureOffset;
    // Moves the clock on directly, and the frame after it takes no time of its own, so each step
    // is exactly 10 seconds.
    Time::exactNow += 10;
    Frames(1, 0);
    // Offsets that wrap around still give the true step: from 0.02 to 0.97 the difference is
    // -0.95, and its fraction is 0.05.
    return glm::fract(before - clouds->SharedMaterial()->textureOffset);  // their picture comes again
  };
  Frames();
  const Vector2 first = driftIn10Seconds();
  // Covers 2000 seconds. Both a jump at a wrap and a loss of precision as time grows would make
  // some step differ from the first.
  for (int i = 0; i < 200; ++i) EXPECT_LT(glm::distance(driftIn10Seconds(), first), 1e-4f) << i;
}

TEST_F(RangesTest, LampsThatWereOffStayOffAfterAPortrait) {
  const auto sun = NewObject("Sun")->Add<Light>(), torch = NewObject("Torch")->Add<Light>();
  // Already off before the darkness, so switching on all lamps afterwards would be wrong.
  torch->SetEnabled(false);
  {
    // Lamps are off while this object lives, and the end of the block brings back the state it
    // found.
    const Darkness darkness;
    EXPECT_FALSE(sun->IsEnabled());
  }
  EXPECT_TRUE(sun->IsEnabled());
  EXPECT_FALSE(torch->IsEnabled());
}

TEST_F(RangesTest, PlayersMoveFromStageToStageAroundAllThatStandsThere) {
  BuildCatalogue();
  for (const int pack : {1, 2}) {
    StandOn(pack, false);
    const auto player = NewObject("Player");
    const auto& prefix = RangePacks::rangePrefix[static_cast<size_t>(pack)];
    const auto flights = Instantiate(
        Resources::LoadTemplate("RangePrefabs/CameraAnimations/" + prefix + "_CameraAnims"), player);
    const auto mover = flights->Get<Animation>();
    // Reads the place from the template without putting the layout into the scene, where it could
    // stand in the way.
    const auto eyeOf = [&](const std::string& layout) {
      return Resources::LoadTemplate(Layouts::PathOf(pack, layout))->Find("SPAWNPOINT_StaticRangeCamera");
    };
    const auto check = [&](const LadderEvents::Events& events) {
      // Each event is paired with the one before it, so a list with fewer than two needs no
      // flight.
      for (int i = 1; i < events.Length(); ++i) {
        const std::string from = events[i - 1]->eventRange, to = events[i]->eventRange;
        const std::string clip = prefix + from + "-" + prefix + to;
        // Leaves just this lambda, so the flights of the other ladders are still checked.
        ASSERT_TRUE(mover->Has(clip)) << clip;
        mover->Sample(clip, 0);
        EXPECT_LT(glm::distance(flights->Position(), eyeOf(from)->Position()), 0.001f) << clip;
        EXPECT_LT(AngleBetween(flights->Rotation(), eyeOf(from)->Rotation()), 0.1f) << clip;
        // Flies the path of the eye itself and stops at its end. The two checks after it rely on
        // that, and those before it on the sample at 0.
        ExpectFreeWay(*mover, clip, 0);
        EXPECT_LT(glm::distance(flights->Position(), eyeOf(to)->Position()), 0.001f) << clip;
        EXPECT_LT(AngleBetween(flights->Rotation(), eyeOf(to)->Rotation()), 0.1f) << clip;
      }
    };
    check(LadderEvents::actionSequence[pack]);
    for (const Row<Ladder> ladder : Ladders::LADDERS[pack]) {
      if (ladder->ladderNameShort == "Competition") check(ladder->ladderEvents);
    }
    DestroyNow(player);
    DestroyNow(range_);
  }
}

TEST_F(RangesTest, ZombiesFindTheirWayToThePlayer) {
  for (const int pack : {1, 2}) {
    StandOn(pack, false);
    const auto at = static_cast<size_t>(pack);
    for (const char* event : {"_01", "_02", "_03"}) {
      const std::string path = "RangePrefabs/Targets/" + RangePacks::rangeLevels[at] + "/Zombie/Zombie_" +
                               RangePacks::rangePrefix[at] + event;
      const auto zombie = Instantiate(Resources::LoadTemplate(path));
      // Read before any clip is sampled, because the clips move the whole object and its children
      // go along.
      const Vector3 player = zombie->Find("SPAWNPOINT_StaticRangeCamera")->Position();
      const auto mover = zombie->Get<Animation>();
      EXPECT_GE(mover->Names().size(), 12u) << path;
      std::vector<Vector3> ends;
      for (const std::string& clip : mover->Names()) {
        mover->Sample(clip, 0);
        // A zombie has to begin well away from the player, so that there is time to shoot it.
        EXPECT_GT(glm::distance(zombie->Position(), player), 10) << path << clip;
        ExpectFreeWay(*mover, clip, 1);
        // Height is left out, as the eye is above the zombie's feet and would make the way longer.
        const Vector3 end = zombie->Position(), way = WithY(player - end, 0);
        EXPECT_LT(glm::length(way), 4.1f) << path << clip;
        // Allows about 11 degrees between where it faces at the end and where the player is.
        EXPECT_GT(glm::dot(zombie->ForwardDirection(), Normalised(way)), 0.98f)
            << path << clip << " looks away";
        // Compares with the ends of the earlier clips, so each pair is checked once and no two
        // zombies finish in the same place.
        for (const Vector3& other : ends) {
          EXPECT_GT(glm::distance(other, end), 0.5f) << path << clip << " stands in another one";
        }
        ends.push_back(end);
      }
      DestroyNow(zombie);
    }
    DestroyNow(range_);
  }
}
