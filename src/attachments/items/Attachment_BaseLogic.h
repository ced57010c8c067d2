// The base of everything that can be mounted on a weapon: loads its mesh, places it, and starts what it can
// do.
#pragma once

#include <string>
#include <vector>

#include "catalogue/StoreItem.h"
#include "engine/object/Component.h"
#include "engine/object/SceneObject.h"
#include "engine/physics/BoxCollider.h"
#include "state/WeaponEnums.h"

class SimCameraControls;
class SimGUIFunctions;
class SimManager;
class SimWeaponManager;
struct Attachment;

class Attachment_BaseLogic final : public Component {
 public:
  // Set on each item's template.
  AttachmentConnectionType attachmentConnectionType = AttachmentConnectionType::Picatinny;
  bool isDeployed = false;
  bool isStabiliser = false;       // once it is deployed by hand
  bool stabiliseOnDeploy = false;  // whenever it is deployed
  std::string attachmentToLoad;
  bool deployInRange = false;
  bool loadMesh = true;
  bool isWarsaw = false;

  bool useSimControls = false;
  bool previewOnly = false;
  Row<StoreItem> attachedItem;
  Ref<SimWeaponManager> weaponManager;
  Ref<SimManager> simManager;
  Ref<SimGUIFunctions> guiFunctions;
  Ref<SimCameraControls> cameraManager;
  Ref<SceneObject> myAttachmentPoint;
  Direction railDirection = Direction::Up;
  Ref<SceneObject> attachmentMarker;  // how far it reaches
  std::vector<Ref<BoxCollider>> triggerColliders;

  void Init();
  void RebootAttachment();
  void KillAttachment();
  Direction GetRailDirection() const { return railDirection; }
  void OnPositionChange();
  void OnDeploy();
  void Stabilise(bool stabilised);  // the weapon, until it is taken off at the latest
  void CompareAttachmentState(bool wasDeployed);
  void EnableSimTriggers(bool enableColliders);
  void RegisterBoundary(Ref<SceneObject> boundary) { attachmentMarker = boundary; }
  Ref<SceneObject> AddMesh(const std::string& path);  // in its place on the weapon

  const std::string& GetUniqueName() const;
  // Puts an object where a marker stands beside this item.
  void FindMeshPosition(std::string_view searchName, Ref<SceneObject> attachmentTransform) const;
  static void DegradeShader(Ref<SceneObject> obj, bool degrade);

  HAS_OPERATIONS(Attachment_BaseLogic)

 private:
  void Link();
  std::string MeshPath() const;
  Ref<SceneObject> LoadMesh();
  Ref<SceneObject> SubstituteMesh();
  void Place(SceneObject& mesh);
  Row<Attachment> Sight() const;
  void AddReticle();
  void CheckQuality(const SceneObject& mesh) const;
  void GetAttachmentMarker();
  void CacheGrenadeLaunchers();
  void DeactiveChildColliders();

  bool stabilises_ = false;
};
