#include "upgrades/UpgradeFitting.h"

#include "attachments/SimGUIFunctions.h"
#include "catalogue/UpgradeAttachment.h"
#include "device/AudioHandler.h"
#include "economy/Equipping.h"
#include "engine/audio/Sound.h"
#include "engine/resources/Resources.h"
#include "menu/SimulatorLaunch.h"
#include "profile/Achievements.h"
#include "upgrades/TrainingPopup.h"
#include "upgrades/UpgradeLists.h"

namespace {

// One that the player has taken off comes back for what is bought.
void PutBackMount(Direction side, SimGUIFunctions& points) {
  if (points.SearchForRailDirection(side, false)) return;
  const auto mount = UpgradeLists::SpareMount(side);
  if (!mount) return;
  points.UpgradeChosen(mount);
  Menu<UpgradeLists>()->FindRails();
}

// A free one, before something else has to come off. What is held or stood on never goes on top for that.
bool SelectRailForAccessory(AttachmentType type, SimGUIFunctions& points) {
  PutBackMount(Direction::Down, points);
  if (!points.TestForRailPoint()) PutBackMount(Direction::Up, points);
  const bool isFree = points.FindFirstAvailableRail();
  if (isFree && !(RailSearch::HangsBelow(type) && points.GetActiveRailDirection() == Direction::Up))
    return true;
  return points.SelectRailForAccessory();
}

bool SelectPointFor(AttachmentType type, SimGUIFunctions& points) {
  switch (type) {
    case AttachmentType::Suppressor:
      return points.SearchForRailDirection(Direction::Barrel, true);
    case AttachmentType::Stock:
      return points.SearchForRailDirection(Direction::Stock, true);
    case AttachmentType::Magazine:
      return points.SearchForRailDirection(Direction::Magazine, true);
    default:
      if (!IsSight(type)) return SelectRailForAccessory(type, points);
      PutBackMount(Direction::Up, points);
      return points.SearchForRailDirection(Direction::Up, true);
  }
}

}  // namespace

void UpgradeFitting::FitUpgrade(Row<StoreItem> item) {
  if (const auto level = item.As<AttributeUpgrade>()) {
    FitLevel(level);
  } else if (const auto mount = item.As<UpgradeAttachment>()) {
    FitMount(mount);
  } else if (const auto attachment = item.As<Attachment>()) {
    FitAttachment(attachment);
  }
  Menu<SimulatorLaunch>()->SaveSimulatedWeapon();
  Achievements::ValidateAll();
}

void UpgradeFitting::FitLevel(Row<AttributeUpgrade> level) {
  AudioHandler::PlayUISound(Resources::Load<Sound>("Audio/TrainingSound"));
  if (level->upgradeType == UpgradeType::AmmunitionType) {
    Equipping::EquipAmmo(level);
  } else {
    ShowCertificate(*level);  // the training itself counts from the purchase on
  }
}

void UpgradeFitting::ShowCertificate(const AttributeUpgrade& level) {
  const TrainingType course = TrainingCourses::CourseOf(level.upgradeType);
  const auto certificate = Menu<TrainingPopup>();
  certificate->ShowTrainingPopup();
  certificate->HideTrainingPopupButton();
  certificate->UpdateTrainingProgressBars();
  certificate->LockInactiveTrainingBars(course);
  certificate->SetTrainingBarSelected(course);
  certificate->HideActiveTrainingButton(course);
  certificate->AnimateActiveTrainingBar(course);
  certificate->Start(certificate->CertificateDismissDelay());
}

void UpgradeFitting::FitMount(Row<UpgradeAttachment> mount) {
  AudioHandler::PlayUISound(AudioHandler::aUIAddUpgradePoint);
  const auto lists = Menu<UpgradeLists>();
  const bool isForGrips = mount == lists->foreUpgrade && mount != lists->scopeUpgrade;
  const auto points = UpgradeLists::WeaponPoints();
  points->GetCompatibleUpgradesForDirection(isForGrips ? Direction::Down
                                                       : Direction::Up);  // selects its place
  points->UpgradeChosen(mount);
  lists->FindRails();
}

void UpgradeFitting::FitAttachment(Row<Attachment> attachment) {
  const auto points = UpgradeLists::WeaponPoints();
  if (!SelectPointFor(attachment->attachmentType, *points)) return;  // it is owned, and waits for a rail
  AudioHandler::PlayUISound(AudioHandler::aUISimAttach);
  points->AttachmentChosen(attachment);
}
