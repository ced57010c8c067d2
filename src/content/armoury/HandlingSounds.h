// What is heard of a weapon when it is fired, loaded and cycled, in the player's hands and on the range.
#pragma once

#include "catalogue/Weapon.h"
#include "catalogue/WeaponCharacteristics.h"
#include "content/armoury/Mechanics.h"
#include "content/modelling/Model.h"
#include "content/sounds/Sounds.h"
#include "engine/resources/Resources.h"

namespace HandlingSounds {

// The first is heard as the slide goes back, the second as it comes home; Slide fills them in that
// order.
struct OfSlide {
  Shared<Sound> extended, returned;
};

inline OfSlide Slide(const Weapon& weapon, const Model::Built& built) {
  // Asked before the action, so that a piece of this name gives the pump's sound both ways, even
  // on a pistol.
  if (built.Find("ForeEnd")) return {Sounds::OfPart("Pump"), Sounds::OfPart("Pump")};
  const bool isPistol = weapon.characteristics->action == ReceiverType::Pistol;
  return {Sounds::OfPart(isPistol ? "SlideBack" : "BoltBack"),
          Sounds::OfPart(isPistol ? "SlideHome" : "BoltHome")};
}

// By what most of it is made of.
inline std::string Magazine(const Model::Built& built, std::string_view motion) {
  const Model::Built::Piece* const magazine = built.Find("Magazine");
  // Only the first finish counts, and a magazine piece must have at least one; without such a
  // piece the name stays plain.
  const bool isPolymer = magazine && magazine->finishes.front() == Finish::Polymer;
  // With "Out", a polymer magazine gives "PolymerMagazineOut" and others "MagazineOut".
  return fmt::format("{}Magazine{}", isPolymer ? "Polymer" : "", motion);
}

// Works with whatever handler has these members, and overwrites what they held.
template <typename Handler>
void Give(Handler& handler, const Weapon& weapon, const Model::Built& built) {
  handler.fireSounds.fire = Resources::Load<Sound>("Audio/Shots/" + weapon.shortNameOfItem);
  handler.fireSounds.pitchVariation = 0.03f;
  handler.fireSounds.empty = Sounds::OfPart("EmptyClick");
  const bool isShotgun = Mechanics::Of(weapon).magazine == MagazineType::Shotgun;
  handler.soundMagOut = Sounds::OfPart(Magazine(built, "Out"));
  // Only the way in differs for shotguns; their way out still goes by the magazine's finish.
  handler.soundMagIn = Sounds::OfPart(isShotgun ? "ShellInTube" : Magazine(built, "In"));
  handler.soundMagBump = Sounds::OfPart("CylinderTurns");
  handler.soundLidOpen = built.Find("Cylinder") ? Resources::Load<Sound>("Audio/CasesFall")  // it has no lid
                                                : Sounds::OfPart("MagazineOut");
  handler.soundLidClose = Sounds::OfPart("BoltHome");
}

}  // namespace HandlingSounds
