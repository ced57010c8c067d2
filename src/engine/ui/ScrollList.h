// Rows side by side, or one below the other, seen through a window that a finger drags them past. They stand
// below the child "Mover" and start at the left or upper edge of the window, which is as large as the
// control.
#pragma once

#include "engine/ui/Control.h"

enum class Easing { Smooth, ExponentialInOut };

class ScrollList final : public Control {
 public:
  bool isVertical = false;
  float spacing = 0.01f;      // between rows
  float margin = 0;           // empty, before the first row and after the last one
  bool fingerScrolls = true;  // whether a drag moves the rows
  bool snaps = false;         // comes to rest with a row at the edge
  Handlers<Control> snapped;  // get that row

  ScrollList() { colour_.a = 0; }

  // A row's control tells its size; an object without one gets one that can't be seen. The index is that
  // before which the new row goes, the last by default.
  Ref<Control> AddCopy(Ref<SceneObject> original, std::string text = "", int index = AtEnd);
  Ref<Control> Add(Ref<SceneObject> row, int index = AtEnd);
  void TakeOut(Ref<Control> row);  // switched off and kept below the list, to be added again or destroyed
  void Clear();                    // destroys the rows

  int Count() const { return static_cast<int>(Rows().size()); }
  std::vector<Ref<Control>> Rows() const;
  Ref<Control> Row(int index) const;
  int IndexOf(const Ref<Control>& row) const;  // -1 for a stranger

  // Until the row stands at the edge, or the last one comes into sight. Takes so many seconds of real time.
  void ScrollTo(int index, float seconds = 0, Easing easing = Easing::Smooth);
  // 0 at the start, 1 at the end and when all rows are in sight.
  float Position();
  void SetPosition(float position);

  void SetVisibleWidth(float width) { SetSize({width, Size().y}); }
  void SetSize(Vector2 size);

  // Puts the rows in their places, which happens by itself after rows were added or taken out.
  void Arrange();

  Ref<SceneObject> Mover();

  // The wheel was turned over it; away from the player leads to the start. False when all rows are in sight.
  bool Turn(float notches);

  // What a finger does, told by the input manager.
  void Halt() { speed_ = 0; }  // it was pressed
  bool CanFollow(Vector2 pixelsMoved) const;
  void Follow(const Pointer& pointer);
  void LetGo();

  void EveryFrame() override;
  void LateFrame() override;

 private:
  static constexpr int AtEnd = -1;

  float Along(Vector2 vector) const { return isVertical ? -vector.y : vector.x; }
  float Window() const { return isVertical ? Size().y : Size().x; }
  float StartOf(const Control& row) const;  // how far the rows have moved when it stands first
  float Room() const;                       // how far the rows can move
  void MoveTo(float scrolled);
  void Glide(float seconds);
  void ScrollOn(float seconds);
  int Nearest(float scrolled) const;
  int Landing() const;  // the row at which it comes to rest

  std::vector<Ref<Control>> rows_;
  bool isArranged_ = true;
  float scrolled_ = 0;  // how far the rows have moved
  float speed_ = 0;     // units a second that the finger gave them
  bool isHeld_ = false;
  float movedAt_ = 0;  // real time

  struct Way {
    float from = 0, to = 0, seconds = 0, passed = 0;
    Easing easing = Easing::Smooth;
  };
  std::optional<Way> way_;
};
