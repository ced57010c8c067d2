/*
 * Builds a weapon for a range from its catalogue entry and its model, when a path under
 * RangeWeapons is asked for. Build finds both by the name at the path's end, then hangs on one
 * root a camera, the pivots for hip and sights, an eyepiece, the hands and the handler. AddPivots
 * and OpenEyepiece work from the measures of the model's pieces, SetUp from the catalogue and the
 * mechanics. Camera and handler are handed over switched off, so whoever takes the weapon has to
 * enable them.
 */
#include "content/range_weapon/RangeWeapons.h"

#include <algorithm>

#include "catalogue/FindWeapon.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponCharacteristics.h"
#include "content/armoury/HandlingSounds.h"
#include "content/armoury/Measures.h"
#include "content/armoury/Specialities.h"
#include "content/items/Items.h"
#include "content/range_weapon/PlayersHands.h"
#include "content/range_weapon/Reticles.h"
#include "content/weapons/Weapons.h"
#include "engine/math/Numbers.h"
#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Texture.h"
#include "engine/resources/Resources.h"
#include "game/RangeGunHandler.h"
#include "simulator/parts/M3Parts.h"

namespace {

// Decimetres from the eye to the trigger of a weapon at the hip: to the left, up and back. It looks ahead, so
// it points at the middle of the picture.
constexpr Vector3 OneHanded{-0.95f, -0.85f, -5.2f}, Shouldered{-0.95f, -1.15f, -4.6f};

// Nothing but a magazine stands higher than the eyes then, or it would hide targets.
Vector3 AtHip(const Weapon& weapon, const Model::Built& built, Vector3 trigger) {
  Vector3 hip = weapon.weaponType == WeaponType::Pistol ? OneHanded : Shouldered;
  for (const Model::Built::Piece& piece : built.pieces) {
    // A piece's top stands piece.high.y - trigger.y above the trigger, so the trigger must hang at
    // least that far below the eye. A sight 1.4 above it lowers a shouldered weapon from -1.15 to
    // -1.4, while one of 1.0 changes nothing.
    if (piece.name != "Magazine") hip.y = std::min(hip.y, trigger.y - piece.high.y);
  }
  return hip;
}

// A weapon's own telescope is a hole with a cross, as those are that can be mounted.
void OpenEyepiece(const Ref<SceneObject>& onModel, const Model::Built& built) {
  // Keeps faces in one plane from flickering: the hole lies this far before the lens, and the
  // cross as far again before the hole.
  constexpr float Apart = 0.02f;
  const auto lens = built.Find("EyeLens");
  if (!lens) return;
  const auto add = [&](const char* name, Vector3 place, Shared<Mesh> mesh, const char* shader) {
    const auto object = NewObject(name, onModel);
    object->SetLocalPosition(place);
    const auto renderer = object->Add<MeshRenderer>();
    renderer->mesh = mesh;
    renderer->castsShadow = false;
    // Hole and cross get a material each, so the texture and the black given to the cross below
    // don't reach the hole.
    renderer->SetSharedMaterial(Shared<Material>::Make(shader));
    return renderer->SharedMaterial();
  };
  add("Eyepiece", Forward * Apart, lens->mesh, "Hole");
  const auto cross = Shared<Mesh>::Make();
  cross->AddBillboard(Zero, lens->high.y - lens->low.y, {1, 1, 1, 1});
  const Vector3 middle = WithZ((lens->low + lens->high) / 2.0f, lens->high.z + 2 * Apart);
  const auto material = add("Cross", middle, cross, "Sprite");
  material->texture = Resources::Load<Texture>("ScopeHuds/ScopeReticle_1");
  material->colour = {0, 0, 0, 1};
}

void AddPivots(const Ref<SceneObject>& root, const Weapon& weapon, const Model::Built& built) {
  const Measures measures(built);
  const Vector3 centre = measures.Centre(), trigger = WithX(measures.Of("Trigger").Middle(), 0);
  const auto parent = NewObject("ParentPivot", root);
  parent->SetLocalAngles({0, 180, 0});
  // The pivot is reckoned for the model's centre, so the way from centre to trigger is taken off.
  // With the trigger 0.5 below the centre, a hip height of -1.15 gives a pivot at -0.65.
  NewObject("Unsighted_Pivot", parent)->SetLocalPosition(AtHip(weapon, built, trigger) - (trigger - centre));
  // Brings the model's eye point to the origin. A model without one gets zero, which puts its
  // centre there instead.
  NewObject("Sighted_Pivot", parent)->SetLocalPosition(centre - built.eye.value_or(centre));
}

void SetFireModes(RangeGunSettings& settings, const Weapon& weapon) {
  const Mechanics& mechanics = Mechanics::Of(weapon);
  const bool isAutomatic = std::ranges::count(mechanics.selector, FireModes::Full) > 0;
  settings.fireMode = isAutomatic ? FireModes::Full : mechanics.StartingMode(weapon);
  FireSelectProperties& selector = settings.fireSelectProps;
  for (const FireModes mode : mechanics.selector) {
    if (mode == FireModes::Safe) continue;
    // Taken before the push, the size is the index this mode is about to get. Safe isn't counted:
    // a selector of Safe, a second mode and Full gives 1 for Full.
    if (mode == settings.fireMode) selector.currentIndex = static_cast<int>(selector.selectFireStates.size());
    selector.selectFireStates.push_back({.fireMode = mode});
  }
  selector.toggleSound = Sounds::OfPart("Selector");
  settings.enableFireSelect = selector.selectFireStates.size() > 1;
}

void SetUp(RangeGunSettings& settings, const Weapon& weapon, const Model::Built& built) {
  const WeaponCharacteristics& facts = *weapon.characteristics;
  const Mechanics& mechanics = Mechanics::Of(weapon);
  SetFireModes(settings, weapon);
  // Bolt actions are known from the catalogue, pumps from the fore-end in their model.
  settings.cycleFire = facts.action == ReceiverType::BoltActionRifle || built.Find("ForeEnd");
  settings.reloadStyle = facts.reloadStyle;
  settings.canInterruptReload = facts.reloadStyle == ReloadStyle::Individual;
  settings.maxMagCapacity = Truncate(facts.capacity);
  settings.useStripperClip = mechanics.magazine == MagazineType::Stripper;
  // Reads two of the settings above, so it has to come after them.
  settings.cycleAfterReload = !settings.useStripperClip && !settings.cycleFire;
  settings.sightedOffset = Items::EyeRelief;
  settings.rangeSuppressorVolume = 0.5f;  // as without one, since the shot itself is softer
  HandlingSounds::Give(settings, weapon, built);
  const auto slide = HandlingSounds::Slide(weapon, built);
  settings.soundSlideExtended = slide.extended;
  settings.soundSlideReturned = slide.returned;
}

Ref<SceneObject> Build(const std::string& path) {
  // RangeWeapons/RangeWeapon_STENMKIIS gives STENMKIIS. The cut is at the last underscore, so a
  // short name must not contain one.
  const Row<Weapon> weapon = FindWeapon(path.substr(path.rfind('_') + 1));
  const Model::Built* const built = weapon ? Weapons::Find(weapon->shortNameOfItem) : nullptr;
  if (!built) return nullptr;
  const auto root = NewObject();
  root->Retag("Gun");
  const auto camera = root->Add<Camera>();
  // Keeps the picture drawn so far but forgets its depth, so the weapon covers walls and targets
  // however near they stand.
  camera->clear = Camera::Clear::Depth;
  camera->fieldOfView = 30;
  camera->farPlane = 40;
  camera->SetEnabled(false);
  root->Add<SoundSource>();
  AddPivots(root, *weapon, *built);
  const auto onModel = NewObject("ObjectsToParent", root);  // which the model takes over
  OpenEyepiece(onModel, *built);
  PlayersHands::Add(onModel, weapon);
  if (Specialities::HasCrank(*built)) root->Add<Range_M3Init>();
  if (weapon->shortNameOfItem == "STENMKIIS") root->Add<Range_STENMKIISInit>();
  const auto handler = root->Add<RangeGunHandler>();
  handler->SetEnabled(false);
  SetUp(*handler, *weapon, *built);
  return root;
}

}  // namespace

// The reticles come along because OpenEyepiece loads one of them by its path.
void RangeWeapons::Register() {
  Resources::RegisterTemplate("RangeWeapons/RangeWeapon_*", Build);
  Reticles::Register();
}
