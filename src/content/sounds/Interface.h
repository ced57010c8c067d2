// The interface's sounds are struck from the workshop's things: walnut, cases, brass rods, steel tines. All
// keep to A, C, D, E and G, so that they never quarrel with the music.
#pragma once

#include "content/sounds/Recording.h"

namespace Interface {

void Tap(Recording& sound);
void Back(Recording& sound);
void Knock(Recording& sound);
void Stamp(Recording& sound);
void Fitted(Recording& sound);
void Removed(Recording& sound);
void Latches(Recording& sound);  // of a plastic case
void CaseOpens(Recording& sound);
void Shutter(Recording& sound);  // of a camera
void Spray(Recording& sound);    // of paint
void Swish(Recording& sound);
void Round(Recording& sound);  // a cartridge between the fingers
void Coin(Recording& sound);
void Coins(Recording& sound);
void Notes(Recording& sound);  // counted by a thumb
void Till(Recording& sound);   // rings and opens
void Promotion(Recording& sound);
void Beep(Recording& sound);
void Buzzer(Recording& sound);
void Gong(Recording& sound);  // a steel plate, another one for each name

void Better(Recording& sound);
void Reward(Recording& sound);

// Of those who speak in dialogues.
void Marksman(Recording& sound);
void Mechanic(Recording& sound);
void Instructor(Recording& sound);

}  // namespace Interface
