/*
 * Answers each tween with NotBuilt and leaves the bar or label as it was.
 */
#include "menu/Tweens.h"

#include "engine/Log.h"

Routine Tweens::SlideBarWithTime(Ref<ProgressBar> slideBar, float slideTime, float slideTarget) {
  NotBuilt("MenuInterface::SlideBarWithTime");
  // Makes the function a coroutine, which lets it hand back a Routine although it waits for
  // nothing.
  co_return;
}

Routine Tweens::LerpSpriteTextTime(Ref<SpriteText> aText, float aFrom, float aTo, float aTime) {
  NotBuilt("MenuInterface::LerpSpriteTextTime");
  co_return;
}

Routine Tweens::LerpSpriteTextValue(Ref<SpriteText> aText, int aFrom, int aTo, float aTime, bool withPerc) {
  NotBuilt("MenuInterface::LerpSpriteTextValue");
  co_return;
}

void Tweens::LerpSpriteTextValue(Ref<SpriteText> aText, int aFrom, int aTo, float aTime) {
  NotBuilt("MenuInterface::LerpSpriteTextValue");
}
