// The showcase, in which the player's weapon stands behind the menus.
#pragma once

#include "menu/ShowcaseHandler.h"
#include "shell/MenuDriver.h"
#include "state/BrassmoorEnums.h"

class ShowcaseLaunch : public virtual MenuDriver {
 public:
  Ref<ShowcaseHandler> showcaseHandler;

  void LaunchShowcase();
  Routine LaunchShowcase(GameMode showcaseDestination);
  void KeepMusicPlaying();  // the menu's, unless there is some already
};
