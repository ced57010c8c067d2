// Shows one weapon in one camouflage after the other.
#pragma once

#include <string>
#include <vector>

#include "engine/object/Component.h"
#include "engine/render/Material.h"

// Runs by itself from EveryFrame; the weapon changes because its material curMat does.
class AutoCamoSwap final : public Component {
 public:
  // The timer adds up Time::frame and starts again at 0 with each change.
  float timeDelay = 1, timer = 0;
  bool isInit = false;
  // The texture that comes next, not the one showing.
  int currentTex = 0;
  Shared<Material> curMat;
  std::vector<std::string> camoNames = {
      "Camouflage_1",         "Camouflage_2",         "Camouflage_6",          "Camouflage_20",
      "Camouflage_3",         "Camouflage_11",        "Camouflage_12",         "Camouflage_15",
      "Digital_Camouflage_1", "Digital_Camouflage_3", "Digital_Camouflage_12", "Digital_Camouflage_18",
      "Digital_Camouflage_19"};
  // In the order of camoNames.
  std::vector<Shared<Texture>> camoTex;

  void EveryFrame() override;

 private:
  void Load();
};
