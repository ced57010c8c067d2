// A target of a fairground's mechanism. It knows whether it was the right one to hit, tells the sequencer
// when it falls, and breaks into pieces.
#pragma once

#include <string>
#include <vector>

#include "engine/animation/ParticleSystem.h"
#include "engine/audio/Sound.h"
#include "engine/math/Math.h"
#include "engine/object/Component.h"
#include "engine/object/SceneObject.h"
#include "range/targets/SideshowTypes.h"

class SideshowMechanismMotor;

class SideshowTargetHandler final : public Component {
 public:
  // ---- Set on the template

  SideshowTargetType targetType = SideshowTargetType::standard;
  bool oneShotKill = true;
  int health = 20;
  std::vector<Ref<SceneObject>> gibObject;  // templates of its pieces
  int numberOfGibs = 5;                     // at the best render quality; the others have their own
  float gibsSpawnDistance = 0.5f;           // of pieces from its middle, along each axis
  int solverIterations = 1;                 // of each piece
  Vector2 minMaxChildVelocity{0.5f, 2};     // how hard it bursts
  float deathTime = 4;                      // seconds that its remains lie there
  Ref<ParticleSystem> gibsParticleSystem;   // plays when it bursts
  Shared<Sound> breakSound, popupSound;
  Ref<SceneObject> bullseyeUIText;  // template of the word over a wrong target

  void Init(int newID, SideshowTargetTriggerType newTriggerType);
  int Damage(int damage, Vector3 hitPos);  // how much of that it had left; nothing when it was the wrong one
  const std::string& GetFeedMessage() const { return feedMessage_; }  // of the last hit
  void RemoveAll();                                                   // with its pieces

  void SetReadiness(bool newState) { isReady_ = newState; }
  bool GetReadiness() const { return isReady_; }  // it can be hit now
  int GetIndex() const { return targetID_; }
  Ref<SideshowMechanismMotor> GetMotor() const;  // that moves it alone, if any

 private:
  void InitGibs();
  int CountGibs() const;
  bool IsWrong() const;  // to hit
  void SayNo(Vector3 hitPos) const;
  Routine FallApart(Vector3 hitPoint);

  int targetID_ = 0;
  int currentHealth_ = 0;
  bool isReady_ = true, isDestroyed_ = false;
  std::string feedMessage_;
  std::vector<Ref<SceneObject>> gibs_;
};
