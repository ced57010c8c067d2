// A file that the program may not open, like one that belongs to somebody else.
#pragma once

#include <linux/capability.h>
#include <sys/stat.h>
#include <sys/syscall.h>
#include <unistd.h>

#include <filesystem>

#include "engine/platform/Files.h"

inline void CloseFile(const std::filesystem::path& file) {
  Files::Settle();
  chmod(file.c_str(), 0);
  // The system's administrator may open everything, unless he gives that up.
  __user_cap_header_struct thisThread{_LINUX_CAPABILITY_VERSION_3, 0};
  __user_cap_data_struct none[_LINUX_CAPABILITY_U32S_3] = {};
  syscall(SYS_capset, &thisThread, none);
}
