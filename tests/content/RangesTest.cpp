#include <gtest/gtest.h>

#include "content/ranges/Layouts.h"
#include "content/ranges/Scenery.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/resources/Resources.h"
#include "support/SceneTest.h"
#include "targets/SpawnHandler.h"

class RangesTest : public SceneTest {
 protected:
  RangesTest() { Layouts::Register(); }

  void StandOn(int pack, bool isForMarksman) {
    range_ = Scenery::Build(pack);
    range_->Find("Yard")->SetActive(!isForMarksman);
    range_->Find("RangeExterior")->SetActive(isForMarksman);
  }

  // Somebody who stands there shows head and chest.
  static void ExpectInSight(Vector3 eye, Vector3 foot, const std::string& what) {
    for (const float height : {1.25f, 1.6f}) {
      const auto hit = Physics::CastLine(eye, foot + Up * height);
      EXPECT_FALSE(hit) << what << " hides behind " << hit->collider->object->Name() << " at " << hit->point.x
                        << ", " << hit->point.y << ", " << hit->point.z;
    }
  }

  static void CheckPoint(const Ref<SceneObject>& point, Vector3 eye, const std::string& what) {
    const Vector3 foot = point->Position(), way = point->Get<SpawnHandler>()->targetMoveOffset;
    ExpectInSight(eye, foot, what);
    ExpectInSight(eye, foot + way, what + " at the end of its way");
    EXPECT_GT(glm::dot(point->ForwardDirection(), Normalised(eye - foot)), 0.9f) << what << " looks away";
    int companions = 0, hostages = 0;
    for (const auto& child : point->Children()) {
      ExpectInSight(eye, child->Position(), what + "'s " + child->Tag());
      companions += child->Tag() == "Multi_Target";
      hostages += child->Tag() == "Hostage_Target";
    }
    EXPECT_EQ(companions, 2) << what;
    EXPECT_EQ(hostages, 1) << what;
  }

  Ref<SceneObject> range_;
};

TEST_F(RangesTest, PlayersSeeAllThatMayEverStandInAnEvent) {
  for (const int pack : {1, 2}) {
    for (const bool isForMarksman : {false, true}) {
      StandOn(pack, isForMarksman);
      for (const Layouts::Layout& layout : Layouts::Of(pack)) {
        if ((layout.post < 0) != isForMarksman) continue;
        const std::string path = Layouts::PathOf(pack, layout);
        const auto places = Instantiate(Resources::LoadTemplate(path));
        const auto points = places->ChildrenByName();
        EXPECT_EQ(points.size(), 31u) << path;
        const auto player = places->Find("SPAWNPOINT_StaticRangeCamera");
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
