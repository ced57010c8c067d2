// Puts attachments on the selected point and takes them off again, and keeps the weapon's configuration and
// ratings in step.
#pragma once

#include "attachments/mounting/WeaponPoints.h"

class Mounting : public virtual WeaponPoints {
 public:
  void AttachmentChosen(Row<Attachment> attachment);
  void UpgradeChosen(Row<UpgradeAttachment> upgrade);
  void SetRequestedAttachment(Row<Attachment> attachment) { requestedAttachment = attachment; }
  void HandleAttachment();
  bool CheckIfAttachmentMatchesRail() const;
  bool CheckIfRailFree() const;
  void AddAttachment();
  void AdjustBarrelLength();
  static std::string GetAttachmentPath(AttachmentConnectionType type);
  void RemoveAttachment();
  void KillAttachment(AttachPoint point);
  void RemoveActiveScope(Row<Attachment> removed);  // another one in use stays
  void SetupScopeAttachment(Row<Attachment> selectedScope, bool scopeRail);
  void InitialiseScopeLens(Ref<SceneObject> scopeObject, const std::string& nameOfItem);
  void CheckAttachmentAchievements();
  bool CheckForSwap() override;
  void SetAttachmentState(bool deployed);
  void DeployStock();  // that was just mounted, as the player had left it
  static bool CheckIfAttachmentIsDepolyed(const WeaponConfig::Text& objectName);

  // The player's sight, launcher and light. A sight counts only on top of the weapon.
  void TakeIntoUse(Row<Attachment> attachment, bool isOnTop, bool isMainSight);
  void TakeOutOfUse(Row<Attachment> attachment, bool isOnTop);

 private:
  void ShowNativePart();
  void Place(const Ref<SceneObject>& item, const AttachmentIndicator& point) const;
  int NativeLevelOf(Row<Attachment> magazine) const;
  int BarrelLevelOf(Row<Attachment> barrel) const;
  void FollowBarrel(const BarrelExtension& shown, Ref<SceneObject> previousEnd);
};
