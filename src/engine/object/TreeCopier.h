// Copies a tree: first every object, then the memory of every component, so that references between them can
// turn to the copies while the components are copied.
#pragma once

#include <vector>

#include "engine/object/SceneObject.h"

class TreeCopier {
 public:
  static SceneObject* Copy(const SceneObject& original);  // outside the world, nothing awake

 private:
  struct Planned {
    SceneObject* object;
    const Component* original;
    Component::Birth birth;
  };

  SceneObject* CopyObjects(const SceneObject& original, SceneObject* parent);
  void Plan(const Component& original, SceneObject& object);
  void CopyComponents();

  std::vector<Planned> planned_;
};
