/*
 * Shows the certificate panel and runs the four bars on it. Each showing builds new bars from a
 * template; they outlast the dismissal and go at EndTrainingPopup or the next showing. In between
 * the array holds nulls, so the methods that use the bars test them first. Progress, prices and
 * the lock on mastery are read from TrainingCourses by UpdateTrainingProgressBars. A tap on a bar
 * goes through its delegate, either to the workshop's purchase or to the modification screen.
 */
#include "upgrades/TrainingPopup.h"

#include "catalogue/CatalogueLookups.h"
#include "catalogue/WeaponTables.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "menu/Ribbons.h"
#include "profile/Achievements.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"
#include "state/TutorialFlags.h"
#include "upgrades/UpgradeLessons.h"
#include "upgrades/UpgradeModeManager.h"
#include "upgrades/UpgradePurchases.h"

namespace {

constexpr float FillTime = 0.75f;  // of the level that was bought

struct Course {
  const char* name;
  int price;  // until the real one is known
  bool isLocked;
};
// Indexed by the value of TrainingType, as tupStats and tupStatPositions are, so the order here
// has to follow the enum.
constexpr std::array<Course, TrainingCourses::All.size()> Courses = {
    {{"RELOAD", 175, false}, {"HANDLING", 980, false}, {"ACCURACY", 4700, false}, {"MASTERY", 8000, true}}};

// The course is ignored: whichever bar was tapped, the item on show is bought.
void BuyShownItem(TrainingType) { Menu<UpgradePurchases>()->buyWithCashSU(); }

// Looked up at each use, because it hangs on the ribbon selected at that moment. It is null when
// no ribbon is selected, and the callers then do nothing.
Ref<UpgradeModeManager> ModificationScreen() {
  const Ref<SceneObject> ribbon = Menu<Ribbons>()->currentSelectionRibbon;
  return ribbon ? ribbon->Get<UpgradeModeManager>() : nullptr;
}

}  // namespace

void TrainingPopup::ShowTrainingPopup(bool isShown) {
  // Off whether the popup comes or goes; CertificateDismissDelay puts it back once the popup is
  // up.
  DisplayTrainingCollider(false);
  if (!isShown) {
    trainingPopup->Dismiss();
    trainingAnimatingBackground->Dismiss();
    return;
  }
  trainingPopup->BringIn();
  trainingAnimatingBackground->BringIn();

  // Without a weapon in use the ID is -1, which leaves the name blank and never reaches the table.
  const int weapon = ActiveEquipment::ACTIVEWEAPON ? CatalogueLookups::GetActiveWeaponID() : -1;
  tupGunName->SetText(weapon < 0 ? "" : WeaponTables::WEAPONS[weapon]->nameOfItem);
  // An earlier showing may have left the complete side on. UpdateTrainingProgressBars switches
  // over again if all courses are complete.
  tupShownComplete->SetActive(false);
  tupShownIncomplete->SetActive(true);
  CreateBars();
}

void TrainingPopup::CreateBars() {
  // Hiding the popup keeps its bars, so a second showing without EndTrainingPopup would otherwise
  // leave the old copies in the scene with nothing pointing to them.
  DestroyBars();
  const Ref<SceneObject> original = Resources::LoadTemplate("UI-Prefabs/TrainingStat");
  if (!original) return;
  for (const TrainingType course : TrainingCourses::All) {
    const auto i = static_cast<size_t>(course);
    const Ref<SceneObject> copy = Instantiate(original, tupStatPositions[i]);
    copy->SetLocalPosition(Zero);
    tupStats[i] = copy->Get<TrainingUpgradeBar>();
    tupStats[i]->SetTrainingType(course);
    // Every new bar starts at progress 0 with the workshop's action. The modification screen
    // therefore needs SetTrainingBarDelegates after each showing, not just once.
    tupStats[i]->Init(Courses[i].name, Courses[i].price, 0, Courses[i].isLocked, BuyShownItem);
  }
  Bar(TrainingType::Mastery)->SetLockedText(true);
}

void TrainingPopup::DestroyBars() {
  for (Ref<TrainingUpgradeBar>& bar : tupStats) {
    if (bar) Destroy(bar->object);
    bar = nullptr;
  }
}

void TrainingPopup::EndTrainingPopup() {
  if (TutorialFlags::CAPATUTORIAL) {
    const auto lessons = Menu<UpgradeLessons>();
    lessons->Start(lessons->EndSecondUpgradeTut());
  }
  DestroyBars();
}

// Only in the workshop does a tap lead on.
void TrainingPopup::DisplayTrainingCollider(bool display) {
  trainingPopUpCollider->SetActive(display);
  trainingPopUpCollider->Find("Hint")->SetActive(GameFlow::CURRENTGAMEMODE == GameMode::Upgrades);
}

Routine TrainingPopup::CertificateDismissDelay() {
  co_await NextFrame();
  // The popup may have been dismissed during the frame of waiting, and the collider must not come
  // back then.
  if (trainingPopup->IsIn()) DisplayTrainingCollider(true);
}

void TrainingPopup::OnCertificateColliderInput() {
  if (GameFlow::CURRENTGAMEMODE == GameMode::Upgrades) HideTrainingPopup();
}

void TrainingPopup::DismissTrainingPopUp() {
  if (const auto screen = ModificationScreen()) screen->ReturnToCategoryList();
}

void TrainingPopup::SetTrainingBarDelegates(GameMode gameMode) {
  for (const Ref<TrainingUpgradeBar>& bar : tupStats) {
    if (!bar) continue;
    if (gameMode == GameMode::Upgrades) {
      bar->SetDelegate(BuyShownItem);
    } else {
      bar->SetDelegate(
          [](TrainingType course) { Menu<TrainingPopup>()->SimPurchaseTrainingCertificate(course); });
    }
  }
}

void TrainingPopup::SimPurchaseTrainingCertificate(TrainingType trainingType) {
  if (const auto screen = ModificationScreen()) screen->TrainingSelected(trainingType);
}

void TrainingPopup::UpdateTrainingProgressBars() {
  const bool isMasteryOpen = TestIfMasteryTrainingAvailable(), isComplete = TestIfCertificateComplete();
  for (const TrainingType course : TrainingCourses::All) {
    const Ref<TrainingUpgradeBar>& bar = Bar(course);
    if (!bar) continue;
    if (course == TrainingType::Mastery) bar->SetLocked(!isMasteryOpen);
    bar->SetProgress(TrainingCourses::OwnedLevels(course));
    // A complete course has no next level. Its old price text stays, hidden because the status
    // Complete shows another control.
    if (const auto next = TrainingCourses::NextLevel(course)) bar->SetPrice(next->priceOfItem);
    if (isComplete) bar->SetCompleted(true);
  }
  if (!isComplete) return;
  tupShownComplete->SetActive(true);
  tupShownIncomplete->SetActive(false);
  Achievements::ForceUnlock("force_alltraining");
}

bool TrainingPopup::TestIfMasteryTrainingAvailable() {
  return std::ranges::all_of(TrainingCourses::All, [](TrainingType course) {
    return course == TrainingType::Mastery || TrainingCourses::IsComplete(course);
  });
}

bool TrainingPopup::TestIfCertificateComplete() {
  return std::ranges::all_of(TrainingCourses::All, TrainingCourses::IsComplete);
}

// Locks every bar but the selected one, and unlocks that. Complete bars are passed over, so they
// keep their mark. This has to come before the selection, since SetLocked drops a selection and a
// locked bar refuses one.
void TrainingPopup::LockInactiveTrainingBars(TrainingType selectedBar) {
  constexpr auto Complete = TrainingUpgradeBar::PurchaseStatus::Complete;
  for (const Ref<TrainingUpgradeBar>& bar : tupStats) {
    if (bar && bar->GetPurchaseStatus() != Complete) bar->SetLocked(bar != Bar(selectedBar));
  }
}

void TrainingPopup::SetTrainingBarSelected(TrainingType selectedBar) {
  DeselectTrainingBars();
  if (const auto& bar = Bar(selectedBar)) bar->SetSelected(true);
}

// Hides the controls beside the chunks, the price among them, through SetCompleted; the course
// itself may still have levels left.
void TrainingPopup::HideActiveTrainingButton(TrainingType selectedBar) {
  if (const auto& bar = Bar(selectedBar)) bar->SetCompleted(true);
}

void TrainingPopup::AnimateActiveTrainingBar(TrainingType selectedBar) {
  const auto& bar = Bar(selectedBar);
  if (!bar) return;
  // The bought level already counts as owned, so the bar steps back by one and fills that chunk
  // anew. With three levels owned the progress becomes 2, and the chunk at index 2 is animated.
  bar->SetProgress(bar->GetProgress() - 1);
  bar->Start(bar->PlayAnimation(FillTime));
  // Compared after the step back: with all five levels owned the progress is now 4, which equals 5
  // - 1.
  const bool isLastLevel =
      bar->GetProgress() == TrainingCourses::LevelsOf(selectedBar)->upgrades.Length() - 1;
  if (!isLastLevel) return;
  if (selectedBar == TrainingType::Mastery) {
    // This redraws the bar without its selected fill, but PlayAnimation shows the fill again at
    // each step it takes.
    DeselectTrainingBars();
  } else {
    bar->SetTrainingBarCertified();
  }
}

void TrainingPopup::DeselectTrainingBars() {
  for (const Ref<TrainingUpgradeBar>& bar : tupStats) {
    if (bar) bar->SetSelected(false);
  }
}

OPERATIONS(TrainingPopup, OnCertificateColliderInput, DismissTrainingPopUp)
