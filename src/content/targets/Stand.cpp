/*
 * Builds the skeleton that targets share: a root, under it a strut that the clips fold, and on the
 * strut a body with boxes to be hit and markers. The constructor does it all in one go, and Area
 * turns centimetres into the metres of the scene. The shadow hangs on the root and not on the
 * strut, so it does not fold with the body.
 */
#include "content/targets/Stand.h"

#include <algorithm>

#include "content/places/Daylight.h"
#include "content/targets/TargetClips.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "range/targets/FarShadow.h"

namespace {

// Of somebody who faces the marksman, which all do.
void AddFarShadow(const Ref<SceneObject>& target) {
  // One mesh serves all targets. Negating both x and z is half a turn around the upright axis,
  // which keeps the winding of the triangles.
  static const auto card = [] {
    const auto mesh = Shared<Mesh>::Make();
    Daylight::AddSoftShadow(*mesh, Zero, {0.27f, 1.45f});
    for (Mesh::Vertex& vertex : mesh->vertices) vertex.position *= Vector3(-1, 1, -1);
    return mesh;
  }();
  const auto shadow = NewObject("Shadow", target);
  shadow->Add<FarShadow>();
  Daylight::ShowSoftShadows(shadow, card);
}

}  // namespace

// Needs at least one corner, since the bounds start from the first.
Area Area::Around(const Outline& outline) {
  Area area{outline[0].x, outline[0].y, outline[0].x, outline[0].y};
  for (const Corner& corner : outline) {
    area.left = std::min(area.left, corner.x), area.right = std::max(area.right, corner.x);
    area.bottom = std::min(area.bottom, corner.y), area.top = std::max(area.top, corner.y);
  }
  return area;
}

void Stand::AddBox(const Ref<SceneObject>& part, const Area& area) {
  const auto collider = part->Add<BoxCollider>();
  // The box is placed from the part's own origin, so the part must have its position before this
  // is called.
  collider->SetCentre(area.Middle() - part->LocalPosition());
  collider->SetSize(area.Size());
}

Stand::Stand(TargetType type, std::span<const Area> solid, Vector3 centre, std::string_view sound)
    : root(NewObject()) {
  body = NewObject("Target", NewObject("TargetStrut", root));
  int number = 0;
  for (const Area& area : solid) {
    // The first area goes on the body itself, the next becomes Target_Collider_1.
    const auto part = number == 0 ? body : NewObject(fmt::format("Target_Collider_{}", number), body);
    part->Retag("Target");
    part->SetLocalPosition(area.pivot);
    AddBox(part, area);
    ++number;
  }
  const auto mark = [&](std::string_view name, Vector3 place) {
    const auto marker = NewObject(name, body);
    marker->SetLocalPosition(place);
    return marker;
  };
  mark("Indicator_Transform", {0, 1.98f, 0});
  mark("Muzzle_Transform", {0.28f, 1.4f, 0.05f});

  AddFarShadow(root);
  TargetClips::AddTo(root);
  handler = root->Add<TargetHandler>();
  handler->targetType = type;
  handler->targetCentre = mark("Centre", centre);
  handler->hitSound = {Resources::Load<Sound>(fmt::format("Audio/Hits/{}", sound))};
  handler->popupSound = Resources::Load<Sound>("Audio/Parts/TargetUp");
  handler->popdownSound = Resources::Load<Sound>("Audio/Parts/TargetDown");
}
