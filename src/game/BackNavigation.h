// The way back: the tab bar's button goes back one screen, and the device's key first closes what lies on
// top, in the order of PopupTable.
#pragma once

#include "engine/audio/SoundListener.h"
#include "screens/Ways.h"
#include "screens/guidance/TutorialPopupHandler.h"

class BackNavigation : public virtual Ways {
 public:
  Bound<SceneObject> androidBackPosition{Screens, "AndroidBackTap"};  // where back buttons stand
  Ref<SoundListener> tempListener;                                    // that a scene may provide

  bool androidBackTapDelay = false;  // the key was pressed in this frame

  bool IsWayBackOpen() const;
  void TabBarBack() override;
  void ReturnToPreviousMode();  // from the simulator, or the workshop, to the showcase
  void AndroidBackTap();
  Routine DelayAndroidBackTap();

  void ExitAndroidBack();  // ends the game
  Routine ExitAndroidBackDelay();

  void CloseDialogueCorrectly();
  bool IsActiveTutorialPopupBlocker() const;
  void CloseTutorialPopupCorrectly();

  HAS_OPERATIONS(BackNavigation)

 private:
  bool LeaveRibbon();
  void LeaveScreen();
  void LeaveShowcase();
  void ResetUpgradesView();
  void LeaveDealer();

  bool CloseTopmost();
  void LeaveByKey();
  bool IsBackButtonOnScreen() const;
};
