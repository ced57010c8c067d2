// Each stands at x = 0 and points towards +x.
#include "content/weapons/Tables.h"

using enum Finish;

// Case and bullet are separate outlines turned about the x axis, each given as distance from the
// base and radius.
Model Tables::Cartridge9x19() {
  Model model;
  Part& cartridge = model.Add("Cartridge");
  // Begins 0.3 mm in front of the base to leave a shallow pocket for the primer. The dip to 4.3 is
  // the extractor's groove.
  cartridge[Brass].Turned({{0.3f, 0},
                           {0.3f, 2.2f, 0.1f},
                           {0, 2.3f, 0.1f},
                           {0, 4.95f, 0.4f},
                           {1.3f, 4.95f, 0.2f},
                           {1.8f, 4.3f, 0.2f},
                           {2.6f, 4.3f, 0.2f},
                           {3.4f, 4.95f, 0.3f},
                           {19.1f, 4.8f, 0.2f},
                           {19.1f, 4.2f}});
  // Starts 0.6 mm inside the case with radius 4.5, more than the mouth's inner 4.2, so no gap
  // shows around it.
  cartridge[Copper].Turned({{18.5f, 4.5f}, {22, 4.45f, 10}, {27.5f, 3, 5}, {29.7f, 0.8f, 1}, {29.7f, 0}});
  return model;
}

Model Tables::Cartridge460() {
  Model model;
  Part& cartridge = model.Add("Cartridge");
  // The rim of 6.6 is wider than the case's 6, so there is no groove cut below it.
  cartridge[Brass].Turned({{0.3f, 0},
                           {0.3f, 2.6f, 0.1f},
                           {0, 2.7f, 0.1f},
                           {0, 6.6f, 0.4f},
                           {1.5f, 6.6f, 0.3f},
                           {1.7f, 6, 0.2f},
                           {45.4f, 6, 0.4f},
                           {45.7f, 5.6f}});
  cartridge[Copper].Turned({{45, 5.7f}, {47, 5.7f, 4}, {55, 3.6f, 8}, {58, 1.4f, 1}, {58, 0}});
  return model;
}

Model Tables::Cartridge762x39() {
  Model model;
  Part& cartridge = model.Add("Cartridge");
  // The case narrows from 5.1 at 30.5 to 4.3 at 33, which makes the shoulder, and then runs on as
  // a neck.
  cartridge[Brass].Turned({{0.3f, 0},
                           {0.3f, 2.6f, 0.1f},
                           {0, 2.7f, 0.1f},
                           {0, 5.65f, 0.4f},
                           {1.5f, 5.65f, 0.2f},
                           {2, 4.8f, 0.2f},
                           {2.9f, 4.8f, 0.2f},
                           {3.8f, 5.6f, 0.3f},
                           {30.5f, 5.1f, 2},
                           {33, 4.3f, 2},
                           {38.7f, 4.25f, 0.2f},
                           {38.7f, 3.8f}});
  // Its radius of 3.95 closes the mouth, which is 3.8 inside.
  cartridge[Copper].Turned({{38, 3.95f}, {43, 3.9f, 20}, {51, 2.4f, 15}, {56, 0.6f, 0.6f}, {56, 0}});
  return model;
}

Model Tables::Shell12() {
  Model model;
  // The part has the same name as in the other models here.
  Part& shell = model.Add("Cartridge");
  shell[Brass].Turned({{0.4f, 0},
                       {0.4f, 3, 0.1f},
                       {0, 3.1f, 0.1f},
                       {0, 11.2f, 0.5f},
                       {1.6f, 11.2f, 0.5f},
                       {2, 10.3f, 0.3f},
                       {16, 10.3f, 0.4f},
                       {16, 9.5f}});
  // Starts 1 mm inside the brass. The last point lies at 64, behind the edge at 65, so the closed
  // front is slightly hollow.
  shell[RedPlastic].Turned({{15, 10.1f}, {62, 10.1f, 2.5f}, {65, 8.5f, 1}, {64, 0}});
  return model;
}
