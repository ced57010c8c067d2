#include "store/AmmoBox.h"

#include "engine/Log.h"
#include "profile/Player.h"
#include "engine/object/Operations.h"

void AmmoBox::ShowAmmoBoxUI(Vector3, Vector3, Ref<SceneObject>) { NotBuilt("MenuInterface::ShowAmmoBoxUI"); }

void AmmoBox::BeginAmmoTimer() { NotBuilt("MenuInterface::BeginAmmoTimer"); }

void AmmoBox::CloseAmmoBoxWarning() { NotBuilt("MenuInterface::CloseAmmoBoxWarning"); }

OPERATIONS(AmmoBox, CloseAmmoBoxWarning)

void AmmoBox::ShowAmmoBoxWarning() { NotBuilt("MenuInterface::ShowAmmoBoxWarning"); }

bool AmmoBox::AddAmmoBoxCount() {
  if (Player::AmmunitionTokens() >= Player::AMMO_BOX_MAXIMUM) return false;
  ++Player::AmmunitionTokens();
  return true;
}

void AmmoBox::RemoveAmmoBoxCount() {
  if (Player::AmmunitionTokens() > 0) --Player::AmmunitionTokens();
}
