// Names and tags, each text stored once together with the objects in the world that bear it.
#pragma once

#include <string>
#include <string_view>
#include <vector>

class SceneObject;

struct Label {
  std::string text;
  std::vector<SceneObject*> holders;
};

namespace Labels {
Label* OfName(std::string_view text);
Label* OfTag(std::string_view text);
}  // namespace Labels
