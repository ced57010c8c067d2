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

// Below or beside the weapon, whatever is there; the rail on top is for sights.
bool SelectRailForAccessory(SimGUIFunctions& points) {
  for (const Direction side : {Direction::Down, Direction::Right, Direction::Left}) {
    if (points.SearchForRailDirection(side, true)) return true;
  }
  if (!points.FindFirstAvailableRail()) points.SetFirstRailOfType(AttachmentConnectionType::Picatinny);
  return points.TestForRailPoint();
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
      return IsSight(type) ? points.SearchForRailDirection(Direction::Up, true)
                           : SelectRailForAccessory(points);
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

Row<Attachment> UpgradeFitting::ReplacedBy(const Attachment& attachment) {
  const auto points = UpgradeLists::WeaponPoints();
  return SelectPointFor(attachment.attachmentType, *points) ? points->GetAttachmentOnRail() : nullptr;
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
