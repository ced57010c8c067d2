// How much memory the program takes from the system.
#pragma once

namespace Memory {

// From the start on: what is large, such as a picture's pixels, goes back as soon as it is freed, and all
// threads share one pool, since each would keep as much as it ever needed.
void GiveBackWhatIsLarge();

// Until all is given back, more of what is freed stays for what is needed next: to take new memory costs a
// processor more than most of what is done with it.
void KeepWhatIsFreed();

// Takes as long as a frame or two, so it is best done while nothing moves.
void GiveBackAll();

}  // namespace Memory
