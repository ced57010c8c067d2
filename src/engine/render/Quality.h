// What drawing does for the looks of places and models. A game gives up first what costs its machine too
// much.
#pragma once

struct Quality {
  bool smoothing = true;    // of edges, in a last pass over the places, under the interface
  bool shadows = true;      // of what stands in the way of a sun
  bool occlusion = true;    // darkness where parts meet
  bool reflections = true;  // of the surroundings
  bool details = true;      // pictures of the surfaces' grain and wear
  int samples = 0;          // for each pixel; with 2 or more, smoothing isn't needed
  int lines = 0;            // that the picture may have in a larger window than was asked for
  float fineness = 1;       // of a CoarseView: so many pixels each way for one of the picture

  static Quality present;
  friend bool operator==(const Quality&, const Quality&) = default;
};

inline Quality Quality::present;
