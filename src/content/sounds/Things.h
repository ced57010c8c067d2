// What weapons, bullets, steps and surroundings sound like.
#pragma once

#include "content/sounds/Tape.h"

// A part comes loose, slides, and stops.
struct Motion {
  Body body;
  float loose;    // strength with which it comes loose, beside that of the stop
  float rubs;     // the same of its springs and rails on the way
  float seconds;  // from one to the other
  float pitch;    // of the stop beside the start
};

namespace Things {

void Move(Tape& sound, const Motion& motion, float at = 0);

// Cases that land after they were thrown out.
void PistolCase(Tape& sound);
void Cases(Tape& sound);  // all that were in a cylinder

// What bullets meet.
void Wood(Tape& sound);
void Steel(Tape& sound);  // of targets
void Sheet(Tape& sound);  // of all else
void Concrete(Tape& sound);
void Dirt(Tape& sound);
void Paper(Tape& sound);
void Glass(Tape& sound);
void Fruit(Tape& sound);
void Flesh(Tape& sound);
void Hurt(Tape& sound);       // the player
void BodyFalls(Tape& sound);  // as long after the hit as the clips take

void Launch(Tape& sound);  // of a grenade, out of a short and wide barrel
void Explosion(Tape& sound);
void Firework(Tape& sound);  // far up
void Fuse(Tape& sound);      // burns on and on
void Burst(Tape& sound);     // of a target that shoots back

void Walk(Tape& sound);  // two steps, without end
void Vault(Tape& sound);
void SlideOnGravel(Tape& sound);
void Roll(Tape& sound);  // of a target's carriage on its rail, without end

// The places' own sounds, without end.
void Wind(Tape& sound);
void Leaves(Tape& sound);
void FarShot(Tape& sound);  // once, beyond the hill
void Rotor(Tape& sound);    // a helicopter passes
void Conveyor(Tape& sound);

}  // namespace Things
