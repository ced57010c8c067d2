// Flights of a camera around the weapon while nobody touches the screen. A flight follows one of the nodes
// that the clip of its weapon's class moves, or slides along the weapon.
#pragma once

#include <vector>

#include "menu/ShowcaseLinks.h"

struct CameraNode {
  Ref<SceneObject> cameraNode;  // where the camera sits; it looks back
  Ref<SceneObject> lightPair;   // where the lamp stands as long as the node is the first one
  int cameraFOV = 0;            // degrees
};

class ShowcaseFlights : public virtual ShowcaseLinks {
 public:
  std::vector<CameraNode> cameraNodes;  // the first is the one in use
  Ref<SceneObject> showcaseCameraParent;
  float animationTime = 0;       // seconds of one flight
  float animationStartTime = 0;  // game time
  bool captureTime = false;      // a flight is on its way
  Vector3 straightCamOffset{1, 0.6f, -1.5f};

  void BuildCameraNodes();  // for the active weapon
  Routine PlayRandomCameraPath();
  Routine RunSlideAnimation(Vector3 startPos, Vector3 endPos);
  bool IsShowcaseTrackingTime() const override { return captureTime; }
  void HaltShowcase();
  void ResumeShowcase();

 protected:
  void ContinueFlights();

 private:
  void SetNodes();
  void FlyAlong(int node);
  void SlideAlongWeapon();
  void ShowFlight();
  void SetClipSpeed(float speed);
};
