/*
 * Hands three pieces of music to AudioHandler on waking and keeps none, so a second Wake would
 * hand over nulls.
 */
#include "shell/AsyncLoader.h"

#include "engine/Log.h"
#include "shell/AudioHandler.h"

void AsyncLoader::Wake() {
  Log::Info("~~~~~~ Assinging Audio: ");
  AudioHandler::aBGMusic = std::exchange(backgroundGeneral, nullptr);
  AudioHandler::aRRMusic = std::exchange(backgroundRangeResults, nullptr);
  AudioHandler::aIRMusic = std::exchange(backgroundInRange, nullptr);
}
