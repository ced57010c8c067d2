/*
 * Picks the muzzle flash by the cartridge's charge when the model wakes, then plays it or the
 * ejection effect on request. EmitMuzzle plays whatever psActiveMuzzle holds, which
 * UpdateSuppressor switches between the plain and the suppressed flash. Effects whose nodes the
 * model lacks stay null, and asking for them does nothing.
 */
#include "simulator/weapon/SimPSManager.h"

#include "catalogue/Ammunition.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponCharacteristics.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "simulator/SimulatorModes.h"
#include "state/ActiveEquipment.h"

namespace {

std::string MuzzleFor(float chargeMass, bool isRange) {
  // The simulator knows two sizes, ranges three: a charge of 1.4 is Small in the simulator and
  // Medium on a range, 0.8 is still Small there, and Large begins above 1.8.
  if (!isRange) return chargeMass > 1.4f ? "Particles/PS_Muzzle_Large" : "Particles/PS_Muzzle_Small";
  const std::string folder = "Particles/RangeMuzzles/PS_Muzzle_Range_";
  return folder + (chargeMass <= 0.8f ? "Small" : chargeMass > 1.8f ? "Large" : "Medium");
}

Ref<ParticleSystem> AddFlash(const std::string& path, const Ref<SceneObject>& muzzle) {
  const auto flash = Instantiate(Resources::LoadTemplate(path), muzzle->Position(), muzzle->Rotation());
  if (!flash) return nullptr;
  flash->SetParent(muzzle);
  const auto particles = flash->Get<ParticleSystem>();
  // Stopped at once, so that it waits for EmitMuzzle.
  particles->Stop();
  return particles;
}

}  // namespace

void SimPSManager::Wake() {
  disableSuppressorInRage = !IsInSimulator();
  const auto root = Find("PS_Root");
  if (!root) return;
  if (const auto chamber = root->Find("PE_Ejection")) psChamber = chamber->Get<ParticleSystem>();
  const auto muzzle = root->Find("PS_Muzzle");
  if (!muzzle) return;
  const float chargeMass = ActiveEquipment::ACTIVEWEAPON->characteristics->ammunition->chargeMass;
  psMuzzle = psActiveMuzzle = AddFlash(MuzzleFor(chargeMass, disableSuppressorInRage), muzzle);
}

void SimPSManager::UpdateSuppressor(bool attaching) {
  suppressorAttached = attaching;
  const auto muzzle = attaching ? Find("PE_MuzzleSuppressed") : nullptr;
  // Without a suppressor the flash made in Wake comes back, which is why psMuzzle is kept beside
  // the active one.
  psActiveMuzzle = !attaching ? psMuzzle
                   : muzzle   ? AddFlash("Particles/PS_Muzzle_Suppressed", muzzle)
                              : nullptr;
}

void SimPSManager::EmitMuzzle() {
  if (psActiveMuzzle && !(suppressorAttached && disableSuppressorInRage)) psActiveMuzzle->Play();
}

void SimPSManager::EmitEjection() {
  if (psChamber) psChamber->Play();
}
