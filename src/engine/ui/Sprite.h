// Something flat that the interface shows. A hidden one draws nothing and lets taps through, but is still
// active.
#pragma once

#include "engine/object/Component.h"
#include "engine/render/MeshRenderer.h"

class Sprite : public Component {
 public:
  void SetColour(Colour colour);
  void SetAlpha(float alpha) { SetColour({colour_.r, colour_.g, colour_.b, alpha}); }
  Colour GetColour() const { return colour_; }

  virtual void Hide(bool hidden);
  bool IsHidden() const { return hidden_; }

  // What draws it, for another material. Its mesh and colour belong to the sprite.
  MeshRenderer& Renderer();

  void Wake() override { Refresh(); }

  // Shows the present colour, also after something above was faded.
  void Refresh();

 protected:
  virtual Colour ShownColour() const { return colour_; }
  virtual void Build() = 0;  // gives the renderer its mesh

 private:
  Ref<MeshRenderer> renderer_;
  Colour colour_;
  bool hidden_ = false;
};
