// Stand-ins for the achievements' icons: a plate with the initials of the short name.
#pragma once

class AchievementIcons {
 public:
  static void Register();
};
