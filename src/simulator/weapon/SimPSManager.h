// The flash at a weapon's muzzle.
#pragma once

#include "engine/animation/ParticleSystem.h"
#include "engine/object/SceneObject.h"

class SimPSManager final : public Component {
 public:
  Ref<ParticleSystem> psMuzzle, psActiveMuzzle;
  Ref<ParticleSystem> psChamber;  // at the ejection port, where the model has one
  bool suppressorAttached = false;
  bool disableSuppressorInRage = false;  // on ranges a suppressed weapon shows none

  void Wake() override;
  void UpdateSuppressor(bool attaching);
  void EmitMuzzle();
  void EmitEjection();
};
