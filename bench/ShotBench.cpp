// What a shot on a range costs, from the trigger to all that its pellets set off.
#include <benchmark/benchmark.h>

#include "catalogue/Catalogue.h"
#include "catalogue/WeaponTables.h"
#include "content/Content.h"
#include "economy/WeaponRatings.h"
#include "engine/Log.h"
#include "engine/Loop.h"
#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"
#include "engine/resources/Resources.h"
#include "game/RangeGunHandler.h"
#include "game/SpawnedRangeHandler.h"
#include "profile/Player.h"
#include "range/RangeState.h"
#include "range/replays/Recording.h"
#include "range/targets/DestructableHandler.h"
#include "range/targets/TargetHandler.h"
#include "simulator/weapon/RangeGunState.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"
#include "support/Given.h"

namespace {

constexpr int Pellets = 8, Targets = 30;

// Joins the parts of a gun that a shot passes through in one component. MountItems does nothing,
// so no attachments have to be there.
class Shotgun final : public Firing,
                      public ImpactEffects,
                      public RangeGunSetup,
                      public Recoil,
                      public Reloading,
                      public ShotResolution,
                      public Sighting,
                      public Tracers,
                      public WeaponFeedback {
  void MountItems() override {}
};

// Which take all shots, since no head or limb comes off.
void AddWallOfTargets(SpawnedRangeHandler& range) {
  const auto figure = Resources::LoadTemplate("RangeTargets/Target_Wendle");
  for (int i = 0; i < Targets; ++i) {
    // The thirty figures stand 0.3 apart, from x = -4.5 to x = 4.2, all at z = 15 and turned by
    // half a circle.
    const auto target = Instantiate(figure, Vector3(0.3f * static_cast<float>(i - Targets / 2), -1.15f, 15),
                                    AroundAxis(Up, 180));
    const auto clips = target->Get<Animation>();
    // Sampling the clip at its end puts the figure into its final pose at once, without frames in
    // which it would play.
    clips->Sample("PopUp", clips->State("PopUp").Length());
    for (const auto& part : target->GetAllBelow<DestructableHandler>()) part->object->SetActive(false);
    const auto handler = target->Get<TargetHandler>();
    // So much that the shots of a whole benchmark don't use it up. Otherwise later shots would
    // meet fewer targets than the first ones.
    handler->maxDamage = 1'000'000'000;
    handler->isReady = true;
    range.layout.liveTargets.push_back(handler);
    // Leads from the collider that a pellet hits to the target's place in liveTargets. The index i
    // is right only because the list is empty before this loop.
    for (const auto& collider : target->GetAllBelow<Collider>()) range.layout.liveTargetsID[collider->id] = i;
  }
  // Stands five units behind the targets, so that pellets that pass between them hit something
  // too.
  const auto wall = NewObject("Wall");
  wall->Retag("Impact_Concrete");
  wall->SetPosition({0, 0, 20});
  wall->Add<BoxCollider>()->SetSize({100, 100, 1});
}

// Goal: 0.1 milliseconds, and 0.02 more when the run is recorded.
void ShotOfEightPellets(benchmark::State& state) {
  Log::ShowOnTerminal(false);
  BuildCatalogue();
  Content::Register();
  // The player and the catalogue have to be there before the weapons are rated and one of them is
  // taken in hand.
  Player::SetInstance(Shared<Player>::Make());
  WeaponRatings::InitialiseCharactericStats(true);
  ActiveEquipment::TakeWeapon(WeaponTables::weapon_M870);
  GameFlow::SetGameMode(GameMode::SimpleRange);
  const auto range = NewObject("Range")->Add<SpawnedRangeHandler>();
  range->InitDecalPool();
  AddWallOfTargets(*range);
  const auto gun = NewObject("Gun")->Add<Shotgun>();
  gun->scopeCam = NewObject("Eye")->Add<Camera>();
  gun->fireMode = FireModes::Full;
  gun->decalCount = Pellets;
  Given(RangeGunState::accuracyOffset) = 0.008f;  // at chests
  gun->InitImpacts();
  // The benchmark runs once with 0 and once with 1, so the difference between its two figures is
  // the cost of recording.
  Given(Recording::PLAYBACK_isRecording) = state.range(0) != 0;
  Given(RangeGunState::CURRENTGUNHANDLER) = gun;
  for (auto _ : state) {
    // Off the clock, the gun is loaded again, its spread set back to zero and a frame run, so that
    // each shot starts alike and only Fire itself is timed.
    state.PauseTiming();
    gun->Load(30);
    gun->currentBallisticSpread = 0;
    Loop::Frame(1.0 / 60);
    state.ResumeTiming();
    gun->Fire();
  }
  // Divided by the number of iterations, this gives the hits for each shot. It shows whether the
  // shots still reach the targets, without which the time would say little.
  state.counters["HitsOnTargets"] =
      benchmark::Counter(range->run.shotsOnTargetFired, benchmark::Counter::kAvgIterations);
  Given(Recording::PLAYBACK_isRecording) = false;
  World::Clear();
}
BENCHMARK(ShotOfEightPellets)->ArgName("recorded")->Arg(0)->Arg(1)->Unit(benchmark::kMicrosecond);

}  // namespace
