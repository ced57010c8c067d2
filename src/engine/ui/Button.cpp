#include "engine/ui/Button.h"

void Button::ShowPressed(bool isPressed) {
  isPressed_ = isPressed;
  Rebuild();
}

void Button::Lift(bool isLifted) {
  isLifted_ = isLifted;
  Rebuild();
}

// A dark one lights up, a bright one keeps its colour.
Colour Button::PlateColour() const {
  const Colour colour = Control::PlateColour();
  if (isPressed_) return Lerp(colour, Look::lit, 0.4f);
  return isLifted_ ? Lerp(colour, Look::text, 0.1f) : colour;
}

Look::Finish Button::PlateFinish() const {
  if (isPressed_) return Look::Finish::Sunk;
  const Look::Finish finish = Control::PlateFinish();
  return isLifted_ && finish == Look::Finish::Raised ? Look::Finish::Lifted : finish;
}

Colour Button::PictureColour() const {
  constexpr Colour Darker{0.65f, 0.65f, 0.65f, 1}, Brighter{1.25f, 1.25f, 1.25f, 1};
  return isPressed_ ? Darker : isLifted_ ? Brighter : Control::PictureColour();
}

void RadioButton::Select() {
  if (isSelected_) return;
  isSelected_ = true;
  Rebuild();
  if (group == 0) return;
  for (Component* component : TypeOf<RadioButton>().present) {  // also on objects that are switched off
    RadioButton& other = *component->As<RadioButton>();
    if (&other != this && other.group == group) other.Deselect();
  }
}

void RadioButton::Deselect() {
  if (!std::exchange(isSelected_, false)) return;
  Rebuild();
}

void RadioButton::Tapped(const Pointer&) {
  if (isSelected_) return;
  Select();
  TellChange();
}

Colour RadioButton::PlateColour() const {
  return isSelected_ && IsEnabled() ? Look::lit : Button::PlateColour();
}

Look::Finish RadioButton::PlateFinish() const {
  return isSelected_ && IsEnabled() ? Look::Finish::Chosen : Button::PlateFinish();
}

void ToggleButton::SetOn(bool on) {
  if (on == std::exchange(isOn_, on)) return;
  Rebuild();
}

void ToggleButton::Tapped(const Pointer&) {
  SetOn(!isOn_);
  TellChange();
}

Colour ToggleButton::PlateColour() const { return isOn_ && IsEnabled() ? Look::lit : Button::PlateColour(); }

Look::Finish ToggleButton::PlateFinish() const {
  return isOn_ && IsEnabled() ? Look::Finish::Chosen : Button::PlateFinish();
}
