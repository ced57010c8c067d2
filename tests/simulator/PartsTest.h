// A test of a weapon's moving parts.
#pragma once

#include "simulator/weapon/SimWeaponEventHandler.h"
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

  Ref<SceneObject> Touchable(std::string_view name, float along = 0) {
    return SimulatorTest::Touchable(name, "WeaponCollider", along);
  }

  Ref<Told> told;
};
