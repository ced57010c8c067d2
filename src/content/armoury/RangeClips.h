// How a weapon is loaded and cycled on a range, where the player's hands do it in one go.
#pragma once

#include "content/armoury/ClipMaker.h"

class RangeClips : ClipMaker {
 public:
  using ClipMaker::ClipMaker;

  void Add();  // to the model

 private:
  void AddFiring();
  void AddCharging();
  void CycleByHand(Clip& clip, float from, float length) const;
  void LiftLever(Clip& clip, const Times& times) const;
  void AddMagazineChange();
  void BringOver(Clip& clip, const std::string& path, Vector3 way, Vector3 aside, const Times& times) const;
  void TakeMagazineOut(Clip& clip, const Times& times) const;  // in times of a decimetre
  void AddBelt();
  void AddClipLoading();
  void Show(Clip& clip, const std::string& path, const Times& times) const;  // as large as that
  void AddSingleRounds();
  void AddCylinder();
  void ChangeCartridges(Clip& clip) const;

  // Into the middle of the picture, so that it is seen what happens to it.
  void BringUp(Clip& clip, const Times& times) const;
};
