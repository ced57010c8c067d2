// Boards cut to shape, with one painted picture over all of them. Tables are in centimetres, from the foot of
// what is cut out; it faces z.
#pragma once

#include "content/modelling/Outline.h"
#include "content/pictures/Canvas.h"
#include "engine/object/SceneObject.h"
#include "engine/render/Material.h"

class Cutout {
 public:
  // The picture's corners.
  Cutout(Vector2 low, Vector2 high);

  // Both halves of a figure; its right one goes up from the middle.
  static Outline Mirrored(Outline right);

  Canvas paint;

  // The outline as a shape to paint.
  static Canvas::Shape Within(const Outline& outline);

  // Ends the painting.
  void Dry();
  const Shared<Material>& Paint() const { return material_; }
  // Gives an object a board. What lies on the outline stays there, wherever the object's place is.
  void Cut(const Ref<SceneObject>& part, const Outline& outline, float thickness = 1.8f,
           float before = 0) const;

 private:
  Vector2 low_, high_;
  Shared<Material> material_;
};
