/*
 * Each gesture passes its name to NotBuilt and moves no camera. The routines finish without
 * waiting, and the functions with a result return zero or false.
 */
#include "simulator/CameraGestures.h"

#include <cstdlib>

#include "engine/Log.h"

void CameraGestures::OrbitView(Vector2) { NotBuilt("CameraGestures::OrbitView"); }

void CameraGestures::RotatePivot() { NotBuilt("CameraGestures::RotatePivot"); }

void CameraGestures::SlowPivotRotation() { NotBuilt("CameraGestures::SlowPivotRotation"); }

// Returns false, so a caller that asks goes on as if there were no pinch.
bool CameraGestures::CheckForPinch(float) const {
  NotBuilt("CameraGestures::CheckForPinch");
  return {};
}

void CameraGestures::PinchZoom(float) { NotBuilt("CameraGestures::PinchZoom"); }

// Finishes without a wait, so whoever awaits it isn't held up for the length of a zoom.
Routine CameraGestures::TapZoom() {
  NotBuilt("CameraGestures::TapZoom");
  co_return;
}

Routine CameraGestures::LerpCameraFOV(float, bool) {
  NotBuilt("CameraGestures::LerpCameraFOV");
  co_return;
}

void CameraGestures::HandleCameraPan(Vector2, Vector2) { NotBuilt("CameraGestures::HandleCameraPan"); }

void CameraGestures::UpdateCameraForPan(bool) { NotBuilt("CameraGestures::UpdateCameraForPan"); }

void CameraGestures::CameraCollision() { NotBuilt("CameraGestures::CameraCollision"); }

// The braces give 0 here, whatever camera, place and number are passed.
float CameraGestures::HandleCollisionZoom(const Camera&, Vector3, int) {
  NotBuilt("CameraGestures::HandleCollisionZoom");
  return {};
}

// Returns false without reading the field of view.
bool CameraGestures::CheckIfZoomedOut() const {
  NotBuilt("CameraGestures::CheckIfZoomedOut");
  return {};
}

Routine CameraGestures::OnZoomComplete() {
  NotBuilt("CameraGestures::OnZoomComplete");
  co_return;
}
