/*
 * Keeps bullet holes on a waving cloth. AttachDecal ties a hole to the nearest vertex, and
 * EveryFrame moves each used hole along with its vertex. pins_ and decals run in parallel: a pin
 * belongs to the decal at the same index.
 */
#include "range/targets/PaperTargetHandler.h"

#include <algorithm>

#include "catalogue/Ammunition.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponCharacteristics.h"
#include "engine/math/Random.h"
#include "engine/time/Time.h"
#include "state/ActiveEquipment.h"

void PaperTargetHandler::EveryFrame() {
  constexpr float Relaxes = 5;  // metres a second squared, each second
  float& push = intCloth->externalAcceleration.z;
  // A push of -2 dies away in 0.4 seconds, one of -0.5 in 0.1.
  if (push < 0) push += Time::frame * Relaxes;
  const auto surface = intCloth->Surface();
  const SceneObject& sheet = *intCloth->object;
  for (size_t i = 0; i < pins_.size(); ++i) {
    const Mesh::Vertex& vertex = surface->vertices[pins_[i].vertex];
    const Vector3 before = vertex.normal * decalZOffset;
    decals[i]->SetPosition(sheet.ToWorld(vertex.position + pins_[i].offset + before));
    decals[i]->SetRotation(LookRotation(sheet.DirectionToWorld(vertex.normal)));
  }
}

size_t PaperTargetHandler::FindNearest3DVertex(Vector3 place) const {
  const auto& vertices = intCloth->Surface()->vertices;
  const auto nearest = std::ranges::min_element(
      vertices, {}, [&](const Mesh::Vertex& vertex) { return glm::distance(vertex.position, place); });
  return static_cast<size_t>(nearest - vertices.begin());
}

void PaperTargetHandler::AttachDecal(Vector3 hitPos) {
  constexpr float Common = 9;  // millimetres of bullet that leave a hole of size 1
  const Vector3 place = intCloth->object->ToLocal(hitPos);
  const size_t vertex = FindNearest3DVertex(place);
  const Vector3 offset = place - intCloth->Surface()->vertices[vertex].position;
  // The pins grow by one a hit until each decal has one; after that currentDecal_ starts again at
  // 0 and the oldest hole moves to the new place.
  if (currentDecal_ == pins_.size()) pins_.emplace_back();
  // Without depth, so that decalZOffset alone sets the hole's distance from the sheet.
  pins_[currentDecal_] = {vertex, WithZ(offset, 0)};
  const float bullet = ActiveEquipment::ACTIVEWEAPON->characteristics->ammunition->diameter;
  // A bullet of 9 millimetres gives 1, one of 5.56 about 0.66.
  decals[currentDecal_]->SetLocalScale(One * ((bullet - Common) * 0.1f + 1));
  decals[currentDecal_]->SetActive(true);
  currentDecal_ = (currentDecal_ + 1) % decals.size();
  Push();
}

void PaperTargetHandler::Push() { intCloth->externalAcceleration.z = -Random::Range(0.5f, 2.0f); }

void PaperTargetHandler::ResetTarget() {
  for (const auto& decal : decals) decal->SetActive(false);
  // Goes together with setting currentDecal_ to 0, as AttachDecal only adds a pin where the two
  // are equal.
  pins_.clear();
  currentDecal_ = 0;
  Push();
}
