/*
 * Creates an object for each rail named in a weapon's default configuration, at a place worked out
 * from the model and from words in the rail's name. AddPoint splits the path into a parent and a
 * name, PlaceOf picks the place, and the object ends up below the parent if that exists.
 */
#include "content/armoury/MountPoints.h"

#include <algorithm>
#include <string>

#include "catalogue/Weapon.h"
#include "content/armoury/Measures.h"
#include "engine/object/World.h"
#include "profile/WeaponConfig.h"

namespace {

struct Place {
  Vector3 at{0, 0, 0}, angles{0, 0, 0};
};

bool Contains(std::string_view name, std::string_view word) { return name.find(word) != name.npos; }

// Rails face away from the weapon: their own up is outwards.
Place PlaceOf(std::string_view name, const Measures& measures) {
  const Bounds whole = measures.Whole(), trigger = measures.Of("Trigger"), stock = measures.Of("Stock"),
               magazine = measures.Of("Magazine");
  const float length = whole.Size().z, muzzle = measures.Muzzle().z;
  // Forward is towards lower z: on a weapon 5 long with its trigger at 1, this gives 0.8.
  const float overGrip = trigger.IsEmpty() ? whole.Middle().z : trigger.Middle().z - 0.04f * length;
  // A magazine behind the trigger, as in a bullpup, would move the front rails back, so the
  // smaller z of the two counts.
  const float inFront = std::min(magazine.IsEmpty() ? overGrip : magazine.low.z, overGrip);
  const float underBarrel = (inFront + muzzle) / 2;
  // The first word that fits decides, so a name with both Stock and Left goes to the stock. Names
  // without any of these words end up on top.
  if (Contains(name, "Stock")) {
    return {{0, stock.IsEmpty() ? 0 : stock.Middle().y, stock.IsEmpty() ? whole.high.z : stock.low.z}};
  }
  if (Contains(name, "Barrel")) return {measures.Muzzle()};
  if (Contains(name, "Down") || Contains(name, "Grip")) {
    return {measures.Surface(-Up, underBarrel), {0, 0, 180}};
  }
  if (Contains(name, "Left") || Contains(name, "LSide")) {
    return {measures.Surface(-Right, underBarrel), {0, 0, 90}};
  }
  if (Contains(name, "Right") || Contains(name, "RSide")) {
    return {measures.Surface(Right, underBarrel), {0, 0, 270}};
  }
  return {measures.Surface(Up, overGrip)};
}

void AddPoint(const std::string& path, const Measures& measures, const Ref<SceneObject>& whole) {
  const size_t slash = path.rfind('/');
  const std::string name = slash == path.npos ? path : path.substr(slash + 1);
  const bool isMagazine = name.starts_with("Z_");  // the magazine itself is the place
  if (name.empty() || isMagazine) return;
  const auto below = slash == path.npos ? whole : whole->Find(path.substr(0, slash));
  const Place place = PlaceOf(name, measures);
  // The place is measured in the whole model's space, so the point is set as a child of the whole
  // before it is handed to its parent.
  const auto point = NewObject(name, whole);
  point->SetLocalPosition(place.at);
  point->SetLocalAngles(place.angles);
  if (below) point->SetParent(below);
}

}  // namespace

void MountPoints::Add(const Weapon& weapon, const Model::Built& built, const Ref<SceneObject>& whole) {
  const Measures measures(built);
  const WeaponConfig& config = *weapon.defaultConfig;
  for (const WeaponConfig::Texts& names : {config.railNames, config.upgradeRails}) {
    for (int i = 0; i < names.Length(); ++i) {
      if (names[i]) AddPoint(*names[i], measures, whole);
    }
  }
}
