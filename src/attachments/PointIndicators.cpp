#include "attachments/PointIndicators.h"

#include "attachments/IndicatorLogic.h"
#include "attachments/RailSearch.h"
#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"
#include "engine/resources/Resources.h"

namespace {

void Show(Indicator& point, bool shown) {
  if (!shown) return point.Hide();
  point.ResetIndicator();
  point.ShowUnselected();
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
    if (point) Show(*point, display && (i != Stock || !compatibleStocks.empty()));
  }
  for (const auto& point : upgradeIndicators) {
    if (point) Show(*point, display);
  }
}

void PointIndicators::SetActiveIndicator() {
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
