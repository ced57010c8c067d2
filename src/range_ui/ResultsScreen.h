// What a run has brought.
#pragma once

#include "engine/ui/Button.h"
#include "shell/MenuDriver.h"

class ResultsScreen : public virtual MenuDriver {
 public:
  Bound<SpriteText> resultTextToggle{
      Screens,
      "RangeUI-AnimatedResults/ANR_Container/ANR_Bkg_Right/ANR_BlueOverlay/ANR_TitleBarB/ANR_ValueBkgMain1/"
      "ANR_ValueBkgMain2/ANR_ValueTxtA_Toggle"};
  Bound<SceneObject> endGameFriendUI{Screens, "RangeUI-SendChallenge"};
  Ref<SceneObject> animatedResultsParent;
  Ref<Button> resultPendingLevelUpBlocker;  // until a promotion has been shown
  bool updateResultBar = false;             // follows the player's rank

  void LinkResultScreen();
  bool IsAnimatedResultsActive() const;
  void EndStarParticles();
  void ResultNext();
  void ResultViewReplay();
  void CollectAward();

  HAS_OPERATIONS(ResultsScreen)
};
