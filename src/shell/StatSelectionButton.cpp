/*
 * Each method passes its name to NotBuilt; nothing given to SetText, SetSelected or SetData is
 * stored.
 */
#include "shell/StatSelectionButton.h"

#include "engine/Log.h"

void StatSelectionButton::SetText(const std::string& newText) { NotBuilt("StatSelectionButton::SetText"); }

void StatSelectionButton::SetSelected(bool newState) { NotBuilt("StatSelectionButton::SetSelected"); }

void StatSelectionButton::CallDelegate() { NotBuilt("StatSelectionButton::CallDelegate"); }

void StatSelectionButton::SetData(Value newData) { NotBuilt("StatSelectionButton::SetData"); }

// Returns a default Value, whatever SetData was given before.
Value StatSelectionButton::GetData() const {
  NotBuilt("StatSelectionButton::GetData");
  return {};
}
