// Keeps the whole weapon in the picture, with all that is mounted on it.
#pragma once

#include <vector>

#include "simulator/view/CameraRig.h"

class WeaponFraming : public virtual CameraRig {
 public:
  static constexpr float Margin = 0.25f;  // around the weapon, in decimetres
  float currentEnd = 0, currentStart = 0, currentTop = 0, currentBottom = 0;  // with that

  void AddMarker(Ref<SceneObject> marker);
  void RemoveMarker(Ref<SceneObject> marker);
  void RecomputeBounds();
  float RecomputePivotCentre() const { return (currentStart + currentEnd) * 0.5f; }
  float RecomputePivotHeight() const { return (currentTop + currentBottom) * 0.5f; }
  Routine ApplyNewCentre();
  Routine UpdateCameraDepth();
  void InitSimView();
  float GetWeaponLength() const;
  float GetNewDepth() const;
  void UpdateMarkerListing(Ref<SceneObject> marker, bool addMarker);
  void UpdateMarkerPosition(Ref<SceneObject> marker);

 protected:
  void MeasureWeapon();

 private:
  float smallestDepth_ = 0;  // of the camera's distance
  float weaponEnd_ = 0, weaponStart_ = 0, weaponTop_ = 0, weaponBottom_ = 0;
  std::vector<Ref<SceneObject>> markersStart_, markersEnd_;
};
