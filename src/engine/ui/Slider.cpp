/*
 * Turns a finger's place into a value from 0 to 1 and draws that value as a plate over a track.
 * The setters clamp first and stop when nothing changes, so a repeated value neither rebuilds the
 * mesh nor tells the slider's handlers.
 */
#include "engine/ui/Slider.h"

#include "engine/ui/Look.h"

void Slider::SetValue(float value) {
  value = Clamp01(value);
  if (value == std::exchange(value_, value)) return;
  Rebuild();
  TellChange();
}

void Slider::Dragged(const Pointer& pointer) {
  // A square control leaves the knob no room, and the division below needs some.
  if (Room() <= 0) return;
  const Vector2 place = PlaceOf(pointer.position, *pointer.camera) - BottomLeft();
  // Half a knob comes off since the value belongs to its middle: at 1 by 0.2 the room is 0.8, and
  // a finger at 0.5 gives 0.4 / 0.8 = 0.5.
  SetValue(((IsUpright() ? Size().y - place.y : place.x) - Knob() / 2) / Room());
}

void Slider::Build(Mesh& mesh) {
  const Vector2 start = BottomLeft(), size = Size();
  const float knob = Knob(), middle = knob / 2 + Room() * value_;
  // Upright, lengths count down from the upper edge, so from and to change places to keep the
  // lower corner first.
  const auto add = [&](float from, float to, float thickness, Colour colour, Look::Finish finish) {
    const float edge = (knob - thickness) / 2;
    if (IsUpright()) {
      Look::AddPlate(mesh, start + Vector2(edge, size.y - to), start + Vector2(knob - edge, size.y - from),
                     colour, finish);
    } else {
      Look::AddPlate(mesh, start + Vector2(from, edge), start + Vector2(to, knob - edge), colour, finish);
    }
  };
  add(0, Room() + knob, knob / 3, Look::track, Look::Finish::Sunk);
  if (IsEnabled()) add(0, middle, knob / 3, Look::fill, Look::Finish::Plain);
  add(middle - knob / 2, middle + knob / 2, knob, IsEnabled() ? Look::knob : Look::disabled,
      InUse(Look::Finish::Raised));
}

void ProgressBar::SetValue(float value) {
  value = Clamp01(value);
  if (value == std::exchange(value_, value)) return;
  Rebuild();
}

void ProgressBar::Build(Mesh& mesh) {
  const Vector2 start = BottomLeft();
  Look::AddPlate(mesh, start, start + Size(), Look::track, Look::Finish::Sunk);
  if (value_ > 0) Look::AddPlate(mesh, start, start + Size() * Vector2(value_, 1), Look::fill);
}
