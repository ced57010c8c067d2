// A portrait of a model on a control: drawn once it is seen, one after the other, and kept. So that none
// holds up the game, the work is spread over several frames.
#pragma once

#include <string>
#include <vector>

#include "engine/math/Math.h"
#include "engine/object/Component.h"

class ModelPicture : public Component {
 public:
  bool isShadow = false;  // of what hangs before a wall

  void Enabled() override { Start(Show()); }

 protected:
  struct Pose {
    Vector3 turn{0, 0, 0};     // from the view of its right side
    Vector2 room{0.96, 0.96};  // the part of the picture that it may fill
    Colour ground{0, 0, 0, 0};
  };

  // What tells its picture from all others.
  virtual std::string Subject() const = 0;
  // What can change about it. The picture is drawn anew when it has.
  virtual std::string State() const { return ""; }
  // An object below the given one. None for what isn't modelled: then nothing is seen.
  virtual Ref<SceneObject> Model(const Ref<SceneObject>& studio) const = 0;
  virtual Pose Posed() const { return {}; }
  // What the model is built from, which other processors make first.
  virtual std::vector<std::string> Models() const { return {}; }

 private:
  struct Portrait;
  class Sitting;

  Routine Show();
  void Hang(const Portrait& portrait) const;
};
