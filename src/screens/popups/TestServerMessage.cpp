/*
 * Builds a small scene of its own on waking: an orthographic camera far from the rest, and a text
 * plate as its child that takes no touches.
 */
#include "screens/popups/TestServerMessage.h"

#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/ui/Button.h"

namespace {

constexpr Vector3 Place{700, 0, 0};  // aside from everything else that is drawn
constexpr Vector2 Size{1.15f, 0.09f};
constexpr float Gap = 0.02f;  // to the picture's edge

}  // namespace

void TestServerMessage::Wake() {
  const auto eye = NewObject("Banner", object);
  eye->SetPosition(Place);
  const auto camera = eye->Add<Camera>();
  camera->orthographic = true;
  camera->depth = 1000;
  // Clearing depth alone keeps the colours already drawn, so the game stays visible around the
  // plate.
  camera->clear = Camera::Clear::Depth;

  const auto box = NewObject("Box", eye);
  // The upper left corner, moved inwards by Gap: with an aspect of 1.5 it is x = -1.48, y = 0.98.
  box->SetLocalPosition({Gap - camera->Aspect(), 1 - Gap, 1});
  const auto plate = box->Add<Button>();
  plate->takesTouches = false;
  plate->SetAnchor(Control::Anchor::UpperLeft);
  plate->SetSize(Size);
  plate->SetText("WARNING: Playing on test server");
}
