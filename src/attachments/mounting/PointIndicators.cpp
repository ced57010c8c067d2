/*
 * Makes the marks over a weapon's points and decides which look each one shows. AddIndicator gives
 * a point its mark and touch sphere; the display, filter and selection methods then reset a mark
 * before giving it a new look. SpreadMarks and PointUnder work with the active marks' places on
 * the interface. IndicatorLogic writes those places anew each frame, so a spread holds only until
 * its next update.
 */
#include "attachments/mounting/PointIndicators.h"

#include <algorithm>

#include "attachments/mounting/IndicatorLogic.h"
#include "attachments/mounting/RailSearch.h"
#include "engine/Text.h"
#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"
#include "engine/render/Screen.h"
#include "engine/resources/Resources.h"
#include "screens/WorldToInterface.h"

namespace {

using Kind = AttachmentConnectionType;

void Show(Indicator& point, bool shown) {
  if (!shown) return point.Hide();
  point.ResetIndicator();
  point.ShowUnselected();
}

// The words are tried in this order without regard to case, so a name with both stock and barrel
// counts as a stock. A name with none of the three is a rail.
Kind KindOf(const SceneObject& point) {
  const std::string name = ToLower(point.Name());
  if (Contains(name, "stock")) return Kind::Stock;
  if (Contains(name, "barrel")) return Kind::Barrel;
  if (Contains(name, "magazine")) return Kind::Magazine;
  return Kind::Picatinny;
}

}  // namespace

void PointIndicators::AddIndicator(Indicator& point, std::string_view kind, float radius, Vector3 centre) {
  point.indCollider = point.attachPoint->Add<SphereCollider>();
  point.indCollider->SetTrigger(true);
  point.indCollider->SetRadius(radius);
  point.indCollider->SetCentre(centre);
  const std::string path = "UI-Prefabs/Simulator/AttachmentPoints/Sim_Attachment_Indicator_";
  point.indRoot = Instantiate(Resources::LoadTemplate(path + std::string(kind)), Find("UI-Master"));
  if (point.indRoot) {
    const auto logic = point.indRoot->Add<IndicatorLogic>();
    logic->myPos = point.attachPoint;
    logic->myOffset = centre;
    // The mark's own box colliders are turned off, which leaves the sphere at the attach point to
    // take touches.
    for (const auto& collider : point.indRoot->GetAllBelow<BoxCollider>()) collider->SetEnabled(false);
  }
  // The looks are searched for below indRoot, so the mark must exist by now. Without one this does
  // nothing, and Hide still turns the sphere off.
  point.CacheMyIndicators();
  point.Hide();
}

void PointIndicators::SetIndicatorDisplay(bool display) {
  if (!useSimControls) return;
  As<RailSearch>()->SetRailOwnership();
  for (int i = 0; i < std::ssize(attachIndicators); ++i) {
    const auto point = AttachPointAt(i);
    // The stock point stays hidden while the weapon has no compatible stocks.
    if (point) Show(*point, display && (i != Stock || !compatibleStocks.empty()));
  }
  for (const auto& point : upgradeIndicators) {
    if (point) Show(*point, display);
  }
}

std::vector<std::shared_ptr<Indicator>> PointIndicators::ShownPoints() const {
  std::vector<std::shared_ptr<Indicator>> shown;
  const auto add = [&](const std::shared_ptr<Indicator>& point) {
    if (point && point->indRoot && point->indRoot->IsActive()) shown.push_back(point);
  };
  std::ranges::for_each(attachIndicators, add);
  std::ranges::for_each(upgradeIndicators, add);
  return shown;
}

void PointIndicators::SpreadMarks() {
  constexpr int Rounds = 12;  // a heap of many takes some
  const auto shown = ShownPoints();
  std::vector<Vector2> places;
  for (const auto& point : shown) places.emplace_back(point->indRoot->LocalPosition());
  for (int round = 0; round < Rounds; ++round) {
    for (size_t i = 0; i < places.size(); ++i) {
      for (size_t other = 0; other < i; ++other) {
        const Vector2 way = places[i] - places[other];
        const float apart = glm::length(way);
        if (apart >= MarkSize) continue;
        // Each mark of a pair takes half of the missing distance: at 0.04 apart with a MarkSize of
        // 0.12, both move 0.04 and end 0.12 apart. Marks in the same place have no direction
        // between them, so they part sideways, which also avoids dividing by zero.
        const Vector2 push = (apart > 0 ? way / apart : Vector2(1, 0)) * (MarkSize - apart) / 2.0f;
        places[i] += push;
        places[other] -= push;
      }
    }
  }
  for (size_t i = 0; i < shown.size(); ++i) {
    const auto& mark = shown[i]->indRoot;
    mark->SetLocalPosition({places[i], mark->LocalPosition().z});
  }
}

Ref<SceneObject> PointIndicators::PointUnder(Vector2 pixel) const {
  constexpr float Fingertip = 0.75f * MarkSize;
  const Vector2 screen(static_cast<float>(Screen::width), static_cast<float>(Screen::height));
  const Vector2 touched = PlaceOnInterface(pixel / screen);
  Ref<SceneObject> nearest;
  // Starts at the reach of a touch, 0.75 * 0.12 = 0.09, and shrinks with each closer mark. A touch
  // farther than that from all marks gives null.
  float least = Fingertip;
  for (const auto& point : ShownPoints()) {
    const float away = glm::distance(touched, Vector2(point->indRoot->LocalPosition()));
    if (away > least || !point->indCollider->IsEnabled()) continue;  // or it is locked
    least = away;
    nearest = point->attachPoint;
  }
  return nearest;
}

void PointIndicators::FilterIndicatorByType(AttachmentConnectionType typeToFilter) {
  const auto filter = [&](Indicator& point, Kind kind) {
    point.ResetIndicator();
    // The reset has already cleared all the looks, so the point shows nothing, not even the locked
    // look.
    if (kind == Kind::Stock && compatibleStocks.empty()) return;  // nothing to choose
    kind == typeToFilter ? point.ShowUnselected() : point.ShowLocked();
  };
  for (const auto& point : attachIndicators) {
    if (point) filter(*point, KindOf(*point->attachPoint));
  }
  for (const auto& point : upgradeIndicators) {
    if (point) filter(*point, Kind::Upgrade);
  }
}

void PointIndicators::SetActiveIndicator() {
  // The last selection is held weakly, so a point that no longer exists is passed over. It is set
  // back before the new one is shown, which keeps the order right when the same point is selected
  // again.
  if (const auto previous = previousSelection_.lock()) {
    previous->ResetIndicator();
    previous->ShowUnselected();
  }
  const auto selected = SelectedPoint();
  previousSelection_ = selected;
  if (!selected) return;
  selected->ResetIndicator();
  selected->ShowSelected();
}
