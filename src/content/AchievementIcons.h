// Stand-ins for the achievements' icons: a plate with the initials of the short name.
#pragma once

namespace AchievementIcons {

void Register();

}  // namespace AchievementIcons
