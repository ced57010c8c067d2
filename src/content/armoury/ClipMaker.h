// What the clips of a weapon's model are made with. Paths count from "Z_Weapon"; an empty one is the whole
// weapon.
#pragma once

#include <string>
#include <utility>
#include <vector>

#include "content/armoury/Mechanics.h"
#include "content/modelling/Model.h"
#include "engine/animation/Clip.h"

class Animation;
struct Weapon;

class ClipMaker {
 public:
  ClipMaker(const Weapon& weapon, const Model::Built& built, const Ref<SceneObject>& model);

 protected:
  using Times = std::vector<std::pair<float, float>>;  // when, and how much of its way

  static Clip New(std::string name, float length);
  void Keep(Clip clip);
  // A part moves along its way and back.
  void Slide(Clip& clip, const std::string& path, Vector3 way, const Times& times) const;
  void Turn(Clip& clip, const std::string& path, Vector3 degrees, const Times& times) const;
  void MoveBolt(Clip& clip, const Times& times) const;  // on ranges too
  // Out of a revolver's cylinder and in again, in times of a decimetre.
  void SlideCartridges(Clip& clip, const Times& times) const;
  std::vector<std::string> Cartridges() const;

  static constexpr const char *Slide_ = "Z_SlideRoot/Z_Slide", *RangeSlide = "Z_SlideRoot/Z_Slide_Range",
                              *Magazine = "Z_MagazineRoot/Z_Magazine",
                              *Cylinder = "Crane/CylinderAxis/Z_Cylinder";

  const Weapon& weapon_;
  const Mechanics& mechanics_;
  const Model::Built& built_;
  Ref<SceneObject> whole_;
  Ref<Animation> animation_;
  Vector3 stroke_{0, 0, 0};  // of the slide or bolt

 private:
  Ref<SceneObject> PartAt(const std::string& path) const;
};
