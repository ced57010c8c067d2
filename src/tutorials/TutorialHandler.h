// Leads a new player through the game, step by step.
#pragma once

#include "engine/object/Component.h"

class TutorialHandler final : public Component {
 public:
  int tutorialEventIndex = 0;  // the present step

  bool IsTutorialEnded() const;
};
