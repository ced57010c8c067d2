// The pictures that a script takes. Nothing is drawn in between.
#pragma once

#include <filesystem>
#include <optional>
#include <string>

namespace Script {

extern std::filesystem::path folder;  // of all that is written

// Draws while it lives.
class Drawing {
 public:
  static inline bool neverEnds = false;

  Drawing();
  ~Drawing();
  Drawing(const Drawing&) = delete;
};

void TakePicture(const std::string& name);

// Turns the view onto the nearest target that is up, or onto that part of it.
void Aim(const std::string& part);

// Of what was aimed at last.
struct Nearness {
  float away, aside, above;     // metres and degrees
  std::optional<float> height;  // metres
};
void TakePictureFromNear(const std::string& name, const Nearness& from);

// Goes on as the game leads, with a picture of every new page.
void Tour(const std::string& name, double seconds);

}  // namespace Script
