// A tab of the event map, which shows a range pack.
#pragma once

#include <functional>

#include "engine/ui/Control.h"

class MapViewTabButton final : public Component {
 public:
  Ref<Control> bkg, bkgSel, angleSel;  // the background, and what takes its place on the selected tab

  void SetSelected(bool setIsSelected);
  bool GetSelected() const { return isSelected_; }

  using Delegate = std::function<void(int tabIndex, bool itemScroll)>;
  void SetDelegate(Delegate newFunc) { delegate_ = std::move(newFunc); }
  void CallDelegate();  // at a tap

  void SetIndex(int newIndex) { tabIndex_ = newIndex; }
  int GetIndex() const { return tabIndex_; }

  HAS_OPERATIONS(MapViewTabButton)

 private:
  Delegate delegate_;
  int tabIndex_ = -1;
  bool isSelected_ = false;
};
