/*
 * Checks the landing screen in two respects: its row of buttons must reach from one edge of the
 * picture to the other without gaps, and the workbench behind it must give way to another main
 * camera and change with the render quality. The row is measured on a wide and a narrower picture,
 * both after the start and after the menu level has been loaded again.
 */
#include "content/interface/Layout.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/Screen.h"
#include "engine/render/Texture.h"
#include "game/LoadingScreen.h"
#include "game/MenuInterface.h"
#include "support/GameTest.h"

namespace {

class LandingTest : public GameTest {
 protected:
  struct Span {
    float left, right;
  };

  // What a control of the landing screen's row covers, from the middle of the picture.
  static Span Across(std::string_view path) {
    const auto place = MenuInterface::selfReference->object->Find("LandingUI/LandingPanel")->Find(path);
    const auto control = place->Get<Control>();
    // Places count from 500 as the middle: a control placed at 480 whose bottom left corner is at
    // -50 begins at -70.
    const float left = place->Position().x - 500 + control->BottomLeft().x;
    return {left, left + control->Size().x};
  }

  static void ExpectFullRow() {
    const float edge = ScreenGrid::Edge * PictureSpread();
    float at = -edge;
    for (const char* const path :
         {"BtnStandSta/Button_Stats", "BtnGapFillR1/Button_GapFiller", "BtnStandAch/Button_Achievements",
          "BtnGapFillL1/Button_GapFiller", "BtnStandOpt/Button_Options", "BtnGapFillL2/Button_GapFiller",
          "BtnStandNxt/Button_Next"}) {
      SCOPED_TRACE(path);
      const Span span = Across(path);
      // Every control must begin where the one before it ended, which rules out both gaps and
      // overlaps.
      EXPECT_NEAR(span.left, at, 0.001f);
      if (std::string_view(path).find("Stand") != std::string_view::npos) {
        // The first button begins at -edge, so its right end plus edge is its width. With an edge
        // of 240 and a right end at -140, every button must be 100 wide. The fillers between them
        // may differ.
        EXPECT_NEAR(span.right - span.left, Across("BtnStandSta/Button_Stats").right + edge, 0.001f);
      }
      at = span.right;
    }
    EXPECT_NEAR(at, edge, 0.001f);
    EXPECT_NEAR(Across("BtnStandSta/Button_Stats/Button_Cap").left, -edge, 0.001f);
  }
};

TEST_F(LandingTest, FourEqualButtonsFillTheRowOnEveryPictureAndAtEveryStartOfTheMenu) {
  for (const auto& [width, height] : {std::pair(1280, 720), std::pair(1024, 768)}) {
    SCOPED_TRACE(width);
    Program([&] {
      Screen::width = width, Screen::height = height;
      StartGame();
      ExpectFullRow();
      LoadingScreen::LoadLevel("Menu", GameMode::Menu);
      ASSERT_TRUE(FramesUntil([] { return !GameFlow::isLoading; }));
      ExpectFullRow();
    });
  }
}

TEST_F(LandingTest, TheWorkbenchIsSeenUntilAnotherPlaceHasAMainCamera) {
  StartGame();
  const Ref<Camera> bench = Find("Backdrop")->Get<Camera>();
  EXPECT_TRUE(bench->IsEnabled());
  const auto range = NewObject("Range");
  range->Retag("MainCamera");
  const auto camera = range->Add<Camera>();
  Frames();
  EXPECT_EQ(Camera::Main(), camera);
  EXPECT_FALSE(bench->IsEnabled());
  Destroy(range);
  Frames(2);
  EXPECT_TRUE(bench->IsEnabled());
}

TEST_F(LandingTest, TheWorkbenchIsSeenAsTheRenderQualityShowsIt) {
  Screen::width = 320, Screen::height = 180;
  ASSERT_TRUE(Graphics::OpenOffScreen());
  StartGame();
  // With the menu's own camera off, the pixels read below come from the backdrop.
  MenuInterface::selfReference->object->Get<Camera>()->SetEnabled(false);
  const auto brightnessAt = [](int x, int y) {
    // A frame passes before the pixel is read, so that a change made just before the call shows in
    // it.
    Frames();
    const Colour colour = Graphics::Picture()->Pixel(x, y);
    return colour.r + colour.g + colour.b;
  };
  constexpr int StockX = 60, StockY = 100;  // of the rifle
  const float best = brightnessAt(StockX, StockY);
  EXPECT_GT(best, 0.2f);
  Menu<RangeOptions>()->SetGraphicsLow();
  // The same pixel is compared, and the low quality is what was chosen in between.
  EXPECT_NE(brightnessAt(StockX, StockY), best);
}

}  // namespace
