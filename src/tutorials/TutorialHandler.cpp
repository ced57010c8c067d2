#include "tutorials/TutorialHandler.h"

#include "catalogue/Weapon.h"
#include "catalogue/WeaponTables.h"
#include "economy/Ownership.h"
#include "engine/Log.h"
#include "engine/object/Operations.h"
#include "profile/Player.h"
#include "state/DebugMode.h"
#include "state/Equipping.h"

namespace {

// The lessons would have led to it.
void GivePistol() {
  const auto player = Player::Instance();
  const Row<Weapon> pistol = WeaponTables::weapon_M9;
  if (player->IsProductOwned(pistol->productID, std::nullopt)) return;
  player->AddPurcahsedProduct({false, 0, pistol->productID});
  Ownership::UnlockProductID(pistol->weaponID, pistol->productID);
  Equipping::EquipWeapon(pistol);
}

}  // namespace

void TutorialHandler::Init() {
  DebugLog("Initialising TutorialHandler");
  tutorialEventIndex = std::max(Player::Instance()->tutorialStage, 0);
  if (debugSkipAtStartup) {
    tutorialEventIndex = Steps();
    SaveTutorialStatus();
    GivePistol();
  }
  isInit = true;
}

bool TutorialHandler::CheckActivation() {
  if (!isInit) Init();
  return !IsTutorialEnded() && PresentStep()->CheckForActivation();
}

void TutorialHandler::StartTutorial() {
  if (!isInit) Init();
  if (!IsTutorialEnded()) PresentStep()->Run();
}

void TutorialHandler::EndTutorialEvent() {
  if (!isInit || IsTutorialEnded()) return;
  PresentStep()->Complete();
  ++tutorialEventIndex;
  SaveTutorialStatus();
  Player::Save();
  CheckActivation();  // which may end the next one too
}

bool TutorialHandler::IsTutorialActive() const {
  return isInit && !IsTutorialEnded() && PresentStep()->GetIsActive();
}

bool TutorialHandler::IsTutorialActiveAtIndex(int atIndex) const {
  return IsTutorialActive() && atIndex == tutorialEventIndex;
}

void TutorialHandler::SkipTutorial() {
  if (!isInit) return;
  EndTutorialEvent();
  tutorialEventIndex = Steps();
  SaveTutorialStatus();
}

void TutorialHandler::SaveTutorialStatus() { Player::Instance()->tutorialStage = tutorialEventIndex; }

bool TutorialHandler::IsTutorialEnded() const { return tutorialEventIndex >= Steps(); }

bool TutorialHandler::IsAlliedTutorialActive() const {
  return tutorialEventIndex >= alliedTutorialStartPoint && tutorialEventIndex <= Steps();
}

OPERATIONS(TutorialHandler, SkipTutorial)
