// What all moving parts of a weapon have in common: their way to the weapon's state and to the touches.
#pragma once

#include <functional>
#include <string_view>

#include "engine/object/Component.h"
#include "engine/object/SceneObject.h"
#include "simulator/weapon/WeaponRecords.h"

class SimManager;
class SimWeaponManager;

class WeaponPart : public Component {
 public:
  Ref<SimWeaponManager> weaponManager;
  Ref<SimManager> simManager;

  // Calls a function with a factor that grows to 1, by so much a second, from the present frame on.
  static Routine Gradually(float perSecond, std::function<void(float)> place);

 protected:
  void LinkTo(const Ref<SceneObject>& controlObject);  // the part's own object, for those that discovery adds
  void LinkToControlObject();                          // the one tagged "LocalControl"

  ReceiverProperties& Receiver() const;
  SlideSpecific& Slide() const;
  HammerSpecific& Hammer() const;
  SafetyProperties& Safety() const;
  ReloadProperties& Reload() const;

  void SetHammer(HingeState state);  // without a touch, and also where no hammer can be seen

  // The touch collider of that name rides on a moving part from now on. Without one nothing happens.
  static void LetRide(std::string_view collider, const Ref<SceneObject>& movingPart);

  // True in the first step of a drag, in which a part notes where the finger holds it.
  static bool TakesHold();

  // Moves something gradually while no other touch is served.
  Routine GraduallyWhileLocked(float perSecond, std::function<void(float)> place);
  // Waits for the clip that the weapon's model plays.
  Routine WeaponClipEnds();
};
