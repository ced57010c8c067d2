/*
 * Builds the marks over a weapon's points and switches them between hidden, unselected, selected
 * and locked. AddIndicator runs once for a point and leaves its mark hidden; the other methods
 * then walk attachIndicators and upgradeIndicators, where an empty entry stands for a place
 * without a point and is skipped. Each change to a visible state resets the mark first. The active
 * mark is remembered weakly, so it can be put back when the selection moves on.
 */
#include "attachments/PointIndicators.h"

#include "attachments/IndicatorLogic.h"
#include "attachments/RailSearch.h"
#include "engine/Text.h"
#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"
#include "engine/resources/Resources.h"

namespace {

using Kind = AttachmentConnectionType;

void Show(Indicator& point, bool shown) {
  if (!shown) return point.Hide();
  point.ResetIndicator();
  point.ShowUnselected();
}

// Tests run from top to bottom on the lowered name and the first hit wins. "A_Barrel" becomes
// "a_barrel" and gives Barrel, while a name with none of the three words counts as Picatinny.
Kind KindOf(const SceneObject& point) {
  const std::string name = ToLower(point.Name());
  if (name.find("stock") != name.npos) return Kind::Stock;
  if (name.find("barrel") != name.npos) return Kind::Barrel;
  if (name.find("magazine") != name.npos) return Kind::Magazine;
  return Kind::Picatinny;
}

}  // namespace

void PointIndicators::AddIndicator(Indicator& point, std::string_view kind, float radius, Vector3 centre) {
  // The sphere sits on the point itself, while the mark below goes under UI-Master. The two
  // therefore have separate lifetimes, and whoever removes the weapon must also destroy indRoot.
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
    for (const auto& collider : point.indRoot->GetAllBelow<BoxCollider>()) collider->SetEnabled(false);
  }
  point.CacheMyIndicators();
  point.Hide();
}

void PointIndicators::SetIndicatorDisplay(bool display) {
  if (!useSimControls) return;
  As<RailSearch>()->SetRailOwnership();
  for (int i = 0; i < std::ssize(attachIndicators); ++i) {
    const auto point = AttachPointAt(i);
    // With an empty compatibleStocks the stock entry is hidden even when display is true, as there
    // is nothing to put on it. The other points follow display alone.
    if (point) Show(*point, display && (i != Stock || !compatibleStocks.empty()));
  }
  for (const auto& point : upgradeIndicators) {
    if (point) Show(*point, display);
  }
}

void PointIndicators::FilterIndicatorByType(AttachmentConnectionType typeToFilter) {
  const auto filter = [&](Indicator& point, Kind kind) {
    // This comes before the comparison, so a stock point without compatible stocks stays hidden
    // even when Stock is the type asked for.
    if (kind == Kind::Stock && compatibleStocks.empty()) return point.Hide();
    point.ResetIndicator();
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
  // The old mark is put back before the new one is drawn. If the same point is selected again it
  // thus ends as selected; the other way round it would end as unselected.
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
