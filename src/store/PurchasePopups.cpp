#include "store/PurchasePopups.h"

#include "engine/Log.h"

void PurchasePopups::BeginDialoguePurchase(Ref<Control>) { NotBuilt("MenuInterface::BeginDialoguePurchase"); }

void PurchasePopups::DismissAttachPurch() { NotBuilt("MenuInterface::DismissAttachPurch"); }

void PurchasePopups::HideSimGunPurchase() { NotBuilt("MenuInterface::HideSimGunPurchase"); }

void PurchasePopups::PurchaseConfirmationClose() { NotBuilt("MenuInterface::PurchaseConfirmationClose"); }

void PurchasePopups::InviteFriendCancel() { NotBuilt("MenuInterface::InviteFriendCancel"); }
