// A test with an interface around world x = 500 that a finger uses as a player would.
#pragma once

#include "engine/input/Finger.h"
#include "engine/input/InputSource.h"
#include "engine/physics/BoxCollider.h"
#include "engine/render/Camera.h"
#include "engine/render/Screen.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputManager.h"
#include "engine/ui/Panel.h"
#include "support/SceneTest.h"

class InterfaceTest : public SceneTest {
 protected:
  InterfaceTest() {
    Screen::width = 1280, Screen::height = 720;
    InputSource::LetGo();
    Frames(2);
    master = NewObject("Master");
    master->SetPosition({500, 0, 0});
    const auto eye = NewObject("Eye", master);
    eye->SetLocalPosition({0, 0, -10});
    const auto camera = eye->Add<Camera>();
    camera->orthographic = true;
    manager = NewObject("Manager", eye)->Add<InputManager>();
  }

  // A control in the x-y plane, smaller depths in front.
  template <typename Kind = Button>
  Ref<Kind> Put(std::string_view name, Vector3 place = Zero, Ref<SceneObject> parent = nullptr) {
    const auto object = NewObject(name, parent ? parent : master);
    object->SetLocalPosition(place);
    return object->Add<Kind>();
  }

  // Lets the finger finish what it was told.
  void Wait() {
    while (finger.IsBusy()) Frames();
    Frames();
  }
  void Tap(std::string_view path) {
    finger.Tap(path);
    Wait();
  }

  Ref<SceneObject> master;
  Ref<InputManager> manager;
  Finger finger;
};
