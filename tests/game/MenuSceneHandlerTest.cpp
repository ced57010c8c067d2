/*
 * Drives the handler that brings in a range, the player's rig and the gun, inside a started game
 * whose prefabs are replaced by small templates. Choose asks for a range and lets the frames pass
 * that it needs. The tests then call InitRange or SpawnGun and read the outcome from the handler
 * and from the static fields of RangeStage. Those statics outlive a single call, so the order of
 * calls within a test matters.
 */
#include "game/MenuSceneHandler.h"

#include "catalogue/LadderEvents.h"
#include "catalogue/Ladders.h"
#include "engine/platform/Device.h"
#include "engine/render/Camera.h"
#include "engine/resources/Resources.h"
#include "game/RangeGunHandler.h"
#include "game/SpawnedRangeHandler.h"
#include "range/RangeStage.h"
#include "state/ActiveEquipment.h"
#include "state/PlayerSettings.h"
#include "support/GameTest.h"

namespace {

// The two values differ so that a result shows which camera point was used: the one directly under
// the container or the one of the first stage.
constexpr float FreeView = 40, FirstStage = 50;  // fields of view

// The x position repeats the field of view, so a rig found at (50, 0, 0) must have been placed at
// the point of the first stage.
void AddCameraPoint(const Ref<SceneObject>& parent, float fieldOfView) {
  const auto point = NewObject("SPAWNPOINT_StaticRangeCamera", parent);
  point->SetPosition({fieldOfView, 0, 0});
  const auto camera = point->Add<Camera>();
  camera->fieldOfView = fieldOfView;
  camera->SetEnabled(false);
}

// Builds stages at 50 and 60 first and the free point at 40 last, so taking the first camera in
// the tree would give 50 and not 40. A path that ends in "Bare" gets the container without any
// camera point.
Ref<SceneObject> BuildRange(const std::string& path) {
  const auto range = NewObject();
  const auto spawns = NewObject("Spawns", range);
  range->Add<SpawnedRangeHandler>()->layout.spawnContainer = spawns;
  if (path.ends_with("Bare")) return range;
  for (const float fieldOfView : {FirstStage, 60.0f}) AddCameraPoint(NewObject("Stage", spawns), fieldOfView);
  AddCameraPoint(spawns, FreeView);
  return range;
}

class MenuSceneHandlerTest : public GameTest {
 protected:
  void SetUp() override {
    // Every name that begins with "Test_" is built by BuildRange, while a name such as "Missing"
    // matches no template here.
    Resources::RegisterTemplate("RangePrefabs/Test_*", BuildRange);
    Resources::RegisterTemplate("Interface/FirstPersonControls", [](const std::string&) {
      const auto rig = NewObject();
      rig->Retag("MainCamera");
      rig->Add<Camera>();
      return rig;
    });
    StartGame();
    handler = Find("/Constructor")->Get<MenuSceneHandler>();
  }

  // The range isn't there yet when SpawnSceneDelay returns, so currentScene is to be read only
  // after these frames.
  void Choose(const std::string& range) {
    handler->SpawnSceneDelay(range, GameMode::SimpleRange);
    Frames(3);
  }

  Ref<MenuSceneHandler> handler;
};

// A Ref becomes false once its object is destroyed, which is how first and rig tell whether the
// old range and its rig are gone.
TEST_F(MenuSceneHandlerTest, ARangeStaysUntilAnotherIsChosen) {
  Choose("Test_A");
  const Ref<SceneObject> first = handler->currentScene;
  ASSERT_TRUE(first);
  ActiveEquipment::TakeWeapon(WeaponTables::weapon_P90);
  handler->InitRange(GameMode::SimpleRange);
  const Ref<SceneObject> rig = handler->playerControls;
  ASSERT_TRUE(rig);
  // The event changes between two requests for the same range, so the second must hand it to the
  // range that is kept instead of doing nothing.
  GameFlow::SelectEvent(Ladders::ladder_Default_SMG, LadderEvents::event_20);
  Choose("Test_A");
  EXPECT_EQ(handler->currentScene, first);
  EXPECT_EQ(handler->spawnedRangeHandler->currentRangeEvent, LadderEvents::event_20);

  Choose("Test_B");
  EXPECT_FALSE(first);
  EXPECT_FALSE(rig);
  EXPECT_EQ(handler->currentScene->Name(), "Test_B(Clone)");

  // A range that can't be found still removes the present one. Test_B must then be spawned afresh,
  // although it was the last that came in.
  Choose("Missing");
  EXPECT_FALSE(handler->currentScene);
  Choose("Test_B");
  EXPECT_TRUE(handler->currentScene);
}

TEST_F(MenuSceneHandlerTest, AHastyPlayerGetsOneRange) {
  Choose("Test_A");
  // No frame passes between these two requests. The later one wins, and Test_A has to go as well,
  // which leaves a single range.
  handler->SpawnSceneDelay("Test_B", GameMode::SimpleRange);
  handler->SpawnSceneDelay("Test_C", GameMode::SimpleRange);
  Frames(3);
  EXPECT_EQ(FindAll<SpawnedRangeHandler>().size(), 1u);
  EXPECT_EQ(handler->currentScene->Name(), "Test_C(Clone)");
}

TEST_F(MenuSceneHandlerTest, ThePlayerAimsAsTheOptionsSay) {
  using enum ControlType;
  // In the marksman range tilt comes first if it is chosen and there is a sensor, then the slide,
  // then the style, 1 for Thumbstick and 0 for Screen. With tilt chosen but no sensor the slide
  // takes over. The simple range goes by the style alone, even with both others switched on.
  const struct {
    GameMode mode;
    int style;
    bool tilts, slides, hasSensor;
    ControlType controls;
  } cases[] = {
      {GameMode::MarksmanRange, 0, true, true, true, Tilt},
      {GameMode::MarksmanRange, 1, true, false, true, Tilt},
      {GameMode::MarksmanRange, 0, false, true, true, ThumbstickSlide},
      {GameMode::MarksmanRange, 1, false, false, true, Thumbstick},
      {GameMode::MarksmanRange, 0, false, false, true, Screen},
      {GameMode::MarksmanRange, 0, true, true, false, ThumbstickSlide},
      {GameMode::SimpleRange, 1, true, true, true, Thumbstick},
      {GameMode::SimpleRange, 0, true, true, true, Screen},
  };
  Choose("Test_A");
  ActiveEquipment::TakeWeapon(WeaponTables::weapon_P90);
  for (const auto& [mode, style, tilts, slides, hasSensor, controls] : cases) {
    GameFlow::SetGameMode(mode);
    PlayerSettings::CONTROLSTYLE.Choose(style);
    PlayerSettings::TILTCONTROL.Choose(tilts);
    PlayerSettings::SNIPESLIDE.Choose(slides);
    Device::hasMotionSensor = hasSensor;
    handler->InitRange(mode);
    EXPECT_EQ(RangeStage::CURRENTCONTROLTYPE, controls);
    EXPECT_EQ(RangeStage::CURRENTCONTROLTYPE, controls);
  }
}

TEST_F(MenuSceneHandlerTest, TheRigStandsWhereTheEventIsSeenFrom) {
  Choose("Test_A");
  // The round with stages has to be the last: it leaves 50 in CURRENTRANGEFOV, which the bare
  // range below is expected not to touch.
  for (const bool hasStages : {false, true}) {
    const float fieldOfView = hasStages ? FirstStage : FreeView;
    handler->spawnedRangeHandler->layout.isActionRange = hasStages;
    handler->InitRange(GameMode::SimpleRange);
    EXPECT_EQ(RangeStage::CURRENTRANGEFOV, fieldOfView);
    EXPECT_EQ(handler->playerControls->Position(), Vector3(fieldOfView, 0, 0));
  }

  Choose("Test_Bare");
  handler->InitRange(GameMode::SimpleRange);
  EXPECT_EQ(RangeStage::CURRENTRANGEFOV, FirstStage) << "stays as it was";
  EXPECT_EQ(handler->playerControls->Position(), Zero);
}

TEST_F(MenuSceneHandlerTest, AWeaponGoesWithAllThatBelongsToIt) {
  GameFlow::SetGameMode(GameMode::SimpleRange);
  ActiveEquipment::TakeWeapon(WeaponTables::weapon_P90_Plat);
  handler->SpawnGun(ActiveEquipment::ACTIVEWEAPON);
  const Ref<SceneObject> weapon = handler->spawnedGun;
  ASSERT_TRUE(weapon);
  EXPECT_EQ(weapon->Name(), "RangeWeapon_P90(Clone)_ActiveRangeWeapon")
      << "a finish is shot with its source's model";
  EXPECT_EQ(RangeStage::CURRENTRANGEGUN, weapon);
  const auto gun = weapon->Get<RangeGunHandler>();
  EXPECT_TRUE(gun->IsEnabled());
  // Both objects are made without a parent, so they don't vanish with the weapon's own tree. They
  // must be removed by way of the fields of the gun that refer to them.
  const Ref<SceneObject> pivot = gun->sightedPivot = NewObject("Pivot");
  const Ref<SceneObject> reticle = gun->reticleParent = NewObject("Reticle");

  ActiveEquipment::TakeWeapon(WeaponTables::weapon_M9);
  handler->SpawnGun(ActiveEquipment::ACTIVEWEAPON);
  EXPECT_FALSE(weapon);
  // The old weapon is gone as soon as SpawnGun returns, but its pivot and reticle are given one
  // more frame.
  Frames();
  EXPECT_FALSE(pivot);
  EXPECT_FALSE(reticle);
  EXPECT_EQ(handler->spawnedGun->Name(), "RangeWeapon_M9(Clone)_ActiveRangeWeapon");
}

}  // namespace
