// Finds and selects a weapon's points by what they take, and says what can be changed on the weapon.
#pragma once

#include "attachments/mounting/WeaponPoints.h"

struct AttributeUpgrade;

class RailSearch : public virtual WeaponPoints {
 public:
  bool SearchForRailDirection(Direction dir, bool setOnFind);
  void SetFirstRailOfType(AttachmentConnectionType type);
  bool FindFirstAvailableRail();  // with nothing on it
  void ForceSelectWarsawPoint();
  void SetDefaultRail();
  std::vector<Row<UpgradeAttachment>> GetCompatibleUpgradesForDirection(Direction searchDirection);
  std::vector<Row<UpgradeAttachment>> GetUpgradesForCurrentPoint() const;
  void SetRailOwnership();
  bool CheckBasicOwnership(int index) const;
  bool CheckUpgradeOwnership(Direction railDirection) const;
  bool IsActiveRailOwned() const;
  Row<AttributeUpgrade> GetActiveUpgradeAttribute() const;
  std::vector<std::string> GenerateCategoryArray() const;
  bool TestForRailPoint() const;
  bool CanWeaponAttachRail() const;
  bool CheckForNative(AttachmentConnectionType type) const;
  // Every rail takes every sight and accessory; the other points take what is made for them.
  bool Takes(AttachmentConnectionType point, AttachmentType type) const;

 private:
  AttachPoint RailFacing(Direction side) const;  // the first one
};
