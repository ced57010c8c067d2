// A rectangle on the interface that a finger can use: buttons, sliders, text fields, rows of a list. Whoever
// handles its use gets the control itself, and finds in its data what it stands for.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/ui/Handlers.h"
#include "engine/ui/Look.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/SpriteText.h"

class BoxCollider;
class Texture;

class Control : public Sprite {
 public:
  using Anchor = TextStyle::Anchor;
  enum class State { Normal, Active };
  enum class Use { None, Rest, Press };  // by a mouse that rests on it, or by whatever presses it

  Value data;                        // what it stands for: a weapon, an event, the name of an operation
  Handlers<Control> changed;         // it was tapped, or its value changed
  Ref<Component> target;             // whose operation is called after the handlers
  std::string operation;             // takes the control or nothing
  bool takesTouches = true;          // one that doesn't is a mere picture, and lets taps through
  std::vector<Ref<Control>> layers;  // further pictures and texts that belong to it and are hidden with it

  // A disabled one takes no taps, and looks so whatever its state.
  void SetEnabled(bool enabled);

  State GetState() const { return state_; }
  void SetState(State state);

  Vector2 Size() const { return size_; }
  void SetSize(Vector2 size);
  Anchor GetAnchor() const { return anchor_; }
  void SetAnchor(Anchor anchor);  // the point of the rectangle that stands at the object's place

  Vector2 BottomLeft() const;  // from the object's place

  // All of it, with what lies on it, answers the player's hand, as the input manager tells it unless it only
  // carries others or swallows taps.
  void ShowUse(Use use);
  bool showsUse = false;

  // The colour of the plain plate, in place of the look's.
  void SetPlate(Colour colour);
  // By default what takes touches is raised.
  void SetFinish(Look::Finish finish);
  // In place of the plain plate. It may fill only a part of the control, around its middle.
  void SetPicture(Shared<Texture> picture, Vector2 part = {1, 1});
  bool roundsPicture = false;  // like a plate; set before the picture

  // Written by the sprite text of the child "control_text". When the first text has to create it, it shrinks
  // to fit into the control.
  virtual std::string Text() const;
  virtual void SetText(std::string text);
  Ref<SpriteText> TextSprite() const;
  void FitText();                    // after it has changed by itself
  void SetTextHeight(float height);  // of a line that the control makes itself
  // On its plate, in place of the look's, while that is neither dark nor faint.
  void SetTextColour(Colour colour);

  // As large as the control, unless the object brought one of its own. There from when the control wakes.
  Ref<BoxCollider> Collider() const { return collider_; }

  // Drag and drop: the control follows the finger, and returns unless it is dropped on one that takes drops.
  bool isDraggable = false;
  bool takesDrops = false;
  Ref<Control> droppedOn;                          // none when it was dropped beside any
  Handlers<Control> dropped;                       // get the dragged control
  std::function<void(const Pointer&)> dragUpdate;  // moves it in place of FollowFinger
  void FollowFinger(const Pointer& pointer);

  void Hide(bool hidden) override;

  // What a finger does that pressed it, told by the input manager.
  virtual void Pressed(const Pointer&) {}
  virtual void Dragged(const Pointer&) {}
  virtual void Released(const Pointer&) {}
  virtual void Tapped(const Pointer&) {}
  virtual bool KeepsFinger() const { return isDraggable; }  // a drag doesn't move the list around it

  void Wake() override;

 protected:
  void Build(Mesh& mesh) override;
  Shared<Material> DefaultMaterial() const override;
  // The one of several, or switched on, or being written in.
  virtual bool IsChosen() const { return state_ == State::Active; }
  Look::Finish InUse(Look::Finish untouched) const;

  // Where a pixel shows the control's plane, from the object's place.
  Vector2 PlaceOf(Vector2 pixel, const Camera& camera) const;

  // Calls the handlers and the operation, never from inside themselves.
  void TellChange();

 private:
  Colour PlateColour() const;
  Look::Finish PlateFinish() const;
  void Reshape(Vector2 size, Anchor anchor);
  void ColourText();
  void FitCollider();
  Vector2 Middle() const { return BottomLeft() + size_ / 2.0f; }

  Vector2 size_{0.4f, 0.15f};
  float textHeight_ = 0.08f;
  Anchor anchor_ = Anchor::MiddleCentre;
  State state_ = State::Normal;
  Use use_ = Use::None;
  std::optional<Colour> plate_, textColour_;
  std::optional<Look::Finish> finish_;
  Shared<Texture> picture_;
  Vector2 picturePart_{1, 1};
  Ref<BoxCollider> collider_;
  bool fitsCollider_ = false, fitsText_ = false;  // made here, and as large as the control
  bool isTelling_ = false;
};
