// A flag: it hangs from its pole in a calm, and flies when a gust comes.
#pragma once

#include "content/modelling/Finishes.h"
#include "engine/object/Component.h"

class Banner final : public Component {
 public:
  Vector2 size{1, 1};  // metres

  // Its upper corner at the pole is the object's place.
  static void Add(const Ref<SceneObject>& object, Finish finish, Vector2 size);

  void EveryFrame() override;

 private:
  void Wave();
};
