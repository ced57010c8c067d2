// A grenade launcher below the barrel. In the simulator one stands on each of its touch boxes: swipes along
// the barrel open and close it, and the trigger fires it, or a tap on the barrel where the weapon hides the
// trigger. On a range one stands on the item itself, and the weapon in the player's hands works it.
#pragma once

#include <string>

#include "attachments/items/AttachmentBehaviour.h"
#include "engine/audio/SoundSource.h"
#include "engine/physics/RigidBody.h"
#include "range/weapon/GrenadeLauncher.h"

class ParticleSystem;

class Attachment_GrenadeLauncher final : public AttachmentBehaviour, public GrenadeLauncher {
 public:
  // Set on the item.
  WeaponComponent launcherComponent = WeaponComponent::Barrel;
  Ref<Attachment_GrenadeLauncher> controllerBarrel;  // fired by a trigger
  Shared<Sound> soundOpen, soundClosed, soundFire;
  std::string loadAnimation = "GrenadeLoad", returnAnimation = "GrenadeReturn";
  // What throws a case or a grenade out of the breech, along its own axes, and what fires the next one.
  Vector3 emptyEjectVelocity{250, 50, 50}, emptyEjectTorque{100, 150, 75};
  int ejectForce = 3000;

  void Wake() override;
  void InitAttachment();
  void HandleDown();
  void HandleRelease();

  void HandleTrigger();
  void Fire(bool isSighted) override;
  ChamberState GetChamberState() const override { return chamberState_; }
  Routine HandleRangeReload() override;

  HAS_OPERATIONS(Attachment_GrenadeLauncher)

 private:
  void LinkToRange();
  void AddGrenades();
  void AddBreechGrenade(const Ref<SceneObject>& model);
  void AddProjectile();
  void AddSmoke(const Ref<SceneObject>& muzzle);

  void ListenForSwipe();
  Routine OnSlideExtend();
  Routine OnSlideReturn();
  Routine ThrowOut();
  Routine ClipEnds();
  void ResetDropGrenade();
  void LaunchProjectile();
  Routine DelayGrenadeColliderActivation();
  void Lock(bool locked);
  void PlaySound(Shared<Sound> soundToPlay);

  bool useSimControls_ = false;
  ChamberState chamberState_ = ChamberState::Empty;  // until it is set up
  bool barrelOpen_ = false;
  Ref<SceneObject> dropReset_;         // where a loaded grenade lies
  Ref<SceneObject> grenadeAnimation_;  // comes in with the open barrel
  Ref<RigidBody> grenadeDrop_;         // lies in the breech, and falls out
  Ref<SceneObject> grenadeDropSlug_;   // the part of it that flies
  Ref<SceneObject> grenadeSlugProjectile_;
  Ref<SceneObject> projectileLaunchPoint_;
  Ref<ParticleSystem> barrelParticles_;
  Ref<SoundSource> myAudioSource_;  // on a range
};
