/*
 * Its one method only passes its own name to NotBuilt.
 */
#include "range/AmbientSoundHandler.h"

#include "engine/Log.h"

void AmbientSoundHandler::SetAudioState() { NotBuilt("AmbientSoundHandler::SetAudioState"); }
