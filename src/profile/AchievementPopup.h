// Announces each unlocked achievement with a banner, one after the other.
#pragma once

#include <deque>
#include <string>

#include "engine/object/Operations.h"
#include "engine/ui/Panel.h"
#include "engine/ui/SpriteText.h"

class AchievementPopup final : public Component {
 public:
  // Waits until a banner component is there.
  static void NewAchievementPop(const std::string& newName, const std::string& newShortName);
  static void SetShowIcon(bool isShown) { achIsShowingIcon = isShown; }

  void Wake() override;
  Routine PopAchievements();

 private:
  struct Banner {
    std::string title, shortName;
  };
  static inline std::deque<Banner> achQueue;
  static inline bool achIsPopping = false;
  static inline bool achIsShowingIcon = true;
  static inline Ref<AchievementPopup> achSelfRef;

  static void StartPopping();
  Routine ShowBanner(Banner banner);

  Ref<Panel> achEarnedPopup;
  Ref<SpriteText> achEarnedText, achEarnedPreText;
  Ref<SceneObject> achEarnedIconPos;
};
