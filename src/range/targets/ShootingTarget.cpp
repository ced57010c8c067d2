/*
 * Makes a target fire at the player at intervals. SetupShootyTarget readies the effects and starts
 * the routine under the name by which HoldFire stops it; either effect may be missing.
 */
#include "range/targets/ShootingTarget.h"

#include "device/AudioHandler.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "range/RangeState.h"
#include "range/display/ScoreFeed.h"

Ref<ParticleSystem> ShootingTarget::AddEffect(std::string_view name) const {
  const auto effect = Instantiate(Resources::LoadTemplate(fmt::format("Particles/RangeMuzzles/{}", name)),
                                  object->Find("TargetStrut/Target/Muzzle_Transform"));
  return effect ? effect->Get<ParticleSystem>() : nullptr;
}

void ShootingTarget::SetupShootyTarget() {
  AudioHandler::LoadAnnounce(Announcement::ShootingTargets);
  // Kept once it has been made, so that another setup doesn't add a second one.
  if (!warningPulse_) warningPulse_ = AddEffect("PS_RedPulse_Fire_1");
  if (!shootParticles_) shootParticles_ = AddEffect("PS_Muzzle_Range_Targets");
  if (warningPulse_) warningPulse_->Play();
  Start(ShootTimer(), "ShootTimer");
}

Routine ShootingTarget::ShootTimer() {
  // Asked only before each wait. Once that has begun, the burst follows unless HoldFire stops the
  // routine.
  while (isReady && Range()->run.playerHealth > 0) {
    co_await Seconds(shootDelay);
    if (warningPulse_) warningPulse_->Stop();
    if (shootParticles_) shootParticles_->Play();
    AudioHandler::PlaySoundAtPoint(object->Position(), Resources::Load<Sound>("Audio/RangeTarget_Burst"));
    co_await NextFrame();
    if (const auto feed = Menu<ScoreFeed>()) feed->ScreenFlash();
    Range()->run.playerHealth -= RangeEvent::enemyDamage;
    // Adds to the interval: with a delay of 2 seconds the bursts come about 2.1 apart.
    co_await Seconds(0.1f);
    AudioHandler::PlaySound(AudioHandler::aUIPlayerDamaged);
  }
}
