/*
 * Draws what the enabled cameras see into one picture and, if there is a window, copies it there.
 * Opening closes what was open before and gives the new context a number of its own, by which
 * things made for an earlier context are recognised as outdated. Each frame first fits the picture
 * to the window, then compares the scene, the picture and the quality with those of the last
 * drawing, and draws and shows only if something differs or drawing is demanded.
 */
#include "engine/render/Graphics.h"

#include <epoxy/egl.h>
#include <epoxy/gl.h>

#include <algorithm>
#include <array>

#include "engine/Log.h"
#include "engine/object/World.h"
#include "engine/platform/Application.h"
#include "engine/platform/Device.h"
#include "engine/render/Camera.h"
#include "engine/render/CoarseView.h"
#include "engine/render/MeshBuffers.h"
#include "engine/render/Quality.h"
#include "engine/render/SceneDrawing.h"
#include "engine/render/Screen.h"
#include "engine/render/SmoothPicture.h"
#include "engine/render/Texture.h"
#include "engine/render/TextureStore.h"
#include "engine/render/VolumeStore.h"

namespace {

DrawingWindow* window = nullptr;
EGLDisplay display = EGL_NO_DISPLAY;  // off the screen only
EGLContext offScreen = EGL_NO_CONTEXT;
Shared<Texture> picture;
int opened = 0;

bool MakeOffScreenContext() {
  // Client extensions are asked for without a display, as this one decides how the display is got.
  if (!epoxy_has_egl_extension(EGL_NO_DISPLAY, "EGL_MESA_platform_surfaceless")) return false;
  display = eglGetPlatformDisplayEXT(EGL_PLATFORM_SURFACELESS_MESA, EGL_DEFAULT_DISPLAY, nullptr);
  if (!eglInitialize(display, nullptr, nullptr) || !eglBindAPI(EGL_OPENGL_ES_API)) return false;
  constexpr EGLint wishes[] = {EGL_RENDERABLE_TYPE, EGL_OPENGL_ES3_BIT, EGL_SURFACE_TYPE, EGL_PBUFFER_BIT,
                               EGL_NONE};
  constexpr EGLint version[] = {EGL_CONTEXT_MAJOR_VERSION, 3, EGL_NONE};
  EGLConfig config = nullptr;
  EGLint found = 0;
  if (!eglChooseConfig(display, wishes, &config, 1, &found) || found == 0) return false;
  offScreen = eglCreateContext(display, config, EGL_NO_CONTEXT, version);
  // Made current without surfaces, so drawing can only go into framebuffers of textures.
  return offScreen != EGL_NO_CONTEXT && eglMakeCurrent(display, EGL_NO_SURFACE, EGL_NO_SURFACE, offScreen);
}

// Closes at the end of the program at the latest: what is destroyed after that must not touch the context.
void Begin() {
  // It only grows: after contexts 1 and 2 the next is 3, although Close() sets the present number
  // to 0 in between.
  static int contexts = 0;
  opened = ++contexts;
  picture = Shared<Texture>::Make(Screen::width, Screen::height);
  Device::graphicsName = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
  static const struct AtEnd {
    ~AtEnd() { Graphics::Close(); }
  } atEnd;
}

// In order of depth.
std::vector<Ref<Camera>> EnabledCameras() {
  std::vector<Ref<Camera>> cameras = FindAll<Camera>();
  std::erase_if(cameras, [](const Ref<Camera>& camera) { return !camera->IsEnabled(); });
  // Stable, so cameras of equal depth keep the order in which they were found.
  std::ranges::stable_sort(cameras, {}, [](const Ref<Camera>& camera) { return camera->depth; });
  return cameras;
}

// The edges of a place are smoothed before the first flat camera, the interface's, draws over it.
void DrawCameras(SceneDrawing& scene, std::span<const Ref<Camera>> cameras) {
  static std::unique_ptr<SmoothPicture> smooth;
  static int context = 0;
  // The exchange yields the context of the previous call, so the smoothing is made anew once for
  // each context.
  if (std::exchange(context, opened) != opened) smooth = std::make_unique<SmoothPicture>();

  TextureStore::DrawInto(*picture);
  glClearColor(0, 0, 0, 1);
  glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT);
  bool isSmoothed = SmoothPicture::IsWanted();
  std::vector<const Camera*> pile;
  // Draws the cameras gathered so far in one go and empties the pile. With an empty pile it does
  // nothing, so it can be called wherever a new pile might begin.
  const auto drawPile = [&] {
    if (pile.empty()) return;
    isSmoothed ? smooth->DrawInto(*picture) : TextureStore::DrawInto(*picture);
    scene.Draw(pile, picture->Width(), picture->Height());
    pile.clear();
  };
  for (const Ref<Camera>& camera : cameras) {
    // Drawn at once, ahead of the cameras still waiting in the pile, even those of lesser depth.
    if (camera->target) {
      scene.Draw(*camera);
      continue;
    }
    if (Quality::present.fineness < 1 && !isSmoothed && camera->object->Get<CoarseView>()) {
      // What waits lies below this camera and has to be in the picture before the coarse view is
      // laid over it.
      drawPile();
      smooth->DrawInto(*picture, Quality::present.fineness);
      scene.Draw(std::array<const Camera*, 1>{camera.Get()}, smooth->Width(), smooth->Height());
      smooth->Finish(*picture);
      continue;
    }
    const bool endsPlace = isSmoothed && camera->orthographic;
    // Cameras share a pile as long as each clears only the depth and fills the same part of the
    // picture as the one before. If A and B do so and C has another rectangle, A and B are drawn
    // together and C begins the next pile.
    const bool liesOver = !pile.empty() && camera->clear == Camera::Clear::Depth &&
                          std::ranges::equal(camera->rect, pile.back()->rect);
    if (endsPlace || !liesOver) drawPile();
    // The pile just drawn was the last smoothed one. Its result goes into the picture now, so that
    // the flat camera draws on top of it.
    if (endsPlace) {
      isSmoothed = false;
      if (smooth->HasBegun()) smooth->Finish(*picture);
    }
    pile.push_back(camera.Get());
  }
  drawPile();
  // Reached with smoothing still under way when no flat camera followed.
  if (smooth->HasBegun()) smooth->Finish(*picture);
}

// As many pixels as the window shows, as far as the quality allows.
void FitPicture() {
  const Screen::Place place = Screen::InWindow(window->Width(), window->Height());
  // For a place of 3840 by 2160 and a limit of 1440 lines, a 16 to 9 screen gets 2560 by 1440. A
  // height within the limit keeps the place's own width, so that the copy to the window needs no
  // scaling.
  const int height = std::clamp(place.height, 1, std::max(Quality::present.lines, Screen::height));
  const int width = height == place.height ? place.width : Screen::width * height / Screen::height;
  if (width == picture->Width() && height == picture->Height()) return;
  picture = Shared<Texture>::Make(std::max(width, 1), height);
}

// False when it shows already what the cameras see.
bool UpdatePicture() {
  static struct Drawn {
    std::uint64_t scene = 0, picture = 0;
    Quality quality;
    bool operator==(const Drawn&) const = default;
  } last;
  const std::vector<Ref<Camera>> cameras = EnabledCameras();
  SceneDrawing scene;
  Drawn now{scene.Number(cameras), picture->Number(), Quality::present};
  if (now == last && Graphics::drawsAnyway == 0) return false;
  // Counts drawn frames only: those that DrawFrame() skips, as while minimised, don't use it up.
  Graphics::drawsAnyway = std::max(Graphics::drawsAnyway - 1, 0);
  DrawCameras(scene, cameras);
  // Read again after the drawing, since the next frame compares with the picture as it was left.
  now.picture = picture->Number();
  last = now;
  return true;
}

void ShowInWindow() {
  const Screen::Place place = Screen::InWindow(window->Width(), window->Height());
  glBindFramebuffer(GL_READ_FRAMEBUFFER, TextureStore::FrameBufferOf(*picture));
  glBindFramebuffer(GL_DRAW_FRAMEBUFFER, 0);
  glClearColor(0, 0, 0, 1);
  glClear(GL_COLOR_BUFFER_BIT);
  const bool isScaled = place.width != picture->Width() || place.height != picture->Height();
  // Of equal size, pixels are copied one to one. The cleared window stays black around the place.
  glBlitFramebuffer(0, 0, picture->Width(), picture->Height(), place.left, place.bottom,
                    place.left + place.width, place.bottom + place.height, GL_COLOR_BUFFER_BIT,
                    isScaled ? GL_LINEAR : GL_NEAREST);
  window->Show();
}

}  // namespace

void Graphics::Open(DrawingWindow& newWindow) {
  // Comes first, because it would also forget the window that is set next.
  Close();
  window = &newWindow;
  Begin();
}

bool Graphics::OpenOffScreen() {
  Close();
  if (!MakeOffScreenContext()) {
    Log::Error("nothing is drawn: there is no way to draw off the screen here");
    return false;
  }
  Begin();
  return true;
}

void Graphics::Close() {
  // The picture and the pixels are given back while the context still exists and counts as open.
  // Only then is the number cleared. A window's context is left to the window, hence the early
  // return.
  picture = nullptr;
  if (IsOpen() && !Application::isQuitting) TextureStore::ReturnPixels();
  opened = 0;
  window = nullptr;
  if (offScreen == EGL_NO_CONTEXT) return;
  // The display stays open for the whole run, since drivers lose memory whenever one is closed.
  eglMakeCurrent(display, EGL_NO_SURFACE, EGL_NO_SURFACE, EGL_NO_CONTEXT);
  eglDestroyContext(display, offScreen);
  offScreen = EGL_NO_CONTEXT;
}

bool Graphics::IsOpen() { return opened != 0; }
int Graphics::Context() { return opened; }
Shared<Texture> Graphics::Picture() { return picture; }

void Graphics::Take(const Mesh& mesh) {
  if (!IsOpen()) return;
  MeshBuffers::Of(mesh).Bind(mesh);
  if (mesh.occlusion) VolumeStore::Use(*mesh.occlusion, 0);
}

void Graphics::DrawFrame() {
  if (!IsOpen() || rests || (window && !window->IsSeen())) return;
  // Before the comparison, since a picture of a new size is still empty and has to be drawn.
  if (window) FitPicture();
  if (!UpdatePicture()) return;
  if (window) return ShowInWindow();
  glFinish();  // as a window does; or frames that wait to be coloured take any amount of memory
}
