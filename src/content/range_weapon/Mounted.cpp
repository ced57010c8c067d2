/*
 * Gathers what is attached to a weapon as copies of its meshes in the weapon's own space, so that
 * they can be measured together with its model. What hangs on rails is kept apart from rails and
 * magazines, since a hand may have to avoid it. Parts named Handhold are looked for separately.
 */
#include "content/range_weapon/Mounted.h"

#include "attachments/items/Attachment_BaseLogic.h"
#include "engine/render/MeshRenderer.h"

namespace {

Model::Built::Piece PieceOf(const MeshRenderer& renderer, const SceneObject& weapon) {
  Model::Built::Piece piece{.name = renderer.object->Name(), .mesh = Shared<Mesh>::Make(*renderer.mesh)};
  for (Mesh::Vertex& vertex : piece.mesh->vertices) {
    // From the renderer's space through the world into the weapon's. The mesh is a copy, so the
    // one on show isn't changed.
    vertex.position = weapon.ToLocal(renderer.object->ToWorld(vertex.position));
    piece.low = glm::min(piece.low, vertex.position);
    piece.high = glm::max(piece.high, vertex.position);
  }
  return piece;
}

}  // namespace

Mounted Mounted::On(const SceneObject& weapon) {
  using Kind = AttachmentConnectionType;
  constexpr float Steep = 0.7f;
  Mounted mounted;
  for (const auto& renderer : weapon.GetAllBelow<MeshRenderer>(false)) {
    const auto item = renderer->object->GetAbove<Attachment_BaseLogic>();
    if (!item || !renderer->mesh) continue;
    const Kind kind = item->attachmentConnectionType;
    if (kind != Kind::Picatinny && kind != Kind::Upgrade && kind != Kind::Magazine) continue;
    const auto piece = PieceOf(*renderer, weapon);
    const bool isAbove = piece.low.y > 0;
    if (!isAbove) (kind == Kind::Picatinny ? mounted.items : mounted.mounts).push_back(piece);
  }
  for (const auto& part : weapon.AllBelow()) {
    if (part->Name() != "Handhold") continue;
    const Vector3 at = weapon.ToLocal(part->Position()), away = weapon.ToLocal(part->ToWorld(Up)) - at;
    // The part's own up tells how it is held: (0, -1, 0) is upright, (0, 1, 0) is held from below,
    // and (1, 0, 0) points sideways and is passed over.
    if (std::abs(away.x) < Steep) mounted.handhold = {at, away.y < -Steep};
  }
  return mounted;
}
