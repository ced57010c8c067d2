// Stand-ins for the achievements' icons: a plate with the words of the short name.
#pragma once

namespace AchievementIcons {

inline constexpr float Size = 0.3f;  // of an icon, which is a button

void Register();

}  // namespace AchievementIcons
