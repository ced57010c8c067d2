/*
 * Swaps a tab's plain background for its selected artwork through their alpha, and hands a tap to
 * the delegate, if one is set.
 */
#include "events/MapViewTabButton.h"

#include "engine/object/Operations.h"

void MapViewTabButton::SetSelected(bool setIsSelected) {
  isSelected_ = setIsSelected;
  bkg->SetAlpha(isSelected_ ? 0 : 1);
  bkgSel->SetAlpha(isSelected_ ? 1 : 0);
  angleSel->SetAlpha(isSelected_ ? 1 : 0);
}

void MapViewTabButton::CallDelegate() {
  if (delegate_) delegate_(tabIndex_, true);
}

OPERATIONS(MapViewTabButton, CallDelegate)
