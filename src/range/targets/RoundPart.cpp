/*
 * Chooses in each frame the mesh and shadow with which a part of a figure is drawn, and finds
 * where on its round surface a shot lands. The trunk measures how large the figure appears; the
 * parts that hang on it copy that. Under lets each part improve on one shared best spot.
 */
#include "range/targets/RoundPart.h"

#include <algorithm>
#include <cmath>
#include <glm/gtx/intersect.hpp>
#include <limits>

#include "engine/math/Scatter.h"
#include "engine/object/SceneObject.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/MeshRenderer.h"
#include "range/targets/FarDetail.h"
#include "range/targets/TargetHandler.h"

namespace {

const SceneObject& WholeOf(const SceneObject& hit) {
  const auto figure = hit.GetAbove<TargetHandler>();
  return figure ? *figure->object : hit;
}

}  // namespace

void RoundPart::Wake() {
  const auto parent = object->Parent();
  const auto above = parent ? parent->GetAbove<RoundPart>() : nullptr;
  // Takes over the trunk of the part above if that one has woken and found its own, so that a
  // whole chain of parts shares one trunk.
  if (above) trunk_ = above->trunk_ ? above->trunk_ : above;
}

// By where the figure stands first, so that neighbours differ.
void RoundPart::Differ() {
  // In tenths of a metre. Parts use their trunk's place and so get the same numbers, which keeps
  // the clothes of one figure alike.
  const Vector3 place = (trunk_ ? trunk_->object : object)->Position() * 10.0f;
  const auto dice = [&](std::uint32_t which) {
    const auto x = static_cast<std::uint32_t>(std::lround(place.x)),
               z = static_cast<std::uint32_t>(std::lround(place.z));
    return static_cast<float>(
               Scatter::Mixed(x * Scatter::AlongX + which * Scatter::AlongY + z * Scatter::AlongZ)) /
           Scatter::Most;
  };
  isOwn_ = true;
  if (others > 0) {
    // With three others a dice of 0.6 gives 2, the second of them. Below 0.25 the part keeps its
    // own meshes, and min catches a dice of exactly 1.
    const auto who = std::min(static_cast<size_t>(dice(2) * static_cast<float>(others + 1)), others);
    if (who > 0) part = other + who - 1;
  }
  if (!isClothed) return;
  const float bright = 0.82f + 0.26f * dice(0), warm = 0.14f * (dice(1) - 0.5f);
  object->Get<MeshRenderer>()->colour = {bright * (1 + warm), bright, bright * (1 - warm), 1};
}

void RoundPart::LateFrame() {
  // Only a figure that was never set is passed over; for meshes that are still being made, get()
  // waits.
  if (!Graphics::IsOpen() || !figure.valid()) return;
  if (!isOwn_) Differ();
  if (trunk_) {
    pixels_ = trunk_->pixels_;
  } else if (const auto eye = Camera::Main()) {
    pixels_ = FarDetail::PixelsForMetre(*eye, object->Position());
  }
  const Meshes& all = Own();
  const auto renderer = object->Get<MeshRenderer>();
  renderer->mesh = all[FarDetail::LevelFor(pixels_, all.size())];
  const bool isInOne = FarDetail::IsShadowInOne(pixels_), isTrunk = part == 0 && figure.get().size() > 1;
  // From afar the trunk casts the shadow of the whole body and the parts that hang on it cast
  // none. A part that has come off has no trunk and casts its own again.
  renderer->shadow = isTrunk && isInOne ? figure.get().back().front() : all.back();
  renderer->castsShadow = !trunk_ || !isInOne;
}

bool RoundPart::IsBody(const SceneObject& hit) { return !WholeOf(hit).GetAllBelow<RoundPart>(false).empty(); }

std::optional<RoundPart::Spot> RoundPart::Under(const RayHit& hit, Vector3 from) {
  const SceneObject& whole = WholeOf(*hit.collider->object);
  const Ray ray{from, Normalised(hit.point - from)};
  std::optional<Spot> nearest;
  float least = std::numeric_limits<float>::max();
  for (const Ref<RoundPart>& part : whole.GetAllBelow<RoundPart>(false)) part->Look(ray, nearest, least);
  return nearest;
}

// The first triangle that the ray meets; where it passes by, the corner that it comes nearest to.
void RoundPart::Look(const Ray& ray, std::optional<Spot>& nearest, float& least) const {
  constexpr float Beside = 1000;  // whatever is met counts as nearer
  const Mesh& mesh = *Own().front();
  const Vector3 origin = object->ToLocal(ray.origin),
                way = Normalised(object->ToLocal(ray.origin + ray.direction) - origin);
  const auto take = [&](float distance, Vector3 point, Vector3 normal) {
    if (distance >= least) return;
    least = distance;
    nearest = {object, object->ToWorld(point), object->Rotation() * normal, isSteel};
  };
  for (size_t i = 0; i < mesh.triangles.size(); i += 3) {
    const Mesh::Vertex &a = mesh.vertices[mesh.triangles[i]], &b = mesh.vertices[mesh.triangles[i + 1]],
                       &c = mesh.vertices[mesh.triangles[i + 2]];
    Vector2 place;
    float distance = 0;
    // The normals must face the shot, which rules out the far side of the part.
    if (glm::dot(a.normal + b.normal + c.normal, way) < 0 &&
        glm::intersectRayTriangle(origin, way, a.position, b.position, c.position, place, distance)) {
      take(distance, origin + way * distance, Normalised(a.normal + b.normal + c.normal));
    }
  }
  for (const Mesh::Vertex& vertex : mesh.vertices) {
    const Vector3 off = vertex.position - origin;
    // A corner 0.02 beside the ray scores 1020, so it only counts where no triangle is met within
    // that distance.
    take(Beside * (1 + glm::length(off - way * glm::dot(off, way))), vertex.position, vertex.normal);
  }
}
