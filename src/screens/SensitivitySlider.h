// A slider that sets how strongly the weapon follows the player.
#pragma once

#include <string_view>

#include "engine/platform/StoredSettings.h"
#include "engine/ui/Slider.h"

// Keeps what the slider shows. Its first report only tells where it stood before it knew the setting.
inline void TakeSensitivity(const Ref<Slider>& slider, bool& isFirst, float& sensitivity,
                            std::string_view key) {
  if (std::exchange(isFirst, false)) slider->SetValue(sensitivity);
  sensitivity = slider->GetValue();
  StoredSettings::SetFloat(key, sensitivity);
}
