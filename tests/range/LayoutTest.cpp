/*
 * Lays out events of a ladder and checks that the same event gives the same range again after
 * another was played in between. Play sets the current ladder and event, has PackHandler spawn the
 * scene and then picks up the new range. Describe turns what stands there into text that can be
 * compared. Targets and weapons come from templates registered here, so the test depends on no
 * real models.
 */
#include "engine/physics/BoxCollider.h"
#include "engine/resources/Resources.h"
#include "range/SpawnedRangeHandler.h"
#include "range_catalogue/Ladder.h"
#include "range_catalogue/LadderEvent.h"
#include "range_catalogue/Ladders.h"
#include "range_catalogue/PackHandler.h"
#include "range_weapon/RangeGunHandler.h"
#include "shell/MenuSceneHandler.h"
#include "support/GameTest.h"
#include "targets/TargetHandler.h"

namespace {

using G = GlobalControl;

// Ignores the path, so all targets have the same shape whatever kind the event asks for.
Ref<SceneObject> BuildTarget(const std::string&) {
  const auto root = NewObject();
  root->Add<Animation>();
  root->Add<TargetHandler>();
  const auto body = NewObject("Target", NewObject("TargetStrut", root));
  body->Add<BoxCollider>();
  NewObject("BodyArmour", body)->SetActive(false);
  return root;
}

class LayoutTest : public GameTest {
 protected:
  LayoutTest() {
    Resources::RegisterTemplate("RangeTargets/*", BuildTarget);
    Resources::RegisterTemplate("RangeWeapons/*", [](const std::string&) {
      const auto weapon = NewObject();
      weapon->Add<RangeGunHandler>()->SetEnabled(false);
      return weapon;
    });
  }

  void Play(Row<Ladder> ladder, int event) {
    const Row<LadderEvent> row = ladder->ladderEvents[event];
    // Written into the ladder's own row, so the index stays there after the test.
    row->eventListIndex = static_cast<float>(event);
    G::CURRENTACTIVELADDER = ladder;
    G::CURRENTACTIVEEVENT = row;
    PackHandler::SpawnScene(row, Find("/Constructor")->Get<MenuSceneHandler>());
    Frames(4);
    range = Range<SpawnedRangeHandler>();
  }

  // All that stands on the range, by name and place.
  std::string Describe() const {
    std::string all;
    for (const auto& target : range->layout.targetContainer->AllBelow()) {
      const Vector3 place = target->Position();
      // fmt prints a float with as many digits as it takes to tell it from its neighbours, so
      // equal texts mean equal places, not merely close ones.
      all += fmt::format("{} {} {} {}\n", target->Name(), place.x, place.y, place.z);
    }
    return all;
  }

  Ref<SpawnedRangeHandler> range;
};

TEST_F(LayoutTest, AnEventIsLaidOutTheSameWayTwice) {
  StartBehindTutorial();
  G::ACTIVEWEAPON = G::weapon_M9;
  Play(Ladders::ladder_Default_Pistol, 30);
  EXPECT_EQ(range->layout.liveTargets.size(), 24u);
  const std::string first = Describe();
  // An event of 10 targets between two of 24 shows that the range is really laid out anew and not
  // just left standing.
  Play(Ladders::ladder_Default_Pistol, 0);
  EXPECT_EQ(range->layout.liveTargets.size(), 10u);
  Play(Ladders::ladder_Default_Pistol, 30);
  EXPECT_EQ(Describe(), first);
}

}  // namespace
