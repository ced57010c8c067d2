// Stands before the real disk. No more than one source of a program can include it.
#pragma once

#include <fcntl.h>
#include <unistd.h>

#include <atomic>
#include <cstdio>
#include <cstdlib>
#include <limits>
#include <string_view>

inline struct {
  std::atomic<int> asked = 0;  // to write what it holds
  std::atomic<bool> isStuck = false;

  // A write gives several files new names, and by the first of them all count. After so many names or writes
  // the program ends as if it was killed.
  std::atomic<int> namesLeft = std::numeric_limits<int>::max();
  std::atomic<int> writesLeft = std::numeric_limits<int>::max();
} disk;

extern "C" int fdatasync(int file) {
  ++disk.asked;
  disk.asked.notify_all();
  disk.isStuck.wait(true);
  return fsync(file);
}

extern "C" int rename(const char* from, const char* to) noexcept {
  const bool isWrite = std::string_view(to).ends_with("whole.unsynced");
  if (disk.namesLeft-- == 0 || (isWrite && disk.writesLeft-- == 0)) std::_Exit(0);
  return renameat(AT_FDCWD, from, AT_FDCWD, to);
}
