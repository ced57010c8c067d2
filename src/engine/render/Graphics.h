// The drawing context: a window's, or one off the screen. Without any, cameras draw nothing, and everything
// else works all the same.
#pragma once

#include "engine/object/Shared.h"

class Mesh;
class Texture;

// What drawing needs of a window. Its OpenGL ES 3 context is current before it is given away.
class DrawingWindow {
 public:
  virtual ~DrawingWindow() = default;
  virtual int Width() const = 0;  // pixels, at this moment
  virtual int Height() const = 0;
  virtual bool IsSeen() const = 0;  // not while it is minimised
  virtual void Show() = 0;          // swaps the buffers
};

class Graphics {
 public:
  static void Open(DrawingWindow& window);  // it outlives the drawing
  static bool OpenOffScreen();              // false, and logged, where there is no way to draw
  static void Close();
  static bool IsOpen();

  // Of the present context, other than that of any before it; 0 for none.
  static int Context();

  // The step of a frame in which the cameras draw, in order of depth, and the window shows the picture. When
  // they would draw what they drew last, nothing happens. So whatever is drawn has to tell of its changes:
  // a mesh by Changed(), a texture by SetPixels().
  static void DrawFrame();

  // So many of the next frames are drawn even when nothing has changed, as after the window was uncovered.
  static inline int drawsAnyway = 0;

  // Hands it a mesh before something is first drawn with it, which would take longer then.
  static void Take(const Mesh& mesh);

  // While the picture can't change, such as behind a loading screen, frames go by undrawn.
  static inline bool rests = false;

  // How many places were left for good. Programs that the last two didn't need aren't kept.
  static inline int placesLeft = 0;

  // What the cameras without a target drew last; none without a context.
  static Shared<Texture> Picture();
};
