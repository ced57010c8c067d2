// Puts targets on the range, with their companions and hostages, and notes by which colliders they are hit.
#pragma once

#include "range/RangeState.h"
#include "range/modes/TargetPlaces.h"

class SpawnHandler;

class TargetPlacing : public virtual RangeState {
 public:
  enum class Role { Main, Companion, Hostage };  // as targets know it by number

  void PlaceTargets(const TargetPlaces& places);  // one for each entry of the run's sequence

  // A target that waits until it is raised. The ending tells it from others made after the same template.
  Ref<TargetHandler> AddTarget(Role role, const std::string& path, Ref<SceneObject> place,
                               const std::string& ending);

 private:
  void PlaceTarget(const TargetPlaces& places, int index);
  void AddGroup(TargetHandler& target, const std::string& path, Ref<SceneObject> place, int index);
  void Tune(TargetHandler& target, const SpawnHandler& wishes, int slot) const;
  void ArmourIfDrawn(TargetHandler& target, int slot) const;
  std::string EndingOf(const std::string& path, int index) const;
  char PassOf(int index) const { return index < layout.sequenceLength ? 'A' : 'B'; }
};
