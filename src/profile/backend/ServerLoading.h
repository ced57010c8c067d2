// What a panel shows while the game waits for the backend: "LOADING" with running dots, and a turning icon.
#pragma once

#include "engine/math/Math.h"
#include "engine/object/Component.h"

class Control;
class SpriteText;

class ServerLoading : public Component {
 public:
  Ref<SpriteText> loadingText;
  Ref<SceneObject> cover;  // optional; with one, the text begins hidden
  Ref<SceneObject> rotateIcon;
  Ref<Control> rotateIconUIButton;
  Colour colorVisible{1, 1, 1, 1}, colorHidden{1, 1, 1, 0};

  void Enabled() override;

  Routine AnimateText();
  Routine SpinIcon();
};
