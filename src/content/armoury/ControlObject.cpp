/*
 * Builds the control of one weapon as a tree of objects: a camera on two pivots, a set of touch
 * boxes, and the components that run the mechanism. Receiver makes the boxes and fills in the
 * settings, both from the same Mechanics and built model that GunModel places its markers by, so
 * the two agree. The boxes come first, then the components, then their common settings.
 * Specialities gets the manager after those, and the lesson marks are added last.
 */
#include "content/armoury/ControlObject.h"

#include <algorithm>

#include "attachments/WeaponInit.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponCharacteristics.h"
#include "content/armoury/GunModel.h"
#include "content/armoury/HandlingSounds.h"
#include "content/armoury/LessonMarks.h"
#include "content/armoury/Lessons.h"
#include "content/armoury/Specialities.h"
#include "content/armoury/TouchBox.h"
#include "content/armoury/TouchRooms.h"
#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "simulator/view/WeaponFraming.h"
#include "simulator/weapon/SimWeaponManager.h"
#include "upgrades/WorkshopOrders.h"

namespace {

// Empty bounds give no box, so AddColliders can ask for parts without checking first whether the
// weapon has them.
void AddCollider(const Ref<SceneObject>& triggers, const char* name, const Bounds& bounds) {
  if (!bounds.IsEmpty()) TouchBox::Add(triggers, name, bounds);
}

// Holds references to the weapon and the built model, so it must not outlive them; Build keeps it
// as a local. The order of its fields matters: rooms_ is made from mechanics_, which has to be
// declared before it.
class Receiver {
 public:
  Receiver(const Weapon& weapon, const Model::Built& built)
      : weapon_(weapon),
        built_(built),
        measures_(built),
        mechanics_(Mechanics::Of(weapon)),
        type_(TypeOf(weapon)),
        rooms_(built, mechanics_) {}

  void SetUp(SimWeaponManager& manager) const {
    manager.receiverProperties.receiverType = type_;
    manager.receiverProperties.burstLimit = 3;
    SetSlide(manager.slideClass);
    SetSafety(manager);
    SetSelector(manager);
    SetReloading(manager);
    HandlingSounds::Give(manager, weapon_, built_);
    manager.hammerClass.doubleAction = mechanics_.doubleAction;
    manager.hammerClass.canHalfCock = mechanics_.halfCocks;
    manager.hammerClass.cockSound = Sounds::OfPart("HammerCocked");
    manager.tutorialSteps = Lessons::Of(type_, mechanics_, rooms_.HasLid());
  }

  void AddColliders(const Ref<SceneObject>& triggers) const {
    // With several fire modes and no Selector piece, the safety lever is the selector, and its box
    // gets the selector's name. Semi and Full without a Selector give "C_FMSwitch" around the
    // safety; a single mode gives "C_Safety". GunModel::HoldSafety decides by the same condition.
    const bool selects = mechanics_.selector.size() > 1,
               selectsBySafety = selects && !built_.Find("Selector");
    if (!mechanics_.fillsItself) AddCollider(triggers, "C_Trigger", rooms_.Trigger());
    if (!Specialities::HasCrank(built_)) AddSlide(triggers);
    AddCollider(triggers, "C_Magazine", rooms_.ToReload());
    AddCollider(triggers, "C_Hammer", measures_.Of("Hammer"));
    AddCollider(triggers, selectsBySafety ? "C_FMSwitch" : "C_Safety", rooms_.OfLever("Safety"));
    if (selects) AddCollider(triggers, "C_FMSwitch", rooms_.OfLever("Selector"));
    // The same test decides in GunModel whether the release gets its markers, so there is no box
    // without them.
    if (GunModel::HasSlideRelease(weapon_)) {
      AddCollider(triggers, "C_SlideRelease", rooms_.ThroughWeapon("SlideStop"));
    }
    AddCollider(triggers, "C_Cylinder", measures_.Of("Cylinder"));
    AddCollider(triggers, "C_CylinderLatch", rooms_.ThroughWeapon("CylinderLatch"));
    AddCollider(triggers, "C_VerticalIronSights", measures_.Of("RearSight"));
    AddCollider(triggers, "C_Lid", rooms_.ToLiftLid());
  }

  void AddLessonMarks(const Ref<SceneObject>& triggers) const {
    LessonMarks::Add(triggers, built_, mechanics_, rooms_);
  }

 private:
  // Also drawn by the bolt itself, which shines through its port.
  void AddSlide(const Ref<SceneObject>& triggers) const {
    const Bounds handle = rooms_.ToDraw(), bolt = rooms_.BoltInPort();
    // The bolt's box hangs on the handle's, so without a handle there is neither.
    if (handle.IsEmpty()) return;
    const auto slide = TouchBox::Add(triggers, "C_Slide", handle);
    if (!bolt.IsEmpty()) TouchBox::Add(triggers, "C_Slide", bolt)->SetParent(slide);
  }

  // The exceptions by name go before the catalogue. They count for the simulator's settings and
  // lessons, while GunModel and GunClips still read the action from the characteristics.
  static ReceiverType TypeOf(const Weapon& weapon) {
    if (weapon.shortNameOfItem == "460XVR") return ReceiverType::Revolver;
    // The pistol's cycle can't fire automatically.
    if (weapon.shortNameOfItem == "G18" || weapon.shortNameOfItem == "Vintorez")
      return ReceiverType::ClosedBolt;
    return weapon.characteristics->action;
  }

  void SetSlide(SlideSpecific& slide) const {
    const auto heard = HandlingSounds::Slide(weapon_, built_);
    slide.soundExtended = heard.extended;
    slide.soundReturned = heard.returned;
    slide.soundLocked = Sounds::OfPart("Selector");
    slide.leverToggleSound = Sounds::OfPart("HammerCocked");
  }

  void SetSafety(SimWeaponManager& manager) const {
    manager.safetyProperties.toggleSound = Sounds::OfPart("Safety");
    const SafetyFunctions off{.engagesSafety = false};
    // Its place in the list below is its state: 0 is off, 1 is on. One flag both decocks and
    // disengages the hammer.
    const SafetyFunctions on{.engagesSafety = true,
                             .decocks = mechanics_.decocks,
                             .locksSlide = mechanics_.safetyHoldsSlide,
                             .disengagesHammer = mechanics_.decocks};
    manager.safetyProperties.safetyStates = {off, on};
  }

  void SetSelector(SimWeaponManager& manager) const {
    FireSelectProperties& selector = manager.fireSelectProps;
    selector.toggleSound = Sounds::OfPart("Selector");
    // An index into the list filled below, so the order of mechanics_.selector must be kept.
    // GunModel spreads the lever's positions in that order too.
    selector.currentIndex = mechanics_.startsAt;
    for (const FireModes mode : mechanics_.selector) selector.selectFireStates.push_back({.fireMode = mode});
    manager.receiverProperties.fireMode = mechanics_.StartingMode(weapon_);
  }

  void SetReloading(SimWeaponManager& manager) const {
    ReloadProperties& reload = manager.reloadProperties;
    reload.magazineType = mechanics_.magazine;
    if (mechanics_.magazine == MagazineType::Side || mechanics_.magazine == MagazineType::Top) {
      reload.magazineType = MagazineType::Generic;  // the model's marker tells
    }
    const auto magazine = built_.Find("Magazine");
    // Asked after Side and Top have become Generic, so it holds for them as well. A way of (0,
    // -0.2, -0.1) leans by 0.1 along the weapon, more than 0.05, and counts as angled; one
    // straight down doesn't, nor does a magazine without a movement.
    reload.angleDropTowardThreshold = magazine && magazine->movement &&
                                      reload.magazineType == MagazineType::Generic &&
                                      std::abs(ToGame(magazine->movement->way).z) > 0.05f;
  }

  const Weapon& weapon_;
  const Model::Built& built_;
  Measures measures_;
  const Mechanics& mechanics_;
  ReceiverType type_;
  TouchRooms rooms_;
};

// The view turns around the upper pivot and tilts with the lower one. The camera looks back at it along its
// own height, so its local y is its distance: never so near that there is no room to draw out the stock.
void AddCamera(const Ref<SceneObject>& control, float weaponLength) {
  const auto centre = NewObject("CenterPivot", control);
  const auto tilt = NewObject("UpDownPivot", centre);
  tilt->SetLocalAngles({0, 0, 90});
  const auto eye = NewObject("Main Camera", tilt);
  eye->Retag("MainCamera");
  eye->SetLocalPosition({0, weaponLength + 2 * WeaponFraming::Margin, 0});
  // From its place on the positive y axis it looks down that axis, straight at the pivot.
  eye->SetLocalRotation(LookRotation(-Up, Right));
  const auto camera = eye->Add<Camera>();
  camera->fieldOfView = 50;
  camera->nearPlane = 0.1f;
  camera->farPlane = 400;
}

}  // namespace

Ref<SceneObject> ControlObject::Build(const Weapon& weapon, const Model::Built& built) {
  const auto control = NewObject("SimControl_" + weapon.shortNameOfItem);
  control->Retag("LocalControl");
  AddCamera(control, Measures(built).Whole().Size().z);
  const Receiver receiver(weapon, built);
  const auto triggers = NewObject("Triggers", control);
  // GunModel shifts "Z_Weapon" by the same amount. The boxes are measured in the model's own
  // coordinates, and without this they would lie beside the parts they belong to.
  triggers->SetLocalPosition(-Measures(built).Centre());
  receiver.AddColliders(triggers);
  // Their first frames run in this order: parts are found before anything is mounted.
  const auto manager = control->Add<SimWeaponManager>();
  control->Add<WeaponInit>();
  control->Add<WorkshopOrders>();
  receiver.SetUp(*manager);
  Specialities::SetUp(weapon.shortNameOfItem, built, triggers, *manager);
  receiver.AddLessonMarks(triggers);
  return control;
}
