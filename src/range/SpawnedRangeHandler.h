// The controller of a range, which stays for all events that are shot on it. It is the sum of its families.
#pragma once

#include "range/AlleyConveyor.h"
#include "range/CrowdLoop.h"
#include "range/DestructionTargets.h"
#include "range/EventTuning.h"
#include "range/FinalScore.h"
#include "range/HitScoring.h"
#include "range/NominatedLoop.h"
#include "range/PopUpLoop.h"
#include "range/RangeScenery.h"
#include "range/RunLifecycle.h"
#include "range/RunLoops.h"
#include "range/ShotDecals.h"
#include "range/SideshowLayout.h"
#include "range/StageLayout.h"
#include "range/TargetPlacing.h"
#include "range/TargetSpawning.h"
#include "range/TiltCalibration.h"
#include "range/TimedLoops.h"
#include "range/ZombieLayout.h"
#include "range/ZombieLoop.h"
#include "range_ui/RunDisplay.h"
#include "range_ui/RunLessons.h"

// Joins the families into one component. Those that inherit RangeState virtually share a single
// copy of it, so the run that RunLifecycle replaces is the one RangeScenery and RunLoops see, and
// they reach each other through As. A family that inherited it without "virtual" would bring a
// second run and layout of its own. The families also supply what RangeState leaves pure:
// RunLifecycle gives the countdown and both ends of a run. A pure function that no family
// overrides would keep this class abstract, and one overridden by two unrelated families would
// need a final version here.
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
  void Wake() override;
};
