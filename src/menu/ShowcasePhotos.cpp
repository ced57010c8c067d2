/*
 * Draws the weapon and a watermark on one texture, keeps it as the last shot, and can write it to
 * disk as a PNG. Taking, previewing and saving are separate steps that meet in lastShot:
 * CaptureScreen fills it, the pop-up shows it, SaveImage encodes it. The pop-up stops the flights
 * and locks the input, and KillPreview has to follow to release both.
 */
#include "menu/ShowcasePhotos.h"

#include "engine/Log.h"
#include "engine/object/Flag.h"
#include "engine/platform/Files.h"
#include "engine/time/DateTime.h"
#include "menu/PhotoMode.h"
#include "menu/ShowcaseHandler.h"
#include "simulator/SimManager.h"
#include "state/GameFlow.h"
#include "state/StorageFolders.h"

namespace {

// What a camera leaves see-through is solid on a photo.
Shared<Texture> Developed(const Texture& film) {
  std::vector<std::uint8_t> pixels = film.Pixels();
  // Each pixel takes four bytes with its opacity last, so the loop sets bytes 3, 7, 11 and so on
  // to 255.
  for (size_t i = 3; i < pixels.size(); i += 4) pixels[i] = 255;
  return Shared<Texture>::Make(film.Width(), film.Height(), std::move(pixels));
}

void DrawOn(const Shared<Texture>& film, const Ref<Camera>& camera) {
  camera->target = film;
  camera->Draw();
  // Without this the camera would go on drawing on the film.
  camera->target = nullptr;
}

}  // namespace

// ---- Taking one

void ShowcasePhotos::CaptureScreen() {
  if (isTakingScreenShot) return;
  const Flag taking(isTakingScreenShot);
  LockInput(true);
  // The player's own camera is used while it is active, otherwise the one that flies by itself.
  const bool isPlayersView = simCamera && simCamera->object->IsActive();
  TakePicture(isPlayersView ? simCamera : altShowcaseCamera);
  LockInput(false);
}

void ShowcasePhotos::TakePicture(Ref<Camera> renderCamera) {
  const Ref<SceneObject> watermark = Menu<PhotoMode>()->cameraUIObject;
  const auto film = Shared<Texture>::Make(resWidth, resHeight);
  watermark->SetActive(true);
  DrawOn(film, renderCamera);
  // Drawn second on the same film, so that the watermark lies over the weapon. Its object is
  // active just for these two drawings.
  DrawOn(film, watermark->Find("Watermark_Camera")->Get<Camera>());
  watermark->SetActive(false);
  lastShot = Developed(*film);
}

void ShowcasePhotos::LockInput(bool isLocked) {
  if (!simHandler) return;
  if (isLocked) simHandler->LockInputUntilRelease();
  simHandler->LockInput(isLocked);
}

// ---- Showing it

Routine ShowcasePhotos::TriggerScreenshotPopUp() {
  co_await EndOfFrame();
  const auto showcase = As<ShowcaseHandler>();
  LockInput(true);
  if (simHandler) simHandler->menuInputOnly = true;
  if (GameFlow::SHOWCASEMODE == ShowcaseMode::Animated) showcase->HaltShowcase();
  // Stops the timer too, or a flight could begin behind the preview.
  showcase->SetTimeTracker(false);
  while (isTakingScreenShot) co_await EndOfFrame();
  Menu<PhotoMode>()->SetScreenShotPreview(lastShot);
}

Routine ShowcasePhotos::KillPreview() {
  co_await NextFrame();
  const auto showcase = As<ShowcaseHandler>();
  // Undoes the steps of the pop-up in reverse order, with the input released last.
  showcase->SetTimeTracker(true);
  if (GameFlow::SHOWCASEMODE == ShowcaseMode::Animated) showcase->ResumeShowcase();
  if (simHandler) simHandler->menuInputOnly = false;
  LockInput(false);
}

// ---- Keeping it

std::string ShowcasePhotos::GetScreenShotName() const {
  // At 320 by 240 the name is the storage prefix, then "screen_320x240_", then the time to the
  // second.
  return fmt::format("{}screen_{}x{}_{}.png", StorageFolders::STORAGEPREFIX_DEVICE, resWidth, resHeight,
                     DateTime::Now().ToText("yyyy-MM-dd_HH-mm-ss"));
}

// Needs a photo in lastShot. A failure to encode or write is logged and comes back as nullopt, so
// callers must test the result before using the name.
std::optional<std::string> ShowcasePhotos::SaveImage() const {
  const std::string name = GetScreenShotName();
  try {
    const std::vector<std::uint8_t> png = lastShot->EncodePng();
    Files::Replace(name, {reinterpret_cast<const char*>(png.data()), png.size()});
  } catch (const std::exception& error) {
    Log::Error("The photo can't be kept: {}", error.what());
    return std::nullopt;
  }
  Log::Info("The photo is kept as {}", name);
  return name;
}
