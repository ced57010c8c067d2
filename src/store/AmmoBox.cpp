#include "store/AmmoBox.h"

#include "engine/Log.h"

void AmmoBox::ShowAmmoBoxUI(Vector3 spawnPos, Vector3 spawnGap, Ref<SceneObject> newParent) {
  NotBuilt("MenuInterface::ShowAmmoBoxUI");
}

void AmmoBox::BeginAmmoTimer() { NotBuilt("MenuInterface::BeginAmmoTimer"); }

void AmmoBox::CloseAmmoBoxWarning() { NotBuilt("MenuInterface::CloseAmmoBoxWarning"); }
