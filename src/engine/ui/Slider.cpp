#include "engine/ui/Slider.h"

#include "engine/ui/Look.h"

void Slider::SetValue(float value) {
  value = Clamp01(value);
  if (value == std::exchange(value_, value)) return;
  Rebuild();
  TellChange();
}

void Slider::Dragged(const Pointer& pointer) {
  if (Room() <= 0) return;
  SetValue((PlaceOf(pointer.position, *pointer.camera).x - BottomLeft().x - Size().y / 2) / Room());
}

void Slider::Build(Mesh& mesh) {
  const Vector2 start = BottomLeft(), size = Size();
  const float knob = size.y, thickness = knob / 3;
  const Vector2 track = start + Vector2(0, thickness);
  const float middle = start.x + knob / 2 + Room() * value_;
  Look::AddPlate(mesh, track, track + Vector2(size.x, thickness), Look::track);
  if (IsEnabled()) Look::AddPlate(mesh, track, {middle, track.y + thickness}, Look::fill);
  Look::AddPlate(mesh, {middle - knob / 2, start.y}, {middle + knob / 2, start.y + knob},
                 IsEnabled() ? Look::knob : Look::disabled);
}

void ProgressBar::SetValue(float value) {
  value = Clamp01(value);
  if (value == std::exchange(value_, value)) return;
  Rebuild();
}

void ProgressBar::Build(Mesh& mesh) {
  const Vector2 start = BottomLeft();
  Look::AddPlate(mesh, start, start + Size(), Look::track);
  if (value_ > 0) Look::AddPlate(mesh, start, start + Size() * Vector2(value_, 1), Look::fill);
}
