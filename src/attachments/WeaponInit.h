// Assembles a weapon from its configuration, and leaves.
#pragma once

#include "attachments/ConfigChoice.h"
#include "attachments/SimGUIFunctions.h"
#include "engine/object/Component.h"

class WeaponInit final : public Component, public ConfigChoice {
 public:
  Ref<SceneObject> loadedObject;  // the weapon's model
  Ref<SimGUIFunctions> guiFunctions;
  bool isRange = true;

  void Wake() override;
  void FirstFrame() override { Start(Finish()); }

  void InitAttachments();  // the range's weapon calls this itself
  void InitCamouflage(const std::string& camoToApply);
  bool RestoreTrainingMultipliers();

 private:
  void LoadForSimulator();
  void AddInterfaceCamera();
  void HoldOwnParts();
  void TagPoints();
  void MoveToRangeSlide(const Ref<SceneObject>& point, std::string& path);
  Ref<SceneObject> FindPoint(const std::string& name, bool isAttachPoint) const;

  Routine Finish();
  void CheckCustomHelpers();

  bool IsOwned(const StoreItem& item) const;
  void MountOwnPart(const std::string& name);
  void FitMount(const std::string& storedName, const std::string& rail);
  void MountNativeStock(const std::string& storedName);
  void MountAttachment(const std::string& storedName, const std::string& point);
  void RestoreCamouflage(const std::string& storedName);
  void ApplyBonuses();
  void RaiseIronSights();

  Ref<SceneObject> objectsToParent_;
  // As the configuration had them, since mounting writes it anew.
  std::vector<std::string> attachmentPoint_, attachmentToAdd_;
};
