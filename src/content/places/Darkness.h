// While it lives, the lamps and skies of the present place are off. They would shine on a portrait too.
#pragma once

#include "engine/object/World.h"
#include "engine/render/Light.h"
#include "engine/render/Sky.h"

class Darkness {
 public:
  Darkness() : lights_(FindAll<Light>()), skies_(FindAll<Sky>()) { Switch(false); }
  ~Darkness() { Switch(true); }
  Darkness(const Darkness&) = delete;

 private:
  void Switch(bool isOn) {
    for (const auto& light : lights_) light->SetEnabled(isOn);
    for (const auto& sky : skies_) sky->SetEnabled(isOn);
  }

  std::vector<Ref<Light>> lights_;
  std::vector<Ref<Sky>> skies_;
};
