// Steps that begin with what somebody says to the player, again at every visit until it is answered.
#pragma once

#include "tutorials/TutorialEvent.h"

class TutorialSpeech : public TutorialEvent {
 public:
  void Complete() override {}
  bool CheckForActivation() final;

 private:
  virtual bool IsMoment() const = 0;

  bool hasSpoken_ = false;
};

// The last words on the daily trials.
class TutorialEnd final : public TutorialSpeech {
 public:
  void Init() override;
  void Run() override;

 private:
  bool IsMoment() const override;
};

// Gives the player a pistol for the allied range. Taking it from the dealer's shop ends the step.
class TutorialAlliedWeapon final : public TutorialSpeech {
 public:
  void Init() override;

 private:
  bool IsMoment() const override;
};

// Congratulates the player at the end of the tutorial.
class TutorialComplete final : public TutorialSpeech {
 public:
  void Init() override;

 private:
  bool IsMoment() const override;
};
