#include "play_script/States.h"

#include <fmt/format.h>

#include <algorithm>
#include <set>
#include <vector>

#include "engine/Loop.h"
#include "engine/input/Finger.h"
#include "engine/input/InputSource.h"
#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/Screen.h"
#include "engine/render/Texture.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputManager.h"
#include "play_script/Hands.h"
#include "play_script/Pictures.h"

namespace {

constexpr int Margin = 6;  // pixels around the button

struct Area {
  int left, bottom, width, height;
};

// Where the picture shows it; nothing of a curtain over all of it.
std::optional<Area> AreaOf(const Control& control, const Camera& camera) {
  const auto at = [&](Vector2 corner) {
    return Vector2(camera.WorldToScreen(control.object->ToWorld({corner, 0})));
  };
  const Vector2 whole(Screen::width, Screen::height), one = at(control.BottomLeft()),
                                                      other = at(control.BottomLeft() + control.Size());
  const Vector2 low = glm::max(glm::min(one, other) - float{Margin}, Vector2(0)),
                size = glm::min(glm::max(one, other) + float{Margin}, whole) - low;
  if (size.x <= 2 * Margin || size.y <= 2 * Margin || size.x > 0.9f * whole.x) return std::nullopt;
  return Area{static_cast<int>(low.x), static_cast<int>(low.y), static_cast<int>(size.x),
              static_cast<int>(size.y)};
}

std::vector<std::uint8_t> Cut(const Area& area) {
  Loop::Frame(Script::FrameLength);
  Graphics::drawsAnyway = 1;
  Loop::Frame(Script::FrameLength);
  const auto picture = Graphics::Picture();
  std::vector<std::uint8_t> cut;
  for (int y = area.bottom; y < area.bottom + area.height; ++y) {
    const auto row = picture->Pixels().begin() + 4 * (y * picture->Width() + area.left);
    cut.insert(cut.end(), row, row + 4 * area.width);
  }
  return cut;
}

double Difference(const std::vector<std::uint8_t>& one, const std::vector<std::uint8_t>& other) {
  double sum = 0;
  for (size_t i = 0; i < one.size(); ++i) sum += std::abs(one[i] - other[i]);
  return sum / static_cast<double>(one.size());
}

// So that the game takes the player for one with a mouse, or with fingers. Whatever is pressed isn't tapped.
void TakeUp(bool isMouse) {
  InputSource::MouseMoved({1, 1});
  Loop::Frame(Script::FrameLength);
  InputSource::LetGo();
  if (isMouse) return;
  Finger().Tap({-9, -9});
  Script::Wait(0.1f);
}

}  // namespace

void Script::PictureStates(const std::string& name) {
  const Drawing now;
  const auto hand = FindFirst<InputManager>();
  static std::set<std::string> seen;
  for (const Ref<Control>& control : FindAll<Control>()) {
    if (!control || !control->IsWorking() || !control->takesTouches) continue;
    const auto area = AreaOf(*control, *hand->camera);
    const Vector2 middle = Vector2(hand->camera->WorldToScreen(
        control->object->ToWorld({control->BottomLeft() + control->Size() / 2.0f, 0})));
    if (!area || hand->ControlAt(middle) != control || !seen.insert(control->object->Name()).second) continue;

    std::vector<std::vector<std::uint8_t>> states;
    const auto see = [&] { return states.emplace_back(Cut(*area)); };
    TakeUp(false);
    see();
    Finger().Press(middle);
    see();
    InputSource::LetGo();
    const auto left = Cut(*area);
    if (!control) continue;
    control->SetEnabled(false);
    see();
    control->SetEnabled(true);
    const auto before = control->GetState();
    control->SetState(Control::State::Active);
    see();
    control->SetState(before);
    TakeUp(true);
    see();
    InputSource::MouseMoved(middle);
    see();
    InputSource::MouseButton(0, true);
    see();
    TakeUp(false);

    std::vector<std::uint8_t> row;
    for (int y = 0; y < area->height; ++y) {
      for (const auto& state : states) {
        const auto line = state.begin() + 4 * y * area->width;
        row.insert(row.end(), line, line + 4 * area->width);
      }
    }
    const std::string file = fmt::format("{}-{}", name, control->object->Name());
    std::string plain = file;
    std::ranges::replace(plain, '/', '_');
    Texture(area->width * static_cast<int>(states.size()), area->height, std::move(row))
        .WritePng(folder / (plain + ".png"));
    fmt::print("  {:50}", file);
    fmt::print(
        "pressed {:4.1f} left {:4.1f} disabled {:4.1f} chosen {:4.1f} rested on {:4.1f} clicked {:4.1f}\n",
        Difference(states[0], states[1]), Difference(states[0], left), Difference(states[0], states[2]),
        Difference(states[0], states[3]), Difference(states[4], states[5]), Difference(states[4], states[6]));
  }
}
