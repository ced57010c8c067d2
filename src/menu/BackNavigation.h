// The way back: the tab bar's button goes back one screen, and the device's key first closes what lies on
// top.
#pragma once

#include "engine/audio/SoundListener.h"
#include "shell/MenuDriver.h"
#include "tutorials/TutorialPopupHandler.h"

class BackNavigation : public virtual MenuDriver {
 public:
  Bound<SceneObject> androidBackPosition{Screens, "AndroidBackTap"};  // where back buttons stand
  Ref<SoundListener> tempListener;                                    // that a scene may provide

  bool androidBackTapDelay = false;  // the key was pressed in this frame

  void TabBarBack();
  void ReturnToPreviousMode();  // from the simulator, or the workshop, to the showcase
  void AndroidBackTap();
  Routine DelayAndroidBackTap();

  void ExitAndroidBack();  // ends the game
  Routine ExitAndroidBackDelay();

  void CloseDialogueCorrectly();
  bool IsActiveTutorialPopupBlocker() const;
  void CloseTutorialPopupCorrectly();
  Ref<TutorialPopupHandler> PresentPointerPopup() const;  // none while nothing is pointed at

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
