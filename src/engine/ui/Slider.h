// Controls that show a value between 0 and 1: a slider, which a finger moves, and a progress bar.
#pragma once

#include <algorithm>

#include "engine/ui/Control.h"

// It goes to the right, or downwards if it is higher than wide. Setting it from code tells its handlers,
// never from inside themselves. They also get the value once when the slider starts.
class Slider : public Control {
 public:
  Slider() { showsUse = true; }

  float GetValue() const { return value_; }
  void SetValue(float value);

  void FirstFrame() override { TellChange(); }
  void Pressed(const Pointer& pointer) override { Dragged(pointer); }
  void Dragged(const Pointer& pointer) override;
  bool KeepsFinger() const override { return true; }

 protected:
  void Build(Mesh& mesh) override;

 private:
  bool IsUpright() const { return Size().y > Size().x; }
  float Knob() const { return std::min(Size().x, Size().y); }
  float Room() const { return std::max(Size().x, Size().y) - Knob(); }  // for the middle of the knob

  float value_ = 0;
};

class ProgressBar : public Control {
 public:
  ProgressBar() { takesTouches = false; }

  float GetValue() const { return value_; }
  void SetValue(float value);

 protected:
  void Build(Mesh& mesh) override;

 private:
  float value_ = 0;
};
