// What the fairground's mechanisms are built of: turned wood, sawn boards and brass, all of it painted. What
// moves as one becomes one mesh. Outlines are in centimetres, places in metres; boards face z.
#pragma once

#include "content/modelling/Outline.h"
#include "engine/object/SceneObject.h"
#include "engine/render/Mesh.h"

class Shape;

class Machinery {
 public:
  // Paints, as light.
  static constexpr Colour Red{0.52f, 0.03f, 0.02f}, Cream{0.8f, 0.75f, 0.64f}, Blue{0.02f, 0.09f, 0.3f},
      Gold{0.8f, 0.46f, 0.05f}, Oak{0.2f, 0.1f, 0.045f}, Leather{0.03f, 0.018f, 0.012f};

  void Board(Colour paint, const Outline& outline, Vector3 place, float thickness = 2.5f,
             Quaternion turn = NoTurn);
  // A profile of x and radius, turned around an axis from a place on.
  void Turned(Colour paint, const Outline& profile, Vector3 from, Vector3 axis = Up);
  void Knob(Vector3 place, float radius);  // of brass, towards z
  void Spindle(Colour paint, Vector3 from, Vector3 to, float radius);
  void Post(Vector3 foot, float high);                 // with a ball on top
  void Strap(Vector3 from, Vector3 to, float radius);  // runs over two pulleys

  void Show(const Ref<SceneObject>& part) const;

 private:
  template <typename Form>
  void Add(Colour paint, Vector3 place, Quaternion turn, const Form& form);

  Shared<Mesh> mesh_ = Shared<Mesh>::Make();
};
