/*
 * Covers the screen with the main or the tournament fade and uncovers it again, and flashes it for
 * a photo. InterfaceFlags::tourneyFade picks the cover, and fadedOut tells whether one is up.
 */
#include "menu/Fades.h"

#include "menu/PhotoMode.h"
#include "range_modes/TournamentPopup.h"
#include "state/InterfaceFlags.h"

void Fades::FadeOut(bool showText) {
  if (InterfaceFlags::tourneyFade) {
    HideTFTXT();
    tournFade->BringIn();
  } else {
    mainFadeText->object->SetActive(showText);
    mainFade->BringIn();
  }
  fadedOut = true;
}

// The flag is read and cleared in one step. It has to stay as it was at FadeOut, or the other
// cover is dismissed and the real one stays.
void Fades::FadeIn() {
  (std::exchange(InterfaceFlags::tourneyFade, false) ? tournFade : mainFade)->Dismiss();
  fadedOut = false;
}

Routine Fades::CoverScreen() {
  FadeOut();
  co_await RealSeconds(mainFadeTime);  // as panels move, also while the game stands still
}

Routine Fades::UncoverScreen() {
  // With no cover up, FadeIn would only use up tourneyFade.
  if (!fadedOut) co_return;
  co_await Seconds(loadFadeTime);
  FadeIn();
}

void Fades::HideTFTXT() { Menu<TournamentPopup>()->tpdTapCont->Hide(true); }

Routine Fades::CameraFlash() {
  snapshotFade->BringIn();
  co_await Seconds(0.1f);
  snapshotFade->Dismiss();
  Menu<PhotoMode>()->ToggleProcessing(true);
}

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
  Menu<TournamentPopup>()->tpdTapCont->Hide(false);
}

void Fades::OnCameraFlashEnd() { snapshotFade->object->SetActive(false); }
