/*
 * Shows the banner of a single achievement with its name, description and icon, and takes the icon
 * away again on closing. The icon is made anew for each showing and kept in achievementIcon, so
 * every way out has to destroy it.
 */
#include "screens/popups/AchievementBanner.h"

#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Control.h"
#include "engine/ui/SpriteText.h"
#include "profile/Achievements.h"
#include "screens/popups/Popups.h"

void AchievementBanner::ShowAchievement(const LocalAchievement& achievement) {
  if (!achievementPanel) {
    DebugLog("Getting the achievement Panel ");
    achievementPanel = Find("AchievementPopup")->Get<TwoStatePanel>();
  }
  Menu<Popups>()->HandlePopUp(PanelType::Achievement, true);
  const Ref<SceneObject> banner = achievementPanel->object;
  banner->Find("Text-Name")->Get<SpriteText>()->SetText(achievement.nameOfItem);
  banner->Find("Text-Description")->Get<SpriteText>()->SetText(achievement.descriptionOfItem);

  Destroy(achievementIcon);  // of a banner that another popup has pushed aside
  const auto place = banner->Find("ImagePosition");
  achievementIcon = Instantiate(
      Resources::LoadTemplate("Icons/AchievementRibbon/AchievementIcon-" + achievement.shortNameOfItem),
      place);
  achievementIcon->SetLocalPosition(place->LocalPosition());
  achievementIcon->Get<Control>()->takesTouches = false;
  // Black at full opacity leaves only the outline of the icon, so a locked achievement shows its
  // shape but not its picture.
  if (!achievement.GetIsUnlocked()) achievementIcon->Get<Control>()->SetColour({0, 0, 0, 1});
}

void AchievementBanner::CloseAchievement() {
  Destroy(achievementIcon);
  Menu<Popups>()->HandlePopUp(PanelType::Achievement, false);
}

// Unlike CloseAchievement this doesn't tell Popups to close the panel; only the icon is left to
// remove.
void AchievementBanner::AchievementFinishedClosing() {
  DebugLog(" Auto Close Called");
  Destroy(achievementIcon);
}

OPERATIONS(AchievementBanner, CloseAchievement)
