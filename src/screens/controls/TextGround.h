// A plate behind a text, as large as the text is at present, so that it can be read whatever it lies on.
#pragma once

#include "engine/ui/SpriteText.h"

class Control;

class TextGround final : public Component {
 public:
  Ref<Control> plate;  // a child of the text's object

  void LateFrame() override;

 private:
  Vector2 size_{-1, -1};  // of the text when the plate was last fitted
};
