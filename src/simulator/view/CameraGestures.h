// Orbit, zoom and pan around the weapon, and walls that push the camera in.
#pragma once

#include "simulator/view/CameraRig.h"

// CameraRig is a virtual base, so gestures, framing and placement move the same pivots and cameras
// when one class joins them.
class CameraGestures : public virtual CameraRig {
 public:
  void OrbitView(Vector2 touchDelta);  // pixels
  void RotatePivot();
  void SlowPivotRotation();
  void KillInertia() { pivotInertia = 0; }
  bool CheckForPinch(float touchDelta) const;
  void PinchZoom(float touchDelta);
  Routine TapZoom();
  Routine LerpCameraFOV(float target, bool updateCenter);
  void HandleCameraPan(Vector2 touchPos, Vector2 touchDelta);
  void UpdateCameraForPan(bool updateYPos);
  void CameraCollision();
  // Returns the free part of the way from target to camera, 1 when nothing on the layer is hit.
  static float HandleCollisionZoom(const Camera& camera, Vector3 target, int layer = 14);
  bool CheckIfZoomedOut() const;
  Routine OnZoomComplete();
  Direction GetActiveSide() const { return activeSide; }

 private:
  Vector2 initialTouchPos_{0, 0}, initialPivotPos_{0, 0};
};
