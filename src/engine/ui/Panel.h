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

  // Forward, it comes from before and goes to behind; back, the other way.
  Away before{.offset = {3.7f, 0, 0}}, behind{.offset = {-3.7f, 0, 0}};
  float seconds = 0.15f;   // of a whole way, in real time
  bool onlyMoves = false;  // stays switched on when it is dismissed, such as a bar or a part of a popup

  // Doing either twice does nothing the second time. One on its way out is turned round by bringing it in,
  // and the other way about; the handlers of the broken-off way don't run.
  void BringIn(bool forward = true);
  void Dismiss(bool forward = true);

  bool IsIn() const { return state_ == State::In; }  // or on its way in
  bool IsLeaving() const { return isMoving_ && state_ == State::Out; }
  bool IsMoving() const { return isMoving_; }

  Handlers<Panel>& Started(Transition transition) { return started_[static_cast<size_t>(transition)]; }
  Handlers<Panel>& Ended(Transition transition) { return ended_[static_cast<size_t>(transition)]; }

  void Enabled() override;
  void Disabled() override;
  void EveryFrame() override;
  void LateFrame() override;

 private:
  enum class State { Anew, In, Out };  // Anew after every switching-on by other means

  void Begin(Transition transition, bool fromItsPlace);
  void Finish();
  void StandAt(float partAway);

  std::array<Handlers<Panel>, 4> started_, ended_;
  Transition transition_ = Transition::BringInForward;
  State state_ = State::Anew;
  bool isMoving_ = false;
  bool isTimed_ = false;   // the clock starts with the first frame after the call
  float partAway_ = 0;     // 0 in its place, 1 away
  int awaitsBringIn_ = 0;  // frames
  Vector3 place_{0, 0, 0}, shownPlace_{0, 0, 0};
  Vector3 scale_{1, 1, 1}, shownScale_{1, 1, 1};
};

// A panel that appears in its place: a popup, its darkening background, a fade.
class TwoStatePanel : public Panel {
 public:
  TwoStatePanel() { before = behind = {.opacity = 0}; }
};
