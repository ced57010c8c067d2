// What weapons, bullets, steps and surroundings sound like.
#pragma once

#include "content/sounds/Recording.h"

// A part comes loose, slides, and stops.
struct Motion {
  Body body;
  float loose;    // strength with which it comes loose, beside that of the stop
  float rubs;     // the same of its springs and rails on the way
  float seconds;  // from one to the other
  float pitch;    // of the stop beside the start
};

namespace Things {

void Move(Recording& sound, const Motion& motion, float at = 0);

// Cases that land after they were thrown out.
void PistolCase(Recording& sound);
void RifleCase(Recording& sound);
void ShotgunHull(Recording& sound);

// What bullets meet.
void Wood(Recording& sound);
void Steel(Recording& sound);
void Concrete(Recording& sound);
void Dirt(Recording& sound);
void Paper(Recording& sound);
void Glass(Recording& sound);
void Fruit(Recording& sound);
void Flesh(Recording& sound);

void Explosion(Recording& sound);
void Firework(Recording& sound);  // far up
void Fuse(Recording& sound);      // burns on and on
void Burst(Recording& sound);     // of a target that shoots back

void StepOnConcrete(Recording& sound);
void StepOnGravel(Recording& sound);
void Walk(Recording& sound);  // two steps, without end
void Vault(Recording& sound);
void SlideOnGravel(Recording& sound);

// The places' own sounds, without end.
void Wind(Recording& sound);
void Fans(Recording& sound);
void Rotor(Recording& sound);  // a helicopter passes
void Conveyor(Recording& sound);

}  // namespace Things
