// Components that do one thing when their object is switched on or off.
#pragma once

#include <string>

#include "engine/object/SceneObject.h"

// Starts a routine of another component.
class CoroutineOnDisable final : public Component {
 public:
  Ref<Component> callScript;
  std::string callEnumerator;  // the routine's name

  void Disabled() override;
};

class DestroyOnDisable final : public Component {
 public:
  void Disabled() override;
};

// Keeps a button out of sight that belongs to the social network's log-in.
class HideOnEnable final : public Component {
 public:
  Ref<SceneObject> buttonToHide;
  bool isFacebookButton = false;

  void Enabled() override;
};
