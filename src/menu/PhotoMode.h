// Photos of the weapon: the shutter, and the popup that shows what was taken.
#pragma once

#include "engine/render/MeshRenderer.h"
#include "engine/ui/Button.h"
#include "engine/ui/Panel.h"
#include "state/MenuDriver.h"

// Binds the popups that take part in a photo, from the flash to the preview, and keeps the count
// of closed previews. The fields are looked up below the popup layer, so they stay none when that
// layer is missing. CaptureShowcase is the way in; the routines and the preview setter are later
// steps of the same photo.
class PhotoMode : public virtual MenuDriver {
 public:
  Bound<TwoStatePanel> screenshotPopup{PopUps, "ScreenshotPopup"};
  Bound<MeshRenderer> screenshotPreview{PopUps, "ScreenshotPopup/SP-Screen-Preview"};
  // Has the same path as screenshotPreview: one field gives the renderer for the texture, the
  // other the object for its scale.
  Bound<SceneObject> screenshotObject{PopUps, "ScreenshotPopup/SP-Screen-Preview"};
  Bound<Button> ssSaveButton{PopUps, "ScreenshotPopup/SP-Button-Save"};
  Bound<SpriteText> savedAs{PopUps, "ScreenshotPopup/SavedAs"};
  Bound<Button> ssShareButton{PopUps, "ScreenshotPopup/SP-Button-Share"};
  Bound<TwoStatePanel> screenShotConfirm{PopUps, "ConfirmScreenshotShare"};
  Bound<TwoStatePanel> snapshotFade{PopUps, "CameraFade"};
  Bound<SceneObject> imageProccessPopup{PopUps, "ProcessingPopUp"};
  Bound<SceneObject> cameraUIObject{PopUps, "WatermarkPrefab"};

  // Raised by ScreenshotFinishedClosing, so it counts closings whether or not the photo was saved.
  int screenShotsCaptured = 0;  // and looked at, since the game started

  void CaptureShowcase();
  Routine CapShowcaseDelay();
  Routine CameraFlash();
  void OnCameraFlashEnd();
  void ToggleProcessing(bool isOn);
  void SetScreenShotPreview(Shared<Texture> previewIMG);
  void SaveScreenShot();
  void ScreenshotCancel();
  void ScreenshotFinishedClosing();

  HAS_OPERATIONS(PhotoMode)
};
