#include "range/weapon/ShotResolution.h"

#include <array>
#include <limits>
#include <optional>

#include "catalogue/Ratings.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponCharacteristics.h"
#include "engine/math/Numbers.h"
#include "engine/math/Random.h"
#include "engine/physics/Collider.h"
#include "engine/render/Screen.h"
#include "range/HitScoring.h"
#include "range/replays/Recording.h"
#include "range/targets/ChildCollider.h"
#include "range/targets/PaperTargetHandler.h"
#include "range/targets/RangeExtrasHandler.h"
#include "range/targets/WholeTarget.h"
#include "range/weapon/BallisticPath.h"
#include "range/weapon/ImpactEffects.h"
#include "range/weapon/RangeGunSetup.h"
#include "range/weapon/Recoil.h"
#include "range/weapon/Sighting.h"
#include "range/weapon/Tracers.h"
#include "simulator/weapon/RangeGunState.h"
#include "state/ActiveEquipment.h"

namespace {

constexpr float Reach = 150;  // metres

// What a shot does to things that bear a tag. Each tells whether they may be shot.

bool HitTarget(HitScoring& range, const RayHit& hit, int damage) {
  const bool isRight = range.HitTarget(hit.collider->id, hit.point, damage);
  range.BreakHeadshotStreak();
  return isRight;
}

bool HitHead(HitScoring& range, const RayHit& hit, int) {
  const int before = range.run.totalHeadshots;
  const bool isRight = hit.collider->object->Get<DestructableHandler>()->Hit(hit.point);
  if (range.run.totalHeadshots > before) range.TrackHeadshots();
  return isRight;
}

bool HitPart(HitScoring&, const RayHit& hit, int) {
  return hit.collider->object->Get<ChildCollider>()->Hit(hit.point);
}

bool HitThing(HitScoring&, const RayHit& hit, int) {
  return hit.collider->object->Get<DestructableHandler>()->Hit(hit.point);
}

bool HitExtra(HitScoring&, const RayHit& hit, int) {
  hit.collider->object->Get<RangeExtrasHandler>()->Hit(false);
  return true;
}

bool HitSideshow(HitScoring& range, const RayHit& hit, int damage) {
  return range.HitTarget(hit.collider->id, hit.point, damage, "", TypeOfTargetHit::SideShow);
}

bool HitThrown(HitScoring& range, const RayHit& hit, int damage) {
  const std::string tag = hit.collider->object->Tag();
  return range.HitTarget(hit.collider->id, damage, tag, TypeOfTargetHit::Destructable);
}

struct Rule {
  std::string_view tag;
  bool keepsStreak;
  bool isFilmed;  // when it is the run's last one
  bool (*hit)(HitScoring& range, const RayHit& hit, int damage);
};
constexpr std::array Rules = {
    Rule{"Target", true, true, HitTarget},
    Rule{"TargetHead", true, true, HitHead},
    Rule{"DestructableChild", false, false, HitPart},
    Rule{"Destructable", false, false, HitThing},
    Rule{"RangeExtra", false, false, HitExtra},
    Rule{"SideshowTarget", true, false, HitSideshow},
    Rule{"Fruit", true, false, HitThrown},
    Rule{"Misc", true, false, HitThrown},
};

// Of a cube around a place.
Vector3 Corner(int number, float off) {
  return {number & 1 ? off : -off, number & 2 ? off : -off, number & 4 ? off : -off};
}

}  // namespace

Ref<Camera> ShotResolution::Eye() {
  if (!scopeCam) As<RangeGunSetup>()->InitCams();
  return scopeCam;
}

// ---- Pellets, which are there at once

void ShotResolution::RaycastBullet() {
  constexpr int DeepestStep = 8;  // from there on a shot goes through everything
  shot_.hasHit = false;
  const Ray ray = AimedRay();
  if (!penetrationRounds) {
    if (const auto hit = Physics::Cast(ray, Reach)) BulletImpact(*hit, shot_);
  } else if (extraPenetrations <= DeepestStep) {
    Penetrate(ray);
  } else {
    for (const RayHit& hit : Physics::CastAll(ray, Reach)) BulletImpact(hit, shot_);
  }
}

// Through a scope the spread is the same part of the view as it is without, or magnifying would narrow it.
Ray ShotResolution::AimedRay() {
  const float spread = currentBallisticSpread + accuracyOffset * effectiveWeaponTypeHipMultiplier;
  const float wider = isSighted ? 1 : Ratings::HIPMULTIPLIER;
  const float right = Random::Range(-spread, spread) * wider, up = Random::Range(-spread, spread) * wider;
  const Vector2 pixel{static_cast<float>(Screen::width) * (right + 0.5f),
                      static_cast<float>(Screen::height) * (up + 0.5f)};
  const Ref<Camera> eye = Eye();
  const float seen = eye->fieldOfView;
  if (isSighted) eye->fieldOfView = As<Sighting>()->defaultFOV;
  const Ray ray = eye->ScreenRay(pixel);
  eye->fieldOfView = seen;
  return ray;
}

void ShotResolution::Penetrate(Ray ray) {
  constexpr int MostSurfaces = 4;
  constexpr float BehindSurface = 0.2f;  // metres
  for (int i = 0; i < MostSurfaces; ++i) {
    const auto hit = Physics::Cast(ray, Reach);
    if (!hit) return;
    BulletImpact(*hit, shot_);
    ray.origin = hit->point + ray.direction * BehindSurface;
  }
}

// ---- Marksmen's rounds, which take their time and fall

Routine ShotResolution::FireBallisticRound() {
  constexpr float ShortestRange = 100, LongestRange = 10000;  // metres
  const Weapon& weapon = *ActiveEquipment::ACTIVEWEAPON;
  const float strayed = Random::Range(0.0f, Ratings::Lack(Ratings::ACCURACY[weapon.weaponID])) * 5;
  const float recoil = currentBallisticSpread * 100, most = strayed + recoil;
  const float x = Random::Range(-most, most), y = Random::Range(-most, most);
  const float z = Random::Range(-most, strayed - recoil);
  const float range = std::clamp(weapon.characteristics->effectiveRange, ShortestRange, LongestRange);
  const BallisticPath path(*Eye()->object, range * 0.4f, Vector3(x, y, z) / 10.0f);
  As<Recoil>()->BallisticRecoil();
  Shot round;  // others may be on their way meanwhile
  for (int piece = 0; piece < BallisticPath::Pieces; ++piece) {
    if (const auto hit = Physics::CastLine(path.Start(piece), path.End(piece))) BulletImpact(*hit, round);
    co_await Seconds(BallisticPath::SecondsAfter(piece));
  }
}

float ShotResolution::CalcDamage(Vector3 originPoint, Vector3 hitPoint) const {
  constexpr float LeftBeyondRange = 0.9f;  // for each effective range that it flies farther
  const float range = ActiveEquipment::ACTIVEWEAPON->characteristics->effectiveRange;
  const float beyond = glm::distance(originPoint, hitPoint) - range;
  float damage = static_cast<float>(RangeGunState::CURRENT_AMMO_DAMAGE / decalCount);
  for (int i = beyond > 0 ? Ceil(beyond / range) : 0; i > 0 && damage >= 1; --i) damage *= LeftBeyondRange;
  return damage;
}

// ---- What it meets

void ShotResolution::BulletImpact(const RayHit& hit, Shot& shot) {
  if (!hit.collider) return;  // what it went through before took it along
  if (Recording::PLAYBACK_isRecording) Record(hit);
  Meet(hit, shot);
}

// Where a replay would find something else, it is told a place close by.
void ShotResolution::Record(const RayHit& hit) {
  constexpr float Step = 0.01f;  // metres
  const Vector3 from = Eye()->object->Position();
  const auto isFound = [&](Vector3 place) {
    const auto found = FindRecorded(ReplayFile::Kept(from), ReplayFile::Kept(place));
    return found && found->collider->object->Tag() == hit.collider->object->Tag() &&
           WholeTarget(*found->collider) == WholeTarget(*hit.collider);
  };
  Vector3 place = hit.point;
  for (int corner = 0; corner < 3 * 8 && !isFound(place); ++corner) {
    place = hit.point + Corner(corner, Step * static_cast<float>(1 + corner / 8));
  }
  Recording::RecordHit(from, place);
}

void ShotResolution::Meet(const RayHit& hit, Shot& shot) {
  const std::string tag = hit.collider->object->Tag();
  if (tag != "SideshowTarget" && tag != "Fruit" && tag != "Misc") As<ImpactEffects>()->ImpactParticle(hit);
  const Vector3 from = Eye()->object->Position();
  if (tracerRounds) Start(As<Tracers>()->FireTracer(from, hit.point));
  const float damage = IsMarksman() ? CalcDamage(from, hit.point) : bulletDamage;
  DebugLog("Hit {} on {} for {}", tag, hit.collider->object->Name(), Truncate(damage));

  const auto range = Range<HitScoring>();
  if (tag == "PaperTarget" && paperTarget) paperTarget->AttachDecal(hit.point);
  const auto rule = std::ranges::find(Rules, tag, &Rule::tag);
  if (rule == Rules.end()) return;
  if (rule->isFilmed) {
    range->run.lastRay = hit;
    range->run.lastRayKnown = true;
    range->run.usedLastAmmoOnLastRay = ammo < 1;
  }
  const SceneObject* const target = WholeTarget(*hit.collider).Get();
  if (!rule->hit(*range, hit, Truncate(damage))) return;  // it mustn't be shot
  if (!std::exchange(shot.hasHit, true)) range->CountShotThatHit();
  if (!rule->keepsStreak) return;
  shot.targets.insert(target);
  if (!IsMarksman()) return;
  if (std::exchange(awaitsHit_, false)) range->CheckStreak(1);
  HitScoring::CountTogether(static_cast<int>(shot.targets.size()));
}

void ShotResolution::BeginShot() {
  shot_ = {};
  RangeRun& run = Range()->run;
  run.pelletsInShot = IsMarksman() ? 1 : decalCount;
  run.usedLastAmmoOnLastRay = false;
  if (IsMarksman() && std::exchange(awaitsHit_, true)) Range<HitScoring>()->BreakScoreStreak();
}

void ShotResolution::CountStreak() {
  if (IsMarksman()) return;
  const auto range = Range<HitScoring>();
  const auto hit = static_cast<int>(shot_.targets.size());
  hit > 0 ? range->CheckStreak(hit) : range->BreakScoreStreak();
  DebugLog("Streak {}", range->run.currentStreak);
}

// ---- What it meets again

// Records are a centimetre off at most, which may be beside what was hit. In a replay with frames of its own,
// a target on its way may be a little farther off. The place decides: a chest is as far away as its head.
std::optional<RayHit> ShotResolution::FindRecorded(Vector3 from, Vector3 place) {
  constexpr float Near = 0.03f;    // metres
  constexpr float Beyond = 1.05f;  // of the way, since the place is on a surface
  std::optional<RayHit> nearest;
  float least = std::numeric_limits<float>::infinity();
  const auto look = [&](Vector3 aside) {
    const Vector3 way = place + aside - from;
    const float distance = glm::length(way);
    for (const RayHit& hit : Physics::CastAll({from, Normalised(way)}, distance * Beyond)) {
      const float off = glm::distance(hit.point, place);
      if (off < least) nearest = hit, least = off;
    }
  };
  look(Zero);
  for (const float off : {0.005f, 0.05f, 0.15f}) {
    for (int corner = 0; corner < 8 && least > Near; ++corner) {
      look(Corner(corner, off));
    }
  }
  return nearest;
}

void ShotResolution::PlaybackHit(int index) {
  const ReplayFile::Hit& recorded = Recording::PLAYBACK_replay.hits.at(static_cast<size_t>(index));
  constexpr float Off = 0.03f;  // metres, from the way of the pellet that has met something before
  const Vector3 way = recorded.position - recorded.origin;
  const bool isSamePellet = penetrationRounds && glm::length(glm::cross(way, replayedWay_)) < Off;
  if (!isSamePellet) shot_.hasHit = false;
  replayedWay_ = Normalised(way);
  Shot round;
  const auto hit = FindRecorded(recorded.origin, recorded.position);
  if (hit) Meet(*hit, IsMarksman() ? round : shot_);
}
