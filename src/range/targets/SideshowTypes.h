// What a fairground's sequencer, mechanisms and targets agree on.
#pragma once

// How targets have their turn.
enum class SideshowSequenceType {
  no_sequence,  // all stand from the beginning
  sequential_single,
  sequential_group,
  sequential_group_pattern,
  timed_single,
  timed_group,
  timed_pattern,
  timed_all_repeat,
  timed_snake
};

// How one is brought into play.
enum class SideshowTargetTriggerType { none, popUp, moveOnce, startMoving, stopMoving };

enum class SideshowTargetType { standard, dontHit, green, red };
