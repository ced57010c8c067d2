// The way to the showcase, in which the player's weapon hangs behind the menus.
#pragma once

#include <string>

#include "menu/ShowcaseHandler.h"
#include "shell/MenuDriver.h"
#include "state/BrassmoorEnums.h"

class ShowcaseLaunch : public virtual MenuDriver {
 public:
  Ref<ShowcaseHandler> showcaseHandler;
  bool contTutAfterShowFadeA = false;  // the tutorial goes on there with the upgrades

  void LaunchShowcase();
  Routine LaunchShowcase(GameMode showcaseDestination);
  Routine ShowcaseDelayFadein();
  Routine ShowcaseHighlightButtonFix(std::string objectName);
  void RequestShowcaseUI();
  void KeepMusicPlaying();  // the menu's, unless there is some already

 private:
  void BringShowcase();
  Routine OfferAttachments();
};
