/*
 * Builds the fairground of a sideshow event and works out its time limit, target count and hit
 * points. The mechanism is spawned first, because its mode and the number of targets needed to win
 * feed the figures that follow. Everything ends up in layout.
 */
#include "range/modes/SideshowLayout.h"

#include "catalogue/EventLoans.h"
#include "catalogue/LadderEvent.h"
#include "catalogue/RangePacks.h"
#include "catalogue/Weapon.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "range/targets/SideshowMechanismSpawner.h"
#include "range/targets/SideshowSequencer.h"
#include "state/ActiveEquipment.h"
#include "state/DebugMode.h"
#include "state/PlayerSettings.h"

namespace {

constexpr float DesignatedHandicap = 10, ShotgunHandicap = 4;  // seconds more
constexpr float IdealTime = 0.35f;                             // seconds for each target
constexpr int TargetHealth = 20;

// The view is turned to the side of the weapon, which would hide targets.
void TurnToLeftHand(const SceneObject& fairground) {
  const auto eye = fairground.Find("SPAWNPOINT_StaticRangeCamera");
  // Mirrors the turn about the upright axis: 30 degrees become -30.
  eye->SetLocalAngles(WithY(eye->LocalAngles(), -eye->LocalAngles().y));
}

}  // namespace

void SideshowLayout::PrepareSideshow() {
  layout.isDailyRange = true;
  DebugLog(" Trying to load: ");  // no ways of their own
  layout.bullseyeTextParent = NewObject("Bullseye UI Text");
  layout.spawnContainer = Instantiate(Resources::LoadTemplate("RangePrefabs/Daily/Prefab_SideshowRangeBase"),
                                      RangePacks::GetMechPosition(), RangePacks::GetMechRotation());
  if (!PlayerSettings::RIGHTHANDED) TurnToLeftHand(*layout.spawnContainer);
  const auto spawner = layout.spawnContainer->Get<SideshowMechanismSpawner>();
  // Has to come before targetMode is read and before the sequencer is asked for its number of
  // targets.
  spawner->SpawnMech(currentRangeEvent->eventRange);
  layout.sideShow_TargetMode = spawner->targetMode;

  layout.rangeEndTime = currentRangeEvent->eventTimeLimit;
  if (spawner->targetMode == sideshowTargetMode::designated) layout.rangeEndTime += DesignatedHandicap;
  const bool hasShotgun = ActiveEquipment::ACTIVEWEAPON->weaponType == WeaponType::Shotgun;
  // Only a loaned shotgun gets this. Both additions can apply together, which makes 14 seconds
  // more.
  if (hasShotgun && EventLoans::isUsingLoanedWeapon) layout.rangeEndTime += ShotgunHandicap;

  // The number needed to win stands for all three target counts, and so for the hit points too.
  const int targets = layout.spawnContainer->Get<SideshowSequencer>()->GetNumTargetsRequiredToWin();
  layout.numOfSideshowTargets = layout.numberOfTargets = layout.totalHostileTargets = targets;
  // The limit is shared out evenly, with all additions already in it: 30 seconds for 12 targets
  // give 2.5 each. At least one is assumed, so that zero targets don't divide by zero.
  layout.targetUpTime = layout.rangeEndTime / static_cast<float>(std::max(targets, 1));
  layout.idealTargetResponseTime = IdealTime;
  // 12 targets make 240 points.
  layout.totalHitPoints = targets * TargetHealth;
  DebugLog(
      "SpawnTargets() : || ------------------------------------ || numOfSideshowTargets = {}, targetUpTime = "
      "{}, totalHitPoints = {}, rangeEndTime = {}",
      targets, layout.targetUpTime, layout.totalHitPoints, layout.rangeEndTime);
}
