// What somebody does who plays by a script: time passes, and a finger or a mouse taps and drags.
#pragma once

#include <string>

#include "engine/input/Finger.h"

namespace Script {

constexpr double FrameLength = 1.0 / 60;

extern Finger finger;
extern bool isAtDesk;  // with a mouse

void TakeMouse();
void TakeFinger(int number);  // another one, which leaves the first where it is
void Wait(float seconds);

// A pixel, or an object by its path.
void Tap(Vector2 pixel);
void Tap(const std::string& path);
void Click(const std::string& words);  // and waits for what comes of it
void Drag(Vector2 from, Vector2 to, float seconds);
void Handle(const std::string& part, Vector2 way, float seconds);  // of the weapon in the simulator
void Hold(const std::string& part, Vector2 way, float seconds);    // which stays in the hand there
void Move(Vector2 to, float seconds);                              // what is pressed
void MoveMouse(Vector2 way, float seconds);                        // while it aims

}  // namespace Script
