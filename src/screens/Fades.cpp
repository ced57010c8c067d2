/*
 * Covers the screen and uncovers it again, with one flag choosing the tournament's fade or the
 * main one. FadeIn clears that flag as it reads it, so the choice holds for a single cover. The
 * end handlers switch the panels off once their dismissal is over.
 */
#include "screens/Fades.h"

#include "engine/platform/Memory.h"

void Fades::FadeOut(bool showText) {
  if (isForTournament_) {
    HideTFTXT();
    tournFade->BringIn();
  } else {
    mainFadeText->object->SetActive(showText);
    mainFade->BringIn();
  }
  fadedOut = true;
}

void Fades::FadeIn() {
  (std::exchange(isForTournament_, false) ? tournFade : mainFade)->Dismiss();
  fadedOut = false;
}

Routine Fades::CoverScreen() {
  FadeOut();
  co_await RealSeconds(mainFadeTime);  // as panels move, also while the game stands still
}

Routine Fades::UncoverScreen() {
  if (!fadedOut) co_return;
  co_await Seconds(loadFadeTime);
  Memory::GiveBackAll();  // what was needed only to make it
  FadeIn();
}

void Fades::HideTFTXT() { tpdTapCont->Hide(true); }

Routine Fades::MainFadeInitDelay() {
  co_await NextFrame();
  mainFade->object->SetActive(false);
}

void Fades::OnFadeInEnd() {
  mainFadeText->object->SetActive(false);
  mainFade->object->SetActive(false);
}

void Fades::OnTFadeInEnd() {
  tournFade->object->SetActive(false);
  tpdTapCont->Hide(false);
}
