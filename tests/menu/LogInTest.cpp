/*
 * Checks how a player comes by a name: by typing one at the first start, by changing it in the
 * profile, or by leaving the popup with the back key and keeping the present one. The first test
 * runs the program twice, and the second run must find the name that the first one saved.
 */
#include "game/MenuInterface.h"
#include "support/GameTest.h"

namespace {

class LogInTest : public GameTest {
 protected:
  static void Type(std::string_view text) {
    Tap("LoginViaEmailUsername/ScreenBottomAlign/LVEU_UsernameInput");
    InputSource::Text(text);
    Frames();
  }

  static bool IsAskedForAName() {
    const auto popup = Find("LoginViaEmailUsername");
    // A popup that is still sliding doesn't count yet, so callers can tap it at once.
    return popup && popup->Get<Panel>()->IsIn() && !popup->Get<Panel>()->IsMoving();
  }
  // Stricter than the opposite of IsAskedForAName: while the popup moves, both are false.
  static bool NothingAsks() { return !Find("LoginViaEmailUsername"); }
  static std::string NameInTabBar() { return MenuInterface::selfReference->tabUsername->Text(); }

  // By a new player.
  static void StartAsAnn() {
    StartGame();
    ASSERT_TRUE(FramesUntil(IsAskedForAName, 5));
    Type("Ann\n");  // in place of the suggested name
    InputSource::Key("Return", true);
    Frames(60);
    EXPECT_TRUE(NothingAsks());
    EXPECT_EQ(NameInTabBar(), "Rct. Ann");
  }
};

TEST_F(LogInTest, ANewPlayerIsAskedForANameOnce) {
  Program(StartAsAnn);
  Program([] {
    StartGame();
    Frames(60);
    EXPECT_TRUE(NothingAsks());
    EXPECT_EQ(NameInTabBar(), "Rct. Ann");
  });
}

TEST_F(LogInTest, TheNameCanBeChangedInTheProfile) {
  StartAsAnn();
  MenuInterface::selfReference->OpenProfile();
  Frames(60);

  // The first round types "Anna" but goes back, so "Ann" must remain. The second round would end
  // with "Annaa" if that first letter had been kept.
  for (const auto& [button, name] : {std::pair("Button_Back", "Rct. Ann"), {"Button_Next", "Rct. Anna"}}) {
    Tap("ProfileUI/Button_Name");
    ASSERT_TRUE(IsAskedForAName());
    Type("a");  // after the present name
    Tap(fmt::format("LoginViaEmailUsername/{}", button));
    ASSERT_TRUE(NothingAsks());
    EXPECT_EQ(NameInTabBar(), name) << button;
    EXPECT_EQ(MenuInterface::selfReference->profile_Username_Text->Text(), name);
  }
  EXPECT_TRUE(MenuInterface::selfReference->nameButton->IsEnabled());
  MenuInterface::selfReference->OpenOptions();
  Frames();
  EXPECT_FALSE(MenuInterface::selfReference->nameButton->IsEnabled());
}

TEST_F(LogInTest, TheBackKeyKeepsThePresentName) {
  StartGame();
  ASSERT_TRUE(FramesUntil(IsAskedForAName, 5));
  InputSource::Text("Ann");
  PressBack();
  EXPECT_TRUE(NothingAsks());
  EXPECT_EQ(NameInTabBar(), "Rct. Player");
}

}  // namespace
