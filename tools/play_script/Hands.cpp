#include "play_script/Hands.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <map>
#include <optional>

#include "engine/Loop.h"
#include "engine/input/InputSource.h"
#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "support/Page.h"

Finger Script::finger;
bool Script::isAtDesk = false;

namespace {

void AwaitFinger() {
  while (Script::finger.IsBusy()) Loop::Frame(Script::FrameLength);
}

// The nearest place to the middle of a part at which a finger meets it and nothing before it.
std::optional<Vector2> PlaceToTouch(const std::string& name) {
  constexpr float Apart = 4;  // pixels
  constexpr int Farthest = 25;
  const auto eye = Camera::Main();
  const auto control = FindTagged("LocalControl");
  std::optional<Vector2> nearest;
  if (!eye || !control) return nearest;
  for (const Ref<BoxCollider>& box : control->GetAllBelow<BoxCollider>()) {
    // What handles its touches itself has no name of its own, but rides on a part that has.
    if (box->object->Name() != name && box->object->Parent()->Name() != name) continue;
    const Vector2 middle(eye->WorldToScreen(box->object->ToWorld(box->Centre())));
    for (int x = -Farthest; x <= Farthest; ++x) {
      for (int y = -Farthest; y <= Farthest; ++y) {
        const Vector2 pixel = middle + Vector2(x, y) * Apart;
        if (nearest && glm::distance(pixel, middle) >= glm::distance(*nearest, middle)) continue;
        const auto hit = Physics::Cast(eye->ScreenRay(pixel), 200);
        if (hit && hit->collider->object == box->object) nearest = pixel;
      }
    }
  }
  return nearest;
}

}  // namespace

void Script::TakeMouse() {
  finger = Finger::OfMouse();
  isAtDesk = true;
}

void Script::TakeFinger(int number) {
  static std::map<int, Finger> others;
  static int present = 0;
  others.insert_or_assign(std::exchange(present, number), finger);
  finger = others.try_emplace(number, number).first->second;
}

void Script::Wait(float seconds) {
  for (float passed = 0; passed < seconds; passed += FrameLength) Loop::Frame(FrameLength);
}

void Script::Tap(Vector2 pixel) {
  finger.Tap(pixel);
  AwaitFinger();
}

void Script::Tap(const std::string& path) {
  finger.Tap(path);
  AwaitFinger();
}

void Script::Click(const std::string& words) {
  const Page page = Page::Now();
  const Words* const found = page.Find(words, true);
  if (!found) return fmt::print("  no \"{}\" can be tapped\n", words);
  Tap(found->pixel);
  Wait(1.5f);
}

void Script::Move(Vector2 to, float seconds) {
  finger.MoveTo(to, std::max(1, static_cast<int>(std::lround(seconds * 60))));
  AwaitFinger();
}

void Script::Drag(Vector2 from, Vector2 to, float seconds) {
  finger.Press(from);
  Move(to, seconds);
  finger.Lift();
  AwaitFinger();
}

void Script::Hold(const std::string& part, Vector2 way, float seconds) {
  const auto place = PlaceToTouch(part);
  if (!place) return fmt::print("  no finger gets at {}\n", part);
  finger.Press(*place);
  Move(*place + way, seconds);
}

void Script::Handle(const std::string& part, Vector2 way, float seconds) {
  Hold(part, way, seconds);
  finger.Lift();
  AwaitFinger();
}

void Script::MoveMouse(Vector2 way, float seconds) {
  const auto frames = std::max(1L, std::lround(seconds * 60));
  for (int i = 0; i < frames; ++i) {
    InputSource::MouseMovedBy(way / static_cast<float>(frames));
    Loop::Frame(FrameLength);
  }
}
