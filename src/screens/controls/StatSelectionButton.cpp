/*
 * Keeps a row's selected state and shows it by colours alone. The row's data lives on its
 * background, and a press is handed to the callback.
 */
#include "screens/controls/StatSelectionButton.h"

#include "engine/object/Operations.h"

namespace {
constexpr Colour White{1, 1, 1, 1}, Transparent{1, 1, 1, 0};
}

void StatSelectionButton::Init(const std::string& newText, bool newState, Callback newDelegate,
                               Value newData) {
  SetText(newText);
  // A missing callback or empty data leaves the earlier one in place, so Init can be repeated just
  // to change text and state.
  if (newDelegate) SetDelegate(std::move(newDelegate));
  if (!newData.IsNone()) SetData(std::move(newData));
  SetSelected(newState);
}

void StatSelectionButton::SetText(const std::string& newText) { bkg->SetText(newText); }

void StatSelectionButton::SetSelected(bool newState) {
  isSelected_ = newState;
  mainText->SetColour(newState ? textColourSelected : textColour);
  bkg->SetColour(newState ? Transparent : White);
  bkgSel->SetColour(newState ? White : Transparent);
  arrow->SetColour(newState ? White : Transparent);
}

void StatSelectionButton::CallDelegate() {
  // The callback gets the row itself. Nothing here changes the selection, so that is left to
  // whoever handles the call.
  if (delegateFunction_) delegateFunction_(this);
}

void StatSelectionButton::SetData(Value newData) { bkg->data = std::move(newData); }

Value StatSelectionButton::GetData() const { return bkg->data; }

OPERATIONS(StatSelectionButton, CallDelegate)
