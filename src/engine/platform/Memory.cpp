#include "engine/platform/Memory.h"

#include <malloc.h>

namespace {

constexpr int Spare = 4 * 1024 * 1024;  // bytes that are kept free

}

void Memory::GiveBackWhatIsLarge() {
  // Drivers take and free blocks of 64 KB in every frame, and those had better stay.
  constexpr int Large = 68 * 1024;
  mallopt(M_MMAP_THRESHOLD, Large);
  mallopt(M_TRIM_THRESHOLD, Spare);
  mallopt(M_ARENA_MAX, 1);
}

void Memory::KeepWhatIsFreed() { mallopt(M_TRIM_THRESHOLD, 6 * Spare); }

void Memory::GiveBackAll() {
  mallopt(M_TRIM_THRESHOLD, Spare);
  malloc_trim(0);
}
