// What an event puts on its range: how hard it is, which slots carry what, the targets that were made, and
// what they can bring at most. A new event replaces it whole, so nothing of an earlier one is left.
#pragma once

#include <algorithm>
#include <array>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/animation/Animation.h"
#include "engine/object/SceneObject.h"
#include "range/RangeEvent.h"

class DestructableHandler;
class SideshowTargetHandler;
class TargetHandler;

struct RangeLayout {
  // ---- The event's place in its ladder

  float listIndex = 0;   // counted from 0
  float indexValue = 0;  // from 0 for the first event to 1 for the last
  // What the ladder raises or lowers from its first event to its last.
  float Tuned(auto atFirst, auto atLast) const {
    return Lerp(static_cast<float>(atFirst), static_cast<float>(atLast), indexValue);
  }

  // ---- How hard it is

  float targetUpTime = 5;  // seconds
  int targetHealth = 100;  // of armoured targets
  float targetMoveSpeed = 1;
  float hpTargetPercent = 0, movingTargetPercent = 0;  // of the targets of a pass
  int numberMultiTargets = 0, numberOfCivTargets = 0, numberOfHosTargets = 0, numberOfShootyTargets = 0;
  int targetShootDelay = 0;               // seconds before a target shoots back
  float idealTargetResponseTime = 1.25f;  // seconds for each target in an ideal run

  bool isCountDownTimer = false;  // the run has rangeEndTime seconds, and shows what is left of them
  float rangeEndTime = 0;
  bool isQualifier = false;    // that opens a competition
  bool isActionRange = false;  // it has stages
  bool isDailyRange = false;   // destruction, flying fruit and the sideshow
  bool isEventNightMode = false;
  sideshowTargetMode sideShow_TargetMode = sideshowTargetMode::standard;

  // ---- Slots: the places where targets stand, counted in the order of their names

  using Slots = std::vector<int>;
  int sequenceLength = 0;                   // of one pass
  std::array<int, 2> sequenceOffset{0, 0};  // the pass's first slot, and the one behind its last
  int sequenceRepeat = 2;                   // passes
  Slots currentRangeSequence;               // of the run's targets, in order
  // Where each kind stands; empty when the event has none of it.
  Slots multiTargetSequence, movingTargetSequence, hpTargetSequence, civTargetSequence, hostageTargetSequence,
      shootyTargetSequence;
  bool useMultiTargets() const { return !multiTargetSequence.empty(); }
  bool useMovingTargets() const { return !movingTargetSequence.empty(); }
  bool useHpTargets() const { return !hpTargetSequence.empty(); }
  bool useCivTargets() const { return !civTargetSequence.empty(); }
  bool useHostageTargets() const { return !hostageTargetSequence.empty(); }
  bool useShootyTargets() const { return !shootyTargetSequence.empty(); }
  static bool Contains(const Slots& slots, int slot) { return std::ranges::find(slots, slot) != slots.end(); }
  // A hostage needs somebody who holds it, so that one comes first.
  bool IsCivilian(int slot) const {
    return Contains(civTargetSequence, slot) && !Contains(hostageTargetSequence, slot);
  }

  // ---- Targets

  // By the id of a collider: the target's place in its list.
  using Ids = std::unordered_map<int, int>;
  std::vector<Ref<TargetHandler>> liveTargets;         // one for each entry of the run's sequence
  std::vector<Ref<TargetHandler>> multiLiveTargets;    // companions, two in a group
  std::vector<Ref<TargetHandler>> hostageLiveTargets;  // in the order in which they are raised
  std::vector<Ref<DestructableHandler>> destructionLiveTargets;
  std::vector<Ref<SideshowTargetHandler>> sideshowLiveTargets;
  Ids liveTargetsID, multiLiveTargetsID, hostageTargetsID, destructionTargetsID, sideshowTargetsID;
  Vector3 hostageDefaultPosition{0.45f, 0, 0.25f};  // from the target that holds the hostage

  int numberOfTargets = 0;  // that the run counts to
  int numOfDestructionTargets = 0, numOfSideshowTargets = 0;
  int totalHitPoints = 0, totalHostileTargets = 0, totalCivilianTargets = 0, totalMultiTargets = 0,
      totalHostages = 0;
  int TargetsToHit() const { return totalHostileTargets + totalMultiTargets; }
  int Innocents() const { return totalHostages + totalCivilianTargets; }

  // ---- Stages

  int stages = 1, targetPrefabChildren = 0;            // and the slots of each
  std::vector<int> cameraAnimationSequence;            // the slot after which the camera moves on
  std::vector<Shared<Clip>> actionSequenceAnimations;  // ... and how

  // ---- Zombies

  int zombieCount = 0, zombieRunners = 0;    // all of them, and those that run
  float zombieSpeed = 0;                     // metres a second
  float zombieSpawnTime = 0;                 // seconds between two
  std::vector<Ref<Animation>> zombieMovers;  // that carry them along their paths

  // ---- Objects that go with the run

  Ref<SceneObject> spawnContainer;   // places for targets, and the camera's; of stages, one below it for each
  Ref<SceneObject> targetContainer;  // all targets
  Ref<SceneObject> zombieScratchParent;  // scratches on the player's view
  Ref<SceneObject> bullseyeTextParent;
  Ref<SceneObject> decalParent;
  std::vector<Ref<SceneObject>> decals;  // bullet holes, used in turn
  size_t nextDecal = 0;
  std::string initTargetToSpawn;  // template of the target that is drawn before the run; empty for none
  Ref<SceneObject> initTarget;
};
