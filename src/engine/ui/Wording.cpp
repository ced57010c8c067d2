/*
 * Swaps the phrases for fingers in a text for those for the mouse, going on behind each
 * replacement so that an entry can't match inside its own result.
 */
#include "engine/ui/Wording.h"

#include "engine/input/Input.h"

std::string Wording::Now(std::string text) {
  if (!Input::IsMouseInHand()) return text;
  for (const auto& [forFingers, forMouse] : all) {
    for (size_t at = 0; (at = text.find(forFingers, at)) != std::string::npos; at += forMouse.size()) {
      text.replace(at, forFingers.size(), forMouse);
    }
  }
  return text;
}
