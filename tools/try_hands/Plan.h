// What there is to do to a weapon: a plan tells the next movement from the state that the weapon is in.
#pragma once

#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "try_hands/Bench.h"

namespace Trying {

struct Plan {
  std::function<std::optional<Movement>(const Bench&, int done)> next;

  static Plan Lesson();  // from the first round to a shot of the reloaded weapon
  static Plan Levers();
  static Plan Item(const std::string& item);  // without a name the weapon's own stock, bipod and lamp
};

std::vector<std::string> OperableItems();  // those that have something to take hold of

Vector3 MiddleOf(const Ref<SceneObject>& box);
Movement On(std::string kind, const Ref<SceneObject>& box, Vector3 way);

}  // namespace Trying
