/*
 * Acts once, at the first frame, and only if the lock is as performWhenLocked asks. Destroying
 * goes before the text, which changes only when destroyOnStart is off.
 */
#include "events/ChallengeDisabler.h"

#include "engine/Log.h"
#include "engine/object/World.h"
#include "engine/ui/SpriteText.h"
#include "state/InterfaceFlags.h"

void ChallengeDisabler::FirstFrame() {
  if (InterfaceFlags::LOCKCHALLENGES != performWhenLocked) return;
  if (destroyOnStart) return Destroy(object);
  if (!setText) return;
  const auto text = object->Get<SpriteText>();
  if (!text) return Log::Warning("Challenge disabler could not find sprote text!");
  text->SetText(setTextTo);
}
