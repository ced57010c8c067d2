/*
 * Puts a mount on the selected upgrade point or takes it off, keeping scene, indicators, ratings
 * and configuration in step. AddUpgrade instantiates the mount's template and, unless it is a
 * preview, records it at the point, takes a built-in attachment into use and hands its rails to
 * AddNewIndicators. Those rails join the weapon's attach points, and RemoveUpgrade later finds
 * them by name and drops them through RemoveFromCachedArrays. The methods act on
 * activeUpgradePointIndex, so the point has to be selected first.
 */
#include "attachments/mounting/RailMounts.h"

#include "attachments/items/Attachment_BaseLogic.h"
#include "attachments/mounting/Mounting.h"
#include "attachments/mounting/PointIndicators.h"
#include "attachments/mounting/PointSelection.h"
#include "attachments/paint/AttachmentPaint.h"
#include "catalogue/AttachmentTables.h"
#include "catalogue/CatalogueLookups.h"
#include "catalogue/Weapon.h"
#include "device/QualityHandler.h"
#include "economy/WeaponRatings.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "state/ActiveEquipment.h"
#include "state/DebugMode.h"

namespace {

// What is built into a mount, or none.
Row<Attachment> BuiltInto(const UpgradeAttachment& mount) {
  // The table marks "none" with a row of its own, which becomes null here so that callers need
  // just one test.
  const Row<Attachment> built = mount.embeddedAttachment;
  return built == AttachmentTables::attachment_None ? nullptr : built;
}

// A side mount takes its position from the point's warsawMount, other mounts from a child named
// after the item: "X" looks for "A_X". Without a marker the mount sits at the attach point's
// origin.
void Place(const Ref<SceneObject>& mount, const UpgradeIndicator& point, const UpgradeAttachment& item) {
  const bool isSideMount = item.upgradeType == UpgradeType::WarsawAttachment;
  const auto marker = isSideMount ? point.warsawMount : point.attachPoint->Find("A_" + item.shortNameOfItem);
  mount->SetParent(point.attachPoint);
  mount->SetLocalPosition(marker ? marker->LocalPosition() : Zero);
  if (!isSideMount) mount->SetLocalRotation(marker ? marker->LocalRotation() : NoTurn);
}

}  // namespace

// A point without a mesh of its own gives false, so callers need not check for one.
bool RailMounts::DoesUpgradeDisableMesh(const UpgradeIndicator& point, Row<UpgradeAttachment> upgrade) {
  return point.attachedMesh && std::ranges::count(point.meshSwapUpgrades, upgrade) > 0;
}

void RailMounts::ShowOwnMesh(const UpgradeIndicator& point, Row<UpgradeAttachment> mount) {
  if (point.attachedMesh) point.attachedMesh->SetActive(!DoesUpgradeDisableMesh(point, mount));
}

// ---- Fitting

void RailMounts::AddUpgrade(const std::string& nameOfUpgrade) {
  // A name that the catalogue doesn't know changes nothing.
  if (const auto upgrade = CatalogueLookups::FetchUpgrade(nameOfUpgrade)) AddUpgrade(upgrade);
}

// The upgrade must not be null. The own mesh is already switched for a preview too, while the
// point's record, the ratings and the configuration change further down, for a real mount.
void RailMounts::AddUpgrade(Row<UpgradeAttachment> upgrade) {
  const auto point = SelectedUpgradePoint();
  if (!point) return;
  // A preview leaves the fitted mount recorded at the point; a real one clears it first, with its
  // rails and bonus.
  if (!previewAttachment && point->attachment) RemoveUpgrade();
  const std::string& name = upgrade->shortNameOfItem;
  const auto carrier = Resources::LoadTemplate("pRail/A_U_" + name);
  if (!carrier) return;
  ShowOwnMesh(*point, upgrade);

  const auto mount = Instantiate(carrier, weaponModel);
  Place(mount, *point, *upgrade);
  const auto logic = mount->Get<Attachment_BaseLogic>();
  // Set before Init, so that it can already tell a preview and its item.
  logic->previewOnly = previewAttachment;
  logic->attachedItem = upgrade;
  logic->Init();
  const Row<Attachment> built = BuiltInto(*upgrade);
  if (built && IsSight(built->attachmentType))
    As<Mounting>()->InitialiseScopeLens(mount, logic->attachmentToLoad);
  // A preview ends here and is held in previewItem alone.
  if (previewAttachment) {
    previewItem = mount;
    return;
  }

  point->attachName = name;
  point->attachedObject = mount;
  point->attachment = upgrade;
  if (built) {
    As<Mounting>()->TakeIntoUse(built, true, true);
    WeaponRatings::AddToAttachmentArray(built);
    WeaponRatings::RecalculateStatsFromArrays(ActiveEquipment::ACTIVEWEAPON->weaponID);
  }
  // The rails are looked up beneath the mount, so this has to follow its creation.
  if (upgrade->numberOfRails > 0) AddNewIndicators(upgrade->railNames, mount);
  if (const auto quality = QualityHandler::GetInstance()) quality->UpdateSpecificCubemap(mount);
  As<AttachmentPaint>()->HandleAttachmentShaderPreference(mount);
  Config().SetMount(activeUpgradePointIndex, name);
  As<PointIndicators>()->SetIndicatorDisplay(true);
}

// A mesh "M" and a rail "R" are looked up as "M/R"; a rail that the model lacks is skipped.
void RailMounts::AddNewIndicators(Array<std::string> railNames, Ref<SceneObject> upgradeObject) {
  const auto mountPoint = SelectedUpgradePoint();
  if (!railNames || !mountPoint) return;
  const std::string mesh = upgradeObject->Get<Attachment_BaseLogic>()->attachmentToLoad;
  mountPoint->attachIndicators.clear();
  for (const std::string& name : railNames) {
    DebugLog("adding {}", name);
    if (const auto rail = upgradeObject->Find(mesh + "/" + name)) AddRail(rail, *mountPoint);
  }
}

void RailMounts::AddRail(const Ref<SceneObject>& rail, UpgradeIndicator& mountPoint) {
  constexpr float Smallest = 0.13f;
  rail->Retag("PRail");
  // Adding the point's name tells apart the rails of equal mounts: "Rail1" on a point "Top"
  // becomes "Rail1Top". Removal goes by this name.
  rail->Rename(rail->Name() + mountPoint.attachPoint->Name());
  // No longer a child of the mount, so destroying the mount leaves the rail to RemoveRail.
  rail->SetParent(weaponModel);
  const auto point = std::make_shared<AttachmentIndicator>();
  point->attachPoint = rail;
  point->pointUnlocked = true;
  if (useSimControls) {
    // Dividing by the rail's scale evens out its size: with radius 0.13 and object scale 1, a rail
    // scaled 0.5 gets 0.26, while one scaled 2 gets 0.065, which is raised to 0.13.
    const float radius = colliderRadius * initialColliderObjectScale / rail->LocalScale().x;
    As<PointIndicators>()->AddIndicator(*point, "Rail", std::max(Smallest, radius), colliderOffset);
  }
  // The list and the configuration grow together, so that an index means the same point in both.
  attachIndicators.push_back(point);
  mountPoint.attachIndicators.push_back(point);
  Config().AddPoint(rail->Name());
}

// ---- Removing

void RailMounts::RemoveUpgrade() {
  const auto point = SelectedUpgradePoint();
  if (!point || !point->attachment) return;
  const auto built = BuiltInto(*point->attachment);
  if (built) WeaponRatings::RemoveAttachmentBonus(built, ActiveEquipment::ACTIVEWEAPON->weaponID);
  const auto mount = std::exchange(point->attachedObject, nullptr);
  mount->Get<Attachment_BaseLogic>()->KillAttachment();
  // Has to come before Destroy, as the painted entry is found by the object.
  As<AttachmentPaint>()->RemoveCamoItem(mount);
  Destroy(mount);
  point->attachment = nullptr;
  point->attachName.clear();
  if (built) As<Mounting>()->TakeOutOfUse(built, true);
  As<PointIndicators>()->SetIndicatorDisplay(true);
  Config().SetMount(activeUpgradePointIndex, "");
  // With no mount to replace it, the weapon's own part shows again.
  ShowOwnMesh(*point, nullptr);

  std::vector<std::string> rails;
  for (const auto& rail : std::exchange(point->attachIndicators, {})) {
    rails.push_back(rail->attachPoint->Name());
  }
  RemoveFromCachedArrays(rails);
}

// Runs from the end, so that erasing a rail doesn't shift those still to be visited. It stops at
// FirstRail, which keeps the stock, barrel and magazine places.
void RailMounts::RemoveFromCachedArrays(const std::vector<std::string>& railNames) {
  const auto selected = SelectedAttachPoint();
  for (int i = static_cast<int>(attachIndicators.size()) - 1; i >= FirstRail; --i) {
    const auto point = AttachPointAt(i);
    if (point && std::ranges::count(railNames, point->attachPoint->Name()) > 0) RemoveRail(i);
  }
  // Indices move when rails go, so the selection is found again by its pointer: with 5 selected
  // and rail 3 removed it becomes 4. A removed selection gives -1.
  const auto stillThere = std::ranges::find(attachIndicators, selected);
  const bool isSelected = selected && stillThere != attachIndicators.end();
  activeAttachPointIndex = isSelected ? static_cast<int>(stillThere - attachIndicators.begin()) : -1;
}

// The index must name an existing point.
void RailMounts::RemoveRail(int index) {
  const auto point = AttachPointAt(index);
  if (point->attachedObject) {
    // Direction and attachment are read first, while the rail still exists and the point still
    // names what it carries.
    const bool isOnTop = PointSelection::GetRailDirection(point->attachPoint) == Direction::Up;
    const auto removed = point->attachment;
    As<Mounting>()->KillAttachment(point);
    if (removed) As<Mounting>()->TakeOutOfUse(removed, isOnTop);
  }
  Destroy(point->indRoot);
  Destroy(point->attachPoint);
  attachIndicators.erase(attachIndicators.begin() + index);
  Config().RemovePoint(index);
}
