// Buttons: one that does something when it is tapped, one of a group that excludes the others, and one that
// is on or off. A control that is tapped by code does nothing.
#pragma once

#include "engine/ui/Control.h"

class Button : public Control {
 public:
  void Pressed(const Pointer& pointer) override;
  void Released(const Pointer& pointer) override;
  void Tapped(const Pointer& pointer) override;
};

// A row of a scroll list.
class ListButton : public Button {};

// Selecting one deselects the others of its group, wherever they stand. Only a finger calls the handlers.
class RadioButton : public Button {
 public:
  int group = 0;

  bool IsSelected() const { return isSelected_; }
  void Select();
  void Deselect();

  void Tapped(const Pointer& pointer) override;

 protected:
  Colour ShownColour() const override;

 private:
  bool isSelected_ = false;
};

// Every tap turns it on or off. Only a finger calls the handlers.
class ToggleButton : public Button {
 public:
  bool IsOn() const { return isOn_; }
  void SetOn(bool on);

  void Tapped(const Pointer& pointer) override;

 protected:
  Colour ShownColour() const override;

 private:
  bool isOn_ = false;
};
