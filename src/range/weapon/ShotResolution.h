// Finds out where a shot goes, and tells whatever it meets.
#pragma once

#include <set>

#include "engine/physics/Physics.h"
#include "simulator/weapon/RangeGunState.h"

class ShotResolution : public virtual RangeGunState {
 public:
  void RaycastBullet() override;  // one pellet
  Routine FireBallisticRound();
  void PlaybackHit(int index);
  void SetPaperTarget(Ref<PaperTargetHandler> paper) { paperTarget = paper; }  // which gets the holes

  // A shot that hits something keeps the streak. A marksman's round has until the next one to do so.
  void BeginShot();
  void CountStreak();  // once the shot has hit all that it hits at once

 private:
  // What a shot has hit so far, with all its pellets.
  struct Shot {
    bool hasHit = false;                   // anything that scores, with its present pellet
    std::set<const SceneObject*> targets;  // whole ones, which keep the streak
  };

  Ref<Camera> Eye();
  Ray AimedRay();
  void Penetrate(Ray ray);
  void BulletImpact(const RayHit& hit, Shot& shot);
  void Record(const RayHit& hit);
  void Meet(const RayHit& hit, Shot& shot);
  static std::optional<RayHit> FindRecorded(Vector3 from, Vector3 place);
  float CalcDamage(Vector3 originPoint, Vector3 hitPoint) const;

  Shot shot_;                     // the present one, whose pellets are there at once
  Vector3 replayedWay_{0, 0, 0};  // of a replay's last pellet
  bool awaitsHit_ = false;        // of a marksman's round
};
