// What all families of the weapon on a range share. Whoever needs one family includes that family alone and
// asks for it: RangeGun<Firing>()->Fire().
#pragma once

#include <string>
#include <vector>

#include "engine/Log.h"
#include "engine/animation/Animation.h"
#include "engine/audio/SoundSource.h"
#include "engine/object/Component.h"
#include "engine/render/Camera.h"
#include "engine/render/Material.h"
#include "simulator/weapon/FiringClips.h"
#include "simulator/weapon/RangeGunSettings.h"
#include "state/DebugMode.h"

class AmmoBeltHelper;
class HeldTrigger;
class PaperTargetHandler;
class SimPSManager;
class SimShellManager;
struct Attachment;

class RangeGunState : public Component, public FiringClips, public RangeGunSettings {
 protected:
  static inline Ref<RangeGunState> present_;
  static inline int ammo_ = 0, ammunitionDamage_ = 25;
  static inline float accuracyOffset_ = 0;

 public:
  static inline const Ref<RangeGunState>& CURRENTGUNHANDLER = present_;
  static inline const int& ammo = ammo_;                             // rounds in the magazine
  static inline const int& CURRENT_AMMO_DAMAGE = ammunitionDamage_;  // of a round's pellets together
  static inline const float& accuracyOffset = accuracyOffset_;  // spread that the weapon's accuracy leaves

  static void Load(int rounds) { ammo_ = rounds; }

  Ref<SceneObject> Gun;  // the model
  Ref<Animation> GunAnim;
  Ref<HeldTrigger> trigger;
  Ref<Camera> scopeCam;  // the player's eye
  Ref<Camera> gunCam;    // which draws the weapon
  Ref<SimPSManager> psManager;
  Ref<SimShellManager> shellManager;
  Ref<AmmoBeltHelper> controller_AmmoBelt;
  Ref<PaperTargetHandler> paperTarget;  // the shooting alley's

  // ---- What the weapon and its ammunition do

  float rateOfFire = 0;     // seconds between shots
  float bulletDamage = 10;  // of one pellet
  int decalCount = 1;       // pellets in a shot
  bool largeCaliber = false;
  bool tracerRounds = false, penetrationRounds = false, explosiveRounds = false, incendiaryRounds = false;
  int extraPenetrations = 0;
  float weaponTypeHipMultiplier = 1;           // on the spread from the hip, by the barrel's length
  float effectiveWeaponTypeHipMultiplier = 1;  // ... for the present shot
  bool accuracyStatsCalculated = false;
  float rangeGunVolume = 0.5f;
  float reloadAdjust = 1, cockAdjust = 1;  // by the player's training

  // ---- What it does now

  bool isSighted = false, isSighting = false;  // at the eye; on the way there or back
  bool isReloading = false, isReloadInterrupted = false;
  bool isCharging = false;       // bolt or pump
  bool reloadAfterShot = false;  // it was the last round
  bool didSuggestReload = false;
  float currentBallisticSpread = 0;

  // ---- Its clips, by what they show; an empty name for none

  std::vector<std::string> animationReloading;
  std::string chargeAnim;
  bool hasFiringAnimations = false;

  // ---- What hangs outside of it

  Ref<SceneObject> weaponPivot, sightedPivot;
  Ref<SceneObject> reflexReticle, reticleParent;
  Vector3 reticleResetPos{0, 0, 0};

  // What its clips and its parts ask of it. They know no more of a weapon on a range.
  virtual void TriggerMagazineSound(MagazineSound sound) = 0;
  virtual void RequestSlideSound(SlidePosition position) = 0;
  virtual void RequestMuzzleFlash() = 0;
  virtual void RequestShellEjection() = 0;
  virtual void PlayFireSound() = 0;
  virtual void RaycastBullet() = 0;
  virtual void SubtractAmmo(int amountToSubtract) = 0;
  virtual void ResetAmmoBelt() = 0;
  void SetAmmoBeltHelper(Ref<AmmoBeltHelper> helper) { controller_AmmoBelt = helper; }

  virtual void MountItems() = 0;  // that the player, or the event, has chosen for it

 protected:
  static bool IsMarksman();      // in an event for them, where rounds fall
  static bool HasScope();        // fitted for far targets
  static bool HasSniperScope();  // ... that only marksmen have
  static bool StaysAtEye();      // a marksman's weapon with such a scope, whatever it does
  static Ref<SceneObject> MarkOn(const Attachment& scope, std::string_view name);  // none if it has none

  void PlayClip(const std::string& clip);  // from its start
  void SetClipSpeed(const std::string& clip, float speed);

  // The clips of a weapon that stays at the eye take the reticle along.
  void DetachReticle();
  void AttachReticle();
  Routine GunClipEnds();  // waits for the model to stand still
};

// The weapon on the present range as one of its families; none without one.
template <typename Family = RangeGunState>
Ref<Family> RangeGun() {
  RangeGunState* const gun = RangeGunState::CURRENTGUNHANDLER.Get();
  return gun ? gun->As<Family>() : nullptr;
}
