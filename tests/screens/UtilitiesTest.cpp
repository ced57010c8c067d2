/*
 * Tests small helpers that various screens share: formatted times, signed angles, the display's
 * time-out, ordered children, components that act when switched on or off, operations called by
 * name, and the intake of waiting save files. Most tests are tables or short scenes of their own.
 * Helper below serves as the target wherever something has to be called by name.
 */
#include <filesystem>

#include "device/DebugComponents.h"
#include "engine/input/InputSource.h"
#include "engine/platform/Files.h"
#include "engine/render/Screen.h"
#include "screens/TransformExtensions.h"
#include "screens/UtilsHandler.h"
#include "screens/controls/SwitchingComponents.h"
#include "support/GameTest.h"

namespace {

class UtilitiesTest : public GameTest {};

// Counts how often Help has run to its end. Because of the wait for a frame, calls rises only if
// the routine is really carried on and not just created.
class Helper final : public Component {
 public:
  int calls = 0;
  Routine Help() {
    co_await NextFrame();
    ++calls;
  }
  HAS_OPERATIONS(Helper)
};
// Makes Help known by its name, so that components can call it from a string.
OPERATIONS(Helper, Help)

TEST_F(UtilitiesTest, TimesAreCutOffNotRounded) {
  // 59.995 must not become a full minute, minutes below ten are padded with a space, and an hour
  // is still counted in minutes.
  const struct {
    float seconds;
    std::string text;
  } cases[] = {{0, " 0:00.00"},     {9.999f, " 0:09.99"},  {59.995f, " 0:59.99"},
               {75.5f, " 1:15.50"}, {605.25f, "10:05.25"}, {3600, "60:00.00"}};
  for (const auto& row : cases)
    EXPECT_EQ(UtilsHandler::ReturnTimeFloatAsFormattedString(row.seconds), row.text);
}

TEST_F(UtilitiesTest, AnAngleHasTheSignOfItsWayRound) {
  EXPECT_FLOAT_EQ(UtilsHandler::GetSignedXZAngle(Right, Forward), 90);
  EXPECT_FLOAT_EQ(UtilsHandler::GetSignedXZAngle(Forward, Right), -90);
  EXPECT_EQ(UtilsHandler::GetSignedXZAngle(Forward, Forward), 0);
}

TEST_F(UtilitiesTest, TheDisplayStaysOnForAWhileAfterATouch) {
  const struct {
    std::function<void()> set;
    double secondsLater;
    bool staysOn;
  } cases[] = {{[] { UtilsHandler::SetScreenTimeOut(true, 5); }, 1000, true},
               {[] { UtilsHandler::SetScreenTimeOut(false, 5); }, 4, true},
               {[] { UtilsHandler::SetScreenTimeOut(false, 5); }, 6, false},
               {[] { UtilsHandler::ToggleScreenTimeOut(false); }, 119, true},
               {[] { UtilsHandler::ToggleScreenTimeOut(false); }, 121, false}};
  for (const auto& row : cases) {
    row.set();
    InputSource::FingerDown(1, {9, 9});
    InputSource::FingerUp(1, {9, 9});
    // Frames without time take in the touch first. Then a single frame carries the whole wait,
    // which is therefore counted from the touch. The last two rows put the limit of
    // ToggleScreenTimeOut between 119 and 121 seconds.
    Frames(2, 0);
    Frames(1, row.secondsLater);
    EXPECT_EQ(Screen::StaysOn(), row.staysOn) << row.secondsLater;
  }
}

TEST_F(UtilitiesTest, AFamilyInTheOrderOfItsNames) {
  const auto parent = NewObject("m");
  // Made in another order than that of the names, with x one level deeper.
  NewObject("x", NewObject("b", parent));
  NewObject("a", parent);
  NewObject("c", parent)->SetActive(false);
  const auto names = [](const std::vector<Ref<SceneObject>>& objects) {
    std::string all;
    for (const Ref<SceneObject>& object : objects) all += object->Name();
    return all;
  };
  EXPECT_EQ(names(TransformExtensions::GetOrderChildren(*parent)), "abc");
  // The parent itself is among them, and the inactive c is left out, although GetOrderChildren
  // includes it.
  EXPECT_EQ(names(TransformExtensions::GetOrderDescendants(parent)), "abmx");
}

TEST_F(UtilitiesTest, SomeObjectsDoOneThingWhenSwitched) {
  const auto helper = NewObject("Helper")->Add<Helper>();
  const auto caller = NewObject("Caller"), passing = NewObject("Passing"), button = NewObject("Button");
  const auto call = caller->Add<CoroutineOnDisable>();
  call->callScript = helper;
  call->callEnumerator = "Help";
  passing->Add<DestroyOnDisable>();
  // Switched off before the component is added, so that the switching on below is what it reacts
  // to.
  button->SetActive(false);
  button->Add<HideOnEnable>()->isFacebookButton = true;

  caller->SetActive(false);
  passing->SetActive(false);
  button->SetActive(true);
  Frames(2);
  EXPECT_EQ(helper->calls, 1);
  EXPECT_FALSE(passing);
  EXPECT_FALSE(button->IsActive());
}

TEST_F(UtilitiesTest, ADeveloperCallsAnOperationOnce) {
  const auto helper = NewObject("Helper")->Add<Helper>();
  const auto assistant = NewObject("Assistant")->Add<DebugAssist>();
  assistant->invokeScript = helper;
  assistant->invokeMethod = "Help";
  // Both ways are asked for, which makes two calls. Five frames would give more if a request
  // weren't dropped once it is served.
  assistant->invokeAsFunction = assistant->invokeAsCoroutine = true;
  Frames(5);
  EXPECT_EQ(helper->calls, 2);
}

TEST_F(UtilitiesTest, WaitingSaveFilesComeIntoUseAndNoBackupIsLost) {
  namespace fs = std::filesystem;
  const fs::path saves = StorageManager::GetSaveLocationPrefix();
  fs::create_directories(saves / "ToBackup");
  // Each pass puts a file in wait and lets a new TestScript take it in. Both files have the same
  // name, so the second backup has to get a number instead of replacing the first.
  for (const std::string text : {"first", "second"}) {
    Files::Replace(saves / "ToBackup" / "Player", text);
    NewObject("Test")->Add<TestScript>();
    Frames(2);
    EXPECT_EQ(Files::Read(saves / "Player"), text);
  }
  EXPECT_EQ(Files::Read(saves / "BackedUp" / "Player"), "first");
  EXPECT_EQ(Files::Read(saves / "BackedUp" / "Player 2"), "second");
  EXPECT_TRUE(fs::is_empty(saves / "ToBackup"));
}

}  // namespace
