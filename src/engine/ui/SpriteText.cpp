/*
 * Keeps the text as written beside the text as worded now, and lays out its letters only when
 * somebody needs their size, place or mesh. Change drops that layout and rebuilds, so whatever
 * alters the letters has to end there.
 */
#include "engine/ui/SpriteText.h"

#include "engine/input/Input.h"
#include "engine/object/SceneObject.h"
#include "engine/ui/Control.h"
#include "engine/ui/Wording.h"

void SpriteText::SetText(std::string text) {
  if (text == written_) return;
  written_ = std::move(text);
  Reword();
}

void SpriteText::EveryFrame() {
  // Goes on only when the player has changed between mouse and fingers, as the wording may then
  // differ in length and the control above has to fit it anew.
  if (isForMouse_ == Input::IsMouseInHand()) return;
  Reword();
  const Ref<SceneObject> parent = object->Parent();
  if (const Ref<Control> control = parent ? parent->Get<Control>() : nullptr) control->FitText();
}

void SpriteText::Reword() {
  isForMouse_ = Input::IsMouseInHand();
  std::string text = Wording::Now(written_);
  if (text == text_) return;
  text_ = std::move(text);
  Change();
}

void SpriteText::SetStyle(TextStyle style) {
  style_ = std::move(style);
  Change();
}

void SpriteText::SetCharacterSize(float height) {
  style_.characterSize = height;
  Change();
}

void SpriteText::SetAnchor(TextStyle::Anchor anchor) {
  style_.anchor = anchor;
  Change();
}

// Colour codes stand in the letters, so only the transparency can be laid over them.
void SpriteText::SetColour(Colour colour) {
  // Compared before the base class overwrites colour_. A change of transparency alone keeps the
  // letters, because Tint brings it in when they are drawn.
  const bool isOther = colour.r != colour_.r || colour.g != colour_.g || colour.b != colour_.b;
  Sprite::SetColour(colour);
  if (isOther) Change();
}

Vector3 SpriteText::PlaceOf(int character) const { return object->ToWorld(Letters().PlaceOf(character)); }

const TextMesh& SpriteText::Letters() const {
  if (!letters_) {
    TextStyle style = style_;
    // Opaque here, or the transparency would count twice: in the letters and in the tint.
    style.colour = {colour_.r, colour_.g, colour_.b, 1};
    letters_.emplace(text_, style);
  }
  return *letters_;
}

void SpriteText::Change() {
  letters_.reset();
  Rebuild();
}

void SpriteText::Build(Mesh& mesh) { mesh = *Letters().mesh; }
