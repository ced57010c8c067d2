/*
 * Takes a photo of the showcased weapon and runs the popup in which it can be saved.
 * CaptureShowcase starts the flash and the capture side by side; the showcase handler takes the
 * picture, and SetScreenShotPreview puts a texture into the popup and opens it. The processing
 * popup bridges the gap: CameraFlash turns it on, and the preview, or a showcase that has gone,
 * turns it off. Closing the popup counts towards an achievement.
 */
#include "menu/PhotoMode.h"

#include "device/AudioHandler.h"
#include "engine/object/Operations.h"
#include "menu/ShowcaseLaunch.h"
#include "profile/Achievements.h"
#include "screens/InterfaceMeasures.h"
#include "screens/popups/Popups.h"

void PhotoMode::CaptureShowcase() {
  Start(CameraFlash());
  AudioHandler::PlayUISound(AudioHandler::aUITakePicture);
  Start(CapShowcaseDelay());
}

Routine PhotoMode::CapShowcaseDelay() {
  // Must stay longer than the 0.1 seconds of CameraFlash: the processing popup comes on at 0.1 and
  // the capture at 0.4, by which time the flash has been dismissed. It also lets the early exit
  // below turn off a popup that is already on.
  co_await Seconds(0.4f);
  const Ref<ShowcaseHandler> showcase = Menu<ShowcaseLaunch>()->showcaseHandler;
  if (!showcase) {  // the player has left
    ToggleProcessing(false);
    co_return;
  }
  showcase->CaptureScreen();
  showcase->Start(showcase->TriggerScreenshotPopUp());
}

void PhotoMode::ToggleProcessing(bool isOn) { imageProccessPopup->SetActive(isOn); }

void PhotoMode::SetScreenShotPreview(Shared<Texture> previewIMG) {
  screenshotPreview->OwnMaterial()->texture = previewIMG;
  screenshotObject->SetLocalScale(WithX(screenshotObject->LocalScale(), InterfaceMeasures::SPRITEUI_ASPECT));
  // Undoes what an earlier save left behind, a disabled button that reads "SAVED", so the new
  // photo can be saved too.
  ssSaveButton->SetEnabled(true);
  ssSaveButton->SetText("SAVE");
  savedAs->SetText("");
  ssShareButton->SetEnabled(true);
  ssShareButton->SetText("SHARE");
  ToggleProcessing(false);
  Menu<Popups>()->HandlePopUp(PanelType::Screenshot, true);
}

// After a failure the player can try again.
void PhotoMode::SaveScreenShot() {
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
  const auto file = Menu<ShowcaseLaunch>()->showcaseHandler->SaveImage();
  if (!file) return;
  savedAs->SetText(*file);
  ssSaveButton->SetEnabled(false);
  ssSaveButton->SetText("SAVED");
}

void PhotoMode::ScreenshotCancel() {
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
  Menu<Popups>()->HandlePopUp(PanelType::Screenshot, false);
  // The confirmation is dismissed as well, as it may stand over the screenshot popup.
  Menu<Popups>()->HandlePopUp(PanelType::ScreenShotConfirm, false);
}

void PhotoMode::ScreenshotFinishedClosing() {
  constexpr int Wanted = 5;
  // The showcase may have been left by now, and then there is no preview to remove.
  if (const auto showcase = Menu<ShowcaseLaunch>()->showcaseHandler) showcase->Start(showcase->KillPreview());
  // Counts before it compares, so the fifth closing takes the count from 4 to 5 and unlocks. Later
  // closings ask for the unlock again.
  if (++screenShotsCaptured >= Wanted) Achievements::ForceUnlock("force_screenshot");
}

Routine PhotoMode::CameraFlash() {
  snapshotFade->BringIn();
  co_await Seconds(0.1f);
  snapshotFade->Dismiss();
  // Shown after the flash has been told to go, and left on when this routine ends.
  ToggleProcessing(true);
}

// The panel is switched off at the end of its animation; doing so in CameraFlash would cut the
// fade short.
void PhotoMode::OnCameraFlashEnd() { snapshotFade->object->SetActive(false); }

OPERATIONS(PhotoMode, CaptureShowcase, SaveScreenShot, ScreenshotCancel)
