/*
 * Runs a launcher through a cycle of firing, opening, throwing out what the breech holds, and
 * closing, both in the simulator and on a range. The grenade is several objects: one that rides on
 * the slide during the clips, a physical one that lies in the breech and drops out, and a hidden
 * template that each shot clones. In the simulator touches drive the cycle, and a trigger passes
 * its touch on to the barrel's component, which holds the state. On a range Launchers is given
 * this object, and HandleRangeReload runs opening and closing in one go. chamberState_ and
 * barrelOpen_ decide together whether a trigger may fire.
 */
#include "attachments/items/Attachment_GrenadeLauncher.h"

#include "attachments/items/Attachment_BaseLogic.h"
#include "engine/Log.h"
#include "engine/animation/ParticleSystem.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"
#include "engine/render/Camera.h"
#include "engine/resources/Resources.h"
#include "range/weapon/GrenadeLogic.h"
#include "range/weapon/Launchers.h"
#include "simulator/SimManager.h"
#include "simulator/SimulatorModes.h"
#include "state/PlayerSettings.h"

namespace {

constexpr int ProjectileLayer = 10;

}  // namespace

// ---- Beginning

void Attachment_GrenadeLauncher::Wake() {
  useSimControls_ = IsInSimulator();
  // On a range only the component that shares its object with the Attachment_BaseLogic stays
  // enabled.
  if (!useSimControls_ && !object->Get<Attachment_BaseLogic>()) SetEnabled(false);
}

void Attachment_GrenadeLauncher::InitAttachment() {
  if (useSimControls_) {
    TakeName();
    // Only the barrel's component goes on to make grenades; the others need no more than the link.
    if (!LinkToItem() || launcherComponent != WeaponComponent::Barrel) return;
    RideOn(Model()->Find("Z_Slide"));
  } else {
    LinkToRange();
  }
  AddGrenades();
}

void Attachment_GrenadeLauncher::LinkToRange() {
  baseLogic = object->Get<Attachment_BaseLogic>();
  myAnimation = Model()->Get<Animation>();
  myAudioSource_ = object->Add<SoundSource>();
  const auto gun = FindTagged("Gun");
  if (const auto handler = gun ? gun->Get<Launchers>() : nullptr) {
    handler->AddLauncher(this);
  } else {
    Log::Error("Did not find a range handler!");
  }
}

void Attachment_GrenadeLauncher::AddGrenades() {
  const auto model = Model(), muzzle = model->Find("Z_EjectionPoint");
  dropReset_ = model->Find("Z_Slide/Z_Grenade");
  const auto grenade = Resources::LoadTemplate("Ammunition/Ammo_40MMGrenade");
  // Leaving here keeps chamberState_ at Empty, as Loaded is set only once the grenades exist.
  if (!muzzle || !dropReset_ || !grenade) {
    return Log::Warning("{} has no grenade, or no place for one", model->Name());
  }
  // It hangs below the slide's grenade place, so it moves with the slide, and it stays hidden
  // until the barrel opens.
  grenadeAnimation_ = Instantiate(grenade, dropReset_);
  grenadeAnimation_->SetLocalPosition(Zero);
  grenadeAnimation_->SetActive(false);
  AddBreechGrenade(model);
  // AddProjectile needs this parent, and also the slug that AddBreechGrenade has just found.
  projectileLaunchPoint_ = useSimControls_ ? muzzle : Find("Player");
  AddProjectile();
  AddSmoke(muzzle);
  chamberState_ = ChamberState::Loaded;
  ResetDropGrenade();
  // Shown only after ResetDropGrenade has stilled it and laid it in its place.
  grenadeDrop_->object->SetActive(true);
}

void Attachment_GrenadeLauncher::AddBreechGrenade(const Ref<SceneObject>& model) {
  // Its parent is the model and not the slide, so the clip does not carry it along by way of
  // Z_Slide.
  const auto copy = Instantiate(grenadeAnimation_, model);
  grenadeDrop_ = copy->Add<RigidBody>();
  grenadeDropSlug_ = copy->Child(0);
}

void Attachment_GrenadeLauncher::AddProjectile() {
  const auto projectile = Instantiate(grenadeDropSlug_, projectileLaunchPoint_);
  // This one is never fired itself. It stays inactive as the template, and LaunchProjectile
  // activates the clones.
  projectile->SetActive(false);
  projectile->SetLocalPosition(Zero);
  projectile->layer = ProjectileLayer;
  projectile->Add<RigidBody>()->isContinuous = true;
  projectile->Add<GrenadeLogic>();
  projectile->Add<BoxCollider>()->SetSize({0.75f, 0.75f, 1.2f});
  grenadeSlugProjectile_ = projectile;
}

void Attachment_GrenadeLauncher::AddSmoke(const Ref<SceneObject>& muzzle) {
  const auto smoke =
      Instantiate(Resources::LoadTemplate("Particles/PS_Muzzle_Suppressed"), muzzle->Position());
  if (!smoke) return;
  smoke->Rename("M203_BarrelSmoke");
  smoke->SetParent(muzzle);
  smoke->SetLocalAngles({0, 180, 0});  // towards the muzzle
  barrelParticles_ = smoke->Get<ParticleSystem>();
}

// ---- Touches

void Attachment_GrenadeLauncher::HandleDown() {
  switch (launcherComponent) {
    case WeaponComponent::Barrel:
      return ListenForSwipe();
    case WeaponComponent::Trigger:
      return controllerBarrel->HandleTrigger();
    case WeaponComponent::Safety:
      return;
  }
}

// Behind some magazines no finger gets at the trigger.
void Attachment_GrenadeLauncher::HandleRelease() {
  constexpr float Still = 0.1f;
  const Vector2 way = simManager->GetTriggerHitPoint() - Vector2(simManager->GetInitialHitPoint());
  // A finger that went 0.03 across and 0.04 up has moved 0.05 and still taps; 0.3 and 0.4 make
  // 0.5, which is no tap.
  const bool isTap = simManager->GetTapCount() == 1 && glm::length(way) < Still;
  if (isTap && launcherComponent == WeaponComponent::Barrel) HandleTrigger();
}

void Attachment_GrenadeLauncher::ListenForSwipe() {
  constexpr float Resistance = 0.25f;
  if (!simManager->TestForSwipe(Resistance, barrelOpen_ ? Direction::Left : Direction::Right)) return;
  // Without this the same touch could go on to work the barrel the other way.
  simManager->LockInputUntilRelease();
  Start(barrelOpen_ ? OnSlideReturn() : OnSlideExtend());
}

void Attachment_GrenadeLauncher::HandleTrigger() {
  // After a shot the state is Fired until the barrel has been opened, so a second pull does
  // nothing.
  if (chamberState_ == ChamberState::Loaded && !barrelOpen_) Fire(false);
}

// ---- Loading

Routine Attachment_GrenadeLauncher::OnSlideExtend() {
  Lock(true);
  barrelOpen_ = true;
  PlaySound(soundOpen);
  // Shown before the clip starts, so that the new grenade is seen coming in while the old one
  // falls out.
  grenadeAnimation_->SetActive(true);
  myAnimation->Play(loadAnimation);
  co_await ThrowOut();
  co_await ClipEnds();
  // Must wait until ThrowOut has read the state: set any earlier, a spent case would be thrown out
  // with its slug still on it.
  chamberState_ = ChamberState::Loaded;
  Lock(false);
}

// The grenade, or the case that is left of it.
Routine Attachment_GrenadeLauncher::ThrowOut() {
  constexpr float After = 0.3f;  // seconds
  ResetDropGrenade();
  // Opening a launcher that was not fired throws out the whole grenade; after a shot only the case
  // falls.
  grenadeDropSlug_->SetActive(chamberState_ != ChamberState::Fired);
  co_await Seconds(After);
  grenadeDrop_->usesGravity = true;
  // The push comes after gravity is on, and 0.3 seconds into the opening clip.
  grenadeDrop_->AddForce(emptyEjectVelocity, Axes::Own);
  grenadeDrop_->AddTorque(emptyEjectTorque, Axes::Own);
}

Routine Attachment_GrenadeLauncher::OnSlideReturn() {
  Lock(true);
  barrelOpen_ = false;
  PlaySound(soundClosed);
  myAnimation->Play(returnAnimation);
  co_await ClipEnds();
  // The physical grenade takes over from the animated one at the end of the clip. It copies that
  // one's rotation, and gets back the slug that the last shot may have hidden.
  ResetDropGrenade();
  grenadeAnimation_->SetActive(false);
  grenadeDropSlug_->SetActive(true);
  Lock(false);
}

Routine Attachment_GrenadeLauncher::HandleRangeReload() {
  co_await OnSlideExtend();
  co_await OnSlideReturn();
}

void Attachment_GrenadeLauncher::ResetDropGrenade() {
  // Gravity and both speeds have to go, or the grenade would drift on from the place it is put
  // back to.
  grenadeDrop_->usesGravity = false;
  grenadeDrop_->velocity = grenadeDrop_->spin = Zero;
  grenadeDrop_->object->SetPosition(dropReset_->Position());
  grenadeDrop_->object->SetRotation(grenadeAnimation_->Rotation());
}

Routine Attachment_GrenadeLauncher::ClipEnds() {
  // Without a simManager the clip is polled once a frame instead.
  if (simManager) {
    co_await simManager->AnimationWait(myAnimation->object);
  } else {
    while (myAnimation->IsPlaying()) co_await NextFrame();
  }
}

void Attachment_GrenadeLauncher::Lock(bool locked) {
  if (simManager) simManager->LockInput(locked, this);
}

// ---- Firing

void Attachment_GrenadeLauncher::Fire(bool /*isSighted*/) {
  if (simManager) simManager->LockInputUntilRelease();
  PlaySound(soundFire);
  chamberState_ = ChamberState::Fired;
  // What remains in the breech is the case, which the next opening throws out.
  grenadeDropSlug_->SetActive(false);
  if (barrelParticles_) barrelParticles_->Play();
  LaunchProjectile();
}

void Attachment_GrenadeLauncher::LaunchProjectile() {
  const auto eye = Camera::Main();
  // In the simulator the shot leaves the muzzle, turned like the grenade on the slide. On a range
  // it starts at the main camera and goes where that looks.
  const auto from = useSimControls_ ? projectileLaunchPoint_ : eye->object;
  const auto along = useSimControls_ ? grenadeAnimation_ : eye->object;
  const auto projectile = Instantiate(grenadeSlugProjectile_, from->Position(), along->Rotation());
  projectile->SetLocalScale(One);
  projectile->SetActive(true);
  if (!useSimControls_) return;  // there it finds its way itself
  projectile->Get<RigidBody>()->AddForce({0, 0, static_cast<float>(ejectForce)}, Axes::Own);
  Start(DelayGrenadeColliderActivation());
}

// The grenade leaves through the touch box.
Routine Attachment_GrenadeLauncher::DelayGrenadeColliderActivation() {
  const auto touched = object->Get<BoxCollider>();
  touched->SetEnabled(false);
  co_await NextFrame();
  co_await NextFrame();
  touched->SetEnabled(true);
}

void Attachment_GrenadeLauncher::PlaySound(Shared<Sound> soundToPlay) {
  if (!soundToPlay || PlayerSettings::AUDIO_DISABLE_SFX) return;
  if (simManager) return simManager->PlaySound(soundToPlay);
  // Only LinkToRange adds this source, so this path belongs to the range.
  myAudioSource_->Hold(soundToPlay);
  myAudioSource_->Play();
}

OPERATIONS(Attachment_GrenadeLauncher, InitAttachment, HandleDown, HandleRelease)
