// A modelled weapon as the game handles it: its parts hang below markers that say which way each of them
// moves and how far. Names of markers begin with "Z_", those of places for attachments with "A_" or "Up_".
#pragma once

#include <map>
#include <optional>
#include <string>
#include <string_view>

#include "content/armoury/Mechanics.h"
#include "content/modelling/Model.h"
#include "engine/object/Row.h"

struct Weapon;

class GunModel {
 public:
  GunModel(Row<Weapon> weapon, const Model::Built& built);

  Ref<SceneObject> Build();
  Ref<SceneObject> BuildStill();  // without the clips that move it

  using Piece = Model::Built::Piece;

  // What can be taken off, and comes as a template of its own.
  static bool IsOfStock(const Piece& piece);
  static bool IsMountedOnItsOwn(const Weapon& weapon, const Piece& piece);

  // Whether a finger lets an open slide go by its lever.
  static bool HasSlideRelease(const Weapon& weapon);

  // What a finger pulls to load the weapon, and how far; none where it turns a crank.
  static const Piece* Drawn(const Model::Built& built);
  static Vector3 Stroke(const Piece& drawn);
  // A finger pulls magazines up, down or aside, whatever else they do on their way.
  static Vector3 WayOut(const Piece& magazine, MagazineType type);

 private:
  Ref<SceneObject> Holder(const Piece& piece);
  Ref<SceneObject> HoldSlide(const Piece& piece);
  Ref<SceneObject> HoldBoltHandle(const Piece& piece);
  Ref<SceneObject> HoldMagazine(const Piece& piece);
  Ref<SceneObject> HoldHammer(const Piece& piece);
  Ref<SceneObject> HoldSafety(const Piece& piece);
  Ref<SceneObject> HoldSelector(const Piece& piece);
  Ref<SceneObject> HoldSlideStop(const Piece& piece);
  Ref<SceneObject> HoldMagazineRelease(const Piece& piece);
  Ref<SceneObject> HoldCover(const Piece& piece);
  Ref<SceneObject> HoldSight(const Piece& piece);
  Ref<SceneObject> HoldCylinder(const Piece& piece);
  Ref<SceneObject> HoldTrigger(const Piece& piece);
  void Cover(const Ref<SceneObject>& holder, const Piece& piece, std::string_view name = "Surface");
  void AddRangeParts();
  static void AddRangePart(const SceneObject& original, const Ref<SceneObject>& parent);
  void MarkBeltRound(const Piece& piece);
  void FoldSights();
  std::optional<Vector3> PlaceOfNextRound() const;  // in its magazine, if one is seen there
  void AddRounds();
  void AddEnds();

  Ref<SceneObject> Mark(std::string_view name, const Ref<SceneObject>& parent, Vector3 place,
                        Vector3 angles = Zero);
  Ref<SceneObject> Carrier(const Piece& piece) const;  // of the part that carries it

  Row<Weapon> weapon_;
  const Model::Built& built_;
  const Mechanics& mechanics_;
  Ref<SceneObject> root_, whole_, slide_;
  std::map<std::string, Ref<SceneObject>, std::less<>> holders_;
};
