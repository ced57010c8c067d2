/*
 * Keeps the player's count of ammunition between 0 and the box's maximum, and makes the cost of an
 * event flash on the event map. The count belongs to Player, so nothing about it is held here.
 */
#include "store/AmmoBox.h"

#include "engine/Log.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "profile/Player.h"
#include "shell/AutoFlash.h"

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
  // With nothing left the call passes silently, unlike adding to a full box, which returns false.
  if (Player::AmmunitionTokens() > 0) --Player::AmmunitionTokens();
}

void AmmoBox::FlashEntryAmmo(bool isFlash) {
  // While the event map isn't in the scene there is no holder, and the call does nothing.
  const auto holder = Find("MapViewPrefab(Clone)/MapView_Event/Event_Ammo_Holder");
  if (!holder) return;
  const auto token = holder->Get<Control>()->layers.at(0)->layers.at(0)->object;
  if (isFlash) {
    token->Add<AutoListButtonFlash>();
  } else {
    Destroy(token->Get<AutoListButtonFlash>());
  }
}
