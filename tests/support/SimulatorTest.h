// A test with one simulated weapon, the smallest that works, and an eye of its own to touch it through.
#pragma once

#include "catalogue/Ammunition.h"
#include "catalogue/Ratings.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponCharacteristics.h"
#include "engine/animation/Animation.h"
#include "engine/input/Finger.h"
#include "engine/input/InputSource.h"
#include "engine/physics/BoxCollider.h"
#include "engine/render/Camera.h"
#include "simulator/SimManager.h"
#include "simulator/view/SimCameraControls.h"
#include "simulator/weapon/SimWeaponManager.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"
#include "state/PlayerSettings.h"
#include "support/Given.h"
#include "support/SceneTest.h"

// Sets up one weapon record, builds a small scene around it by hand and turns places on the weapon
// into finger input. The constructor puts the global game state in order, and Build then fills the
// handles that most helpers work on, so a test calls Build before them. Build also puts a camera
// of its own into SimManager::simCamera, and PixelOf projects through that one. Hold, LetGo and
// Drag steer the shared finger and run the frames in which the scene can answer.
class SimulatorTest : public SceneTest {
 protected:
  SimulatorTest() {
    GameFlow::SetGameMode(GameMode::Simulator);
    GameFlow::CloseStore();
    PlayerSettings::SIMULATOR_LIMITEDAMMO.Choose(true);
    weapon->characteristics = Row<WeaponCharacteristics>::Make(
        WeaponCharacteristics{.ammunition = Row<Ammunition>::Make(), .rpm = 600, .capacity = 30.9f});
    ActiveEquipment::TakeWeapon(weapon);
    Ratings::STABILITY = Array<float>::OfLength(1, 0.5f);
    InputSource::LetGo();
    Frames(2);
  }

  // The weapon wakes as it does in the game; what it shall have is built first.
  void Build(const std::function<void()>& more = [] {}) {
    // The callback "more" runs last inside the same build, so it can already use control,
    // triggers, model, marks, manager and loop, and what it adds is there before the first frame.
    World::BuildAndBringIn([&] {
      control = NewObject("SimControl");
      control->Retag("LocalControl");
      const auto pivot = NewObject("UpDownPivot", NewObject("CenterPivot", control));
      const auto camera = NewObject("Main Camera", pivot);
      camera->Retag("MainCamera");
      camera->SetLocalPosition({0, 5, 0});
      camera->Add<Camera>();
      NewObject("GUICamera")->Add<Camera>();
      triggers = NewObject("Triggers", control);
      model = NewObject("Model", control);
      model->Add<Animation>();
      marks = NewObject("Z_Weapon", model);
      NewObject("Z_WeaponStart", model)->SetLocalPosition({0, 0, 1});
      NewObject("Z_WeaponEnd", model)->SetLocalPosition({0, 1, -1});
      for (int i = 0; i < 3; ++i) model->Add<SoundSource>();
      manager = control->Add<SimWeaponManager>();
      control->Add<SimCameraControls>();
      loop = control->Add<SimManager>();
      more();
    });
    Frames();
    const auto eye = NewObject("Eye");
    // From ten units out on x and turned to the origin, the eye sees the weapon's side, with z
    // along the weapon and y up. On relies on this view.
    eye->SetPosition({10, 0, 0});
    eye->LookAt(Zero);
    Given(SimManager::simCamera) = eye->Add<Camera>();
  }

  // A collider on the weapon's side, so far along it.
  Ref<SceneObject> Touchable(std::string_view name, std::string_view tag, float along) {
    const auto object = NewObject(name, triggers);
    object->Retag(tag);
    // This is a place in the world, unlike the local one in Mark. With along = 0.3 the object sits
    // at (0, 0, 0.3), and On({0.3, 0}) aims at it through (0.5, 0, 0.3).
    object->SetPosition({0, 0, along});
    object->Add<BoxCollider>();
    return object;
  }

  Ref<SceneObject> Mark(std::string_view name, const Ref<SceneObject>& parent, Vector3 place = Zero,
                        Vector3 angles = Zero) {
    const auto marker = NewObject(name, parent);
    marker->SetLocalPosition(place);
    marker->SetLocalAngles(angles);
    return marker;
  }

  static Vector2 PixelOf(Vector3 place) { return SimManager::simCamera->WorldToScreen(place); }
  static Vector2 PixelOf(const Ref<SceneObject>& object) { return PixelOf(object->Position()); }

  // On the weapon's side: along it (x) and up (y).
  static Vector2 On(Vector2 place) { return PixelOf(Vector3(0.5f, place.y, place.x)); }

  // Presses, goes through all places, a few frames each, and stays there.
  void Hold(std::initializer_list<Vector2> places) {
    // The list needs at least one place, since its first is read here. The loop starts from that
    // place again, so Hold({a, b}) runs 3 + 6 + 6 = 15 frames and ends with the finger down on b.
    finger.Press(On(*places.begin()));
    Frames(3);
    for (const Vector2& place : places) {
      finger.MoveTo(On(place), 5);
      Frames(6);
    }
  }
  void LetGo(int frames = 10) {
    finger.Lift();
    Frames(frames);
  }
  void Drag(std::initializer_list<Vector2> places) {
    Hold(places);
    LetGo();
  }

  // Compares what the model's sources hold and doesn't ask whether it can still be heard.
  bool Plays(const Shared<Sound>& sound) const {
    return std::ranges::any_of(model->GetAll<SoundSource>(),
                               [&](const auto& source) { return source->Held() == sound; });
  }

  void AddClip(const std::string& name, float length = 1) {
    model->Get<Animation>()->Add(Shared<Clip>::Make(Clip{.name = name, .length = length}));
  }
  // With several states enabled, the first in the order of Names() is told; with none, the answer
  // is empty.
  std::string Playing() const {
    for (const std::string& name : model->Get<Animation>()->Names()) {
      if (model->Get<Animation>()->State(name).enabled) return name;
    }
    return "";
  }

  const Row<Weapon> weapon = Row<Weapon>::Make();
  Ref<SceneObject> control, triggers, model, marks;
  Ref<SimWeaponManager> manager;
  Ref<SimManager> loop;
  Finger finger;
  const Shared<Sound> click = Sound::Tone(1000, 0.1f);
};
