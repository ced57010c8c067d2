// The interface's sounds are struck from the workshop's things: walnut, cases, brass rods, steel tines. All
// keep to A, C, D, E and G, so that they never quarrel with the music.
#pragma once

#include "content/sounds/Tape.h"

namespace Interface {

void Tap(Tape& sound);
void Back(Tape& sound);
void Knock(Tape& sound);
void Stamp(Tape& sound);
void Fitted(Tape& sound);
void Removed(Tape& sound);
void Latches(Tape& sound);  // of a plastic case
void CaseOpens(Tape& sound);
void Shutter(Tape& sound);  // of a camera
void Spray(Tape& sound);    // of paint
void Swish(Tape& sound);
void Round(Tape& sound);  // a cartridge between the fingers
void Coin(Tape& sound);
void Coins(Tape& sound);
void Notes(Tape& sound);  // counted by a thumb
void Till(Tape& sound);   // rings and opens
void Promotion(Tape& sound);
void Beep(Tape& sound);
void Buzzer(Tape& sound);
void Gong(Tape& sound);  // a steel plate, another one for each name

void Better(Tape& sound);
void Reward(Tape& sound);

// Of those who speak in dialogues.
void Marksman(Tape& sound);
void Mechanic(Tape& sound);
void Instructor(Tape& sound);

}  // namespace Interface
