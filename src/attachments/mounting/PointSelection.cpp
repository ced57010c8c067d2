/*
 * Turns a touched place into the index of a weapon's point and the matching connection type, which
 * mounting relies on afterwards. Attach points and upgrade points keep separate indices, and the
 * connection type follows the latest selection. The other methods read the selected point or work
 * out which way a rail faces.
 */
#include "attachments/mounting/PointSelection.h"

#include <array>

#include "engine/object/EnumeratorName.h"
#include "state/DebugMode.h"

namespace {

using Kind = AttachmentConnectionType;

// Gives -1 for a null place or one that is not in the list. Empty entries are skipped but still
// count, so the index fits the whole list.
template <typename Point>
int IndexOf(const std::vector<Point>& points, const Ref<SceneObject>& place) {
  for (size_t i = 0; place && i < points.size(); ++i) {
    if (points[i] && points[i]->attachPoint == place) return static_cast<int>(i);
  }
  return -1;
}

}  // namespace

bool PointSelection::IsAttachPoint(Ref<SceneObject> place) const {
  return IndexOf(attachIndicators, place) >= 0;
}

void PointSelection::SetAttachmentIndex(Ref<SceneObject> indicatorHit) {
  // An unknown place leaves the index alone, yet the type is still worked out from it. This brings
  // the type back after an upgrade point was selected.
  if (const int found = IndexOf(attachIndicators, indicatorHit); found >= 0) activeAttachPointIndex = found;
  activeAttachmentConnectionType = activeAttachPointIndex == Stock      ? Kind::Stock
                                   : activeAttachPointIndex == Barrel   ? Kind::Barrel
                                   : activeAttachPointIndex == Magazine ? Kind::Magazine
                                                                        : Kind::Picatinny;
}

void PointSelection::SetUpgradeAttachmentIndex(Ref<SceneObject> indicatorHit) {
  const int found = IndexOf(upgradeIndicators, indicatorHit);
  // Here an unknown place changes nothing, not even the connection type.
  if (found < 0) return;
  activeUpgradePointIndex = found;
  activeAttachmentConnectionType = Kind::Upgrade;
}

Ref<SceneObject> PointSelection::GetActiveRail() const {
  const auto point = SelectedPoint();
  return point ? point->attachPoint : nullptr;
}

Row<Attachment> PointSelection::GetAttachmentOnRail() const {
  const auto point = SelectedAttachPoint();
  return point ? point->attachment : nullptr;
}

Row<UpgradeAttachment> PointSelection::GetUpgradeOnRail() const {
  const auto point = SelectedUpgradePoint();
  return point ? point->attachment : nullptr;
}

Direction PointSelection::GetRailDirection(Ref<SceneObject> rail) {
  constexpr float Clearly = 1e-4f;  // a rail between two sides faces the first of them
  const Vector3 up = rail->UpDirection();
  const std::array sides = {std::pair(Direction::Up, Up), std::pair(Direction::Down, -Up),
                            std::pair(Direction::Right, Right), std::pair(Direction::Left, -Right)};
  auto faced = sides.front();
  for (const auto& side : sides) {
    // The dot product is greatest for the side nearest to the rail's up direction. A rail halfway
    // between up and right scores about 0.707 for both and stays Up, because a later side must win
    // by more than the margin.
    if (glm::dot(up, side.second) > glm::dot(up, faced.second) + Clearly) faced = side;
  }
  DebugLog("{}'s resultant direction is {}", rail->Name(), EnumeratorName(faced.first));
  return faced.first;
}

Direction PointSelection::GetActiveRailDirection() const {
  const auto point = SelectedAttachPoint();
  if (!point) return Direction::None;
  DebugLog(" Fetching active Rail Direction for index {} which is {}", activeAttachPointIndex,
           point->attachPoint->Name());
  return GetRailDirection(point->attachPoint);
}
