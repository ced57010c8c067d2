// The achievements' icons: enamelled badges. One that isn't earned yet is a blank of dark iron.
#pragma once

namespace AchievementIcons {

inline constexpr float Size = 0.3f;  // of an icon, which is a button

void Register();

}  // namespace AchievementIcons
