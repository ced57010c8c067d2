// Lists and windows that are made when they are opened and destroyed when they are left, one at a time. While
// one is up, touches don't reach what lies behind it.
#pragma once

#include <string_view>

#include "engine/ui/Button.h"
#include "events/AroundEvents.h"

class Ribbons : public virtual AroundEvents {
 public:
  Ref<SceneObject> currentSelectionRibbon;
  Ref<SceneObject> storeWindow;             // the store's
  Ref<SceneObject> currentSelectionSlider;  // that a scene may provide
  int traceState = 0;                       // of the generic toggle

  void SpawnLadderRibbon() override;
  void SpawnAttachmentRibbon();
  void LoadUpgradeRibbon();
  void SpawnRangeRibbon();
  void SpawnPackRibbon();
  void SpawnAchievementRibbon();
  void SpawnFriendRibbon();
  void SpawnResultsWindow();
  void ResultAnalysis();  // from the results

  void DestroyRibbon() override;
  void LockInputBehindRibbon(bool inputSetting);
  void HandleRibbonClose();
  void ManualCloseRangeSelection();
  void RemoveScrollList();
  void GenericToggleState(Ref<ToggleButton> toggle, bool defaultVals);

  HAS_OPERATIONS(Ribbons)

 private:
  void SpawnInstead(std::string_view name);  // of whichever ribbon is open
};
