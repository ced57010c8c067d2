/*
 * Restarts two endless routines whenever the component is enabled: one runs the text through one
 * to five dots, a second each, the other turns the icon every frame.
 */
#include "profile/backend/ServerLoading.h"

#include "engine/object/SceneObject.h"
#include "engine/time/Time.h"
#include "engine/ui/Control.h"

namespace {
constexpr int MostDots = 5;
// A full turn takes 360 / 100 = 3.6 seconds; scaling by the frame time keeps that at any frame
// rate.
constexpr float DegreesPerSecond = 100;
}  // namespace

void ServerLoading::Enabled() {
  rotateIconUIButton = rotateIcon->Get<Control>();
  if (cover) cover->SetActive(false);
  loadingText->SetColour(cover ? colorHidden : colorVisible);
  rotateIconUIButton->SetColour(colorHidden);
  // A component that was merely switched off kept its routines.
  StopRoutines();
  Start(AnimateText());
  Start(SpinIcon());
}

Routine ServerLoading::AnimateText() {
  for (;;) {
    for (std::size_t dots = 1; dots <= MostDots; ++dots) {
      loadingText->SetText("LOADING" + std::string(dots, '.'));
      co_await Seconds(1);
    }
  }
}

Routine ServerLoading::SpinIcon() {
  for (;;) {
    rotateIcon->Turn({0, 0, -DegreesPerSecond * Time::frame});
    co_await NextFrame();
  }
}
