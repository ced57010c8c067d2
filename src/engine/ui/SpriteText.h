// A line or several of text on the interface.
#pragma once

#include <optional>
#include <string>

#include "engine/render/TextMesh.h"
#include "engine/ui/Sprite.h"

class SpriteText : public Sprite {
 public:
  SpriteText() { style_.characterSize = 0.08f; }

  const std::string& Text() const { return text_; }
  void SetText(std::string text);

  // The style's colour is the sprite's own: SetColour.
  const TextStyle& Style() const { return style_; }
  void SetStyle(TextStyle style);
  void SetCharacterSize(float height);
  void SetAnchor(TextStyle::Anchor anchor);

  Vector2 Size();
  Vector3 PlaceOf(int character);  // in the world: the middle of the character at an index into the text

 protected:
  Colour ShownColour() const override;
  void Build() override;

 private:
  std::string text_;
  TextStyle style_;
  std::optional<TextMesh> letters_;
};
