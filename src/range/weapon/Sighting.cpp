#include "range/weapon/Sighting.h"

#include <algorithm>
#include <cmath>

#include "catalogue/Attachment.h"
#include "catalogue/Ratings.h"
#include "catalogue/Weapon.h"
#include "engine/math/Numbers.h"
#include "engine/object/Flag.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"
#include "engine/time/Time.h"
#include "range/controls/ClampCameraRotation.h"
#include "range/display/RangeDisplay.h"
#include "range/replays/Recording.h"
#include "range/weapon/Firing.h"
#include "range/weapon/RangeGunSetup.h"
#include "range/weapon/ScopeReticle.h"
#include "state/ActiveEquipment.h"
#include "state/PlayerSettings.h"
#include "state/Tuning.h"

namespace {

using Equipment = ActiveEquipment;

float LevelOf(const Attachment& scope, size_t index) {
  return scope.magnificationLevels[static_cast<int>(index)];
}

}  // namespace

// ---- Where it is held

void Sighting::InitSighting() {
  magnificationLevel_ = 0;
  SetMagnification(1);
  weaponPivot = object->Find("ParentPivot/Unsighted_Pivot");
  if (!weaponPivot) return;
  sightedPivot = object->Find("ParentPivot/Sighted_Pivot");
  unsightedPivot_ = NewObject("Unsighted_Pivot_Destination", object);
  leftPivot_ = NewObject("LeftPivot", object->Find("ParentPivot"));
  const Vector3 place = weaponPivot->Position();
  for (const auto& pivot : {unsightedPivot_, leftPivot_}) {
    pivot->SetPosition(place);
    pivot->SetRotation(weaponPivot->Rotation());
  }
  leftPivot_->SetPosition(WithX(place, 2 * object->Position().x - place.x));
  if (!PlayerSettings::RIGHTHANDED) SwitchUnsighted();
  defaultGunFOV_ = gunCam->fieldOfView;
  weaponLayers_ = gunCam->layers;
}

void Sighting::InitSightingPositions() {
  const Row<Attachment> scope = Equipment::ACTIVESCOPE;
  const auto display = Menu<RangeDisplay>();
  if (!scope) {
    if (display) display->SetZoomText("");
    return LookOverItems();
  }
  const auto& levels = scope->magnificationLevels;
  if (!weaponPivot || !levels || levels.Length() == 0 || !useSimpleScopingMethod) return;
  if (const auto centre = MarkOn(*scope, "Sight_Centre")) {
    LookThrough(centre);
  } else {
    Log::Warning("{} has no Sight_Centre", scope->shortNameOfItem);
  }
  const float strongest = levels[0], weakest = levels[levels.Length() - 1];
  zoomedFieldOfView_ = strongest == 1 ? defaultFOV : FieldFor(weakest);
  if (!IsMarksman()) return;
  zoomedFieldOfView_ = FieldFor(strongest);
  magnification_ = strongest;
  movesClipping_ = HasSniperScope() && scope->magnification >= 5;
  if (display) display->InitialiseZoomText();
}

// From now on this is where the weapon goes, so that its sight stands before the eye.
void Sighting::LookThrough(const Ref<SceneObject>& centre) {
  centre->SetParent(nullptr);
  const Vector3 eye = gunCam->object->Position() + gunCam->object->ForwardDirection() * sightedOffset;
  centre->SetPosition(HandPivot()->Position() + eye - centre->Position());
  sightedPivot = centre;
}

// Accessories on top would hide the target: the weapon is held lower, until they end just below what is hit.
void Sighting::LookOverItems() {
  constexpr float Free = 0.01f;  // at a distance of 1
  if (!weaponPivot) return;
  const Matrix4 toEye = glm::inverse(gunCam->object->ToWorldMatrix()) * sightedPivot->ToWorldMatrix() *
                        glm::inverse(weaponPivot->ToWorldMatrix());
  float lower = 0;
  for (const auto& item : Gun->AllBelow()) {
    if (!item->Name().starts_with("A_P_")) continue;
    Vector3 least(1e9f), most(-1e9f);
    for (const auto& renderer : item->GetAllBelow<MeshRenderer>(false)) {
      const Matrix4 place = toEye * renderer->object->ToWorldMatrix();
      for (const Mesh::Vertex& vertex : renderer->mesh->vertices) {
        const Vector3 seen(place * Vector4(vertex.position, 1));
        least = glm::min(least, seen);
        most = glm::max(most, seen);
      }
    }
    const bool hidesTarget = least.x < 0 && most.x > 0 && least.y < 0 && most.y > 0;
    if (hidesTarget) lower = std::max(lower, most.y + Free * most.z);
  }
  sightedPivot->MoveInWorld(gunCam->object->UpDirection() * -lower);
}

const Ref<SceneObject>& Sighting::HandPivot() const {
  return PlayerSettings::RIGHTHANDED ? unsightedPivot_ : leftPivot_;
}

float Sighting::Lowered() const {
  const Vector3 eye = sightedPivot->Position();
  return Clamp01(glm::distance(weaponPivot->Position(), eye) / glm::distance(HandPivot()->Position(), eye));
}

// From the eye it goes to the new hand by itself.
void Sighting::SwitchUnsighted() {
  if (weaponPivot && !isSighted && !isSighting) MovePivot(HandPivot(), 1);
}

void Sighting::MovePivot(const Ref<SceneObject>& to, float part) {
  weaponPivot->SetPosition(Lerp(weaponPivot->Position(), to->Position(), part));
  weaponPivot->SetRotation(Slerp(weaponPivot->Rotation(), to->Rotation(), part));
}

// ---- Raised and lowered

Routine Sighting::Sight(bool forced) {
  if (!weaponPivot || (!forced && (isSighting || isReloading))) co_return;
  while (isSighting) co_await NextFrame();
  if (Time::scale == 0) {  // a lesson stops it, and the weapon would stay half way
    const Flag asked(isSighting);
    while (Time::scale == 0) co_await NextFrame();
  }
  Recording::RecordGunAction(GunAction::Sight);
  if (!useSimpleScopingMethod) co_return;
  const Flag sighting(isSighting);
  co_await (isSighted ? Lower() : Raise());
}

// Training may have changed since the weapon was made ready.
float Sighting::Speed() const {
  const float speed = Ratings::SIGHTINGSPEEDMULTIPLIER[Equipment::ACTIVEWEAPON->weaponID];
  return std::isfinite(speed) && speed > 0 ? speed : 1;
}

// The view has narrowed after a third of the way.
Routine Sighting::Raise() {
  const Row<Attachment> scope = Equipment::ACTIVESCOPE;
  const auto reticle = As<ScopeReticle>();
  SetMagnification(magnification_);
  if (zoomedFieldOfView_ != 0) magnificationLevel_ = Truncate(LevelOf(*scope, 0));
  if (IsMarksman() && scope) ClampCameraRotation::RestrictMarksmanCamera();
  const float started = Time::now, speed = Speed();
  for (float t = 0; t < 1; co_await NextFrame()) {
    t = (Time::now - started) * speed;
    SetFields(Lerp({defaultFOV, defaultGunFOV_}, SightedFields(), 3 * t));
    MovePivot(sightedPivot, t);
    MoveClipping(2 * t);
    const float shown = Clamp01(2 * t - 0.5f);
    if (shown >= 1 && StaysAtEye()) gunCam->layers = OnlyLayer(ScopeReticle::Layer);
    reticle->SetReticleAlpha(shown);
  }
  MovePivot(sightedPivot, 1);  // it has trailed behind the view since, and a sniper scope would stay there
  if (HasScope()) ShowHands(false);
  isSighted = true;
}

// In half the time.
Routine Sighting::Lower() {
  if (IsMarksman()) ClampCameraRotation::RestoreCameraBounds();
  gunCam->layers = weaponLayers_;
  ShowHands(true);
  SetMagnification(1);
  magnificationLevel_ = 0;
  const Vector2 seen = SightedFields();
  const float started = Time::now, speed = Speed() * 2;
  for (float t = 0; t < 1; co_await NextFrame()) {
    t = (Time::now - started) * speed;
    SetFields(Lerp(seen, {defaultFOV, defaultGunFOV_}, 3 * t));
    MovePivot(HandPivot(), t);
    MoveClipping(1 - 6 * t);  // before the ground nearby is seen again
    As<ScopeReticle>()->SetReticleAlpha(Clamp01(1 - 2 * t));
  }
  isSighted = false;
}

// The hand on it would hide everything from who looks over the sights, or is about to. A quick shot may come
// on the way back.
Routine Sighting::SinkForBolt() {
  constexpr float Depth = 1;  // decimetres
  constexpr float Speed = 7;  // sinkings a second
  if (isSunk_) co_return;
  const Flag sunk(isSunk_);
  const Vector3 place = Gun->LocalPosition();
  const auto isWorked = [&] { return GunAnim->IsPlaying(chargeAnim); };
  float part = 0;
  do {
    const bool isAtEye = isSighted || isSighting;
    part = Clamp01(part + (isWorked() && isAtEye ? Speed : -Speed) * Time::frame);
    Gun->SetLocalPosition(place - Up * (Depth * SmoothStep(0, 1, part)));
    co_await NextFrame();
  } while (part > 0 || isWorked());
}

// Magnified, the one on the bolt would cover what is seen through a scope.
void Sighting::ShowHands(bool areShown) {
  for (const auto& part : Gun->AllBelow()) {
    if (part->Name() == "Hands") part->SetActive(areShown);
  }
}

void Sighting::MoveClipping(float part) {
  constexpr float Near = 1, AtEye = 15;  // metres
  if (movesClipping_ && scopeCam) scopeCam->nearPlane = Lerp(Near, AtEye, part);
}

// ---- What is seen

float Sighting::FieldFor(float magnification) const {
  return 2 * glm::degrees(std::atan(std::tan(glm::radians(defaultFOV) / 2) / magnification));
}

// The weapon grows less than what is behind it.
Vector2 Sighting::SightedFields() const {
  const bool hasScope = zoomedFieldOfView_ != 0;
  return Vector2(hasScope ? zoomedFieldOfView_ : defaultFOV,
                 hasScope ? zoomedFieldOfView_ / 2 : defaultGunFOV_) *
         Tuning::REFLEXSIGHTMULTIPLIER;
}

void Sighting::SetFields(Vector2 degrees) {
  if (!scopeCam) As<RangeGunSetup>()->InitCams();
  if (scopeCam) scopeCam->fieldOfView = degrees.x;
  gunCam->fieldOfView = degrees.y;
  As<ScopeReticle>()->ScopedFieldCorrection();
}

void Sighting::ResetFOV() { SetFields({defaultFOV, defaultFOV}); }

void Sighting::SetMagnification(float magnification) {
  controlMultiplier_ = magnification == 1 ? 1 : 1 / (4 * std::log2(magnification));
}

// ---- The zoom button

std::string Sighting::CycleZoomLevel() {
  const Row<Attachment> scope = Equipment::ACTIVESCOPE;
  const bool isFree = As<Firing>()->TestIfCanFire() && !isSighting && !isReloading;
  if (isFree && isSighted && scope) {
    StepZoom(*scope);
  } else if (isFree) {
    Start(Sight(true));
    if (scope) return fmt::format("{}", LevelOf(*scope, 0));
  }
  return scope ? fmt::format("{}", LevelOf(*scope, zoomIndex_)) : "";
}

// After the weakest magnification the weapon goes down, and begins with the strongest when it is raised
// again.
void Sighting::StepZoom(const Attachment& scope) {
  const bool isLast = zoomIndex_ + 1 >= static_cast<size_t>(scope.magnificationLevels.Length());
  if (isLast) Start(Sight(false));  // from what is seen now
  zoomIndex_ = isLast ? 0 : zoomIndex_ + 1;
  zoomedFieldOfView_ = FieldFor(LevelOf(scope, zoomIndex_));
  magnification_ = LevelOf(scope, zoomIndex_);
  if (isLast) return;
  SetMagnification(magnification_);
  SetFields(SightedFields());
}
