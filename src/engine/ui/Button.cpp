/*
 * Keeps the state of radio and toggle buttons; Select, Deselect and SetOn change it silently, and
 * only Tapped tells the handlers.
 */
#include "engine/ui/Button.h"

void RadioButton::Select() {
  if (isSelected_) return;
  isSelected_ = true;
  Rebuild();
  if (group == 0) return;
  for (Component* component : TypeOf<RadioButton>().present) {  // also on objects that are switched off
    RadioButton& other = *component->As<RadioButton>();
    // The others lose their selection without a call to their handlers.
    if (&other != this && other.group == group) other.Deselect();
  }
}

void RadioButton::Deselect() {
  if (!std::exchange(isSelected_, false)) return;
  Rebuild();
}

void RadioButton::Tapped(const Pointer&) {
  if (isSelected_ && !tellsAgain) return;
  // Selects first, so that handlers find the group already settled.
  Select();
  TellChange();
}

void ToggleButton::SetOn(bool on) {
  if (on == std::exchange(isOn_, on)) return;
  Rebuild();
}

void ToggleButton::Tapped(const Pointer&) {
  SetOn(!isOn_);
  TellChange();
}
