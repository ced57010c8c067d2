// Buttons: one that does something when it is tapped, one of a group that excludes the others, and one that
// is on or off. Only a finger calls their handlers.
#pragma once

#include "engine/ui/Control.h"

class Button : public Control {
 public:
  Button() { showsUse = true; }

  void Tapped(const Pointer&) override { TellChange(); }
};

// A row of a scroll list.
class ListButton : public Button {};

// Selecting one deselects the others of its group, wherever they stand.
class RadioButton : public Button {
 public:
  int group = 0;           // 0 belongs to none
  bool tellsAgain = true;  // also when it is tapped while it is selected

  bool IsSelected() const { return isSelected_; }
  void Select();
  void Deselect();

  void Tapped(const Pointer& pointer) override;

 protected:
  bool IsChosen() const override { return isSelected_ || Button::IsChosen(); }

 private:
  bool isSelected_ = false;
};

// Every tap turns it on or off.
class ToggleButton : public Button {
 public:
  bool IsOn() const { return isOn_; }
  void SetOn(bool on);

  void Tapped(const Pointer& pointer) override;

 protected:
  bool IsChosen() const override { return isOn_ || Button::IsChosen(); }

 private:
  bool isOn_ = false;
};
