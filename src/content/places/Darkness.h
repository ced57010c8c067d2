// While it lives, the lamps and skies of the present place are off. They would shine on a portrait too.
#pragma once

#include "engine/object/World.h"
#include "engine/render/Light.h"
#include "engine/render/Sky.h"

class Darkness {
 public:
  Darkness() : lights_(Shining<Light>()), skies_(Shining<Sky>()) { Switch(false); }
  ~Darkness() { Switch(true); }
  Darkness(const Darkness&) = delete;

 private:
  template <typename T>
  static std::vector<Ref<T>> Shining() {
    std::vector<Ref<T>> all = FindAll<T>();
    std::erase_if(all, [](const Ref<T>& each) { return !each->IsEnabled(); });
    return all;
  }

  void Switch(bool isOn) {
    for (const auto& light : lights_) light->SetEnabled(isOn);
    for (const auto& sky : skies_) sky->SetEnabled(isOn);
  }

  std::vector<Ref<Light>> lights_;
  std::vector<Ref<Sky>> skies_;
};
