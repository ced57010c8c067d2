/*
 * Starts the game and checks the basic work of its menu: finding the objects of the interface,
 * warming up the screens, fading and giving up a transaction that hangs. Tests that need to change
 * the interface before the menu looks for its objects stop in the first scene with OpenInit, and
 * the others go through StartGame. Waiting is done in frames, so the numbers of frames below are
 * part of what is tested.
 */
#include "engine/render/Camera.h"
#include "game/MenuInterface.h"
#include "game/MenuSceneHandler.h"
#include "profile/backend/BR3WebClient.h"
#include "screens/Fades.h"
#include "screens/popups/Popups.h"
#include "support/GameTest.h"
#include "support/Given.h"

namespace {

class MenuDriverTest : public GameTest {
 protected:
  static MenuInterface& Menu() { return *MenuInterface::selfReference; }

  // The first scene stands, and the driver has not looked for its objects yet.
  static void OpenInit() {
    Scenes::Load("Init");
    Frames();
    ASSERT_EQ(Scenes::Present(), "Init");
  }

  static int SwitchedOn() {
    int count = 0;
    // Counts only the direct children of the two parents, by their own switch, so what lies inside
    // a screen doesn't matter.
    for (const auto& above : {Menu().object, Menu().popUpParent}) {
      count +=
          std::ranges::count_if(above->Children(), &SceneObject::IsSwitchedOn, &Ref<SceneObject>::operator*);
    }
    return count;
  }
};

TEST_F(MenuDriverTest, AnIncompleteInterfaceIsReportedAndTheGameStarts) {
  OpenInit();
  const auto popups = Find("/Pop-Ups");
  // Two different faults are made before the driver looks: a renamed object can't be found at all,
  // while the other is found but has lost its SpriteText. Each has its own message, and both
  // fields stay empty.
  popups->Find("TabBar/TB_Coins_Label")->Rename("TB_Coins");
  DestroyNow(popups->Find("TabBar/TB_PrizeMoney_Label")->Get<SpriteText>());
  ASSERT_TRUE(FramesUntil([] { return Scenes::Present() == "Menu" && !GameFlow::isLoading; }));
  EXPECT_TRUE(Logged("The interface has no \"TabBar/TB_Coins_Label\""));
  EXPECT_TRUE(Logged("\"TabBar/TB_PrizeMoney_Label\" of the interface is of another kind"));
  EXPECT_FALSE(Menu().tabBarCoins || Menu().tabBarPrizeMoney);
  EXPECT_EQ(Menu().tabBarWeaponName->object->Name(), "TB_Weapon_Name_Label");
}

TEST_F(MenuDriverTest, ScreensAreWarmedAFewAtATimeAndThenOnlyTheLandingScreenIsOn) {
  OpenInit();
  Frames();
  const int before = SwitchedOn();
  EXPECT_FALSE(Menu().object->Get<Camera>()->IsEnabled());
  // The screens start out the wrong way round, so the end state can't be right by chance.
  Menu().object->Find("StoreUI")->SetActive(true);
  Menu().object->Find("LandingUI")->SetActive(false);
  Given(Popups::popUpActive) = true;  // as when the menu is loaded again under a popup
  const Running warmUp = Menu().InitSpriteUI();
  int frames = 0;
  for (; warmUp.IsRunning(); ++frames, Frames()) {
    // Besides what was on before, no more than one handful may be on in any frame. The flag must
    // stay false until the whole warm-up has ended.
    EXPECT_LE(SwitchedOn(), before + MenuInterface::initSpriteUIInterval);
    EXPECT_FALSE(MenuSceneHandler::spriteUIInit);
  }
  EXPECT_GE(frames, 22) << "two for each handful, and then the event map";
  EXPECT_TRUE(Menu().object->Get<Camera>()->IsEnabled());
  EXPECT_TRUE(MenuSceneHandler::spriteUIInit);
  EXPECT_FALSE(Popups::popUpActive);
  EXPECT_TRUE(Menu().object->Find("LandingUI")->IsActive());
  EXPECT_FALSE(Menu().object->Find("StoreUI")->IsActive());
}

TEST_F(MenuDriverTest, AFadeCoversTheScreenUntilItIsLifted) {
  StartGame();
  Frames(60);
  const struct {
    bool isTournament, showsText;
  } rows[] = {{false, true}, {false, false}, {true, true}};
  for (const auto& [isTournament, showsText] : rows) {
    // Set anew in each pass, because FadeIn clears it. The last row asks for a text, but the
    // tournament fade has none to show.
    Given(Fades::tourneyFade) = isTournament;
    const Ref<TwoStatePanel> fade = isTournament ? Ref<TwoStatePanel>(Menu().tournFade) : Menu().mainFade;
    Menu().FadeOut(showsText);
    Frames(20);
    EXPECT_TRUE(Menu().GetFadedOut() && fade->IsIn());
    EXPECT_EQ(Menu().mainFadeText->object->IsActive(), !isTournament && showsText);
    Menu().FadeIn();
    // The state changes at once, while the panel itself needs some frames to go.
    EXPECT_FALSE(Menu().GetFadedOut() || Fades::tourneyFade);
    Frames(20);
    EXPECT_FALSE(fade->object->IsActive());
    EXPECT_FALSE(Menu().tpdTapCont->IsHidden());
  }
}

TEST_F(MenuDriverTest, ATransactionThatHangsForAMinuteIsGivenUp) {
  StartGame();
  // The time of the game stands still, so the minute has to be measured by a clock that ignores
  // the scale.
  Time::scale = 0;
  Menu().SimulateProcessing();
  Frames(59, 1);
  EXPECT_TRUE(BR3WebClientAsync::Processing);
  Frames(3, 1);
  EXPECT_FALSE(BR3WebClientAsync::Processing);
  Frames();
  Menu().SimulateProcessing();
  // A minute that went on from the first transaction would be long over by now.
  Frames(59, 1);
  EXPECT_TRUE(BR3WebClientAsync::Processing) << "the next one has its own minute";
}

}  // namespace
