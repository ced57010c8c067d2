/*
 * Turns touches and the mouse into presses, drags, drops and taps of controls. HandOut runs each
 * working manager: it forgets the fingers that are over, follows the mouse, then passes each touch
 * to Take, which leads to Begin, Move and End. What a finger pressed is kept in followed_ from
 * Begin on. At decides what lies at a pixel, for touches, the mouse and the enter key alike.
 * Handlers run under a guard and may switch the interface off, so an entry is marked as over
 * before End is called for a lifted finger.
 */
#include "engine/ui/InputManager.h"

#include "engine/object/World.h"
#include "engine/physics/Collider.h"
#include "engine/render/Camera.h"
#include "engine/render/Opacity.h"
#include "engine/render/Opening.h"
#include "engine/render/Screen.h"
#include "engine/ui/Button.h"
#include "engine/ui/EnterKey.h"
#include "engine/ui/Panel.h"
#include "engine/ui/ScrollList.h"
#include "engine/ui/TextField.h"

namespace {

// A finger that strays so far, in parts of the picture's height, moves the list in which it pressed a row.
constexpr float ListThreshold = 0.02f;

// Asks the object itself and everything above it; one panel that fits is enough.
template <typename Fits>
bool IsOnPanel(const SceneObject& object, const Fits& fits) {
  for (const SceneObject* above = &object; above; above = above->Parent().Get()) {
    if (std::ranges::any_of(above->GetAll<Panel>(), fits)) return true;
  }
  return false;
}

bool TakesTaps(const SceneObject& object) {
  return !IsOnPanel(object, [](const Ref<Panel>& panel) { return !panel->TakesTaps(); });
}
bool IsArriving(const SceneObject& object) {
  return IsOnPanel(object, [](const Ref<Panel>& panel) { return panel->IsIn() && panel->IsMoving(); });
}

// What fades in is in the way at once, or a second finger would press another button in the same frame.
bool LetsTapsThrough(const Control& control) {
  if (!control.takesTouches || control.IsHidden()) return true;
  // Invisible controls let taps through, except on a panel that is still moving in.
  return Opacity::Of(*control.object) <= 0 && !IsArriving(*control.object);
}

void ShowUse(const Ref<Control>& control, Control::Use use) {
  if (control && control->showsUse) control->ShowUse(use);
}

template <typename Callback>
void Tell(const Ref<Control>& control, const Callback& callback) {
  // An error in a control's handler stays within this call, so the manager's own steps after it
  // still run.
  if (control) World::Guard(*control, [&] { callback(*control); });
}

}  // namespace

void InputManager::Wake() {
  if (!camera) camera = object->GetAbove<Camera>();
}

void InputManager::Disabled() {
  for (Followed& followed : followed_) {
    // Marked first, so that a handler that leads back here doesn't end the same finger twice. The
    // entries stay in the list until the next HandOut, as Take may still hold a reference to one.
    if (!std::exchange(followed.isOver, true)) End(followed, true);
  }
  RestOn(nullptr);
}

void InputManager::HandOut() {
  for (const Ref<InputManager>& manager : FindAll<InputManager>()) {
    if (!manager || !manager->IsWorking()) continue;
    std::erase_if(manager->followed_, [](const Followed& followed) { return followed.isOver; });
    World::Guard(*manager, [&] { manager->FollowMouse(); });
    // Guarded one by one, so an error with one finger doesn't cost the others their turn.
    for (const Touch& touch : Input::Touches()) World::Guard(*manager, [&] { manager->Take(touch); });
  }
}

void InputManager::FollowMouse() {
  const Hit hit = At(Input::MousePosition());
  // While a finger is followed nothing shows the mouse resting on it, as the press decides the
  // look.
  RestOn(Input::IsMouseInHand() && followed_.empty() ? hit.control : nullptr);

  const float notches = Input::Axis("Mouse ScrollWheel") * 10;  // which the axis tells in tenths
  if (notches == 0) return;
  // From the inside outwards, until a list accepts the turn; one that refuses leaves the wheel to
  // a list around it.
  for (Ref<SceneObject> above = hit.object; above; above = above->Parent()) {
    const Ref<ScrollList> list = above->Get<ScrollList>();
    if (list && list->Turn(notches)) return;
  }
}

void InputManager::RestOn(Ref<Control> control) {
  if (control == restedOn_) return;
  // The old control is released before the new one lights up, and restedOn_ already holds the new
  // one.
  ShowUse(std::exchange(restedOn_, control), Control::Use::None);
  ShowUse(control, Control::Use::Rest);
}

// Late, so that a text field has taken what was typed before.
void InputManager::LateFrame() {
  if (!Input::KeyPressed("return") && !Input::KeyPressed("keypad enter")) return;
  for (const Ref<EnterKey>& key : FindAll<EnterKey>()) {
    // Ends at the first key that could be tapped, so one press of enter taps at most one button.
    if (Tap(key->object->Get<Control>())) return;
  }
}

bool InputManager::Tap(const Ref<Control>& control) {
  if (!control || !camera) return false;
  const Vector2 middle = control->BottomLeft() + control->Size() / 2.0f;
  const Vector2 pixel(camera->WorldToScreen(control->object->ToWorld({middle, 0})));
  // The same test that a finger meets at the control's middle: whatever is covered, hidden,
  // disabled or outside the picture isn't tapped.
  if (At(pixel).control != control) return false;
  Tell(control, [&](Control& tapped) {
    tapped.Tapped({.pressedAt = pixel, .position = pixel, .camera = camera, .control = control});
  });
  return true;
}

// What the interface's camera shows at a pixel. Nothing while it is switched off.
InputManager::Hit InputManager::At(Vector2 pixel, const Ref<Control>& ignored) const {
  const bool isInPicture = pixel.x >= 0 && pixel.y >= 0 && pixel.x <= static_cast<float>(Screen::width) &&
                           pixel.y <= static_cast<float>(Screen::height);
  if (!isInPicture || !camera || !camera->IsWorking()) return {};
  for (const RayHit& hit : Physics::CastAll(camera->ScreenRay(pixel), camera->farPlane)) {
    const Ref<SceneObject> object = hit.collider->object;
    const Ref<Control> control = object->Get<Control>();
    // Skipped, so the search goes on behind it. An object without a control isn't skipped and can
    // block what lies behind.
    if (control && (control == ignored || LetsTapsThrough(*control))) continue;
    if (!Opening::Shows(*object, hit.point)) continue;
    // A disabled control, or one on a panel that takes no taps, still stops the search: the object
    // is returned without a control, and the tap goes no further.
    const bool takesIt = control && control->IsEnabled() && TakesTaps(*object);
    return {object, takesIt ? control : nullptr, hit.point};
  }
  return {};
}

bool InputManager::IsPointerOverControl() const {
  const auto isOver = [&](const Followed& followed) {
    // A finger that pressed something of the interface counts as over it until it is forgotten,
    // wherever it has moved since.
    return followed.pressed || Covers(followed.pointer.position);
  };
  if (followed_.empty()) return Covers(Input::MousePosition());
  return std::ranges::any_of(followed_, isOver);
}

std::vector<Touch> InputManager::TouchesBeside() const {
  std::vector<Touch> touches = Input::Touches();
  // Leaves the touches that began beside the interface. A finger that has just been lifted is
  // still in followed_, so its last touch is held back as well.
  std::erase_if(touches, [this](const Touch& touch) {
    return std::ranges::any_of(followed_, [&](const Followed& followed) {
      return followed.pressed && followed.pointer.finger == touch.finger;
    });
  });
  return touches;
}

void InputManager::Take(const Touch& touch) {
  if (touch.phase == Touch::Phase::Began) return Begin(touch);
  const auto found = std::ranges::find_if(
      followed_, [&](const Followed& followed) { return followed.pointer.finger == touch.finger; });
  // A finger that Begin didn't accept is ignored until it is lifted.
  if (found == followed_.end()) return;
  Pointer& pointer = found->pointer;
  pointer.position = touch.position;
  pointer.moved = touch.moved;
  if (pointer.control && !pointer.control->IsWorking()) {  // switched off below the finger
    // Ends as cancelled, so there is no tap. With the control cleared, the rest of the finger's
    // way does nothing to it.
    End(*found, true);
    pointer.control = nullptr;
  }
  if (touch.moved != Vector2(0, 0)) Move(*found);
  // A handler may have switched the interface off, which let go of the finger.
  if (touch.IsDown() || std::exchange(found->isOver, true)) return;
  End(*found, touch.phase == Touch::Phase::Cancelled);
}

void InputManager::Begin(const Touch& touch) {
  // Fingers that are over but not yet erased don't count against the limit.
  if (std::ranges::count(followed_, false, &Followed::isOver) >= trackedFingers) return;
  const Hit hit = At(touch.position);
  // A press anywhere but on a text field that takes it ends the writing.
  if (!hit.control || !hit.control->As<TextField>()) TextField::EndEditing();
  Followed followed;
  followed.pointer = {.finger = touch.finger,
                      .pressedAt = touch.position,
                      .position = touch.position,
                      .camera = camera,
                      .control = hit.control,
                      .pressPoint = hit.point};
  followed.pressed = hit.object;
  // Even a press on a row that takes no taps stops a list in motion.
  if (const Ref<ScrollList> list = hit.object ? hit.object->GetAbove<ScrollList>() : nullptr) list->Halt();
  if (hit.control) {
    // The offset from the touched point to the object's place; without it a dragged control would
    // jump to the finger.
    followed.pointer.grip = hit.control->object->Position() - hit.point;
    followed.controlStood = hit.control->object->LocalPosition();
  }
  // Listed before Pressed is told, so that Disabled can end this finger too if the handler
  // switches the interface off. The handler gets the local copy, not the entry in the list.
  followed_.push_back(followed);
  // Before the press is shown, or the end of resting would wipe the pressed look off the same
  // control.
  RestOn(nullptr);
  ShowUse(hit.control, Control::Use::Press);
  Tell(hit.control, [&](Control& control) { control.Pressed(followed.pointer); });
}

void InputManager::Move(Followed& followed) {
  Pointer& pointer = followed.pointer;
  const Vector2 way = pointer.position - pointer.pressedAt;
  // Stays set, so a finger that strays and comes back no longer taps.
  if (glm::length(way) > dragThreshold) pointer.isDrag = true;
  if (followed.list) return followed.list->Follow(pointer);
  const bool keepsFinger = pointer.control && pointer.control->KeepsFinger();
  if (followed.pressed && !keepsFinger &&
      glm::length(way) > ListThreshold * static_cast<float>(Screen::height)) {
    for (Ref<SceneObject> above = followed.pressed; above; above = above->Parent()) {
      const Ref<ScrollList> list = above->Get<ScrollList>();
      // A list that can't follow this way leaves the finger to one further out.
      if (!list || !list->CanFollow(way)) continue;
      // The list has the finger now.
      ShowUse(pointer.control, Control::Use::None);
      // The control is told of the release but never of a tap, and the pointer it gets no longer
      // names it.
      Tell(std::exchange(pointer.control, nullptr), [&](Control& control) { control.Released(pointer); });
      followed.list = list;
      return list->Follow(pointer);
    }
  }
  // Pressed only as long as lifting the finger here would tap, or the control keeps the finger
  // anyway.
  ShowUse(pointer.control, keepsFinger || WouldTap(followed) ? Control::Use::Press : Control::Use::None);
  Tell(pointer.control, [&](Control& control) {
    if (!control.isDraggable) return control.Dragged(pointer);
    control.dragUpdate ? control.dragUpdate(pointer) : control.FollowFinger(pointer);
  });
}

void InputManager::End(Followed& followed, bool isCancelled) {
  // A copy, since the handlers below may change the entry.
  const Pointer pointer = followed.pointer;
  if (followed.list) return followed.list->LetGo();
  if (!pointer.control) return;
  // Decided before Drop moves the control back and before any handler can change what lies below
  // the finger.
  const bool isTap = !isCancelled && WouldTap(followed);
  ShowUse(pointer.control, Control::Use::None);
  // Drop comes first, so Released already finds droppedOn. A move too short to count as a drag can
  // lead to both a drop and a tap.
  if (pointer.control->isDraggable && pointer.position != pointer.pressedAt) Drop(followed, isCancelled);
  Tell(pointer.control, [&](Control& control) { control.Released(pointer); });
  if (isTap) Tell(pointer.control, [&](Control& control) { control.Tapped(pointer); });
}

bool InputManager::WouldTap(const Followed& followed) const {
  const Pointer& pointer = followed.pointer;
  return !pointer.isDrag && At(pointer.position).control == pointer.control;
}

// A dragged control returns to where it stood unless something takes it.
void InputManager::Drop(const Followed& followed, bool isCancelled) {
  const Ref<Control> dragged = followed.pointer.control;
  // The dragged control lies below the finger itself and has to be looked through.
  const Ref<Control> below = isCancelled ? nullptr : At(followed.pointer.position, dragged).control;
  dragged->droppedOn = below && below->takesDrops ? below : nullptr;
  // Put back before the handlers run, so a handler may still place it elsewhere. A cancelled drag
  // returns too, but calls no handlers.
  if (!dragged->droppedOn) dragged->object->SetLocalPosition(followed.controlStood);
  if (!isCancelled) dragged->dropped.Call(dragged);
}
