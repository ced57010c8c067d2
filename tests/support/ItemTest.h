// A test of what a finger does to an item that is mounted on the weapon.
#pragma once

#include "attachments/items/Attachment_BaseLogic.h"
#include "support/SimulatorTest.h"

class ItemTest : public SimulatorTest {
 protected:
  ItemTest() {
    Build();
    carrier = NewObject("Carrier", marks);
    item = carrier->Add<Attachment_BaseLogic>();
    item->attachmentConnectionType = AttachmentConnectionType::Stock;
    item->attachmentToLoad = "Item";
    item->loadMesh = false;  // it has its model already
    mesh = NewObject("Item", carrier);
    mesh->Add<Animation>();
    touched = NewObject("C_AttachmentStock", carrier);
    touched->Retag("AttachmentCollider");
    touched->Add<BoxCollider>();
  }

  void Mount() {
    item->Init();
    Frames(3);
  }
  void Remove() {
    carrier->Broadcast("KillAttachment", false);
    Destroy(carrier);
    Frames(2);
  }

  // A clip that lifts a part of the model by 0.1.
  void AddClipFor(const Ref<SceneObject>& part, const std::string& clip, float seconds = 0.1f) {
    const std::string path = part->PathName().substr(mesh->PathName().size() + 1);
    mesh->Get<Animation>()->Add(Shared<Clip>::Make(
        Clip{.name = clip,
             .length = seconds,
             .parts = {{.path = path, .positions = {{0, Zero}, {seconds, Vector3(0, 0.1f, 0)}}}}}));
  }
  static bool IsLifted(const Ref<SceneObject>& part) { return part->LocalPosition().y == 0.1f; }

  Ref<SceneObject> carrier, mesh, touched;
  Ref<Attachment_BaseLogic> item;
};
