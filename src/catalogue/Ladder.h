// An ordered run of range events that the player climbs for prize money. Every pair from Min to Max runs from
// the ladder's first event to its last.
#pragma once

#include <string>

#include "engine/object/Array.h"
#include "engine/object/Row.h"

struct LadderEvent;

struct Ladder {
  std::string ladderName;
  std::string ladderNameShort;  // its kind
  int ladderPack = 0;           // 0 alley, 1 default, 2 allied
  int ladderNumber = 0;         // in its pack, or -1 outside the packs: nothing is recorded for it
  int ladderMinReward = 0, ladderMaxReward = 0;
  int ladderPrizePool = 0;       // shared out over the last three events
  Array<int> ladderNightEvents;  // positions; none without night events
  Array<Row<LadderEvent>> ladderEvents;

  int ladderMinTargets = 0, ladderMaxTargets = 0;        // of a multi-target event
  int ladderMinLength = 0, ladderMaxLength = 0;          // of the target sequence
  int ladderMinOffset = 0, ladderMaxOffset = 0;          // where it starts
  float ladderMinUptime = 0, ladderMaxUptime = 0;        // seconds that a target stays up
  float ladderMinMoving = 0, ladderMaxMoving = 0;        // percent of the targets
  float ladderMinSpeed = 0, ladderMaxSpeed = 0;          // metres a second
  float ladderMinHPTargets = 0, ladderMaxHPTargets = 0;  // percent of the targets
  int ladderMinHP = 0, ladderMaxHP = 0;                  // that those take
  int ladderMinCivs = 0, ladderMaxCivs = 0;
  int ladderMinHostages = 0, ladderMaxHostages = 0;
  int ladderMinMulti = 0, ladderMaxMulti = 0;
  int ladderMinShooty = 0, ladderMaxShooty = 0;            // targets that shoot back
  int ladderMinMixed = 0, ladderMaxMixed = 0;              // zombies that run
  int ladderMinZCount = 0, ladderMaxZCount = 0;            // zombies
  float ladderMinZSpeed = 0, ladderMaxZSpeed = 0;          // their pace, metres a second
  float ladderMinZSpawnTime = 0, ladderMaxZSpawnTime = 0;  // seconds between zombies
  float ladderMinZLength = 0;                              // of the first zombie sequence
};
