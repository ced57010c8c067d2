// The rounds in the ammunition box on the tab bar.
#pragma once

namespace AmmoRounds {

void Register();  // "UI-Prefabs/AmmoBox_*"

}  // namespace AmmoRounds
