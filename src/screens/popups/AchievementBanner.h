// Shows one achievement that the player has chosen from the list.
#pragma once

#include "engine/ui/Panel.h"
#include "engine/ui/SpriteText.h"
#include "state/MenuDriver.h"

// The header only takes a reference to it, so the declaration is enough here.
struct LocalAchievement;

class AchievementBanner : public virtual MenuDriver {
 public:
  Bound<TwoStatePanel> achievementPanel{PopUps, "AchievementPopup"};
  // AchievementPopup looks up this panel and its two texts by itself, so renaming these objects
  // affects both classes.
  Bound<TwoStatePanel> achEarnedPopup{PopUps, "AchievementEarned"};
  Bound<SpriteText> achEarnedPreText{PopUps, "AchievementEarned/AEA_Bkg/AEA_PreTxt"};
  Bound<SpriteText> achEarnedText{PopUps, "AchievementEarned/AEA_Bkg/AEA_NameTxt"};

  // Made by ShowAchievement, which first destroys the one before.
  Ref<SceneObject> achievementIcon;

  void ShowAchievement(const LocalAchievement& achievement);
  void CloseAchievement();
  void AchievementFinishedClosing();

  HAS_OPERATIONS(AchievementBanner)
};
