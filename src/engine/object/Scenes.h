// Scenes by name. A scene is a function that builds its objects; a load takes the old one's place at the end
// of the frame.
#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

class Scenes {
 public:
  struct Loading {
    std::string name;
    float progress = 0;  // 0 to 1
    bool done = false;
  };

  // What takes long can be prepared before: a load in the background does one such step in each frame, while
  // the present scene goes on.
  using Step = std::function<void()>;
  static void Register(std::string_view name, Step build, std::vector<Step> preparation = {});

  // An unknown name is logged, and the present scene stays. Of several asked for in one frame the last one
  // comes.
  static void Load(std::string_view name);
  static std::shared_ptr<const Loading> LoadInBackground(std::string_view name);
  static const std::string& Present();

  // The step of a frame in which a scene that was asked for takes its place.
  static void Change();
};
