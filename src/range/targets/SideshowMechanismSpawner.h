// Builds a fairground: the mechanism of an event with a target on each of its markers, and the rules of the
// day.
#pragma once

#include <array>
#include <string>

#include "engine/object/Component.h"
#include "engine/object/SceneObject.h"
#include "range/RangeEvent.h"
#include "range/targets/SideshowTypes.h"

class SideshowSequencer;

enum class sideshowMechType {
  spinner_concentric,
  spinner_asymmetrical,
  spinner_multi,
  spinner_combo,
  mixer,
  mixer_nested,
  mixer_nested_fruit,
  mixer_carousel,
  drifter,
  grinder,
  twirler,
  twirler_rubiks,
  twirler_slider,
  twirler_multi,
  twirler_rings,
  grid_large,
  grid_small,
  grid_spinner,
  teeter,
  swirler,
  rubiks,
  cylinderA,
  cylinderB,
  cylinderC
};

class SideshowMechanismSpawner final : public Component {
  static inline Ref<SideshowMechanismSpawner> present_;

 public:
  static inline const Ref<SideshowMechanismSpawner>& reference = present_;  // of the present fairground

  std::array<Ref<SceneObject>, 4> targets;                       // templates, by SideshowTargetType
  sideshowTargetMode targetMode = sideshowTargetMode::standard;  // chosen with the mechanism

  void SpawnMech(const std::string& mechToSpawn);  // of an event, by the name of its range
  void SpawnMechanism(sideshowMechType mechType);
  // With the place of its marker or of the target before it.
  Ref<SceneObject> PlaceTarget(int slot, SideshowTargetType kind, SideshowTargetTriggerType trigger,
                               Ref<SceneObject> place) const;

  sideshowMechType GetMechType() const { return mechanismType_; }
  Ref<SideshowSequencer> GetSequencer() const;

  void Wake() override { present_ = this; }

 private:
  static sideshowTargetMode ModeOfTheDay();
  void Build(const std::string& path, SideshowSequenceType sequence, SideshowTargetTriggerType trigger);
  void SpawnTargets(const Ref<SceneObject>& mechanism, SideshowTargetTriggerType trigger);

  sideshowMechType mechanismType_ = sideshowMechType::spinner_concentric;
};
