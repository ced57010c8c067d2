/*
 * Passes the qualified name of the called method to NotBuilt, whichever step of an attachment's
 * life is asked for. The flags that two of the methods take are ignored, and no member is read or
 * written here, so no call prepares anything for another.
 */
#include "attachments/Attachment_BaseLogic.h"

#include <cstdlib>

#include "engine/Log.h"
#include "engine/object/Operations.h"

void Attachment_BaseLogic::Init() { NotBuilt("Attachment_BaseLogic::Init"); }

void Attachment_BaseLogic::RebootAttachment() { NotBuilt("Attachment_BaseLogic::RebootAttachment"); }

void Attachment_BaseLogic::KillAttachment() { NotBuilt("Attachment_BaseLogic::KillAttachment"); }

void Attachment_BaseLogic::OnPositionChange() { NotBuilt("Attachment_BaseLogic::OnPositionChange"); }

void Attachment_BaseLogic::OnDeploy() { NotBuilt("Attachment_BaseLogic::OnDeploy"); }

void Attachment_BaseLogic::CompareAttachmentState(bool) {
  NotBuilt("Attachment_BaseLogic::CompareAttachmentState");
}

void Attachment_BaseLogic::EnableSimTriggers(bool) { NotBuilt("Attachment_BaseLogic::EnableSimTriggers"); }

void Attachment_BaseLogic::GetAttachmentMarker() { NotBuilt("Attachment_BaseLogic::GetAttachmentMarker"); }

void Attachment_BaseLogic::CacheGrenadeLaunchers() {
  NotBuilt("Attachment_BaseLogic::CacheGrenadeLaunchers");
}

void Attachment_BaseLogic::DeactiveChildColliders() {
  NotBuilt("Attachment_BaseLogic::DeactiveChildColliders");
}

// Just these two are listed as operations; renaming either method means changing this list as
// well.
OPERATIONS(Attachment_BaseLogic, EnableSimTriggers, KillAttachment)
