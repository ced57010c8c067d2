// What the cameras of a place draw into where edges are smoothed: with several samples for each pixel, or in
// a last pass that blurs along the edges it finds. Or it has fewer pixels, and is smoothed up.
#pragma once

class Texture;

class SmoothPicture {
 public:
  static bool IsWanted();

  // Makes it the one that is drawn into, with so many pixels each way for one of the final picture. The first
  // time in a frame it is empty.
  void DrawInto(const Texture& picture, float fineness = 1);
  // Puts what was drawn onto the final picture.
  void Finish(const Texture& picture);
  bool HasBegun() const { return hasBegun_; }
  int Width() const { return width_; }
  int Height() const { return height_; }

 private:
  void Resize(int width, int height, int samples);
  void Blur();

  bool hasBegun_ = false;
  int width_ = 0, height_ = 0, samples_ = -1;
  unsigned frameBuffer_ = 0, texture_ = 0, colour_ = 0, depth_ = 0;
  unsigned program_ = 0, layout_ = 0;
};
