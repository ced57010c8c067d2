// Mounts on a weapon's upgrade points, which bring rails and sometimes a sight of their own.
// What fits on which rail says RailSearch.
#pragma once

#include "attachments/mounting/WeaponPoints.h"

class RailMounts : public virtual WeaponPoints {
 public:
  void AddUpgrade(Row<UpgradeAttachment> upgrade);
  void AddUpgrade(const std::string& nameOfUpgrade);
  void AddNewIndicators(Array<std::string> railNames, Ref<SceneObject> upgradeObject);
  void RemoveUpgrade();
  void RemoveFromCachedArrays(const std::vector<std::string>& railNames);
  static bool DoesUpgradeDisableMesh(const UpgradeIndicator& point, Row<UpgradeAttachment> upgrade);
  // The weapon's own part at the point, unless a mount replaces it.
  static void ShowOwnMesh(const UpgradeIndicator& point, Row<UpgradeAttachment> mount);

 private:
  void AddRail(const Ref<SceneObject>& rail, UpgradeIndicator& mountPoint);
  void RemoveRail(int index);
};
