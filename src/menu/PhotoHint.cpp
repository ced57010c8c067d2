#include "menu/PhotoHint.h"

#include "screens/guidance/TutorialLink.h"
#include "state/GameFlow.h"

namespace {

const char* Hint() {
  const ShowcaseMode mode = GameFlow::SHOWCASEMODE;
  if (mode == ShowcaseMode::Photo) return "Drag to turn the weapon, and pinch to come closer.";
  const bool isLobby = mode == ShowcaseMode::Lobby;
  const bool hasLessons = !Menu<TutorialLink>()->tutorialHandler->IsTutorialEnded();
  return isLobby && !hasLessons ? "Tap twice beside the weapon to take photos." : "";
}

}  // namespace

void PhotoHint::EveryFrame() { object->Get<SpriteText>()->SetText(Hint()); }
