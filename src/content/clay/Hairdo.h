// Hair and beards of locks: bent strands as thick as a finger.
#pragma once

#include <vector>

#include "content/clay/Clay.h"

namespace Hairdo {

using Lock = std::vector<Clay::Bead>;

// As many locks as asked for, from the first of these to the last one; with as many beads each.
struct Locks {
  std::vector<Lock> guides;
  int count = 6;
  float unruly = 0.7f;  // how far their ends stray, in centimetres
  bool isOnBothSides = false;
};
void Add(Clay& clay, int hair, const std::vector<Locks>& parts);

int AddScalp(Clay& clay, Vector3 colour);  // what is seen between them; gives their stuff
void AddCrop(Clay& clay, Vector3 colour);  // flat above, and nearly nothing at the sides
void AddMoustache(Clay& clay, Vector3 colour, float length = 2.8f, float drop = 0.5f, float thick = 0.5f);
void AddBeard(Clay& clay, Vector3 colour, float length);

}  // namespace Hairdo
