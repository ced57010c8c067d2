// Photos of the weapon.
#pragma once

#include "engine/render/MeshRenderer.h"
#include "engine/ui/Button.h"
#include "engine/ui/Panel.h"
#include "shell/MenuDriver.h"

class PhotoMode : public virtual MenuDriver {
 public:
  Bound<TwoStatePanel> screenshotPopup{PopUps, "ScreenshotPopup"};
  Bound<MeshRenderer> screenshotPreview{PopUps, "ScreenshotPopup/SP-Screen-Preview"};
  Bound<SceneObject> screenshotObject{PopUps, "ScreenshotPopup/SP-Screen-Preview"};
  Bound<Button> ssSaveButton{PopUps, "ScreenshotPopup/SP-Button-Save"};
  Bound<Button> ssShareButton{PopUps, "ScreenshotPopup/SP-Button-Share"};
  Bound<TwoStatePanel> screenShotConfirm{PopUps, "ConfirmScreenshotShare"};
  Bound<SceneObject> imageProccessPopup{PopUps, "ProcessingPopUp"};
  Bound<SceneObject> cameraUIObject{PopUps, "WatermarkPrefab"};

  void ToggleProcessing(bool isOn);
  void ScreenshotCancel();
  void ScreenshotFinishedClosing();

  HAS_OPERATIONS(PhotoMode)
};
