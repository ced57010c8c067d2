#include "device/AsyncLoader.h"

#include "device/AudioHandler.h"
#include "engine/Log.h"

void AsyncLoader::Wake() {
  Log::Info("~~~~~~ Assinging Audio: ");
  AudioHandler::aBGMusic = std::exchange(backgroundGeneral, nullptr);
  AudioHandler::aRRMusic = std::exchange(backgroundRangeResults, nullptr);
  AudioHandler::aIRMusic = std::exchange(backgroundInRange, nullptr);
}
