// What all families of a target share: what its template sets, what the range gives it, and how it stands.
#pragma once

#include <string>
#include <vector>

#include "engine/animation/Animation.h"
#include "engine/audio/Sound.h"
#include "engine/object/Component.h"
#include "engine/object/SceneObject.h"
#include "engine/physics/BoxCollider.h"
#include "state/RangeEnums.h"

// What a moving target does at the end of its way.
enum class TargetMoveType { PingPong, Drop, Stop };

class Trolley;

class TargetState : public Component {
 public:
  // ---- Set on the template

  TargetType targetType = TargetType::Default;
  bool isPaperTarget = false;
  bool isSteel = false;
  std::vector<Shared<Sound>> hitSound;
  Shared<Sound> popupSound, popdownSound;
  Ref<SceneObject> targetCentre;  // from which the distance of a hit is measured
  Ref<BoxCollider> mainCollider;  // through which heads and limbs score; that of "TargetStrut/Target" if none
  std::vector<Ref<SceneObject>> nomTargetDisplay;
  Ref<Trolley> trolley;  // for those that move

  // ---- Set when it is put on the range

  int maxDamage = 25;
  float shootDelay = 0;  // seconds before it shoots back
  bool targetHasMovement = false, targetMustMove = false;
  Vector3 targetMoveOffset{0, 0, 0};
  float targetMoveSpeed = 1;  // metres a second
  TargetMoveType targetMovementEndAction = TargetMoveType::PingPong;
  int thisTargetTypeID = 0, thisTargetArrayID = 0;  // 0 main target, 1 companion, 2 hostage; in its list
  std::string hostageTargetName;                    // whom it holds
  Ref<SceneObject> targetContainer;                 // where targets stand
  bool isInitTarget = false;                        // only to be seen before the run

  // ---- Set by the run

  bool isShootyTarget = false;
  bool instantDeath = false;  // any hit drops it
  bool zombieRunner = false;

  float damage = 0;      // since it rose
  bool isReady = false;  // it is up
  TargetFallingState fallingState = TargetFallingState::NotFalling;
  Ref<Animation> targetAnim;

 protected:
  bool IsZombie() const { return targetType >= TargetType::Zombie && targetType <= TargetType::Zombie3; }
};
