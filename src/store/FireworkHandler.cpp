/*
 * Creates a firework on the component's first frame, starts its particles one frame later and
 * clears up after the delay.
 */
#include "store/FireworkHandler.h"

#include "engine/animation/ParticleSystem.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"

namespace {

constexpr Vector3 Place(500.8118f, 0.02908f, -3.3f);  // before the interface and its popups

}  // namespace

void FireworkHandler::FirstFrame() { Start(Show()); }

Routine FireworkHandler::Show() {
  firework = Instantiate(Resources::LoadTemplate(fireworkFile), Place);
  co_await NextFrame();
  const auto sparks = firework ? firework->Get<ParticleSystem>() : nullptr;
  if (sparks) sparks->Play();
  co_await Seconds(delay);
  Destroy(firework);
  // Removes only this component; the object that carried it stays.
  Destroy(Ref<Component>(this));
}
