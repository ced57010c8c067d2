// Hair and beards of locks: bent strands as thick as a finger.
#pragma once

#include <vector>

#include "content/clay/Clay.h"

namespace Hairdo {

struct Style;
extern const Style Waves;       // parted at the side, and long
extern const Style Rolled;      // under at the ends, above the shoulders
extern const Style CombedBack;  // and long
void Add(Clay& clay, const Style& style, Vector3 colour);

void AddParted(Clay& clay, Vector3 colour);  // short, and combed over from the side
void AddCurls(Clay& clay, Vector3 colour);   // short and woolly
void AddCrop(Clay& clay, Vector3 colour);    // flat above, and nearly nothing at the sides
void AddMoustache(Clay& clay, Vector3 colour, float length = 2.8f, float drop = 0.5f, float thick = 0.5f);
void AddBeard(Clay& clay, Vector3 colour, float length);

}  // namespace Hairdo
