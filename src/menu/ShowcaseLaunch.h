// The way to the showcase, in which the player's weapon hangs behind the menus.
#pragma once

#include <string>

#include "events/AroundEvents.h"
#include "menu/ShowcaseHandler.h"

class ShowcaseLaunch : public virtual AroundEvents {
 public:
  Ref<ShowcaseHandler> showcaseHandler;

  void LaunchShowcase(GameMode showcaseDestination = GameMode::Menu) override;
  void CloseShowcase() override;
  Routine ShowcaseDelayFadein();
  Routine ShowcaseHighlightButtonFix(std::string objectName);
  void RequestShowcaseUI();

 private:
  Routine OpenShowcase(GameMode showcaseDestination);
  void BringShowcase();
  Routine OfferAttachments();
};
