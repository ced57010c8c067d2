/*
 * Passes the name of the called method to NotBuilt; the texture and the tiling given are not used.
 */
#include "attachments/CamoItem.h"

#include <cstdlib>

#include "engine/Log.h"

void CamoItem::UpdateCamouflageTexture(Shared<Texture>, float) {
  NotBuilt("CamoItem::UpdateCamouflageTexture");
}

void CamoItem::UpdateCamouflageTiling(float) { NotBuilt("CamoItem::UpdateCamouflageTiling"); }

void CamoItem::RemoveCamouflage() { NotBuilt("CamoItem::RemoveCamouflage"); }
