// The marks over a weapon's points.
#pragma once

#include "attachments/WeaponPoints.h"

class PointIndicators : public virtual WeaponPoints {
 public:
  void SetIndicatorDisplay(bool display) override;
  void FilterIndicatorByType(AttachmentConnectionType typeToFilter);
  void SetActiveIndicator();
  void PlaceIndicator() { SetActiveIndicator(); }

  // Makes a point's mark and touch sphere, both hidden.
  void AddIndicator(Indicator& point, std::string_view kind, float radius, Vector3 centre);

 private:
  std::weak_ptr<Indicator> previousSelection_;
};
