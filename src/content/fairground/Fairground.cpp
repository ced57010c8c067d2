/*
 * Assembles the range around the player: a spawner with its targets, a sequencer, the booth and
 * the eye. Register covers targets and mechanisms as well, so one call makes all templates of the
 * fairground known.
 */
#include "content/fairground/Fairground.h"

#include "content/fairground/Booth.h"
#include "content/fairground/FairTargets.h"
#include "content/fairground/Mechanisms.h"
#include "content/ranges/Layouts.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "range/targets/SideshowMechanismSpawner.h"
#include "range/targets/SideshowSequencer.h"

namespace {

Ref<SceneObject> Build() {
  const auto fairground = NewObject();
  const auto spawner = fairground->Add<SideshowMechanismSpawner>();
  // The slot is the kind's number, so each slot needs a row in the table behind PathOf.
  for (size_t kind = 0; kind < spawner->targets.size(); ++kind) {
    spawner->targets[kind] =
        Resources::LoadTemplate(FairTargets::PathOf(static_cast<SideshowTargetType>(kind)));
  }
  fairground->Add<SideshowSequencer>();
  Booth::AddTo(fairground);
  Layouts::AddEye(fairground, {0, 0, Booth::PlayerAt}, 12.5f, 63);
  return fairground;
}

}  // namespace

void Fairground::Register() {
  FairTargets::Register();
  Mechanisms::Register();
  Resources::RegisterTemplate("RangePrefabs/Daily/Prefab_SideshowRangeBase",
                              [](const std::string&) { return Build(); });
}
