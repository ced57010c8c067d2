// The marks over a weapon's points.
#pragma once

#include "attachments/mounting/WeaponPoints.h"

class PointIndicators : public virtual WeaponPoints {
 public:
  void SetIndicatorDisplay(bool display) override;
  void FilterIndicatorByType(AttachmentConnectionType typeToFilter);
  void SetActiveIndicator();
  void PlaceIndicator() { SetActiveIndicator(); }
  Ref<SceneObject> PointUnder(Vector2 pixel) const override;

  static constexpr float MarkSize = 0.12f;  // on the interface

  // Makes a point's mark and touch sphere, both hidden.
  void AddIndicator(Indicator& point, std::string_view kind, float radius, Vector3 centre);

  // Moves marks apart that would lie on each other.
  void SpreadMarks();

 private:
  std::vector<std::shared_ptr<Indicator>> ShownPoints() const;

  std::weak_ptr<Indicator> previousSelection_;
};
