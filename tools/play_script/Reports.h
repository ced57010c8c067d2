// What a script tells of the game.
#pragma once

namespace Script {

void Read();            // what is written there, and what a tap on it reaches
void PrintState();      // a line of figures
void PrintFaults();     // what is cut off, or lies on something else
void PrintFrameTime();  // what a frame takes
void PrintMemory();     // what the program has taken for itself
void Watch();           // tells from now on which frames take long, and what programs are made in view

}  // namespace Script
