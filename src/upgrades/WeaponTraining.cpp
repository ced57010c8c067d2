/*
 * Shows the training certificate and sells the levels of its courses. CreateTrainingList opens the
 * certificate, TrainingSelected offers a level through ItemPurchase, and TrainingClosed brings
 * prices, bars and the saved configuration up to date. The chosen course is remembered between the
 * last two so that its bar can be selected again.
 */
#include "upgrades/WeaponTraining.h"

#include "engine/platform/StoredSettings.h"
#include "screens/popups/DialoguePopups.h"
#include "state/Characters.h"
#include "upgrades/ItemChoice.h"
#include "upgrades/ItemPurchase.h"
#include "upgrades/TrainingPopup.h"
#include "upgrades/UpgradeLists.h"

namespace {

void AnnounceMastery() {
  constexpr std::string_view Told = "UserUnlockedMastery";
  // The long explanation is given once; the stored key makes later announcements short.
  const bool isFirst = !StoredSettings::Has(Told);
  if (isFirst) StoredSettings::SetInt(Told, 1);
  Menu<DialoguePopups>()->ShowDialoguePopup(
      {.name = Characters::MECHANICNAME,
       .text =
           isFirst
               ? "Mastery Training has been unlocked!\n Mastery Training gives you an additional bonus to "
                 "each weapon stat."
               : "Mastery Training has been unlocked!",
       .title = "MASTERY TRAINING",
       .instruction = "Weapon Mastery Training",
       .first = {"OKAY"},
       .image = "mechanic"});
}

}  // namespace

void WeaponTraining::CreateTrainingList() {
  attachManager->SetIndicatorDisplay(false);
  const auto certificate = Menu<TrainingPopup>();
  // If the certificate is already open, its button and delegates are left as they are and only the
  // progress is refreshed.
  if (!certificate->GetTrainingPopupActive()) {
    certificate->ShowTrainingPopup();
    certificate->ShowTrainingPopupButton();
    certificate->SetTrainingBarDelegates(GameMode::Simulator);
  }
  ShowProgress();
}

void WeaponTraining::ShowProgress() {
  const auto certificate = Menu<TrainingPopup>();
  UpgradeLists::RecalculatePrices();
  certificate->UpdateTrainingProgressBars();
  if (!TrainingPopup::TestIfCertificateComplete()) return;
  certificate->DisplayTrainingCollider(true);
  certificate->DeselectTrainingBars();
}

// A complete course offers its last level again.
void WeaponTraining::TrainingSelected(TrainingType type) {
  selectedTraining_ = type;
  Click();
  Menu<TrainingPopup>()->SetTrainingBarSelected(type);
  const auto next = TrainingCourses::NextLevel(type);
  const auto& levels = TrainingCourses::LevelsOf(type)->upgrades;
  // NextLevel gives none for a complete course. With 5 levels the prompt then gets the one at
  // index 4, so a course must have at least one level.
  As<ItemPurchase>()->BringInPurchasePrompt(next ? next : levels[levels.Length() - 1]);
}

// Also handles a declined purchase: only the announcement depends on isBought. The level must be
// an AttributeUpgrade, because its type is read without a test.
void WeaponTraining::TrainingClosed(Row<StoreItem> level, bool isBought) {
  const TrainingType course = TrainingCourses::CourseOf(level.As<AttributeUpgrade>()->upgradeType);
  // Mastery levels are left out, or buying one would announce the unlocking again while the test
  // still holds.
  const bool opensMastery =
      course != TrainingType::Mastery && TrainingPopup::TestIfMasteryTrainingAvailable();
  if (isBought && opensMastery) AnnounceMastery();
  ShowProgress();
  // ShowProgress deselects the bars of a complete certificate, so the selection is restored only
  // for an incomplete one.
  if (!TrainingPopup::TestIfCertificateComplete()) {
    Menu<TrainingPopup>()->SetTrainingBarSelected(selectedTraining_);
  }
  // Marked as changed before SaveChanges, so that the save finds something to write.
  attachManager->didChangeConfig = true;
  As<ItemChoice>()->SaveChanges();
}
