// A portrait of a model on a control: drawn once it is seen, one new model in each frame, and kept.
#pragma once

#include <string>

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
  // False while another processor still makes what the model is built from.
  virtual bool IsReady() const { return true; }

 private:
  struct Portrait;

  bool HasTurn() const;
  Routine Show();
  void Hang(const Portrait& portrait) const;
  Portrait Draw(Vector2 size) const;
};
