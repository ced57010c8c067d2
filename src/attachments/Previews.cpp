/*
 * Passes each preview method's qualified name to NotBuilt, without reading an argument or changing
 * the preview state that the class holds.
 */
#include "attachments/Previews.h"

#include <cstdlib>

#include "engine/Log.h"

void Previews::PreviewAttachment(Row<Attachment>) { NotBuilt("Previews::PreviewAttachment"); }

void Previews::PreviewUpgrade(Row<UpgradeAttachment>) { NotBuilt("Previews::PreviewUpgrade"); }

void Previews::RemoveAttachmentPreview() { NotBuilt("Previews::RemoveAttachmentPreview"); }

void Previews::CleanupAttachmentPreview() { NotBuilt("Previews::CleanupAttachmentPreview"); }

void Previews::CachePreviewItem() { NotBuilt("Previews::CachePreviewItem"); }

void Previews::SetActiveAttachmentVisibility(bool) { NotBuilt("Previews::SetActiveAttachmentVisibility"); }

void Previews::CleanupUpgradePreview() { NotBuilt("Previews::CleanupUpgradePreview"); }

// The co_return is what makes this body a coroutine, so no Routine has to be returned by hand.
Routine Previews::SetPreviewMaterial() {
  NotBuilt("Previews::SetPreviewMaterial");
  co_return;
}
