/*
 * Chooses what stands beside the current event, a lent weapon, a competitor or no card, and fills
 * it in. CheckLoanedWeapon makes the choice, and each outcome passes through SetLoan, so that the
 * loan and the event's requirements are settled together with the card. SelectLoanedWeapon flips
 * the same state later, when the player declines or accepts.
 */
#include "events/LoanPanel.h"

#include <ranges>

#include "catalogue/Competitors.h"
#include "catalogue/EventLoans.h"
#include "catalogue/Ladders.h"
#include "catalogue/Medals.h"
#include "catalogue/Weapon.h"
#include "device/AudioHandler.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "events/EventRequirements.h"

namespace {

constexpr const char* Panel = "MapView_LoanedWeapon";
constexpr const char* Accept = "MapView_LoanedWeapon/LoanedWeapon_Accept";
constexpr const char* Frame = "MapView_LoanedWeapon/LoanedWeapon_Icon_Background_White";
constexpr const char* Competition = "MapView_LoanedWeapon/Loaned_Competition";
constexpr float PictureDepth = -0.022f;

}  // namespace

// The order of the tests counts: a Daily event that has already been passed falls through to the
// competition test and then to hiding the card. With a progress of 2, the events at index 2 and
// above lend a weapon, those at 0 and 1 don't.
void LoanPanel::CheckLoanedWeapon() {
  const std::string& ladder = currentLadder->ladderName;
  const int progress = Ladders::LADDERPROGRESS[currentLadder->ladderPack][currentLadder->ladderNumber];
  if (ladder == "Marksman" && currentEventIndex == 0) return ShowLoanedWeapon(false);
  // Whoever has passed an event plays it again with his own weapon.
  if (ladder == "Daily" && progress <= currentEventIndex) return ShowLoanedWeapon(true);
  if (EventRules::isCompetitionRange()) return ShowCompetitor();
  HideLoanedWeapon();
}

void LoanPanel::ShowLoanedWeapon(bool canBeDeclined) {
  EventLoans::InitLoanedWeapons(currentLadder->ladderName, currentLadder->ladderPack);
  Show(Panel, true);
  Show(Competition, false);
  Show(Accept, canBeDeclined);
  const Row<Weapon> loan = EventLoans::GetLoanedWeapon();
  Write("MapView_LoanedWeapon/Loaned_Text", "LOANED WEAPON");
  Write("MapView_LoanedWeapon/Loaned_Name", loan->nameOfItem);
  ShowPicture(
      Resources::LoadTemplate("Icons/MapView/LoanedWeaponIcons/LoanedWeapon-" + loan->shortNameOfItem),
      Part(Panel), Part(Frame)->LocalPosition());
  // The card starts with the loan taken, also where the button is hidden and the player has no
  // choice. A loan that was declined is thus taken again when the card is next filled.
  TakeLoan(true);
}

void LoanPanel::SelectLoanedWeapon() {
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
  TakeLoan(!EventLoans::isUsingLoanedWeapon);
}

// What the event asks for depends on it.
void LoanPanel::SetLoan(bool isTaken) {
  EventLoans::UseLoan(isTaken);
  As<EventRequirements>()->GetItemRequirements();
}

void LoanPanel::TakeLoan(bool isTaken) {
  SetLoan(isTaken);
  Write("MapView_LoanedWeapon/LoanedWeapon_Accept/Accept_Text", isTaken ? "DECLINE" : "ACCEPT");
  Show(Frame, isTaken);
}

void LoanPanel::ShowCompetitor() {
  // Ends a loan that the event shown before may have left in use.
  SetLoan(false);
  Show(Panel, true);
  Show(Competition, true);
  Show(Accept, false);
  Show(Frame, false);
  Write("MapView_LoanedWeapon/Loaned_Text", "COMPETITOR");
  const std::string& competitor = Competitors::GetCompetitionCharacter(currentEventIndex);
  Write("MapView_Event/Event_Name",
        Competitors::GetCharacterName(Competitors::GetCharacterIndex(competitor)));
  ShowPicture(Competitors::GetCharacterObject(competitor),
              Part("MapView_LoanedWeapon/Loaned_Competition/Competition_Portraits"), Zero);
  const auto pack = static_cast<size_t>(currentLadder->ladderPack);
  const int result = Competitors::competitionResults[pack].at(static_cast<size_t>(currentEventIndex));
  // Shifted by one because the first name stands for no picture and the loop drops it. A result of
  // 0 asks for Names[1]; a result of -1 wraps round to Names[0], which matches none of those
  // visited, and so all medals are hidden. A higher result than there are names makes at() throw.
  const std::string_view asked = Medals::Names.at(static_cast<size_t>(result) + 1);
  for (const std::string_view medal : Medals::Names | std::views::drop(1)) {
    Show(fmt::format("{}/Competition_Result/Event_Result_{}", Competition, medal), medal == asked);
  }
}

// In place of the last one.
void LoanPanel::ShowPicture(Ref<SceneObject> original, const Ref<SceneObject>& parent, Vector3 place) {
  // The member is emptied before the new picture is made, so it doesn't refer to the destroyed one
  // in the meantime.
  Destroy(std::exchange(picture_, nullptr));
  picture_ = Instantiate(original, parent);
  // Only x and y come from the caller; the depth is the same for weapons and competitors.
  if (picture_) picture_->SetLocalPosition(WithZ(place, PictureDepth));
}

void LoanPanel::HideLoanedWeapon() {
  // Hiding the card also gives the weapon back, or the requirements would still count a loan that
  // the player can't see.
  SetLoan(false);
  Show(Panel, false);
}
