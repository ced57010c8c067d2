// Text on the interface, worded for what the player points with.
#pragma once

#include <optional>
#include <string>

#include "engine/render/TextMesh.h"
#include "engine/ui/Sprite.h"

class SpriteText : public Sprite {
 public:
  SpriteText() { style_.characterSize = 0.08f; }

  const std::string& Text() const { return text_; }  // as it is read now
  void SetText(std::string text);
  void EveryFrame() override;

  // All but the colour, which is the sprite's: SetColour.
  const TextStyle& Style() const { return style_; }
  void SetStyle(TextStyle style);
  void SetCharacterSize(float height);  // in units of its object
  void SetAnchor(TextStyle::Anchor anchor);

  void SetColour(Colour colour) override;

  Vector2 Size() const { return Letters().size; }
  Vector3 PlaceOf(int character) const;  // in the world: its middle, by its index into the text

 protected:
  void Build(Mesh& mesh) override;
  Shared<Material> DefaultMaterial() const override { return TextMesh::FontMaterial(); }
  Colour Tint() const override { return {1, 1, 1, colour_.a}; }

 private:
  const TextMesh& Letters() const;
  void Reword();
  void Change();

  std::string written_, text_;
  bool isForMouse_ = false;
  TextStyle style_;
  mutable std::optional<TextMesh> letters_;
};
