#include "simulator/SimManager.h"

#include "engine/Log.h"
#include "engine/Text.h"
#include "engine/animation/Animation.h"
#include "engine/input/Input.h"
#include "engine/math/Numbers.h"
#include "engine/object/EnumeratorName.h"
#include "engine/object/World.h"
#include "engine/render/Screen.h"
#include "engine/time/Time.h"
#include "engine/ui/InputManager.h"
#include "screens/guidance/TutorialLink.h"
#include "screens/popups/Popups.h"
#include "simulator/ModificationMenu.h"
#include "simulator/MountPoints.h"
#include "simulator/WeaponShowcase.h"
#include "simulator/parts/GunSimReceiverLogic.h"
#include "simulator/view/SimCameraControls.h"
#include "simulator/weapon/SimWeaponManager.h"
#include "state/GameFlow.h"
#include "state/TutorialFlags.h"

namespace {

constexpr float Reach = 200;         // of a finger into the scene
constexpr const char* TapKey = "q";  // held, it makes a tap of whatever the mouse does

std::optional<RayHit> Touched(Vector2 pixel) {
  return Physics::Cast(SimManager::simCamera->ScreenRay(pixel), Reach);
}

// Where a ray meets a plane, which it does far away when it hardly gets nearer to it.
Vector3 Meet(const Ray& ray, Vector3 place, Vector3 normal) {
  const float distance = glm::dot(place - ray.origin, normal) / glm::dot(ray.direction, normal);
  return ray.At(distance > 0 ? std::min(distance, Reach) : Reach);
}

// It turns the view a little farther than a finger does.
Vector2 WayOfMouse() { return Vector2(Input::Axis("Mouse X"), Input::Axis("Mouse Y")) * 12.0f; }

std::optional<TouchHit> KindOf(const std::string& tag) {
  if (tag == "WeaponCollider" || tag == "AttachmentCollider") return TouchHit::Weapon;
  if (tag == "UpgradePoint" || tag == "PRail") return TouchHit::GUI;
  return std::nullopt;
}

}  // namespace

void SimManager::Wake() {
  maxPanDistance = static_cast<float>(Screen::width / 7) * 2.5f;
  if (const auto toolkit = Find("UIManager")) uiManager = toolkit->Get<InputManager>();
  if (const auto triggers = object->Find("Triggers")) triggerColliders = triggers->GetAllBelow<BoxCollider>();
}

void SimManager::FirstFrame() {
  camera_ = Camera::Main();
  controller_gui = object->Get<MountPoints>();
  controller_simWeaponManager = object->Get<SimWeaponManager>();
  controller_receiver = object->Get<GunSimReceiverLogic>();
  controllerCameraControls = object->Get<SimCameraControls>();
  if (const auto showcase = Find("SimulatorHandler(Clone)")) {
    controllerShowcase = showcase->Get<WeaponShowcase>();
    controllerShowcase->LinkSimHandler(this);
  }
  if (GameFlow::CURRENTGAMEMODE == GameMode::Menu && !simTriggersTriggered) {
    simTriggersTriggered = true;
    EnableSimTriggers(false);
  }
}

void SimManager::EveryFrame() {
  OpenAbandonedLock();
  TakeTouches();
  if (released) {
    if (!releaseLocked) Start(HandleRelease());
    controllerCameraControls->RotatePivot();
    controllerCameraControls->SlowPivotRotation();
    if (trackTime && GameFlow::CURRENTGAMEMODE == GameMode::Menu && GameFlow::STOREMODE == StoreMode::NoStore)
      TrackTime();
  } else if (hitCollider) {
    if (!inputLocked && !inputLockedUntilRelease) {
      HandleContact();
    } else if (!initialHitPointCached && held_ && fingers_.size() == 1) {
      touchPosition = fingers_.front().position;  // the next swipe begins where the hand is by then
      triggerHitPoint = PlaceOfHand();
    }
  } else {
    ProcessInput();
  }
  controllerCameraControls->CameraCollision();
}

// ---- Fingers

void SimManager::TakeTouches() {
  fingers_ = FingersForWeapon();
  TakeMouseAndKeys();
  if (fingers_.size() < 2) isMultiTouchActive = false;
  if (fingers_.empty()) {
    released = true;
    LetGoOfTrigger();
  } else if (fingers_.size() == 1) {
    FollowFinger(fingers_.front());
  } else {
    releaseLocked = released = false;
    LetGoOfTrigger();
    controllerCameraControls->KillInertia();
    if (menuInputOnly || !HasTutorialReachedSimulator()) return;
    isMultiTouchActive = true;
    HandleMultiTouch();
  }
}

void SimManager::TakeMouseAndKeys() {
  if (Input::MousePressed(1) && TakesTaps()) ZoomByTap();
  if (Input::KeyPressed(TapKey) && !IsOverInterface()) singleFingerTaps = 1;
  if (Input::KeyReleased(TapKey) && !IsOverInterface()) singleFingerTaps = 0;
}

// Whoever handles the weapon may rest another finger on a button, or tap it.
std::vector<Touch> SimManager::FingersForWeapon() const {
  const bool hasOthers = Input::TouchCount() > 1 || hitCollider;
  return uiManager && hasOthers ? uiManager->TouchesBeside() : Input::Touches();
}

void SimManager::FollowFinger(const Touch& touch) {
  switch (touch.phase) {
    case Touch::Phase::Began:
      if (!releaseLocked) Start(HandleRelease());  // the finger before it left no frame free
      released = releaseLocked = hitCollider = false;
      Drop();  // what that one held
      CastRay(touch.position);
      break;
    case Touch::Phase::Moved:
      if (!hitCollider && !pivotLocked && !IsOverInterface())
        controllerCameraControls->OrbitView(Input::IsMouseInHand() ? WayOfMouse() : touch.moved);
      break;
    case Touch::Phase::Stationary:
      if (!hitCollider && !IsOverInterface()) controllerCameraControls->KillInertia();
      break;
    case Touch::Phase::Ended:
    case Touch::Phase::Cancelled:
      EndTap(touch);
      break;
  }
}

void SimManager::EndTap(const Touch& touch) {
  if (!TakesTaps()) return;
  if (!Input::KeyHeld(TapKey)) singleFingerTaps = touch.tapCount;
  if (!hitCollider && touch.tapCount == 2) ZoomByTap();
}

bool SimManager::TakesTaps() const {
  return GameFlow::CURRENTGAMEMODE != GameMode::Upgrades && GameFlow::STOREMODE == StoreMode::NoStore &&
         HasTutorialReachedSimulator() && !IsOverInterface();
}

void SimManager::ZoomByTap() {
  if (Showcase() == ShowcaseMode::Lobby) controllerShowcase->ChangeShowcaseMode(ShowcaseMode::Photo);
  Start(TriggerTapZoom());
}

void SimManager::HandleMultiTouch() {
  const Touch &first = fingers_[0], &second = fingers_[1];
  if (first.phase != Touch::Phase::Moved || second.phase != Touch::Phase::Moved) return;
  const Vector2 between = first.position - second.position;
  const float apart = glm::length(between);
  const float spread = apart - glm::length(between - (first.moved - second.moved));
  if (controllerCameraControls->CheckForPinch(spread)) {
    pinchWasDetected = true;
    if (zoomLocked || (Showcase() != ShowcaseMode::Simulator && Showcase() != ShowcaseMode::Photo)) return;
    didZoom = true;
    controllerCameraControls->PinchZoom(spread);
  } else if (!panLocked && apart < maxPanDistance) {
    controllerCameraControls->HandleCameraPan((first.position + second.position) * 0.5f, first.moved);
  }
}

// ---- What they touch

void SimManager::CastRay(Vector2 pixel) {
  touchPosition = pixel;
  if (uiManager && uiManager->Covers(pixel)) return;
  const auto hit = Touched(pixel);
  hitCollider = MarkedPoint(pixel) || (hit && KindOf(hit->collider->object->Tag()));
}

void SimManager::HandleContact() {
  releaseLocked = false;
  if (!hitColliderCached) {  // by a finger that may have gone on meanwhile
    if (!HandleMark() && TakeUp()) Serve();
    return;
  }
  touchPosition = fingers_.front().position;
  if (fingers_.size() == 1) {
    FollowHand();
  } else if (held_) {
    Drop();
  }
}

// Parts follow a calm hand. A quick one is led to them in steps, however few frames it takes, and they first
// hear where it took hold.
void SimManager::FollowHand() {
  constexpr float Step = 0.1f, Still = 0.001f;
  constexpr int Most = 20;
  const Vector3 from = triggerHitPoint, way = PlaceOfHand() - from;
  const int first = std::exchange(isFollowed_, true) ? 1 : 0;
  const int last = std::clamp(Ceil((glm::length(way) - Still) / Step), first, Most);
  for (int i = first; i <= last; ++i) {
    if (!held_ || !held_->IsWorking()) return Drop();
    if (inputLocked || inputLockedUntilRelease) return;
    triggerHitPoint = from + way * (static_cast<float>(i) / static_cast<float>(std::max(last, 1)));
    Serve();
  }
}

void SimManager::Serve() {
  if (!initialHitPointCached) {
    initialHitPointCached = true;
    initialHitPoint = triggerHitPoint;
    controllerCameraControls->KillInertia();
  }
  if (inputToHandle == TouchHit::GUI) {
    LockInputUntilRelease();  // once for each touch
    HandleGUIContact();
  } else if (!menuInputOnly && !weaponInteractionLocked) {
    controller_simWeaponManager->HandleDown();
  }
}

// A mark may lie beside its point, and the point behind others. While the weapon is handled, it comes first.
Ref<SceneObject> SimManager::MarkedPoint(Vector2 pixel) const {
  return controller_gui && menuInputOnly ? controller_gui->PointUnder(pixel) : nullptr;
}

bool SimManager::HandleMark() {
  const auto point = MarkedPoint(touchPosition);
  if (!point) return false;
  hitColliderCached = true;
  triggerHit = point;
  inputToHandle = TouchHit::GUI;
  LockInputUntilRelease();
  HandleGUIContact();
  return true;
}

bool SimManager::TakeUp() {
  const auto hit = Touched(touchPosition);
  if (!hit) return false;
  hitColliderCached = true;
  isFollowed_ = false;
  held_ = hit->collider;
  heldAt_ = hit->point;
  triggerHit = held_->object;
  triggerHitPoint = {heldAt_.z, heldAt_.y, heldAt_.x};
  inputToHandle = KindOf(triggerHit->Tag()).value_or(inputToHandle);
  return true;
}

// What a finger took hold of stays in the hand, also where the finger is beside it. So the hand moves on
// planes through the place where it did so: on one along the weapon, and on another across it. One that is
// seen from its edge is replaced by one that faces the player. There nothing can be seen to go across, so
// whatever way the hand goes is one out of the weapon.
Vector3 SimManager::PlaceOfHand() const {
  constexpr float Edge = 0.25f;
  const Ray ray = simCamera->ScreenRay(touchPosition);
  const Vector3 view = simCamera->object->ForwardDirection();
  const Vector3 sideways{view.x, 0, 0}, lengthways{0, view.y, view.z};
  const Vector3 along = Meet(ray, heldAt_, glm::length(sideways) > Edge ? sideways : view);
  const float across = glm::length(lengthways) > Edge
                           ? Meet(ray, heldAt_, lengthways).x
                           : heldAt_.x + std::copysign(glm::distance(along, heldAt_), heldAt_.x);
  return {along.z, along.y, across};
}

// What can't be touched any more, or what a second finger interrupts. The touch goes on, but moves nothing.
void SimManager::Drop() {
  held_ = nullptr;
  LetGo();
}

void SimManager::HandleGUIContact() {
  if (GameFlow::STOREMODE != StoreMode::NoStore || IsOverInterface()) return;
  Log::Info(" Trigger object hit is {}", triggerHit->Tag());
  std::string category;
  if (triggerHit->Tag() == "PRail") {
    controller_gui->SetAttachmentIndex(triggerHit);
    const AttachmentConnectionType type = controller_gui->GetActiveConnectionType();
    Log::Info(" Picatinny reports that {} was hit", EnumeratorName(type));
    if (type == AttachmentConnectionType::Picatinny) {
      const Direction direction = controller_gui->GetActiveRailDirection();
      Log::Info(" Accorinding the thingy the rail direction is {}", EnumeratorName(direction));
      category = direction == Direction::Up ? "Scopes" : "Accessories";
    } else if (type == AttachmentConnectionType::Barrel) {
      category = "Barrel";
    } else if (type == AttachmentConnectionType::Stock) {
      category = "Stocks";
    } else if (type == AttachmentConnectionType::Magazine) {
      category = "Magazines";
    }
  } else if (triggerHit->Tag() == "UpgradePoint") {
    controller_gui->SetUpgradeAttachmentIndex(triggerHit);
    category = Contains(triggerHit->Name(), "Warsaw") ? "Warsaw" : "Modpoint";
  }
  if (!upgradeModeHandler) upgradeModeHandler = FindFirst<ModificationMenu>();
  if (upgradeModeHandler) upgradeModeHandler->TouchCategorySelected(category);
}

void SimManager::ProcessInput() {
  if (isMultiTouchActive) controllerCameraControls->KillInertia();
  if (controllerShowcase && controllerShowcase->isTakingScreenShot) return;
  switch (Showcase()) {
    case ShowcaseMode::NoShowcase:
      return;
    case ShowcaseMode::Animated:
      if (IsOverInterface() || !controllerShowcase->IsShowcaseTrackingTime()) return;
      LockInputUntilRelease();
      return controllerShowcase->ReturnToPreviousMode();
    case ShowcaseMode::Lobby:
      if (GameFlow::STOREMODE == StoreMode::NoStore && !inputLocked && !inputLockedUntilRelease &&
          isMultiTouchActive && pinchWasDetected && controllerCameraControls->CheckIfZoomedOut()) {
        controllerShowcase->ChangeShowcaseMode(ShowcaseMode::Photo);
      }
      break;
    case ShowcaseMode::Simulator:
    case ShowcaseMode::Photo:
      break;
  }
  if (!pivotLocked) controllerCameraControls->RotatePivot();
}

// ---- Letting go

void SimManager::LetGoOfTrigger() {
  if (!controller_receiver) controller_receiver = object->Get<GunSimReceiverLogic>();  // the model came late
  if (controller_receiver) controller_receiver->SetTriggerHeldDown(false);
}

Routine SimManager::HandleRelease() {
  releaseLocked = true;
  LetGo();
  pinchWasDetected = isMultiTouchActive = inputLockedUntilRelease = false;
  LetGoOfTrigger();
  timeSinceLastTouch = Time::now;
  if (hitCollider) {
    while (inputLocked) co_await NextFrame();
    initialHitPointCached = false;
    if (released) hitCollider = false;  // or else the next touch has begun
    // A second finger that came and went meanwhile doesn't release the weapon again.
    if (std::exchange(hitColliderCached, false)) controller_simWeaponManager->HandleRelease();
  }
  if (std::exchange(didZoom, false)) Start(controllerCameraControls->OnZoomComplete());
}

Routine SimManager::TriggerTapZoom() {
  if (zoomLocked) co_return;
  LockInput(true);
  co_await controllerCameraControls->TapZoom();
  didZoom = true;
  LockInput(false);
}

// ---- Time

void SimManager::SetTimeTracker(bool track) {
  trackTime = track;
  if (track) timeSinceLastTouch = Time::now;
}

void SimManager::TrackTime() {
  if (Menu<Popups>()->IsAnyPopupUp()) timeSinceLastTouch = Time::now;  // whoever reads it touches nothing
  if (controllerShowcase && Time::now > timeSinceLastTouch + static_cast<float>(timeToTriggerShowcase))
    controllerShowcase->ChangeShowcaseMode(ShowcaseMode::Animated);
}

void SimManager::ToggleSlowMo() { Time::scale = Time::scale == 1 ? 0.33f : 1; }

Routine SimManager::AnimationWait(Ref<SceneObject> animated) {
  const auto animation = animated ? animated->Get<Animation>() : nullptr;
  while (animation && animation->IsPlaying()) co_await NextFrame();
  co_await Seconds(animationWaitTime);
}

// ---- What else is going on

bool SimManager::IsOverInterface() const {
  if (!uiManager) return false;
  if (fingers_.size() == Input::Touches().size()) return uiManager->IsPointerOverControl();
  return std::ranges::any_of(fingers_,
                             [this](const Touch& touch) { return uiManager->Covers(touch.position); });
}

bool SimManager::HasTutorialReachedSimulator() {
  const auto menu = Menu<TutorialLink>();
  const auto tutorial = menu ? menu->GetTutorialHandler() : nullptr;
  return !tutorial || tutorial->tutorialEventIndex >= TutorialFlags::TUTPROGRESS_SIM;
}

// In a scene of its own the weapon is there to be handled.
ShowcaseMode SimManager::Showcase() const {
  return controllerShowcase ? GameFlow::SHOWCASEMODE : ShowcaseMode::Simulator;
}
