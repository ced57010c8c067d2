// Something flat that the interface shows. A hidden one draws nothing and lets taps through, but is still
// active.
#pragma once

#include "engine/object/Component.h"
#include "engine/render/MeshRenderer.h"

class Sprite : public Component {
 public:
  virtual void SetColour(Colour colour);
  void SetAlpha(float alpha) { SetColour({colour_.r, colour_.g, colour_.b, alpha}); }
  Colour GetColour() const { return colour_; }
  virtual Colour Tint() const { return colour_; }  // in which it is drawn

  virtual void Hide(bool hidden);
  bool IsHidden() const { return hidden_; }

  // What draws it, for another material. Its mesh and colour belong to the sprite.
  MeshRenderer& Renderer();

  void Wake() override { Refresh(); }

 protected:
  virtual void Build(Mesh& mesh) = 0;
  void Rebuild();  // after a change of what it shows
  void Refresh();  // after a change of its colour

  virtual Shared<Material> DefaultMaterial() const = 0;

  Colour colour_;

 private:
  Ref<MeshRenderer> renderer_;
  bool hidden_ = false;
};
