// A place on a weapon where something can be mounted, with the mark that shows it on the screen.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "catalogue/UpgradeAttachment.h"
#include "engine/object/SceneObject.h"
#include "engine/physics/SphereCollider.h"

struct Indicator {
  Ref<SceneObject> indRoot;  // the mark, and its five looks
  Ref<SceneObject> indSelEmp, indSelOcc, indUnsEmp, indUnsOcc, indLocked;
  Ref<SphereCollider> indCollider;  // takes touches at the place itself
  Ref<SceneObject> attachPoint;
  Ref<SceneObject> attachedObject;  // what is mounted there
  std::string attachName;           // as the configuration names it
  bool pointUnlocked = false;

  void CacheMyIndicators();
  void ResetIndicator();
  void DisableIndicator();
  void Hide();  // its looks stay as they are
  void ShowSelected();
  void ShowUnselected();
  void ShowLocked();
};

struct AttachmentIndicator : Indicator {
  Row<Attachment> attachment;
};

struct UpgradeIndicator : Indicator {
  Row<UpgradeAttachment> attachment;
  std::vector<std::shared_ptr<AttachmentIndicator>> attachIndicators;  // rails that came with the mount
  std::vector<Row<UpgradeAttachment>> compatibleUpgrades;
  std::vector<Row<UpgradeAttachment>> meshSwapUpgrades;  // those that replace the weapon's own part
  Ref<SceneObject> attachedMesh;                         // that part
  bool isWarsaw = false;
  Ref<SceneObject> warsawMount;
};
