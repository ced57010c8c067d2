// A slider that sets how strongly the weapon follows the player.
#pragma once

#include "engine/ui/Slider.h"
#include "state/Setting.h"

// Keeps what the slider shows. Its first report only tells where it stood before it knew the setting.
inline void TakeSensitivity(const Ref<Slider>& slider, bool& isFirst, Setting<float>& sensitivity) {
  if (std::exchange(isFirst, false)) slider->SetValue(sensitivity);
  sensitivity.Choose(slider->GetValue());
}
