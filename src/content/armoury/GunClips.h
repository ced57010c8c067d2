// The clips of a weapon's model: how its parts move when it fires, is charged and is loaded, and when the
// game hears of it. Parts are found by the words in the clips' names.
#pragma once

#include <string>

#include "content/armoury/Mechanics.h"
#include "content/modelling/Model.h"
#include "engine/animation/Clip.h"

class Animation;
struct Weapon;

class GunClips {
 public:
  GunClips(const Weapon& weapon, const Mechanics& mechanics, const Model::Built& built,
           const Ref<SceneObject>& model);

  void Add();  // to the model

 private:
  using Times = std::vector<std::pair<float, float>>;  // when, and how much of its way

  void AddFiring();
  void AddCharging();
  void AddBoxMagazine();
  void AddHingedMagazine();
  void AddTube();
  void AddDrum();
  void AddStripper();
  void AddCylinder();
  void AddCover();

  Clip New(std::string name, float length) const;
  void Keep(Clip clip);
  // A part moves along its way and back; paths count from "Z_Weapon".
  void Slide(Clip& clip, const std::string& path, Vector3 way, const Times& times) const;
  void Turn(Clip& clip, const std::string& path, Vector3 degrees, const Times& times) const;
  void MoveBolt(Clip& clip, const Times& times) const;  // on ranges too
  void PullTrigger(Clip& clip) const;

  const Weapon& weapon_;
  const Mechanics& mechanics_;
  const Model::Built& built_;
  Ref<SceneObject> whole_;
  Ref<Animation> animation_;
  Vector3 stroke_{0, 0, 0};  // of the slide or bolt
};
