/*
 * Checks that the loading overlay animates its dots and icon at one pace even after being switched
 * off and on, and that a cover replaces the text.
 */
#include "profile/backend/ServerLoading.h"

#include "engine/ui/Button.h"
#include "support/SceneTest.h"

namespace {

using ServerLoadingTest = SceneTest;

TEST_F(ServerLoadingTest, DotsRunAndTheIconTurnsHoweverOftenItIsShown) {
  const auto overlay = NewObject("Overlay");
  overlay->SetActive(false);
  const auto loading = overlay->Add<ServerLoading>();
  loading->loadingText = NewObject("Text", overlay)->Add<SpriteText>();
  loading->rotateIcon = NewObject("Icon", overlay);
  loading->rotateIcon->Add<Button>();
  const auto dots = [&] { return loading->loadingText->Text().size() - std::string("LOADING").size(); };

  overlay->SetActive(true);
  EXPECT_EQ(dots(), 1);
  EXPECT_EQ(loading->loadingText->GetColour().a, 1);
  loading->SetEnabled(false);
  loading->SetEnabled(true);
  const float before = loading->rotateIcon->LocalAngles().z;
  Frames(12, 0.125);
  // Twelve frames make 1.5 seconds and a turn of -150 degrees; a second animation would double it.
  // The remainder ignores full turns.
  EXPECT_NEAR(std::remainder(loading->rotateIcon->LocalAngles().z - before + 150, 360), 0, 0.1f);
  Frames(20, 0.125);
  // After 4 seconds there are five dots, after 5 seconds one again.
  EXPECT_EQ(dots(), 5);
  Frames(8, 0.125);
  EXPECT_EQ(dots(), 1);

  overlay->SetActive(false);
  loading->cover = NewObject("Cover");
  overlay->SetActive(true);
  EXPECT_FALSE(loading->cover->IsActive());
  EXPECT_EQ(loading->loadingText->GetColour().a, 0);
}

}  // namespace
