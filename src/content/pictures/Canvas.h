// A picture drawn in code. Unless told otherwise it is square, its middle is the origin, and its edges are 1
// away. What is painted on it is kept, and done when somebody needs the texture's pixels: see
// Texture::Painter.
#pragma once

#include <functional>
#include <vector>

#include "engine/math/Math.h"
#include "engine/render/Texture.h"

class Canvas {
 public:
  // How deep a point lies within the shape; below 0 it lies outside.
  using Shape = std::function<float(Vector2)>;

  static Shape Disc(Vector2 centre, float radius);
  static Shape Ring(Vector2 centre, float radius, float thickness);
  // In degrees, clockwise from above.
  static Shape Arc(Vector2 centre, float radius, float thickness, float from, float to);
  static Shape Box(Vector2 centre, Vector2 size);
  static Shape Oval(Vector2 centre, Vector2 radius, float form = 2);  // 1 a diamond, 8 a rounded block
  static Shape Star(Vector2 centre, float radius, int points = 5, float notch = 0.42f);
  static Shape Chevron(Vector2 centre, Vector2 size, float thickness);  // points up
  static Shape Stroke(Vector2 from, Vector2 to, float width);           // with round ends
  static Shape Taper(Vector2 from, Vector2 to, float widthFrom, float widthTo);
  static Shape Line(std::vector<Vector2> points, float width);
  static Shape Polygon(std::vector<Vector2> corners);

  // Out of other shapes.
  static Shape Any(std::vector<Shape> parts);
  static Shape Within(Shape one, Shape other);
  static Shape Without(Shape whole, Shape hole);
  static Shape Mirrored(Shape right);           // on both sides
  static Shape Rounded(Shape shape, float by);  // larger by as much
  // Turned clockwise.
  static Shape Placed(Shape shape, Vector2 centre, float degrees = 0, float scale = 1);

  explicit Canvas(int pixels) : Canvas({-1, -1}, {1, 1}, static_cast<float>(pixels) / 2) {}
  Canvas(Vector2 low, Vector2 high, float pixelsPerUnit);

  // Over what is there. With an inset only what lies deeper than that.
  void Fill(Shape shape, Colour colour, float inset = 0);
  // Makes what is there darker or lighter.
  void Shade(std::function<float(Vector2)> shade);

  Shared<Texture> ToTexture() const;

 private:
  using Layer = std::function<Colour(Vector2 point, Colour present)>;

  struct Grid {
    int width, height;
    Vector2 low;
    float pixel;  // its side

    Vector2 PointOf(int x, int y) const { return low + (Vector2(x, y) + 0.5f) * pixel; }
  };

  Grid grid_;
  std::vector<Layer> layers_;
};
