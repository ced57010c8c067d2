#include "support/FirstLook.h"

#include "engine/render/Graphics.h"
#include "support/GameTest.h"

namespace {

class FirstLookTest : public GameTest {};

// Each takes a tenth of a second.
TEST_F(FirstLookTest, NoProgramForDrawingIsMadeWhileThePlayerLooks) {
  Screen::width = 320, Screen::height = 180;
  ASSERT_TRUE(Graphics::OpenOffScreen());
  StartGame();
  EXPECT_EQ(FirstLook::Take().programs, "");
}

}  // namespace
