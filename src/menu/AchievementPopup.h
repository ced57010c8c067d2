// Announces each unlocked achievement with a banner, one after the other.
#pragma once

#include <deque>
#include <string>

#include "engine/object/Component.h"
#include "engine/ui/Panel.h"
#include "engine/ui/SpriteText.h"

// The queue and the flags belong to the class and not to one component, so they outlast a
// component that is destroyed, and entries can be made while there is none.
class AchievementPopup final : public Component {
 public:
  // Waits until a banner component is there.
  static void NewAchievementPop(const std::string& newName, const std::string& newShortName);
  static void SetShowIcon(bool isShown) { achIsShowingIcon = isShown; }

  void Wake() override;
  void Enabled() override { StartPopping(); }
  void EveryFrame() override;

  void StartPopping();
  Routine PopAchievements();

 private:
  struct Banner {
    std::string title, shortName;
  };
  static inline std::deque<Banner> achQueue;
  static inline bool achIsPopping = false;
  static inline bool achIsShowingIcon = true;
  static inline Ref<AchievementPopup> achSelfRef;

  // Takes the banner by value, so that the routine keeps its texts even after the entry has left
  // the queue.
  Routine ShowBanner(Banner banner);
  Ref<Sprite> MakeIcon(const std::string& shortName) const;

  Ref<Panel> achEarnedPopup;
  Ref<SpriteText> achEarnedText, achEarnedPreText;
  Ref<SceneObject> achEarnedIconPos, runDisplay_;
  bool isBelowDisplay_ = false;
};
