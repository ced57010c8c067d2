/*
 * Draws through a renderer that is made when the sprite is first seen or somebody asks for it;
 * until then a change of colour or content makes no mesh.
 */
#include "engine/ui/Sprite.h"

#include "engine/object/SceneObject.h"

MeshRenderer& Sprite::Renderer() {
  if (!renderer_) {
    // Must be set before Rebuild and Refresh, which return early without it.
    renderer_ = object->Add<MeshRenderer>();
    renderer_->SetSharedMaterial(DefaultMaterial());
    Rebuild();
    Refresh();
  }
  return *renderer_;
}

void Sprite::SetColour(Colour colour) {
  colour_ = colour;
  Refresh();
}

void Sprite::Hide(bool hidden) {
  hidden_ = hidden;
  Refresh();
}

void Sprite::Refresh() {
  const Colour tint = Tint();
  const bool isSeen = !hidden_ && tint.a > 0;
  if (!isSeen && !renderer_) return;
  Renderer().colour = tint;
  if (renderer_->IsEnabled() != isSeen) renderer_->SetEnabled(isSeen);
}

void Sprite::Rebuild() {
  if (!renderer_) return;
  const auto mesh = Shared<Mesh>::Make();
  Build(*mesh);
  renderer_->mesh = mesh;
}
