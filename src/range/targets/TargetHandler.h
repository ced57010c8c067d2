// A target on its strut: it rises, takes hits until it has had enough, and drops.
#pragma once

#include "range/targets/ShootingTarget.h"
#include "range/targets/TargetIndicator.h"
#include "range/targets/ZombieTarget.h"

class TargetHandler final : public TargetIndicator, public ZombieTarget, public ShootingTarget {
 public:
  void TargetPopup(bool indicator = true) { Start(Rise(nullptr, indicator)); }
  void TargetPopup(Ref<SceneObject> hostageAnim);  // a captor, who waits for the hostage to rise
  void TargetPopup(Ref<SceneObject> parentTarget, Vector3 hostageDefaultPosition);  // the hostage
  void TargetDrop() { Start(TargetDrop(TargetFallingState::Falling_Active)); }
  Routine TargetDrop(TargetFallingState newFallingState);
  Routine HostageTargetDrop(Ref<SceneObject> parentTarget, Vector3 hostageDefaultPosition);  // it is saved

  int Damage(float damageGiven, Vector3 hitPos);  // how much of that the target had left
  void LimbHit();
  void ShowNomination(int nominatedID);
  float GetTime() const;                // seconds since it rose
  float GetDist(Vector3 hitPos) const;  // from its centre, times 12

  void Wake() override;
  void FirstFrame() override;
  void TriggerEntered(Ref<Collider> volume) override;
  void Destroyed() override;

 private:
  bool HasIndicator() const;
  void Play(std::string_view clip);
  Routine Rise(Ref<SceneObject> hostageAnim, bool indicator);
  Routine MoveTarget();
  Routine RiseForAWhile();
  Routine MakeHitSound();
  void ReleaseHostage();
  void OverDamage();
  int ScoreFor(int points) const;  // with the streak

  float timeActive_ = 0;  // when it rose
  Vector3 resetPosition_{0, 0, 0};
  int overDamage_ = 0, limbsHit_ = 0;  // since it was made
  bool makingSound_ = false;
  bool isSaved_ = false;  // as a hostage
};
