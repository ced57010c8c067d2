/*
 * Hands its three pieces of music to AudioHandler on waking and keeps no reference to them itself.
 */
#include "device/AsyncLoader.h"

#include "device/AudioHandler.h"
#include "engine/Log.h"

void AsyncLoader::Wake() {
  Log::Info("~~~~~~ Assinging Audio: ");
  AudioHandler::SetMusic(std::exchange(backgroundGeneral, nullptr),
                         std::exchange(backgroundRangeResults, nullptr),
                         std::exchange(backgroundInRange, nullptr));
}
