// A part of the interface that is brought in and dismissed. It moves in real time. A screen or popup is
// switched off at the end of its dismissal, and only then the handlers run.
#pragma once

#include <array>

#include "engine/ui/Handlers.h"

class Panel : public Component {
 public:
  // "Bring In Forward", "Bring In Back", "Dismiss Forward" and "Dismiss Back"
  enum class Transition { BringInForward, BringInBack, DismissForward, DismissBack };

  // How a panel that is away differs from one that stands in its place.
  struct Away {
    Vector3 offset{0, 0, 0};
    float scale = 1;
    float opacity = 1;
  };

  // Forward, it comes from before and leaves to behind; back, the other way.
  Away before, behind;
  float seconds = 0.15f;   // of a whole way, in real time
  bool onlyMoves = false;  // stays switched on when it is dismissed: a bar, a part of a popup
  float unready = 0;       // seconds after its arrival in which it takes no taps meant for what was there

  Panel() {
    before.offset.x = 3.7f;
    behind.offset.x = -3.7f;
  }

  // Doing either twice does nothing the second time. One on its way out is turned round by bringing it in,
  // and the other way about; the handlers of the broken-off way don't run.
  void BringIn(bool forward = true);
  void Dismiss(bool forward = true);

  bool IsIn() const { return state_ == State::In; }  // or on its way in
  bool IsMoving() const { return isMoving_; }
  bool IsLeaving() const { return isMoving_ && state_ == State::Out; }
  bool TakesTaps() const;
  Routine Arrival();  // until it stands still, and what is on it can be pointed at

  // Handlers of the beginning and the end of a transition.
  Handlers<Panel>& Started(Transition transition) { return started_[static_cast<size_t>(transition)]; }
  Handlers<Panel>& Ended(Transition transition) { return ended_[static_cast<size_t>(transition)]; }

  void Enabled() override;
  void Disabled() override;
  void EveryFrame() override;

 private:
  enum class State { Anew, In, Out };  // anew whenever it was switched off

  void Move(Transition transition);
  void Arrive();
  void StandAt(float partAway);

  std::array<Handlers<Panel>, 4> started_, ended_;
  State state_ = State::Anew;
  Transition transition_ = Transition::BringInForward;
  bool isMoving_ = false, isFirstStep_ = false;
  bool isBehind_ = false;    // where it is away to
  float partAway_ = 0;       // 0 in its place, 1 away
  double arrivedAt_ = 0;     // in real time
  int framesToBringIn_ = 0;  // until one that was merely switched on shows itself

  // Its place and scale, and what the way adds to them. Others may move it meanwhile.
  Vector3 place_{0, 0, 0}, standsAt_{0, 0, 0}, offset_{0, 0, 0};
  Vector3 scale_{1, 1, 1}, standsScaled_{1, 1, 1};
  float scaling_ = 1;
};

// A panel that appears in its place: a popup, its darkening background, a fade.
class TwoStatePanel : public Panel {
 public:
  TwoStatePanel() {
    before = behind = {};
    before.opacity = behind.opacity = 0;
  }
};
