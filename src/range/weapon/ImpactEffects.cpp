/*
 * Fills pools of particle systems when the weapon is made ready, and takes from them for each hit.
 * A hit leaves its decal first, then its surface and the ammunition choose the sound and the
 * particles. Systems are used again and again: each is placed and restarted, and a routine
 * switches it off once its particles are gone. InitImpacts has to run before the first hit, and
 * after the calibre and the kind of rounds are known.
 */
#include "range/weapon/ImpactEffects.h"

#include <algorithm>

#include "catalogue/LadderEvent.h"
#include "catalogue/Weapon.h"
#include "engine/audio/SoundListener.h"
#include "engine/math/Numbers.h"
#include "engine/math/Random.h"
#include "engine/object/World.h"
#include "engine/physics/Collider.h"
#include "engine/render/Camera.h"
#include "engine/time/Time.h"
#include "range/weapon/HitSurface.h"
#include "range/weapon/ShotDecals.h"
#include "range/weapon/TrackForSeconds.h"
#include "range/weapon/TrueShape.h"
#include "state/ActiveEquipment.h"
#include "state/PlayerSettings.h"

// ---- Made ready with the weapon

void ImpactEffects::InitImpacts() {
  struct Row {
    Impact impact;
    const char *ofLargeCalibres, *ofOthers;
  };
  constexpr std::array Rows = {
      Row{Concrete, "impact_concrete_small", "impact_concrete_large"},
      Row{Dust, "impact_dust_small", "impact_dust_large"},
      Row{Metal, "impact_metal_small", "impact_metal_large"},
      Row{Wood, "impact_wood_small", "impact_wood_large"},
      Row{Cloth, "impact_cloth_small", "impact_cloth_large"},
      Row{Explosive, "PS_Explosive_tiny", "PS_Explosive_small"},
      Row{Incendiary, "PS_Incindary_small", "PS_Incindary_medium"},
  };
  const int quality = PlayerSettings::RENDERQUALITY;
  // Quality 1 keeps one system of each kind, 2 keeps three, and every other value five.
  const int count = quality == 1 ? 1 : quality == 2 ? 3 : 5;
  const auto parent = NewObject("Impact Particles");
  for (const Row& row : Rows) {
    const std::string name = largeCaliber ? row.ofLargeCalibres : row.ofOthers;
    impacts_[row.impact].Fill("Particles/" + name, count, parent);
  }
  if (incendiaryRounds) InitFlames(parent);
  sounds_.Load();
}

void ImpactEffects::InitFlames(const Ref<SceneObject>& parent) {
  const auto range = Range();
  const float event = range && range->currentRangeEvent ? range->currentRangeEvent->eventListIndex : 0;
  fireRandomSeed = Truncate(static_cast<float>(maxMagCapacity) + bulletDamage + event +
                            static_cast<float>(ActiveEquipment::ACTIVEWEAPON->weaponID));
  // Quality 1 gives three flames, 2 gives four, and from 4 on it stays at six.
  flames_.Fill("Particles/PS_flame_3sec", std::clamp(PlayerSettings::RENDERQUALITY + 2, 3, 6), parent);
}

// ---- Shown by each hit

void ImpactEffects::ImpactParticle(const RayHit& hit) {
  if (const auto range = Range<ShotDecals>()) range->CreateShotDecal(hit);
  const HitSurface surface = SurfaceOf(*hit.collider->object);
  const bool moves = !hit.collider->object->Tag().starts_with("Impact_");  // targets and what breaks
  if (!moves || surface == HitSurface::Paper) LetHear(surface, hit.point);
  // Paper has to leave here: its number in HitSurface is the one that Explosive has in Impact, so
  // the cast below would take it for an explosion.
  if (surface == HitSurface::Paper) return;
  auto impact = static_cast<Impact>(surface);
  if (explosiveRounds) impact = Explosive;
  // Set last, so it wins if the rounds explode as well.
  if (incendiaryRounds) impact = Incendiary;
  // Both special kinds come on top of the effect for concrete, whatever was hit.
  if (impact >= Explosive) Show(impacts_[Concrete].First(), hit);
  if (incendiaryRounds) StartFlame(hit, moves);
  Show(impacts_[impact].Next(), hit);
}

// One for all pellets of a shot.
void ImpactEffects::LetHear(HitSurface surface, Vector3 place) {
  // The first hit of a frame leaves the frame's number here; later ones in that frame find it and
  // stay silent.
  if (std::exchange(heardOf_, Time::frameCount) != Time::frameCount) Start(PlayWhenHeard(surface, place));
}

Routine ImpactEffects::PlayWhenHeard(HitSurface surface, Vector3 place) {
  constexpr float Speed = 180;    // metres a second, there as a bullet and back as a sound
  constexpr float Latest = 0.3f;  // seconds
  // A hit at 36 metres is heard after 0.2 seconds; from 54 metres on it stays at 0.3.
  co_await Seconds(std::min(glm::distance(SoundListener::Place(), place) / Speed, Latest));
  sounds_.Play(surface, place);
}

// The same sequence of hits gives the same flames. They become rarer as the run goes on.
void ImpactEffects::StartFlame(const RayHit& hit, bool follows) {
  // Hits that get no flame are counted too, so each hit draws with a seed of its own.
  const int drawn = flamesDrawn_++;
  Random::Seed(fireRandomSeed + drawn);
  // At quality 2 the first hit draws from 0 to 1000 and burns from 842 on, which is 159 of 1001
  // numbers. The thousandth still has 159, but of 2000.
  if (Random::Range(0, drawn + 1000) < drawn + 961 - 60 * PlayerSettings::RENDERQUALITY) return;
  const auto flame = flames_.Next();
  Show(flame, hit);
  if (flame && follows) flame->object->Get<TrackForSeconds>()->Init(hit.collider->object);
}

// From the beginning, out of the surface. Close by it is smaller, so that it never hides the view.
void ImpactEffects::Show(const Ref<ParticleSystem>& system, const RayHit& hit) {
  constexpr float WholeFrom = 12, Least = 0.1f;  // metres, and the part that is always left
  const std::optional<RayHit> seen = TrueShape::Under(hit);
  if (!system || !seen) return;
  // Read before the system is switched on. If it was still active, the routine of an earlier hit
  // is waiting to switch it off, and no second one is needed.
  const bool isStillShown = system->object->IsActive();
  system->object->SetPosition(seen->point);
  system->object->SetRotation(LookRotation(seen->normal));
  system->object->SetActive(true);
  const auto eye = Camera::Main();
  const float distance = eye ? glm::distance(eye->object->Position(), seen->point) : WholeFrom;
  for (const Ref<ParticleSystem>& part : system->object->GetAllBelow<ParticleSystem>()) {
    // At 6 metres the scale is 0.5, and nearer than 1.2 metres it stays at 0.1. Without a camera
    // it is 1.
    part->scale = std::clamp(distance / WholeFrom, Least, 1.0f);
  }
  system->Stop();
  system->Clear();
  system->Play();
  if (!isStillShown) Start(DisableParticleSystemAfterFinished(system));
}

// A system that was restarted during the wait is still alive at its end and is waited for again.
// It may also be destroyed meanwhile, so it is tested after each wait.
Routine ImpactEffects::DisableParticleSystemAfterFinished(Ref<ParticleSystem> system) {
  while (system && system->IsAlive()) co_await Seconds(system->duration + 0.1f);
  if (system) system->object->SetActive(false);
}
