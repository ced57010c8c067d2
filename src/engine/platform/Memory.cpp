#include "engine/platform/Memory.h"

#include <malloc.h>

void Memory::GiveBackWhatIsLarge() {
  // In bytes. Drivers take and free blocks of 64 KB in every frame, and those had better stay.
  constexpr int Large = 68 * 1024, Spare = 4 * 1024 * 1024;
  mallopt(M_MMAP_THRESHOLD, Large);
  mallopt(M_TRIM_THRESHOLD, Spare);
  mallopt(M_ARENA_MAX, 1);
}

void Memory::GiveBackAll() { malloc_trim(0); }
