/*
 * Mounts attachments on the selected point and removes them. AttachmentChosen stores the wanted
 * row in requestedAttachment, and HandleAttachment checks its connection type, clears a taken
 * point and calls AddAttachment, or changes the weapon's own barrel instead. These steps share the
 * selected index, the connection type and the previewAttachment flag, so the point must be
 * selected first. A real mounting goes on to update the fittings, the configuration and the
 * ratings, which RemoveAttachment takes back; a preview stops once the model is shown.
 */
#include "attachments/mounting/Mounting.h"

#include "attachments/items/Attachment_BaseLogic.h"
#include "attachments/mounting/IndicatorLogic.h"
#include "attachments/mounting/PointIndicators.h"
#include "attachments/mounting/PointSelection.h"
#include "attachments/mounting/RailMounts.h"
#include "attachments/paint/AttachmentPaint.h"
#include "catalogue/AttachmentTables.h"
#include "catalogue/CatalogueLookups.h"
#include "catalogue/UpgradeAttachment.h"
#include "catalogue/Weapon.h"
#include "device/QualityHandler.h"
#include "economy/WeaponRatings.h"
#include "engine/Text.h"
#include "engine/object/EnumeratorName.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "profile/Achievements.h"
#include "profile/StorageManager.h"
#include "simulator/view/SimCameraControls.h"
#include "state/ActiveEquipment.h"
#include "state/DebugMode.h"
#include "state/GameFlow.h"

namespace {

using Kind = AttachmentConnectionType;
using Tables = AttachmentTables;
using Equipment = ActiveEquipment;

// Types without a case here, launchers and flashlights among them, go on a rail.
Kind KindNeededBy(AttachmentType type) {
  switch (type) {
    case AttachmentType::Suppressor:
    case AttachmentType::Barrel:
      return Kind::Barrel;
    case AttachmentType::Stock:
      return Kind::Stock;
    case AttachmentType::Magazine:
      return Kind::Magazine;
    default:
      return Kind::Picatinny;
  }
}

bool FacesUp(const AttachmentIndicator& point) {
  return PointSelection::GetRailDirection(point.attachPoint) == Direction::Up;
}

// Of that type, or with such a thing built in.
Row<Attachment> FindMounted(const WeaponPoints& points, AttachmentType type) {
  const auto counts = [&](const Row<Attachment>& item) {
    return item && CatalogueLookups::DoesAttachmentContainType(item, type);
  };
  // Items mounted on a point are searched before those built into upgrades, so a separate
  // flashlight is preferred to one embedded in a mount.
  for (const auto& point : points.attachIndicators) {
    if (point && counts(point->attachment)) return point->attachment;
  }
  for (const auto& point : points.upgradeIndicators) {
    if (point && point->attachment && counts(point->attachment->embeddedAttachment))
      return point->attachment->embeddedAttachment;
  }
  return nullptr;
}

}  // namespace

// ---- Choosing

void Mounting::AttachmentChosen(Row<Attachment> attachment) {
  Log::Info(" Attachment Chosen with type {}", EnumeratorName(attachment->attachmentType));
  // The notApplicable row stands for taking off what is mounted, so requestedAttachment is left as
  // it was.
  if (attachment->attachmentType == AttachmentType::notApplicable) return RemoveAttachment();
  SetRequestedAttachment(attachment);
  HandleAttachment();
}

void Mounting::UpgradeChosen(Row<UpgradeAttachment> upgrade) {
  if (upgrade->upgradeType == UpgradeType::notApplicable) return As<RailMounts>()->RemoveUpgrade();
  As<RailMounts>()->AddUpgrade(upgrade);
}

bool Mounting::CheckIfAttachmentMatchesRail() const {
  const AttachmentType type = requestedAttachment->attachmentType;
  // Native passes whatever the active connection type is.
  return type == AttachmentType::Native || KindNeededBy(type) == activeAttachmentConnectionType;
}

// The weapon's own magazine and stock are not kept in attachedObject, so their flags are asked as
// well: a stock point without an object is still taken while nativeStockActive is set. With no
// point selected the answer is false.
bool Mounting::CheckIfRailFree() const {
  const auto point = SelectedAttachPoint();
  if (!point || point->attachedObject) return false;
  if (activeAttachPointIndex == Magazine) return !nativeMagazineActive;
  return activeAttachPointIndex != Stock || !nativeStockActive;
}

// ---- Mounting

void Mounting::HandleAttachment() {
  if (!SelectedAttachPoint()) return DebugLog("No attach point is selected");
  if (!CheckIfAttachmentMatchesRail()) return;
  // A native-level row on the barrel point changes the weapon's own barrel. What is mounted there
  // stays on, so this way skips the check for a free point and the removal.
  if (activeAttachPointIndex == Barrel && requestedAttachment->IsNativeLevel()) {
    AdjustBarrelLength();
  } else {
    if (!CheckIfRailFree()) {
      DebugLog(" Swapping Attachments");
      // Set before RemoveAttachment, because that clears the flag again when the weapon's own
      // magazine is what comes off. In the other cases it stays set for CheckForSwap.
      attachmentRemoved = true;
      RemoveAttachment();
    }
    AddAttachment();
  }
  if (GameFlow::CURRENTGAMEMODE == GameMode::Simulator) CheckAttachmentAchievements();
}

// The result is a prefix that AddAttachment completes with the short name, so a barrel item named
// X is loaded from pRail/A_B_X.
std::string Mounting::GetAttachmentPath(AttachmentConnectionType type) {
  switch (type) {
    case Kind::Picatinny:
      return "pRail/A_P_";
    case Kind::Barrel:
      return "pRail/A_B_";
    case Kind::Stock:
      return "pRail/A_S_";
    case Kind::Magazine:
      return "pRail/A_M_";
    default:
      return "";
  }
}

void Mounting::AddAttachment() {
  const Row<Attachment> wanted = requestedAttachment;
  const std::string& name = wanted->shortNameOfItem;
  const auto point = SelectedAttachPoint();
  DebugLog("Attaching : {} to {}", name, point ? point->attachPoint->Name() : "nothing");
  if (!point) return;
  if (name == "Native") return ShowNativePart();
  const auto carrier = Resources::LoadTemplate(GetAttachmentPath(activeAttachmentConnectionType) + name);
  // Nothing has been changed up to here, so without a template the point stays as AddAttachment
  // found it: empty, if HandleAttachment has just cleared it.
  if (!carrier) return;

  const auto item = Instantiate(carrier, weaponModel);
  // A preview is kept apart from the point, which goes on naming what is really mounted.
  // RemoveAttachmentPreview can then destroy the preview alone.
  if (previewAttachment) {
    previewItem = item;
  } else {
    point->attachedObject = item;
    point->attachName = name;
  }
  Place(item, *point);
  const auto logic = item->Get<Attachment_BaseLogic>();
  logic->previewOnly = previewAttachment;
  logic->attachedItem = wanted;
  logic->Init();
  // Comes after attachedObject is filled, because the marks choose their empty or occupied look by
  // it.
  if (!previewAttachment) As<PointIndicators>()->SetIndicatorDisplay(true);
  if (IsSight(wanted->attachmentType)) InitialiseScopeLens(item, logic->attachmentToLoad);
  // A native-level magazine changes the weapon's own magazine besides the item placed here. A
  // preview shows the new level but leaves the flag and activeMagazineLevel as they were.
  if (activeAttachPointIndex == Magazine && wanted->IsNativeLevel()) {
    const int level = NativeLevelOf(wanted);
    ShowNativeMagazine(level);
    if (!previewAttachment) nativeMagazineActive = true, activeMagazineLevel = level;
  }
  // What follows is lasting state, which a preview must not touch.
  if (previewAttachment) return;

  if (const auto quality = QualityHandler::GetInstance()) quality->UpdateSpecificCubemap(item);
  As<AttachmentPaint>()->HandleAttachmentShaderPreference(item);
  // A point with Scope in its name is the main sight's rail, where a new sight takes first place
  // over one already in use.
  const bool isOnScopeRail = Contains(point->attachPoint->Name(), "Scope");
  TakeIntoUse(wanted, FacesUp(*point), isOnScopeRail);
  Config().SetAttachment(activeAttachPointIndex, name);
  point->attachment = wanted;
  // The None row is recorded on the point and in the configuration but takes no part in the
  // ratings.
  if (wanted == Tables::attachment_None) return;
  WeaponRatings::AddToAttachmentArray(wanted);
  WeaponRatings::RecalculateStatsFromArrays(Equipment::ACTIVEWEAPON->weaponID);
}

void Mounting::Place(const Ref<SceneObject>& item, const AttachmentIndicator& point) const {
  const auto& place = point.attachPoint;
  // The parent comes first because the local turns below are measured from it. Barrel items get a
  // quarter turn about y, and magazines none. In the default case the item moves to a child of the
  // point named A_ plus the short name, if there is one, and otherwise stays at the point itself.
  item->SetParent(place);
  item->SetPosition(place->Position());
  switch (activeAttachmentConnectionType) {
    case Kind::Picatinny:
      return item->SetRotation(place->Rotation());
    case Kind::Barrel:
      return item->SetLocalAngles({0, 90, 0});
    case Kind::Magazine:
      return item->SetLocalRotation(NoTurn);
    default:
      if (const auto marker = place->Find("A_" + requestedAttachment->shortNameOfItem))
        item->SetPosition(marker->Position());
  }
}

// A preview only makes the part visible; the flags that mark it as mounted change in a real
// mounting alone. At points other than the magazine and the stock nothing happens.
void Mounting::ShowNativePart() {
  if (activeAttachPointIndex == Magazine) {
    ShowNativeMagazine(0);
    if (previewAttachment) return;
    nativeMagazineActive = true;
    activeMagazineLevel = 0;
    const auto camera = useSimControls ? object->Get<SimCameraControls>() : nullptr;
    if (!camera || magazineOverride) return;
    camera->RecomputeBounds();
    camera->Start(camera->ApplyNewCentre());
  } else if (activeAttachPointIndex == Stock && nativeStockRoot) {
    nativeStockRoot->SetActive(true);
    if (previewAttachment) return;
    nativeStockActive = true;
    nativeStockRoot->Get<Attachment_BaseLogic>()->RebootAttachment();
    As<AttachmentPaint>()->HandleAttachmentShaderPreference(nativeStockRoot);
  }
}

// Level 0 is the plain native magazine. With fewer than two levels there is nothing to change
// between, so NativeMag10 gives 2 on a weapon with several levels but 0 on a weapon with one.
int Mounting::NativeLevelOf(Row<Attachment> magazine) const {
  if (nativeMagazineLevels.size() < 2) return 0;
  return magazine == Tables::attachment_NativeMag8    ? 1
         : magazine == Tables::attachment_NativeMag10 ? 2
         : magazine == Tables::attachment_NativeMag14 ? 3
                                                      : 0;
}

// ---- The weapon's own barrels

int Mounting::BarrelLevelOf(Row<Attachment> barrel) const {
  // A row that is none of the three extensions gives the current level, which AdjustBarrelLength
  // takes as no change.
  return barrel == Tables::attachment_BarrelExtension1   ? 0
         : barrel == Tables::attachment_BarrelExtension2 ? 1
         : barrel == Tables::attachment_BarrelExtension3 ? 2
                                                         : activeBarrelLevel;
}

void Mounting::AdjustBarrelLength() {
  const int level = BarrelLevelOf(requestedAttachment);
  const int levels = static_cast<int>(barrelExtensions.size());
  // Levels count from 0, so a weapon with two barrels accepts 0 and 1 and ignores
  // BarrelExtension3, whose level is 2.
  if (levels < 2 || level == activeBarrelLevel || level >= levels) return;
  const BarrelExtension& shown = barrelExtensions[static_cast<size_t>(level)];
  // The position is read before anything moves and set from this value at the end. The item then
  // shifts by the change in length just once, even if one of the moved objects carries it along.
  const auto mounted = SelectedAttachPoint()->attachedObject;
  const Vector3 place = mounted ? mounted->Position() : Zero;
  // Measured against the offset now in use, so it must be taken before that is overwritten. Going
  // from 0.10 to 0.25 moves the mounted item by 0.15, and going back moves it by -0.15, so
  // repeated changes do not add up.
  const float longer = shown.barrelOffset.z - barrelExtensionOffset.z;
  barrelExtensionOffset = shown.barrelOffset;
  const auto muzzle = Find("PS_Muzzle");
  if (muzzle && shown.endMarker) {
    muzzle->SetPosition(WithZ(muzzle->Position(), shown.endMarker->Position().z));
  }
  shown.root->SetActive(true);
  Ref<SceneObject> previousEnd;
  // A negative level means that no barrel is showing, so there is none to hide and previousEnd
  // stays empty.
  if (activeBarrelLevel >= 0) {
    const BarrelExtension& previous = barrelExtensions[static_cast<size_t>(activeBarrelLevel)];
    previous.root->SetActive(false);
    previousEnd = previous.endMarker;
  }
  activeBarrelLevel = level;
  if (useSimControls) FollowBarrel(shown, previousEnd);
  if (mounted) mounted->SetPosition(WithZ(place, place.z + longer));
}

// Carries a change of barrel over to the configuration, the point and the camera. The mark must
// follow the new root, since the old one has just been hidden, and the old end marker leaves the
// camera's listing before the new one enters it.
void Mounting::FollowBarrel(const BarrelExtension& shown, Ref<SceneObject> previousEnd) {
  if (configBarrelRef) Config().SetOwnPart(*configBarrelRef, requestedAttachment->shortNameOfItem);
  const auto point = SelectedAttachPoint();
  if (point->indRoot) point->indRoot->Get<IndicatorLogic>()->myPos = shown.root;
  const auto& place = barrelAttachmentTransform;
  place->SetPosition(WithZ(place->Position(), shown.root->Position().z));
  const auto camera = object->Get<SimCameraControls>();
  if (!camera) return;
  if (previousEnd) camera->UpdateMarkerListing(previousEnd, false);
  if (!shown.endMarker) return;
  camera->UpdateMarkerListing(shown.endMarker, true);
  camera->UpdateMarkerPosition(shown.endMarker);
}

// ---- Removing

void Mounting::RemoveAttachment() {
  const auto point = SelectedAttachPoint();
  if (!point) return;
  // The weapon's own part and a mounted item are taken off separately, since a native-level
  // magazine has both. That is why the method goes on after hiding the own part.
  if (activeAttachPointIndex == Magazine && nativeMagazineActive) {
    nativeMagazineActive = attachmentRemoved = false;
    ShowNativeMagazine(-1);
  }
  if (activeAttachPointIndex == Stock && nativeStockActive) {
    nativeStockActive = false;
    if (nativeStockRoot) {
      nativeStockRoot->SetActive(false);
      nativeStockRoot->Get<Attachment_BaseLogic>()->KillAttachment();
    }
  }
  if (!point->attachedObject) return;
  // The row is copied because KillAttachment clears it from the point. TakeOutOfUse has to come
  // after that, or its search for a replacement could find the very item being removed.
  const auto removed = point->attachment;
  KillAttachment(point);
  if (removed) TakeOutOfUse(removed, FacesUp(*point));
}

// The point must hold an object, which RemoveAttachment checks beforehand. The rating bonus is
// taken back first, while the point still knows its row.
void Mounting::KillAttachment(AttachPoint point) {
  if (point->attachment) {
    WeaponRatings::RemoveAttachmentBonus(point->attachment, Equipment::ACTIVEWEAPON->weaponID);
  }
  const auto item = std::exchange(point->attachedObject, nullptr);
  // The item's components hear of the removal while the item still exists.
  item->Broadcast("KillAttachment", false);
  As<AttachmentPaint>()->RemoveCamoItem(item);
  Destroy(item);
  point->attachment = nullptr;
  point->attachName.clear();
  // The fields are cleared by now, so the mark shows the empty look.
  As<PointIndicators>()->SetIndicatorDisplay(true);
  // The configuration slot is the point's place in attachIndicators. It is searched for because
  // the point passed in need not be the selected one.
  const auto index = std::ranges::find(attachIndicators, point) - attachIndicators.begin();
  Config().SetAttachment(static_cast<int>(index), "");
}

// Reading the flag clears it, so one swap is reported once.
bool Mounting::CheckForSwap() { return std::exchange(attachmentRemoved, false); }

// ---- What is in use

void Mounting::TakeIntoUse(Row<Attachment> attachment, bool isOnTop, bool isMainSight) {
  using L = CatalogueLookups;
  // SetupScopeAttachment stores the sight through Equipment::Fit, so FITTINGS may be copied only
  // afterwards. An earlier copy would put the old sights back at the last line.
  if (isOnTop && IsSight(attachment->attachmentType)) SetupScopeAttachment(attachment, isMainSight);
  Fittings fitted = Equipment::FITTINGS;
  if (L::DoesAttachmentContainType(attachment, AttachmentType::Launcher)) fitted.launcher = attachment;
  if (L::DoesAttachmentContainType(attachment, AttachmentType::Flashlight)) fitted.flashlight = attachment;
  Equipment::Fit(fitted);
}

void Mounting::TakeOutOfUse(Row<Attachment> removed, bool isOnTop) {
  if (isOnTop && IsSight(removed->attachmentType)) RemoveActiveScope(removed);
  Fittings fitted = Equipment::FITTINGS;
  // Another mounted launcher takes over, or none if the search finds nothing; the same goes for
  // the flashlight.
  if (fitted.launcher == removed) fitted.launcher = FindMounted(*this, AttachmentType::Launcher);
  if (fitted.flashlight == removed) fitted.flashlight = FindMounted(*this, AttachmentType::Flashlight);
  Equipment::Fit(fitted);
}

void Mounting::SetupScopeAttachment(Row<Attachment> selectedScope, bool scopeRail) {
  Fittings fitted = Equipment::FITTINGS;
  // With A in use, a sight B on an ordinary rail becomes the secondary one, while B on the scope
  // rail becomes the main sight and A moves to second place. With none in use B becomes the main
  // sight on either rail.
  if (fitted.scope && !scopeRail) {
    fitted.secondaryScope = selectedScope;
  } else {
    if (fitted.scope) fitted.secondaryScope = fitted.scope;
    fitted.scope = selectedScope;
  }
  Equipment::Fit(fitted);
}

void Mounting::RemoveActiveScope(Row<Attachment> removed) {
  Fittings fitted = Equipment::FITTINGS;
  // The secondary sight moves up: with A and B in use, removing A leaves B as the main sight and
  // no secondary one.
  if (fitted.scope == removed) {
    fitted.scope = std::exchange(fitted.secondaryScope, nullptr);
  } else {
    if (fitted.secondaryScope == removed) fitted.secondaryScope = nullptr;
  }
  Equipment::Fit(fitted);
}

// The simulator looks through glass, the range through its own picture of the sight.
void Mounting::InitialiseScopeLens(Ref<SceneObject> scopeObject, const std::string& nameOfItem) {
  const auto model = scopeObject->Find(nameOfItem);
  if (!model) return;
  for (const auto& part : model->AllBelow()) {
    if (part->Name() == (useSimControls ? "M_Lens_Range" : "M_Lens")) part->SetActive(false);
  }
}

void Mounting::CheckAttachmentAchievements() {
  // The achievement is for a sight on a point that faces down.
  const bool isBelow = As<PointSelection>()->GetActiveRailDirection() == Direction::Down;
  if (IsSight(requestedAttachment->attachmentType) && isBelow) Achievements::ForceUnlock("force_underscope");
}

// ---- Folded and unfolded

void Mounting::SetAttachmentState(bool deployed) {
  // A leading exclamation mark means deployed. Old marks are erased first, so marking twice does
  // not double them: !X stays !X when deployed and becomes X when folded.
  const auto marked = [&](std::string name) {
    std::erase(name, '!');
    return deployed ? "!" + name : name;
  };
  // The weapon's own stock has no object on the point, so its state goes into nativeStock and not
  // into the point's slot.
  if (activeAttachPointIndex == Stock && nativeStockActive && nativeStockRoot) {
    if (const auto& config = StorageManager::weaponConfig) {
      config->nativeStock = marked(nativeStockRoot->Name());
    }
    return;
  }
  const auto point = SelectedAttachPoint();
  if (!point || !point->attachedObject) return;
  point->attachName = marked(point->attachName);
  Config().SetAttachment(activeAttachPointIndex, point->attachName);
}

void Mounting::DeployStock() {
  const auto point = SelectedAttachPoint();
  if (activeAttachPointIndex != Stock || !point || !point->attachedObject) return;
  point->attachedObject->Get<Attachment_BaseLogic>()->CompareAttachmentState(true);
  SetAttachmentState(true);
}

// A name that is absent counts as folded.
bool Mounting::CheckIfAttachmentIsDepolyed(const WeaponConfig::Text& objectName) {
  return objectName && objectName->starts_with('!');
}
