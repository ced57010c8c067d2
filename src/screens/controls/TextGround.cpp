/*
 * Fits the plate to the text late in each frame, touching its place and size only when the text's
 * size has changed.
 */
#include "screens/controls/TextGround.h"

#include "engine/object/SceneObject.h"
#include "engine/ui/Control.h"

void TextGround::LateFrame() {
  constexpr Vector2 Margin{0.03f, 0.022f};  // on each side
  const auto text = object->Get<SpriteText>();
  const bool isRead = !text->IsHidden() && !text->Text().empty();
  if (plate->IsHidden() == isRead) plate->Hide(!isRead);
  const Vector2 size = text->Size();
  if (!isRead || size == size_) return;
  size_ = size;
  const int anchor = static_cast<int>(text->Style().anchor);  // row by row from the upper left
  // Anchor 0 gives (1, -1): the plate's middle lies half a width right of the text's origin and
  // half a height below.
  const Vector2 steps(static_cast<float>(1 - anchor % 3), static_cast<float>(anchor / 3 - 1));
  plate->object->SetLocalPosition({steps * size / 2.0f, 0.002f});
  plate->SetSize(size + 2.0f * Margin);
}
