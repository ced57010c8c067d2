/*
 * Walks one game from its start through the menus, the workshop, the dealer and the simulator into
 * a run, once for each of two picture sizes, and expects Crowding to report nothing at the checked
 * stops. Look pairs a tap with that check; a plain Tap is used where frames pass first or nothing
 * is checked. The steps build on each other, so a tap relies on the screen that the earlier steps
 * left open.
 */
#include "app/Veteran.h"
#include "support/Crowding.h"
#include "support/GameTest.h"
#include "support/Page.h"
#include "support/Witness.h"

namespace {

struct Picture {
  int width, height;
};
// GoogleTest finds this by argument-dependent lookup, so it has to stay in Picture's namespace.
// PrintToStringParamName uses it too, which names the tests 1024x768 and 2560x1080.
void PrintTo(const Picture& picture, std::ostream* out) { *out << picture.width << "x" << picture.height; }

class ScreensTest : public GameTest, public testing::WithParamInterface<Picture> {
 protected:
  static void ExpectRoom(std::string_view at) { EXPECT_EQ(Crowding::Now(), "") << at; }
  static void Look(std::string_view way) {
    Tap(way);
    ExpectRoom(way);
  }
};

TEST_P(ScreensTest, NothingIsCutOffOrLiesOnSomethingElse) {
  ::Screen::width = GetParam().width, ::Screen::height = GetParam().height;
  StartGame();
  const auto witness = Witness::Begin();
  Frames(60);
  ExpectRoom("the player's name");
  Tap("LoginViaEmailUsername/Button_Next");
  Veteran::Begin({"M870", "AK47"});
  Player::PrizeMoneyOwned() = 987'654, Player::CoinsOwned() = 1'234;
  for (const char* const screen : {"Sta/Button_Stats", "Ach/Button_Achievements", "Opt/Button_Options"}) {
    // "Sta/Button_Stats" completes the path to LandingPanel/BtnStandSta/Button_Stats.
    Look(fmt::format("LandingPanel/BtnStand{}", screen));
    PressBack();
  }
  Look("LandingPanel/BtnStandNxt/Button_Next");
  Look("ShowcasePanel/BtnStandOpt/Button_Options");  // the player's weapons
  Tap("Button_DestroyRibbon");

  Look("ShowcasePanel/BtnStandLdr/Button_Leaderboards");  // the workshop
  Look("SU_NavButtons/Tab STABILITY");
  Look("SimpleUgradesCash/Button_BuyWithCash");
  PressBack();
  PressBack();

  Tap("ShowcasePanel/BtnStandSta/Button_Stats");  // the dealer
  Frames(120);
  Look("BtnStatArrowRight/Button_ArrowRight");
  Look("BtnStandStats/Button_Stats");
  PressBack();

  Tap("ShowcasePanel/BtnStandAch/Button_Achievements");  // the simulator
  Frames(120);
  Look("SimulatorUI/SIMUI_Upgrades");
  Look("Attach_Category_Icon_Modpoint(Clone)");
  Look("UpgradeIcon-TriGrooved(Clone)");
  PressBack();
  PressBack();

  GoToMap();
  ExpectRoom("news of the day");
  Tap("SpeechPopup/SPP_SpeechPoint/SPP_Align/SPP_BlueText");
  ExpectRoom("the map");
  Look("MapView_Event/Event_Range");
  Tap("RangeUI/StartButton");
  Frames(240);
  ExpectRoom("a run");
  PressBack();
  ExpectRoom("a pause");
  // The witness was begun right after the start, so this speaks for the whole walk.
  EXPECT_EQ(witness->Unseen(), "");
}

INSTANTIATE_TEST_SUITE_P(Pictures, ScreensTest, testing::Values(Picture{1024, 768}, Picture{2560, 1080}),
                         testing::PrintToStringParamName());

}  // namespace
