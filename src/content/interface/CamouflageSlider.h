// The slider that stretches the pattern on a weapon. It comes up from below the picture.
#pragma once

namespace CamouflageSlider {

void Register();  // "UI-Prefabs/CamouflageSliderPrefab"

}  // namespace CamouflageSlider
