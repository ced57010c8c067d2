/*
 * Plays through the modes of the weapon showcase with taps, fingers, mouse moves and passing
 * frames, and reads the outcome from GameFlow::SHOWCASEMODE, the current screen and the main
 * camera. EnterShowcase has to run before the menu and showcase references are used, since it sets
 * them. ShortPathTest runs on the same fixture with a smaller set of camera nodes, and RotatorTest
 * needs no showcase, only a scene.
 */
#include <filesystem>

#include "economy/TimegateController.h"
#include "engine/animation/Animation.h"
#include "engine/platform/Files.h"
#include "engine/render/Camera.h"
#include "engine/resources/Resources.h"
#include "game/MenuInterface.h"
#include "menu/Rotators.h"
#include "simulator/SimManager.h"
#include "state/StorageFolders.h"
#include "support/GameTest.h"
#include "support/Given.h"

namespace {

using enum ShowcaseMode;

constexpr const char* Next = "BtnStandNxt/Button_Next";

class ShowcaseTest : public GameTest {
 protected:
  // The pixel positions of the pinch and the photo's file name, screen_320x180_, rely on this
  // size.
  ShowcaseTest() { ::Screen::width = 320, ::Screen::height = 180; }

  void EnterShowcase() {
    StartBehindTutorial();
    Tap(Next);
    menu = MenuInterface::selfReference;
    showcase = menu->showcaseHandler;
    ASSERT_TRUE(showcase && FindTagged("LocalControl"));
  }

  // Beside the weapon and all buttons.
  static void TouchScreen() {
    Finger finger;
    // At 320 by 180 this is the pixel (288, 90).
    finger.Tap(Vector2(::Screen::width, ::Screen::height) * Vector2(0.9f, 0.5f));
    while (finger.IsBusy()) Frames();
    Frames(30);
  }

  Ref<MenuInterface> menu;
  Ref<ShowcaseHandler> showcase;
};

TEST_F(ShowcaseTest, AWeaponHangsBehindTheMenusAndIsHandledInTheSimulator) {
  EnterShowcase();
  // The simulator's scene and the weapon's triggers go on and off together, and the showcase scene
  // is on exactly when they are off.
  const auto expect = [&](ShowcaseMode mode, const std::string& screen) {
    const bool isSimulator = mode == ShowcaseMode::Simulator;
    EXPECT_EQ(GameFlow::SHOWCASEMODE, mode);
    EXPECT_EQ(Screen(), screen);
    EXPECT_EQ(showcase->simScene->IsActive(), isSimulator);
    EXPECT_EQ(showcase->showcaseScene->IsActive(), !isSimulator);
    for (const Ref<BoxCollider>& trigger : showcase->simHandler->triggerColliders) {
      EXPECT_EQ(trigger->IsEnabled(), isSimulator);
    }
  };
  EXPECT_EQ(FindTagged("LocalControl")->Name(), "SimControl_M9");
  EXPECT_FALSE(menu->GetFadedOut());
  expect(Lobby, "MenuUI");
  Tap("BtnStandAch/Button_Achievements");
  expect(ShowcaseMode::Simulator, "SimulatorUI");
  PressBack();
  expect(Lobby, "MenuUI");
  PressBack();
  EXPECT_EQ(Screen(), "LandingUI");
  // Nothing here resets the reference; it turns false because the handler is gone once the landing
  // screen is back.
  EXPECT_FALSE(showcase);
  EXPECT_FALSE(FindTagged("LocalControl"));
}

TEST_F(ShowcaseTest, TwoFingersThatComeAtOnceCanPinchTheViewIntoAPhoto) {
  EnterShowcase();
  showcase->ChangeShowcaseMode(Lobby);  // which waits for no finger, since none is down
  Finger first, second(1);
  first.Press({250, 90});
  second.Press({290, 90});
  // The gap between the fingers grows from 40 pixels (250 to 290) to 120 (190 to 310), which is
  // the pinch.
  first.MoveTo({190, 90}, 4);
  second.MoveTo({310, 90}, 4);
  Frames(6);
  EXPECT_EQ(GameFlow::SHOWCASEMODE, Photo);
}

TEST_F(ShowcaseTest, TheCameraFliesWhileNobodyTouchesTheScreen) {
  EnterShowcase();
  showcase->ChangeShowcaseMode(Photo);
  for (int round = 0; round < 2; ++round) {  // twice, since flights aren't what one returns to
    // Nine seconds are too short for a flight and eleven are enough. If the mouse move in between
    // counted as a touch, the wait would start again and the mode would still be Photo after the
    // next two seconds.
    Frames(9 * 60);
    EXPECT_EQ(GameFlow::SHOWCASEMODE, Photo);
    InputSource::MouseMoved({10, 10 + round});  // which touches nothing
    Frames(2 * 60);
    EXPECT_EQ(GameFlow::SHOWCASEMODE, Animated);
    EXPECT_EQ(Camera::Main(), showcase->altShowcaseCamera);
    const Vector3 before = Camera::Main()->object->Position();
    Frames(60);
    EXPECT_GT(glm::distance(before, Camera::Main()->object->Position()), 0.01f);
    TouchScreen();
    EXPECT_EQ(GameFlow::SHOWCASEMODE, Photo);
    EXPECT_EQ(Camera::Main(), showcase->simCamera);
  }
}

TEST_F(ShowcaseTest, EveryFlightLooksAtTheWeapon) {
  EnterShowcase();
  const float butt = Find("Z_WeaponStart")->Position().z, muzzle = Find("Z_WeaponEnd")->Position().z;
  ASSERT_EQ(showcase->cameraNodes.size(), 8u);
  for (const CameraNode& node : showcase->cameraNodes) {
    const Vector3 eye = node.cameraNode->Position(), view = node.cameraNode->Rotation() * -Forward;
    float missed = 100;
    for (int step = 0; step <= 20; ++step) {
      const Vector3 point(0, 0, Lerp(butt, muzzle, static_cast<float>(step) / 20));
      // With a view of length 1, the length of the cross product is the distance of the point from
      // the line of sight. An eye at (0, 0, -2) that looks along (1, 0, 0) misses the origin by 2.
      // The smallest of the 21 distances between butt and muzzle counts, so a camera may aim at
      // any part of the weapon.
      missed = std::min(missed, glm::length(glm::cross(point - eye, view)));
    }
    EXPECT_LT(missed, 0.3f) << node.cameraNode->Name();
  }
}

TEST_F(ShowcaseTest, NoFlightBeginsOnceItsModeWasLeft) {
  EnterShowcase();
  showcase->ChangeShowcaseMode(Animated);
  // Three frames are too few for the change to Animated to finish, so the popup comes in the
  // middle of it. A start still pending then would show in the second that follows, as an active
  // flight camera or a faded screen.
  Frames(3);
  menu->HandlePopUp(PanelType::Generic, true);
  Frames(60);
  EXPECT_EQ(GameFlow::SHOWCASEMODE, Lobby);
  EXPECT_FALSE(showcase->altShowcaseCamera->object->IsActive());
  EXPECT_FALSE(menu->GetFadedOut());
}

TEST_F(ShowcaseTest, NoFlightBeginsWhileThePlayerLeaves) {
  EnterShowcase();
  // Puts the last touch almost ten seconds back, so that the wait for a flight runs out just as
  // the player leaves.
  showcase->simHandler->timeSinceLastTouch = Time::now - 9.9f;
  PressBack();
  EXPECT_EQ(GameFlow::SHOWCASEMODE, NoShowcase);
  EXPECT_EQ(Screen(), "LandingUI");
}

TEST_F(ShowcaseTest, FlightsWaitUntilAPopupHasClosed) {
  EnterShowcase();
  for (int round = 0; round < 2; ++round) {  // first it comes over the menu, then over a flight
    menu->HandlePopUp(PanelType::Generic, true);
    // Longer than the wait for a flight, so it is the popup that holds the flight back. In the
    // second round the popup also has to end the flight that is under way.
    Frames(11 * 60);
    EXPECT_EQ(GameFlow::SHOWCASEMODE, Lobby);
    menu->CloseGenericPopup();
    Frames(11 * 60);
    EXPECT_EQ(GameFlow::SHOWCASEMODE, Animated);
  }
  // The panel of an unlocked weapon isn't the generic popup, yet it has to end a flight and hold
  // back the next one too.
  menu->BringInGateUnlock(WeaponTables::weapon_P90, WeaponTables::weapon_P90);
  Frames(11 * 60);
  EXPECT_EQ(GameFlow::SHOWCASEMODE, Lobby);
}

TEST_F(ShowcaseTest, ANewWeaponIsMarkedUntilItWasSeen) {
  EnterShowcase();
  const auto queue = TimegateController::present;
  queue->AddGatedItem(WeaponTables::weapon_P90);
  // Moves the calendar to the end of the delivery instead of waiting for it; RepeatStatus then
  // makes the queue look again.
  Time::calendar += queue->ReturnTimeRemaining(WeaponTables::weapon_P90);
  queue->RepeatStatus();
  Frames(30);
  menu->CloseGateUnlock();
  Frames(30);
  EXPECT_TRUE(menu->deliveryIcon_myGuns->IsActive());
  Tap("BtnStandOpt/Button_Options");
  PressBack();
  EXPECT_FALSE(menu->deliveryIcon_myGuns->IsActive());
}

// Known before the game's own path.
class ShortPath {
 protected:
  ShortPath() {
    Resources::RegisterTemplate("ShowcaseAnimations/ShowcaseAnimations_Pistol", [](const std::string&) {
      const auto path = NewObject();
      // The number after the V is the node's field of view: CloseV25 is the second node and gives
      // the 25 expected below.
      for (const char* const name : {"FarV40", "CloseV25"}) NewObject(name, path);
      path->Add<Animation>()->Add(Shared<Clip>::Make(Clip{.name = "Stand", .length = 5}));
      return path;
    });
  }
};
// Bases are constructed in the order they are listed, so the short path is registered before any
// constructor of ShowcaseTest runs. Swapped, it would come after them.
class ShortPathTest : private ShortPath, public ShowcaseTest {};

// The light of most nodes stands at another one, which a short path doesn't have.
TEST_F(ShortPathTest, IsFlown) {
  EnterShowcase();
  ASSERT_EQ(showcase->cameraNodes.size(), 2u);
  for (const CameraNode& node : showcase->cameraNodes) EXPECT_EQ(node.lightPair, node.cameraNode);
  EXPECT_EQ(showcase->cameraNodes[1].cameraFOV, 25);
}

TEST_F(ShowcaseTest, APhotoIsSavedBeforeItIsCalledSaved) {
  EnterShowcase();
  showcase->ChangeShowcaseMode(Photo);
  Frames(30);
  const auto photos = [] {
    int count = 0;
    // Adds 1 for a file with the right name and more than 100 bytes, so that an empty file of that
    // name doesn't pass for a photo.
    for (const auto& file : std::filesystem::directory_iterator(Application::DataFolder())) {
      count += file.path().filename().string().starts_with("screen_320x180_") && file.file_size() > 100;
    }
    return count;
  };
  Tap("AltShowcaseUI/Shutter");
  EXPECT_EQ(menu->ssSaveButton->Text(), "SAVE");
  // No file can be created under /proc, so the next save has to fail. std::exchange hands back the
  // former folder, which is set again for the second try.
  const std::string folder = std::exchange(Given(StorageFolders::STORAGEPREFIX_DEVICE), "/proc/nowhere/");
  Tap("ScreenshotPopup/SP-Button-Save");
  // The label must not change on a failure, and the button has to work again for the second try.
  EXPECT_EQ(menu->ssSaveButton->Text(), "SAVE");
  StorageFolders::SetSaveFolder(folder);
  EXPECT_EQ(photos(), 0);
  Tap("ScreenshotPopup/SP-Button-Save");
  EXPECT_EQ(menu->ssSaveButton->Text(), "SAVED");
  EXPECT_TRUE(Files::Exists(menu->savedAs->Text()));
  EXPECT_EQ(photos(), 1);

  // While the photo is shown, input belongs to the menu alone; closing it has to release both
  // flags, or the weapon would stay out of reach.
  EXPECT_TRUE(showcase->simHandler->menuInputOnly);
  Tap("ScreenshotPopup/Cross");
  EXPECT_FALSE(showcase->simHandler->menuInputOnly || showcase->simHandler->inputLocked);
  Tap("AltShowcaseUI/Shutter");
  EXPECT_EQ(menu->ssSaveButton->Text(), "SAVE");
}

TEST_F(ShowcaseTest, AFlightWaitsBehindItsPhoto) {
  EnterShowcase();
  showcase->ChangeShowcaseMode(Animated);
  Frames(60);
  Tap("AltShowcaseUI/Shutter");
  // The flight's clock stands still behind the photo, so even 15 seconds don't bring on another
  // mode.
  Frames(15 * 60);
  EXPECT_EQ(GameFlow::SHOWCASEMODE, Animated);
  EXPECT_FALSE(showcase->IsShowcaseTrackingTime());
  Tap("ScreenshotPopup/Cross");
  EXPECT_TRUE(showcase->IsShowcaseTrackingTime());
}

class RotatorTest : public SceneTest {};

TEST_F(RotatorTest, SomethingRocksTenDegreesEitherWay) {
  const auto rocking = NewObject();
  rocking->Add<LimitedAutoRotater>()->Init({0, 6, 0}, 0.6f);
  float lowest = 360, highest = -360;
  for (int i = 0; i < 11 * 60; ++i) {
    Frames();
    // Brings the angle into the range from -180 to 180. A yaw of 350 becomes 530, then 170, then
    // -10; left at 350, a swing through zero would look almost a full turn wide.
    const float yaw = Repeat(rocking->Angles().y + 180, 360) - 180;
    lowest = std::min(lowest, yaw), highest = std::max(highest, yaw);
  }
  EXPECT_NEAR(highest - lowest, 20, 0.2f);
}

}  // namespace
