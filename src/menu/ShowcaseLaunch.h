// The way to the showcase, in which the player's weapon hangs behind the menus.
#pragma once

#include <string>

#include "menu/ShowcaseHandler.h"
#include "screens/Ways.h"
#include "state/ScreenEnums.h"

class ShowcaseLaunch : public virtual Ways {
 public:
  Ref<ShowcaseHandler> showcaseHandler;
  bool contTutAfterShowFadeA = false;  // the tutorial goes on there with the upgrades

  void LaunchShowcase() override;
  Routine LaunchShowcase(GameMode showcaseDestination) override;
  void CloseShowcase() override;
  Routine ShowcaseDelayFadein();
  Routine ShowcaseHighlightButtonFix(std::string objectName);
  void RequestShowcaseUI();

 private:
  void BringShowcase();
  Routine OfferAttachments();
};
