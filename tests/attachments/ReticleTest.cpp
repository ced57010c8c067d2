/*
 * Moves a camera past a pane of glass and checks where the reticle dot lands on it after a frame.
 */
#include "attachments/items/ReticleHandler.h"
#include "engine/physics/BoxCollider.h"
#include "support/SceneTest.h"

namespace {

using ReticleTest = SceneTest;

TEST_F(ReticleTest, TheDotStaysWhereTheViewCrossesTheGlass) {
  const auto eye = NewObject("Eye");
  eye->Retag("MainCamera");
  eye->Add<Camera>();
  eye->SetPosition({0, 0, 10});
  const auto addPane = [](float z, int layer) {
    const auto pane = NewObject("Pane");
    pane->SetPosition({0, 0, z});
    pane->layer = layer;
    pane->Add<BoxCollider>()->SetSize({0.5f, 0.5f, 0.02f});
  };
  addPane(0, 17);
  // This pane stands nearer to the eye but on layer 0, and the dot has to ignore it.
  addPane(5, 0);
  const auto dot = NewObject("Dot");
  dot->Add<ReticleHandler>();
  const struct {
    float aside, dotAside;
  } views[] = {{0, 0}, {0.24f, 0.2f}, {6, 1000}, {-0.12f, -0.1f}};
  for (const auto& [aside, dotAside] : views) {
    eye->SetPosition({aside, 0, 10});
    Frames();
    EXPECT_NEAR(dot->Position().x, dotAside, 0.001f);
    if (dotAside < 1000) EXPECT_NEAR(dot->Position().z, 0.01f, 0.001f);
  }
}

}  // namespace
