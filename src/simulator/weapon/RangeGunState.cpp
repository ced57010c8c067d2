/*
 * Answers questions about the weapon's sight and the event from global equipment and game mode,
 * and gives the weapon's families guarded access to the model's clips and its reticle. The scope
 * is looked up afresh at each question, so an answer follows a change of equipment at once. A
 * missing model, clip or reticle makes the helpers do nothing.
 */
#include "simulator/weapon/RangeGunState.h"

#include <cmath>

#include "catalogue/Attachment.h"
#include "engine/object/World.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"

bool RangeGunState::IsMarksman() { return GameFlow::CURRENTGAMEMODE == GameMode::MarksmanRange; }

bool RangeGunState::HasScope() {
  const Row<Attachment> scope = ActiveEquipment::ACTIVESCOPE;
  // A sniper scope counts as a scope too, so this holds whenever HasSniperScope does.
  return scope && (scope->attachmentType == AttachmentType::Scope || HasSniperScope());
}

bool RangeGunState::HasSniperScope() {
  const Row<Attachment> scope = ActiveEquipment::ACTIVESCOPE;
  return scope && scope->attachmentType == AttachmentType::SniperScope;
}

bool RangeGunState::StaysAtEye() { return IsMarksman() && HasSniperScope(); }

// It hangs on a rail, or came with the mount that it belongs to.
Ref<SceneObject> RangeGunState::MarkOn(const Attachment& scope, std::string_view name) {
  for (const char* const kind : {"P", "U"}) {
    const auto mark = Find(fmt::format("A_{}_{}(Clone)/{}", kind, scope.shortNameOfItem, name));
    if (mark) return mark;
  }
  return nullptr;
}

void RangeGunState::PlayClip(const std::string& clip) {
  if (!GunAnim || !GunAnim->Has(clip)) return;
  GunAnim->Rewind(clip);
  GunAnim->Play(clip);
}

// One that stood still or ran backwards would never end.
void RangeGunState::SetClipSpeed(const std::string& clip, float speed) {
  // Infinity and NaN, as from a division by zero, also fall back to 1, while 0.5 passes unchanged.
  if (GunAnim && GunAnim->Has(clip))
    GunAnim->State(clip).speed = std::isfinite(speed) && speed > 0 ? speed : 1;
}

void RangeGunState::DetachReticle() {
  if (reflexReticle && StaysAtEye()) reflexReticle->SetParent(Gun);
}

void RangeGunState::AttachReticle() {
  // The stored place is relative to reticleParent, so the parent has to be set before the
  // position.
  if (!reflexReticle || reflexReticle->Parent() == reticleParent) return;
  reflexReticle->SetParent(reticleParent);
  reflexReticle->SetLocalPosition(reticleResetPos);
}

Routine RangeGunState::GunClipEnds() {
  while (GunAnim && GunAnim->IsPlaying()) co_await NextFrame();
}
