/*
 * Drives the simulator's camera with fingers and mouse and checks where its rig ends up. The pivot
 * turns around the weapon and moves when panning, the tilt below it raises and lowers the view,
 * and the camera sits at the end of that arm, so its local y is its distance. The tests run frames
 * after a gesture because the view goes on coasting, zooming or centring. Later tests look at what
 * moves the camera or the model without a finger: walls, markers on the weapon, and the mode of
 * the menus.
 */
#include "catalogue/FindWeapon.h"
#include "engine/render/Screen.h"
#include "support/EveryWeapon.h"
#include "support/SimulatorTest.h"

namespace {

class CameraTest : public SimulatorTest {
 protected:
  CameraTest() {
    Build([this] {
      pivot = control->Find("CenterPivot");
      tilt = pivot->Find("UpDownPivot");
      tilt->SetLocalAngles({0, 0, 90});
      eye = tilt->Find("Main Camera");
      // The camera stands on the arm's local y axis, so it has to look back along it to face the
      // pivot. With a tilt of 90 degrees the arm lies level, and the camera is on the negative x
      // side.
      eye->SetLocalRotation(LookRotation(-Up, Right));
    });
    camera = control->Get<SimCameraControls>();
    camera->InitSimView();
    // Lets the view settle, so that the tests start from a camera at rest.
    Frames(60);
  }

  // A finger that goes so many pixels in each of some frames, and is still down.
  void Swipe(Vector2 each, int frames) {
    finger.Press({500, 300});
    finger.MoveTo(Vector2(500, 300) + each * static_cast<float>(frames), frames);
    Frames(frames + 1);
  }
  // The same with two, which may go ways of their own.
  void Swipe(Vector2 one, Vector2 other, int frames) {
    // The fingers start 80 pixels apart. Equal steps keep that gap and pan; steps of -20 and 20
    // over 5 frames widen it to 280 and zoom.
    finger.Press({600, 360});
    second.Press({680, 360});
    finger.MoveTo(Vector2(600, 360) + one * static_cast<float>(frames), frames);
    second.MoveTo(Vector2(680, 360) + other * static_cast<float>(frames), frames);
    Frames(frames + 1);
  }
  // Lifts both fingers, also where just one was down, and gives the view time to coast or settle.
  void LetGo(int frames = 30) {
    finger.Lift();
    second.Lift();
    Frames(frames);
  }

  float View() const { return camera->mainCamera->fieldOfView; }
  float Depth() const { return eye->LocalPosition().y; }

  Ref<SceneObject> pivot, tilt, eye;
  Ref<SimCameraControls> camera;
  Finger second{1};
};

TEST_F(CameraTest, AFingerTurnsTheViewWhichCoastsOn) {
  Swipe({10, 0}, 10);
  EXPECT_NEAR(pivot->Angles().y, 21.3f, 0.1f);
  LetGo(10);
  // The swipe alone turned the view by about 21 degrees; the rest of the way to 74.7 comes from
  // coasting after the finger has gone.
  EXPECT_NEAR(pivot->Angles().y, 40, 2);
  Frames(300);
  EXPECT_NEAR(pivot->Angles().y, 74.7f, 0.5f);
  EXPECT_EQ(camera->GetActiveSide(), Direction::Right);

  Swipe({10, 0}, 10);
  // Two frames without movement use up the speed, so letting go must not turn the view any
  // further. The second swipe also takes the angle from about 75 to beyond 90 degrees, which
  // changes the active side.
  Frames(2);  // held still
  const float held = pivot->Angles().y;
  LetGo();
  EXPECT_EQ(pivot->Angles().y, held);
  EXPECT_EQ(camera->GetActiveSide(), Direction::Left);
}

TEST_F(CameraTest, AFingerTiltsTheViewWithinLimits) {
  // The first case moves 15 pixels in all, too little to tilt anything. The last two would go far
  // beyond the limits and stop at 140 and 40 degrees.
  const struct { float each, tilt; } cases[] = {{1.5f, 90}, {5, 100.7f}, {50, 140}, {-50, 40}};
  for (const auto& [each, angle] : cases) {
    tilt->SetLocalAngles({0, 0, 90});
    Swipe({0, each}, 10);
    EXPECT_NEAR(tilt->LocalAngles().z, angle, 0.1f);
    LetGo();
  }
}

TEST_F(CameraTest, TwoFingersZoomInAndThenPan) {
  Swipe({20, 0}, {20, 0}, 10);
  EXPECT_EQ(pivot->Position().z, 0) << "nothing to pan over in the widest view";
  LetGo();

  Swipe({-20, 0}, {20, 0}, 5);
  // Spreading the fingers by 200 pixels narrows the view from 50 to 40 degrees, or 20 pixels for a
  // degree.
  EXPECT_NEAR(View(), 40, 0.01f);
  EXPECT_EQ(camera->guiCamera->fieldOfView, View());
  LetGo();

  Swipe({20, 0}, {20, 0}, 10);
  EXPECT_NEAR(pivot->Position().z, 0.45f, 0.01f);
  LetGo();
  EXPECT_NEAR(pivot->Position().z, 0.45f, 0.01f);
  // Long enough to run into the limit. At 40 degrees the view is half way between the widest, 50,
  // and the narrowest, 30, so half of the full range is open.
  Swipe({20, 20}, {20, 20}, 20);
  EXPECT_NEAR(pivot->Position().z, 0.625f, 0.01f) << "half of what the narrowest view allows";
  EXPECT_NEAR(pivot->Position().y, -0.5f, 0.01f);
  LetGo();

  pivot->SetAngles({0, 180, 0});
  Swipe({0, 0}, 1);
  LetGo();
  Swipe({20, 0}, {20, 0}, 10);
  // The same swipe that added 0.45 now takes it away: 0.625 - 0.45 = 0.175.
  EXPECT_NEAR(pivot->Position().z, 0.175f, 0.01f) << "from the other side it goes the other way";
  LetGo();

  // The gap shrinks from 480 to 80 pixels. That would widen the view by 20 degrees to 60, so it
  // stops at 50, and with nothing left to pan over the pivot goes back to the middle.
  finger.Press({400, 360});
  second.Press({880, 360});
  finger.MoveTo({600, 360}, 10);
  second.MoveTo({680, 360}, 10);
  Frames(11);
  EXPECT_EQ(View(), 50);
  LetGo();
  EXPECT_EQ(pivot->Position().z, 0);
  EXPECT_EQ(pivot->Position().y, 0.5f) << "the weapon's middle again";
}

TEST_F(CameraTest, TwoFingersPanAlsoWhereTheFirstHeldAPart) {
  Touchable("Part", "WeaponCollider", 0);
  // Zooming in comes first, as the widest view leaves no room to pan.
  Swipe({-20, 0}, {20, 0}, 5);
  LetGo();
  finger.Press({600, 360});
  // The first finger rests on the part before the second one comes down. The pan must still go as
  // far as it does without a part.
  Frames(3);
  Swipe({20, 0}, {20, 0}, 10);
  EXPECT_NEAR(pivot->Position().z, 0.45f, 0.01f);
}

TEST_F(CameraTest, ADoubleTapZoomsInAndOut) {
  for (const float view : {30, 50}) {
    finger.Tap({500, 300});
    finger.Tap({500, 300});
    Frames(60);
    EXPECT_EQ(View(), view);
    // Moves the pivot away while zoomed in, so that the single tap after the loop has something to
    // centre.
    if (view == 30) pivot->SetPosition({0, 0.2f, 0.7f});
  }
  finger.Tap({500, 300});
  Frames(60);
  EXPECT_EQ(View(), 50);
  EXPECT_EQ(pivot->Position(), Vector3(0, 0.5f, 0)) << "the next finger that lifts centres the weapon";

  const auto rightClick = [] {
    InputSource::MouseButton(1, true);
    Frames(60);
    InputSource::MouseButton(1, false);
  };
  rightClick();
  EXPECT_EQ(View(), 30);
  // A working right click would zoom back out to 50 here, so staying at 30 shows that it was
  // ignored.
  GameFlow::OpenStore(StoreMode::GlobalStore);
  rightClick();
  EXPECT_EQ(View(), 30) << "behind the store";
}

TEST_F(CameraTest, AWallPushesTheCameraIn) {
  const float free = Depth();
  EXPECT_NEAR(free, 3.75f, 0.01f);
  const auto wall = NewObject("Wall");
  wall->SetPosition({-2, 0, 0});
  const auto box = wall->Add<BoxCollider>();
  box->SetSize({0.2f, 10, 10});
  Frames(5);
  EXPECT_EQ(Depth(), free) << "only what is there to block the view does";
  // The same box in the same place starts to count once it is on this layer.
  wall->layer = 14;
  Frames(5);
  EXPECT_NEAR(Depth(), 2.2f, 0.01f);
  Destroy(wall);
  // The way back is gradual: after two frames the camera is still too near, and after seven it is
  // where it was.
  Frames(2);
  EXPECT_LT(Depth(), free);
  Frames(5);
  EXPECT_EQ(Depth(), free);
}

TEST_F(CameraTest, TheWholeWeaponStaysInThePicture) {
  const auto barrel = NewObject("Z_AttachEnd", model);
  // The numbers fit a weapon that reaches from 0 to 1 in height and from -1 to 1 in length. This
  // mark stretches it to 0 to 2 and -4 to 1, with its middle at (0, 1, -1.5), and the camera moves
  // back to take it in.
  barrel->SetPosition({0, 2, -4});
  camera->UpdateMarkerListing(barrel, true);
  Frames(30);
  EXPECT_EQ(pivot->Position(), Vector3(0, 1, -1.5f));
  EXPECT_EQ(Depth(), 6.25f);
  barrel->SetPosition({0, 0, -5});
  camera->UpdateMarkerPosition(barrel);
  Frames(30);
  EXPECT_EQ(pivot->Position(), Vector3(0, 0.5f, -2));
  camera->UpdateMarkerListing(barrel, false);
  Frames(30);
  EXPECT_EQ(pivot->Position(), Vector3(0, 0.5f, 0));
}

TEST_F(CameraTest, EachWeaponStandsWhereTheMenusLeaveRoom) {
  // The finish has no name of its own, so it can only get its place through the weapon it belongs
  // to.
  const auto finish = Row<Weapon>::Make();
  finish->isAlternate = true;
  finish->sourceWeapon = weapon;
  // The height holds while attaching parts, and 0.35 of it when no menu is open. A name without an
  // entry gets a height of 0.5 and no offset beside the list.
  const struct {
    const char* weapon;
    float height;
    Vector3 besideTheList;
  } cases[] = {{"AWSM", 1, {8, 3.5f, 6.5f}}, {"G17", 0.1f, {2, 1, 1.7f}}, {"Unheard", 0.5f, Zero}};
  const auto standsAt = [&](Vector3 place) {
    Frames(10);
    return glm::distance(model->Position(), place) < 1e-4f;
  };
  // Without a top, the weapon isn't lowered to fit below the bar, which would change the heights
  // checked here.
  camera->currentTop = 0;
  for (const auto& each : cases) {
    weapon->shortNameOfItem = each.weapon;
    for (const Row<Weapon>& held : {weapon, Row<Weapon>(finish)}) {
      SCOPED_TRACE(each.weapon);
      ActiveEquipment::TakeWeapon(held);
      GameFlow::EnterShowcase(ShowcaseMode::Lobby);
      camera->UpdateCameraForMode(ModMode::Attach);
      EXPECT_TRUE(standsAt({0, each.height, 0}));
      camera->UpdateCameraForMode(ModMode::None);
      EXPECT_TRUE(standsAt({0, 0.35f * each.height, 0}));
      camera->UpdateCameraForMode(ModMode::Gun);
      EXPECT_TRUE(standsAt(each.besideTheList));
      GameFlow::EnterShowcase(ShowcaseMode::Simulator);
      camera->UpdateCameraForMode(ModMode::Ammo);
      EXPECT_TRUE(standsAt(Zero));
    }
  }
}

TEST_F(CameraTest, ATallWeaponStaysBelowTheBarOverIt) {
  weapon->shortNameOfItem = "AWSM";
  const auto seenAt = [&](Vector3 top) {
    return camera->mainCamera->WorldToScreen(top).y / static_cast<float>(Screen::height);
  };
  for (const ModMode mode : {ModMode::Attach, ModMode::Gun}) {
    SCOPED_TRACE(static_cast<int>(mode));
    camera->UpdateCameraForMode(mode);
    Frames(10);
    EXPECT_LT(seenAt(model->Position() + Up), 0.9f) << "as the model is marked";
    const auto sight = NewObject("Z_AttachEnd", model);
    // Four times as high as the model's own top, so the place that was low enough before no longer
    // is.
    sight->SetLocalPosition({0, 4, 0});
    camera->UpdateMarkerListing(sight, true);
    Frames(60);
    EXPECT_LT(seenAt(sight->Position()), 0.9f) << "also with what is mounted now";
    camera->UpdateMarkerListing(sight, false);
    Frames(60);
  }
}

TEST_F(CameraTest, EveryWeaponHasAPlaceBesideItsRatings) {
  for (const std::string& name : EveryWeapon()) {
    ActiveEquipment::TakeWeapon(FindWeapon(name));
    // Zero is what a weapon without an entry gets, so this fails for one that was added without a
    // place.
    EXPECT_NE(SimCameraControls::GetGunModeOffset(), Zero) << name;
  }
}

TEST_F(CameraTest, ANarrowPictureShowsALongWeaponsStockBesideTheList) {
  weapon->shortNameOfItem = "BrenMkII";
  Screen::width = Screen::height * 4 / 3;
  camera->UpdateCameraForMode(ModMode::Gun);
  Frames(10);
  // The rear end of the weapon; a negative x on the screen would put it beyond the left edge.
  const Vector3 stock = model->Position() + Forward * camera->currentStart;
  EXPECT_GE(camera->mainCamera->WorldToScreen(stock).x, 0);
}

TEST_F(CameraTest, TheListOfWeaponsShowsThemFromTheSide) {
  pivot->SetAngles({0, 70, 0});
  tilt->SetLocalAngles({0, 0, 120});
  camera->mainCamera->fieldOfView = 30;
  camera->UpdateCameraForMode(ModMode::Gun);
  // No frame runs in between: changing the mode has to set the angles and the view at once.
  EXPECT_EQ(pivot->Angles().y, 0);
  EXPECT_EQ(tilt->LocalAngles().z, 90);
  EXPECT_EQ(View(), 50);
}

TEST_F(CameraTest, TheRigReturnsTheShorterWayRound) {
  // From 100 the short way goes down through 50 to 0, from 260 up through 310 to 360.
  for (const auto& [from, onItsWay] : {std::pair(100, 50), std::pair(260, 310)}) {
    pivot->SetAngles({0, from, 0});
    tilt->SetLocalAngles({0, 0, 120});
    camera->Start(camera->ResetCameraRig());
    Frames(7, 1.0 / 64);
    EXPECT_NEAR(pivot->Angles().y, onItsWay, 1);
    Frames(20);
    // The turn may end at 0 or at 360, and the cosine is 1 for both.
    EXPECT_NEAR(std::cos(glm::radians(pivot->Angles().y)), 1, 1e-5f);
    EXPECT_EQ(tilt->LocalAngles().z, 90);
  }
}

}  // namespace
