/*
 * Keeps one index into tutorialEvents, stored with the player as tutorialStage. A poll asks the
 * present step whether its moment has come, a start runs it, and an end completes it, moves the
 * index on and polls the next step at once. An index equal to the number of steps means that the
 * tutorial has ended, so PresentStep is asked for only after that has been ruled out.
 */
#include "tutorials/TutorialHandler.h"

#include "catalogue/EventRules.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponTables.h"
#include "economy/Equipping.h"
#include "economy/Unlocking.h"
#include "engine/object/Operations.h"
#include "profile/Books.h"
#include "profile/Player.h"
#include "state/ActiveEquipment.h"
#include "state/DebugMode.h"
#include "state/RangePack.h"

namespace {

// The lessons would have led to them. One is a gift, and not for sale.
void GivePistols() {
  const auto player = Player::Instance();
  for (const Row<Weapon>& pistol : {WeaponTables::weapon_M1911, WeaponTables::weapon_M9}) {
    if (player->IsProductOwned(pistol->productID, std::nullopt)) continue;
    player->AddPurcahsedProduct({false, 0, pistol->productID});
    Unlocking::UnlockProductID(pistol->weaponID, pistol->productID);
  }
  if (!ActiveEquipment::ACTIVEWEAPON) Equipping::EquipWeapon(WeaponTables::weapon_M9);
}

}  // namespace

void TutorialHandler::Init() {
  DebugLog("Initialising TutorialHandler");
  // A negative stage counts as 0, since PresentStep casts the index to size_t and at() would
  // throw.
  tutorialEventIndex = std::max(Player::Instance()->tutorialStage, 0);
  if (debugSkipAtStartup) {
    // Has to be asked before the index jumps to the end, or no tutorial would seem to be cut short
    // here.
    if (!IsTutorialEnded())
      EventRules::RememberPack(RangePack::Default);  // where the lessons would have been
    tutorialEventIndex = Steps();
    SaveTutorialStatus();
    GivePistols();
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
  // Complete still sees its own index. The new one must reach the player before Player::Save.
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
  const Books change;
  // Lets the present step end properly before the rest are passed over: of 10 steps at index 3,
  // step 3 completes, 4 is polled, and the index becomes 10.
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
