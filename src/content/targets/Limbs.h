// All that moves on one of the undead, for the curves of a clip.
#pragma once

#include <string>
#include <vector>

#include "engine/animation/Clip.h"

struct Limbs {
  static inline const std::string Body = "TargetStrut/Target/";

  Clip::Part whole{.path = "TargetStrut"}, rightHip{.path = Body + "Leg_1"}, leftHip{.path = Body + "Leg_2"},
      rightKnee{.path = Body + "Leg_1/Shin"}, leftKnee{.path = Body + "Leg_2/Shin"},
      rightArm{.path = Body + "Target_Collider_1"}, leftArm{.path = Body + "Target_Collider_2"},
      head{.path = Body + "Head"};

  std::vector<Clip::Part> All() const {
    return {whole, rightHip, leftHip, rightKnee, leftKnee, rightArm, leftArm, head};
  }
};
