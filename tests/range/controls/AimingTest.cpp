/*
 * Feeds mouse, finger, key and tilt input to a player on a range and checks the camera's angles,
 * the capture of the mouse and which on-screen controls can be seen. All tests but the last, which
 * calls the clamping function directly, go through StandOnRange, which builds the rig and allows
 * aiming. They then give input, run frames so that it is taken up, and read View(), where x grows
 * to the right and y downwards. Range handlers and settings that a test needs are shared state.
 */
#include "catalogue/Attachment.h"
#include "catalogue/AttachmentTables.h"
#include "engine/Text.h"
#include "engine/render/Opacity.h"
#include "game/SpawnedRangeHandler.h"
#include "range/RangeState.h"
#include "range/controls/ClampCameraRotation.h"
#include "range/controls/ControlsTest.h"
#include "range/controls/Joystick.h"
#include "state/ActiveEquipment.h"
#include "state/PlayerSettings.h"
#include "state/RangeRunState.h"
#include "support/Given.h"
#include "support/Page.h"

namespace {

TEST_F(ControlsTest, AMouseTurnsTheViewWithinItsBounds) {
  StandOnRange(ControlType::Screen);
  ASSERT_TRUE(Input::IsMouseCaptured());
  InputSource::MouseMovedBy({100, 50});
  Frames();
  EXPECT_GT(View().x, 5);
  EXPECT_LT(View().x, 12);
  EXPECT_LT(View().y, -2) << "up";

  // Twenty flicks of 4000 must end at the bounds, not beyond them. The bounds are uneven: 90
  // degrees to either side, but 70 upwards and 50 downwards.
  for (int flicks = 0; flicks < 20; ++flicks) {
    InputSource::MouseMovedBy({4000, 4000});
    Frames();
  }
  EXPECT_NEAR(View().x, 90, 0.01f);
  EXPECT_NEAR(View().y, -70, 0.01f);
  for (int flicks = 0; flicks < 20; ++flicks) {
    InputSource::MouseMovedBy({-4000, -4000});
    Frames();
  }
  EXPECT_NEAR(View().x, -90, 0.01f);
  EXPECT_NEAR(View().y, 50, 0.01f);
}

TEST_F(ControlsTest, AMouseObeysTheOptionsAndTurnsTheViewSlowlyThroughAScope) {
  StandOnRange(ControlType::Screen);
  // Gives the change of angles made by one and the same movement, so that the results can be
  // compared although each turn starts where the last one ended.
  const auto turn = [this] {
    const Vector2 before = View();
    InputSource::MouseMovedBy({50, 50});
    Frames();
    return View() - before;
  };
  const Vector2 usual = turn();
  EXPECT_LT(usual.y, 0);
  PlayerSettings::INVERTY.Choose(true);
  PlayerSettings::JOYSTICK_SENSITIVITY.Choose(1);
  const Vector2 changed = turn();
  // The higher sensitivity shows in x, and the inverted axis in the sign of y: the same movement
  // that turned the view up now turns it down.
  EXPECT_GT(changed.x, usual.x);
  EXPECT_GT(changed.y, 0);
  // If the turn follows the field of view, going from 60 degrees to 10 leaves a sixth of it, so a
  // quarter is a bound with some room.
  Camera::Main()->fieldOfView = 10;
  EXPECT_LT(turn().x, changed.x / 4);
}

TEST_F(ControlsTest, TheMouseReachesButtonsWheneverThePlayerIsAsked) {
  StandOnRange(ControlType::Screen);
  // Runs frames before it reads the capture, since a change of state only shows there once a frame
  // has seen it.
  const auto isFree = [] {
    Frames();
    return !Input::IsMouseCaptured();
  };
  RangeRunState::AllowAiming(false);
  EXPECT_TRUE(isFree()) << "the run is paused";
  RangeRunState::AllowAiming(true);
  EXPECT_FALSE(isFree());
  InputSource::Key("tab", true);
  EXPECT_TRUE(isFree());
  InputSource::Key("tab", false);
  EXPECT_FALSE(isFree());
  menu->ShowDialoguePopup({.text = "Really?", .first = {"YES", ""}});
  // The popup gets more frames than the other steps, both to open and to close, before the capture
  // is read.
  Frames(30);
  EXPECT_TRUE(isFree());
  menu->CloseDialoguePopup();
  Frames(60);
  EXPECT_FALSE(isFree());
  Destroy(rig);
  Frames();
  EXPECT_TRUE(isFree()) << "the player has left";
}

TEST_F(ControlsTest, ASwipeTurnsTheView) {
  StandOnRange(ControlType::Screen);
  Drag({300, 300}, {500, 400});
  const Vector2 turned = View();
  // A swipe turns the view by 100 degrees for each 720 pixels: 200 pixels to the right make about
  // 27.8 degrees, and 100 pixels up about -13.9.
  EXPECT_NEAR(turned.x, 200 / 720.0f * 100, 0.1f);
  EXPECT_NEAR(turned.y, -100 / 720.0f * 100, 0.1f);

  Drag({1100, 300}, {900, 300});  // begins at the right edge
  EXPECT_EQ(View(), turned);
  // 400 pixels in a single frame, against 20 a frame in the first drag, are dropped altogether and
  // not cut down to a limit, so the view stays exactly where it was.
  Drag({300, 300}, {700, 300}, 1);  // no finger is so quick
  EXPECT_EQ(View(), turned);

  RangeRunState::AllowAiming(false);
  // Uses the finger itself because the fixture's Drag returns only when the swipe is over, and
  // aiming has to be allowed in the middle of it. About 4 of the 10 frames are left by then, some
  // 80 pixels or 11 degrees, while the whole swipe would make 27.8 and break the bound of 20.
  finger.Drag({300, 300}, {500, 300}, 10);
  Frames(6);
  RangeRunState::AllowAiming(true);
  while (finger.IsBusy()) Frames();
  EXPECT_GT(View().x, turned.x) << "the thumb was down before the run began";
  EXPECT_LT(View().x, turned.x + 20) << "and what it did until then doesn't count";

  // A second finger, with a number of its own, rests on the fire pad. Two swipes follow, so that
  // the second one also starts with the trigger already held.
  Finger trigger(1);
  trigger.Press(Finger::PixelOf("FireBackgroundParent/Background_Fire"));
  for (int swipe = 0; swipe < 2; ++swipe) {
    const float before = View().x;
    Drag({500, 300}, {300, 300});
    EXPECT_NEAR(View().x, before - 200 / 720.0f * 100, 0.1f) << "with the trigger held";
  }
  trigger.Lift();
  Frames(2);
}

TEST_F(ControlsTest, TheStickTurnsTheViewForAsLongAsItIsPushed) {
  StandOnRange(ControlType::Thumbstick);
  finger.Press({200, 200});
  Frames(2);
  EXPECT_EQ(View(), Vector2(0, 0)) << "its middle is where the thumb lands";
  finger.MoveTo({350, 200});
  Frames(2);
  const float before = View().x;
  Frames(60);
  // Pushed 150 pixels to the right, the stick turns the view by 50 * 1.1 = 55 degrees in sixty
  // frames, which is one second. The two frames before the measurement let the push take effect
  // first.
  EXPECT_NEAR(View().x - before, 50 * 1.1f, 0.5f);
  EXPECT_EQ(View().y, 0);
  finger.Lift();
  Frames(2);
  const Vector2 turned = View();
  Frames(30);
  // Exactly equal, so the view doesn't coast once the thumb is lifted.
  EXPECT_EQ(View(), turned);
}

TEST_F(ControlsTest, AThumbOnAButtonWithinTheStickLeavesTheStickAlone) {
  StandOnRange(ControlType::Thumbstick);
  finger.Press(Finger::PixelOf("JoyBackgroundParent/Button_SightRing"));
  Frames(2);
  EXPECT_FALSE(Joystick::Named("LeftTouchPad")->IsFingerDown());
  EXPECT_TRUE(RangeRunState::CONTROLSENABLED) << "and the player can aim in other ways";
  finger.Lift();
  Frames(2);
}

TEST_F(ControlsTest, TheStickObeysTheThumbThatIsLeft) {
  StandOnRange(ControlType::Thumbstick);
  Finger other(1);
  finger.Press({200, 200});
  finger.MoveTo({350, 200});
  Frames(3);
  // The second thumb lands while the first still pushes. When the first lifts, the stick takes the
  // place of the second, (300, 150), as its new middle. With the old middle at (200, 200) that
  // thumb would count as a push to the right and the view would go on turning.
  other.Press({300, 150});
  Frames(3);
  finger.Lift();
  Frames(3);
  const Vector2 turned = View();
  Frames(30);
  EXPECT_EQ(View(), turned) << "its middle is where that one stands";
  // 150 pixels to the left of the new middle, so the view turns back.
  other.MoveTo({150, 150});
  Frames(30);
  EXPECT_LT(View().x, turned.x);
  other.Lift();
  Frames(3);
}

TEST_F(ControlsTest, ATiltedDeviceTurnsTheMarksman) {
  const auto range = NewObject("Range")->Add<SpawnedRangeHandler>();
  Given(RangeState::CURRENTRANGEHANDLER) = range;
  PlayerSettings::SNIPESLIDE.Choose(false);  // or his breath would move the view too
  StandOnRange(ControlType::Tilt, GameMode::MarksmanRange);
  Frames(3);  // the way it is held now is its rest
  EXPECT_NEAR(View().x, 0, 0.001f);
  // Leans the device by about 17 degrees from upright. The swipe after it would turn the view by
  // nearly 28 degrees if it counted, so the upper bound of 20 also catches a thumb that aims.
  InputSource::Acceleration({0.3f, -0.95f, 0});
  Drag({300, 300}, {500, 300});  // thumbs don't aim
  Frames(60);
  EXPECT_GT(View().x, 0);
  EXPECT_LT(View().x, 20);
  // The tilt is set by a static call and doesn't belong to the fixture, so it is put back upright.
  InputSource::Acceleration({0, -1, 0});
}

TEST_F(ControlsTest, NothingLiesOverTargetsBesideAMouse) {
  StandOnRange(ControlType::Thumbstick);
  Given(RangeState::CURRENTRANGEHANDLER) = NewObject("Range")->Add<SpawnedRangeHandler>();
  // Hides the zoom and grenade buttons and names the fire mode, so that the line of key names
  // expected below is fixed. The line break in the mode's label appears there as a space.
  menu->zoomScopeButton->Hide(true);
  menu->ShowRangeGrenadeButton(false);
  menu->SetRangeFireModeText("Full\nAuto");
  // Writes one sign for each control, in the order look pad, sights, reload, pause: plus if it is
  // fully opaque, minus otherwise. The key names follow without their markup, so one string tells
  // both halves of the display.
  const auto seen = [&] {
    Frames(2);
    std::string seen;
    for (const Ref<Button>& button : {Ref<Button>(menu->lookPad), Ref<Button>(menu->sightButton),
                                      Ref<Button>(menu->reloadButton), Ref<Button>(menu->pauseButton)}) {
      seen += Opacity::Of(*button->object) == 1 ? "+" : "-";
    }
    return seen + Page::Plain(menu->keyNames->Text());
  };
  EXPECT_EQ(seen(), "++++");
  InputSource::MouseMovedBy({1, 0});
  EXPECT_EQ(seen(), "----RIGHT CLICK  SIGHTS R  RELOAD B  FULL AUTO ESC  PAUSE");
  InputSource::Key("tab", true);
  // While tab frees the mouse the buttons come back to be clicked, but the look pad stays hidden
  // and the key names go.
  EXPECT_EQ(seen(), "-+++");
  InputSource::Key("tab", false);
  EXPECT_EQ(seen().substr(0, 4), "----");
  Range()->run.rangeIsEnding = true;
  EXPECT_EQ(seen(), "----") << "the run is over";
  // A touch takes over from the mouse and brings all four controls back, even though rangeIsEnding
  // is still set.
  Drag({600, 300}, {610, 300});
  EXPECT_EQ(seen(), "++++");
}

TEST_F(ControlsTest, AZoomIsOfferedWhereASightHasSeveral) {
  StandOnRange(ControlType::Thumbstick);
  Given(RangeState::CURRENTRANGEHANDLER) = NewObject("Range")->Add<SpawnedRangeHandler>();
  // Key names appear only after the mouse has moved, so this comes before the text is searched for
  // the zoom.
  InputSource::MouseMovedBy({1, 0});
  const std::pair<Row<Attachment>, bool> cases[] = {{AttachmentTables::attachment_ACOG, false},
                                                    {AttachmentTables::attachment_CompactVariable, true}};
  for (const auto& [scope, isOffered] : cases) {
    ActiveEquipment::Fit({.scope = scope});
    Frames(2);
    EXPECT_EQ(Contains(menu->keyNames->Text(), "ZOOM"), isOffered) << scope->shortNameOfItem;
  }
}

TEST_F(ControlsTest, AnglesAreClampedAsTheyAreRead) {
  // Angles are read as 0 to 360 while the bounds are signed. With bounds of -20 and 15, 330 means
  // -30 and is held at -20, which is 340 again; 350 means -10 and stays; 370 becomes 10. Bounds of
  // {0, 0} mean no limit, and the angle comes back untouched, even 370.
  const struct { float angle, clamped; } cases[] = {{330, 340}, {350, 350}, {20, 15}, {370, 10}};
  for (const auto& [angle, clamped] : cases) {
    EXPECT_EQ(ClampCameraRotation::ClampRotation(angle, {-20, 15}), clamped);
    EXPECT_EQ(ClampCameraRotation::ClampRotation(angle, {0, 0}), angle);
  }
}

}  // namespace
