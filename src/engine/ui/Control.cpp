/*
 * Keeps a control's plate, text and collider in step with its size, anchor and state. The setters
 * store a value and then call Rebuild, and Build draws the mesh from what is stored, so a new
 * property needs both. The text is a child object, looked up anew at each use, and it is shrunk
 * and moved only if SetText made it here. Input arrives through ShowUse and the handlers of a
 * finger, and TellChange passes it on to whoever listens.
 */
#include "engine/ui/Control.h"

#include "engine/Log.h"
#include "engine/physics/BoxCollider.h"
#include "engine/render/Brightness.h"
#include "engine/render/Camera.h"

namespace {
constexpr const char* TextChild = "control_text";
constexpr float TextInFront = 0.005f;  // of the plate
constexpr float TextRoom = 0.92f;      // the part of a control's size that its text may take
}  // namespace

void Control::Wake() {
  Sprite::Wake();
  // A copy may have been made by a handler, or below a finger.
  isTelling_ = false;
  // A copy of a pressed control would otherwise keep its look, as no finger will let go of it.
  ShowUse(Use::None);
  collider_ = object->Get<BoxCollider>();
  // A collider that the object brought keeps its own size; only one made here follows the control.
  if (!collider_) {
    collider_ = object->Add<BoxCollider>();
    fitsCollider_ = true;
  }
  FitCollider();
}

void Control::SetEnabled(bool enabled) {
  constexpr float Faint = 0.35f;
  const bool changes = enabled != IsEnabled();
  Component::SetEnabled(enabled);
  Rebuild();
  // Beyond this point only a real change counts, so a repeated call leaves the text's colour and
  // alpha alone.
  if (!changes) return;
  ColourText();
  if (const Ref<SpriteText> text = TextSprite()) text->SetAlpha(enabled ? 1 : Faint);
}

void Control::SetState(State state) {
  if (state == std::exchange(state_, state)) return;
  Rebuild();
  ColourText();
}

void Control::SetSize(Vector2 size) { Reshape(size, anchor_); }
void Control::SetAnchor(Anchor anchor) { Reshape(size_, anchor); }

void Control::Reshape(Vector2 size, Anchor anchor) {
  // Taken before size and anchor change, so the text moves by the difference and keeps any offset
  // from the middle. For a size of 0.4 by 0.2, going from the upper left to the middle anchor
  // takes the middle from (0.2, -0.1) to (0, 0), and the text moves by (-0.2, 0.1).
  const Vector2 middle = Middle();
  size_ = size;
  anchor_ = anchor;
  Rebuild();
  FitCollider();
  if (!fitsText_) return;
  if (const Ref<SpriteText> text = TextSprite()) {
    text->object->SetLocalPosition(text->object->LocalPosition() + Vector3(Middle() - middle, 0));
    FitText();
  }
}

void Control::SetPlate(Colour colour) {
  plate_ = colour;
  Rebuild();
  ColourText();
}

void Control::SetFinish(Look::Finish finish) {
  finish_ = finish;
  Rebuild();
}

void Control::SetPicture(Shared<Texture> picture, Vector2 part) {
  picture_ = std::move(picture);
  picturePart_ = part;
  // After picture_ is stored, since DefaultMaterial chooses by it.
  Renderer().SetSharedMaterial(DefaultMaterial());
  Rebuild();
}

Vector2 Control::BottomLeft() const {
  const int place = static_cast<int>(anchor_);  // row by row from the upper left
  // The remainder is the column and the whole quotient the row. For a size of 0.4 by 0.2, place 4
  // gives (-0.2, -0.1) and place 8, the lower right, gives (-0.4, 0).
  return {-size_.x * static_cast<float>(place % 3) / 2, size_.y * (static_cast<float>(place / 3) / 2 - 1)};
}

void Control::FitCollider() {
  if (!collider_ || !fitsCollider_) return;
  collider_->SetSize({size_, 0});
  collider_->SetCentre({Middle(), 0});
}

void Control::FitText() {
  const Ref<SpriteText> text = TextSprite();
  // A text without width would be a division by zero.
  if (!fitsText_ || !text || text->Size().x <= 0) return;
  const Vector2 ratio = size_ * TextRoom / text->Size();
  // Shrinks but never enlarges: a text 0.5 wide on a control 0.4 wide gets 0.4 * 0.92 / 0.5 =
  // 0.736, if its height allows that.
  text->object->SetLocalScale(One * std::min({1.0f, ratio.x, ratio.y}));
}

Shared<Material> Control::DefaultMaterial() const {
  return picture_ ? Shared<Material>::Make("Sprite", picture_) : Look::PlateMaterial();
}

// ---- States, which look the same on every kind of control: what is disabled lies flat, what is chosen has a
// bright edge, and the whole of it gets brighter below the mouse and darker below a finger.

void Control::ShowUse(Use use) {
  constexpr float Brighter = 1.3f, Darker = 0.62f;
  if (use == std::exchange(use_, use)) return;
  Brightness::Set(*object, use == Use::None ? 1 : use == Use::Rest ? Brighter : Darker);
  Rebuild();
}

Colour Control::PlateColour() const {
  // Disabled goes before chosen, here and in PlateFinish, so a selected button that is disabled
  // looks disabled.
  if (!IsEnabled()) return Look::disabled;
  return IsChosen() ? Look::lit : plate_.value_or(Look::plate);
}

Look::Finish Control::PlateFinish() const {
  if (!IsEnabled()) return Look::Finish::Panel;
  if (IsChosen()) return Look::Finish::Chosen;
  return InUse(finish_.value_or(takesTouches ? Look::Finish::Raised : Look::Finish::Plain));
}

Look::Finish Control::InUse(Look::Finish untouched) const {
  // Only a raised plate answers in its shape; the others show use by brightness alone.
  if (untouched != Look::Finish::Raised || use_ == Use::None) return untouched;
  return use_ == Use::Rest ? Look::Finish::Lifted : Look::Finish::Pressed;
}

void Control::Build(Mesh& mesh) {
  const Vector2 bottomLeft = BottomLeft();
  const Vector2 topRight = bottomLeft + size_;
  if (!picture_) return Look::AddPlate(mesh, bottomLeft, topRight, PlateColour(), PlateFinish());
  const Colour light = IsEnabled() ? Colour(1, 1, 1, 1) : Look::disabledPicture;
  // Half of what the picture leaves free, on each side: a part of 0.5 on a width of 0.4 leaves 0.1
  // left and right.
  const Vector2 margin = size_ * (Vector2(1, 1) - picturePart_) / 2.0f;
  if (roundsPicture) return Look::AddPicture(mesh, bottomLeft + margin, topRight - margin, light);
  mesh.AddQuad(bottomLeft + margin, topRight - margin, light);
}

Ref<SpriteText> Control::TextSprite() const {
  const Ref<SceneObject> child = object->Find(TextChild);
  return child ? child->Get<SpriteText>() : nullptr;
}

std::string Control::Text() const {
  const Ref<SpriteText> sprite = TextSprite();
  return sprite ? sprite->Text() : "";
}

void Control::SetText(std::string text) {
  Ref<SpriteText> sprite = TextSprite();
  if (!sprite) {
    // No child is made just to show nothing, but a text that exists can be emptied.
    if (text.empty()) return;
    const auto child = NewObject(TextChild, object);
    child->SetLocalPosition({Middle(), -TextInFront});
    sprite = child->Add<SpriteText>();
    sprite->SetCharacterSize(textHeight_);
    sprite->SetColour(Look::text);
    fitsText_ = true;
    // Hide reaches only a text that exists, so one made on a hidden control has to be hidden here.
    if (IsHidden()) sprite->Hide(true);
    ColourText();
  }
  sprite->SetText(std::move(text));
  FitText();
}

void Control::SetTextHeight(float height) {
  textHeight_ = height;
  const Ref<SpriteText> text = fitsText_ ? TextSprite() : nullptr;
  if (!text) return;
  text->SetCharacterSize(height);
  FitText();
}

void Control::SetTextColour(Colour colour) {
  textColour_ = colour;
  ColourText();
}

void Control::ColourText() {
  const Ref<SpriteText> text = textColour_ ? TextSprite() : nullptr;
  if (!text) return;
  // Judged by the green of a plate of its own; without one the plate counts as bright. Until
  // SetTextColour is called, none of this touches the text.
  const bool isBright = !plate_ || plate_->g > 0.35f;
  text->SetColour(isBright && IsEnabled() && !IsChosen() ? *textColour_ : Look::text);
}

void Control::Hide(bool hidden) {
  Sprite::Hide(hidden);
  if (const Ref<SpriteText> sprite = TextSprite()) sprite->Hide(hidden);
  // Layers hide their own layers in turn, so they must not lead back to this control, or the calls
  // would never end.
  for (const Ref<Control>& layer : layers) {
    if (layer) layer->Hide(hidden);
  }
}

void Control::FollowFinger(const Pointer& pointer) {
  // The depth of the pressed point keeps the control at its distance from the camera, and the grip
  // keeps the same spot of it below the finger.
  const float distance = pointer.camera->WorldToScreen(pointer.pressPoint).z;
  object->SetPosition(pointer.camera->ScreenToWorld({pointer.position, distance}) + pointer.grip);
}

Vector2 Control::PlaceOf(Vector2 pixel, const Camera& camera) const {
  const float distance = camera.WorldToScreen(object->Position()).z;
  return Vector2(object->ToLocal(camera.ScreenToWorld({pixel, distance})));
}

void Control::TellChange() {
  // A handler that causes another change comes back here and is turned away, which prevents
  // endless rounds.
  if (std::exchange(isTelling_, true)) return;
  // Copies: a handler may destroy the control.
  const Ref<Component> receiver = target;
  const std::string name = operation;
  const Ref<Control> self = this;
  changed.Call(self);
  if (receiver && !name.empty()) {
    World::Guard(*receiver, [&] {
      if (!receiver->Call(name, self)) Log::Error("{} has no operation {}", receiver->Describe(), name);
    });
  }
  isTelling_ = false;
}
