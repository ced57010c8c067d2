// A plain message with a title and one button, which can call something once it has closed.
#pragma once

#include <functional>
#include <string>

#include "engine/ui/Button.h"
#include "engine/ui/Panel.h"
#include "state/MenuDriver.h"

// Holds the parts of the large popup and what is to happen after it. A call to show it stores a
// callback, which GlpPopupClosed takes out and runs. Apart from that, a static flag tells whether
// the popup carries the update note; GenericLargePopupOkay clears it before the popup is
// dismissed.
class LargePopup : public virtual MenuDriver {
  // Written through PatchNotesOpened and PatchNotesClosed; being static, it is shared by whoever
  // asks, with or without an instance.
  static inline bool showsPatchNotes_ = false;

 public:
  Bound<TwoStatePanel> genericLargeBackground{PopUps, "GenericLargePopup/BackgroundAnimator_GLP"};
  Bound<TwoStatePanel> glpPopup{PopUps, "GenericLargePopup"};
  Bound<SpriteText> glpText{PopUps, "GenericLargePopup/ScreenBottomAlign/GLP_BlueOverlay/GLP_MainText"};
  Bound<SpriteText> glpTitleText{PopUps, "GenericLargePopup/ScreenBottomAlign/GLP_TitleText"};
  Bound<Button> glpButton{PopUps, "GenericLargePopup/ScreenBottomAlign/GLP_1BTN_Main"};

  // Empty when nothing is to follow. It is emptied before it is called, so one show leads to one
  // call at most.
  std::function<void()> glpDelegate;

  // A const reference to the private flag: it follows each change, but can't be assigned from
  // outside.
  static inline const bool& patchNotesActive = showsPatchNotes_;  // the update note is shown
  static void PatchNotesOpened() { showsPatchNotes_ = true; }
  static void PatchNotesClosed() { showsPatchNotes_ = false; }

  void SetGenericLargePopupDelegate(std::function<void()> newDel) { glpDelegate = std::move(newDel); }
  // The third argument picks the overload: something callable comes here and gets the usual label,
  // a text is taken as the label itself.
  void ShowGenericLargePopup(const std::string& newTitle, const std::string& newText,
                             std::function<void()> newDelegate = nullptr) {
    ShowGenericLargePopup(newTitle, newText, "OKAY", std::move(newDelegate));
  }
  void ShowGenericLargePopup(const std::string& newTitle, const std::string& newText,
                             const std::string& newButtonText, std::function<void()> newDelegate = nullptr);
  void HideGenericLargePopup();
  void GenericLargePopupOkay();
  void GlpPopupClosed();
  bool IsGLPActive() const;
  void DebugShowGenericLargePopup();

  HAS_OPERATIONS(LargePopup)
};
