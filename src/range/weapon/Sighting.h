// Raises the weapon to the eye and lowers it, and steps through a scope's magnifications.
#pragma once

#include "simulator/weapon/RangeGunState.h"

struct Attachment;

class Sighting : public virtual RangeGunState {
  static inline int magnificationLevel_ = 0;
  static inline float controlMultiplier_ = 1;

 public:
  static inline const int& magnificationLevel = magnificationLevel_;  // before the eye; 0 without a scope
  static inline const float& CONTROLMULTIPLIER = controlMultiplier_;  // on the speed at which the view turns

  float defaultFOV = 60;  // degrees, of the eye

  void InitSighting();           // before the weapon is in the hand
  void InitSightingPositions();  // once its sights are mounted

  void Sight() { Start(Sight(false)); }
  Routine Sight(bool forced);  // in a reload too, and behind the last movement
  Routine SinkForBolt();       // from the eye, for as long as it is worked
  void ResetFOV();
  float Lowered() const;         // 0 at the eye, 1 at the hip
  void SwitchUnsighted();        // for the player's hand
  std::string CycleZoomLevel();  // the magnification as the player reads it; empty without a scope

 private:
  Routine Raise();
  Routine Lower();
  float Speed() const;  // raisings a second
  void MovePivot(const Ref<SceneObject>& to, float part);
  void ShowHands(bool areShown);
  void MoveClipping(float part);  // 1 at the eye
  const Ref<SceneObject>& HandPivot() const;

  void LookThrough(const Ref<SceneObject>& centre);
  void LookOverItems();
  float FieldFor(float magnification) const;
  Vector2 SightedFields() const;  // of the eye, and of the camera that draws the weapon
  void SetFields(Vector2 degrees);
  static void SetMagnification(float magnification);  // the more, the slower the view turns
  void StepZoom(const Attachment& scope);

  Ref<SceneObject> unsightedPivot_, leftPivot_;
  float defaultGunFOV_ = 30;     // degrees
  float zoomedFieldOfView_ = 0;  // degrees, of the eye; 0 without a scope
  size_t zoomIndex_ = 0;         // among the scope's magnifications
  float magnification_ = 1;      // that slows the view at the eye
  Layers weaponLayers_ = AllLayers;
  bool movesClipping_ = false;  // far scopes of marksmen leave out what is near
  bool isSunk_ = false;         // for its bolt
};
