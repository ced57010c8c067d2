// Finds out where a shot goes, and tells whatever it meets.
#pragma once

#include "engine/physics/Physics.h"
#include "simulator/RangeGunState.h"

class ShotResolution : public virtual RangeGunState {
 public:
  void RaycastBullet() override;  // one pellet
  Routine FireBallisticRound();
  void BulletImpact(const RayHit& hit);
  void PlaybackHit(int index);
  void SetPaperTarget(Ref<PaperTargetHandler> paper) { paperTarget = paper; }  // which gets the holes

  // A shot that hits something keeps the streak. A marksman's round has until the next one to do so.
  void BeginShot();
  void CountStreak();  // once the shot has hit all that it hits at once

 private:
  Ref<Camera> Eye();
  Ray AimedRay();
  void Penetrate(Ray ray);
  void Meet(const RayHit& hit);
  static std::optional<RayHit> FindRecorded(Vector3 from, Vector3 place);
  float CalcDamage(Vector3 originPoint, Vector3 hitPoint) const;

  int hitATarget_ = 0;      // scoring hits of the present shot
  bool awaitsHit_ = false;  // of a marksman's round
};
