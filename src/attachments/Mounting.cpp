/*
 * Gives every Mounting method the same small body: it passes its own qualified name to NotBuilt
 * and uses none of its arguments, which is why the parameters have no names. Methods with a result
 * then return a value-initialised one, so a caller that gets control back reads false or an empty
 * string. No member is read or written here.
 */
#include "attachments/Mounting.h"

#include <cstdlib>

#include "engine/Log.h"

void Mounting::AttachmentChosen(Row<Attachment>) { NotBuilt("Mounting::AttachmentChosen"); }

void Mounting::UpgradeChosen(Row<UpgradeAttachment>) { NotBuilt("Mounting::UpgradeChosen"); }

void Mounting::HandleAttachment() { NotBuilt("Mounting::HandleAttachment"); }

bool Mounting::CheckIfAttachmentMatchesRail() const {
  NotBuilt("Mounting::CheckIfAttachmentMatchesRail");
  return {};
}

bool Mounting::CheckIfRailFree() const {
  NotBuilt("Mounting::CheckIfRailFree");
  return {};
}

void Mounting::AddAttachment() { NotBuilt("Mounting::AddAttachment"); }

void Mounting::AdjustBarrelLength() { NotBuilt("Mounting::AdjustBarrelLength"); }

// The braces build an empty std::string, not a null, so the result can be joined to other text as
// it is.
std::string Mounting::GetAttachmentPath(AttachmentConnectionType) {
  NotBuilt("Mounting::GetAttachmentPath");
  return {};
}

void Mounting::RemoveAttachment() { NotBuilt("Mounting::RemoveAttachment"); }

void Mounting::KillAttachment(AttachPoint) { NotBuilt("Mounting::KillAttachment"); }

void Mounting::RemoveActiveScope(Row<Attachment>) { NotBuilt("Mounting::RemoveActiveScope"); }

void Mounting::SetupScopeAttachment(Row<Attachment>, bool) { NotBuilt("Mounting::SetupScopeAttachment"); }

void Mounting::InitialiseScopeLens(Ref<SceneObject>, const std::string&) {
  NotBuilt("Mounting::InitialiseScopeLens");
}

void Mounting::CheckAttachmentAchievements() { NotBuilt("Mounting::CheckAttachmentAchievements"); }

bool Mounting::CheckForSwap() {
  NotBuilt("Mounting::CheckForSwap");
  return {};
}

void Mounting::SetAttachmentState(bool) { NotBuilt("Mounting::SetAttachmentState"); }

// WeaponInit calls this through the class name without an object, so it has to stay static. A
// false answer means that MountAttachment does not call DeployStock.
bool Mounting::CheckIfAttachmentIsDepolyed(const WeaponConfig::Text&) {
  NotBuilt("Mounting::CheckIfAttachmentIsDepolyed");
  return {};
}
