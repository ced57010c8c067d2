// The clips of a weapon's model: how its parts move when it fires, is charged and is loaded, and when the
// game hears of it. Parts are found by the words in the clips' names.
#pragma once

#include "content/armoury/ClipMaker.h"

class GunClips : ClipMaker {
 public:
  using ClipMaker::ClipMaker;

  void Add();  // to the model

 private:
  void AddFiring();
  void AddCharging();
  void AddBoxMagazine();
  void AddHingedMagazine();
  void AddTube();
  void AddDrum();
  void AddStripper();
  void AddCylinder();
  void AddCover();
};
