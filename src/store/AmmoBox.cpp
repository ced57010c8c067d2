#include "store/AmmoBox.h"

#include "engine/Log.h"

void AmmoBox::ShowAmmoBoxUI(Vector3, Vector3, Ref<SceneObject>) { NotBuilt("MenuInterface::ShowAmmoBoxUI"); }

void AmmoBox::BeginAmmoTimer() { NotBuilt("MenuInterface::BeginAmmoTimer"); }

void AmmoBox::CloseAmmoBoxWarning() { NotBuilt("MenuInterface::CloseAmmoBoxWarning"); }
