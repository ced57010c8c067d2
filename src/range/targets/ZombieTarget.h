// What makes a target a zombie: it walks, groans, and claws at the player once it is near.
#pragma once

#include "range/targets/TargetState.h"

class ZombieTarget : public virtual TargetState {
 protected:
  void FindVoice();
  bool HasVoice() const { return bool(moan_); }
  Ref<Animation> Walk() const;  // that carries it along its path; none outside the zombies' mode

  Routine MoveLegs();
  Routine MakeGroans();
  Routine MoanWhenHit();
  Routine PollDistance();
  void VanishClaws();

 private:
  void Groan() const;
  Routine ZombieHit();

  Shared<Sound> moan_, scream_;
  Ref<SceneObject> scratch_;    // the last one, on the screen
  bool hasJustClawed_ = false;  // its next blows hurt, but aren't shown
};
