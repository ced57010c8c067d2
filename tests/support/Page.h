// What a player reads on the screen, and what can be tapped there.
#pragma once

#include <algorithm>
#include <string>
#include <string_view>
#include <vector>

#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/render/Opacity.h"
#include "engine/render/Opening.h"
#include "engine/render/Screen.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputManager.h"
#include "engine/ui/SpriteText.h"

// What stands somewhere on the screen.
struct Words {
  std::string text;
  Vector2 pixel{0, 0};
  Ref<Control> control;  // the button that a tap on them reaches, if any
};

// An entry stands for one text shown at the moment of Now, in the order FindAll gives them.
// Nothing keeps a page up to date, so whoever waits for a change takes a new one. Its entries are
// not changed after Add, and the pointers that Find returns reach into the page and are good only
// while it lives.
class Page : public std::vector<Words> {
 public:
  static Page Now() {
    Page page;
    const auto hand = FindFirst<InputManager>();
    // Without a working camera no text has a place on the screen, so the page stays empty rather
    // than failing.
    if (!hand || !hand->camera || !hand->camera->IsWorking()) return page;
    for (const Ref<SpriteText>& text : FindAll<SpriteText>()) {
      if (IsShown(*text)) page.Add(*text, *hand);
    }
    return page;
  }

  // A star stands for any end.
  const Words* Find(std::string_view text, bool canBeTapped = false) const {
    // "TAP TO*" loses its star and matches "TAP TO START"; without a star the whole text has to be
    // equal.
    const bool isStart = text.ends_with('*');
    if (isStart) text.remove_suffix(1);
    const auto found = std::ranges::find_if(*this, [&](const Words& words) {
      return (isStart ? words.text.starts_with(text) : words.text == text) && (words.control || !canBeTapped);
    });
    return found == end() ? nullptr : &*found;
  }
  std::string Text() const {
    std::string all;
    // Looks like "[OKAY] Score | ", so two pages compare as different when a text or its being
    // tappable changes, but not when a text merely moves.
    for (const Words& words : *this) all += words.control ? "[" + words.text + "] " : words.text + " | ";
    return all;
  }
  // The nearest number in the same column or row, or 0.
  int NumberBy(const Words& label) const {
    constexpr float SameLine = 20;  // pixels
    const Words* nearest = nullptr;
    const auto distance = [&](const Words& words) { return glm::distance(words.pixel, label.pixel); };
    for (const Words& words : *this) {
      // The smaller offset decides. A number 200 pixels to the side and 10 lower is off by (200,
      // 10), and 10 is within SameLine, so it stands in the label's row.
      const Vector2 off = glm::abs(words.pixel - label.pixel);
      const bool isNumber = words.text.find_first_not_of("0123456789,") == std::string::npos;
      if (!isNumber || std::min(off.x, off.y) > SameLine) continue;
      if (!nearest || distance(words) < distance(*nearest)) nearest = &words;
    }
    return nearest ? NumberIn(nearest->text) : 0;
  }
  static int NumberIn(std::string text) {
    // "1,250" becomes 1250. At least one digit has to be left, as std::stoi throws on an empty
    // string.
    std::erase_if(text, [](char letter) { return letter < '0' || letter > '9'; });
    return std::stoi(text);
  }

  // Without the marks that change its colour.
  static std::string Plain(std::string text) {
    for (size_t mark = 0; (mark = text.find("[#", mark)) != std::string::npos;) {
      // "Pay [#ff0000]now" becomes "Pay now". The search goes on from the same place, where the
      // next mark may have moved up.
      text.erase(mark, text.find(']', mark) + 1 - mark);
    }
    std::ranges::replace(text, '\n', ' ');
    return text;
  }

 private:
  static bool IsShown(const SpriteText& text) {
    constexpr float Legible = 0.2f;
    // Both opacities multiply: a colour of 0.5 on an object at 0.3 gives 0.15, too faint to read.
    return text.IsWorking() && !text.IsHidden() && !text.Text().empty() &&
           text.GetColour().a * Opacity::Of(*text.object) >= Legible &&
           Opening::Shows(*text.object, Middle(text));
  }

  void Add(const SpriteText& text, const InputManager& hand) {
    const Vector3 seen = hand.camera->WorldToScreen(Middle(text));
    const Vector2 pixel(seen);
    const Vector2 size(static_cast<float>(Screen::width), static_cast<float>(Screen::height));
    if (glm::any(glm::lessThan(pixel, Vector2(0, 0))) || glm::any(glm::greaterThan(pixel, size))) return;
    const std::string said = Plain(text.Text());
    Ref<Control> control = hand.ControlAt(pixel);
    // Other controls than buttons count as tappable only when the text itself asks for the tap.
    const bool takesTaps =
        control && (control->As<Button>() || said.starts_with("TAP TO ") || said.starts_with("CLICK TO "));
    // Text lying deeper than the control beneath the finger is not its label; the 0.001 lets both
    // lie in one plane.
    const bool isBefore =
        control && seen.z < hand.camera->WorldToScreen(control->object->Position()).z + 0.001f;
    push_back({said, pixel, takesTaps && isBefore ? control : nullptr});
  }

  static Vector3 Middle(const SpriteText& text) {
    const auto anchor = static_cast<int>(text.Style().anchor);  // row by row from the upper left
    // Anchor 0 gives part (0, 0), so the middle is half a size right and down of the object;
    // anchor 4 gives (1, 1) and no shift at all.
    const Vector2 part(static_cast<float>(anchor % 3), static_cast<float>(anchor / 3));
    return text.object->ToWorld({text.Size() * Vector2(0.5f - part.x / 2, part.y / 2 - 0.5f), 0});
  }
};
