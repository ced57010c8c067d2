#include "screens/popups/Dusk.h"

#include <algorithm>

#include "engine/render/Opacity.h"
#include "engine/time/Time.h"

namespace {

float DepthOf(const Ref<Control>& shade) { return shade->IsWorking() ? Opacity::Of(*shade->object) : 0; }

}  // namespace

// Slowly at first, so that what the next popup finds is hardly lighter.
void Dusk::LateFrame() {
  constexpr float Clears = 0.45f;  // seconds
  const Ref<Control> darkest = *std::ranges::max_element(shades, {}, DepthOf);
  const float present = DepthOf(darkest);
  if (present > 0 && present >= shade_) Cover(*darkest);
  lasted_ = present < shade_ ? lasted_ + Time::realFrame : 0;
  shade_ = std::max(present, shade_ - 3 * lasted_ * lasted_ * Time::realFrame / (Clears * Clears * Clears));
  // What the popups' own let through.
  object->Get<Control>()->SetAlpha(1 - (1 - Darkness * shade_) / (1 - Darkness * present));
}

// Some leave the bars free.
void Dusk::Cover(const Control& shade) {
  const Vector3 place = shade.object->Position();
  object->SetPosition({place.x, place.y, object->Position().z});
  const auto plate = object->Get<Control>();
  if (plate->Size() != shade.Size()) plate->SetSize(shade.Size());
}
