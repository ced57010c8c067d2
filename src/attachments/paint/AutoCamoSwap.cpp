/*
 * Puts the next camouflage texture on one material each time timeDelay has passed, loading
 * everything on the first frame.
 */
#include "attachments/paint/AutoCamoSwap.h"

#include "engine/render/Texture.h"
#include "engine/resources/Resources.h"
#include "engine/time/Time.h"

void AutoCamoSwap::EveryFrame() {
  if (!std::exchange(isInit, true)) Load();
  timer += Time::frame;
  // The check for an empty list also keeps the modulo below from dividing by zero.
  if (timer <= timeDelay || camoTex.empty()) return;
  timer = 0;
  curMat->Set("_CamoTex", camoTex[static_cast<size_t>(currentTex)]);
  currentTex = (currentTex + 1) % static_cast<int>(camoTex.size());
}

void AutoCamoSwap::Load() {
  for (const std::string& name : camoNames) {
    camoTex.push_back(Resources::Load<Texture>("CamouflageTextures/" + name));
  }
  curMat = Resources::Load<Material>("Guns/00_Free/Materials/HK_MP5");
}
