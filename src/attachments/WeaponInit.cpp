/*
 * Brings the active weapon to life from its saved configuration. Wake finds or loads the model,
 * copies the stored names, tags the points and adds SimGUIFunctions, which gathers its points by
 * those tags. In the simulator Finish then runs InitAttachments, which replays the copies through
 * guiFunctions: select a point, check that it became active, hand over the item. Training and
 * ammunition bonuses follow once everything is mounted. At the end the component destroys itself,
 * while guiFunctions stays on the object.
 */
#include "attachments/WeaponInit.h"

#include "attachments/SimulatorLink.h"
#include "attachments/items/Attachment_BaseLogic.h"
#include "attachments/paint/WeaponCamouflage.h"
#include "catalogue/CatalogueLookups.h"
#include "catalogue/Ratings.h"
#include "catalogue/UpgradeTables.h"
#include "catalogue/Weapon.h"
#include "device/QualityHandler.h"
#include "economy/WeaponRatings.h"
#include "engine/Text.h"
#include "engine/animation/Animation.h"
#include "engine/audio/SoundSource.h"
#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/resources/Resources.h"
#include "profile/StorageManager.h"
#include "profile/WeaponConfigFiles.h"
#include "screens/TabBar.h"
#include "simulator/SimManager.h"
#include "simulator/SimulatorModes.h"
#include "simulator/parts/AmmoBeltHelper.h"
#include "simulator/view/SimCameraControls.h"
#include "simulator/weapon/WeaponModels.h"
#include "state/ActiveEquipment.h"
#include "state/DebugMode.h"
#include "state/Tuning.h"

namespace {

using Equipment = ActiveEquipment;

void Report(std::string_view what, bool isThere) { Log::Info("{}{}", what, isThere ? "found" : " missing"); }

// A copy, since the list may change while it is gone through.
std::vector<std::string> TextsOf(const WeaponConfig::Texts& list) {
  std::vector<std::string> texts;
  // An unset entry becomes an empty string instead of being dropped, because names and rails are
  // paired by index.
  for (int i = 0; list && i < list.Length(); ++i) texts.push_back(list[i].value_or(""));
  return texts;
}

template <typename T>
void AddIfMissing(SceneObject& object) {
  if (!object.Get<T>()) object.Add<T>();
}

void Raise(const std::string& sight, std::string_view which) {
  // For "Z_IronSight" this looks up "Z_VerticalIronSightRoot/Z_IronSight" and then
  // "Z_IronSightUpRot". A weapon without the sight is passed over quietly; a sight without its
  // rotation is logged.
  const auto shown = Find("Z_VerticalIronSightRoot/" + sight);
  if (!shown) return;
  const auto up = Find(sight + "UpRot");
  if (!up) return Log::Warning(" No up rotation found for {}", which);
  // Just the x angle is taken from the raised pose; y and z stay those of the sight.
  shown->SetLocalAngles(WithX(shown->LocalAngles(), up->LocalAngles().x));
}

// Whatever hangs on the magazine comes out with it, but shells go into a fixed one.
std::string PathOfPoint(const std::string& name, bool isAttachPoint) {
  // For "Z_Magazine" as an attachment point, a shotgun gives "Z_Weapon/Z_Magazine" and another
  // weapon "Z_Weapon/Z_MagazineRoot/Z_Magazine". Upgrade rails pass false and follow the magazine
  // on shotguns too.
  const bool isFixed = isAttachPoint && Equipment::ACTIVEWEAPON->weaponType == WeaponType::Shotgun;
  const bool isOnMagazine = !isFixed && Contains(ToLower(name), "magazine");
  return (isOnMagazine ? "Z_Weapon/Z_MagazineRoot/" : "Z_Weapon/") + name;
}

}  // namespace

// ---- Waking

void WeaponInit::Wake() {
  Report(" storageManager ", true);
  isRange = !IsInSimulator();
  if (isRange) {
    loadedObject = object->Find("ParentPivot/Unsighted_Pivot/" + Equipment::ACTIVEWEAPON->shortNameOfItem);
  } else {
    LoadForSimulator();
  }
  HoldOwnParts();
  ChooseConfig();
  attachmentPoint_ = TextsOf(weaponConfig->railNames);
  // Copied now because InitAttachments clears the stored attachment names before it mounts them
  // again from this list.
  attachmentToAdd_ = TextsOf(weaponConfig->railAttachmentNames);
  TagPoints();
  Log::Info("WeaponInit -  GuiFunctions being added ");
  // This must come after TagPoints, since the component searches for the PRail and UpgradePoint
  // tags when it wakes.
  guiFunctions = object->Add<SimGUIFunctions>();
}

void WeaponInit::LoadForSimulator() {
  constexpr int AudioSources = 25;
  loadedObject = WeaponModels::LoadGunMesh(Equipment::ACTIVEWEAPON);
  Report(" loadedObject ", static_cast<bool>(loadedObject));
  if (const auto control = FindTagged("LocalControl")) loadedObject->SetParent(control);
  AddInterfaceCamera();
  AddIfMissing<SimManager>(*object);
  AddIfMissing<SimCameraControls>(*object);
  for (int i = 0; i < AudioSources; ++i) loadedObject->Add<SoundSource>();
  Log::Info("WeaponInit -  LinkSimAttachmentGUI handling ");
  if (const auto menu = Menu<SimulatorLink>()) menu->LinkSimAttachmentGUI();
}

// Sees what the main camera sees, but only draws what lies over the weapon.
void WeaponInit::AddInterfaceCamera() {
  // Bit 8 alone is set, a mask of 256, so this camera draws a single layer.
  constexpr Layers Interface = 1u << 8;
  // A main camera has to exist here: it becomes the parent, and its field of view and planes are
  // copied so that both views line up.
  const auto main = Camera::Main();
  Report(" guiCamera ", static_cast<bool>(main));
  const auto camera = NewObject("GUICamera", main->object)->Add<Camera>();
  camera->fieldOfView = main->fieldOfView;
  camera->nearPlane = main->nearPlane;
  camera->farPlane = main->farPlane;
  camera->depth = 1;
  camera->clear = Camera::Clear::Depth;
  camera->layers = Interface;
}

void WeaponInit::HoldOwnParts() {
  Log::Info("WeaponInit -  ObjectsToParent handling ");
  objectsToParent_ = object->Find("ObjectsToParent");
  // An existing holder is reused, so parts already under it come along. MountOwnPart later puts
  // its instances here, below Z_Weapon, where they move with the model.
  if (!objectsToParent_) objectsToParent_ = NewObject("ObjectsToParent");
  objectsToParent_->SetParent(loadedObject->Find("Z_Weapon"), false);
}

Ref<SceneObject> WeaponInit::FindPoint(const std::string& name, bool isAttachPoint) const {
  return loadedObject->Find(PathOfPoint(name, isAttachPoint));
}

void WeaponInit::TagPoints() {
  Log::Info("WeaponInit -  Attachment Point handling ");
  // Taken by reference, since MoveToRangeSlide may rewrite the entry that is later paired with an
  // attachment.
  for (std::string& name : attachmentPoint_) {
    // Names with "UPRail" are not tagged at this stage. MountAttachment looks them up later, after
    // InitAttachments has fitted the mounts.
    if (name.empty() || Contains(name, "UPRail")) continue;
    // The point is looked up before the move, while the path still describes where it hangs.
    const auto point = FindPoint(name, true);
    if (isRange && Contains(name, "Z_Slide/")) MoveToRangeSlide(point, name);
    DebugLog("Searching FOr: {}", PathOfPoint(name, true));
    DebugLog("Trying to transform find  {}", PathOfPoint(name, true));
    if (point) point->Retag("PRail");
  }
  Log::Info("WeaponInit -  Upgrade Rail handling ");
  for (const std::string& path : TextsOf(weaponConfig->upgradeRails)) {
    const auto point = path.empty() ? nullptr : loadedObject->Find("Z_Weapon/" + path);
    if (point) point->Retag("UpgradePoint");
  }
}

// The range shows another slide. The saved configuration goes on naming the weapon's own.
void WeaponInit::MoveToRangeSlide(const Ref<SceneObject>& point, std::string& path) {
  const auto slide = Find("Z_Slide_Range");
  if (!point) return Log::Warning(" No move point)_");
  Log::Warning(" Handling the range slide mounted attachment for {}", path);
  if (!slide) return Log::Warning(" No dest point)_");
  // The 8 is the length of "Z_Slide/", so "Z_Slide/Rail" becomes "Z_Slide_Range/Rail". The caller
  // has checked that the text is there, so find has a valid position.
  path.replace(path.find("Z_Slide/"), 8, "Z_Slide_Range/");
  Log::Warning(" attachment point is now {}", path);
  point->SetParent(slide);
  Log::Warning(" Transform Point handled");
}

// ---- The first frame

Routine WeaponInit::Finish() {
  if (!isRange) {
    InitAttachments();
    guiFunctions->SetIndicatorDisplay(false);
    // Cleared after InitAttachments, so that putting back the saved items does not count as a
    // change to the configuration.
    guiFunctions->didChangeConfig = false;
    if (const auto tabBar = Menu<TabBar>()) tabBar->UpdateTabBar();
    const auto control = FindTagged("LocalControl");
    if (const auto camera = control ? control->Get<SimCameraControls>() : nullptr) {
      camera->InitSimView();
      // The camera is set up first and gets two frames before its mode is applied again; prevMode
      // is read after the wait and so reflects what happened meanwhile.
      co_await NextFrame();
      co_await NextFrame();
      camera->UpdateCameraForMode(camera->prevMode);  // a list may be open by now
    }
  }
  CheckCustomHelpers();
  object->Send("InitCustom");
  // This comes last, because the steps above still use members of this component.
  Destroy(Ref<Component>(this));
}

void WeaponInit::CheckCustomHelpers() {
  DebugLog(" Checking for belt ammo");
  if (!Find("Z_BeltRoot")) return;
  DebugLog(" Belt root found, Adding belt helper ");
  object->Add<AmmoBeltHelper>();
}

// ---- Mounting

void WeaponInit::InitAttachments() {
  const Row<Weapon> weapon = Equipment::ACTIVEWEAPON;
  // What one of them lacks keeps none of the others off.
  const auto mount = [this](const auto& each) { World::Guard(*this, each); };
  // Cached upgrades are dropped before anything is mounted, so that the ratings do not start from
  // those of an earlier set.
  WeaponRatings::ResetCachedUpgrades();
  for (const std::string& part : TextsOf(weaponConfig->customComponents)) {
    if (!part.empty()) mount([&] { MountOwnPart(part); });
  }
  if (!weapon->isAlternate) InitCamouflage(weaponConfig->camouflageTexture.value_or(""));

  const auto mounts = TextsOf(weaponConfig->upgradeNames), rails = TextsOf(weaponConfig->upgradeRails);
  // Mounts go on before the attachments below, because an attachment may belong on a rail that a
  // mount brings. Names and rails pair by index, and the shorter list sets the end.
  for (size_t i = 0; i < std::min(mounts.size(), rails.size()); ++i) {
    if (!mounts[i].empty()) mount([&] { FitMount(mounts[i], rails[i]); });
  }
  const std::string stock = weaponConfig->nativeStock.value_or("");
  if (!stock.empty()) mount([&] { MountNativeStock(stock); });

  ConfigPoints points(weaponConfig);
  DebugLog(
      "Clearing Rail Attachment Name (length: {}) To be overwridden by Loaded Attachment Array (length: {})",
      points.Count(), attachmentToAdd_.size());
  // The loop below reads attachmentToAdd_, the copy made in Wake, so clearing the stored names
  // here loses nothing that is still to be mounted.
  points.ClearAttachments();
  for (size_t i = 0; i < std::min(attachmentToAdd_.size(), attachmentPoint_.size()); ++i) {
    if (attachmentToAdd_[i].empty()) continue;
    mount([&] { MountAttachment(attachmentToAdd_[i], attachmentPoint_[i]); });
  }
  ApplyBonuses();
  // Asked after mounting, because the sights are raised just when neither scope slot is filled.
  if (isRange && !Equipment::ACTIVESCOPE && !Equipment::SECONDARYSCOPE) RaiseIronSights();
}

bool WeaponInit::IsOwned(const StoreItem& item) const {
  const Row<Weapon> weapon = Equipment::ACTIVEWEAPON;
  if (playbackWeapon || loanedWeapon || weapon->isAlternate) return true;
  const auto& owned = item.itemPurchaseStatus;
  // A missing table or one too short for this owner counts as not owned: OwnerID 7 needs a length
  // of at least 8. The bounds test has to stand before the access.
  return owned && weapon->OwnerID() < owned.Length() && owned[weapon->OwnerID()] > 0;
}

void WeaponInit::MountOwnPart(const std::string& name) {
  if (Contains(name, "BarrelLevel")) {
    const auto barrel = CatalogueLookups::FetchAttachment(name);
    if (!barrel) return;
    // A barrel level is handled as an ordinary attachment. The point is chosen first, then the
    // item is requested, and HandleAttachment takes both from guiFunctions.
    guiFunctions->SetFirstRailOfType(AttachmentConnectionType::Barrel);
    guiFunctions->SetRequestedAttachment(barrel);
    return guiFunctions->HandleAttachment();
  }
  const auto part = Resources::LoadTemplate("Guns/" + Equipment::ACTIVEWEAPON->packPath + "/" + name);
  // The template must carry an Attachment_BaseLogic, as Init is called on it directly. A name
  // without a template is skipped.
  if (part) Instantiate(part, objectsToParent_)->Get<Attachment_BaseLogic>()->Init();
}

void WeaponInit::FitMount(const std::string& storedName, const std::string& rail) {
  // The stored name can carry more than the item's name, so the catalogue gets the cleaned form,
  // while RestoreCamouflage needs the stored one to read the rest.
  const std::string name = CatalogueLookups::CleanItemName(storedName);
  const auto mount = CatalogueLookups::FetchUpgrade(name);
  if (!mount) return Log::Warning(" No Attachment Found under that name {}", name);
  const auto point = IsOwned(*mount) ? FindPoint(rail, false) : nullptr;
  if (!point) return;
  guiFunctions->SetUpgradeAttachmentIndex(point);
  // If the selection did not take, another point may still be active, and the mount would end up
  // there.
  if (guiFunctions->GetActiveRail() != point) return;
  guiFunctions->AddUpgrade(mount);
  RestoreCamouflage(storedName);
}

void WeaponInit::MountNativeStock(const std::string& storedName) {
  const std::string name = CatalogueLookups::CleanItemName(storedName);
  DebugLog(" nativeStock name is {}", name);
  const auto carrier = Resources::LoadTemplate("pRail/" + name);
  if (!carrier) return;
  const auto stock = Instantiate(carrier, loadedObject->Find("Z_Weapon"));
  stock->Rename(name);
  // The stock starts under Z_Weapon and moves to A_Stock when the model has one; otherwise it
  // stays where it was made.
  if (const auto place = Find("A_Stock")) stock->SetParent(place);
  const auto logic = stock->Get<Attachment_BaseLogic>();
  logic->Init();
  if (const auto animation = stock->Get<Animation>()) {
    // Stopped before the stored state is applied, so that a clip that plays by itself does not
    // move the stock afterwards.
    animation->Stop();
    animation->playsByItself = false;
  }
  logic->CompareAttachmentState(SimGUIFunctions::CheckIfAttachmentIsDepolyed(storedName));
  DebugLog("Registering native stock");
  guiFunctions->RegisterNativeStock(stock);
  if (const auto quality = QualityHandler::GetInstance()) quality->UpdateSpecificCubemap(stock);
  guiFunctions->HandleAttachmentShaderPreference(stock);
}

void WeaponInit::MountAttachment(const std::string& storedName, const std::string& path) {
  const auto attachment = CatalogueLookups::FetchAttachment(CatalogueLookups::CleanItemName(storedName));
  if (!attachment || !IsOwned(*attachment)) return;
  const auto point = FindPoint(path, true);
  if (!point) return DebugLog("Did not find the attachment point");
  guiFunctions->SetAttachmentIndex(point);
  // The same guard as in FitMount: nothing is requested unless the wanted point is the active one.
  if (guiFunctions->GetActiveRail() != point) return;
  guiFunctions->SetRequestedAttachment(attachment);
  guiFunctions->HandleAttachment();
  // The stock can be deployed just after it is mounted, since DeployStock takes no argument and
  // works on what guiFunctions holds.
  if (SimGUIFunctions::CheckIfAttachmentIsDepolyed(storedName)) guiFunctions->DeployStock();
  RestoreCamouflage(storedName);
}

void WeaponInit::RestoreCamouflage(const std::string& storedName) {
  if (!SimGUIFunctions::CheckIfAttachmentHasCamo(storedName)) return;
  DebugLog("Need to restore camouflage for {}", CatalogueLookups::CleanItemName(storedName));
  // No item is passed, so this has to run right after mounting, while that item's point is still
  // the selected one.
  guiFunctions->SetAttachmentCamouflage(true);
}

// ---- What the player's choices and training add

void WeaponInit::ApplyBonuses() {
  const Row<Weapon> weapon = Equipment::ACTIVEWEAPON;
  const int w = weapon->weaponID;
  const std::string ammunition = weaponConfig->ammunitionUpgrade.value_or("");
  WeaponRatings::AddAttributeBonus(CatalogueLookups::GetAmmoTypeByName(ammunition), w);
  // A playback or a loaned weapon takes its multipliers from the configuration as stored. For the
  // player's own weapon they are worked out anew from the training levels.
  const bool isPlayersOwn = !playbackWeapon && !loanedWeapon;
  const bool hasChanged = isPlayersOwn && RestoreTrainingMultipliers();
  if (!isPlayersOwn) {
    // The weapon's own reload bonus is taken off the stored value: 1.2 with a bonus of 0.2 leaves
    // 1.0.
    Ratings::RELOADSPEEDMULTIPLIER[w] =
        weaponConfig->reloadSpeedMultiplier - WeaponRatings::OwnReloadBonus(w);
    Ratings::SIGHTINGSPEEDMULTIPLIER[w] = weaponConfig->sightingSpeedMultiplier;
    Ratings::ACTIONSPEEDMULTIPLIER[w] = weaponConfig->actionSpeedMultiplier;
    Ratings::TRAININGACCURACYBONUS[w] = weaponConfig->accuracyMultiplier;
  }
  WeaponRatings::CalculateWeaponStats(w);
  // Read after the stats are calculated. An accuracy of 0.8 gives 1.2, if the upper bound allows
  // it, and 1.1 gives 0.9, which is raised to 1. The upper bound must not be below 1, as
  // std::clamp requires.
  Ratings::HIPMULTIPLIER = std::clamp(2 - Ratings::ACCURACY[w], 1.0f, Tuning::DEFAULTHIPMULTIPLIER);
  // Playback and loaned weapons never get here, because hasChanged stays false for them.
  if (hasChanged) StorageManager::saveConfig(WeaponConfigFiles::ConfigFile(*weapon));
}

bool WeaponInit::RestoreTrainingMultipliers() {
  using Tables = UpgradeTables;
  const int weaponID = Equipment::ACTIVEWEAPON->weaponID;
  DebugLog("GlobalControl.ACTIVEWEAPON.weaponID: {}", weaponID);
  const auto& levels = Tables::ATTRIBUTEUPGRADEOWNERSHIP[Equipment::ACTIVEWEAPON->OwnerID()];
  // Called before and after the bonuses. It returns copies, so the first result keeps the old
  // values for the comparison at the end.
  const auto multipliers = [&] {
    const WeaponConfig& config = *weaponConfig;
    return std::array{config.reloadSpeedMultiplier, config.actionSpeedMultiplier,
                      config.sightingSpeedMultiplier, config.accuracyMultiplier};
  };
  const auto apply = [&](const Array<Row<AttributeUpgrade>>& group) {
    // The first row's bundleID finds the level for the whole group. Levels count from 1, so level
    // 3 applies group[2] and level 0 applies nothing.
    const int level = levels[group[0]->bundleID];
    if (level > 0) WeaponRatings::AddAttributeBonus(group[level - 1], weaponID, false);
    return level > 0;
  };
  const auto before = multipliers();
  // An owned mastery level stands in for the four single trainings, which are applied just when it
  // is absent.
  if (!apply(Tables::upgradeGroup_Mastery)) {
    apply(Tables::upgradeGroup_ReloadSpeed);
    apply(Tables::upgradeGroup_ActionSpeed);
    apply(Tables::upgradeGroup_SightSpeed);
    apply(Tables::upgradeGroup_Accuracy);
  }
  return multipliers() != before;
}

void WeaponInit::InitCamouflage(const std::string& camoToApply) {
  const Row<Weapon> weapon = Equipment::ACTIVEWEAPON;
  const Row<CamouflageSetting> setting = WeaponCamouflage::SettingOf(*weapon);
  // A weapon without a setting keeps its look, and the blend and tiling in guiFunctions stay
  // untouched.
  if (!setting) return;
  WeaponCamouflage::Wear(*weapon, camoToApply);
  guiFunctions->camoBlend = setting->camoBlend[0];
  guiFunctions->camoTiling = WeaponCamouflage::OnItems(WeaponCamouflage::OnSlider(setting->camoBlend[1]));
}

void WeaponInit::RaiseIronSights() {
  Raise("Z_IronSight", "rear sights");
  Raise("Z_FrontSight", "front Sights");
}
