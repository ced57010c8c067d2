/*
 * Builds the tree of a weapon's model: a marker for each moving part and its resting places, with
 * the meshes hung on them. The part that is drawn is held first, because bolts and handles may
 * ride on it; then the pieces follow in their order, and holders_ remembers the marker of each
 * name for what it carries. Sights are folded and rounds placed once the pieces hang, and range
 * copies are taken after that, so that they include the rounds' markers. The clips come last, as
 * they measure their ways between finished markers.
 */
#include "content/armoury/GunModel.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>

#include "catalogue/EjectionProperty.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponCharacteristics.h"
#include "catalogue/WeaponConfig.h"
#include "content/armoury/GunClips.h"
#include "content/armoury/ItemPlaces.h"
#include "content/armoury/Measures.h"
#include "content/armoury/NextRound.h"
#include "content/armoury/Paint.h"
#include "content/armoury/RangeClips.h"
#include "content/armoury/Rounds.h"
#include "content/armoury/Specialities.h"
#include "engine/math/Numbers.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"
#include "simulator/parts/HeldTrigger.h"

namespace {

constexpr Vector3 AcrossWeapon{0, 90, 0};  // an object turned so swings around its own z as a hammer does
constexpr float Rest = 20;                 // degrees; far from the seam at 0

std::string_view WordFor(FireModes mode) {
  switch (mode) {
    case FireModes::Semi:
      return "Semi";
    case FireModes::Full:
      return "Full";
    case FireModes::Burst:
      return "Burst";
    default:
      return "Safe";
  }
}

bool Has(const WeaponConfig::Text& text) { return text && !text->empty(); }

// The end of the name decides, so a component with any prefix before "Bipod" counts as a bipod.
bool HasOwnPart(const WeaponConfig& config, std::string_view kind) {
  for (int i = 0; i < config.customComponents.Length(); ++i) {
    if (Has(config.customComponents[i]) && config.customComponents[i]->ends_with(kind)) return true;
  }
  return false;
}

// No port is on the left. Cases that would fly there are turned around the barrel, which none of them shows.
Vector3 TurnToPort(Vector3 thrown) {
  // The angle is counted from straight up, with left positive. A case thrown by (1, 1, 0) is at 45
  // degrees and turned by 90, which mirrors it to the right; one at -45 already flies right and is
  // left alone.
  const float toLeft = glm::degrees(std::atan2(thrown.x, thrown.y));
  return {0, 0, std::max(0.0f, 2 * toLeft)};
}

// Magazines lean, and reach farther back at their other end.
float RearAt(float height, std::string_view part, const Model::Built& built) {
  constexpr float Near = 0.1f;
  // The rear is where z is greatest. This value is returned when no vertex lies near the height.
  float rear = -1e9f;
  for (const Model::Built::Piece& piece : built.pieces) {
    if (piece.name != part) continue;
    for (const Mesh::Vertex& vertex : piece.mesh->vertices) {
      if (std::abs(vertex.position.y - height) <= Near) rear = std::max(rear, vertex.position.z);
    }
  }
  return rear;
}

}  // namespace

GunModel::GunModel(Row<Weapon> weapon, const Model::Built& built)
    : weapon_(weapon), built_(built), mechanics_(Mechanics::Of(*weapon)) {}

Ref<SceneObject> GunModel::Build() {
  BuildStill();
  GunClips(*weapon_, built_, root_).Add();
  RangeClips(*weapon_, built_, root_).Add();
  return root_;
}

Ref<SceneObject> GunModel::BuildStill() {
  root_ = NewObject(weapon_->shortNameOfItem);
  whole_ = NewObject("Z_Weapon", root_);
  whole_->SetLocalPosition(-Measures(built_).Centre());
  // Held before the loop: Carrier and HoldBoltHandle need slide_. The loop then finds the piece in
  // holders_ and only adds its mesh.
  if (const Piece* const drawn = Drawn(built_)) HoldSlide(*drawn);
  for (const Piece& piece : built_.pieces) {
    if (piece.name == "BeltRound") {
      MarkBeltRound(piece);
      continue;
    }
    const bool isPutInLater = piece.name == "Cartridges" && built_.Find("Cylinder");
    if (IsMountedOnItsOwn(*weapon_, piece) || isPutInLater) continue;
    const auto holder = Holder(piece);
    // Pieces of the same name share one marker, as the first entry stays. A carrier has to come
    // before what it carries, or Carrier falls back on the slide or the whole weapon.
    holders_.emplace(piece.name, holder);
    Cover(holder, piece, piece.name == "Magazine" ? "M_Magazine" : "Surface");
  }
  FoldSights();
  AddRounds();
  AddRangeParts();
  AddEnds();
  ItemPlaces::Add(*weapon_, built_, whole_);
  return root_;
}

// The first in this order that moves wins: with a handle and a bolt that both have a way, the
// handle becomes the slide. What rides on the bolt is passed over. A crank leaves nothing to draw.
const GunModel::Piece* GunModel::Drawn(const Model::Built& built) {
  if (Specialities::HasCrank(built)) return nullptr;
  for (const char* const name : {"Slide", "ForeEnd", "ChargingHandle", "Bolt", "EjectorRod"}) {
    const Piece* const piece = built.Find(name);
    if (piece && piece->movement && piece->movement->way != Zero && piece->carrier != "Bolt") return piece;
  }
  return nullptr;
}

// Only the part along the weapon counts: a way of (0, 0.02, 0.1) gives (0, 0, 0.1). GunClips
// relies on this when it divides by z alone.
Vector3 GunModel::Stroke(const Piece& drawn) { return Forward * ToGame(drawn.movement->way).z; }

bool GunModel::IsOfStock(const Piece& piece) {
  return piece.name == "Stock" || piece.carrier == "Stock" || piece.name == "CheekPiece" ||
         piece.name == "ShoulderRest";
}

// Such pieces are left out of the model, because the configuration mounts them as items; drawn
// here too, they would be there twice. What a bipod carries is judged as the bipod, so that it
// doesn't stay behind alone.
bool GunModel::IsMountedOnItsOwn(const Weapon& weapon, const Piece& piece) {
  const WeaponConfig& config = *weapon.defaultConfig;
  if (IsOfStock(piece)) return Has(config.nativeStock);
  const std::string& whole = piece.carrier == "Bipod" ? piece.carrier : piece.name;
  return (whole == "Bipod" || whole == "Foregrip" || whole == "Flashlight") && HasOwnPart(config, whole);
}

Ref<SceneObject> GunModel::Carrier(const Piece& piece) const {
  const auto found = holders_.find(piece.carrier);
  if (found != holders_.end()) return found->second;
  // A bolt without a known carrier rides on the slide. ClipMaker::MoveBolt looks for it there, to
  // move it without the slide.
  return piece.name == "Bolt" && slide_ ? slide_ : whole_;
}

// The place counts from the weapon and the angles from the parent. So the marker is placed under
// the weapon first, then moved to its parent, and turned only after that.
Ref<SceneObject> GunModel::Mark(std::string_view name, const Ref<SceneObject>& parent, Vector3 place,
                                Vector3 angles) {
  const auto marker = NewObject(name, whole_);
  marker->SetLocalPosition(place);
  marker->SetParent(parent);
  marker->SetLocalAngles(angles);
  return marker;
}

// A mesh is modelled where it sits in the weapon, however its holder is turned.
void GunModel::Cover(const Ref<SceneObject>& holder, const Piece& piece, std::string_view name) {
  const auto surface = NewObject(name, whole_);
  const auto renderer = surface->Add<MeshRenderer>();
  // A round that gets a marker of its own is taken out of the magazine's mesh, or it would still
  // be seen there after it was fed.
  renderer->mesh = piece.name == "Magazine" && PlaceOfNextRound() ? NextRound::TakenFrom(piece) : piece.mesh;
  renderer->SetSharedMaterials(Paint::MaterialsOf(*weapon_, built_, piece.finishes));
  surface->SetParent(holder);
}

// Tries the special cases first, then the general ones. A magazine is held even without a
// movement. Other pieces without one get a plain marker before the table is reached, so the
// methods in it may use the movement unchecked.
Ref<SceneObject> GunModel::Holder(const Piece& piece) {
  if (const auto held = holders_.find(piece.name); held != holders_.end()) return held->second;
  if (const auto held = Specialities::Hold(built_, piece, whole_)) return held;
  if (piece.name == "Magazine") return HoldMagazine(piece);
  if (!piece.movement) return Mark(piece.name, Carrier(piece), piece.hinge);
  const std::pair<std::string_view, Ref<SceneObject> (GunModel::*)(const Piece&)> ways[] = {
      {"BoltHandle", &GunModel::HoldBoltHandle}, {"Hammer", &GunModel::HoldHammer},
      {"Safety", &GunModel::HoldSafety},         {"Selector", &GunModel::HoldSelector},
      {"SlideStop", &GunModel::HoldSlideStop},   {"MagazineRelease", &GunModel::HoldMagazineRelease},
      {"Cover", &GunModel::HoldCover},           {"RearSight", &GunModel::HoldSight},
      {"FrontSight", &GunModel::HoldSight},      {"Cylinder", &GunModel::HoldCylinder},
      {"Trigger", &GunModel::HoldTrigger},
  };
  for (const auto& [name, hold] : ways) {
    if (piece.name == name) return (this->*hold)(piece);
  }
  return Mark(piece.name, Carrier(piece), piece.hinge);
}

Ref<SceneObject> GunModel::HoldSlide(const Piece& piece) {
  const auto root = NewObject("Z_SlideRoot", whole_);
  slide_ = Mark("Z_Slide", root, piece.hinge);
  const Vector3 way = Stroke(piece);
  // The marks lie along the stroke: with one of 0.1, the end is at 0.1, the bolt handle's mark at
  // 0.025 and the fore-end's feeding point at 0.07.
  Mark("Z_SlideMax", root, piece.hinge + way);
  if (built_.Find("BoltHandle")) Mark("Z_SlideMin", root, piece.hinge + way * 0.25f);
  if (built_.Find("ForeEnd")) Mark("Z_SlideFeedThreshold", root, piece.hinge + way * 0.7f);
  holders_.emplace(piece.name, slide_);
  return slide_;
}

Ref<SceneObject> GunModel::HoldBoltHandle(const Piece& piece) {
  const auto root = NewObject("Z_LeverRoot", whole_);
  root->SetParent(slide_);
  const auto lever = Mark("Z_Lever", root, piece.hinge);
  // Written as a positive angle whichever way the handle turns: 60 and -60 both give 300.
  Mark("Z_LeverUpRot", root, piece.hinge, {0, 0, 360 - std::abs(piece.movement->turn.z)});
  return lever;
}

Ref<SceneObject> GunModel::HoldHammer(const Piece& piece) {
  const auto root = NewObject("Z_HammerRoot", whole_);
  // Counted up from Rest, so both angles stay clear of the seam whatever the sign: a turn of -50
  // gives 20 and 70.
  const float cocked = Rest + std::abs(piece.movement->turn.x);
  Mark("Z_HammerDown", root, piece.hinge, AcrossWeapon + Vector3(0, 0, cocked));
  return Mark("Z_Hammer", root, piece.hinge, AcrossWeapon + Vector3(0, 0, Rest));
}

// The positions ride along with a safety that sits on the slide.
Ref<SceneObject> GunModel::HoldSafety(const Piece& piece) {
  // The safety is the selector here, so it gets the selector's markers. ControlObject names its
  // touch box by the same condition.
  if (mechanics_.selector.size() > 1 && !built_.Find("Selector")) return HoldSelector(piece);
  const auto root = NewObject("Z_SafetyRoot", whole_);
  root->SetParent(Carrier(piece));
  Mark("Z_SafetyOff", root, piece.hinge);
  Mark("Z_SafetyOn", root, piece.hinge + ToGame(piece.movement->way), piece.movement->turn);
  return Mark("Z_Safety", root, piece.hinge);
}

Ref<SceneObject> GunModel::HoldSelector(const Piece& piece) {
  const auto root = NewObject("Z_FMRoot", whole_);
  const auto lever = Mark("Z_FMSwitch", root, piece.hinge);
  const size_t positions = mechanics_.selector.size();
  for (size_t i = 0; i < positions; ++i) {
    // Spread evenly, with the first mode where the lever is modelled: three modes and a turn of 90
    // give 0, 45 and 90 degrees. A single mode stays at 0, which also avoids dividing by zero.
    const float part = positions > 1 ? static_cast<float>(i) / static_cast<float>(positions - 1) : 0;
    Mark(fmt::format("Z_FM{}", WordFor(mechanics_.selector[i])), root,
         piece.hinge + ToGame(piece.movement->way) * part, piece.movement->turn * part);
  }
  return lever;
}

bool GunModel::HasSlideRelease(const Weapon& weapon) {
  return weapon.characteristics->action == ReceiverType::Pistol;
}

Ref<SceneObject> GunModel::HoldSlideStop(const Piece& piece) {
  if (!HasSlideRelease(*weapon_)) return Mark(piece.name, Carrier(piece), piece.hinge);
  const auto root = NewObject("Z_SlideReleaseRoot", whole_);
  Mark("Z_SlideReleaseReset", root, piece.hinge);
  Mark("Z_SlideReleaseUp", root, piece.hinge, piece.movement->turn);
  return Mark("Z_SlideRelease", root, piece.hinge);
}

// The direction is not yet of length one; HoldMagazine sees to that. A way that hardly falls is
// replaced by straight down: (0, -0.2, -0.5) is, (0, -0.8, 0.3) is kept.
Vector3 GunModel::WayOut(const Piece& magazine, MagazineType type) {
  const Vector3 way = magazine.movement ? ToGame(magazine.movement->way) : Zero;
  if (type == MagazineType::Top) return Up;
  if (type == MagazineType::Side) return way;
  constexpr float Downwards = -0.3f;
  return way.y < Downwards ? way : -Up;
}

Ref<SceneObject> GunModel::HoldMagazine(const Piece& piece) {
  const bool isDrum = piece.movement && piece.movement->turn.z != 0;
  // Returns before the root is made, and GunClips::AddTube knows a drum by that. It is turned
  // across the weapon so that the clip can spin it around its own x axis.
  if (isDrum) return Mark("Z_Magazine", whole_, piece.hinge, AcrossWeapon);
  const auto root = NewObject("Z_MagazineRoot", whole_);
  if (mechanics_.magazine == MagazineType::Shotgun) return Mark("Z_Magazine", whole_, piece.hinge);
  // Moves the root to the hinge. The markers below still land in the right place, as Mark takes
  // places from the weapon.
  root->SetLocalPosition(piece.hinge);
  constexpr float OutAfter = 0.2f;  // also long ones, below which there is little room on the screen
  const Vector3 way = Normalised(WayOut(piece, mechanics_.magazine));
  Mark("Z_MagThreshold", root, piece.hinge + way * OutAfter);
  const char* const name = mechanics_.magazine == MagazineType::Side  ? "Z_SideMagazine"
                           : mechanics_.magazine == MagazineType::Top ? "Z_MagazineTop"
                                                                      : "Z_Magazine";
  // Other magazines are mounted where the configuration says.
  const WeaponConfig::Text& place = weapon_->defaultConfig->railNames[2];
  // Skipped when both names are the same, since two markers of one name could not be told apart by
  // Find.
  if (Has(place) && *place != name) Mark(*place, root, piece.hinge);
  return Mark(name, root, piece.hinge);
}

Ref<SceneObject> GunModel::HoldMagazineRelease(const Piece& piece) {
  const auto root = whole_->Find("Z_MagazineRoot");
  // The root is there only if the magazine came earlier among the pieces; otherwise the release is
  // a plain marker that doesn't turn.
  if (!root || piece.movement->turn == Zero) return Mark(piece.name, Carrier(piece), piece.hinge);
  Mark("Z_MagazineReleaseRot", root, piece.hinge, piece.movement->turn);
  return Mark("Z_MagazineRelease", root, piece.hinge);
}

Ref<SceneObject> GunModel::HoldCover(const Piece& piece) {
  // Without "Z_TopLidRoot", GunClips makes no clips for the cover.
  if (piece.movement->turn == Zero) return Mark(piece.name, Carrier(piece), piece.hinge);
  return Mark("Z_TopLid", Mark("Z_TopLidRoot", whole_, piece.hinge), piece.hinge);
}

Ref<SceneObject> GunModel::HoldSight(const Piece& piece) {
  // Both sights share one root, made by whichever comes first. The "UpRot" markers keep the raised
  // pose, as they are not turned.
  auto root = whole_->Find("Z_VerticalIronSightRoot");
  if (!root) root = NewObject("Z_VerticalIronSightRoot", whole_);
  const std::string name = piece.name == "RearSight" ? "Z_IronSight" : "Z_FrontSight";
  Mark(name + "UpRot", root, piece.hinge);
  return Mark(name, root, piece.hinge);
}

// They are modelled up, and begin folded.
void GunModel::FoldSights() {
  for (const char* const name : {"RearSight", "FrontSight"}) {
    const auto sight = built_.Find(name);
    // Done after the meshes are hung on, so that they fold with their markers; turned before, the
    // sights would stay up.
    if (sight && sight->movement) holders_.at(name)->SetLocalAngles(sight->movement->turn);
  }
}

// It turns around its own x axis, and its first chamber is under the hammer.
Ref<SceneObject> GunModel::HoldCylinder(const Piece& piece) {
  const auto axis = Mark("CylinderAxis", Carrier(piece), piece.hinge, AcrossWeapon);
  const auto cylinder = Mark("Z_Cylinder", axis, piece.hinge);
  const int chambers = Truncate(weapon_->characteristics->capacity);
  // The barrel's axis is at height 0 and the cylinder's below it, so this radius brings the first
  // chamber level with the barrel: a hinge at -0.02 gives -0.02 + 0.02 = 0.
  const float radius = std::abs(piece.hinge.y), back = Measures(built_).Of("Cylinder").high.z;
  for (int i = 0; i < chambers; ++i) {
    // Six chambers are 60 degrees apart. The second is at -60, which puts it 0.87 of the radius to
    // the right and half of it above the axis.
    const float angle = glm::radians(-360.0f / static_cast<float>(chambers) * static_cast<float>(i));
    const Vector3 place(radius * std::sin(angle), piece.hinge.y + radius * std::cos(angle), back);
    // The cylinder is turned across the weapon; this undoes it, so that cartridges point along the
    // barrel.
    Mark(fmt::format("Bullet{}", i), cylinder, place)->SetRotation(NoTurn);
  }
  Mark("NewCartridges", cylinder, WithZ(piece.hinge, back));  // what a hand holds that fills them all
  return cylinder;
}

Ref<SceneObject> GunModel::HoldTrigger(const Piece& piece) {
  const auto trigger = Mark(piece.name, Carrier(piece), piece.hinge);
  const auto held = trigger->Add<HeldTrigger>();
  held->way = ToGame(piece.movement->way);
  held->turn = piece.movement->turn;
  return trigger;
}

// The belt shows as many as are left.
void GunModel::MarkBeltRound(const Piece& piece) {
  // The belt must come before its rounds among the pieces, or at() throws. Rounds are numbered
  // from 0 in the order they come, by how many the root already has.
  const auto belt = holders_.at("Belt");
  auto root = belt->Find("Z_BeltRoot");
  if (!root) root = Mark("Z_BeltRoot", belt, Zero);
  Mark(fmt::format("Z_Belt_{}", root->ChildCount()), root, piece.hinge);
}

// Empty where no single round waits on top of a magazine. The weapon must have a Magazine piece if
// it gets past these checks, as the last line uses it unchecked; both callers make sure of one.
std::optional<Vector3> GunModel::PlaceOfNextRound() const {
  const MagazineType type = mechanics_.magazine;
  if (type == MagazineType::Shotgun || type == MagazineType::Stripper || built_.Find("Belt")) return {};
  if (Rounds::AreBorrowed(*weapon_)) return {};  // it keeps the one that is modelled there
  return NextRound::PlaceIn(*built_.Find("Magazine"));
}

void GunModel::AddRounds() {
  // A revolver's rounds have their markers in the cylinder.
  if (built_.Find("Cylinder")) return;
  const Measures measures(built_);
  const Vector3 chamber = measures.Chamber();
  const Bounds below = measures.Of("LowerPort");
  Mark("Z_AmmoEjection", whole_, below.IsEmpty() ? chamber + Vector3(-0.12f, 0.04f, 0.12f) : below.Middle(),
       TurnToPort(weapon_->ejectionProperty->shellVelocity));
  const auto bolt = holders_.find("Bolt");
  // The round in the chamber rides on whatever moves it: the bolt, else the slide. With neither it
  // stays with the weapon.
  Mark("Z_AmmoSlide", bolt != holders_.end() ? bolt->second : slide_ ? slide_ : whole_, chamber);
  if (mechanics_.magazine == MagazineType::Shotgun) {
    const Bounds shells = measures.Of("Cartridges");  // in a drum, one is shown while it turns
    Mark("Z_LoadingShell", whole_,
         shells.IsEmpty() ? measures.LoadingPort() - Up * 0.25f
                          : Vector3(0, shells.low.y + 0.11f, shells.high.z));
  } else if (const auto magazine = holders_.find("Magazine");
             magazine != holders_.end() && !built_.Find("Belt") && !Rounds::AreBorrowed(*weapon_)) {
    const Bounds bounds = measures.Of("Magazine");
    constexpr float Deep = 0.06f;
    // Just inside the end that faces the weapon: the top as a rule, the bottom of a magazine that
    // sits above, the low x side of one at the side. With a top at -0.03, that is -0.09. It counts
    // only where PlaceOfNextRound is empty, as for a stripper clip.
    Vector3 mouth(0, bounds.high.y - Deep, 0);
    if (mechanics_.magazine == MagazineType::Top) mouth.y = bounds.low.y + Deep;
    if (mechanics_.magazine == MagazineType::Side) mouth = {bounds.low.x + Deep, 0, 0};
    // Just ahead of the rear wall at that height, not of the rearmost point of the whole magazine,
    // which may lean.
    mouth.z = RearAt(mouth.y, "Magazine", built_) - 0.05f;
    Mark("Z_AmmoFeed", magazine->second, PlaceOfNextRound().value_or(mouth));
  }
}

// Ranges show slides, bolts and cranks that move only by clips.
void GunModel::AddRangeParts() {
  const auto bolt = whole_->Find("Z_BoltRoot/Z_Bolt"), crank = whole_->Find("Z_M3LeverRoot/Z_Lever");
  // Some weapons lack one or more of these, which are then null and skipped.
  for (const auto& original : {slide_, bolt, crank}) {
    if (original) AddRangePart(*original, original->Parent());
  }
}

void GunModel::AddRangePart(const SceneObject& original, const Ref<SceneObject>& parent) {
  // Only names with "Z_" get the ending; the others keep theirs, so paths below a copy read as
  // below the original. Meshes and materials are shared with the original, and components other
  // than the renderer are not copied.
  const bool isMarker = original.Name().starts_with("Z_");
  const auto same = NewObject(original.Name() + (isMarker ? "_Range" : ""), parent);
  same->SetLocalPosition(original.LocalPosition());
  same->SetLocalRotation(original.LocalRotation());
  if (const auto shown = original.Get<MeshRenderer>()) {
    const auto renderer = same->Add<MeshRenderer>();
    renderer->mesh = shown->mesh;
    renderer->SetSharedMaterials(shown->SharedMaterials());
  }
  for (const auto& child : original.Children()) AddRangePart(*child, same);
}

// A stock that moves or comes off says by itself how far it reaches.
void GunModel::AddEnds() {
  const Measures measures(built_);
  const Bounds bounds = measures.Whole();
  Bounds bare;
  for (const Piece& piece : built_.pieces) {
    // A stock that is mounted as an item is left out of the rear end, while one that is fixed to
    // the weapon counts.
    if (!IsOfStock(piece) || !IsMountedOnItsOwn(*weapon_, piece)) bare.Take(piece);
  }
  Mark("Z_WeaponStart", root_, {0, bounds.low.y, bare.high.z});
  Mark("Z_WeaponEnd", root_, {0, bounds.high.y, bounds.low.z});
  const auto flashes = NewObject("PS_Root", whole_);
  // Turned around to face the way the barrel points, toward negative z. A suppressed weapon has
  // "PS_Root" but no flash in it.
  if (!mechanics_.isSuppressed) Mark("PS_Muzzle", flashes, measures.Muzzle(), {0, 180, 0});
}
