// Does again what the player did in a recorded run: it turns the view, handles the weapon and hits what was
// hit. It sits on the player's eye for one replay, whose clock begins with the countdown, as the record's
// did.
#pragma once

#include "engine/object/Component.h"
#include "range/replays/ReplayFile.h"

class TargetHandler;

class PlaybackInstance final : public Component {
 public:
  void Wake() override;
  void EveryFrame() override;
  void LateFrame() override;  // once the range has brought down what it does by itself
  void Destroyed() override;

  bool HasDropped(const TargetHandler& target) const;  // by now, in the run

 private:
  bool IsDue(float time) const;
  bool IsDropDue(const ReplayFile::Drop& drop) const;
  static bool AwaitsRounds(const ReplayFile::Action& action);
  void KeepPace() const;
  const ReplayFile::Hit* NextHit() const;  // none once this frame has had its share
  void TurnView();
  void PerformGunAction(int currentIndex);
  void DropTarget(int currentIndex);

  double started_ = 0;
  bool hasTurned_ = false;  // as often as the player did
  int nextHit_ = 0, nextAction_ = 0, nextDrop_ = 0;
  int hitsUntil_ = 0;  // of this frame
};
