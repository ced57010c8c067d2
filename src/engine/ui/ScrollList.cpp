/*
 * Lays rows out along one axis below a mover and scrolls by shifting that mover, while an opening
 * on it keeps to the list's window. Changes to the rows or the size only clear isArranged_;
 * LateFrame, or a method that needs the places sooner, then calls Arrange. A finger comes through
 * Follow and LetGo, the wheel through Turn, and EveryFrame carries on a timed way or else the
 * glide of speed_. They all move the list by MoveTo, which keeps scrolled_ between 0 and Room().
 */
#include "engine/ui/ScrollList.h"

#include "engine/math/Numbers.h"
#include "engine/render/Opening.h"
#include "engine/time/Time.h"

namespace {

constexpr float RowsInFront = 0.02f;  // of the window, so that they take the taps
constexpr float Friction = 4;         // how quickly a pushed list comes to rest, 1/s
constexpr float SlowEnough = 0.05f;   // units a second
constexpr float HeldStill = 0.1f;     // seconds after which a finger that is lifted pushes nothing
constexpr float SnapSeconds = 0.2f;
constexpr float TurnPart = 0.25f;  // of the window that a notch of the wheel moves
constexpr float TurnSeconds = 0.12f;
constexpr float Flick = 1;  // units a second that take a snapping list on by a row at least

float Ease(Easing easing, float t) {
  if (easing == Easing::Smooth) return SmoothStep(0, 1, t);
  // Without this the curve would just miss its ends: at 0 it gives 2^-10 / 2, about 0.0005.
  if (t <= 0 || t >= 1) return Clamp01(t);
  return t < 0.5f ? std::exp2(20 * t - 10) / 2 : 1 - std::exp2(10 - 20 * t) / 2;
}

}  // namespace

// ---- Rows

Ref<SceneObject> ScrollList::Mover() {
  if (const Ref<SceneObject> mover = object->Find("Mover")) return mover;
  const Ref<SceneObject> mover = NewObject("Mover", object);
  mover->SetLocalPosition({0, 0, -RowsInFront});
  return mover;
}

Ref<Control> ScrollList::AddCopy(Ref<SceneObject> original, std::string text, int index) {
  const Ref<SceneObject> copy = Instantiate(original, Mover());
  if (!copy) return nullptr;
  const Ref<Control> row = Add(copy, index);
  if (!text.empty()) row->SetText(std::move(text));
  return row;
}

Ref<Control> ScrollList::Add(Ref<SceneObject> added, int index) {
  if (added->Parent() != Mover()) added->SetParent(Mover(), false);
  Ref<Control> row = added->Get<Control>();
  // Rows are measured as controls, so a bare object gets a transparent one that takes no touches.
  if (!row) {
    row = added->Add<Control>();
    row->takesTouches = false;
    row->SetAlpha(0);
  }
  rows_ = Rows();
  // A row that is already in the list is moved, and index counts without it: A put at 1 in A, B, C
  // gives B, A, C.
  std::erase(rows_, row);
  const auto place = index == AtEnd ? Count() : std::clamp(index, 0, Count());
  rows_.insert(rows_.begin() + place, row);
  added->SetActive(true);
  isArranged_ = false;
  return row;
}

void ScrollList::TakeOut(Ref<Control> row) {
  if (std::erase(rows_, row) == 0) return;
  // It is only hidden and kept below the list, so Add can show it again.
  row->object->SetActive(false);
  row->object->SetParent(object, false);
  isArranged_ = false;
}

void ScrollList::Clear() {
  for (const Ref<Control>& row : std::exchange(rows_, {})) {
    if (row) Destroy(row->object);
  }
  way_.reset();
  speed_ = 0;
  MoveTo(0);
}

std::vector<Ref<Control>> ScrollList::Rows() const {
  auto rows = rows_;
  std::erase(rows, nullptr);  // destroyed by somebody else
  return rows;
}

Ref<Control> ScrollList::Row(int index) const {
  const auto rows = Rows();
  if (index < 0 || index >= static_cast<int>(rows.size())) {
    throw IndexOutOfRange(index, static_cast<long long>(rows.size()));
  }
  return rows[static_cast<size_t>(index)];
}

int ScrollList::IndexOf(const Ref<Control>& row) const {
  const auto rows = Rows();
  const auto found = std::ranges::find(rows, row);
  return found == rows.end() ? -1 : static_cast<int>(found - rows.begin());
}

// ---- Places

void ScrollList::SetSize(Vector2 size) {
  Control::SetSize(size);
  isArranged_ = false;
}

void ScrollList::Arrange() {
  isArranged_ = true;
  rows_ = Rows();
  float start = margin;
  for (const Ref<Control>& row : rows_) {
    const Vector3 scale = row->object->LocalScale();
    const Vector2 size = row->Size() * Vector2(scale), corner = row->BottomLeft() * Vector2(scale);
    const Vector3 place = row->object->LocalPosition();
    if (isVertical) {
      // Puts the row's top edge at -start, wherever its own origin lies: 2 high, with its corner
      // at -1 and start 3, it stands at -4 and covers -3 to -5.
      row->object->SetLocalPosition(WithY(place, -start - size.y - corner.y));
    } else {
      row->object->SetLocalPosition(WithX(place, start - corner.x));
    }
    start += (isVertical ? size.y : size.x) + spacing;
  }
  MoveTo(scrolled_);
}

float ScrollList::StartOf(const Control& row) const {
  const Vector2 place(row.object->LocalPosition()), scale(row.object->LocalScale());
  const Vector2 corner = place + row.BottomLeft() * scale;
  // Without the margin, this is the scrolled_ that brings the row to the window's start, 0 for the
  // first. It reads the places that Arrange has set, so that has to run before.
  return (isVertical ? -corner.y - row.Size().y * scale.y : corner.x) - margin;
}

float ScrollList::Room() const {
  float end = 0;
  for (const Ref<Control>& row : Rows()) {
    const Vector2 size = row->Size() * Vector2(row->object->LocalScale());
    end = std::max(end, StartOf(*row) + (isVertical ? size.y : size.x));
  }
  // StartOf left out the first margin, so both are added here. With a margin of 0.1, an end of 4
  // and a window of 3, the room is 1.2; rows that all fit give 0.
  return std::max(end + 2 * margin - Window(), 0.0f);
}

void ScrollList::MoveTo(float scrolled) {
  scrolled_ = std::clamp(scrolled, 0.0f, Room());
  const Vector2 corner = BottomLeft();
  const Ref<SceneObject> mover = Mover();
  const float depth = mover->LocalPosition().z;
  mover->SetLocalPosition(isVertical
                              ? Vector3(corner.x + Size().x / 2, corner.y + Size().y + scrolled_, depth)
                              : Vector3(corner.x - scrolled_, corner.y + Size().y / 2, depth));
  Ref<Opening> window = mover->Get<Opening>();
  if (!window) window = mover->Add<Opening>();
  const Vector3 way = isVertical ? -Up : Right;
  // The opening moves with the mover, so its bounds shift the other way to stay over the list:
  // scrolled by 1, a window of 3 lies from 1 to 4 along the rows.
  window->from = way * scrolled_;
  window->to = way * (scrolled_ + Window());
}

float ScrollList::Position() {
  if (!isArranged_) Arrange();
  const float room = Room();
  return room > 0 ? scrolled_ / room : 1;
}

void ScrollList::SetPosition(float position) {
  if (!isArranged_) Arrange();
  way_.reset();
  MoveTo(position * Room());
}

void ScrollList::ScrollTo(int index, float seconds, Easing easing) {
  if (!isArranged_) Arrange();
  // The last rows may be unable to reach the window's start; the way then stops at the end of the
  // room.
  const float end = std::clamp(StartOf(*Row(index)), 0.0f, Room());
  speed_ = 0;
  way_.reset();
  if (seconds <= 0) return MoveTo(end);
  way_ = Way{.from = scrolled_, .to = end, .seconds = seconds, .easing = easing};
}

// ---- Movement

void ScrollList::EveryFrame() {
  if (way_) return ScrollOn(Time::realFrame);
  if (!isHeld_ && speed_ != 0) Glide(Time::realFrame);
}

void ScrollList::LateFrame() {
  if (!isArranged_) Arrange();
}

void ScrollList::ScrollOn(float seconds) {
  way_->passed += seconds;
  const float part = way_->passed / way_->seconds;
  MoveTo(Lerp(way_->from, way_->to, Ease(way_->easing, part)));
  if (part < 1) return;
  // Cleared before the handlers run, so that one of them can start another way.
  way_.reset();
  if (snaps && Count() > 0) snapped.Call(Row(Nearest(scrolled_)));
}

void ScrollList::Glide(float seconds) {
  const float before = scrolled_;
  MoveTo(scrolled_ + speed_ * seconds);
  speed_ *= std::exp(-Friction * seconds);
  if (std::abs(speed_) < SlowEnough || scrolled_ == before) speed_ = 0;
}

int ScrollList::Nearest(float scrolled) const {
  const auto rows = Rows();
  const auto distance = [&](const Ref<Control>& row) { return std::abs(StartOf(*row) - scrolled); };
  return static_cast<int>(std::ranges::min_element(rows, {}, distance) - rows.begin());
}

int ScrollList::Landing() const {
  // With Glide's friction the list would still cover about speed_ / Friction. At 0.1 with a speed
  // of 1.2 it would reach 0.4; with rows at 0 and 1 the nearest is row 0, which lies behind, so
  // the flick takes row 1.
  const int nearest = Nearest(scrolled_ + speed_ / Friction);
  const float start = StartOf(*Row(nearest));
  if (speed_ > Flick && start < scrolled_) return std::min(nearest + 1, Count() - 1);
  if (speed_ < -Flick && start > scrolled_) return std::max(nearest - 1, 0);
  return nearest;
}

bool ScrollList::Turn(float notches) {
  if (!isArranged_) Arrange();
  const float room = Room();
  if (!fingerScrolls || room <= 0) return false;
  const float from = way_ ? way_->to : scrolled_;  // quick turns add up
  float to = from - notches * Window() * TurnPart;
  if (snaps) {
    // Even a fraction of a notch moves a row, else the list would return to where it was.
    const int rows = std::max(1, RoundHalfEven(std::abs(notches)));
    to = StartOf(*Row(std::clamp(Nearest(from) + (notches < 0 ? rows : -rows), 0, Count() - 1)));
  }
  speed_ = 0;
  way_ = Way{.from = scrolled_, .to = std::clamp(to, 0.0f, room), .seconds = TurnSeconds};
  return true;
}

bool ScrollList::CanFollow(Vector2 pixelsMoved) const {
  // An exactly diagonal move counts as horizontal.
  const bool isAlong = std::abs(pixelsMoved.y) > std::abs(pixelsMoved.x) == isVertical;
  return fingerScrolls && isAlong && Room() > 0;
}

void ScrollList::Follow(const Pointer& pointer) {
  const auto at = [&](Vector2 pixel) { return PlaceOf(pixel, *pointer.camera); };
  const float moved = -Along(at(pointer.position) - at(pointer.position - pointer.moved));
  isHeld_ = true;
  movedAt_ = Time::real;
  way_.reset();
  // Averaged with the speed so far, so that one uneven frame doesn't decide the push. A frame of
  // no length is left out, as it would divide by zero.
  if (Time::realFrame > 0) speed_ = Lerp(speed_, moved / Time::realFrame, 0.5f);
  MoveTo(scrolled_ + moved);
}

void ScrollList::LetGo() {
  isHeld_ = false;
  if (Time::real - movedAt_ > HeldStill) speed_ = 0;
  if (!snaps || Count() == 0) return;
  // Landing needs speed_, and is worked out before ScrollTo sets that to 0.
  ScrollTo(Landing(), SnapSeconds);
}
