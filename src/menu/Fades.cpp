#include "menu/Fades.h"

#include "menu/MenuInterface.h"
#include "state/GlobalControl.h"

void Fades::FadeOut(bool showText) {
  if (GlobalControl::tourneyFade) {
    HideTFTXT();
    tournFade->BringIn();
  } else {
    mainFadeText->object->SetActive(showText);
    mainFade->BringIn();
  }
  fadedOut = true;
}

void Fades::FadeIn() {
  (std::exchange(GlobalControl::tourneyFade, false) ? tournFade : mainFade)->Dismiss();
  fadedOut = false;
}

Routine Fades::CoverScreen() {
  FadeOut();
  co_await Seconds(mainFadeTime);
}

Routine Fades::UncoverScreen() {
  if (!fadedOut) co_return;
  co_await Seconds(loadFadeTime);
  FadeIn();
}

void Fades::HideTFTXT() { MenuInterface::selfReference->tpdTapCont->Hide(true); }

Routine Fades::CameraFlash() {
  snapshotFade->BringIn();
  co_await Seconds(0.1f);
  snapshotFade->Dismiss();
  MenuInterface::selfReference->ToggleProcessing(true);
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
  MenuInterface::selfReference->tpdTapCont->Hide(false);
}

void Fades::OnCameraFlashEnd() { snapshotFade->object->SetActive(false); }
