// Takes photos of the weapon, as large as the screen, and keeps them as files.
#pragma once

#include <optional>
#include <string>

#include "engine/render/Texture.h"
#include "menu/ShowcaseLinks.h"

class ShowcasePhotos : public virtual ShowcaseLinks {
 public:
  int resWidth = 320, resHeight = 240;  // pixels
  Shared<Texture> lastShot;

  void CaptureScreen();
  void TakePicture(Ref<Camera> renderCamera);
  Routine TriggerScreenshotPopUp();
  Routine KillPreview();

  std::optional<std::string> SaveImage() const;  // where the last photo is on disk now
  std::string GetScreenShotName() const;

 private:
  void LockInput(bool isLocked);
};
