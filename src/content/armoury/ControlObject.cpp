#include "content/armoury/ControlObject.h"

#include <algorithm>

#include "attachments/WeaponInit.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponCharacteristics.h"
#include "content/armoury/GunModel.h"
#include "content/armoury/HandlingSounds.h"
#include "content/armoury/Lessons.h"
#include "content/armoury/Measures.h"
#include "content/armoury/Mechanics.h"
#include "content/armoury/Specialities.h"
#include "content/armoury/TouchBox.h"
#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "simulator/SimWeaponManager.h"

namespace {

void AddCollider(const Ref<SceneObject>& triggers, const char* name, const Bounds& bounds) {
  if (!bounds.IsEmpty()) TouchBox::Add(triggers, name, bounds);
}

class Receiver {
 public:
  Receiver(const Weapon& weapon, const Model::Built& built)
      : weapon_(weapon),
        built_(built),
        measures_(built),
        mechanics_(Mechanics::Of(weapon.shortNameOfItem)),
        type_(TypeOf(weapon)) {}

  void SetUp(SimWeaponManager& manager) const {
    manager.receiverProperties.receiverType = type_;
    manager.receiverProperties.burstLimit = 3;
    SetSlide(manager.slideClass);
    SetSafety(manager);
    SetSelector(manager);
    SetReloading(manager);
    HandlingSounds::Give(manager, weapon_);
    manager.hammerClass.doubleAction = mechanics_.doubleAction;
    manager.hammerClass.canHalfCock = mechanics_.halfCocks;
    manager.hammerClass.cockSound = Sounds::OfPart("HammerCocked");
    manager.tutorialSteps = Lessons::Of(type_, mechanics_, HasLid(), HasDrum());
  }

  void AddColliders(const Ref<SceneObject>& triggers) const {
    if (!HasDrum()) AddCollider(triggers, "C_Trigger", TriggerGrip());
    if (!Specialities::HasCrank(built_)) AddCollider(triggers, "C_Slide", RoomToDraw(Grip()));
    AddCollider(triggers, "C_Magazine", MagazineGrip());
    AddCollider(triggers, "C_Hammer", RoomToCock(measures_.Of("Hammer")));
    const bool selectsBySafety = mechanics_.selector.size() > 1 && !Has("Selector");
    AddCollider(triggers, selectsBySafety ? "C_FMSwitch" : "C_Safety", LeverGrip("Safety"));
    if (mechanics_.selector.size() > 1) AddCollider(triggers, "C_FMSwitch", LeverGrip("Selector"));
    if (GunModel::HasSlideRelease(weapon_)) {
      AddCollider(triggers, "C_SlideRelease", Through(measures_.Of("SlideStop")));
    }
    AddCollider(triggers, "C_Cylinder", measures_.Of("Cylinder"));
    AddCollider(triggers, "C_CylinderLatch", Through(measures_.Of("CylinderLatch")));
    AddCollider(triggers, "C_VerticalIronSights", measures_.Of("RearSight"));
    if (HasLid()) {
      constexpr float Opened = 0.3f;  // a finger has gone so far before the cover follows
      Bounds room = measures_.Of("Cover");
      room.high.y += Opened;
      AddCollider(triggers, "C_Lid", room);
    }
  }

  // Lessons point at what the finger takes hold of, and a little farther than that has to go.
  void AddLessonMarks(const Ref<SceneObject>& triggers) const {
    Mark(triggers, "TTriggerPos", measures_.Of("Trigger"));
    Mark(triggers, "TReleasePos", measures_.Of(Has("Cylinder") ? "CylinderLatch" : "SlideStop"));
    if (Specialities::HasCrank(built_)) {
      MarkWay(triggers, "TSafetyPos", measures_.Of("EjectionCover"), Up * 0.3f);
    }
    MarkWay(triggers, "TReloadPos", WhatIsLoaded(), WayToReload());
    const auto* const drawn = GunModel::Drawn(built_);
    constexpr Vector3 Cranked = Forward * 0.5f;
    const Vector3 stroke = drawn ? GunModel::Stroke(*drawn) : Cranked;
    if (Has("BoltHandle")) return MarkBolt(triggers, stroke);
    MarkWay(triggers, "TSlidePos", Grip(), drawn ? stroke * 1.4f : Cranked);
    MarkWay(triggers, "TPushPos", Moved(Grip(), stroke), stroke * -1.4f);
    if (HasLid()) {
      MarkWay(triggers, "TLiftPos", measures_.Of("Cover"), Up * 0.4f);
      MarkWay(triggers, "TLowerPos", measures_.Of("Cover"), Forward * 0.4f);
    }
  }

 private:
  static ReceiverType TypeOf(const Weapon& weapon) {
    if (weapon.shortNameOfItem == "460XVR") return ReceiverType::Revolver;
    // The pistol's cycle can't fire automatically.
    if (weapon.shortNameOfItem == "G18" || weapon.shortNameOfItem == "Vintorez")
      return ReceiverType::ClosedBolt;
    return weapon.characteristics->action;
  }

  // Its trigger works by itself, and fills it.
  bool HasDrum() const { return weapon_.shortNameOfItem == "Striker"; }
  bool Has(std::string_view part) const { return !measures_.Of(part).IsEmpty(); }

  const Model::Built::Piece* Moving(std::string_view part) const {
    const auto found = built_.Find(part);
    return found && found->movement ? found : nullptr;
  }

  // Over the feed.
  bool HasLid() const {
    const auto cover = Moving("Cover");
    return cover && cover->movement->turn != Zero;
  }

  // What the hand draws. The front of a pistol's slide is left to the camera.
  Bounds Grip() const {
    if (Bounds slide = measures_.Of("Slide"); !slide.IsEmpty()) {
      slide.low.z = slide.high.z - 0.6f * slide.Size().z;
      return slide;
    }
    // The finger stays on a bolt's handle while that is lifted, and until it is all the way down again.
    if (Bounds handle = measures_.Of("BoltHandle"); !handle.IsEmpty()) {
      constexpr float Lifted = 0.65f, Lowest = 0.3f;
      handle.high.y += Lifted;
      handle.low.y = std::min(handle.low.y, built_.Find("BoltHandle")->hinge.y - Lowest);
      return handle;
    }
    for (const char* part : {"ForeEnd", "ChargingHandle", "Bolt", "EjectorRod"}) {
      if (const Bounds bounds = measures_.Of(part); !bounds.IsEmpty()) return bounds;
    }
    return {};
  }

  // A hasty finger is ahead of what it draws, and nothing that lies on the way takes it off.
  Bounds RoomToDraw(Bounds grip) const {
    constexpr float Shortest = 0.8f;
    if (grip.IsEmpty() || type_ == ReceiverType::Pistol) return grip;
    const float missing = std::max(0.0f, Shortest - grip.Size().z);
    grip.low.z -= missing / 2;
    grip.high.z += missing / 2;
    return Widened(grip, 0.35f);
  }

  // A bolt's handle is close by.
  Bounds TriggerGrip() const { return StandingOut(measures_.Of("Trigger"), 0.05f); }

  // Levers that the room to draw covers are in front of it, but not of the trigger. One that lies on the
  // handle itself is touched above it.
  Bounds LeverGrip(std::string_view part) const {
    const Bounds handle = Grip();
    Bounds lever = measures_.Of(part);
    if (handle.Covers(lever, Up)) {
      lever.low.y = handle.Middle().y + TouchBox::Narrowest / 2;
      lever.high.y = lever.low.y + TouchBox::Narrowest;
      return lever;
    }
    Bounds room = RoomToDraw(handle);
    room.low.z -= TouchBox::Narrowest;  // looked at askew
    room.high.z += TouchBox::Narrowest;
    if (!room.Covers(lever, Right)) return lever;
    // It widens away from the finger that draws.
    if (lever.Middle().y < handle.Middle().y) {
      lever.low.y = std::min(lever.low.y, lever.high.y - TouchBox::Narrowest);
    } else {
      lever.high.y = std::max(lever.high.y, lever.low.y + TouchBox::Narrowest);
    }
    return StandingOut(lever, 0.03f);
  }

  // Out of the room to draw, on whichever side the part is.
  Bounds StandingOut(Bounds part, float before) const {
    const Bounds drawn = RoomToDraw(Grip());
    if (part.IsEmpty() || drawn.IsEmpty()) return part;
    if (part.low.x < 0) part.low.x = std::min(part.low.x, drawn.low.x - before);
    if (part.high.x > 0) part.high.x = std::max(part.high.x, drawn.high.x + before);
    return part;
  }

  // What is on the far side is tapped through the weapon.
  static Bounds Through(Bounds part) {
    if (!part.IsEmpty()) part.low.x = std::min(part.low.x, -part.high.x);
    return part;
  }

  static Bounds Widened(Bounds bounds, float halfWidth) {
    bounds.low.x = std::min(bounds.low.x, -halfWidth);
    bounds.high.x = std::max(bounds.high.x, halfWidth);
    return bounds;
  }

  // The finger goes on down from the spur until the hammer is caught.
  static Bounds RoomToCock(Bounds hammer) {
    constexpr float Farthest = 0.22f;
    if (!hammer.IsEmpty()) hammer.low.y -= Farthest;
    return hammer;
  }

  // It gives way only after a short pull, and a hasty finger is ahead of it. Its upper end is in the weapon,
  // but a clip stands out of the open action.
  Bounds RoomToPull(Bounds magazine) const {
    constexpr float Lowest = 0.7f, Inside = 0.3f, Ahead = 0.5f;
    if (magazine.IsEmpty()) return magazine;
    const MagazineType type = mechanics_.magazine;
    if (type == MagazineType::Stripper) {
      magazine.high.y += Lowest;
      return Widened(magazine, 0.5f);  // in front of the slide's, which waits for it
    }
    if (type == MagazineType::Generic) magazine.high.y -= Inside * magazine.Size().y;
    const float missing = std::max(0.0f, Lowest - magazine.Size().y) / 2;
    magazine.low.y -= missing + (type == MagazineType::Top ? 0 : Ahead);
    magazine.high.y += missing + (type == MagazineType::Top ? Ahead : 0);
    return magazine;
  }

  Bounds MagazineGrip() const {
    if (HasDrum()) return {};
    if (mechanics_.magazine != MagazineType::Shotgun) return RoomToPull(measures_.Of("Magazine"));
    Bounds port;  // under the receiver, where shells go in
    const Vector3 below = measures_.Surface(-Up, measures_.Chamber().z + 0.5f);
    port.Take(below - Vector3(0.65f, 0.5f, 0.6f));
    port.Take(below + Vector3(0.65f, 1.1f, 0.6f));  // nothing else is touched meanwhile
    return port;
  }

  // Shells begin their way below the weapon.
  Bounds WhatIsLoaded() const {
    constexpr float Shell = 0.4f;
    Bounds loaded = MagazineGrip();
    if (mechanics_.magazine == MagazineType::Shotgun) loaded.high.y = loaded.low.y + Shell;
    return loaded;
  }

  Vector3 WayToReload() const {
    const auto* const magazine = built_.Find("Magazine");
    if (mechanics_.magazine == MagazineType::Shotgun) return Up * 0.45f;
    if (mechanics_.magazine == MagazineType::Stripper || !magazine) return -Up * 0.45f;
    return Normalised(GunModel::WayOut(*magazine, mechanics_.magazine)) * 0.7f;
  }

  static constexpr float BeforePart = 0.1f;  // that a lesson's pointers float

  // On the side that the player sees first, in front of all that is there.
  Vector3 Before(const Bounds& touched) const {
    const Vector3 middle = touched.Middle();
    return WithX(middle, std::min(touched.low.x, -measures_.Reach(-Right, middle, {})) - BeforePart);
  }

  static void Mark(const Ref<SceneObject>& triggers, const std::string& name, Vector3 place) {
    NewObject(name, triggers)->SetLocalPosition(place);
  }
  void Mark(const Ref<SceneObject>& triggers, const std::string& name, const Bounds& touched) const {
    if (!touched.IsEmpty()) Mark(triggers, name, Before(touched));
  }

  // From its near end, so that the finger stays on it until it gives way. Ways across the weapon are seen
  // from its front.
  void MarkWay(const Ref<SceneObject>& triggers, const std::string& name, const Bounds& touched,
               Vector3 way) const {
    if (touched.IsEmpty()) return;
    const bool isAcross = std::abs(way.x) > std::abs(way.y) + std::abs(way.z);
    const Vector3 seen = isAcross ? WithZ(touched.Middle(), touched.low.z - BeforePart) : Before(touched);
    const Vector3 start = seen - Normalised(way) * touched.Size() * 0.15f;
    Mark(triggers, name + "A", start);
    Mark(triggers, name + "B", start + way);
  }

  static Bounds Moved(Bounds bounds, Vector3 way) {
    bounds.low += way;
    bounds.high += way;
    return bounds;
  }

  // Its handle is lifted, drawn, pushed and lowered.
  void MarkBolt(const Ref<SceneObject>& triggers, Vector3 stroke) const {
    constexpr Vector3 Lift = Up * 0.5f;
    const Bounds lowered = measures_.Of("BoltHandle"), lifted = Moved(lowered, Lift);
    MarkWay(triggers, "TLiftPos", lowered, Lift);
    MarkWay(triggers, "TSlidePos", lifted, stroke * 1.4f);
    MarkWay(triggers, "TPushPos", Moved(lifted, stroke), stroke * -1.4f);
    MarkWay(triggers, "TLowerPos", lifted, -Lift);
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
    const SafetyFunctions on{.engagesSafety = true,
                             .decocks = mechanics_.decocks,
                             .locksSlide = mechanics_.safetyHoldsSlide,
                             .disengagesHammer = mechanics_.decocks};
    manager.safetyProperties.safetyStates = {off, on};
  }

  void SetSelector(SimWeaponManager& manager) const {
    FireSelectProperties& selector = manager.fireSelectProps;
    selector.toggleSound = Sounds::OfPart("Selector");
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
    const auto magazine = Moving("Magazine");
    reload.angleDropTowardThreshold = magazine && reload.magazineType == MagazineType::Generic &&
                                      std::abs(ToGame(magazine->movement->way).z) > 0.05f;
  }

  const Weapon& weapon_;
  const Model::Built& built_;
  Measures measures_;
  const Mechanics& mechanics_;
  ReceiverType type_;
};

// The view turns around the upper pivot and tilts with the lower one. The camera looks back at it along its
// own height, so its local y is its distance.
void AddCamera(const Ref<SceneObject>& control) {
  constexpr float Distance = 3;
  const auto centre = NewObject("CenterPivot", control);
  const auto tilt = NewObject("UpDownPivot", centre);
  tilt->SetLocalAngles({0, 0, 90});
  const auto eye = NewObject("Main Camera", tilt);
  eye->Retag("MainCamera");
  eye->SetLocalPosition({0, Distance, 0});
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
  AddCamera(control);
  const Receiver receiver(weapon, built);
  const auto triggers = NewObject("Triggers", control);
  triggers->SetLocalPosition(-Measures(built).Centre());
  receiver.AddColliders(triggers);
  // Their first frames run in this order: parts are found before anything is mounted.
  const auto manager = control->Add<SimWeaponManager>();
  control->Add<WeaponInit>();
  receiver.SetUp(*manager);
  Specialities::SetUp(weapon.shortNameOfItem, built, triggers, *manager);
  receiver.AddLessonMarks(triggers);
  return control;
}
