#include "store/AmmoBox.h"

#include "engine/Log.h"
#include "engine/object/Operations.h"

void AmmoBox::ShowAmmoBoxUI(Vector3, Vector3, Ref<SceneObject>) { NotBuilt("MenuInterface::ShowAmmoBoxUI"); }

void AmmoBox::BeginAmmoTimer() { NotBuilt("MenuInterface::BeginAmmoTimer"); }

void AmmoBox::CloseAmmoBoxWarning() { NotBuilt("MenuInterface::CloseAmmoBoxWarning"); }

OPERATIONS(AmmoBox, CloseAmmoBoxWarning)
