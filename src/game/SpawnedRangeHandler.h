// The controller of a range, which stays for all events that are shot on it. It is the sum of its families.
#pragma once

#include "range/AlleyConveyor.h"
#include "range/FinalScore.h"
#include "range/HitScoring.h"
#include "range/RangeScenery.h"
#include "range/RunLifecycle.h"
#include "range/controls/TiltCalibration.h"
#include "range/display/RunDisplay.h"
#include "range/modes/CrowdLoop.h"
#include "range/modes/DestructionTargets.h"
#include "range/modes/EventTuning.h"
#include "range/modes/NominatedLoop.h"
#include "range/modes/PopUpLoop.h"
#include "range/modes/RunLoops.h"
#include "range/modes/SideshowLayout.h"
#include "range/modes/StageLayout.h"
#include "range/modes/TargetPlacing.h"
#include "range/modes/TargetSpawning.h"
#include "range/modes/TimedLoops.h"
#include "range/modes/ZombieLayout.h"
#include "range/modes/ZombieLoop.h"
#include "range/weapon/ShotDecals.h"
#include "tutorials/RunLessons.h"

// Joins layouts, loops, scoring and display into one component, so that they share one object and
// its fields. The bases that aren't virtual are built in the order of this list, which is
// alphabetical, and destroyed in reverse, so a family's constructor can't count on one further
// down. A name that two unrelated families declare is ambiguous when used from here, and has to be
// qualified.
class SpawnedRangeHandler final : public AlleyConveyor,
                                  public CrowdLoop,
                                  public DestructionTargets,
                                  public EventTuning,
                                  public FinalScore,
                                  public HitScoring,
                                  public NominatedLoop,
                                  public PopUpLoop,
                                  public RangeScenery,
                                  public RunDisplay,
                                  public RunLessons,
                                  public RunLifecycle,
                                  public RunLoops,
                                  public ShotDecals,
                                  public SideshowLayout,
                                  public StageLayout,
                                  public TargetPlacing,
                                  public TargetSpawning,
                                  public TiltCalibration,
                                  public TimedLoops,
                                  public ZombieLayout,
                                  public ZombieLoop {
 public:
  // Fixes the order at the start: the scenery is prepared before the event is set. Without an
  // active event the range gets its scenery alone. A family's own Wake would run only if called
  // from here.
  void Wake() override;
};
