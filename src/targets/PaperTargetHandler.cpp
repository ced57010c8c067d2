/*
 * Each method passes its name to NotBuilt and itself touches neither the cloth nor the decals.
 */
#include "targets/PaperTargetHandler.h"

#include "engine/Log.h"

void PaperTargetHandler::AttachDecal(Vector3) { NotBuilt("PaperTargetHandler::AttachDecal"); }

void PaperTargetHandler::ResetTarget() { NotBuilt("PaperTargetHandler::ResetTarget"); }

void PaperTargetHandler::RemoveStaticPaper() { NotBuilt("PaperTargetHandler::RemoveStaticPaper"); }
