// The simulator's input loop: follows the player's fingers into the scene, and hands them to the weapon, its
// mount points or the camera. It stands on the weapon's control object, and is the sum of its families.
#pragma once

#include "engine/input/Input.h"
#include "simulator/ContactPoints.h"
#include "simulator/InputLocks.h"
#include "simulator/SimTutorial.h"
#include "simulator/weapon/WeaponSoundPlayer.h"
#include "state/ScreenEnums.h"

class InputManager;
class ModificationMenu;

class SimManager final : public ContactPoints,
                         public InputLocks,
                         public SimTutorial,
                         public WeaponSoundPlayer {
 public:
  bool hitCollider = false;        // the touch began on something to handle, and is followed
  bool hitColliderCached = false;  // what it began on is known
  TouchHit inputToHandle = TouchHit::Weapon;
  Vector2 touchPosition{0, 0};
  bool releaseLocked = false;
  bool pinchWasDetected = false, didZoom = false, isMultiTouchActive = false;
  float maxPanDistance = 125;  // pixels between two fingers that pan
  bool trackTime = false;
  float timeSinceLastTouch = 0;  // the game time of the last one
  int timeToTriggerShowcase = 10;
  bool simTriggersTriggered = false;
  float animationWaitTime = 0.2f;
  Ref<InputManager> uiManager;
  Ref<ModificationMenu> upgradeModeHandler;

  void Wake() override;
  void FirstFrame() override;
  void EveryFrame() override;
  void Disabled() override { LetGoOfTrigger(); }  // or it would fire on

  void SetTimeTracker(bool trackTime);
  void ToggleSlowMo();
  Routine AnimationWait(Ref<SceneObject> object);  // for the clip that plays on it, and a moment more
  void RegisterModModeHandler(Ref<ModificationMenu> handler) { upgradeModeHandler = handler; }

 private:
  void TakeTouches();
  void TakeMouseAndKeys();
  std::vector<Touch> FingersForWeapon() const;
  void FollowFinger(const Touch& touch);
  void EndTap(const Touch& touch);
  bool TakesTaps() const;
  void ZoomByTap();
  void CastRay(Vector2 pixel);
  void HandleContact();
  void FollowHand();
  void Serve();
  bool TakeUp();
  Vector3 PlaceOfHand() const;  // as triggerHitPoint
  Ref<SceneObject> MarkedPoint(Vector2 pixel) const;
  bool HandleMark();
  void Drop();
  void HandleGUIContact();
  void ProcessInput();
  void HandleMultiTouch();
  void LetGoOfTrigger();
  Routine HandleRelease();
  Routine TriggerTapZoom();
  void TrackTime();

  bool IsOverInterface() const;
  static bool HasTutorialReachedSimulator();
  ShowcaseMode Showcase() const;

  std::vector<Touch> fingers_;
  Ref<Collider> held_;       // what a finger took hold of ...
  Vector3 heldAt_{0, 0, 0};  // ... and where, in the world
  bool isFollowed_ = false;  // the part has heard where it is held
};
