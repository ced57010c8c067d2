#include "shell/AudioHandler.h"

#include "engine/Log.h"

void AudioHandler::PlayUISound(Shared<Sound>) { NotBuilt("AudioHandler::PlayUISound"); }

Routine AudioHandler::PlayBGMThenContinue(Shared<Sound>, Shared<Sound>) {
  NotBuilt("AudioHandler::PlayBGMThenContinue");
  co_return;
}
