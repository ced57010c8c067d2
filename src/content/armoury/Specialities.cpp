/*
 * Prepares mechanisms that few weapons have: a crank under a cover, a burst switch, and settings
 * chosen by the weapon's name. Hold takes one piece, puts markers at its resting and moved places
 * and returns the resting one, or null for a piece it has no markers for. SetUp takes the whole
 * weapon, adds touch boxes with the components that serve them and sets fields of the manager.
 * Both ask HasCrank, so the markers and the touch boxes of a crank go together.
 */
#include "content/armoury/Specialities.h"

#include <algorithm>
#include <cmath>

#include "content/armoury/Measures.h"
#include "content/armoury/TouchBox.h"
#include "content/sounds/Sounds.h"
#include "engine/object/World.h"
#include "simulator/parts/Famas_BurstToggle.h"
#include "simulator/parts/M1GARAND_MagazineLogic.h"
#include "simulator/parts/M3Parts.h"
#include "simulator/parts/Striker_Trigger.h"
#include "simulator/weapon/SimWeaponManager.h"

namespace {

constexpr float Closed = 359;  // degrees, from which these parts swing downwards in numbers

Ref<SceneObject> Mark(std::string_view name, const Ref<SceneObject>& parent, Vector3 place, Vector3 angles) {
  const auto marker = NewObject(name, parent);
  marker->SetLocalPosition(place);
  marker->SetLocalAngles(angles);
  return marker;
}

// A part that swings around its own z, so turned that opening it makes the angle smaller.
Ref<SceneObject> HoldSwinging(const char* root, const char* name, const char* end, Vector3 hinge, float yaw,
                              float degrees, const Ref<SceneObject>& whole) {
  const auto parent = NewObject(root, whole);
  // Half a turn about y reverses the marker's z axis, so the same fall of the angle swings the
  // part the other way. Turns of 120 and -120 both end at 359 - 120 = 239 and differ in yaw alone.
  const Vector3 facing{0, degrees > 0 ? yaw + 180 : yaw, 0};
  Mark(end, parent, hinge, WithZ(facing, Closed - std::abs(degrees)));
  return Mark(name, parent, hinge, WithZ(facing, Closed));
}

Ref<SceneObject> HoldBurstSwitch(const Model::Built::Piece& piece, const Ref<SceneObject>& whole) {
  const auto root = NewObject("Z_BurstToggleRoot", whole);
  Mark("Z_ToggleOff", root, piece.hinge, Zero);
  Mark("Z_ToggleOn", root, piece.hinge, piece.movement->turn);
  return Mark("Z_BurstToggle", root, piece.hinge, Zero);
}

void SetUpCrank(const Model::Built& built, const Ref<SceneObject>& triggers, SimWeaponManager& manager) {
  const Measures measures(built);
  TouchBox::Add(triggers, "C_EjectionCover", measures.Of("EjectionCover"))->Add<M3_EjectionCover>();
  manager.object->Add<Range_M3Init>();
  manager.safetyProperties.safetyEngaged = true;  // until the cover is opened

  const auto crank = built.Find("ChargingHandle"), bolt = built.Find("Bolt");
  const Bounds grip = measures.Of("ChargingHandle");
  // The grip stays unwidened, because the crank's arm is measured from it below.
  Bounds room = grip;  // for a finger to find
  constexpr Vector3 Around{0, 0.35f, 0.35f};
  room.Take(grip.low - Around);
  room.Take(grip.high + Around);
  const auto lever = TouchBox::Add(triggers, "C_CockingLever", room)->Add<M3_CockingLever>();
  const float way = ToGame(bolt->movement->way).z, turn = std::abs(crank->movement->turn.x);
  lever->boltMult = way / turn;
  // Taking angle times boltMult from boltOffset gives the bolt's resting place at 359 degrees and
  // the end of its way after the full turn. With a way of -2 and a turn of 100, boltMult is -0.02:
  // the result is the resting place at 359 and 2 less at 259.
  lever->boltOffset = bolt->hinge.z - measures.Centre().z + Closed * lever->boltMult;
  // A little ahead of the finger, which holds the crank's end.
  const float arm = std::max(grip.high.y - crank->hinge.y, crank->hinge.y - grip.low.y);
  // An arm of 0.5 makes 2 radians, or 114.6 degrees, for a unit of the finger's way, and 126 with
  // the lead. It is negative because opening lowers the angle.
  lever->leverAngleMultiplier = -1.1f * glm::degrees(1 / arm);
}

}  // namespace

bool Specialities::HasCrank(const Model::Built& built) {
  const auto handle = built.Find("ChargingHandle");
  return built.Find("EjectionCover") && handle && handle->movement && handle->movement->turn != Zero;
}

Ref<SceneObject> Specialities::Hold(const Model::Built& built, const Model::Built::Piece& piece,
                                    const Ref<SceneObject>& whole) {
  // Asked before HasCrank, which would turn away a weapon that has this switch but no crank.
  if (piece.name == "BurstSwitch") return HoldBurstSwitch(piece, whole);
  if (!HasCrank(built) || !piece.movement) return nullptr;
  const Movement& movement = *piece.movement;
  if (piece.name == "EjectionCover") {
    return HoldSwinging("Z_EjectionCoverRoot", "Z_EjectionCover", "Z_EjectionCoverMaxRot", piece.hinge, 0,
                        movement.turn.z, whole);
  }
  // The crank turns about x, so a yaw of 90 lays the marker's z axis along it.
  if (piece.name == "ChargingHandle") {
    return HoldSwinging("Z_M3LeverRoot", "Z_Lever", "Z_LeverMaxRot", piece.hinge, 90, movement.turn.x, whole);
  }
  if (piece.name != "Bolt") return nullptr;
  const auto root = NewObject("Z_BoltRoot", whole);
  Mark("Z_BoltMax", root, piece.hinge + ToGame(movement.way), Zero);
  return Mark("Z_Bolt", root, piece.hinge, Zero);
}

void Specialities::SetUp(std::string_view weapon, const Model::Built& built, const Ref<SceneObject>& triggers,
                         SimWeaponManager& manager) {
  if (HasCrank(built)) SetUpCrank(built, triggers, manager);
  if (built.Find("BurstSwitch")) {
    TouchBox::Add(triggers, "C_BurstSwitch", Measures(built).Of("BurstSwitch"))
        ->Add<Famas_BurstToggle>()
        ->toggleSound = Sounds::OfPart("Selector");
  }
  if (weapon == "M1GARAND") {
    manager.object->Add<M1GARAND_MagazineLogic>();
    manager.receiverProperties.ejectsMagazineOnLastRound = true;
    manager.magazineAutoEject = Sounds::OfPart("ClipFlies");
  }
  if (weapon == "Striker") {
    manager.fireSounds.emptyFireSound = Sounds::OfPart("EmptyClick");
    TouchBox::Add(triggers, "C_TriggerAttachment", Measures(built).Of("Trigger"))->Add<Striker_Trigger>();
  }
}
