/*
 * Brings a mounted item to life: Init gathers its touch boxes, links it to the simulator or to the
 * gun, loads and places the mesh, and then tells the item's behaviours to begin. In the simulator
 * it also reports the item's reach to the camera and its steadying effect to the weapon, and
 * KillAttachment takes both back. Behaviours call OnDeploy when a touch folds or unfolds the item,
 * while CompareAttachmentState brings a stored state back. Outside the simulator the managers stay
 * empty, which is why many methods test for them.
 */
#include "attachments/items/Attachment_BaseLogic.h"

#include "attachments/SimGUIFunctions.h"
#include "attachments/items/Attachment_GrenadeLauncher.h"
#include "attachments/items/Attachment_SubstituteMesh.h"
#include "attachments/items/Attachment_TorchControl.h"
#include "attachments/items/ReticleHandler.h"
#include "catalogue/UpgradeAttachment.h"
#include "catalogue/Weapon.h"
#include "device/QualityHandler.h"
#include "engine/Text.h"
#include "engine/animation/Animation.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Texture.h"
#include "engine/resources/Resources.h"
#include "simulator/SimManager.h"
#include "simulator/SimulatorModes.h"
#include "simulator/view/SimCameraControls.h"
#include "simulator/weapon/SimWeaponManager.h"
#include "simulator/weapon/WeaponModels.h"
#include "state/ActiveEquipment.h"
#include "state/DebugMode.h"
#include "state/Tuning.h"

namespace {

using Kind = AttachmentConnectionType;

Shared<Material> OnlyMaterialOf(const SceneObject& part) {
  const auto renderer = part.Get<MeshRenderer>();
  return renderer ? renderer->SharedMaterial() : nullptr;
}

}  // namespace

// ---- Beginning

void Attachment_BaseLogic::Init() {
  // Gathered before the mesh is added, so the list holds none of the loaded model's own colliders.
  triggerColliders = object->GetAllBelow<BoxCollider>(false);
  Link();
  if (!useSimControls || previewOnly) DeactiveChildColliders();
  // An item without a mesh of its own may get one from its substitute component. With neither, no
  // marker is sought and no quality check is made.
  if (const auto mesh = loadMesh ? LoadMesh() : SubstituteMesh()) {
    GetAttachmentMarker();
    CheckQuality(*mesh);
  }
  if (useSimControls) {
    myAttachmentPoint = object->Parent();
    if (attachmentConnectionType == Kind::Picatinny) {
      railDirection = PointSelection::GetRailDirection(myAttachmentPoint);
      // An item "Grip" on the point "Rail2" becomes "GripRail2", so the same item on two rails has
      // two names. This comes before the broadcast because behaviours may search the scene by a
      // path that begins with this name.
      object->Rename(object->Name() + myAttachmentPoint->Name());
    }
    RebootAttachment();
  }
  // Last, since the behaviours look for parts of the loaded mesh and a bipod reads the rail
  // direction.
  object->Broadcast("InitAttachment");
}

void Attachment_BaseLogic::Link() {
  useSimControls = IsInSimulator();
  if (!useSimControls) {
    const auto gun = FindTagged("Gun");
    guiFunctions = gun ? gun->Get<SimGUIFunctions>() : nullptr;
    return CacheGrenadeLaunchers();
  }
  // The controls can be in use in other game modes too, and there the touch boxes stay off until
  // EnableSimTriggers is called again.
  if (GameFlow::CURRENTGAMEMODE != GameMode::Simulator) EnableSimTriggers(false);
  const auto control = FindTagged("LocalControl");
  weaponManager = control->Get<SimWeaponManager>();
  simManager = control->Get<SimManager>();
  guiFunctions = control->Get<SimGUIFunctions>();
  cameraManager = control->Get<SimCameraControls>();
}

// An empty path means that there is nothing to load. For attachmentToLoad "Bipod", a native part
// of the pack "P" gives "Guns/P/Bipod", and other kinds give "pRail/Bipod".
std::string Attachment_BaseLogic::MeshPath() const {
  switch (attachmentConnectionType) {
    case Kind::Camouflage:
    case Kind::None:
      return "";
    case Kind::Native:
      return "Guns/" + ActiveEquipment::ACTIVEWEAPON->packPath + "/" + attachmentToLoad;
    default:
      return "pRail/" + attachmentToLoad;
  }
}

Ref<SceneObject> Attachment_BaseLogic::LoadMesh() {
  const std::string path = MeshPath();
  const auto mesh = path.empty() ? nullptr : AddMesh(path);
  if (!mesh) return nullptr;
  if (useSimControls) {
    AddReticle();
  } else if (const auto animation = mesh->Get<Animation>(); deployInRange && animation) {
    // AddMesh has stopped the animation, so an item that is to stand deployed outside the
    // simulator must be started here.
    animation->Play();
  }
  const Row<Weapon> weapon = ActiveEquipment::ACTIVEWEAPON;
  // An alternate weapon wears another material, and its native parts must match it.
  if (attachmentConnectionType == Kind::Native && weapon->isAlternate) {
    WeaponModels::SubstituteWeaponMaterial(mesh, weapon->MaterialPath(weapon->altMaterialname));
  }
  return mesh;
}

Ref<SceneObject> Attachment_BaseLogic::AddMesh(const std::string& path) {
  const auto model = Resources::LoadTemplate(path);
  if (!model) return nullptr;
  const auto mesh = Instantiate(model, Find("Z_Weapon"));  // items are modelled as the weapon lies
  // Behaviours find the model by this name, so it must equal attachmentToLoad whatever the
  // template is called.
  mesh->Rename(attachmentToLoad);
  if (const auto animation = mesh->Get<Animation>()) {
    animation->Stop();
    // Otherwise the clip could run by itself, while the behaviours expect to start or sample it
    // from a known pose.
    animation->playsByItself = false;
  }
  mesh->SetParent(object);
  Place(*mesh);
  return mesh;
}

Ref<SceneObject> Attachment_BaseLogic::SubstituteMesh() {
  const auto substitute = object->Get<Attachment_SubstituteMesh>();
  return substitute ? substitute->SubstituteMesh() : nullptr;
}

void Attachment_BaseLogic::Place(SceneObject& mesh) {
  switch (attachmentConnectionType) {
    case Kind::Picatinny:
      // A rail item takes the pose of its carrier in the world, which already stands on the mount.
      mesh.SetRotation(object->Rotation());
      mesh.SetPosition(object->Position());
      break;
    case Kind::Magazine:
      // Only the turn about z is cleared. The override, where the model has one, turns the carrier
      // and not the mesh.
      mesh.SetLocalAngles(WithZ(mesh.LocalAngles(), 0));
      if (guiFunctions && guiFunctions->rotationOverride) {
        object->SetLocalRotation(guiFunctions->rotationOverride->LocalRotation());
      }
      mesh.SetLocalPosition(Zero);
      break;
    case Kind::Upgrade:
      // A Warsaw mount keeps the rotation with which it was loaded; other mounts are aligned with
      // their carrier.
      if (!isWarsaw) mesh.SetLocalRotation(NoTurn);
      mesh.SetLocalPosition(Zero);
      break;
    case Kind::Barrel:
      mesh.SetLocalPosition(Zero);
      if (guiFunctions && guiFunctions->HasBarrelExtensions()) {
        // Must follow the centring, which would otherwise undo it. Only the world z is replaced,
        // so the item moves along that axis to the barrel that is shown.
        mesh.SetPosition(WithZ(mesh.Position(), guiFunctions->barrelExtensionOffset.z));
      }
      break;
    case Kind::Stock:
      mesh.SetLocalPosition(Zero);
      break;
    default:
      break;
  }
}

// A mount counts as a sight only through the attachment embedded in a Warsaw one; other mounts
// give none, and a plain attachment is its own sight.
Row<Attachment> Attachment_BaseLogic::Sight() const {
  if (!attachedItem) return nullptr;
  const auto mount = attachedItem.As<UpgradeAttachment>();
  return mount ? (isWarsaw ? mount->embeddedAttachment : nullptr) : attachedItem.As<Attachment>();
}

void Attachment_BaseLogic::AddReticle() {
  const auto sight = Sight();
  const auto glass = object->Find("Sight_Reticle");
  // The dot needs both a reflex sight and a part named Sight_Reticle to carry it; other items are
  // left as they are.
  if (!sight || sight->attachmentType != AttachmentType::ReflexScope || !glass) return;
  const auto dot = Instantiate(Resources::LoadTemplate("ScopeHuds/ReflexReticle"), glass->Position());
  if (!dot) return;
  dot->SetParent(glass);
  if (const auto renderer = dot->Get<MeshRenderer>(); renderer && renderer->SharedMaterial()) {
    const auto material = renderer->OwnMaterial();
    material->colour = Tuning::RETICLECOLOUR;
    material->texture = Resources::Load<Texture>("ScopeHuds/ReflexReticle_1");
  }
  dot->Add<ReticleHandler>();
}

// Searches the loaded mesh as well, so it runs after loading. Inactive markers are skipped, and of
// several active ones the last found is kept.
void Attachment_BaseLogic::GetAttachmentMarker() {
  for (const auto& part : object->AllBelow()) {
    const std::string& name = part->Name();
    const bool isMarker = name == "Z_AttachEnd" || name == "Z_AttachStart" || name == "Z_UpgradeEnd";
    if (isMarker && part->IsActive()) attachmentMarker = part;
  }
}

void Attachment_BaseLogic::CheckQuality(const SceneObject& mesh) const {
  const auto quality = QualityHandler::GetInstance();
  if (!quality) return;
  for (const auto& part : mesh.Children()) {
    if (const auto material = OnlyMaterialOf(*part)) quality->QualityCheck(material, true);
  }
}

// The weapon works the item's launcher where no finger does.
void Attachment_BaseLogic::CacheGrenadeLaunchers() {
  for (const auto& touched : object->GetAllBelow<Attachment_GrenadeLauncher>()) {
    if (touched->launcherComponent != WeaponComponent::Barrel) continue;
    // The copy goes on the item itself because Init then switches off the objects of the touch
    // boxes, and a launcher there would go with them. Only the first barrel launcher is copied,
    // with its sounds.
    const auto launcher = object->Add<Attachment_GrenadeLauncher>();
    launcher->soundOpen = touched->soundOpen;
    launcher->soundClosed = touched->soundClosed;
    launcher->soundFire = touched->soundFire;
    return;
  }
}

const std::string& Attachment_BaseLogic::GetUniqueName() const { return object->Name(); }

void Attachment_BaseLogic::FindMeshPosition(std::string_view searchName,
                                            Ref<SceneObject> attachmentTransform) const {
  const auto marker = object->Parent()->Find(searchName);
  // The marker's local pose is copied as it is, so the object lands on the marker only if both
  // have the same parent. Without a marker it goes to its parent's origin, unturned.
  attachmentTransform->SetLocalPosition(marker ? marker->LocalPosition() : Zero);
  attachmentTransform->SetLocalRotation(marker ? marker->LocalRotation() : NoTurn);
}

void Attachment_BaseLogic::DegradeShader(Ref<SceneObject> obj, bool degrade) {
  const std::string fine = "Custom/WeaponShader_Normal_ExtSpec", simple = "Custom/WeaponVertexLit";
  const auto renderer = obj->GetBelow<MeshRenderer>();
  if (!renderer) return DebugLog("DegradeShader(): Failed - no renderer");
  // A reference into the shared material, so the change shows on whatever else uses that material.
  std::string& shader = renderer->SharedMaterial()->shader;
  // Swaps only from the expected shader: a third one, or one that is already swapped, is logged
  // and left alone.
  if (shader == (degrade ? fine : simple)) {
    shader = degrade ? simple : fine;
  } else if (degrade) {
    DebugLog("DegradeShader() : {} did not use the {} shader", obj->Name(), fine);
  } else {
    DebugLog("DegradeShader() : {} Degrade shader won't un-degrade a shader that isn't VertexLit",
             obj->Name());
  }
}

// ---- Shown and hidden

void Attachment_BaseLogic::RebootAttachment() {
  if (!useSimControls) return;
  if (isDeployed && stabiliseOnDeploy) Stabilise(true);
  if (attachmentMarker && cameraManager) cameraManager->UpdateMarkerListing(attachmentMarker, true);
}

// Undoes RebootAttachment and also any steadying added later by hand, so it has to run before the
// item is removed.
void Attachment_BaseLogic::KillAttachment() {
  if (!useSimControls) return;
  Stabilise(false);
  if (attachmentMarker && cameraManager) cameraManager->UpdateMarkerListing(attachmentMarker, false);
}

void Attachment_BaseLogic::OnPositionChange() {
  if (attachmentMarker && cameraManager) cameraManager->UpdateMarkerPosition(attachmentMarker);
}

// The weapon counts what steadies it, so each item adds itself once and takes back only that.
void Attachment_BaseLogic::Stabilise(bool stabilised) {
  // Two calls in a row with true reach the weapon once, and a call with false before any true does
  // nothing. Without a weapon manager the mark isn't changed either.
  if (!weaponManager || std::exchange(stabilises_, stabilised) == stabilised) return;
  weaponManager->ToggleStabilised(stabilised);
}

// ---- Folded and unfolded

void Attachment_BaseLogic::OnDeploy() {
  // Flipped first, because callers choose the direction of their clip by the new state.
  isDeployed = !isDeployed;
  // Mounts and the weapon's own bipods and grips aren't stored with such a mark.
  if (guiFunctions && guiFunctions->IsAttachPoint(myAttachmentPoint)) {
    // SetAttachmentState is given no point, so the item's own must be selected before it.
    guiFunctions->SetAttachmentIndex(myAttachmentPoint);
    guiFunctions->SetAttachmentState(isDeployed);
  }
  if (isStabiliser) Stabilise(isDeployed);
}

// Takes over a given state without OnDeploy, so nothing is stored again. ForceState then lets the
// behaviours adopt it, and an equal state does nothing.
void Attachment_BaseLogic::CompareAttachmentState(bool wasDeployed) {
  if (isDeployed == wasDeployed) return;
  isDeployed = wasDeployed;
  if (useSimControls && stabiliseOnDeploy) Stabilise(wasDeployed);
  object->Broadcast("ForceState");
}

// ---- Touches

void Attachment_BaseLogic::EnableSimTriggers(bool enableColliders) {
  for (const auto& collider : triggerColliders) {
    if (collider) collider->SetEnabled(enableColliders);
  }
}

void Attachment_BaseLogic::DeactiveChildColliders() {
  for (const auto& collider : triggerColliders) {
    const auto touched = collider->object;
    if (Contains(touched->Name(), "Stock")) {
      // A stock's box loses only its collider and its object stays active; the other boxes are
      // switched off as whole objects.
      collider->SetEnabled(false);
    } else if (!previewOnly || !touched->Get<Attachment_TorchControl>()) {
      touched->SetActive(false);  // but the player may switch on a lamp that is only shown
    }
  }
}

OPERATIONS(Attachment_BaseLogic, EnableSimTriggers, KillAttachment)
