// A sound of a range's surroundings, or its music. Its object has the tag "AmbientSource".
#pragma once

#include <string>

#include "engine/object/Component.h"
#include "state/ScreenEnums.h"

class AmbientSoundHandler final : public Component {
 public:
  bool isMusic = false;
  int fadeInTime = 0;        // seconds
  bool modeSwapper = false;  // another sound in one mode
  GameMode gameMode = GameMode::Init;
  std::string soundToLoad;

  void SetAudioState();  // as the player wants sounds

  void FirstFrame() override;

 private:
  Routine FadeIn();

  float volume_ = 1;  // of the source, when it has faded in
  Running fading_;
};
