// Announces each unlocked achievement with a banner, one after the other.
#pragma once

#include <string>

#include "engine/object/Component.h"
#include "engine/ui/Panel.h"
#include "engine/ui/SpriteText.h"
#include "profile/AchievementNews.h"

class AchievementPopup final : public Component, public AchievementNews {
 public:
  static void SetShowIcon(bool isShown) { achIsShowingIcon = isShown; }

  void Wake() override;
  void Enabled() override { StartPopping(); }
  void EveryFrame() override;

  void StartPopping();
  Routine PopAchievements();

 private:
  static inline bool achIsPopping = false;
  static inline bool achIsShowingIcon = true;

  Vector3 WayFromHome() const;
  Routine ShowBanner(Banner banner);
  Ref<Sprite> MakeIcon(const std::string& shortName) const;

  Ref<Panel> achEarnedPopup;
  Ref<SpriteText> achEarnedText, achEarnedPreText;
  Ref<SceneObject> achEarnedIconPos, runDisplay_, roomInResults_;
  Vector3 home_ = Zero, way_ = Zero;  // below the tab bar, and how far it is from there
  bool isRead_ = false;               // the present title, or there was time for it
};
