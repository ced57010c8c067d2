/*
 * Gives a moving part its links to the weapon's manager and to the input, and the helpers it
 * shares with other parts. A link method has to run first, as the accessors and the locked
 * movement go through those pointers.
 */
#include "simulator/parts/WeaponPart.h"

#include "engine/object/World.h"
#include "engine/time/Time.h"
#include "simulator/SimManager.h"
#include "simulator/parts/LogicHammer.h"
#include "simulator/weapon/SimWeaponManager.h"

void WeaponPart::LinkTo(const Ref<SceneObject>& controlObject) {
  weaponManager = controlObject->Get<SimWeaponManager>();
  simManager = controlObject->Get<SimManager>();
}

void WeaponPart::LinkToControlObject() { LinkTo(FindTagged("LocalControl")); }

ReceiverProperties& WeaponPart::Receiver() const { return weaponManager->receiverProperties; }
SlideSpecific& WeaponPart::Slide() const { return weaponManager->slideClass; }
HammerSpecific& WeaponPart::Hammer() const { return weaponManager->hammerClass; }
SafetyProperties& WeaponPart::Safety() const { return weaponManager->safetyProperties; }
ReloadProperties& WeaponPart::Reload() const { return weaponManager->reloadProperties; }

void WeaponPart::SetHammer(HingeState state) {
  // A hammer with its own component is changed through that; without one the record alone is set.
  if (const auto hammer = Hammer().logicController) {
    hammer->ForceHammerState(state);
  } else {
    Hammer().hammerState = state;
  }
}

void WeaponPart::LetRide(std::string_view collider, const Ref<SceneObject>& movingPart) {
  if (const auto touched = Find(collider)) touched->SetParent(movingPart);
}

bool WeaponPart::TakesHold() { return SimManager::TakeHold(); }

// At 4 a second and frames of 0.1 seconds, place gets 0.4, 0.8 and then 1, since 1.2 is cut. The
// last call thus gets exactly 1, and no frame is waited for after it.
Routine WeaponPart::Gradually(float perSecond, std::function<void(float)> place) {
  for (float done = 0; done < 1;) {
    done += Time::frame * perSecond;
    place(std::min(done, 1.0f));
    if (done < 1) co_await NextFrame();
  }
}

Routine WeaponPart::GraduallyWhileLocked(float perSecond, std::function<void(float)> place) {
  simManager->LockInput(true, this);
  co_await Gradually(perSecond, std::move(place));
  simManager->LockInput(false);
}

Routine WeaponPart::WeaponClipEnds() { co_await simManager->AnimationWait(WeaponState::WEAPON); }
