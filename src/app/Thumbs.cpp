#include "app/Thumbs.h"

#include <cmath>
#include <string>
#include <utility>

#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/render/Screen.h"
#include "engine/ui/Slider.h"
#include "range/RangeStage.h"
#include "state/PlayerSettings.h"

namespace {

const std::string Display = "UI-Master/RangeUI-Started/";

Vector2 PixelOf(std::string_view part) { return Finger::PixelOf(Display + std::string(part)); }

bool IsShown(std::string_view part) {
  const auto control = Find(Display + std::string(part))->Get<Control>();
  return control->IsWorking() && !control->IsHidden();
}

float Height() { return static_cast<float>(Screen::height); }

Vector2 AtMost(float length, Vector2 way) {
  return glm::length(way) > length ? glm::normalize(way) * length : way;
}

}  // namespace

// ---- The left thumb

// Goes by what is seen, which moves faster through a scope.
void Thumbs::Turn(Vector2 missing) {
  const Vector2 way = missing * Height() / Camera::Main()->fieldOfView;
  PlayerSettings::CONTROLSTYLE == 0 ? Swipe(way) : PushStick(way);
}

// Where the thumb can reach no further, it begins anew.
void Thumbs::Swipe(Vector2 way) {
  constexpr float EachFrame = 0.2f, Fastest = 0.04f, Reach = 0.25f;  // the last two in the picture's heights
  const Vector2 rest(0.2f * static_cast<float>(Screen::width), 0.45f * Height());
  const Vector2 next = left_.Place() + AtMost(Fastest * Height(), way * EachFrame);
  if (!left_.IsDown()) {
    left_.Hold(rest);
  } else if (glm::distance(next, rest) > Reach * Height()) {
    left_.Lift();
  } else {
    left_.Hold(next);
  }
}

// The stick is finer near its middle. Little by little the thumb learns how far to push against the weapon's
// sway.
void Thumbs::PushStick(Vector2 way) {
  constexpr float Radius = 0.14f, FullTurn = 0.15f;  // of the picture's height
  constexpr float EachFrame = 0.02f, Strongest = 0.3f;
  const Vector2 rest(0.12f * static_cast<float>(Screen::width), 0.25f * Height());
  const Vector2 missing = way / (FullTurn * Height());
  againstSway_ = AtMost(Strongest, againstSway_ + AtMost(1, missing) * EachFrame);
  const Vector2 speed = AtMost(1, missing + againstSway_);
  const Vector2 push = speed == Vector2(0, 0) ? speed : speed / std::sqrt(glm::length(speed));
  left_.Hold(left_.IsDown() ? rest + push * Radius * Height() : rest);
}

// With a scope on far ranges, the button that zooms stands in the place of the other one.
void Thumbs::SwitchSights() {
  for (const char* const button :
       {"JoyBackgroundParent/Button_SightRing", "JoyBackgroundParent/Button_SightZoom"}) {
    if (IsShown(button)) return left_.Tap(Display + button);
  }
}

// ---- The right thumb

void Thumbs::HoldTrigger(bool holds) {
  if (holds == std::exchange(holdsTrigger_, holds)) return;
  if (RangeStage::CURRENTCONTROLTYPE == ControlType::ThumbstickSlide) {
    if (holds) SlideToTheShot();
  } else if (holds) {
    right_.Hold(PixelOf("FireBackgroundParent/Background_Fire"));
  } else {
    right_.Lift();
  }
}

// The breath is held on the way, and the weapon fires at its end.
void Thumbs::SlideToTheShot() {
  const auto slider = Find(Display + "SniperSliderBackgroundParent/SnipeSlider_SliderObject")->Get<Slider>();
  if (slider->GetValue() > 0) return;  // it isn't back yet
  const Vector2 middle = PixelOf("SniperSliderBackgroundParent/SnipeSlider_SliderObject");
  const Vector2 half(0, slider->Size().y / 4 * Height());  // the picture is two units high
  right_.Slide(middle + half * 0.8f, middle - half);
}

void Thumbs::Reload() {
  const char* const button = "FireBackgroundParent/Button_ReloadRing";
  if (IsShown(button)) right_.Tap(Display + button);
}

// ---- Each of them

void Thumbs::LetGo() {
  left_.Lift();
  HoldTrigger(false);
}

void Thumbs::Thumb::Hold(Vector2 pixel) {
  if (IsBusy()) return;
  isBusy_ = false;
  std::exchange(isDown_, true) ? finger_.MoveTo(pixel) : finger_.Press(pixel);
  place_ = pixel;
}

void Thumbs::Thumb::Lift() {
  if (std::exchange(isDown_, false)) finger_.Lift();
}

void Thumbs::Thumb::Tap(std::string_view button) {
  if (IsBusy()) return;
  Lift();
  finger_.Tap(button);
  isBusy_ = true;
}

void Thumbs::Thumb::Slide(Vector2 from, Vector2 to) {
  constexpr int Frames = 15;
  if (IsBusy()) return;
  Lift();
  finger_.Drag(from, to, Frames);
  isBusy_ = true;
}
