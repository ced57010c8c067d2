// What scene objects do about the device that they are shown on. Each component acts once on its object,
// except for PlatformSpecificHide, which acts whenever the object is switched on.
#pragma once

#include <vector>

#include "engine/object/Component.h"

enum class GimpAction { destroy, disable, deactivateRenderer };
enum class Platform { iOS, Android, Amazon, Windows };

// Takes away what costs too much at low render quality.
class PerformanceGimper final : public Component {
 public:
  int deviceLevel = 3;    // the render quality, 1 to 3
  int desiredLevel = 20;  // the object goes at this level and below
  GimpAction actionToTake = GimpAction::destroy;

  void Gimp();
  void Wake() override;
};

// Takes away what stands at the sides when the picture is 4 to 3.
class AspectHandler final : public Component {
 public:
  std::vector<Ref<SceneObject>> edgeObjects;

  void FirstFrame() override;
};

class Set60Fps final : public Component {
 public:
  void FirstFrame() override;
};

// Takes away what is meant for another platform than the game's.
class PlatformSpecificHide final : public Component {
 public:
  Platform targetPlatfrom = Platform::iOS;

  void Enabled() override;
};
