/*
 * Creates the targets of an event from its sequence and its places, then gives them health,
 * movement and shooting delay. PlaceTargets goes through the sequence in order, so that a main
 * target's index in liveTargets equals its position in the run. For each entry PlaceTarget picks a
 * template, adds the main target, tunes it and adds companions or a hostage. Every target goes
 * through AddTarget, which files it by role and leaves it inactive. The slot lists in layout must
 * have been drawn before.
 */
#include "range/modes/TargetPlacing.h"

#include <fmt/format.h>

#include "catalogue/Ladder.h"
#include "catalogue/LadderEvent.h"
#include "catalogue/RangePacks.h"
#include "engine/object/World.h"
#include "engine/physics/Collider.h"
#include "engine/resources/Resources.h"
#include "range/AlleyConveyor.h"
#include "range/targets/SpawnHandler.h"
#include "state/DebugMode.h"

namespace {

// In the alley this template keeps its name without an ending and is handed to the conveyor.
constexpr std::string_view PlayersSheet = "RangeTargets/Target_Clamp";
constexpr int UnarmouredHealth = 25;

// The target itself, and up to 15 more parts of it.
void NoteColliders(const SceneObject& target, RangeLayout::Ids& ids, int index) {
  const Ref<SceneObject> body = target.Find("TargetStrut/Target");
  // Maps the collider to the target's index, so that any part leads back to the same target.
  ids[body->Get<Collider>()->id] = index;
  for (int part = 1; part <= 15; ++part) {
    const Ref<SceneObject> found = body->Find(fmt::format("Target_Collider_{}", part));
    // Parts are numbered without gaps, so the first one missing ends the search.
    if (!found) return;
    ids[found->Get<Collider>()->id] = index;
  }
}

std::vector<Ref<SceneObject>> TaggedBelow(const SceneObject& place, std::string_view tag) {
  std::vector<Ref<SceneObject>> found = place.Children();
  std::erase_if(found, [tag](const auto& child) { return child->Tag() != tag; });
  return found;
}

}  // namespace

void TargetPlacing::PlaceTargets(const TargetPlaces& places) {
  if (places.slots.empty()) return;
  for (int index = 0; index < std::ssize(layout.currentRangeSequence); ++index) PlaceTarget(places, index);
}

void TargetPlacing::PlaceTarget(const TargetPlaces& places, int index) {
  const int slot = layout.currentRangeSequence[static_cast<size_t>(index)];
  const Ref<SceneObject> place = places.slots.at(static_cast<size_t>(slot));
  const Ref<SpawnHandler> wishes = place->Get<SpawnHandler>();
  std::string path;
  // Plates neither hold hostages nor shoot.
  const bool isForPeople = RangeLayout::Contains(layout.hostageTargetSequence, slot) ||
                           RangeLayout::Contains(layout.shootyTargetSequence, slot);
  // A place's own wish counts only outside a qualifier and where no hostage or shooting target was
  // drawn. Otherwise the path stays empty and the event's default is used.
  if (wishes && !layout.isQualifier && !isForPeople) {
    path = RangePacks::GetPrefabToSpawn(currentLadder->ladderPack, wishes->targetType);
  }
  if (path.empty()) path = places.target;
  layout.initTargetToSpawn = path;
  DebugLog(" Prefab to Spawn is {}", path);

  const bool isCivilian = layout.IsCivilian(slot);
  const Ref<TargetHandler> target =
      AddTarget(Role::Main, isCivilian ? RangePacks::GetCivilianPrefab(currentLadder->ladderPack) : path,
                place, EndingOf(path, index));
  if (wishes) Tune(*target, *wishes, slot);
  // Civilians stand alone, with neither companions nor a hostage.
  if (!isCivilian) AddGroup(*target, path, place, index);
  // Only the alley shows its targets at once. In other modes they stay inactive until a loop
  // raises them.
  if (currentRangeEvent->rangeMode != GameMode::ShootingAlley) return;
  target->object->SetActive(true);
  if (path == PlayersSheet) As<AlleyConveyor>()->Carry(target->object);
}

void TargetPlacing::AddGroup(TargetHandler& target, const std::string& path, Ref<SceneObject> place,
                             int index) {
  const int slot = layout.currentRangeSequence[static_cast<size_t>(index)];
  if (RangeLayout::Contains(layout.multiTargetSequence, slot)) {
    // In an action range each stage has slot numbers of its own, so the slot is enough to tell
    // names apart. Elsewhere the pass is put in as well: slot 4 in pass 1 gives "_4_Multi_1_0" for
    // the first companion.
    const std::string pass = layout.isActionRange ? "" : fmt::format("{}_", PassOf(index));
    int number = 0;
    for (const Ref<SceneObject>& beside : TaggedBelow(*place, "Multi_Target")) {
      const std::string ending = fmt::format("_{}_Multi_{}{}", slot, pass, number++);
      // Companions go by the slot of their main target, so they are armoured together with it.
      ArmourIfDrawn(*AddTarget(Role::Companion, path, beside, ending), slot);
    }
  }
  if (RangeLayout::Contains(layout.hostageTargetSequence, slot)) {
    const Ref<TargetHandler> hostage = AddTarget(
        Role::Hostage, RangePacks::GetCivilianPrefab(currentLadder->ladderPack),
        TaggedBelow(*place, "Hostage_Target").at(0), fmt::format("_{}_Hostage_{}", slot, PassOf(index)));
    hostage->object->SetLocalScale(target.object->LocalScale());
    // Links the target to its hostage by name, so this must come after AddTarget has renamed the
    // object.
    target.hostageTargetName = hostage->object->Name();
  }
}

Ref<TargetHandler> TargetPlacing::AddTarget(Role role, const std::string& path, Ref<SceneObject> place,
                                            const std::string& ending) {
  // The role's number picks the row, so the rows must keep the order of the Role values.
  const struct {
    std::vector<Ref<TargetHandler>>& targets;
    RangeLayout::Ids& ids;
  } lists[] = {
      {layout.liveTargets, layout.liveTargetsID},
      {layout.multiLiveTargets, layout.multiLiveTargetsID},
      {layout.hostageLiveTargets, layout.hostageTargetsID},
  };
  const int type = static_cast<int>(role);
  // The members are references, so the lists can still be changed through this const binding.
  const auto& [targets, ids] = lists[type];
  // Taken before the push, so it is the index the new target is about to get.
  const auto index = static_cast<int>(targets.size());

  const Ref<SceneObject> object =
      Instantiate(Resources::LoadTemplate(path), place->Position(), place->Rotation());
  object->Rename(object->Name() + ending);
  object->SetParent(layout.targetContainer);
  const Ref<TargetHandler> target = object->Get<TargetHandler>();
  target->thisTargetTypeID = type;
  target->thisTargetArrayID = index;
  target->targetContainer = layout.targetContainer;
  // A starting value, which ArmourIfDrawn replaces for slots drawn for more health.
  target->maxDamage = UnarmouredHealth;
  targets.push_back(target);
  NoteColliders(*object, ids, index);
  object->SetActive(false);
  return target;
}

void TargetPlacing::Tune(TargetHandler& target, const SpawnHandler& wishes, int slot) const {
  target.shootDelay = static_cast<float>(layout.targetShootDelay);
  target.targetMustMove = wishes.targetMustMove;
  target.targetMoveOffset = wishes.targetMoveOffset;
  target.targetMovementEndAction = wishes.targetMovementEndAction;
  const bool isCivilian = layout.IsCivilian(slot);
  target.targetHasMovement = !isCivilian && RangeLayout::Contains(layout.movingTargetSequence, slot);
  // A target that must move gets the speed even if its slot wasn't drawn for movement. The rest
  // get 0.
  target.targetMoveSpeed = target.targetMustMove || target.targetHasMovement ? layout.targetMoveSpeed : 0;
  if (!isCivilian) ArmourIfDrawn(target, slot);
}

void TargetPlacing::ArmourIfDrawn(TargetHandler& target, int slot) const {
  if (!RangeLayout::Contains(layout.hpTargetSequence, slot)) return;
  // The health applies even where the return below leaves the armour hidden.
  target.maxDamage = layout.targetHealth;
  if (layout.targetHealth <= RangeEvent::rangeTarget_HealthLevels[0]) return;  // too thin to be seen
  // A template without this part simply shows no armour.
  if (const auto armour = target.object->Find("TargetStrut/Target/BodyArmour")) armour->SetActive(true);
}

// Gives the ending that tells targets from the same template apart. Slot 4 ends in "_4" in
// multi-target and action ranges, while the default adds the pass, as in "_4_1". The alley uses
// the index in the sequence instead of the slot.
std::string TargetPlacing::EndingOf(const std::string& path, int index) const {
  const int slot = layout.currentRangeSequence[static_cast<size_t>(index)];
  switch (currentRangeEvent->rangeMode) {
    case GameMode::ShootingAlley:
      return path == PlayersSheet ? "" : fmt::format("_{}", index);
    case GameMode::MultiTargetRange:
    case GameMode::ActionRange:
      return fmt::format("_{}", slot);
    default:
      return fmt::format("_{}_{}", slot, PassOf(index));
  }
}
