#include "engine/input/Finger.h"
#include "engine/input/InputSource.h"
#include "menu/MenuInterface.h"
#include "support/GameTest.h"

namespace {

class LogInTest : public GameTest {
 protected:
  void Tap(std::string_view path) {
    finger.Tap(path);
    while (finger.IsBusy()) Frames();
    Frames();
  }
  void Type(std::string_view text) {
    Tap("LoginViaEmailUsername/ScreenBottomAlign/LVEU_UsernameInput");
    InputSource::Text(text);
    Frames();
  }

  static bool IsAskedForAName() {
    const auto popup = Find("LoginViaEmailUsername");
    return popup && popup->Get<Panel>()->IsIn() && !popup->Get<Panel>()->IsMoving();
  }
  static bool NothingAsks() { return !Find("LoginViaEmailUsername"); }
  static std::string NameInTabBar() { return MenuInterface::selfReference->tabUsername->Text(); }

  Finger finger;
};

TEST_F(LogInTest, ANewPlayerIsAskedForANameOnce) {
  StartGame();
  ASSERT_TRUE(FramesUntil(IsAskedForAName, 5));
  Type("Ann");
  Tap("LoginViaEmailUsername/Button_Next");
  EXPECT_TRUE(FramesUntil(NothingAsks, 5));
  EXPECT_EQ(NameInTabBar(), "Rct. Ann");

  StartAgain();
  Frames(60);
  EXPECT_TRUE(NothingAsks());
  EXPECT_EQ(NameInTabBar(), "Rct. Ann");
}

TEST_F(LogInTest, TheNameCanBeChangedInTheProfile) {
  StartGame();
  ASSERT_TRUE(FramesUntil(IsAskedForAName, 5));
  Type("Ann");
  Tap("LoginViaEmailUsername/Button_Next");
  ASSERT_TRUE(FramesUntil(NothingAsks, 5));
  MenuInterface::selfReference->OpenProfile();
  Frames(60);

  for (const auto& [button, name] : {std::pair("Button_Back", "Rct. Ann"), {"Button_Next", "Rct. Anna"}}) {
    Tap("ProfileUI/Button_Name");
    ASSERT_TRUE(FramesUntil(IsAskedForAName, 5));
    Type("a");  // after the present name
    Tap(fmt::format("LoginViaEmailUsername/{}", button));
    ASSERT_TRUE(FramesUntil(NothingAsks, 5));
    EXPECT_EQ(NameInTabBar(), name) << button;
    EXPECT_EQ(MenuInterface::selfReference->profile_Username_Text->Text(), name);
  }
}

}  // namespace
