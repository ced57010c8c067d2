#include "store/PurchasePopups.h"

#include "engine/Log.h"
#include "engine/object/Operations.h"

void PurchasePopups::BeginDialoguePurchase(Ref<Control>) { NotBuilt("MenuInterface::BeginDialoguePurchase"); }

void PurchasePopups::DismissAttachPurch() { NotBuilt("MenuInterface::DismissAttachPurch"); }

void PurchasePopups::ShowSimGunPurchase(Row<StoreItem>) { NotBuilt("MenuInterface::ShowSimGunPurchase"); }

void PurchasePopups::HideSimGunPurchase() { NotBuilt("MenuInterface::HideSimGunPurchase"); }

void PurchasePopups::ItemPurchaseRequested(Ref<Control>) { NotBuilt("MenuInterface::ItemPurchaseRequested"); }

void PurchasePopups::PurchaseConfirmationClose() { NotBuilt("MenuInterface::PurchaseConfirmationClose"); }

void PurchasePopups::InviteFriendCancel() { NotBuilt("MenuInterface::InviteFriendCancel"); }

OPERATIONS(PurchasePopups, DismissAttachPurch, HideSimGunPurchase, InviteFriendCancel)
