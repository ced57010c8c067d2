#include "engine/platform/Memory.h"

#include <malloc.h>

void Memory::GiveBackWhatIsLarge() {
  constexpr int Large = 256 * 1024, Spare = 4 * 1024 * 1024;  // bytes
  mallopt(M_MMAP_THRESHOLD, Large);
  mallopt(M_TRIM_THRESHOLD, Spare);
  mallopt(M_ARENA_MAX, 1);
}

void Memory::GiveBackAll() { malloc_trim(0); }
