/*
 * The engine's enabling and disabling callbacks drive these components; they keep no order among
 * themselves.
 */
#include "screens/controls/SwitchingComponents.h"

#include "engine/object/World.h"

void CoroutineOnDisable::Disabled() { callScript->Start(callEnumerator); }

void DestroyOnDisable::Disabled() { Destroy(object); }

void HideOnEnable::Enabled() {
  buttonToHide = object;
  if (isFacebookButton) buttonToHide->SetActive(false);
}
