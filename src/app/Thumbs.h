// The hands of a player with a touch screen: the left thumb aims, by swipes or with the stick, and the right
// one shoots.
#pragma once

#include <string_view>

#include "app/RangeHands.h"
#include "engine/input/Finger.h"

class Thumbs final : public RangeHands {
 public:
  void Turn(Vector2 missing) override;
  void HoldTrigger(bool holds) override;
  void SwitchSights() override;
  void Reload() override;
  void LetGo() override;

 private:
  class Thumb {
   public:
    explicit Thumb(int number) : finger_(number) {}

    void Hold(Vector2 pixel);  // puts it there, or moves it there
    void Lift();
    void Tap(std::string_view button);
    void Slide(Vector2 from, Vector2 to);

    bool IsDown() const { return isDown_; }
    bool IsBusy() const { return isBusy_ && finger_.IsBusy(); }  // with a tap or a slide
    Vector2 Place() const { return place_; }

   private:
    Finger finger_;
    bool isDown_ = false, isBusy_ = false;
    Vector2 place_{0, 0};
  };

  void Swipe(Vector2 way);
  void PushStick(Vector2 way);
  void SlideToTheShot();

  Thumb left_{0}, right_{1};
  bool holdsTrigger_ = false;
  Vector2 againstSway_{0, 0};  // of the stick's speed
};
