#include "attachments/PointIndicators.h"

#include <cstdlib>

#include "engine/Log.h"

void PointIndicators::SetIndicatorDisplay(bool) { NotBuilt("PointIndicators::SetIndicatorDisplay"); }

void PointIndicators::FilterIndicatorByType(AttachmentConnectionType) {
  NotBuilt("PointIndicators::FilterIndicatorByType");
}

void PointIndicators::SetActiveIndicator() { NotBuilt("PointIndicators::SetActiveIndicator"); }

void PointIndicators::AddIndicator(Indicator&, std::string_view, float, Vector3) {
  NotBuilt("PointIndicators::AddIndicator");
}
