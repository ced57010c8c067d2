/*
 * Shows an attachment or upgrade on the selected point without really mounting it. Each preview
 * clears the last one, hides what is mounted, sets previewAttachment and lets the ordinary
 * mounting code build the model, after which a routine makes its colour pulse.
 * CleanupAttachmentPreview takes the model away and shows again what hidden_ and previewUpgrade_
 * have recorded.
 */
#include "attachments/mounting/Previews.h"

#include "attachments/items/Attachment_BaseLogic.h"
#include "attachments/mounting/Mounting.h"
#include "attachments/mounting/RailMounts.h"
#include "attachments/paint/OwnMaterials.h"
#include "engine/object/World.h"
#include "engine/time/Time.h"
#include "state/DebugMode.h"

void Previews::HideMounted(const Indicator& point) {
  if (!point.attachedObject) return;
  point.attachedObject->SetActive(false);
  hidden_.push_back(point.attachedObject);
}

void Previews::PreviewAttachment(Row<Attachment> attachmentToPreview) {
  CleanupAttachmentPreview();
  const auto point = SelectedAttachPoint();
  if (!point) return;
  const bool isTaken = !As<Mounting>()->CheckIfRailFree();
  HideMounted(*point);
  if (activeAttachPointIndex == Magazine) ShowNativeMagazine(-1);
  if (activeAttachPointIndex == Stock) {
    if (isTaken) Log::Info(" nativeStock active state is {}", nativeStockActive ? "True" : "False");
    if (nativeStockRoot) nativeStockRoot->SetActive(false);
  }
  // Both are set before AddAttachment, which reads them: the flag sends the model to previewItem
  // and keeps the point, the configuration and the ratings unchanged.
  previewAttachment = true;
  requestedAttachment = attachmentToPreview;
  As<Mounting>()->AddAttachment();
  Start(SetPreviewMaterial());
}

void Previews::PreviewUpgrade(Row<UpgradeAttachment> upgradeToPreview) {
  CleanupAttachmentPreview();
  // The point is remembered until the cleanup, which then restores this one even if another has
  // been selected meanwhile.
  previewUpgrade_ = SelectedUpgradePoint();
  if (!previewUpgrade_) return;
  HideMounted(*previewUpgrade_);
  for (const auto& rail : previewUpgrade_->attachIndicators) {
    HideMounted(*rail);
    rail->DisableIndicator();
  }
  RailMounts::ShowOwnMesh(*previewUpgrade_, nullptr);
  previewAttachment = true;
  As<RailMounts>()->AddUpgrade(upgradeToPreview);
  Start(SetPreviewMaterial());
}

void Previews::RemoveAttachmentPreview() {
  if (!previewItem) return;
  Log::Info(" True that Preview Item being Removed ");
  previewItem->Get<Attachment_BaseLogic>()->KillAttachment();
  Destroy(std::exchange(previewItem, nullptr));
}

void Previews::CleanupAttachmentPreview() {
  RemoveAttachmentPreview();
  DebugLog("Cleaning up attachment preview!");
  // Without a preview there is nothing to restore, so a second call stops here.
  if (!std::exchange(previewAttachment, false)) return;
  if (!hidden_.empty()) DebugLog("Resetting attachment visibility");
  for (const auto& mounted : std::exchange(hidden_, {})) {
    if (mounted) mounted->SetActive(true);
  }
  ShowNativeParts();
  if (const auto point = std::exchange(previewUpgrade_, nullptr)) {
    RailMounts::ShowOwnMesh(*point, point->attachment);
    for (const auto& rail : point->attachIndicators) {
      rail->ResetIndicator();
      rail->ShowUnselected();
    }
  }
}

// Its green glows and fades for as long as it is shown. The dot of a sight shines as ever.
Routine Previews::SetPreviewMaterial() {
  const auto shown = previewItem;
  Log::Info(" do we have a preview item? {}", shown ? shown->Name() : "");
  if (!shown) co_return;
  Log::Info("preview item is {}", shown->Name());
  const auto isSolid = [](const SceneObject&, const Material& each) { return each.shader != "Additive"; };
  const auto materials = TakeOwnMaterials(shown, isSolid);
  if (materials.empty()) co_return;
  // The first material's colour is given to them all, so the solid parts pulse alike.
  Colour colour = materials.front()->colour;
  while (shown) {
    // PingPong runs between 0 and 0.8, so green moves from 0.7 up to 0.8 * 0.3 + 0.7 = 0.94 and
    // back.
    colour.g = PingPong(Time::now * 3 * 0.3f, 0.8f) * 0.3f + 0.7f;
    for (const auto& material : materials) material->colour = colour;
    co_await NextFrame();
  }
}
