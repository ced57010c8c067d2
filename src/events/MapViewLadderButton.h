// A ladder's icon on the event map: whether it is the selected one, and how far the player has come.
#pragma once

#include "engine/ui/Control.h"

class MapViewLadderButton final : public Component {
 public:
  void Init();  // before it nothing is shown

  void SetSelected(bool setIsSelected);
  bool GetSelected() const { return isSelected_; }

  void SetProgress(int currentProgress, int maximumProgress);
  void SetProgress(float newValue);  // 0 to 1
  void ChangeMaxProgressWidth(float newMax);

 private:
  // What the layers of the icon's control stand for. The fourth one isn't used.
  enum Layer { SelectedBackground, Icon, SelectedIcon, ProgressBar = 4 };
  Ref<Control> At(Layer layer) const;

  Ref<SceneObject> goldPulse_;
  float progressWidth_ = 0;  // of the full bar
  bool isInit_ = false, isSelected_ = false;
};
