// Shows a player on the map where the allied range is.
#pragma once

#include "screens/guidance/HighlightButton.h"
#include "tutorials/TutorialSpeech.h"

class TutorialNewRange final : public TutorialSpeech {
 public:
  void Init() override;
  void Run() override;

  void CallNextUp();  // turns the map to that range

 private:
  bool IsMoment() const override;
  Routine RunDelayMessageA();

  Ref<HighlightButton> highlight_;
  bool isExplained_ = false;
};
