/*
 * Sets the hint anew each frame, so it empties when photo mode ends.
 */
#include "menu/PhotoHint.h"

#include "state/GameFlow.h"

void PhotoHint::EveryFrame() {
  const bool isPhoto = GameFlow::SHOWCASEMODE == ShowcaseMode::Photo;
  object->Get<SpriteText>()->SetText(isPhoto ? "Drag to turn the weapon, and pinch to come closer." : "");
}
