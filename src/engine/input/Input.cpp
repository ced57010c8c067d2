/*
 * Gathers what devices and Finger report and turns it, once a frame, into the state that the game
 * reads. InputSource puts events in a queue and adds up wheel and text. TakeFrame clears what held
 * for the last frame alone, lets TakeEvents apply as many events as the game can tell apart, and
 * copies the contacts to the touches. The left mouse button makes fingers too, through the same
 * Begin, Move and End. Nothing here is locked, so reports and frames belong on one thread.
 */
#include "engine/input/Input.h"

#include <algorithm>
#include <deque>
#include <map>
#include <optional>
#include <set>

#include "engine/Text.h"
#include "engine/input/InputSource.h"
#include "engine/platform/Device.h"
#include "engine/render/Screen.h"
#include "engine/time/Time.h"

namespace {

constexpr float SecondTapWithin = 0.3f;  // seconds of real time after the last finger was lifted
constexpr float TapNear = 0.05f;         // of the picture's height: as far as a tap may stray
constexpr float AxisPerPixel = 0.1f;
constexpr float BesideMouse = 0.1f;  // of the picture's height

// Numbers of the fingers that the mouse makes, beyond those of any device.
constexpr std::int64_t MouseFinger = std::numeric_limits<std::int64_t>::min();
constexpr std::int64_t SecondMouseFinger = MouseFinger + 1;

struct Event {
  // The finger kinds stay first: IsPending takes all up to FingerCancelled for fingers.
  enum class Kind {
    FingerDown,
    FingerMoved,
    FingerUp,
    FingerCancelled,
    MouseMoved,
    MouseMovedBy,
    MouseButton,
    Key
  };
  Kind kind;
  std::int64_t id = 0;  // of the finger or the mouse button
  Vector2 place{0, 0};
  bool isDown = false;
  std::string key{};
  bool hasFrameOfItsOwn = false;  // what follows waits for the next one
};

struct FingerContact {
  std::int64_t id;
  Touch touch;
  Vector2 beganAt;
};

// A key or a mouse button.
struct Switch {
  bool isHeld = false, wasPressed = false, wasReleased = false;

  void Turn(bool isDown) {
    // A key that repeats while held doesn't count as pressed again.
    if (isDown == isHeld) return;
    isHeld = isDown;
    (isDown ? wasPressed : wasReleased) = true;
  }
};

std::deque<Event> events;
std::vector<FingerContact> contacts;  // in order of their beginning
std::vector<Touch> touches;
std::array<Switch, 3> buttons;
std::map<std::string, Switch, std::less<>> keys;
Vector2 mouse{-1, -1}, mouseMoved{0, 0};  // beside the picture until there is one
float wheel = 0, wheelComing = 0;
std::string typed, typedComing;
Vector3 acceleration{0, -1, 0};
bool isMouseCaptured = false;
std::optional<bool> isMouseInHand;
double lastUsed = 0;

struct {
  float time = -1;
  Vector2 place{0, 0};
  int count = 0;
} lastTap;

bool IsHeld(std::string_view key) {
  const auto found = keys.find(key);
  return found != keys.end() && found->second.isHeld;
}

FingerContact* Find(std::int64_t id) {
  const auto found = std::ranges::find(contacts, id, &FingerContact::id);
  return found == contacts.end() ? nullptr : &*found;
}

// The lowest number not in use: beside 0 and 2 it is 1. A lifted finger keeps its own until the
// next frame.
int FreeFinger() {
  int finger = 0;
  while (std::ranges::any_of(contacts,
                             [&](const FingerContact& other) { return other.touch.finger == finger; })) {
    ++finger;
  }
  return finger;
}

bool IsNear(Vector2 a, Vector2 b) {
  return glm::distance(a, b) <= TapNear * static_cast<float>(Screen::height);
}

int TapCountAt(Vector2 place) {
  const bool isNext =
      lastTap.time >= 0 && Time::real - lastTap.time <= SecondTapWithin && IsNear(place, lastTap.place);
  // A tap that strayed left a count of 0, so the one after it is a first tap again.
  return isNext ? lastTap.count + 1 : 1;
}

void Begin(std::int64_t id, Vector2 place) {
  // A lifted contact is still listed until the next frame; TakeEvents holds back a new press of
  // the same finger until then.
  if (Find(id)) return;
  contacts.push_back({id, {.finger = FreeFinger(), .position = place, .tapCount = TapCountAt(place)}, place});
}

void Move(std::int64_t id, Vector2 place) {
  FingerContact* contact = Find(id);
  if (!contact || !contact->touch.IsDown()) return;
  Touch& touch = contact->touch;
  touch.moved += place - touch.position;
  touch.position = place;
  // For good, even if the finger comes back: nothing sets the count again.
  if (!IsNear(place, contact->beganAt)) touch.tapCount = 0;
  // Stays Began for its first frame although it has moved, or the game would miss the beginning.
  if (touch.phase != Touch::Phase::Began && touch.moved != Vector2(0, 0)) touch.phase = Touch::Phase::Moved;
}

void End(std::int64_t id, Touch::Phase phase) {
  FingerContact* contact = Find(id);
  if (!contact || !contact->touch.IsDown()) return;
  // Only marked: the contact stays for this frame, so that the game sees how it ended.
  contact->touch.phase = phase;
  lastTap = {Time::real, contact->touch.position, contact->touch.tapCount};
}

Vector2 BesideOrMirrored(Vector2 place) {
  const Vector2 size(Screen::width, Screen::height);
  // With shift the second finger goes along, 108 pixels to the right in a picture 1080 high.
  // Without it, it mirrors the first through the middle: in 1920 by 1080, (500, 300) becomes
  // (1420, 780).
  return IsHeld("left shift") || IsHeld("right shift") ? place + Vector2(BesideMouse * size.y, 0)
                                                       : size - place;
}

void TurnButton(size_t button, bool isDown) {
  buttons[button].Turn(isDown);
  if (button != 0) return;
  // Before the question of capture, so a finger begun earlier still ends. End passes over one that
  // isn't there.
  if (!isDown) {
    End(SecondMouseFinger, Touch::Phase::Ended);
    return End(MouseFinger, Touch::Phase::Ended);
  }
  if (isMouseCaptured) return;
  // At the last known place, so the move there has to be reported before the press.
  Begin(MouseFinger, mouse);
  const auto isHeld = [](std::string_view key) { return IsHeld(key); };
  if (std::ranges::any_of(std::array{"left ctrl", "right ctrl", "left shift", "right shift"}, isHeld)) {
    Begin(SecondMouseFinger, BesideOrMirrored(mouse));
  }
}

void MoveMouse(Vector2 place) {
  mouseMoved += place - mouse;
  mouse = place;
  Move(MouseFinger, place);
  Move(SecondMouseFinger, BesideOrMirrored(place));
}

// A release tells nothing, and neither does a pointer that the desktop mentions where it already was.
std::optional<bool> IsDoneByMouse(const Event& event) {
  switch (event.kind) {
    case Event::Kind::FingerDown:
      return false;
    case Event::Kind::MouseMovedBy:
      return true;
    case Event::Kind::MouseMoved:
      return event.place != mouse ? std::optional(true) : std::nullopt;
    case Event::Kind::MouseButton:
      return event.isDown ? std::optional(true) : std::nullopt;
    default:
      return std::nullopt;
  }
}

void Take(const Event& event) {
  // Asked before the event is applied, as a move is compared with the mouse's old place.
  if (const auto isMouse = IsDoneByMouse(event)) isMouseInHand = isMouse;
  switch (event.kind) {
    case Event::Kind::FingerDown:
      return Begin(event.id, event.place);
    case Event::Kind::FingerMoved:
      return Move(event.id, event.place);
    case Event::Kind::FingerUp:
      // The place of lifting counts as a last move, so it can still spoil a tap.
      Move(event.id, event.place);
      return End(event.id, Touch::Phase::Ended);
    case Event::Kind::FingerCancelled:
      return End(event.id, Touch::Phase::Cancelled);
    case Event::Kind::MouseMoved:
      return MoveMouse(event.place);
    case Event::Kind::MouseMovedBy:
      mouseMoved += event.place;
      return;
    case Event::Kind::MouseButton:
      return TurnButton(static_cast<size_t>(event.id), event.isDown);
    case Event::Kind::Key:
      return keys[event.key].Turn(event.isDown);
  }
}

// What one event may keep another one from until the next frame: a finger, the mouse or a key.
std::string SubjectOf(const Event& event) {
  switch (event.kind) {
    case Event::Kind::Key:
      return event.key;
    case Event::Kind::MouseMoved:
    case Event::Kind::MouseButton:
      // Moves and all buttons share one subject, so after a press of one button another waits a
      // frame, as does the next move.
      return "the mouse";
    case Event::Kind::MouseMovedBy:  // has no place where it could be pressed
      return "the captured mouse";
    default:
      return fmt::format("finger {}", event.id);
  }
}

bool IsMove(const Event& event) {
  using enum Event::Kind;
  return event.kind == FingerMoved || event.kind == MouseMoved || event.kind == MouseMovedBy;
}

// Everything up to the first press or release of each subject; what follows that waits for the next frame, so
// the game sees both, and sees a press where it happened.
void TakeEvents() {
  // A key that is pressed, released and pressed again before one frame takes three: pressed in the
  // first, released in the second, pressed in the third.
  std::set<std::string> taken;
  std::deque<Event> later;
  for (Event& event : std::exchange(events, {})) {
    const std::string subject = SubjectOf(event);
    // Once one event waits, so does all that follows for its subject, which keeps their order;
    // other subjects go ahead.
    if (taken.contains(subject)) {
      later.push_back(std::move(event));
      continue;
    }
    // Plain moves hold nothing back, so any number of them go into one frame.
    if (!IsMove(event) || event.hasFrameOfItsOwn) taken.insert(subject);
    Take(event);
  }
  // The queue was emptied above, so these come first, before what is reported next.
  events.insert(events.begin(), std::make_move_iterator(later.begin()), std::make_move_iterator(later.end()));
}

}  // namespace

void Input::TakeFrame() {
  // Goes first: the loop below would turn a lifted touch stationary, and it would count as down
  // again.
  std::erase_if(contacts, [](const FingerContact& contact) { return !contact.touch.IsDown(); });
  for (FingerContact& contact : contacts) {
    contact.touch.phase = Touch::Phase::Stationary;
    contact.touch.moved = {0, 0};
  }
  for (Switch& button : buttons) button.wasPressed = button.wasReleased = false;
  for (auto& [name, key] : keys) key.wasPressed = key.wasReleased = false;
  mouseMoved = {0, 0};
  wheel = std::exchange(wheelComing, 0.0f);
  if (wheel != 0) isMouseInHand = true;
  typed = std::exchange(typedComing, {});
  // Before TakeEvents, which takes from the queue. Events held back count again in the next frame.
  if (!events.empty() || wheel != 0 || !typed.empty()) lastUsed = Time::exactReal;
  TakeEvents();

  touches.clear();
  for (const FingerContact& contact : contacts) touches.push_back(contact.touch);
}

const std::vector<Touch>& Input::Touches() { return touches; }

void Input::CaptureMouse(bool captures) {
  if (captures == std::exchange(isMouseCaptured, captures)) return;
  mouseMoved = {0, 0};  // which was the pointer's way
  for (const std::int64_t id : {MouseFinger, SecondMouseFinger}) {
    // Queued, so the game sees them cancelled in its next frame; without such a finger nothing
    // happens.
    events.push_back({Event::Kind::FingerCancelled, id});
  }
}
bool Input::IsMouseCaptured() { return isMouseCaptured; }

bool Input::IsMouseInHand() { return isMouseInHand.value_or(!Device::hasTouchScreen); }

Vector2 Input::MousePosition() { return isMouseCaptured ? Vector2(-1, -1) : mouse; }
// Throws for a button outside 0 to 2; a negative one becomes a huge index.
bool Input::MouseHeld(int button) { return buttons.at(static_cast<size_t>(button)).isHeld; }
bool Input::MousePressed(int button) { return buttons.at(static_cast<size_t>(button)).wasPressed; }
bool Input::MouseReleased(int button) { return buttons.at(static_cast<size_t>(button)).wasReleased; }

float Input::Axis(std::string_view name) {
  const auto fromKeys = [](std::string_view less, std::string_view alsoLess, std::string_view more,
                           std::string_view alsoMore) {
    return static_cast<float>(IsHeld(more) || IsHeld(alsoMore)) -
           static_cast<float>(IsHeld(less) || IsHeld(alsoLess));
  };
  if (name == "Mouse X") return mouseMoved.x * AxisPerPixel;
  if (name == "Mouse Y") return mouseMoved.y * AxisPerPixel;
  if (name == "Mouse ScrollWheel") return wheel * AxisPerPixel;
  if (name == "Horizontal") return fromKeys("left", "a", "right", "d");
  if (name == "Vertical") return fromKeys("down", "s", "up", "w");
  throw std::invalid_argument(fmt::format("there is no axis {}", name));
}

// Names are kept in lower case and compared as they are, so they have to be asked for in lower
// case.
bool Input::KeyHeld(std::string_view key) { return IsHeld(key); }
bool Input::KeyPressed(std::string_view key) {
  const auto found = keys.find(key);
  return found != keys.end() && found->second.wasPressed;
}
bool Input::KeyReleased(std::string_view key) {
  const auto found = keys.find(key);
  return found != keys.end() && found->second.wasReleased;
}
const std::string& Input::TypedText() { return typed; }
double Input::LastUsed() { return lastUsed; }
Vector3 Input::Acceleration() { return acceleration; }

void InputSource::FingerDown(std::int64_t id, Vector2 place) {
  events.push_back({Event::Kind::FingerDown, id, place});
}
void InputSource::FingerMoved(std::int64_t id, Vector2 place, bool hasFrameOfItsOwn) {
  events.push_back(
      {.kind = Event::Kind::FingerMoved, .id = id, .place = place, .hasFrameOfItsOwn = hasFrameOfItsOwn});
}
void InputSource::FingerUp(std::int64_t id, Vector2 place) {
  events.push_back({Event::Kind::FingerUp, id, place});
}
bool InputSource::IsPending(std::int64_t finger) {
  return std::ranges::any_of(events, [&](const Event& event) {
    // Mouse buttons have ids from 0 to 2, which a device's finger may have as well, so the kind
    // has to be asked.
    return event.id == finger && event.kind <= Event::Kind::FingerCancelled;
  });
}
void InputSource::MouseMoved(Vector2 place, bool hasFrameOfItsOwn) {
  events.push_back({.kind = Event::Kind::MouseMoved, .place = place, .hasFrameOfItsOwn = hasFrameOfItsOwn});
}
void InputSource::MouseMovedBy(Vector2 way) { events.push_back({Event::Kind::MouseMovedBy, 0, way}); }
void InputSource::MouseButton(int button, bool isDown) {
  // Others are dropped here, as TurnButton uses the number as an index unchecked.
  if (button < 0 || button >= static_cast<int>(buttons.size())) return;
  events.push_back({.kind = Event::Kind::MouseButton, .id = button, .isDown = isDown});
}
void InputSource::MouseWheel(float notches) { wheelComing += notches; }
bool InputSource::IsMousePending() {
  return std::ranges::any_of(events, [](const Event& event) { return SubjectOf(event) == "the mouse"; });
}
void InputSource::Key(std::string_view name, bool isDown) {
  events.push_back({.kind = Event::Kind::Key, .isDown = isDown, .key = ToLower(std::string(name))});
}
void InputSource::Text(std::string_view text) { typedComing += text; }
void InputSource::Acceleration(Vector3 g) { acceleration = g; }

void InputSource::LetGo() {
  // What waits is dropped, or a press still queued would come without its release.
  events.clear();
  // Ahead of the buttons: the mouse's fingers are then already cancelled when the release would
  // end them.
  for (const FingerContact& contact : contacts) events.push_back({Event::Kind::FingerCancelled, contact.id});
  for (int button = 0; button < static_cast<int>(buttons.size()); ++button) {
    if (Input::MouseHeld(button)) MouseButton(button, false);
  }
  for (const auto& [name, key] : keys) {
    if (key.isHeld) Key(name, false);
  }
}
