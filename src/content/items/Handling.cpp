#include "content/items/Handling.h"

#include "content/armoury/TouchBox.h"

namespace {

Ref<SceneObject> AddBox(const Ref<SceneObject>& carrier, std::string_view name, const Bounds& bounds) {
  const auto touched = TouchBox::Add(carrier, name, bounds);
  touched->Retag("AttachmentCollider");
  return touched;
}

bool IsStock(Handled handled) { return handled >= Handled::AsSlidingStock; }

}  // namespace

void Handling::Add(const Ref<SceneObject>& carrier, Handled handled, const Model::Built& built) {
  const Measures measures(built);
  if (handled == Handled::AsLauncher) {
    AddBox(carrier, "C_AttachmentBarrel", measures.Of("Z_Slide"));
    AddBox(carrier, "C_AttachmentTrigger", measures.Of("Trigger"));
  } else if (handled != Handled::NotAtAll) {
    AddBox(carrier, IsStock(handled) ? "C_AttachmentStock" : "C_Attachment", measures.Whole());
  }
  if (const Bounds beam = measures.Of("Beam"); !beam.IsEmpty()) AddBox(carrier, "C_AttachmentTorch", beam);
}
