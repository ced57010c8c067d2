// A test of a weapon's moving parts, under a finger that goes along the weapon (x) and up (y).
#pragma once

#include "simulator/SimWeaponEventHandler.h"
#include "support/SimulatorTest.h"

// What a part tells the others.
class Told final : public Component {
 public:
  int strippers = 0, emptyShotguns = 0, reloads = 0, clips = 0;

  void DisplayStripper() { ++strippers; }
  void CheckForShotgunReload() { ++emptyShotguns; }
  void OnReloadComplete() { ++reloads; }
  void StripperReloadComplete() { ++clips; }

  HAS_OPERATIONS(Told)
};

class PartsTest : public SimulatorTest {
 protected:
  // As the weapon is when all of its parts have had their first frames.
  void BuildParts(const std::function<void()>& parts) {
    if (control) DestroyNow(control);
    Build([&] {
      model->Add<SimWeaponEventHandler>();
      told = control->Add<Told>();
      parts();
    });
    Frames(3);
  }

  Ref<SceneObject> Mark(std::string_view name, const Ref<SceneObject>& parent, Vector3 place = Zero,
                        Vector3 angles = Zero) {
    const auto marker = NewObject(name, parent);
    marker->SetLocalPosition(place);
    marker->SetLocalAngles(angles);
    return marker;
  }
  Ref<SceneObject> Touchable(std::string_view name, float along = 0) {
    return SimulatorTest::Touchable(name, "WeaponCollider", along);
  }

  static Vector2 On(Vector2 place) { return PixelOf(Vector3(0.5f, place.y, place.x)); }

  // Presses, goes through all places, a few frames each, and stays there.
  void Hold(std::initializer_list<Vector2> places) {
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

  bool Plays(const Shared<Sound>& sound) const {
    return std::ranges::any_of(model->GetAll<SoundSource>(),
                               [&](const auto& source) { return source->Held() == sound; });
  }

  Ref<Told> told;
  const Shared<Sound> click = Sound::Tone(1000, 0.1f);
};
