/*
 * Builds a mechanism from its template and puts live targets in the places of its markers.
 * SpawnMech takes a name and sets targetMode itself, SpawnMechanism takes a type and leaves
 * targetMode as it finds it; both meet in Build. A target's slot is its index in
 * sideshowLiveTargets, and sideshowTargetsID leads to it from the id of the target's collider.
 */
#include "range/targets/SideshowMechanismSpawner.h"

#include "catalogue/LadderEvent.h"
#include "engine/Log.h"
#include "engine/Text.h"
#include "engine/math/Numbers.h"
#include "engine/math/Random.h"
#include "engine/object/EnumeratorName.h"
#include "engine/object/World.h"
#include "engine/physics/Collider.h"
#include "engine/resources/Resources.h"
#include "engine/time/DateTime.h"
#include "range/RangeState.h"
#include "range/targets/SideshowSequencer.h"
#include "range/targets/SideshowTargetHandler.h"

using enum SideshowSequenceType;
using Trigger = SideshowTargetTriggerType;

namespace {

constexpr std::string_view Folder = "RangePrefabs/Daily/Prefab_";

struct Mechanism {
  std::string_view path;
  SideshowSequenceType sequence = no_sequence;
  Trigger trigger = Trigger::none;
};

// By sideshowMechType.
constexpr Mechanism Mechanisms[] = {
    {"SpinnerConcentric"},
    {"SpinnerAsymmetrical"},
    {"SpinnerMulti"},
    {"SpinnerCombo"},
    {"Mixer"},
    {"MixerNested"},
    {"MixerNestedFruit"},
    {"MixerCarousel"},
    {"DrifterA1"},
    {"Concentric"},
    {"Twirler"},
    {"TwirlerRubiks", timed_single, Trigger::moveOnce},
    {"TwirlerSlider"},
    {"TwirlerMulti"},
    {"TwirlerRings"},
    {"GridLargeB2", sequential_group, Trigger::popUp},
    {"GridSmall", sequential_group_pattern, Trigger::popUp},
    {"GridSpinnerA2"},
    {"TeeterB2"},
    {"SwirlerB1"},
    {"Rubiks", timed_single, Trigger::moveOnce},
    {"CylinderA3"},
    {"CylinderB2"},
    {"CylinderC3"},
};
// The type's number is the index, so a new type needs its row at the same place. This catches a
// missing row, not a wrong order.
static_assert(std::size(Mechanisms) == static_cast<size_t>(sideshowMechType::cylinderC) + 1);

}  // namespace

Ref<SideshowSequencer> SideshowMechanismSpawner::GetSequencer() const {
  return object->Get<SideshowSequencer>();
}

void SideshowMechanismSpawner::SpawnMech(const std::string& mechToSpawn) {
  const std::string path = fmt::format("{}{}", Folder, mechToSpawn);
  targetMode = sideshowTargetMode::standard;
  // Returns before ModeOfTheDay is asked, so this one is standard on any day.
  if (mechToSpawn == "SideshowRange_G1_1") return Build(path, sequential_group, Trigger::popUp);
  targetMode = ModeOfTheDay();
  Build(path, no_sequence, Trigger::none);
}

// The same for everybody who plays an event today.
sideshowTargetMode SideshowMechanismSpawner::ModeOfTheDay() {
  const DateTime today = DateTime::Now();
  const int day = std::stoi(today.ToText("dd")), month = std::stoi(today.ToText("MM"));
  // The same date and event give the same seed and so the same mode. 14 March and 13 April share
  // theirs as well, since both add up to 17 before the index.
  Random::Seed(day + month + Truncate(Range()->currentRangeEvent->eventListIndex));
  return static_cast<sideshowTargetMode>(Random::Range(0, 3));
}

void SideshowMechanismSpawner::SpawnMechanism(sideshowMechType mechType) {
  Log::Info("SpawnMechanism({})", EnumeratorName(mechType));
  mechanismType_ = mechType;
  const auto& [path, sequence, trigger] = Mechanisms[static_cast<size_t>(mechType)];
  Build(fmt::format("{}SideshowRange_{}", Folder, path), sequence, trigger);
}

void SideshowMechanismSpawner::Build(const std::string& path, SideshowSequenceType sequence,
                                     Trigger trigger) {
  // The fairground itself stands at the range's place for mechanisms.
  SpawnTargets(Instantiate(Resources::LoadTemplate(path), object), trigger);
  // Comes after SpawnTargets, which hands the sequencer its targets and may still change
  // targetMode.
  GetSequencer()->InitSequence(sequence, targetMode, 0, 30);
}

void SideshowMechanismSpawner::SpawnTargets(const Ref<SceneObject>& mechanism, Trigger trigger) {
  constexpr int MostToSearch = 59;  // for the one that counts
  RangeLayout& layout = Range()->layout;
  // Slots count from 0 again for each mechanism, so nothing of the last one may remain.
  layout.sideshowLiveTargets.clear();
  layout.sideshowTargetsID.clear();
  int slot = 0;
  for (const auto& marker : mechanism->AllBelow()) {
    // Markers that are passed over use up no slot, so the slots have no gaps.
    if (!marker->IsActive() || (marker->Tag() != "Target" && marker->Tag() != "Target_DontHit")) continue;
    GetSequencer()->AddTarget(PlaceTarget(slot++, SideshowTargetType::standard, trigger, marker), trigger);
    Destroy(marker);
  }
  // By now slot is the number of targets: 59 are not yet too many for designated, 60 are.
  const bool isWide = slot > MostToSearch || Contains(mechanism->Name(), "_B");
  if (isWide && targetMode == sideshowTargetMode::designated) targetMode = sideshowTargetMode::standard;
}

Ref<SceneObject> SideshowMechanismSpawner::PlaceTarget(int slot, SideshowTargetType kind, Trigger trigger,
                                                       Ref<SceneObject> place) const {
  const auto target =
      Instantiate(targets.at(static_cast<size_t>(kind)), place->Position(), place->Rotation());
  // Under the marker's parent the target belongs to the same part of the mechanism, and it
  // outlives the marker.
  target->SetParent(place->Parent());
  const auto handler = target->Get<SideshowTargetHandler>();
  handler->Init(slot, trigger);
  RangeLayout& layout = Range()->layout;
  // Makes room up to the slot itself: slot 4 needs a size of 5.
  if (slot >= std::ssize(layout.sideshowLiveTargets)) {
    layout.sideshowLiveTargets.resize(static_cast<size_t>(slot) + 1);
  }
  layout.sideshowLiveTargets[static_cast<size_t>(slot)] = handler;
  layout.sideshowTargetsID[target->Get<Collider>()->id] = slot;
  return target;
}
